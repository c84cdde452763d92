/*
 * Builds an airship and derives two more from it: a large one with the same clips, and a falling
 * one with a clip of its own. Balloon, boat and pennant hang from `hull`, so a movement of that
 * bone carries the whole ship, while each can still lag or flutter by itself. `swaying` gives the
 * slow movement for a clip's length. `over` adds either the turning blades or the flapping of a
 * torn ship.
 */
import type { Pen } from "../../art/paint/brush.ts";
import { fill, inside, line, spot, thin } from "../../art/paint/brush.ts";
import { cord, solid } from "../../art/paint/figure.ts";
import { box, oval, path } from "../../art/paint/shapes.ts";
import type { BoneKeys } from "../clip.ts";
import { clip, over } from "../clip.ts";
import type { Figure } from "../Figure.ts";
import { part } from "../Figure.ts";

const SILK = "#d9573f";
const CREAM = "#f4e2c0";
const WOOD = "#9a5f36";
const BRASS = "#e0a945";

// The player's ship: a boat that hangs below a balloon of silk. It looks to the right.

function drawBalloon(pen: Pen) {
  const silk = path("M-92 -4C-88 -44 -34 -56 14 -52C62 -48 92 -26 96 0C92 26 62 46 14 48C-34 50 -88 40 -92 -4Z");
  solid(pen, silk, SILK, { depth: 7, light: 0.7 });
  inside(pen, silk, () => {
    // The band runs from -100 to 100, past both ends of the silk, and is cut to the outline by the
    // clipping.
    fill(pen, path("M-100 -14C-40 -24 40 -24 100 -10V10C40 22 -40 22 -100 12Z"), [CREAM, "#d9b98a"]);
    for (const x of [-54, -14, 28, 64]) {
      // Both control points lie 12 to the right, which makes a seam bulge by 9 at its middle.
      line(pen, path(`M${x} -60C${x + 12} -24 ${x + 12} 24 ${x} 60`), 1.6, thin("#5b1c1c", 0.45));
    }
    // Light and shade go over the band and the seams, so they tint all of them as one round body.
    spot(pen, 10, -44, 46, thin("#ffffff", 0.5));
    spot(pen, 0, 56, 60, thin("#3b1530", 0.4));
  });
  fill(pen, oval(18, 0, 11), BRASS);
  fill(pen, path("M18 -8L21 -2L26 0L21 2L18 8L15 2L10 0L15 -2Z"), CREAM);
}

/**
 * The front edge, 22 ahead of the joint, lies under the balloon, which is painted later. That
 * overlap keeps a gap from opening while the fin swings.
 */
const drawFin = (pen: Pen) => {
  solid(pen, path("M22 -3L-22 -34C-28 -16 -28 14 -22 32L22 7Z"), CREAM, { depth: 3 });
  for (const y of [-16, 0, 15]) line(pen, path(`M18 2L-22 ${y}`), 1.4, thin("#8a5a2a", 0.6));
};

function drawBoat(pen: Pen) {
  // Where each rope starts at the boat, and where it ends up at the balloon. The hull is painted
  // over the lower ends, and the balloon covers the upper ones. The ropes belong to the boat, so
  // they tilt with it.
  for (const [from, to] of [
    [-44, -58],
    [-14, -20],
    [18, 26],
    [46, 62],
  ]) {
    line(pen, path(`M${from} -26L${to} -64`), 2.4, "#4b2e1f");
  }
  const hull = path("M-62 -30C-54 -2 -36 6 0 6C34 6 56 -4 70 -36C48 -26 -40 -26 -62 -30Z");
  solid(pen, hull, WOOD, { depth: 5 });
  inside(pen, hull, () => {
    for (const y of [-16, -6]) line(pen, path(`M-70 ${y}Q0 ${y + 10} 80 ${y - 6}`), 1.6, thin("#3b1f10", 0.5));
  });
  cord(pen, path("M-64 -30C-38 -25 46 -25 72 -37"), [7, 4], ["#f0c05c", "#a8702a"], "#5b3810");
  for (const x of [-30, -6, 18]) {
    fill(pen, oval(x, -12, 5.4), "#3b1f10");
    fill(pen, oval(x, -12, 3.8), "#ffe08a");
  }
}

/**
 * The cabin stands behind the rim of the boat, which is painted after it and hides its lower edge.
 */
const drawCabin = (pen: Pen) => {
  solid(pen, box(-18, -22, 34, 24, 3), "#c98f56", { depth: 3 });
  fill(pen, box(-10, -17, 9, 10, 2), "#bfeaf0");
  fill(pen, box(3, -17, 9, 10, 2), "#bfeaf0");
  solid(pen, path("M-23 -20Q0 -36 21 -20Z"), "#3f8f96", { depth: 2 });
};

/**
 * The glass has its middle 8 below the joint, and the light of the part "shine" is set to the same
 * 8.
 */
const drawLamp = (pen: Pen) => {
  line(pen, path("M0 -10V0"), 2, "#4b2e1f");
  solid(pen, oval(0, 8, 7, 9), "#ffbe52", { depth: 2, light: 0.7 });
};

/**
 * The blades lie evenly above and below the hub at 0, so scaling y shortens both alike.
 */
const drawBlades = (pen: Pen) => {
  solid(pen, oval(0, -15, 4.6, 15), BRASS, { depth: 2 });
  solid(pen, oval(0, 15, 4.6, 15), BRASS, { depth: 2 });
  solid(pen, oval(0, 0, 4.4), "#7a4a2a", { depth: 1 });
};

/**
 * The mast stands on x 0 and the cloth flies to the left, so scaleX stretches the cloth and leaves
 * the mast in place.
 */
const drawPennant = (pen: Pen) => {
  line(pen, path("M0 2V-26"), 2.4, "#4b2e1f");
  solid(pen, path("M0 -26C-12 -30 -20 -20 -34 -24L-26 -17L-34 -10C-20 -8 -12 -16 0 -12Z"), "#58c3d6", { depth: 2 });
};

/** The blades seen from the side: they grow and shrink as they turn. */
function turning(duration: number, turn: number): BoneKeys {
  // A full blade at the start of each turn and a narrow one halfway: 3000 and 750 give 1 at 0,
  // 0.15 at 375, 1 at 750 and so on, to 0.15 at 2625. `turn` has to be above 0, or the loop
  // doesn't end, and should divide `duration`, or the last key may fall beyond the clip.
  const keys: BoneKeys = {};
  for (let time = 0; time < duration; time += turn) {
    keys[time] = { "blades.scaleY": 1 };
    keys[time + turn / 2] = { "blades.scaleY": 0.15 };
  }
  return keys;
}

/**
 * The hull rises by `lift` until halfway and leans by `tilt` throughout, plus one degree at the
 * top. The boat swings from -lag to lag, and the lamp the other way and three times as far: a lag
 * of 1.6 gives it 4.8 degrees. The quarter keys stir the pennant alone.
 */
const swaying = (duration: number, { lift, tilt, lag }: { lift: number; tilt: number; lag: number }): BoneKeys => ({
  0: { "hull.y": 0, "hull.rotation": tilt, "boat.rotation": -lag, "lamp.rotation": lag * 3, "pennant.scaleX": 1 },
  [duration / 4]: { "pennant.scaleX": 0.86 },
  [duration / 2]: { "hull.y": -lift, "hull.rotation": tilt + 1, "boat.rotation": lag, "lamp.rotation": -lag * 3 },
  [(duration * 3) / 4]: { "pennant.scaleX": 0.9 },
});

/**
 * Made for the 760 ms of "fall": the last key, at 520, leaves 240 to get back to the first. Only
 * `pennant.scaleX` at 0 is also set by `swaying`. The balloon stays between 0.72 and 0.82 of its
 * height and so looks slack.
 */
const torn: BoneKeys = {
  0: { "fin.rotation": -30, "balloon.rotation": 5, "balloon.scaleY": 0.8, "pennant.scaleX": 1.2 },
  230: { "fin.rotation": 16, "balloon.rotation": -4, "balloon.scaleY": 0.72 },
  520: { "fin.rotation": -22, "balloon.rotation": 7, "balloon.scaleY": 0.82, "pennant.scaleX": 0.8 },
};

/**
 * The keel hangs just above the zero point: -70 for the hull, 60 for the boat and 6 for its lowest
 * edge make -4. The order of the parts runs from back to front, with the pennant first, so that
 * the balloon hides the foot of its mast.
 */
export const kite: Figure = {
  width: 180,
  height: 160,
  blend: 320,
  bones: [
    { name: "root" },
    { name: "hull", parent: "root", y: -70 },
    { name: "boat", parent: "hull", y: 60 },
    { name: "balloon", parent: "hull", y: -36 },
    { name: "fin", parent: "balloon", x: -84 },
    { name: "blades", parent: "boat", x: -72, y: -14 },
    { name: "cabin", parent: "boat", x: -24, y: -28 },
    { name: "lamp", parent: "boat", x: 70, y: -28 },
    { name: "pennant", parent: "hull", x: 10, y: -86 },
  ],
  parts: [
    part("pennant", "pennant", [-40, -36, 6, 6], drawPennant),
    part("cabin", "cabin", [-28, -40, 28, 8], drawCabin),
    part("boat", "boat", [-72, -70, 80, 12], drawBoat),
    part("blades", "blades", [-8, -34, 8, 34], drawBlades),
    part("fin", "fin", [-32, -40, 28, 38], drawFin),
    part("balloon", "balloon", [-100, -62, 104, 58], drawBalloon),
    part("lamp", "lamp", [-10, -14, 10, 22], drawLamp),
    part("shine", "lamp", [-40, -32, 40, 48], (pen) => spot(pen, 0, 8, 38, thin("#ffb84a", 0.8)), {
      blendMode: "add",
    }),
  ],
  marks: [{ name: "buff_VFX_pos", bone: "hull" }],
  clips: [
    clip("idle", 3000, over(swaying(3000, { lift: 7, tilt: 0, lag: 1.6 }), turning(3000, 750)), { loop: true }),
    clip("run", 1200, over(swaying(1200, { lift: 4, tilt: 4, lag: 2.4 }), turning(1200, 150)), { loop: true }),
  ],
};

/**
 * Only the bone named "root" is scaled, and what hangs from it grows along, so a figure without
 * that bone would get a larger size but no larger picture. The given figure isn't changed, and its
 * parts and clips are shared with the copy. With 6, the ship's 180 by 160 become 1080 by 960.
 */
const large = (figure: Figure, size: number): Figure => ({
  ...figure,
  width: figure.width * size,
  height: figure.height * size,
  bones: figure.bones.map((bone) => (bone.name === "root" ? { ...bone, scaleX: size, scaleY: size } : bone)),
});

/** For the developers' game with the beams, where it is shown at a tenth of its size. */
export const liner = large(kite, 6);

/** A ship of the same make that comes out of the sky. */
export const fallingShip: Figure = {
  ...kite,
  clips: [clip("fall", 760, over(swaying(760, { lift: 9, tilt: 24, lag: 6 }), torn), { loop: true })],
};
