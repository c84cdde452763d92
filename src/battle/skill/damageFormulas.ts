/*
 * Holds the arithmetic that turns stats into damage and healing. calcAttackDamage gives the raw
 * amount after defence, calcHitOutcomeDamage changes an amount by the outcome of the hit through
 * the table at the end, and calcSkillDamage applies the general bonuses and resistances.
 * Percentages count in ten-thousandths, so 10000 leaves an amount as it is. Nothing is stored
 * here: the functions read the stats of both units and return a new amount.
 */
import { StatType } from "../../config/StatType.ts";
import { Util } from "../Util.ts";
import type { Unit } from "../unit/Unit.ts";
import { SkillHitOutcome } from "./SkillHitOutcome.ts";

const { calcPct, numPos } = Util;

type Formula = (caster: Unit, target: Unit, amount: number) => number;

const stat = (unit: Unit, type: StatType) => numPos(unit.stat.get(type));

const times =
  (pct: number): Formula =>
  (_caster, _target, amount) =>
    calcPct(amount, pct);

/** Multiplies by `pct` and the caster's bonus. The target's resistance can make that smaller by half at most. */
const timesBonus =
  (pct: number, type: StatType, resist: StatType): Formula =>
  (caster, target, amount) =>
    calcPct(amount, pct + Math.max(-5000, stat(caster, type) - stat(target, resist)));

const timesOwnBonus =
  (pct: number, type: StatType): Formula =>
  (caster, _target, amount) =>
    calcPct(amount, pct + stat(caster, type));

/**
 * A bonus of 3000 against a resistance of 1000 gives 14000, or 1.4 times the amount. However high
 * the resistance, 7000 remains.
 */
const timesCrit = timesBonus(12000, StatType.CRIT_DAMAGE_BONUS_PCT, StatType.CRIT_DAMAGE_RESIST_PCT);

/** Bonus and resistance as they are, negative ones too. */
const balance = (caster: Unit, target: Unit, type: StatType, resist: StatType) =>
  Math.max(-10000, caster.stat.get(type) - target.stat.get(resist));

const ignoresDefence = (outcome: SkillHitOutcome) =>
  outcome === SkillHitOutcome.NoDef || outcome === SkillHitOutcome.Holy || outcome === SkillHitOutcome.IgnDef;

/** Amounts stay fractional until they are dealt. */
export const damageFormulas = {
  /** Defence leaves at least 5 % of the attack. */
  calcAttackDamage(caster: Unit, target: Unit, outcome: SkillHitOutcome, isNormalAtk: boolean): number {
    const attack = stat(caster, StatType.ATK);
    const defence = ignoresDefence(outcome) ? 0 : stat(target, StatType.DEF);
    // An attack of 100 against a defence of 30 deals 70; against 98 it deals 5 rather than 2.
    const damage = Math.max(attack - defence, calcPct(attack, 500));
    if (isNormalAtk) return damage;
    // A resistance above the bonus merely cancels it, so this step does not reduce the damage.
    const bonus = caster.stat.get(StatType.SKILL_DAMAGE_BONUS_PCT) - target.stat.get(StatType.SKILL_DAMAGE_RESIST_PCT);
    return calcPct(damage, 10000 + numPos(bonus));
  },

  calcAttackHeal: (caster: Unit) => stat(caster, StatType.ATK),

  calcBlockDamage: (_caster: Unit, target: Unit, amount: number) =>
    calcPct(amount, 10000 - Util.pctClamp(target.stat.get(StatType.BLOCK_DAMAGE_RESIST_PCT))),
  calcPenetrateDamage: times(30000),

  // The flat bonus joins before the multiplication: 100 with a flat 20 and no percentages becomes
  // 120, then 144.
  calcCritDamage: (caster: Unit, target: Unit, amount: number) =>
    timesCrit(caster, target, amount + stat(caster, StatType.CRIT_DAMAGE_BONUS)),
  calcLuckyDamage: timesBonus(10000, StatType.LUCKY_DAMAGE_BONUS_PCT, StatType.LUCKY_DAMAGE_RESIST_PCT),
  calcDeadlyDamage: timesBonus(10000, StatType.DEADLY_DAMAGE_BONUS_PCT, StatType.DEADLY_DAMAGE_RESIST_PCT),
  // Nothing to multiply, as calcAttackDamage has already left out the defence for this outcome.
  calcNoDefDamage: (_caster: Unit, _target: Unit, amount: number) => amount,
  calcHolyDamage: timesOwnBonus(10000, StatType.HOLY_DAMAGE_BONUS_PCT),
  calcIgnDefDamage: timesBonus(20000, StatType.IGNDEF_DAMAGE_BONUS_PCT, StatType.IGNDEF_DAMAGE_RESIST_PCT),
  calcDoubleDamage: timesOwnBonus(20000, StatType.DOUBLE_DAMAGE_BONUS_PCT),
  calcShuraDamage: times(15000),

  calcHitOutcomeDamage(caster: Unit, target: Unit, outcome: SkillHitOutcome, amount: number): number {
    // Outcomes without an entry keep the amount. The 0 of a dodge survives, since ?? replaces only
    // null and undefined.
    return ofOutcome[outcome]?.(caster, target, amount) ?? amount;
  },

  calcSkillDamage(caster: Unit, target: Unit, amount: number, isNormalAtk: boolean): number {
    let pct = balance(caster, target, StatType.DAMAGE_BONUS_PCT, StatType.DAMAGE_RESIST_PCT);
    if (isNormalAtk) {
      pct += balance(caster, target, StatType.DAMAGE_BONUS_PCT_NATK, StatType.DAMAGE_RESIST_PCT_NATK);
      pct += balance(caster, target, StatType.DAMAGE_BONUS_PCT_NATK2, StatType.DAMAGE_RESIST_PCT_NATK2);
    } else pct += balance(caster, target, StatType.DAMAGE_BONUS_PCT_SKILL, StatType.DAMAGE_RESIST_PCT_SKILL);
    // Each balance stops at -10000, but their sum can go lower: -10000 and -5000 would turn the
    // damage negative without numPos.
    return numPos(calcPct(amount, 10000 + pct));
  },

  calcSkillHeal(caster: Unit, target: Unit, amount: number): number {
    const bonus = caster.stat.get(StatType.HEAL_BONUS_PCT) - target.stat.get(StatType.HEAL_RESIST_PCT);
    return calcPct(amount, 10000 + numPos(bonus));
  },
};

/**
 * Stands below damageFormulas because it reads its members while the module loads. Block and
 * penetration are not in it, so calcHitOutcomeDamage does not apply them.
 */
const ofOutcome: { [outcome in SkillHitOutcome]?: Formula } = {
  [SkillHitOutcome.Dodge]: () => 0,
  [SkillHitOutcome.Crit]: damageFormulas.calcCritDamage,
  [SkillHitOutcome.Lucky]: damageFormulas.calcLuckyDamage,
  [SkillHitOutcome.Deadly]: damageFormulas.calcDeadlyDamage,
  [SkillHitOutcome.NoDef]: damageFormulas.calcNoDefDamage,
  [SkillHitOutcome.Holy]: damageFormulas.calcHolyDamage,
  [SkillHitOutcome.IgnDef]: damageFormulas.calcIgnDefDamage,
  [SkillHitOutcome.Double]: damageFormulas.calcDoubleDamage,
  [SkillHitOutcome.Shura]: damageFormulas.calcShuraDamage,
};
