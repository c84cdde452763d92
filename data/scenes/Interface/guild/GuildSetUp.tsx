/*
 * Lays out the form for founding a guild: name and emblem, then the price, then the button.
 * GuildIdentity is shared with GuildSetting, so a change to it must suit both panels.
 */
import { scene } from "#scene";
import { full } from "../../../theme/arrange.tsx";
import { Diamonds, GuildIdentity, GuildScreen } from "../../../theme/guild.tsx";
import { Ribbon, Skin, TextButton } from "../../../theme/parts.tsx";

export default scene(
  "Scene",
  full,
  <GuildScreen title="创建公会">
    <Skin of="panel" centerX={0} centerY={40} width={680} height={520}>
      <Ribbon title="创建兄弟会" centerX={0} top={-26} />
      <GuildIdentity />
      <Skin of="divider" x={60} y={336} width={560} />
      <Diamonds name="lab_diamonds" count="-100" x={270} y={358} />
      <TextButton var="btn_create" look="gold" x={240} y={418} width={200} label="创建" />
    </Skin>
  </GuildScreen>,
);
