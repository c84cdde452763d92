/*
 * Scrolls the fight records in one column inside the arena panel.
 */
import { scene } from "#scene";
import { ArenaPanel, ROW } from "../../../theme/arena.tsx";
import { full } from "../../../theme/arrange.tsx";
import { Cell, Nested } from "../../../theme/parts.tsx";

/**
 * Five rows take 5 * 92 + 4 * 8 = 492 of the 520.
 */
export default scene(
  "View",
  full,
  <ArenaPanel title="战斗记录" note="最近20场战斗记录">
    <list var="list_record" x={25} y={52} width={ROW} height={520} repeatX={1} spaceY={8} scroll="y" elastic>
      <Cell>
        <Nested scene="ArenaRecordItem" in="Interface/arena" />
      </Cell>
    </list>
  </ArenaPanel>,
);
