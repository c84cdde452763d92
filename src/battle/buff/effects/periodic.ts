/*
 * Turns a buff effect on its bearer into damage, healing or a queued skill. For the first two, the
 * amount comes from the base points, the stacks and, for some kinds, a stat of the caster; it goes
 * to `SkillDamage` first and then, if a buff of either side listens, into a trigger event. The
 * skill handlers only queue, and none of them keeps state between calls.
 */
import { BuffEffectType } from "../../../config/BuffEffectType.ts";
import { StatType } from "../../../config/StatType.ts";
import { SkillDamage } from "../../skill/SkillDamage.ts";
import { Util } from "../../Util.ts";
import { PowerType } from "../../unit/PowerType.ts";
import type { Unit } from "../../unit/Unit.ts";
import type { BuffEffectHandlerContext as Context } from "../BuffEffectHandlerContext.ts";
import { BuffTriggerEvent } from "../BuffTriggerEvent.ts";
import { isHitHeard, raiseHitTriggers } from "../raiseHitTriggers.ts";
import { TriggerEventFlag, TriggerEventFlagEx } from "../TriggerEventFlag.ts";

/**
 * A kind that is missing here is dealt as damage, so a new healing kind has to be added.
 */
const healKinds: ReadonlySet<number> = new Set([
  BuffEffectType.PERIODIC_HEAL_ATK_PCT,
  BuffEffectType.PERIODIC_HEAL_FIXED,
  BuffEffectType.PERIODIC_HEAL_MAXHEALTH_PCT,
]);

/** The stats of the caster that some kinds take a share of. */
const sourceStats: { [type in BuffEffectType]?: StatType } = {
  [BuffEffectType.PERIODIC_DAMAGE_ATK_PCT]: StatType.ATK,
  [BuffEffectType.PERIODIC_HEAL_ATK_PCT]: StatType.ATK,
  [BuffEffectType.PERIODIC_HEAL_MAXHEALTH_PCT]: StatType.HEALTH_MAX,
};

function amountOf(type: BuffEffectType, value: number, caster?: Unit): number {
  const stat = sourceStats[type];
  if (stat === undefined) return value;
  // Without a caster there is no stat to take a share of, so the amount falls to 1.
  return caster ? Util.calcPct(caster.stat.get(stat), value) : 1;
}

/** Hurts or heals the bearer, and tells the buffs of both sides the amount that set out. */
export function handleBuffEffectPeriodicDamageOrHeal({ app, cfg, bp }: Context) {
  const buff = app.getBase();
  const bearer = app.getTarget();
  const caster = buff.getCaster();
  const isHeal = healKinds.has(cfg.buffType);
  // Stacks multiply the base points before any share is taken: a fixed kind with 50 points and 3
  // stacks deals 150.
  const amount = amountOf(cfg.buffType, bp * buff.getStackNum(), caster);

  const info = SkillDamage.info();
  info.casterID = buff.getCasterID();
  info.target = bearer;
  info.skillOrBuffID = buff.getBuffID();
  info.isPeriodic = true;
  info.valueFixed = amount;
  info.isHeal = isHeal;
  SkillDamage.deal(info);

  // This has to follow the deal, because `raiseHitTriggers` asks whether the bearer is dead to add
  // the kill events.
  if (!isHitHeard(caster, bearer)) return;
  const event = new BuffTriggerEvent(TriggerEventFlag.PERIODIC_HIT, buff.getBuffID());
  event.flagEx = isHeal ? TriggerEventFlagEx.HEAL : TriggerEventFlagEx.DAMAGE;
  event.damage = isHeal ? 0 : amount;
  event.heal = isHeal ? amount : 0;
  event.effectMask = Util.bitSet(0, cfg.index, true);
  raiseHitTriggers(event, caster, bearer, TriggerEventFlag.PERIODIC_HIT, TriggerEventFlag.PERIODIC_BE_HIT);
}

/** Queues skill `param1`. */
export const handleBuffEffectPeriodicTriggerSkill = ({ app, cfg }: Context) =>
  app.getTarget().queueSkillOnce(cfg.param1);

/** The same while the health is above the share `param3` of its maximum, or below it unless `param2` is 1. */
export function handleBuffEffectPeriodicTriggerSkillByHpPerc({ app, cfg }: Context) {
  const unit = app.getTarget();
  const health = unit.power.get(PowerType.HEALTH);
  const threshold = unit.stat.get(StatType.HEALTH_MAX) * cfg.param3;
  // Both comparisons are strict. With a maximum of 2000 and `param3` 0.5 the threshold is 1000:
  // 1001 queues if `param2` is 1, 999 queues otherwise, and exactly 1000 queues in neither case.
  if (cfg.param2 === 1 ? health > threshold : health < threshold) unit.queueSkillOnce(cfg.param1);
}
