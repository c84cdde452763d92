import { deepCopy } from "../../common/StringUtil.ts";
import { DBC } from "../../config/DBC.ts";
import { getRootPlayer } from "../player/rootPlayer.ts";
import { withdrawTask } from "../quest/homeTasks.ts";
import { addTo } from "../util/addTo.ts";
import type { Check } from "../util/Check.ts";
import { allowed, refused } from "../util/Check.ts";
import { linkPiece, movePiece, unlinkPiece } from "./decorationChain.ts";
import { Backdrop, checkBackdrop, checkFurniture, Furniture, isBackdrop, offerFirstTask } from "./dormitory.ts";
import type { HomeCabin } from "./HomeCabin.ts";
import type { decorate, decorateIndex } from "./roomRecords.ts";
import { decorateIndex as Link, decorate as Piece, Room } from "./roomRecords.ts";

type Key = Pick<decorateIndex, "suitId" | "index">;
type Place = Pick<decorate, "x" | "y" | "scaleX"> & {
  /** The piece right below, or -1 and -1 for the bottom. */
  previous: Key;
};

/** All that changes when a room is dressed anew, carried out in this order. */
export interface Dressing {
  remove: Key[];
  /** The suit of a piece follows from its row. */
  add: (Place & { index: number; id: number })[];
  move: (Place & Key)[];
  /** Ground, wall and ceiling; `suitId` and `index` say which. */
  change: (Key & { id: number; scaleX: number })[];
}

/** Puts furniture and backdrops of a room in place and back into the bag: all of it, or nothing. */
export function dressRoom(cabin: HomeCabin, cabinId: number, roomId: number, dressing: Dressing): Check {
  const old = cabin.rooms.room[roomId];
  if (!old) return refused("invalid_roomid");
  const room: Room = Object.assign(new Room(), deepCopy(old));
  const { homeDecorate, guide } = getRootPlayer(cabin);
  const bag = { ...homeDecorate.bag };
  const refusal = change(cabin, room, bag, dressing);
  if (refusal) return refused(refusal);

  // Whoever puts a piece up elsewhere is asked for the same again.
  for (const { suitId, index } of dressing.remove) {
    const { id } = old.decorate[suitId][index];
    if (withdrawTask(guide, { cabinId, roomId, suitId, index, pos: Furniture })) delete homeDecorate.used[id];
  }
  cabin.rooms.room[roomId] = room;
  homeDecorate.bag = Object.fromEntries(Object.entries(bag).filter(([, count]) => count > 0));
  const { decorate: furniture, backdropDecorate: backdrops } = cabin.rooms.room[roomId];
  for (const { id, index } of dressing.add) {
    const { suitId } = DBC.homeDecrate.need(id);
    offerFirstTask(cabin, furniture[suitId][index], cabinId, roomId, suitId, index, Furniture);
  }
  for (const { suitId, index } of dressing.change)
    offerFirstTask(cabin, backdrops[suitId][index], cabinId, roomId, suitId, index, Backdrop);
  return allowed;
}

/** Works on copies. Answers why it can't be done. */
function change(
  cabin: HomeCabin,
  room: Room,
  bag: Record<number, number>,
  { remove, add, move, change }: Dressing,
): string | undefined {
  const pieceAt = ({ suitId, index }: Key) => room.decorate[suitId]?.[index];
  const isAbove = (key: Key, previous: Key) =>
    previous.suitId === -1 ||
    (!!pieceAt(previous) && !(previous.suitId === key.suitId && previous.index === key.index));

  for (const key of remove) {
    const piece = pieceAt(key);
    if (!piece) return "not_have_decrate";
    unlinkPiece(room, key);
    addTo(bag, piece.id);
    delete room.decorate[key.suitId][key.index];
    if (!Object.keys(room.decorate[key.suitId]).length) delete room.decorate[key.suitId];
  }
  for (const { id, index, x, y, scaleX, previous } of add) {
    const [fits, code] = checkFurniture(cabin, room, index, id);
    if (!fits) return code;
    if (isBackdrop(id)) return "invalid_type";
    if (!bag[id]) return "decorate_not_enough";
    const key = { suitId: DBC.homeDecrate.need(id).suitId, index };
    if (!isAbove(key, previous)) return "invalid_index";
    bag[id] -= 1;
    room.decorate[key.suitId] ??= {};
    room.decorate[key.suitId][index] = Object.assign(new Piece(), { id, x, y, scaleX });
    linkPiece(room, key, Object.assign(new Link(), previous));
  }
  for (const { suitId, index, x, y, scaleX, previous } of move) {
    const key = { suitId, index };
    const piece = pieceAt(key);
    if (!piece) return "not_have_decrate";
    if (!isAbove(key, previous)) return "invalid_index";
    movePiece(room, key, Object.assign(new Link(), previous));
    Object.assign(piece, { x, y, scaleX });
  }
  for (const { suitId, index, id, scaleX } of change) {
    const backdrop = room.backdropDecorate[suitId]?.[index];
    // Mirrored only, it stays the same piece.
    if (backdrop?.id !== id) {
      const [fits, code] = checkBackdrop(room, suitId, index, id);
      if (!fits) return code;
      if (!bag[id]) return "decorate_not_enough";
      bag[id] -= 1;
      addTo(bag, backdrop.id);
    }
    Object.assign(backdrop, { id, scaleX });
  }
  return undefined;
}
