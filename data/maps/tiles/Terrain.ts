import type { Pen } from "../../art/paint/brush.ts";
import { moved } from "../../art/paint/brush.ts";
import type { Shape } from "../../art/paint/shapes.ts";
import { box, grow, join } from "../../art/paint/shapes.ts";

/** Side of a tile in pixels of the game. */
export const TILE = 60;

/** Tiles after which a terrain's texture repeats. */
export const PERIOD = 4;

/** Which neighbours of a cell are solid too, row by row from the top left, the cell itself left out. */
export type Around = readonly [boolean, boolean, boolean, boolean, boolean, boolean, boolean, boolean];

export const NORTH = 1;
export const WEST = 3;
export const EAST = 4;
export const SOUTH = 6;

const NEIGHBOURS = [-1, 0, 1]
  .flatMap((y) => [-1, 0, 1].map((x) => ({ x, y })))
  .filter(({ x, y }) => x !== 0 || y !== 0);

/**
 * Solid ground of one kind. Both painters work on the plane of the texture, so that neighbouring tiles join without a
 * seam.
 */
export interface Terrain {
  name: string;
  /** The inside without any edge, `PERIOD` tiles square. */
  texture(pen: Pen): void;
  /** What lies in the ground here and there. The pen's zero point is the middle of a tile, which it must not leave. */
  details: readonly ((pen: Pen) => void)[];
  /** What lies on the edges of the tile at (x, y). `shape` is the ground around it, to which the pen is clipped. */
  edges(pen: Pen, shape: Shape, around: Around, x: number, y: number): void;
  /**
   * What rises above a top edge, into the tile above the ground. It may reach beyond the columns from `left` to `right`
   * only where the ground goes on.
   */
  tufts?(pen: Pen, left: number, right: number, y: number): void;
  /** What hangs below ground that floats. */
  roots?(pen: Pen, x: number, y: number): void;
}

/** The ground around a cell at (x, y), with round outer corners. It reaches well beyond the cell. */
export function shapeAround(around: Around, x: number, y: number, radius: number): Shape {
  const cells = NEIGHBOURS.filter((_, i) => around[i]).map((at) => {
    const [left, right] = [at.x < 0 ? -3 : at.x, at.x > 0 ? 4 : at.x + 1];
    const [top, bottom] = [at.y < 0 ? -3 : at.y, at.y > 0 ? 4 : at.y + 1];
    return box(x + left * TILE, y + top * TILE, (right - left) * TILE, (bottom - top) * TILE);
  });
  const ground = join(box(x, y, TILE, TILE), ...cells).simplify();
  return grow(grow(ground, -radius), radius);
}

const SIZE = PERIOD * TILE;

/** The places between two columns where something shows that stands at `at` in the repeating texture. */
export const placesOf = (at: number, left: number, right: number) =>
  [at - SIZE, at, at + SIZE].filter((place) => place >= left && place <= right);

/** Draws something near the border of a repeating texture on all sides where it shows. */
export function repeated(pen: Pen, draw: () => void) {
  for (const x of [-SIZE, 0, SIZE]) for (const y of [-SIZE, 0, SIZE]) moved(pen, x, y, {}, draw);
}
