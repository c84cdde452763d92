/*
 * Tests the screens as a whole: opening, closing, loading, dialogs, red dots and floating tips.
 * Small screens bound to ready-made views record their hooks in a shared log, and the cases
 * compare it with the expected order. Engine time moves through clock.run, while loads and
 * promises need real waiting. The manager and the dialogs are set up once for all cases, so each
 * case opens the root screen anew and closes what is left afterwards.
 */
import { beforeAll, beforeEach, expect, test, vi } from "vitest";
import { clock } from "../engine/Clock.ts";
import { dialogs } from "../engine/controls/Dialog.ts";
import { input } from "../engine/Input.ts";
import { Node } from "../engine/Node.ts";
import { stage } from "../engine/Stage.ts";
import { loadScenePack } from "../engine/scene/scenePack.ts";
import "../engine/controls/kinds.ts";
import { E } from "../common/E.ts";
import { EventHandler } from "../common/EventHandler.ts";
import { Evt } from "../common/Evt.ts";
import { GG } from "../common/GameGlobal.ts";
import { Guide } from "../common/names/Guide.ts";
import { UI } from "../common/names/UI.ts";
import { RV } from "../common/RV.ts";
import { BaseUiCtrl } from "./BaseUiCtrl.ts";
import { ConfirmCtrl } from "./dialog/ConfirmCtrl.ts";
import { LoadWaittingCtrl } from "./dialog/LoadWaittingCtrl.ts";
import { NumberInputCtrl } from "./dialog/NumberInputCtrl.ts";
import type { RedName } from "./red/RedEm.ts";
import { RedEm } from "./red/RedEm.ts";
import { RedHits } from "./red/RedHits.ts";
import { RedHitsMgr } from "./red/RedHitsMgr.ts";
import { QuicklyUI } from "./resui/Common/QuicklyPop.ts";
import { MainUI } from "./resui/root.ts";
import { FontType } from "./tip/FontType.ts";
import { TipMgr } from "./tip/TipMgr.ts";
import { UITweenEffect } from "./UITweenEffect.ts";
import { UiCtrl } from "./UiCtrl.ts";

@BaseUiCtrl.bindView(MainUI, UI.UICtrlEnum.MainCtrl)
class RootCtrl extends BaseUiCtrl<MainUI, "MainCtrl"> {}

/**
 * Doubles as the caller object for bus calls and handlers in these tests.
 */
const log: string[] = [];

@BaseUiCtrl.bindView(QuicklyUI, UI.UICtrlEnum.QuicklyCtrl)
class ShopCtrl extends BaseUiCtrl<QuicklyUI> {
  override onViewInit() {
    log.push("init");
  }
  override onViewAdd() {
    log.push("add");
    // Registered at each adding, so a listener that outlived a closing would be heard too often.
    this.hear(Evt.REFRESH_ITEM, () => log.push("heard"));
  }
  override onViewDisplay() {
    log.push(`display ${this.params}`);
  }
  override onViewRemove() {
    super.onViewRemove();
    log.push("remove");
  }
  override onViewClose() {
    super.onViewClose();
    log.push("close");
  }
}

@BaseUiCtrl.bindView(QuicklyUI, UI.UICtrlEnum.BagCtrl)
class SlowCtrl extends BaseUiCtrl<QuicklyUI, "BagCtrl"> {
  /**
   * The extra file makes opening wait. ShopCtrl has none and has its view as soon as open returns.
   */
  constructor() {
    super();
    this.addUrl("slow.json");
  }
}

@BaseUiCtrl.bindView(QuicklyUI, UI.UICtrlEnum.ExpCtrl)
class BrokenCtrl extends BaseUiCtrl<QuicklyUI> {
  constructor() {
    super();
    this.addUrl("slow.json");
  }
  /**
   * Fails at the last step of opening, when the file has been loaded and the cover is up.
   */
  override onViewDisplay() {
    throw new Error("no such row");
  }
}

beforeAll(async () => {
  RV.UI = UiCtrl;
  GG.Setting = {
    COLOR_GRAY: "#888888",
    COLOR_WHITE: "#ffffff",
    COLOR_GREEN: "#72e187",
    COLOR_RED: "#eb3b46",
    LOADWAITTING_SHOWCIRCLE_DELAY: 200,
    Tip_HurtCutNum: 1,
  } as typeof GG.Setting;
  await loadScenePack();
  void UiCtrl.ins;
  // Their constructors subscribe to the bus, so they have to exist before a test sends them an
  // event.
  for (const ctrl of [LoadWaittingCtrl, ConfirmCtrl, NumberInputCtrl]) UiCtrl.load<BaseUiCtrl>(ctrl);
  TipMgr.init();
});

beforeEach(async () => {
  log.length = 0;
  // Screens opened without a parent go into a layer of this one, so it has to be open first.
  UiCtrl.open(RootCtrl, stage);
  return () => {
    dialogs.closeAll();
    // Goes through a copy, because closing takes ids out of the list.
    for (const id of [...UiCtrl.ins.openFullViewList]) UiCtrl.close(id);
  };
});

const loaded = () => vi.waitFor(() => expect(UiCtrl.ins.uiLoading).toBe(false));

test("a screen goes through its life in order, in the layer of the root screen", () => {
  const events: string[] = [];
  const opened = (id: string) => events.push(id);
  E.on(Guide.Evt.OPEN_VIEW, log, opened);
  const shop = UiCtrl.open(ShopCtrl, null, ["gems"]);
  // A null parent means the root screen's layer named fullscreen.
  expect(shop.view!.parent).toBe(UiCtrl.getMain()!.view!.node("fullscreen"));
  expect(UiCtrl.judgeNOOtherFullUI()).toBe(false);
  UiCtrl.close(UI.UICtrlEnum.QuicklyCtrl);
  expect(log).toEqual(["init", "add", "display gems", "remove", "close"]);
  // The cover is a screen too, so its opening is told as well, ahead of the shop's.
  expect([shop.view, UiCtrl.judgeNOOtherFullUI(), events]).toEqual([null, true, ["LoadWaittingCtrl", "QuicklyCtrl"]]);
  E.off(Guide.Evt.OPEN_VIEW, log, opened);
});

test("a screen that is opened again while it shrinks away stays", () => {
  UiCtrl.open(ShopCtrl).playUICloseAni();
  // Stops in the middle of the shrinking, so the second opening meets a view on its way out.
  clock.run(100);
  const shop = UiCtrl.open(ShopCtrl, null, ["again"]);
  // Long enough for the old shrinking to have ended. If its end still counted, the view would be
  // gone now.
  clock.run(500);
  expect([shop.view?.displayed, shop.view?.scaleX, log.at(-1)]).toEqual([true, 1, "display again"]);
  // Closing for good must still work after a closing that was called off.
  shop.playUICloseAni();
  clock.run(500);
  expect([shop.view, UiCtrl.ins.openFullViewList]).toEqual([null, ["MainCtrl"]]);
});

test("whoever has left a screen presses what lies behind it, though it is still seen", () => {
  const shop = UiCtrl.open(ShopCtrl);
  clock.run(500);
  const buy = vi.fn();
  const button = shop.view!.addChild(new Node()).size(200, 200);
  button.on("click", buy);
  const press = () => {
    // Worked out anew for each press, since the button moves as the screen shrinks.
    const { x, y } = button.toGlobal({ x: 100, y: 100 });
    input.down(x, y);
    input.up(x, y);
  };
  press();
  shop.playUICloseAni();
  // Just 20 ms into the shrinking the view still exists, yet the second press must not reach the
  // button. One call in all is expected.
  clock.run(20);
  press();
  clock.run(500);
  expect([buy.mock.calls.length, shop.view]).toEqual([1, null]);
});

test("a screen hears the bus while it is open", () => {
  UiCtrl.open(ShopCtrl);
  // Opening an open screen must not subscribe it twice, and the event after the closing must not
  // arrive. One entry is left.
  UiCtrl.open(ShopCtrl);
  E.event(Evt.REFRESH_ITEM);
  UiCtrl.close(ShopCtrl);
  E.event(Evt.REFRESH_ITEM);
  expect(log.filter((entry) => entry === "heard")).toEqual(["heard"]);
});

test("a screen that is closed while it loads stays closed, and uncovers the game", async () => {
  UiCtrl.open(SlowCtrl);
  UiCtrl.close(SlowCtrl);
  // Gives the load time to come back, for it is then that a closed screen could wrongly appear.
  await new Promise((resolve) => setTimeout(resolve, 20));
  expect(UiCtrl.get(SlowCtrl)!.view).toBeNull();
  expect(UiCtrl.get(LoadWaittingCtrl)!.view).toBeNull();
});

test("a screen that fails on its way is named in the log, and uncovers the game", async () => {
  // Keeps the expected error out of the output and lets the test look for the screen's id in it.
  const complain = vi.spyOn(console, "error").mockImplementation(() => {});
  UiCtrl.open(BrokenCtrl);
  await vi.waitFor(() => expect(complain).toHaveBeenCalledWith(expect.stringContaining("ExpCtrl"), expect.anything()));
  await loaded();
  // The cover must go although the screen never got to its end; otherwise it would keep taking all
  // clicks.
  expect(UiCtrl.get(LoadWaittingCtrl)!.view).toBeNull();
  complain.mockRestore();
});

test.each(["onViewRemove", "onViewClose", "clean"] as const)(
  "a screen that fails in %s is gone all the same",
  (hook) => {
    const complain = vi.spyOn(console, "error").mockImplementation(() => {});
    const shop = UiCtrl.open(ShopCtrl);
    // Kept aside because the screen drops its view on closing, and the test has to see that it was
    // destroyed.
    const { view } = shop;
    // Fails a single time, so the hook works again when the same screen is used later.
    vi.spyOn(shop, hook).mockImplementationOnce(() => {
      throw new Error("no such row");
    });
    UiCtrl.close(ShopCtrl);
    expect(complain).toHaveBeenCalledWith(expect.stringContaining("QuicklyCtrl"), expect.anything());
    expect([view!.destroyed, shop.view, UiCtrl.ins.openFullViewList]).toEqual([true, null, ["MainCtrl"]]);
    complain.mockRestore();
  },
);

test("a screen that went with its parent counts as closed, and opens anew", () => {
  const frame = stage.addChild(new Node());
  const shop = UiCtrl.open(ShopCtrl, frame);
  // Destroys the view from above, without the manager being asked to close anything.
  frame.destroy();
  expect(UiCtrl.judgeNOOtherFullUI()).toBe(true);
  UiCtrl.open(ShopCtrl, stage);
  expect(shop.view!.displayed).toBe(true);
  // Destroying the screen itself must take it off the list as well.
  shop.destroy();
  expect(UiCtrl.ins.openFullViewList).toEqual(["MainCtrl"]);
});

test("a screen covers the world from the moment that it begins to load", async () => {
  UiCtrl.open(SlowCtrl);
  // Checked without any waiting, so the file cannot have arrived yet.
  expect(UiCtrl.judgeNOOtherFullUI()).toBe(false);
  UiCtrl.close(SlowCtrl);
  expect(UiCtrl.judgeNOOtherFullUI()).toBe(true);
});

test("a screen that grows in when the game is paused stands at once", () => {
  const shop = UiCtrl.open(ShopCtrl);
  UITweenEffect.ins.showCenterEffect(shop.view);
  // The growing has begun but is not over, so the scale would stay below 1 if the pause merely
  // froze it.
  clock.run(50);
  clock.paused = true;
  expect(shop.view!.scaleX).toBe(1);
  // The clock is shared with the other tests, which need it running.
  clock.paused = false;
});

test("a routine may close its own screen, and goes no further than to its next wait", async () => {
  const shop = UiCtrl.open(ShopCtrl);
  const steps: unknown[] = [];
  function* buy() {
    try {
      // A rejected promise comes back into the routine as an exception at the yield, so it can be
      // caught there.
      yield Promise.reject("cost_not_enough");
    } catch (code) {
      steps.push(code);
    }
    // The closing does not break off the running step, so closed is still recorded. The routine is
    // dropped at the next yield, and never is not.
    UiCtrl.close(ShopCtrl);
    steps.push("closed");
    yield Promise.resolve();
    steps.push("never");
  }
  shop.co(buy());
  await new Promise((resolve) => setTimeout(resolve));
  expect(steps).toEqual(["cost_not_enough", "closed"]);
});

test("an id without a screen is an error that names it, and changes nothing", () => {
  // Thrown by open itself, not reported later, so a plain function call can catch it.
  expect(() => UiCtrl.open("NoSuchCtrl")).toThrow("NoSuchCtrl");
  expect(UiCtrl.ins.openFullViewList).toEqual(["MainCtrl"]);
});

/**
 * Sends a question over the bus as the game would. The empty titles make the dialog use its
 * scene's texts, and handlers are created just when given.
 */
const ask = (text: string, ok?: () => void, cancel?: () => void) =>
  E.eventParam(
    Evt.UI_CONFIRM,
    log,
    text,
    ok && EventHandler.create(log, ok),
    "",
    "",
    cancel && EventHandler.create(log, cancel),
  );

test("a question answers once, and an answer may ask the next question", async () => {
  ask(
    "first",
    () => {
      log.push("ok");
      // Asks from within the first answer, which is when the dialog must not close after its
      // handler.
      ask("second", () => log.push("second"));
    },
    () => log.push("cancel"),
  );
  await loaded();
  const confirm = UiCtrl.get(ConfirmCtrl)!;
  confirm.view!.btn_ok.emit("click" as never);
  await loaded();
  expect(log).toEqual(["ok"]);
  expect(confirm.view!.rich_desc.innerHTML).toBe("second");
  // The second question has no cancel handler. If the first one's were still held, cancel would
  // appear in the log.
  confirm.view!.btn_close.emit("click" as never);
  expect([log, confirm.view]).toEqual([["ok"], null]);
});

test("the number pad appends to the number it was given and answers it", async () => {
  const answered = vi.fn();
  const anchor = stage.addChild(new Node()).pos(100, 50);
  E.eventParam(Evt.UI_NUMBERINPUT, log, anchor, 1, EventHandler.create(log, answered));
  await loaded();
  const view = UiCtrl.get(NumberInputCtrl)!.view!;
  // The label goes from 1 to 12, 123 and back to 12, and that is the answer.
  for (const key of ["btn2", "btn3", "btnDelete", "btnOk"]) view.node<Node>(key)!.emit("click" as never);
  // Lets the closing animation run out, since the view is destroyed at its end.
  clock.run(500);
  expect(answered.mock.calls).toEqual([[12]]);
  expect(view.destroyed).toBe(true);
});

test("a popup that is asked for once more and closed in the same moment stays closed", async () => {
  const askNumber = () => E.eventParam(Evt.UI_NUMBERINPUT, log, stage, 1);
  askNumber();
  await loaded();
  askNumber();
  // The pad is already open when it is asked for again, so a reopening that finishes later could
  // bring it back.
  UiCtrl.close(NumberInputCtrl);
  await new Promise((resolve) => setTimeout(resolve, 20));
  clock.run(500);
  expect(UiCtrl.get(NumberInputCtrl)!.view).toBeNull();
});

test("the answer of the number pad may ask for the next number", async () => {
  const second = vi.fn();
  // Nothing is typed into the second pad, so confirming it answers its starting number 7.
  const next = () => E.eventParam(Evt.UI_NUMBERINPUT, log, stage, 7, EventHandler.create(log, second));
  E.eventParam(Evt.UI_NUMBERINPUT, log, stage, 1, EventHandler.create(log, next));
  await loaded();
  const pad = UiCtrl.get(NumberInputCtrl)!;
  pad.view!.btnOk.emit("click" as never);
  await loaded();
  pad.view!.btnOk.emit("click" as never);
  expect(second.mock.calls).toEqual([[7]]);
});

test("a popup that is asked for again on its way out begins anew", async () => {
  const answered = vi.fn();
  const askNumber = async (from: number) => {
    E.eventParam(Evt.UI_NUMBERINPUT, log, stage, from, EventHandler.create(log, answered));
    await loaded();
    return UiCtrl.get(NumberInputCtrl)!.view!;
  };
  (await askNumber(1)).btnOk.emit("click" as never);
  // The pad is 50 ms into its way out and partly faded when it is asked for again.
  clock.run(50);
  const view = await askNumber(5);
  // The fading must be undone at once, not just stopped where it was.
  expect(view.alpha).toBe(1);
  view.btnOk.emit("click" as never);
  clock.run(500);
  // Each handler has answered with its own number, and the second closing runs through to the end.
  expect([answered.mock.calls, view.destroyed]).toEqual([[[1], [5]], true]);
});

test("a red dot lights those above it, and goes out with the last one below", () => {
  void RedHitsMgr.ins;
  const set = (name: RedName, on: boolean) => E.event(Evt.UI_RED_SET_STATE, log, [RedEm[name], on]);
  const lit = (name: RedName) => E.get(Evt.UI_RED_GET_STATE, log, [RedEm[name]]);
  set("hero_lvUp3", true);
  set("hero_lvUp4", true);
  // hero_lvUp3 lights hero_bag3 and, above it, main_bag. main_hero is not above either of them and
  // stays dark.
  expect([lit("hero_bag3"), lit("main_bag"), lit("main_hero")]).toEqual([true, true, false]);
  set("hero_lvUp3", false);
  // hero_bag3 has lost its last lit dot, while main_bag is still held by hero_lvUp4.
  expect([lit("hero_bag3"), lit("main_bag")]).toEqual([false, true]);
  set("hero_lvUp4", false);
  expect(lit("main_bag")).toBe(false);
});

test("several marks show one dot, each for as long as it is displayed", () => {
  const mark = () => stage.addChild(Object.assign(new RedHits(), { redEnum: RedEm.main_pets }));
  // Both marks watch the same dot from different places.
  const [entry, button] = [mark(), mark()];
  const set = (on: boolean) => E.event(Evt.UI_RED_SET_STATE, log, [RedEm.main_pets, on]);
  set(true);
  expect([entry.visible, button.visible]).toEqual([true, true]);
  // Removing one mark must not cut off the other, which still has to hear that the dot goes out.
  entry.destroy();
  set(false);
  expect(button.visible).toBe(false);
  button.destroy();
});

test("a list that is longer than its dots still opens", () => {
  E.event(Evt.UI_RED_SET_STATE, log, [9999, true]);
  expect(E.get(Evt.UI_RED_GET_STATE, 9999)).toBe(false);
});

test("notices come one after another and leave nothing behind", async () => {
  for (const text of ["一", "二", "三"]) E.event(Evt.TIP_NOTICE, log, [text]);
  // Notices need real time for their waiting promises before the clock can move them.
  await new Promise((resolve) => setTimeout(resolve, 5));
  // The stage holds other nodes too, so the notices are picked out by the name of their class.
  const shown = () => stage.children.filter((child) => child.constructor.name === "TipView").length;
  expect(shown()).toBe(1);
  clock.run(400);
  await new Promise((resolve) => setTimeout(resolve, 5));
  // The second joins while the first is still there; they are spaced out, not shown one at a time.
  expect(shown()).toBe(2);
  // Eight rounds make 2400 ms of engine time, with a short real wait in each so that the next
  // notice can be made.
  for (let i = 0; i < 8; i++) {
    clock.run(300);
    await new Promise((resolve) => setTimeout(resolve, 2));
  }
  expect(shown()).toBe(0);
});

test("numbers over neighbours who are struck together can be told apart", async () => {
  const layer = stage.addChild(new Node());
  // The first two are 60 apart and their numbers would overlap. The third is 340 further on.
  const struck = [400, 460, 800].map((x) => ({ x, y: 600 }));
  for (const [i, place] of struck.entries()) {
    // The last argument differs for each, so the numbers do not queue behind one another and all
    // three appear.
    TipMgr.showUnitTopTip(`-${150 + i}`, FontType.Normal, layer, place, 1, [0, 0], i + 1);
  }
  await vi.waitFor(() => expect(layer.children.length).toBe(3));
  const [first, second, third] = layer.children.map(({ y }) => y);
  // Neighbours are set apart in height, but one that stands far off keeps the usual height.
  expect(Math.abs(first - second)).toBeGreaterThan(30);
  expect(third).toBe(first);
  layer.destroy();
});

test("numbers that still wait when their world goes don't keep back those of the next one", async () => {
  // Three words with the same last argument wait for each other, so a single one appears at first.
  const strike = (layer: Node) => {
    for (const word of ["one", "two", "three"]) {
      TipMgr.showUnitTopTip(word, FontType.Normal, layer, { x: 400, y: 600 }, 1, [0, 0], 7);
    }
    return vi.waitFor(() => expect(layer.children.length).toBe(1));
  };
  // The first layer goes while two words still wait. The second round uses the same number 7, so
  // leftovers in that queue would hold up its first word.
  for (let world = 0; world < 2; world++) {
    const layer = stage.addChild(new Node());
    await strike(layer);
    layer.destroy();
  }
});
