/*
 * Lets the player pick a chapter on a large wheel and set sail for it. The table of turns drives
 * the layout: each slot's place on the wheel is worked out from its turn, and the numeral inside
 * is tilted the opposite way. Ship and slots are children of the wheel and rotate with it, while
 * name, arrows and confirm panel stay fixed around a centre 330 right of the middle.
 */
import { move, scene, timeline } from "#scene";
import { full, middle } from "../../../theme/arrange.tsx";
import { skin } from "../../../theme/kit.ts";
import { color } from "../../../theme/looks.ts";
import { IconButton, Skin, Sound, TopBar } from "../../../theme/parts.tsx";

/**
 * The wheel image is twice this wide, so 300,300 is its centre in local coordinates.
 */
const RADIUS = 300;
/**
 * The closest chapters are 35 degrees apart, which puts their centres about 131 pixels from each
 * other, so these discs already touch.
 */
const SLOT = 132;

/** Degrees by which the wheel turns to bring each chapter to its right edge, beside the chapter's name. */
const TURNS = [20, -15, -50, -100, 200, 150, 110, 60];

const slots = TURNS.map((turn, index) => {
  // Turning the wheel adds the turn to a slot's angle, so a slot that starts at minus its turn
  // ends at 0, the right edge.
  const angle = (-turn * Math.PI) / 180;
  // 300 - 81.84 = 218.16, which keeps the discs between the inner circle of 136 and the rim of
  // 296.
  const reach = RADIUS - SLOT * 0.62;
  // Half a slot comes off to get the left edge: for turn 20, 300 + 205 - 66 = 439.
  const x = Math.round(RADIUS + Math.cos(angle) * reach - SLOT / 2);
  // y grows downwards, so a positive turn starts above the centre: turn 20 gives 159.
  const y = Math.round(RADIUS + Math.sin(angle) * reach - SLOT / 2);
  return { number: index + 1, turn, place: { x, y, width: SLOT, height: SLOT } };
});

/** Upright once its chapter is in place. */
const Numeral = ({ number, turn, lit }: { number: number; turn: number; lit: boolean }) => (
  <label
    look="title"
    fontSize={46}
    color={lit ? color.gold : color.mist}
    x={SLOT / 2}
    y={SLOT / 2}
    width={SLOT}
    height={60}
    {...middle}
    rotation={-turn}
    align="center"
  >
    {"一二三四五六七八"[number - 1]}
  </label>
);

/**
 * The lit picture lies exactly over the grey one and hides it while visible. The ship's box has no
 * size and sits at the centre of the first slot, 505,225.
 */
export default scene(
  "View",
  full,
  <image skin="res/index/map_bg.jpg" {...full} covers mouseEnabled />,
  <image
    var="img_turntable"
    centerX={-250}
    centerY={36}
    width={RADIUS * 2}
    height={RADIUS * 2}
    {...middle}
    mouseEnabled
  >
    <sprite width={RADIUS * 2} height={RADIUS * 2}>
      <circle x={RADIUS} y={RADIUS} radius={RADIUS - 4} fillColor="#0d2932cc" lineColor={color.gold} lineWidth={6} />
      <circle x={RADIUS} y={RADIUS} radius={RADIUS - 164} fillColor="#1b4a5588" lineColor="#d9a836" lineWidth={3} />
    </sprite>
    <image skin="dynamic/datas/icon/item/compass_blue.png" x={220} y={220} width={160} height={160} />
    {slots.map(({ number, turn, place }) => [
      <image var={`img_an${number}`} {...skin("disc")} {...place} gray mouseEnabled>
        <Numeral number={number} turn={turn} lit={false} />
      </image>,
      <image var={`img_liang${number}`} {...skin("disc")} {...place} mouseEnabled>
        <Numeral number={number} turn={turn} lit />
      </image>,
      <image
        var={`img_select${number}`}
        {...skin("glow")}
        {...place}
        blendMode="add"
        alpha={0.5}
        visible={number === 1}
        mouseEnabled={false}
      />,
    ])}
    <box var="box_ship" x={slots[0].place.x + SLOT / 2} y={slots[0].place.y + SLOT / 2} width={0} height={0}>
      <image skin="dynamic/datas/icon/func/ship.png" x={-38} y={-104} width={76} height={76} />
    </box>
  </image>,
  <box var="box_chapterInfo" centerX={330} centerY={-40} width={480} height={120} mouseThrough>
    <Skin of="strip" width={480} height={90} />
    <label var="lab_chapterName" look="title" fontSize={38} width={480} y={20} align="center" text="颠倒森林的双子" />
  </box>,
  <IconButton var="btn_left" of="arrowLeft" centerX={60} centerY={-56} />,
  <IconButton var="btn_right" of="arrowRight" centerX={600} centerY={-56} />,
  <image var="img_confirm" {...skin("panelDark")} centerX={330} centerY={110} width={400} height={170}>
    <label look="light" x={0} y={26} width={400} align="center" text="启航前往" />
    <label var="lab_chapterName2" look="headingLight" x={0} y={54} width={400} align="center" text="颠倒森" />
    <button var="btn_go" look="gold" x={110} y={92} width={180}>
      <label var="label_ok" look="onGold" width={180} y={14} align="center" text="出 发" />
      <Sound click="click" />
    </button>
  </image>,
  <TopBar title="章节选择" currency="box_currency" />,
  <Sound open="map" close="close" />,
  timeline(
    "ani1",
    move("img_turntable", {
      alpha: [
        [0, 0, "quadOut"],
        [10, 1],
      ],
    }),
  ),
);
