import { scene } from "#scene";
import { RedDot } from "../../../theme/parts.tsx";

export default scene(
  "View",
  { width: 132, height: 56 },
  <button var="btn_common" look="teal" labelSize={20} width={132} height={56}>
    按 钮
    <RedDot name="sp_redPoint" />
  </button>,
);
