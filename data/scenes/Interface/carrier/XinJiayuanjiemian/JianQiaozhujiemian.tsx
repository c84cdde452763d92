/*
 * Shows the ship room on its own, with the bridge as its cabin.
 */
import { scene } from "#scene";
import { full } from "../../../../theme/arrange.tsx";
import { ShipRoom } from "../../../../theme/homeShip.tsx";

export default scene("View", full, <ShipRoom sky={1} cabin="bridge" />);
