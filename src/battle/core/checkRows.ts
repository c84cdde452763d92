/*
 * Looks through the battle tables for rows that don't fit each other or the enums, and returns the
 * messages in one list. `checkRows` first gathers the ids of all four tables, then checks what the
 * effects of skills and buffs have in common, then goes through each table for its own rules. The
 * helpers inside it share `faults` and `known`. The effects have to come before the skills,
 * because their count tells which skills have any. Tags are counted last, by `tooManyTags`.
 */
import type { Row } from "../../config/rows.ts";
import { AuraType } from "./buff/AuraType.ts";
import { BuffEffectType } from "./buff/BuffEffectType.ts";
import { TriggerEventFlag } from "./buff/TriggerEventFlag.ts";
import { isBuffID, isSkillID, ownerOfEffect } from "./rows/ids.ts";
import { AutoSkillEventType } from "./skill/AutoSkillEventType.ts";
import { SkillEffectTarget, SkillEffectTargetOrder } from "./skill/SkillEffectTarget.ts";
import { SkillEffectType } from "./skill/SkillEffectType.ts";
import { SkillTypeEm } from "./skill/SkillTypeEm.ts";
import { HatredModType } from "./unit/HatredModType.ts";
import { kMotionSubTypeNumMax, MotionType } from "./unit/MotionType.ts";
import { PowerType } from "./unit/PowerType.ts";
import { StatModType } from "./unit/StatModType.ts";
import { StatType } from "./unit/StatType.ts";

/**
 * Only the id is required. What is left out is read as 0 or as an empty list by the checks.
 */
type Cells<K extends "skill" | "skilleffect" | "buff" | "buffEffect"> = Partial<Row<K>> & { id: number };

/** The battle tables as far as they are written. */
export interface BattleRows {
  /**
   * Without this table there are no known skills, and effects that name one are reported.
   */
  skill?: readonly Cells<"skill">[];
  skilleffect?: readonly Cells<"skilleffect">[];
  buff?: readonly Cells<"buff">[];
  buffEffect?: readonly Cells<"buffEffect">[];
}

type Table = keyof BattleRows;
/**
 * What `checkEffects` reads of a row. The owner and the type have other names in each table, so
 * they come through functions.
 */
type Effect = { id: number; index?: number; param1?: number; param2?: number };

/** What a parameter of an effect has to name. */
type Kind = Table | "stat" | "statMod" | "motion" | "subType" | "summon";

/**
 * The first entry tells what `param1` names, the second what `param2` names. Types that aren't
 * listed have no check of their parameters.
 */
const skillParams: { [type in SkillEffectType]?: readonly (Kind | undefined)[] } = {
  [SkillEffectType.APPLY_AURA]: ["buff"],
  [SkillEffectType.MOD_BUFF_TIME]: ["buff"],
  [SkillEffectType.MOD_SKILL_CD]: ["skill"],
  [SkillEffectType.SUMMON]: ["summon"],
  [SkillEffectType.MOD_ATTR_BY_DEBUFF]: ["stat", "statMod"],
};

/**
 * Where `param1` is `undefined`, as for the effects added by tag, only `param2` is checked.
 */
const buffParams: { [type in BuffEffectType]?: readonly (Kind | undefined)[] } = {
  [BuffEffectType.TRIGGER_SKILL]: ["skill"],
  [BuffEffectType.STAT_MOD_BASE_VALUE]: ["stat"],
  [BuffEffectType.STAT_MOD_BASE_PCT_EXCLUDE_CREATE]: ["stat"],
  [BuffEffectType.STAT_MOD_BASE_PCT]: ["stat"],
  [BuffEffectType.STAT_MOD_TOTAL_VALUE]: ["stat"],
  [BuffEffectType.STAT_MOD_TOTAL_PCT]: ["stat"],
  [BuffEffectType.SKILL_MOD_FLAT]: ["skill"],
  [BuffEffectType.SKILL_MOD_PCT]: ["skill"],
  [BuffEffectType.ENABLE_SKILL_EFFECT]: ["skill"],
  [BuffEffectType.DISABLE_SKILL_EFFECT]: ["skill"],
  [BuffEffectType.PERIODIC_TRIGGER_SKILL]: ["skill"],
  [BuffEffectType.PERIODIC_TRIGGER_SKILL_BY_HPPERC]: ["skill"],
  [BuffEffectType.MOTION_MOD]: ["motion", "subType"],
  [BuffEffectType.SET_MOTION_SKILL]: ["motion", "skill"],
  [BuffEffectType.CHANGE_NEXT_ACTOIN_SKILL]: ["buff"],
  [BuffEffectType.BUFF_MOD_FLAT]: ["buff"],
  [BuffEffectType.BUFF_MOD_PCT]: ["buff"],
  [BuffEffectType.ADD_SKILL_EFFECT]: ["skill", "skilleffect"],
  [BuffEffectType.ADD_SKILL_TAG_EFFECT]: [undefined, "skilleffect"],
  [BuffEffectType.ADD_BUFF_EFFECT]: ["buff", "buffEffect"],
  [BuffEffectType.ADD_BUFF_TAG_EFFECT]: [undefined, "buffEffect"],
};

/** Effects that hurt or heal. */
const dealingTypes: ReadonlySet<number> = new Set([
  BuffEffectType.PERIODIC_DAMAGE_ATK_PCT,
  BuffEffectType.PERIODIC_DAMAGE_FIXED,
  BuffEffectType.PERIODIC_HEAL_ATK_PCT,
  BuffEffectType.PERIODIC_HEAL_FIXED,
  BuffEffectType.PERIODIC_HEAL_MAXHEALTH_PCT,
]);

/**
 * Includes the dealing types, so a type added there needs a `period` as well.
 */
const periodicTypes: ReadonlySet<number> = new Set([
  ...dealingTypes,
  BuffEffectType.PERIODIC_TRIGGER_SKILL,
  BuffEffectType.PERIODIC_TRIGGER_SKILL_BY_HPPERC,
]);

/** Tags and effects have a bit each in masks of 32. */
const MASK_BITS = 32;

/** Finds what a fight could not use. Each message begins with table and id. */
export function checkRows(rows: BattleRows): string[] {
  const { skill = [], skilleffect = [], buff = [], buffEffect = [] } = rows;
  const faults: string[] = [];
  // This reads `rows` itself, where a table may be missing. `new Set(undefined)` is then an empty
  // set.
  const ids = (table: Table) => new Set(rows[table]?.map(({ id }) => id));
  const known = {
    skill: ids("skill"),
    skilleffect: ids("skilleffect"),
    buff: ids("buff"),
    buffEffect: ids("buffEffect"),
  };
  // Adds to the shared list and lets the caller go on, so later faults of the same row are found
  // too.
  const check = (isRight: boolean, table: Table, id: number, fault: string) => {
    if (!isRight) faults.push(`${table} ${id}: ${fault}`);
  };
  const isKind = (kind: Kind, value: number) => {
    if (kind === "stat") return value >= StatType.FIRST && value <= StatType.LAST;
    // `in` also accepts the number of `Num`, which is a key of the enum, so it is shut out by the
    // comparison.
    if (kind === "statMod") return value in StatModType && value < StatModType.Num;
    if (kind === "motion") return value in MotionType && value < MotionType.Num;
    if (kind === "subType") return value >= 1 && value <= kMotionSubTypeNumMax;
    if (kind === "summon") return value === 0 || value === 1;
    // What remains is the name of a table, so the value has to be one of its ids. A 0 from a
    // missing parameter fails unless a row has that id.
    return known[kind].has(value);
  };

  /** What effects of skills and of buffs have in common. */
  const checkEffects = <E extends Effect>(
    table: Table,
    effects: readonly E[],
    ownerOf: (effect: E) => number,
    paramsOf: (effect: E) => readonly (Kind | undefined)[] | undefined,
  ) => {
    // For each owner the number of its effects so far, which is the index that the next one must
    // have.
    const counts = new Map<number, number>();
    for (const effect of effects) {
      const { id, index = 0, param1 = 0, param2 = 0 } = effect;
      const owner = ownerOf(effect);
      // The parameters come before the question for the owner, so an effect without one still has
      // them checked.
      for (const [i, kind] of (paramsOf(effect) ?? []).entries()) {
        const value = i === 0 ? param1 : param2;
        if (kind) check(isKind(kind, value), table, id, `param${i + 1} is ${value}, which is no ${kind}`);
      }
      if (!owner) continue;
      // Effects of an owner may stand apart in the table, but their indexes must rise by one from
      // 0. After places 0 and 1 the next row needs index 2.
      const place = counts.get(owner) ?? 0;
      counts.set(owner, place + 1);
      check(
        ownerOfEffect(id) === owner,
        table,
        id,
        `it belongs to ${owner} and must have an id from ${owner * 10000} on`,
      );
      // The index must also have a bit in the mask: 31 is the last that passes, even if 32 is the
      // right place.
      check(
        index === place && index < MASK_BITS,
        table,
        id,
        `index is ${index}, but it is effect ${place} of ${owner}`,
      );
    }
    // An owner is in here only if it has at least one effect, which the skills are checked
    // against.
    return counts;
  };

  // Has to run before the loop over the skills, which needs the result.
  const effectsOfSkills = checkEffects(
    "skilleffect",
    skilleffect,
    ({ skillID = 0 }) => skillID,
    ({ type = 0 }) => skillParams[type as SkillEffectType],
  );
  checkEffects(
    "buffEffect",
    buffEffect,
    ({ buffID = 0 }) => buffID,
    ({ buffType = 0 }) => buffParams[buffType as BuffEffectType],
  );

  for (const { id, skillType = 0, autoEvent = 0, costType = 0, gcd = 0, gcdCategory = 0, ...row } of skill) {
    const { targetRangeMax = [], linkSkill = 0, hatredModType = 0 } = row;
    check(isSkillID(id), "skill", id, "skills have ids below 1000000");
    // The keys are the owners that the effects name, so a skill that no effect names is missing.
    check(effectsOfSkills.has(id), "skill", id, "it has no effects and can't be cast");
    check(skillType in SkillTypeEm, "skill", id, `there is no skillType ${skillType}`);
    check(autoEvent in AutoSkillEventType, "skill", id, `there is no autoEvent ${autoEvent}`);
    check(costType in PowerType, "skill", id, `there is no costType ${costType}`);
    check(hatredModType in HatredModType, "skill", id, `there is no hatredModType ${hatredModType}`);
    check(gcd === 0 || gcdCategory !== 0, "skill", id, "gcd without a gcdCategory stops all skills without one");
    // A missing list has length 0 and passes. Otherwise it must have exactly four numbers.
    check([0, 4].includes(targetRangeMax.length), "skill", id, "targetRangeMax takes four numbers");
    check(linkSkill === 0 || known.skill.has(linkSkill), "skill", id, `linkSkill ${linkSkill} has no row`);
  }
  for (const { id, type = 0, target = 0, targetOrder = 0, targetOrder2 = 0 } of skilleffect) {
    check(type in SkillEffectType, "skilleffect", id, `there is no type ${type}`);
    check(target in SkillEffectTarget, "skilleffect", id, `there is no target ${target}`);
    const areOrders = targetOrder in SkillEffectTargetOrder && targetOrder2 in SkillEffectTargetOrder;
    check(areOrders, "skilleffect", id, `there is no order ${targetOrder}, ${targetOrder2}`);
  }
  for (const { id, triggerFlag = 0, triggerChance = [], triggerSkillID = [] } of buff) {
    check(
      triggerFlag === 0 || triggerChance.length > 0,
      "buff",
      id,
      "triggerFlag without a triggerChance does nothing",
    );
    // With this bit the flag must be that bit and nothing else. Flags without it may combine
    // events freely.
    const isAlone =
      triggerFlag === TriggerEventFlag.HEALTH_PCT_LT || (triggerFlag & TriggerEventFlag.HEALTH_PCT_LT) === 0;
    check(isAlone, "buff", id, "a share of health can't be waited for together with other events");
    for (const skillID of triggerSkillID) {
      // These ids may also be those of buffs, so both tables are asked before a fault is noted.
      check(known.skill.has(skillID) || known.buff.has(skillID), "buff", id, `triggerSkillID ${skillID} has no row`);
    }
  }
  for (const { id, buffID = 0, buffType = 0, auraType = 0, period = 0 } of buffEffect) {
    check(buffType in BuffEffectType, "buffEffect", id, `there is no buffType ${buffType}`);
    check(auraType in AuraType, "buffEffect", id, `there is no auraType ${auraType}`);
    check(period > 0 || !periodicTypes.has(buffType), "buffEffect", id, "it needs a period");
    // Holds for dealing effects whose buff has an id outside the range of buffs. With `buffID` 5
    // there must be a skill 5, while a `buffID` that is left out asks for nothing.
    const needsSkill = dealingTypes.has(buffType) && buffID !== 0 && !isBuffID(buffID);
    check(
      !needsSkill || known.skill.has(buffID),
      "buffEffect",
      id,
      `what buff ${buffID} deals counts as a skill's, and there is no skill ${buffID}`,
    );
  }
  // The row with id 0 takes the first place for "NormalAttack", so skills and their effects
  // together have 31 more. Buffs start with an empty set of their own.
  return [
    ...faults,
    ...tooManyTags("skill", [{ id: 0, tags: ["NormalAttack"] }, ...skill, ...skilleffect]),
    ...tooManyTags("buff", buff),
  ];
}

/** Names the rows whose tags find no room any more. */
function tooManyTags(table: Table, rows: readonly { id: number; tags?: string[] }[]): string[] {
  // Shared by all rows of the call and filled inside the filter. A known tag stops at the first
  // condition; a new one is added, and as `add` returns the set, its size already includes the
  // tag. The 32nd gives 32 and is dropped from the result, the 33rd gives 33 and is named.
  const tags = new Set<string>();
  return rows.flatMap(({ id, tags: own = [] }) =>
    own
      .filter((tag) => !tags.has(tag) && tags.add(tag).size > MASK_BITS)
      .map((tag) => `${table} ${id}: tag ${tag} is one too many`),
  );
}
