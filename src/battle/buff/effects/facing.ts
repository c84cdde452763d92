import { damageFormulas } from "../../skill/damageFormulas.ts";
import { SkillDamage } from "../../skill/SkillDamage.ts";
import { SkillHitOutcome } from "../../skill/SkillHitOutcome.ts";
import type { BuffEffectHandlerContext as Context } from "../BuffEffectHandlerContext.ts";

/** Blocks damage from the front, or from the back unless `param1` is above 0. */
export function handleBuffEffectChangeDamageOrHealByFacing(ctx: Context) {
  const { app, cfg, victim: attacker } = ctx;
  const bearer = app.getTarget();
  const body = bearer.data;
  const info = SkillDamage.damageInfo();
  // Another shield may have blocked it just now.
  if (!attacker?.data || !body || info.hitOUtcome === SkillHitOutcome.Def) return;
  const side = Math.sign(attacker.data.x - body.x);
  if (side === 0 || (side === body.facing) !== cfg.param1 > 0) return;
  ctx.damageOrHeal = damageFormulas.calcBlockDamage(attacker, bearer, ctx.damageOrHeal);
  info.hitOUtcome = SkillHitOutcome.Def;
}
