/*
 * Plays guide chains from the opening event to the report of their end, with the real manager,
 * overlay and target search on a headless host. Small tables stand for the game's rows, and a
 * stubbed rpc notes what would go to the server. The tests press at stage coordinates, run frames
 * and then look at the overlay and at the noted calls. The manager is a singleton that outlives
 * each test, so the setup brings a fresh player and tables, and the teardown ends whatever chain
 * still runs.
 */
import { beforeAll, beforeEach, expect, test, vi } from "vitest";
import { E } from "../../../common/E.ts";
import { Evt } from "../../../common/Evt.ts";
import { GG } from "../../../common/GameGlobal.ts";
import { Guide, NoviceClickAreaType, NoviceTriggerType } from "../../../common/names/Guide.ts";
import { UI } from "../../../common/names/UI.ts";
import { RV } from "../../../common/RV.ts";
import "../../../engine/controls/kinds.ts";
import "../../../start/sceneScripts.ts";
import { DBC } from "../../../config/DBC.ts";
import { clock } from "../../../engine/Clock.ts";
import { Button } from "../../../engine/controls/Button.ts";
import { View } from "../../../engine/controls/View.ts";
import { HeadlessHost } from "../../../engine/HeadlessHost.ts";
import { setHost } from "../../../engine/Host.ts";
import { input } from "../../../engine/Input.ts";
import { loader } from "../../../engine/Loader.ts";
import { Node } from "../../../engine/Node.ts";
import { stage } from "../../../engine/Stage.ts";
import { loadScenePack } from "../../../engine/scene/scenePack.ts";
import { newProgress } from "../../../model/quest/questRecords.ts";
import { GuideOpenType } from "../../../model/quest/questTypes.ts";
import { heroTables, newPlayer } from "../../../model/testing/heroTables.ts";
import { installTables } from "../../../model/testing/tables.ts";
import { NetMgr } from "../../../net/NetMgr.ts";
import { BaseUiCtrl } from "../../../ui/BaseUiCtrl.ts";
import { UiCtrl } from "../../../ui/UiCtrl.ts";
import { WorldType } from "../../../world/WorldType.ts";
import { NoviceGuideCtrl } from "./NoviceGuideCtrl.ts";
import { NoviceGuideMgr } from "./NoviceGuideMgr.ts";

const { Click } = NoviceTriggerType;
const { FullScreenClick } = NoviceClickAreaType;
const SCREEN = UI.UICtrlEnum.SignCtrl;

class PlainView extends View {
  /**
   * Covers x 200 to 300 and y 300 to 350; the coordinates pressed in the tests rely on this.
   */
  btn_go = this.addChild(new Button().pos(200, 300).size(100, 50));
}
@BaseUiCtrl.bindView(PlainView, SCREEN)
class PlainCtrl extends BaseUiCtrl<PlainView> {
  override uienum = UI.MainEm.NONE;
}

const FORMATION = UI.UICtrlEnum.FormationMainCtrl;
class FormationView extends View {
  list_hero = this.addChild(new Button().size(100, 50));
}
@BaseUiCtrl.bindView(FormationView, FORMATION)
class FormationCtrl extends BaseUiCtrl<FormationView, "FormationMainCtrl"> {
  override uienum = UI.MainEm.NONE;
  /**
   * The third place is free: isPlaceTaken counts only numbers above 0.
   */
  _battleHeroUids = [1, 2, -1];
}

const forced = { ctrl: SCREEN, triggerType: Click, isForce: true };
/**
 * Steps 1 and 2 form one chain, 4 and 5 another, while 3 and 6 stand alone. Steps 2, 3 and 6
 * aren't forced, so any press passes them. Step 3 has repeatGuide, so its end is never reported.
 */
const steps = [
  { id: 1, ...forced, compName: ["btn_go"], smallTipDesc: "按这里", smallTipOffset: [0, -400], nextStep: 2 },
  { id: 2, ctrl: SCREEN, triggerType: Click, type: [FullScreenClick], bigTipDesc: "好", bigTipOffset: [0, 0] },
  { id: 3, ctrl: SCREEN, triggerType: Click, type: [FullScreenClick], repeatGuide: true },
  { id: 4, ...forced, ctrl: FORMATION, compName: ["list_hero", "2"], nextStep: 5 },
  { id: 5, ...forced, ctrl: FORMATION, compName: ["list_hero", "3"] },
  { id: 6, ctrl: SCREEN, triggerType: Click, compName: ["btn_go"] },
];

const calls: unknown[][] = [];
let button: Button;

beforeAll(() => loadScenePack());
// Screens get no files to wait for and so can open at once; the test of the late hint adds a file
// by hand.
vi.spyOn(BaseUiCtrl.prototype, "addUrl").mockImplementation(() => {});
beforeEach(() => {
  setHost(new HeadlessHost());
  RV.UI = UiCtrl;
  GG.Setting = { ...GG.Setting, ISSHOWMASK: false };
  const remove = installTables({
    ...heroTables,
    noviceGuide: steps,
    guide: [
      { id: 7, complete: [{ condition: [[2, 0, 1]] }], afNoviceId: 1 },
      { id: 8, open: [{ condition: [[GuideOpenType.FinishGuide, 7]] }], preNoviceId: 3 },
    ],
  });
  const own = newPlayer();
  NetMgr.inst._client = { getPlayer: () => own } as never;
  // Notes each call in order. The end of a chain is also written to the player, as the manager
  // asks there whether a chain may begin again.
  const tell = (name: string) => async (chain: number) => {
    calls.push([name, chain]);
    if (name === "completeGuide") own.guide.completedNovices[chain] = true;
  };
  const guide = { acceptGuide: tell("acceptGuide"), completeGuide: tell("completeGuide") };
  vi.spyOn(NetMgr.inst, "rpc", "get").mockReturnValue({ guide } as never);
  calls.length = 0;
  // The first access builds the manager, whose constructor subscribes to the guide events. Without
  // it begin would reach nobody.
  void NoviceGuideMgr.ins;
  button = UiCtrl.open(PlainCtrl).view!.btn_go;
  return () => {
    // Clears the manager's row and its frame handler. The completeGuide that this may note is gone
    // before the next test, which empties calls first.
    E.event(Guide.Evt.CLICK_SKIP_GUIDE);
    UiCtrl.close(PlainCtrl);
    stage.destroyChildren();
    input.reset();
    clock.reset();
    remove();
  };
});

/**
 * Has to span at least two frames, because look shows a target only when it stands where it stood
 * in the frame before.
 */
const frames = () => clock.run(100);
/**
 * Opens a chain as the game does. The manager sets its step only after the awaited acceptGuide, so
 * pending promises get their turn before the frames run.
 */
const begin = async (chain: number, quest = 0) => {
  E.event(Guide.Evt.OPEN_NOVICE_GUIDE_VIEW, undefined, [chain, false, quest]);
  await Promise.resolve();
  await Promise.resolve();
  frames();
};
const isShown = () => UiCtrl.get(NoviceGuideCtrl)?.isOpen ?? false;
const press = (x: number, y: number, slide = 0) => {
  input.down(x, y);
  input.move(x + slide, y);
  input.up(x + slide, y);
  frames();
};

// A finger of 70 on a button 50 high reaches 10 past each edge. The button ends at y 350, so 362
// misses and 358 hits, and the text of step 2 proves that the chain went on.
test("in a forced step a thumb has its wider reach", async () => {
  const pressed = vi.fn();
  button.on("click", pressed);
  await begin(1);
  input.finger = button.height + 20;
  press(220, button.y + button.height + 12);
  expect(pressed).not.toHaveBeenCalled();
  press(220, button.y + button.height + 8);
  expect(pressed).toHaveBeenCalledTimes(1);
  expect(UiCtrl.get(NoviceGuideCtrl)!.view!.rich_bTip.innerHTML).toBe("好");
});

test("a forced step leaves open its target alone, whose press goes to it and on to the next step", async () => {
  const pressed = vi.fn();
  button.on("click", pressed);
  await begin(1);
  expect(isShown()).toBe(true);
  // Step 1 wants its tip 400 above a button at y 300, which would lie beyond the top of the stage.
  const { img_smallTip, btn_skip } = UiCtrl.get(NoviceGuideCtrl)!.view!;
  // What has no room above its target goes below it.
  expect(img_smallTip.y).toBeGreaterThan(button.y + button.height);
  // Away from the target something else on the stage catches the press, so nothing behind it is
  // reached.
  expect(stage.contains(input.nodeAt(700, 600)) && !button.contains(input.nodeAt(700, 600))).toBe(true);
  expect(btn_skip.visible).toBe(false);
  // The button to skip appears only after a press that missed the target.
  press(700, 600);
  expect(btn_skip.visible).toBe(true);
  // A finger that slides doesn't press the button either.
  press(220, 320, 30);
  // The slide went from x 220 to 250 and never left the button, so it was the movement that spoilt
  // the press.
  expect(calls).toEqual([["acceptGuide", 1]]);
  expect(pressed).not.toHaveBeenCalled();
  press(220, 320);
  expect(pressed).toHaveBeenCalledTimes(1);
  expect(UiCtrl.get(NoviceGuideCtrl)!.view!.rich_bTip.innerHTML).toBe("好");
  // Step 2 names no component and takes a press anywhere. It has no next step, so the chain ends
  // under the number of its first step.
  press(10, 10);
  expect([isShown(), calls]).toEqual([
    false,
    [
      ["acceptGuide", 1],
      ["completeGuide", 1],
    ],
  ]);
  // The chain is completed now and isAgain is false, so onForceGuide returns before it calls the
  // server.
  await begin(1);
  expect(isShown()).toBe(false);
});

// Each row makes canBePressed fail in another way. The row may name cover, which is declared
// further down, because the functions run only after the whole module has.
test.each<[why: string, hide: () => void, show: () => void]>([
  ["hidden", () => void (button.visible = false), () => void (button.visible = true)],
  ["switched off", () => void (button.disabled = true), () => void (button.disabled = false)],
  ["covered", () => void stage.addChildAt(cover, 1), () => void cover.removeFromParent()],
])("a forced step gives way while its target is %s", async (_, hide, show) => {
  await begin(1);
  hide();
  frames();
  expect(isShown()).toBe(false);
  show();
  frames();
  expect(isShown()).toBe(true);
  // The button now covers x 250 to 350. A press at 340 lies outside its old place, so it counts
  // only if the overlay has followed.
  button.x += 50;
  frames();
  press(340, 320);
  expect(UiCtrl.get(NoviceGuideCtrl)!.view!.rich_bTip.innerHTML).toBe("好");
});

test("the hint for a target that has gone doesn't come late", async () => {
  // One file to load keeps the overlay on its way while its target vanishes. The manager must then
  // close a screen that isn't open yet.
  const { _urls: files } = UiCtrl.load(NoviceGuideCtrl) as any;
  files.push({ url: "late.json" });
  await begin(1);
  expect(loader.isBusy).toBe(true);
  button.visible = false;
  frames();
  await vi.waitFor(() => expect(loader.isBusy).toBe(false));
  expect(isShown()).toBe(false);
  // Emptied again, so that no later opening waits for this file.
  files.length = 0;
});

test("a press counts though what it opens covers its target at once", async () => {
  await begin(1);
  // The cover comes up within the click itself, before look has a frame in which to withdraw the
  // step. The manager still holds the step as shown and lets the press count.
  button.on("click", () => void stage.addChildAt(cover, 1));
  press(220, 320);
  cover.removeFromParent();
  frames();
  expect(UiCtrl.get(NoviceGuideCtrl)!.view!.rich_bTip.innerHTML).toBe("好");
});
/**
 * It must take the mouse, or input.nodeAt would look through it and still find the button.
 */
const cover = new Node().size(1440, 720);
cover.mouseEnabled = true;

// Place 2 holds hero 2, so step 4 passes by itself. Place 3 holds -1, so step 5 waits and only
// acceptGuide is noted. Once hero 3 stands there step 5 passes too, and the chain ends as number
// 4.
test("places of the line-up that are taken already need no step", async () => {
  const formation = UiCtrl.open(FormationCtrl);
  await begin(4);
  expect(calls).toEqual([["acceptGuide", 4]]);
  formation._battleHeroUids = [1, 2, 3];
  frames();
  expect(calls.at(-1)).toEqual(["completeGuide", 4]);
  UiCtrl.close(FormationCtrl);
});

test("a chain ends when the player has done by himself what it helps with", async () => {
  const progress = newProgress(7, DBC.guide.need(7).complete);
  NetMgr.inst.player.guide.accepted[7] = progress;
  await begin(1, 7);
  expect(isShown()).toBe(true);
  // This makes quest 7 done, and the next look ends the chain without any press.
  progress.guideComplete[0].guideCompleteData[0].count = 1;
  frames();
  expect([isShown(), calls.at(-1)]).toEqual([false, ["completeGuide", 1]]);
});

test("a skipped chain doesn't come again; hints end with any press and stay behind in the harbour", async () => {
  await begin(1);
  UiCtrl.get(NoviceGuideCtrl)!.view!.btn_skip.emit("click", undefined as never);
  frames();
  expect([isShown(), calls.at(-1)]).toEqual([false, ["completeGuide", 1]]);
  await begin(3);
  // This world is neither of the two main cities, so the manager drops the hint and reports
  // nothing.
  E.event(Evt.UI_WORLD_LOADED, undefined, [WorldType.Rezirevaro]);
  frames();
  expect(isShown()).toBe(false);
  await begin(3);
  press(5, 5);
  // The press ended chain 3, yet acceptGuide is still the last call because of repeatGuide.
  expect([isShown(), calls.at(-1)]).toEqual([false, ["acceptGuide", 3]]);
  await begin(6);
  // The button vanishes in its own click. The pass was booked for the end of the frame when the
  // finger came down, so the step ends all the same.
  button.once("click", () => void (button.visible = false));
  press(250, 325);
  // With its target back, a step that was still running would show again.
  button.visible = true;
  frames();
  expect([isShown(), calls.at(-1)]).toEqual([false, ["completeGuide", 6]]);
});

// Quest 8 opens after quest 7, whose chain 1 was accepted but not completed, so chain 1 is
// preferred to quest 8's own chain 3. The manager makes this check once in its life, so no earlier
// test may load a main city.
test("whoever left the game in the middle of a chain is led on when he comes back", async () => {
  const { guide } = NetMgr.inst.player;
  guide.accepted[8] = newProgress(8, [{ condition: [[2, 0, 1]] }]);
  guide.acceptedNovices[1] = true;
  E.event(Evt.UI_WORLD_LOADED, undefined, [WorldType.RezirevaroMainCity]);
  await Promise.resolve();
  frames();
  expect(calls).toEqual([["acceptGuide", 1]]);
});
