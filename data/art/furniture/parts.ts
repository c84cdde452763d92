import type { Picture } from "../Picture.ts";
import { picture } from "../Picture.ts";
import type { Pen } from "../paint/brush.ts";
import { darker, fill, inside, line, moved, spot, thin } from "../paint/brush.ts";
import { solid } from "../paint/figure.ts";
import type { Shape } from "../paint/shapes.ts";
import { box, oval, path, place, star } from "../paint/shapes.ts";
import { palette } from "../palette.ts";

export const wood = "#a86d3f";
export const dark = "#7a4a2a";
export const seam = thin("#3a2012", 0.55);
export const clay = "#c8714a";

const LEAF = path("M0 0C-15 -14 -13 -42 0 -60C13 -42 15 -14 0 0Z");

/** Grows from its place, 60 long at a scale of 1, and leans by `turn`. */
export function leaf(pen: Pen, x: number, y: number, turn: number, scale = 1, color: string = palette.leaf) {
  solid(pen, place(LEAF, x, y, scale, turn), color, { depth: 3 * scale, edge: 1.2 });
  moved(pen, x, y, { turn, scale }, () => line(pen, path("M0 -4V-48"), 1.6, thin("#ffffff", 0.35)));
}

/** A round tuft of leaves. */
export function bush(pen: Pen, x: number, y: number, scale: number, color: string = palette.leaf) {
  for (const turn of [-100, 100, -74, 74, -48, 48, -22, 22, 0]) {
    leaf(pen, x, y, turn, scale, Math.abs(turn) > 60 ? darker(color, 0.25) : color);
  }
}

export function blossom(pen: Pen, x: number, y: number, size: number, color: string) {
  solid(pen, star(x, y, size, size * 0.55, 5), color, { depth: 2, edge: 1 });
  fill(pen, oval(x, y, size * 0.3), "#ffe28a");
}

/** Stands on `y`. */
export function pot(pen: Pen, x: number, y: number, width: number, height: number, color = clay) {
  const half = width / 2;
  solid(pen, path(`M${x - half} ${y - height}H${x + half}L${x + half * 0.7} ${y}H${x - half * 0.7}Z`), color, {
    depth: 4,
  });
  solid(pen, box(x - half - 4, y - height - 8, width + 8, 14, 5), color, { depth: 3 });
}

/** Backs of books that lean on each other, from the left on a shelf at `y`. */
export function books(pen: Pen, x: number, y: number, width: number, height: number, seed = 0) {
  const colors = [palette.wine, palette.lagoon, palette.gold, palette.moss, "#6a4f9a", palette.red, palette.parchment];
  for (let at = x, i = seed; at < x + width - 8; i++) {
    const thick = Math.min([15, 11, 18, 13][i % 4], x + width - at);
    const tall = height * [0.92, 0.78, 1, 0.86, 0.72][i % 5];
    solid(pen, box(at, y - tall, thick - 1, tall, 2), colors[(i * 3) % colors.length], { depth: 2, edge: 0.8 });
    for (const band of [0.2, 0.75]) fill(pen, box(at + 2, y - tall * band, thick - 5, 2.4), thin("#ffe9ae", 0.7));
    at += thick;
  }
}

/** The warm light of a lamp. */
export const glow = (pen: Pen, x: number, y: number, radius: number) => spot(pen, x, y, radius, thin("#ffd766", 0.75));

/** Something that repeats sideways, cut at the edges. */
export const strip = (width: number, height: number, draw: (pen: Pen) => void): Picture =>
  picture(width, height, (pen) => inside(pen, box(0, 0, width, height), () => draw(pen)));

/** Wooden panels below a rail, from `top` down to where the floor begins. */
export function panels(pen: Pen, width: number, top: number, bottom: number, color: string, each = 140) {
  fill(pen, box(0, top, width, bottom - top), [color, darker(color, 0.25)]);
  for (let x = 20; x < width; x += each) {
    line(pen, box(x, top + 32, each - 40, bottom - top - 58, 6), 3, thin("#1c0f08", 0.5));
    line(pen, box(x + 2, top + 35, each - 42, bottom - top - 60, 6), 1.5, thin("#ffe9bd", 0.35));
  }
  fill(pen, box(0, top - 6, width, 10), [palette.gold, palette.brass]);
}

/** A window or picture within a frame. */
export function framed(pen: Pen, shape: Shape, width: number, color: string, draw: () => void) {
  inside(pen, shape, draw);
  line(pen, shape, width + 3, "#2b1a20");
  line(pen, shape, width, [color, darker(color, 0.3)]);
  line(pen, shape, width * 0.25, thin("#fff0c8", 0.45));
}
