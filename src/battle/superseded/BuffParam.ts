import type { Unit } from "../unit/Unit.ts";

/** The wish for a buff. What isn't given follows from the skill's rows. */
export class BuffParam {
  private static readonly shared = new BuffParam();

  /** One record serves all: hand it on at once. */
  static create(): BuffParam {
    return BuffParam.shared.reset();
  }

  skillID = 0;
  casterID = 0;
  /** His modifiers of the skill count. */
  caster?: Unit = undefined;
  effectMask?: number = undefined;
  basePoints?: readonly (number | undefined)[] = undefined;
  duration?: number = undefined;
  level?: number = undefined;
  stack?: number = undefined;
  castID?: number = undefined;

  reset(): this {
    return Object.assign(this, new BuffParam());
  }
}
