import { scene } from "#scene";
import { Backdrop, SheetHeading } from "../../../theme/heroPages.tsx";
import { color } from "../../../theme/looks.ts";
import { Cell, Icon, IconBig, IconButton, Skin, Sound } from "../../../theme/parts.tsx";

const ATTRIBUTES = [
  ["五角色生命", "+10", "（+10086）"],
  ["五角色攻击", "+10", "（+10086）"],
  ["五角色防御", "+10", "（+10000）"],
];

export default scene(
  "View",
  { left: 0, right: 0, top: 0, bottom: 0 },
  <Backdrop />,
  <Skin of="panelDark" centerX={0} centerY={0} width={1100} height={620}>
    <IconBig x={40} y={50} />
    <label look="headingLight" x={170} y={56}>
      满汉半席
    </label>
    <label look="gain" x={290} y={60}>
      永久
    </label>
    <label look="storyLight" fontSize={19} x={170} y={96} width={376}>
      进食大餐可永久提升属性，对所有角色生效
    </label>
    <SheetHeading x={40} y={196}>
      属性预览
    </SheetHeading>
    {ATTRIBUTES.map(([name, now, next], index) => [
      <label look="light" x={50} y={250 + index * 40}>
        {name}
      </label>,
      <label look="light" x={220} y={250 + index * 40}>
        {now}
      </label>,
      <label look="gain" x={290} y={250 + index * 40}>
        {next}
      </label>,
    ])}
    <label look="light" x={50} y={400}>
      {"当前最多可食用　　　　份"}
    </label>
    <label look="smallLight" x={50} y={440}>
      {"角色升至　　　　　，可食用410份"}
    </label>
    <label look="number" x={190} y={398} width={80} align="center">
      +10000
    </label>
    <label look="smallLight" color={color.gold} x={118} y={440} width={85} align="center">
      {"<狂战士>"}
    </label>
    <Skin of="insetDark" x={560} y={40} width={500} height={440} />
    <list var="list_food" x={584} y={64} width={452} height={392} repeatX={4} spaceX={20} spaceY={20} scroll="y">
      <Cell>
        <Icon />
      </Cell>
    </list>
    <label look="light" x={560} y={500} width={500} align="center">
      （0/400）
    </label>
    <button var="btn_compose" look="gold" x={710} y={534} width={200}>
      合 成
      <Sound click="1" />
    </button>
    <IconButton name="rule" of="help" x={516} y={62} />
  </Skin>,
);
