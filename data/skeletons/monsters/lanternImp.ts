/*
 * Makes a floating paper lantern with one big eye, a flame on top and a tassel below, and the
 * clips that move it. Two kinds of motion are laid over each other: flicker gives the flame its
 * restless keys, and the clip's own keys move the body. The tassel is a chain of two bones driven
 * by springs. A ramming attack is built by one function from the time spent drawing back, so its
 * keys, launch, hit and backswing shift together. Faces are chosen by name from a small table.
 */
import type { Pen } from "../../art/paint/brush.ts";
import { fill, inside, line, moved, spot, thin } from "../../art/paint/brush.ts";
import { cord, solid } from "../../art/paint/figure.ts";
import { blob, box, oval, path } from "../../art/paint/shapes.ts";
import { blow } from "../blow.ts";
import type { BoneKeys } from "../clip.ts";
import { clip, fading, over } from "../clip.ts";
import type { Clip, Figure } from "../Figure.ts";
import { part } from "../Figure.ts";

const PAPER = "#e2593c";
const BRASS = "#e0a945";
const INK = "#2b1620";

// A lantern whose light has come to life. It floats, and spits what it burns.

function drawPaper(pen: Pen) {
  const belly = path("M-13 -31C-38 -24 -38 22 -13 30H13C38 22 38 -24 13 -31Z");
  solid(pen, belly, PAPER, { depth: 5, shadow: 0.3 });
  inside(pen, belly, () => {
    // A wide warm glow first, then a smaller and paler one over it, so the light is strongest in
    // the middle of the paper.
    spot(pen, 4, 6, 34, thin("#ffd27a", 0.95));
    spot(pen, 4, 8, 18, thin("#fff6d0", 0.8));
    // The ribs bulge with the belly: the ends use 0.4 of the width and the control points 1.5. For
    // 24 that is 9.6 at the ends and about 29.4 halfway down, just inside the paper's edge near
    // 31.8; for 0 it is a straight line.
    for (const width of [-24, -12, 0, 12, 24]) {
      line(
        pen,
        path(`M${width * 0.4} -33C${width * 1.5} -14 ${width * 1.5} 12 ${width * 0.4} 32`),
        1.3,
        thin("#7a1f1a", 0.42),
      );
    }
  });
}

const drawCap = (pen: Pen) => {
  solid(pen, path("M-16 5L-12 -4H12L16 5Q0 9 -16 5Z"), BRASS, { depth: 2 });
  solid(pen, box(-5, -10, 10, 7, 3), BRASS, { depth: 1.6 });
  cord(pen, path("M0 -10C-6 -20 8 -22 4 -12"), [3.4, 1.8], "#f0c05c", INK);
};
const drawFoot = (pen: Pen) => solid(pen, path("M-16 -5Q0 -1 16 -5L11 5H-11Z"), BRASS, { depth: 2 });

/**
 * Link 0 is the cord with its bead, any other number the fringe. The cord ends at y 12 and the
 * fringe starts at 11, measured from the first bone, so the two still meet when they swing.
 */
const drawTassel = (pen: Pen, link: number) => {
  if (link === 0) {
    cord(pen, path("M0 -2V12"), [4, 2], "#f0c05c", INK);
    solid(pen, oval(0, 9, 4), "#58c3d6", { depth: 1.2 });
    return;
  }
  solid(pen, path("M-4 -3C-6 6 -7 14 -6 20L-2.4 17L0 21L2.4 17L6 20C7 14 6 6 4 -3Z"), "#c9402f", { depth: 1.8 });
};

const drawFlame = (pen: Pen) => {
  // Scales the points about the origin and not about the flame's middle. At 0.55 the tip comes
  // down from -20 to -11 and the foot from 7 to 3.85, so the pale core sits low in the flame.
  const flame = (scale: number) =>
    blob(
      [
        [0, 7 * scale],
        [-9 * scale, 1 * scale],
        [-6 * scale, -9 * scale],
        [1 * scale, -20 * scale],
        [4 * scale, -10 * scale],
        [9 * scale, 0],
      ],
      0.9,
    );
  spot(pen, 0, -4, 22, thin("#ff9a3c", 0.7));
  fill(pen, flame(1), ["#ffd76a", "#ff7a2c"]);
  fill(pen, flame(0.55), ["#ffffff", "#ffe58d"]);
};

const face =
  (lid: string, mouth: string, open: boolean, shut = false) =>
  (pen: Pen) => {
    // A shut eye is made of strokes alone, and the lid is not read in that case.
    if (shut) line(pen, path("M-4 -12L13 -4L-4 4M6 -4H18"), 3, INK);
    else {
      const eye = oval(7, -5, 12, 11);
      solid(pen, eye, "#fff8e6", { depth: 1.6, shadow: 0.16 });
      inside(pen, eye, () => {
        fill(pen, oval(10.4, -4.4, 6.4, 7.6), ["#4b2a8a", "#b06adf"]);
        fill(pen, oval(11, -4.6, 2.4, 5), INK);
        fill(pen, oval(7.6, -8, 2.1), "#ffffff");
        // The lid comes after the iris and pupil in order to cover their upper part, and the rim
        // is drawn later still, over the lid's cut edge.
        fill(pen, path(lid), "#c2412c");
      });
      line(pen, eye, 1.8, INK);
    }
    const lips = path(mouth);
    if (open) fill(pen, lips, ["#5b1420", "#b8342c"]);
    line(pen, lips, 2, INK);
    if (open) {
      // Tongue and teeth belong to the open mouth and follow its outline. The tongue hangs to y
      // 32, well below the angry mouth's edge at 24.
      solid(pen, path("M8 17C8 24 8 31 13 32C18 31 17 23 16 17Z"), "#ff8a9a", { depth: 1.4 });
      for (const x of [0, 18]) fill(pen, path(`M${x} 12.4L${x + 4} 12.4L${x + 2} 17Z`), "#ffffff");
    }
  };

/**
 * The lid's lower edge sets the mood: nearly level for calm, from -10 to -9, and falling from -14
 * to -5 towards the front for angry, which makes a scowl.
 */
const faces = {
  calm: face("M-8 -20H22V-9L-6 -10Z", "M0 13Q9 19 19 12", false),
  angry: face("M-8 -20H22V-5L-6 -14Z", "M-3 12Q10 9 22 12Q20 24 10 24Q0 23 -3 12Z", true),
  hurt: face("", "M2 16Q6 11 10 15Q14 11 18 15", false, true),
};

/**
 * The body bone stands 16 higher still, at -70, which leaves room for the tassel: its tip hangs at
 * about the root's line.
 */
const HOVER = -54;
/**
 * Leaves out flame.scaleX, which flicker sets for the clips that use it.
 */
const rest: BoneKeys[number] = {
  "body.x": 0,
  "body.y": 0,
  "body.rotation": 0,
  "body.scaleX": 1,
  "body.scaleY": 1,
  "flame.scaleY": 1,
};
/**
 * Keys are shares of the duration, so a flame in a long clip burns more slowly: for 2000 they fall
 * at 440, 960 and 1480. It starts at scale 1 and has no closing key of its own.
 */
const flicker = (duration: number): BoneKeys => ({
  0: { "flame.scaleY": 1, "flame.scaleX": 1 },
  [duration * 0.22]: { "flame.scaleY": 1.3, "flame.scaleX": 0.88 },
  [duration * 0.48]: { "flame.scaleY": 0.9, "flame.scaleX": 1.1 },
  [duration * 0.74]: { "flame.scaleY": 1.22, "flame.scaleX": 0.92 },
});
const wearing = (name: keyof typeof faces): Clip["pictures"] => ({ face: [[0, name]] });

/** Draws back for so long, and rams. */
const ram = (name: string, drawn: number): Clip =>
  clip(
    name,
    drawn + 440,
    over(flicker(drawn + 440), {
      0: rest,
      [drawn * 0.72]: {
        "body.x": -14,
        "body.rotation": -24,
        "body.scaleX": 1.1,
        "body.scaleY": 0.92,
        "flame.scaleY": 1.9,
      },
      [drawn]: { "body.x": -16, "body.rotation": -26 },
      [drawn + 80]: { "body.x": 32, "body.rotation": 26, "body.scaleX": 0.94, "body.scaleY": 1.08 },
      [drawn + 220]: { "body.x": 24, "body.rotation": 14 },
      [drawn + 440]: rest,
    }),
    {
      pictures: wearing("angry"),
      ...blow(name, { launch: drawn, hits: [drawn + 70], backswing: drawn + 240, area: [-10, 4, 92, 110] }),
    },
  );

/**
 * Drawing back for 360 gives a ram of 800 with the hit at 430 and the backswing at 600; for 700 it
 * is 1140, 770 and 940. The stroke forward takes 80 ms in both, so the longer one gives more
 * warning but is no slower. In die the flame shrinks to a tenth by 480, and the later fade names
 * the other six parts without it. Dormancy and wakeup begin in the same pose, with the body at 6
 * and the flame at 0.4, so they join smoothly.
 */
const clips: Clip[] = [
  clip(
    "idle",
    2000,
    over(flicker(2000), {
      0: { ...rest, "body.rotation": -2 },
      1000: { "body.y": -9, "body.rotation": 2, "body.scaleY": 1.02 },
    }),
    { loop: true, pictures: wearing("calm") },
  ),
  clip(
    "run",
    900,
    over(flicker(900), { 0: { ...rest, "body.rotation": 14 }, 450: { "body.y": -7, "body.rotation": 17 } }),
    { loop: true, wind: 170, pictures: wearing("calm") },
  ),
  clip(
    "behit",
    320,
    {
      0: rest,
      60: { "body.x": -13, "body.rotation": -22, "body.scaleX": 0.86 },
      190: { "body.x": -5, "body.rotation": 9, "body.scaleX": 1.05 },
      320: rest,
    },
    { pictures: wearing("hurt") },
  ),
  clip(
    "stun",
    1100,
    { 0: { ...rest, "body.rotation": -14 }, 550: { "body.rotation": 14, "body.y": 8 } },
    { loop: true, pictures: wearing("hurt") },
  ),
  clip("frozen", 1000, { 0: rest }, { loop: true, pictures: wearing("hurt") }),
  clip(
    "die",
    900,
    {
      0: rest,
      140: { "body.y": -16, "body.rotation": -24, "flame.scaleY": 1.7 },
      480: { "body.y": 16, "body.rotation": 68, "flame.scaleY": 0.1, "flame.scaleX": 0.1 },
      570: { "body.y": 10, "body.rotation": 74 },
      680: { "body.y": 16, "body.rotation": 84 },
      900: { "body.rotation": 86 },
    },
    {
      pictures: wearing("hurt"),
      alphas: fading(["paper", "face", "cap", "foot", "tassel1", "tassel2"], [700, 1], [900, 0.15]),
    },
  ),
  ram("attack_1", 360),
  // Of a great one, which reaches far: there is time to get away.
  ram("attack_3", 700),
  clip(
    "attack_2",
    950,
    over(flicker(950), {
      0: rest,
      380: { "body.y": -12, "body.scaleX": 1.2, "body.scaleY": 1.16, "body.rotation": -10, "flame.scaleY": 2.2 },
      470: { "body.scaleX": 1.24, "body.scaleY": 1.18 },
      560: { "body.scaleX": 0.86, "body.scaleY": 0.9, "body.x": -8, "body.rotation": 10, "flame.scaleY": 0.7 },
      950: rest,
    }),
    {
      pictures: {
        face: [
          [0, "calm"],
          [420, "angry"],
          [760, "calm"],
        ],
      },
      ...blow("attack_2", { launch: 500, hits: [540], backswing: 720, area: [-110, 0, 110, 130] }),
    },
  ),
  clip(
    "show_dormancy",
    2400,
    { 0: { ...rest, "body.y": 6, "flame.scaleY": 0.4 }, 1200: { "body.y": 2, "flame.scaleY": 0.5 } },
    { loop: true, pictures: wearing("calm") },
  ),
  clip(
    "show_wakeup",
    800,
    {
      0: { ...rest, "body.y": 6, "flame.scaleY": 0.4 },
      300: { "body.y": -22, "body.scaleX": 1.16, "body.scaleY": 1.12, "flame.scaleY": 2.2 },
      800: rest,
    },
    {
      pictures: {
        face: [
          [0, "calm"],
          [220, "angry"],
        ],
      },
      labels: [{ name: "wakeup_sound", time: 240 }],
    },
  ),
];

/**
 * Tassel2 hangs from tassel1, and its softer spring, 40 against 60, makes the fringe trail behind
 * the cord. The flame's bone is at -42 and its foot at about -35, so it rises from behind the cap.
 * Cap and foot are moved by 32 up and down, where they overlap the ends of the paper by 3 or 4 and
 * leave no gap.
 */
export const lanternImp: Figure = {
  width: 64,
  height: 90,
  blend: 80,
  bones: [
    { name: "root" },
    { name: "body", parent: "root", y: HOVER - 16 },
    { name: "flame", parent: "body", y: -42 },
    { name: "tassel1", parent: "body", y: 36 },
    { name: "tassel2", parent: "tassel1", y: 14 },
  ],
  springs: [
    { bone: "tassel1", stiffness: 60, damping: 4, weight: 0.4, drag: 2 },
    { bone: "tassel2", stiffness: 40, damping: 3.4, weight: 0.5, drag: 2.4 },
  ],
  parts: [
    part("tassel2", "tassel2", [-9, -6, 9, 25], (pen) => drawTassel(pen, 1)),
    part("tassel1", "tassel1", [-7, -5, 7, 16], (pen) => drawTassel(pen, 0)),
    part("flame", "flame", [-24, -30, 24, 20], drawFlame),
    part("paper", "body", [-38, -36, 38, 36], drawPaper),
    part("cap", "body", [-20, -56, 20, -22], (pen) => moved(pen, 0, -32, {}, () => drawCap(pen))),
    part("foot", "body", [-20, 24, 20, 42], (pen) => moved(pen, 0, 32, {}, () => drawFoot(pen))),
    { name: "face", bone: "body", box: [-12, -20, 28, 36], pictures: faces },
  ],
  marks: [{ name: "buff_VFX_pos", bone: "body" }],
  clips,
};
