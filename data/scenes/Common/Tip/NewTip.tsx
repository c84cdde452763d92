import { scene } from "#scene";
import { full } from "../../../theme/arrange.tsx";
import { Nested, Skin } from "../../../theme/parts.tsx";

export default scene(
  "View",
  { ...full, mouseThrough: true },
  <image var="box_main" width={900} height={560}>
    <Nested scene="TipNode" in="Common/Tip" var="tip0" />
    <Skin of="arrow" var="img_change" x={356} y={40} visible={false} />
    <Nested scene="TipNode" in="Common/Tip" var="tip1" x={380} />
    <box var="btns" x={760} width={140} height={560} mouseThrough />
  </image>,
);
