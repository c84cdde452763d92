/*
 * Shows an empty ship room with a single build button at its centre.
 */
import { scene } from "#scene";
import { full } from "../../../theme/arrange.tsx";
import { ShipRoom } from "../../../theme/homeShip.tsx";

export default scene(
  "View",
  full,
  <ShipRoom sky={5} var="img_bg" />,
  <button var="btn_create" look="gold" centerX={0} centerY={0} width={200} label="建设" />,
);
