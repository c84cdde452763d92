import { GameGlobal } from "../../common/GameGlobal.ts";
import { Polygon } from "../collision/Polygon.ts";

const cache = new Map<string, Polygon | undefined>();

/** Colliders drawn with the skeletons: name to x0, y0, x1, y1, … */
export const collidersOf = (basename: string): Record<string, number[]> | undefined =>
  GameGlobal.ResMeta[basename]?.colliders;

/** Attack colliders, one polygon for each skeleton, name and scale. Whoever takes one places it before his own test. */
export const ColliderCache = {
  /** `scaleX` below 0 mirrors the collider; its height follows the size alone. */
  alloc(filename: string, animName: string, scaleX: number): Polygon | undefined {
    const key = `${filename}_${animName}_${scaleX}`;
    if (cache.has(key)) return cache.get(key);
    const numbers = collidersOf(filename)?.[animName];
    const polygon = numbers && new Polygon(0, 0, toPoints(numbers, scaleX, -Math.abs(scaleX)));
    cache.set(key, polygon);
    return polygon;
  },
};

export function toPoints(numbers: readonly number[], scaleX = 1, scaleY = 1): [number, number][] {
  const points: [number, number][] = [];
  for (let i = 0; i + 1 < numbers.length; i += 2) points.push([numbers[i] * scaleX, numbers[i + 1] * scaleY]);
  return points;
}
