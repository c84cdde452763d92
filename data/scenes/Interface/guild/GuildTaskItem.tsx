/*
 * Lays out one task card: name, stars, two rewards, duration and a row of buttons. A running task
 * has its own timer box, with a small animation, which takes the place of the duration. Several
 * parts overlap on purpose and start hidden, so whoever changes the state of a card has to hide
 * one before showing another.
 */
import { move, scene, timeline } from "#scene";
import { middle, times } from "../../../theme/arrange.tsx";
import { skin } from "../../../theme/kit.ts";
import { color } from "../../../theme/looks.ts";
import { blink } from "../../../theme/motions.ts";
import { Skin, Sound } from "../../../theme/parts.tsx";

/**
 * Children are centred by this width: the timer's picture stands at 137, half of it.
 */
const WIDTH = 274;
/**
 * The button row ends at 422, which leaves 18 below it.
 */
const HEIGHT = 440;
/** Between stars. Code shifts the row by half of it for each star that a task lacks, so the first stands rightmost. */
const STAR = 33.6;
/**
 * Names of the falling grains, "2" to "19". The sprites take them as names and the timeline blinks
 * the same list, so the two cannot drift apart.
 */
const GRAINS = times(18, (index) => String(index + 2));

/**
 * The first two fit side by side, 16 to 132 and 142 to 258; the last two share one centred place.
 * All stand on the same row, so only accept starts visible. The assertion keeps each look a
 * literal.
 */
const BUTTONS = [
  { name: "btn_giveUp", caption: "放弃", look: "red", x: 16, width: 116, visible: false },
  { name: "btn_help", caption: "求助", look: "teal", x: 142, width: 116, visible: false },
  { name: "btn_receive", caption: "领取", look: "gold", x: 52, width: 170, visible: false },
  { name: "btn_accept", caption: "接受", look: "gold", x: 52, width: 170 },
] as const;

/**
 * Star 1 lands at x 219.6 and star 7 at 18. The grains are scattered without randomness: (index *
 * 7) % 9 - 4 stays between -4 and 4, so index 0 gives 133 and index 1 gives 140. The helped count
 * is a child of the label with the maximum and therefore hides with it. In the timeline the
 * picture rests until 36 and makes a half turn by 48, the same length that the grains' blinking is
 * given.
 */
export default scene(
  "View",
  { width: WIDTH, height: HEIGHT },
  <image var="img_bg" {...skin("card")} skin="res/guild/renwubeijing.png" width={WIDTH} height={HEIGHT} />,
  <label
    var="lab_taskName"
    look="headingLight"
    fontSize={22}
    x={12}
    y={24}
    width={250}
    align="center"
    overflow="shrink"
  >
    打捞沉没的灯塔
  </label>,
  <box var="box_starList" x={2} y={66} width={7 * STAR + 34} height={32} mouseThrough>
    {times(7, (index) => (
      <image
        name={`img_star_${index + 1}`}
        skin="dynamic/datas/icon/item/star_gold.png"
        x={18 + (6 - index) * STAR}
        width={32}
        height={32}
      />
    ))}
  </box>,
  [53, 141].map((x, index) => (
    <Skin of="slot" var={`img_itemBg${index + 1}`} x={x} y={120} width={80} height={80}>
      <image
        var={`img_itemIcon_${index + 1}`}
        skin={`dynamic/datas/icon/item/${index === 0 ? "exp" : "medal_gold"}.png`}
        x={8}
        y={8}
        width={64}
        height={64}
      />
      <label var={`lab_itemCount_${index + 1}`} look="over" x={-4} y={84} width={88} align="center" text="100" />
    </Skin>
  )),
  <label var="lab_duration" look="smallLight" y={262} width={WIDTH} align="center" text="耗时01:30:00" />,
  <box var="box_timer" y={244} width={WIDTH} height={76} mouseThrough visible={false}>
    <image name="s" skin="res/index/icon_online.png" x={WIDTH / 2} y={20} width={36} height={44} {...middle} />
    {GRAINS.map((name, index) => (
      <sprite name={name} x={WIDTH / 2 + ((index * 7) % 9) - 4} y={8 + index} width={2} height={2}>
        <rect width={2} height={2} fillColor={color.gold} />
      </sprite>
    ))}
    <label var="lab_taskTime" look="over" y={50} width={WIDTH} align="center" text="寻宝中01:23:45" />
  </box>,
  <box y={326} width={WIDTH} height={28} mouseThrough>
    <label var="lab_helpedMaxCount" look="smallLight" x={84} y={2} visible={false}>
      已求助5
      <label var="lab_helpedCount" look="smallLight" x={80} text="0" />
    </label>
  </box>,
  BUTTONS.map(({ name, caption, ...button }) => (
    <button var={name} {...button} labelSize={24} y={358} height={64}>
      {caption}
      <Sound click="click" />
    </button>
  )),
  timeline(
    "ani1",
    move("s", {
      rotation: [
        [0, 0],
        [36, 0, "backInOut"],
        [48, 180],
      ],
    }),
    blink(GRAINS, 0, 48),
  ),
);
