import { DecorationAreaType } from "../../../common/names/Carrier.ts";

const GRID = 20;
/** What of a piece always stays in the room, so that the player can take hold of it again. */
const GRIP = 60;

interface Size {
  width: number;
  height: number;
}

interface Place {
  x: number;
  y: number;
}

const snap = (value: number) => value - (value % GRID);
const hold = (value: number, least: number, most: number) => Math.min(Math.max(value, least), most);

/** Where a piece comes to stand that is carried to a place of its area. A mirrored one reaches to the left of its x. */
export function placeWithin(
  area: DecorationAreaType,
  room: Size,
  { width, height, scaleX, y }: Size & Place & { scaleX: number },
  to: Place,
): Place {
  const grip = Math.min(GRIP, width);
  const reach = scaleX < 0 ? width : 0;
  const x = hold(snap(to.x), grip - width + reach, room.width - grip + reach);
  if (area === DecorationAreaType.Ground) return { x, y: hold(snap(to.y), height, room.height) };
  if (area === DecorationAreaType.Wall) return { x, y: hold(snap(to.y), 0, room.height - height) };
  return { x, y };
}

/** New things stand in the middle of the floor, or hang from the upper edge, beside those that stand there already. */
export function firstPlace(area: DecorationAreaType, room: Size, others: readonly Place[]): Place {
  const y = area === DecorationAreaType.Ground ? room.height : 0;
  let x = room.width / 2;
  while (others.some((other) => other.x === x && other.y === y)) x += 2 * GRID;
  return { x, y };
}
