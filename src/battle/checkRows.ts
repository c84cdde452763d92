/*
 * Checks the battle tables against each other and against the enums, and collects a message for
 * each fault instead of stopping at the first. `checkRows` makes a `RowCheck`, whose constructor
 * fills in missing tables and gathers the ids, so that references can be looked up in any order.
 * `run` then goes through skills, their effects, buffs, their effects and at last the tags, and
 * that is also the order of the messages. Parameters and places of effects are checked by the same
 * methods for skills and buffs.
 */
import { BuffEffectType } from "../config/BuffEffectType.ts";
import type { Row } from "../config/rows.ts";
import { SkillEffectType } from "../config/SkillEffectType.ts";
import { StatModType } from "../config/StatModType.ts";
import { StatType } from "../config/StatType.ts";
import { AuraType } from "./buff/AuraType.ts";
import { TriggerEventFlag } from "./buff/TriggerEventFlag.ts";
import { isBuffID, isSkillID, ownerOfEffect } from "./rows/ids.ts";
import { AutoSkillEventType } from "./skill/AutoSkillEventType.ts";
import { SkillEffectTarget, SkillEffectTargetOrder } from "./skill/SkillEffectTarget.ts";
import { SkillTypeEm } from "./skill/SkillTypeEm.ts";
import { HatredModType } from "./unit/HatredModType.ts";
import { kMotionSubTypeNumMax, MotionType } from "./unit/MotionType.ts";
import { PowerType } from "./unit/PowerType.ts";

/**
 * Cells other than the id may be left out. The checks then take 0 or an empty list in their place.
 */
type Cells<K extends "skill" | "skilleffect" | "buff" | "buffEffect"> = Partial<Row<K>> & { id: number };

/** The battle tables as far as they are written. */
export interface BattleRows {
  /**
   * A table that is left out counts as empty, so a row that refers to a skill is reported if this
   * one is missing.
   */
  skill?: readonly Cells<"skill">[];
  skilleffect?: readonly Cells<"skilleffect">[];
  buff?: readonly Cells<"buff">[];
  buffEffect?: readonly Cells<"buffEffect">[];
}

type Table = keyof BattleRows;
/**
 * The cells that effects of skills and of buffs share, so that one method can check both.
 */
type Effect = { id: number; index?: number; param1?: number; param2?: number };

/** What a parameter of an effect has to name. */
type Kind = Table | "stat" | "statMod" | "motion" | "subType" | "summon";

/**
 * The place in the list is that of the parameter: the first entry is for `param1`, the second for
 * `param2`. A type without an entry has its parameters left unchecked.
 */
const skillParams: { [type in SkillEffectType]?: readonly (Kind | undefined)[] } = {
  [SkillEffectType.APPLY_AURA]: ["buff"],
  [SkillEffectType.MOD_BUFF_TIME]: ["buff"],
  [SkillEffectType.MOD_SKILL_CD]: ["skill"],
  [SkillEffectType.SUMMON]: ["summon"],
  [SkillEffectType.MOD_ATTR_BY_DEBUFF]: ["stat", "statMod"],
};

/**
 * Read by place like `skillParams`. An `undefined` in front skips `param1` and still has `param2`
 * checked.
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
 * These types are reported unless their `period` is above 0.
 */
const periodicTypes: ReadonlySet<number> = new Set([
  ...dealingTypes,
  BuffEffectType.PERIODIC_TRIGGER_SKILL,
  BuffEffectType.PERIODIC_TRIGGER_SKILL_BY_HPPERC,
]);

/** Effects that cast the skill `param1` again and again. */
const castingTypes: ReadonlySet<number> = new Set([
  BuffEffectType.TRIGGER_SKILL,
  BuffEffectType.PERIODIC_TRIGGER_SKILL,
  BuffEffectType.PERIODIC_TRIGGER_SKILL_BY_HPPERC,
]);

/** Tags and effects have a bit each in masks of 32. */
const MASK_BITS = 32;

/** Finds what a fight could not use. Each message begins with table and id. */
export const checkRows = (rows: BattleRows): string[] => new RowCheck(rows).run();

/**
 * Made for a single run: the faults pile up in the instance, and a second run would add them
 * again.
 */
class RowCheck {
  private readonly faults: string[] = [];
  /**
   * Gathered before the first check, so a row may refer to one that stands further down.
   */
  private readonly ids: Record<Table, ReadonlySet<number>>;
  private readonly rows: Required<BattleRows>;

  constructor({ skill = [], skilleffect = [], buff = [], buffEffect = [] }: BattleRows) {
    this.rows = { skill, skilleffect, buff, buffEffect };
    const idsOf = (rows: readonly { id: number }[]) => new Set(rows.map(({ id }) => id));
    this.ids = {
      skill: idsOf(skill),
      skilleffect: idsOf(skilleffect),
      buff: idsOf(buff),
      buffEffect: idsOf(buffEffect),
    };
  }

  run(): string[] {
    this.checkSkills();
    this.checkSkillEffects();
    this.checkBuffs();
    this.checkBuffEffects();
    // Skills and their effects share one set of tags. The added row puts "NormalAttack" in first,
    // which leaves room for 31 others. Tags of buffs are counted apart.
    this.checkTags("skill", [{ id: 0, tags: ["NormalAttack"] }, ...this.rows.skill, ...this.rows.skilleffect]);
    this.checkTags("buff", this.rows.buff);
    return this.faults;
  }

  /**
   * Notes the fault and returns, so one row can give several messages.
   */
  private check(isRight: boolean, table: Table, id: number, fault: string) {
    if (!isRight) this.faults.push(`${table} ${id}: ${fault}`);
  }

  private checkSkills() {
    const { skill, skilleffect } = this.rows;
    // Holds the owners named by effects, whether or not such a skill has a row.
    const withEffects = new Set(skilleffect.map(({ skillID }) => skillID));
    for (const { id, skillType = 0, autoEvent = 0, costType = 0, gcd = 0, gcdCategory = 0, ...row } of skill) {
      const { targetRangeMax = [], linkSkill = 0, hatredModType = 0 } = row;
      const check = (isRight: boolean, fault: string) => this.check(isRight, "skill", id, fault);
      check(isSkillID(id), "skills have ids below 1000000");
      check(withEffects.has(id), "it has no effects and can't be cast");
      check(skillType in SkillTypeEm, `there is no skillType ${skillType}`);
      check(autoEvent in AutoSkillEventType, `there is no autoEvent ${autoEvent}`);
      check(costType in PowerType, `there is no costType ${costType}`);
      check(hatredModType in HatredModType, `there is no hatredModType ${hatredModType}`);
      // A `gcdCategory` of 0 means none here, so it is a fault only together with a `gcd`.
      check(gcd === 0 || gcdCategory !== 0, "gcd without a gcdCategory stops all skills without one");
      // Leaving the range out is fine, but a list of one, two, three or more than four numbers is
      // not.
      check([0, 4].includes(targetRangeMax.length), "targetRangeMax takes four numbers");
      check(linkSkill === 0 || this.ids.skill.has(linkSkill), `linkSkill ${linkSkill} has no row`);
    }
  }

  private checkSkillEffects() {
    this.checkPlaces("skilleffect", this.rows.skilleffect, ({ skillID }) => skillID);
    for (const row of this.rows.skilleffect) {
      const { id, type = 0, target = 0, targetOrder = 0, targetOrder2 = 0 } = row;
      const check = (isRight: boolean, fault: string) => this.check(isRight, "skilleffect", id, fault);
      // An unknown type has no entry in `skillParams`, so this adds nothing and only the next
      // check reports it.
      this.checkParams("skilleffect", row, skillParams[type as SkillEffectType]);
      check(type in SkillEffectType, `there is no type ${type}`);
      check(target in SkillEffectTarget, `there is no target ${target}`);
      const areOrders = targetOrder in SkillEffectTargetOrder && targetOrder2 in SkillEffectTargetOrder;
      check(areOrders, `there is no order ${targetOrder}, ${targetOrder2}`);
    }
  }

  private checkBuffs() {
    const { HEALTH_PCT_LT } = TriggerEventFlag;
    for (const { id, triggerFlag = 0, triggerChance = [], triggerSkillID = [] } of this.rows.buff) {
      const check = (isRight: boolean, fault: string) => this.check(isRight, "buff", id, fault);
      check(triggerFlag === 0 || triggerChance.length > 0, "triggerFlag without a triggerChance does nothing");
      // The bit may be missing or be the whole flag. Joined with any other bit, the flag is
      // neither equal to it nor free of it.
      const isAlone = triggerFlag === HEALTH_PCT_LT || (triggerFlag & HEALTH_PCT_LT) === 0;
      check(isAlone, "a share of health can't be waited for together with other events");
      for (const cause of triggerSkillID) {
        // The cause may be the id of a skill or of a buff, so one match in either table is enough.
        check(this.ids.skill.has(cause) || this.ids.buff.has(cause), `triggerSkillID ${cause} has no row`);
      }
    }
  }

  private checkBuffEffects() {
    // A passive skill with a period hits for the rest of the fight. Many of them at once would bring it to a halt.
    const isEndless = ({ isPassive, hitPeriod = 0 }: Cells<"skill">) => isPassive && hitPeriod > 0;
    // Collected once, before the loop that looks up `param1` in it.
    const endless = new Set(this.rows.skill.filter(isEndless).map(({ id }) => id));

    this.checkPlaces("buffEffect", this.rows.buffEffect, ({ buffID }) => buffID);
    for (const row of this.rows.buffEffect) {
      const { id, buffID = 0, buffType = 0, auraType = 0, period = 0, param1 = 0 } = row;
      const check = (isRight: boolean, fault: string) => this.check(isRight, "buffEffect", id, fault);
      this.checkParams("buffEffect", row, buffParams[buffType as BuffEffectType]);
      check(buffType in BuffEffectType, `there is no buffType ${buffType}`);
      check(auraType in AuraType, `there is no auraType ${auraType}`);
      check(period > 0 || !periodicTypes.has(buffType), "it needs a period");
      // `param1` names a skill only for the casting types. For others the same number may be a
      // stat or a buff, so the type has to be asked too.
      const pilesUp = castingTypes.has(buffType) && endless.has(param1);
      check(!pilesUp, `skill ${param1} hits without end and can't be cast again and again`);
      // A dealing effect on a buff whose id is outside the range of buffs needs a skill with the
      // same id: buff 5 needs skill 5. A `buffID` of 0 means that none was given, and nothing is
      // asked.
      const needsSkill = dealingTypes.has(buffType) && buffID !== 0 && !isBuffID(buffID);
      const isDealt = !needsSkill || this.ids.skill.has(buffID);
      check(isDealt, `what buff ${buffID} deals counts as a skill's, and there is no skill ${buffID}`);
    }
  }

  /**
   * A parameter that is left out is checked as 0, so a stat effect without `param1` is reported as
   * "param1 is 0, which is no stat". Without `kinds` the loop doesn't run.
   */
  private checkParams(table: Table, { id, param1 = 0, param2 = 0 }: Effect, kinds: readonly (Kind | undefined)[] = []) {
    for (const [i, kind] of kinds.entries()) {
      // Every place after the first reads `param2`, so a list of kinds can hold two entries at
      // most.
      const value = i === 0 ? param1 : param2;
      if (kind) this.check(this.isKind(kind, value), table, id, `param${i + 1} is ${value}, which is no ${kind}`);
    }
  }

  private isKind(kind: Kind, value: number): boolean {
    if (kind === "stat") return value >= StatType.FIRST && value <= StatType.LAST;
    // `Num` is a key of the enum itself, so `in` alone would let it through. The same goes for the
    // motions below.
    if (kind === "statMod") return value in StatModType && value < StatModType.Num;
    if (kind === "motion") return value in MotionType && value < MotionType.Num;
    if (kind === "subType") return value >= 1 && value <= kMotionSubTypeNumMax;
    if (kind === "summon") return value === 0 || value === 1;
    // The kinds that are left are names of tables, and the value has to be the id of a row there.
    return this.ids[kind].has(value);
  }

  /** Fights find an effect by its place among those of its skill or buff. */
  private checkPlaces<E extends Effect>(
    table: Table,
    effects: readonly E[],
    ownerOf: (effect: E) => number | undefined,
  ) {
    // Counts the effects met so far for each owner. Rows of different owners may be mixed, but
    // those of one owner have to stand in the order of their index.
    const counts = new Map<number, number>();
    for (const effect of effects) {
      const { id, index = 0 } = effect;
      const owner = ownerOf(effect);
      // Without an owner there is no place to compare with. This also covers an id of 0.
      if (!owner) continue;
      const place = counts.get(owner) ?? 0;
      // The count goes on even if the row is wrong, so one bad index doesn't make the following
      // rows wrong as well.
      counts.set(owner, place + 1);
      // Skill 1 has its effects from 10000 on, so an effect 20000 that names skill 1 is reported.
      const isNumbered = ownerOfEffect(id) === owner;
      this.check(isNumbered, table, id, `it belongs to ${owner} and must have an id from ${owner * 10000} on`);
      // Places start at 0. The second effect of a skill with index 5 fails against place 1, and a
      // 33rd with index 32 is in its place but has no bit left.
      const isInPlace = index === place && index < MASK_BITS;
      this.check(isInPlace, table, id, `index is ${index}, but it is effect ${place} of ${owner}`);
    }
  }

  /** Names the rows whose tags find no room any more. */
  private checkTags(table: Table, rows: readonly { id: number; tags?: string[] }[]) {
    const known = new Set<string>();
    for (const { id, tags = [] } of rows) {
      for (const tag of tags) {
        // A tag needs its bit only once, however many rows carry it.
        if (known.has(tag)) continue;
        known.add(tag);
        // The tag is already in the set here: the 32nd passes, and from the 33rd on each new tag
        // is reported at the first row that carries it.
        this.check(known.size <= MASK_BITS, table, id, `tag ${tag} is one too many`);
      }
    }
  }
}
