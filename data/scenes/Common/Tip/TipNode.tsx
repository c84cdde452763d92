import { scene } from "#scene";
import { skin } from "../../../theme/kit.ts";
import { IconButton } from "../../../theme/parts.tsx";

const inner = { x: 16, width: 328 } as const;

/**
 * A sheet from the screen's foot up to the bar with the ways back and home. What it shows is stacked by code; the border
 * may reach under the buttons beside it.
 */
export default scene(
  "View",
  { width: 360, height: 720, mouseThrough: true },
  <image var="box_main" top={72} bottom={0} width={360} mouseEnabled>
    <image var="img_border" {...skin("tip")} top={0} bottom={0} width={360} />
    <image var="img_bg" {...skin("insetDark")} x={8} y={12} width={344} height={96} />
    <box var="tip_space" {...inner} height={20} />
    <box var="tip_title" {...inner} y={20} height={40} />
    <panel var="tip_top" {...inner} y={64} height={110} />
    <panel var="tip_mid" {...inner} y={180} height={300} scroll="y" />
    <panel var="tip_bot" {...inner} bottom={16} height={60} />
    <box var="tip_mount" {...inner} mouseThrough />
    <IconButton var="btn_close" of="close" right={4} top={4} />
  </image>,
);
