import { assert } from "../../common/assert.ts";

/** How a projectile starts and how fast it may become. Pixels and seconds; x counts along its facing. */
export interface ProjectileParams {
  velX: number;
  velY: number;
  accelX: number;
  accelY: number;
  velXMin: number;
  velXMax: number;
  velYMin: number;
  velYMax: number;
}

/** From the eight entries of a skill's column. */
export function readParams(list: readonly (number | string)[]): ProjectileParams {
  assert(list.length === 8, `a projectile needs 8 parameters, not ${list.length}`);
  const [velX, velY, accelX, accelY, velXMin, velXMax, velYMin, velYMax] = list.map(Number);
  return { velX, velY, accelX, accelY, velXMin, velXMax, velYMin, velYMax };
}
