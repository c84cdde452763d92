/*
 * An empty panel that scrolls vertically and stretches to its view's height.
 */
import { scene } from "#scene";

export default scene(
  "View",
  { width: 310, height: 300, mouseThrough: true },
  <panel var="panel_npchead" top={0} bottom={0} width={310} scroll="y" mouseThrough />,
);
