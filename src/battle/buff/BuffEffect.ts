import { BuffEffectHandleMode } from "../../config/BuffEffectType.ts";
import type { BuffEffectRow } from "../rows/BuffEffectConfig.ts";
import type { SkillHitOutcome } from "../skill/SkillHitOutcome.ts";
import type { BuffApp } from "./BuffApp.ts";
import { BuffEffectHandlerContext } from "./BuffEffectHandlerContext.ts";
import type { BuffTriggerEvent } from "./BuffTriggerEvent.ts";
import { handlers } from "./effects/handlers.ts";

const { PERSISTENT, TRIGGER, PERIODIC, MOD_DAMAGE_DONE, MOD_DAMAGE_TAKEN, MOD_HEAL_DONE, MOD_HEAL_TAKEN } =
  BuffEffectHandleMode;

/** How many calls run inside one another. */
let depth = 0;

/** A context that belongs to the caller until `dispatch` has returned. */
function context(app: BuffApp, cfg: BuffEffectRow, bp: number, mode: BuffEffectHandleMode): BuffEffectHandlerContext {
  const { buffContexts } = app.getTarget().bf;
  while (depth >= buffContexts.length) buffContexts.push(new BuffEffectHandlerContext());
  return buffContexts[depth].reset(app, cfg, bp, mode);
}

function dispatch(ctx: BuffEffectHandlerContext) {
  depth++;
  try {
    BuffEffect.handleEffect(ctx);
  } finally {
    depth--;
  }
}

/** What the rows of a buff do to the unit that it is applied to. */
export const BuffEffect = {
  /** Whether effects of the kind have anything to do at this moment. */
  isHandled: ({ buffType }: BuffEffectRow, mode: BuffEffectHandleMode) => ((handlers[buffType]?.[0] ?? 0) & mode) !== 0,

  /** The moment at which an amount is changed. */
  modeOf(isDone: boolean, isHeal: boolean): BuffEffectHandleMode {
    if (isHeal) return isDone ? MOD_HEAL_DONE : MOD_HEAL_TAKEN;
    return isDone ? MOD_DAMAGE_DONE : MOD_DAMAGE_TAKEN;
  },

  handleEffect(ctx: BuffEffectHandlerContext) {
    if (BuffEffect.isHandled(ctx.cfg, ctx.mode)) handlers[ctx.cfg.buffType]?.[1](ctx);
  },

  handlePersistentEffect(app: BuffApp, cfg: BuffEffectRow, bp: number, apply: boolean) {
    const ctx = context(app, cfg, bp, PERSISTENT);
    ctx.apply = apply;
    ctx.skillOrBuffID = app.getApplySkillID();
    dispatch(ctx);
  },

  handleTriggerEffect(app: BuffApp, cfg: BuffEffectRow, bp: number, evt: BuffTriggerEvent) {
    const ctx = context(app, cfg, bp, TRIGGER);
    ctx.evt = evt;
    ctx.skillOrBuffID = app.getApplySkillID();
    dispatch(ctx);
  },

  handlePeriodicEffect(app: BuffApp, cfg: BuffEffectRow, bp: number) {
    dispatch(context(app, cfg, bp, PERIODIC));
  },

  /** The amount as this effect leaves it. `victimID` is the other party. */
  handleModDamageOrHeal(
    app: BuffApp,
    cfg: BuffEffectRow,
    bp: number,
    victimID: number,
    skillOrBuffID: number,
    damageOrHeal: number,
    isDone: boolean,
    isHeal: boolean,
    hitOutcome: SkillHitOutcome,
  ): number {
    const ctx = context(app, cfg, bp, BuffEffect.modeOf(isDone, isHeal));
    ctx.victim = app.getTarget().bf.getUnit(victimID);
    ctx.skillOrBuffID = skillOrBuffID;
    ctx.damageOrHeal = damageOrHeal;
    ctx.hitOutcome = hitOutcome;
    dispatch(ctx);
    return ctx.damageOrHeal;
  },
};
