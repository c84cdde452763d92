import type { Unit } from "../unit/Unit.ts";

/** An order to give a unit a buff. */
export class BuffParam {
  private static readonly shared = new BuffParam();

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

  /** The one order of all. Fill it and hand it over at once. */
  static create(): BuffParam {
    return Object.assign(BuffParam.shared, blank);
  }
}

const blank = {
  buffID: 0,
  casterID: 0,
  caster: undefined,
  basePoints: undefined,
  duration: undefined,
  level: undefined,
  stack: undefined,
  castID: undefined,
  cantDispel: false,
  skillID: 0,
};
