/*
 * Puts a single build button in the exact middle of the ship room, its caption drawn by a label
 * inside.
 */
import { scene } from "#scene";
import { full } from "../../../../theme/arrange.tsx";
import { ShipRoom } from "../../../../theme/homeShip.tsx";

export default scene(
  "View",
  full,
  <ShipRoom sky={5} />,
  <button look="gold" centerX={0} centerY={0} width={200}>
    <label look="onGold" y={14} width={200} align="center" text="建设" />
  </button>,
);
