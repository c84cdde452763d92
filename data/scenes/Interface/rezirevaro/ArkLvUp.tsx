/*
 * Lays out the page for raising the ark: name, facts and a short tale in the left panel,
 * conditions, cost and the button in the right one. The facts and conditions are written in as
 * fixed text without a var; the name and its edit button can be reached by code.
 */
import { scene } from "#scene";
import { full } from "../../../theme/arrange.tsx";
import { skin } from "../../../theme/kit.ts";
import { color } from "../../../theme/looks.ts";
import { IconBig, IconButton, Skin, TopBar } from "../../../theme/parts.tsx";

/**
 * Gives a caption and its value as two siblings at the same height. The value ends at 300 + 240 =
 * 540, which leaves 40 at the right of the 580 wide panels, the same margin as at the left.
 */
const Fact = ({ caption, value, y }: { caption: string; value: string; y: number }) => [
  <label look="light" x={40} y={y} text={caption} />,
  <label look="number" x={300} y={y} width={240} align="right" text={value} />,
];

export default scene(
  "View",
  full,
  <image skin="res/carrier/roomBg_1.png" {...full} covers mouseEnabled />,
  <image var="img_arkMsg" {...skin("panelDark")} centerX={-300} centerY={36} width={580} height={560}>
    <image var="img_arkName" {...skin("ribbon")} x={90} y={-20} width={400} height={72}>
      <label var="lab_arkName" look="title" width={400} y={14} align="center" text="方舟名字吧" />
      <IconButton var="btn_editName" of="plus" x={362} y={32} />
    </image>
    <Fact caption="容量" value="9/20" y={80} />
    <Fact caption="新建筑" value="厨房" y={124} />
    <Fact caption="全体角色属性加成" value="+10%" y={168} />
    <Skin of="divider" x={40} y={214} width={500} />
    <label look="storyLight" x={40} y={236} width={500} height={280}>
      她曾是云海上最慢的渡船，直到有人把一盏不灭的风灯挂上了桅杆。
    </label>
  </image>,
  <image {...skin("panelDark")} centerX={300} centerY={36} width={580} height={560}>
    <label look="headingLight" x={40} y={36} text="建设条件" />
    <Fact caption="船员数量" value="0/0" y={78} />
    <label look="headingLight" x={40} y={136} text="成长条件" />
    <label look="light" color={color.green} x={40} y={178} text="通关第一章" />
    <label look="headingLight" x={40} y={236} text="花费" />
    <IconBig x={40} y={282} />
    <IconBig x={166} y={282} />
    <button look="gold" x={190} y={450} width={200} label="升 级" />
  </image>,
  <TopBar title="方舟" />,
);
