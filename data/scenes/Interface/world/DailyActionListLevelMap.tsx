import { scene } from "#scene";
import { Cell, Nested, TopBar } from "../../../theme/parts.tsx";

/** The chosen stage is told in full on the right, by a screen of its own. */
export default scene(
  "Scene",
  { left: 0, right: 0, top: 0, bottom: 0 },
  <image skin="res/index/map_bg.jpg" left={0} right={0} top={0} bottom={0} mouseEnabled />,
  <image skin="res/main/mask.png" left={0} right={0} top={0} bottom={0} alpha={0.6} />,
  <list var="list_levelMap" left={40} top={92} bottom={20} width={560} repeatX={1} spaceY={12} scroll="y" selectEnable>
    <Cell>
      <Nested scene="DailyActionListCell" in="Interface/world" />
    </Cell>
  </list>,
  <TopBar title="副本" currency="box_currency" />,
);
