/*
 * Frames the guide: three tabs on the left, an empty box for the chosen page, a bar of points
 * along the bottom and a title bar on top. The bottom bar shows the points as a count and as a row
 * of lamps, next to a button with the picture of the reward.
 */
import { scene } from "#scene";
import { full } from "../../../theme/arrange.tsx";
import { ScreenBack, ScreenHome, SideTabs, Skin, Sky } from "../../../theme/parts.tsx";
import { Lamps } from "../../../theme/tasks.tsx";

/**
 * The page box ends 112 above the bottom, 8 clear of the bar, whose top is at 8 + 96 = 104. The
 * current count is right-aligned and ends at 140, and the total starts at 144, so 40/100 reads as
 * one figure whatever the number of digits that fit.
 */
export default scene(
  "View",
  full,
  <Sky haze={{ var: "dian" }} />,
  <box var="box_right" left={8} top={96} width={170} height={220} mouseThrough>
    <SideTabs items={[{ caption: "任务" }, { caption: "奖励" }, { caption: "新功能" }]} width={170}>
      <sprite name="flag" var="flag" />
    </SideTabs>
  </box>,
  <box var="box_uiContainer" left={190} right={20} top={84} bottom={112} mouseThrough />,
  <box var="box_bottom" left={190} right={20} bottom={8} height={96} mouseThrough>
    <Skin of="panelDark" left={0} right={0} height={96} alpha={0.9} />
    <image skin="dynamic/datas/icon/item/star_gold.png" x={18} y={20} width={56} height={56} />
    <label look="light" x={80} y={16} text="历练点" />
    <label var="lab_curCount" look="number" fontSize={28} x={80} y={44} width={60} align="right" text="40" />
    <label var="lab_totalCount" look="light" fontSize={22} x={144} y={49} text="/100" />
    <Lamps width={64} gap={16} x={226} y={38} />
    <button var="btn_icon" skin="res/kit/slot.png" right={16} y={4} width={88} height={88}>
      <image var="img_head" skin="dynamic/datas/heroPic/exp_gift.png" x={11} y={8} width={65} height={72} />
    </button>
  </box>,
  <box var="box_top" left={0} right={0} top={0} height={72} mouseThrough>
    <Skin of="topBar" left={0} right={0} />
    <ScreenBack var="btn_back" />
    <image var="img_title" skin="res/guide/txt_0000.png" left={100} top={17} />
    <ScreenHome var="btn_home" click="close" />
  </box>,
);
