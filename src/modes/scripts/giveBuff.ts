import { BuffParam } from "../../battle/buff/BuffParam.ts";
import type { Unit } from "../../battle/unit/Unit.ts";

/** A unit gives itself a buff. */
export const giveBuff = (unit: Unit, buffID: number) =>
  unit.buff.addBuff(Object.assign(BuffParam.create(), { buffID, caster: unit, level: 1 }));
