/*
 * Turns an order to hurt or heal into a final amount and carries it out on the health of the
 * units. `deal` puts the order in a shared slot, checks target and skill, runs the formulas and
 * passes on to `dealDamage` or `dealHeal`. These let the buffs of both sides change the amount,
 * report it and only then touch health through `takeDamage` and `takeHeal`. The same order object
 * is rewritten on the way, so its `value` means something different at each step.
 */
import { DB } from "../../config/DB.ts";
import { StatType } from "../../config/StatType.ts";
import { ActorKind } from "../BattleActor.ts";
import { BuffTriggerEvent } from "../buff/BuffTriggerEvent.ts";
import { TriggerEventFlag } from "../buff/TriggerEventFlag.ts";
import { isSkillID } from "../rows/ids.ts";
import { SkillConfig } from "../rows/SkillConfig.ts";
import { Util } from "../Util.ts";
import { PowerType } from "../unit/PowerType.ts";
import { StateType } from "../unit/StateType.ts";
import type { Unit } from "../unit/Unit.ts";
import { damageFormulas } from "./damageFormulas.ts";
import { SkillDamageOrHealInfo } from "./SkillDamageOrHealInfo.ts";
import { SkillHit } from "./SkillHit.ts";
import { SkillHitOutcome } from "./SkillHitOutcome.ts";
import { SkillTarget } from "./SkillTarget.ts";
import { SkillTypeEm } from "./SkillTypeEm.ts";

/** Random share that comes on top of damage and heals, in 1/10000. */
const SPREAD_PCT = 500;

/**
 * Shared by all callers. Outside of `deal` it holds a blank order or whatever was there before,
 * not the last one dealt.
 */
let dealing = new SkillDamageOrHealInfo();

/** Hurts and heals units. */
export const SkillDamage = {
  ...damageFormulas,

  /** A blank order, to be filled and dealt. */
  info: () => new SkillDamageOrHealInfo(),

  /** The order that is being dealt. Buffs may change its outcome. */
  damageInfo: () => dealing,

  /** Leaves the final amount in `value`. */
  deal(info: SkillDamageOrHealInfo) {
    // A buff that reacts to damage may deal an order of its own. The outer one is put back
    // afterwards, even after an exception, so the buffs that run next see the order they belong
    // to.
    const outer = dealing;
    dealing = info;
    try {
      dealNow(info);
    } finally {
      dealing = outer;
    }
  },

  dealDamage(info: SkillDamageOrHealInfo) {
    const { caster, target, skillOrBuffID } = info;
    if (!target) return;
    // Zeroed before the buffs run, so they start from nothing on an invincible unit.
    if (target.state.get(StateType.INVINCIBLE)) info.value = 0;
    applyBuffs(info, false);
    // State and outcome are read again here, since the buffs may have changed them. A hit that
    // lands does at least 1, a dodged one or one on an invincible unit may do 0.
    const isHurt = !target.state.get(StateType.INVINCIBLE) && info.hitOUtcome !== SkillHitOutcome.Dodge;
    info.value = Math.max(Math.floor(info.value), isHurt ? 1 : 0);
    if (caster && info.damageAddPct !== 0) {
      // Comes after the minimum and after the buffs: 200 with a `damageAddPct` of 5000 becomes 200
      // * 15000 / 10000 = 300.
      info.value = Math.floor(Util.calcPct(info.value, Util.numPos(10000 + info.damageAddPct)));
    }
    // Both shares follow the full amount, even if the target has less health left. They are worked
    // out before the damage lands because the report needs them.
    const suck = caster ? share(info.value, caster.stat.get(StatType.DAMAGE_SUCK)) : 0;
    const reflect = caster ? share(info.value, target.stat.get(StatType.DAMAGE_REFLECT)) : 0;
    report(info, target, info.value, undefined, suck, reflect);
    SkillDamage.takeDamage(target, info.value, caster, skillOrBuffID);
    if (!caster) return;
    // Healing comes before the reflected damage, so a caster at full health still ends below it.
    if (suck > 0) SkillDamage.takeHeal(caster, suck);
    if (reflect > 0 && SkillTarget.isTargetValid(caster)) {
      // Goes straight to `takeDamage`, not through an order, so the reflected part is neither
      // changed by amount buffs nor reflected again.
      SkillDamage.takeDamage(caster, reflect, caster, skillOrBuffID);
    }
  },

  dealHeal(info: SkillDamageOrHealInfo) {
    const { target } = info;
    if (!target) return;
    applyBuffs(info, true);
    info.value = Math.floor(Util.numPos(info.value));
    report(info, target, undefined, info.value);
    SkillDamage.takeHeal(target, info.value);
  },

  takeDamage(target: Unit, damage: number, caster: Unit | undefined, skillOrBuffID: number) {
    // Keeps a dead unit from raising events or dying a second time.
    if (!target.isAlive) return;
    const { power, buff } = target;
    const { TAKE_DEADLY_DAMAGE } = TriggerEventFlag;
    // Raised before the health falls, so a buff can still act. The damage is not read back from
    // the event, but health is: at 100 health, a heal of 50 here lets the unit survive 120 damage.
    if (damage >= power.get(PowerType.HEALTH) && buff.isListening(TAKE_DEADLY_DAMAGE)) {
      const event = new BuffTriggerEvent(TAKE_DEADLY_DAMAGE, skillOrBuffID);
      event.target = caster;
      event.damage = damage;
      buff.handleTriggerEvent(event);
    }
    const before = power.getPct(PowerType.HEALTH);
    // The events for a deadly blow still come for a world boss, but with its health untouched no
    // threshold is crossed.
    if (!isWorldBoss(target)) power.mod(PowerType.HEALTH, -damage);
    raiseThresholds(target, before, power.getPct(PowerType.HEALTH));
    // Read anew, because a buff may have healed the unit during the threshold events.
    if (power.get(PowerType.HEALTH) <= 0) target.onDead(caster);
  },

  takeHeal(target: Unit, heal: number) {
    target.power.mod(PowerType.HEALTH, heal);
  },
};

function dealNow(info: SkillDamageOrHealInfo) {
  const { target, skillOrBuffID } = info;
  if (!SkillTarget.isTargetValid(target)) return;
  // Ids of buffs have no skill row and go on without one, while a skill id without a row ends the
  // order.
  const skill = isSkillID(skillOrBuffID) ? SkillConfig.findByID(skillOrBuffID) : undefined;
  if (isSkillID(skillOrBuffID) && !skill) return;
  const isNormalAtk = skill?.skillType === SkillTypeEm.NormalAtk;
  const levelValue = skill && info.caster ? skillLevelValue(info.caster, skill.id, isNormalAtk) : 0;

  // Either field may be the one that was filled. Both are needed later: the unit for formulas, the
  // id for the target's buffs.
  if (info.caster) info.casterID = info.caster.id;
  else if (info.casterID) info.caster = target.bf.getUnit(info.casterID);
  // Orders with only `valueFixed`, or without a caster, skip formulas, level value and spread.
  if (info.caster && (info.value > 0 || info.valuePct > 0)) {
    info.value = calcAmount(info, info.caster, target, isNormalAtk, levelValue);
    if (!info.isHeal) info.value *= projectileFactor(info.caster, skill?.projectile);
  }
  info.value = Math.floor(Util.numPos(info.value + info.valueFixed));
  if (info.isHeal) SkillDamage.dealHeal(info);
  else SkillDamage.dealDamage(info);
}

/** Flat amount that the level of a skill adds. All normal attacks have the level values of the first one. */
function skillLevelValue(caster: Unit, skillID: number, isNormalAtk: boolean): number {
  // The level is that of the skill itself, only the row comes from the first normal attack: with
  // first attack 1, another at level 3 reads row 1003.
  const level = caster.skill.getSkillMap().get(skillID);
  const rowSkillID = isNormalAtk ? caster.allSkillData.natkSkillDatas?.[0]?.id : skillID;
  if (!level || !rowSkillID) return 0;
  return DB.SkillLevelJson.get(rowSkillID * 1000 + level)?.skillAtk ?? 0;
}

function calcAmount(
  { value, valuePct, hitOUtcome, isHeal }: SkillDamageOrHealInfo,
  caster: Unit,
  target: Unit,
  isNormalAtk: boolean,
  levelValue: number,
): number {
  let amount = value;
  if (valuePct > 0) {
    const attack = isHeal
      ? damageFormulas.calcAttackHeal(caster)
      : damageFormulas.calcAttackDamage(caster, target, hitOUtcome, isNormalAtk);
    amount += Util.calcPct(attack, valuePct);
  }
  // Added before the multipliers, so block, penetration and bonuses scale the level value too.
  amount += levelValue;
  if (isHeal) amount = damageFormulas.calcSkillHeal(caster, target, amount);
  else {
    if (hitOUtcome === SkillHitOutcome.Def) amount = damageFormulas.calcBlockDamage(caster, target, amount);
    if (SkillHit.calcHitPenetrate(caster, target)) amount = damageFormulas.calcPenetrateDamage(caster, target, amount);
    amount = damageFormulas.calcHitOutcomeDamage(caster, target, hitOUtcome, amount);
    amount = damageFormulas.calcSkillDamage(caster, target, amount, isNormalAtk);
  }
  const spread = hitOUtcome === SkillHitOutcome.Lucky ? SPREAD_PCT : target.bf.chance.getRandomInt(0, SPREAD_PCT);
  // Left unrounded, as `dealNow` floors only after the projectile factor and the fixed part.
  return amount + Util.calcPct(amount, spread);
}

/** Buffs can strengthen one kind of the caster's projectiles, or all for 0. */
function projectileFactor({ isStrengthProjectile, projectileId, projectileCoe }: Unit, projectile = 0): number {
  // A skill without a projectile is never strengthened, not even when the buff is meant for all.
  const isMeant = projectile !== 0 && (projectileId === 0 || projectileId === projectile);
  return isStrengthProjectile && isMeant ? projectileCoe : 1;
}

/** Lets the buffs of who deals it change the amount, then those of who gets it. */
function applyBuffs(info: SkillDamageOrHealInfo, isHeal: boolean) {
  const { caster, casterID, target, skillOrBuffID } = info;
  if (!target) return;
  if (caster) {
    // The target's buffs get the amount as the caster's buffs left it.
    info.value = caster.buff.handleModDamageOrHeal(info.value, target.id, skillOrBuffID, true, isHeal, info.hitOUtcome);
  }
  info.value = target.buff.handleModDamageOrHeal(info.value, casterID, skillOrBuffID, false, isHeal, info.hitOUtcome);
}

/**
 * Rounds down, so small hits may give nothing back: 5 % of 19 is 0.
 */
const share = (amount: number, pct: number) => (pct > 0 ? Math.floor(Util.calcPct(amount, pct)) : 0);

function report(
  info: SkillDamageOrHealInfo,
  target: Unit,
  damage: number | undefined,
  heal: number | undefined,
  suck?: number,
  reflect?: number,
) {
  target.bf.notify?.onSkillOrBuffHit(
    info.index,
    info.caster?.id ?? 0,
    info.castID,
    info.skillOrBuffID,
    target.id,
    info.hitOUtcome,
    damage,
    heal,
    suck,
    reflect,
    info.isKnockFly,
    info.knockFacing,
    info.xOffset,
    info.yOffset,
    info.knockTime,
  );
}

/** The server keeps the health of a world boss. */
const isWorldBoss = ({ bf, data }: Unit) =>
  data?.type === ActorKind.Monster && data.typeID === bf.host.worldBossTypeID();

/** One event for each whole per cent that the health fell below, the highest first. */
function raiseThresholds(unit: Unit, before: number, after: number) {
  const { HEALTH_PCT_LT } = TriggerEventFlag;
  // Percentages come in 1/10000: from 9750 to 9512 the events are for 97 and 96. A value that is
  // reached exactly is not yet below, and a rise in health gives no events.
  for (let pct = Math.floor(before / 100); pct > Math.floor(after / 100); pct--) {
    // Asked each time round, since handling one event may end the listening.
    if (!unit.buff.isListening(HEALTH_PCT_LT)) return;
    const event = new BuffTriggerEvent(HEALTH_PCT_LT);
    event.target = unit;
    event.flagEx = pct / 100;
    unit.buff.handleTriggerEvent(event);
  }
}
