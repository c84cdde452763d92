/*
 * Shows the daily stages as one row that scrolls sideways. Five cells of 250 with four gaps of 20
 * fill its 1330 exactly.
 */
import { scene } from "#scene";
import { full } from "../../../theme/arrange.tsx";
import { Cell, Nested, Sky, TopBar } from "../../../theme/parts.tsx";

export default scene(
  "Scene",
  full,
  <Sky />,
  <list var="list_levels" centerX={0} width={1330} centerY={38} height={460} repeatY={1} spaceX={20} scroll="x">
    <Cell>
      <Nested scene="DailyActionCell" in="Interface/world" />
    </Cell>
  </list>,
  <TopBar title="副本" currency="box_currency" />,
);
