/*
 * Draws a teapot on three legs that fires from its spout. The trunk's reactions to blows, falls
 * and sleep come from reactions() with its default values, so lid and spout get no poses of their
 * own there. The other clips are keyed here and play lid, spout and legs against the body. Eyes
 * and steam change through picture tracks, and the steam also fades through an alpha track during
 * the attack.
 */
import type { Pen } from "../../art/paint/brush.ts";
import { fill, inside, line, spot, thin } from "../../art/paint/brush.ts";
import { cord, solid } from "../../art/paint/figure.ts";
import { box, oval, path } from "../../art/paint/shapes.ts";
import { clip } from "../clip.ts";
import type { Clip, Figure } from "../Figure.ts";
import { part } from "../Figure.ts";
import { reactions, trunk } from "./reactions.ts";

const CHINA = "#edf2ef";
const BLUE = "#3d6fb5";
const BRASS = "#d99a3e";
const INK = "#22304e";

// Somebody once told a teapot to guard the house. It still does, with whatever boils in it.

function drawPot(pen: Pen) {
  // The handle goes first: both its ends lie at about x -25, inside the belly, which then covers
  // them. Drawn later, they would show on the china.
  cord(pen, path("M-25 -38C-52 -46 -56 -8 -26 -12"), [10, 6.4], [CHINA, "#b4c4d6"], INK);
  const belly = path("M-33 -22C-34 -44 -18 -54 2 -54C23 -54 36 -43 35 -22C34 -4 20 3 1 3C-19 3 -32 -5 -33 -22Z");
  solid(pen, belly, CHINA, { depth: 6, shadow: 0.24 });
  // The blue bands start and end beyond the belly, from -36 to 40 for the lower one, and are
  // trimmed to its curve here.
  inside(pen, belly, () => {
    line(pen, path("M-36 -6C-14 2 20 2 40 -7"), 4, BLUE);
    line(pen, path("M-34 -46C-14 -40 18 -40 38 -47"), 2.4, BLUE);
    line(
      pen,
      path("M-27 -16C-31 -24 -20 -30 -16 -23C-12 -30 -2 -24 -6 -16M-20 -17C-20 -21 -14 -21 -14 -17M-27 -12H-7"),
      2.2,
      thin(BLUE, 0.85),
    );
    spot(pen, -12, -44, 17, thin("#ffffff", 0.95));
  });
}

/**
 * Takes the lids as a path and gives back a painter. Shut and sleeping eyes pass false for the
 * pupils, so nothing but the lid strokes remains; the sharp look draws pupils, then their
 * highlights, then the lids on top.
 */
const drawEyes =
  (lids: string, pupils = true) =>
  (pen: Pen) => {
    for (const x of [7, 23]) if (pupils) fill(pen, oval(x, -25, 3.6, 5.6), INK);
    for (const x of [7, 23]) if (pupils) fill(pen, oval(x - 1, -27.4, 1.3, 1.6), "#ffffff");
    line(pen, path(lids), 2.8, INK);
  };

function drawSpout(pen: Pen) {
  solid(pen, path("M-10 10C4 10 12 2 16 -8L34 -23L44 -12L28 4C22 16 8 24 -8 22Z"), CHINA, { depth: 3 });
  line(pen, path("M4 12C12 8 18 0 22 -9"), 2.4, thin(BLUE, 0.8));
  solid(pen, path("M29 -27L36 -33L52 -15L45 -9Z"), BRASS, { depth: 2 });
  fill(pen, path("M37.6 -31.6L50.6 -16.8L52.6 -19C50 -26 45 -31 39.6 -33.4Z"), "#2b1a20");
}

function drawLid(pen: Pen) {
  solid(pen, path("M-19 3C-18 -7 -8 -11 0 -11C9 -11 18 -7 19 3Q0 8 -19 3Z"), CHINA, { depth: 3 });
  line(pen, path("M-16 -1Q0 4 16 -1"), 2.2, BLUE);
  solid(pen, oval(0, -14, 5), BRASS, { depth: 1.4 });
}

/**
 * The foot ends at y 17, so the leg bones at -17 stand level with the root. legB sits 2 higher, at
 * -19.
 */
function drawLeg(pen: Pen) {
  solid(pen, path("M-5 -6H5L7 6L3 12H10V17H-6V12L-3 6Z"), BRASS, { depth: 1.8 });
  fill(pen, box(-4, -4, 8, 2, 1), thin("#fff0c8", 0.8));
}

/**
 * Three puffs beyond the muzzle, smaller and fainter the further out they are: the first reaches x
 * 71, the last 87. They are drawn in the spout's coordinates, so the cloud turns and recoils with
 * it.
 */
const drawSteam = (pen: Pen) => {
  for (const [x, y, size, alpha] of [
    [54, -30, 17, 0.9],
    [68, -40, 13, 0.8],
    [78, -36, 9, 0.6],
  ]) {
    spot(pen, x, y, size, thin("#ffffff", alpha), 0.3);
  }
};

const rest = { ...trunk, "lid.y": 0, "lid.rotation": 0, "spout.rotation": 0, "spout.x": 0, "spout.scaleX": 1 };
/**
 * Rest leaves the legs out, and run turns them. The death starts from zero here, so that legA and
 * legC have a known place to kick out from at 480.
 */
const still = { "legA.rotation": 0, "legB.rotation": 0, "legC.rotation": 0 };
/**
 * The steam track has to be repeated here and in the sleeping set. The map over reactions()
 * spreads a clip over a default, so pictures of its own replace the default object whole instead
 * of merging with it.
 */
const shut: Clip["pictures"] = { eyes: [[0, "shut"]], steam: [[0, ""]] };
const asleep: Clip["pictures"] = { eyes: [[0, "asleep"]], steam: [[0, ""]] };

/**
 * The shot in attack_1 hangs on 680: the launch label, the "plain" steam and its full alpha share
 * that time, between the keys at 660 and 730 where the body jerks back from -6 to -17. The alpha
 * reaches 0 at 970, 10 ms before the steam picture changes, so the cloud has faded before it is
 * swapped. Move these together.
 */
const clips: Clip[] = [
  clip(
    "idle",
    1800,
    {
      0: rest,
      500: { "lid.y": 0 },
      600: { "lid.y": -4, "lid.rotation": 5 },
      700: { "lid.y": 0 },
      900: { "body.y": 2 },
    },
    { loop: true, pictures: { steam: [[0, ""]] } },
  ),
  clip(
    "run",
    420,
    {
      0: { ...rest, "body.rotation": 3, "legA.rotation": -22, "legB.rotation": 22, "legC.rotation": -18 },
      105: { "body.y": -4, "lid.y": -3 },
      210: { "body.y": 0, "lid.y": 0, "legA.rotation": 22, "legB.rotation": -22, "legC.rotation": 18 },
      315: { "body.y": -4, "lid.y": -4 },
    },
    { loop: true, pictures: { steam: [[0, ""]] } },
  ),
  ...reactions({ hurt: shut, asleep }).map((own) => ({ pictures: { steam: [[0, ""]] }, ...own }) as Clip),
  clip(
    "die",
    900,
    {
      0: { ...rest, ...still },
      140: { "body.y": -16, "body.rotation": -14, "lid.y": -44, "lid.rotation": 60 },
      400: { "body.y": 14, "body.rotation": 24, "lid.y": -4, "lid.x": -44, "lid.rotation": 200 },
      480: { "body.y": 9, "legA.rotation": 50, "legC.rotation": -60 },
      600: { "body.y": 14, "lid.y": 18, "lid.x": -52 },
    },
    { pictures: shut },
  ),
  // It boils, the lid dances, the spout comes up, and then it fires.
  clip(
    "attack_1",
    1250,
    {
      0: rest,
      120: { "lid.y": -5, "lid.rotation": 8 },
      220: { "lid.y": 0, "lid.rotation": -6 },
      320: { "lid.y": -7, "lid.rotation": 8, "spout.rotation": 20 },
      420: { "lid.y": 0, "body.scaleX": 1.07, "body.scaleY": 0.95 },
      540: {
        "lid.y": -9,
        "lid.rotation": -9,
        "body.scaleX": 1.1,
        "body.scaleY": 0.93,
        "body.x": -4,
        "spout.rotation": 26,
      },
      660: { "lid.y": 0, "lid.rotation": 0, "body.x": -6 },
      730: {
        "body.x": -17,
        "body.scaleX": 0.94,
        "body.scaleY": 1.06,
        "spout.x": -7,
        "body.rotation": -9,
        "lid.y": -13,
      },
      900: { "body.x": -10, "body.rotation": -3, "lid.y": 0 },
      1250: rest,
    },
    {
      pictures: {
        steam: [
          [0, ""],
          [680, "plain"],
          [980, ""],
        ],
      },
      alphas: {
        steam: [
          [680, 1],
          [970, 0],
        ],
      },
      labels: [
        { name: "launch", time: 680 },
        { name: "backswing", time: 960 },
      ],
    },
  ),
];

/**
 * Offsets in the clips add to the places given here: the spout already sits at 6 degrees, so a
 * spout.rotation of 26 raises it to 32. Lid and spout are listed before the pot, whose belly hides
 * their joints: the spout's root reaches back to x 26 - 10 = 16, well inside the china.
 */
export const teapotGunner: Figure = {
  width: 78,
  height: 80,
  blend: 70,
  bones: [
    { name: "root" },
    { name: "legB", parent: "root", x: 4, y: -19 },
    { name: "legA", parent: "root", x: 22, y: -17 },
    { name: "legC", parent: "root", x: -18, y: -17 },
    { name: "body", parent: "root", y: -18 },
    { name: "spout", parent: "body", x: 26, y: -24, rotation: 6 },
    { name: "lid", parent: "body", x: 1, y: -53 },
  ],
  parts: [
    part("legB", "legB", [-9, -9, 13, 20], drawLeg, { sharedAs: "leg" }),
    part("lid", "lid", [-22, -22, 22, 9], drawLid),
    part("spout", "spout", [-13, -36, 56, 26], drawSpout),
    part("pot", "body", [-56, -58, 39, 6], drawPot),
    {
      name: "eyes",
      bone: "body",
      box: [-4, -42, 34, -12],
      pictures: {
        sharp: drawEyes("M1 -34L12 -31M18 -31L29 -35"),
        shut: drawEyes("M1 -29L11 -25L1 -21M30 -29L20 -25L30 -21", false),
        asleep: drawEyes("M2 -24Q7 -20 12 -24M18 -24Q23 -20 28 -24", false),
      },
    },
    part("legA", "legA", [-9, -9, 13, 20], drawLeg, { sharedAs: "leg" }),
    part("legC", "legC", [-9, -9, 13, 20], drawLeg, { sharedAs: "leg" }),
    part("steam", "spout", [34, -56, 92, -10], drawSteam),
  ],
  marks: [{ name: "buff_VFX_pos", bone: "body", y: -28 }],
  clips,
};
