import { DB } from "../../config/DB.ts";
import { SkillEffectHandleMode } from "../../config/SkillEffectType.ts";
import { StatType } from "../../config/StatType.ts";
import { BuffTriggerEvent } from "../buff/BuffTriggerEvent.ts";
import { TriggerEventFlag } from "../buff/TriggerEventFlag.ts";
import { callHook } from "../callHook.ts";
import { SkillModOp } from "../rows/NumberMod.ts";
import type { SkillRow } from "../rows/SkillConfig.ts";
import { SkillConfig } from "../rows/SkillConfig.ts";
import type { Timer } from "../Timer.ts";
import { Util } from "../Util.ts";
import { PowerType } from "../unit/PowerType.ts";
import { StateType } from "../unit/StateType.ts";
import type { Unit } from "../unit/Unit.ts";
import { AutoSkillEventType } from "./AutoSkillEventType.ts";
import { SkillCastResult } from "./SkillCastResult.ts";
import type { SkillCastTarget } from "./SkillCastTarget.ts";
import { SkillEffect } from "./SkillEffect.ts";
import { SkillEffectHandlerContext } from "./SkillEffectHandlerContext.ts";
import { SkillLimit } from "./SkillLimit.ts";
import { SkillScript } from "./SkillScript.ts";
import { SkillTypeEm } from "./SkillTypeEm.ts";
import { hit, sortTargets } from "./skillHits.ts";

/**
 * One use of a skill, made by the skill host. It starts, may launch and hit any number of times, and is finished or
 * cancelled. The caster's animation, projectiles and traps call `launch` and `onHit`, or the cast itself if its row says so.
 */
export class SkillCast {
  readonly cfg: SkillRow;
  readonly script?: SkillScript;
  readonly context: SkillEffectHandlerContext;

  result = SkillCastResult.UNKNOWN;
  /** Not tested, free of charge and without a cooldown. */
  triggered = false;
  /** Where the skill begins, if not at the caster. */
  startX?: number;
  startY?: number;
  /** Whom it reached last. */
  lastTarget?: Unit;

  /** Repeats the hit or the signal for one. */
  private timer?: Timer;
  private costType = PowerType.NONE;
  private costNum = 0;
  /** By unit id the effects that have given it their buff. */
  private readonly buffsAdded = new Map<number, number>();

  constructor(
    readonly caster: Unit,
    readonly castID: number,
    readonly skillID: number,
    readonly level: number,
    /** It goes with a movement and leaves the casting slot alone. */
    readonly isMotionSkill: boolean,
  ) {
    const cfg = SkillConfig.findByID(skillID);
    if (!cfg) throw new Error(`skill not found, ${skillID}`);
    this.cfg = cfg;
    this.script = SkillScript.create(this);
    this.context = new SkillEffectHandlerContext(caster, skillID, level, this);
  }

  getSkillID(): number {
    return this.skillID;
  }

  getCaster(): Unit {
    return this.caster;
  }

  getLevel(): number {
    return this.level;
  }

  setStartPosition(x?: number, y?: number) {
    this.startX = x;
    this.startY = y;
  }

  /** A price for this cast alone. Whether the caster can pay it is not tested. */
  setCustomCost(type: PowerType, cost: number) {
    this.costType = type;
    this.costNum = cost;
  }

  // ---- life

  cast(triggered: boolean) {
    const { caster, cfg } = this;
    this.triggered = triggered;
    this.startCooldowns();
    this.notify?.onSkillCast(this);
    this.raise(TriggerEventFlag.CAST);
    if (cfg.isPassive) {
      this.doLaunch(true);
      this.finish();
    } else if (!this.isMotionSkill) caster.skill.setCastingSkill(this);
    this.runAutoEvent();
    this.hitMarkedUnits();
    this.result = SkillCastResult.OK;
  }

  launch() {
    this.doLaunch(this.triggered);
  }

  /**
   * One hit. With a collider it reaches those of `collideTargets` whom its effects mean, without one it looks for its
   * targets itself.
   */
  onHit(useCollider: boolean, collideTargets?: readonly Unit[], sendHitEvent = true, hitX?: number, hitY?: number) {
    hit(this, useCollider, collideTargets, hitX, hitY);
    if (sendHitEvent) this.notify?.onSkillHitEvent(this);
  }

  finish() {
    const { skill } = this.caster;
    this.notify?.onSkillCastFinished(this);
    if (!this.isMotionSkill && skill.getCastingSkill() === this) skill.setCastingSkill();
    this.stopRepeating();
  }

  cancel() {
    if (this.caster.skill.getCastingSkill() === this) {
      this.notify?.onSkillFailure(this.caster, this.castID, SkillCastResult.INTERRUPTED);
    }
    this.finish();
  }

  stopRepeating() {
    this.timer?.cancel();
    this.timer = undefined;
  }

  // ---- effects

  /** Runs the effects that have something to do at this moment, for a target only those that reach it. */
  runEffects(mode: SkillEffectHandleMode, target?: SkillCastTarget) {
    const { caster, context, level } = this;
    for (const effect of caster.skill.getSkillEffects(this.skillID) ?? []) {
      if (target && !target.hasEffect(effect.index)) continue;
      context.mode = mode;
      context.target = target;
      context.cfg = effect;
      context.bp = SkillEffect.getEffectBasePoint(effect, level, caster);
      SkillEffect.handleEffect(context);
    }
    if (target) this.lastTarget = target.target;
    context.target = undefined;
  }

  /** One cast gives a unit each of its buffs once, however often it hits. */
  markBuffAdded(unitID: number, effectIndex: number) {
    this.buffsAdded.set(unitID, Util.bitSet(this.buffsAdded.get(unitID) ?? 0, effectIndex, true));
  }

  isBuffAdded(unitID: number, effectIndex: number): boolean {
    return Util.bitGet(this.buffsAdded.get(unitID) ?? 0, effectIndex);
  }

  /** Near ones first. */
  sortTargets(caster: Unit, targets: SkillCastTarget[]) {
    sortTargets(caster, targets);
  }

  // ---- steps

  private get notify() {
    return this.caster.bf.notify;
  }

  private raise(flag: TriggerEventFlag) {
    const { buff } = this.caster;
    if (buff.isListening(flag)) buff.handleTriggerEvent(new BuffTriggerEvent(flag, this.skillID));
  }

  private startCooldowns() {
    const { caster, cfg, skillID } = this;
    if (this.triggered || cfg.skillType === SkillTypeEm.NormalAtk) return;
    const { skill } = caster;
    const reduce = Math.max(0, caster.stat.get(StatType.SKILL_CD_REDUCE));
    const cd = skill.calcModValue(skill.skillMod, skillID, SkillModOp.CD, cfg.cd);
    const reduced = Math.floor(cd / ((10000 + reduce) / 10000));
    if (reduced > 0) skill.history.startSkillCooldown(skillID, reduced);
    const gcd = skill.calcModValue(skill.skillMod, skillID, SkillModOp.GCD, cfg.gcd);
    if (gcd > 0) skill.history.startGlobalCooldown(cfg.gcdCategory, gcd);
  }

  /** A refused launch leaves the cast where it is, until its backswing or a cancel. */
  private doLaunch(skipsChecks: boolean) {
    const { caster, castID, skillID } = this;
    const refusal = skipsChecks || this.triggered ? SkillCastResult.OK : this.checkLaunch();
    if (refusal !== SkillCastResult.OK) {
      this.notify?.onSkillFailure(caster, castID, refusal);
      return;
    }
    this.runEffects(SkillEffectHandleMode.LAUNCH);
    this.takeCost();
    this.notify?.onSkillLaunchBegin(caster, castID, skillID, this);
    const isNormalAtk = this.cfg.skillType === SkillTypeEm.NormalAtk;
    this.raise(isNormalAtk ? TriggerEventFlag.NATK_LAUNCH : TriggerEventFlag.LAUNCH);
  }

  private checkLaunch(): SkillCastResult {
    const result = SkillLimit.checkCanCast(this.caster, this.skillID, true);
    return result || (callHook(this.script, "checkCast") ?? SkillCastResult.OK);
  }

  private takeCost() {
    const { caster, cfg, skillID } = this;
    const isOwnCost = this.costType !== PowerType.NONE;
    const costType = isOwnCost ? this.costType : cfg.costType;
    if (this.triggered || costType === PowerType.NONE || caster.state.get(StateType.NO_COST)) return;
    const { skill } = caster;
    const costNum = isOwnCost ? this.costNum : cfg.costNum;
    const cost = Math.floor(skill.calcModValue(skill.skillMod, skillID, SkillModOp.CostNum, costNum));
    if (cost > 0 && !caster.bf.chance.rollChance(caster.stat.get(StatType.MASTER_CHANCE_PCT)))
      caster.power.mod(costType, -cost);
  }

  private runAutoEvent() {
    switch (this.cfg.autoEvent) {
      case AutoSkillEventType.Launch:
        this.doLaunch(false);
        break;
      case AutoSkillEventType.HitSignal:
        this.repeat(() => this.notify?.onSkillHitEvent(this));
        break;
      case AutoSkillEventType.Hit:
        this.repeat(() => this.onHit(false));
        break;
    }
  }

  /** Acts once, or again and again if the row has a period: until the cast ends or its caster leaves the battle. */
  private repeat(act: () => void) {
    const { caster, cfg } = this;
    if (cfg.hitPeriod <= 0) {
      act();
      return;
    }
    this.timer = caster.timerRepeat(cfg.hitPeriod, () => {
      if (caster.isDestroyed()) this.stopRepeating();
      else if (caster.isAlive) act();
    });
  }

  /** A skill that shows nothing has no animation that could hit for it. */
  private hitMarkedUnits() {
    const marked = this.caster.getHitTargets(this.skillID);
    if (!marked) return;
    const look = DB.SkillClientJson.get(this.skillID);
    if (look && !look.activateVFX?.length && !look.launchVFX) this.onHit(true, marked);
  }
}
