import { scene } from "#scene";
import { Diamonds, GuildEmblem, GuildScreen } from "../../../theme/guild.tsx";
import { Ribbon, Skin, Sound } from "../../../theme/parts.tsx";

export default scene(
  "Scene",
  { left: 0, right: 0, top: 0, bottom: 0 },
  <GuildScreen title="创建公会">
    <Skin of="panel" centerX={0} centerY={40} width={680} height={520}>
      <Ribbon title="创建兄弟会" centerX={0} top={-26} />
      <label look="heading" x={80} y={80}>
        公会名称
      </label>
      <input
        var="txt_guildName"
        look="field"
        prompt="输入6字内公会名称"
        x={210}
        y={66}
        width={380}
        height={60}
        maxChars={6}
      />
      <label look="heading" x={80} y={212}>
        公会图标
      </label>
      <GuildEmblem x={220} y={160} size={140} />
      <button var="btn_modifyIcon" look="teal" x={420} y={198} width={150}>
        修改
        <Sound click="1" />
      </button>
      <Skin of="divider" x={60} y={336} width={560} />
      <Diamonds name="lab_diamonds" count="-100" x={270} y={358} />
      <button var="btn_create" look="gold" x={240} y={418} width={200}>
        创建
        <Sound click="1" />
      </button>
    </Skin>
  </GuildScreen>,
);
