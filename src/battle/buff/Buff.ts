import { assert } from "../../common/assert.ts";
import { E } from "../../common/E.ts";
import { DropCreateTriggerType } from "../../common/names/Icon.ts";
import { Evt } from "../../common/names/Rezirevaro.ts";
import { TICK_TIME } from "../battleTypes.ts";
import { callHook } from "../callHook.ts";
import type { BuffRow } from "../rows/BuffConfig.ts";
import { BuffConfig } from "../rows/BuffConfig.ts";
import type { BuffEffectRow } from "../rows/BuffEffectConfig.ts";
import { BuffEffectConfig } from "../rows/BuffEffectConfig.ts";
import { isSkillID } from "../rows/ids.ts";
import { BuffModOp, effectModOp } from "../rows/NumberMod.ts";
import { SkillConfig } from "../rows/SkillConfig.ts";
import type { Timer } from "../Timer.ts";
import { Util } from "../Util.ts";
import type { Unit } from "../unit/Unit.ts";
import { AuraType } from "./AuraType.ts";
import { BuffApp } from "./BuffApp.ts";
import { BuffFlags, BuffRemoveMode } from "./BuffFlags.ts";
import type { BuffParam } from "./BuffParam.ts";
import { BuffScript } from "./BuffScript.ts";
import type { BuffTriggerEvent } from "./BuffTriggerEvent.ts";
import { calcBuffTargets } from "./buffTargets.ts";
import { TriggerEventFlag } from "./TriggerEventFlag.ts";

const noEffects: readonly BuffEffectRow[] = [];

/** The base point of an effect. The last entry of the row's list serves all levels that have none of their own. */
export function getBuffEffectBasePoints(
  { buffID, index, basePoint }: BuffEffectRow,
  level: number,
  caster?: Unit,
  customBasePoints?: readonly (number | undefined)[],
): number {
  let bp = customBasePoints?.[index] ?? (basePoint[level] || basePoint.at(-1) || 0);
  const op = effectModOp(index);
  if (caster && op) bp = caster.skill.calcModValue(caster.skill.buffMod, buffID, op, bp);
  return Math.floor(bp);
}

/**
 * A status that one unit carries and another may have given. It decides whom it reaches and when; what it does there is
 * the work of its applications. Only a unit's buff host makes buffs.
 */
export class Buff {
  /** Milliseconds between two triggers. */
  triggerCD = 0;

  private readonly cfg: BuffRow;
  private readonly script?: BuffScript;
  private level = 1;
  private stackNum = 1;
  /** 0 for a buff without an end. */
  private duration = 0;
  private startTime = 0;
  private basePointFactor = 1;
  private basePoints?: readonly (number | undefined)[];
  private triggerChance = 0;
  private hasAura = false;
  private removeMode = BuffRemoveMode.NONE;
  private expiry?: Timer;
  /** Those of the periodic effects and of the update. */
  private readonly timers: Timer[] = [];
  private readonly apps = new Map<Unit, BuffApp>();
  /** What the targets were worked out from. */
  private seenRoster = -1;
  private seenEffects = noEffects;
  private seenEffectsLength = 0;

  constructor(
    private readonly owner: Unit,
    private readonly buffID: number,
    private readonly casterID: number,
    private readonly flags: BuffFlags,
  ) {
    this.cfg = assert(BuffConfig.findByID(buffID), `buff ${buffID} has no row`);
    this.script = BuffScript.create(this);
  }

  getOwner(): Unit {
    return this.owner;
  }

  getBuffID(): number {
    return this.buffID;
  }

  getCasterID(): number {
    return this.casterID;
  }

  /** Nothing when the caster has left the battle. */
  getCaster(): Unit | undefined {
    return this.owner.bf.getUnit(this.casterID);
  }

  getCfg(): BuffRow {
    return this.cfg;
  }

  getScript(): BuffScript | undefined {
    return this.script;
  }

  getLevel(): number {
    return this.level;
  }

  getStackNum(): number {
    return this.stackNum;
  }

  getDuration(): number {
    return this.duration;
  }

  getRemaining(): number {
    return this.duration > 0 ? Math.max(0, this.duration + this.startTime - this.owner.time) : 0;
  }

  isPositive(): boolean {
    return this.cfg.isPositive;
  }

  canDispel(): boolean {
    return (this.flags & BuffFlags.CantDispel) === 0;
  }

  get isRemoved(): boolean {
    return this.removeMode !== BuffRemoveMode.NONE;
  }

  get isReplaced(): boolean {
    return this.removeMode === BuffRemoveMode.REPLACED;
  }

  /** Its applications by those whom it reaches. */
  getApps(): ReadonlyMap<Unit, BuffApp> {
    return this.apps;
  }

  // ---- effects

  /**
   * Those that its caster gives it now. They are looked up at each use, so that changes act on running buffs. When he has
   * left the battle, what he added stays.
   */
  getEffects(): readonly BuffEffectRow[] {
    const caster = this.getCaster();
    if (!caster && this.seenRoster >= 0) return this.seenEffects;
    return BuffEffectConfig.findByBuffID(this.buffID, caster) ?? noEffects;
  }

  effectsForEach(visit: (effect: BuffEffectRow) => void) {
    for (const effect of this.getEffects()) visit(effect);
  }

  periodicEffectsForEach(visit: (effect: BuffEffectRow) => void) {
    for (const effect of this.getEffects()) if (effect.period > 0) visit(effect);
  }

  hasEffect(type: number): boolean {
    return this.getEffects().some(({ buffType }) => buffType === type);
  }

  getBasePoint(index: number): number {
    const effect = this.getEffects()[index];
    if (!effect) return 0;
    return getBuffEffectBasePoints(effect, this.level, this.getCaster(), this.basePoints) * this.basePointFactor;
  }

  // ---- start

  /** @param stackNum stacks of the buffs that this one replaces */
  initAndApply(param: BuffParam, stackNum: number) {
    const { caster } = param;
    this.hasAura = this.getEffects().some(({ auraType }) => auraType !== AuraType.None);
    this.level = param.level ?? 1;
    this.stackNum = Util.clamp(stackNum + (param.stack ?? 1), 1, this.stackMax(caster));
    const duration = param.duration ?? this.cfg.buffTime;
    this.duration = duration > 0 && caster ? this.modified(caster, BuffModOp.BuffTime, duration) : duration;
    this.basePoints = param.basePoints;
    this.initTrigger();
    this.startTime = this.owner.time;
    callHook(this.script, "onInit");
    if (this.isRemoved) return;

    this.periodicEffectsForEach((effect) => {
      this.timers.push(this.owner.timerRepeat(effect.period, () => this.runPeriodic(effect)));
    });
    if (this.needUpdate()) this.timers.push(this.owner.timerRepeat(TICK_TIME, () => this.onUpdate()));
    if (this.duration !== 0) this.startExpiry(this.duration);
    this.updateTarget(param.skillID);
  }

  /** Takes over chance and cooldown of its trigger, with the changes of `modHolder` or else of its caster. */
  initTrigger(modHolder = this.getCaster()) {
    const { triggerChance, triggerCD } = this.cfg;
    this.triggerChance = triggerChance[Util.clamp(this.level, 0, triggerChance.length - 1)] ?? 0;
    this.triggerCD = triggerCD;
    if (!modHolder) return;
    if (this.triggerChance > 0) {
      this.triggerChance = this.modified(modHolder, BuffModOp.TriggerChance, this.triggerChance);
    }
    if (triggerCD > 0) this.triggerCD = this.modified(modHolder, BuffModOp.TriggerCD, triggerCD);
  }

  private stackMax(caster?: Unit): number {
    const max = Math.max(1, this.cfg.stackMax);
    return caster ? Math.max(1, Math.floor(this.modified(caster, BuffModOp.StackMax, max))) : max;
  }

  private modified({ skill }: Unit, op: BuffModOp, value: number): number {
    return skill.calcModValue(skill.buffMod, this.buffID, op, value);
  }

  // ---- triggers

  /** The events that may set it off: those of its row, or all if its script decides. */
  get listensTo(): number {
    const { script } = this;
    const isAsked = script && script.isTriggerOnEvent !== BuffScript.prototype.isTriggerOnEvent;
    return isAsked ? -1 : this.cfg.triggerFlag;
  }

  /** Rolls the chance only when everything else fits. */
  isTriggerOnEvent({ flag, flagEx, skillOrBuffID }: BuffTriggerEvent): boolean {
    const { triggerFlag, triggerFlagEx, triggerSkillTag, triggerSkillID } = this.cfg;
    if (flag === TriggerEventFlag.HEALTH_PCT_LT) {
      return triggerFlag === flag && triggerFlagEx === flagEx && this.owner.bf.chance.rollChance(this.triggerChance);
    }
    return (
      (triggerFlag & flag) !== 0 &&
      (triggerFlagEx === 0 || (triggerFlagEx & flagEx) !== 0) &&
      (!triggerSkillTag || hasSkillTag(skillOrBuffID, triggerSkillTag)) &&
      (triggerSkillID.length === 0 || triggerSkillID.includes(skillOrBuffID)) &&
      this.owner.bf.chance.rollChance(this.triggerChance)
    );
  }

  // ---- targets

  calcTargets(): Map<Unit, number> {
    return calcBuffTargets(this.owner, this.getEffects());
  }

  /** Starts on those who are new and ends on those who are gone. */
  updateTarget(skillID = 0) {
    const effects = this.getEffects();
    this.seenRoster = this.owner.bf.roster;
    this.seenEffects = effects;
    this.seenEffectsLength = effects.length;

    const targets = this.calcTargets();
    for (const [unit, app] of this.apps) if (!targets.delete(unit)) this.drop(app);
    // An effect may have ended the buff.
    if (this.isRemoved) return;
    const added: BuffApp[] = [];
    for (const [unit, mask] of targets) {
      const app = new BuffApp(unit, this, mask);
      this.apps.set(unit, app);
      added.push(app);
    }
    this.applyTo(added, skillID);
  }

  /** Ends it on all its targets and starts it again with the new factor. */
  setBasePointFactor(factor: number) {
    this.basePointFactor = factor;
    if (this.isRemoved) return;
    const apps = [...this.apps.values()];
    for (const app of apps) if (app.isApplied) app.getTarget().buff.unapplyBuff(app);
    this.applyTo(apps, 0);
  }

  private applyTo(apps: readonly BuffApp[], skillID: number) {
    for (const app of apps) {
      const unit = app.getTarget();
      if (!app.isApplied && this.apps.get(unit) === app) unit.buff.applyBuff(app, skillID);
    }
  }

  private drop(app: BuffApp) {
    const unit = app.getTarget();
    this.apps.delete(unit);
    if (app.isApplied) unit.buff.unapplyBuff(app);
  }

  // ---- time

  /** Lengthens or shortens what remains. Buffs without an end stay as they are. */
  modDuration(time: number) {
    const remaining = this.getRemaining();
    if (!this.expiry || remaining <= 0) return;
    if (remaining + time <= 0) {
      this.remove(BuffRemoveMode.EXPIRE);
      return;
    }
    this.duration += time;
    this.startExpiry(remaining + time);
    for (const app of this.apps.values()) app.onDurationUpdate();
  }

  /** Gives it back its whole time. */
  modDurationFull() {
    if (!this.expiry || this.duration <= 0) return;
    this.startTime = this.owner.time;
    this.startExpiry(this.duration);
    for (const app of this.apps.values()) app.onDurationUpdate();
  }

  private startExpiry(time: number) {
    this.expiry?.cancel();
    this.expiry = this.owner.timerDelay(time, () => this.remove(BuffRemoveMode.EXPIRE));
  }

  private needUpdate(): boolean {
    return this.hasAura || callHook(this.script, "needUpdate") === true;
  }

  private onUpdate() {
    if (this.hasAura && this.isTargetStale()) this.updateTarget();
    if (!this.isRemoved && callHook(this.script, "needUpdate")) callHook(this.script, "onUpdate");
  }

  private isTargetStale(): boolean {
    if (this.seenRoster !== this.owner.bf.roster) return true;
    const effects = this.getEffects();
    return this.seenEffects !== effects || this.seenEffectsLength !== effects.length;
  }

  private runPeriodic(effect: BuffEffectRow) {
    for (const app of this.apps.values()) app.handlePeriodicEffect(effect);
  }

  // ---- end

  remove(mode = BuffRemoveMode.DEFAULT) {
    if (this.isRemoved) return;
    this.removeMode = mode;
    this.expiry?.cancel();
    this.expiry = undefined;
    for (const timer of this.timers) timer.cancel();
    for (const app of this.apps.values()) this.drop(app);
    this.owner.buff.unownBuff(this);
    E.event(Evt.CREATE_DROP, this, [DropCreateTriggerType.removeBuffTrigger, this.buffID]);
  }
}

/** Buffs have no skill tags. */
const hasSkillTag = (skillOrBuffID: number, tag: string) =>
  isSkillID(skillOrBuffID) &&
  ((SkillConfig.findByID(skillOrBuffID)?.tagValue ?? 0) & SkillConfig.findTags([tag])) !== 0;
