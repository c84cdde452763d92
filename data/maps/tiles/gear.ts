/*
 * Draws a toothed metal wheel in layers, from a dark halo through the metal, its light and shade
 * and a ring of holes up to the hub. `gear` gets its outline from `wheel` and derives its measures
 * from the radius, with lower limits for thin lines.
 */
import type { Pen } from "../../art/paint/brush.ts";
import { fill, halo, innerHalo, line, thin } from "../../art/paint/brush.ts";
import type { Shape } from "../../art/paint/shapes.ts";
import { oval, polygon } from "../../art/paint/shapes.ts";

const BRASS = ["#fbe3a0", "#d9a347", "#8f5c1f"];
const AGED = ["#c9cfae", "#8fa07c", "#4d6556"];

function wheel(x: number, y: number, radius: number, teeth: number): Shape {
  const points: [number, number][] = [];
  for (let i = 0; i < teeth; i++) {
    // Four corners make a tooth. With 12 teeth each has 30 degrees: a flank leaves the rim at 0.84
    // of the radius, 9 degrees from the tooth's middle, and meets the tip at 5.4 degrees.
    for (const [share, reach] of [
      [-0.3, 0.84],
      [-0.18, 1],
      [0.18, 1],
      [0.3, 0.84],
    ]) {
      const angle = ((i + share) / teeth) * Math.PI * 2;
      points.push([x + Math.cos(angle) * radius * reach, y + Math.sin(angle) * radius * reach]);
    }
  }
  return polygon(...points);
}

/** A wheel of the old clockwork. */
export function gear(pen: Pen, x: number, y: number, radius: number, teeth: number, isAged = false) {
  const metal = isAged ? AGED : BRASS;
  const shape = wheel(x, y, radius, teeth);
  halo(pen, shape, thin("#0a1418", 0.6), radius * 0.12, radius * 0.04, radius * 0.1);
  fill(pen, shape, metal);
  innerHalo(pen, shape, thin("#fff6d0", 0.6), radius * 0.07, 1, 1);
  innerHalo(pen, shape, thin("#3a2208", 0.5), radius * 0.1, -1, -2);
  line(pen, oval(x, y, radius * 0.68), Math.max(1, radius * 0.05), thin("#5b3810", 0.7));
  // 8 teeth give 4 holes, 20 give 7.
  const spokes = Math.max(4, Math.round(teeth / 3));
  for (let i = 0; i < spokes; i++) {
    const angle = (i / spokes) * Math.PI * 2 + 0.3;
    // The holes span 0.29 to 0.59 of the radius, clear of the hub at 0.2 and the ring at 0.68.
    const hole = oval(x + Math.cos(angle) * radius * 0.44, y + Math.sin(angle) * radius * 0.44, radius * 0.15);
    fill(pen, hole, thin("#1d2a2c", 0.9));
    line(pen, hole, Math.max(0.8, radius * 0.03), thin("#fff0bd", 0.5));
  }
  fill(pen, oval(x, y, radius * 0.2), metal);
  line(pen, oval(x, y, radius * 0.2), Math.max(0.8, radius * 0.05), thin("#4a2d0c", 0.8));
}
