/*
 * Works out which units a skill reaches and in what order. For a hit, calcSkillImpactTargets2
 * walks through the skill's effects, searches once per combination of target kind and orders, and
 * gathers one record per unit with the indexes of the effects that reach it. The other way in,
 * selectEffectTargets and getSortedSkillTargets, starts from a unit that was chosen beforehand.
 * The searches of a hit live in the module-wide targetCache, which is emptied when the hit's
 * targets are complete. Dead and untargetable units drop out, except where the caster or the
 * chosen unit is taken directly.
 */
import { assert } from "../../common/assert.ts";
import { BattleNeutral } from "../battleTypes.ts";
import type { SkillRow } from "../rows/SkillConfig.ts";
import { SkillEffectConfig } from "../rows/SkillEffectConfig.ts";
import type { TempObjectArrayAllocator } from "../TempObjectArrayAllocator.ts";
import { StateType } from "../unit/StateType.ts";
import type { Unit } from "../unit/Unit.ts";
import { DistanceSorter } from "./DistanceSorter.ts";
import { SkillCastResult } from "./SkillCastResult.ts";
import type { SkillCastTarget } from "./SkillCastTarget.ts";
import type { SkillEffectTargetOrder } from "./SkillEffectTarget.ts";
import { SkillEffectTarget, SkillOrderType } from "./SkillEffectTarget.ts";
import { filterBySkillDistance } from "./skillRange.ts";
import { compUnitWithOrder, getUnitOrderValue, isOrderAsc, sortEffectTargets } from "./targetOrder.ts";

type Order = SkillEffectTargetOrder;

interface Selection {
  isValid: boolean;
  units: Unit[];
}

/** Effects of one hit that look for the same units in the same order share one search. */
const targetCache = new Map<number, Selection>();

/**
 * Hands out the stored search, or a new one that is not valid yet and that the caller has to fill.
 */
function selectionOf(kind: SkillEffectTarget, order: Order, order2: Order): Selection {
  // Orders have to stay within 0 to 999, or two different searches would share a key. Kind 2 with
  // orders 3 and 4 gives 2003004.
  const key = (kind * 1000 + order) * 1000 + order2;
  let selection = targetCache.get(key);
  if (!selection) targetCache.set(key, (selection = { isValid: false, units: [] }));
  return selection;
}

/**
 * Entries and their arrays stay in the map for reuse and are just emptied, so a cached list must
 * not be kept beyond the hit.
 */
export function clearTargetCache(cache: ReadonlyMap<number, Selection>) {
  for (const selection of cache.values()) {
    selection.isValid = false;
    selection.units.length = 0;
  }
}

/** Notes that the effect with this index reaches the unit. */
export function addEffectTarget(targets: TempObjectArrayAllocator<SkillCastTarget>, index: number, unit: Unit) {
  // A unit has one record however many effects reach it; a known unit just gains another index.
  for (const record of targets.objects) if (record.target === unit) return record.addEffect(index);
  const record = targets.alloc();
  record.init(unit);
  record.addEffect(index);
}

const distances = new DistanceSorter<Unit>((unit) => unit);

/** Whom a skill reaches. */
export const SkillTarget = {
  compUnitWithOrder,
  getUnitOrderValue,
  isOrderAsc,
  sortEffectTargets,

  isTargetValid(unit: Unit | undefined): unit is Unit {
    // A missing unit fails too, because undefined is not true.
    return unit?.isAlive === true && !unit.state.get(StateType.CANT_BE_TARGET);
  },

  /**
   * Fills the list with a record for each unit that the hit reaches.
   * @param touched the units that the skill's collider found; a hit without a collider looks on the whole field
   */
  calcSkillImpactTargets2(
    targets: TempObjectArrayAllocator<SkillCastTarget>,
    caster: Unit,
    row: SkillRow,
    hasCollider: boolean,
    touched?: readonly Unit[],
  ) {
    for (const effect of assert(caster.skill.getSkillEffects(row.id), `skill ${row.id} has no effects`)) {
      if (caster.skill.isSkillEffectDisable(effect)) continue;
      const { index, target, targetOrder, targetOrder2, targetNumLimit } = effect;
      const selection = selectionOf(target, targetOrder, targetOrder2);
      const { units } = selection;
      if (!selection.isValid) {
        selection.isValid = true;
        // This fills the cached array in place, so later effects with the same key find the sorted
        // list.
        SkillTarget.selectEffectTargets2(units, target, targetOrder, targetOrder2, caster, hasCollider, touched, row);
      }
      // The limit is not part of the key, so effects with different limits share a list and each
      // takes its own share from the front. With 5 units, a limit of 3 takes 3, and 0 takes all 5.
      const count = targetNumLimit > 0 ? Math.min(targetNumLimit, units.length) : units.length;
      for (let i = 0; i < count; i++) addEffectTarget(targets, index, units[i]);
    }
    // The key names neither caster nor skill, so lists left behind would be taken for those of the
    // next hit.
    clearTargetCache(targetCache);
  },

  selectEffectTargets2(
    result: Unit[],
    kind: SkillEffectTarget,
    order: Order,
    order2: Order,
    caster: Unit,
    useCollider: boolean,
    touched: readonly Unit[] | undefined,
    row: SkillRow,
  ) {
    SkillTarget.selectTargetsByEffectTarget2(result, kind, caster, useCollider, touched, row);
    sortEffectTargets(result, kind, order, order2);
  },

  selectTargetsByEffectTarget2(
    result: Unit[],
    kind: SkillEffectTarget,
    caster: Unit,
    useCollider: boolean,
    touched: readonly Unit[] | undefined,
    row: SkillRow,
  ) {
    // The caster counts even if dead or untargetable, and whatever the collider touched.
    if (kind === SkillEffectTarget.CASTER) result.push(caster);
    else if (useCollider) selectTouched(result, kind, caster, touched ?? [], row);
    else {
      // Units are copied over because the list may belong to the battlefield, and sorting it there
      // would disturb others.
      for (const unit of fieldUnits(kind, caster)) if (SkillTarget.isTargetValid(unit)) result.push(unit);
      return;
    }
    // Those who were marked for this skill have had their turn.
    caster.setHitTargets(row.id);
  },

  /** Near to far, or far to near for any other order. */
  sortTargetsByDistance(unit: Unit, units: Unit[], order: SkillOrderType) {
    distances.sort(units, unit, order !== SkillOrderType.NearToFar);
  },

  // ---- around a target that somebody has chosen

  selectTargetsByEffectTarget(kind: SkillEffectTarget, caster: Unit, target?: Unit): Unit[] {
    // The first two kinds skip the validity check. The other kinds ignore the chosen target and
    // filter the whole field.
    if (kind === SkillEffectTarget.CASTER) return [caster];
    if (kind === SkillEffectTarget.ALL) return target ? [target] : [];
    const isMeant = (unit: Unit) => SkillTarget.isTargetValid(unit) && SkillTarget.checkTarget(kind, caster, unit);
    return caster.bf.getAllUnits().filter(isMeant);
  },

  isEnemyCheck: (kind: SkillEffectTarget) => kind === SkillEffectTarget.ENEMY_ALL,
  isAllyCheck: (kind: SkillEffectTarget) => kind === SkillEffectTarget.ALLY_ALL,
  checkEnemy: (caster: Unit, unit: Unit) => caster.camp !== unit.camp,
  checkAlly: (caster: Unit, unit: Unit) => caster.camp === unit.camp,

  checkTarget(kind: SkillEffectTarget, caster: Unit, unit: Unit): boolean {
    if (SkillTarget.isEnemyCheck(kind)) return SkillTarget.checkEnemy(caster, unit);
    if (SkillTarget.isAllyCheck(kind)) return SkillTarget.checkAlly(caster, unit);
    // Kinds that are neither enemy nor ally put no condition on the camp.
    return true;
  },

  sortSkillTargets(caster: Unit, units: Unit[], order: SkillOrderType) {
    // These two orders leave the list as it was found. Without this line they would be sorted far
    // to near.
    if (order === SkillOrderType.None || order === SkillOrderType.Vocation) return;
    SkillTarget.sortTargetsByDistance(caster, units, order);
  },

  selectEffectTargets(
    kind: SkillEffectTarget,
    order: Order,
    order2: Order,
    caster: Unit,
    target: Unit | undefined,
    row: SkillRow,
  ): Unit[] {
    const units = filterBySkillDistance(SkillTarget.selectTargetsByEffectTarget(kind, caster, target), caster, row);
    sortEffectTargets(units, kind, order, order2);
    return units;
  },

  /** By the effect row that bears the skill's own id, if there is one. */
  getSortedSkillTargets(caster: Unit, row: SkillRow, targetID: number): Unit[] {
    const effect = SkillEffectConfig.findByID(row.id);
    if (!effect) return [];
    const units = SkillTarget.selectTargetsByEffectTarget(effect.target, caster, caster.bf.getUnit(targetID));
    SkillTarget.sortSkillTargets(caster, units, effect.targetOrder as number as SkillOrderType);
    return units;
  },

  /** Skills have no targets chosen by hand. */
  calcSkillImpactTargets: (_caster: Unit, _skillID: number, _targetID: number): Unit[] => [],
  checkSkillExplicitTarget: (_caster: Unit, _skillID: number, _targetID: number) => SkillCastResult.OK,
};

/**
 * Takes its units from the collider, or from the marks kept under the skill's id, so the marks may
 * be reset only after this has run.
 */
function selectTouched(
  result: Unit[],
  kind: SkillEffectTarget,
  caster: Unit,
  touched: readonly Unit[],
  { id }: SkillRow,
) {
  const isMarked = kind === SkillEffectTarget.PRE_HIT_TARGETS;
  // A neutral caster has no side to tell apart, so its skill takes whatever valid unit it touched.
  const takesAll = isMarked || kind === SkillEffectTarget.ALL || caster.neutral === BattleNeutral.Neutral;
  for (const unit of isMarked ? (caster.getHitTargets(id) ?? []) : touched) {
    if (SkillTarget.isTargetValid(unit) && (takesAll || isOnSide(kind, caster, unit))) result.push(unit);
  }
}

/** Neutral units stand on every side. */
function isOnSide(kind: SkillEffectTarget, caster: Unit, { camp, neutral }: Unit): boolean {
  if (neutral === BattleNeutral.Neutral) return true;
  return kind === SkillEffectTarget.ENEMY_ALL ? caster.bf.isTargetCamp(caster.camp, camp) : camp === caster.camp;
}

function fieldUnits(kind: SkillEffectTarget, { bf, camp }: Unit): readonly Unit[] {
  switch (kind) {
    case SkillEffectTarget.ENEMY_ALL:
      return bf.getUNneutralTargetUnits(camp);
    case SkillEffectTarget.ALLY_ALL:
      return bf.getUNneutralCampUnits(camp);
    case SkillEffectTarget.ALL:
      return bf.getAllUnits();
    // Marked units, for example, cannot be found without a collider.
    default:
      return [];
  }
}
