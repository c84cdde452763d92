import type { StatType } from "../../config/StatType.ts";
import type { BattleNeutral, GroupPosType, UnitType } from "../battleTypes.ts";

export interface SkillDataEntry {
  id: number;
  /** From 1. */
  level: number;
  /** Steps of the normal attack: milliseconds of the step's animation, filled in once the skeleton is known. */
  interval: number;
}

export interface UnitSkillData {
  /** The combo of normal attacks, in order. */
  natkSkillDatas?: SkillDataEntry[];
  normalSkillDatas?: SkillDataEntry[];
  ultimateSkillDatas?: SkillDataEntry[];
  resonanceSkillDatas?: SkillDataEntry[];
  /** From vocation and equipment. */
  effSkillDatas?: SkillDataEntry[];
}

/** Values of a stat by `StatModType`; a shorter list leaves the other slots alone. */
export type StatFactors = Partial<Record<StatType, readonly number[]>>;

/** What a unit is made from. */
export interface UnitInitData {
  type: UnitType;
  neutral: BattleNeutral;
  /** `BattleCamp.Hero` is the player's side. */
  camp: number;
  pos: GroupPosType;
  /** Vocation id of a hero, 0 for all others. */
  vocation: number;
  /** Number of the creator's request, given back as it came. */
  tid: number;
  propertys?: StatFactors;
  skills: UnitSkillData;
  width: number;
  height: number;
  /** Id of a trap. */
  cid?: number;
  /** Hatred that another unit begins with when it first hates this one. */
  initHatred?: number;
  /** Factor of all hatred that this unit comes to feel. */
  initHatredFix?: number;
}
