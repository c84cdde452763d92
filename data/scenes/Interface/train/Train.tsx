/*
 * Lays out the training screen: a scrolling single-column list of TrainCell rows, a column of
 * captioned tabs on the left and a top bar with back and home buttons. The tab captions come from
 * one array, so its order sets their place on screen.
 */
import { scene } from "#scene";
import { full, times } from "../../../theme/arrange.tsx";
import { Cell, Nested, ScreenBack, ScreenHome, Skin, Sky, Sound } from "../../../theme/parts.tsx";

/**
 * Eleven captions: the plain one, then index 0 gives VIP01 and index 9 gives VIP10, since padStart
 * fills to two digits.
 */
const TABS = ["模拟训练", ...times(10, (index) => `VIP${String(index + 1).padStart(2, "0")}训练`)];

/**
 * Tabs are 56 high at steps of 57, so the eleventh starts at 570 and ends at 626, just inside the
 * 628 of the box; a further caption would overflow it.
 */
export default scene(
  "Scene",
  full,
  <Sky sky={{ name: "img_bg" }} haze={{ name: "dian" }} />,
  <list var="list_trainBarrier" left={200} right={20} top={90} bottom={16} repeatX={1} spaceY={12} scroll="y">
    <Cell>
      <Nested scene="TrainCell" in="Interface/train" />
    </Cell>
  </list>,
  <box var="box_right" left={8} top={84} width={180} height={628} mouseThrough>
    {times(3, (index) => (
      <Skin of="shade" var={`bg_little${index + 1}_`} visible={false} />
    ))}
    <tab var="tab_func" width={180} height={628}>
      {TABS.map((caption, index) => (
        <button {...(index <= 8 && { name: `item${index}` })} look="sideTab" y={index * 57} width={180} height={56}>
          {caption}
          {index === 0 && <Sound click="tab2" />}
        </button>
      ))}
      <sprite name="flag" />
    </tab>
  </box>,
  <box var="box_top" left={0} right={0} top={0} height={72} mouseThrough>
    <Skin of="topBar" var="img_funcName" left={0} right={0}>
      <label look="title" left={104} top={16} text="训练" />
    </Skin>
    <ScreenBack var="btn_back" />
    <ScreenHome var="btn_main" click="close" />
  </box>,
);
