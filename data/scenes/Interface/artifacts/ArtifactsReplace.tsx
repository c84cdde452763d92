import { scene } from "#scene";
import { full } from "../../../theme/arrange.tsx";
import { ArtifactList } from "../../../theme/artifacts.tsx";
import { Popup, Skin, TextButton } from "../../../theme/parts.tsx";

/** To the right of the information panel, which shows the chosen artifact. */
export default scene(
  "View",
  { ...full, mouseThrough: true },
  <Popup dark size={[520, 560]} centerX={380} centerY={20} title="替换已装备神器">
    <Skin of="slot" x={28} y={56} width={96} height={96} />
    <image var="img_icon" skin="dynamic/datas/icon/head/hero_2.png" x={36} y={64} width={80} height={80} />
    <label look="storyLight" x={144} y={88} width={330} text="选择要换下的神器，它会回到背包。" />
    <ArtifactList x={23} y={172} width={474} height={290} repeatX={4} spaceX={11} />
    <TextButton var="btn_cancel" zOrder={3} look="teal" x={60} y={470} width={180} click="page" label="取 消" />
    <TextButton var="btn_replace" zOrder={3} look="gold" x={280} y={470} width={180} label="确认替换" />
  </Popup>,
);
