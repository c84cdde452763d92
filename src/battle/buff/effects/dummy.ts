/*
 * Turns the mode of a buff effect into the name of a script hook and calls that hook with the
 * whole context.
 */
import { BuffEffectHandleMode as Mode } from "../../../config/BuffEffectType.ts";
import { callHook } from "../../callHook.ts";
import type { BuffEffectHandlerContext as Context } from "../BuffEffectHandlerContext.ts";

const hooks = {
  [Mode.TRIGGER]: "onEffectTrigger",
  [Mode.PERIODIC]: "onEffectPeriodic",
  [Mode.MOD_DAMAGE_DONE]: "onEffectModDamageDone",
  [Mode.MOD_DAMAGE_TAKEN]: "onEffectModDamageTaken",
  [Mode.MOD_HEAL_DONE]: "onEffectModHealDone",
  [Mode.MOD_HEAL_TAKEN]: "onEffectModHealTaken",
} as const;

/** Leaves the moment to the buff's script. */
export function handleBuffEffectDummy(ctx: Context) {
  // Only the persistent mode has two moments, start and end, so `apply` picks its hook.
  const switched = ctx.apply ? "onEffectApply" : "onEffectUnapply";
  callHook(ctx.app.getBase().getScript(), ctx.mode === Mode.PERSISTENT ? switched : hooks[ctx.mode], ctx);
}
