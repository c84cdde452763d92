import { SkillEffectType } from "../../../config/SkillEffectType.ts";
import { ownerOfEffect } from "../../rows/ids.ts";
import { SkillModOp } from "../../rows/NumberMod.ts";
import type { SkillEffectHandlerContext as Context } from "../SkillEffectHandlerContext.ts";

/**
 * Rolls whether the target gets the buff `param1` after the hit, until it succeeds once in this cast.
 * The modifier of the first effect's base point counts a second time, on the chance.
 */
export function handleEffectApplyAura({ caster, cast, target, cfg, bp }: Context) {
  if (!target || cast.isBuffAdded(target.target.id, cfg.index)) return;
  const { skill } = caster;
  const chance = skill.calcModValue(skill.skillMod, ownerOfEffect(cfg.id), SkillModOp.Effect0, bp);
  if (!caster.bf.chance.rollChance(chance)) return;
  cast.markBuffAdded(target.target.id, cfg.index);
  target.addBuffEffect(cfg.index);
}

export const handleEffectModBuffTime = ({ target, cfg, bp }: Context) =>
  target?.target.buff.modBuffTime(cfg.param1, bp);

export const handleEffectModBuffTimeFull = ({ target }: Context) => target?.target.buff.modAnyPositiveBuffTimeFull(1);

export const handleEffectDispel = ({ target, cfg }: Context) =>
  target?.target.buff.dispel(cfg.type === SkillEffectType.DISPEL_POS, 1);
