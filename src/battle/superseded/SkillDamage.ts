/*
 * Turns an order to hurt or heal into a change of health. deal() completes the caster, works out
 * the amount and passes it to dealDamage() or dealHeal(). These let the buffs of both sides change
 * it, report the hit and then touch the health through takeDamage() or takeHeal(). Orders travel
 * in one shared record that is reset whenever info is read, so it must be filled and handed on
 * without a break.
 */
import { StatType } from "../../config/StatType.ts";
import { damageFormulas } from "../skill/damageFormulas.ts";
import { SkillHitOutcome } from "../skill/SkillHitOutcome.ts";
import { Util } from "../Util.ts";
import { PowerType } from "../unit/PowerType.ts";
import type { Unit } from "../unit/Unit.ts";
import { BuffTriggerEvent } from "./BuffTriggerEvent.ts";
import { StateType, TriggerEventFlag } from "./enums.ts";
import { hostsOf, observerOf } from "./hosts.ts";
import { isTargetValid } from "./isTargetValid.ts";
import { SkillConfig } from "./rows.ts";
import { SkillHit } from "./SkillHit.ts";
import { isInState } from "./states.ts";

const { calcPct, numPos } = Util;
const { HEALTH } = PowerType;
const { NoDef, Holy, IgnDef, Lucky } = SkillHitOutcome;

/** Added by chance, in parts of 10000. */
const MOST_BONUS = 500;
/**
 * A tenth of full health, which is 10000 in these parts.
 */
const TENTH = 1000;

const stat = (unit: Unit, type: StatType) => numPos(unit.stat.get(type));
/**
 * How far the caster's bonus exceeds the target's resistance: 3000 against 1000 gives 2000, and a
 * resistance above the bonus gives 0 instead of a penalty.
 */
const lead = (caster: Unit, target: Unit, type: StatType, resist: StatType) =>
  numPos(caster.stat.get(type) - target.stat.get(resist));

/** An order to hurt or to heal. */
export class SkillDamageOrHealInfo {
  caster?: Unit = undefined;
  casterID = 0;
  target?: Unit = undefined;
  skillID = 0;
  /** Base amount. Afterwards what was dealt. */
  value = 0;
  /** Share of the attack. */
  valuePct = 0;
  /** Added after all formulas. */
  valueFixed = 0;
  hitOUtcome = SkillHitOutcome.Normal;
  isHeal = false;
  isPeriodic = false;
  isKnockBack = false;
  isKnockFly = false;
  isKnockFloat = false;
  castID = 0;

  reset(): this {
    return Object.assign(this, new SkillDamageOrHealInfo());
  }
}

/** Serves every hit. One that happens inside another fills it anew. */
const shared = new SkillDamageOrHealInfo();

/** The formulas of the live core, but for what defence leaves and for balances below 0. */
export const SkillDamage = {
  ...damageFormulas,

  get info(): SkillDamageOrHealInfo {
    return shared.reset();
  },

  // Defence is subtracted before the bonus multiplies: an attack of 1000 against a defence of 300
  // with a lead of 2000 gives 700 * 1.2 = 840. Three of the outcomes leave defence out.
  calcAttackDamage(caster: Unit, target: Unit, outcome: SkillHitOutcome, isNATK: boolean): number {
    const isUnguarded = outcome === NoDef || outcome === Holy || outcome === IgnDef;
    const damage = numPos(stat(caster, StatType.ATK) - (isUnguarded ? 0 : stat(target, StatType.DEF)));
    const { SKILL_DAMAGE_BONUS_PCT, SKILL_DAMAGE_RESIST_PCT } = StatType;
    const bonus = isNATK ? 0 : lead(caster, target, SKILL_DAMAGE_BONUS_PCT, SKILL_DAMAGE_RESIST_PCT);
    return calcPct(damage, 10000 + bonus);
  },

  calcSkillDamage(caster: Unit, target: Unit, damage: number, isNATK: boolean): number {
    const leads = isNATK
      ? lead(caster, target, StatType.DAMAGE_BONUS_PCT_NATK, StatType.DAMAGE_RESIST_PCT_NATK) +
        lead(caster, target, StatType.DAMAGE_BONUS_PCT_NATK2, StatType.DAMAGE_RESIST_PCT_NATK2)
      : lead(caster, target, StatType.DAMAGE_BONUS_PCT_SKILL, StatType.DAMAGE_RESIST_PCT_SKILL);
    // The leads are added together before they multiply: 1000 and 500 make 1.15 and not 1.1 *
    // 1.05.
    return calcPct(damage, 10000 + leads + lead(caster, target, StatType.DAMAGE_BONUS_PCT, StatType.DAMAGE_RESIST_PCT));
  },

  deal(info: SkillDamageOrHealInfo) {
    const { target, skillID, isHeal } = info;
    const row = SkillConfig.findByID(skillID);
    if (!isTargetValid(target) || !row) return;
    // Either the unit or its id is enough; the other is filled in from it. The lookup may find no
    // one, and the order then goes on without a caster.
    if (info.caster) info.casterID = info.caster.id;
    else if (info.casterID) info.caster = target.bf.getUnit(info.casterID);
    const { caster } = info;
    // Without a caster, or with neither a base nor a share above 0, the formulas are skipped and
    // the value stands as given.
    if (caster && (info.value > 0 || info.valuePct > 0)) info.value = amountOf(info, caster, target, row.isNATK);
    info.value = Math.floor(numPos(info.value + info.valueFixed));
    if (isHeal) SkillDamage.dealHeal(info);
    else SkillDamage.dealDamage(info);
  },

  dealDamage(info: SkillDamageOrHealInfo) {
    const { caster, target, skillID } = info;
    if (!target) return;
    // Set to 0 before the buffs see it, so the hit still runs through them and is still reported.
    if (isInState(target, StateType.INVINCIBLE)) info.value = 0;
    const damage = passBuffs(info, target);
    // Both shares are taken from the damage after buffs, even if the target has less health left:
    // 400 damage with a suck of 1500 heals 60.
    const shareOf = (unit: Unit, type: StatType) => Math.floor(calcPct(damage, stat(unit, type)));
    const suck = caster ? shareOf(caster, StatType.DAMAGE_SUCK) : 0;
    const reflect = caster ? shareOf(target, StatType.DAMAGE_REFLECT) : 0;
    tellHit(info, target, damage, 0, suck, reflect);
    SkillDamage.takeDamage(target, damage, caster, skillID);
    if (caster && suck > 0) SkillDamage.takeHeal(caster, suck);
    if (!caster || reflect <= 0) return;
    // Goes straight to the health, past buffs and report, so reflected damage isn't reflected
    // again.
    SkillDamage.takeDamage(caster, reflect, caster, skillID);
    // The cast clears the buffs of a dead target but not of its caster, so a death by reflection
    // is handled here.
    if (caster.isDead()) hostsOf(caster).buff.removeOnDeath();
  },

  dealHeal(info: SkillDamageOrHealInfo) {
    const { target } = info;
    if (!target) return;
    const heal = passBuffs(info, target);
    tellHit(info, target, 0, heal, 0, 0);
    SkillDamage.takeHeal(target, heal);
  },

  takeDamage(target: Unit, damage: number, caster: Unit | undefined, skillID: number) {
    if (target.isDead() || target.isDestroyed()) return;
    const { buff } = hostsOf(target);
    const { power } = target;
    // Told before the health changes, so buffs can still answer, for instance by raising the
    // health that the blow is taken from.
    if (damage >= power.get(HEALTH)) {
      const flag = TriggerEventFlag.TAKE_DEADLY_DAMAGE;
      buff.handleTriggerEvent(new BuffTriggerEvent({ target: caster, flag, damage, skillID }));
    }
    // One event goes out for each tenth crossed, from the top down: a fall from 5200 to 2900 gives
    // 5 and 2, so the events carry 5, 4 and 3. A fall to exactly 5000 doesn't yet send 5.
    const before = Math.floor(power.getPct(HEALTH) / TENTH);
    power.mod(HEALTH, -damage);
    const after = Math.floor(power.getPct(HEALTH) / TENTH);
    for (let tenth = before; tenth > after; tenth--) {
      buff.handleTriggerEvent(new BuffTriggerEvent({ target, flag: TriggerEventFlag.HEALTH_PCT_LT, flagEx: tenth }));
    }
    // The answers to those events may have healed the target or already killed it, so both are
    // looked at again before the death is declared.
    if (power.get(HEALTH) > 0 || target.isDead()) return;
    target.onDead(caster);
    // The live core knows nothing of what he casts here. His buffs go once they have heard of his death.
    hostsOf(target).skill.cancelCast();
  },

  takeHeal(target: Unit, heal: number) {
    target.power.mod(HEALTH, heal);
  },
};

function amountOf(info: SkillDamageOrHealInfo, caster: Unit, target: Unit, isNATK: boolean): number {
  const { value, valuePct, hitOUtcome, isHeal } = info;
  const attack = () =>
    isHeal ? SkillDamage.calcAttackHeal(caster) : SkillDamage.calcAttackDamage(caster, target, hitOUtcome, isNATK);
  // The attack is worked out only if a share of it is wanted. A value of 100 with a share of 15000
  // of an attack of 800 gives 100 + 1200 = 1300.
  let amount = value + (valuePct > 0 ? calcPct(attack(), valuePct) : 0);
  if (isHeal) amount = SkillDamage.calcSkillHeal(caster, target, amount);
  else {
    // Block and penetration are tested separately, so one hit can have both; each works on the
    // amount that the step before left.
    if (SkillHit.calcHitBlock(caster, target)) amount = SkillDamage.calcBlockDamage(caster, target, amount);
    if (SkillHit.calcHitPenetrate(caster, target)) amount = SkillDamage.calcPenetrateDamage(caster, target, amount);
    amount = SkillDamage.calcHitOutcomeDamage(caster, target, hitOUtcome, amount);
    amount = SkillDamage.calcSkillDamage(caster, target, amount, isNATK);
  }
  // Drawn even for Lucky, which ignores it, so the outcome doesn't change how many random numbers
  // are used here. For an amount of 1000, Lucky always adds the full 50.
  const drawn = caster.bf.chance.getRandomInt(0, MOST_BONUS);
  return amount + calcPct(amount, hitOUtcome === Lucky ? MOST_BONUS : drawn);
}

/** Buffs of both sides change the amount. */
function passBuffs(info: SkillDamageOrHealInfo, target: Unit): number {
  const { caster, casterID, skillID, isHeal, hitOUtcome } = info;
  let amount = info.value;
  if (caster) {
    const { buff } = hostsOf(caster);
    amount = buff.handleModDamageOrHeal(amount, target.id, skillID, true, isHeal, hitOUtcome);
  }
  // The target's buffs work on what the caster's have made of the amount. This side runs without a
  // caster too.
  amount = hostsOf(target).buff.handleModDamageOrHeal(amount, casterID, skillID, false, isHeal, hitOUtcome);
  return (info.value = numPos(Math.floor(amount)));
}

function tellHit(
  { caster, castID, skillID, hitOUtcome, isKnockBack, isKnockFly, isKnockFloat }: SkillDamageOrHealInfo,
  target: Unit,
  ...amounts: [damage: number, heal: number, suck: number, reflect: number]
) {
  const knocks = [isKnockBack, isKnockFly, isKnockFloat] as const;
  observerOf(target)?.onSkillHit?.(caster, castID, skillID, target.id, hitOUtcome, ...amounts, ...knocks);
}
