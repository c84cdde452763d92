import { StatType } from "../../config/StatType.ts";
import type { BattleField } from "../BattleField.ts";
import { BattleCamp, BattleNeutral, GroupPosType, UnitType } from "../battleTypes.ts";
import type { Unit } from "../unit/Unit.ts";
import type { StatFactors, UnitInitData } from "../unit/UnitInitData.ts";

/** Values by the names of stats. */
export type Stats = { [stat in keyof typeof StatType]?: number };

interface Fighter extends Partial<UnitInitData> {
  stats?: Stats;
  /** Normal skills of level 1. */
  knows?: readonly number[];
}

/** Adds a unit. Unless told otherwise it has 1000 health and nothing else. */
export function addFighter(field: BattleField, { stats = {}, knows = [], ...data }: Fighter = {}): Unit {
  const propertys: StatFactors = { [StatType.HEALTH_MAX]: [1000] };
  for (const [name, value] of Object.entries(stats) as [keyof typeof StatType, number][])
    propertys[StatType[name]] = [value];
  return field.addUnit({
    type: UnitType.Creature,
    neutral: BattleNeutral.UNneutral,
    camp: BattleCamp.Hero,
    pos: GroupPosType.Front,
    vocation: 0,
    tid: 0,
    width: 100,
    height: 100,
    propertys,
    skills: { normalSkillDatas: knows.map((id) => ({ id, level: 1, interval: 0 })) },
    ...data,
  });
}

/** The side that fights the heroes. */
export const MONSTERS = 2;

export const addMonster = (field: BattleField, fighter: Fighter = {}) =>
  addFighter(field, { camp: MONSTERS, ...fighter });
