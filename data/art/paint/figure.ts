import { Path2D, PathOp } from "@napi-rs/canvas";
import type { Paint, Pen } from "./brush.ts";
import { fill, inside, line, mix, thin } from "./brush.ts";
import type { Shape } from "./shapes.ts";
import { place } from "./shapes.ts";

/** Shadows lean to violet and lights to gold, which keeps flat colours alive. */
const DUSK = "#3b2147";
const LAMP = "#fff0c8";

/** Outlines of whatever has no colour of its own to darken. */
export const INK = "#2b1a20";

const without = (shape: Shape, other: Shape): Shape => new Path2D(shape).op(other, PathOp.Difference);

interface Solid {
  /** Width of the dark edge. */
  edge?: number;
  /** How far shadow and light reach in from the edge. */
  depth?: number;
  shadow?: number;
  light?: number;
}

/** A rounded, painted body with its own dark edge, lit from above left. */
export function solid(pen: Pen, shape: Shape, color: string, options: Solid = {}) {
  const { edge = 1.5, depth = 3, shadow = 0.3, light = 0.42 } = options;
  if (edge > 0) line(pen, shape, edge * 2, mix(mix(color, DUSK, 0.62), "#120a12", 0.45));
  fill(pen, shape, [mix(color, LAMP, 0.14), color, mix(color, DUSK, 0.12)]);
  inside(pen, shape, () => {
    fill(pen, without(shape, place(shape, -depth * 0.8, -depth)), thin(DUSK, shadow));
    fill(pen, without(shape, place(shape, depth * 0.35, depth * 0.5)), thin(LAMP, light));
  });
}

/** A painted line with a dark edge. The widths are those with the edge and without it. */
export function cord(pen: Pen, shape: Shape, [outer, inner]: [number, number], paint: Paint, edge = INK) {
  line(pen, shape, outer, edge);
  line(pen, shape, inner, paint);
}
