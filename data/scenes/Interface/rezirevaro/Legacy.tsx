import { scene } from "#scene";
import { full } from "../../../theme/arrange.tsx";
import { Cell, Nested } from "../../../theme/parts.tsx";
import { CardChoice, RELIC } from "../../../theme/relics.tsx";

// Code gives the list 248 pixels for each card.
export default scene(
  "View",
  full,
  <CardChoice hint="点选一张卡牌，获得它的加成">
    <list
      var="list_legacy"
      centerX={12}
      centerY={10}
      width={3 * 248}
      height={RELIC.height}
      repeatY={1}
      spaceX={248 - RELIC.width}
      selectEnable
    >
      <Cell>
        <Nested scene="LegacyItem" in="Interface/rezirevaro" />
      </Cell>
    </list>
  </CardChoice>,
);
