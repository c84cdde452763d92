/*
 * Lists the arena ranking below one highlighted row that stays put while the list scrolls.
 */
import { scene } from "#scene";
import { ArenaPanel, Ranked, ROW } from "../../../theme/arena.tsx";
import { full } from "../../../theme/arrange.tsx";
import { Cell, Nested, Skin } from "../../../theme/parts.tsx";

/**
 * The fixed row has the same size as a list cell, and cardOn follows Ranked to frame it. Rows
 * repeat every 92 + 8 = 100.
 */
export default scene(
  "View",
  full,
  <ArenaPanel title="全球 - 奖牌总数排名" note="排名每分钟刷新一次">
    <box x={25} y={50} width={ROW} height={92}>
      <Ranked rank="40" />
      <Skin of="cardOn" width={ROW} height={92} />
    </box>
    <Skin of="divider" x={25} y={150} width={ROW} />
    <list var="list_rankInfo" x={25} y={164} width={ROW} height={412} repeatX={1} spaceY={8} scroll="y" elastic>
      <Cell>
        <Nested scene="ArenaRankItem" in="Interface/arena" />
      </Cell>
    </list>
  </ArenaPanel>,
);
