import { boxPoints } from "./boxPoints.ts";
import { Polygon } from "./Polygon.ts";

/** A rectangle whose anchor, a share of its size, lies at (x, y): (0, 0) is its top left, (0.5, 1) its bottom centre. */
export function createColliderBox(
  x: number,
  y: number,
  width: number,
  height: number,
  anchorX: number,
  anchorY: number,
  angle = 0,
): Polygon {
  return new Polygon(x, y, boxPoints(width, height, anchorX, anchorY), angle);
}
