import { StatModType } from "../../config/StatModType.ts";
import type { StatType } from "../../config/StatType.ts";
import { Util } from "../Util.ts";
import type { Unit } from "../unit/Unit.ts";
import { SkillHitOutcome } from "./SkillHitOutcome.ts";
import { SkillTarget } from "./SkillTarget.ts";

/** A stat of the caster that counts more against one target. */
interface RaisedStat {
  /** By `StatModType`. */
  added: number[];
  /** The caster had no such stat before. */
  isNew: boolean;
}

/** What one hit does to one unit, gathered from the skill's effects. Heals are negative damage. */
export class SkillCastTarget {
  target: Unit;
  /** Bits of the effects that reach the unit. */
  effectMask = 0;
  /** Bits of those that give it their buff. */
  buffEffectMask = 0;
  hitOutcome = SkillHitOutcome.None;

  damage = 0;
  /** Share of the attack, in 1/10000. */
  damageAtkPct = 0;
  /** Raises the final damage, in 1/10000. */
  damageAddPct = 0;
  damageFixed = 0;

  hasKnockFly = false;
  /** 1 or -1, or 0 for away from the caster. */
  knockFacing = 0;
  xOffset = 0;
  yOffset = 0;
  knockTime = 0;
  hitX?: number;
  hitY?: number;
  /** Set for a death without regard to health. No rule looks at it yet. */
  isForceDead = false;

  caster?: Unit;
  readonly casterOriginalAttr = new Map<StatType, RaisedStat>();

  init(target: Unit) {
    this.target = target;
    this.effectMask = 0;
    this.buffEffectMask = 0;
    this.hitOutcome = SkillHitOutcome.None;
    this.damage = 0;
    this.damageAtkPct = 0;
    this.damageAddPct = 0;
    this.damageFixed = 0;
    this.hasKnockFly = false;
    this.xOffset = 0;
    this.yOffset = 0;
    this.knockTime = 0;
    this.isForceDead = false;
    this.casterOriginalAttr.clear();
  }

  get heal(): number {
    return -this.damage;
  }

  get healAtkPct(): number {
    return -this.damageAtkPct;
  }

  get healFixed(): number {
    return -this.damageFixed;
  }

  /** It can be a heal as well, and counts as damage then. */
  get isDamage(): boolean {
    return this.damage > 0 || this.damageAtkPct > 0 || this.damageFixed > 0;
  }

  get isHeal(): boolean {
    return this.damage < 0 || this.damageAtkPct < 0 || this.damageFixed < 0;
  }

  get isValid(): boolean {
    return SkillTarget.isTargetValid(this.target);
  }

  get hasBuff(): boolean {
    return this.buffEffectMask !== 0;
  }

  hasEffect(index: number): boolean {
    return Util.bitGet(this.effectMask, index);
  }

  addEffect(index: number) {
    this.effectMask = Util.bitSet(this.effectMask, index, true);
  }

  hasBuffEffect(index: number): boolean {
    return Util.bitGet(this.buffEffectMask, index);
  }

  /** Only for an effect that reaches the unit. */
  addBuffEffect(index: number) {
    if (this.hasEffect(index)) this.buffEffectMask = Util.bitSet(this.buffEffectMask, index, true);
  }

  clearBuffEffect() {
    this.buffEffectMask = 0;
  }

  setHitOutcome(outcome: SkillHitOutcome) {
    this.hitOutcome = outcome;
  }

  setHitPosition(x?: number, y?: number) {
    this.hitX = x;
    this.hitY = y;
  }

  addDamage(amount: number) {
    this.damage += amount;
  }

  addDamageAtkPct(pct: number) {
    this.damageAtkPct += pct;
  }

  addDamageAddPct(pct: number) {
    this.damageAddPct += pct;
  }

  addDamageFixed(amount: number) {
    this.damageFixed += amount;
  }

  addHeal(amount: number) {
    this.damage -= amount;
  }

  addHealAtkPct(pct: number) {
    this.damageAtkPct -= pct;
  }

  addHealFixed(amount: number) {
    this.damageFixed -= amount;
  }

  setKnockFly(facing: number, xOffset: number, yOffset: number, time: number) {
    this.hasKnockFly = true;
    this.knockFacing = facing;
    this.xOffset = xOffset;
    this.yOffset = yOffset;
    this.knockTime = time;
  }

  forceDead() {
    this.isForceDead = true;
  }

  /** Changes a stat of the caster until this unit's damage has been dealt. */
  addCasterAttr(caster: Unit, type: StatType, modType: StatModType, amount: number) {
    this.caster = caster;
    let raised = this.casterOriginalAttr.get(type);
    if (!raised) {
      raised = { added: new Array(StatModType.Num).fill(0), isNew: !caster.stat.getStatValue(type) };
      this.casterOriginalAttr.set(type, raised);
    }
    raised.added[modType] += amount;
    caster.stat.mod(type, modType, amount);
  }

  /** Takes back what was added, and nothing that came from elsewhere in the meantime. */
  clearCasterAddAttr() {
    if (!this.caster) return;
    const { stat } = this.caster;
    for (const [type, { added, isNew }] of this.casterOriginalAttr) {
      added.forEach((amount, modType) => {
        if (amount !== 0) stat.mod(type, modType, -amount);
      });
      if (isNew && stat.getStatValue(type)?.every((factor) => factor === 0)) stat.resetStatValue(type);
    }
    this.casterOriginalAttr.clear();
    this.caster = undefined;
  }
}
