import { assert } from "../../common/assert.ts";

/** Adds to the count of one kind, which is forgotten at 0. */
export function addCount(bag: Record<number, number>, id: number, num: number) {
  const held = (bag[id] ?? 0) + num;
  assert(held >= 0, `${bag[id] ?? 0} of decoration ${id} can't pay ${-num}`);
  if (held === 0) delete bag[id];
  else bag[id] = held;
}

/** Room decorations that the player owns. */
export class HomeDecorateComp {
  /** Those that stand in no room. */
  bag: Record<number, number> = {};
  /** 1 for each kind that was ever placed. */
  used: Record<number, number> = {};

  add(id: number, num = 1) {
    addCount(this.bag, id, num);
  }

  del(id: number, num = 1) {
    addCount(this.bag, id, -num);
  }
}
