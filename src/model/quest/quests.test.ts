/*
 * Exercises a new player's guide against small tables that are installed again before each test.
 * The first half covers completing and opening quests, the experience track and equipment records;
 * the second half covers the tasks that decorations and persons of the home ship offer, and the
 * daily reset. Many tests are one sequence in which each step builds on the state left by the step
 * before, so their statements can't be reordered.
 */
import { afterEach, beforeEach, describe, expect, test } from "vitest";
import { setRandomSource } from "../../common/random.ts";
import { CabinType } from "../home/homeTypes.ts";
import { decorate, Room } from "../home/roomRecords.ts";
import { CurrencyType } from "../item/CurrencyType.ts";
import type { Player } from "../player/Player.ts";
import { heroTables, newPlayer, Ore } from "../testing/heroTables.ts";
import { installTables } from "../testing/tables.ts";
import { at } from "../testing/time.ts";
import { newTaskProgress } from "./questRecords.ts";
import { DecorateTaskRefrashType, GuideFinishType, GuideOpenType, TaskState, TaskType } from "./questTypes.ts";

const { FinishGuide, RoleLevelSingle, RoleLevelTotal } = GuideOpenType;
/**
 * Progress entries for `isMet`, which compares only `count` with `total`: 2 of 2 is met, 1 of 2
 * isn't.
 */
const done = { type: 1, count: 2, total: 2 };
const half = { type: 1, count: 1, total: 2 };
const Lamp = 2010001;
const Banner = 2020001;

// The weights settle the draws without a fixed random source: the lamp can only draw task 10 and
// the banner, with `[0, 1]`, only task 12. In the first `npcTask` row, task 13 has weight 0, so
// three different draws must be 10, 11 and 12 in some order.
beforeEach(() =>
  installTables({
    ...heroTables,
    item: [...heroTables.item, { id: CurrencyType.Diamond, stack: 0 }],
    guide: [
      { id: 1, cost: [{ cid: Ore, count: 1 }] },
      {
        id: 2,
        open: [
          { condition: [] },
          {
            condition: [
              [FinishGuide, 1],
              [RoleLevelTotal, 5],
            ],
          },
          { condition: [[RoleLevelSingle, 2, 3]] },
        ],
      },
      { id: 3, open: [{ condition: [[FinishGuide]] }] },
    ],
    task: [
      {
        id: 10,
        complete: [
          { condition: [] },
          {
            condition: [
              [GuideFinishType.Chat, 0, 3, 7],
              [GuideFinishType.Pet, 0, 1],
            ],
          },
        ],
      },
      { id: 11 },
      { id: 12 },
      { id: 13 },
    ],
    experiencePoints: [
      { id: 1, experiencePoint: 10 },
      { id: 2, experiencePoint: 30 },
    ],
    experienceActives: [
      { id: 1, heroNum: 1, heroLevel: 1, active: [{ stage: 10 }, { stage: 50 }] },
      { id: 2, heroNum: 1, heroLevel: 9 },
      { id: 3, heroNum: 1, heroLevel: 1 },
    ],
    homeDecrate: [
      { id: Lamp, taskAddCD: 60, taskChance: [1], homeDecrateTask: [10] },
      { id: Banner, suitId: 4, suitTaskChance: [0, 1], suitDailyTaskId: [11, 12] },
    ],
    npcTask: [
      { id: 1, cid: 2, relationship: 0, level: 1, TaskChance: [1, 1, 1, 0], taskIds: [10, 11, 12, 13] },
      { id: 2, cid: 2, relationship: 0, level: 2, TaskChance: [1], taskIds: [13] },
    ],
  }),
);
afterEach(() => setRandomSource());

describe("completing", () => {
  // "cost_not_enough" is the good outcome here: the progress was accepted and only the price of
  // quest 1 is missing. No groups means unfinished, because `some` is false for an empty list,
  // while a group without conditions is met, because `every` is true for one.
  test.each([
    ["no groups", [], "guide_progress_notEnough"],
    ["a group without conditions", [[]], "cost_not_enough"],
    ["every group half done", [[done, half], [half]], "guide_progress_notEnough"],
    ["the second group done", [[done, half], [done]], "cost_not_enough"],
  ])("%s", (_, groups, code) => {
    const { guide } = newPlayer();
    expect(guide.canComplete(1)[1]).toBe("guide_not_accepted1");
    guide.accepted[1] = { guideId: 1, guideComplete: groups.map((guideCompleteData) => ({ guideCompleteData })) };
    expect(guide.canComplete(1)[1]).toBe(code);
    // The quest is now in both lists, and the completed one decides.
    guide.completed[1] = guide.accepted[1];
    expect(guide.canComplete(1)[1]).toBe("guide_already_completed1");
  });

  test("tasks count only while they are taken", () => {
    const { guide } = newPlayer();
    // Task 99 isn't in the table; task 10 is, but nobody has taken it.
    expect([guide.canCompleteTask(99)[1], guide.canCompleteTask(10)[1]]).toEqual([
      "invalid_cfg",
      "guide_not_accepted10",
    ]);
    guide.everyDayTask[10] = { state: TaskState.Received, task: newTaskProgress(10) };
    expect(guide.canCompleteTask(10)[1]).toBe("guide_progress_notEnough");
    // The counts are still 0, so the answer comes from the state and not from the progress.
    guide.everyDayTask[10].state = TaskState.Complete;
    expect(guide.canCompleteTask(10)[1]).toBe("guide_already_completed10");
  });

  test("a new record has a group for each that asks for something", () => {
    // The empty first group of task 10 must not become a record: it would count as met and finish
    // the task at once. Of `[Chat, 0, 3, 7]` only the type and the third element, the total, are
    // copied.
    expect(newTaskProgress(10)).toEqual({
      guideId: 10,
      guideComplete: [
        {
          guideCompleteData: [
            { type: GuideFinishType.Chat, count: 0, total: 3 },
            { type: GuideFinishType.Pet, count: 0, total: 1 },
          ],
        },
      ],
    });
    // An unknown task throws instead of giving an empty record.
    expect(() => newTaskProgress(99)).toThrow("invalid_cfgtask99");
  });
});

test("a quest opens when one of its groups has been met, step by step", () => {
  const { guide } = newPlayer();
  guide.setOpenCondition(RoleLevelTotal, [2], [5]);
  // The empty first group gets no entry. The total of 5 meets the 5 asked for, and conditions not
  // checked yet stand as false.
  expect(guide.openCondition[2]).toEqual({
    1: { [FinishGuide]: false, [RoleLevelTotal]: true },
    2: { [RoleLevelSingle]: false },
  });
  guide.setOpenCondition(FinishGuide, [2], []);
  // The level is high enough, but the figures are about hero 1 and the condition asks for hero 2.
  guide.setOpenCondition(RoleLevelSingle, [2], [1, 9]);
  expect(guide.getOpenCids([1, 2, 3])).toEqual([]);
  guide.completed[1] = newTaskProgress(11);
  // Completing quest 1 shows only once the condition is evaluated again. Quest 3 names no quests
  // to finish, so its condition holds at once.
  guide.setOpenCondition(FinishGuide, [2, 3], []);
  expect(guide.getOpenCids([1, 2, 3])).toEqual([2, 3]);
  // A total of 0 is below the 5 needed, yet the quest stays open: what has been met isn't taken
  // back.
  guide.setOpenCondition(RoleLevelTotal, [2], [0]);
  expect(guide.checkOpenByCid(2)).toBe(true);
});

test("experience and activity", () => {
  const { guide } = newPlayer();
  // A threshold counts as soon as it is reached: with rows at 10 and 30, 29 points are still level
  // 2 and 30 are level 3. Beyond the last row the level stays at 3.
  const levels = [0, 10, 29, 30, 99].map((experiencePoint) =>
    Object.assign(guide, { experiencePoint }).getCurExperPointLv(),
  );
  expect(levels).toEqual([1, 2, 2, 3, 3]);
  // Row 3 asks for no more than row 1, but row 1 is the one chosen.
  guide.setActiveCid();
  expect(guide.activesCid).toBe(1);
  guide.experienceActives = 10;
  // Stages count from 1: the 10 points reach stage 1, stage 2 needs 50, and 0 and 3 lie outside
  // the two stages of the row.
  expect([0, 1, 2, 3].map((stage) => guide.canGetActivesReward(stage)[1])).toEqual([
    "invalid_stage",
    "",
    "experiencePoint_not_enough",
    "invalid_stage",
  ]);
});

test("records of equipment are counted from a level on", () => {
  const { guide } = newPlayer();
  // Position, then level, then how many. Position 0 asks for all positions, and the level itself
  // is included: from level 5 on there are 1 + 3 = 4.
  guide.recordLvUpEquips = { 4: { 1: 2, 5: 1 }, 13: { 5: 3 } };
  const count = (pos: number, level: number) => guide.getRecordEquipsCount(GuideFinishType.LevelUpEquip, pos, level);
  expect([count(0, 0), count(0, 5), count(4, 0), count(9, 0)]).toEqual([6, 4, 3, 0]);
  expect(guide.getRecordEquipsCount(GuideFinishType.Chat, 0, 0)).toBe(0);
});

describe("tasks of the home ship", () => {
  /** A dormitory under key 3, whose first room has a lamp and as many banners as asked for. */
  function furnish(player: Player, banners: number) {
    const cabin = player.home.createCabin(CabinType.Dormitory, 2);
    player.home.cabins[3] = cabin;
    const room = new Room();
    const stand = (id: number) => Object.assign(new decorate(), { id });
    // The keys are suit ids, with 0 for decorations outside suits.
    room.decorate = { 0: { 0: stand(Lamp) }, 4: {} };
    for (let i = 1; i <= banners; i++) room.decorate[4][i] = stand(Banner);
    // The backdrop has a banner even when `banners` is 0, so a suit offers one task more than
    // asked for here.
    room.backdropDecorate = { 4: { 2: stand(Banner) } };
    cabin.rooms.room[1] = room;
    return room;
  }

  test("a decoration offers one task, and the next one only after a rest", () => {
    at("2026-03-02T12:00");
    const player = newPlayer();
    const { guide } = player;
    const room = furnish(player, 0);
    expect(guide.homeReset(false, 0)).toMatchObject([
      { type: TaskType.Decorate, task: { cabinId: 3, roomId: 1, pos: 1, suitId: 0, index: 0, taskId: 10, state: 1 } },
    ]);
    // Offering a task starts the lamp's rest.
    expect(room.decorate[0][0].time).toBe(Date.now());
    at("2026-03-02T12:01");
    // The rest of 60 seconds is just over, as exactly 60 is enough, but the lamp still has its
    // first task.
    expect(guide.homeReset(false, 0)).toEqual([]);
    guide.decrateTask = {};
    expect(guide.homeReset(false, 0)).toHaveLength(1);
    guide.decrateTask = {};
    // The lamp has no task now, but the offer just before has started its rest anew.
    expect(guide.homeReset(false, 0)).toEqual([]);
  });

  test("a suit shows three tasks, and the next when one of them is gone", () => {
    const player = newPlayer();
    const { guide } = player;
    furnish(player, 3);
    // Banners offer nothing until their suit is open.
    expect(guide.homeReset(true, 0)).toEqual([]);
    player.home.suitState[4] = 1;
    expect(guide.homeReset(true, 0).map(({ task }) => task.taskId)).toEqual([12, 12, 12, 12]);
    // Three banners and the backdrop make four tasks. The fourth is stored under key 4 but waits,
    // as only three are shown.
    expect(guide.suitTaskIndex[4]).toEqual([1, 2, 3]);

    guide.suitTask[1].state = TaskState.Received;
    guide.suitTask[2].state = TaskState.Complete;
    // During the day the unclaimed tasks 3 and 4 go, while the received and the finished one stay.
    guide.cleanSuitTask(false);
    expect([Object.keys(guide.suitTask), guide.suitTaskIndex[4]]).toEqual([
      ["1", "2"],
      [1, 2],
    ]);
    guide.cleanSuitTask(true);
    expect(guide.suitTaskIndex[4]).toEqual([1]);
    // Suit 9 shuts out the backdrop of suit 4, but furniture ignores this choice. The first banner
    // still has task 1, so the other two get new ones, and their keys go on at 5 because used keys
    // don't come back.
    guide.homeReset(true, 9);
    expect(Object.keys(guide.getTaskBySuitId(4))).toEqual(["1", "5", "6"]);
    // Hides task 6 by hand, so that it is the one waiting when the suit is refreshed.
    guide.suitTaskIndex[4] = [1, 5];
    guide.delTaskRefresh(4);
    expect(guide.suitTaskIndex[4]).toEqual([1, 5, 6]);
  });

  test("a person of the ship gives three different tasks, or as many as there are", () => {
    const player = newPlayer();
    const { guide, hero } = player;
    // Both the person's relationship and the hero are needed, and the relationship is missed
    // first.
    expect(() => guide.pushNpcTask(2)).toThrow("s_invalid_npc_cid2");
    hero.addHero(2, 1, 2);
    guide.pushNpcTask(2);
    // Sorted because the order of the draws is random. A task that is already held has weight 0,
    // so none comes twice.
    expect(guide.npcTask[2].map(({ task }) => task.guideId).sort()).toEqual([10, 11, 12]);
    guide.npcTask[2][0].state = TaskState.Complete;
    hero.getHero(2)!.level = 2;
    guide.refrashNpcTask(2);
    // The finished task stays and the others are replaced. At level 2 the second row applies,
    // whose only task is 13; once it is held all weights are 0, and filling stops at two tasks
    // instead of three.
    expect(guide.npcTask[2].map(({ state }) => state)).toEqual([TaskState.Complete, TaskState.Received]);
  });

  test("new tasks cost diamonds or one of the day's free refreshes", () => {
    const { guide, item } = newPlayer();
    const { Diamond, Free } = DecorateTaskRefrashType;
    expect([guide.checkCanRefrashSuitTask(4, Diamond)[1], guide.checkCanRefrashSuitTask(4, Free)[1]]).toEqual([
      "Diamond_not_enough",
      "free_not_enough",
    ]);
    item.items[CurrencyType.Diamond] = 50;
    // Free refreshes are handed out by the daily reset, so a new player has none before it.
    guide.dayReset(0);
    expect([Diamond, Free].map((type) => guide.checkCanRefrashSuitTask(4, type)[0])).toEqual([true, true]);
    expect([Diamond, Free].map((type) => guide.checkCanRefrashNpcTask(type)[0])).toEqual([true, true]);
  });
});

test("a new day begins daily quests anew and keeps the others", () => {
  const player = newPlayer();
  const { guide } = player;
  // One owner isn't won yet, the other asks for nothing.
  player.home.cabins[3] = player.home.createCabin(CabinType.Dormitory, 7);
  player.home.cabins[4] = player.home.createCabin(CabinType.Dormitory, 8);
  const record = newTaskProgress(11);
  Object.assign(guide, {
    storyLoopCid: { 1: 1 },
    everyDayCid: { 2: 1 },
    experienceActives: 9,
    activesCompleted: { 1: true },
  });
  Object.assign(guide, { accepted: { 1: record, 3: record }, completed: { 2: record, 4: record } });
  guide.dayReset(1234);
  // Quests 1 and 2 are listed as loop and daily quests, so they vanish from whichever list held
  // them; 3 and 4 aren't listed and stay.
  expect([Object.keys(guide.accepted), Object.keys(guide.completed)]).toEqual([["3"], ["4"]]);
  expect(guide).toMatchObject({ experienceActives: 0, activesCompleted: {}, resetTime: 1234, freeNpcTaskTimes: 1 });
});
