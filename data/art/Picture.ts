import type { Borders } from "../../src/engine/draw/tile.ts";
import type { Pen } from "./paint/brush.ts";

/** A picture by its size in the game's pixels and what draws it. */
export interface Picture {
  width: number;
  height: number;
  /** Borders that keep their size when it is stretched. */
  grid?: Borders;
  /** Blurred all over: it does with fewer points. */
  soft?: boolean;
  /** Has a sheet of its own: screens show one or a few of its kind. */
  single?: boolean;
  draw(pen: Pen, width: number, height: number): void;
}

/** Pictures by the path under which the game loads them. */
export type Pictures = Record<string, Picture>;

export const picture = (width: number, height: number, draw: Picture["draw"]): Picture => ({ width, height, draw });
