/** Names a piece of furniture of the same room; -1 and -1 name none. */
export class decorateIndex {
  suitId = -1;
  index = -1;
}

/** A decoration in a dormitory room. */
export class decorate {
  id = 0;
  x = 0;
  y = 0;
  /** When it last offered a task. */
  time = 0;
  /** The piece that is drawn right above this one, and the one right below. */
  next = new decorateIndex();
  previous = new decorateIndex();
  /** -1 for mirrored. */
  scaleX = 1;
}

export type DecorationGroups = Record<number, Record<number, decorate>>;

export class Room {
  /** Furniture by suit, 0 for none, then by index. */
  decorate: DecorationGroups = {};
  /** The lowest piece of the drawing order. */
  firstDecorate = new decorateIndex();
  /** Ground, wall and ceiling by suit, then by `DecorationAreaType`. */
  backdropDecorate: DecorationGroups = {};
}

export class HomeDormitoryRoom {
  /** By number from 1. */
  room: Record<number, Room> = {};
}
