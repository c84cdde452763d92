/*
 * Draws the left column of the main screen, with the main quest on top and the places for other
 * quests, training, chat and the secret world below it. Lights run around the main quest and
 * sparks over the training entry, both as stacks of pictures at alpha 0 that a looping flipbook
 * goes through in turn. The ids built from the frame names tie the pictures to the timelines, so
 * both sides have to build them alike.
 */
import { scene, timeline } from "#scene";
import { middle, times } from "../../../theme/arrange.tsx";
import { skin } from "../../../theme/kit.ts";
import { color } from "../../../theme/looks.ts";
import { flipbook } from "../../../theme/motions.ts";
import { Sound } from "../../../theme/parts.tsx";

/**
 * Gives "01" to "15". The same text ends up in the id and in the picture's path, so the padding to
 * two digits matters.
 */
const SPARKS = times(15, (index) => String(index + 1).padStart(2, "0"));
/**
 * Gives "001" to "013", padded to three digits like the pictures of effect2.
 */
const FRAMES = times(13, (index) => String(index + 1).padStart(3, "0"));
/** The short sides of the frame hold fewer lights. */
const SIDE_FRAMES = ["001", "004", "007", "008", "010", "011", "012", "013"];

/**
 * Length of a strip of lights as well as the width of the entries in this column.
 */
const WIDTH = 310;
/**
 * Height of the main quest. The entries right below are measured from it, at 126 and 122, and the
 * strips on the short sides are scaled by 118 / 310, about 0.38, to fit it.
 */
const HEIGHT = 118;

/** One light after another runs around the main quest. */
const EDGES = [
  { frames: FRAMES, place: { x: 0, y: HEIGHT - 10 } },
  { frames: SIDE_FRAMES, place: { x: WIDTH + 5, y: HEIGHT, rotation: -90, scaleX: HEIGHT / WIDTH } },
  { frames: FRAMES, place: { x: WIDTH, y: 10, scaleX: -1, scaleY: -1 } },
  { frames: SIDE_FRAMES, place: { x: 5, y: 0, rotation: 90, scaleX: HEIGHT / WIDTH } },
];

/**
 * Training, chat and the secret world start hidden because they share room with box_NPCHead, which
 * covers 122 to 344. The strips follow each other along the bottom, up the right side, back along
 * the top and down the left, which makes 13 + 8 + 13 + 8 = 42 lights in "renwu". The x keys on
 * spark15 and light0.001 move nothing: they repeat the x those pictures already have, 4 and -5,
 * and put a last key at 70. Change such an x in both places.
 */
export default scene(
  "View",
  { left: 0, top: 0, width: 330, height: 470, mouseThrough: true },
  <image
    var="img_experienced"
    name="entry_Training mission"
    skin="res/index/img_guidePointBg.png"
    x={12}
    y={HEIGHT + 8}
    width={WIDTH}
    height={64}
    visible={false}
    mouseEnabled
  >
    <box x={4} y={2} width={60} height={60} mouseThrough>
      {SPARKS.map((frame) => (
        <image
          id={`spark${frame}`}
          skin={`res/index/leftBar/xuliezhe/${frame}.png`}
          x={4}
          width={56}
          height={56}
          alpha={0}
        />
      ))}
    </box>
    <label var="lab_experiencedContent" look="over" x={74} y={20} width={180} text="解锁“第一角色”" />
    <clip var="fontClip_experLv" skin="res/index/img_guidePointValue.png" sheet="123456" value="6" x={262} y={14} />
    <Sound click="tab" />
  </image>,
  <image
    var="img_chat"
    skin="res/index/img_chatBg.png"
    x={12}
    y={292}
    width={WIDTH}
    height={116}
    visible={false}
    mouseEnabled
  >
    <image skin="res/index/new/bg_chat.png" width={WIDTH} height={116} />
    <panel var="panel_chatInfo" x={10} y={8} width={290} height={100} />
  </image>,
  <button var="img_mainExperContainer" {...skin("panelDark")} x={12} y={0} width={WIDTH} height={HEIGHT}>
    <button var="btn_questguide" x={0} y={0} width={WIDTH} height={36}>
      <image skin="res/index/daily_holder.png" x={12} y={8} width={28} height={28} />
      <label var="lab_guideDesc" fontSize={19} bold color={color.gold} x={46} y={11} text="主线引导" />
      <label fontSize={12} color={color.mist} x={140} y={12} visible={false} text="MAIN TASK" />
      <Sound click="victory" />
    </button>
    <label var="lab_mainExperName" look="light" x={16} y={38} width={278} overflow="hidden">
      打怪去
    </label>
    <label
      var="lab_mainExperContent"
      look="smallLight"
      fontSize={18}
      x={16}
      y={62}
      width={278}
      height={50}
      leading={3}
      wordWrap
      overflow="hidden"
    >
      打怪十次 （0/1）
    </label>
    {EDGES.map(({ frames, place }, edge) => (
      <box name="effect2" {...place} width={WIDTH} height={20} mouseThrough mouseEnabled={false}>
        {frames.map((frame) => (
          <image
            id={`light${edge}.${frame}`}
            name={frame}
            skin={`res/index/leftBar/effect2/${frame}.png`}
            x={-5}
            width={WIDTH}
            height={20}
            alpha={0}
          />
        ))}
      </box>
    ))}
  </button>,
  <button
    var="btn_bigWorld"
    skin="res/index/img_secretWorld.png"
    x={60}
    y={236}
    width={96}
    height={84}
    {...middle}
    visible={false}
  >
    <Sound click="open2" />
  </button>,
  // Three quests, above the thumb that walks
  <box var="box_NPCHead" x={12} y={HEIGHT + 4} width={WIDTH} height={3 * 74} mouseThrough />,
  timeline(
    "ani1",
    { loop: true },
    flipbook(
      SPARKS.map((frame) => `spark${frame}`),
      1,
    ),
    {
      target: "spark15",
      props: {
        x: [
          [0, 4],
          [70, 4],
        ],
      },
    },
  ),
  timeline(
    "renwu",
    { loop: true },
    flipbook(
      EDGES.flatMap(({ frames }, edge) => frames.map((frame) => `light${edge}.${frame}`)),
      1,
      3,
    ),
    {
      target: "light0.001",
      props: {
        x: [
          [0, -5],
          [70, -5],
        ],
      },
    },
  ),
);
