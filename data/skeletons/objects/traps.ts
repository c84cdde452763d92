/*
 * Builds the figures of traps and of things that carry or are bumped into: spikes, a floating
 * plank, a block, a lantern and a wall. Each has its own painting and clips, while small helpers
 * make what several need: a light, a resting pose, a way to vanish. `glow` makes the part and
 * `glowing` the alpha keys for it, so the two belong together in a figure. Clips that hit carry a
 * label "strike" at the moment of the blow, apart from the falling wall, which has none.
 */
import type { Pen } from "../../art/paint/brush.ts";
import { fill, inside, line, moved, spot, thin } from "../../art/paint/brush.ts";
import { cord, solid } from "../../art/paint/figure.ts";
import { box, oval, path, polygon, star } from "../../art/paint/shapes.ts";
import type { BoneKeys } from "../clip.ts";
import { clip } from "../clip.ts";
import type { Clip, Figure } from "../Figure.ts";
import { part } from "../Figure.ts";

// What lies in wait for heroes, or carries them. Their zero point is the ground, or the upper side of a plank.

const BRASS = "#e0a945";
const STEEL = "#9fb4bf";
const WOOD = "#a8693c";
const STONE = "#8fa3ad";

/**
 * The part's box is the square about the spot, so the light isn't cut off: radius 74 at y -20
 * reaches from -94 to 54.
 */
const glow = (bone: string, radius: number, y: number, color: string) =>
  part("glow", bone, [-radius, y - radius, radius, y + radius], (pen) => spot(pen, 0, y, radius, thin(color, 0.9)), {
    blendMode: "add",
  });
/**
 * It gives a record with the one entry "glow", which can be spread beside other parts, as the
 * lantern's "die" does.
 */
const glowing = (...alphas: [time: number, alpha: number][]): Clip["alphas"] => ({ glow: alphas });

/**
 * It names each root property that `gone`, `bump` and `swollen` move, so their clips start from a
 * stated value.
 */
const stands: BoneKeys = { 0: { "root.y": 0, "root.scaleX": 1, "root.scaleY": 1 } };
/** It shrinks and falls apart. */
const gone = (ms: number): Clip =>
  clip("die", ms, {
    ...stands,
    [ms * 0.3]: { "root.scaleX": 1.15, "root.scaleY": 0.8 },
    [ms]: { "root.scaleX": 0.02, "root.scaleY": 0.02, "root.y": 10 },
  });

// ---- spikes that come out of the ground

const SPIKES = [-44, -22, 0, 22, 44];

function drawSpikes(pen: Pen) {
  for (const [i, x] of SPIKES.entries()) {
    // Odd places are shorter, which makes long and short ones alternate: -74, -58, -74, -58, -74.
    const top = i % 2 ? -58 : -74;
    solid(pen, polygon([x - 10, 4], [x, top], [x + 10, 4]), STEEL, { depth: 3, light: 0.6 });
    // The bright tip shares the apex and is about as wide as the spike 22 below it.
    fill(pen, polygon([x - 3.4, top + 22], [x, top], [x + 3.4, top + 22]), "#ffe9c0");
  }
}
/**
 * The holes use the same x values as the spikes. The grate is painted after them and hides their
 * feet, so they seem to come through it.
 */
function drawGrate(pen: Pen) {
  solid(pen, box(-60, -9, 120, 13, 4), BRASS, { depth: 2.4 });
  for (const x of SPIKES) fill(pen, oval(x, -4, 7.5, 3), "#2b1a20");
}

/**
 * Not quite hidden: a long spike keeps 7.4 of its 74 above the joint at -4, which is -11.4, just
 * past the grate's top at -9.
 */
const low = { "spikes.scaleY": 0.1 };
/**
 * Here the long ones come to about -21.8. `outOfGround` goes back and forth between this and `low`
 * every 90 ms, but only until 100 before the strike, so the stirring doesn't run into the strike's
 * own keys. A strike at 600 gives peeks at 90, 270 and 450, lows at 180 and 360, and a last low at
 * 520.
 */
const PEEK = { "spikes.scaleY": 0.24 };

/** They stir, and strike after so many milliseconds. */
const outOfGround = (name: string, strike: number) =>
  clip(
    name,
    strike + 700,
    {
      0: low,
      ...Object.fromEntries([90, 270, 450, 630, 810].filter((at) => at < strike - 100).map((at) => [at, PEEK])),
      ...Object.fromEntries([180, 360, 540, 720].filter((at) => at < strike - 100).map((at) => [at, low])),
      [strike - 80]: low,
      [strike]: { "spikes.scaleY": 1.12 },
      [strike + 60]: { "spikes.scaleY": 1 },
      [strike + 380]: { "spikes.scaleY": 1 },
      [strike + 700]: low,
    },
    {
      alphas: glowing([0, 0], [200, 0.9], [strike + 20, 1], [strike + 300, 0]),
      labels: [{ name: "strike", time: strike }],
    },
  );

/**
 * The two skills differ only in how long the warning lasts; from the strike on, both need 700 ms
 * more. "die" begins at 1.12, the height of the strike itself, so it can follow a blow without a
 * jump. The light is painted first and lies behind the metal.
 */
const spikes: Figure = {
  width: 120,
  height: 70,
  bones: [{ name: "root" }, { name: "spikes", parent: "root", y: -4 }],
  parts: [
    glow("root", 74, -20, "#ff6a3c"),
    part("spikes", "spikes", [-58, -78, 58, 6], drawSpikes),
    part("grate", "root", [-64, -13, 64, 8], drawGrate),
  ],
  clips: [
    clip("idle", 1000, { 0: low }, { loop: true, alphas: glowing([0, 0]) }),
    outOfGround("skill_1", 600),
    // Whoever sees them come has time to get away.
    outOfGround("skill_2", 900),
    // They go as soon as they have struck, and are still to be seen.
    clip(
      "die",
      760,
      {
        0: { "spikes.scaleY": 1.12, "root.scaleX": 1, "root.scaleY": 1 },
        60: { "spikes.scaleY": 1 },
        360: { "spikes.scaleY": 1 },
        560: { ...low, "root.scaleX": 1, "root.scaleY": 1 },
        760: { "root.scaleX": 0.6, "root.scaleY": 0.02 },
      },
      { alphas: glowing([0, 1], [360, 0.6], [560, 0]) },
    ),
  ],
};

// ---- a plank that floats on propellers

const HALF = 92;
/**
 * The names of bones and parts; the place in the list decides the side, the first at -52 and the
 * second at 52.
 */
const propellers = ["left", "right"];

function drawPlank(pen: Pen) {
  const board = box(-HALF, 0, HALF * 2, 17, 5);
  solid(pen, board, WOOD, { depth: 3 });
  inside(pen, board, () => {
    // Seams every 23, from -69 to 69, divide the 184 of the plank into eight equal boards.
    for (let x = -HALF + 23; x < HALF; x += 23) line(pen, path(`M${x} -2V20`), 1.6, thin("#3b1f10", 0.5));
  });
  for (const x of [-HALF + 2, HALF - 12]) solid(pen, box(x, -2, 10, 21, 3), BRASS, { depth: 1.8 });
}
function drawPropeller(pen: Pen) {
  for (const side of [-1, 1]) solid(pen, oval(side * 15, 12, 14, 3.6, side * 0.12), STEEL, { depth: 1.4 });
  solid(pen, path("M-3 -2H3L4 12H-4Z"), BRASS, { depth: 1.4 });
}

/**
 * The scale flips between 1 and -1, so a propeller seems to narrow, turn over and widen again, and
 * the two run against each other. With 640 the keys are 80 ms apart, the last at 560. Their number
 * has to stay even, so that the last is the opposite of the first and the loop goes on without a
 * halt.
 */
const whirling = (duration: number): BoneKeys =>
  Object.fromEntries(
    Array.from({ length: 8 }, (_, i) => {
      const turn = i % 2 ? -1 : 1;
      return [(i * duration) / 8, { "left.scaleX": turn, "right.scaleX": -turn }];
    }),
  );

/**
 * The propellers hang at 18, just under the board's lower edge at 17, and are painted first, so
 * the plank covers the tops of their hubs.
 */
const plank: Figure = {
  width: 180,
  height: 30,
  bones: [{ name: "root" }, ...propellers.map((name, i) => ({ name, parent: "root", x: (i ? 1 : -1) * 52, y: 18 }))],
  parts: [
    ...propellers.map((name) => part(name, name, [-32, -6, 32, 18], drawPropeller, { sharedAs: "propeller" })),
    part("plank", "root", [-HALF - 6, -6, HALF + 6, 26], drawPlank),
  ],
  clips: [clip("idle", 640, { ...whirling(640) }, { loop: true }), gone(300)],
};

// ---- a block to bump into from below

function drawBlock(pen: Pen) {
  // The body leaves 1 free on each side of the figure's 60 by 60.
  const body = box(-29, -59, 58, 58, 7);
  solid(pen, body, "#c98a4a", { depth: 5 });
  line(pen, box(-23, -53, 46, 46, 5), 2.4, thin("#5b3810", 0.6));
  for (const x of [-22, 22]) for (const y of [-52, -8]) fill(pen, oval(x, y, 2.8), ["#fff0bd", "#8f5c1f"]);
  solid(pen, star(0, -30, 15, 9.5, 8), BRASS, { depth: 2 });
  fill(pen, oval(0, -30, 5), "#58c3d6");
}

/**
 * `lit` is the light at 90 ms, and 0.6 of it is left at the end. With 0 the block makes the same
 * hop and stays dark.
 */
const bump = (name: string, lit: number): Clip =>
  clip(
    name,
    320,
    {
      ...stands,
      80: { "root.y": -16, "root.scaleY": 1.06 },
      200: { "root.y": 3, "root.scaleY": 0.94 },
      320: { "root.y": 0, "root.scaleY": 1 },
    },
    { alphas: glowing([0, 0], [90, lit], [320, lit * 0.6]) },
  );

/**
 * Here the light is the last part and lies over the block, unlike that of the spikes. "idle1" and
 * "idle2" are the same bump, without and with light, and "line_idle" lets the light die away over
 * a second.
 */
const block: Figure = {
  width: 60,
  height: 60,
  bones: [{ name: "root" }],
  parts: [part("block", "root", [-33, -63, 33, 3], drawBlock), glow("root", 60, -30, "#ffd46a")],
  clips: [
    clip("idle", 1000, stands, { loop: true, alphas: glowing([0, 0]) }),
    bump("idle1", 0),
    bump("idle2", 1),
    clip("line_idle", 1000, stands, { alphas: glowing([0, 1], [1000, 0]) }),
    gone(260),
  ],
};

// ---- a lantern that bears a grudge

function drawLantern(pen: Pen) {
  cord(pen, path("M0 -86Q9 -95 4 -103"), [5, 2.6], "#f0d9a0");
  solid(pen, path("M-22 -74C-34 -58 -34 -38 -22 -22H22C34 -38 34 -58 22 -74Z"), "#d9573f", { depth: 5, light: 0.6 });
  for (const y of [-80, -23]) solid(pen, box(-19, y, 38, 8, 3), BRASS, { depth: 1.8 });
  // The outer corners of the eyes are higher than the inner ones, -58 against -52, which gives the
  // scowl.
  fill(pen, polygon([-17, -58], [-5, -52], [-15, -48]), "#ffe6a3");
  fill(pen, polygon([17, -58], [5, -52], [15, -48]), "#ffe6a3");
  line(pen, path("M-11 -37L-6 -40L0 -37L6 -40L11 -37"), 2.6, "#ffe6a3");
  line(pen, path("M0 -15V-4M-5 -15V-8M5 -15V-8"), 2.4, "#c9402f");
}

/**
 * It swells twice and sinks back, the second time only to 1.05, before it ends at 1.35. The times
 * are shares of the length: 600 gives keys at 150, 240, 390, 480 and 600.
 */
const swollen = (ms: number): BoneKeys => ({
  ...stands,
  [ms * 0.25]: { "root.scaleX": 1.12, "root.scaleY": 1.12 },
  [ms * 0.4]: { "root.scaleX": 1, "root.scaleY": 1 },
  [ms * 0.65]: { "root.scaleX": 1.2, "root.scaleY": 1.2 },
  [ms * 0.8]: { "root.scaleX": 1.05, "root.scaleY": 1.05 },
  [ms]: { "root.scaleX": 1.35, "root.scaleY": 1.35 },
});

/**
 * "line_idle" and "skill_1" swell alike, but only the longer one strikes, at 860, shortly before
 * it is largest. In "die" the lantern has faded by 200 ms, while its light grows on until 360.
 */
const lantern: Figure = {
  width: 60,
  height: 90,
  bones: [{ name: "root" }],
  parts: [part("lantern", "root", [-36, -108, 36, 2], drawLantern), glow("root", 92, -48, "#ff8a3c")],
  clips: [
    clip(
      "idle",
      1800,
      { 0: { "root.y": 0 }, 900: { "root.y": -9 } },
      { loop: true, alphas: glowing([0, 0.3], [900, 0.5], [1800, 0.3]) },
    ),
    clip("line_idle", 600, swollen(600), { alphas: glowing([0, 0.3], [600, 1]) }),
    clip("skill_1", 900, swollen(900), {
      alphas: glowing([0, 0.3], [900, 1]),
      labels: [{ name: "strike", time: 860 }],
    }),
    clip(
      "die",
      360,
      { ...stands, 120: { "root.scaleX": 1.6, "root.scaleY": 1.6 }, 360: { "root.scaleX": 2, "root.scaleY": 2 } },
      {
        alphas: {
          ...glowing([0, 1], [120, 1], [360, 0]),
          lantern: [
            [0, 1],
            [100, 0.6],
            [200, 0],
          ],
        },
      },
    ),
  ],
};

// ---- a wall that comes down into a passage

function drawWall(pen: Pen) {
  const wall = box(-30, -180, 60, 180, 5);
  solid(pen, wall, STONE, { depth: 6 });
  inside(pen, wall, () => {
    for (let y = -150; y < 0; y += 30) {
      // Each course is 30 high, and its upright joint changes sides: -150 / 30 is -5, which is odd
      // and puts it at -8, while -120 gives -4 and puts it at 10.
      line(pen, path(`M-32 ${y}H32M${(y / 30) % 2 ? -8 : 10} ${y}V${y + 30}`), 2, thin("#2c3a44", 0.5));
    }
  });
  for (const y of [-180, -14]) solid(pen, box(-34, y, 68, 14, 4), BRASS, { depth: 2.4 });
  moved(pen, 0, -96, {}, () => solid(pen, star(0, 0, 19, 13, 10), BRASS, { depth: 2.6 }));
}

/**
 * High above its place, more than three times the wall's own height of 180.
 */
const hidden: BoneKeys[number] = { "root.y": -620 };

/**
 * The wall fades in by 300 ms and sinks only 60 until 760, which gives a warning. It then drops
 * the other 560 in 240 ms, bounces up by 8 and stands at 1130. "die" doesn't remove it: that clip
 * loops with the wall in its place.
 */
const wall: Figure = {
  width: 68,
  height: 180,
  bones: [{ name: "root" }],
  parts: [part("wall", "root", [-38, -186, 38, 4], drawWall)],
  clips: [
    clip("idle", 1000, { 0: hidden }, { loop: true, alphas: { wall: [[0, 0]] } }),
    clip(
      "skill_1",
      1300,
      { 0: hidden, 760: { "root.y": -560 }, 1000: { "root.y": 0 }, 1060: { "root.y": -8 }, 1130: { "root.y": 0 } },
      {
        alphas: {
          wall: [
            [0, 0],
            [300, 1],
          ],
        },
      },
    ),
    clip("die", 1000, stands, { loop: true }),
  ],
};

/** By their file below "dynamic/datas/skin/trap". */
export const traps: Record<string, Figure> = { spikes, plank, block, lantern, wall };
