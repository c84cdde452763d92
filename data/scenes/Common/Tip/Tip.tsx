import { scene } from "#scene";
import { full } from "../../../theme/arrange.tsx";
import { IconButton, Nested } from "../../../theme/parts.tsx";

export default scene(
  "View",
  { ...full, mouseThrough: true },
  <box var="hitarea" {...full} mouseEnabled />,
  <image var="box_main" width={900} height={560}>
    <Nested scene="TipNode" in="Common/Tip" var="tip0" />
    <Nested scene="TipNode" in="Common/Tip" var="tip1" x={380} />
    <box var="btns" x={760} width={140} height={560} mouseThrough />
    <IconButton var="btn_close" of="close" x={880} y={0} visible={false} />
  </image>,
);
