import type { Pen } from "../../../art/paint/brush.ts";
import { moved } from "../../../art/paint/brush.ts";
import { TILE } from "../Terrain.ts";

/** Something that stands on the ground. Its size is in tiles. */
export interface Prop {
  /** Tile set and name: "nature/pine". */
  name: string;
  width: number;
  height: number;
  /** The pen's zero point is the middle of its foot. */
  draw(pen: Pen): void;
}

export const prop = (name: string, width: number, height: number, draw: Prop["draw"]): Prop => ({
  name,
  width,
  height,
  draw,
});

/** Draws a prop with the pen's zero point at its top left. */
export const drawProp = (pen: Pen, { width, height, draw }: Prop) =>
  moved(pen, (width * TILE) / 2, height * TILE, {}, () => draw(pen));
