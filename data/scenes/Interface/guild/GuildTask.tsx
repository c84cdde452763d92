/*
 * Lays out the guild's task board: a sideways row of nested GuildTaskItem cards, a counter of
 * accepted tasks above, and two refresh buttons with their prices and notes below.
 */
import { scene } from "#scene";
import { full } from "../../../theme/arrange.tsx";
import { GuildScreen } from "../../../theme/guild.tsx";
import { Cell, Cost, Nested, Skin, TextButton } from "../../../theme/parts.tsx";

/**
 * Both refresh prices use this picture.
 */
const DIAMOND = "dynamic/datas/icon/item/diamond.png";

/**
 * The accepted count is a label of its own, 20 wide, laid over the gap before the slash in the
 * label behind it; a longer count or a changed caption would break the fit. Below, the left button
 * covers 290 to 490 within the 1000 wide rule box, and the right one 510 to 710. The notes
 * therefore end at 270 and begin at 730, each 20 clear of its button.
 */
export default scene(
  "View",
  full,
  <GuildScreen title="兄弟会任务">
    <Skin of="panelDark" var="img_bg" centerX={0} centerY={14} width={1390} height={500} />
    <Skin of="strip" centerX={0} top={82} width={360} height={40}>
      <label var="lab_receivedCount" look="gain" x={174} y={8} width={20} align="center" text="1" />
      <label var="lab_receivedMaxCount" look="light" x={84} y={8} text="已接任务： /3" />
    </Skin>
    <list var="list_task" centerX={0} centerY={14} height={450} repeatY={1} spaceX={12} scroll="x">
      <Cell>
        <Nested scene="GuildTaskItem" in="Interface/guild" />
      </Cell>
    </list>
    <box name="rule" centerX={0} bottom={10} width={1000} height={80} mouseThrough>
      <label look="smallLight" fontSize={19} y={46} width={270} align="right" text="达到VIP7，必出4~7星任务" />
      <label look="smallLight" fontSize={19} x={730} y={46} text="必出4星以上任务" />
      <Cost light skin={DIAMOND} countVar="lab_refreshCost" count="-100" x={190} y={8} />
      <Cost light skin={DIAMOND} countVar="lab_bestCost" count="-200" x={730} y={8} />
    </box>
    <TextButton var="btn_diamRefresh" look="teal" centerX={-110} bottom={18} width={200} label="钻石刷新" />
    <TextButton var="btn_freeRefresh" look="gold" centerX={110} bottom={18} width={200} label="极品刷新" />
  </GuildScreen>,
);
