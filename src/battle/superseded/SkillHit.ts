/*
 * Decides by one weighted roll how a skill lands on a target. `calcHitOutcome` gathers the
 * outcomes that fit the skill, weighs each by its live chance function, fills the rest up to 10000
 * with `Normal` and lets the field's `chance` choose. Whatever else the live `SkillHit` offers is
 * passed on by the spread.
 */
import { SkillHit as LiveSkillHit } from "../skill/SkillHit.ts";
import { SkillHitOutcome } from "../skill/SkillHitOutcome.ts";
import type { Unit } from "../unit/Unit.ts";
import type { SkillRow } from "./rows.ts";

type Chance = (caster: Unit, target: Unit) => number;

const entry = (outcome: SkillHitOutcome, chance: Chance) => ({ outcome, chance });

// The order decides which stretch of the roll belongs to whom.
const dodge = entry(SkillHitOutcome.Dodge, LiveSkillHit.calcDodgeChance);
const crit = entry(SkillHitOutcome.Crit, LiveSkillHit.calcCritChance);
const common = [
  entry(SkillHitOutcome.NoDef, LiveSkillHit.calcNoDefChance),
  entry(SkillHitOutcome.Holy, LiveSkillHit.calcHolyChance),
  entry(SkillHitOutcome.IgnDef, LiveSkillHit.calcIgnDefChance),
];
const ofNormalAtk = [
  crit,
  entry(SkillHitOutcome.Lucky, LiveSkillHit.calcLuckyChance),
  ...common,
  entry(SkillHitOutcome.Double, LiveSkillHit.calcDoubleChance),
];
const ofSkill = [
  crit,
  entry(SkillHitOutcome.Deadly, LiveSkillHit.calcDeadlyChance),
  ...common,
  entry(SkillHitOutcome.Shura, LiveSkillHit.calcShuraChance),
];

/** The chances are those of the live core, but blocking is a roll of its own. */
export const SkillHit = {
  ...LiveSkillHit,

  calcHitOutcome(caster: Unit, target: Unit, { isNATK, isPositive }: SkillRow): SkillHitOutcome {
    // Without this entry neither a positive skill nor a cast on oneself can be dodged.
    const evasion = isPositive || caster === target ? [] : [dodge];
    const rolled = [...evasion, ...(isNATK ? ofNormalAtk : ofSkill)].map(({ outcome, chance }) => ({
      outcome,
      weight: chance(caster, target),
    }));
    const sum = rolled.reduce((sum, { weight }) => sum + weight, 0);
    // Dodge 500 and crit 2500 with the rest at 0 leave 7000 for `Normal`; from a sum of 10000 on
    // it has no share.
    if (sum < 10000) rolled.push({ outcome: SkillHitOutcome.Normal, weight: 10000 - sum });
    return caster.bf.chance.choice(rolled)!.outcome;
  },
};
