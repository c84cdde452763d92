/*
 * Draws a bare item icon, inset by 8 on each side of its quality slot.
 */
import { scene } from "#scene";
import { Skin } from "../../../theme/parts.tsx";

export default scene(
  "View",
  { noview: true, width: 96, height: 96 },
  <panel width={96} height={96}>
    <Skin of="slot" var="qualityBg" />
    <image var="icon" x={8} y={8} width={80} height={80} />
  </panel>,
);
