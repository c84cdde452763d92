/*
 * Resolves one hit of a cast: finds the targets, settles each outcome, runs the skill's effects,
 * deals damage or healing, adds buffs and tells listening buffs about it. What happens to a target
 * travels in one record: the outcome is set first, and the later steps read the amounts and buff
 * marks that the record holds by then. Script hooks can stand in for the outcome or for either run
 * of effects. Since a hit can set off another before it returns, the nesting depth picks a
 * separate record list for each level.
 */
import { SkillEffectHandleMode } from "../../config/SkillEffectType.ts";
import { StatType } from "../../config/StatType.ts";
import { ActorKind } from "../BattleActor.ts";
import { BattleNeutral } from "../battleTypes.ts";
import { BuffParam } from "../buff/BuffParam.ts";
import { BuffTriggerEvent } from "../buff/BuffTriggerEvent.ts";
import { isHitHeard, raiseHitTriggers } from "../buff/raiseHitTriggers.ts";
import { TriggerEventFlag, TriggerEventFlagEx } from "../buff/TriggerEventFlag.ts";
import { callHook } from "../callHook.ts";
import { BuffEffectConfig } from "../rows/BuffEffectConfig.ts";
import { TempObjectArrayAllocator } from "../TempObjectArrayAllocator.ts";
import { PowerType } from "../unit/PowerType.ts";
import { StateType } from "../unit/StateType.ts";
import type { Unit } from "../unit/Unit.ts";
import { DistanceSorter } from "./DistanceSorter.ts";
import type { SkillCast } from "./SkillCast.ts";
import { SkillCastTarget } from "./SkillCastTarget.ts";
import { SkillDamage } from "./SkillDamage.ts";
import { SkillEffect } from "./SkillEffect.ts";
import { SkillHit } from "./SkillHit.ts";
import { SkillHitOutcome } from "./SkillHitOutcome.ts";
import { SkillTarget } from "./SkillTarget.ts";
import { SkillTypeEm } from "./SkillTypeEm.ts";

/** How many hits run inside one another. */
let depth = 0;

const distances = new DistanceSorter<SkillCastTarget>(({ target }) => target);

export const sortTargets = (caster: Unit, targets: SkillCastTarget[]) => distances.sort(targets, caster);

/** One hit of a cast, from the search for targets to the rage that it earns. */
export function hit(
  cast: SkillCast,
  useCollider: boolean,
  touched: readonly Unit[] | undefined,
  hitX?: number,
  hitY?: number,
) {
  const { hitLists } = cast.caster.bf;
  // The depth counts the hits of the whole module while the lists belong to one battle, so more
  // than one may have to be added. At depth 1 without a list yet, the loop adds two and the hit
  // takes the second.
  while (depth >= hitLists.length) hitLists.push(new TempObjectArrayAllocator(SkillCastTarget));
  const targets = hitLists[depth];
  depth++;
  try {
    SkillTarget.calcSkillImpactTargets2(targets, cast.caster, cast.cfg, useCollider, touched);
    hitTargets(cast, targets.objects, hitX, hitY);
  } finally {
    // Runs on a throw as well; otherwise the depth would stay raised and later hits would take
    // ever higher lists. The list is cleared right after, so nothing may hold on to its records
    // beyond the hit.
    depth--;
    targets.clear();
  }
}

function hitTargets(cast: SkillCast, targets: SkillCastTarget[], hitX?: number, hitY?: number) {
  const { caster, cfg, script } = cast;
  // Backwards, because removing an entry shifts those behind it, which have been checked by then.
  for (let i = targets.length - 1; i >= 0; i--) {
    if (targets[i].target.skill.checkSkillIDInImmunitySkills(cast.skillID)) targets.splice(i, 1);
  }
  // All outcomes stand before the first effect runs, so what an effect changes on one unit can't
  // alter the outcome of the next.
  for (const record of targets) {
    record.setHitOutcome(
      callHook(script, "calcHitOutcome", record) ?? SkillHit.calcHitOutcome(caster, record.target, cfg),
    );
    record.setHitPosition(hitX, hitY);
    if (!cast.triggered) markForLater(caster, record.target);
  }
  if (!cfg.isPositive) for (const { target } of targets) raiseHatred(cast, target);
  // A truthy answer from the hook replaces the effects of the whole hit. They run before the sort,
  // so the order goes by where the units stand afterwards.
  if (!callHook(script, "onCast", targets)) cast.runEffects(SkillEffectHandleMode.HIT);
  sortTargets(caster, targets);
  for (let i = 0; i < targets.length; i++) hitTarget(cast, targets[i], i);

  const isGreat = cfg.skillType === SkillTypeEm.ResonanceSkill || cfg.skillType === SkillTypeEm.UltimateSkill;
  // Earned once per hit, not per target: three targets give the same as one. Those who dodge count
  // too, those taken out for immunity don't.
  if (targets.length > 0 && !isGreat && caster.data?.type === ActorKind.Hero) {
    caster.power.mod(PowerType.RAGE, caster.stat.get(StatType.NATK_MANA_RECOVER));
  }
}

/** Some buffs of the caster make a later skill hit those again who carry certain buffs now. */
function markForLater(caster: Unit, target: Unit) {
  // Targets of several hits gather under the later skill's ID, and a unit can be in that list more
  // than once.
  for (const { tags, skillID } of caster.discernBuffMap.values()) {
    if (!target.checkUnitHasBuffTags(tags)) continue;
    const marked = caster.getHitTargets(skillID);
    if (marked) marked.push(target);
    else caster.setHitTargets(skillID, [target]);
  }
}

/**
 * Comes before the damage and doesn't look at the outcome, so it also applies to a target that
 * dodges.
 */
function raiseHatred({ caster, cfg }: SkillCast, target: Unit) {
  if (target.neutral === BattleNeutral.Neutral || target.camp === caster.camp) return;
  target.hatred.mod(caster.id, cfg.hatredModType, cfg.hatredModValue);
}

function hitTarget(cast: SkillCast, record: SkillCastTarget, index: number) {
  const { cfg, script } = cast;
  const { target, hitOutcome } = record;
  if (!record.isValid) return;
  const isDodged = hitOutcome === SkillHitOutcome.Dodge;
  // Invincibility holds against hostile skills only; a positive one still gets through. A miss
  // skips the effects and both hooks, yet the triggers are raised all the same.
  const isMissed = isDodged || (target.state.get(StateType.INVINCIBLE) && !cfg.isPositive);
  if (!isMissed && !callHook(script, "onHit", record)) cast.runEffects(SkillEffectHandleMode.HIT_TARGET, record);
  // A dodge is dealt too, so that it is shown.
  if (record.isDamage || record.isHeal || isDodged) deal(cast, record, index);
  record.clearCasterAddAttr();
  // Asked again, because the damage just dealt can have changed the answer.
  if (record.hasBuff && record.isValid) addBuffs(cast, record);
  raiseTriggers(cast, record);
  if (!isMissed) callHook(script, "afterHit", record);
}

function deal({ caster, skillID, castID }: SkillCast, record: SkillCastTarget, index: number) {
  const { target } = record;
  const info = SkillDamage.info();
  info.caster = caster;
  info.target = target;
  info.skillOrBuffID = skillID;
  info.hitOUtcome = record.hitOutcome;
  info.isKnockFly = record.hasKnockFly;
  info.xOffset = record.xOffset;
  info.yOffset = record.yOffset;
  info.knockTime = record.knockTime;
  info.knockFacing = record.knockFacing;
  info.castID = castID;
  info.index = index;
  // Damage goes first where a record has both. A fixed 50 against a fixed resistance of 20 goes on
  // as 30. A bare dodge takes neither branch and carries only its outcome.
  if (record.isDamage) {
    info.value = record.damage;
    info.valuePct = record.damageAtkPct;
    info.valueFixed = record.damageFixed - target.stat.get(StatType.DAMAGE_RESIST_FIXED);
    info.damageAddPct = record.damageAddPct;
  } else if (record.isHeal) {
    info.value = record.heal;
    info.valuePct = record.healAtkPct;
    info.valueFixed = record.healFixed;
    info.isHeal = true;
  }
  SkillDamage.deal(info);
}

function addBuffs({ caster, skillID, castID, level }: SkillCast, record: SkillCastTarget) {
  for (const effect of caster.skill.getSkillEffects(skillID) ?? []) {
    // The skill lists all its effects, while the record knows which buffs took hold on this
    // target, so both must agree.
    if (!record.hasBuffEffect(effect.index) || !SkillEffect.isBuffEffect(effect)) continue;
    const param = BuffParam.create();
    param.buffID = effect.param1;
    param.caster = caster;
    param.level = level;
    param.castID = castID;
    param.skillID = skillID;
    record.target.buff.addBuff(param);
  }
}

const outcomeFlags: { [outcome in SkillHitOutcome]?: TriggerEventFlagEx } = {
  [SkillHitOutcome.Crit]: TriggerEventFlagEx.CRITICAL,
  [SkillHitOutcome.Dodge]: TriggerEventFlagEx.DODGE,
  [SkillHitOutcome.Def]: TriggerEventFlagEx.BLOCK,
};

function raiseTriggers(cast: SkillCast, record: SkillCastTarget) {
  const { HIT, BE_HIT, NONE } = TriggerEventFlag;
  const { caster } = cast;
  const { target } = record;
  if (!isHitHeard(caster, target)) return;
  // Nobody hits himself, but he may die of it.
  const isSelf = target === caster;
  raiseHitTriggers(hitEvent(cast, record), caster, target, isSelf ? NONE : HIT, isSelf ? NONE : BE_HIT);
}

function hitEvent({ caster, skillID }: SkillCast, record: SkillCastTarget): BuffTriggerEvent {
  const event = new BuffTriggerEvent(TriggerEventFlag.HIT, skillID);
  event.damage = record.damage;
  event.heal = record.heal;
  event.effectMask = record.effectMask;
  event.hitX = record.hitX;
  event.hitY = record.hitY;
  const amount = (record.isDamage ? TriggerEventFlagEx.DAMAGE : 0) | (record.isHeal ? TriggerEventFlagEx.HEAL : 0);
  event.flagEx = amount | (outcomeFlags[record.hitOutcome] ?? 0);
  if (record.target !== caster && isSought(caster, record.target, skillID)) event.flagEx = TriggerEventFlagEx.BUFFTAGS;
  return event;
}

/** Whether the target carries a buff that one of the caster's buffs looks for. */
function isSought(caster: Unit, target: Unit, skillID: number): boolean {
  for (const app of caster.buff.appliedBuffApps) {
    const { id, triggerSkillID } = app.getBase().getCfg();
    // An empty list means any skill. With [101, 102] a hit by skill 103 passes this buff over.
    if (triggerSkillID.length > 0 && !triggerSkillID.includes(skillID)) continue;
    const effects = BuffEffectConfig.findByBuffID(id) ?? [];
    if (effects.some(({ param4 }) => param4.length > 0 && target.checkUnitHasBuffTags(param4))) return true;
  }
  return false;
}
