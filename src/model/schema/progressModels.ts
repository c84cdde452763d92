/*
 * Declares what is stored of chapters, training, shops, daily counters and gacha results. Much of
 * it is maps, often two deep, that start empty and are filled during play. homeModels.ts and
 * playerModels.ts import ClassGachaResultModelInfo from here, so importing either of them in
 * return would close a cycle in which `record` could meet a model that isn't defined yet.
 */
import { ClassItemSpec } from "../../config/DBC.ts";
import { ClassArtifactsSpec } from "../artifacts/ClassArtifactsSpec.ts";
import { BossComp } from "../chapters/BossComp.ts";
import { InstanceComp } from "../chapters/InstanceComp.ts";
import { StoryInstanceComp } from "../chapters/StoryInstanceComp.ts";
import { ChapterInfo, MonsterDieInfo, SpecialWeaponInfo } from "../chapters/storyRecords.ts";
import { TrainingComp } from "../chapters/TrainingComp.ts";
import { DayResetComp } from "../days/DayResetComp.ts";
import { ClassGachaResult } from "../item/ClassGachaResult.ts";
import { BlackMarketComp, BlackMarketGoods } from "../shop/BlackMarketComp.ts";
import { MoneyTreeComp } from "../shop/MoneyTreeComp.ts";
import { ShopComp } from "../shop/ShopComp.ts";
import { VIPComp } from "../shop/VIPComp.ts";
import { ArenaComp } from "../social/ArenaComp.ts";
import { TIME_DAY, TIME_LONGEST_DAY } from "../util/TimeUtil.ts";
import { declare, flag, list, map, moment, num, record } from "./declare.ts";

export const ArenaCompModelInfo = declare(ArenaComp, {});

/**
 * The allowance has to cover the longest wait for a reset. With a smaller one, setMomentsRight
 * would replace a correct `resetTime` with the current time.
 */
export const DayResetCompModelInfo = declare(DayResetComp, {
  values: map(num()),
  dicts: map(map(num())),
  resetTime: moment(TIME_LONGEST_DAY),
});

/**
 * A week's reset can lie 7 days ahead and a month's 31, and each allowance is one day longer. A
 * month's reset 31 days ahead stays, while one 40 days ahead becomes now.
 */
export const ShopCompModelInfo = declare(ShopComp, {
  dayLimitSpecs: map(map(num())),
  dayResetTime: moment(TIME_LONGEST_DAY),
  weekLimitSpecs: map(map(num())),
  weekResetTime: moment(8 * TIME_DAY),
  monthLimitSpecs: map(map(num())),
  monthResetTime: moment(32 * TIME_DAY),
  buy: map(map(num())),
});

export const ClassItemSpecModelInfo = declare(ClassItemSpec, {
  cid: num(),
  count: num(),
});

export const ClassGachaResultModelInfo = declare(ClassGachaResult, {
  items: list(record(ClassItemSpecModelInfo)),
  itemsTemp: list(record(ClassItemSpecModelInfo)),
});

/**
 * Both numbers are 0 when no chapter is in progress. The record itself is never left out: a
 * missing one is created, and null would be logged as a mismatch.
 */
export const ChapterInfoModelInfo = declare(ChapterInfo, {
  difficult: num(),
  chapterId: num(),
});

export const MonsterDieInfoModelInfo = declare(MonsterDieInfo, {
  monsterId: num(),
  seedGroupId: num(),
});

/**
 * `level` starts at 0 here but at 1 in ArtifactsModelInfo. Each has to match its own class.
 */
export const ClassArtifactsSpecModelInfo = declare(ClassArtifactsSpec, {
  cid: num(),
  star: num(),
  level: num(),
});

export const SpecialWeaponInfoModelInfo = declare(SpecialWeaponInfo, {
  cid: num(),
  durability: num(),
});

/**
 * Normal and hard progress lie in separate maps, such as `star` and `starHard`. In
 * `starPos.101.2`, 101 is a key of the map and 2 an index in its list of flags. Such a list must
 * have no gaps, since JSON writes a gap as null and a flag can't be null. `leftTime` is a plain
 * number that setMomentsRight doesn't touch.
 */
export const StoryInstanceCompModelInfo = declare(StoryInstanceComp, {
  star: map(num()),
  starHard: map(num()),
  fightTimes: map(num()),
  fightHardTimes: map(num()),
  cost: map(num()),
  costHard: map(num()),
  starPos: map(list(flag())),
  starHardPos: map(list(flag())),
  tempGachaResult: record(ClassGachaResultModelInfo),
  pickupTemp: map(num()),
  instanceId: num(),
  instanceIdPassed: map(flag()),
  instanceCurrency: map(map(num())),
  instanceTreasure: map(map(num())),
  instanceAltar: map(map(num())),
  currencyCount: map(num()),
  currencyCountHard: map(num()),
  treasureCount: map(num()),
  treasureCountHard: map(num()),
  chapterInfoOver: record(ChapterInfoModelInfo),
  chapterInfo: record(ChapterInfoModelInfo),
  diedMonster: list(record(MonsterDieInfoModelInfo)),
  legacyIds: list(num()),
  herosHp: map(num()),
  herosPower: map(num()),
  killSpMonstersNum: num(),
  currentDropItems: list(record(ClassItemSpecModelInfo)),
  currentDropArtifacts: list(record(ClassArtifactsSpecModelInfo)),
  specialWeaponInfos: map(record(SpecialWeaponInfoModelInfo)),
  scores: map(num()),
  pickSpecialSceneIds: map(flag()),
  leftTime: num(),
  curHandleHeroUID: num(),
  relicAltarIDs: map(num()),
  teleportAltarIDs: map(num()),
  destroyedTrap: map(flag()),
  groupFirstDrop: map(map(flag())),
  rewardBoxFirstDrop: map(map(flag())),
  triggerFirstDrop: map(map(flag())),
  trigger: map(flag()),
  dailyStage: map(num()),
  dailyStageHard: map(num()),
  dailyStageToday: map(num()),
  dailyStageHardToday: map(num()),
});

export const BossCompModelInfo = declare(BossComp, {
  forestTime: moment(),
});

/**
 * A start can't lie ahead of the clock, so `startTime` has no allowance: a later one is set to
 * now.
 */
export const TrainingCompModelInfo = declare(TrainingComp, {
  mapUnlocked: map(flag()),
  mapTraining: num(),
  startTime: moment(),
});

export const VIPCompModelInfo = declare(VIPComp, {
  level: num(),
  exp: num(),
});

export const BlackMarketGoodsModelInfo = declare(BlackMarketGoods, {
  cid: num(),
  purchased: flag(),
});

/**
 * An element that is no object ends the typing of `goods` there, and the map is logged as a whole.
 * A wrong field within one of the goods is logged by that record alone.
 */
export const BlackMarketCompModelInfo = declare(BlackMarketComp, {
  goods: map(list(record(BlackMarketGoodsModelInfo))),
});

/**
 * Unlike a start, the next free time may lie up to a day ahead and is still kept.
 */
export const MoneyTreeCompModelInfo = declare(MoneyTreeComp, {
  nextFreeTime: moment(TIME_DAY),
});

/**
 * A missing field becomes an empty outer map only. Code that writes under a new first key has to
 * create the inner map itself.
 */
export const InstanceCompModelInfo = declare(InstanceComp, {
  buyRecords: map(map(num())),
  exchangeRecords: map(map(num())),
});
