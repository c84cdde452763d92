/*
 * Declares the columns of the pet, horse and wing tables, each built by `table` from the column
 * kinds in the schema. Tables about the same companion are linked by plain numbers, so nothing
 * here checks that a number has a row. Each export name becomes the key of its table when index.ts
 * spreads this module, so renaming a constant renames the table.
 */
import { flag, int, items, list, num, randomStats, statRanges, stats, table, text } from "../schema.ts";

export const pet = table({
  id: int,
  name: text,
  skin: int,
  scale: num,
  width: num,
  height: num,
  speed: num,
  natkSkillID: int,
  skills: list(int),
  skillOpen: int,
  btId: int,
  sightArea: list(num),
  pursueSightX: num,
  pursueSightY: num,
  /** [least, most] of the factors that a new pet rolls, one pair per stat. */
  LevelRatio: list(list(num)),
  ChangeRatio: list(list(num)),
});
/**
 * `levelRatio` is a flat list here, while the pet's `LevelRatio` is a list of pairs. The keys
 * differ in case too, so one cannot be read in place of the other.
 */
export const petLevel = table({ id: int, exp: int, levelRatio: list(num), changRatio: list(num), att: stats(4) });

export const horse = table({
  id: int,
  name: text,
  isSkin: flag,
  quality: int,
  icon: text,
  pic: text,
  res: text,
  backHorseName: text,
  frontHorseName: text,
  skill: int,
  timeLimit: int,
  activeCost: items(2),
  att: stats(3),
});
export const horseLevel = table({ id: int, rank: int, star: int, horseNum: int, cost: items(2), att: stats(3) });
export const horseTalent = table({ id: int, vocation: int, index: int, cost: items(2), att: stats(2) });
export const horseTalentLevel = table({ id: int, horseNum: int });

export const wing = table({
  id: int,
  res: text,
  backWingName: text,
  frontWingName: text,
  compose: int,
  refineCost: items(2),
  composeCost: items(2),
  att: statRanges(3),
});
/**
 * Three groups of stats stand side by side. Only `randomAtt` is built with `randomStats`; the
 * other two are plain `stats`.
 */
export const wingCore = table({
  id: int,
  pos: int,
  composeCost: items(2),
  baseAtt: stats(2),
  specAtt: stats(2),
  randomAtt: randomStats(4),
});
export const wingCoordinator = table({
  id: int,
  QualityLimit: int,
  specAttNumLimit: int,
  skill: int,
  att: stats(3),
});
export const wingGem = table({
  id: int,
  type: int,
  name: text,
  levelInit: int,
  levelMax: int,
  decomposeReturn: items(2),
  att: statRanges(2),
});
export const wingGemCompose = table({ id: int, quality: int, cost: items(3) });
/**
 * The gem and its level are columns of their own, so a row can be matched on both without working
 * anything out of `id`.
 */
export const wingGemLevelupCost = table({ id: int, gemid: int, level: int, cost: items(2) });
