import { Consts } from "../../world/Consts.ts";
import { collideRectRect, inside, Rect } from "../../world/Rect.ts";
import type { EditableItem } from "./EditableItem.ts";
import type { EditableRoom } from "./EditableRoom.ts";

export const CABIN_TILES = 16;
const SIDE = CABIN_TILES * Consts.TileWidth;

/** The cabin, seen from its lower left corner; y grows downwards. */
export const cabin = new Rect(0, -SIDE, SIDE, 0);

/** The nearest multiple, the higher one of two. */
export const align = (value: number, alignment: number): number => Math.floor(value / alignment + 0.5) * alignment;

/** The same place with y counted upwards from the floor. */
export const modelOf = ({ minX, minY, maxX, maxY }: Rect): Rect => new Rect(minX, 0 - maxY, maxX, 0 - minY);

export const canPlaceRoom = (viewRect: Rect, rooms: readonly EditableRoom[], ignored?: EditableRoom): boolean =>
  inside(viewRect, cabin) && !rooms.some((room) => room !== ignored && collideRectRect(room.viewRect, viewRect));

/** Only obstacles keep each other away. */
export const canPlaceItem = (
  viewRect: Rect,
  items: readonly EditableItem[],
  ignored: EditableItem | undefined,
  obstacle: boolean,
): boolean =>
  inside(viewRect, cabin) &&
  !(obstacle && items.some((item) => item !== ignored && item.obstacle && collideRectRect(item.viewRect, viewRect)));
