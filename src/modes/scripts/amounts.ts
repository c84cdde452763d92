import { SkillDamage } from "../../battle/skill/SkillDamage.ts";
import type { Unit } from "../../battle/unit/Unit.ts";

function deal(caster: Unit, target: Unit, sourceID: number, amount: number, isHeal: boolean) {
  const info = SkillDamage.info();
  info.caster = caster;
  info.target = target;
  info.skillOrBuffID = sourceID;
  info.valueFixed = amount;
  info.isHeal = isHeal;
  SkillDamage.deal(info);
}

// Amounts that are known beforehand: attack and defence don't count. A source below 1000000 has to be a skill's row.

export const hurt = (caster: Unit, target: Unit, sourceID: number, amount: number) =>
  deal(caster, target, sourceID, amount, false);

export const healSelf = (unit: Unit, sourceID: number, amount: number) => deal(unit, unit, sourceID, amount, true);
