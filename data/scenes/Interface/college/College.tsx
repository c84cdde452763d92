/*
 * Lays out a full-screen page in two parts. At the left a one-column list scrolls, its cells
 * filled by the CollegeCell scene; at the right stand a picture and a scrolling grid of items,
 * with a challenge button and the count of tries beneath. The texts and pictures here are samples
 * to be replaced through the nodes that carry a var or a name.
 */
import { scene } from "#scene";
import { full } from "../../../theme/arrange.tsx";
import { Cell, Icon, Nested, ScreenBack, ScreenHome, Skin, Sky, TextButton } from "../../../theme/parts.tsx";

/**
 * The left box ends at 40 + 560 = 600 and the right one begins at 640, so changing one width means
 * moving the other side. The item list lies 18 pixels inside its dark inset on all sides (48 - 30,
 * and 400 - 364 = 2 * 18). Three columns with two gaps of 26 leave (364 - 52) / 3 = 104 pixels for
 * an icon.
 */
export default scene(
  "Scene",
  full,
  <Sky sky={{ name: "img_bg" }} haze={{ name: "dian" }} />,
  <box var="box_left" left={40} top={92} bottom={20} width={560} mouseThrough>
    <list var="list_heroInfo" left={0} top={0} bottom={0} width={560} repeatX={1} spaceY={12} scroll="y">
      <Cell>
        <Nested scene="CollegeCell" in="Interface/college" />
      </Cell>
    </list>
  </box>,
  <box var="box_right" left={640} right={40} top={92} height={430} mouseThrough>
    <Skin of="panelDark" {...full} />
    <Skin of="heading" name="imge_title" centerX={0} y={24} width={260}>
      <label look="headingLight" fontSize={20} y={4} width={260} align="center" text="本层奖励" />
    </Skin>
    <image name="imge_hero" skin="dynamic/datas/heroPic/half_hero_9.png" right={10} y={86} width={300} height={330} />
    <Skin of="insetDark" name="imge_itemBg" x={30} y={90} width={400} height={310} />
    <list var="list_Item" x={48} y={108} width={364} height={274} repeatX={3} spaceX={26} spaceY={16} scroll="y">
      <Cell>
        <Icon />
      </Cell>
    </list>
  </box>,
  <box var="box_bottom" right={40} bottom={24} width={220} height={80} mouseThrough>
    <TextButton var="btn_challenge" look="gold" y={8} width={220} label="挑 战" />
  </box>,
  <box var="box_bottomLeft" left={640} bottom={24} width={400} height={80} mouseThrough>
    <Skin of="shade" x={-16} width={260} height={80} />
    <text look="light" y={10} text="挑战次数" />
    <text var="text_challengeCount" look="number" x={96} y={8} text="5/5" />
    <text var="text_updateTime" look="smallLight" y={46} text="每日5点刷新次数" />
  </box>,
  <Skin of="topBar" name="img_topBg" left={0} right={0}>
    <label look="title" left={104} top={16} text="风语学院" />
  </Skin>,
  <ScreenBack var="btn_back" />,
  <ScreenHome var="btn_main" click="close" />,
);
