/*
 * Opens fight screens on the engine's stage and checks how they end: by their buttons, by time
 * running out, or by something else closing them. World, player and tables are set up afresh for
 * each test and taken down after it. Loading a screen is awaited in real time through show,
 * whereas game time moves when run steps the clock. What the fight or the server would do is
 * played with events and with promises that the test settles itself.
 */
import { afterEach, beforeAll, beforeEach, expect, test, vi } from "vitest";
import { UnitProperty } from "../../../battle/battleTypes.ts";
import { E } from "../../../common/E.ts";
import { EventHandler } from "../../../common/EventHandler.ts";
import { Evt } from "../../../common/Evt.ts";
import { Rezirevaro } from "../../../common/names/Rezirevaro.ts";
import { UI } from "../../../common/names/UI.ts";
import { RV } from "../../../common/RV.ts";
import { clock } from "../../../engine/Clock.ts";
import { stage } from "../../../engine/Stage.ts";
import { loadScenePack } from "../../../engine/scene/scenePack.ts";
import { sound } from "../../../engine/sound/sound.ts";
import "../../../engine/controls/kinds.ts";
import "../../../start/sceneScripts.ts";
import { setGlobalPlayer } from "../../../model/player/rootPlayer.ts";
import { InstanceBattleTypeMgr } from "../../../modes/chapter/InstanceBattleTypeMgr.ts";
import { NetMgr } from "../../../net/NetMgr.ts";
import type { BaseUiCtrl } from "../../../ui/BaseUiCtrl.ts";
import { UiCtrl } from "../../../ui/UiCtrl.ts";
import { current } from "../../../world/current.ts";
import { useRows } from "../../../world/testing/rows.ts";
import { leaveWorld, openWorld } from "../../../world/testing/world.ts";
import { WorldType } from "../../../world/WorldType.ts";
import { HeroMgr } from "../../heroes/HeroMgr.ts";
import { ChangeChapterLoadingCtrl } from "../../root/ChangeChapterLoadingCtrl.ts";
import { LegacyCtrl } from "../cards/LegacyCtrl.ts";
import { AirshiHpTopUICtrl } from "../hud/AirshiHpTopUICtrl.ts";
import { BossHpTopUICtrl } from "../hud/BossBarCtrl.ts";
import { PauseCtrl } from "../hud/PauseCtrl.ts";
import { BattleResurgenceCtrl } from "./BattleResurgenceCtrl.ts";

const GROUND = `
  ........
  ########`;
const BOSS = 7;

let undo: () => void;
const story = {
  getStar: () => 1,
  // Permission is granted on the client's side, so a refusal in these tests comes from the server
  // call.
  canResurrection: () => [true, "", true],
  getResurrectionCost: () => ({ cid: 28, count: 1 }),
};
const player = {
  pid: 1,
  storyInstance: story,
  dayReset: { getDictValue: () => 0 },
  vip: { getCfg: () => ({ freeResurrectionTimes: 1, resurrectionTimes: 3, oneResurrectionTimes: 2 }) },
  item: { getItemNum: () => 9 },
};

beforeAll(() => loadScenePack());
beforeEach(() => {
  vi.spyOn(console, "warn").mockReturnValue();
  openWorld(GROUND);
  RV.UI = UiCtrl;
  undo = useRows({
    monster: [{ id: BOSS, name: "蟹", hpQuantity: 4 }],
    legacy: [1, 2, 3].map((id) => ({ id, quality: 1 })),
  });
  setGlobalPlayer(player as never);
  // Written straight into the private field, so that screens asking NetMgr for the player get the
  // fake one.
  Object.assign(NetMgr.inst, { _client: { getPlayer: () => player } });
});
afterEach(() => {
  leaveWorld();
  undo();
  vi.restoreAllMocks();
});

/** Answers when the screen's files are there and it stands. */
async function show<C extends BaseUiCtrl>(screen: new () => C, ...params: unknown[]): Promise<C> {
  const opened = UiCtrl.open<C>(screen, stage, params);
  // The view appears after asynchronous loading. Without this wait the tests would reach for
  // controls that aren't there yet.
  await vi.waitFor(() => expect(opened.view?.displayed).toBe(true));
  return opened;
}
const run = (ms: number) => {
  // Rounds up to whole frames: run(100) makes 7 steps, which are 112 ms.
  for (let at = 0; at < ms; at += 16) clock.step(16);
};

test("a pause holds the world at once, and time and sound when its buttons stand, and gives all back however it ends", async () => {
  current.type = WorldType.Rezirevaro;
  const { world } = current;
  const pause = await show(PauseCtrl);
  // The world stops with the opening, while clock and sound still run, so the screen's own opening
  // can play.
  expect([world!.pause, clock.paused, sound.paused]).toEqual([true, false, false]);
  run(1500);
  expect([clock.paused, sound.paused, pause.view!.box_btnGroup1.visible]).toEqual([true, true, true]);
  pause.view!.btn_continue.emit("click", {} as never);
  expect([world!.pause, clock.paused, sound.paused]).toEqual([false, false, false]);

  await show(PauseCtrl);
  run(100);
  UiCtrl.close(PauseCtrl);
  // Closed before its buttons stood, the pause must not stop the clock later on, and these 1500 ms
  // would bring that to light.
  run(1500);
  expect([world!.pause, clock.paused]).toEqual([false, false]);
});

test("a pause ends when the fight behind it does, before and after its buttons stand", async () => {
  const pause = await show(PauseCtrl);
  run(1500);
  // Here a cutscene ends the pause after its buttons stand; below, the loading screen ends it
  // before they do.
  E.event(Evt.UI_CUTSCENES, undefined, [true]);
  expect([pause.isOpen, clock.paused, sound.paused]).toEqual([false, false, false]);

  await show(PauseCtrl);
  UiCtrl.open(ChangeChapterLoadingCtrl, stage, [
    EventHandler.create(undefined, () => {}),
    UI.ChapterJumpLoadingEm.BigHead,
  ]);
  run(1500);
  expect([pause.isOpen, clock.paused]).toEqual([false, false]);
});

test("a revival is paid once and never given up meanwhile; a refusal lets the time run on to its end", async () => {
  const giveUp = vi.fn();
  const onRevived = vi.fn();
  vi.spyOn(HeroMgr, "ins", "get").mockReturnValue({ onShowResurgenceEff: onRevived } as never);
  const rules = { resurgenceTimes: 0, addResurgenceTimes: vi.fn() };
  InstanceBattleTypeMgr.inst = rules as never;
  let answer: { yes(): void; no(reason: string): void };
  // Each request stays open until the test calls yes or no. A later request replaces the pair, so
  // answer belongs to the newest one.
  const resurrection = vi.fn(() => new Promise<void>((yes, no) => (answer = { yes, no })));
  Object.assign(NetMgr.inst, { _rpc: { storyInstance: { resurrection } } });
  // A timer fires after the pending promise callbacks, so revive has finished its work by the time
  // the checks run.
  const settle = () => new Promise((done) => setTimeout(done));

  const screen = await show(BattleResurgenceCtrl, () => {}, giveUp);
  for (let i = 0; i < 2; i++) screen.view!.btn_resurgence.emit("click", {} as never);
  // Longer than the whole wait, yet the screen stays open, since the countdown rests while the
  // answer is awaited. The second click above sent no second request for the same reason.
  run(12_000);
  expect([resurrection.mock.calls.length, giveUp.mock.calls.length, screen.isOpen]).toEqual([1, 0, true]);
  answer!.no("cost_not_enough");
  await settle();
  run(5000);
  // 5000 ms are run as 313 frames, or 5008 ms. With a wait of 10 seconds 4992 ms are left, which
  // round up to "5". The 12 seconds spent asking cost nothing.
  expect(screen.view!.lab_time.text).toBe("5");
  screen.view!.btn_resurgence.emit("click", {} as never);
  answer!.yes();
  await settle();
  expect([rules.addResurgenceTimes.mock.calls.length, onRevived.mock.calls.length, screen.isOpen]).toEqual([
    1,
    1,
    false,
  ]);
  // The successful revival closed the screen too, so this shows that closing alone doesn't count
  // as giving up.
  expect(giveUp).not.toHaveBeenCalled();

  await show(BattleResurgenceCtrl, () => {}, giveUp);
  run(10_100);
  expect([giveUp.mock.calls.length, screen.isOpen]).toEqual([1, false]);
  // Set by plain assignment, which restoreAllMocks doesn't undo.
  InstanceBattleTypeMgr.inst = undefined;
});

test.each([
  ["before the view has closed", 0],
  ["after that", 1500],
])("the lantern between maps opens again when the heroes have arrived %s", async (_, ms) => {
  const covered = vi.fn();
  const cover = await show(ChangeChapterLoadingCtrl, EventHandler.create(undefined, covered, true), 1);
  const lift = () => E.eventParam(UI.Evt.CLOSE_CHANGECHAPTERLOADING_UI, undefined, false);
  run(ms);
  // At 0 ms the lantern hasn't covered the view and the callback is still due; after 1500 ms it
  // has run once. Both cases must end alike.
  expect([covered.mock.calls.length, cover.isOpen]).toEqual([ms ? 1 : 0, true]);
  current.type = WorldType.Rezirevaro;
  lift();
  // Sent twice to show that a repeated signal neither runs the callback again nor keeps the
  // lantern from closing.
  lift();
  run(3000);
  expect([covered.mock.calls.length, cover.isOpen]).toEqual([1, false]);
});

test("a boss's bars empty one by one and show what was lost; other fighters change nothing", async () => {
  // Stays at 400 throughout: the bar learns of each loss from the value in the event.
  const health = { now: 400 };
  const power = { get: () => health.now, max: () => 400 };
  const boss = { typeID: BOSS, getComp: () => ({ unit: { power } }) };
  const bar = await show(BossHpTopUICtrl, boss);
  const view = bar.view!;
  const seen = () => [view.lab_hpVal.text, view.clip_layer.value, Math.round(view.hpbar.scaleX * 100) / 100];
  const hit = (value: number, actor: object = boss) =>
    E.event(Rezirevaro.Evt.UPDATE_TOPBAR_ATTR_SHOW, undefined, [actor as never, UnitProperty.Health, value]);
  expect(seen()).toEqual(["100%", "x3", 1]);
  hit(100, { getComp: () => undefined });
  expect(seen()).toEqual(["100%", "x3", 1]);
  hit(350);
  run(1200);
  // The monster row splits 400 health into 4 bars of 100. At 350 three full bars lie beneath one
  // that is half full, and 87.5% is shown as 88%.
  expect(seen()).toEqual(["88%", "x3", 0.5]);
  hit(320);
  // The second bar trails behind: right after the hit it is still near 0.5, and 600 ms later it
  // has met the first at 0.2.
  expect(view.bufferhpbar.scaleX).toBeGreaterThan(0.4);
  run(600);
  expect([view.hpbar.scaleX, view.bufferhpbar.scaleX].map((x) => x.toFixed(1))).toEqual(["0.2", "0.2"]);
  hit(130);
  run(1200);
  // 130 is one full bar and 0.3 of the next. The hit went through more than one bar at once, from
  // x3 to x1.
  expect(seen()).toEqual(["33%", "x1", 0.3]);
  hit(0);
  run(1200);
  expect(seen()).toEqual(["0%", "x0", 0]);
  E.event(Evt.UI_WORLD_LOADED, undefined, [WorldType.Rezirevaro]);
  expect(bar.isOpen).toBe(false);
  expect((await show(AirshiHpTopUICtrl)).view!.hpbar.scaleX).toBe(1);
  UiCtrl.close(AirshiHpTopUICtrl);
});

test("one legacy is taken: by a tap, by chance when nobody is there, or when the screen is taken away", async () => {
  const taken: { cid?: number; autoChoose: boolean }[] = [];
  const onTaken = (choice: (typeof taken)[0]) => void taken.push(choice);
  // The array serves both as the store and as the listener's owner, and the same pair is passed to
  // E.off at the end.
  E.on(Rezirevaro.Evt.UPDATE_LEGACY_USE, taken, onTaken);
  const open = async () => (await show(LegacyCtrl, 1, 2, 3)).view!;
  (await open()).list_legacy.selectedIndex = 1;
  const view = await open();
  run(5000);
  // Touching the screen calls off the choice by chance: another 40 seconds pass and nothing more
  // is taken.
  view.emit("down");
  run(40_000);
  expect(taken.map(({ cid, autoChoose }) => [cid, autoChoose])).toEqual([[2, false]]);
  UiCtrl.close(LegacyCtrl);
  await open();
  run(30_100);
  // The tap gave false. The first true comes from closing the touched screen without a choice, the
  // second from leaving a new one alone for 30 seconds.
  expect(taken.map(({ autoChoose }) => autoChoose)).toEqual([false, true, true]);
  E.off(Rezirevaro.Evt.UPDATE_LEGACY_USE, taken, onTaken);
});
