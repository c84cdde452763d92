/*
 * Runs the talk screens, the list of heads and the typewriter headless against small tables and a
 * stubbed world. Before a test the host, tables, player and world are set up anew, and the
 * function returned there takes them down again. Tests accept quests straight into the player's
 * record, finish them by raising a count, and move time with the engine clock, so no real waiting
 * happens. Results are read from the views, from recorded events and from spies on the screen
 * manager.
 */
import { afterAll, beforeAll, beforeEach, expect, test, vi } from "vitest";
import { E } from "../../../common/E.ts";
import { GG } from "../../../common/GameGlobal.ts";
import { LocalStorageMgr } from "../../../common/LocalStorageMgr.ts";
import { Guide } from "../../../common/names/Guide.ts";
import { UI } from "../../../common/names/UI.ts";
import { RV } from "../../../common/RV.ts";
import "../../../engine/controls/kinds.ts";
import "../../../start/sceneScripts.ts";
import { ConfigJsonCtrl } from "../../../config/ConfigJsonCtrl.ts";
import { DBC } from "../../../config/DBC.ts";
import { clock } from "../../../engine/Clock.ts";
import { HeadlessHost } from "../../../engine/HeadlessHost.ts";
import { setHost } from "../../../engine/Host.ts";
import { stage } from "../../../engine/Stage.ts";
import { loadScenePack } from "../../../engine/scene/scenePack.ts";
import { newProgress } from "../../../model/quest/questRecords.ts";
import { GuideFinishType, GuideType } from "../../../model/quest/questTypes.ts";
import { heroTables, newPlayer } from "../../../model/testing/heroTables.ts";
import { installTables } from "../../../model/testing/tables.ts";
import { NetMgr } from "../../../net/NetMgr.ts";
import { BaseUiCtrl } from "../../../ui/BaseUiCtrl.ts";
import { UiCtrl } from "../../../ui/UiCtrl.ts";
import { ActorType } from "../../../world/actor/ActorType.ts";
import { current } from "../../../world/current.ts";
import { WorldType } from "../../../world/WorldType.ts";
import { multiLayerComp } from "../tutorial/target.ts";
import { CharacterInfoCtrl } from "./CharacterInfoCtrl.ts";
import { chattedIds } from "./chatted.ts";
import { NPCHeadIconView } from "./NPCHeadIconView.ts";
import { GuideorTaskType, NPCHeadListView } from "./NPCHeadListView.ts";
import { NpcChatCtrl } from "./NpcChatCtrl.ts";
import { NpcChatMgr } from "./NpcChatMgr.ts";
import type { NpcTaskChatView } from "./NpcTaskChatCtrl.ts";
import { NpcTaskChatCtrl } from "./NpcTaskChatCtrl.ts";
import { Typewriter } from "./Typewriter.ts";

const { Interface } = ConfigJsonCtrl;
// The setup replaces this static field before each test, so the value saved at import is put back
// at the end.
afterAll(() => {
  ConfigJsonCtrl.Interface = Interface;
});

const Captain = 30001;
const { Chat, FinishStory, NpcTaskChat } = GuideFinishType;

const npc = { type: ActorType.NPC, typeID: Captain, x: 700, faceTo() {}, platform: {} };
/**
 * walk is declared further down, which works because getInput reads it when called, after the
 * module has finished loading.
 */
const hero = { faceTo: vi.fn(), enableComp() {}, inputs: { getInput: () => ({ Navigation: walk }) } };
/** The hero arrives at once. */
const walk = (_platform: unknown, _x: number, arrived?: () => void) => arrived?.();

const span = (text: string) => `<span color='#3a2e22'>${text}</span>`;
/**
 * All quests belong to the same NPC. Quests 4 and 5 differ in nothing but their id, so a deed
 * counted for the wrong one shows up.
 */
const rows = [
  {
    id: 1,
    type: GuideType.Main,
    mainline: 1,
    sort: 1,
    npcId: Captain,
    name: "早晨",
    complete: [{ condition: [[Chat, 0, 1, 101]] }],
  },
  {
    id: 2,
    type: GuideType.StoryBranch,
    npcId: Captain,
    name: "灯油",
    firstChatId: 103,
    finishChatId: 102,
    complete: [{ condition: [[FinishStory, 0, 1, 5]] }],
  },
  ...[4, 5].map((id) => ({
    id,
    type: GuideType.npcTask,
    npcId: Captain,
    gotoNpcId: Captain,
    firstChatId: 103,
    complete: [{ condition: [[NpcTaskChat, 0, 1]] }],
  })),
  { id: 3, type: GuideType.Main, npcId: Captain, taskType: 1, complete: [{ condition: [[FinishStory, 0, 1, 6]] }] },
];

/**
 * Returns the first counter inside the stored record, not a copy, so a test finishes the quest by
 * setting its count to 1.
 */
const accept = (id: number) => {
  const record = newProgress(id, DBC.guide.need(id).complete);
  NetMgr.inst.player.guide.accepted[id] = record;
  return record.guideComplete[0].guideCompleteData[0];
};

beforeAll(() => loadScenePack());
// Scenes are there already: screens open at once.
vi.spyOn(BaseUiCtrl.prototype, "addUrl").mockImplementation(() => {});
// The function returned at the end is run by vitest after each test as its cleanup.
beforeEach(() => {
  setHost(new HeadlessHost());
  RV.UI = UiCtrl;
  ConfigJsonCtrl.Interface = { Lang_cnJson: new Map() } as never;
  const remove = installTables({
    ...heroTables,
    guide: rows,
    monster: [
      {
        id: Captain,
        type: 6,
        name: "船长",
        pic: "npc_30001",
        npcTaskHeadIcon: "npc_30001",
        chatId: [103],
        description: "守着港口",
      },
    ],
    npcChat: [
      { id: 101, desc: span("醒了？你的船把我的早茶都震洒了。"), next: 102, npcName: "船长" },
      { id: 102, desc: span("走吧。"), isPlayer: 1, picDir: -1 },
      { id: 103, desc: span("今天有风。"), npcName: "船长" },
      { id: 104, desc: span("先看看是谁。"), appearShow: "1:1:30001" },
      { id: 105, desc: span("就是他！"), appearShow: "2:1:30001", next: 102 },
      { id: 106, desc: span("今晚有雨。"), pic: "npc_30001", picDir: 1, next: 102 },
      { id: 107, desc: span("来点什么？"), pic: "npc_30001", picDir: -1, next: 102 },
    ],
  });
  GG.Setting = { ...GG.Setting, CAMERA_DIALOG_SCALE_PECT: 1.3, NPCCHAT_DELAY: 2000, NPCCHAT_CLICK_DELAY: 200 };
  // Created once per test, outside getPlayer, so that repeated calls give the same player and
  // accepted quests stay accepted.
  const own = newPlayer();
  NetMgr.inst._client = { getPlayer: () => own } as never;
  // Progress updates resolve at once without a server.
  vi.spyOn(NetMgr.inst, "rpc", "get").mockReturnValue({ guide: { updateProgress: async () => {} } } as never);
  current.type = WorldType.RezirevaroMainCity;
  current.world = {
    running: true,
    scale: 1,
    pause: false,
    resetScale: vi.fn(),
    getActor: (id: number) => (id === Captain ? npc : undefined),
    getMainHeroActor: () => hero,
  } as never;
  return () => {
    // Screens are closed while the stage, clock and tables are still there, as their removal
    // handlers may use them.
    for (const screen of [NpcChatCtrl, NpcTaskChatCtrl, CharacterInfoCtrl]) UiCtrl.close(screen);
    stage.destroyChildren();
    clock.reset();
    remove();
  };
});

/**
 * Emits the click on the view directly, bypassing touch input, and throws if the talk has no view
 * yet.
 */
const press = () => UiCtrl.get(NpcChatCtrl)!.view!.emit("click", { target: stage } as never);
/**
 * Strips the markup so that lines compare as plain text, and gives undefined while there is no
 * view.
 */
const words = () => UiCtrl.get(NpcChatCtrl)?.view?.text_cont.innerHTML.replace(/<[^>]*>/g, "");

/**
 * Turns each head into the index of its visible box: 0 for receive, 1 for conduct, 2 for complete,
 * and -1 if none shows.
 */
const states = (list: NPCHeadListView) =>
  list.panel_npchead.children
    .filter((child) => child instanceof NPCHeadIconView)
    .map((head) => [head.box_receive, head.box_conduct, head.box_complete].findIndex((box) => box.visible));

test("heads of those with quests, the main line first; the player is fetched to hand one in, once", () => {
  const list = stage.addChild(new NPCHeadListView());
  // Quest 2 is accepted before quest 1, so the order of the heads can't come from the order of
  // accepting.
  accept(2);
  const deed = accept(1);
  list.control.setData(GuideorTaskType.NpcGuide_currScene);
  expect(states(list)).toEqual([0, 0]);
  vi.spyOn(UiCtrl, "judgeNOOtherFullUI").mockReturnValue(true);
  // Records the call without opening anything, so the list stays undisturbed and the parameters
  // can be compared.
  const opened = vi.spyOn(UiCtrl, "open").mockReturnValue(undefined as never);
  deed.count = 1;
  // The second round repeats the event with the quest still finished. The single recorded call
  // below proves that the player isn't fetched twice.
  for (let i = 0; i < 2; i++) {
    E.event(Guide.Evt.GUIDE_UPDATE_GUIDE_STATE);
    clock.step(16);
  }
  expect(states(list)).toEqual([2, 0]);
  expect(opened.mock.calls.map(([screen, , params]) => [screen, params])).toEqual([
    [UI.UICtrlEnum.NpcTaskChatCtrl, [Captain, Captain, 1]],
  ]);
  // Later tests open real screens, so the spies on the shared UiCtrl must go.
  vi.mocked(UiCtrl.judgeNOOtherFullUI).mockRestore();
  opened.mockRestore();
});

test("a list that comes after its player fetches him too", () => {
  // The quest is finished before the list exists and no update event follows, so setData alone has
  // to notice it.
  accept(1).count = 1;
  vi.spyOn(UiCtrl, "judgeNOOtherFullUI").mockReturnValue(true);
  const opened = vi.spyOn(UiCtrl, "open").mockReturnValue(undefined as never);
  stage.addChild(new NPCHeadListView()).control.setData(GuideorTaskType.NpcGuide_currScene);
  clock.step(16);
  expect(opened).toHaveBeenCalledOnce();
  vi.mocked(UiCtrl.judgeNOOtherFullUI).mockRestore();
  opened.mockRestore();
});

test("on the map the guide can point at a head, and does so when somebody waits for news", () => {
  const list = stage.addChild(new NPCHeadListView());
  const chains: unknown[] = [];
  // The array doubles as the listener's owner, and void discards the number that push returns.
  E.on(Guide.Evt.OPEN_NOVICE_GUIDE_VIEW, chains, (chain) => void chains.push(chain));
  const deed = accept(3);
  list.control.setData(GuideorTaskType.NpcGuide_Rezirevaro);
  expect(chains).toEqual([]);
  deed.count = 1;
  // The same call as before, now with the quest finished: the guide opens for this one and not for
  // the first.
  list.control.setData(GuideorTaskType.NpcGuide_Rezirevaro);
  expect(chains).toEqual([140]);
  expect(multiLayerComp.get("paGuide_NPCHeadIcon0")?.isSeen).toBe(true);
});

test("a talk waits for the player: a press shows the whole line, a later one goes on", () => {
  accept(1);
  const heard: unknown[] = [];
  E.on(Guide.Evt.GUIDE_COMPLETE_CONDITION, heard, (deed) => void heard.push(deed));
  expect(NpcChatMgr.openNPCChatView(npc as never)).toBe(true);
  // The first talk is still open, so a second one is refused.
  expect(NpcChatMgr.openNPCChatView(npc as never)).toBe(false);
  clock.run(450);
  expect(words()).not.toBe("醒了？你的船把我的早茶都震洒了。");
  // Two presses with no time between them: the first completes the line, and the second must not
  // skip it.
  press();
  press();
  expect(words()).toBe("醒了？你的船把我的早茶都震洒了。");
  // Even a minute of waiting doesn't move a focused talk on.
  clock.run(60_000);
  expect(words()).toBe("醒了？你的船把我的早茶都震洒了。");
  press();
  clock.run(2000);
  expect(words()).toBe("走吧。");
  press();
  clock.run(450);
  expect(UiCtrl.get(NpcChatCtrl)!.isOpen).toBe(false);
  expect(heard).toEqual([[Chat, 101]]);
  expect(chattedIds).toContain(101);
  // The scale of 1.3 comes from the setting made before the test. It stays after the talk because
  // resetScale is a mock that only counts its call.
  expect([current.world!.scale, vi.mocked(current.world!.resetScale).mock.calls.length]).toEqual([1.3, 1]);
});

test.each([106, 107])("offers stand across from who makes them, line %i", (line) => {
  UiCtrl.open(NpcChatCtrl, stage, [npc as never, line, false]);
  clock.run(3000);
  const { box_funcBtnContainer: offers, image_l, image_r } = UiCtrl.get(NpcChatCtrl)!.view!;
  const portrait = image_l.visible ? image_l : image_r;
  // Edges are compared in stage coordinates, since the offers and the portrait may have different
  // parents. The offers must end before the portrait begins, or begin after it ends.
  const [from, to] = [offers.toStage(0, 0).x, offers.toStage(offers.width, 0).x];
  const [left, right] = [portrait.toStage(0, 0).x, portrait.toStage(portrait.width, 0).x];
  expect([portrait.visible, offers.visible, to <= left || from >= right]).toEqual([true, true, true]);
  press();
  expect(offers.visible).toBe(false);
});

test("a talk that a story begins goes on by itself and lets the world go on", () => {
  // Starts out paused, so that false at the end shows that the talk has released the world.
  current.world!.pause = true;
  NpcChatMgr.openNPCChatView(undefined, 101, stage, false);
  clock.run(20_000);
  expect([UiCtrl.get(NpcChatCtrl)!.isOpen, current.world!.pause]).toEqual([false, false]);
  // No row has the id 999, so nothing opens and the answer is false.
  expect(NpcChatMgr.openNPCChatView(undefined, 999)).toBe(false);
});

test("a card presents somebody before he speaks, and in the middle of a talk", () => {
  void NpcChatMgr.ins;
  // The value 1:1:30001 splits into show 1, role 1 and cid 30001, so the card comes first and the
  // talk opens from its callback.
  NpcChatMgr.openNPCChatView(undefined, 104);
  expect(UiCtrl.get(CharacterInfoCtrl)!.view!.rich_name.innerHTML).toBe("船长");
  clock.run(5100);
  expect([UiCtrl.get(CharacterInfoCtrl)!.isOpen, UiCtrl.get(NpcChatCtrl)!.isOpen]).toEqual([false, true]);
  // An open talk would make the next call return false.
  UiCtrl.close(NpcChatCtrl);

  NpcChatMgr.openNPCChatView(undefined, 105);
  clock.run(1500);
  expect(UiCtrl.get(CharacterInfoCtrl)!.isOpen).toBe(true);
  UiCtrl.get(CharacterInfoCtrl)!.view!.btn_skip.emit("click", undefined as never);
  clock.run(450);
  expect(words()).toBe("走吧。");
});

test("somebody tells about a quest the first time, then shows what it asks for, and has a word for its end", () => {
  // Gives the record of opened quests a storage key of its own. The reset at the end keeps it from
  // reaching other tests.
  LocalStorageMgr.inst.storageRootKey = "somebody";
  accept(2);
  const open = () => UiCtrl.open(NpcTaskChatCtrl, stage, [Captain]).view!;
  // Gives whether the talk shows, then the button's label if the details show, or false if they
  // don't.
  const shown = ({ img_chat, img_TaskInfo, btn_next }: NpcTaskChatView) => [
    img_chat.visible,
    img_TaskInfo.visible && btn_next.label,
  ];
  const first = open();
  expect(shown(first)).toEqual([true, false]);
  first.btn_chatNext.emit("click", undefined as never);
  expect(shown(first)).toEqual([false, "前往"]);
  UiCtrl.close(NpcTaskChatCtrl);
  NetMgr.inst.player.guide.accepted[2].guideComplete[0].guideCompleteData[0].count = 1;
  NetMgr.inst.player.name = "小云";
  const last = open();
  expect([shown(last), last.text_chat.innerHTML]).toEqual([[true, false], span("走吧。")]);
  expect([last.lab_NPCName.text, last.image_l.isSeen]).toEqual(["小云", true]);
  last.btn_chatNext.emit("click", undefined as never);
  expect(shown(last)).toEqual([false, "完成"]);
  LocalStorageMgr.inst.reset();
});

// Without an asked quest, the 0 in the last row, the deed goes to quest 4, the first of the two
// accepted.
test.each([
  [5, 5],
  [4, 4],
  [0, 4],
])("a talk about quest %i counts for no other one", (asked, counted) => {
  for (const id of [4, 5]) accept(id);
  const deeds: unknown[] = [];
  E.on(Guide.Evt.GUIDE_COMPLETE_CONDITION, deeds, (deed) => deeds.push(deed));
  UiCtrl.open(NpcTaskChatCtrl, stage, [Captain, Captain, asked]);
  expect(deeds).toEqual([[NpcTaskChat, counted]]);
});

test("signs of markup never show in pieces, and nobody waits long for a line", () => {
  const shown: string[] = [];
  const typewriter = new Typewriter((markup) => shown.push(markup), vi.fn());
  typewriter.start("<b>a&lt;b</b>");
  clock.run(200);
  // The text holds three signs, as the entity counts for one. They show at 0, 25 and 50 ms, with
  // the closing tag present from the start.
  expect(shown).toEqual(["<b>a</b>", "<b>a&lt;</b>", "<b>a&lt;b</b>"]);
  // At 25 ms a sign, 200 signs would take about 5 seconds. The 61st step, at 1500 ms, passes the
  // limit and shows the rest, so 1600 ms is enough.
  typewriter.start("风".repeat(200));
  clock.run(1600);
  expect(shown.at(-1)).toHaveLength(200);
});
