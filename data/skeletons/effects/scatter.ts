/*
 * Spreads copies of one ray over an arc, in repeatable rather than random positions.
 */
import type { Ray } from "./effect.ts";

const TURN = Math.PI * 2;

/** Copies of a light that fly apart from the middle. */
export function scatter(count: number, reach: number, ray: Ray, [from, to] = [0, 360]): Ray[] {
  return Array.from({ length: count }, (_, i) => {
    // Half a step in centers each copy in its slice: four over 360 degrees go to 45, 135, 225 and
    // 315.
    const angle = ((from + ((to - from) * (i + 0.5)) / count) * TURN) / 360;
    // Distances vary from 0.75 to 1.15 of the reach, repeating after five copies.
    const way = reach * (0.75 + ((i * 7) % 5) * 0.1);
    const x = Math.cos(angle) * way;
    const y = Math.sin(angle) * way;
    return { ...ray, x: [x * 0.15, x * 0.85, x], y: [y * 0.15, y * 0.85, y] };
  });
}
