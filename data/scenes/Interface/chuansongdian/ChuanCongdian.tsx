/*
 * Lays out the teleport window: a map with a marker and zoom buttons on the left, and a scrolling
 * list of teleport points above the travel button on the right.
 */
import { scene } from "#scene";
import { full } from "../../../theme/arrange.tsx";
import { Cell, Dim, IconButton, Popup, Skin } from "../../../theme/parts.tsx";

/**
 * The map is inset by 10 on each side of its 660 by 510 frame. The marker is drawn after the map
 * to lie on top of it.
 */
export default scene(
  "View",
  full,
  <Dim />,
  <Popup size={[1100, 600]} title="地图名称">
    <Skin of="inset" x={36} y={48} width={660} height={510} />
    <image skin="res/index/map_bg.jpg" x={46} y={58} width={640} height={490} />
    <image skin="res/EnterMap/btn_4.png" x={330} y={260} width={72} height={72} />
    <IconButton of="plus" x={650} y={480} />
    <IconButton of="minus" x={650} y={528} />
    <list x={716} y={48} width={350} height={420} repeatX={1} spaceY={10} scroll="y">
      <Cell>
        <Skin of="cardLight" width={350} height={76}>
          <label look="text" x={24} y={24} text="传送点名称" />
          <label look="small" x={260} y={27} text="未开启" />
        </Skin>
      </Cell>
    </list>
    <button look="gold" x={790} y={490} width={200} label="传送" />
  </Popup>,
);
