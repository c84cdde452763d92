/*
 * Declares the columns of the artifact tables as plain data, from which the row types and the
 * tuple lists of `DBC` are derived. Single columns keep their name, while `items` and `stats`
 * spread over numbered columns and are gathered under the declared name when `DBC` first reads a
 * row. The names here must therefore match the header of the data file.
 */
import { int, items, list, num, stats, table, text } from "../schema.ts";

export const artifacts = table({
  id: int,
  name: text,
  vocation: int,
  equalOrder: int,
  quality: int,
  Type: int,
  initStar: int,
  maxStar: int,
  miniLevel: int,
  maxLevel: int,
  maxLevelup: int,
  vocationSex: int,
  heroLevel: int,
  skill: list(int),
  skillAttType: int,
  skillAttFactor: int,
  desc: text,
  icon: text,
  suitId: int,
  slotSkin: list(text),
  slot: list(text),
  natkSkillIDs: list(int),
  mainSkillID: list(int),
  markSkillID: int,
  costNum: int,
  effSkilID: list(int),
  coSkill: list(int),
});

/**
 * A set whose first cell is 0 is left out of its list without ending it: with costType2 at 0,
 * `cost` holds sets 1 and 3, so a place in the list isn't the set's number.
 */
export const artifactsLevelup = table({
  id: int,
  heroLevel: int,
  quality: int,
  skillAtk: num,
  skillHp: num,
  cost: items(3),
  decomposeReturn: items(2),
  att: stats(3),
});

/** Rows of a star: order x 100 + star, 10000 more for artifacts of every vocation. Rows of an order: order x 100000. */
export const artifactsAddStar = table({
  id: int,
  reqLevel: int,
  costSameIdNum: int,
  costSameIdStar: int,
  costSameVocationStar: items(2),
  costAnyTypeNum: int,
  costAnyTypeStar: int,
  cost: items(3),
  att: stats(3),
});

export const artifactsInjectCost = table({ id: int, item: int });

/** Growth of an artifact slot; `att1` to `att9` belong to the vocations 1 to 9. */
export const artifactsInjectLevel = table({
  id: int,
  exp: int,
  attPct: int,
  att1: stats(2),
  att2: stats(2),
  att3: stats(2),
  att4: stats(2),
  att5: stats(2),
  att6: stats(2),
  att7: stats(2),
  att8: stats(2),
  att9: stats(2),
});

/**
 * `att` and `specAtt` stay apart because the declared name is the prefix: attType1 goes to the
 * one, specAttType1 to the other.
 */
export const artifactsParts = table({
  id: int,
  name: text,
  icon: text,
  cost: items(3),
  att: stats(3),
  specAtt: stats(2),
});
export const artifactsPartsLevelup = table({ id: int, heroLevel: int, cost: items(3), att: stats(3) });
export const artifactsPartsAddStar = table({ id: int, reqLevel: int, cost: items(3), att: stats(3) });

export const heroArtifactsRank = table({ id: int, cost: items(3) });
export const heroArtifactsLevelBonus = table({ id: int, level: int, att: stats(3) });
export const heroArtifactsStarBonus = table({ id: int, star: int, att: stats(3) });
