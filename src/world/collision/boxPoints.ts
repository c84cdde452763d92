import type { PointPair } from "./Polygon.ts";

/** Corners of a rectangle around its anchor: top left, top right, bottom right, bottom left. */
export function boxPoints(width: number, height: number, anchorX: number, anchorY: number): PointPair[] {
  const left = 0 - width * anchorX;
  const top = 0 - height * anchorY;
  return [
    [left, top],
    [left + width, top],
    [left + width, top + height],
    [left, top + height],
  ];
}
