import { scene } from "#scene";
import { ShipRoom } from "../../../theme/homeShip.tsx";

export default scene(
  "View",
  { left: 0, right: 0, top: 0, bottom: 0 },
  <ShipRoom sky={5} var="img_bg" />,
  <button var="btn_create" look="gold" centerX={0} centerY={0} width={200} label="建设" />,
);
