/*
 * Shows the ship room with one gold floor button, captioned for leaving position swapping.
 */
import { scene } from "#scene";
import { full } from "../../../../theme/arrange.tsx";
import { FloorButton, ShipRoom } from "../../../../theme/homeShip.tsx";

export default scene(
  "View",
  full,
  <ShipRoom sky={2} />,
  <FloorButton look="gold" centerX={0}>
    退出换位
  </FloorButton>,
);
