import { scene } from "#scene";
import { Cell, Nested, TopBar } from "../../../theme/parts.tsx";

export default scene(
  "Scene",
  { left: 0, right: 0, top: 0, bottom: 0 },
  <image skin="res/index/map_bg.jpg" left={0} right={0} top={0} bottom={0} mouseEnabled />,
  <image skin="res/main/mask.png" left={0} right={0} top={0} bottom={0} alpha={0.6} />,
  <list var="list_levels" left={60} right={60} centerY={38} height={540} repeatY={1} spaceX={34} scroll="x">
    <Cell>
      <Nested scene="DailyActionCell" in="Interface/world" />
    </Cell>
  </list>,
  <TopBar title="副本" currency="box_currency" />,
);
