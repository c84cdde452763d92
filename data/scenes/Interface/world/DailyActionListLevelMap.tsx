import { scene } from "#scene";
import { full } from "../../../theme/arrange.tsx";
import { Cell, Nested, Sky, TopBar } from "../../../theme/parts.tsx";

/** The chosen stage is told in full on the right, by a screen of its own. */
export default scene(
  "Scene",
  full,
  <Sky />,
  <list var="list_levelMap" left={40} top={92} bottom={20} width={560} repeatX={1} spaceY={12} scroll="y" selectEnable>
    <Cell>
      <Nested scene="DailyActionListCell" in="Interface/world" />
    </Cell>
  </list>,
  <TopBar title="副本" currency="box_currency" />,
);
