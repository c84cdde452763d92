import { scene, timeline } from "#scene";
import { blink } from "../../../theme/motions.ts";
import { Skin, Sound } from "../../../theme/parts.tsx";

/** The way into the adventure log from other screens. */
export default scene(
  "View",
  { width: 310, height: 64, runtime: "game/interface/guide/view/TaskView.ts", mouseThrough: true },
  <Skin of="card" var="img_experienced" width={310} height={64} mouseEnabled>
    <Skin of="glow" id="spark" x={0} y={0} width={64} height={64} blendMode="add" />
    <image skin="dynamic/datas/icon/func/star.png" x={4} y={2} width={60} height={60} />
    <label var="lab_experiencedContent" look="over" x={74} y={20} width={180} overflow="shrink" text="解锁“第一角色”" />
    <clip var="fontClip_experLv" skin="res/index/img_guidePointValue.png" sheet="123456" value="6" x={262} y={14} />
    <Sound click="tab" />
  </Skin>,
  timeline("ani1", blink("spark", 0.2, 36)),
);
