/*
 * Adds a single use button to the shared ship looks window.
 */
import { scene } from "#scene";
import { full } from "../../../../theme/arrange.tsx";
import { ShipLooks } from "../../../../theme/shipSheets.tsx";

export default scene(
  "View",
  full,
  <ShipLooks>
    <button look="gold" x={740} y={490} width={200} label="使用" />
  </ShipLooks>,
);
