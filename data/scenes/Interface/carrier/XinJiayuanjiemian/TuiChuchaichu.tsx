/*
 * Shows the ship room with one gold floor button, captioned for leaving dismantling.
 */
import { scene } from "#scene";
import { FloorButton, ShipRoom } from "../../../../theme/homeShip.tsx";
import { full } from "../../../../theme/shipSheets.tsx";

export default scene(
  "View",
  full,
  <ShipRoom sky={2} />,
  <FloorButton look="gold" centerX={0}>
    退出拆除
  </FloorButton>,
);
