/*
 * Draws a floating statue in front of a broken clock ring, with two clock hands as its weapons,
 * and keys its movements. Each weapon shares a bone with the fist that holds it, so one set of
 * channels swings both. Reactions to blows, falls and sleep come from reactions(), fed with poses
 * for head, dial and hands; the rest of the clips are written out here. The head switches between
 * a lit and a dark picture along with them.
 */
import type { Pen } from "../../art/paint/brush.ts";
import { fill, halo, inside, line, moved, spot, thin } from "../../art/paint/brush.ts";
import { solid } from "../../art/paint/figure.ts";
import { box, oval, path, star } from "../../art/paint/shapes.ts";
import { blow } from "../blow.ts";
import type { BoneKeys } from "../clip.ts";
import { clip } from "../clip.ts";
import type { Clip, Figure } from "../Figure.ts";
import { part } from "../Figure.ts";
import { reactions, trunk } from "./reactions.ts";

const STONE = "#7d8fa0";
const NIGHT = "#34456b";
const GOLD = "#e3b04b";
const FACE = "#f1e7cf";
const LIGHT = "#8ff2ea";

// The statue that kept the clockmakers' hours. It has taken the hands off its own clock to use them.

/** The hour at which the ring broke. */
const LOST = 10;

/**
 * The ring is an arc of radius 64 around the bone, with a gap from about 290 to 325 degrees,
 * counted clockwise from the top. Hour 10 stands at 10 * 30 = 300, inside that gap, so LOST and
 * the arc's ends belong together: change one and a sign hangs in the air or a place on the ring
 * stays empty.
 */
function drawDial(pen: Pen) {
  const ring = path("M-37 -52A64 64 0 1 1 -60 -22");
  halo(pen, oval(0, 0, 58), thin(LIGHT, 0.3), 10);
  line(pen, ring, 19, "#3b2b1c");
  line(pen, ring, 15, [GOLD, "#a86f2c"]);
  line(pen, ring, 2, thin("#fff3c8", 0.9));
  for (let hour = 0; hour < 12; hour++) {
    if (hour === LOST) continue;
    // A remainder of 0 marks hours 0, 3, 6 and 9, which get a gold spike; the others get a dot.
    // Each sign is drawn at the top of the ring and then turned into place, hour 3 by 90 degrees.
    const sign = hour % 3 ? oval(0, -64, 3.4) : path("M-5 -64L0 -82L5 -64L0 -55Z");
    moved(pen, 0, 0, { turn: hour * 30 }, () => solid(pen, sign, hour % 3 ? "#5b3a17" : GOLD, { depth: 1, edge: 1 }));
  }
}

function drawRobe(pen: Pen) {
  const robe = path(
    "M-16 -82C-40 -80 -50 -66 -46 -48C-40 -20 -56 12 -62 44L-44 38L-34 54L-16 42L2 56L20 42L38 54L48 38L66 44C60 12 44 -20 50 -48C54 -66 44 -80 20 -82Z",
  );
  solid(pen, robe, STONE, { depth: 9 });
  inside(pen, robe, () => {
    // The night lining runs down to y 60, below the torn hem, and is clipped to it. The stars
    // follow, each with its glow first: size 3.4 gives a glow of 13.6 under a star of 5.1.
    fill(pen, path("M-20 -84H24L40 60H-36Z"), [NIGHT, "#22304f"]);
    for (const [x, y, size] of [
      [-6, -34, 3.4],
      [12, -22, 2.4],
      [-10, 2, 2.2],
      [14, 12, 3.6],
      [1, -6, 2],
      [-4, 28, 3],
    ]) {
      spot(pen, x, y, size * 4, thin("#bfe8ff", 0.5));
      fill(pen, star(x, y, size * 1.5, size * 0.5, 4), "#f4fbff");
    }
    line(pen, path("M-20 -84L-38 62M24 -84L42 62"), 5, GOLD);
    line(pen, path("M-48 -40L-34 -34L-42 -10M52 -30L40 -22L46 0"), 2, thin("#263546", 0.6));
  });
  // The collar stays outside the clipping because it rises to about -90, above the robe's
  // shoulders; inside it would be cut off.
  solid(pen, path("M-50 -64C-44 -84 -20 -90 2 -90C26 -90 48 -84 54 -64C34 -74 -30 -74 -50 -64Z"), GOLD, { depth: 3 });
}

const drawHead = (lit: boolean) => (pen: Pen) => {
  solid(pen, path("M-25 8C-32 -16 -18 -36 3 -36C25 -36 36 -16 28 8C22 22 -18 22 -25 8Z"), NIGHT, { depth: 4 });
  const face = path("M-14 -8C-12 -22 24 -24 27 -8C28 8 18 23 7 23C-5 23 -15 8 -14 -8Z");
  solid(pen, face, FACE, { depth: 3 });
  // Gilds the face from x 7 to the right, clipped to its outline. Eyes, nose and mouth must come
  // after this, or the gold would tint them.
  inside(pen, face, () => fill(pen, path("M7 -30H40V30H7Z"), thin(GOLD, 0.75)));
  for (const x of [-1, 16]) {
    if (lit) spot(pen, x, -3, 12, thin(LIGHT, 0.95));
    // The control point of the upper lid decides how far the eye opens: -9 puts the lid's middle
    // at -6, -4 puts it at -3.5. With the lower lid at -1, a lit eye is 5 high and a dark one 2.5.
    fill(pen, path(`M${x - 6} -3Q${x} ${lit ? -9 : -4} ${x + 6} -3Q${x} 1 ${x - 6} -3Z`), lit ? "#ffffff" : "#33261c");
  }
  line(pen, path("M7 -10V7M2 13H13"), 2, "#5b4630");
  solid(pen, path("M-4 -33L3 -54L10 -33L3 -28Z"), GOLD, { depth: 1.6 });
};

function drawHand(pen: Pen) {
  spot(pen, 0, 0, 26, thin(LIGHT, 0.45));
  solid(pen, path("M-15 -8C-16 6 -12 14 0 15C12 15 17 8 15 -7C8 -13 -8 -13 -15 -8Z"), STONE, { depth: 3.4 });
  line(pen, path("M-4 14V2M5 14V2M-10 1H14"), 1.8, thin("#263546", 0.7));
  solid(pen, box(-12, -17, 24, 8, 3), GOLD, { depth: 1.6 });
}

/** A clock's hand as long as that, held at its boss. It points to the right. */
const drawPointer = (length: number, width: number) => (pen: Pen) => {
  // Shoulder and tip follow the length, but the tail is fixed at 34 behind the grip. For 162 the
  // blade widens from 89 to 107 and ends at 162. The boxes in the figure leave 6 beyond the tip
  // and 3 at the sides, so a longer or wider hand needs a larger box.
  const blade = path(
    `M-34 -3H${length * 0.55}L${length * 0.66} ${-width}L${length} 0L${length * 0.66} ${width}L${length * 0.55} 3H-34Z`,
  );
  solid(pen, blade, "#2c3f66", { depth: 2 });
  line(pen, path(`M-30 0H${length * 0.9}`), 1.8, GOLD);
  solid(pen, oval(length * 0.62, 0, width * 0.72), GOLD, { depth: 2 });
  fill(pen, oval(length * 0.62, 0, width * 0.34), LIGHT);
};

/**
 * Head channels are missing here because just the poses for reactions() use them, and it sets them
 * back to 0 itself after a blow and on waking.
 */
const rest: BoneKeys[number] = {
  ...trunk,
  "dial.rotation": 0,
  "near.x": 0,
  "near.y": 0,
  "near.rotation": 0,
  "far.x": 0,
  "far.y": 0,
  "far.rotation": 0,
};
const dark: Clip["pictures"] = { head: [[0, "dark"]] };
const lit: Clip["pictures"] = { head: [[0, "lit"]] };

/**
 * In attack_2 the hands go from -30 to 690 between 900 and 1300, two full turns, and end at 720,
 * which looks like 0. The last key spreads rest first and then sets 720 and 360 again; with rest
 * alone, hands and dial would spin backwards through the last 400 ms. The dial in attack_3 ends at
 * 360 for the same reason. An ease of 0.6 damps the trunk in reactions(), as in -11 * 0.6 = -6.6
 * for a blow, while the poses count in full.
 */
const clips: Clip[] = [
  clip(
    "idle",
    3000,
    {
      0: { ...rest, "dial.rotation": -4 },
      1500: { "body.y": -9, "near.y": 6, "far.y": -6, "near.rotation": 5, "dial.rotation": 4 },
    },
    { loop: true, pictures: lit },
  ),
  clip(
    "run",
    1600,
    {
      0: { ...rest, "body.rotation": 7, "near.rotation": 10, "dial.rotation": 10 },
      800: { "body.y": -8, "body.rotation": 9, "far.rotation": 8, "dial.rotation": -10 },
    },
    { loop: true, pictures: lit },
  ),
  ...reactions({
    ease: 0.6,
    struck: {
      "head.x": -8,
      "head.rotation": -22,
      "dial.rotation": 40,
      "near.x": -18,
      "near.y": -10,
      "near.rotation": 42,
      "far.x": 18,
      "far.y": -16,
      "far.rotation": 30,
    },
    limp: {
      "head.x": 6,
      "head.y": 9,
      "head.rotation": 26,
      "dial.rotation": 14,
      "near.x": 4,
      "near.y": 10,
      "near.rotation": 36,
      "far.x": -4,
      "far.y": 12,
      "far.rotation": 130,
    },
    // Nods between the clock's hands, which point to twelve.
    curled: {
      "body.y": 14,
      "head.x": 6,
      "head.y": 14,
      "head.rotation": 20,
      "dial.rotation": -30,
      "near.x": 4,
      "near.y": 12,
      "near.rotation": -78,
      "far.x": -10,
      "far.y": 14,
      "far.rotation": -26,
    },
    hurt: dark,
    asleep: dark,
  }),
  clip(
    "die",
    1800,
    {
      0: rest,
      300: { "body.rotation": -10, "dial.rotation": 60, "near.rotation": -40, "far.rotation": 30 },
      900: {
        "body.y": 26,
        "body.rotation": 8,
        "dial.rotation": -160,
        "near.y": 74,
        "near.x": -20,
        "near.rotation": 12,
        "far.y": 60,
      },
      1050: { "body.y": 20, "near.y": 64, "far.y": 78 },
      1300: { "body.y": 26, "near.y": 74, "far.y": 80, "far.x": 20, "far.rotation": 160, "dial.rotation": -190 },
    },
    { pictures: dark },
  ),
  // The minute hand: raised high and far behind, then one long cut in front.
  clip(
    "attack_1",
    1500,
    {
      0: rest,
      480: { "near.rotation": -128, "near.y": -56, "near.x": -4, "body.rotation": -7, "body.x": -8 },
      780: { "near.rotation": -140, "near.y": -62, "body.rotation": -9, "body.x": -11 },
      880: { "near.rotation": 16, "near.y": 16, "near.x": 74, "body.rotation": 9, "body.x": 22 },
      1080: { "near.rotation": 20, "near.x": 68, "body.rotation": 6 },
      1500: rest,
    },
    { pictures: lit, ...blow("attack_1", { launch: 780, hits: [865], backswing: 1120, area: [0, 0, 250, 150] }) },
  ),
  // Both hands run round the clock.
  clip(
    "attack_2",
    1900,
    {
      0: rest,
      560: { "near.x": 38, "near.y": -20, "far.x": -40, "far.y": -14, "body.y": 8, "dial.rotation": -60 },
      900: { "near.rotation": -30, "far.rotation": -30, "body.y": 12, "dial.rotation": -70 },
      1300: { "near.rotation": 690, "far.rotation": 690, "body.y": -16, "dial.rotation": 360 },
      1500: { "near.rotation": 720, "far.rotation": 720, "body.y": -6, "near.x": 20, "far.x": -20 },
      1900: { ...rest, "near.rotation": 720, "far.rotation": 720, "dial.rotation": 360 },
    },
    {
      pictures: lit,
      ...blow("attack_2", { launch: 900, hits: [990, 1180], backswing: 1500, area: [-200, 0, 200, 150] }),
    },
  ),
  // Lifts the hands to twelve. The hours leave the clock.
  clip(
    "attack_3",
    1700,
    {
      0: rest,
      520: {
        "near.rotation": -90,
        "near.y": -66,
        "near.x": 34,
        "far.rotation": -90,
        "far.y": -60,
        "far.x": -30,
        "body.y": -18,
      },
      960: { "body.y": -24, "dial.rotation": 330 },
      1060: { "body.y": -10, "near.y": -44, "far.y": -38, "dial.rotation": 360 },
      1700: { ...rest, "dial.rotation": 360 },
    },
    {
      pictures: lit,
      labels: [
        { name: "launch", time: 980 },
        { name: "backswing", time: 1300 },
      ],
    },
  ),
];

/**
 * The clips' angles add to the ones set here. In sleep both hands point straight up: -12 - 78 =
 * -90 for the near one and -64 - 26 = -90 for the far one, so a new angle here shifts each pose.
 * The body hangs at -66 and the robe reaches down 56, which leaves it 10 above the root. A pointer
 * is listed before its fist, so the fingers close over the blade.
 */
export const timekeeper: Figure = {
  width: 130,
  height: 215,
  blend: 110,
  bones: [
    { name: "root" },
    { name: "body", parent: "root", y: -66 },
    { name: "dial", parent: "body", x: 4, y: -104 },
    { name: "far", parent: "body", x: 74, y: -34, rotation: -64 },
    { name: "head", parent: "body", x: 6, y: -104 },
    { name: "near", parent: "body", x: -58, y: -26, rotation: -12 },
  ],
  parts: [
    part("dial", "dial", [-88, -88, 88, 88], drawDial),
    part("hourHand", "far", [-38, -16, 104, 16], drawPointer(98, 13)),
    part("handFar", "far", [-28, -28, 28, 28], drawHand, { sharedAs: "hand" }),
    part("robe", "body", [-66, -94, 70, 60], drawRobe),
    { name: "head", bone: "head", box: [-36, -58, 40, 28], pictures: { lit: drawHead(true), dark: drawHead(false) } },
    part("minuteHand", "near", [-38, -18, 168, 18], drawPointer(162, 15)),
    part("handNear", "near", [-28, -28, 28, 28], drawHand, { sharedAs: "hand" }),
  ],
  marks: [{ name: "buff_VFX_pos", bone: "body", y: -40 }],
  clips,
};
