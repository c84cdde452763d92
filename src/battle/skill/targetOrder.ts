/*
 * Sorts the possible targets of a skill effect by up to three criteria: taunting, then the
 * effect's first and second order. Each order becomes a number per unit, and the sign of the
 * comparison brings the wanted units to the front. The criteria wait in a list shared by the
 * module, which sortEffectTargets fills anew just before it sorts.
 */
import { StatType } from "../../config/StatType.ts";
import { PowerType } from "../unit/PowerType.ts";
import { StateType } from "../unit/StateType.ts";
import type { Unit } from "../unit/Unit.ts";
import { SkillEffectTarget, SkillEffectTargetOrder } from "./SkillEffectTarget.ts";

type Order = SkillEffectTargetOrder;
const {
  TAUNT,
  NONE,
  POS_ASC,
  POS_DESC,
  HP_PCT_ASC,
  HP_PCT_DESC,
  ATK_ASC,
  ATK_DESC,
  FRONT,
  BACK,
  VOCATION_1,
  VOCATION_9,
} = SkillEffectTargetOrder;

/** What an order compares. */
export function getUnitOrderValue(unit: Unit, order: Order): number {
  switch (order) {
    case TAUNT:
      return Number(unit.state.get(StateType.TAUNT));
    case POS_ASC:
    case POS_DESC:
      return unit.id;
    case HP_PCT_ASC:
    case HP_PCT_DESC:
      return unit.power.getPct(PowerType.HEALTH);
    case ATK_ASC:
    case ATK_DESC:
      return unit.stat.get(StatType.ATK);
  }
  // A matching unit counts 1, another 0, and these orders are descending, so matches come first.
  // FRONT itself asks for `groupPos` 0.
  if (order >= FRONT && order <= BACK) return Number(unit.groupPos === order - FRONT);
  if (order >= VOCATION_1 && order <= VOCATION_9) return Number(unit.vocation === order - VOCATION_1);
  return 0;
}

export const isOrderAsc = (order: Order) => order === POS_ASC || order === HP_PCT_ASC || order === ATK_ASC;

/** Below 0 when `a` comes first. */
export function compUnitWithOrder(a: Unit, b: Unit, order: Order): number {
  // By HP_PCT_ASC, 30 against 80 gives -50 and `a` goes first; by HP_PCT_DESC it gives 50.
  const difference = getUnitOrderValue(a, order) - getUnitOrderValue(b, order);
  return isOrderAsc(order) ? difference : -difference;
}

/** The orders of the sort that is running. */
const orders: Order[] = [];

function compare(a: Unit, b: Unit): number {
  for (const order of orders) {
    const difference = compUnitWithOrder(a, b, order);
    if (difference !== 0) return difference;
  }
  // Full ties keep their place in the list, since the sort is stable.
  return 0;
}

const isTaunting = (unit: Unit) => unit.state.get(StateType.TAUNT);

/** Among enemies those who taunt come first. */
export function sortEffectTargets(units: Unit[], kind: SkillEffectTarget, order: Order, order2: Order) {
  orders.length = 0;
  if (kind === SkillEffectTarget.ENEMY_ALL && units.some(isTaunting)) orders.push(TAUNT);
  if (order !== NONE) orders.push(order);
  if (order2 !== NONE) orders.push(order2);
  if (orders.length > 0) units.sort(compare);
}
