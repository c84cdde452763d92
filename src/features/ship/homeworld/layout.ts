import { assert } from "../../../common/assert.ts";
import type { Drawing } from "../../../engine/draw/Drawing.ts";
import type { HomeCabin } from "../../../model/home/HomeCabin.ts";
import { HomeGoodsType } from "../../../model/home/homeTypes.ts";
import type { LayoutEntry } from "../../../model/home/layoutRecords.ts";
import { NetMgr } from "../../../net/NetMgr.ts";
import { Consts } from "../../../world/Consts.ts";
import type { XY } from "../../../world/level/Ground.ts";
import type { World } from "../../../world/World.ts";
import type { EditableCabin } from "./EditableCabin.ts";

const { TileWidth, TileHeight } = Consts;

/** The thing of the map from which cabins are counted. */
const ORIGIN = "原点";

/** Where a cabin of the player is. Places are in tiles from the origin, upwards. */
export interface CabinState {
  uid: number;
  typeID: number;
  /** Or else it lies in store, and its place means nothing. */
  placed: boolean;
  x: number;
  y: number;
}

export type CabinStates = Map<number, CabinState>;

/** A layout as the server takes it. Two that are the same have the same text. */
export interface HomelandArchive {
  cabins: LayoutEntry[];
}

/** The lower left corner of the tile in which the origin lies. */
export function getCabinOrigin({ level }: World): XY {
  const { x, y } = assert(
    level.mapObjects.find(({ name }) => name === ORIGIN),
    `the home has no ${ORIGIN}`,
  );
  return { x: Math.floor(x / TileWidth) * TileWidth, y: (Math.floor(y / TileHeight) + 1) * TileHeight };
}

/** The nearest multiple of `step`, the greater one of two. */
export const align = (value: number, step: number) => Math.floor(value / step + 0.5) * step;

/** The last one that lies under the point. */
export const peek = (cabins: readonly EditableCabin[], x: number, y: number) =>
  cabins.findLast(({ viewRect }) => viewRect.contain(x, y));

function collectCabinStates(states: CabinStates, cabins: Record<number, HomeCabin>, placed: boolean) {
  for (const [key, { type, position }] of Object.entries(cabins)) {
    const uid = Number(key);
    states.set(uid, { uid, typeID: type, placed, x: placed ? position.x : 0, y: placed ? position.y : 0 });
  }
}

export function makeCabinStatesFromPlayer(): CabinStates {
  const { cabins, cabinsBag } = NetMgr.inst.player.home;
  const states: CabinStates = new Map();
  collectCabinStates(states, cabins, true);
  collectCabinStates(states, cabinsBag, false);
  return states;
}

export const cloneCabinStates = (states: CabinStates): CabinStates =>
  new Map([...states].map(([uid, state]) => [uid, { ...state }]));

/** What stands in the home. */
export function serialize(states: CabinStates): HomelandArchive {
  const placed = [...states.values()].filter((state) => state.placed).sort((a, b) => a.uid - b.uid);
  return { cabins: placed.map(({ uid, x, y }) => ({ type: HomeGoodsType.Cabin, id: uid, position: { x, y, z: 0 } })) };
}

/** Lines between tiles, from the lower left corner to the right and upwards. */
export function drawAlignGrids(pen: Drawing, columns: number, rows: number, color: string, width: number) {
  for (let i = 0; i <= columns; i++) pen.line(i * TileWidth, 0, i * TileWidth, -rows * TileHeight, color, width);
  for (let i = 0; i <= rows; i++) pen.line(0, -i * TileHeight, columns * TileWidth, -i * TileHeight, color, width);
}
