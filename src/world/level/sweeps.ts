import { Consts } from "../Consts.ts";
import { GridTypes } from "../map/GridTypes.ts";
import type { Ground } from "./Ground.ts";
import type { Platform } from "./Platform.ts";
import { PlatformType } from "./Platform.ts";

const { TileWidth, TileHeight } = Consts;

/** Steps across the border of a map, small enough to miss nothing. */
const OVER_EDGE = 0.001;
const PAST_TARGET = 0.00001;
const LEAVING_START = 0.0001;

const hold = (value: number, count: number) => Math.max(0, Math.min(count - 1, value));

/** Whether there is a way to sweep at all; a position gone astray counts as standing still. */
const isMove = (from: number, to: number) => from !== to && Number.isFinite(to - from);

/** The stop nearer to the start, of the tiles and of the dynamic platforms. */
export function raycastX(ground: Ground, px: number, y: number, x: number, space: number, ignore?: Platform): number {
  if (!Number.isFinite(x - px)) return px;
  const byGrid = raycastXByGrid(ground, px, y, x, space);
  const byCollison = raycastXByCollison(ground, px, y, x, space, ignore);
  return x >= px ? Math.min(byGrid, byCollison) : Math.max(byGrid, byCollison);
}

export function raycastY(ground: Ground, x: number, py: number, y: number, space: number, ignore?: Platform): number {
  if (!Number.isFinite(y - py)) return py;
  const byGrid = raycastYByGrid(ground, x, py, y, space);
  const byCollision = raycastYByCollision(ground, x, py, y, space, ignore);
  return y >= py ? Math.min(byGrid, byCollision) : Math.max(byGrid, byCollision);
}

/** Only solid tiles stop a move sideways, and the border of a battle area for bodies inside it. */
export function raycastXByGrid(ground: Ground, px: number, y: number, x: number, space: number): number {
  if (!isMove(px, x)) return px;
  const map = ground.getMapInstance(px, y);
  if (!map || leavesBattleArea(ground, px, x, y)) return px;

  const { types } = map;
  const { tileNumX, tileNumY } = map.res;
  const step = x > px ? 1 : -1;
  const gap = space * step;
  const row = hold(Math.floor((y - map.y) / TileHeight), tileNumY) * tileNumX;
  const start = hold(Math.floor((px - map.x + LEAVING_START * step) / TileWidth), tileNumX);
  const end = Math.floor((x + gap - map.x) / TileWidth);
  const last = hold(end, tileNumX);
  for (let column = start; ; column += step) {
    if (types[row + column] === GridTypes.Block) {
      const edge = step > 0 ? column : column + 1;
      return map.x + edge * TileWidth - gap;
    }
    if ((last - column) * step <= 0) break;
  }
  if (end === last) return x;
  const border = (step > 0 ? map.rect.right : map.x) + OVER_EDGE * step;
  const target = (x - border) * step > 0 ? x : border + PAST_TARGET * step;
  return raycastXByGrid(ground, border, y, target, space);
}

function leavesBattleArea({ battleArea }: Ground, px: number, x: number, y: number): boolean {
  if (!battleArea || y >= battleArea.bottom || y + 1 <= battleArea.y) return false;
  const isInside = (at: number) => at < battleArea.right && at + PAST_TARGET > battleArea.x;
  return isInside(px) && !isInside(x);
}

/** What `tileRaycastY` says of one map, across all of them. */
export function raycastYByGrid(ground: Ground, x: number, py: number, y: number, space: number): number {
  if (!isMove(py, y)) return py;
  const map = ground.getMapInstance(x, py);
  if (!map) return py;

  const { tileNumX, tileNumY } = map.res;
  const step = y > py ? 1 : -1;
  const gap = space * step;
  const column = hold(Math.floor((x - map.x) / TileWidth), tileNumX);
  const start = hold(Math.floor((py - map.y) / TileHeight), tileNumY);
  const end = Math.floor((y + gap - map.y) / TileHeight);
  const last = hold(end, tileNumY);
  const stop = map.tileRaycastY(column, start, last, step > 0);
  if (stop >= 0) return map.y + (step > 0 ? stop : stop + 1) * TileHeight - gap;
  if (end === last) return y;
  const border = (step > 0 ? map.rect.bottom : map.y) + OVER_EDGE * step;
  const target = (y - border) * step > 0 ? y : border + PAST_TARGET * step;
  return raycastYByGrid(ground, x, border, target, space);
}

/** Of several platforms in the way, the last of the list decides. */
export function raycastXByCollison(
  ground: Ground,
  px: number,
  y: number,
  x: number,
  space: number,
  ignore?: Platform,
): number {
  let stop = x;
  for (const platform of ground.dynamicPlatforms) {
    const { rect } = platform;
    if (platform === ignore || platform.type !== PlatformType.DynamicBlock) continue;
    if (y >= rect.y && y < rect.bottom) stop = stopAt(stop, px, x, rect.x - space, rect.right + space, true);
  }
  return stop;
}

export function raycastYByCollision(
  ground: Ground,
  x: number,
  py: number,
  y: number,
  space: number,
  ignore?: Platform,
): number {
  let stop = y;
  for (const platform of ground.dynamicPlatforms) {
    const { rect } = platform;
    if (platform === ignore || x < rect.x || x >= rect.right) continue;
    const pushesOut = platform.type === PlatformType.DynamicBlock;
    stop = stopAt(stop, py, y, rect.y - space, rect.bottom + space, pushesOut);
  }
  return stop;
}

/** Where a move from `from` to `to` ends at a platform that keeps the open interval free, or `stop` if it misses it. */
function stopAt(stop: number, from: number, to: number, start: number, end: number, pushesOut: boolean): number {
  if (Math.min(from, to) >= end || Math.max(from, to) <= start) return stop;
  const isInside = (at: number) => at > start && at < end;
  // Whoever starts inside may always leave; staying inside is pushed to the nearer side.
  if (isInside(from)) return pushesOut && isInside(to) ? (from - start <= end - from ? start : end) : stop;
  return to >= from ? start : end;
}
