import { scene } from "#scene";
import { RedDot } from "../../../theme/parts.tsx";

/** Presses of buttons of this order leave the information panel open, so that the click finds it. */
export default scene(
  "View",
  { width: 140, height: 66 },
  <button var="btn_common" look="teal" labelSize={20} x={2} y={5} width={136} height={56} zOrder={3}>
    按 钮
    <RedDot name="sp_redPoint" />
  </button>,
);
