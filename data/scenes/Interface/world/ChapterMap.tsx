/*
 * Draws the chapter tower as a tall column of buttons inside a box that is cut to the height of
 * the view. Everything about the column follows from the list of chapter names: its height, the
 * place of each button and the number in its `var`. Ship, task line, progress panel and edge
 * buttons are laid over it and stay put when the column moves.
 */
import { scene } from "#scene";
import { full } from "../../../theme/arrange.tsx";
import { skin } from "../../../theme/kit.ts";
import { FeatureButton, Nested, Skin, Sound, TopBar } from "../../../theme/parts.tsx";

/**
 * The order counts: the first name becomes `btn_chapter1`, the lowest. There are four pictures, so
 * the fifth chapter shows the first one again.
 */
const CHAPTERS = ["第一章", "第二章", "第三章", "第四章", "第五章"];
/**
 * From one chapter to the next. Buttons are 200 high, which leaves 60 between two of them.
 */
const FLOOR = 260;
/**
 * Five floors and 160 to spare make 1460. Chapter one then stands at y 1170 and chapter five at
 * 130.
 */
const HEIGHT = CHAPTERS.length * FLOOR + 160;

/** A tower in the clouds: the first chapter at its foot. The column hangs by its lower edge and scrolls between its ends. */
export default scene(
  "View",
  full,
  <image skin="res/index/map_bg.jpg" {...full} covers mouseEnabled />,
  <box var="box_chapters" centerX={0} top={0} bottom={0} width={620} mouseEnabled>
    <box var="box_content" y={720} width={620} height={HEIGHT} anchorY={1} mouseThrough>
      <Skin of="panelDark" x={200} width={220} height={HEIGHT} alpha={0.7} />
      {CHAPTERS.map((chapter, index) => (
        <button
          var={`btn_chapter${index + 1}`}
          {...skin("panelDark")}
          x={60}
          y={HEIGHT - 60 - (index + 1) * FLOOR + 30}
          width={500}
          height={200}
        >
          <image skin={`res/EnterMap/btn_${(index % 4) + 1}.png`} x={34} y={45} width={110} height={110} />
          <label look="title" fontSize={42} x={170} y={70} text={chapter} />
          <Sound click="sail" />
        </button>
      ))}
    </box>
  </box>,
  <box var="box_ship" centerX={410} y={460} width={170} height={120} anchorY={0.5} mouseThrough>
    <image var="img_ship" skin="dynamic/datas/icon/func/ship.png" x={50} width={120} height={120} mouseEnabled />
    <Skin of="arrowLeft" var="img_left" y={28} />
    <Skin of="arrowUp" var="img_up" x={86} y={-20} visible={false} />
    <Skin of="arrowDown" var="img_down" x={86} y={120} visible={false} />
  </box>,
  <nested scene="Task" runtime="game/interface/guide/view/TaskView.ts" left={24} top={96} width={310} height={64} />,
  <Nested scene="ChaptersProgress" in="Interface/world" left={24} bottom={24} width={400} height={300} />,
  <FeatureButton
    var="btn_player"
    icon="res/index/img_roleIcon.png"
    caption="人物"
    click="page2"
    right={24}
    bottom={330}
    size={88}
  />,
  <FeatureButton
    var="btn_bag"
    icon="res/index/img_bagIcon.png"
    caption="背包"
    click="wear"
    right={24}
    bottom={200}
    size={88}
  />,
  <FeatureButton var="btn_carrier" icon="res/index/icon_ship.png" click="sail" right={24} bottom={60} size={100} />,
  <TopBar title="中枢之塔" currency="box_currency" />,
);
