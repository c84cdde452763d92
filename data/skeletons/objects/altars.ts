/*
 * Builds cut-out figures for scenery that is worked on until it yields, each from bones, painted
 * parts and timed clips. A draw function paints around the joint of its part's bone; y grows
 * downward, so the ground is at 0 and what stands on it is negative. Clips move bones by keys
 * named `bone.property` and show or hide parts by alpha. For stone and wood the whole and the
 * broken state lie in one figure, and the running clip decides which of them is seen. `stony` and
 * `wooden` hold that scheme for several things, and two exported maps hand the figures out by
 * name.
 */
import type { Pen } from "../../art/paint/brush.ts";
import { inside, line, thin } from "../../art/paint/brush.ts";
import { cord, solid } from "../../art/paint/figure.ts";
import { blob, box, oval, path, place, polygon } from "../../art/paint/shapes.ts";
import { clip, fading } from "../clip.ts";
import type { Clip, Figure } from "../Figure.ts";
import { part } from "../Figure.ts";

// Things that give way under work: shaken, struck, pushed or unlocked.

/** It gives a start, and trembles for a moment. */
const jolt = (name: string, more: Partial<Clip> = {}): Clip =>
  clip(
    name,
    420,
    {
      0: { "root.rotation": 0, "root.scaleY": 1 },
      70: { "root.rotation": -5, "root.scaleY": 0.94 },
      160: { "root.rotation": 4, "root.scaleY": 1.05 },
      260: { "root.rotation": -2, "root.scaleY": 0.99 },
      420: { "root.rotation": 0, "root.scaleY": 1 },
    },
    more,
  );

/**
 * These serve as names of bones and of parts and as the first half of clip keys such as
 * `fruit1.y`. The bones and the "drop" clip spell them out, so a new name has to go there as well.
 */
const FRUITS = ["fruit1", "fruit2", "fruit3"];

/**
 * The trunk ends at -92. The crown's joint is at -104 and its outline reaches 16 below that, to
 * about -88, so the crown, painted later, covers the seam.
 */
function drawTrunk(pen: Pen) {
  solid(pen, path("M-13 0C-8 -30 -12 -60 -7 -92H8C10 -58 8 -30 15 0Q0 5 -13 0Z"), "#8a5a36", { depth: 4 });
}
function drawCrown(pen: Pen) {
  const crown = blob([
    [-62, -10],
    [-52, -48],
    [-16, -66],
    [28, -62],
    [60, -34],
    [58, 2],
    [22, 16],
    [-30, 14],
  ]);
  solid(pen, crown, "#5fae5b", { depth: 9 });
  inside(pen, crown, () => {
    // Each point is the middle of one short arc that hints at leaves.
    for (const [x, y] of [
      [-34, -30],
      [6, -44],
      [34, -18],
      [-8, -8],
    ]) {
      // The first point gives an arc from x -43 to -25 at y -30, with its control point at y -38.
      // A quadratic curve rises half as high as its control point, so the arc is 4 high.
      line(pen, path(`M${x - 9} ${y}Q${x} ${y - 8} ${x + 9} ${y}`), 2.4, thin("#2f6d43", 0.5));
    }
  });
}
/**
 * Zero is the middle of the fruit, and the stalk reaches up to -18, within the part's top of -22.
 * The three parts share one painting under "fruit", so nothing here may depend on which fruit it
 * is.
 */
const drawFruit = (pen: Pen) => {
  solid(pen, oval(0, 0, 11, 12), "#f0803c", { depth: 3 });
  line(pen, path("M0 -11Q2 -17 7 -18"), 2.6, "#3f7a3c");
};

/**
 * The fruits hang from the crown and rock with it without keys of their own. In "drop" each has
 * its own distance, so that all end alike just above the ground: fruit1 starts at -104 - 18 = -122
 * and falls 118 to -4, fruit2 goes from -140 and fruit3 from -112 to the same -4. They fade from
 * 400 to 520 ms, and "bare" goes on with the rocking of "idle" while their alpha is 0.
 */
const tree: Figure = {
  width: 120,
  height: 168,
  bones: [
    { name: "root" },
    { name: "crown", parent: "root", y: -104 },
    { name: "fruit1", parent: "crown", x: -34, y: -18 },
    { name: "fruit2", parent: "crown", x: 8, y: -36 },
    { name: "fruit3", parent: "crown", x: 36, y: -8 },
  ],
  parts: [
    part("trunk", "root", [-20, -96, 22, 8], drawTrunk),
    part("crown", "crown", [-72, -76, 70, 26], drawCrown),
    ...FRUITS.map((name) => part(name, name, [-14, -22, 14, 16], drawFruit, { sharedAs: "fruit" })),
  ],
  clips: [
    clip("idle", 2600, { 0: { "crown.rotation": -1.5 }, 1300: { "crown.rotation": 1.5 } }, { loop: true }),
    jolt("shake"),
    clip(
      "drop",
      520,
      {
        0: Object.fromEntries(FRUITS.map((name) => [`${name}.y`, 0])),
        420: { "fruit1.y": 118, "fruit2.y": 136, "fruit3.y": 108, "crown.rotation": 4 },
        520: { "crown.rotation": 0 },
      },
      { alphas: fading(FRUITS, [0, 1], [400, 1], [520, 0]) },
    ),
    clip(
      "bare",
      2600,
      { 0: { "crown.rotation": -1.5 }, 1300: { "crown.rotation": 1.5 } },
      { loop: true, alphas: fading(FRUITS, [0, 0]) },
    ),
  ],
};

/**
 * The base lies on y 0, where `root` has its joint, so squashing `root` presses the rock onto the
 * ground instead of lifting it.
 */
const rock = polygon([-58, 0], [-52, -34], [-26, -62], [14, -70], [44, -46], [60, 0]);
/**
 * Each entry becomes a part on the bone of the same name, so it has to be one of the bones in
 * `stony`.
 */
const CRYSTALS = ["left", "right"];

function drawRock(pen: Pen) {
  solid(pen, rock, "#8fa3ad", { depth: 8 });
  inside(pen, rock, () => {
    // The cracks run on from two corners of the outline, (-26, -62) and (14, -70), and so read as
    // edges between faces.
    line(pen, path("M-26 -62L-14 -34L-34 -6M14 -70L8 -40L30 -16"), 2, thin("#2c3a44", 0.45));
  });
}
/** Brown, and cracked where a blow would split it. */
function drawBoulder(pen: Pen) {
  // The back slab has to come first: the front one then hides its lower edge, which lies between
  // -30 and -24.
  const back = polygon([-44, -30], [-30, -84], [6, -102], [40, -78], [52, -24]);
  solid(pen, back, "#8a7564", { depth: 8 });
  const front = polygon([-64, 0], [-60, -38], [-34, -58], [10, -54], [50, -44], [68, -16], [64, 0]);
  solid(pen, front, "#a88c72", { depth: 8 });
  inside(pen, front, () => line(pen, path("M-8 -60L-2 -40L-16 -26L-4 -12L-12 4M-2 -40L18 -30L14 -16"), 3.4, "#3b2a22"));
  // It's clipped to the back slab but painted over the front one, so it has to stop above the
  // front's upper edge. It ends at -56, where that edge runs at about -55.
  inside(pen, back, () => line(pen, path("M6 -104L0 -84L12 -70L4 -56"), 3, "#3b2a22"));
}
/**
 * Zero is near the foot and the tip is at -40, so a bone's rotation tilts the shard about the
 * place where it grows.
 */
function drawShard(pen: Pen) {
  const shard = polygon([0, -40], [12, -18], [8, 4], [-8, 4], [-12, -18]);
  solid(pen, shard, "#63c8dc", { depth: 4, light: 0.7 });
  line(pen, path("M0 -40L3 -16L8 4M-12 -18L3 -16L12 -18"), 1.2, thin("#ffffff", 0.7));
}
/**
 * It takes the colour first and gives back the painter, so each stony thing can have rubble in its
 * own tone.
 */
const drawRubble = (color: string) => (pen: Pen) => {
  for (const [x, size] of [
    [-34, 12],
    [-6, 16],
    [26, 11],
  ]) {
    // The piece is a unit shape, 2 wide and 1 high, brought to its size: 16 at x -6 spans -22 to
    // 10 and stands 16 high.
    solid(pen, place(polygon([-1, 0], [-0.7, -0.8], [0.2, -1], [1, 0]), x, 2, size), color, { depth: 3 });
  }
};

/**
 * One key at 0 that states both root properties; the still clips of stone and of wood start from
 * it.
 */
const rested = { 0: { "root.rotation": 0, "root.scaleY": 1 } };

/** Something of stone that falls to rubble, and what grows on it. */
const stony = (draw: (pen: Pen) => void, color: string, grown: string[] = []): Figure => ({
  width: 124,
  height: 92,
  bones: [
    { name: "root" },
    { name: "left", parent: "root", x: -28, y: -50, rotation: -24 },
    { name: "right", parent: "root", x: 20, y: -60, rotation: 14 },
  ],
  parts: [
    part("rubble", "root", [-56, -24, 50, 8], drawRubble(color)),
    ...grown.map((name) => part(name, name, [-16, -46, 16, 10], drawShard, { sharedAs: "shard" })),
    part("rock", "root", [-70, -110, 74, 6], draw),
  ],
  clips: [
    clip("idle", 1000, rested, { loop: true, alphas: fading(["rubble"], [0, 0]) }),
    clip(
      "raise",
      600,
      { ...rested, 500: { "root.scaleY": 1.08 }, 600: { "root.scaleY": 1.08 } },
      { alphas: fading(["rubble"], [0, 0]) },
    ),
    jolt("strike", { alphas: fading(["rubble"], [0, 0]) }),
    clip(
      "burst",
      360,
      { 0: { "root.scaleY": 1 }, 90: { "root.scaleY": 0.8 }, 200: { "root.scaleY": 1.15 }, 360: { "root.scaleY": 1 } },
      { alphas: { rubble: [[0, 1]], ...fading(["rock", ...grown], [0, 1], [200, 1], [360, 0]) } },
    ),
    clip("rubble", 1000, rested, { loop: true, alphas: fading(["rock", ...grown], [0, 0]) }),
  ],
});
/**
 * Rubble, crystals and rock are painted in that order, so the rock covers the feet of the
 * crystals. It also hides the rubble, which has full alpha from the start of "burst" and comes to
 * light as the rock fades between 200 and 360 ms.
 */
const ore = stony(drawRock, "#7f929c", CRYSTALS);
/**
 * Nothing grows on it: the bones for the crystals are there, but no part hangs on them.
 */
const boulder = stony(drawBoulder, "#9a8068");

function drawCrate(pen: Pen) {
  const crate = box(-52, -100, 104, 100, 5);
  solid(pen, crate, "#b57b45", { depth: 5 });
  inside(pen, crate, () => {
    for (const y of [-76, -50, -25]) line(pen, path(`M-54 ${y}H54`), 2, thin("#3b1f10", 0.45));
    cord(pen, path("M-44 -92L44 -8M44 -92L-44 -8"), [13, 10], "#9a6336", "#4b2a14");
  });
  // The rails come last and outside the clipping because they cover the ends of the diagonals, at
  // -92 and -8.
  for (const y of [-100, -14]) solid(pen, box(-52, y, 104, 14, 4), "#9a6336", { depth: 3 });
}
function drawBarrel(pen: Pen) {
  const barrel = blob(
    [
      [-32, -2],
      [-42, -46],
      [-32, -90],
      [32, -90],
      [42, -46],
      [32, -2],
    ],
    0.7,
  );
  solid(pen, barrel, "#b0713f", { depth: 6 });
  inside(pen, barrel, () => {
    // Staves bulge more the further out they are: the one at -22 has its control point at -29.7
    // and bends out by about 3.9, the one at 8 by 1.4.
    for (const x of [-22, -7, 8, 23]) line(pen, path(`M${x} -92Q${x * 1.35} -46 ${x} 0`), 2, thin("#3b1f10", 0.4));
    for (const y of [-72, -20]) cord(pen, path(`M-46 ${y}Q0 ${y + 9} 46 ${y}`), [11, 7], "#c9a25a", "#5b3810");
  });
}
/**
 * Each value is a name's ending and a side at once: -1 makes `piece-1`, which starts 24 to the
 * left. The breaking clip spells these names out in its keys.
 */
const PIECES = [-1, 0, 1];

/** The pieces aren't seen before it breaks. */
const whole = fading(
  PIECES.map((side) => `piece${side}`),
  [0, 0],
);

/** Something of wood that flies to pieces. */
const wooden = (width: number, height: number, draw: (pen: Pen) => void, breaks = "burst"): Figure => ({
  width,
  height,
  bones: [{ name: "root" }, ...PIECES.map((side) => ({ name: `piece${side}`, parent: "root", x: side * 24, y: -40 }))],
  parts: [
    part("crate", "root", [-58, -106, 58, 6], draw),
    ...PIECES.map((side) =>
      part(
        `piece${side}`,
        `piece${side}`,
        [-28, -10, 28, 10],
        (pen) => solid(pen, box(-24, -6, 48, 12, 3), "#b57b45"),
        {
          sharedAs: "plank",
        },
      ),
    ),
  ],
  clips: [
    clip("idle", 1000, rested, { loop: true, alphas: whole }),
    jolt("behit", { alphas: whole }),
    clip(
      breaks,
      460,
      {
        0: { "piece-1.x": 0, "piece0.y": 0, "piece1.x": 0 },
        460: {
          "piece-1.x": -70,
          "piece-1.y": 24,
          "piece-1.rotation": -160,
          "piece0.y": -60,
          "piece0.rotation": 90,
          "piece1.x": 70,
          "piece1.y": 20,
          "piece1.rotation": 170,
        },
      },
      {
        alphas: {
          crate: [
            [0, 1],
            [60, 0],
          ],
          ...fading(
            PIECES.map((side) => `piece${side}`),
            [0, 1],
            [260, 1],
            [460, 0],
          ),
        },
      },
    ),
  ],
});
/**
 * It breaks in a clip called "burst", the default, while the barrel and the box play the same one
 * as "die". There the whole thing is gone after 60 ms, and the planks fly on and fade from 260 to
 * 460.
 */
const crate = wooden(104, 100, drawCrate);

/** Things that can be struck, by their file below "dynamic/datas/skin/thing". */
export const things = { barrel: wooden(84, 92, drawBarrel, "die"), box: wooden(104, 100, drawCrate, "die") };

function drawBars(pen: Pen) {
  for (const x of [-32, 0, 32]) cord(pen, path(`M${x} 0V-176`), [13, 9], ["#f0c05c", "#a8702a"], "#5b3810");
  for (const y of [-36, -140]) cord(pen, path(`M-46 ${y}H46`), [13, 9], ["#e0a945", "#8f5d22"], "#5b3810");
  // The lock sits at -88, halfway between the crossbars at -36 and -140, and is painted over the
  // middle bar.
  solid(pen, oval(0, -88, 22), "#3c6a78", { depth: 4 });
  solid(pen, path("M-5 -94A5 5 0 1 1 5 -94L8 -76H-8Z"), "#ffe6a3", { depth: 1.5 });
}

/**
 * Scaling `root` about the ground lets the bars sink: after a short stretch to 1.04 they go down
 * to 0.04, which leaves about 7 of their 176. "opened" holds that same 0.04, so change both
 * together or the gate will jump when one clip follows the other.
 */
const lockedGate: Figure = {
  width: 110,
  height: 180,
  bones: [{ name: "root" }],
  parts: [part("bars", "root", [-54, -184, 54, 6], drawBars)],
  clips: [
    clip("closed", 1000, { 0: { "root.scaleY": 1 } }, { loop: true }),
    clip("open", 700, { 0: { "root.scaleY": 1 }, 120: { "root.scaleY": 1.04 }, 700: { "root.scaleY": 0.04 } }),
    clip("opened", 1000, { 0: { "root.scaleY": 0.04 } }, { loop: true }),
  ],
};

/** By their file below "dynamic/datas/effect/altar". */
export const altarFigures = { tree, ore, rock: boulder, crate, gate: lockedGate };
