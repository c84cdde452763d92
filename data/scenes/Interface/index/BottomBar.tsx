/*
 * Draws the lower bar of the main screen: chat on the left, the experience ball in the middle,
 * three feature buttons on the right, and a reward chest that stays hidden until it is shown by
 * code. The buttons hang from the right edge and the ball from the centre, so the bar fits any
 * width. One endless timeline turns the rays behind the chest, which it finds by id.
 */
import { scene, timeline } from "#scene";
import { middle } from "../../../theme/arrange.tsx";
import { spin } from "../../../theme/motions.ts";
import { FeatureButton, RedDot, Sound } from "../../../theme/parts.tsx";

/**
 * The chest's bottom of 440 lies above this bar: Index puts the right column 20 from below and
 * makes it 420 high, so the chest stands right on top of it. The ball is laid out at 150 and
 * scaled by 0.72 to the panel's 108; its caption is outside the scaled box and keeps its size. The
 * buttons leave gaps of 14: explore takes 14 to 126 from the right, daily 140 to 236, and the ship
 * starts at 250.
 */
export default scene(
  "View",
  { left: 0, right: 0, top: 0, height: 190, mouseThrough: true },
  <image var="img_chat" skin="res/index/img_chatBg.png" left={308} bottom={14} width={300} height={84} mouseEnabled>
    <label var="lab_chat" look="smallLight" width={300} y={30} align="center" text="点此聊天" />
    {/* Two whole lines. */}
    <panel var="panel_chatInfo" x={12} y={14} width={276} height={57} scroll="y" elastic />
  </image>,
  <box var="box_hangup" right={4} bottom={440} width={110} height={120} visible={false} mouseThrough>
    <image name="lizi 2" skin="res/kit/glow.png" x={-10} y={-10} width={130} height={130} blendMode="add" />
    <image
      name="lizi 3"
      id="rays"
      skin="res/kit/rays.png"
      x={55}
      y={55}
      width={150}
      height={150}
      {...middle}
      blendMode="add"
      alpha={0.5}
    />
    <FeatureButton
      var="btn_hangUp"
      icon="res/index/icon_chest.png"
      caption="挂机奖励"
      click="reward"
      red="byCode"
      size={84}
      x={55}
      y={56}
    />
  </box>,
  // Low enough to leave the names of the people above it readable.
  <panel var="panel_exp" centerX={0} bottom={4} width={108} height={108} mouseEnabled>
    <box scaleX={0.72} scaleY={0.72} width={150} height={150} mouseThrough>
      <image skin="res/index/img_expBg.png" width={150} height={150} alpha={0.75} />
      <image var="img_expBg" skin="res/index/img_expBg.png" width={150} height={150} />
      <image var="img_ballContainer" x={20} y={20} width={110} height={110} />
      <image name="enenrgy_fram" skin="res/index/energy_frame.png" width={150} height={150} />
      <image var="img_expLock" skin="res/kit/lock.png" x={55} y={40} width={40} height={44} />
    </box>
    <box var="box_expLabel" x={0} y={78} width={108} height={30} mouseThrough>
      <label look="over" fontSize={20} bold width={108} y={2} align="center" text="经验" />
    </box>
    <Sound click="tab" />
    <RedDot red="main_exp" x={82} y={4} />
  </panel>,
  <FeatureButton
    var="btn_carrier"
    icon="res/index/icon_ship.png"
    caption="飞船"
    click="sail"
    red="main_ship"
    size={96}
    right={250}
    bottom={14}
  />,
  <FeatureButton
    var="btn_daily"
    icon="res/index/icon_daily.png"
    caption="日常"
    click="sail"
    red="main_dailyLeveMap"
    dot="sp_redPoint"
    size={96}
    right={140}
    bottom={14}
  />,
  <FeatureButton
    var="btn_explore"
    icon="res/index/icon_explore.png"
    caption="探索"
    click="open2"
    red="byCode"
    size={112}
    right={14}
    bottom={14}
  />,
  timeline("saomiao", { loop: true }, spin("rays", 192)),
);
