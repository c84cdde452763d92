/*
 * Greyed button with a lock, marking a title that is not yet active.
 */
import { scene } from "#scene";
import { Skin } from "../../../theme/parts.tsx";

export default scene(
  "Scene",
  { width: 220, height: 64 },
  <button look="teal" gray width={220} height={64}>
    <Skin of="lock" x={28} y={10} />
    <sprite x={0} y={0} />
    <label look="light" x={84} y={18} text="未激活" />
  </button>,
);
