/*
 * Carries one use of a skill through its stages. cast() tests the wish, starts the cooldown and
 * either waits on a timer or launches at once. The launch takes the cost, settles the outcome for
 * each target, runs the effects and then deals with the targets one after another: effects, damage
 * or healing, buff, trigger events. A script may step in at several of these points. Both the
 * launch and cancel() end in finish(), which takes effect once, so an object serves for a single
 * cast.
 */
import { assert } from "../../common/assert.ts";
import { StatType } from "../../config/StatType.ts";
import { SkillCastResult } from "../skill/SkillCastResult.ts";
import { SkillHitOutcome } from "../skill/SkillHitOutcome.ts";
import type { Timer } from "../Timer.ts";
import { Util } from "../Util.ts";
import type { Unit } from "../unit/Unit.ts";
import { BuffParam } from "./BuffParam.ts";
import { BuffTriggerEvent } from "./BuffTriggerEvent.ts";
import { SkillEffectHandleMode, SkillModOp, StateType, TriggerEventFlag, TriggerEventFlagEx } from "./enums.ts";
import { hostsOf, observerOf } from "./hosts.ts";
import type { SkillEffectRow, SkillRow } from "./rows.ts";
import { SkillConfig, SkillEffectConfig } from "./rows.ts";
import type { SkillCastTarget } from "./SkillCastTarget.ts";
import { SkillDamage } from "./SkillDamage.ts";
import { SkillEffect, SkillEffectHandlerContext } from "./SkillEffect.ts";
import { SkillHit } from "./SkillHit.ts";
import { costOf, SkillLimit } from "./SkillLimit.ts";
import { SkillScript } from "./SkillScript.ts";
import { SkillTarget } from "./SkillTarget.ts";
import { isInState } from "./states.ts";

const { OK, CASTING, INTERRUPTED } = SkillCastResult;
const { HIT, HIT_TARGET } = SkillEffectHandleMode;
const { Dodge, Crit } = SkillHitOutcome;

/** One use of a skill, from the wish to the last hit. */
export class SkillCast {
  private readonly cfg: SkillRow;
  private readonly effCfgs: readonly SkillEffectRow[];
  private readonly script?: SkillScript;
  /**
   * One context serves every effect of this cast; handleEffect() overwrites its mode, target, row
   * and base point before each call.
   */
  private readonly context: SkillEffectHandlerContext;
  private targetID = 0;
  /** By a buff or a script: without tests, wait, cooldown and cost. */
  private triggered = false;
  private castTime = 0;
  private timer?: Timer = undefined;
  private customBasePoints?: readonly (number | undefined)[] = undefined;
  private cbResult?: (success: boolean) => void = undefined;
  /**
   * Set by finish() and not cleared again. The launch reads it between targets to notice a cancel.
   */
  private isOver = false;

  constructor(
    private readonly caster: Unit,
    readonly castID: number,
    private readonly skillID: number,
    private readonly level: number,
  ) {
    this.cfg = assert(SkillConfig.findByID(skillID), `skill not found, ${skillID}`);
    this.effCfgs = assert(SkillEffectConfig.findByID(skillID), `skill effect not found, ${skillID}`);
    this.script = SkillScript.create(this);
    this.context = new SkillEffectHandlerContext(caster, skillID, level);
  }

  getSkillID(): number {
    return this.skillID;
  }
  getCaster(): Unit {
    return this.caster;
  }

  private get host() {
    return hostsOf(this.caster).skill;
  }
  private modified(op: SkillModOp, value: number): number {
    return this.host.calcSkillValue(this.skillID, op, value);
  }
  /**
   * The general limits come first; the script is asked only if they give a falsy result, and
   * without a script the answer is OK.
   */
  private check(isLaunch: boolean): SkillCastResult {
    const { caster, skillID, targetID, script } = this;
    return SkillLimit.checkCanCast(caster, skillID, targetID, isLaunch) || (script?.checkCast() ?? OK);
  }

  // ---- from the wish to the launch

  cast(
    targetID: number,
    triggered: boolean,
    customBasePoints?: readonly (number | undefined)[],
    cbResult?: (success: boolean) => void,
  ): SkillCastResult {
    const { caster, castID, skillID, host } = this;
    if (!triggered) {
      if (host.isCastingSkill) return CASTING;
      const refusal = this.check(false);
      if (refusal !== OK) return refusal;
    }
    // Stored before the next steps, because calcCastTime() and startCooldown() read triggered and
    // an instant launch reads the target and base points.
    Object.assign(this, { targetID, triggered, customBasePoints, cbResult });
    this.castTime = this.calcCastTime();
    // The cooldown runs from the wish and not from the launch, and cancel() doesn't take it back.
    this.startCooldown();
    observerOf(caster)?.onSkillCast?.(caster, castID, skillID, targetID, this.castTime);
    // A cast with a wait fills the host's slot and is tested again at its launch, since things may
    // have changed by then. An instant one was tested just now, so launch(true) skips that.
    if (this.castTime > 0) {
      host.setCastingSkill(this);
      this.timer = caster.timerDelay(this.castTime, () => this.launch(false));
    } else this.launch(true);
    return OK;
  }

  /**
   * A skill whose row gives no cast time stays instant: the modifiers aren't asked, so they can't
   * add a wait to it.
   */
  private calcCastTime(): number {
    const { castTime } = this.cfg;
    return this.triggered || castTime <= 0 ? 0 : Util.numPos(this.modified(SkillModOp.CAST_TIME, castTime));
  }

  private startCooldown() {
    const { caster, skillID, cfg } = this;
    if (this.triggered || cfg.isNATK) return;
    const { history } = caster.skill;
    const reduction = Util.numPos(caster.stat.get(StatType.SKILL_CD_REDUCE));
    // The reduction divides instead of being subtracted, so it never brings the cooldown to 0 by
    // itself: with 2500, a cooldown of 10000 becomes 10000 / 1.25 = 8000.
    const cd = Math.floor(this.modified(SkillModOp.COOLDOWN, cfg.cd) / Util.calcPct(1, 10000 + reduction));
    if (cd > 0) history.startSkillCooldown(skillID, cd);
    const gcd = this.modified(SkillModOp.GLOBAL_COOLDOWN, cfg.gcd);
    if (gcd > 0) history.startGlobalCooldown(cfg.gcdCategory, gcd);
  }

  private takeCost() {
    const { caster, cfg } = this;
    const cost = this.triggered ? 0 : costOf(caster, cfg);
    // A lucky roll makes the skill free. The cost is looked at first, so a skill that costs
    // nothing uses up no random number.
    if (cost <= 0 || caster.bf.chance.rollChance(caster.stat.get(StatType.MASTER_CHANCE_PCT))) return;
    caster.power.mod(cfg.costType, -cost);
  }

  // ---- launch and hits

  private launch(skipCheck: boolean) {
    this.onLaunch(skipCheck);
    this.finish(true);
  }

  /** It may be cancelled by what it sets off. */
  private onLaunch(skipCheck: boolean) {
    const { caster, castID, skillID, script, cfg } = this;
    const refusal = skipCheck || this.triggered ? OK : this.check(true);
    if (refusal !== OK) {
      observerOf(caster)?.onSkillFailure?.(caster, castID, refusal);
      return;
    }
    this.takeCost();
    const records = SkillTarget.calcSkillImpactTargets(caster, skillID, this.targetID);
    // The outcomes are settled for all targets before the first is hit, because the observer is
    // told of hits and misses together.
    for (const record of records) {
      record.setHitOutcome(script?.calcHitOutcome(record) ?? SkillHit.calcHitOutcome(caster, record.target, cfg));
    }
    const unitsOf = (missed: boolean) =>
      records.filter(({ hitOutcome }) => (hitOutcome === Dodge) === missed).map(({ target }) => target);
    observerOf(caster)?.onSkillLaunch?.(caster, castID, skillID, unitsOf(false), unitsOf(true), cfg.hitTime);
    // A truthy answer from the script's onCast takes the place of the effects that run once per
    // launch.
    if (!script?.onCast(records)) this.handleEffect(HIT);
    for (const record of records) {
      // What one hit sets off may cancel the cast. The targets left are then spared, and the CAST
      // event below isn't sent.
      if (this.isOver) return;
      this.onHitTarget(record);
    }
    const event = new BuffTriggerEvent({ flag: TriggerEventFlag.CAST, skillID });
    if (!this.isOver) hostsOf(caster).buff.handleTriggerEvent(event);
  }

  /**
   * In the mode HIT_TARGET an effect runs only if its bit is set in the record; in the mode HIT
   * each effect runs once, without a target.
   */
  private handleEffect(mode: SkillEffectHandleMode, target?: SkillCastTarget) {
    const { context, level, caster, customBasePoints } = this;
    for (const cfg of this.effCfgs) {
      if (mode === HIT_TARGET && !target?.hasEffect(cfg.index)) continue;
      const bp = SkillEffect.getEffectBasePoint(cfg, level, caster, customBasePoints);
      SkillEffect.handleEffect(Object.assign(context, { mode, target, cfg, bp }));
    }
  }

  private onHitTarget(record: SkillCastTarget) {
    // An earlier target's hit may have changed this one, so it is tested when its turn comes.
    if (!record.isValid()) return;
    const { target, hitOutcome } = record;
    const { caster, castID, skillID, level, script, cfg } = this;
    // An invincible target counts as missed here just for skills that aren't positive, so helpful
    // ones still reach it.
    const isMissed = hitOutcome === Dodge || (!cfg.isPositive && isInState(target, StateType.INVINCIBLE));
    if (!isMissed && !script?.onHit(record)) this.handleEffect(HIT_TARGET, record);
    // Runs on a miss too, so that a dodge is also reported as a hit result. It must follow the
    // effects, which can still fill the record.
    this.deal(record);
    // Asked again, since the damage just dealt may have made the target invalid.
    if (record.hasBuff && record.isValid()) {
      const effectMask = record.buffEffectMask;
      hostsOf(target).buff.addBuff(Object.assign(BuffParam.create(), { skillID, caster, effectMask, level, castID }));
    }
    this.procHitTrigger(record);
    if (!isMissed) script?.afterHit(record);
  }

  private deal(record: SkillCastTarget) {
    const { caster, castID, skillID } = this;
    const { target, hitOutcome: hitOUtcome, isDamage, isHeal } = record;
    // Reading info resets the shared record, so whatever isn't set below keeps its default. It has
    // to be handed to deal() before anything else reads info.
    const info = Object.assign(SkillDamage.info, { caster, target, skillID, hitOUtcome, castID });
    info.isKnockBack = record.hasKnockBack;
    info.isKnockFly = record.hasKnockFly;
    info.isKnockFloat = record.hasKnockFloat;
    if (isDamage) {
      info.value = record.damage;
      info.valuePct = record.damageAtkPct;
      // May fall below 0 and then eats into the rest: a fixed 50 against a resistance of 80 gives
      // -30, which turns a formula result of 200 into 170.
      info.valueFixed = record.damageFixed - target.stat.get(StatType.DAMAGE_RESIST_FIXED);
    } else if (isHeal) {
      info.isHeal = true;
      info.value = record.heal;
      info.valuePct = record.healAtkPct;
      info.valueFixed = record.healFixed;
    }
    SkillDamage.deal(info);
  }

  private procHitTrigger(record: SkillCastTarget) {
    const { caster, skillID } = this;
    const { target, damage, heal, effectMask } = record;
    const flagEx = this.getTriggerEventFlagEx(record);
    const tell = (hearer: Unit, other: Unit, flag: TriggerEventFlag) =>
      hostsOf(hearer).buff.handleTriggerEvent(
        new BuffTriggerEvent({ target: other, flag, flagEx, damage, heal, skillID, effectMask }),
      );
    tell(caster, target, TriggerEventFlag.HIT);
    tell(target, caster, TriggerEventFlag.BE_HIT);
    // Read after both sides have heard of the hit, so a death caused by their answers counts as
    // well.
    if (!target.isDead()) return;
    tell(caster, target, TriggerEventFlag.KILL);
    tell(target, caster, TriggerEventFlag.BE_KILL);
    // Comes last, because buffs that are gone couldn't answer BE_KILL.
    hostsOf(target).buff.removeOnDeath();
  }

  /**
   * The bits add up: a critical damaging hit gives DAMAGE and CRITICAL together. A record with
   * both signs among its amounts gets DAMAGE and HEAL, though deal() treats it as damage.
   */
  private getTriggerEventFlagEx({ hitOutcome, isDamage, isHeal }: SkillCastTarget): number {
    const { DAMAGE, HEAL, CRITICAL, DODGE } = TriggerEventFlagEx;
    return (
      (isDamage ? DAMAGE : 0) |
      (isHeal ? HEAL : 0) |
      (hitOutcome === Crit ? CRITICAL : 0) |
      (hitOutcome === Dodge ? DODGE : 0)
    );
  }

  // ---- the end

  cancel() {
    const { caster, castID, host } = this;
    // Just the cast in the host's slot is reported as interrupted; an instant or triggered one
    // never enters the slot.
    if (host.getCastingSkill() === this) observerOf(caster)?.onSkillFailure?.(caster, castID, INTERRUPTED);
    this.timer?.cancel();
    this.finish(false);
  }

  private finish(success: boolean) {
    if (this.isOver) return;
    // Set before the callback, so a cancel() from inside it does nothing.
    this.isOver = true;
    // A triggered cast can end while another is waiting, so the slot is emptied only if it holds
    // this one.
    if (this.host.getCastingSkill() === this) this.host.setCastingSkill();
    this.cbResult?.(success);
  }
}
