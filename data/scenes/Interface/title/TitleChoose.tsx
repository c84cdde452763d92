/*
 * A button holding a checkbox and its caption for showing the title.
 */
import { scene } from "#scene";

export default scene(
  "Scene",
  { width: 220, height: 56 },
  <button look="plain" width={220} height={56}>
    <checkbox name="toggle" look="check" x={14} y={10} />
    <label look="text" x={62} y={15} text="显示称号" />
  </button>,
);
