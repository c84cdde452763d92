/*
 * Lays out a cooking page on one centred panel: a dish and its description at the upper left, a
 * preview of attributes below them, and at the right a scrolling grid of food over a count and the
 * compose button. Two sentences at the lower left have gaps of wide spaces, and separate labels
 * are laid over those gaps to supply the value.
 */
import { scene } from "#scene";
import { full } from "../../../theme/arrange.tsx";
import { Backdrop, SheetHeading } from "../../../theme/heroPages.tsx";
import { color } from "../../../theme/looks.ts";
import { Cell, Icon, IconBig, IconButton, Skin, TextButton } from "../../../theme/parts.tsx";

/**
 * Name, present value and value to come, set in columns at x 50, 220 and 290. Rows stand at 250,
 * 290 and 330; a fourth would fit at 370, but a fifth at 410 would run into the line at 400.
 */
const ATTRIBUTES = [
  ["五角色生命", "+10", "（+10086）"],
  ["五角色攻击", "+10", "（+10086）"],
  ["五角色防御", "+10", "（+10000）"],
];

/**
 * Positions are relative to the 1100 by 620 panel. Four columns with three gaps of 20 leave (452 -
 * 60) / 4 = 98 pixels for a food icon. If a sentence with a gap is reworded or its font changes,
 * the label over the gap must be moved as well.
 */
export default scene(
  "View",
  full,
  <Backdrop />,
  <Skin of="panelDark" centerX={0} centerY={0} width={1100} height={620}>
    <IconBig x={40} y={50} />
    <label look="headingLight" x={170} y={56} text="满汉半席" />
    <label look="gain" x={290} y={60} text="永久" />
    <label look="storyLight" fontSize={19} x={170} y={96} width={376} text="进食大餐可永久提升属性，对所有角色生效" />
    <SheetHeading x={40} y={196}>
      属性预览
    </SheetHeading>
    {ATTRIBUTES.map(([name, now, next], index) => [
      <label look="light" x={50} y={250 + index * 40} text={name} />,
      <label look="light" x={220} y={250 + index * 40} text={now} />,
      <label look="gain" x={290} y={250 + index * 40} text={next} />,
    ])}
    <label look="light" x={50} y={400} text="当前最多可食用　　　　份" />
    <label look="smallLight" x={50} y={440} text="角色升至　　　　　，可食用410份" />
    <label look="number" x={190} y={398} width={80} align="center" text="+10000" />
    <label look="smallLight" color={color.gold} x={118} y={440} width={85} align="center" text="<狂战士>" />
    <Skin of="insetDark" x={560} y={40} width={500} height={440} />
    <list var="list_food" x={584} y={64} width={452} height={392} repeatX={4} spaceX={20} spaceY={20} scroll="y">
      <Cell>
        <Icon />
      </Cell>
    </list>
    <label look="light" x={560} y={500} width={500} align="center" text="（0/400）" />
    <TextButton var="btn_compose" look="gold" x={710} y={534} width={200} label="合 成" />
    <IconButton name="rule" of="help" x={516} y={62} />
  </Skin>,
);
