/*
 * Assembles a veiled, masked spirit that carries a bell, and describes its movements. The veil is
 * drawn on the body bone, while mask, bell and two ribbons have bones of their own below it. Clips
 * key the body and the bell and pick a mask by name; the ribbons are left to springs, which answer
 * to the movement of the body. Shared reactions are mixed in among the clips written here, and are
 * told which mask to wear when hurt or asleep.
 */
import type { Pen } from "../../art/paint/brush.ts";
import { fill, inside, line, spot, thin } from "../../art/paint/brush.ts";
import { solid } from "../../art/paint/figure.ts";
import { oval, path } from "../../art/paint/shapes.ts";
import { blow } from "../blow.ts";
import type { BoneKeys } from "../clip.ts";
import { clip, fading } from "../clip.ts";
import type { Clip, Figure } from "../Figure.ts";
import { part } from "../Figure.ts";
import { reactions, trunk } from "./reactions.ts";

const VEIL = "#9fd4e6";
const DEEP = "#4d6fae";
const MASK = "#f7f1e2";
const BRASS = "#e0a945";
const INK = "#23264a";

// The last word that was said in an empty hall, still on its way. It wears a mask so that somebody may look back.

function drawVeil(pen: Pen) {
  const veil = path(
    "M0 -46C-26 -46 -34 -22 -34 0C-34 18 -42 30 -38 46L-27 37L-20 52L-9 39L0 55L10 39L21 52L27 37L38 45C42 30 34 18 34 0C34 -22 26 -46 0 -46Z",
  );
  // Lets the veil show a little of what lies behind it. The value stays on the pen until it is
  // changed, so it is put back to 1 below; without that, whatever the pen draws next would be
  // faint as well.
  pen.globalAlpha = 0.9;
  solid(pen, veil, VEIL, { depth: 6, shadow: 0.2, light: 0.7 });
  inside(pen, veil, () => {
    // Blends from no tint to 0.75 of the deep colour, so the veil darkens towards its hem. The
    // patch goes down to y 60, beyond the longest tatter at 55, and is held in by inside.
    fill(pen, path("M-50 18Q0 4 50 18V60H-50Z"), [thin(DEEP, 0), thin(DEEP, 0.75)]);
    line(pen, path("M-17 -6C-22 14 -20 30 -24 46M16 -8C22 14 18 32 24 46M0 12V50"), 1.8, thin(DEEP, 0.4));
    spot(pen, -12, -36, 20, thin("#ffffff", 0.8));
  });
  pen.globalAlpha = 1;
}

/**
 * Returns a painter for one expression. A lit eye is painted under the strokes given in eyes,
 * which then act as brows; without the glow those strokes are the closed or crossed eyes
 * themselves.
 */
const drawMask = (eyes: string, glow: boolean, mouth: string) => (pen: Pen) => {
  spot(pen, 6, 0, 32, thin(INK, 0.6), 0.3);
  const mask = path("M-15 -12C-14 -24 24 -25 27 -11C29 6 18 22 7 22C-5 22 -16 6 -15 -12Z");
  solid(pen, mask, MASK, { depth: 3 });
  line(pen, path("M19 -20L14 -12L18 -7"), 1.4, thin(INK, 0.7));
  fill(pen, oval(6, -15, 3), BRASS);
  for (const x of [-1, 15]) {
    if (glow) {
      spot(pen, x, -3, 9, thin("#7ff0ff", 0.9));
      fill(pen, oval(x, -3, 4.2, 5), INK);
      fill(pen, oval(x + 0.6, -3, 2, 2.6), "#bffcff");
    }
  }
  line(pen, path(eyes), 2.2, INK);
  const lips = path(mouth);
  // Filled and stroked in the same ink, so that a mouth as flat as the calm one still reads as a
  // clear line.
  fill(pen, lips, INK);
  line(pen, lips, 1.6, INK);
};

/**
 * Hangs from the origin, so turning the bone swings it like a bell on a handle. The clapper, down
 * to about y 19, shows below the rim at 14.
 */
function drawBell(pen: Pen) {
  line(pen, path("M0 -12V-4"), 3, INK);
  solid(pen, path("M-4 -6C-11 -4 -9 8 -14 14H14C9 8 11 -4 4 -6Z"), BRASS, { depth: 2.4 });
  solid(pen, oval(0, 16, 3.4), "#8f5c1f", { depth: 1 });
}

const drawRibbon = (pen: Pen) =>
  fill(pen, path("M-5 -2C-8 12 4 18 -3 34C4 28 9 18 6 8C5 2 6 0 5 -2Z"), [thin(VEIL, 0.95), thin(DEEP, 0.5)]);

const wearing = (name: string): Clip["pictures"] => ({ mask: [[0, name]] });
/**
 * Adds the bell's channels to the shared ones, because attack_2 lifts and swings it and relies on
 * its closing rest to put it back in place.
 */
const rest: BoneKeys[number] = { ...trunk, "bell.rotation": 0, "bell.x": 0, "bell.y": 0 };

/**
 * In attack_2 the bell swings from -50 at 800 to 30 at 900, and the hit at 890 falls at the end of
 * that stroke. Its area goes from -130 to 130, to both sides, while the sweep of attack_1 begins
 * at -10 and reaches 104 ahead. The fade in die lists all five parts and is over at 880, before
 * the clip ends.
 */
const clips: Clip[] = [
  clip(
    "idle",
    2400,
    { 0: { ...rest, "body.rotation": -2 }, 1200: { "body.y": -12, "body.rotation": 3, "bell.rotation": 10 } },
    { loop: true },
  ),
  clip(
    "run",
    1000,
    { 0: { ...rest, "body.rotation": 15 }, 500: { "body.y": -8, "body.rotation": 19, "body.scaleX": 0.96 } },
    { loop: true, wind: 190 },
  ),
  ...reactions({ hurt: wearing("hurt"), asleep: wearing("calm") }),
  clip(
    "die",
    900,
    {
      0: rest,
      160: { "body.scaleX": 0.8, "body.scaleY": 1.2, "body.y": -12 },
      700: { "body.scaleX": 1.5, "body.scaleY": 0.5, "body.y": 20 },
      900: { "body.scaleX": 1.7, "body.scaleY": 0.3 },
    },
    {
      pictures: wearing("hurt"),
      alphas: fading(["veil", "mask", "ribbonA", "ribbonB", "bell"], [340, 1], [880, 0]),
    },
  ),
  // Draws back, then sweeps through whoever stands there.
  clip(
    "attack_1",
    900,
    {
      0: rest,
      320: { "body.x": -22, "body.rotation": -22, "body.scaleY": 1.08 },
      420: { "body.x": -25, "body.rotation": -24 },
      510: { "body.x": 44, "body.rotation": 30, "body.scaleX": 1.14, "body.scaleY": 0.92 },
      660: { "body.x": 34, "body.rotation": 16 },
      900: rest,
    },
    {
      pictures: wearing("angry"),
      ...blow("attack_1", { launch: 420, hits: [500], backswing: 680, area: [-10, 4, 104, 112] }),
    },
  ),
  // Lifts the bell and swings it three times. On the third it rings.
  clip(
    "attack_2",
    1350,
    {
      0: rest,
      240: { "bell.y": -46, "bell.x": -16, "bell.rotation": 40, "body.y": -8 },
      430: { "bell.rotation": -40 },
      620: { "bell.rotation": 44, "body.y": -14 },
      800: { "bell.rotation": -50, "body.scaleX": 0.9, "body.scaleY": 1.08 },
      900: { "bell.rotation": 30, "body.scaleX": 1.2, "body.scaleY": 1.06 },
      1080: { "bell.rotation": -10, "body.scaleX": 1 },
      1350: rest,
    },
    {
      pictures: wearing("angry"),
      ...blow("attack_2", { launch: 820, hits: [890], backswing: 1080, area: [-130, 0, 130, 140] }),
    },
  ),
];

/**
 * With the body at -70 and the hem at 55, the veil ends 15 above the root's line, so it floats.
 * The ribbons share a drawing and a box under one name; keep them alike, or give them separate
 * names. Their springs differ slightly, 40 against 46 in stiffness, so that they do not swing in
 * step.
 */
export const echo: Figure = {
  width: 66,
  height: 98,
  blend: 90,
  bones: [
    { name: "root" },
    { name: "body", parent: "root", y: -70 },
    { name: "ribbonA", parent: "body", x: -20, y: 36 },
    { name: "ribbonB", parent: "body", x: 14, y: 38 },
    { name: "mask", parent: "body", x: 6, y: -16 },
    { name: "bell", parent: "body", x: 36, y: 10 },
  ],
  springs: [
    { bone: "ribbonA", stiffness: 40, damping: 3.4, weight: 0.3, drag: 2.6 },
    { bone: "ribbonB", stiffness: 46, damping: 3.6, weight: 0.3, drag: 2.4 },
  ],
  parts: [
    part("ribbonA", "ribbonA", [-12, -5, 12, 37], drawRibbon, { sharedAs: "ribbon" }),
    part("ribbonB", "ribbonB", [-12, -5, 12, 37], drawRibbon, { sharedAs: "ribbon" }),
    part("veil", "body", [-45, -50, 45, 58], drawVeil),
    {
      name: "mask",
      bone: "mask",
      box: [-28, -34, 40, 34],
      pictures: {
        calm: drawMask("M-5 -3Q-1 1 3 -3M11 -3Q15 1 19 -3", false, "M4 11Q7 13 10 11Q7 15 4 11Z"),
        angry: drawMask("M-6 -11L4 -7M11 -7L21 -11", true, "M2 10Q7 6 12 10Q13 17 7 17Q1 17 2 10Z"),
        hurt: drawMask("M-5 -6L3 0M3 -6L-5 0M11 -6L19 0M19 -6L11 0", false, "M3 12Q7 9 11 12Q7 14 3 12Z"),
      },
    },
    part("bell", "bell", [-17, -15, 17, 22], drawBell),
  ],
  marks: [{ name: "buff_VFX_pos", bone: "body" }],
  clips,
};
