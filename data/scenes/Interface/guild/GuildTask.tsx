import { scene } from "#scene";
import { full } from "../../../theme/arrange.tsx";
import { GuildScreen } from "../../../theme/guild.tsx";
import { Cell, Nested, Skin, TextButton } from "../../../theme/parts.tsx";

export default scene(
  "View",
  full,
  <GuildScreen title="兄弟会任务">
    <Skin of="panelDark" var="img_bg" centerX={0} centerY={14} width={1390} height={500} />
    <Skin of="strip" centerX={0} top={82} width={360} height={40}>
      <label var="lab_receivedCount" look="gain" x={170} y={8} width={20} align="center" text="1" />
      <label var="lab_receivedMaxCount" look="light" x={84} y={8} text="已接任务： /3" />
    </Skin>
    <list var="list_task" centerX={0} centerY={14} width={1350} height={450} repeatY={1} spaceX={12} scroll="x">
      <Cell>
        <Nested scene="GuildTaskItem" in="Interface/guild" />
      </Cell>
    </list>
    <box name="rule" left={40} bottom={14} width={460} height={72} mouseThrough>
      <label look="smallLight" fontSize={19} y={6} text="达到VIP7，必出4~7星任务" />
      <label look="smallLight" fontSize={19} y={38} text="必出4星以上任务" />
    </box>
    <TextButton var="btn_diamRefresh" look="teal" centerX={-110} bottom={18} width={200} label="钻石刷新" />
    <TextButton var="btn_freeRefresh" look="gold" centerX={110} bottom={18} width={200} label="极品刷新" />
  </GuildScreen>,
);
