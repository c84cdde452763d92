import { scene } from "#scene";
import { ShipRoom } from "../../../../theme/homeShip.tsx";
import { full } from "../../../../theme/shipSheets.tsx";

export default scene(
  "View",
  full,
  <ShipRoom sky={5} />,
  <button look="gold" centerX={0} centerY={0} width={200}>
    <label fontSize={26} bold color="#5a3413" y={14} width={200} align="center" text="建设" />
  </button>,
);
