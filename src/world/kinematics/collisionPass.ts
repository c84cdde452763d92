import { Consts } from "../Consts.ts";
import type { Ground, XY } from "../level/Ground.ts";
import type { Platform } from "../level/Platform.ts";

/** Keeps rays off the edge that the body touches. */
const INSET = 0.0001;
/** Every tile beside a body is met by a ray. */
const RAY_DISTANCE = Consts.TileHeight - 1;

/** Where a body standing at (px, y) stops that moves sideways to `x`: at the nearest thing on any height. */
export function multiRayCastX(
  level: Ground,
  px: number,
  x: number,
  y: number,
  width: number,
  height: number,
  ignorePlatform?: Platform,
): number {
  if (x === px) return x;
  // Above the level there is nothing to run into.
  const top = Math.max(y - height, level.rect.y);
  const nearer = x > px ? Math.min : Math.max;
  let stop = level.raycastX(px, top, x, width / 2, ignorePlatform);
  for (let at = y - INSET; at > top; at -= RAY_DISTANCE) {
    stop = nearer(stop, level.raycastX(px, at, x, width / 2, ignorePlatform));
  }
  return stop;
}

/** Moves a body of this size from (px, py) as far towards (x, y) as the ground lets it: first up or down, then aside. */
export function collisonPass(
  result: XY,
  level: Ground,
  px: number,
  py: number,
  x: number,
  y: number,
  width: number,
  height: number,
  ignorePlatform?: Platform,
) {
  // Downwards the feet lead, upwards the head. Who finds no room above his head stays where he is.
  let atY = y;
  // Whoever has risen to the upper edge of the level comes down from there again.
  const from = Math.max(py - INSET, level.rect.y);
  if (y > py) atY = level.raycastY(px, from, y, 0, ignorePlatform);
  else if (y < py) atY = Math.min(level.raycastY(px, from, y, height, ignorePlatform), py);
  let atX = multiRayCastX(level, px, x, atY, width, height, ignorePlatform);
  const way = x - px;
  if ((atX - px) * way < 0) {
    // Pushed back out of something. If that is blocked too, the body is wedged and stays.
    const back = multiRayCastX(level, px, atX, atY, width, height, ignorePlatform);
    atX = (back - px) * way > 0 ? px : atX;
  }
  result.x = atX;
  result.y = atY;
}
