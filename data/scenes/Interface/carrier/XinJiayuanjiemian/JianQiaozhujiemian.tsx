import { scene } from "#scene";
import { ShipRoom } from "../../../../theme/homeShip.tsx";
import { full } from "../../../../theme/shipSheets.tsx";

export default scene("View", full, <ShipRoom sky={1} />);
