import { scene } from "#scene";
import { FloorButton, ShipRoom } from "../../../../theme/homeShip.tsx";
import { full } from "../../../../theme/shipSheets.tsx";

export default scene(
  "View",
  full,
  <ShipRoom sky={2} />,
  ["拆除", "建设", "位置", "一键收取"].map((caption, index) => (
    <FloorButton centerX={(index - 1.5) * 200}>{caption}</FloorButton>
  )),
);
