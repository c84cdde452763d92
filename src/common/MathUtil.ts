import { random } from "./random.ts";

export interface Point {
  x: number;
  y: number;
}

/** What `contains` reads of a display object. */
interface Area extends Point {
  width: number;
  height: number;
  anchorX?: number;
  anchorY?: number;
}

const DEGREES = 180 / Math.PI;

/** From `min` up to but not including `max`. */
export const randomBetween = (min: number, max: number): number => min + random() * (max - min);

export const randomNegOneOne = (): number => randomBetween(-1, 1);

export const lerp = (src: number, dst: number, f: number): number => src + (dst - src) * f;

export const clamp = (value: number, min: number, max: number): number => Math.max(min, Math.min(value, max));

/** For comparing distances without the cost of a root. */
export const distanceSQ = (x1: number, y1: number, x2: number, y2: number): number => (x2 - x1) ** 2 + (y2 - y1) ** 2;

export const getDistance = (x0: number, y0: number, x1: number, y1: number): number =>
  Math.sqrt(distanceSQ(x0, y0, x1, y1));

/** The bearing from one point to another like a compass shows it: 0 up, 90 right, 180 down, 270 left. */
export function getAngleOfTwoPoints(x1: number, y1: number, x2: number, y2: number): number {
  if (x1 === x2 && y1 === y2) return 0;
  return (Math.atan2(x2 - x1, y1 - y2) * DEGREES + 360) % 360;
}

/** Whether a point of the view's parent lies on the view. */
export function contains(view: Area | undefined | null, x: number, y: number): boolean {
  if (!view) return false;
  const left = view.x - view.width * (view.anchorX || 0);
  const top = view.y - view.height * (view.anchorY || 0);
  return x >= left && x <= left + view.width && y >= top && y <= top + view.height;
}

/** Where a child stands in the middle of its parent. */
export const getCenterPos = (parentWidth: number, parentHeight: number, width: number, height: number): Point => ({
  x: (parentWidth - width) / 2,
  y: (parentHeight - height) / 2,
});
