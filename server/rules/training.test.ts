/*
 * Checks training by the amount of Money it brings, under fake timers. Loot is set up so that each
 * roll gives exactly 2 Money, which makes every expected count the number of minutes times the
 * drops of the map times 2.
 */
import { beforeEach, expect, test, vi } from "vitest";
import { CurrencyType } from "../../src/model/item/CurrencyType.ts";
import { heroTables, newPlayer } from "../../src/model/testing/heroTables.ts";
import { installTables } from "../../src/model/testing/tables.ts";
import { TIME_HOUR, TIME_MINUTE } from "../../src/model/util/TimeUtil.ts";
import { advanceTraining, takeTrainingDrops, trainHard } from "./training.ts";

const { Money } = CurrencyType;

beforeEach(() => {
  vi.useFakeTimers();
  // Map 1 has one drop a minute, map 2 has two because its group lists the same loot twice.
  const remove = installTables({
    ...heroTables,
    trainingMap: [
      { id: 1, heroNum: 1, heroLevel: 1, seedGroup: [7] },
      { id: 2, heroNum: 1, heroLevel: 3, seedGroup: [8] },
    ],
    seedGroup: [
      { id: 7, dropids: [1] },
      { id: 8, dropids: [1, 1] },
    ],
    loot: [{ id: 1, entry: [{ group: 1, prob: 10000 }] }],
    lootGroup: [{ id: 1, group: 1, cid: Money, paramB: 2 }],
  });
  return () => {
    remove();
    vi.useRealTimers();
  };
});

test("heroes train on the last map they have reached, each minute for one drop of its monsters", () => {
  const player = newPlayer();
  advanceTraining(player);
  // No time has passed since the training began, so there is nothing to take yet.
  expect(() => takeTrainingDrops(player)).toThrow("training_time_not_enough");
  vi.advanceTimersByTime(90 * TIME_MINUTE);
  expect(takeTrainingDrops(player).items).toEqual([{ cid: Money, count: 180 }]);

  // Level 3 opens map 2. The clock runs on from the last taking, so the next hour brings 60 * 2 *
  // 2 = 240.
  player.hero.main.level = 3;
  advanceTraining(player);
  vi.advanceTimersByTime(TIME_HOUR);
  expect(takeTrainingDrops(player).items).toEqual([{ cid: Money, count: 240 }]);
});

test("special training is worth an hour, and a minute more each time", () => {
  const player = newPlayer();
  advanceTraining(player);
  // 60 minutes' worth on map 1 make 120, then 61 make 122.
  expect([trainHard(player), trainHard(player)].map(({ items }) => items[0].count)).toEqual([120, 122]);
});
