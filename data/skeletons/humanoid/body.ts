/*
 * Paints the body parts of a humanoid, each as a separate picture around its own joint, in the
 * colours of a Look. The functions do not depend on each other and keep no state; what they share
 * is the pen and, for limbs, the dimming of the far side. Within each one the order of calls is
 * the layering: base shape first, then details held inside its outline, then whatever lies on top.
 */
import type { Pen } from "../../art/paint/brush.ts";
import { darker, fill, inside, line, mix, thin } from "../../art/paint/brush.ts";
import { solid } from "../../art/paint/figure.ts";
import { box, oval, path, place } from "../../art/paint/shapes.ts";
import type { Look } from "./Look.ts";

// Limbs hang down from their joint, the trunk stands on the hip. `far` limbs lie in the figure's own shadow.

const dim = (color: string, far: boolean) => (far ? mix(color, "#3b2147", 0.3) : color);

/**
 * Works from the coat outwards: shirt front and belt are held inside the chest, while the buckle
 * is added last because it stands out above and below the belt.
 */
export function drawTrunk(pen: Pen, { coat, trim, shirt, skirt }: Look) {
  // With a skirt the chest is slightly narrower; both outlines end at the same height, so the belt
  // below fits either.
  const chest = skirt
    ? path("M-11 -31C-14 -22 -11 -12 -12 2C-6 5 8 5 13 2C13 -10 15 -18 13 -27C10 -32 -6 -34 -11 -31Z")
    : path("M-13 -31C-16 -22 -13 -10 -13 2C-7 5 9 5 14 2C15 -10 17 -18 15 -27C12 -32 -7 -34 -13 -31Z");
  solid(pen, chest, coat, { depth: 3.6 });
  // The shirt front and the belt are drawn wider than the body, the belt from x -20 to 20, and
  // rely on being cut off at the chest's outline. That way one set of shapes fits both chests.
  inside(pen, chest, () => {
    const front = path("M3 -34L18 -34V8H9C7 -6 5 -20 3 -34Z");
    fill(pen, front, [shirt, mix(shirt, "#3b2147", 0.12)]);
    line(pen, path("M3 -34C5 -20 7 -6 9 8"), 2.6, trim);
    fill(pen, box(-20, -6.5, 40, 5.5), ["#8a5530", "#5b341c"]);
  });
  // Edges of the belt, which covers y -6.5 to -1. They follow its top and bottom, so move them
  // along with it.
  line(pen, path("M-12.6 -6.6Q2 -4.6 14 -6.4M-12.6 -1Q2 1 14 -1"), 1, thin("#1f1016", 0.6));
  const buckle = box(5.6, -8.2, 7.4, 8, 2);
  solid(pen, buckle, trim, { depth: 1.2, edge: 1.1 });
  fill(pen, box(7.8, -5.8, 3, 3.2, 0.8), "#5b341c");
}

/** Hangs from the hip and swings; the back piece is longer. */
export function drawHem(pen: Pen, { coat, trim, skirt }: Look, isBack: boolean) {
  // A skirt is equally long in front and behind, 17; a coat hangs 27 behind and 13 in front.
  const length = skirt ? 17 : isBack ? 27 : 13;
  // The side curves and the hem are derived from length, so only the waist is fixed. For a back
  // piece of 27 the left corner is at y 27, the right one at 24.
  const shape = isBack
    ? path(
        `M-9 -3C-13 ${length * 0.4} -15 ${length * 0.8} -14 ${length}Q-4 ${length + 3} 7 ${length - 3}C9 ${length * 0.5} 10 4 9 -3Z`,
      )
    : path(
        `M-11 -3C-13 ${length * 0.5} -14 ${length * 0.8} -14 ${length}Q0 ${length + 4} 14 ${length - 1}C14 ${length * 0.6} 13 3 11 -3Z`,
      );
  solid(pen, shape, isBack ? darker(coat, 0.14) : coat, { depth: 3 });
  inside(pen, shape, () => {
    // The trim runs about 3.4 above the hem and starts and ends just outside the shape, so that it
    // meets both sides without a gap.
    const edge = isBack
      ? `M-15 ${length - 3.4}Q-4 ${length} 8 ${length - 6}`
      : `M-15 ${length - 3.4}Q0 ${length + 0.6} 15 ${length - 4.4}`;
    line(pen, path(edge), 2.4, trim);
    // Two folds that spread downwards: from x 2.4 at the waist to 6 at the hem, and mirrored.
    for (const x of [-4, 4])
      line(pen, path(`M${x * 0.6} 0Q${x} ${length / 2} ${x * 1.5} ${length}`), 1, thin("#1c0d18", 0.3));
  });
}

/**
 * The rounded top rises above the hip joint, which leaves some overlap when the leg bends.
 */
export function drawThigh(pen: Pen, { trousers }: Look, far: boolean) {
  solid(pen, path("M-7.4 -3C-8.4 8 -7 15 -5.6 22Q0 26 5.6 22C7 15 8.4 8 7.4 -3Q0 -8 -7.4 -3Z"), dim(trousers, far), {
    depth: 2.4,
  });
}

export function drawShaft(pen: Pen, { boots, trim }: Look, far: boolean) {
  const shaft = path("M-6.4 -1C-7 8 -6.4 14 -6.2 19Q0 23 5.8 19C5.8 10 6.4 4 6.4 -1Z");
  solid(pen, shaft, dim(boots, far), { depth: 2.4 });
  // Painted over the shaft and wider than it, so it hides the shaft's upper edge. Its colour is
  // mixed from the boots and needs no entry of its own in Look.
  const cuff = path("M-8 -4.6Q0 -2 8 -4.6L7.6 2.4Q0 5 -7.6 2.4Z");
  solid(pen, cuff, dim(mix(boots, "#f3d9a8", 0.42), far), { depth: 1.5 });
  fill(pen, oval(4.2, 8.6, 1.6), dim(trim, far));
}

/** The ankle is the zero point. */
export function drawShoe(pen: Pen, { boots }: Look, far: boolean) {
  const leather = dim(boots, far);
  const shoe = path("M-6.2 -4C-7 -1 -7 2 -6.6 4.4H11.2Q14.4 3.6 12.4 -0.4C10 -4 7 -4.6 5.8 -5.4Q0 -8 -6.2 -4Z");
  solid(pen, shoe, leather, { depth: 2 });
  // The sole: a band from y 1.8 down that is cut to the shoe, whose lower edge is at 4.4.
  inside(pen, shoe, () => fill(pen, box(-9, 1.8, 26, 4), darker(leather, 0.55)));
}

export function drawUpperArm(pen: Pen, { coat, trim }: Look, far: boolean) {
  const sleeve = path("M-6 -4C-8 4 -7 10 -6.4 15Q0 18.6 6.4 15C7 10 7.6 4 6 -4Q0 -9 -6 -4Z");
  solid(pen, sleeve, dim(coat, far), { depth: 2.4 });
  // Trim near the cuff, drawn past both sides of the sleeve and cut to its outline.
  inside(pen, sleeve, () => line(pen, path("M-8 12.4Q0 16 8 12.4"), 2.2, dim(trim, far)));
}

/** Forearm with its glove; the hand is closed around whatever it holds. */
export function drawForearm(pen: Pen, { gloves, shirt, skin }: Look, far: boolean) {
  solid(pen, path("M-4.6 -4C-5.4 2 -4.8 6 -4.6 10H4.6C4.8 6 5.4 2 4.6 -4Q0 -7 -4.6 -4Z"), dim(shirt, far), {
    depth: 1.8,
  });
  const glove = path("M-5.8 3.4Q0 5.8 5.8 3.4L5.4 10.6Q0 12.4 -5.4 10.6Z");
  // Shifted down by 13.4 to the end of the forearm, since the outline itself is drawn around the
  // middle of the hand.
  const fist = place(
    path("M-5.4 -3C-7.4 1 -6.6 6 -2.6 7.2C1 8.2 5.6 7 6.4 3C7 -1 5 -4.6 1 -5C-2 -5.2 -4.4 -5 -5.4 -3Z"),
    0,
    13.4,
  );
  solid(pen, fist, dim(skin, far), { depth: 1.8, shadow: 0.2 });
  for (const y of [12, 14.8]) line(pen, path(`M2.4 ${y}L5.6 ${y + 0.4}`), 0.9, thin("#5b2a2a", 0.5));
  // Comes after the fist so that its lower edge covers the wrist. The hand below it keeps the skin
  // colour.
  solid(pen, glove, dim(gloves, far), { depth: 1.6 });
}

export function drawCollar(pen: Pen, { scarf }: Look) {
  const wrap = path("M-15 -4C-16 -9 -8 -12 2 -11.6C12 -11.6 18 -8 16.4 -3C15 2.4 7 5 -1 4.6C-9 4.4 -14 1 -15 -4Z");
  solid(pen, wrap, scarf, { depth: 2.6 });
  line(pen, path("M-12 -4.6C-5 -0.6 6 -0.4 14 -5"), 1.2, thin("#3b1018", 0.4));
}

/** One of the three links of the scarf's flying end. */
export function drawScarf(pen: Pen, { scarf, trim }: Look, link: number) {
  // Half widths of each link. One link's bottom equals the next one's top, 6 and then 7.4, so the
  // scarf widens without steps. Link must be 0, 1 or 2, as there is no row for anything else to
  // unpack.
  const [top, bottom] = [
    [4.6, 6],
    [6, 7.4],
    [7.4, 8.6],
  ][link];
  const color = darker(scarf, 0.06);
  // The last link ends in a ragged edge; the others end in a curve that reaches under the next
  // link, so that no gap opens when they swing.
  const end =
    link === 2 ? `L${bottom} 18L${bottom * 0.4} 15L0 19L${-bottom * 0.5} 15.4L${-bottom} 18` : `V16Q0 21 ${-bottom} 16`;
  const shape = path(`M${-top} -2Q0 -6 ${top} -2L${bottom} 14${end}Z`);
  solid(pen, shape, color, { depth: 2.2 });
  if (link === 2) inside(pen, shape, () => line(pen, path(`M${-bottom} 10.4H${bottom}`), 2.2, trim));
}
