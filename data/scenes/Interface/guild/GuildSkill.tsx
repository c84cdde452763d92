/*
 * Lays out guild skills: a selectable list on the left, and on the right the heroes, the present
 * and next value of an attribute, the price and the learn button. The bottom row shows the
 * building's level, its upgrade button and the guild's funds. Everything holds sample text until
 * it is filled.
 */
import { scene } from "#scene";
import { full } from "../../../theme/arrange.tsx";
import { GuildScreen } from "../../../theme/guild.tsx";
import { SheetHeading } from "../../../theme/heroPages.tsx";
import type { Named } from "../../../theme/parts.tsx";
import { Cell, Cost, Icon, IconButton, Skin, TextButton } from "../../../theme/parts.tsx";

/**
 * The color goes into the picture's path and is kept out of the attributes passed on. The rest is
 * spread last, so a caller can override the size of 32 as well as set name and place.
 */
const Star = ({ color, ...place }: Named & { color: string }) => (
  <image skin={`dynamic/datas/icon/item/star_${color}.png`} width={32} height={32} {...place} />
);

/**
 * The list sits centred on its panel, with 26 spare at each side and 22 above and below. In its
 * cell the parts that vary carry a name, while single parts of the screen carry a var. On the
 * right, the two stars end where the values begin: the blue one spans 186 to 218 beside lab_now at
 * 216, the gold one 396 to 428 beside lab_next at 426, so a star and its value should move
 * together. In the bottom row the texts lean towards the button, ending at 330 and starting at 570
 * around its 350 to 550.
 */
export default scene(
  "View",
  full,
  <GuildScreen title="技能">
    <Skin of="panelDark" centerX={-330} centerY={10} width={560} height={500} mouseEnabled />
    <list
      var="list_skill"
      centerX={-330}
      centerY={10}
      width={508}
      height={456}
      repeatX={1}
      spaceY={12}
      scroll="y"
      selectEnable
    >
      <Cell>
        <box width={508} height={96}>
          <Skin of="card" width={508} height={96} />
          <Skin of="cardOn" name="chosen" width={508} height={96} />
          <image name="sign" skin="res/guild/tech_1.png" x={20} y={16} width={64} height={64} />
          <label name="title" look="title" fontSize={24} x={104} y={18} width={240} text="攻击" />
          <label name="gain" look="gain" x={104} y={54} width={240} text="+9" />
          <label name="level" look="number" x={350} y={32} width={134} align="right" text="LV3" />
        </box>
      </Cell>
    </list>
    <box var="box_center" centerX={290} centerY={10} width={620} height={500} mouseThrough>
      <Skin of="panelDark" var="img_CenterBg" width={620} height={500} mouseEnabled />
      <list var="list_hero" x={40} y={26} width={540} height={90} repeatY={1} spaceX={12} scroll="x" selectEnable>
        <Cell>
          <Icon />
        </Cell>
      </list>
      <SheetHeading x={40} y={140}>
        基础属性
      </SheetHeading>
      <label var="lab_attribute" look="light" x={76} y={196} width={110} text="攻击" />
      <label var="lab_now" look="number" x={216} y={194} width={100} align="center" text="+9" />
      <Skin of="arrow" x={330} y={188} />
      <label var="lab_next" look="gain" fontSize={24} x={426} y={194} width={100} align="center" text="+12" />
      <Star name="bottom_star_bf" color="blue" x={186} y={192} />
      <Star name="bottom_star_af" color="gold" x={396} y={192} />
      <SheetHeading x={40} y={258}>
        学习消耗
      </SheetHeading>
      <Cost light skin="dynamic/datas/icon/item/flag_red.png" countVar="lab_cost" count="200/50" x={76} y={312} />
      <TextButton var="btn_learn" look="gold" x={200} y={396} width={220} label="技能学习" />
    </box>
    <box var="box_bottom" centerX={0} bottom={16} width={900} height={64} mouseThrough>
      <TextButton var="btn_change" look="teal" x={350} width={200} label="建筑升级" />
      <label var="lab_research" look="headingLight" x={120} y={18} width={210} align="right" text="研究所 LV1" />
      <label var="lab_funds" look="light" x={570} y={20} width={330} text="公会资金 700，升级需要 1000" />
    </box>
    <IconButton var="btn_rule" of="help" right={40} top={96} visible={false} />
  </GuildScreen>,
);
