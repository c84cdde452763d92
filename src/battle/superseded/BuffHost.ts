/*
 * Keeps two sets for one unit: the buffs it carries and the applications that act on it. addBuff
 * makes a buff and lets it start itself, while applyBuff and unapplyBuff take an application in or
 * out and then have the owner's stats worked out again. Trigger events and changes of damage or
 * healing run through the applications one by one. Loops that call out walk a copy, since such a
 * call may change the set.
 */
import { BuffRemoveMode } from "../buff/BuffFlags.ts";
import { triggerGuard } from "../buff/TriggerGuard.ts";
import type { SkillHitOutcome } from "../skill/SkillHitOutcome.ts";
import type { Unit } from "../unit/Unit.ts";
import { Buff } from "./Buff.ts";
import type { BuffApp } from "./BuffApp.ts";
import type { BuffParam } from "./BuffParam.ts";
import type { BuffTriggerEvent } from "./BuffTriggerEvent.ts";
import type { BuffEffectType } from "./enums.ts";

/** The buffs that a unit carries, and all that acts on it. */
export class BuffHost {
  private readonly buffs = new Set<Buff>();
  /** In the order in which they began. */
  private readonly applied = new Set<BuffApp>();
  private appIDNext = 1;

  constructor(private readonly owner: Unit) {}

  // ---- carried

  /** Takes the place of the skill's earlier buff and goes on counting its stacks. */
  addBuff(param: BuffParam): Buff {
    // The shared wish may be filled anew by what the end of the old buff sets off.
    const wish = Object.assign(Object.create(Object.getPrototypeOf(param)), param) as BuffParam;
    let stackNum = 0;
    for (const buff of this.of(wish.skillID)) {
      // Read before remove() ends the buff. One that can stack and holds 3 hands on 3; one with a
      // stackMax of 1 hands on 0.
      if (buff.getCfg().stackMax > 1) stackNum += buff.getStackNum();
      buff.remove();
    }
    const buff = new Buff(this.owner, wish.skillID, wish.caster?.id ?? wish.casterID);
    this.buffs.add(buff);
    buff.initAndApply(wish, stackNum);
    return buff;
  }
  unownBuff(buff: Buff) {
    this.buffs.delete(buff);
  }
  private of(skillID: number): Buff[] {
    return [...this.buffs].filter((buff) => buff.getSkillID() === skillID);
  }
  /**
   * Shuffles the fitting buffs and takes the first of them up to count; if fewer fit, all of those
   * are taken. Passive ones are never drawn.
   */
  private draw(count: number, isPositive: boolean): Buff[] {
    const fitting = [...this.buffs].filter((buff) => buff.isPositive() === isPositive && !buff.isPassive());
    return this.owner.bf.chance.shuffle(fitting).slice(0, count);
  }

  modBuffTime(skillID: number, time: number) {
    for (const buff of this.of(skillID)) buff.modDuration(time);
  }
  modAnyPositiveBuffTimeFull(count: number) {
    for (const buff of this.draw(count, true)) buff.modDurationFull();
  }
  dispel(isPositive: boolean, count: number) {
    for (const buff of this.draw(count, isPositive)) buff.remove(BuffRemoveMode.ENEMY_SPELL);
  }
  removeOnDeath() {
    for (const buff of [...this.buffs]) buff.remove(BuffRemoveMode.DEATH);
  }

  // ---- applied

  applyBuff(app: BuffApp) {
    app.id = this.appIDNext++;
    // Listed before apply(), so that a lookup made while it takes effect already finds it.
    this.applied.add(app);
    app.apply();
    this.owner.updateStats();
  }
  unapplyBuff(app: BuffApp) {
    this.applied.delete(app);
    app.unapply();
    this.owner.updateStats();
  }
  getAppliedBuffAppsHasEffect(type: BuffEffectType): BuffApp[] {
    return [...this.applied].filter((app) => app.hasEffect(type));
  }
  getViewData() {
    return [...this.applied].map((app) => app.getViewData());
  }

  handleTriggerEvent(evt: BuffTriggerEvent) {
    const { id } = this.owner;
    if (!triggerGuard.enter(id)) return;
    try {
      // An application that begins during this loop doesn't hear the event, as the copy was taken
      // before.
      for (const app of [...this.applied]) {
        if (!app.isTriggerOnEvent(evt)) continue;
        // Each one that answers is charged to the guard; once that refuses, the rest aren't asked.
        if (!triggerGuard.spend(id)) break;
        app.handleTriggerEffect(evt);
      }
    } finally {
      triggerGuard.leave();
    }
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
    for (const app of [...this.applied]) {
      amount = app.handleModDamageOrHeal(amount, victimID, skillID, isDone, isHeal, hitOutcome);
    }
    return amount;
  }
  handleDamageAbsorb(damage: number): number {
    // Each gets what the one before left: if the first leaves 60 of 100, the second starts from
    // 60.
    return [...this.applied].reduce((left, app) => app.handleAbsorbEffect(left), damage);
  }
}
