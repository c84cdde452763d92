import type { Point } from "../../../common/MathUtil.ts";

/** Dots of a way on the map. */
export interface RouteDot extends Point {
  /** Towards the next one, in degrees. */
  angle: number;
}

const SAMPLES = 20;
const DEGREES = 180 / Math.PI;

const mirrored = (end: Point, next: Point): Point => ({ x: 2 * end.x - next.x, y: 2 * end.y - next.y });

/** Points of the smooth line along the corners, from the first to just before the last. */
function* curveAlong(corners: readonly Point[]): Generator<Point> {
  const points = [mirrored(corners[0], corners[1]), ...corners, mirrored(corners.at(-1)!, corners.at(-2)!)];
  for (let k = 0; k + 3 < points.length; k++) {
    for (let sample = 0; sample < SAMPLES; sample++) {
      const t = sample / SAMPLES;
      const shares = [
        (1 - t) ** 3 / 6,
        (3 * t ** 3 - 6 * t ** 2 + 4) / 6,
        (-3 * t ** 3 + 3 * t ** 2 + 3 * t + 1) / 6,
        t ** 3 / 6,
      ];
      const sum = (axis: "x" | "y") => shares.reduce((sum, share, i) => sum + share * points[k + i][axis], 0);
      yield { x: sum("x"), y: sum("y") };
    }
  }
}

/** Dots along several ways, one after the other, each `gap` or more from the one before. The last one only ends the row. */
export function routeDots(ways: readonly (readonly Point[])[], gap: number): RouteDot[] {
  const dots: Point[] = [];
  for (const way of ways) {
    if (way.length < 2) continue;
    for (const point of curveAlong(way)) {
      const last = dots.at(-1);
      if (!last || Math.hypot(point.x - last.x, point.y - last.y) >= gap) dots.push(point);
    }
  }
  return dots.slice(0, -1).map(({ x, y }, i) => {
    const next = dots[i + 1];
    return { x, y, angle: (Math.atan2(next.y - y, next.x - x) * DEGREES + 360) % 360 };
  });
}
