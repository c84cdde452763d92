/*
 * Shows what was earned while idle: the time away, a row of item icons and three totals beside it.
 * The two lists share one place and size, so a change to either position must be made to both. The
 * close and training buttons share a place as well; training starts hidden, and showing it calls
 * for hiding the other. The timeline brings in the band, the totals and the close button; band and
 * gains carry an id for it, as they have no var.
 */
import { scene, timeline } from "#scene";
import { full, middle } from "../../../theme/arrange.tsx";
import { fadeIn, popIn } from "../../../theme/motions.ts";
import { Cell, Dim, IconBig, Skin, Sound, TextButton } from "../../../theme/parts.tsx";

/**
 * One row of totals each: icon completes the picture's path, while image and label become the var
 * names through which code reaches the picture and the number. Rows are 52 apart and 44 high, so
 * three end at 148 in a box of 150; a fourth would need a taller box.
 */
const GAINS = [
  { icon: "exp", image: "img_exp", caption: "经验：", label: "lab_exp", value: "68亿" },
  { icon: "gold", image: "img_money", caption: "金币：", label: "lab_money", value: "8888888" },
  { icon: "diamond", image: "img_diamond", caption: "钻石：", label: "lab_diamond", value: "0" },
];

/** What the heroes gathered while the player was away. The banner above plays in a box of its own. */
export default scene(
  "View",
  full,
  <Dim alpha={0.78} />,
  <Skin of="vignette" name="dian" {...full} />,
  <box var="box_effContainer" {...full} mouseThrough />,
  <Skin of="strip" id="band" left={0} right={0} centerY={90} height={300} />,
  <label var="lab_title" look="headingLight" centerX={-150} centerY={-34} text="挂机收益" />,
  <label look="light" centerX={60} centerY={-34} text="挂机时长：" />,
  <label var="lab_time" look="number" centerX={160} centerY={-34} text="23:23:23" />,
  // Stays empty, so it lies below the one that takes the taps.
  <list var="list_right" centerX={-150} centerY={80} width={840} height={116} repeatY={1} spaceX={14} scroll="x">
    <Cell>
      <IconBig />
    </Cell>
  </list>,
  <list var="list_left" centerX={-150} centerY={80} width={840} height={116} repeatY={1} spaceX={14} scroll="x">
    <Cell>
      <IconBig />
    </Cell>
    <Sound click="tab2" />
  </list>,
  <box id="gains" centerX={470} centerY={80} width={300} height={150} mouseThrough>
    {GAINS.map(({ icon, image, caption, label, value }, index) => (
      <image var={image} skin={`dynamic/datas/icon/item/${icon}.png`} y={index * 52} width={44} height={44}>
        <label look="light" x={54} y={9} text={caption} />
        <label var={label} look="number" x={122} y={8} text={value} />
      </image>
    ))}
  </box>,
  <label name="rule" look="smallLight" centerX={-150} centerY={206} text="背包装不下的东西会寄到邮箱" />,
  <TextButton
    var="btn_close"
    look="gold"
    centerX={0}
    centerY={292}
    width={220}
    {...middle}
    click="confirm"
    label="确 定"
  />,
  <button var="btn_training" look="gold" centerX={0} centerY={292} width={220} {...middle} visible={false}>
    特 训
    <label var="lab_price" look="light" x={244} y={-8} text="每次20钻石" />
    <label look="light" x={244} y={20} text="今日剩余次数：" />
    <label var="lab_lastTimes" look="number" x={390} y={18} text="3" />
  </button>,
  timeline("ani1", fadeIn("band"), fadeIn("gains", 4), popIn("btn_close", 8)),
);
