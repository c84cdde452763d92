import type { Container } from "pixi.js";
import { ColorMatrixFilter } from "pixi.js";

/** A filter of four rows (red, green, blue, alpha) of five numbers; the fifth is added, 0 to 255. */
export function colorMatrix(rows: readonly number[]): ColorMatrixFilter {
  // By default filters take a pixel for each point, which blurs on sharper screens.
  const filter = new ColorMatrixFilter({ resolution: "inherit" });
  filter.matrix = rows.map((value, i) => (i % 5 === 4 ? value / 255 : value)) as ColorMatrixFilter["matrix"];
  return filter;
}

const weights = [0.3, 0.59, 0.11, 0, 0];
const gray = colorMatrix([...weights, ...weights, ...weights, 0, 0, 0, 1, 0]);

export const isGray = (view: Container): boolean => view.filters?.includes(gray) ?? false;

/** Takes the colours out of `view` and all in it. Its other filters stay. */
export function setGray(view: Container, on: boolean) {
  if (isGray(view) === on) return;
  const others = (view.filters ?? []).filter((filter) => filter !== gray);
  view.filters = on ? [...others, gray] : others;
}
