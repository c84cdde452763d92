import { scene } from "#scene";
import { full } from "../../../theme/arrange.tsx";
import { GuildScreen } from "../../../theme/guild.tsx";
import { SheetHeading } from "../../../theme/heroPages.tsx";
import { Cell, Icon, IconBig, IconButton, Skin } from "../../../theme/parts.tsx";

export default scene(
  "View",
  full,
  <GuildScreen title="技能">
    <Skin of="panelDark" centerX={-330} centerY={0} width={560} height={520} />
    <list centerX={-330} centerY={0} width={500} height={460} repeatX={4} spaceX={20} spaceY={20} scroll="y">
      <Cell>
        <IconBig />
      </Cell>
    </list>
    <box var="box_center" centerX={290} centerY={0} width={620} height={520} mouseThrough>
      <Skin of="panelDark" var="img_CenterBg" width={620} height={520} />
      <Icon x={262} y={40} />
      <SheetHeading x={40} y={170}>
        基础属性
      </SheetHeading>
      <label look="smallLight" x={360} y={178} text="ATTRIBUTE" />
      <label look="light" x={60} y={230} text="攻击" />
      <image
        name="bottom_star_bf"
        skin="dynamic/datas/icon/item/star_blue.png"
        x={180}
        y={220}
        width={44}
        height={44}
      />
      <Skin of="arrow" x={290} y={222} />
      <image
        name="bottom_star_af"
        skin="dynamic/datas/icon/item/star_gold.png"
        x={400}
        y={220}
        width={44}
        height={44}
      />
      <SheetHeading x={40} y={300}>
        学习消耗
      </SheetHeading>
      <label look="smallLight" x={360} y={308} text="CONSUMPRION" />
      <list x={60} y={360} width={500} height={96} repeatY={1} spaceX={16}>
        <Cell>
          <Icon />
        </Cell>
      </list>
    </box>
    <box var="box_bottom" centerX={0} bottom={16} width={500} height={64} mouseThrough>
      <button var="btn_change" look="teal" x={30} width={200} label="建筑升级" />
      <button look="gold" x={270} width={200} label="技能学习" />
    </box>
    <IconButton var="btn_rule" of="help" right={40} top={96} />
  </GuildScreen>,
);
