/*
 * Runs the pages of the log without a display, against small tables and a made-up server. Before
 * each test a new player, tables and mocks are set up, and the function returned there takes the
 * screens and tables down again. Tests write straight into the player's state, open a page, let
 * its promises settle with drawn, and read the visible parts of the view. Where the state changes
 * later, they send the update event by hand, as the pages redraw only on that.
 */
import { beforeAll, beforeEach, expect, test, vi } from "vitest";
import { E } from "../../../../common/E.ts";
import { GG } from "../../../../common/GameGlobal.ts";
import { Gacha } from "../../../../common/names/Gacha.ts";
import { UI } from "../../../../common/names/UI.ts";
import { RV } from "../../../../common/RV.ts";
import "../../../../engine/controls/kinds.ts";
import "../../../../start/sceneScripts.ts";
import { ConfigJsonCtrl } from "../../../../config/ConfigJsonCtrl.ts";
import { DB } from "../../../../config/DB.ts";
import { DBC } from "../../../../config/DBC.ts";
import { clock } from "../../../../engine/Clock.ts";
import { HeadlessHost } from "../../../../engine/HeadlessHost.ts";
import { setHost } from "../../../../engine/Host.ts";
import type { Node } from "../../../../engine/Node.ts";
import { stage } from "../../../../engine/Stage.ts";
import { loadScenePack } from "../../../../engine/scene/scenePack.ts";
import { decorateTask, newProgress, npcTask } from "../../../../model/quest/questRecords.ts";
import { ExperienceRewardType, GuideFinishType, GuideType, TaskState } from "../../../../model/quest/questTypes.ts";
import { heroTables, newPlayer } from "../../../../model/testing/heroTables.ts";
import { installTables } from "../../../../model/testing/tables.ts";
import { NetMgr } from "../../../../net/NetMgr.ts";
import { BaseUiCtrl } from "../../../../ui/BaseUiCtrl.ts";
import { RedRefreshMgr } from "../../../../ui/red/RedRefreshMgr.ts";
import { UiCtrl } from "../../../../ui/UiCtrl.ts";
import { listedFunctions } from "../window/FunctionOpenCtrl.ts";
import { ExperiencedAchievesCtrl } from "./ExperiencedAchievesCtrl.ts";
import { ExperiencedAdventureCtrl } from "./ExperiencedAdventureCtrl.ts";
import { ExperiencedCarrierHomeCtrl } from "./ExperiencedCarrierHomeCtrl.ts";
import { activityShare, ExperiencedDailyCtrl } from "./ExperiencedDailyCtrl.ts";
import { ExperiencedMainCtrl } from "./ExperiencedMainCtrl.ts";
import { ExperiencedNoviceTaskCtrl } from "./ExperiencedNoviceTaskCtrl.ts";

const { KillMonster, FinishTask } = GuideFinishType;
/**
 * One group with a single condition, in the order kind, an unused place, and total.
 */
const kills = (count: number) => [{ condition: [[KillMonster, 0, count]] }];

const player = () => NetMgr.inst.player;
/**
 * Puts a quest among the accepted ones with the given progress. Calling it again for the same id
 * replaces the record, which is how a test moves a quest forward.
 */
const accept = (id: number, count = 0) => {
  const record = newProgress(id, DBC.guide.need(id).complete);
  // Sets the count of each condition in the first group, the only one that these tables have.
  for (const data of record.guideComplete[0].guideCompleteData) data.count = count;
  player().guide.accepted[id] = record;
};

let claims: number[];

beforeAll(() => loadScenePack());
// Pages ask for their scene files in their constructors. The scenes come from the pack loaded
// above, so those requests are dropped.
vi.spyOn(BaseUiCtrl.prototype, "addUrl").mockImplementation(() => {});
beforeEach(() => {
  setHost(new HeadlessHost());
  RV.UI = UiCtrl;
  // Kept so that the cleanup can put both back, since they are shared by everything that runs in
  // this process.
  const { Interface } = ConfigJsonCtrl;
  const { HomeDecrateJson } = DB;
  ConfigJsonCtrl.Interface = { Lang_cnJson: new Map() } as never;
  GG.Setting = { ...GG.Setting, COLOR_GREEN: "#00ff00", COLOR_RED: "#ff0000" };
  Object.assign(DB, { HomeDecrateJson: new Map() });
  const remove = installTables({
    ...heroTables,
    guide: [
      { id: 1, type: GuideType.Main, name: "早晨", desc: "赶走云团", rewardPoint: 20, complete: kills(5) },
      ...[11, 12, 13].map((id) => ({ id, type: GuideType.achievement, name: `${id}`, complete: kills(1) })),
      {
        id: 20,
        type: GuideType.noviceTask,
        group: 2,
        complete: [{ condition: [21, 22, 23, 24].map((id) => [FinishTask, 0, 1, id]) }],
      },
      ...[21, 22, 23, 24].map((id) => ({ id, type: GuideType.noviceTask, name: `${id}`, complete: kills(1) })),
    ],
    homeDecrateSuit: [
      { id: 1, schedule: 1, decrate: [501] },
      { id: 2, schedule: 2 },
      { id: 3, schedule: 3 },
    ],
    functionOpen: [
      { id: 1, sort: 5 },
      { id: 2, sort: 1 },
      { id: 3, sort: 2 },
      { id: 4, sort: 0 },
    ],
    task: [{ id: 1, name: "登录", complete: kills(1) }],
    experienceActives: [{ id: 1, active: [20, 40].map((at) => ({ stage: at })), reward: [] }],
    experiencePoints: [
      { id: 1, experiencePoint: 40, name: "阿锤", desc1: "加入", type: ExperienceRewardType.GachaReward },
    ],
  });
  // Made once for each test and handed out on each call, so that changes made by a test are still
  // there when a page reads them.
  const own = newPlayer();
  NetMgr.inst._client = { getPlayer: () => own } as never;
  claims = [];
  // Plays the server: it notes the id, drops the quest from the accepted ones, and pays one item
  // whose cid is that id. The rewards shown can therefore be compared directly with the claims.
  const complete = async (id: number) => {
    claims.push(id);
    delete player().guide.accepted[id];
    // The third comes with the first two, and is done already.
    if (claims.length === 2) accept(13, 1);
    return { items: [{ cid: id, count: 1 }], itemsTemp: [] };
  };
  // Only complete exists here, so a test that needs another call to the server has to add it.
  vi.spyOn(NetMgr.inst, "rpc", "get").mockReturnValue({ guide: { complete } } as never);
  vi.spyOn(RedRefreshMgr, "inst", "get").mockReturnValue({ task: async () => {}, init() {} } as never);
  // Vitest runs a function returned from beforeEach after the test.
  return () => {
    // Copied first, because destroying a screen may change the list being walked.
    for (const screen of [...UiCtrl.ins.uiList.values()]) screen.destroy();
    stage.destroyChildren();
    clock.reset();
    remove();
    ConfigJsonCtrl.Interface = Interface;
    Object.assign(DB, { HomeDecrateJson });
  };
});

const drawn = async () => {
  // Pages load their records through several awaits. A few empty turns let those finish before the
  // clock moves on by one frame.
  for (let i = 0; i < 8; i++) await Promise.resolve();
  clock.step(16);
};
const open = async <C extends BaseUiCtrl<any>>(page: new () => C): Promise<NonNullable<C["view"]>> => {
  const { view } = UiCtrl.open(page, stage);
  await drawn();
  return view;
};

test("claiming all achievements also takes those that come with them, and shows everything at once", async () => {
  // Both have one kill of one, so they can be claimed at once. Quest 13 isn't accepted yet and
  // appears only with the second claim.
  for (const id of [11, 12]) accept(id, 1);
  const shown: number[][] = [];
  E.on(Gacha.Evt.GACHA_POP_REWARD_PANEL, shown, (reward) => void shown.push(reward!.items!.map(({ cid }) => cid)));
  const view = await open(ExperiencedAchievesCtrl);
  expect([view.list_task.length, view.img_getAll.visible]).toEqual([2, true]);
  // The second click comes while the first is still at work, and must not claim anything twice.
  for (let i = 0; i < 2; i++) view.btn_getAll.emit("click", undefined as never);
  for (let i = 0; i < 5; i++) await drawn();
  // Three claims but a single panel: shown holds one list with all three items.
  expect([claims, shown, view.img_getAll.visible]).toEqual([[11, 12, 13], [[11, 12, 13]], false]);
});

test("points of the adventure, what they bring next, and a button for each state of a quest", async () => {
  // Two of five kills leave the quest open, and 20 points fall short of the 40 that the only
  // reward asks for.
  accept(1, 2);
  player().guide.experiencePoint = 20;
  const view = await open(ExperiencedAdventureCtrl);
  const [row] = view.list_task.cells;
  expect([view.lab_curExperiencedValue.text, view.lab_nameWhite.text, view.btn_unlock.visible]).toEqual([
    "20",
    "阿锤",
    false,
  ]);
  expect([row.lab_taskContent.text, row.button_goto.visible, row.button_getReward.visible]).toEqual([
    "赶走云团",
    true,
    false,
  ]);
  // Five of five kills finish the quest, and 50 points go past the 40. Nothing is drawn until the
  // event below.
  accept(1, 5);
  player().guide.experiencePoint = 50;
  E.event("GUIDE_UPDATE_GUIDE_STATE");
  await drawn();
  // The row is the one read before the event, so this also shows that the list uses its cells
  // again.
  expect([row.button_goto.visible, row.button_getReward.visible, view.btn_unlock.visible]).toEqual([false, true, true]);
});

test("a novices' stage can be claimed when its four errands are over", async () => {
  // Quest 20 is the stage itself, whose conditions name the errands 21 to 24.
  accept(20);
  for (const id of [21, 22, 23]) player().guide.completed[id] = newProgress(id, DBC.guide.need(id).complete);
  const view = await open(ExperiencedNoviceTaskCtrl);
  const state = () => [
    view.img_task3.visible,
    view.img_task4.visible,
    view.button_finish.visible,
    view.box_pointReward2.visible,
  ];
  // Three errands are over: the third mark shows, the fourth and the button don't, and badge 2
  // comes from the group of the stage.
  expect(state()).toEqual([true, false, false, true]);
  player().guide.completed[24] = newProgress(24, DBC.guide.need(24).complete);
  E.event("GUIDE_UPDATE_GUIDE_STATE");
  await drawn();
  expect(state()).toEqual([true, true, true, true]);
});

test("a task of the day that has been claimed stays, and can't be pressed", async () => {
  const task = newProgress(1, DBC.task.need(1).complete);
  // The record goes straight into the player's state as Complete, so no claim has to be made
  // through the server.
  player().guide.everyDayTask[1] = Object.assign(new npcTask(), { state: TaskState.Complete, task });
  const view = await open(ExperiencedDailyCtrl);
  expect(view.list_task.cells[0].button_finish.disabled).toBe(true);
});

test("furniture of a suit with what the player has of it, and the tasks that it brings", async () => {
  // Of the three suits in the table, schedule 1 gives suit 1 as open and suit 2 as the next one,
  // but not suit 3.
  player().home.suitSchedule = 1;
  // Both stand in a room.
  player().collect.addDecrate(1, 501, 2);
  const key = 7;
  const record = Object.assign(new decorateTask(), { suitId: 1, taskId: 1, state: TaskState.Received });
  // The index leads from suit 1 to key 7, and that key leads to the record.
  Object.assign(player().guide, { suitTaskIndex: { 1: [key] }, suitTask: { [key]: record } });
  record.task = newProgress(1, DBC.task.need(1).complete);
  const view = await open(ExperiencedCarrierHomeCtrl);
  expect([view.list_rewards.length, view.view_icon0.visible, view.view_icon1.visible]).toEqual([2, true, false]);
  // The player has two of furniture 501, and the suit names it once.
  expect(view.view_icon0.label_count.text).toBe("2/1");
  const [row] = view.list_task.cells;
  // A received task can be given up, so its close button shows. Killing isn't a thing with an
  // icon, so the total stands in the text as /1.
  expect([row.lab_btnText.text, row.btn_close.visible, row.lab_needNum.text]).toEqual(["前往", true, "/1"]);
  view.btn_task.emit("click", undefined as never);
  // After the press the list is empty, though the task is still in the player's state.
  expect([view.list_task.length, view.btn_lock.visible]).toEqual([0, false]);
});

test("functions with a gift come first, then those to come", () => {
  // Function 1 is open with its gift untaken, 3 is open with the gift taken, and 2 and 4 aren't
  // open.
  player().functionOpen.open = { 1: true, 3: true };
  player().functionOpen.rewardRecved = { 3: true };
  // Function 1 leads in spite of having the highest sort, and 4 isn't listed although its sort is
  // the lowest.
  expect(listedFunctions()).toEqual([1, 2, 3]);
});

test.each([
  [0, 0],
  [10, 1 / 6],
  [15, 0.25],
  [50, 5 / 6],
  [51, 1],
])("activity of %i fills %f of the bar", (activity, share) => {
  // Compared with a tolerance, since sixths have no exact binary value.
  expect(activityShare(activity, [10, 20, 30, 40, 50])).toBeCloseTo(share);
});

test("the log shows one page at a time, and closes it with itself", async () => {
  const isOpen = (id: string) => UiCtrl.get(id)?.isOpen ?? false;
  const pages = [UI.UICtrlEnum.ExperiencedDailyCtrl, UI.UICtrlEnum.ExperiencedAchievesCtrl];
  // The parameter 1 asks for the achievements, so the daily page, which is the default, must not
  // open.
  const { tab_func } = UiCtrl.open(ExperiencedMainCtrl, stage, [1]).view!;
  expect([tab_func.selectedIndex, ...pages.map(isOpen)]).toEqual([1, false, true]);
  // Without a home ship there are no tasks of it.
  expect(tab_func.childByName<Node>("item5")!.visible).toBe(false);
  // Setting the index calls the handler of the log, which closes the old page before it opens the
  // new one.
  tab_func.selectedIndex = 0;
  expect(pages.map(isOpen)).toEqual([true, false]);
  // Only the log is closed here, and it has to take its open page along.
  UiCtrl.close(ExperiencedMainCtrl);
  expect(pages.map(isOpen)).toEqual([false, false]);
});
