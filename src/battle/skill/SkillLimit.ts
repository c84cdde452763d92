/*
 * Tests in a fixed order whether a unit may cast a skill and returns the first obstacle.
 * `checkCanCast` looks at the row, the caster, the cooldown and the cost, but not at targets,
 * which have a check of their own. Nothing here changes the caster: no cost is taken and no
 * cooldown started.
 */
import { SkillModOp } from "../rows/NumberMod.ts";
import type { SkillRow } from "../rows/SkillConfig.ts";
import { SkillConfig } from "../rows/SkillConfig.ts";
import { PowerType } from "../unit/PowerType.ts";
import { StateType } from "../unit/StateType.ts";
import type { Unit } from "../unit/Unit.ts";
import { SkillCastResult } from "./SkillCastResult.ts";
import { SkillTarget } from "./SkillTarget.ts";
import { collide, filterBySkillDistance } from "./skillRange.ts";

/** What keeps a unit from casting a skill. */
export const SkillLimit = {
  collide,
  filterBySkillDistance,
  getSortedSkillTargets: SkillTarget.getSortedSkillTargets,

  /** The first limit in the way, or `OK`. */
  checkCanCast(caster: Unit, skillID: number, ignoreCDAndCost = false, inTheAir = false): SkillCastResult {
    const row = SkillConfig.findByID(skillID);
    if (!row) return SkillCastResult.SPELL_INVALID;
    if (inTheAir && !row.canCastInAir) return SkillCastResult.IN_THE_AIR;
    if (!caster.data?.skeleton) return SkillCastResult.SPELL_INVALID;
    // Each `||` goes on to the next test only while the result is falsy, so `OK` has to be 0.
    return (
      SkillLimit.checkCasterLimit(caster, row) ||
      (ignoreCDAndCost
        ? SkillCastResult.OK
        : SkillLimit.checkSkillLimit(caster, row) || SkillLimit.checkCostLimit(caster, row))
    );
  },

  checkCasterLimit(caster: Unit, _row: SkillRow): SkillCastResult {
    if (caster.isDead()) return SkillCastResult.CASTER_DEAD;
    return caster.state.checkStateCantCast() ? SkillCastResult.CASTER_STATE_LIMIT : SkillCastResult.OK;
  },

  checkSkillLimit(caster: Unit, { id, gcdCategory }: SkillRow): SkillCastResult {
    // With a maximum of 1, a single charge that is still being regained blocks the skill, as does
    // a running cooldown of its category.
    return caster.skill.history.isReady(id, gcdCategory, 1) ? SkillCastResult.OK : SkillCastResult.COOLDOWN_LIMIT;
  },

  checkCostLimit(caster: Unit, { id, costType, costNum }: SkillRow): SkillCastResult {
    if (caster.state.get(StateType.NO_COST) || costType === PowerType.NONE) return SkillCastResult.OK;
    const { skill } = caster;
    // Rounded down after the changes by buffs: a cost of 22.5 needs 22. A cost that has been
    // brought to 0 or below can be paid with any amount of power.
    const cost = Math.floor(skill.calcModValue(skill.skillMod, id, SkillModOp.CostNum, costNum));
    return cost > 0 && caster.power.get(costType) < cost ? SkillCastResult.COST_LIMIT : SkillCastResult.OK;
  },

  // Builds the whole target list just to see whether it is empty, so a caller who needs the
  // targets too can take `getSortedValidSkillTargets` and test its length.
  checkTargetLimit(caster: Unit, row: SkillRow, targetID: number): SkillCastResult {
    const { length } = SkillLimit.getSortedValidSkillTargets(caster, row, targetID);
    return length > 0 ? SkillCastResult.OK : SkillCastResult.TARGET_INVALID;
  },

  getSortedValidSkillTargets(caster: Unit, row: SkillRow, targetID: number): Unit[] {
    return filterBySkillDistance(SkillTarget.getSortedSkillTargets(caster, row, targetID), caster, row);
  },
};
