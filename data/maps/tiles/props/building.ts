/*
 * Supplies the shaded parts that buildings are put together from: a solid body, a tiled roof and a
 * lit window. Each paints straight onto the pen, back to front, so the caller's order decides what
 * covers what. `roof` uses `solid` for its ridge.
 */
import type { Pen } from "../../../art/paint/brush.ts";
import { darker, fill, halo, innerHalo, inside, lighter, line, spot, thin } from "../../../art/paint/brush.ts";
import type { Shape } from "../../../art/paint/shapes.ts";
import { box, oval, path } from "../../../art/paint/shapes.ts";

/** A part of a building or a tool, with light on its upper left. */
export const solid = (pen: Pen, shape: Shape, color: string, depth = 4) => {
  fill(pen, shape, [lighter(color, 0.16), color, darker(color, 0.28)]);
  // Opposite offsets put the light on the upper left and the shade on the lower right. `depth`
  // sets how wide both are.
  innerHalo(pen, shape, thin("#fff5da", 0.4), depth * 0.5, 1.4, 1.4);
  innerHalo(pen, shape, thin("#1a120c", 0.45), depth, -2, -2);
};

/** A curved roof of glazed tiles over (x, y), its ridge's middle. */
export function roof(pen: Pen, x: number, y: number, half: number, height: number, color: string) {
  // With `half` = 100 the ridge reaches 42 to each side, the eaves curl out to 116 at 0.72 of the
  // height, and the lower edge is flat between -86 and 86.
  const shape = path(
    `M${x - half * 0.42} ${y}Q${x - half * 0.6} ${y + height * 0.62} ${x - half - 16} ${y + height * 0.72}Q${x - half - 4} ${y + height} ${x - half + 14} ${y + height}L${x + half - 14} ${y + height}Q${x + half + 4} ${y + height} ${x + half + 16} ${y + height * 0.72}Q${x + half * 0.6} ${y + height * 0.62} ${x + half * 0.42} ${y}Z`,
  );
  halo(pen, shape, thin("#0c1418", 0.45), 6, 0, 6);
  fill(pen, shape, [lighter(color, 0.2), color, darker(color, 0.25)]);
  // The clip is needed because the outermost grooves start beyond the ridge: at -116 the top is at
  // about -49, while the roof ends at -42.
  inside(pen, shape, () => {
    for (let at = -half - 16; at < half + 16; at += 13) {
      const top = x + at * 0.42;
      line(
        pen,
        path(`M${top} ${y}Q${x + at * 0.68} ${y + height * 0.7} ${x + at} ${y + height}`),
        4.4,
        thin(darker(color, 0.45), 0.7),
      );
      line(
        pen,
        path(`M${top + 2.5} ${y}Q${x + at * 0.68 + 3} ${y + height * 0.7} ${x + at + 3.4} ${y + height}`),
        1.6,
        thin(lighter(color, 0.5), 0.55),
      );
    }
  });
  innerHalo(pen, shape, thin("#0c1d22", 0.5), 5, 0, -4);
  solid(pen, box(x - half * 0.47, y - 7, half * 0.94, 11, 5), "#d0a04a", 2);
  for (const side of [-1, 1]) fill(pen, oval(x + side * half * 0.47, y - 5, 7), ["#ffe9a8", "#d59a3c"]);
}

/** A window with light behind its lattice. */
export function windowOf(pen: Pen, x: number, y: number, width: number, height: number) {
  const frame = box(x, y, width, height, 4);
  // The glow goes first, so that it shows around the frame and not over the panes.
  spot(pen, x + width / 2, y + height / 2, width, thin("#ffd88a", 0.35));
  fill(pen, frame, ["#fff0bd", "#ffcf74", "#f0a64c"]);
  for (let i = 1; i < 4; i++) line(pen, path(`M${x + (width / 4) * i} ${y}v${height}`), 1.6, "#7a4a2c");
  for (let i = 1; i < 3; i++) line(pen, path(`M${x} ${y + (height / 3) * i}h${width}`), 1.6, "#7a4a2c");
  // Last, to cover the ends of the bars.
  line(pen, frame, 4, "#6b3f27");
}
