/*
 * Answers whether a dormitory's rooms can be built and filled, and carries it out. The `can` and
 * `check` functions change nothing, while those that add or delete rely on the caller to have
 * asked first and leave the bag alone. Furniture lies in `room.decorate` by suit and index and is
 * also linked for drawing, whereas backdrops lie in `backdropDecorate` by suit and area, without
 * links. The first placing of a kind is passed to the player's guide as a task.
 */
import { assert } from "../../common/assert.ts";
import { DecorationAreaType, DecorationGroundType } from "../../common/names/Carrier.ts";
import { DBC } from "../../config/DBC.ts";
import type { ExtRow } from "../../config/rows.ts";
import type { ItemSpec } from "../../config/schema.ts";
import { getRootPlayer } from "../player/rootPlayer.ts";
import type { Check } from "../util/Check.ts";
import { allowed, refused } from "../util/Check.ts";
import { sumOf } from "../util/Util.ts";
import { linkPiece, unlinkPiece } from "./decorationChain.ts";
import type { HomeCabin } from "./HomeCabin.ts";
import { CabinType, CabinTypeRows } from "./homeTypes.ts";
import type { decorateIndex } from "./roomRecords.ts";
import { decorate, Room } from "./roomRecords.ts";

/** `pos` of a decoration task. */
export const Furniture = 1;
export const Backdrop = 2;

/** Grounds, wallpapers and ceilings are the first kind of their area. A room has one of each, and they aren't furniture. */
export const isBackdrop = (id: number): boolean => DBC.homeDecrate.get(id)?.typeId === DecorationGroundType.Floor;

/**
 * Counts pieces over all suits; backdrops are kept apart and don't use up the level's
 * `decorateNum`.
 */
export const countFurniture = (room: Room): number =>
  sumOf(Object.values(room.decorate).map((group) => Object.keys(group).length));

/** Rows of all furniture in a dormitory's rooms; other cabins have none. */
export function furnitureCfgs(cabin: HomeCabin): ExtRow<"homeDecrate">[] {
  // The result has one row for each piece, so two chairs of a kind give the same row twice and
  // count twice in a sum.
  if (cabin.type !== CabinType.Dormitory) return [];
  const groups = Object.values(cabin.rooms.room).flatMap((room) => Object.values(room.decorate));
  const pieces = groups.flatMap((group) => Object.values(group));
  return pieces.map(({ id }) => assert(DBC.homeDecrate.get(id), `invalid_decorate${id}`));
}

/** Price of the room that is built after `rooms` others. */
export const roomCost = (rooms: number): ItemSpec[] => {
  // Rooms have their own rows, 1000 above those of the dormitories themselves. With the tables of
  // the tests, the first room is priced by row 41001 and the second by 41002.
  const row = CabinType.Dormitory * CabinTypeRows + 1000 + rooms + 1;
  return DBC.homeCabinNum.need(row).cost;
};

export function canAddRoom(cabin: HomeCabin, roomId: number): Check {
  if (cabin.rooms.room[roomId]) return refused("have_room");
  const cfg = cabin.getDormitoryLevelCfg();
  if (!cfg) return refused("invalid_cfg");
  const rooms = cabin.getRoomNum();
  if (rooms >= cfg.roomNum) return refused("room_num_max");
  // The price depends on how many rooms there are, not on `roomId`, so rooms can be built in any
  // order of their ids.
  return getRootPlayer(cabin).item.checkCost(roomCost(rooms));
}

/** Builds a room with its first ground, wall and ceiling. The price is taken elsewhere. */
export function addRoom(cabin: HomeCabin, cabinId: number, roomId: number) {
  // All rows are looked up before the room is created, so a missing one throws while the cabin is
  // still unchanged.
  const first = assert(DBC.homeRoomDeafultDecrate.get(roomId), `invalid_homeRoomDeafultDecrate_cfg${roomId}`);
  const backdrops = [
    { area: DecorationAreaType.Ground, id: first.groundId },
    { area: DecorationAreaType.Wall, id: first.wallId },
    { area: DecorationAreaType.Top, id: first.topId },
  ].map(({ area, id }) => ({ area, id, suitId: assert(DBC.homeDecrate.get(id), "invalid_decrate_cfg").suitId }));

  cabin.rooms.room[roomId] = new Room();
  const { home } = getRootPlayer(cabin);
  for (const { area, id, suitId } of backdrops) {
    const groups = cabin.rooms.room[roomId].backdropDecorate;
    groups[suitId] ??= {};
    groups[suitId][area] = Object.assign(new decorate(), { id });
    // A suit of 0 or less stands for no suit: the backdrop is placed, but it opens nothing and
    // offers no task.
    if (suitId <= 0) continue;
    if (home.checkCanOpenSuit(suitId)[0]) home.openSuit(suitId);
    offerFirstTask(cabin, groups[suitId][area], cabinId, roomId, suitId, area, Backdrop);
  }
}

/**
 * Ownership is asked last, so a piece that doesn't fit is refused for that reason even when the
 * player has none of it.
 */
export function canAddFurniture(cabin: HomeCabin, roomId: number, index: number, id: number): Check {
  const room = cabin.rooms.room[roomId];
  if (!room) return refused("invalid_roomid");
  const fits = checkFurniture(cabin, room, index, id);
  return fits[0] ? isOwned(cabin, id) : fits;
}

/** Whether the room takes a piece, whoever owns it. */
export function checkFurniture(cabin: HomeCabin, room: Room, index: number, id: number): Check {
  const cfg = DBC.homeDecrate.get(id);
  if (!cfg) return refused("invalid_decrate_cfg");
  // An index is taken only within its suit, so pieces of two suits can both have index 0.
  if (room.decorate[cfg.suitId]?.[index]) return refused("have_decrate");
  if (cfg.needRoomLevel > cabin.level) return refused("leval_limit");
  const levelCfg = cabin.getDormitoryLevelCfg();
  if (!levelCfg) return refused("invalid_cfg");
  return countFurniture(room) >= levelCfg.decorateNum ? refused("decorate_num_max") : allowed;
}

export function addFurniture(
  cabin: HomeCabin,
  cabinId: number,
  roomId: number,
  index: number,
  { id, x, y, scaleX }: Pick<decorate, "id" | "x" | "y" | "scaleX">,
  previous: decorateIndex,
): Check {
  const cfg = DBC.homeDecrate.get(id);
  if (!cfg) return refused("invalid_decrate_cfg");
  const room = cabin.rooms.room[roomId];
  const { suitId } = cfg;
  room.decorate[suitId] ??= {};
  room.decorate[suitId][index] = Object.assign(new decorate(), { id, x, y, scaleX });
  offerFirstTask(cabin, room.decorate[suitId][index], cabinId, roomId, suitId, index, Furniture);
  // Comes after the piece is stored, since `linkPiece` looks it up by this key.
  linkPiece(room, { suitId, index }, previous);
  return allowed;
}

export function canDelFurniture(cabin: HomeCabin, roomId: number, suitId: number, index: number): Check {
  const room = cabin.rooms.room[roomId];
  if (!room) return refused("invalid_roomid");
  if (!room.decorate[suitId]) return refused("invalid_suitId");
  return room.decorate[suitId][index] ? allowed : refused("not_have_decrate");
}

/** The id of what stood there. */
export function delFurniture(cabin: HomeCabin, roomId: number, suitId: number, index: number): number {
  const room = cabin.rooms.room[roomId];
  // The piece has to be in the room still, because its own links tell which neighbours to join.
  unlinkPiece(room, { suitId, index });
  const { id } = room.decorate[suitId][index];
  delete room.decorate[suitId][index];
  // An emptied suit is dropped, so that `canDelFurniture` then answers `invalid_suitId` for it.
  if (!Object.keys(room.decorate[suitId]).length) delete room.decorate[suitId];
  return id;
}

export function canChangeBackdrop(cabin: HomeCabin, roomId: number, suitId: number, index: number, id: number): Check {
  const room = cabin.rooms.room[roomId];
  if (!room) return refused("invalid_roomid");
  const fits = checkBackdrop(room, suitId, index, id);
  return fits[0] ? isOwned(cabin, id) : fits;
}

/** A ground can only take the place of a ground of the same kind, and so on. */
export function checkBackdrop(room: Room, suitId: number, index: number, id: number): Check {
  // Suit and index name the place of the old backdrop. The new one needs the same `type` and
  // `typeId`, but its own suit isn't compared.
  if (!room.backdropDecorate[suitId]) return refused("invalid_suitId");
  const old = room.backdropDecorate[suitId][index];
  if (!old) return refused("not_have_decrate");
  const cfg = DBC.homeDecrate.get(id);
  const oldCfg = DBC.homeDecrate.get(old.id);
  if (!cfg || !oldCfg) return refused("invalid_decrate_cfg");
  const isSameKind = cfg.type === oldCfg.type && cfg.typeId === oldCfg.typeId;
  return isSameKind ? allowed : refused(`invalid_type${id}`);
}

/**
 * A kind with none left has no entry in the bag, so a missing entry means that nothing is owned.
 */
const isOwned = (cabin: HomeCabin, id: number): Check =>
  getRootPlayer(cabin).homeDecorate.bag[id] ? allowed : refused("decorate_not_enough");

/** Only the first decoration of a kind offers a task when it is placed. */
export function offerFirstTask(
  cabin: HomeCabin,
  placed: decorate,
  cabinId: number,
  roomId: number,
  suitId: number,
  index: number,
  pos: number,
) {
  // `used` is kept for the player and not for the room, so a kind that was placed in one room
  // offers nothing in the next.
  const { guide, homeDecorate } = getRootPlayer(cabin);
  if (homeDecorate.used[placed.id]) return;
  guide.pushTask([], placed, cabinId, roomId, suitId, index, pos);
  homeDecorate.used[placed.id] = 1;
}
