/*
 * Builds a small hopping cloud out of a fleece, two horns, two feet and a set of faces, and gives
 * it its movements. The painters draw around the origin of a bone, and horns and feet use one
 * drawing twice, placed by different bones. Most of the character comes from squashing and
 * stretching the body bone, while the feet are keyed on their own. The clips name faces by their
 * key in the faces table, and the figure at the end joins bones, parts and clips.
 */
import type { Pen } from "../../art/paint/brush.ts";
import { fill, inside, line, spot, thin } from "../../art/paint/brush.ts";
import { solid } from "../../art/paint/figure.ts";
import { join, oval, path } from "../../art/paint/shapes.ts";
import { blow } from "../blow.ts";
import type { BoneKeys } from "../clip.ts";
import { clip, fading } from "../clip.ts";
import type { Clip, Figure } from "../Figure.ts";
import { part } from "../Figure.ts";

const FLEECE = "#e8f4f8";
const HORN = "#e9b44c";
const INK = "#2b2233";

// A puff of cloud that has grown horns and a temper. It hops.

function drawFleece(pen: Pen) {
  // The ovals become one outline before they are painted, so that no seams show where they
  // overlap. The lowest reaches y 1, close to the body bone's origin, which is what keeps the
  // underside in place when the body is squashed.
  const puffs = join(
    oval(0, -30, 34, 27),
    oval(-26, -22, 17, 16),
    oval(27, -20, 16, 15),
    oval(-15, -48, 17, 16),
    oval(13, -51, 18, 16),
    oval(0, -12, 28, 13),
  ).simplify();
  solid(pen, puffs, FLEECE, { depth: 6, shadow: 0.2, light: 0.8 });
  inside(pen, puffs, () => {
    // Blue shade low down and white light at the upper left give the puff its roundness; both stay
    // within the outline.
    spot(pen, 6, -4, 34, thin("#6f8fd0", 0.45));
    spot(pen, -14, -54, 20, thin("#ffffff", 0.9));
  });
  for (const curl of [
    "M-27 -20C-30 -28 -20 -32 -17 -25C-16 -21 -21 -19 -22 -23",
    "M20 -52C15 -60 5 -54 9 -48C12 -45 16 -48 13 -50",
  ]) {
    line(pen, path(curl), 1.8, thin("#6a86b4", 0.6));
  }
}

/**
 * The root lies around the origin and the tip at (9, -17), so a turn of the horn's bone tilts it
 * from its base. The two bones turn this one drawing by 24 and -14.
 */
function drawHorn(pen: Pen) {
  const horn = path("M-5 4C-6 -6 -1 -14 9 -17C7 -10 8 -2 5 4Z");
  solid(pen, horn, HORN, { depth: 2 });
  line(pen, path("M-4 -2L5 -1M-2 -8L6 -8"), 1.1, thin("#5b3410", 0.6));
}

const drawFoot = (pen: Pen) => solid(pen, path("M-7 -3C-9 4 -6 7 0 7H8C12 7 11 0 6 -2Z"), "#7c8fc0", { depth: 2 });

/**
 * The eyes argument holds strokes that are drawn in any case. With pupils they serve as brows
 * above the dots; without pupils they are the eyes themselves, as with the crossed look of hurt or
 * the arcs of asleep.
 */
const face = (eyes: string[], mouth: string, open: boolean, pupils: boolean) => (pen: Pen) => {
  for (const x of [3, 21]) {
    // Pushes the blush outwards from each eye: the one at 3 gets its cheek at -4, the one at 21 at
    // 27.
    spot(pen, x + (x < 10 ? -7 : 6), -20, 6, thin("#f0705a", 0.5));
    if (pupils) {
      fill(pen, oval(x, -30, 4.4, 6.4), INK);
      fill(pen, oval(x - 1.2, -32.6, 1.6, 2), "#ffffff");
      fill(pen, oval(x + 1.4, -27.4, 0.9, 1.1), thin("#ffffff", 0.8));
    }
  }
  for (const outline of eyes) line(pen, path(outline), 2.6, INK);
  const lips = path(mouth);
  // An open mouth is filled before its outline is drawn and gets its tooth after it, so neither
  // the red nor the line covers the tooth.
  if (open) fill(pen, lips, ["#6a1d2c", "#e0675c"]);
  line(pen, lips, 2, INK);
  if (open) fill(pen, path("M8 -20L10 -16.6L12 -20.4Z"), "#ffffff");
};

const faces = {
  calm: face(["M-3 -39L7 -36", "M17 -36L27 -39"], "M8 -19Q12 -15.6 17 -19", false, true),
  angry: face(["M-4 -41L8 -35", "M16 -35L28 -41"], "M5 -20Q12 -23 20 -20.6Q19 -10 12 -10Q6 -10.6 5 -20Z", true, true),
  hurt: face(["M-2 -35L7 -30L-2 -25", "M26 -35L17 -30L26 -25"], "M6 -15Q9 -20 12 -16.6Q15 -20 18 -15", false, false),
  asleep: face(["M-2 -30Q3 -26 8 -30", "M16 -30Q21 -26 26 -30"], "M9 -18.4Q12 -17 15 -18.4", false, false),
};

/**
 * Holds body channels alone. A clip that moves the feet or a horn has to bring them back itself,
 * as attack_1 does with near.x, far.x and near.y in its last key. The hop below sets the feet in
 * its first key for the same reason. With a duration of 520 and a height of 24 its keys fall at 0,
 * 93.6, 234 and 405.6, and the top is at 234 with the body at -24, the near foot at -20 and the
 * far one at -23.
 */
const rest: BoneKeys[number] = { "body.y": 0, "body.scaleX": 1, "body.scaleY": 1, "body.rotation": 0, "body.x": 0 };

/** Gather, leap, fly, land: the way it moves, with `height` and sway of its own. */
const hop = (duration: number, height: number): BoneKeys => ({
  0: {
    ...rest,
    "body.scaleX": 1.16,
    "body.scaleY": 0.8,
    "near.y": 0,
    "far.y": 0,
    "near.rotation": 0,
    "far.rotation": 0,
  },
  [duration * 0.18]: {
    "body.scaleX": 0.9,
    "body.scaleY": 1.16,
    "body.y": -height * 0.35,
    "body.rotation": -7,
    "near.y": -2,
    "far.y": -2,
  },
  [duration * 0.45]: {
    "body.scaleX": 1,
    "body.scaleY": 1,
    "body.y": -height,
    "body.rotation": 2,
    "near.y": -height + 4,
    "far.y": -height + 1,
    "near.rotation": 28,
    "far.rotation": 18,
  },
  [duration * 0.78]: {
    "body.scaleX": 0.95,
    "body.scaleY": 1.08,
    "body.y": -height * 0.3,
    "body.rotation": 8,
    "near.y": -height * 0.2,
    "far.y": -height * 0.3,
    "near.rotation": -12,
    "far.rotation": -16,
  },
});

/**
 * Typed by the keys of faces, so a misspelt face fails to compile here, which the longer picture
 * lists written out in the clips do not get from this helper.
 */
const wearing = (name: keyof typeof faces): Clip["pictures"] => ({ face: [[0, name]] });

/**
 * The blink in idle is the asleep face shown for 110 ms, from 980 to 1090. In attack_1 the body is
 * furthest back, at -17, on the launch at 320, and the hit at 395 comes 15 ms before it is
 * furthest forward. The fade in die names all six parts, so a new part has to be added there or it
 * will stay behind; it ends at 690, inside the 700 of the clip. Wakeup starts from the same
 * squashed pose as dormancy, 1.12 by 0.82, so that the one can follow the other without a jump.
 */
const clips: Clip[] = [
  clip(
    "idle",
    1500,
    {
      0: rest,
      700: { "body.scaleX": 1.05, "body.scaleY": 0.95, "hornNear.rotation": 3 },
      1200: { "hornNear.rotation": 0 },
    },
    {
      loop: true,
      pictures: {
        face: [
          [0, "calm"],
          [980, "asleep"],
          [1090, "calm"],
        ],
      },
    },
  ),
  clip("run", 520, hop(520, 24), { loop: true, wind: 120, pictures: wearing("angry") }),
  clip("jump_1", 360, {
    0: { ...rest, "body.scaleX": 1.2, "body.scaleY": 0.76 },
    90: { "body.scaleX": 0.84, "body.scaleY": 1.24 },
    360: { "body.scaleX": 0.96, "body.scaleY": 1.05, "near.rotation": 24, "far.rotation": 20 },
  }),
  clip("pre_fall", 160, { 0: rest, 160: { "body.scaleX": 0.95, "body.scaleY": 1.06 } }),
  clip(
    "fall",
    300,
    {
      0: { "body.scaleX": 0.94, "body.scaleY": 1.08, "body.rotation": 4 },
      150: { "body.scaleX": 0.92, "body.scaleY": 1.1 },
    },
    { loop: true },
  ),
  clip("landing", 260, {
    0: { ...rest, "body.scaleX": 1.24, "body.scaleY": 0.7 },
    130: { "body.scaleX": 0.95, "body.scaleY": 1.07 },
    260: rest,
  }),
  clip(
    "behit",
    300,
    {
      0: rest,
      60: { "body.scaleX": 0.82, "body.scaleY": 1.12, "body.x": -10, "body.rotation": -18 },
      170: { "body.scaleX": 1.08, "body.scaleY": 0.93, "body.x": -5, "body.rotation": 6 },
      300: rest,
    },
    { pictures: wearing("hurt") },
  ),
  clip(
    "stun",
    1000,
    { 0: { ...rest, "body.rotation": -8 }, 500: { "body.rotation": 8, "body.scaleY": 0.93 } },
    { loop: true, pictures: wearing("hurt") },
  ),
  clip("frozen", 1000, { 0: { ...rest, "body.scaleY": 0.94 } }, { loop: true, pictures: wearing("hurt") }),
  clip(
    "die",
    700,
    {
      0: rest,
      120: { "body.scaleX": 0.86, "body.scaleY": 1.14, "body.y": -12, "body.rotation": -16 },
      330: { "body.scaleX": 1.3, "body.scaleY": 0.66, "body.y": 0, "body.rotation": 0 },
      480: { "body.scaleX": 1.12, "body.scaleY": 0.9 },
      700: { "body.scaleX": 1.5, "body.scaleY": 1.4, "body.y": -8 },
    },
    {
      pictures: wearing("hurt"),
      alphas: fading(["fleece", "face", "hornNear", "hornFar", "footNear", "footFar"], [440, 1], [690, 0]),
    },
  ),
  clip(
    "attack_1",
    720,
    {
      0: rest,
      240: { "body.scaleX": 1.2, "body.scaleY": 0.78, "body.x": -14, "body.rotation": -12 },
      320: { "body.x": -17 },
      410: {
        "body.scaleX": 1.22,
        "body.scaleY": 0.88,
        "body.x": 34,
        "body.y": -14,
        "body.rotation": 24,
        "near.x": 16,
        "far.x": 20,
        "near.y": -6,
      },
      520: { "body.x": 26, "body.y": 0, "body.rotation": 8, "body.scaleX": 0.95, "body.scaleY": 1.04 },
      720: { ...rest, "near.x": 0, "far.x": 0, "near.y": 0 },
    },
    {
      pictures: wearing("angry"),
      ...blow("attack_1", { launch: 320, hits: [395], backswing: 540, area: [0, 0, 82, 74] }),
    },
  ),
  clip(
    "show_dormancy",
    2600,
    { 0: { ...rest, "body.scaleX": 1.12, "body.scaleY": 0.82 }, 1300: { "body.scaleX": 1.17, "body.scaleY": 0.77 } },
    { loop: true, pictures: wearing("asleep") },
  ),
  clip(
    "show_wakeup",
    800,
    {
      0: { ...rest, "body.scaleX": 1.12, "body.scaleY": 0.82 },
      220: { "body.scaleX": 0.84, "body.scaleY": 1.24, "body.y": -26, "near.y": -20, "far.y": -22 },
      430: { "body.scaleX": 1.22, "body.scaleY": 0.76, "body.y": 0, "near.y": 0, "far.y": 0 },
      600: { "body.scaleX": 0.96, "body.scaleY": 1.06 },
      800: rest,
    },
    {
      pictures: {
        face: [
          [0, "asleep"],
          [120, "angry"],
        ],
      },
      labels: [{ name: "wakeup_sound", time: 200 }],
    },
  ),
];

/**
 * Feet and body hang from the root side by side, so squashing the body does not bend the feet,
 * while the horns ride on the body and follow it. The body's origin is near the ground, at -3: a
 * scaleY of 0.8 brings the top of the fleece from -67 to about -54 and leaves the bottom where it
 * was. The far horn and foot are listed before the fleece, the near ones after it.
 */
export const cloudling: Figure = {
  width: 76,
  height: 70,
  blend: 70,
  bones: [
    { name: "root" },
    { name: "far", parent: "root", x: 14, y: -7 },
    { name: "near", parent: "root", x: -10, y: -7 },
    { name: "body", parent: "root", y: -3 },
    { name: "hornFar", parent: "body", x: 22, y: -60, rotation: 24 },
    { name: "hornNear", parent: "body", x: -15, y: -60, rotation: -14 },
  ],
  parts: [
    part("hornFar", "hornFar", [-10, -22, 14, 8], drawHorn),
    part("footFar", "far", [-12, -8, 16, 11], drawFoot),
    part("fleece", "body", [-50, -74, 50, 8], drawFleece),
    part("hornNear", "hornNear", [-10, -22, 14, 8], drawHorn),
    { name: "face", bone: "body", box: [-20, -46, 40, -4], pictures: faces },
    part("footNear", "near", [-12, -8, 16, 11], drawFoot),
  ],
  marks: [{ name: "buff_VFX_pos", bone: "body", y: -30 }],
  clips,
};
