import type { SkillEffectHandlerContext as Context } from "../SkillEffectHandlerContext.ts";

export const handleEffectInterruptCast = ({ target }: Context) => target?.target.skill.cancelCast();

/** Moves the ends of the caster's running cooldowns, in instance battles only. */
export function handleEffectModSkillCD({ caster, cfg, bp }: Context) {
  if (caster.bf.host.hasInstanceBattle()) caster.skill.history.modSkillCooldown(cfg.param1, bp);
}

export function handleEffectSummon({ caster, cast, cfg, bp }: Context) {
  const { skillID, param1, param2, param3, param4 } = cfg;
  caster.skill.skillSummon.onSummon(bp, skillID, param1, param2, param3, param4, cast.startX, cast.startY);
}

/** Drops are freed by the cast itself. */
export function handleEffectSkillDrop() {}
