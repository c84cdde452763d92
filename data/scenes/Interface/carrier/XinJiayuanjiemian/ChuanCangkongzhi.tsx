/*
 * Shows the ship room with a row of four floor buttons.
 */
import { scene } from "#scene";
import { full } from "../../../../theme/arrange.tsx";
import { FloorButton, ShipRoom } from "../../../../theme/homeShip.tsx";

/**
 * Subtracting 1.5 centres four buttons: indexes 0 to 3 give -300, -100, 100 and 300.
 */
export default scene(
  "View",
  full,
  <ShipRoom sky={2} />,
  ["拆除", "建设", "位置", "一键收取"].map((caption, index) => (
    <FloorButton centerX={(index - 1.5) * 200}>{caption}</FloorButton>
  )),
);
