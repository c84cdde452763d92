/*
 * Gathers what a launch will do to one target before anything is dealt. Effects are marked as
 * bits, and amounts are summed in three signed numbers in which damage is positive and healing
 * negative. The cast later reads the sums back, through the heal getters if healing has won, and
 * then adds the buff if bits for it are left.
 */
import { SkillHitOutcome } from "../skill/SkillHitOutcome.ts";
import { Util } from "../Util.ts";
import type { Unit } from "../unit/Unit.ts";
import { isTargetValid } from "./isTargetValid.ts";

/** What one launch does to one unit. */
export class SkillCastTarget {
  /** Bits of the effects that reach it, and of those that a buff will carry. */
  effectMask = 0;
  buffEffectMask = 0;
  hitOutcome = SkillHitOutcome.None;
  /** Healing counts against each. */
  damage = 0;
  damageAtkPct = 0;
  damageFixed = 0;
  hasKnockBack = false;
  hasKnockFly = false;
  hasKnockFloat = false;

  constructor(readonly target: Unit) {}

  get heal(): number {
    // Subtracting from 0 gives a plain 0 when there is no damage, where a bare minus sign would
    // give -0.
    return 0 - this.damage;
  }
  get healAtkPct(): number {
    return 0 - this.damageAtkPct;
  }
  get healFixed(): number {
    return 0 - this.damageFixed;
  }

  get isDamage(): boolean {
    return this.damage > 0 || this.damageAtkPct > 0 || this.damageFixed > 0;
  }
  /**
   * The three amounts are looked at one by one, so a record with mixed signs is both damage and
   * healing.
   */
  get isHeal(): boolean {
    return this.damage < 0 || this.damageAtkPct < 0 || this.damageFixed < 0;
  }
  get hasBuff(): boolean {
    return this.buffEffectMask !== 0;
  }
  isValid(): boolean {
    return isTargetValid(this.target);
  }

  addEffect(index: number) {
    this.effectMask = Util.bitSet(this.effectMask, index, true);
  }
  hasEffect(index: number): boolean {
    return Util.bitGet(this.effectMask, index);
  }
  /** Only of an effect that reaches it. */
  addBuffEffect(index: number) {
    if (this.hasEffect(index)) this.buffEffectMask = Util.bitSet(this.buffEffectMask, index, true);
  }
  /**
   * The effects themselves still reach the target; just the buff is dropped.
   */
  clearBuffEffect() {
    this.buffEffectMask = 0;
  }

  setHitOutcome(outcome: SkillHitOutcome) {
    this.hitOutcome = outcome;
  }

  addDamage(value: number) {
    this.damage += value;
  }
  addDamageAtkPct(value: number) {
    this.damageAtkPct += value;
  }
  addDamageFixed(value: number) {
    this.damageFixed += value;
  }
  addHeal(value: number) {
    // Damage and healing offset each other: 100 damage and then 150 healing leave -50, which reads
    // as a heal of 50.
    this.damage -= value;
  }
  addHealAtkPct(value: number) {
    this.damageAtkPct -= value;
  }
  addHealFixed(value: number) {
    this.damageFixed -= value;
  }

  setKnockBack() {
    this.hasKnockBack = true;
  }
  setKnockFly() {
    this.hasKnockFly = true;
  }
  setKnockFloat() {
    this.hasKnockFloat = true;
  }
}
