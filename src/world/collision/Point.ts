/*
 * A polygon with one corner at its own position, so it has no edge to test along.
 */
import type { PointPair } from "./Polygon.ts";
import { Polygon } from "./Polygon.ts";

const ORIGIN: readonly PointPair[] = [[0, 0]];

export class Point extends Polygon {
  constructor(x = 0, y = 0, padding = 0) {
    super(x, y, ORIGIN, 0, 1, 1, padding, "point");
  }
}
