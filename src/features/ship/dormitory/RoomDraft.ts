import { assert } from "../../../common/assert.ts";
import type { DecorationAreaType } from "../../../common/names/Carrier.ts";
import { DBC } from "../../../config/DBC.ts";
import { isBackdrop } from "../../../model/home/dormitory.ts";
import type { Dressing } from "../../../model/home/dressRoom.ts";
import type { DecorationGroups, decorateIndex, Room } from "../../../model/home/roomRecords.ts";
import { addTo } from "../../../model/util/addTo.ts";

/** A piece of furniture or a backdrop, whose index is its area. */
export interface Decoration extends decorateIndex {
  id: number;
  x: number;
  y: number;
  scaleX: number;
}

const none: decorateIndex = { suitId: -1, index: -1 };

const keyOf = ({ suitId, index }: decorateIndex): decorateIndex => ({ suitId, index });
const isSame = (a: decorateIndex, b: decorateIndex) => a.suitId === b.suitId && a.index === b.index;
const inGroups = (groups: DecorationGroups, { suitId, index }: decorateIndex) => groups[suitId]?.[index];

function decorationAt(groups: DecorationGroups, key: decorateIndex): Decoration | undefined {
  const record = inGroups(groups, key);
  return record && { ...keyOf(key), id: record.id, x: record.x, y: record.y, scaleX: record.scaleX };
}

function* keysOf(groups: DecorationGroups): Generator<decorateIndex> {
  for (const suitId of Object.keys(groups).map(Number)) {
    for (const index of Object.keys(groups[suitId]).map(Number)) yield { suitId, index };
  }
}

/** The furniture of a room from the back to the front. */
function inDrawingOrder({ firstDecorate, decorate }: Room): Decoration[] {
  const pieces: Decoration[] = [];
  let key = firstDecorate;
  for (let piece = decorationAt(decorate, key); piece; piece = decorationAt(decorate, key)) {
    pieces.push(piece);
    key = inGroups(decorate, key).next;
  }
  return pieces;
}

const areaOf = ({ id }: Decoration) => DBC.homeDecrate.need(id).type;

/** A room as the player arranges it, with the decorations that he has left. Nothing of it counts before it is saved. */
export class RoomDraft {
  /** From the back to the front. */
  readonly pieces: Decoration[];
  readonly backdrops: Decoration[];
  private readonly bag: Record<number, number>;

  constructor(room: Room, bag: Readonly<Record<number, number>>) {
    this.pieces = inDrawingOrder(room);
    this.backdrops = [...keysOf(room.backdropDecorate)].map((key) => decorationAt(room.backdropDecorate, key)!);
    this.bag = { ...bag };
  }

  getDecNum(id: number): number {
    return this.bag[id] ?? 0;
  }

  /** The player has won another one meanwhile. */
  receive(id: number) {
    addTo(this.bag, id);
  }

  /** Puts a piece in front of all others. There is room for `most`. */
  place(id: number, x: number, y: number, most: number): Decoration | undefined {
    const index = this.getCanAddDecIndex(most);
    if (index === undefined) return undefined;
    const piece = { suitId: DBC.homeDecrate.need(id).suitId, index, id, x, y, scaleX: 1 };
    this.pieces.push(piece);
    addTo(this.bag, id, -1);
    return piece;
  }

  /** The first index that no piece has. */
  private getCanAddDecIndex(most: number): number | undefined {
    const taken = new Set(this.pieces.map(({ index }) => index));
    for (let index = 0; index < most; index++) if (!taken.has(index)) return index;
  }

  takeDown(piece: Decoration) {
    this.pieces.splice(this.pieces.indexOf(piece), 1);
    addTo(this.bag, piece.id);
  }

  clear() {
    for (const piece of [...this.pieces]) this.takeDown(piece);
  }

  /**
   * Moves a piece one layer back (-1) or forward (1). What hangs on another area of the room lies in front of it or behind
   * it in any case, so that it steps over that. False if nothing is there.
   */
  shift(piece: Decoration, step: -1 | 1): boolean {
    const { pieces } = this;
    const from = pieces.indexOf(piece);
    let to = from + step;
    while (pieces[to] && areaOf(pieces[to]) !== areaOf(piece)) to += step;
    if (!pieces[to]) return false;
    pieces.splice(from, 1);
    pieces.splice(to, 0, piece);
    return true;
  }

  backdropOf(area: DecorationAreaType): Decoration | undefined {
    return this.backdrops.find(({ index }) => index === area);
  }

  /** The old one comes back to the player. */
  changeBackdrop(id: number) {
    assert(isBackdrop(id), `${id} is no backdrop`);
    const backdrop = assert(this.backdropOf(DBC.homeDecrate.need(id).type), "the room has no backdrop there");
    addTo(this.bag, backdrop.id);
    addTo(this.bag, id, -1);
    backdrop.id = id;
  }

  /** What makes `room` look like this. Without an edit all lists are empty. */
  changesTo(room: Room): Dressing {
    const { pieces, backdrops } = this;
    const changes: Dressing = { remove: [], add: [], move: [], change: [] };
    const isKept = (piece: Decoration) => inGroups(room.decorate, piece)?.id === piece.id;
    for (const key of keysOf(room.decorate)) {
      if (!pieces.some((piece) => isSame(piece, key) && isKept(piece))) changes.remove.push(key);
    }
    // Whoever moves one piece has its neighbours linked anew. Naming all of them in order leaves nothing to chance.
    const before = inDrawingOrder(room);
    const isTouched = pieces.length !== before.length || pieces.some((piece, i) => !isAlike(piece, before[i]));
    for (const [i, piece] of isTouched ? pieces.entries() : []) {
      const { id, index, suitId, x, y, scaleX } = piece;
      const previous = i > 0 ? keyOf(pieces[i - 1]) : none;
      if (!isKept(piece)) changes.add.push({ id, index, x, y, scaleX, previous });
      changes.move.push({ suitId, index, x, y, scaleX, previous });
    }
    for (const { suitId, index, id, scaleX } of backdrops) {
      if (inGroups(room.backdropDecorate, { suitId, index })?.id !== id)
        changes.change.push({ suitId, index, id, scaleX });
    }
    return changes;
  }
}

const isAlike = (a: Decoration, b: Decoration) =>
  isSame(a, b) && a.id === b.id && a.x === b.x && a.y === b.y && a.scaleX === b.scaleX;
