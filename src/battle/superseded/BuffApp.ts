/*
 * Carries a buff's effects on one reached unit, hands them to BuffEffect and keeps what is
 * particular to that unit: whether the app is applied, when it last triggered and the rest of its
 * shield. Persistent effects run when it begins and once more, with `apply` false, when it ends;
 * in between come ticks, triggers, and damage or healing that passes by. Base points and times are
 * read from the shared Buff at each use, not stored here.
 */
import { assert } from "../../common/assert.ts";
import type { SkillHitOutcome } from "../skill/SkillHitOutcome.ts";
import { Util } from "../Util.ts";
import type { Unit } from "../unit/Unit.ts";
import type { Buff } from "./Buff.ts";
import { BuffEffect } from "./BuffEffect.ts";
import type { BuffTriggerEvent } from "./BuffTriggerEvent.ts";
import type { BuffEffectType } from "./enums.ts";
import { observerOf } from "./hosts.ts";
import type { SkillEffectRow } from "./rows.ts";

const NEVER = -1;

/** A buff on one of the units that it reaches. */
export class BuffApp {
  /** Each time it begins it gets another one. */
  id = 0;
  private applied = false;
  private triggering = false;
  /** What is left of its shield. */
  private absorb = 0;
  private lastTriggerTime = NEVER;

  constructor(
    private readonly target: Unit,
    private readonly base: Buff,
    private readonly effectMask: number,
  ) {}

  getTarget(): Unit {
    return this.target;
  }
  getBase(): Buff {
    return this.base;
  }
  getBasePoint({ index }: SkillEffectRow): number {
    return this.base.getBasePoint(index);
  }
  getViewData() {
    const { id, base } = this;
    const [skillID, duration, remaining] = [base.getSkillID(), base.getDuration(), base.getRemaining()];
    return { id, skillID, duration, remaining, stack: base.getStackNum() };
  }

  private get effects(): SkillEffectRow[] {
    // An effect has to be on in the buff and reach this unit. If one buff has an aura for allies
    // and one for enemies, each unit gets only its own share.
    return this.base.effects.filter(({ index }) => Util.bitGet(this.effectMask, index));
  }
  effectsForEach(visit: (effect: SkillEffectRow) => void) {
    this.effects.forEach(visit);
  }
  hasEffect(type: BuffEffectType): boolean {
    return this.effects.some(({ buffType }) => buffType === type);
  }

  // ---- begin and end, called by the unit's host alone

  apply() {
    if (this.applied) return;
    this.applied = true;
    const { id, skillID, duration, remaining, stack } = this.getViewData();
    observerOf(this.target)?.onUnitAddBuff?.(this.target, id, skillID, duration, remaining, stack);
    this.persist(true);
  }
  unapply() {
    if (!this.applied) return;
    // Cleared before the effects are taken back, so that a second unapply from inside them does
    // nothing.
    this.applied = false;
    observerOf(this.target)?.onUnitDelBuff?.(this.target, this.id);
    this.persist(false);
  }
  private persist(apply: boolean) {
    for (const effect of this.effects) {
      BuffEffect.handlePersistentEffect(this, effect, this.getBasePoint(effect), apply);
    }
  }
  onDurationUpdate() {
    const { id, duration, remaining } = this.getViewData();
    observerOf(this.target)?.onUnitUpdateBuff?.(this.target, id, duration, remaining);
  }

  // ---- what happens to the unit

  isTriggerOnEvent(evt: BuffTriggerEvent): boolean {
    const { triggerCD } = this.base.getCfg();
    // With a cooldown of 1000 and the last trigger at 5000, an event at 5800 is refused and one at
    // 6000 goes on. Asked first, so a resting app spends no chance roll.
    const isResting = this.lastTriggerTime !== NEVER && this.target.time - this.lastTriggerTime < triggerCD;
    if (isResting) return false;
    const triggered = this.base.isTriggerOnEvent(evt);
    // The script sees the buff's own answer and may overrule it; undefined leaves it as it is.
    return this.base.getScript()?.isTriggerOnEvent(this, evt, triggered) ?? triggered;
  }

  /** An event that it brings about itself doesn't set it off again. */
  handleTriggerEffect(evt: BuffTriggerEvent) {
    if (!this.applied || this.triggering) return;
    this.triggering = true;
    for (const effect of this.effects) BuffEffect.handleTriggerEffect(this, effect, this.getBasePoint(effect), evt);
    this.triggering = false;
    this.lastTriggerTime = this.target.time;
  }

  handlePeriodicEffect(effect: SkillEffectRow) {
    if (this.applied) BuffEffect.handlePeriodicEffect(this, effect, this.getBasePoint(effect));
  }

  handleModDamageOrHeal(
    value: number,
    victimID: number,
    skillID: number,
    isDone: boolean,
    isHeal: boolean,
    hitOutcome: SkillHitOutcome,
  ): number {
    let amount = value;
    // Each effect gets what the one before it made of the amount. One of them can end the buff
    // midway, and those after it then leave the amount alone.
    for (const effect of this.effects) {
      if (!this.applied) break;
      const bp = this.getBasePoint(effect);
      const sides = [isDone, isHeal, hitOutcome] as const;
      amount = BuffEffect.handleModDamageOrHeal(this, effect, bp, victimID, skillID, amount, ...sides);
    }
    return amount;
  }

  // ---- shield

  addAbsorb(value: number) {
    this.absorb += value;
  }

  /** The damage that is left. */
  handleAbsorbEffect(damage: number): number {
    if (!this.applied) return damage;
    // The script goes first, and any number from it, even 0, is final.
    const left = this.base.getScript()?.onAbsorbDamage(this, damage);
    if (left !== undefined) return left;
    if (this.absorb <= 0) return damage;
    assert(damage >= 0, "a shield can't take damage below 0");
    // A shield of 100 takes 40 whole and keeps 60; against 130 it takes 100, lets 30 through and
    // ends the buff on all its units, not only this one.
    const taken = Math.min(damage, this.absorb);
    this.absorb -= taken;
    if (this.absorb <= 0) this.base.remove();
    return damage - taken;
  }
}
