/*
 * Arranges the fusing page: two recipe lists, orange and red, stand on the left, and the sheet on
 * the right shows the result among four lights, its attributes, the required item and the fuse
 * button. Every list row is a nested WingGemFuseItem.
 */
import { scene } from "#scene";
import { skin } from "../../../theme/kit.ts";
import { Cell, Cost, IconBig, IconButton, Nested, Skin, TextButton } from "../../../theme/parts.tsx";
import { enter, WingSheet, wingPage } from "../../../theme/wings.tsx";

/**
 * The first entry of each pair becomes part of the vars img_, lab_ and list_, such as list_orange,
 * so renaming it renames three nodes. The order decides which block is on top.
 */
const RECIPES = [
  ["orange", "合成橙色双属性"],
  ["red", "合成红色双属性"],
];

/** Around the result. */
const LIGHTS = [
  [175, 50],
  [345, 50],
  [175, 220],
  [345, 220],
];

/**
 * Each recipe block is 290 high: the orange heading lies at y 24 with its list at 74 to 298, the
 * red ones at 314 and 364 to 588, within the 610 of the panel. A list of 224 shows three rows of
 * 64 with gaps of 10. The lights are shifted by -90 and -10, so the first point, 175 and 50, is
 * drawn at 85 and 40. The sheet is named "r" here and enter has to receive that same name.
 */
export default scene(
  "View",
  wingPage,
  <box name="zuo" left={150} centerY={36} width={560} height={610} mouseThrough>
    <Skin of="panelDark" width={400} height={610} mouseEnabled />
    {RECIPES.map(([color, caption], index) => [
      <image var={`img_${color}`} {...skin("heading")} x={30} y={24 + index * 290} width={340} height={40}>
        <label var={`lab_${color}`} look="headingLight" fontSize={20} x={40} y={7} text={caption} />
      </image>,
      <list
        var={`list_${color}`}
        x={40}
        y={74 + index * 290}
        width={320}
        height={224}
        repeatX={1}
        spaceY={10}
        scroll="y"
        selectEnable
      >
        <Cell>
          <Nested scene="WingGemFuseItem" in="Interface/wing" />
        </Cell>
      </list>,
    ])}
  </box>,
  <WingSheet name="r">
    {LIGHTS.map(([x, y], index) => (
      <Skin
        of="glow"
        var={`img_light${index + 1}`}
        x={x - 90}
        y={y - 10}
        width={120}
        height={120}
        blendMode="add"
        alpha={0.4}
      />
    ))}
    <Skin of="disc" name="r1" x={140} y={66} width={180} height={180} />
    <IconBig name="icon" x={175} y={100} />
    <Skin of="divider" name="line" x={60} y={290} width={340} />
    <label var="lab_attr1" look="gain" y={312} width={460} align="center" text="攻击+10086%" />
    <label var="lab_attr2" look="gain" y={346} width={460} align="center" text="神环基础攻击+1%" />
    <label look="smallLight" y={392} width={460} align="center" text="请在左侧列表选择需要融合的圣骸" />
    <box name="xia" y={430} width={460} height={160} mouseThrough>
      <box var="box_cost" x={80} width={300} height={44} mouseThrough>
        <label look="light" x={20} y={8} text="必要道具：" />
        <Cost light iconVar="img_cost" countVar="lab_cost" count="1000" x={130} y={2} />
      </box>
      <TextButton var="btn_fuse" look="gold" x={130} y={66} width={200} click="reward" label="融 合" />
    </box>
    <IconButton var="btn_rule" of="help" x={420} y={42} />
  </WingSheet>,
  enter("r"),
);
