/*
 * Draws a heavy stone guard and gives it its movements. Idle, run, death and two attacks are keyed
 * here by hand, while jumps, falls, blows, stun and sleep come from reactions(), which is handed
 * the guard's own poses for head and fists. Both sources end up in one clip list. The exported
 * figure joins that list to the bones and painters, with one painter serving both legs and another
 * both fists.
 */
import type { Pen } from "../../art/paint/brush.ts";
import { fill, inside, line, spot, thin } from "../../art/paint/brush.ts";
import { solid } from "../../art/paint/figure.ts";
import { blob, box, oval, path } from "../../art/paint/shapes.ts";
import { blow } from "../blow.ts";
import { clip } from "../clip.ts";
import type { Clip, Figure } from "../Figure.ts";
import { part } from "../Figure.ts";
import { reactions, trunk } from "./reactions.ts";

const STONE = "#93a6a2";
const SLATE = "#71868c";
const BRASS = "#d99a3e";
const MOSS = "#84b05c";
const LIGHT = "#8ff2ea";

// A guard of the clockmakers: more shoulder than legs, with fists that hang on nothing but an old order.

function drawTorso(pen: Pen) {
  const torso = path("M-42 -58C-46 -74 -32 -82 -14 -82H24C44 -82 52 -72 47 -56L30 -4C14 4 -12 4 -26 -4Z");
  solid(pen, torso, STONE, { depth: 7 });
  // Cracks, shade and moss run past the edge on purpose; the moss goes up to y -86, above the
  // torso's top at -82. Clipping cuts them off at the outline.
  inside(pen, torso, () => {
    line(pen, path("M-44 -34L-20 -36L-14 -20L-24 0M48 -44L34 -40L30 -22L38 -6"), 2, thin("#2e4249", 0.55));
    line(pen, path("M-46 -57C-20 -50 30 -50 52 -58"), 5, thin("#33484f", 0.45));
    fill(
      pen,
      blob([
        [-46, -60],
        [-40, -86],
        [-10, -86],
        [-8, -76],
        [-20, -74],
        [-26, -64],
        [-34, -66],
      ]),
      [MOSS, "#5a8a4c"],
    );
  });
  // The dial lies outside the clipped block and after it, so the cracks don't run across it. Its
  // glass has a radius of 12.5 in brass of 17, which leaves a rim of 4.5, and the glow of 16
  // spills a little onto that rim.
  const dial = oval(7, -38, 17);
  solid(pen, dial, BRASS, { depth: 2.4 });
  fill(pen, oval(7, -38, 12.5), ["#17424c", "#0d2a33"]);
  spot(pen, 7, -38, 16, thin(LIGHT, 0.5));
  line(pen, path("M7 -38V-47M7 -38L13 -34"), 2.4, LIGHT);
}

/**
 * Makes a painter for one strength of the eye's light. The glow scales the halo's radius and the
 * eye's width but not its height: 0.5 would give 9 and 2.3. The figure uses 1 for "lit" and 0 for
 * "dark".
 */
const drawHead = (glow: number) => (pen: Pen) => {
  const dome = path("M-19 6C-22 -12 -12 -24 2 -24C17 -24 25 -12 22 6C10 11 -8 11 -19 6Z");
  solid(pen, dome, SLATE, { depth: 4 });
  solid(pen, path("M-3 -23L2 -34L8 -23Z"), BRASS, { depth: 1.4 });
  const slit = box(-2, -9, 23, 8, 4);
  fill(pen, slit, "#12262d");
  if (glow > 0) {
    spot(pen, 11, -5, 18 * glow, thin(LIGHT, 0.75));
    fill(pen, oval(12, -5, 4.6 * glow, 3), ["#ffffff", LIGHT]);
  }
  // The rim of the slit comes last, so that the halo doesn't wash over it.
  line(pen, slit, 1.8, "#2e4249");
};

/**
 * The foot ends at y 20. With the leg bones at -20 and -19, the soles stand at 0 and 1, level with
 * the root; a longer leg needs its bone raised by as much.
 */
function drawLeg(pen: Pen) {
  solid(pen, box(-11, -10, 22, 26, 6), SLATE, { depth: 3 });
  solid(pen, box(-13, 10, 28, 10, 4), STONE, { depth: 2 });
}

function drawFist(pen: Pen) {
  spot(pen, -2, -26, 11, thin(LIGHT, 0.8));
  solid(pen, box(-13, -21, 25, 12, 5), BRASS, { depth: 2 });
  const fist = path("M-17 -10C-19 6 -14 17 0 18C14 18 20 9 18 -8C8 -14 -8 -14 -17 -10Z");
  solid(pen, fist, STONE, { depth: 4 });
  line(pen, path("M-5 17V5M4 18V5M12 14V4M-12 4H17"), 1.8, thin("#2e4249", 0.7));
}

/**
 * The legs are missing here, as run alone moves them. The sideways shift and turn of the head come
 * in with the poses for reactions(), which puts them back to 0 itself at the end of a blow and on
 * waking.
 */
const rest = {
  ...trunk,
  "head.y": 0,
  "near.x": 0,
  "near.y": 0,
  "near.rotation": 0,
  "far.x": 0,
  "far.y": 0,
  "far.rotation": 0,
};
const dark: Clip["pictures"] = { head: [[0, "dark"]] };

/**
 * The ease of 0.8 scales just the trunk's own numbers in reactions(), not the poses passed in. A
 * blow turns the body by -14 * 0.8 = -11.2, but the head by the full -24, then by 0.3 of that,
 * -7.2. In sleep the given body.y of 17 replaces 7 * 0.8 = 5.6. In both attacks the hit comes 10
 * ms before the key where the fists arrive, 640 against 650 and 790 against 800, so shift them
 * together.
 */
const clips: Clip[] = [
  clip(
    "idle",
    2200,
    { 0: rest, 1100: { "body.y": 2, "near.y": 5, "far.y": -4, "head.y": 1.4, "near.rotation": 5 } },
    { loop: true },
  ),
  clip(
    "run",
    960,
    {
      0: { ...rest, "body.rotation": 5, "legNear.x": -9, "legFar.x": 9, "near.x": 12, "far.x": -12 },
      240: { "body.y": -5, "legNear.y": -9, "legFar.y": 0 },
      480: { "body.y": 0, "legNear.x": 9, "legNear.y": 0, "legFar.x": -9, "near.x": -10, "far.x": 10 },
      720: { "body.y": -5, "legFar.y": -9 },
    },
    { loop: true },
  ),
  ...reactions({
    ease: 0.8,
    struck: {
      "head.x": -9,
      "head.y": -3,
      "head.rotation": -24,
      "near.x": -20,
      "near.y": -26,
      "near.rotation": 34,
      "far.x": 10,
      "far.y": -30,
      "far.rotation": -30,
    },
    limp: {
      "head.x": 8,
      "head.y": 9,
      "head.rotation": 26,
      "near.x": -6,
      "near.y": 24,
      "near.rotation": 16,
      "far.x": 2,
      "far.y": 26,
      "far.rotation": -18,
    },
    // Sits down on its own feet, with the chin on the chest.
    curled: {
      "body.y": 17,
      "head.x": 6,
      "head.y": 14,
      "head.rotation": 16,
      "near.x": -4,
      "near.y": 13,
      "far.x": 2,
      "far.y": 16,
    },
    hurt: dark,
    asleep: dark,
  }),
  clip(
    "die",
    1000,
    {
      0: rest,
      160: { "body.rotation": -8, "near.y": -18, "far.y": -22 },
      420: { "body.y": 20, "body.rotation": 12, "near.y": 8, "near.x": -14, "far.y": 10, "far.x": 14, "head.y": 8 },
      520: { "near.y": 3, "far.y": 5 },
      640: { "near.y": 8, "far.y": 10, "far.rotation": 50, "near.rotation": -40 },
    },
    { pictures: dark },
  ),
  // Draws one fist far back, and lets go.
  clip(
    "attack_1",
    1150,
    {
      0: rest,
      420: { "near.x": -30, "near.y": -12, "near.rotation": -26, "body.rotation": -9, "body.x": -6 },
      560: { "near.x": -35, "near.y": -13, "body.rotation": -10 },
      650: { "near.x": 124, "near.y": -12, "near.rotation": 6, "body.rotation": 9, "body.x": 12 },
      800: { "near.x": 112, "body.rotation": 7 },
      1150: rest,
    },
    { ...blow("attack_1", { launch: 560, hits: [640], backswing: 840, area: [0, 0, 126, 100] }) },
  ),
  // Both fists rise over the head and come down.
  clip(
    "attack_2",
    1400,
    {
      0: rest,
      460: { "near.y": -82, "near.x": 10, "far.y": -76, "far.x": -12, "body.y": -4, "body.rotation": -6 },
      720: { "near.y": -88, "far.y": -82, "body.rotation": -7 },
      800: { "near.y": 22, "near.x": 22, "far.y": 26, "far.x": 20, "body.y": 8, "body.rotation": 10 },
      980: { "near.y": 18, "far.y": 22 },
      1400: rest,
    },
    { ...blow("attack_2", { launch: 720, hits: [790], backswing: 1040, area: [-80, 0, 130, 80] }) },
  ),
];

/**
 * Fists and head are children of the body and follow its lean, while the legs hang on the root and
 * stay put. That lets the guard sink onto its own feet in sleep: body.y moves the trunk down and
 * leaves the soles where they are.
 */
export const stoneGuard: Figure = {
  width: 88,
  height: 122,
  blend: 90,
  bones: [
    { name: "root" },
    { name: "legFar", parent: "root", x: 17, y: -20 },
    { name: "legNear", parent: "root", x: -13, y: -19 },
    { name: "body", parent: "root", y: -26 },
    { name: "far", parent: "body", x: 52, y: -26 },
    { name: "head", parent: "body", x: 8, y: -80 },
    { name: "near", parent: "body", x: -32, y: -22 },
  ],
  parts: [
    part("fistFar", "far", [-21, -40, 22, 21], drawFist, { sharedAs: "fist" }),
    part("legFar", "legFar", [-16, -14, 18, 23], drawLeg, { sharedAs: "leg" }),
    { name: "head", bone: "head", box: [-24, -37, 32, 14], pictures: { lit: drawHead(1), dark: drawHead(0) } },
    part("torso", "body", [-50, -88, 54, 6], drawTorso),
    part("legNear", "legNear", [-16, -14, 18, 23], drawLeg, { sharedAs: "leg" }),
    part("fistNear", "near", [-21, -40, 22, 21], drawFist, { sharedAs: "fist" }),
  ],
  marks: [{ name: "buff_VFX_pos", bone: "body", y: -40 }],
  clips,
};
