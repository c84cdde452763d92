/*
 * Moves heroes on to new training maps and pays out what the monsters there drop.
 * `advanceTraining` picks the map, and both the drops of time gone by and those of special
 * training are rolled from that one map. It has to have run before either can pay, as `drops`
 * relies on a map being set.
 */
import { DBC } from "../../src/config/DBC.ts";
import { DayResetType } from "../../src/model/days/dayResetTypes.ts";
import type { ClassGachaResult } from "../../src/model/item/ClassGachaResult.ts";
import type { Player } from "../../src/model/player/Player.ts";
import { AchievementType } from "../../src/model/quest/AchievementType.ts";
import { GuideFinishType } from "../../src/model/quest/questTypes.ts";
import { now } from "../../src/model/util/TimeUtil.ts";
import { gain } from "./gain.ts";
import { rollLoot } from "./loot.ts";
import { pay } from "./pay.ts";
import { countQuestEvent } from "./quests.ts";
import { ensure } from "./refusal.ts";

/** Heroes train by themselves, always on the last map that they have reached. */
export function advanceTraining({ training }: Player) {
  for (const cid of DBC.trainingMap.keys()) {
    // Maps opened earlier are passed over, so a call that opens nothing leaves the current map
    // alone. If several open at once, the last in the table's order stays.
    if (training.isMapUnlocked(cid) || !training.canUnlockMap(cid)[0]) continue;
    training.mapUnlocked[cid] = true;
    // Only the first map starts the clock. Minutes not yet taken when a later map opens are paid
    // by the drops of that later map.
    if (training.mapTraining === 0) training.startTime = now();
    training.mapTraining = cid;
  }
}

/** What the monsters of the training map drop, `times` over. */
function drops({ training }: Player, times: number) {
  // A loot id listed twice is rolled twice: with `[1, 1]` and 60 times there are 120 rolls. Groups
  // without a row add nothing.
  const loot = training.getCfg(training.mapTraining)!.seedGroup.flatMap((id) => DBC.seedGroup.get(id)?.dropids ?? []);
  return Array.from({ length: times }, () => loot.flatMap(rollLoot)).flat();
}

export function takeTrainingDrops(player: Player): ClassGachaResult {
  const { training } = player;
  ensure(training.canRecvDrop());
  const found = drops(player, training.getDropTimes());
  // Set after the drops have been counted, since their number comes from the time that has passed.
  training.startTime = now();
  return gain(player, found);
}

/** Each time is worth a little more than the one before. */
export function trainHard(player: Player): ClassGachaResult {
  const { training, dayReset, achievement } = player;
  ensure(training.canSpecTrain());
  pay(player, training.getSpecTrainCost());
  // The price and the number of drops are both read before this session is counted below, so the
  // first of the day isn't treated as the second.
  const found = drops(player, training.getSpecTrainDropTimes());
  dayReset.modValue(DayResetType.SpecTrainTimes, 1);
  achievement.modValue(AchievementType.SpecTraining, 1);
  countQuestEvent(player, GuideFinishType.SpecialTrain);
  return gain(player, found);
}
