import type { BuffEffectHandlerContext as Context } from "../BuffEffectHandlerContext.ts";
import { BuffEffectHandleMode as Mode } from "../BuffEffectType.ts";
import type { BuffScript } from "../BuffScript.ts";

const hooks: { readonly [mode in Mode]: (script: BuffScript, ctx: Context) => void } = {
  [Mode.PERSISTENT]: (script, ctx) => (ctx.apply ? script.onEffectApply(ctx) : script.onEffectUnapply(ctx)),
  [Mode.TRIGGER]: (script, ctx) => script.onEffectTrigger(ctx),
  [Mode.PERIODIC]: (script, ctx) => script.onEffectPeriodic(ctx),
  [Mode.MOD_DAMAGE_DONE]: (script, ctx) => script.onEffectModDamageDone(ctx),
  [Mode.MOD_DAMAGE_TAKEN]: (script, ctx) => script.onEffectModDamageTaken(ctx),
  [Mode.MOD_HEAL_DONE]: (script, ctx) => script.onEffectModHealDone(ctx),
  [Mode.MOD_HEAL_TAKEN]: (script, ctx) => script.onEffectModHealTaken(ctx),
};

/** Leaves the moment to the buff's script. */
export function handleBuffEffectDummy(ctx: Context) {
  const script = ctx.app.getBase().getScript();
  if (script) hooks[ctx.mode](script, ctx);
}
