/*
 * Builds the figures of things that wait to be used and gathers them, with those from the altars,
 * in one map by path. Chest, shrine and lantern differ in bones and painting, but each hands its
 * poses to `waiting`, which makes the same five clips of them. Those clips also set the alpha of a
 * part named "shine", so a figure that uses them needs one made by `shine`. The gates stand apart
 * from this: one figure closes and then stands, the other only opens.
 */
import type { EmblemName } from "../../art/emblems/index.ts";
import { emblem } from "../../art/make.ts";
import type { Pen } from "../../art/paint/brush.ts";
import { fill, inside, line, moved, spot, thin } from "../../art/paint/brush.ts";
import { cord, solid } from "../../art/paint/figure.ts";
import { box, oval, path, place, polygon } from "../../art/paint/shapes.ts";
import type { BoneKeys } from "../clip.ts";
import { clip } from "../clip.ts";
import type { Clip, Figure, Part } from "../Figure.ts";
import { part } from "../Figure.ts";
import { altarFigures } from "./altars.ts";

// Things that stand in the world and wait to be used.

const WOOD = "#9a5f36";
const BRASS = "#e0a945";
const STONE = "#8fa3ad";

/** The light about a thing, its middle `y` below the joint. */
const shine = (bone: string, box: Part["box"], y: number, color: string, width: number, height = width): Part => {
  // The spot is round and is squashed about its own middle, since the move to `y` comes from
  // outside it. The chest's 78 by 62 gives a scale of about 0.79.
  const draw = (pen: Pen) =>
    moved(pen, 0, y, { scaleY: height / width }, () => spot(pen, 0, 0, width, thin(color, 0.9)));
  // The name is fixed because `waiting` addresses the light by it.
  return part("shine", bone, box, draw, { blendMode: "add" });
};

/**
 * Three of these are single poses; `opening` is a set of keys by time, in milliseconds. It is laid
 * between `awake` at 0 and `opened` at 900, so its times belong between those two: a key at 0
 * would replace the first pose, and one at 900 would be replaced by the last.
 */
interface Waiting {
  asleep: BoneKeys[number];
  awake: BoneKeys[number];
  opening: BoneKeys;
  opened: BoneKeys[number];
}

/**
 * The five animations that the game plays by number: asleep, waking, awake, opening and opened. Its light shines while
 * the thing can be used.
 */
function waiting({ asleep, awake, opening, opened }: Waiting): Clip[] {
  // The poses join up from clip to clip: "waking" ends on `awake`, where "opening" starts, and
  // "opening" ends on `opened`. Halfway through "awake" each value whose key ends in ".y" is
  // lifted by 4, so a crystal at 0 goes to -4 and back. The lantern has no such key, and there
  // only the light pulses.
  const shining = (...alphas: [number, number][]) => ({ shine: alphas });
  return [
    clip("asleep", 2000, { 0: asleep }, { loop: true, alphas: shining([0, 0.12], [1000, 0.2], [2000, 0.12]) }),
    clip("waking", 600, { 0: asleep, 600: awake }, { alphas: shining([0, 0.15], [600, 1]) }),
    clip(
      "awake",
      1800,
      {
        0: awake,
        900: Object.fromEntries(
          Object.entries(awake).map(([key, value]) => [key, key.endsWith(".y") ? value - 4 : value]),
        ),
      },
      {
        loop: true,
        alphas: shining([0, 0.8], [900, 1], [1800, 0.8]),
      },
    ),
    clip(
      "opening",
      900,
      { 0: awake, ...opening, 900: opened },
      { alphas: shining([0, 0.8], [420, 1.4], [900, 0.5]), labels: [{ name: "open", time: 420 }] },
    ),
    clip("opened", 2000, { 0: opened }, { loop: true, alphas: shining([0, 0.15]) }),
  ];
}

function drawChest(pen: Pen) {
  const body = path("M-42 -34H42L38 0Q0 4 -38 0Z");
  solid(pen, body, WOOD, { depth: 4 });
  inside(pen, body, () => {
    for (const x of [-20, 0, 20]) line(pen, path(`M${x} -36V4`), 1.5, thin("#3b1f10", 0.4));
  });
  // The bands reach from -35 to 1, a little past the body above and below, so they are painted
  // outside the clipping.
  for (const x of [-30, 30]) solid(pen, place(box(-5, -35, 10, 36, 2), x, 0), BRASS, { depth: 1.6 });
}

/**
 * Zero is the middle of the lower edge, which the bone `lid` puts on the chest's rim at -34. The
 * lid therefore tilts about the middle of its edge, not about a corner.
 */
function drawLid(pen: Pen) {
  const lid = path("M-45 0C-45 -20 -34 -28 0 -28C34 -28 45 -20 45 0Z");
  solid(pen, lid, "#b06c3c", { depth: 4 });
  inside(pen, lid, () => line(pen, path("M-46 -3H46"), 6, BRASS));
  for (const x of [-30, 30]) solid(pen, path(`M${x - 5} 0V-${x === 0 ? 28 : 23}H${x + 5}V0Z`), BRASS, { depth: 1.6 });
  // The lock reaches 7 below the edge and so overlaps the chest when shut. It belongs to the lid
  // and rises with it.
  solid(pen, box(-9, -12, 18, 19, 4), BRASS, { depth: 2 });
  fill(pen, oval(0, -4, 2.6), "#4b2a14");
  fill(pen, polygon([-1.4, -4], [1.4, -4], [2, 3], [-2, 3]), "#4b2a14");
}

/**
 * Asleep and awake are the same shut pose; the light and the small bob of "awake" tell them apart.
 * To open, the chest ducks to 0.86 with its lid pressed 3 down, then throws the lid up to -26 at
 * 320 ms and lets it settle at -18. The label "open", at 420, falls while the lid is up.
 */
const chest: Figure = {
  width: 92,
  height: 66,
  bones: [{ name: "root" }, { name: "lid", parent: "root", x: 0, y: -34 }],
  parts: [
    shine("root", [-80, -110, 80, 10], -46, "#ffd46a", 78, 62),
    part("chest", "root", [-48, -40, 48, 6], drawChest),
    part("lid", "lid", [-50, -32, 50, 10], drawLid),
  ],
  clips: waiting({
    asleep: { "lid.rotation": 0, "lid.y": 0, "root.scaleY": 1 },
    awake: { "lid.rotation": 0, "lid.y": 0, "root.scaleY": 1 },
    opening: {
      140: { "root.scaleY": 0.86, "lid.y": 3 },
      320: { "root.scaleY": 1.08, "lid.y": -26, "lid.rotation": -34 },
      480: { "root.scaleY": 0.97, "lid.y": -17, "lid.rotation": -24 },
    },
    opened: { "lid.rotation": -28, "lid.y": -18, "root.scaleY": 1 },
  }),
};

/**
 * The cap ends at -56, and the bone of the sign floats 30 above it, at -86. Asleep and opened both
 * lower the sign by 8, towards the stone.
 */
function drawPlinth(pen: Pen) {
  solid(pen, path("M-46 0L-40 -14H40L46 0Q0 5 -46 0Z"), STONE, { depth: 3 });
  solid(pen, path("M-30 -14L-24 -46H24L30 -14Z"), "#9db2bb", { depth: 4 });
  solid(pen, box(-32, -56, 64, 12, 4), STONE, { depth: 2.4 });
  // Each point is the middle of a diamond 8 wide and 12 high.
  for (const [x, y] of [
    [-12, -30],
    [0, -34],
    [12, -30],
  ])
    line(pen, path(`M${x - 4} ${y}L${x} ${y - 6}L${x + 4} ${y}L${x} ${y + 6}Z`), 1.6, thin("#58c3d6", 0.9));
}

/** A socket over which a sign floats that tells what it does. */
const shrine = (sign: EmblemName, color: string, light = color): Figure => ({
  width: 92,
  height: 120,
  bones: [{ name: "root" }, { name: "crystal", parent: "root", y: -86 }],
  parts: [
    part("plinth", "root", [-52, -62, 52, 8], drawPlinth),
    shine("crystal", [-70, -70, 70, 70], 0, light, 66),
    part("crystal", "crystal", [-36, -36, 36, 36], (pen) => emblem(pen, sign, color, 0, 0, 58)),
  ],
  clips: waiting({
    asleep: { "crystal.y": 8, "crystal.scaleX": 1, "crystal.scaleY": 1 },
    awake: { "crystal.y": 0, "crystal.scaleX": 1, "crystal.scaleY": 1 },
    opening: {
      250: { "crystal.y": 8, "crystal.scaleX": 1.2, "crystal.scaleY": 0.84 },
      420: { "crystal.y": -26, "crystal.scaleX": 0.86, "crystal.scaleY": 1.3 },
    },
    opened: { "crystal.y": 8, "crystal.scaleX": 0.94, "crystal.scaleY": 0.94 },
  }),
});

function drawPost(pen: Pen) {
  solid(pen, path("M-18 0L-12 -9H12L18 0Q0 4 -18 0Z"), STONE, { depth: 2 });
  solid(pen, box(-4.5, -128, 9, 122, 3), "#6b7f88", { depth: 2 });
  // The arm ends at (36, -126), exactly where the bone `lamp` has its joint. Move one without the
  // other and the lamp hangs in the air.
  cord(pen, path("M0 -122C2 -146 34 -146 36 -126"), [8, 4.6], ["#a8bcc4", "#5d717b"], "#1f2a33");
}

/**
 * Zero is the point it hangs from and the body lies below, so turning the bone swings it like a
 * pendulum.
 */
function drawLamp(pen: Pen) {
  solid(pen, path("M-15 10C-23 18 -23 36 -15 44H15C23 36 23 18 15 10Z"), "#ffbe52", { depth: 4, light: 0.6 });
  // The flame's middle, 28 below the joint, is also the `y` that the lantern gives its light.
  fill(pen, oval(0, 28, 9, 11), ["#fffbe6", "#ffe08a"]);
  for (const y of [5, 42]) solid(pen, box(-17, y, 34, 7, 3), "#b3792a", { depth: 1.6 });
  line(pen, path("M0 -2V6"), 3, "#1f2a33");
}

/**
 * When used, it swings to -22, 18 and -9 degrees, less each time, and hangs straight at 900.
 * Awake, it leans by 5.
 */
const lantern: Figure = {
  width: 60,
  height: 150,
  bones: [{ name: "root" }, { name: "lamp", parent: "root", x: 36, y: -126 }],
  parts: [
    part("post", "root", [-24, -150, 46, 6], drawPost),
    part("lamp", "lamp", [-26, -6, 26, 54], drawLamp),
    shine("lamp", [-90, -62, 90, 118], 28, "#ffb84a", 88),
  ],
  clips: waiting({
    asleep: { "lamp.rotation": 0 },
    awake: { "lamp.rotation": 5 },
    opening: { 200: { "lamp.rotation": -22 }, 430: { "lamp.rotation": 18 }, 660: { "lamp.rotation": -9 } },
    opened: { "lamp.rotation": 0 },
  }),
};

/**
 * Paints the left leaf, from -56 to the middle of the gate at 0. The right one is the same
 * painting, mirrored by its bone's scaleX of -1.
 */
function drawLeaf(pen: Pen) {
  const door = path("M-56 0V-150Q-28 -176 0 -180V0Z");
  solid(pen, door, "#3c6a78", { depth: 5 });
  inside(pen, door, () => {
    for (const x of [-38, -19]) line(pen, path(`M${x} -190V4`), 2, thin("#0d2932", 0.5));
    for (const y of [-128, -36]) {
      cord(pen, path(`M-60 ${y}H4`), [12, 8], ["#f0c05c", "#a8702a"], "#5b3810");
    }
  });
  // The gear's middle lies on the edge where the leaves meet. Clipping to the door leaves half of
  // it on each leaf, and the two halves make a whole when the gate is shut.
  const gear = oval(0, -82, 24);
  inside(pen, door, () => {
    solid(pen, gear, BRASS, { depth: 4 });
    solid(pen, oval(0, -82, 11), "#58c3d6", { depth: 2 });
  });
}

/**
 * One word names both bone and part. In the opening gate each leaf narrows towards its joint at
 * the middle while that joint moves 52 outward, so what is left ends at the side: 56 * 0.06 is
 * about 3.4, from -52 to -55.4.
 */
const half = (side: "left" | "right") => part(side, side, [-64, -188, 8, 8], drawLeaf);

/** Two leaves of a gate that come out of the ground, or open. */
const gate = (closing: boolean): Figure => ({
  width: 120,
  height: 180,
  bones: [{ name: "root" }, { name: "left", parent: "root" }, { name: "right", parent: "root", scaleX: -1 }],
  parts: [half("left"), half("right")],
  clips: closing
    ? [
        clip("close", 420, {
          0: { "root.scaleY": 0.02 },
          240: { "root.scaleY": 1.08 },
          330: { "root.scaleY": 0.97 },
          420: { "root.scaleY": 1 },
        }),
        clip("stand", 1000, { 0: { "root.scaleY": 1 } }, { loop: true }),
      ]
    : [
        clip("open", 1200, {
          0: { "left.scaleX": 1, "right.scaleX": 1 },
          260: { "left.scaleX": 0.98, "right.scaleX": 0.98 },
          1000: { "left.scaleX": 0.06, "right.scaleX": 0.06, "left.x": -52, "right.x": 52 },
          1200: { "left.scaleX": 0.04, "right.scaleX": 0.04 },
        }),
      ],
});

/** By their file below "dynamic/datas/effect". */
export const objects: Record<string, Figure> = {
  "ui/chest": chest,
  "altar/flameShrine": shrine("flame", "#ffb347"),
  "altar/timeShrine": shrine("hourglass", "#a98be0"),
  "altar/windShrine": shrine("wings", "#8fe08a"),
  "altar/crateMaker": shrine("gear", "#e0a945", "#ffd46a"),
  "gate/lantern": lantern,
  "ui/lantern": lantern,
  "ui/chestShrine": shrine("chest", "#c9703c", "#ffd46a"),
  ...Object.fromEntries(Object.entries(altarFigures).map(([name, figure]) => [`altar/${name}`, figure])),
  "ui/men": gate(true),
  "ui/kaimen": gate(false),
};
