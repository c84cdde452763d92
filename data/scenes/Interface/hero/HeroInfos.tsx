/*
 * Draws the hero's facts as one sheet: job, level and experience on top, four attribute rows in
 * the middle, three buttons at the foot. Code reaches the parts by their var, and the two red
 * dots, which share one name, through the button that holds them. The timelines find their targets
 * by var or by id: "in" fades the whole of box_info, while "guang" and "guang2" blink the same
 * glow.
 */
import { scene, timeline } from "#scene";
import { SHEET, SheetHeading } from "../../../theme/heroPages.tsx";
import { skin } from "../../../theme/kit.ts";
import { blink, fadeIn } from "../../../theme/motions.ts";
import { RedDot, Skin, TextButton } from "../../../theme/parts.tsx";

/**
 * The order here sets both the row and the number in the names: the first entry becomes img_attr1,
 * attr1 and label_attr1. Moving an entry therefore changes which name it answers to.
 */
const ATTRIBUTES = [
  { name: "攻击", icon: "attack_up", value: "2590" },
  { name: "防御", icon: "defence_up", value: "860" },
  { name: "生命", icon: "heal", value: "31200" },
  { name: "攻速", icon: "speed_up", value: "120" },
];

/**
 * x falls back to the left margin of 26. The second caption passes 66 because two characters at
 * size 20 take about 40, so it starts where the first one ends and the two read as one phrase.
 */
const Fact = ({ caption, x = 26, y }: { caption: string; x?: number; y: number }) => (
  <label look="smallLight" fontSize={20} x={x} y={y} text={caption} />
);

/**
 * Shared by the three buttons, which add their own x. With a width of 180 and starts at 24, 220
 * and 416 the gaps are 16, and the last button ends at 596, level with the panels above.
 */
const button = { y: 534, width: 180 } as const;

/**
 * The root lets the mouse through, but bg2 takes it across the whole sheet, so presses on the
 * sheet stop there. The glow starts at alpha 0 and stays unseen until one of its timelines plays.
 */
export default scene(
  "View",
  { width: SHEET.width, height: SHEET.height, mouseThrough: true },
  <box var="box_info" width={SHEET.width} height={SHEET.height}>
    <image var="bg2" {...skin("panelDark")} width={SHEET.width} height={SHEET.height} mouseEnabled />
    <SheetHeading var="img_msgTitle" x={24} y={22}>
      角色信息
    </SheetHeading>
    <image var="img_msgBg" {...skin("insetDark")} x={24} y={66} width={572} height={170}>
      <Fact caption="职业" y={20} />
      <Fact caption="称号" x={66} y={20} />
      <label var="lab_job" look="headingLight" x={130} y={17} width={180} text="逐风剑士" />
      <Fact caption="等级" y={68} />
      <label var="lab_lv2" look="light" fontSize={22} x={90} y={66} width={90} text="156级" />
      <label var="lab_expCur" look="gain" x={330} y={68} width={110} align="right" text="2.3万" />
      <label var="lab_expTotal" look="light" x={440} y={68} width={110} text="/1.6万" />
      <progress var="bar_exp" look="green" x={26} y={116} width={520} height={24} value={0.7} />
      <Skin of="glow" id="guang" x={460} y={84} width={90} height={90} blendMode="add" alpha={0} />
    </image>
    <SheetHeading var="img_propertyTitle" x={24} y={256}>
      角色属性
    </SheetHeading>
    <image var="img_porpertyBg" {...skin("insetDark")} x={24} y={300} width={572} height={210}>
      {ATTRIBUTES.map(({ name, icon, value }, index) => {
        // Rows stand 47 apart at 14, 61, 108 and 155, which keeps the fourth inside the panel's
        // height of 210.
        const y = 14 + index * 47;
        return [
          <image var={`img_attr${index + 1}`} skin={`dynamic/datas/icon/buff/${icon}.png`} x={26} y={y} />,
          <label var={`attr${index + 1}`} look="light" x={80} y={y + 8} width={160} text={`${name}: `} />,
          <label var={`label_attr${index + 1}`} look="number" x={330} y={y + 6} width={216} align="right">
            {value}
          </label>,
        ];
      })}
    </image>
    <TextButton var="btn_moreInfo" look="teal" x={24} {...button} label="详细属性" />
    <TextButton var="btn_oneKey" look="gold" x={220} {...button} label="一键穿戴">
      <RedDot name="sp_redPoint" />
    </TextButton>
    <TextButton var="btn_compose" look="teal" x={416} {...button} label="装备合成">
      <RedDot name="sp_redPoint" />
    </TextButton>
  </box>,
  timeline("in", fadeIn("box_info", 0, 6)),
  timeline("guang", blink("guang", 0, 36)),
  timeline("guang2", blink("guang", 0, 18)),
);
