import { modBuffEffect, modSkillEffect } from "../../unit/unitTags.ts";
import type { BuffEffectHandlerContext as Context } from "../BuffEffectHandlerContext.ts";

/** Forces the effect with index `param2` of skill `param1` on. */
export const handleBuffEffectEnableSkillEffect = ({ app, apply, cfg }: Context) =>
  app.getTarget().skill.modSkillEffectEnable(cfg.param1, cfg.param2, true, apply);

export const handleBuffEffectDisableSkillEffect = ({ app, apply, cfg }: Context) =>
  app.getTarget().skill.modSkillEffectEnable(cfg.param1, cfg.param2, false, apply);

/** Adds the effect row `param2` to skill `param1`. */
export const handleBuffEffectAddSkillEffect = ({ app, apply, cfg }: Context) =>
  app.getTarget().skill.modSkillEffect(cfg.param1, cfg.param2, apply);

/** Adds it to all skills with one of the tags `param4`. */
export const handleBuffEffectAddSkillTagEffect = ({ app, apply, cfg }: Context) =>
  modSkillEffect(app.getTarget(), cfg.param4, cfg.param2, apply);

/** Adds the effect row `param2` to the buff `param1` that the bearer gives. */
export const handleBuffEffectAddBuffEffect = ({ app, apply, cfg }: Context) =>
  app.getTarget().buff.modBuffEffect(cfg.param1, cfg.param2, apply);

export const handleBuffEffectAddBuffTagEffect = ({ app, apply, cfg }: Context) =>
  modBuffEffect(app.getTarget(), cfg.param4, cfg.param2, apply);

/** Skills listed in `param4` pass the bearer by. */
export function handleBuffEffectImmunitySpecificSkill({ app, apply, cfg }: Context) {
  const { skill } = app.getTarget();
  for (const id of cfg.param4) {
    if (apply) skill.addImmunitySkillId(Number(id));
    else skill.delImmunitySkillId(Number(id));
  }
}
