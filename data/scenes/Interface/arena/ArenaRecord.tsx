import { scene } from "#scene";
import { ArenaPanel, ROW } from "../../../theme/arena.tsx";
import { Cell, Nested } from "../../../theme/parts.tsx";

export default scene(
  "View",
  { left: 0, right: 0, top: 0, bottom: 0 },
  <ArenaPanel title="战斗记录" note="最近20场战斗记录">
    <list var="list_record" x={25} y={52} width={ROW} height={520} repeatX={1} spaceY={8} scroll="y" elastic>
      <Cell>
        <Nested scene="ArenaRecordItem" in="Interface/arena" />
      </Cell>
    </list>
  </ArenaPanel>,
);
