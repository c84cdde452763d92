/*
 * Declares the tables for items, equipment and loot. What a thing is stands apart from what it
 * costs to make or improve, so `item` and `equip` have no cost columns and the compose, identify
 * and level tables do. `equipIdentify` packs two numbers into its id: hero level 30 with quality 4
 * is row 30004, which stays unambiguous only while quality is below 1000.
 */
import { flag, gachas, int, items, list, num, statRanges, stats, table, text } from "../schema.ts";

export const item = table({
  id: int,
  name: text,
  type: int,
  quality: int,
  icon: text,
  useType: int,
  useParam: num,
  description: text,
  access: list(int),
  sellPrice: int,
  stack: int,
  timeLimit: int,
  vocation: int,
});

/** `lootShows` holds "item;star;level;count". */
export const itemBox = table({ id: int, lootIds: list(int), lootShows: list(text) });
/**
 * One output for up to four kinds of cost, as the numbers given to `items` differ.
 */
export const itemCompose = table({ id: int, output: items(1), cost: items(4) });

export const quality = table({
  id: int,
  fontColor: text,
  qualityId: int,
  itemPillarEff: text,
  scale: num,
  itemEff: text,
});

export const equip = table({
  id: int,
  name: text,
  icon: text,
  pos: int,
  quality: int,
  heroLevel: int,
  vocation: int,
  entryProb: int,
  entryCompId: int,
  smeltPoint: int,
  equip_skills: list(int),
  highSuffix: text,
  commonSuffix: text,
  slot: list(text),
  slotSkin: list(text),
  lightSlot: list(text),
  lightSlotSkin: list(text),
  baseAtt: statRanges(3),
});

export const equipEntry = table({ id: int, isHigh: flag, name: text, skill: int });
/**
 * Chances stand in lists of their own beside the counts and ids, unlike the [id, weight] pairs of
 * the altar draws in world.ts.
 */
export const equipEntryComp = table({
  id: int,
  entryCount: list(int),
  entryCountChance: list(int),
  entryIds: list(int),
  entryIdsChance: list(int),
  entryRatio: list(num),
  entryForce: list(num),
});
/** Rows are found by hero level x 1000 + quality. */
export const equipIdentify = table({ id: int, cost: items(2) });
export const equipCompose = table({ id: int, prevEquip: int, cost: items(3) });
export const equipGainWay = table({ id: int, gainWayDesc: list(text) });
export const gemstone = table({ id: int, name: text, equipLevel: int, att: stats(2) });

export const heroEquipLevel = table({ id: int, heroLevel: int, cost: items(3), att: stats(3) });
export const heroEquipAddStar = table({ id: int, cost: items(3), att: stats(3) });
/**
 * Position and level are separate columns here, so a row is described by both, while
 * `heroEquipLevel` has no position.
 */
export const heroEquipLevelExAtt = table({ id: int, pos: int, level: int, att: stats(2) });

/** Each group is drawn on its own chance. */
export const loot = table({ id: int, entry: gachas(6) });
/** `paramB` is how many come. Rows of type 2 are drawn by weight, one for each time. */
export const lootGroup = table({ id: int, group: int, type: int, cid: int, paramB: int, weight: int });
