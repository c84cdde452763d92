/*
 * Tests the quest log, mostly through ExperiencedMgr, against small invented tables and a stubbed
 * server. Before each test a new player, manager and set of tables are put in place, and the
 * returned cleanup takes them away again. Tests put records straight into the player, call the
 * manager, then compare the remote calls, the tips or the events that follow. Where work goes on
 * after a call returns, `settle` or a clock step has to run before the result is checked.
 */
import { afterAll, beforeEach, expect, test, vi } from "vitest";
import { E } from "../../../common/E.ts";
import { Evt } from "../../../common/Evt.ts";
import { LocalStorageMgr } from "../../../common/LocalStorageMgr.ts";
import { FunJump } from "../../../common/names/FunJump.ts";
import { Gacha } from "../../../common/names/Gacha.ts";
import { Guide } from "../../../common/names/Guide.ts";
import { UI } from "../../../common/names/UI.ts";
import { RV } from "../../../common/RV.ts";
import { ConfigJsonCtrl } from "../../../config/ConfigJsonCtrl.ts";
import { DBC } from "../../../config/DBC.ts";
import { clock } from "../../../engine/Clock.ts";
import { HeadlessHost } from "../../../engine/HeadlessHost.ts";
import { setHost } from "../../../engine/Host.ts";
import { CurrencyType } from "../../../model/item/CurrencyType.ts";
import { newProgress, npcTask } from "../../../model/quest/questRecords.ts";
import { GuideFinishType, GuideType, TaskState } from "../../../model/quest/questTypes.ts";
import { heroTables, newPlayer } from "../../../model/testing/heroTables.ts";
import { installTables } from "../../../model/testing/tables.ts";
import { NetMgr } from "../../../net/NetMgr.ts";
import { pushServices } from "../../../net/STCMgr.ts";
import { UiCtrl } from "../../../ui/UiCtrl.ts";
import { current } from "../../../world/current.ts";
import { WorldMgr } from "../../../world/flow/WorldMgr.ts";
import { WorldType } from "../../../world/WorldType.ts";
import { ExperiencedMgr } from "./ExperiencedMgr.ts";
import { getNPCTaskSign, getOverNPCTaskInfos, getSceneNPCTasks } from "./people.ts";
import { recordOpenFirstTask } from "./seen.ts";

/**
 * The texts are shared by everything that imports ConfigJsonCtrl, and the setup overwrites them,
 * so the original is kept for afterAll.
 */
const { Interface } = ConfigJsonCtrl;
afterAll(() => {
  ConfigJsonCtrl.Interface = Interface;
});

const { Chat, KillMonster, FinishStory, CostItem, NpcTaskChat, FinishEvent, RoleLvUpHand } = GuideFinishType;
const { Main, noviceTask, achievement } = GuideType;

const Captain = 30001;
const City = 101;
const Oil = 501;

const done = (...conditions: number[][]) => [{ condition: conditions }];

/**
 * A condition reads [kind, unused, count, target], and a missing target stands for any. Each entry
 * of `complete` is a group, and one full group is enough: quest 3 ends with three kills and a
 * talk, or with five kills.
 */
const rows = [
  { id: 1, type: Main, sort: 1, npcId: Captain, complete: done([Chat, 0, 1, 77]) },
  {
    id: 2,
    type: Main,
    sort: 2,
    npcId: Captain,
    taskType: 1,
    storyInstanceId: 5,
    complete: done([FinishStory, 0, 1, 5]),
  },
  {
    id: 3,
    type: achievement,
    sort: 9,
    complete: [...done([KillMonster, 0, 3], [Chat, 0, 1]), ...done([KillMonster, 0, 5])],
  },
  { id: 4, type: achievement, sort: 8, complete: done([KillMonster, 0, 2, 900]) },
  { id: 5, type: GuideType.StoryBranch, npcId: Captain, gotoNpcId: Captain, complete: done([NpcTaskChat, 0, 1, 5]) },
  { id: 6, type: GuideType.StoryBranch, complete: done([KillMonster, 0, 1], [CostItem, 0, 2, Oil]), jumpId: 4 },
  { id: 7, type: GuideType.Experience, jumpId: 4, complete: done([FinishEvent, 0, 1, 60]) },
  {
    id: 20,
    type: noviceTask,
    group: 1,
    complete: done([GuideFinishType.FinishTask, 0, 1, 21], [GuideFinishType.FinishTask, 0, 1, 22]),
  },
  { id: 21, type: noviceTask },
];

let quests: ExperiencedMgr;
let calls: unknown[][];
let tips: string[];
const player = () => NetMgr.inst.player;

/** Accepts a quest, with the counts of its first group. */
function accept(id: number, ...counts: number[]) {
  const record = newProgress(id, DBC.guide.get(id)?.complete ?? []);
  // Counts go to the conditions of the first group by position, so there may be no more of them
  // than conditions. Accepting the same id again replaces the record.
  counts.forEach((count, i) => void (record.guideComplete[0].guideCompleteData[i].count = count));
  player().guide.accepted[id] = record;
  return record;
}

const refuse = new Set<string>();
/** Records each remote call. */
const rpc = {
  mail: { getInfo: async () => [] },
  guide: new Proxy(
    {},
    {
      // Answers to whatever method name is asked for, so `guide.complete(4)` is recorded as
      // ["complete", 4].
      get:
        (_, method: string) =>
        async (...args: unknown[]) => {
          // Recorded before the refusal, so refused calls appear in `calls` too.
          calls.push([method, ...args]);
          if (refuse.has(method)) throw "guide_progress_notEnough";
          return { items: [], itemsTemp: [] };
        },
    },
  ),
};

const settle = async () => {
  // One round only frees work that is already waiting. Repeating clock step, microtask and timer
  // lets chains of awaits and delays run on, up to 1200 on the game clock.
  for (let i = 0; i < 12; i++) {
    clock.step(100);
    await Promise.resolve();
    await new Promise((resolve) => setTimeout(resolve));
  }
};

beforeEach(() => {
  setHost(new HeadlessHost());
  RV.UI = UiCtrl;
  const remove = installTables({
    ...heroTables,
    item: [...heroTables.item, { id: Oil, name: "灯油", stack: 99 }],
    guide: rows,
    monster: [{ id: 900, type: 5 }],
    storyInstanceEasyChapter: [
      { id: City, storyType: 8 },
      { id: 5, storyType: 1, chapterId: 1 },
    ],
    functionJump: [{ id: 4, openUi: "RoleMainCtrl" }],
  });
  ConfigJsonCtrl.Interface = {
    Lang_cnJson: new Map([
      ["notEnough", { content: "{0}不足" }],
      ["guide_progress_notEnough", { content: "任务目标尚未达成" }],
      ["guide_already_completed", { content: "任务已经完成" }],
    ]),
  } as never;
  // Made once per test and returned on each call, so that what a test writes into the player is
  // what the manager reads.
  const own = newPlayer();
  NetMgr.inst._client = { getPlayer: () => own } as never;
  vi.spyOn(NetMgr.inst, "rpc", "get").mockReturnValue(rpc as never);
  calls = [];
  tips = [];
  // The set outlives a test, unlike `calls` and `tips`, which are replaced.
  refuse.clear();
  E.on(Evt.TIP_NOTICE, calls, (tip) => tips.push(tip));
  Object.assign(current, { type: WorldType.RezirevaroMainCity, world: undefined, request: undefined });
  // The cast allows `new` where the type doesn't, which gives each test a manager of its own
  // instead of a shared one.
  quests = new (ExperiencedMgr as unknown as new () => ExperiencedMgr)();
  // Vitest runs a function returned from beforeEach as cleanup after the test.
  return () => {
    clock.reset();
    // Services live as long as the game; here each test has its own.
    (E as unknown as { _evts: Map<string, unknown> })._evts.clear();
    remove();
    vi.restoreAllMocks();
  };
});

test("lists begin with what can be handed in; any one group of conditions is enough", async () => {
  // Five kills fill the first condition of quest 3, but its talk is still at 0 and the second
  // group is untouched, so only quest 4 is done.
  accept(3, 5, 0);
  accept(4, 2);
  expect((await quests.getExperiencedByType(achievement)).map(({ guideId }) => guideId)).toEqual([4, 3]);
  // Five of five kills fill the second group. Both quests are done now, and 4 with sort 8 stays
  // ahead of 3 with sort 9.
  player().guide.accepted[3].guideComplete[1].guideCompleteData[0].count = 5;
  expect((await quests.getExperiencedByType(achievement)).map(({ guideId }) => guideId)).toEqual([4, 3]);
  // With 4 back at 0 of 2, being done outweighs the sort number and 3 moves to the front.
  player().guide.accepted[4].guideComplete[0].guideCompleteData[0].count = 0;
  expect((await quests.getExperiencedByType(achievement)).map(({ guideId }) => guideId)).toEqual([3, 4]);
});

test("the day's tasks: what can be claimed, what is to be done, what is over", async () => {
  const task = (id: number, state: TaskState, count: number) => {
    const progress = newProgress(id, done([KillMonster, 0, 1]) as never);
    progress.guideComplete[0].guideCompleteData[0].count = count;
    player().guide.everyDayTask[id] = Object.assign(new npcTask(), { state, task: progress });
  };
  task(5, TaskState.Received, 0);
  task(6, TaskState.Complete, 1);
  task(7, TaskState.Received, 1);
  task(8, TaskState.Unclaimed, 0);
  // 7 has its count and can be claimed, 5 is still at 0 of 1, 6 is over, and the unclaimed 8 is
  // left out.
  expect((await quests.getExperiencedDailyData()).map(({ guideId }) => guideId)).toEqual([7, 5, 6]);
  for (const id of [5, 6, 7, 8]) quests.experGotoOrFinish_task(id);
  // Checked without settling: the stub records a call at once, so the claim has to leave in the
  // same turn as the press. The other three ids send nothing.
  expect(calls).toEqual([["completeTask", 7]]);
});

test("a new day's tasks are fetched and shown to whoever is awake", async () => {
  const { guide } = player();
  // The new task reaches the player as a side effect of this call, so it shows up only if the
  // reset really asks the server.
  const getServerTime = async () => void (guide.everyDayTask[5] = new npcTask());
  vi.spyOn(NetMgr.inst, "rpc", "get").mockReturnValue({ ...rpc, player: { getServerTime } } as never);
  const seen: string[][] = [];
  E.on(Guide.Evt.GUIDE_UPDATE_GUIDE_STATE, seen, () => seen.push(Object.keys(guide.everyDayTask)));
  for (const begin of pushServices.dayReset) begin();
  await settle();
  // Only the last event counts, since earlier ones may come before the fetch is through.
  expect(seen.at(-1)).toEqual(["5"]);
});

test("a novices' stage with its errands, of which an unknown one keeps its place", () => {
  accept(20);
  player().guide.completed[21] = newProgress(21, []);
  // The conditions of quest 20 name 21 and 22. The first is found among the completed; 22 has
  // neither record nor row and leaves undefined in its place.
  expect(quests.getExperiencedNoviceData().map((record) => record?.guideId)).toEqual([20, 21, undefined]);
});

// Quests are searched by ascending id and the last match wins. Quests 3, 4 and 6 all accept
// monster 900, so 6 gets the progress; a talk with target 77 suits 1 and 3, so 3 gets it. Event 61
// suits none, while a level-up is recorded although no quest waits for it.
test.each<[deed: [GuideFinishType, number?], expected: unknown[][]]>([
  // The last quest that waits for any or for this monster hears of it.
  [
    [KillMonster, 900],
    [
      ["recordKillBoss", 900],
      ["updateProgress", 6, 1, KillMonster],
    ],
  ],
  [[FinishEvent, 60], [["completeEvent", 60]]],
  [[FinishEvent, 61], []],
  [[RoleLvUpHand], [["recordLevelUpByHand", 1]]],
  [[Chat, 77], [["updateProgress", 3, 1, Chat]]],
  // One talk counts once.
  [[NpcTaskChat, 5], [["updateProgress", 5, 1, NpcTaskChat]]],
])("the server hears of %j", async (deed, expected) => {
  for (const id of [1, 3, 4, 5, 6, 7]) accept(id);
  await quests.refreshExperProgress(deed);
  expect(calls).toEqual(expected);
});

test("quests are handed in one after the other; a refusal is told and doesn't hold up the next", async () => {
  // A count of 9 is above both targets, 2 and 1, and still counts as done. Quest 2 stays at 0.
  for (const id of [4, 1]) accept(id, 9);
  accept(2);
  for (const id of [4, 4, 2, 1]) quests.finishExperienced_guide(id);
  refuse.add("complete");
  await settle();
  // Four presses make two calls, in the order of the presses and not of the ids: neither the
  // repeated 4 nor the unfinished 2 adds one.
  expect(calls).toEqual([
    ["complete", 4],
    ["complete", 1],
  ]);
  expect(tips).toEqual(["任务目标尚未达成", "任务目标尚未达成", "任务目标尚未达成"]);
});

test("a code with a quest's id has its text", async () => {
  player().guide.completed[1] = newProgress(1, []);
  quests.finishExperienced_guide(1);
  await settle();
  expect(tips).toEqual(["任务已经完成"]);
});

test("who lacks only the things that a quest takes hears which", async () => {
  // The kill is there, 1 of 1, but the oil stands at 0 of 2, so the tip names the oil through the
  // "{0}" of its text.
  accept(6, 1, 0);
  quests.experGotoOrFinish_guide(6);
  await settle();
  expect(tips[0]).toBe("灯油不足");
});

const npc = { typeID: Captain, platform: {}, x: 700 };
const world = () => ({
  // Only the captain is present; other ids give undefined, as for somebody who isn't in this
  // world.
  getActor: (id: number) => (id === Captain ? npc : undefined),
  clickEvent: { ActorClick: vi.fn() },
});

test("what a quest brings in gold and experience is added up", () => {
  const { Money, HeroExp } = CurrencyType;
  const rewards = [
    [Money, 5],
    [Oil, 9],
    [HeroExp, 3],
    [Money, 7],
  ];
  const answer = () => rewards.map(([cid, num]) => ({ type: 0, cid, num }));
  E.on(Gacha.Evt.GACHA_GET_DROPDATA_BY_GACHAID, rewards, answer);
  // Money adds up to 5 + 7 = 12 and experience to 3, while the oil belongs to neither. The skipped
  // places hold the names.
  const [, gold, , experience] = quests.getExperiencedGoldExpInfo(1);
  expect([gold, experience]).toEqual([12, 3]);
});

test("a press leads to the talk, to the stage or to the screen that a quest is about", () => {
  const here = world();
  current.world = here as never;
  const sail = vi.fn();
  const inst = { event: { chapterID: 0 }, switchToLevelMap: sail };
  vi.spyOn(WorldMgr, "inst", "get").mockReturnValue(inst as never);
  const jumps: unknown[] = [];
  E.on(FunJump.Evt.FUNCTION_JUMP, jumps, (jump) => jumps.push(jump));
  // All three are accepted with counts at 0, so a press leads somewhere instead of handing in: 1
  // to the captain, 2 to stage 5 of chapter 1, 7 to jump 4. The current world is the main city,
  // which is why the stage is reached by a switch of maps.
  for (const id of [1, 2, 7]) {
    accept(id);
    quests.experGotoOrFinish_guide(id);
  }
  expect(here.clickEvent.ActorClick).toHaveBeenCalledWith(npc.platform, npc.x, npc);
  expect(sail.mock.calls).toEqual([[1, 5]]);
  expect(jumps).toEqual([[4]]);
});

test("whoever comes home with a finished quest is fetched by the one who waits for it", () => {
  accept(1).guideComplete[0].guideCompleteData[0].count = 1;
  current.world = world() as never;
  vi.spyOn(WorldMgr, "inst", "get").mockReturnValue({ event: {}, switchToMainCity() {} } as never);
  quests.leadToPerson(1, true);
  const fetched = vi.fn();
  // Listening starts only after leadToPerson, so the one event counted comes from the closed
  // loading screen and the step after it.
  E.on(Guide.Evt.GUIDE_UPDATE_GUIDE_STATE, fetched, fetched);
  E.event(UI.Evt.CLOSE_CHANGECHAPTERLOADING_UI);
  clock.step(16);
  expect(fetched).toHaveBeenCalledOnce();
});

test("marks over people: new, seen, and ready to be handed in to them", () => {
  // Seen quests are kept in local storage, which the setup doesn't renew. The test takes a key of
  // its own and resets the manager at the end.
  LocalStorageMgr.inst.storageRootKey = "somebody";
  current.world = world() as never;
  expect(getNPCTaskSign(Captain)).toBeUndefined();
  accept(2);
  expect([...getSceneNPCTasks(true).keys()]).toEqual([Captain]);
  expect(getNPCTaskSign(Captain)).toBe("tanhao_zhixian");
  recordOpenFirstTask(2);
  expect(getNPCTaskSign(Captain)).toBe("wenhao_hui");
  expect(quests.getNPCTaskComplateState(true, Captain)).toBe(false);
  // Replaces the record with one at 1 of 1. The quest names no other person to take it back, so
  // the captain who gave it does, and being done outranks having been seen.
  accept(2, 1);
  expect(quests.getNPCTaskComplateState(true, Captain)).toBe(true);
  expect(getOverNPCTaskInfos(Captain)?.length).toBe(1);
  expect(getNPCTaskSign(Captain)).toBe("wenhao_zhixian");
  LocalStorageMgr.inst.reset();
});

test("progress from the server shows once a frame, however many quests it touches", () => {
  const heard = vi.fn();
  accept(3);
  E.on(Guide.Evt.GUIDE_UPDATE_GUIDE_STATE, heard, heard);
  // Two pushes fall into one frame. The counts are totals, so the later one stands: 2, not 1 + 2 =
  // 3. Listeners hear of both together, once the clock has moved on.
  for (const count of [1, 2]) {
    const push = newProgress(3, DBC.guide.need(3).complete);
    push.guideComplete[0].guideCompleteData[0].count = count;
    E.event(Guide.Evt.SERVER_TO_CLIENT_UPDATE, undefined, [push]);
  }
  clock.step(16);
  expect(player().guide.accepted[3].guideComplete[0].guideCompleteData.map(({ count }) => count)).toEqual([2, 0]);
  expect(heard).toHaveBeenCalledTimes(1);
});
