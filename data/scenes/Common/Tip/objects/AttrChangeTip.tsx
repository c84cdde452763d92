/*
 * Puts a caption over an empty panel; 34 + 126 fills the height of 160.
 */
import { scene } from "#scene";

export default scene(
  "View",
  { width: 328, height: 160 },
  <label var="lab_titleName" look="headingLight" fontSize={20} x={4} width={320} text="替换后的能力变化" />,
  <panel var="panel_content" x={4} y={34} width={320} height={126} />,
);
