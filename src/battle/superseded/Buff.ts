/*
 * Keeps one lasting skill running on its owner, from the first application to its removal. Setup
 * fixes the level, stacks, duration and base points, starts the timers and then works out which
 * units are reached; each of them gets a BuffApp, which that unit's own buff host applies and
 * unapplies. Periodic ticks, aura updates and expiry run on the owner's timers. Applying or
 * dropping an app can end the buff itself, so the steps check `removed` before they go on.
 */
import { assert } from "../../common/assert.ts";
import { BuffRemoveMode } from "../buff/BuffFlags.ts";
import type { Timer } from "../Timer.ts";
import { Util } from "../Util.ts";
import type { Unit } from "../unit/Unit.ts";
import { BuffApp } from "./BuffApp.ts";
import type { BuffParam } from "./BuffParam.ts";
import { BuffScript } from "./BuffScript.ts";
import type { BuffTriggerEvent } from "./BuffTriggerEvent.ts";
import type { BuffEffectType } from "./enums.ts";
import { SkillEffectType, SkillModOp, TriggerEventFlag } from "./enums.ts";
import { hostsOf } from "./hosts.ts";
import type { SkillEffectRow, SkillRow } from "./rows.ts";
import { SkillConfig, SkillEffectConfig } from "./rows.ts";
import { SkillEffect } from "./SkillEffect.ts";

/**
 * An aura notices at this interval who comes or goes, so up to half a second late.
 */
const UPDATE_MS = 500;
const ALL = 0xffffffff;

/** The lasting part of a skill on the unit that carries it. It may reach others around him. */
export class Buff {
  private readonly cfg: SkillRow;
  private readonly effCfgs: readonly SkillEffectRow[];
  private readonly script?: BuffScript;
  private effectMask = ALL;
  private level = 1;
  private stackNum = 1;
  /** 0 lasts until it is removed. */
  private duration = 0;
  private startTime = 0;
  private periodStartTime = 0;
  private basePoints: readonly number[] = [];
  private basePointFactor = 1;
  private triggerChance = 0;
  private hasAura = false;
  private removeMode = BuffRemoveMode.NONE;
  private timer?: Timer = undefined;
  private timerUpdate?: Timer = undefined;
  /** By the index of their effect. */
  private readonly peroidTimers = new Map<number, Timer>();
  private readonly apps = new Map<Unit, BuffApp>();

  constructor(
    private readonly owner: Unit,
    private readonly skillID: number,
    private readonly casterID: number,
  ) {
    this.cfg = assert(SkillConfig.findByID(skillID));
    this.effCfgs = assert(SkillEffectConfig.findByID(skillID));
    this.script = BuffScript.create(this);
  }

  getOwner(): Unit {
    return this.owner;
  }
  getSkillID(): number {
    return this.skillID;
  }
  getCasterID(): number {
    return this.casterID;
  }
  getCfg(): SkillRow {
    return this.cfg;
  }
  getEffCfgs(): readonly SkillEffectRow[] {
    return this.effCfgs;
  }
  getScript(): BuffScript | undefined {
    return this.script;
  }
  getStackNum(): number {
    return this.stackNum;
  }
  getDuration(): number {
    return this.duration;
  }
  getRemaining(): number {
    return this.duration > 0 ? Util.numPos(this.duration + this.startTime - this.owner.time) : 0;
  }
  getPeriodStartTime(): number {
    return this.periodStartTime;
  }
  setPeriodStartTime(time: number) {
    this.periodStartTime = time;
  }
  isPositive(): boolean {
    return this.cfg.isPositive;
  }
  isPassive(): boolean {
    return this.cfg.isPassive;
  }
  get removed(): boolean {
    return this.removeMode !== BuffRemoveMode.NONE;
  }

  // ---- effects

  get effects(): readonly SkillEffectRow[] {
    return this.effCfgs.filter((row) => SkillEffect.isBuffEffect(row) && Util.bitGet(this.effectMask, row.index));
  }
  effectsForEach(visit: (effect: SkillEffectRow) => void) {
    this.effects.forEach(visit);
  }
  periodicEffectsForEach(visit: (effect: SkillEffectRow) => void) {
    this.effects.filter(({ period }) => period > 0).forEach(visit);
  }
  hasEffect(type: BuffEffectType): boolean {
    return this.effects.some(({ buffType }) => buffType === type);
  }
  getBasePoint(index: number): number {
    return (this.basePoints[index] ?? 0) * this.basePointFactor;
  }

  // ---- start

  /** @param stackNum of the buffs whose place it takes. Each step may end it. */
  initAndApply(param: BuffParam, stackNum: number) {
    const { skillID, caster, level = 1, basePoints } = param;
    // Changes only values above 0, so a duration of 0, which lasts until removal, can't be turned
    // into a limited one by a modifier.
    const modified = (op: SkillModOp, value: number) =>
      caster && value > 0 ? hostsOf(caster).skill.calcSkillValue(skillID, op, value) : value;

    // Must come before anything that reads `effects`, such as the aura check below.
    this.effectMask = param.effectMask ?? ALL;
    const { APPLY_AURA_ALLY, APPLY_AURA_ENEMY } = SkillEffectType;
    this.hasAura = this.effects.some(({ type }) => type === APPLY_AURA_ALLY || type === APPLY_AURA_ENEMY);
    this.level = level;
    const stackMax = Math.floor(modified(SkillModOp.STACK_MAX, Math.max(1, this.cfg.stackMax)));
    // With 2 stacks taken over and no number in `param` this makes 3, or 2 if the maximum is 2.
    this.stackNum = Util.clamp(stackNum + (param.stack ?? 1), 1, Math.max(1, stackMax));
    this.duration = modified(SkillModOp.AURA_TIME, param.duration ?? this.cfg.buffTime);
    const points: number[] = [];
    for (const row of assert(SkillEffectConfig.findByID(skillID))) {
      // Stored by effect index, not by position in the list; getBasePoint reads a gap as 0.
      points[row.index] = SkillEffect.getEffectBasePoint(row, this.level, caster, basePoints);
    }
    this.basePoints = points;
    this.triggerChance = modified(SkillModOp.PROC_CHANCE, this.cfg.triggerChance);
    this.startTime = this.owner.time;
    this.script?.onInit();
    if (this.removed) return;
    // The timers start before the first unit is reached, so that a buff which ends while being
    // applied finds them all and cancels them.
    this.startTimers();
    this.updateTarget(true);
  }

  private startTimers() {
    const { owner } = this;
    this.periodicEffectsForEach((effect) => {
      const timer = owner.timerRepeat(effect.period, () => this.handlePeriodicEffect(effect));
      this.peroidTimers.set(effect.index, timer);
    });
    assert(!this.timer && !this.timerUpdate, "a buff begins once");
    if (this.hasAura || this.script?.needUpdate()) {
      this.timerUpdate = owner.timerRepeat(UPDATE_MS, () => this.onUpdate());
    }
    if (this.duration !== 0) this.startExpiry(this.duration);
  }
  private startExpiry(ms: number) {
    this.timer = this.owner.timerDelay(ms, () => this.remove(BuffRemoveMode.EXPIRE));
  }

  private onUpdate() {
    if (this.hasAura) this.updateTarget(true);
    // The aura update above may have ended the buff.
    if (!this.removed && this.script?.needUpdate()) this.script.onUpdate();
  }
  private handlePeriodicEffect(effect: SkillEffectRow) {
    // Over a copy, as a tick can take units out of the map or bring new ones in.
    for (const app of [...this.apps.values()]) app.handlePeriodicEffect(effect);
  }

  // ---- whom it reaches

  /** Units with the bits of the effects that reach them. */
  private calcTargets(): Map<Unit, number> {
    const { owner } = this;
    const targets = new Map<Unit, number>();
    for (const { type, index } of this.effects) {
      const reach = (unit: Unit) => void targets.set(unit, Util.bitSet(targets.get(unit) ?? 0, index, true));
      // This kind reaches the owner even when he is dead, while auras around him lapse at the
      // first update after his death.
      if (type === SkillEffectType.APPLY_AURA) reach(owner);
      else if (!owner.isDead()) {
        const isForAllies = type === SkillEffectType.APPLY_AURA_ALLY;
        owner.bf.foreachUnit((unit) => {
          if (!unit.isDead() && !unit.isDestroyed() && (unit.camp === owner.camp) === isForAllies) reach(unit);
        });
      }
    }
    return targets;
  }

  /** Begins on who is new and ends on who is gone. What still reaches a unit stays as it is. */
  updateTarget(apply: boolean) {
    const targets = this.calcTargets();
    // `delete` answers whether the unit is still reached and strikes it from `targets`, so what
    // remains there is new. With apps on A and B and targets B and C, A is dropped, B keeps its
    // app and C gets one.
    for (const [unit, app] of [...this.apps]) if (!targets.delete(unit)) this.drop(app);
    if (this.removed) return;
    const added = [...targets].map(([unit, mask]) => new BuffApp(unit, this, mask));
    // All are entered before the first is applied; if one application ends the buff, remove finds
    // the whole set.
    for (const app of added) this.apps.set(app.getTarget(), app);
    if (apply) this.applyTo(added);
  }
  private applyTo(apps: BuffApp[]) {
    for (const app of apps) {
      if (this.removed) return;
      hostsOf(app.getTarget()).buff.applyBuff(app);
    }
  }
  private drop(app: BuffApp) {
    this.apps.delete(app.getTarget());
    hostsOf(app.getTarget()).buff.unapplyBuff(app);
  }

  /** Ends it everywhere and begins it again with the new factor. */
  setBasePointFactor(factor: number) {
    const apps = this.removed ? [] : [...this.apps.values()];
    // Unapplied while the old factor is still in place, since a stat change is undone by
    // subtracting the base point. With a base of 50 and the factor going from 1 to 2, changing it
    // first would take off 100 where 50 had been added.
    for (const app of apps) hostsOf(app.getTarget()).buff.unapplyBuff(app);
    this.basePointFactor = factor;
    this.applyTo(apps);
  }

  // ---- triggers

  isTriggerOnEvent({ flag, flagEx, skillID }: BuffTriggerEvent): boolean {
    const { cfg } = this;
    // The health event must match both flags exactly. The others need one shared bit, and 0 in the
    // row's extra flag or skill means no limit there.
    const isMeant =
      flag === TriggerEventFlag.HEALTH_PCT_LT
        ? cfg.triggerFlag === flag && cfg.triggerFlagEx === flagEx
        : (cfg.triggerFlag & flag) !== 0 &&
          (cfg.triggerFlagEx === 0 || (cfg.triggerFlagEx & flagEx) !== 0) &&
          (cfg.triggerSkillID === 0 || cfg.triggerSkillID === skillID);
    // The chance is rolled only for an event that fits; others use up no roll.
    return isMeant && this.owner.bf.chance.rollChance(this.triggerChance);
  }

  // ---- time and end

  modDuration(time: number) {
    const remaining = this.getRemaining();
    if (!this.timer || remaining <= 0) return;
    this.timer.cancel();
    if (remaining + time <= 0) {
      this.remove(BuffRemoveMode.EXPIRE);
      return;
    }
    // `startTime` stays, and the changed duration alone moves the end. Begun at 1000 for 5000 and
    // now at 4000, 2000 are left; adding 1500 makes the duration 6500 and the rest 3500, the same
    // as the new timer.
    this.duration += time;
    this.startExpiry(remaining + time);
    this.onDurationUpdate();
  }
  modDurationFull() {
    if (!this.timer || this.duration <= 0) return;
    this.timer.cancel();
    // Here the start moves instead and the duration stays.
    this.startTime = this.owner.time;
    this.startExpiry(this.duration);
    this.onDurationUpdate();
  }
  private onDurationUpdate() {
    for (const app of this.apps.values()) app.onDurationUpdate();
  }

  remove(mode = BuffRemoveMode.DEFAULT) {
    if (this.removed) return;
    // Set first, so that a call to remove from inside the unapplying returns at once and a running
    // applyTo stops.
    this.removeMode = mode;
    for (const timer of [this.timer, this.timerUpdate, ...this.peroidTimers.values()]) timer?.cancel();
    this.peroidTimers.clear();
    for (const app of [...this.apps.values()]) this.drop(app);
    hostsOf(this.owner).buff.unownBuff(this);
  }
}
