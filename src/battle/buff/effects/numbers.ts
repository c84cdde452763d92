/*
 * Lets buffs change stats and the numbers of skills and buffs. Each handler works out a kind of
 * change from the row's type and an amount from `bp` and the stacks, then passes both on to the
 * bearer.
 */
import { BuffEffectType } from "../../../config/BuffEffectType.ts";
import { StatModType } from "../../../config/StatModType.ts";
import { BuffModOp, NumberModType } from "../../rows/NumberMod.ts";
import { setBuffMod, setSkillMod } from "../../unit/unitTags.ts";
import type { BuffEffectHandlerContext as Context } from "../BuffEffectHandlerContext.ts";

/**
 * A `bp` of 10 in three stacks counts 30. Start and end must see the same product, or a rest stays
 * behind.
 */
const amountOf = ({ app, bp }: Context) => bp * app.getBase().getStackNum();

const statModTypes: { [type in BuffEffectType]?: StatModType } = {
  [BuffEffectType.STAT_MOD_BASE_VALUE]: StatModType.BaseValue,
  [BuffEffectType.STAT_MOD_BASE_PCT_EXCLUDE_CREATE]: StatModType.BasePctExcludeCreate,
  [BuffEffectType.STAT_MOD_BASE_PCT]: StatModType.BasePct,
  [BuffEffectType.STAT_MOD_TOTAL_VALUE]: StatModType.TotalValue,
  [BuffEffectType.STAT_MOD_TOTAL_PCT]: StatModType.TotalPct,
};

/** Changes the stat `param1`. */
export function handleBuffEffectModStat(ctx: Context) {
  const { app, apply, cfg } = ctx;
  const modType = statModTypes[cfg.buffType as BuffEffectType] ?? StatModType.BaseValue;
  const amount = amountOf(ctx);
  // Stats take the end as a negative amount, while `setMod` below gets the positive one along with
  // `apply`.
  app.getTarget().stat.mod(cfg.param1, modType, apply ? amount : -amount);
}

/**
 * Kinds left out of this set count as percentages.
 */
const flatKinds: ReadonlySet<number> = new Set([
  BuffEffectType.SKILL_MOD_FLAT,
  BuffEffectType.BUFF_MOD_FLAT,
  BuffEffectType.SKILL_TAG_MOD_FLAT,
  BuffEffectType.BUFF_TAG_MOD_FLAT,
]);

const modTypeOf = ({ cfg }: Context) => (flatKinds.has(cfg.buffType) ? NumberModType.FLAT : NumberModType.PCT);

/** Changes the number `param2` of skill `param1`. */
export function handleBuffEffectSkillMod(ctx: Context) {
  const { param1, param2 } = ctx.cfg;
  const { skill } = ctx.app.getTarget();
  skill.setMod(skill.skillMod, param1, param2, modTypeOf(ctx), amountOf(ctx), ctx.apply);
}

/** Changes the number `param2` of the buff `param1` when the bearer gives it. `param3` lets his own ones notice. */
export function handleBuffEffectBuffMod(ctx: Context) {
  const { param1, param2, param3 } = ctx.cfg;
  const bearer = ctx.app.getTarget();
  bearer.skill.setMod(bearer.skill.buffMod, param1, param2, modTypeOf(ctx), amountOf(ctx), ctx.apply);
  // Other numbers need no new start of the trigger, and with `param3` 0 running buffs keep their
  // old one.
  if (param3 === 0 || (param2 !== BuffModOp.TriggerChance && param2 !== BuffModOp.TriggerCD)) return;
  for (const buff of bearer.buff.getOwnedBuffsWithID(param1)) buff.initTrigger(bearer);
}

/** The same for all skills with one of the tags `param4`. Those are looked up again when the buff leaves. */
export function handleBuffEffectSkillTagMod(ctx: Context) {
  const { param2, param4 } = ctx.cfg;
  setSkillMod(ctx.app.getTarget(), param4, param2, modTypeOf(ctx), amountOf(ctx), ctx.apply);
}

export function handleBuffEffectBuffTagMod(ctx: Context) {
  const { param2, param3, param4 } = ctx.cfg;
  // `param3` goes along as a flag, so the choice about running buffs is left to `setBuffMod`.
  setBuffMod(ctx.app.getTarget(), param4, param2, modTypeOf(ctx), amountOf(ctx), ctx.apply, param3 !== 0);
}
