import { PowerType } from "../../../../battle/unit/PowerType.ts";
import type { Unit } from "../../../../battle/unit/Unit.ts";
import type { SkillDataEntry } from "../../../../battle/unit/UnitInitData.ts";
import { BattleUnitSlot } from "../../../../world/actor/slots.ts";
import { current } from "../../../../world/current.ts";

/** From 0 to 1. */
export const shareOf = ({ power }: Unit, type: PowerType): number => power.get(type) / (power.max(type) || 1);

export const isRaging = (unit: Unit): boolean => shareOf(unit, PowerType.RAGE) >= 1;

/** The skill that takes all of a hero's rage, once he has learnt it. */
export function greatSkillOf({ allSkillData }: Unit): SkillDataEntry | undefined {
  return (allSkillData.ultimateSkillDatas as readonly SkillDataEntry[] | undefined)?.at(-1);
}

/** Whether the steered hero is in a fight. */
export const isEngaged = (): boolean =>
  (current.world?.getMainHeroActor()?.getComp(BattleUnitSlot)?.unit?.hatred.count ?? 0) > 0;

/** Whether a hero would cast his great skill as soon as the player leads him. */
export function isGreatSkillReady(unit: Unit): boolean {
  const skill = greatSkillOf(unit);
  return !!skill && isRaging(unit) && unit.skill.isSkillCDReady(skill.id) && isEngaged();
}
