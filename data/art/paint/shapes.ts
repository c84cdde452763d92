/*
 * Builds the outlines that the painting code fills, strokes and clips with. Simple outlines come
 * from numbers, points or SVG notation, and `place`, `join` and `grow` derive new ones from those.
 * Each function returns a new Path2D and leaves the shapes passed in as they were, so one outline
 * can be drawn, shifted and used again.
 */
import { Path2D, PathOp, StrokeJoin } from "@napi-rs/canvas";

export type Shape = Path2D;

/** Rectangle with round corners. */
export function box(x: number, y: number, width: number, height: number, radius: number | number[] = 0): Shape {
  const shape = new Path2D();
  shape.roundRect(x, y, width, height, radius);
  return shape;
}

export function oval(x: number, y: number, radiusX: number, radiusY = radiusX, turn = 0): Shape {
  const shape = new Path2D();
  shape.ellipse(x, y, radiusX, radiusY, (turn * Math.PI) / 180, 0, Math.PI * 2);
  return shape;
}

/** Outline in the notation of SVG paths. */
export const path = (outline: string): Shape => new Path2D(outline);

export function polygon(...points: [number, number][]): Shape {
  const shape = new Path2D();
  for (const [x, y] of points) shape.lineTo(x, y);
  shape.closePath();
  return shape;
}

/** A smooth closed line through all points. `tension` 0 is angular, 1 is round. */
export function blob(points: [number, number][], tension = 1): Shape {
  const shape = new Path2D();
  // Wraps round the list so that the curve has no seam: with 6 points, index -1 is point 5 and
  // index 7 is point 1. The list must not be empty.
  const at = (i: number) => points[(i + points.length) % points.length];
  shape.moveTo(...at(0));
  for (let i = 0; i < points.length; i++) {
    const [before, from, to, after] = [at(i - 1), at(i), at(i + 1), at(i + 2)];
    // A handle is a sixth of the way between a point's two neighbours: 60 apart gives 10 at
    // tension 1. At 0 the handles sit on the points and the edges are straight.
    const reach = tension / 6;
    shape.bezierCurveTo(
      from[0] + (to[0] - before[0]) * reach,
      from[1] + (to[1] - before[1]) * reach,
      to[0] - (after[0] - from[0]) * reach,
      to[1] - (after[1] - from[1]) * reach,
      ...to,
    );
  }
  shape.closePath();
  return shape;
}

export function star(x: number, y: number, outer: number, inner = outer * 0.45, tips = 5, turn = -90): Shape {
  const shape = new Path2D();
  for (let i = 0; i < tips * 2; i++) {
    // Five tips make ten corners 36 degrees apart, outer and inner in turn.
    const angle = ((turn + (i * 180) / tips) * Math.PI) / 180;
    const radius = i % 2 === 0 ? outer : inner;
    shape.lineTo(x + Math.cos(angle) * radius, y + Math.sin(angle) * radius);
  }
  shape.closePath();
  return shape;
}

/** `shape` moved, scaled and turned (degrees) about its own zero point. */
export function place(shape: Shape, x: number, y: number, scale = 1, turn = 0, scaleY = scale): Shape {
  const cos = Math.cos((turn * Math.PI) / 180);
  const sin = Math.sin((turn * Math.PI) / 180);
  const placed = new Path2D();
  // Scales first, then turns, then moves. A negative `scale` with a positive `scaleY` mirrors left
  // and right.
  placed.addPath(shape, { a: cos * scale, b: sin * scale, c: -sin * scaleY, d: cos * scaleY, e: x, f: y });
  return placed;
}

export function join(...shapes: Shape[]): Shape {
  const all = new Path2D();
  for (const shape of shapes) all.addPath(shape);
  return all;
}

/** `shape` grown by `width` on all sides. */
export function grow(shape: Shape, width: number): Shape {
  // Half of a stroke lies on either side of the outline, hence twice the width. Both steps work on
  // copies, because `stroke` and `op` change the path they are called on.
  const outline = new Path2D(shape).stroke({ width: Math.abs(width) * 2, join: StrokeJoin.Round });
  return new Path2D(shape).op(outline, width > 0 ? PathOp.Union : PathOp.Difference);
}
