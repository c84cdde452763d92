/*
 * Drives the two panel hosts, TipCtrl and NewTipCtrl, through the events that show and close them,
 * on the real stage. The TEST builder is replaced by one that returns its arguments, so a test
 * hands its panels straight to a host. Closing events, the end of opening and the button's own
 * event are recorded in one shared list, which lets tests check their order. A test waits for the
 * host's uiReady before it touches the view, because showing is asynchronous.
 */
import { beforeAll, beforeEach, expect, test, vi } from "vitest";
import { E } from "../../../common/E.ts";
import { Evt } from "../../../common/Evt.ts";
import { Guide } from "../../../common/names/Guide.ts";
import { RV } from "../../../common/RV.ts";
import { clock } from "../../../engine/Clock.ts";
import { Dialog } from "../../../engine/controls/Dialog.ts";
import { View } from "../../../engine/controls/View.ts";
import "../../../engine/controls/kinds.ts";
import { input } from "../../../engine/Input.ts";
import { Node } from "../../../engine/Node.ts";
import { stage } from "../../../engine/Stage.ts";
import { loadScenePack } from "../../../engine/scene/scenePack.ts";
import { Touch } from "../../../engine/Touch.ts";
import { Item } from "../../../model/item/Item.ts";
import { TipEm } from "../../../ui/tip/TipEm.ts";
import { UiCtrl } from "../../../ui/UiCtrl.ts";
import { NewTipCtrl } from "./NewTipCtrl.ts";
import type { Panel } from "./panel.ts";
import { builders } from "./panel.ts";
import { TipCtrl } from "./TipCtrl.ts";

const WIDTH = 360;
const item = new Item();
const button = { name: "wear", evt: "worn", item };

/** Told in the order in which it happened. */
const told: unknown[][] = [];
/**
 * Plain views of known height, so that expected positions can be added up by hand.
 */
const block = (height: number) => Object.assign(new View(), { width: 100, height });

let tip: TipCtrl;
let newTip: NewTipCtrl;

beforeAll(async () => {
  await loadScenePack();
  Object.assign(RV, { UI: UiCtrl });
  tip = UiCtrl.load(TipCtrl);
  newTip = UiCtrl.load(NewTipCtrl);
  builders[TipEm.TEST] = (...panels: Panel[]) => panels;
  // "worn" is the event of the sample button above; the others come from the hosts.
  for (const event of [Evt.UI_TIP_ClOSE, Evt.UI_NEW_TIP_CLOSE, Guide.Evt.NEW_TIP_OPEN_OVER, "worn"]) {
    E.on(event, told, (...args: unknown[]) => void told.push([event, ...args]));
  }
});

// The returned function is what vitest runs after each test. The record is emptied last, because
// putting the hosts away can raise events too, and in place, because the listeners hold this very
// array.
beforeEach(() => () => {
  E.event(Evt.UI_TIP_SHOW);
  E.event(Evt.UI_NEW_TIP_SHOW);
  told.length = 0;
});

/**
 * The panels serve as the builder's argument list, so two panels in the list arrive as two
 * arguments and come back as a list of two.
 */
const show = (event: string, panels: Panel[], side = 1, parent?: Node) =>
  E.event(event, undefined, [TipEm.TEST, panels, side, parent]);
const ready = (host: TipCtrl | NewTipCtrl) => vi.waitUntil(() => host.uiReady);
/**
 * The click goes straight to the stage with a chosen target, so position and target can be set
 * independently of what really lies there.
 */
const clickAt = (x: number, y: number, target: Node = stage) => {
  const touch = Object.assign(new Touch("click", 0, x, y), { target, currentTarget: stage });
  stage.emit("click" as never, touch as never);
};

test("parts lie below each other, the middle one takes the rest, and buttons stand from the foot upwards", async () => {
  const [first, second] = [block(30), block(50)];
  // The undefined entry takes no room: the second block begins at 30, right under the first.
  show(Evt.UI_TIP_SHOW, [{ top: [block(120)], mid: [first, undefined, second], btns: [button, button] }]);
  await ready(tip);
  // Opening takes engine time; after 400 the sheet must be at its full scale of 1.
  clock.run(400);
  const { tip0, btns } = tip.view!;
  expect([tip0.x, btns.x, btns.visible, tip0.height, tip0.scale.y]).toEqual([0, WIDTH, true, stage.height, 1]);
  expect([first.y, second.y, tip0.tip_top.height]).toEqual([0, 30, 120]);
  expect(tip0.tip_mid.y).toBeGreaterThan(tip0.tip_top.y + 119);
  // The first button ends at the foot of the column, and the second ends where the first begins.
  const [foot, above] = [btns.childAt(0)!, btns.childAt(1)!];
  expect([foot.y + foot.height, above.y + above.height]).toEqual([btns.height, foot.y]);
  expect(told).toEqual([[Guide.Evt.NEW_TIP_OPEN_OVER]]);
});

test("a tap beside the panel closes it, a tap on it doesn't, and a column button acts before", async () => {
  show(Evt.UI_TIP_SHOW, [{ btns: [button] }]);
  await ready(tip);
  // x 100 lies within the panel's 360, so the host stays open.
  clickAt(100, 300);
  expect(tip.isOpen).toBe(true);
  const pressed = tip.view!.btns.childAt(0) as any;
  pressed.btn_common.emit("click");
  // This touch lies beyond the panel and comes from the column button. It closes the host, but the
  // button's event must already stand in the record before the closing one.
  clickAt(WIDTH + 50, 600, pressed);
  expect([tip.isOpen, told]).toEqual([false, [["worn", item], [Evt.UI_TIP_ClOSE]]]);
});

test("the way back stands above the panels and can be pressed", async () => {
  // The node covers 12 to 76 across and 4 to 68 down, so the point 40, 40 lies both on it and
  // within the panel's width.
  const back = stage.addChild(new Node()).pos(12, 4).size(64, 64);
  back.on("click", () => {});
  show(Evt.UI_NEW_TIP_SHOW, [{}]);
  await ready(newTip);
  clock.run(400);
  expect(input.nodeAt(40, 40)).toBe(back);
  // By position this is a tap on the panel; it closes because the target is the node above it.
  clickAt(40, 40, back);
  expect(newTip.isOpen).toBe(false);
  back.destroy();
});

test("two panels stand side by side; the second can go alone; another side begins anew", async () => {
  show(Evt.UI_NEW_TIP_SHOW, [{}, { btns: [button] }]);
  await ready(newTip);
  const { tip0, tip1, btns } = newTip.view!;
  // A hidden part gives false and a visible one its x, so a part at 0 isn't mistaken for a hidden
  // one.
  const places = () => [tip0, tip1, btns].map(({ visible, x }) => visible && x);
  expect(places()).toEqual([0, WIDTH, 2 * WIDTH]);
  // Without arguments this takes the second panel away, and the column that belonged to it goes
  // too.
  E.event(Evt.UI_NEW_TIP_SHOW2);
  expect(places()).toEqual([0, false, false]);
  show(Evt.UI_NEW_TIP_SHOW2, [{}]);
  show(Evt.UI_NEW_TIP_SHOW, [{ btns: [button] }], 2);
  // On side 2 places are counted from the right edge: the column touches it and the panel stands
  // one WIDTH before the column. The second panel of the other side is gone.
  expect(places()).toEqual([stage.width - btns.width - WIDTH, false, stage.width - btns.width]);
});

test("panels in a container stand at the screen's edge and go with the container", async () => {
  const container = stage.addChild(new Node()).pos(300, 40);
  show(Evt.UI_NEW_TIP_SHOW, [{}], 1, container);
  await ready(newTip);
  // The container stands at 300, 40, so the view has to make up for that offset to reach the
  // stage's corner.
  expect(newTip.view!.toStage(0, 0)).toMatchObject({ x: 0, y: 0 });
  container.destroy();
  expect(newTip.isOpen).toBe(false);
  show(Evt.UI_NEW_TIP_SHOW, [{}]);
  await ready(newTip);
  expect(newTip.view!.parent).toBe(stage);
});

test("what is chosen in a popup above a screen's panels doesn't close them", async () => {
  const container = stage.addChild(new Node());
  show(Evt.UI_NEW_TIP_SHOW, [{}], 1, container);
  await ready(newTip);
  const choice = new Dialog();
  choice.popup();
  // The same point is tapped twice: with the dialog as target the panel stays, and with the stage
  // as target it closes.
  clickAt(700, 300, choice);
  expect(newTip.isOpen).toBe(true);
  choice.close(false);
  clickAt(700, 300);
  expect(newTip.isOpen).toBe(false);
  container.destroy();
});
