/*
 * Builds the money tree screen: an empty anchor box for the tree over a glowing backdrop, a strip
 * with the tip and the countdown, and one large button that shakes the tree. A separate box holds
 * the text of what was won; it stays transparent until the timeline "gained" pops it in and fades
 * it out again.
 */
import { scene, timeline } from "#scene";
import { full, middle } from "../../../theme/arrange.tsx";
import { Backdrop } from "../../../theme/heroPages.tsx";
import { color } from "../../../theme/looks.ts";
import { fadeOut, popIn } from "../../../theme/motions.ts";
import { ScreenBack, ScreenHome, Skin, Sound } from "../../../theme/parts.tsx";

/**
 * The box for the winnings starts at alpha 0 and the timeline finds it by the id "gain", so id and
 * timeline must change together. Inside btn_getCoin two pairs share a place: img_usable and
 * img_disable lie exactly on each other, and txt_remainingTimes takes the same stretch as img_cost
 * with txt_cost. The second of each pair starts hidden, so switching from free shakes to paid ones
 * means turning one off as the other goes on.
 */
export default scene(
  "Scene",
  full,
  <Backdrop view="meadow" />,
  <Skin of="glow" centerX={0} centerY={20} width={640} height={640} blendMode="add" alpha={0.3} />,
  // The tree grows upwards from here.
  <box var="box_tree" centerX={0} centerY={236} width={0} height={0} mouseThrough />,
  <box id="gain" centerX={0} centerY={-80} width={600} height={110} alpha={0} mouseThrough {...middle}>
    <label
      var="lab_lucky"
      look="title"
      fontSize={30}
      color={color.gold}
      width={600}
      align="center"
      text="暴击！十倍金币"
    />
    <label
      var="lab_gain"
      fontSize={52}
      bold
      color={color.ivory}
      stroke={6}
      strokeColor={color.umber}
      y={40}
      width={600}
      align="center"
      text="+300000"
    />
  </box>,
  <Skin of="strip" centerX={0} top={84} width={900} height={76}>
    <text var="text_tip" look="light" y={10} width={900} align="center">
      本次至少可获得300000金币，暴击可获得十倍金币，VIP加成0%
    </text>
    <label var="txt_timer" look="headingLight" fontSize={20} y={42} width={900} align="center">
      免费摇一摇倒计时：00:00:00
    </label>
  </Skin>,
  <button var="btn_getCoin" look="gold" centerX={0} centerY={300} width={300} height={84}>
    <image var="img_usable" skin="res/tree/money.png" x={24} y={10} width={60} height={60} />
    <image var="img_disable" skin="res/tree/runout.png" x={24} y={10} width={60} height={60} visible={false} />
    <label look="onGold" x={92} y={24} text="摇一摇" />
    <label var="txt_remainingTimes" fontSize={22} color={color.umber} x={182} y={27} width={100} text="(5/5)" />
    <image
      var="img_cost"
      skin="dynamic/datas/icon/item/diamond.png"
      x={184}
      y={20}
      width={40}
      height={40}
      visible={false}
    />
    <label var="txt_cost" fontSize={24} bold color="#213247" x={228} y={25} visible={false} text="20" />
    <Sound click="tab" />
  </button>,
  <box left={0} right={0} top={0} height={72} mouseThrough>
    <Skin of="topBar" left={0} right={0} />
    <ScreenBack var="btn_back" />
    <label look="title" left={104} top={17} text="摇钱树" />
    <ScreenHome var="btn_main" />
  </box>,
  timeline("gained", popIn("gain"), fadeOut("gain", 36, 12)),
);
