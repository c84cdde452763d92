/*
 * Draws a wound-up toy frog from vector shapes and moves it by one idea: a coil that stretches and
 * leans, with the head kept on its top. Most poses come from spring(), which works out the head's
 * offset from the coil's share and lean, so the two stay joined in a key. The clips set such poses
 * along a time line, while picture tracks swap the face. The exported figure ties painters to
 * bones and carries the clips.
 */
import type { Pen } from "../../art/paint/brush.ts";
import { fill, inside, line, spot, thin } from "../../art/paint/brush.ts";
import { solid } from "../../art/paint/figure.ts";
import { oval, path, star } from "../../art/paint/shapes.ts";
import { blow } from "../blow.ts";
import type { BoneKeys } from "../clip.ts";
import { clip } from "../clip.ts";
import type { Clip, Figure } from "../Figure.ts";
import { part } from "../Figure.ts";

const SKIN = "#74b86a";
const BELLY = "#f0e3a8";
const STEEL = "#a9bcc4";
const BRASS = "#d99a3e";
const INK = "#20301f";

// A toy frog whose spring has been wound for three hundred years. It can't hold still.

/** Height of the spring at rest. */
const COIL = 34;

/** The spring pressed or drawn out, with the head on top of it. */
const spring = (share: number, lean = 0): BoneKeys[number] => ({
  "coil.scaleY": share,
  "coil.rotation": lean,
  "head.x": Math.sin((lean * Math.PI) / 180) * COIL * share,
  "head.y": COIL - Math.cos((lean * Math.PI) / 180) * COIL * share,
  "head.rotation": lean * 0.9,
});

/**
 * The turns start at y -3, -12, -21 and -30, and the last one ends at -34, the height in COIL.
 * spring() sets the head by COIL, so other turns or spacing need a new COIL too, or the head
 * floats off the wire or sinks into it.
 */
function drawCoil(pen: Pen) {
  for (let i = 0; i < 4; i++) {
    const y = -3 - i * 9;
    // The wide dark stroke goes first and leaves 1.3 of ink on either side of the steel; the other
    // way round it would cover the metal.
    line(pen, path(`M-14 ${y}C-17 ${y - 5} 16 ${y - 9} 14 ${y - 4}`), 6, INK);
    line(pen, path(`M-14 ${y}C-17 ${y - 5} 16 ${y - 9} 14 ${y - 4}`), 3.4, ["#ffffff", STEEL, "#5d7480"]);
  }
}

function drawBase(pen: Pen) {
  solid(pen, path("M-25 0C-27 -8 -16 -12 0 -12C16 -12 27 -8 25 0Z"), BRASS, { depth: 3 });
  fill(pen, star(0, -5, 8, 5.6, 8), "#7a4b16");
  for (const x of [-17, 17]) fill(pen, oval(x, -4, 2.4), ["#fff0bd", "#8f5c1f"]);
}

function drawHead(pen: Pen) {
  for (const x of [-13, 15]) solid(pen, oval(x, -33, 11.5, 12), SKIN, { depth: 3 });
  const head = path("M-35 -10C-36 -28 -18 -34 1 -34C22 -34 38 -27 37 -10C35 4 18 8 1 8C-17 8 -33 3 -35 -10Z");
  solid(pen, head, SKIN, { depth: 5 });
  // The belly is drawn wider than the skull and down to 12, where the skull ends at 8. Clipping
  // trims it to the outline.
  inside(pen, head, () => {
    fill(pen, path("M-38 -5C-20 4 22 4 40 -6V12H-38Z"), [BELLY, "#d3b96f"]);
    for (const [x, y, size] of [
      [-25, -19, 4],
      [-17, -26, 2.6],
      [28, -22, 3.2],
    ]) {
      fill(pen, oval(x, y, size), thin("#3f7f45", 0.7));
    }
    spot(pen, -8, -32, 15, thin("#ffffff", 0.5));
  });
}

const drawFace =
  (mouth: string, open: boolean, eyes: "sly" | "dazed" | "shut" = "sly") =>
  (pen: Pen) => {
    for (const x of [-11, 18]) {
      solid(pen, oval(x, -34, 7.6), "#fdf6df", { depth: 1.4, edge: 1.2 });
      if (eyes === "shut") fill(pen, oval(x, -34, 7.6), ["#8cc97e", "#5f9f58"]);
      // The else branches hang on this test, not on the one above. So shut eyes get the green lid
      // and then an arc, dazed ones a cross, and sly ones a flat bar.
      if (eyes === "shut") line(pen, path(`M${x - 6} -32Q${x} -28 ${x + 6} -32`), 2.2, INK);
      else if (eyes === "dazed") line(pen, path(`M${x - 4} -38L${x + 4} -30M${x + 4} -38L${x - 4} -30`), 2.4, INK);
      else fill(pen, path(`M${x - 4} -35H${x + 7}V-32H${x - 4}Z`), INK);
    }
    const lips = path(mouth);
    if (open) fill(pen, lips, ["#7a2030", "#d9606a"]);
    line(pen, lips, 2.6, INK);
  };

const calm: Clip["pictures"] = { face: [[0, "calm"]] };
const dazed: Clip["pictures"] = { face: [[0, "dazed"]] };
const asleep: Clip["pictures"] = { face: [[0, "asleep"]] };
/**
 * spring(1) gives offsets of zero, as head.y is 34 - 34. A key that spreads both puts rest first,
 * because the later spread wins: with spring(0.4) head.y becomes 34 - 13.6 = 20.4, and in the
 * other order it would fall back to 0.
 */
const rest: BoneKeys[number] = { ...spring(1), "base.y": 0, "base.x": 0, "base.rotation": 0 };

/**
 * In attack_1 the head goes from x -5 at 430 to x 64 at 500: sin(64°) * 34 * 2.1 is about 64. The
 * mouth opens at the launch time, 430, and the hit sits on the key of full stretch, 500, so these
 * times move together.
 */
const clips: Clip[] = [
  clip("idle", 900, { 0: rest, 220: spring(0.86, 3), 450: spring(1.04), 680: spring(0.9, -3) }, { loop: true }),
  clip(
    "run",
    560,
    {
      0: { ...spring(0.55, 6), "base.y": 0, "base.rotation": 0 },
      130: { ...spring(1.35, 10), "base.y": -6 },
      300: { ...spring(0.95, 4), "base.y": -34, "base.rotation": -12 },
      450: { ...spring(1.15, 2), "base.y": -12, "base.rotation": 4 },
    },
    { loop: true },
  ),
  clip("jump_1", 380, {
    0: { ...rest, ...spring(0.4) },
    110: { ...spring(1.7) },
    380: { ...spring(1), "base.rotation": -10 },
  }),
  clip("pre_fall", 160, { 0: rest, 160: spring(1.2) }),
  clip("fall", 300, { 0: spring(1.25), 150: spring(1.35) }, { loop: true }),
  clip("landing", 360, { 0: { ...rest, ...spring(0.35) }, 150: spring(1.25), 250: spring(0.9), 360: rest }),
  clip("behit", 320, { 0: rest, 60: spring(0.9, -34), 170: spring(1, 18), 320: rest }, { pictures: dazed }),
  clip("stun", 1000, { 0: { ...rest, ...spring(0.9, -16) }, 500: spring(0.9, 16) }, { loop: true, pictures: dazed }),
  clip("frozen", 1000, { 0: rest }, { loop: true, pictures: dazed }),
  clip(
    "die",
    900,
    {
      0: rest,
      130: { ...spring(2.1, -10), "base.y": -10 },
      330: { ...spring(0.8, 60), "base.y": 0 },
      450: spring(1.1, 84),
      560: spring(0.9, 78),
      900: spring(0.95, 82),
    },
    { pictures: dazed },
  ),
  // Winds itself down to the ground, and its head comes flying.
  clip(
    "attack_1",
    900,
    {
      0: rest,
      330: { ...spring(0.4, -24), "base.rotation": -4 },
      430: spring(0.36, -26),
      500: { ...spring(2.1, 64), "base.rotation": 6 },
      600: spring(1.7, 60),
      900: { ...rest },
    },
    {
      pictures: {
        face: [
          [0, "calm"],
          [430, "open"],
          [680, "calm"],
        ],
      },
      ...blow("attack_1", { launch: 430, hits: [500], backswing: 660, area: [0, 0, 112, 84] }),
    },
  ),
  clip("show_dormancy", 2600, { 0: { ...rest, ...spring(0.4) }, 1300: spring(0.44) }, { loop: true, pictures: asleep }),
  clip(
    "show_wakeup",
    800,
    {
      0: { ...rest, ...spring(0.4) },
      200: { ...spring(1.9), "base.y": -16 },
      420: { ...spring(0.6), "base.y": 0 },
      800: rest,
    },
    { pictures: calm, labels: [{ name: "wakeup_sound", time: 180 }] },
  ),
];

/**
 * Coil and head both hang on the base. Were the head a child of the coil, coil.scaleY would squash
 * it as well; that is why spring() has to carry it along.
 */
export const springFrog: Figure = {
  width: 68,
  height: 88,
  blend: 60,
  bones: [
    { name: "root" },
    { name: "base", parent: "root" },
    { name: "coil", parent: "base", y: -9 },
    { name: "head", parent: "base", y: -9 - COIL },
  ],
  parts: [
    part("coil", "coil", [-20, -42, 20, 4], drawCoil),
    part("base", "base", [-29, -15, 29, 4], drawBase),
    part("skull", "head", [-40, -49, 41, 12], drawHead),
    {
      name: "face",
      bone: "head",
      box: [-28, -46, 36, 8],
      pictures: {
        calm: drawFace("M-20 -10C-6 -3 16 -3 31 -12", false),
        open: drawFace("M-18 -14C-4 -18 18 -18 30 -14C30 2 18 6 6 6C-8 6 -18 0 -18 -14Z", true),
        dazed: drawFace("M-14 -8C-6 -14 0 -3 8 -8C14 -13 20 -4 26 -9", false, "dazed"),
        asleep: drawFace("M-8 -8Q4 -3 16 -9", false, "shut"),
      },
    },
  ],
  marks: [{ name: "buff_VFX_pos", bone: "head", y: -12 }],
  clips,
};
