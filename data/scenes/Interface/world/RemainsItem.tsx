/*
 * Draws one row with a title, a progress bar and a count. The first number is set flush right and
 * ends at x 354, where the second begins, so they meet whatever their length.
 */
import { scene } from "#scene";
import { Skin } from "../../../theme/parts.tsx";

export default scene(
  "View",
  { width: 420, height: 100 },
  <Skin of="card" width={420} height={100} />,
  <label var="lab_title" look="headingLight" x={24} y={14} text="无名沉船" />,
  <progress var="progress" look="green" value={0.5} x={24} y={58} width={270} />,
  <Skin of="shade" var="img_shadow" x={306} y={50} width={96} height={36} />,
  <label var="lab_totalCount" look="over" x={306} y={56} width={48} align="right" text="50" />,
  <label var="lab_count" look="over" x={354} y={56} text="/50" />,
  <Skin of="cardOn" var="img_select" width={420} height={100} visible={false} />,
);
