/*
 * Lays out the main artifact view: an empty full-size container at the back, an information panel
 * towards the right, and a column of page tabs at the edge. The panel runs from name and fighting
 * strength through the current order and star level to three attribute rows and two buttons. Tabs
 * and attribute rows are built from the arrays below, whose order sets their places.
 */
import { scene } from "#scene";
import { full } from "../../../theme/arrange.tsx";
import { digits } from "../../../theme/digits.ts";
import { SheetHeading } from "../../../theme/heroPages.tsx";
import { skin } from "../../../theme/kit.ts";
import { IconButton, RedDot, Skin, TextButton } from "../../../theme/parts.tsx";

/**
 * Width of the panel; its sections are 480 wide at x 20, which leaves 20 on both sides. The tab
 * column takes 10 + 166 = 176 from the right edge, so the panel at 184 keeps 8 clear of it.
 */
const WIDTH = 520;

/**
 * Control name and caption of each tab, from top to bottom. The first starts selected; they stand
 * at 0, 72 and 144, and the last ends at 208 in a box of 216, so a fourth would need a higher box.
 */
const PAGES = [
  ["btn_soul", "器 魂"],
  ["btn_linkSkill", "共 鸣"],
  ["btn_suit", "套 装"],
];

/**
 * Content of the rows attr1 to attr3. Icon and value get numbered names, but the caption has none,
 * so the order here decides which caption stands beside label_attr1.
 */
const ATTRIBUTES = [
  { caption: "属性", value: "+5267890", icon: "attack_up" },
  { caption: "等级", value: "+67890", icon: "defence_up" },
  { caption: "生命", value: "+67890", icon: "heal" },
];

/**
 * Note the two prefixes: lab_attr1 is a name in the order section, label_attr1 a value in the rows
 * below. Those rows start at 354, 410 and 466, and the last ends at 516, 20 above the buttons.
 */
export default scene(
  "View",
  full,
  <box var="box_uiContainer" {...full} mouseThrough />,
  <box var="box_info" right={184} centerY={36} width={WIDTH} height={620} mouseThrough>
    <image var="bg2" {...skin("panelDark")} width={WIDTH} height={620} mouseEnabled />
    <label var="lab_artifactName" look="title" x={30} y={24} text="神器名称六子" />
    <IconButton var="btn_rule" of="help" x={474} y={44} />
    <box var="box_fightForce" x={30} y={70} width={460} height={40}>
      <label look="headingLight" fontSize={20} y={6} text="战斗力" />
      <clip var="fontClip_fight" {...digits} value="7777777" x={76} />
    </box>
    <box var="box_equal" x={20} y={118} width={480} height={138}>
      <SheetHeading width={480}>当前等阶：</SheetHeading>
      <label var="lab_equal" look="light" x={146} y={5} text="5阶" />
      <label look="smallLight" x={16} y={46} text="等阶属性" />
      {[1, 2].map((row) => [
        <label var={`lab_attr${row}`} look="light" x={16 + (row - 1) * 230} y={72} text="生命：" />,
        <label var={`lab_value${row}`} look="gain" x={76 + (row - 1) * 230} y={72} text="67890" />,
      ])}
      <label var="lab_condition" look="smallLight" x={16} y={106} text="(3个器魂等级达到100级" />
      <label var="lab_unLock" look="smallLight" x={216} y={106} text="解锁下一阶)" />
    </box>
    <box var="box_star" x={20} y={266} width={480} height={76}>
      <SheetHeading width={480}>当前星级：</SheetHeading>
      <label var="lab_star" look="light" x={146} y={5} text="115星" />
      <label var="lab_starCondition" look="smallLight" x={16} y={46} text="总星级达到3星" />
      <label var="lab_starUnLock" look="smallLight" x={146} y={46} text="解锁下一个共鸣技能" />
    </box>
    {ATTRIBUTES.map(({ caption, value, icon }, index) => (
      <box var={`attr${index + 1}`} x={20} y={354 + index * 56} width={480} height={50}>
        <Skin of="insetDark" width={480} height={50} />
        <image
          var={`img_attr${index + 1}`}
          skin={`dynamic/datas/icon/buff/${icon}.png`}
          x={12}
          y={9}
          width={32}
          height={32}
        />
        <label look="light" x={56} y={13} text={caption} />
        <label var={`label_attr${index + 1}`} look="gain" x={260} y={13} width={204} align="right" text={value} />
      </box>
    ))}
    <TextButton var="btn_moreInfo" look="teal" x={60} y={536} width={180} click="tab" label="详细属性" />
    <TextButton var="btn_oneKey" look="gold" x={280} y={536} width={180} click="tab" label="一键穿戴">
      <RedDot name="sp_redPoint" />
    </TextButton>
  </box>,
  <box var="box_btns" right={10} top={96} width={166} height={216} mouseThrough>
    {PAGES.map(([name, caption], index) => (
      <TextButton
        var={name}
        look="sideTab"
        selected={index === 0}
        y={index * 72}
        width={166}
        height={64}
        click="tab"
        label={caption}
      />
    ))}
  </box>,
);
