import { BuffEffectHandleMode } from "../../config/BuffEffectType.ts";
import { callHook } from "../callHook.ts";
import type { BuffEffectRow } from "../rows/BuffEffectConfig.ts";
import type { SkillHitOutcome } from "../skill/SkillHitOutcome.ts";
import { Util } from "../Util.ts";
import type { Unit } from "../unit/Unit.ts";
import type { Buff } from "./Buff.ts";
import { BuffEffect } from "./BuffEffect.ts";
import type { BuffTriggerEvent } from "./BuffTriggerEvent.ts";

export interface BuffViewData {
  id: number;
  buffID: number;
  duration: number;
  remaining: number;
  stack: number;
}

/** A buff on one of the units that it reaches. */
export class BuffApp {
  /** Given anew by the unit's buff host at each start, 0 before the first. */
  id = 0;
  isApplied = false;

  /** The base points with which its lasting effects began, in their order. What goes in the end is what came. */
  private begun: number[];
  private isTriggering = false;
  private applySkillID = 0;
  private lastTriggerTime = -1;
  private absorb = 0;

  constructor(
    private readonly target: Unit,
    private readonly base: Buff,
    /** Bits of the effects that reach the unit. */
    private readonly effectMask: number,
  ) {}

  getTarget(): Unit {
    return this.target;
  }

  getBase(): Buff {
    return this.base;
  }

  /** The skill that gave the buff, 0 when it came by itself. */
  getApplySkillID(): number {
    return this.applySkillID;
  }

  getBasePoint({ index }: BuffEffectRow): number {
    return this.base.getBasePoint(index);
  }

  hasEffect(type: number): boolean {
    return this.base.getEffects().some((effect) => effect.buffType === type && this.reaches(effect));
  }

  effectsForEach(visit: (effect: BuffEffectRow) => void) {
    for (const effect of this.base.getEffects()) if (this.reaches(effect)) visit(effect);
  }

  getViewData(): BuffViewData {
    const { base } = this;
    return {
      id: this.id,
      buffID: base.getBuffID(),
      duration: base.getDuration(),
      remaining: base.getRemaining(),
      stack: base.getStackNum(),
    };
  }

  // ---- called by the unit's buff host

  apply(skillID: number) {
    if (this.isApplied) return;
    this.isApplied = true;
    this.applySkillID = skillID;
    const { base, target } = this;
    target.bf.notify?.onUnitAddBuff(
      target,
      this.id,
      base.getBuffID(),
      base.getDuration(),
      base.getRemaining(),
      base.getStackNum(),
    );
    this.switchEffects(true);
  }

  unapply() {
    if (!this.isApplied) return;
    this.isApplied = false;
    this.target.bf.notify?.onUnitDelBuff(this.target, this.id);
    this.switchEffects(false);
  }

  onDurationUpdate() {
    const { base, target } = this;
    target.bf.notify?.onUnitUpdateBuff(target, this.id, base.getDuration(), base.getRemaining());
  }

  // ---- effects

  /** The cooldown comes first. A script has the last word. */
  isTriggerOnEvent(evt: BuffTriggerEvent): boolean {
    const { base, lastTriggerTime } = this;
    const isCooling = lastTriggerTime >= 0 && this.target.time - lastTriggerTime < base.triggerCD;
    if (isCooling) return false;
    const triggered = base.isTriggerOnEvent(evt);
    return callHook(base.getScript(), "isTriggerOnEvent", this, evt, triggered) ?? triggered;
  }

  /** What its own effects bring about does not set it off again. */
  handleTriggerEffect(evt: BuffTriggerEvent) {
    if (!this.isApplied || this.isTriggering) return;
    this.isTriggering = true;
    try {
      for (const effect of this.base.getEffects()) {
        if (this.acts(effect, BuffEffectHandleMode.TRIGGER)) {
          BuffEffect.handleTriggerEffect(this, effect, this.getBasePoint(effect), evt);
        }
      }
    } finally {
      this.isTriggering = false;
    }
    this.lastTriggerTime = this.target.time;
  }

  handlePeriodicEffect(effect: BuffEffectRow) {
    if (this.isApplied && this.target.isAlive && this.reaches(effect)) {
      BuffEffect.handlePeriodicEffect(this, effect, this.getBasePoint(effect));
    }
  }

  /** The amount after all effects of this buff. */
  handleModDamageOrHeal(
    value: number,
    victimID: number,
    skillOrBuffID: number,
    isDone: boolean,
    isHeal: boolean,
    hitOutcome: SkillHitOutcome,
  ): number {
    let amount = value;
    for (const effect of this.base.getEffects()) {
      if (!this.isApplied || !this.acts(effect, BuffEffect.modeOf(isDone, isHeal))) continue;
      amount = BuffEffect.handleModDamageOrHeal(
        this,
        effect,
        this.getBasePoint(effect),
        victimID,
        skillOrBuffID,
        amount,
        isDone,
        isHeal,
        hitOutcome,
      );
    }
    return amount;
  }

  // ---- absorption, which no damage asks for yet

  addAbsorb(amount: number) {
    this.absorb += amount;
  }

  /** The damage that is left. A buff whose pool is empty goes. */
  handleAbsorbEffect(damage: number): number {
    if (!this.isApplied) return damage;
    const left = callHook(this.base.getScript(), "onAbsorbDamage", this, damage);
    if (left !== undefined) return left;
    if (this.absorb <= 0) return damage;
    const absorbed = Math.min(damage, this.absorb);
    this.absorb -= absorbed;
    if (this.absorb <= 0) this.base.remove();
    return damage - absorbed;
  }

  private reaches({ index }: BuffEffectRow): boolean {
    return Util.bitGet(this.effectMask, index);
  }

  private acts(effect: BuffEffectRow, mode: BuffEffectHandleMode): boolean {
    return this.reaches(effect) && BuffEffect.isHandled(effect, mode);
  }

  private switchEffects(on: boolean) {
    if (on) this.begun = [];
    const { begun } = this;
    let at = 0;
    for (const effect of this.base.getEffects()) {
      if (!this.acts(effect, BuffEffectHandleMode.PERSISTENT)) continue;
      if (on) begun.push(this.getBasePoint(effect));
      BuffEffect.handlePersistentEffect(this, effect, begun[at++], on);
    }
  }
}
