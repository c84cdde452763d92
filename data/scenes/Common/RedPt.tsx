/*
 * Draws the red dot, whose behaviour lives in its runtime class.
 */
import { scene } from "#scene";

export default scene(
  "View",
  { width: 24, height: 24, runtime: "game/common/prop/RedHits.ts" },
  <sprite texture="res/common/redPoint.png" width={24} height={24} />,
);
