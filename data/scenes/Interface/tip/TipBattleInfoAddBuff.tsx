/*
 * Battle tip for a gained buff, drawn around the origin: the plate spans -80 to 80 and -24 to 24.
 */
import { middle } from "../../../theme/arrange.tsx";
import { badgeTip } from "../../../theme/battleTips.tsx";

export default badgeTip([
  <image var="img_bg" skin="res/comp/buff_bg.png" x={-80} y={-24} width={160} height={48} />,
  <image var="img_buffIcon" y={-2} {...middle} />,
  <label var="lab_name" look="over" x={-80} y={-12} width={160} align="center" visible={false} />,
]);
