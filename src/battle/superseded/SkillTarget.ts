/*
 * Finds the units that the effects of a skill reach and gathers the effects by unit.
 * `calcSkillImpactTargets` walks the effect rows in order, gets the units for a row from
 * `selectEffectTargets` and notes the row's index in the record of every unit it reaches. Disabled
 * effects are left out, so a skill may end with no records at all.
 */
import { assert } from "../../common/assert.ts";
import type { SkillEffectTargetOrder } from "../skill/SkillEffectTarget.ts";
import { sortEffectTargets } from "../skill/targetOrder.ts";
import type { Unit } from "../unit/Unit.ts";
import { SkillEffectTarget } from "./enums.ts";
import { hostsOf } from "./hosts.ts";
import { isTargetValid } from "./isTargetValid.ts";
import { SkillEffectConfig } from "./rows.ts";
import { SkillCastTarget } from "./SkillCastTarget.ts";

const { CASTER, ENEMY_ALL, ALLY_ALL, TARGET } = SkillEffectTarget;

/** Whom the effects of a skill reach. */
export const SkillTarget = {
  isTargetValid,
  checkEnemy: (caster: Unit, unit: Unit) => caster.camp !== unit.camp,
  checkAlly: (caster: Unit, unit: Unit) => caster.camp === unit.camp,

  checkTarget(kind: SkillEffectTarget, caster: Unit, unit: Unit): boolean {
    if (kind === ENEMY_ALL) return SkillTarget.checkEnemy(caster, unit);
    // `NONE` falls through to true and so takes in both camps.
    return kind !== ALLY_ALL || SkillTarget.checkAlly(caster, unit);
  },

  /** One record for each unit, in the order in which they are first reached. */
  calcSkillImpactTargets(caster: Unit, skillID: number, targetID: number): SkillCastTarget[] {
    const target = caster.bf.getUnit(targetID);
    const { skill } = hostsOf(caster);
    const records = new Map<Unit, SkillCastTarget>();
    const selections = new Map<string, Unit[]>();
    for (const row of assert(SkillEffectConfig.findByID(skillID))) {
      if (skill.isSkillEffectDisable(row)) continue;
      const { index, target: kind, targetOrder, targetOrder2, targetNumLimit } = row;
      // Rows that agree in these three share one selection and one sorting. The limit isn't part
      // of the key, since it is applied per row below.
      const key = `${kind}_${targetOrder}_${targetOrder2}`;
      let units = selections.get(key);
      if (!units) {
        selections.set(key, (units = SkillTarget.selectEffectTargets(kind, targetOrder, targetOrder2, caster, target)));
      }
      // `slice` copies, so the shared list stays whole: with three enemies, a limit of 1 takes the
      // first, and a later row with limit 0 still gets all three.
      for (const unit of targetNumLimit > 0 ? units.slice(0, targetNumLimit) : units) {
        let record = records.get(unit);
        if (!record) records.set(unit, (record = new SkillCastTarget(unit)));
        record.addEffect(index);
      }
    }
    return [...records.values()];
  },

  selectEffectTargets(
    kind: SkillEffectTarget,
    order: SkillEffectTargetOrder,
    order2: SkillEffectTargetOrder,
    caster: Unit,
    target?: Unit,
  ): Unit[] {
    // This kind and the next skip `isTargetValid`, so they return their unit whatever its state.
    if (kind === CASTER) return [caster];
    if (kind === TARGET) return target ? [target] : [];
    const units: Unit[] = [];
    caster.bf.foreachUnit((unit) => {
      if (isTargetValid(unit) && SkillTarget.checkTarget(kind, caster, unit)) units.push(unit);
    });
    sortEffectTargets(units, kind as number, order, order2);
    return units;
  },
};
