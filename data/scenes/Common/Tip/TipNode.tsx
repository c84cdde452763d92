import { scene } from "#scene";
import { skin } from "../../../theme/kit.ts";

export default scene(
  "View",
  { width: 360, height: 560 },
  <image var="box_main" width={360} height={560} mouseEnabled>
    <image var="img_border" {...skin("tip")} width={360} height={560} />
    <image var="img_bg" {...skin("insetDark")} x={8} y={8} width={344} height={96} />
    <box var="tip_space" x={16} y={12} width={328} height={8} />
    <box var="tip_title" x={16} y={20} width={328} height={40} />
    <panel var="tip_top" x={16} y={64} width={328} height={110} />
    <panel var="tip_mid" x={16} y={180} width={328} height={300} scroll="y" />
    <panel var="tip_bot" x={16} y={486} width={328} height={60} />
    <box var="tip_mount" x={16} y={16} width={328} mouseThrough />
  </image>,
);
