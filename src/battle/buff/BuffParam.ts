import type { Unit } from "../unit/Unit.ts";

/** An order to give a unit a buff. */
export class BuffParam {
  buffID = 0;
  /** Finds the caster where only his id is known. */
  casterID = 0;
  caster?: Unit;
  /** In place of the table's base points, by the index of the effect. */
  basePoints?: readonly (number | undefined)[];
  /** Milliseconds in place of the table's `buffTime`. */
  duration?: number;
  /** 1 if left out. */
  level?: number;
  /** Stacks to add, 1 if left out. */
  stack?: number;
  castID?: number;
  /** Neither death nor dispelling takes the buff. */
  cantDispel = false;
  /** The skill that gives it. */
  skillID = 0;

  /** A blank order. Not one for all: the end of the buff that is replaced may give others meanwhile. */
  static create(): BuffParam {
    return new BuffParam();
  }
}
