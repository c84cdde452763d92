/*
 * Keeps the furniture of a room in order from the bottom up: `firstDecorate` names the lowest
 * piece, and each piece names its neighbours by suit and index, with suit -1 for none. A piece has
 * to be in `room.decorate` before it is linked and still be there when it is unlinked, because
 * links are followed by looking pieces up there. A move is an unlinking followed by a linking.
 */
import { assert } from "../../common/assert.ts";
import type { decorate, Room } from "./roomRecords.ts";
import { decorateIndex } from "./roomRecords.ts";

// The furniture of a room is drawn in the order of a doubly linked list.

const linkTo = (suitId: number, index: number): decorateIndex => Object.assign(new decorateIndex(), { suitId, index });
/**
 * A fresh object for each link, so that changing one piece's link can't change another's.
 */
const copy = ({ suitId, index }: decorateIndex): decorateIndex => linkTo(suitId, index);
const isNone = ({ suitId }: decorateIndex): boolean => suitId === -1;

const pieceAt = (room: Room, { suitId, index }: decorateIndex): decorate =>
  assert(room.decorate[suitId]?.[index], `no furniture ${suitId}/${index} in the room`);

function checkNotItself({ suitId, index }: decorateIndex, previous: decorateIndex) {
  const isItself = suitId === previous.suitId && index === previous.index;
  assert(!isItself, `furniture ${suitId}/${index} can't stand above itself`);
}

/** Puts a piece right above `previous`, or at the bottom when that names none. */
export function linkPiece(room: Room, key: decorateIndex, previous: decorateIndex) {
  checkNotItself(key, previous);
  const piece = pieceAt(room, key);
  const below = isNone(previous) ? undefined : pieceAt(room, previous);
  const next = copy(below ? below.next : room.firstDecorate);
  const above = isNone(next) ? undefined : pieceAt(room, next);
  piece.previous = copy(previous);
  piece.next = next;
  if (above) above.previous = copy(key);
  if (below) below.next = copy(key);
  else room.firstDecorate = copy(key);
}

/** Joins the neighbours of a piece. */
export function unlinkPiece(room: Room, key: decorateIndex) {
  const { previous, next } = pieceAt(room, key);
  const below = isNone(previous) ? undefined : pieceAt(room, previous);
  const above = isNone(next) ? undefined : pieceAt(room, next);
  if (above) above.previous = copy(previous);
  if (below) below.next = copy(next);
  else room.firstDecorate = copy(next);
}

export function movePiece(room: Room, key: decorateIndex, previous: decorateIndex) {
  checkNotItself(key, previous);
  // Looked up before the unlinking, so that a missing target throws while the piece is still in
  // the list.
  if (!isNone(previous)) pieceAt(room, previous);
  unlinkPiece(room, key);
  linkPiece(room, key, previous);
}
