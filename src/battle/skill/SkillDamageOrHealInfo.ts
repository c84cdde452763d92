import type { Unit } from "../unit/Unit.ts";
import { SkillHitOutcome } from "./SkillHitOutcome.ts";

/** An order to hurt or to heal a unit. Percentages are parts of 10000. */
export class SkillDamageOrHealInfo {
  caster?: Unit = undefined;
  /** Finds the caster where only his id is known. */
  casterID = 0;
  target?: Unit = undefined;
  skillOrBuffID = 0;
  /** Base amount. Afterwards the amount that was dealt. */
  value = 0;
  /** Share of the attack. */
  valuePct = 0;
  /** Added after all formulas. */
  valueFixed = 0;
  /** Raises the damage after the buffs have had their say. */
  damageAddPct = 0;
  hitOUtcome = SkillHitOutcome.Normal;
  isHeal = false;
  isPeriodic = false;
  isKnockFly = false;
  xOffset = 0;
  yOffset = 0;
  knockTime = 0;
  /** 1 or -1, or 0 for away from the caster. */
  knockFacing = 0;
  castID = 0;
  /** Place of the target in its hit. */
  index = 0;
}
