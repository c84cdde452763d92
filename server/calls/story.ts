import { DBC } from "../../src/config/DBC.ts";
import type { ItemSpec } from "../../src/config/schema.ts";
import type { ClassGachaResult } from "../../src/model/item/ClassGachaResult.ts";
import { usageConsumption } from "../../src/model/item/usageConsumption.ts";
import { DayResetDictType } from "../../src/model/player/dayResetTypes.ts";
import type { Player } from "../../src/model/player/Player.ts";
import { GuideFinishType } from "../../src/model/player/questTypes.ts";
import { dailyStageKind } from "../../src/model/player/StoryInstanceComp.ts";
import {
  ChapterWinType,
  LevelDifficulty,
  StageType,
  StoryInstanceResultType,
} from "../../src/model/player/storyTypes.ts";
import { ensure } from "../rules/ensure.ts";
import { gain, rewardPayload } from "../rules/gain.ts";
import { rollLoot } from "../rules/loot.ts";
import { pay } from "../rules/pay.ts";
import { countQuestEvent } from "../rules/quests.ts";
import type { Service } from "./method.ts";
import { anything, closed, find, int, list, method, number, refuse } from "./method.ts";

/** The main city is a chapter of its own, where no run goes on. */
const MainCity = 99901;

const needRun = ({ storyInstance }: Player) => {
  if (!storyInstance.isInChapter()) refuse("not_in_chapter");
  return storyInstance;
};

/** Keeps what was found on the way for the end of the run. */
function keep({ storyInstance }: Player, specs: ItemSpec[]): ClassGachaResult {
  const found = rewardPayload(specs);
  storyInstance.updateTempGacha(found);
  return found;
}

const lootOf = (ids: readonly number[]) => ids.filter((id) => id > 0).flatMap(rollLoot);

/** The monsters' kills that the chapter is won by. */
function isWanted({ storyInstance }: Player, monster: number): boolean {
  const { difficult = LevelDifficulty.Easy, chapterId = 0 } = storyInstance.chapterInfo;
  const cfg = storyInstance.getCfg(difficult, chapterId);
  const place = cfg?.storyWin.indexOf(ChapterWinType.KillAssignMonster) ?? -1;
  return place >= 0 && Number(cfg!.storyWinParam.split(";")[place]?.split(",")[0]) === monster;
}

interface FightResult {
  type: StoryInstanceResultType;
  gachaResults: ClassGachaResult;
}

/** Marks the chapter as won and gives all that it owes. */
function win(player: Player, difficulty: LevelDifficulty, cid: number, done: number[]): FightResult[] {
  const { storyInstance, dayReset } = player;
  const isEasy = difficulty === LevelDifficulty.Easy;
  const cfg = storyInstance.getCfg(difficulty, cid)!;
  const [stars, positions, paid] = isEasy
    ? [storyInstance.star, storyInstance.starPos, storyInstance.cost]
    : [storyInstance.starHard, storyInstance.starHardPos, storyInstance.costHard];
  const isFirst = !stars[cid];
  const before = positions[cid] ?? [];
  const now = cfg.storyStar.map((task, i) => !!before[i] || done.includes(task));
  stars[cid] = Math.max(1, now.filter(Boolean).length);
  positions[cid] = now;
  paid[cid] = 1;
  storyInstance.addDailyStage(difficulty, cid);
  if (cfg.type === StageType.daily) {
    const counter = isEasy ? DayResetDictType.DailyStage : DayResetDictType.DailyStageHard;
    dayReset.modDictValue(counter, dailyStageKind(cfg.subType), 1);
  }

  const { Drop, FirstReward, Reward, Star, AllStar } = StoryInstanceResultType;
  const isNewStar = (i: number) => now[i] && !before[i];
  const hasAll = now.length > 0 && now.every(Boolean) && !now.every((_, i) => before[i]);
  const starLoot = lootOf(cfg.starRewards.filter((_, i) => i < now.length && isNewStar(i)));
  const owed: [StoryInstanceResultType, ItemSpec[]][] = [
    [Drop, storyInstance.tempGachaResult.items.map((spec) => ({ ...spec }))],
    [FirstReward, isFirst ? lootOf([cfg.rewardFirst]) : []],
    [Reward, lootOf([cfg.reward])],
    [Star, starLoot],
    [AllStar, hasAll ? lootOf(cfg.starRewards.slice(now.length)) : []],
  ];
  return owed.flatMap(([type, specs]) => (specs.length ? { type, gachaResults: gain(player, specs) } : []));
}

export const storyInstance: Service<"storyInstance"> = {
  /** Asked for every map of a run, but paid for once. */
  enterStoryInstance: method([int, int, int], ({ player }, difficulty, cid, instanceId) => {
    const { storyInstance } = player;
    if (cid === MainCity) {
      storyInstance.clearTempData();
    } else if (!storyInstance.checkChapterInfo(difficulty, cid)[0]) {
      ensure(storyInstance.canFight(difficulty, cid));
      if (storyInstance.needCost(difficulty, cid)) pay(player, storyInstance.getCost(difficulty, cid));
      storyInstance.clearTempData();
      storyInstance.chapterInfo = { difficult: difficulty, chapterId: cid };
    }
    storyInstance.instanceId = instanceId;
  }),
  storyInstances: method([list(int)], ({ player }) => void needRun(player)),
  changeInstance: method([int, int], ({ player }, instanceId, passed) => {
    const run = needRun(player);
    run.instanceId = instanceId;
    run.instanceIdPassed[passed] = true;
  }),
  monsterDie: method([int, int], ({ player }, monsterId, seedGroupId) => {
    countQuestEvent(player, GuideFinishType.KillMonster, monsterId);
    const { storyInstance } = player;
    if (!storyInstance.isInChapter()) return null;
    storyInstance.diedMonster.push({ monsterId, seedGroupId });
    if (isWanted(player, monsterId)) storyInstance.killSpMonstersNum += 1;
    return keep(player, lootOf(DBC.seedGroup.get(seedGroupId)?.dropids ?? []));
  }),
  trapDestroy: method([int], ({ player }, cid) => {
    countQuestEvent(player, GuideFinishType.DestructionTrap, cid);
    needRun(player).destroyedTrap[cid] = true;
  }),
  loot: method([int], ({ player }, lootId) => {
    needRun(player);
    find(DBC.loot.get(lootId), "invalid_cfg");
    return keep(player, rollLoot(lootId));
  }),
  trigger: method([int], ({ player }, id) => {
    player.storyInstance.trigger[id] = true;
  }),
  pickupTemp: method([int, anything], ({ player }, cid) => {
    const run = needRun(player);
    run.pickupTemp[cid] = (run.pickupTemp[cid] ?? 0) + 1;
  }),
  openAltar: method([int, list(int)], ({ player }, id, [map = 0]) => {
    const { instanceAltar } = needRun(player);
    if (instanceAltar[map]?.[id]) return false;
    instanceAltar[map] ??= {};
    instanceAltar[map][id] = 1;
    return true;
  }),
  fight: method([int, int, int, list(int), number, list(anything)], ({ player }, difficulty, cid, star, done) => {
    const { storyInstance } = player;
    ensure(storyInstance.checkChapterInfo(difficulty, cid));
    const results = star > 0 ? win(player, difficulty, cid, done) : [];
    storyInstance.clearTempData();
    if (star > 0) countQuestEvent(player, GuideFinishType.Chapter, cid);
    return results;
  }),
  fightLose: method([int, int], ({ player }, difficulty, cid) => {
    ensure(player.storyInstance.checkChapterInfo(difficulty, cid));
    player.storyInstance.clearTempData();
  }),
  tempGachaResults: ({ player }) => {
    const { items, itemsTemp } = player.storyInstance.tempGachaResult;
    return [...items, ...itemsTemp];
  },
  resurrection: ({ player }) => {
    const { storyInstance, dayReset } = player;
    const used = dayReset.getDictValue(DayResetDictType.UsageConsumption, usageConsumption.Resurrection);
    const [ok, code, isFree] = storyInstance.canResurrection(0);
    ensure([ok, code]);
    if (!isFree) pay(player, [storyInstance.getResurrectionCost(used)]);
    dayReset.modDictValue(DayResetDictType.UsageConsumption, usageConsumption.Resurrection, 1);
  },
  updateHerosHp: method([anything], ({ player }, hp) => saveNumbers(player.storyInstance.herosHp, hp)),
  updateherosPower: method([anything], ({ player }, power) => saveNumbers(player.storyInstance.herosPower, power)),
  saveLeftTime: method([number], ({ player }, time) => {
    player.storyInstance.leftTime = time;
  }),
  saveHandleHeroUID: method([int], ({ player }, uid) => {
    player.storyInstance.curHandleHeroUID = uid;
  }),
  saverelicAltarState: method([int, int], ({ player }, id, state) => {
    player.storyInstance.relicAltarIDs[id] = state;
  }),
  saveteleportAltarState: method([int, int], ({ player }, id, state) => {
    player.storyInstance.teleportAltarIDs[id] = state;
  }),
  rewardBoxFirstDrop: closed,
  mapTriggerLoot: closed,
  pickupSpecial: closed,
  consumeDurability: closed,
  dropLegacy: closed,
  chooseLegacy: closed,
};

/** Values by hero, as a list or as a map. */
function saveNumbers(saved: Record<number, number>, values: unknown) {
  if (typeof values !== "object" || values === null) refuse("invalid_param");
  for (const [uid, value] of Object.entries(values)) {
    if (!/^\d{1,3}$/.test(uid) || !number(value)) refuse("invalid_param");
    saved[Number(uid)] = value;
  }
}
