/*
 * Shows a successful advancement on a black, press-catching ground: the hero at the left, and at
 * the right the last and current grade above three rows of attribute gains. The panel behind the
 * text and the content over it are separate siblings with the same centre and size. The timeline
 * therefore fades in the panel alone, while the title pops in by its own name.
 */
import { scene, timeline } from "#scene";
import { full, times } from "../../../theme/arrange.tsx";
import { color } from "../../../theme/looks.ts";
import { fadeIn, popIn } from "../../../theme/motions.ts";
import { Icon, Skin, Sound, TextButton } from "../../../theme/parts.tsx";

/**
 * One grade with its icon, vocation picture and name. The value of is goes into the middle of the
 * var names: "last" gives icon_last, img_lastVocIcon and lab_lastVocName.
 */
const Grade = ({ is, name, x }: { is: "last" | "cur"; name: string; x: number }) => (
  <box x={x} y={20} width={260} height={130} mouseThrough>
    <Icon var={`icon_${is}`} />
    <image
      var={`img_${is}VocIcon`}
      skin="dynamic/datas/icon/vocation/vocation_1_1.png"
      x={112}
      y={10}
      width={44}
      height={44}
    />
    <label var={`lab_${is}VocName`} look="title" fontSize={22} x={112} y={60} text={name} />
  </box>
);

/**
 * The rows are named atr_1 to atr_3 and stand at 170, 224 and 278, the last ending at 322, above
 * the button at 350. Their labels repeat the same names in each row, so a label must be looked up
 * through its row. The last number of a row is the gain, as in 3920 - 2590 = 1330.
 */
export default scene(
  "View",
  full,
  <Sound open="upgrade" />,
  <image var="img_bg" {...full} mouseEnabled>
    <label {...full} bgColor="#000000" mouseEnabled={false} />
  </image>,
  <Skin of="rays" name="bg_0" centerX={-330} centerY={0} width={640} height={640} alpha={0.4} />,
  <box name="Panel1" centerX={-330} centerY={10} width={460} height={640} mouseThrough>
    <image
      var="img_roleStyle"
      name="img_icon"
      skin="dynamic/datas/heroPic/hero_1.png"
      x={20}
      y={40}
      width={420}
      height={560}
    />
  </box>,
  <image var="img_effCon" centerX={0} centerY={0} width={0} height={0} />,
  <Skin of="panelDark" var="img_attrBg" centerX={250} centerY={10} width={660} height={440} />,
  <image var="img_successUI" centerX={250} centerY={10} width={660} height={440}>
    <label
      name="title"
      look="title"
      fontSize={34}
      color={color.gold}
      y={-54}
      width={660}
      align="center"
      text="进阶成功"
    />
    <Grade is="last" name="异乡人" x={40} />
    <Skin of="arrow" name="arrow" x={308} y={46} />
    <Grade is="cur" name="旅行者ll" x={380} />
    <Skin of="divider" x={30} y={146} width={600} />
    {times(3, (index) => (
      <box name={`atr_${index + 1}`} x={40} y={170 + index * 54} width={580} height={44}>
        <Skin of="insetDark" width={580} height={44} />
        <label name="lab_attrName" look="light" x={24} y={10} text="攻击" />
        <label name="lab_lastValue" look="light" x={140} y={10} width={110} align="right" text="2590" />
        <Skin of="arrow" x={270} y={6} width={32} height={32} />
        <label name="lab_curValue" look="gain" x={310} y={10} width={110} align="right" text="3920" />
        <Skin of="arrowUp" x={446} y={12} />
        <label name="lab_upValue" look="gain" x={480} y={10} text="1330" />
      </box>
    ))}
    <TextButton var="btn_confirm" look="gold" x={230} y={350} width={200} label="确定" />
  </image>,
  timeline("in", fadeIn("img_attrBg"), popIn("title", 4)),
);
