/*
 * Settles a won stage: it updates stars, paid entries and daily counts on the player, and tells
 * which loot is owed. Easy and hard stages keep separate records, chosen by the difficulty.
 * `winStage` only rolls the loot and returns it by kind; handing it over is left to the caller.
 */
import type { ItemSpec } from "../../src/config/schema.ts";
import { dailyStageKind } from "../../src/model/chapters/StoryInstanceComp.ts";
import { LevelDifficulty, StageType, StoryInstanceResultType } from "../../src/model/chapters/storyTypes.ts";
import { DayResetDictType } from "../../src/model/days/dayResetTypes.ts";
import type { Player } from "../../src/model/player/Player.ts";
import { GuideFinishType } from "../../src/model/quest/questTypes.ts";
import { lootOf } from "./loot.ts";
import { countQuestEvent } from "./quests.ts";

/** Who has paid may try until he wins. */
export const paidEntries = ({ storyInstance }: Player, difficulty: LevelDifficulty) =>
  difficulty === LevelDifficulty.Easy ? storyInstance.cost : storyInstance.costHard;

/** Daily stages of a kind can be had so often a day. */
export function countDailyStage(player: Player, difficulty: LevelDifficulty, cid: number) {
  // The count belongs to the kind of stage, not to `cid`, so stages of one kind share it.
  const { subType } = player.storyInstance.getCfg(difficulty, cid)!;
  const counter = difficulty === LevelDifficulty.Easy ? DayResetDictType.DailyStage : DayResetDictType.DailyStageHard;
  player.dayReset.modDictValue(counter, dailyStageKind(subType), 1);
}

/** What a stage pays, by what it is for. */
export type Spoils = [StoryInstanceResultType, ItemSpec[]][];

/** Marks the stage as won and tells what it owes beside all that was found on the way. */
export function winStage(player: Player, difficulty: LevelDifficulty, cid: number, done: readonly number[]): Spoils {
  const { storyInstance } = player;
  const isEasy = difficulty === LevelDifficulty.Easy;
  const cfg = storyInstance.getCfg(difficulty, cid)!;
  const [stars, positions] = isEasy
    ? [storyInstance.star, storyInstance.starPos]
    : [storyInstance.starHard, storyInstance.starHardPos];
  // Has to be read before `stars` is written below, or no win would ever be the first.
  const isFirst = !stars[cid];
  const before = positions[cid] ?? [];
  // Stars once earned stay: with `[true, false, false]` before and only the second task done now,
  // this gives `[true, true, false]`. It is a new list, so `before` still holds the old state for
  // the rewards below.
  const now = cfg.storyStar.map((task, i) => !!before[i] || done.includes(task));
  // At least 1 even if no task was done, because 0 would make the next win count as the first
  // again.
  stars[cid] = Math.max(1, now.filter(Boolean).length);
  positions[cid] = now;
  // The win uses up the paid entry, so the next try has to be paid for anew.
  delete paidEntries(player, difficulty)[cid];
  if (cfg.type === StageType.daily) {
    storyInstance.addDailyStage(difficulty, cid);
    countDailyStage(player, difficulty, cid);
    countQuestEvent(player, GuideFinishType.DailyStage, cid);
  }

  const { FirstReward, Reward, Star, AllStar } = StoryInstanceResultType;
  const isNewStar = (i: number) => now[i] && !before[i];
  // Pays just once, on the win that completes the set. A stage without tasks never gets here,
  // though `every` is true for an empty list.
  const hasAll = now.length > 0 && now.every(Boolean) && !now.every((_, i) => before[i]);
  // The first rewards belong to the tasks one by one, those beyond them to the full set. With
  // three tasks and four rewards, a win that adds the second and third star pays rewards 2 and 3
  // here and the fourth under `AllStar`.
  const starLoot = lootOf(cfg.starRewards.filter((_, i) => i < now.length && isNewStar(i)));
  const owed: Spoils = [
    [FirstReward, isFirst ? lootOf([cfg.rewardFirst]) : []],
    [Reward, lootOf([cfg.reward])],
    [Star, starLoot],
    [AllStar, hasAll ? lootOf(cfg.starRewards.slice(now.length)) : []],
  ];
  // Kinds that owe nothing are left out, so the answer can be empty.
  return owed.filter(([, specs]) => specs.length > 0);
}
