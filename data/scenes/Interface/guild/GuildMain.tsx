/*
 * Lays out the list of guilds to join, with a search field and buttons for searching, founding and
 * applying underneath. The head and the nested GuildInfoItem rows draw on the same GUILDS columns,
 * so captions and values stay aligned.
 */
import { scene } from "#scene";
import { full } from "../../../theme/arrange.tsx";
import { GUILDS, GuildScreen, TableHead } from "../../../theme/guild.tsx";
import { Cell, Nested, Skin, TextButton } from "../../../theme/parts.tsx";

/**
 * The list starts hidden, so its sample rows do not show before it is made visible. The search
 * field takes at most 12 characters, for a name or an ID alike.
 */
export default scene(
  "View",
  full,
  <GuildScreen title="公会列表">
    <Skin of="panelDark" centerX={0} top={88} bottom={100} width={1300} />
    <TableHead columns={GUILDS} centerX={-105} top={102} />
    <list
      var="list_guildInfo"
      centerX={0}
      top={142}
      bottom={118}
      width={1260}
      repeatX={1}
      spaceY={10}
      scroll="y"
      selectEnable
      visible={false}
    >
      <Cell>
        <Nested scene="GuildInfoItem" in="Interface/guild" />
      </Cell>
    </list>
    <box var="box_bottom" centerX={0} bottom={18} width={1300} height={64} mouseThrough>
      <box var="box_searchInfo" y={2} width={560} height={60} mouseThrough>
        <label look="light" x={10} y={18} text="请输入公会名称或者ID" />
        <input var="txt_guildNameOrId" look="field" prompt="点击输入" x={230} width={320} height={60} maxChars={12} />
      </box>
      <TextButton var="btn_search" look="teal" x={570} width={160} label="搜 索" />
      <TextButton var="btn_create" look="teal" x={910} width={180} label="创建公会" />
      <TextButton var="btn_apply" look="gold" x={1110} width={180} label="一键申请" />
    </box>
  </GuildScreen>,
);
