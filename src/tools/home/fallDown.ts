import { Consts } from "../../world/Consts.ts";
import { GridTypes } from "../../world/map/GridTypes.ts";
import { Rect } from "../../world/Rect.ts";
import type { EditableItem } from "./EditableItem.ts";
import type { EditableRoom } from "./EditableRoom.ts";
import { canPlaceRoom } from "./placing.ts";

const { TileWidth, TileHeight } = Consts;
/** Pixels in a second. */
const ITEM_SPEED = 960;

/** The tile of the first room that covers the place. */
export function getTileType(rooms: readonly EditableRoom[], tx: number, ty: number): number {
  for (const { mapInstance: map } of rooms) {
    if (!map) continue;
    const [x, y] = [tx - map.tx, ty - map.ty];
    const { tileNumX, tileNumY } = map.res;
    if (x >= 0 && y >= 0 && x < tileNumX && y < tileNumY) return map.types[x + y * tileNumX];
  }
  return GridTypes.None;
}

/** All but the held room go down by a tile where there is room, the lowest first. */
export function updateRoomFallDown(rooms: readonly EditableRoom[], held?: EditableRoom) {
  const sorted = [...rooms].sort((a, b) => a.rc.maxY - b.rc.maxY);
  for (const room of sorted) {
    const { minX, minY, maxX, maxY } = room.viewRect;
    const lower = new Rect(minX, minY + TileHeight, maxX, maxY + TileHeight);
    if (room !== held && canPlaceRoom(lower, sorted, room)) room.moveViewTo(minX, lower.minY);
  }
}

/** All but the held item fall onto the planks of rooms, or to the ground. */
export function updateItemFallDown(
  items: readonly EditableItem[],
  rooms: readonly EditableRoom[],
  dt: number,
  held?: EditableItem,
) {
  // Never past a tile.
  const step = Math.min(ITEM_SPEED * dt, TileHeight - 1);
  for (const item of items) {
    if (item === held) continue;
    const { minX, maxY, height, centerX } = item.viewRect;
    const isPlank = (row: number) => getTileType(rooms, Math.floor(centerX / TileWidth), row) === GridTypes.Platform;
    const [row, next] = [maxY, maxY + step].map((y) => Math.floor(y / TileHeight));
    const floor = isPlank(row) ? row : isPlank(next) ? next : undefined;
    const bottom = Math.min(0, floor === undefined ? maxY + step : floor * TileHeight);
    if (bottom !== maxY) item.moveViewTo(minX, bottom - height);
  }
}
