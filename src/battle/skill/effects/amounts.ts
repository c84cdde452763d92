import { SkillEffectType } from "../../../config/SkillEffectType.ts";
import { Util } from "../../Util.ts";
import { PowerType } from "../../unit/PowerType.ts";
import { getBuffsByTags } from "../../unit/unitTags.ts";
import type { SkillCastTarget } from "../SkillCastTarget.ts";
import type { SkillEffectHandlerContext as Context } from "../SkillEffectHandlerContext.ts";

// Amounts only add up here. The formulas run once a target, after all effects.

const maxHealthShare = ({ target }: SkillCastTarget, pct: number) =>
  Util.calcPct(target.power.max(PowerType.HEALTH), pct);

export const handleEffectDamage = ({ target, bp }: Context) => target?.addDamage(bp);
export const handleEffectDamageAttackPct = ({ target, bp }: Context) => target?.addDamageAtkPct(bp);
export const handleEffectDamageFixed = ({ target, bp }: Context) => target?.addDamageFixed(bp);
export const handleEffectDamageMaxHealthPct = ({ target, bp }: Context) =>
  target?.addDamage(maxHealthShare(target, bp));

export const handleEffectHeal = ({ target, bp }: Context) => target?.addHeal(bp);
export const handleEffectHealAttackPct = ({ target, bp }: Context) => target?.addHealAtkPct(bp);
export const handleEffectHealFixed = ({ target, bp }: Context) => target?.addHealFixed(bp);
export const handleEffectHealHealthPct = ({ target, bp }: Context) => target?.addHeal(maxHealthShare(target, bp));

/** More damage at or below a share of health (`param1` below 0), or at or above it. `param4` asks for tagged buffs. */
export function handleEffectDamageHealthPct({ target, cfg, bp }: Context) {
  if (!target) return;
  const unit = target.target;
  const health = unit.power.getPct(PowerType.HEALTH);
  const isMet = cfg.param1 < 0 ? health <= cfg.param2 : health >= cfg.param2;
  if (isMet && (cfg.param4.length === 0 || unit.checkUnitHasBuffTags(cfg.param4))) target.addDamageAddPct(bp);
}

/** The caster's stat `param1` counts more against a target whose own skills give a buff with one of the tags. */
export function handleEffectModCasterAttr({ caster, target, cfg, bp }: Context) {
  if (cfg.type !== SkillEffectType.MOD_ATTR_BY_DEBUFF || !target) return;
  if (getBuffsByTags(target.target, [], cfg.param4).length > 0) {
    target.addCasterAttr(caster, cfg.param1, cfg.param2, bp);
  }
}
