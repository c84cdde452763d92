/*
 * Answers whether a unit may cast a skill and what that costs. `checkCanCast` asks after the
 * caster's state, the cooldown and the cost in that order, and the first refusal is the answer. At
 * a launch the state and the cost are looked at again.
 */
import { SkillCastResult } from "../skill/SkillCastResult.ts";
import { PowerType } from "../unit/PowerType.ts";
import type { Unit } from "../unit/Unit.ts";
import { SkillModOp, StateType } from "./enums.ts";
import { hostsOf } from "./hosts.ts";
import type { SkillRow } from "./rows.ts";
import { SkillConfig } from "./rows.ts";
import { isInState } from "./states.ts";

const { OK, SPELL_INVALID, CASTER_STATE_LIMIT, COOLDOWN_LIMIT, COST_LIMIT } = SkillCastResult;

/** What the cast of a skill takes from its caster. */
export function costOf(caster: Unit, { id, costType, costNum }: SkillRow): number {
  if (isInState(caster, StateType.NO_COST) || costType === PowerType.NONE) return 0;
  // Modifiers can lower a cost to 0 but never turn it into a gain.
  return Math.max(0, Math.floor(hostsOf(caster).skill.calcSkillValue(id, SkillModOp.COST, costNum)));
}

/** What keeps a unit from casting a skill. */
export const SkillLimit = {
  checkCanCast(caster: Unit, skillID: number, _targetID: number, isLaunch = false): SkillCastResult {
    const row = SkillConfig.findByID(skillID);
    if (!row) return SPELL_INVALID;
    // `||` goes on only past a falsy result, so this chain counts on `OK` being falsy.
    return (
      SkillLimit.checkCasterLimit(caster) ||
      // The cooldown has begun with the cast.
      (isLaunch ? OK : SkillLimit.checkSkillLimit(caster, row)) ||
      SkillLimit.checkTargetLimit(caster, row)
    );
  },

  checkCasterLimit: (caster: Unit): SkillCastResult =>
    isInState(caster, StateType.CANT_CAST) ? CASTER_STATE_LIMIT : OK,

  checkSkillLimit: (caster: Unit, { id, gcdCategory }: SkillRow): SkillCastResult =>
    caster.skill.history.isReady(id, gcdCategory, 1) ? OK : COOLDOWN_LIMIT,

  // With 9 rage a cost of 10 is refused, with exactly 10 it passes.
  checkTargetLimit: (caster: Unit, row: SkillRow): SkillCastResult =>
    caster.power.get(row.costType) < costOf(caster, row) ? COST_LIMIT : OK,
};
