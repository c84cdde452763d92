/*
 * Offers an empty row that code fills, letting the mouse through between entries.
 */
import { scene } from "#scene";

export default scene(
  "View",
  { width: 330, height: 60, mouseThrough: true },
  <box var="layout" height={60} mouseThrough />,
);
