/*
 * Describes one ring: its picture and name, three facts beside them, a box with attributes and
 * skill effects below, and a row of four buttons at the foot. Short arrays are mapped into labels
 * and buttons, so their order is the order on screen.
 */
import { scene } from "#scene";
import { Row } from "../../../theme/arrange.tsx";
import { Skin } from "../../../theme/parts.tsx";

/**
 * Columns stand 190 apart, at 0, 190 and 380 inside box_info.
 */
const ATTRIBUTES = ["生命", "防御", "攻击"];
/**
 * Pairs of var and caption. Four buttons of 140 with three gaps of 10 take 590, which from 24 ends
 * at 614 of 640; a fifth would not fit.
 */
const BUTTONS = [
  ["btn_wear", "佩 戴"],
  ["btn_instead", "替 换"],
  ["btn_strength", "强 化"],
  ["btn_star", "升 星"],
];

/**
 * Same script path as in HuntMain; keep the two alike.
 */
const RING = "game/interface/artifacts/view/ArtifactsRingItem.ts";

/**
 * The spread turns the three facts into children of the view, a caption and a value for each, at y
 * 66, 96 and 126.
 */
export default scene(
  "View",
  { width: 640, height: 680 },
  <Skin of="panelDark" name="bg" width={640} height={680} />,
  <nested scene="ArtifactsRingItem" runtime={RING} x={24} y={24} width={110} height={110} />,
  <label look="headingLight" x={180} y={28} text="浴火凤凰" />,
  <label look="gain" x={520} y={30} text="已装备" />,
  ...[
    ["限定职业：", "枪手"],
    ["吸收等级：", "10级"],
    ["神器年份：", "100年"],
  ].map(([caption, value], index) => [
    <label look="light" x={180} y={66 + index * 30} text={caption} />,
    <label look="number" fontSize={20} x={284} y={66 + index * 30} text={value} />,
  ]),
  <Skin of="divider" name="line" x={20} y={176} width={600} />,
  <box var="box_info" x={30} y={194} width={580} height={380} mouseThrough>
    <label look="headingLight" text="年份属性" />
    {ATTRIBUTES.map((name, index) => (
      <label look="light" x={index * 190} y={38} text={name} />
    ))}
    <label look="headingLight" y={84} text="技能效果" />
    <label look="light" y={122} text="自身攻击" />
    <label look="light" x={190} y={122} text="受到近战攻击" />
    <label look="light" y={162} text="技能类型：" />
    <label look="light" x={104} y={162} text="主动攻击（不消耗灵力）" />
    <label look="light" y={196} text="冷却时间：" />
    <label look="light" x={130} y={196} text="秒" />
    <label look="headingLight" y={242} text="搭配推荐" />
    <label look="smallLight" y={280} text="非星级灵环" />
    <label look="smallLight" x={190} y={280} text="不可强化" />
  </box>,
  <Row x={24} y={596} gap={10}>
    {BUTTONS.map(([name, caption]) => (
      <button var={name} look="plain" width={140} height={60} label={caption} />
    ))}
  </Row>,
);
