/*
 * Answers the calls of a story run: entering a chapter, moving between its maps, kills and finds
 * on the way, and the end by win, loss or return to the city. `enterStoryInstance` starts a run by
 * setting `chapterInfo` and resetting the desk; the calls after it build on that state until
 * `clearTempData` ends the run. Finds are checked and paid by rules/finds.ts. An abandoned run
 * leaves its finds in `tempGachaResult`, which `tempGachaResults` hands out in the city.
 */
import { ChapterPlayType } from "../../src/common/names/Rezirevaro.ts";
import { DBC } from "../../src/config/DBC.ts";
import type { LevelDifficulty } from "../../src/model/chapters/storyTypes.ts";
import {
  BranchLineSubType,
  ChapterWinType,
  StageType,
  StoryInstanceResultType,
} from "../../src/model/chapters/storyTypes.ts";
import { DayResetDictType } from "../../src/model/days/dayResetTypes.ts";
import { ClassGachaResult } from "../../src/model/item/ClassGachaResult.ts";
import { CurrencyType } from "../../src/model/item/CurrencyType.ts";
import { usageConsumption } from "../../src/model/item/usageConsumption.ts";
import type { Player } from "../../src/model/player/Player.ts";
import { GuideFinishType } from "../../src/model/quest/questTypes.ts";
import type { FightResult } from "../../src/net/answers.ts";
import { arriveAt, gatherSpoils } from "../people/bosses.ts";
import { changeDesk, deskOf } from "../rules/desk.ts";
import {
  beginTry,
  gather,
  lootOfAltar,
  lootOfTrigger,
  openAltar,
  openRewardBox,
  pickUp,
  takeFixedDrop,
} from "../rules/finds.ts";
import { gain } from "../rules/gain.ts";
import { lootOf } from "../rules/loot.ts";
import { pay } from "../rules/pay.ts";
import { countQuestEvent } from "../rules/quests.ts";
import { ensure, find, refuse } from "../rules/refusal.ts";
import type { Place } from "../rules/stageMaps.ts";
import { isFoeOfRun } from "../rules/stageMaps.ts";
import { countDailyStage, paidEntries, winStage } from "../rules/winStage.ts";
import type { Service } from "./method.ts";
import { always, anything, int, itemSpec, list, method, number, unwritten } from "./method.ts";

/** The map's row and the number of a point there. */
const place = (value: unknown): value is Place => list(int)(value) && value.length === 2;

/**
 * Returns the run's state after making sure there is a run, so callers can check and read in one
 * step.
 */
const needRun = ({ storyInstance }: Player) => {
  if (!storyInstance.isInChapter()) refuse("not_in_chapter");
  return storyInstance;
};

/** The monsters' kills that the chapter is won by. */
function isWanted({ storyInstance }: Player, monster: number): boolean {
  const { difficult, chapterId } = storyInstance.chapterInfo;
  const cfg = storyInstance.getCfg(difficult, chapterId);
  // `storyWin` and the parts of `storyWinParam` go by the same index. If the kill condition stands
  // second and the parameter is "5;20001,3", the part "20001,3" is taken and monster 20001 is
  // wanted. Without a row or such a condition the index is -1 and no monster is.
  const place = cfg?.storyWin.indexOf(ChapterWinType.KillAssignMonster) ?? -1;
  return place >= 0 && Number(cfg!.storyWinParam.split(";")[place]?.split(",")[0]) === monster;
}

/** Counts a map of the run that is done. */
function passMap(player: Player, instanceId: number) {
  const { instanceIdPassed } = player.storyInstance;
  // `changeInstance` and `fight` may both name the same map, and a second pass must not count for
  // quests again.
  if (instanceIdPassed[instanceId]) return;
  instanceIdPassed[instanceId] = true;
  countQuestEvent(player, GuideFinishType.Instance, instanceId);
}

/** Leaves the run. What it has brought stays on record for the city, which shows it. */
function goToCity({ storyInstance }: Player) {
  const { items } = storyInstance.tempGachaResult;
  // Copied before `clearTempData`, so that clearing the run can't touch what the city will show.
  const found = items.map((spec) => ({ ...spec }));
  storyInstance.clearTempData();
  if (found.length) storyInstance.tempGachaResult = new ClassGachaResult(found);
}

/** In a hunt for coins the fight itself pays, by what the player has knocked out of the monsters. */
function coinsOf({ storyInstance }: Player, difficulty: LevelDifficulty, cid: number, earned: number): number {
  // A subType of "2:500" gives kind 2 and a cap of 500: 400.7 earned becomes 400, and 9000 becomes
  // 500. Without a second part the cap is 0 and the hunt pays nothing.
  const [kind, most = 0] = storyInstance.getCfg(difficulty, cid)!.subType.split(":").map(Number);
  return kind === BranchLineSubType.Gold ? Math.min(Math.floor(earned), most) : 0;
}

export const storyInstance: Service<"storyInstance"> = {
  /** Asked for every map of a run, but paid for once. */
  enterStoryInstance: method([int, int, int], ({ player, people }, difficulty, cid, instanceId) => {
    const { storyInstance } = player;
    // Three ways lead on from here: the city ends the run, another chapter starts a new one, and
    // the chapter already being played just changes its map. All three then set the map and tell
    // where the player is.
    if (find(storyInstance.getCfg(difficulty, cid), "invalid_cfg").storyType === ChapterPlayType.MainCity) {
      goToCity(player);
    } else if (!storyInstance.checkChapterInfo(difficulty, cid)[0]) {
      ensure(storyInstance.canFight(difficulty, cid));
      // Must be asked before the entry is marked as paid below, since that mark makes the next
      // entry free until the stage is won.
      const isPaid = storyInstance.needCost(difficulty, cid);
      if (isPaid) pay(player, storyInstance.getCost(difficulty, cid));
      paidEntries(player, difficulty)[cid] = 1;
      // Has to come before `chapterInfo` is set, because clearing also ends the run a player is
      // in.
      storyInstance.clearTempData();
      // These belong to one run. Without the reset a new try would start with the revivals used,
      // altars emptied and boxes opened in the last one.
      changeDesk(player, { revivals: 0, altar: undefined, paidAltars: [], emptyAltars: [], openedBoxes: [] });
      storyInstance.chapterInfo = { difficult: difficulty, chapterId: cid };
      beginTry(player, isPaid);
    }
    storyInstance.instanceId = instanceId;
    arriveAt(people, player.pid, cid);
  }),
  storyInstances: always(undefined),
  changeInstance: method([int, int], ({ player }, instanceId, passed) => {
    needRun(player).instanceId = instanceId;
    passMap(player, passed);
  }),
  monsterDie: method([int, int], ({ player }, monsterId, seedGroupId) => {
    const { storyInstance } = player;
    // A foe is checked against the maps of the run. Outside a run there is nothing to check it by:
    // the kill counts for quests and brings null.
    if (storyInstance.isInChapter() && !isFoeOfRun(player, monsterId, seedGroupId)) refuse("invalid_pos");
    // Comes after the check, so a refused kill counts for no quest.
    countQuestEvent(player, GuideFinishType.KillMonster, monsterId);
    countQuestEvent(player, GuideFinishType.KillSeedGroup, seedGroupId);
    if (!storyInstance.isInChapter()) return null;
    storyInstance.diedMonster.push({ monsterId, seedGroupId });
    if (isWanted(player, monsterId)) storyInstance.killSpMonstersNum += 1;
    const { difficult, chapterId } = storyInstance.chapterInfo;
    // Asks with one coin whether this is a hunt for coins. If so, monsters drop nothing here, as
    // `fight` pays for them at the end.
    if (coinsOf(player, difficult, chapterId, 1) > 0) return null;
    // A group without a row drops nothing.
    return gather(player, lootOf(DBC.seedGroup.get(seedGroupId)?.dropids ?? []));
  }),
  trapDestroy: method([int], ({ player }, cid) => {
    countQuestEvent(player, GuideFinishType.DestructionTrap, cid);
    needRun(player).destroyedTrap[cid] = true;
    return null;
  }),
  loot: method([int], ({ player }, lootId) => {
    needRun(player);
    return lootOfAltar(player, lootId);
  }),
  trigger: method([int], ({ player }, id) => {
    find(DBC.trigger.get(id), "invalid_cfg");
    player.storyInstance.trigger[id] = true;
  }),
  pickupTemp: method([itemSpec, list(int)], ({ player }, found, where) => {
    needRun(player);
    find(DBC.item.get(found.cid), "invalid_item");
    // A list that isn't a pair, such as an empty one, means the find has no place; it is passed on
    // as undefined, not refused.
    pickUp(player, found, place(where) ? where : undefined);
  }),
  pickupSpecial: method([int, int], ({ player }, cid, scene) => {
    needRun(player);
    // `scene` is the number of the object on the map, by which the rule finds what lies there.
    takeFixedDrop(player, find(DBC.lootControl.get(cid), "invalid_item"), scene);
  }),
  openAltar: method([int, place], ({ player }, cid, where) =>
    openAltar(player, find(DBC.altar.get(cid), "invalid_cfg"), where),
  ),
  rewardBoxFirstDrop: method([int, int, place], ({ player }, group, box, where) => {
    needRun(player);
    return openRewardBox(player, group, find(DBC.mapItemBox.get(box), "invalid_cfg"), where);
  }),
  mapTriggerLoot: method([int, int], ({ player }, trigger, point) =>
    lootOfTrigger(player, find(DBC.trigger.get(trigger), "invalid_cfg"), point),
  ),
  fight: method(
    [int, int, int, list(int), number, list(anything)],
    ({ player }, difficulty, cid, star, done, earned) => {
      const storyInstance = needRun(player);
      // The result must be for the chapter being played, not for another one the client names.
      ensure(storyInstance.checkChapterInfo(difficulty, cid));
      // A boss whom many strike has fallen when the server says so.
      if (star > 0 && storyInstance.getCfg(difficulty, cid)!.type === StageType.BOSS) refuse("invalid_param");
      // More than 0 stars is a win. A loss has no rewards to give, but goes on to the coins below.
      const won = star > 0 ? winStage(player, difficulty, cid, done) : [];
      const results: FightResult[] = won.map(([type, specs]) => ({ type, gachaResults: gain(player, specs) }));
      // The last map is not reported by `changeInstance`, so it is counted here, while
      // `instanceId` still belongs to the run.
      if (star > 0) passMap(player, storyInstance.instanceId);
      const coins = coinsOf(player, difficulty, cid, earned);
      if (coins > 0) {
        // A lost hunt keeps its coins, and is one of today's.
        if (star <= 0) countDailyStage(player, difficulty, cid);
        const gachaResults = gain(player, [{ cid: CurrencyType.Money, count: coins }]);
        results.push({ type: StoryInstanceResultType.Reward, gachaResults });
      }
      // Ends the run once everything above has read it. A second report of the same fight is then
      // refused with not_in_chapter.
      storyInstance.clearTempData();
      if (star > 0) countQuestEvent(player, GuideFinishType.Chapter, cid);
      return results;
    },
  ),
  fightLose: method([int, int], ({ player }, difficulty, cid) => {
    const storyInstance = needRun(player);
    ensure(storyInstance.checkChapterInfo(difficulty, cid));
    storyInstance.clearTempData();
  }),
  /** Asked in the city: what an abandoned run has brought, and bosses who fell without the player. He sees it once. */
  tempGachaResults: ({ player }) => {
    const { storyInstance } = player;
    if (storyInstance.isInChapter()) return [];
    // Must run before the items are read, as it adds the spoils of bosses to the same record.
    gatherSpoils(player);
    const { items } = storyInstance.tempGachaResult;
    if (items.length === 0) return [];
    const found = items.map((spec) => ({ ...spec }));
    // Replacing the record is what makes the answer come once: the next call finds it empty and
    // returns [].
    storyInstance.tempGachaResult = new ClassGachaResult();
    return [{ gachaResults: new ClassGachaResult(found) }];
  },
  resurrection: ({ player }) => {
    const { storyInstance, dayReset } = player;
    // The price goes by `used`, which `dayReset` keeps across runs, while the right to revive goes
    // by `revivals`, which starts at 0 with each new run. `used` is read before it is raised, so
    // the first revival is priced at 0 earlier ones.
    const used = dayReset.getDictValue(DayResetDictType.UsageConsumption, usageConsumption.Resurrection);
    const { revivals } = deskOf(player);
    const [ok, code, isFree] = storyInstance.canResurrection(revivals);
    ensure([ok, code]);
    // Paying comes before both counters are raised, so a revival the player can't pay for isn't
    // counted.
    if (!isFree) pay(player, [storyInstance.getResurrectionCost(used)]);
    dayReset.modDictValue(DayResetDictType.UsageConsumption, usageConsumption.Resurrection, 1);
    changeDesk(player, { revivals: revivals + 1 });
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
  consumeDurability: unwritten,
  dropLegacy: unwritten,
  chooseLegacy: unwritten,
};

/** Values by hero, as a list or as a map. */
function saveNumbers(saved: Record<number, number>, values: unknown) {
  if (typeof values !== "object" || values === null) refuse("invalid_param");
  // Works for both forms: the list [80, 90] is saved as 80 under 0 and 90 under 1, the map {"7":
  // 80} as 80 under 7.
  for (const [uid, value] of Object.entries(values)) {
    // Keys of one to three digits pass, so 999 is the highest, and names such as "constructor"
    // can't become keys of the record.
    if (!/^\d{1,3}$/.test(uid) || !number(value)) refuse("invalid_param");
    saved[Number(uid)] = value;
  }
}
