/*
 * Paints a floating whale piece by piece, hangs the pieces on bones and sets out how they move.
 * The drawing functions work in local coordinates, and the figure at the end shifts some of them
 * so that they sit or turn where their bone needs it. The clips steer those bones by name and
 * choose the eye and the spray by picture name, so a renamed bone, part or mood has to change in
 * the clips and the figure together. The whale looks towards positive x: the tail lies at negative
 * x, and a bite throws the body forward.
 */
import type { Pen } from "../../art/paint/brush.ts";
import { fill, inside, line, spot, thin } from "../../art/paint/brush.ts";
import { solid } from "../../art/paint/figure.ts";
import { box, join, oval, path } from "../../art/paint/shapes.ts";
import { blow } from "../blow.ts";
import type { BoneKeys } from "../clip.ts";
import { clip } from "../clip.ts";
import type { Clip, Figure } from "../Figure.ts";
import { part } from "../Figure.ts";
import { reactions, trunk } from "./reactions.ts";

const BACK = "#46659b";
const BELLY = "#f0ead8";
const FOAM = "#e8f4f8";
const BRASS = "#e0a945";
const INK = "#1c2440";

// It swallows clouds, and now and then a harbour. The small temple on its back was built when it slept.

function drawTrunk(pen: Pen) {
  const trunkShape = path(
    "M-104 -2C-96 -40 -50 -66 14 -66C76 -66 118 -42 124 -8C126 12 112 28 84 36C30 48 -60 44 -104 -2Z",
  );
  solid(pen, trunkShape, BACK, { depth: 10 });
  // The belly patch reaches y 60 and runs past both ends of the trunk, so it counts on inside to
  // hold it to the outline. It has to follow solid, or the back colour would cover it.
  inside(pen, trunkShape, () => {
    fill(pen, path("M-110 4C-40 30 60 8 130 2V60H-110Z"), [BELLY, "#c9c2b4"]);
    // Six grooves spread towards the front: their starts lie 3 apart in y, their ends 5. The first
    // runs from (-60, 22) to (118, 12), the last from (-35, 37) to (118, 37).
    for (let i = 0; i < 6; i++) {
      line(
        pen,
        path(`M${-60 + i * 5} ${22 + i * 3}C0 ${34 + i * 3} 60 ${22 + i * 4} 118 ${12 + i * 5}`),
        1.6,
        thin("#8a8798", 0.6),
      );
    }
    for (const [x, y, size] of [
      [-30, -44, 7],
      [-12, -52, 4],
      [38, -48, 8],
      [56, -40, 4],
      [-58, -26, 5],
    ]) {
      fill(pen, oval(x, y, size, size * 0.7), thin("#a9c6e8", 0.55));
    }
    spot(pen, 20, -66, 60, thin("#bcd8f4", 0.6));
  });
}

/**
 * Takes the mood first and hands back a painter, so that the figure can build one picture for each
 * mood from the same code.
 */
const drawEye = (mood: "calm" | "angry" | "shut") => (pen: Pen) => {
  if (mood === "shut") {
    line(pen, path("M-10 -2Q0 6 10 -2"), 3.4, INK);
    return;
  }
  // White, iris, pupil and glint go from back to front; the brow comes last and is the stroke that
  // tells anger from calm, sloping down towards the snout.
  solid(pen, oval(0, 0, 10.5, 9.5), "#fff8e6", { depth: 2 });
  fill(pen, oval(2, 0.6, 6, 7), mood === "angry" ? ["#f0a030", "#c0392b"] : ["#4a7fb8", "#22304e"]);
  fill(pen, oval(2.6, 1, 2.6, 4.4), INK);
  fill(pen, oval(-1, -3, 2.2), "#ffffff");
  line(pen, path(mood === "angry" ? "M-13 -13L12 -5" : "M-12 -9Q0 -15 12 -9"), 5, INK);
};

function drawJaw(pen: Pen) {
  const jaw = path("M-46 -4C-20 10 20 8 48 -6C52 6 40 20 12 24C-16 27 -40 16 -46 -4Z");
  solid(pen, jaw, BELLY, { depth: 5 });
  inside(pen, jaw, () => {
    for (let i = 0; i < 4; i++)
      line(
        pen,
        path(`M-40 ${6 + i * 4}C-14 ${16 + i * 4} 20 ${14 + i * 4} 46 ${2 + i * 4}`),
        1.6,
        thin("#8a8798", 0.7),
      );
  });
}

function drawMouth(pen: Pen) {
  fill(pen, path("M-46 0C-20 -26 20 -32 48 -26L50 0C40 20 -20 26 -46 0Z"), ["#3a1530", "#8a2f4a"]);
  // Gives six teeth, at x -22, -11, 0, 11, 22 and 33; the next step is 44, which ends the loop.
  // They point upwards, from a base near y 12 to a tip at -1.
  for (let x = -22; x < 44; x += 11) fill(pen, path(`M${x} 12L${x + 9} 11L${x + 4} -1Z`), "#fff8e6");
}

/**
 * The root reaches 14 past the bone's origin into the body, so that a swing of the tail does not
 * open a gap there. The thin end is centred on y 3, where the fluke's bone is fixed.
 */
function drawTail(pen: Pen) {
  solid(pen, path("M14 -25C-10 -24 -40 -14 -62 -5C-64 2 -62 8 -58 11C-34 16 -6 22 14 22Z"), BACK, { depth: 6 });
}
function drawFluke(pen: Pen) {
  solid(
    pen,
    path("M10 -8C-10 -14 -26 -34 -54 -40C-50 -22 -44 -10 -30 0C-44 8 -50 20 -52 34C-28 30 -10 16 10 9Z"),
    BACK,
    {
      depth: 5,
    },
  );
}
function drawFin(pen: Pen) {
  solid(pen, path("M-14 -8C4 -12 18 -4 20 4C14 24 -6 42 -34 48C-34 30 -26 8 -14 -8Z"), "#3b568a", { depth: 5 });
}

function drawTemple(pen: Pen) {
  solid(pen, path("M-34 6C-30 -4 30 -4 36 6C20 14 -18 14 -34 6Z"), "#7fae5a", { depth: 3 });
  for (const x of [-16, 14]) solid(pen, box(x - 3, -28, 6, 30, 2), "#d8d2c0", { depth: 1.6 });
  solid(pen, path("M-27 -26C-16 -30 -8 -42 0 -50C8 -42 16 -30 27 -26C14 -22 -14 -22 -27 -26Z"), "#c9503c", {
    depth: 3,
  });
  solid(pen, oval(0, -52, 3.6), BRASS, { depth: 1 });
  // The glow goes down before the lamp, which would otherwise be washed over by it.
  spot(pen, 0, -10, 18, thin("#ffd27a", 0.9));
  solid(pen, oval(0, -12, 5, 6), "#e2593c", { depth: 1.4 });
}

function drawFoam(pen: Pen) {
  // Joined into one shape first, so that the shading follows the outer edge of the bank and not
  // the six ovals within it.
  const puffs = join(
    oval(-92, 0, 30, 18),
    oval(-56, -6, 34, 24),
    oval(-14, -3, 36, 22),
    oval(32, -7, 38, 25),
    oval(76, -2, 34, 20),
    oval(108, 4, 20, 12),
  ).simplify();
  solid(pen, puffs, FOAM, { depth: 6, shadow: 0.18, light: 0.8 });
  inside(pen, puffs, () => spot(pen, 0, 24, 120, thin("#6f8fd0", 0.4)));
}

const drawSpray = (pen: Pen) => {
  for (const [x, y, size] of [
    [0, -10, 12],
    [-9, -30, 15],
    [10, -36, 16],
    [-22, -48, 15],
    [22, -54, 15],
    [0, -58, 18],
  ]) {
    spot(pen, x, y, size, thin("#d9f6ff", 0.95), 0.35);
  }
};

/**
 * Zeros here are offsets from the places given in the bones below, where the jaw already sits at y
 * 14. A clip that ends on rest brings back just the channels listed here, so a newly moved one
 * belongs in this list too.
 */
const rest: BoneKeys[number] = {
  ...trunk,
  "jaw.rotation": 0,
  "jaw.y": 0,
  "tail.rotation": 0,
  "fluke.rotation": 0,
  "fin.rotation": 0,
  "foam.scaleX": 1,
  "foam.scaleY": 1,
};
/**
 * Sets the spray's track along with the eye, because attack_3 switches that part on and the other
 * clips must not leave it to chance.
 */
const wearing = (eye: string): Clip["pictures"] => ({ eye: [[0, eye]], spray: [[0, ""]] });

/**
 * Times inside a clip belong together: moving a key means moving its launch, hit and picture
 * times. In attack_1 the body goes from -42 at the launch, 780, to 62 at the hit, 900, and the jaw
 * shuts just after, by 960. The area of attack_2 begins at -210, behind the whale, while that of
 * attack_1 begins at 20, ahead of it. Reactions that bring no pictures of their own get the calm
 * eye. In attack_3 the spray has faded out by 1490, so its removal at 1500 is not seen as a jump.
 */
const clips: Clip[] = [
  clip(
    "idle",
    3200,
    {
      0: { ...rest, "tail.rotation": -4 },
      1600: { "body.y": -9, "tail.rotation": 8, "fluke.rotation": 12, "fin.rotation": 10, "foam.scaleX": 1.04 },
    },
    { loop: true, pictures: wearing("calm") },
  ),
  clip(
    "run",
    1100,
    {
      0: { ...rest, "body.rotation": 3, "tail.rotation": -14, "fluke.rotation": -18 },
      550: {
        "body.y": -9,
        "body.rotation": -2,
        "tail.rotation": 16,
        "fluke.rotation": 22,
        "fin.rotation": 22,
        "foam.scaleX": 1.08,
      },
    },
    { loop: true, pictures: wearing("calm") },
  ),
  ...reactions({ ease: 0.3, hurt: wearing("shut"), asleep: wearing("shut") }).map(
    (own): Clip => ({
      ...own,
      pictures: own.pictures ?? wearing("calm"),
    }),
  ),
  clip(
    "die",
    1800,
    {
      0: rest,
      300: { "body.y": -22, "body.rotation": -10, "jaw.rotation": 22 },
      900: { "body.y": 16, "body.rotation": 6, "tail.rotation": 20, "jaw.rotation": 4 },
      1050: { "body.y": 10 },
      1250: { "body.y": 15, "fluke.rotation": 20 },
    },
    { pictures: wearing("shut") },
  ),
  // The mouth opens, and stays open for a moment. That is the time to leave.
  clip(
    "attack_1",
    1600,
    {
      0: rest,
      420: { "body.x": -34, "body.rotation": -8, "jaw.rotation": 34, "jaw.y": 4, "tail.rotation": 14 },
      780: { "body.x": -42, "body.rotation": -9, "jaw.rotation": 40, "jaw.y": 5 },
      900: { "body.x": 62, "body.rotation": 5, "jaw.rotation": 36, "tail.rotation": -18 },
      960: { "jaw.rotation": 0, "jaw.y": 0 },
      1140: { "body.x": 52 },
      1600: rest,
    },
    {
      pictures: wearing("angry"),
      ...blow("attack_1", { launch: 780, hits: [900], backswing: 1160, area: [20, 0, 240, 140] }),
    },
  ),
  // Rises out of its cloud and falls back into it.
  clip(
    "attack_2",
    1900,
    {
      0: rest,
      300: { "body.y": 18, "foam.scaleY": 1.2 },
      700: { "body.y": -92, "body.rotation": -12, "tail.rotation": 24, "foam.scaleX": 0.8, "foam.scaleY": 0.8 },
      1000: { "body.y": -100, "body.rotation": -4, "tail.rotation": 6 },
      1110: { "body.y": 20, "body.rotation": 2, "tail.rotation": -14, "foam.scaleX": 1.4, "foam.scaleY": 1.5 },
      1330: { "body.y": 8, "foam.scaleX": 1.2, "foam.scaleY": 1 },
      1900: rest,
    },
    {
      pictures: wearing("angry"),
      ...blow("attack_2", { launch: 1000, hits: [1100], backswing: 1380, area: [-210, 0, 220, 70] }),
    },
  ),
  // Holds its breath, and blows out what it has swallowed.
  clip(
    "attack_3",
    1900,
    {
      0: rest,
      700: { "body.scaleX": 1.07, "body.scaleY": 1.1, "body.rotation": -3 },
      980: { "body.scaleX": 1.1, "body.scaleY": 1.14 },
      1080: { "body.scaleX": 0.97, "body.scaleY": 0.94, "body.y": 8 },
      1400: { "body.scaleX": 1, "body.scaleY": 1 },
      1900: rest,
    },
    {
      pictures: {
        eye: [[0, "shut"]],
        spray: [
          [0, ""],
          [1000, "plain"],
          [1500, ""],
        ],
      },
      alphas: {
        spray: [
          [1000, 1],
          [1490, 0],
        ],
      },
      labels: [
        { name: "launch", time: 1000 },
        { name: "backswing", time: 1500 },
      ],
    },
  ),
];

/**
 * The foam hangs from the root and not from the body, so the whale can rise by 100 in attack_2
 * while its cloud stays below. Boxes are measured from the part's bone and must hold the drawing
 * after its shift: the spray spans about y -142 to -64 within -152 to -56.
 */
export const cloudWhale: Figure = {
  width: 210,
  height: 160,
  blend: 120,
  bones: [
    { name: "root" },
    { name: "body", parent: "root", y: -82 },
    { name: "tail", parent: "body", x: -94, y: -4, rotation: 8 },
    { name: "fluke", parent: "tail", x: -58, y: 3, rotation: 10 },
    { name: "jaw", parent: "body", x: 30, y: 14, rotation: -5 },
    { name: "fin", parent: "body", x: 12, y: 22 },
    { name: "foam", parent: "root", y: -8 },
  ],
  parts: [
    part("fluke", "fluke", [-58, -44, 14, 38], drawFluke),
    part("tail", "tail", [-67, -29, 18, 26], drawTail),
    part("mouth", "jaw", [-8, -34, 100, 34], (pen) => {
      // Moves the back corner from x -46 to 0, onto the jaw's bone, so that the mouth swings open
      // from its hinge together with the jaw.
      pen.translate(46, -4);
      drawMouth(pen);
    }),
    part("jaw", "jaw", [-4, -10, 100, 30], (pen) => {
      pen.translate(46, 0);
      drawJaw(pen);
    }),
    part("temple", "body", [-64, -116, 14, -44], (pen) => {
      // Near x -22 the trunk's upper edge lies at about y -63, so this shift sinks the temple's
      // mound into the back.
      pen.translate(-24, -60);
      drawTemple(pen);
    }),
    part("trunk", "body", [-108, -70, 128, 48], drawTrunk),
    {
      name: "eye",
      bone: "body",
      box: [58, -36, 96, 2],
      pictures: Object.fromEntries(
        (["calm", "angry", "shut"] as const).map((mood) => [
          mood,
          (pen: Pen) => {
            pen.translate(78, -14);
            drawEye(mood)(pen);
          },
        ]),
      ),
    },
    part("spray", "body", [10, -152, 90, -56], (pen) => {
      pen.translate(48, -66);
      drawSpray(pen);
    }),
    part("fin", "fin", [-38, -14, 24, 52], drawFin),
    part("foam", "foam", [-126, -36, 132, 24], drawFoam),
  ],
  marks: [{ name: "buff_VFX_pos", bone: "body", y: -20 }],
  clips,
};
