import { BuffEffectType } from "../../../config/BuffEffectType.ts";
import { BuffEffectConfig } from "../../rows/BuffEffectConfig.ts";
import { kMotionSubTypeNumMax, MotionType } from "../../unit/MotionType.ts";
import type { BuffEffectHandlerContext as Context } from "../BuffEffectHandlerContext.ts";

/** Changes the animation of movement `param1` by its sub type `param2`. */
export function handleBuffEffectPersistentMotionMod({ app, apply, cfg }: Context) {
  const { id, param1, param2 } = cfg;
  if (param2 >= 1 && param2 <= kMotionSubTypeNumMax) app.getTarget().motion.modMotion(param1, param2, apply ? 1 : -1);
  else console.warn(`buffEffect ${id}: movements have no sub type ${param2}`);
}

/** Skill `param2` is cast whenever movement `param1` begins. */
export const handleBuffEffectPersistentSetMotionSkill = ({ app, apply, cfg }: Context) =>
  app.getTarget().motion.modMotionSkill(cfg.param1, cfg.param2, apply);

/** The same with the skills and movements of buff `param1`, for `param2` uses. Then the bearer loses this buff. */
export function handleBuffEffectPersistentChangeNextActionSkill({ app, apply, cfg }: Context) {
  const unit = app.getTarget();
  for (const { buffType, param1: motion, param2: skillID } of BuffEffectConfig.findByBuffID(cfg.param1) ?? []) {
    if (buffType !== BuffEffectType.SET_MOTION_SKILL) continue;
    unit.motion.modMotionSkill(motion, skillID, apply);
    if (!apply) continue;
    unit.setMotionSKill(motion, skillID, cfg.param2);
    unit.regBuffIDWhichEnableMotionSkill(skillID, cfg.buffID);
  }
}

export function handleBuffEffectPersistentDashAndJumpSwitch({ app, apply, cfg }: Context) {
  const actor = app.getTarget().data;
  if (!actor) return;
  if (cfg.param1 === MotionType.Dash) actor.setCanDash(apply);
  else actor.setCanJump(apply);
}

/** Scales the bearer by `param1`, for good: the end of the buff does not bring the old size back. */
export function handleBuffEffectPersistentChangeBody({ app, cfg }: Context) {
  app.getTarget().data?.changeBody(cfg.param1);
}

/** A factor for what projectile `param1` does, or any projectile for 0. */
export function handleBuffEffectPersistentAddProjectileDamage({ app, apply, cfg, bp }: Context) {
  const unit = app.getTarget();
  unit.isStrengthProjectile = apply;
  unit.projectileId = apply ? cfg.param1 : -1;
  unit.projectileCoe = apply ? bp / 10000 : 1;
}
