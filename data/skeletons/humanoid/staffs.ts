/*
 * Paints a lantern, a rod and a bell around the fist, each with a box that says how much room it
 * needs. The painters share no state; they take their colours from a `Metal` and use its three
 * fields as the object requires. `Metal` is imported as a type only, which matters because
 * weapons.ts takes values from here while it loads.
 */
import type { Pen } from "../../art/paint/brush.ts";
import { fill, line, mix, spot, thin } from "../../art/paint/brush.ts";
import { cord, solid } from "../../art/paint/figure.ts";
import { box, join, oval, path } from "../../art/paint/shapes.ts";
import type { Part } from "../Figure.ts";
import type { Metal } from "./weapons.ts";

// What stands upright in the fist, which is the zero point.

export const LANTERN: Part["box"] = [-8, -90, 62, 40];
export const ROD: Part["box"] = [-10, -118, 58, 40];
/**
 * Reaches down instead of up, because the bell hangs: 8 above the fist and 56 below.
 */
export const BELL: Part["box"] = [-24, -8, 26, 56];

/**
 * `gem` is the light in the lantern, the cloud on the rod's line and the studs on the bell.
 */
export const brass: Metal = { blade: "#8a5530", trim: "#b3792a", gem: "#ffb84a" };
export const bamboo: Metal = { blade: "#c9d68a", trim: "#c3d3da", gem: "#e8f4f8" };
export const bronze: Metal = { blade: "#c98d34", trim: "#8a4a34", gem: "#ffe6a3" };

/** A lantern on a staff. */
export function drawLantern(pen: Pen, { blade, trim, gem }: Metal) {
  solid(pen, box(-2.6, -70, 5.2, 104, 2.4), mix(blade, "#8a5530", 0.7), { depth: 1.4 });
  cord(pen, path("M0 -68C4 -84 26 -82 26 -66"), [6.4, 3.6], ["#fff0bd", trim]);
  // The glow has a radius of 30 around x 26, so it ends at 56, inside the box's right edge of 62.
  spot(pen, 26, -48, 30, thin(gem, 0.65));
  solid(pen, path("M18 -58C12 -52 12 -42 18 -36H34C40 -42 40 -52 34 -58Z"), gem, { depth: 3, light: 0.7 });
  fill(pen, oval(26, -46, 6, 7.6), ["#ffffff", mix(gem, "#fff6c8", 0.7)]);
  for (const y of [-62, -37]) solid(pen, box(17, y, 18, 5, 2), trim, { depth: 1.2 });
}

/** A rod with its reel. There is a very small cloud on the line. */
export function drawRod(pen: Pen, { blade, trim, gem }: Metal) {
  cord(pen, path("M-2 34C-2 -20 4 -70 34 -112"), [5.4, 3], [blade, mix(blade, "#4a5a2c", 0.4)]);
  solid(pen, oval(-5, 6, 4.6), trim, { depth: 1.2 });
  fill(pen, path("M34 -112L35 -113V-40H34Z"), thin("#ffffff", 0.9));
  // Four overlapping ovals become one body. Its top lies at -45, so it hides the end of the line,
  // which stops at -40.
  const catchOfTheDay = join(oval(34, -34, 12, 8), oval(27, -31, 8, 6), oval(42, -31, 8, 6), oval(36, -39, 7, 6));
  solid(pen, catchOfTheDay.simplify(), gem, { depth: 2, light: 0.8 });
  for (const x of [32, 38]) fill(pen, oval(x, -33, 1.2, 1.8), "#2b2233");
}

/** A temple's bell that hangs from the fist by its loop. */
export function drawBell(pen: Pen, { blade, trim, gem }: Metal) {
  cord(pen, path("M-7 12C-8 -5 10 -5 9 12"), [6, 3.4], [gem, trim]);
  // Painted before the body, which hides its upper part, so that only the lower end shows below
  // the rim.
  solid(pen, oval(2, 48, 4.4), mix(trim, "#2a1116", 0.3), { depth: 1.2 });
  const body = path("M-8 10C-14 15 -13 28 -19 40Q1 47 21 40C15 28 16 15 10 10Q1 5 -8 10Z");
  solid(pen, body, blade, { depth: 4, light: 0.5 });
  // Height and half width of each band. The bell's axis is at x 1, so a half width of 12 runs from
  // -11 to 13.
  for (const [y, half] of [
    [17, 12],
    [32, 15],
  ])
    line(pen, path(`M${-half + 1} ${y}Q1 ${y + 4} ${half + 1} ${y}`), 1.8, thin(mix(blade, "#2a1116", 0.5), 0.7));
  for (const x of [-6, 1, 8]) solid(pen, oval(x, 26, 2), gem, { depth: 0.8, edge: 0.8 });
  solid(pen, path("M-20 38Q1 46 22 38L23 43Q1 51 -21 43Z"), trim, { depth: 1.6 });
}
