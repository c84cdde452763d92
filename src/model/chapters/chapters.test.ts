/*
 * Tests the chapter, boss, training, arena and daily instance rules against small tables that are
 * installed anew before each test. A test usually takes a new player, sets counters, items or
 * records directly, and compares the returned refusal code or amount. Where time matters, the
 * clock is set with at before the player is made, and some tests move it on to watch attempts
 * recover. Many expected numbers follow from the table rows, so changing a row means working the
 * expectations out again.
 */
import { beforeEach, describe, expect, test } from "vitest";
import { DayResetDictType, DayResetType } from "../days/dayResetTypes.ts";
import { usageConsumption } from "../item/usageConsumption.ts";
import { AchievementType } from "../quest/AchievementType.ts";
import { arenaGetGrading, arenaGetGradingCfg, arenaGetRankingReward } from "../social/ArenaComp.ts";
import { heroTables, newPlayer, Ore } from "../testing/heroTables.ts";
import { installTables } from "../testing/tables.ts";
import { at } from "../testing/time.ts";
import { getDayBeginTime, TIME_DAY, TIME_HOUR, TIME_MINUTE } from "../util/TimeUtil.ts";
import { BossType } from "./bossTypes.ts";
import { InstanceType } from "./instanceTypes.ts";
import { LevelDifficulty, StageType } from "./storyTypes.ts";

const { Easy, Hard } = LevelDifficulty;
const ore = (count: number) => [{ cid: Ore, count }];

// Each chapter row carries one obstacle for a player without items or heroes: a price, a previous
// chapter, a hero requirement, a fight score or a daily limit. The price of 9 in chapter 2 also
// shows that the previous chapter is checked before the cost.
beforeEach(() =>
  installTables({
    ...heroTables,
    vipLevel: [
      {
        id: 0,
        dailyStageTimes: [2],
        oneResurrectionTimes: 3,
        freeResurrectionTimes: 2,
        resurrectionTimes: 3,
        schoolTrainingTimes: 1,
      },
    ],
    usageConsumption: [1, 2, 3, 4, 5].map((id) => ({ id, costType3: Ore, costNum3: id })),
    storyInstanceEasyChapter: [
      { id: 1, cost: ore(2), storyWin: [1, 2], storyWinParam: "0;5001,3", stroyIds: [11, 12] },
      { id: 2, prevID: 1, cost: ore(9) },
      { id: 3, heroNum: 2, heroLevel: 1 },
      { id: 4, totalFight: 1500 },
      { id: 5, type: StageType.daily, subType: "1:4", cost: ore(1) },
      { id: 6, type: StageType.daily, subType: "2:4" },
    ],
    boss: [
      { id: 1, type: BossType.World },
      { id: 2, type: BossType.Story },
    ],
    trainingMap: [{ id: 1, specTrainCost: ore(1) }],
    arena: [{ id: 1, freeFightTimes: 5, heroNum: 2, heroLevel: 1 }],
    arenaGrading: [0, 200, 800].map((point, i) => ({ id: i + 1, point })),
    arenaReward: [1, 3, 10].map((ranking, i) => ({ id: i + 1, ranking, reward: ore(ranking) })),
    instanceSchoolTraining: [{ id: 1, clearExp: 100, bonusKillExp: 3, gradeBonusFactor: [1, 1.5] }],
    instanceSlaughterCity: [{ id: 1, rewardExp: [10, 20, 30] }],
  }),
);

describe("entering a chapter", () => {
  // Chapter 9 has no row. Chapters 5 and 6 are both daily, but dailyStageTimes has a single entry,
  // so subType "1:4" gets as far as the cost while "2:4" is refused with times_max at once.
  test.each([
    [9, "invalid_cfg"],
    [1, "cost_not_enough"],
    [2, "prev_limit"],
    [3, "hero_num_limit"],
    [4, "totalFight1200 1500"],
    [5, "cost_not_enough"],
    [6, "times_max"],
  ])("%i is refused: %s", (cid, code) => {
    const player = newPlayer();
    player.fightScore = 1200;
    expect(player.storyInstance.canFight(Easy, cid)).toEqual([false, code]);
  });

  test("is paid once, daily stages every time and only so often", () => {
    const { storyInstance, item, dayReset } = newPlayer();
    // A mark in cost records that the chapter was paid for, so chapter 1 opens although the player
    // holds no Ore.
    storyInstance.cost[1] = 1;
    expect(storyInstance.canFight(Easy, 1)).toEqual([true, ""]);
    // The same mark doesn't help a daily stage, which still needs its cost.
    storyInstance.cost[5] = 1;
    expect([storyInstance.needCost(Easy, 5), storyInstance.needCost(Easy, 1)]).toEqual([true, false]);
    item.create(Ore, 1);
    // The allowance is 2 a day: with 1 used the stage opens, with 2 used it is refused even though
    // the Ore is still there.
    dayReset.setDictValue(DayResetDictType.DailyStage, 1, 1);
    expect(storyInstance.canFight(Easy, 5)[1]).toBe("");
    dayReset.setDictValue(DayResetDictType.DailyStage, 1, 2);
    expect(storyInstance.canFight(Easy, 5)[1]).toBe("times_max");
    expect(() => storyInstance.needCost(Hard, 1)).toThrow("invalid_cfg");
  });
});

describe("a run", () => {
  test("is won when every map is passed and enough of the named monster are dead", () => {
    const { storyInstance } = newPlayer();
    expect(storyInstance.isWin()).toBe(false);
    storyInstance.chapterInfo = { difficult: Easy, chapterId: 1 };
    storyInstance.instanceIdPassed = { 11: true, 12: true };
    // The win parameter "0;5001,3" asks for 3 kills, so 2 aren't enough even with maps 11 and 12
    // passed.
    storyInstance.killSpMonstersNum = 2;
    expect(storyInstance.isWin()).toBe(false);
    storyInstance.killSpMonstersNum = 3;
    expect(storyInstance.isWin()).toBe(true);
  });

  test("ends without touching what was won, and is remembered", () => {
    const { storyInstance } = newPlayer();
    Object.assign(storyInstance, { star: { 1: 3 }, legacyIds: [4], killSpMonstersNum: 2 });
    storyInstance.chapterInfo = { difficult: Hard, chapterId: 1 };
    // The message puts the requested difficulty and chapter first, then those of the running
    // chapter.
    expect(storyInstance.checkChapterInfo(Easy, 1)[1]).toBe("difficulty:0cid:1difficulty:1chapterId:1");
    storyInstance.clearTempData();
    expect(storyInstance.isInChapter()).toBe(false);
    // The second call runs with no chapter open and must not replace the remembered chapter with
    // an empty one.
    storyInstance.clearTempData();
    expect(storyInstance).toMatchObject({
      star: { 1: 3 },
      legacyIds: [],
      killSpMonstersNum: 0,
      chapterInfoOver: { difficult: Hard, chapterId: 1 },
    });
  });

  // The entries hold 2 and 3. Paying 4 uses up the last entry and takes 1 from the first, leaving
  // 1; paying 3 removes just the last. A count of 6 is more than the 5 held, so the answer is
  // false and the list ends up empty.
  test.each([
    [4, true, [{ cid: 7, count: 1 }]],
    [3, true, [{ cid: 7, count: 2 }]],
    [
      1,
      true,
      [
        { cid: 7, count: 2 },
        { cid: 7, count: 2 },
      ],
    ],
    [6, false, []],
  ])("temporary things pay %i from the last entry on: %s", (count, isPaid, left) => {
    const { storyInstance } = newPlayer();
    storyInstance.tempGachaResult.itemsTemp = [
      { cid: 7, count: 2 },
      { cid: 7, count: 3 },
    ];
    expect(storyInstance.checkTempGacha({ cid: 7, count })).toBe(isPaid);
    expect(storyInstance.costTempGacha({ cid: 7, count })).toBe(isPaid);
    expect(storyInstance.tempGachaResult.itemsTemp).toEqual(left);
    // Even a count of 0 is refused for an item that isn't in the list.
    expect(storyInstance.checkTempGacha({ cid: 8, count: 0 })).toBe(false);
  });

  // The price of a usageConsumption row equals its id, so 4 Ore cover every row but the fifth.
  // That is why 4 earlier revivals end in cost_not_enough, while 5 reach the day's limit before
  // the cost matters. With 3 in the same fight, the limit of the fight is reported ahead of that
  // of the day.
  test.each([
    [0, 1, [true, "", true]],
    [0, 2, [true, "", false]],
    [0, 4, [false, "cost_not_enough", false]],
    [0, 5, [false, "times_max", false]],
    [3, 5, [false, "one_times_max", true]],
  ])("revival %i of the fight after %i of the day: %j", (inFight, used, expected) => {
    const { storyInstance, item, dayReset } = newPlayer();
    item.create(Ore, 4);
    dayReset.setDictValue(DayResetDictType.UsageConsumption, usageConsumption.Resurrection, used);
    expect(storyInstance.canResurrection(inFight)).toEqual(expected);
  });
});

test("attempts at the forest's bosses come back by the hour", () => {
  at("2026-03-02T12:00");
  const { boss } = newPlayer();
  expect(boss.getBossTimesLeft(BossType.Forest)).toBe(5);
  boss.consumeBossTimes(BossType.Forest);
  expect([boss.getForestTimesLeft(), boss.getForestRecoverLeftTime()]).toEqual([4, TIME_HOUR]);
  at("2026-03-02T12:40");
  boss.consumeForestTimes();
  // The second attempt was used 40 minutes into the first one's hour. It doesn't restart that
  // hour, so 20 minutes remain.
  expect([boss.getForestTimesLeft(), boss.getForestRecoverLeftTime()]).toEqual([3, 20 * TIME_MINUTE]);
  at("2026-03-03T18:00");
  expect([boss.getForestTimesLeft(), boss.getForestRecoverLeftTime()]).toEqual([5, 0]);
});

test("world bosses can be fought twice a day, story bosses not here", () => {
  const { boss } = newPlayer();
  // Boss 2 has the type Story and is refused before a single fight was used.
  expect([boss.canFight(1)[1], boss.canFight(2)[1]]).toEqual(["", "boss_times_limit"]);
  boss.consumeBossTimes(BossType.World);
  boss.consumeBossTimes(BossType.World);
  expect(boss.canFight(1)[1]).toBe("boss_times_limit");
});

test("training", () => {
  at("2026-03-02T12:00");
  const { training, achievement, dayReset } = newPlayer();
  expect(training.canRecvDrop()[1]).toBe("not_enter_training_map");
  training.mapTraining = 1;
  // The first check sets startTime to one minute ago, which is worth exactly one drop.
  expect([training.canRecvDrop()[1], training.getDropTimes()]).toEqual(["", 1]);
  training.startTime = Date.now() - 59_000;
  expect(training.canRecvDrop()[1]).toBe("training_time_not_enough");
  // 25 hours are cut to 20, and 20 times 60 minutes make 1200 drops.
  training.startTime = Date.now() - 25 * TIME_HOUR;
  expect(training.getDropTimes()).toBe(1200);
  achievement.setValue(AchievementType.SpecTraining, 450);
  expect([training.getSpecTrainDropTimes(), training.canSpecTrain()[1]]).toEqual([360, "cost_not_enough"]);
  // The player still has no Ore, so the changed code shows that the daily limit is checked before
  // the cost.
  dayReset.setValue(DayResetType.SpecTrainTimes, 3);
  expect(training.canSpecTrain()[1]).toBe("times_limit");
});

describe("arena and daily instances", () => {
  test("gradings and rewards", () => {
    // A grade starts at its own point value: 199 is still grade 1 and 200 is grade 2. Below the
    // first threshold the grade is 0, which has no row, so arenaGetGradingCfg throws.
    expect([-1, 0, 199, 200, 5000].map(arenaGetGrading)).toEqual([0, 1, 1, 2, 3]);
    expect([0, 200, 5000].map((point) => arenaGetGradingCfg(point).id)).toEqual([1, 2, 3]);
    expect(() => arenaGetGradingCfg(-1)).toThrow("-1");
    // A reward row's ranking is the last place it covers: place 2 gets the row for 3, and place 11
    // gets nothing.
    expect([1, 2, 10, 11].map((ranking) => arenaGetRankingReward(ranking)[0]?.count)).toEqual([1, 3, 10, undefined]);
  });

  test("a match needs a fight left before it needs heroes", () => {
    const { arena, dayReset, hero } = newPlayer();
    expect(arena.canMatch()[1]).toBe("hero_level_num_limit");
    hero.addHero(2, 1, 2);
    expect(arena.canMatch()[1]).toBe("");
    // Without the heroes both conditions fail again, and the refusal has to name the used-up
    // fights.
    hero.delHero(2);
    dayReset.setDictValue(DayResetDictType.InstanceFightTimes, InstanceType.Arena, 5);
    expect(arena.canMatch()[1]).toBe("fight_times_limit");
  });

  test("rewards and refusals", () => {
    const { instance } = newPlayer();
    // Only the kill bonus is scaled: 100 + 3 x 10 x 1.5 is 145. Grade 3 has no factor in the table
    // and counts as 1, giving 130.
    expect([instance.getSchoolTrainingRewardExp(1, 2, 10), instance.getSchoolTrainingRewardExp(1, 3, 10)]).toEqual([
      145, 130,
    ]);
    // The stages add up: two give 10 + 20, and five can't give more than the 60 of all three.
    expect([2, 5].map((num) => instance.getSlaughterCityRewardExp(1, num))).toEqual([30, 60]);
    expect([24, 25].map((num) => instance.canFightSlaughterCity(1, num)[1])).toEqual(["", "invalid_clear_num"]);
    expect([300, 301].map((num) => instance.canFightSchoolTraining(1, 1, num)[1])).toEqual([
      "",
      "invalid_bonus_kill_num",
    ]);
    expect(instance.getBuyFightTimesLeft(InstanceType.SchoolTraining)).toBe(1);
  });

  test("unused fights of three days can be exchanged, the oldest first", () => {
    at("2026-03-05T12:00");
    const { instance, dayReset } = newPlayer();
    const today = getDayBeginTime(Date.now());
    // Three past days with 2 unused fights each make 6.
    expect(instance.getTimesCanExchange(InstanceType.SchoolTraining)).toBe(6);
    // Both fights of the oldest day are now exchanged, so 4 remain and the next exchange falls on
    // the day after it.
    instance.exchangeRecords = { [InstanceType.SchoolTraining]: { [today - 3 * TIME_DAY]: 2 } };
    expect(instance.getTimesCanExchange(InstanceType.SchoolTraining)).toBe(4);
    expect(instance.calcExchangeDayTimeIndex(InstanceType.SchoolTraining)).toBe(today - 2 * TIME_DAY);
    dayReset.setValue(DayResetType.ActiveValue, 4);
    expect(instance.canExchangeFightTimes(InstanceType.Arena)[1]).toBe("cost_not_enough");
    expect(instance.canExchangeFightTimes(InstanceType.Rezirevaro)).toEqual([false, ""]);
  });
});
