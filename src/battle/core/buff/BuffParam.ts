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
    const param = BuffParam.shared;
    param.buffID = 0;
    param.casterID = 0;
    param.caster = undefined;
    param.basePoints = undefined;
    param.duration = undefined;
    param.level = undefined;
    param.stack = undefined;
    param.castID = undefined;
    param.cantDispel = false;
    param.skillID = 0;
    return param;
  }
}
