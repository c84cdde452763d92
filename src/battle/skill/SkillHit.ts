/*
 * Turns the stats of caster and target into chances in parts of 10000 and settles a hit with one
 * roll. Each outcome that can happen gets its chance as a weight, `Normal` fills what is left up
 * to 10000, and a single choice among the weights picks the result. The lists, their entries and
 * `rolled` are shared by all calls, so a roll has to be finished before the next one starts.
 */
import { StatType } from "../../config/StatType.ts";
import type { SkillRow } from "../rows/SkillConfig.ts";
import { Util } from "../Util.ts";
import type { Unit } from "../unit/Unit.ts";
import { SkillHitOutcome } from "./SkillHitOutcome.ts";
import { SkillTypeEm } from "./SkillTypeEm.ts";

type Chance = (caster: Unit, target: Unit) => number;

/**
 * A negative stat counts as 0. Otherwise a negative resistance would raise the chance that it is
 * subtracted from.
 */
const stat = (unit: Unit, type: StatType) => Math.max(0, unit.stat.get(type));

const own =
  (type: StatType): Chance =>
  (caster) =>
    Util.pctClamp(stat(caster, type));

/** A chance of the caster that the target has something against. */
const resisted =
  (type: StatType, resist: StatType): Chance =>
  (caster, target) =>
    Util.pctClamp(stat(caster, type) - stat(target, resist));

/** The chances in whole parts of 10000. */
const chances = {
  // A hit stat of 0 drops the rating part instead of dividing by zero. With 2000 hit, 300 dodge
  // and 500 in the percent stat, the result is 1500 + 500 = 2000, a fifth of the roll.
  calcDodgeChance(caster: Unit, target: Unit): number {
    const hit = stat(caster, StatType.HIT_CHANCE);
    const byRating = hit === 0 ? 0 : Math.floor((10000 * stat(target, StatType.DODGE_CHANCE)) / hit);
    return Util.pctClamp(stat(target, StatType.DODGE_CHANCE_PCT) + byRating);
  },
  // Not built by `resisted`, because the roles are swapped: here the target has the chance and the
  // caster resists it.
  calcBlockChance: (caster: Unit, target: Unit) =>
    Util.pctClamp(stat(target, StatType.BLOCK_CHANCE_PCT) - stat(caster, StatType.BLOCK_RESIST_CHANCE_PCT)),
  calcCritChance: resisted(StatType.CRIT_CHANCE_PCT, StatType.CRIT_RESIST_CHANCE_PCT),
  calcLuckyChance: own(StatType.LUCKY_CHANCE_PCT),
  calcDeadlyChance: resisted(StatType.DEADLY_CHANCE_PCT, StatType.DEADLY_RESIST_CHANCE_PCT),
  calcNoDefChance: resisted(StatType.NODEF_CHANCE_PCT, StatType.NODEF_RESIST_CHANCE_PCT),
  calcHolyChance: own(StatType.HOLY_CHANCE_PCT),
  calcIgnDefChance: own(StatType.IGNDEF_CHANCE_PCT),
  calcDoubleChance: own(StatType.DOUBLE_CHANCE_PCT),
  calcShuraChance: own(StatType.SHURA_CHANCE_PCT),
  calcPenetrateChance: own(StatType.PENETRATE_CHANCE_PCT),
};

/** An outcome and what it weighs in the roll of the moment. */
const entry = (outcome: SkillHitOutcome, chance: Chance) => ({ outcome, chance, weight: 0 });

// The order of these lists decides which stretch of the roll belongs to whom.
const evasions = [
  entry(SkillHitOutcome.Dodge, chances.calcDodgeChance),
  entry(SkillHitOutcome.Def, chances.calcBlockChance),
];
const crit = entry(SkillHitOutcome.Crit, chances.calcCritChance);
const common = [
  entry(SkillHitOutcome.NoDef, chances.calcNoDefChance),
  entry(SkillHitOutcome.Holy, chances.calcHolyChance),
  entry(SkillHitOutcome.IgnDef, chances.calcIgnDefChance),
];
/**
 * `crit` and the `common` entries are the same objects in both lists. That works because a roll
 * uses one list and sets each weight anew.
 */
const ofNormalAtk = [
  crit,
  entry(SkillHitOutcome.Lucky, chances.calcLuckyChance),
  ...common,
  entry(SkillHitOutcome.Double, chances.calcDoubleChance),
];
const ofSkill = [
  crit,
  entry(SkillHitOutcome.Deadly, chances.calcDeadlyChance),
  ...common,
  entry(SkillHitOutcome.Shura, chances.calcShuraChance),
];
/**
 * Its chance function is never asked, since it joins the roll after the chances were summed and
 * has its weight set directly.
 */
const normal = entry(SkillHitOutcome.Normal, () => 0);

const rolled: (typeof normal)[] = [];

/** How a hit on a unit goes. */
export const SkillHit = {
  ...chances,

  // A roll of its own, apart from the one in `calcHitOutcome`, so penetration can come together
  // with any outcome.
  calcHitPenetrate: (caster: Unit, target: Unit) =>
    caster.bf.chance.rollChance(chances.calcPenetrateChance(caster, target)),
  calcHitBlock: (caster: Unit, target: Unit) => caster.bf.chance.rollChance(chances.calcBlockChance(caster, target)),

  calcHitOutcome(caster: Unit, target: Unit, { skillType, isPositive }: SkillRow): SkillHitOutcome {
    rolled.length = 0;
    // Helpful skills and hits on oneself can be neither dodged nor blocked.
    if (!isPositive && caster !== target) rolled.push(...evasions);
    rolled.push(...(skillType === SkillTypeEm.NormalAtk ? ofNormalAtk : ofSkill));
    let sum = 0;
    for (const entry of rolled) sum += entry.weight = entry.chance(caster, target);
    // With 1500 dodge, 500 block and 3000 crit the sum is 5000, which leaves 5000 for `Normal`.
    // From 10000 on there is no room and a normal hit can't happen.
    if (sum < 10000) {
      normal.weight = 10000 - sum;
      rolled.push(normal);
    }
    return caster.bf.chance.choice(rolled)?.outcome ?? SkillHitOutcome.None;
  },
};
