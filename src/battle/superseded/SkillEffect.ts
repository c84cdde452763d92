/*
 * Carries out single effects of a skill on one target. While the class below is being defined, its
 * decorators enter the handlers into a table by effect type, and `handleEffect` later picks from
 * it by the row in the context. Damage, healing, auras and knocks only go into the
 * `SkillCastTarget` record, while interrupts, dispels and changes of buff time act on the unit's
 * hosts at once. `getEffectBasePoint` and `isBuffEffect` need no context and answer from the row.
 */
import { Util } from "../Util.ts";
import { PowerType } from "../unit/PowerType.ts";
import type { Unit } from "../unit/Unit.ts";
import { EffectHandlers } from "./EffectHandlers.ts";
import { SkillEffectHandleMode, SkillEffectType, SkillModOp, StateType } from "./enums.ts";
import { hostsOf } from "./hosts.ts";
import type { SkillEffectRow } from "./rows.ts";
import type { SkillCastTarget } from "./SkillCastTarget.ts";
import { isInState } from "./states.ts";

const { HIT, HIT_TARGET } = SkillEffectHandleMode;
const Type = SkillEffectType;

/** One for each cast, filled anew for every effect. */
export class SkillEffectHandlerContext {
  /**
   * The handlers below read this with `!`, so it has to be set before any of them runs.
   */
  target?: SkillCastTarget = undefined;
  /**
   * Has no default: `handleEffect` reads `cfg.type`, so a row must be put here first.
   */
  cfg: SkillEffectRow;
  /** Base point. */
  bp = 0;
  mode = HIT;

  constructor(
    readonly caster: Unit,
    readonly skillID: number,
    readonly level: number,
  ) {}
}

/**
 * Stands before the class because the decorators call `reg` while the class is being defined.
 */
const handlers = new EffectHandlers<SkillEffectHandlerContext>();
export const regSkillEffectHandler = handlers.reg;

type Context = SkillEffectHandlerContext;

/**
 * Takes the share from the maximum health, so wounds already suffered don't change the amount.
 */
const shareOfHealth = ({ target, bp }: Context) => Util.calcPct(target!.target.power.max(PowerType.HEALTH), bp);
const isSteady = ({ target }: Context, state: StateType) => isInState(target!.target, state);

/** What effects add to the record of a unit, or do to it at once. The cast deals the sums. */
export class SkillEffect {
  static handleEffect(ctx: Context) {
    handlers.handle(ctx.cfg.type, ctx);
  }

  /**
   * Names the same three types that `handleEffectApplyAura` is registered for; a new aura type
   * belongs in both places.
   */
  static isBuffEffect({ type }: SkillEffectRow): boolean {
    return type === Type.APPLY_AURA || type === Type.APPLY_AURA_ALLY || type === Type.APPLY_AURA_ENEMY;
  }

  /** Levels count from 1. The caster's buffs can change the first three effects. */
  static getEffectBasePoint(
    { skillID, index, basePoint }: SkillEffectRow,
    level: number,
    caster?: Unit,
    customBasePoints?: readonly (number | undefined)[],
  ): number {
    // A custom point wins even when it is 0, since `??` passes over only null and undefined. A
    // level beyond the row's list gives 0.
    const point = customBasePoints?.[index] ?? basePoint[level - 1] ?? 0;
    const isModified = caster && index <= 2;
    // Index 2 gives 6 + 2 = 8, which is `EFFECT_2`; index 3 would already give `PROC_CHANCE`,
    // hence the bound above.
    const op = SkillModOp.EFFECT_0 + index;
    return Math.floor(isModified ? hostsOf(caster).skill.calcSkillValue(skillID, op, point) : point);
  }

  @regSkillEffectHandler(Type.APPLY_AURA, HIT_TARGET)
  @regSkillEffectHandler(Type.APPLY_AURA_ALLY, HIT_TARGET)
  @regSkillEffectHandler(Type.APPLY_AURA_ENEMY, HIT_TARGET)
  static handleEffectApplyAura({ target, cfg }: Context) {
    target!.addBuffEffect(cfg.index);
  }

  @regSkillEffectHandler(Type.DAMAGE, HIT_TARGET)
  static handleEffectDamage({ target, bp }: Context) {
    target!.addDamage(bp);
  }
  @regSkillEffectHandler(Type.DAMAGE_ATTACK_PCT, HIT_TARGET)
  static handleEffectDamageAttackPct({ target, bp }: Context) {
    target!.addDamageAtkPct(bp);
  }
  @regSkillEffectHandler(Type.DAMAGE_FIXED, HIT_TARGET)
  static handleEffectDamageFixed({ target, bp }: Context) {
    target!.addDamageFixed(bp);
  }
  @regSkillEffectHandler(Type.DAMAGE_HEALTH_PCT, HIT_TARGET)
  static handleEffectDamageHealthPct(ctx: Context) {
    ctx.target!.addDamage(shareOfHealth(ctx));
  }

  @regSkillEffectHandler(Type.HEAL, HIT_TARGET)
  static handleEffectHeal({ target, bp }: Context) {
    target!.addHeal(bp);
  }
  @regSkillEffectHandler(Type.HEAL_ATTACK_PCT, HIT_TARGET)
  static handleEffectHealAttackPct({ target, bp }: Context) {
    target!.addHealAtkPct(bp);
  }
  @regSkillEffectHandler(Type.HEAL_FIXED, HIT_TARGET)
  static handleEffectHealFixed({ target, bp }: Context) {
    target!.addHealFixed(bp);
  }
  @regSkillEffectHandler(Type.HEAL_HEALTH_PCT, HIT_TARGET)
  static handleEffectHealHealthPct(ctx: Context) {
    ctx.target!.addHeal(shareOfHealth(ctx));
  }

  @regSkillEffectHandler(Type.INTERRUPT_CAST, HIT_TARGET)
  static handleEffectInterruptCast({ target }: Context) {
    hostsOf(target!.target).skill.cancelCast();
  }
  /**
   * `bp` is the change of time, and a negative one shortens the buff.
   */
  @regSkillEffectHandler(Type.MOD_BUFF_TIME, HIT_TARGET)
  static handleEffectModBuffTime({ target, cfg, bp }: Context) {
    hostsOf(target!.target).buff.modBuffTime(cfg.param1, bp);
  }
  @regSkillEffectHandler(Type.MOD_BUFF_TIME_FULL, HIT_TARGET)
  static handleEffectModBuffTimeFull({ target }: Context) {
    hostsOf(target!.target).buff.modAnyPositiveBuffTimeFull(1);
  }
  /**
   * Both types share this handler, which tells them apart by the row's type.
   */
  @regSkillEffectHandler(Type.DISPEL_POS, HIT_TARGET)
  @regSkillEffectHandler(Type.DISPEL_NEG, HIT_TARGET)
  static handleEffectDispel({ target, cfg }: Context) {
    hostsOf(target!.target).buff.dispel(cfg.type === Type.DISPEL_POS, 1);
  }

  /**
   * The state is looked up when the effect is handled, and a steady unit's record simply stays
   * unmarked.
   */
  @regSkillEffectHandler(Type.KNOCK_BACK, HIT_TARGET)
  static handleEffectKnockBack(ctx: Context) {
    if (!isSteady(ctx, StateType.NO_KNOCK_BACK)) ctx.target!.setKnockBack();
  }
  @regSkillEffectHandler(Type.KNOCK_FLY, HIT_TARGET)
  static handleEffectKnockFly(ctx: Context) {
    if (!isSteady(ctx, StateType.NO_KNOCK_FLY)) ctx.target!.setKnockFly();
  }
  @regSkillEffectHandler(Type.KNOCK_FLOAT, HIT_TARGET)
  static handleEffectKnockFloat(ctx: Context) {
    if (!isSteady(ctx, StateType.NO_KNOCK_FLOAT)) ctx.target!.setKnockFloat();
  }
}
