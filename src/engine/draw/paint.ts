import type { Container } from "pixi.js";
import { Color } from "pixi.js";

/** A colour as "#rrggbb" or "#rrggbbaa". */
export type Paint = string;

const parser = new Color();

/** Colours a white view. */
export function setPaint(view: Container, paint: Paint) {
  parser.setValue(paint);
  view.tint = parser.toNumber();
  view.alpha = parser.alpha;
}
