/*
 * Carries out what a buff's effect does to one unit, by a handler registered for its `buffType`.
 * BuffApp calls one entry method per occasion: beginning or ending, a trigger, a tick, or a
 * passing amount of damage or healing. The entry method fills a context, `run` hands it to the
 * handler, and only the damage and heal path reads a result back out of it. Most handlers pass the
 * work on to the unit's stats, its skill host or its buff host.
 */
import { assert } from "../../common/assert.ts";
import { StatModType } from "../../config/StatModType.ts";
import { StatType } from "../../config/StatType.ts";
import { SkillHitOutcome } from "../skill/SkillHitOutcome.ts";
import { Util } from "../Util.ts";
import type { Unit } from "../unit/Unit.ts";
import type { BuffApp } from "./BuffApp.ts";
import { BuffTriggerEvent } from "./BuffTriggerEvent.ts";
import { EffectHandlers } from "./EffectHandlers.ts";
import {
  BuffEffectHandleMode,
  BuffEffectType,
  SkillModType,
  StateType,
  TriggerEventFlag,
  TriggerEventFlagEx,
} from "./enums.ts";
import { hostsOf } from "./hosts.ts";
import type { SkillEffectRow } from "./rows.ts";
import { SkillDamage } from "./SkillDamage.ts";
import { isInState, setState } from "./states.ts";

const Type = BuffEffectType;
const { PERSISTENT, TRIGGER, PERIODIC, MOD_DAMAGE_DONE, MOD_DAMAGE_TAKEN, MOD_HEAL_DONE, MOD_HEAL_TAKEN } =
  BuffEffectHandleMode;
/**
 * The occasions are bits, so one handler can be registered for several.
 */
const ALWAYS = PERSISTENT | TRIGGER | PERIODIC | MOD_DAMAGE_DONE | MOD_DAMAGE_TAKEN | MOD_HEAL_DONE | MOD_HEAL_TAKEN;

/** An effect of a buff on one of its units, and why it is asked for. */
export class BuffEffectHandlerContext {
  /**
   * `app` and `cfg` have no default, so whoever builds a context has to give both.
   */
  app: BuffApp;
  cfg: SkillEffectRow;
  /** Base point. */
  bp = 0;
  mode = PERSISTENT;
  /** Else it ends. */
  apply = false;
  evt?: BuffTriggerEvent = undefined;
  /** The other party of the damage or heal that passes by. */
  victim?: Unit = undefined;
  skillID = 0;
  damageOrHeal = 0;
  hitOutcome = SkillHitOutcome.None;
}

const handlers = new EffectHandlers<BuffEffectHandlerContext>();
/**
 * Used without its object from here on, so it must not rely on `this`.
 */
const { reg } = handlers;

type Context = BuffEffectHandlerContext;

/**
 * Each type registered for handleBuffEffectModStat needs an entry here, or the assertion in that
 * method fails.
 */
const statMods: Record<number, StatModType> = {
  [Type.STAT_MOD_BASE_VALUE]: StatModType.BaseValue,
  [Type.STAT_MOD_BASE_PCT_EXCLUDE_CREATE]: StatModType.BasePctExcludeCreate,
  [Type.STAT_MOD_BASE_PCT]: StatModType.BasePct,
  [Type.STAT_MOD_TOTAL_VALUE]: StatModType.TotalValue,
  [Type.STAT_MOD_TOTAL_PCT]: StatModType.TotalPct,
};
const skillMods: Record<number, SkillModType> = {
  [Type.SKILL_MOD_FLAT]: SkillModType.FLAT,
  [Type.SKILL_MOD_PCT]: SkillModType.PCT,
};
const states: Record<number, StateType> = {
  [Type.TAUNT]: StateType.TAUNT,
  [Type.IMMUNITY_KNOCK_BACK]: StateType.NO_KNOCK_BACK,
  [Type.IMMUNITY_KNOCK_FLY]: StateType.NO_KNOCK_FLY,
  [Type.IMMUNITY_KNOCK_FLOAT]: StateType.NO_KNOCK_FLOAT,
  [Type.CANT_CAST]: StateType.CANT_CAST,
  [Type.CANT_BE_TARGET]: StateType.CANT_BE_TARGET,
};

/** What the effects of a buff do to a unit that it reaches. */
export class BuffEffect {
  static readonly reg = reg;

  static handleEffect(ctx: Context) {
    handlers.handle(ctx.cfg.buffType, ctx);
  }

  private static run(values: Partial<Context>): Context {
    // A new context each time: a handler can set off further effects before it returns, and a
    // shared one would be overwritten.
    const ctx = Object.assign(new BuffEffectHandlerContext(), values);
    BuffEffect.handleEffect(ctx);
    return ctx;
  }

  static handlePersistentEffect(app: BuffApp, cfg: SkillEffectRow, bp: number, apply: boolean) {
    BuffEffect.run({ app, cfg, bp, apply });
  }
  static handleTriggerEffect(app: BuffApp, cfg: SkillEffectRow, bp: number, evt: BuffTriggerEvent) {
    BuffEffect.run({ app, cfg, bp, evt, mode: TRIGGER });
  }
  static handlePeriodicEffect(app: BuffApp, cfg: SkillEffectRow, bp: number) {
    BuffEffect.run({ app, cfg, bp, mode: PERIODIC });
  }
  /** Answers the amount, changed or not. */
  static handleModDamageOrHeal(
    app: BuffApp,
    cfg: SkillEffectRow,
    bp: number,
    victimID: number,
    skillID: number,
    damageOrHeal: number,
    isDone: boolean,
    isHeal: boolean,
    hitOutcome: SkillHitOutcome,
  ): number {
    const done = isHeal ? MOD_HEAL_DONE : MOD_DAMAGE_DONE;
    const taken = isHeal ? MOD_HEAL_TAKEN : MOD_DAMAGE_TAKEN;
    const victim = app.getTarget().bf.getUnit(victimID);
    // Damage that the unit deals gives MOD_DAMAGE_DONE, a heal that it receives MOD_HEAL_TAKEN.
    const mode = isDone ? done : taken;
    // The amount goes in and comes out by the same field, so a handler that doesn't touch it
    // leaves it unchanged.
    return BuffEffect.run({ app, cfg, bp, victim, skillID, damageOrHeal, hitOutcome, mode }).damageOrHeal;
  }

  // ---- the kinds

  @reg(Type.DUMMY, ALWAYS)
  static handleBuffEffectDummy(ctx: Context) {
    // Such an effect has no behaviour of its own; the buff's script decides, and without a script
    // nothing happens.
    const script = ctx.app.getBase().getScript();
    if (!script) return;
    if (ctx.mode === PERSISTENT) {
      if (ctx.apply) script.onEffectApply(ctx);
      else script.onEffectUnapply(ctx);
    } else if (ctx.mode === TRIGGER) script.onEffectTrigger(ctx);
    else if (ctx.mode === PERIODIC) script.onEffectPeriodic(ctx);
    else if (ctx.mode === MOD_DAMAGE_DONE) script.onEffectModDamageDone(ctx);
    else if (ctx.mode === MOD_DAMAGE_TAKEN) script.onEffectModDamageTaken(ctx);
    else if (ctx.mode === MOD_HEAL_DONE) script.onEffectModHealDone(ctx);
    else script.onEffectModHealTaken(ctx);
  }

  /** At whoever set it off. */
  @reg(Type.TRIGGER_SKILL, TRIGGER)
  static handleBuffEffectTriggerSkill({ app, cfg, evt }: Context) {
    hostsOf(app.getTarget()).skill.cast(cfg.param1, evt?.target?.id, true);
  }
  @reg(Type.PERIODIC_TRIGGER_SKILL, PERIODIC)
  static handleBuffEffectPeriodicTriggerSkill({ app, cfg }: Context) {
    hostsOf(app.getTarget()).skill.cast(cfg.param1, 0, true);
  }

  @reg(Type.STAT_MOD_BASE_VALUE, PERSISTENT)
  @reg(Type.STAT_MOD_BASE_PCT_EXCLUDE_CREATE, PERSISTENT)
  @reg(Type.STAT_MOD_BASE_PCT, PERSISTENT)
  @reg(Type.STAT_MOD_TOTAL_VALUE, PERSISTENT)
  @reg(Type.STAT_MOD_TOTAL_PCT, PERSISTENT)
  static handleBuffEffectModStat({ app, cfg, bp, apply }: Context) {
    const kind = assert(statMods[cfg.buffType], "changes no stat");
    // Ending subtracts what beginning added: 20 goes in as 20 and out as -20. This evens out only
    // if the base point is the same both times, so a buff must be unapplied before its factor
    // changes.
    app.getTarget().stat.mod(cfg.param1 as StatType, kind, apply ? bp : -bp);
  }

  @reg(Type.SKILL_MOD_FLAT, PERSISTENT)
  @reg(Type.SKILL_MOD_PCT, PERSISTENT)
  static handleBuffEffectSkillMod({ app, cfg, bp, apply }: Context) {
    // Unlike with stats the base point keeps its sign, and `apply` tells the host which way it
    // goes.
    hostsOf(app.getTarget()).skill.setSkillMod(cfg.param1, cfg.param2, skillMods[cfg.buffType], bp, apply);
  }

  /** On as long as anything on the unit keeps it on. */
  @reg(Type.TAUNT, PERSISTENT)
  @reg(Type.IMMUNITY_KNOCK_BACK, PERSISTENT)
  @reg(Type.IMMUNITY_KNOCK_FLY, PERSISTENT)
  @reg(Type.IMMUNITY_KNOCK_FLOAT, PERSISTENT)
  @reg(Type.CANT_CAST, PERSISTENT)
  @reg(Type.CANT_BE_TARGET, PERSISTENT)
  static handleBuffEffectState({ app, cfg }: Context) {
    const unit = app.getTarget();
    const { skill, buff } = hostsOf(unit);
    const state = states[cfg.buffType];
    // `apply` isn't read. The count decides, so the host's list must already be up to date when
    // this runs. With two taunting buffs the end of the first leaves one, and the state stays.
    const isOn = buff.getAppliedBuffAppsHasEffect(cfg.buffType).length > 0;
    if (isInState(unit, state) === isOn) return;
    setState(unit, state, isOn);
    // Reached only when the state changes, so a second buff of this kind doesn't cancel a cast
    // again.
    if (isOn && state === StateType.CANT_CAST) skill.cancelCast();
  }

  @reg(Type.ENABLE_SKILL_EFFECT, PERSISTENT)
  static handleBuffEffectEnableSkillEffect({ app, cfg, apply }: Context) {
    hostsOf(app.getTarget()).skill.modSkillEffectEnable(cfg.param1, cfg.param2, true, apply);
  }
  @reg(Type.DISABLE_SKILL_EFFECT, PERSISTENT)
  static handleBuffEffectDisableSkillEffect({ app, cfg, apply }: Context) {
    hostsOf(app.getTarget()).skill.modSkillEffectEnable(cfg.param1, cfg.param2, false, apply);
  }

  @reg(Type.PERIODIC_DAMAGE_ATK_PCT, PERIODIC)
  @reg(Type.PERIODIC_DAMAGE_FIXED, PERIODIC)
  @reg(Type.PERIODIC_HEAL_ATK_PCT, PERIODIC)
  @reg(Type.PERIODIC_HEAL_FIXED, PERIODIC)
  static handleBuffEffectPeriodicDamageOrHeal({ app, cfg, bp }: Context) {
    const unit = app.getTarget();
    const casterID = app.getBase().getCasterID();
    const skillID = app.getBase().getSkillID();
    const isHeal = cfg.buffType === Type.PERIODIC_HEAL_ATK_PCT || cfg.buffType === Type.PERIODIC_HEAL_FIXED;
    const isShare = cfg.buffType === Type.PERIODIC_DAMAGE_ATK_PCT || cfg.buffType === Type.PERIODIC_HEAL_ATK_PCT;
    const giver = unit.bf.getUnit(casterID);
    // A share of the caster's attack as it is at this tick; if the battle no longer finds him, it
    // is 1.
    const share = giver ? Util.calcPct(giver.stat.get(StatType.ATK), bp) : 1;
    const valueFixed = isShare ? share : bp;
    // Read before the damage, as afterwards it couldn't be told whether this tick killed.
    const wasAlive = !unit.isDead();
    const info = { casterID, target: unit, skillID, valueFixed, isHeal, isPeriodic: true };
    SkillDamage.deal(Object.assign(SkillDamage.info, info));

    // Looked up again, since the damage may have changed who is in the battle.
    const caster = unit.bf.getUnit(casterID);
    const { HEAL, DAMAGE } = TriggerEventFlagEx;
    // The events carry the amount handed to the damage step, not what got through.
    const what = {
      ...(isHeal ? { flagEx: HEAL, heal: valueFixed } : { flagEx: DAMAGE, damage: valueFixed }),
      ...{ skillID, effectMask: Util.bitSet(0, cfg.index, true) },
    };
    const tell = (hearer: Unit | undefined, target: Unit | undefined, flag: TriggerEventFlag) =>
      hearer && hostsOf(hearer).buff.handleTriggerEvent(new BuffTriggerEvent({ ...what, target, flag }));
    // Both sides hear of it, each with the other as `target`; a side that isn't there is passed
    // over.
    tell(caster, unit, TriggerEventFlag.PERIODIC_HIT);
    tell(unit, caster, TriggerEventFlag.PERIODIC_BE_HIT);
    // Later ticks on a corpse kill nobody.
    if (!wasAlive || !unit.isDead()) return;
    tell(caster, unit, TriggerEventFlag.KILL);
    tell(unit, caster, TriggerEventFlag.BE_KILL);
    // Comes last, so that buffs which wait for the kill or the death are still there to hear of
    // it.
    hostsOf(unit).buff.removeOnDeath();
  }
}
