/*
 * Decides whether a player may enter a story chapter, and holds the state of the run in progress
 * beside the records that outlast it. A `chapterId` in `chapterInfo` marks a run. During it
 * `updateTempGacha` gathers what was gained, `costTempGacha` pays out of that, and `isWin` judges
 * the maps passed and the monsters killed. `clearTempData` keeps a copy of the chapter in
 * `chapterInfoOver` and resets the run's fields, but leaves stars, counts and altar states alone.
 */
import { assert } from "../../common/assert.ts";
import type { ClassItemSpec } from "../../config/DBC.ts";
import { DBC } from "../../config/DBC.ts";
import type { ItemSpec } from "../../config/schema.ts";
import type { ClassArtifactsSpec } from "../artifacts/ClassArtifactsSpec.ts";
import { DayResetDictType } from "../days/dayResetTypes.ts";
import { ClassGachaResult } from "../item/ClassGachaResult.ts";
import { mergeItemSpecs } from "../item/ItemSetUtil.ts";
import { usageConsumption } from "../item/usageConsumption.ts";
import { getRootPlayer } from "../player/rootPlayer.ts";
import { addTo } from "../util/addTo.ts";
import type { Check } from "../util/Check.ts";
import { allowed, refused } from "../util/Check.ts";
import type { MonsterDieInfo, SpecialWeaponInfo } from "./storyRecords.ts";
import { ChapterInfo } from "./storyRecords.ts";
import { ChapterWinType, LevelDifficulty, StageType } from "./storyTypes.ts";

/** "2:5" is the second kind of daily stage. */
export const dailyStageKind = (subType: string): number => Number(subType.split(":")[0]);

/**
 * The player's way through the story chapters.
 *
 * Maps are keyed by chapter; those that begin with "instance", "currency" or "treasure" by the map inside the chapter.
 * Points of a map have the key mapIndex << 16 | id.
 */
export class StoryInstanceComp {
  /**
   * Stars earned by chapter. A chapter with none here keeps those that name it as `prevID` closed.
   * The fields with `Hard` in their name hold the same for the hard difficulty.
   */
  star: Record<number, number> = {};
  starHard: Record<number, number> = {};
  fightTimes: Record<number, number> = {};
  fightHardTimes: Record<number, number> = {};
  /** Set while entering is free. */
  cost: Record<number, number> = {};
  costHard: Record<number, number> = {};
  /** Which of a chapter's three stars were earned. */
  starPos: Record<number, boolean[]> = {};
  starHardPos: Record<number, boolean[]> = {};
  /** Rewards of the run so far. Its `itemsTemp` can pay inside the run. */
  tempGachaResult = new ClassGachaResult();
  pickupTemp: Record<number, number> = {};
  instanceId = 0;
  /**
   * `isWin` looks up the chapter's `stroyIds` here when all monsters must be killed.
   */
  instanceIdPassed: Record<number, boolean> = {};
  /** What was taken or opened, by map and point. */
  instanceCurrency: Record<number, Record<number, number>> = {};
  instanceTreasure: Record<number, Record<number, number>> = {};
  instanceAltar: Record<number, Record<number, number>> = {};
  currencyCount: Record<number, number> = {};
  currencyCountHard: Record<number, number> = {};
  treasureCount: Record<number, number> = {};
  treasureCountHard: Record<number, number> = {};
  /** The chapter of the last run, after that has ended. */
  chapterInfoOver = new ChapterInfo();
  /**
   * Without a `chapterId` in it no run is in progress.
   */
  chapterInfo = new ChapterInfo();
  diedMonster: MonsterDieInfo[] = [];
  legacyIds: number[] = [];
  herosHp: Record<number, number> = {};
  herosPower: Record<number, number> = {};
  /** Kills of the monster that the chapter names. */
  killSpMonstersNum = 0;
  currentDropItems: ClassItemSpec[] = [];
  currentDropArtifacts: ClassArtifactsSpec[] = [];
  specialWeaponInfos: Record<number, SpecialWeaponInfo> = {};
  scores: Record<number, number> = {};
  pickSpecialSceneIds: Record<number, boolean> = {};
  leftTime = 0;
  curHandleHeroUID = 0;
  /** `RelicAltarState` of each. */
  relicAltarIDs: Record<number, number> = {};
  /** `TeleportAltarState` by chapter x 1000 + (difficulty + 1) x 100 + number of the altar from 1. */
  teleportAltarIDs: Record<number, number> = {};
  destroyedTrap: Record<number, boolean> = {};
  groupFirstDrop: Record<number, Record<number, boolean>> = {};
  rewardBoxFirstDrop: Record<number, Record<number, boolean>> = {};
  triggerFirstDrop: Record<number, Record<number, boolean>> = {};
  trigger: Record<number, boolean> = {};
  /**
   * Runs by chapter. `dayReset` empties the two `Today` maps and leaves this one and
   * `dailyStageHard` as they are.
   */
  dailyStage: Record<number, number> = {};
  dailyStageHard: Record<number, number> = {};
  dailyStageToday: Record<number, number> = {};
  dailyStageHardToday: Record<number, number> = {};

  getCfg(difficulty: LevelDifficulty, cid: number) {
    const isEasy = difficulty === LevelDifficulty.Easy;
    return isEasy ? DBC.storyInstanceEasyChapter.get(cid) : DBC.storyInstanceHardChapter.get(cid);
  }

  getStar(difficulty: LevelDifficulty, cid: number): number {
    return (difficulty === LevelDifficulty.Easy ? this.star : this.starHard)[cid] ?? 0;
  }

  getCost(difficulty: LevelDifficulty, cid: number): ItemSpec[] {
    return this.getCfg(difficulty, cid)?.cost ?? [];
  }

  canFight(difficulty: LevelDifficulty, cid: number): Check {
    const player = getRootPlayer(this);
    const cfg = this.getCfg(difficulty, cid);
    if (!cfg) return refused("invalid_cfg");
    // A `prevID` of 0 means that no chapter comes before. Otherwise that one needs at least one
    // star in the same difficulty.
    if (cfg.prevID > 0 && !this.getStar(difficulty, cfg.prevID)) return refused("prev_limit");
    const heroes = player.hero.checkHeroReqWithError(cfg.heroNum, cfg.heroLevel);
    if (!heroes[0]) return heroes;
    // The code carries two numbers, first the player's score and then the one needed.
    if (cfg.totalFight > player.fightScore) return refused(`totalFight${player.fightScore} ${cfg.totalFight}`);
    if (cfg.type === StageType.daily && this.getDailyStageLeft(difficulty, cfg.subType) <= 0)
      return refused("times_max");
    return this.needCost(difficulty, cid) ? player.item.checkCost(cfg.cost) : allowed;
  }

  needCost(difficulty: LevelDifficulty, cid: number): boolean {
    const cfg = assert(this.getCfg(difficulty, cid), "invalid_cfg");
    // A daily stage always has its cost. Any other chapter is free while its entry in the map of
    // its difficulty is set to something other than 0.
    return cfg.type === StageType.daily || !(difficulty === LevelDifficulty.Easy ? this.cost : this.costHard)[cid];
  }

  addDailyStage(difficulty: LevelDifficulty, cid: number) {
    const isEasy = difficulty === LevelDifficulty.Easy;
    // These counts go by chapter. The limit in `getDailyStageLeft` reads the player's own
    // `dayReset` by kind instead, so adding here does not use up an attempt.
    const counts = isEasy ? [this.dailyStage, this.dailyStageToday] : [this.dailyStageHard, this.dailyStageHardToday];
    for (const count of counts) addTo(count, cid);
  }

  dayReset() {
    this.dailyStageToday = {};
    this.dailyStageHardToday = {};
  }

  /** Whether this is the chapter of the run in progress. */
  checkChapterInfo(difficulty: LevelDifficulty, cid: number): Check {
    const { difficult, chapterId } = this.chapterInfo;
    if (difficult === difficulty && chapterId === cid) return allowed;
    return refused(`difficulty:${difficulty}cid:${cid}difficulty:${difficult}chapterId:${chapterId}`);
  }

  updateTempGacha(gained?: ClassGachaResult) {
    if (!gained) return;
    const held = this.tempGachaResult;
    // Only `items` and `itemsTemp` are carried over; whatever else `gained` holds is not added.
    held.items = mergeItemSpecs([held.items, gained.items]);
    held.itemsTemp = mergeItemSpecs([held.itemsTemp, gained.itemsTemp]);
  }

  checkTempGacha(cost: ItemSpec): boolean {
    let needed = cost.count;
    // One `cid` may be spread over several entries: for a cost of 5 with 3 and 4 held, `needed`
    // falls to 2 and then to -2, which is enough. Without an entry of that `cid` the answer is
    // false, even for a count of 0.
    return this.tempGachaResult.itemsTemp.some(({ cid, count }) => cid === cost.cid && (needed -= count) <= 0);
  }

  /** Ask `checkTempGacha` first: what falls short is gone all the same. */
  costTempGacha(cost: ItemSpec): boolean {
    const { itemsTemp } = this.tempGachaResult;
    let needed = cost.count;
    // Runs backwards so that `splice` does not shift entries still to be visited.
    for (let i = itemsTemp.length - 1; i >= 0; i--) {
      const held = itemsTemp[i];
      if (held.cid !== cost.cid) continue;
      // For a cost of 5 with 3 and then 4 held, the 4 is removed, 1 is still needed, and the 3
      // becomes 2. An entry that matches exactly is removed and does not stay with a count of 0.
      if (held.count > needed) {
        held.count -= needed;
        return true;
      }
      itemsTemp.splice(i, 1);
      needed -= held.count;
      if (needed <= 0) return true;
    }
    return false;
  }

  saveTempData() {
    // Outside a run the earlier copy stays, so clearing twice does not overwrite it with an empty
    // chapter.
    if (this.isInChapter()) this.chapterInfoOver = { ...this.chapterInfo };
  }

  /** Ends the run in progress. */
  clearTempData() {
    // Has to come first, while `chapterInfo` still describes the run.
    this.saveTempData();
    this.tempGachaResult = new ClassGachaResult();
    this.pickupTemp = {};
    this.instanceId = 0;
    this.instanceIdPassed = {};
    this.chapterInfo = new ChapterInfo();
    this.diedMonster = [];
    this.legacyIds = [];
    this.herosHp = {};
    this.herosPower = {};
    this.killSpMonstersNum = 0;
    this.pickSpecialSceneIds = {};
    this.leftTime = 0;
    this.curHandleHeroUID = 0;
  }

  isWin(): boolean {
    const { difficult, chapterId } = this.chapterInfo;
    const cfg = chapterId ? this.getCfg(difficult, chapterId) : undefined;
    if (!cfg) return false;
    // The parameters are split by semicolon and belong to the entries of `storyWin` by position.
    const params = cfg.storyWinParam.split(";");
    return cfg.storyWin.every((type, i) => {
      if (type === ChapterWinType.KillAllMonster) return cfg.stroyIds.every((id) => this.instanceIdPassed[id]);
      // Types other than these two count as met, and all entries must be met to win.
      if (type !== ChapterWinType.KillAssignMonster) return true;
      // The second value after the comma split is the number of kills: "7,3" asks for 3. If it is
      // missing, 0 is asked and the condition holds at once.
      const [, kills = 0] = params[i]?.split(",") ?? [];
      return this.killSpMonstersNum >= Number(kills);
    });
  }

  /** `resurrectionTimes` counts this fight's revivals so far. The third value tells whether the next is free. */
  canResurrection(resurrectionTimes: number): [ok: boolean, code: string, isFree: boolean] {
    const { dayReset, item, vip } = getRootPlayer(this);
    const vipCfg = assert(vip.getCfg(), "invalid_vipCfg");
    // The limit for one fight goes before those of the day, so it also stops a revival that would
    // have been free.
    if (resurrectionTimes >= vipCfg.oneResurrectionTimes) return [false, "one_times_max", true];
    const used = dayReset.getDictValue(DayResetDictType.UsageConsumption, usageConsumption.Resurrection);
    if (used < vipCfg.freeResurrectionTimes) return [true, "", true];
    // Free revivals are used up before paid ones. With 1 free and 2 paid a day, `used` 0 is free,
    // 1 and 2 are paid, and 3 is refused.
    if (used >= vipCfg.freeResurrectionTimes + vipCfg.resurrectionTimes) return [false, "times_max", false];
    return [...item.checkCost([this.getResurrectionCost(used)]), false];
  }

  /** What the next revival takes after `used` of today. */
  getResurrectionCost(used: number): ItemSpec {
    // The rows count revivals from 1, free ones included: with 1 free a day, the first paid
    // revival has `used` 1 and reads row 2.
    const { costType3, costNum3 } = assert(DBC.usageConsumption.get(used + 1), "invalid_costCfg");
    return { cid: costType3, count: costNum3 };
  }

  isInChapter(): boolean {
    return !!this.chapterInfo.chapterId;
  }

  private getDailyStageLeft(difficulty: LevelDifficulty, subType: string): number {
    const { dayReset, vip } = getRootPlayer(this);
    const vipCfg = assert(vip.getCfg(), "invalid_vipCfg");
    const isEasy = difficulty === LevelDifficulty.Easy;
    const kind = dailyStageKind(subType);
    // Kinds count from 1 and the list from 0, so "2:5" reads the entry at index 1. A kind without
    // an entry has a limit of 0, which makes `canFight` refuse.
    const limit = (isEasy ? vipCfg.dailyStageTimes : vipCfg.dailyStageHardTimes)[kind - 1] ?? 0;
    return limit - dayReset.getDictValue(isEasy ? DayResetDictType.DailyStage : DayResetDictType.DailyStageHard, kind);
  }
}
