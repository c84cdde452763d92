/*
 * Opens the boss presentation on a stub world with real nodes and drives it by the clock. The
 * tests cover a full run, a world that is torn down halfway, and a presentation closed before it
 * is displayed. In each of them the waiting handler has to run exactly once.
 */
import { beforeEach, expect, test, vi } from "vitest";
import { E } from "../../../common/E.ts";
import { EventHandler } from "../../../common/EventHandler.ts";
import { UI } from "../../../common/names/UI.ts";
import { DB } from "../../../config/DB.ts";
import { clock } from "../../../engine/Clock.ts";
import { Node } from "../../../engine/Node.ts";
import { stage } from "../../../engine/Stage.ts";
import { UiCtrl } from "../../../ui/UiCtrl.ts";
import { CameraType } from "../../../world/CameraType.ts";
import { Game } from "../../testing/game.ts";

const { BossAppearCtrl } = UI.UICtrlEnum;
const game = new Game();

/**
 * The fade time repeats the constant of the controller and has to change with it.
 */
const [GREAT_CRAB, FADE_MS] = [2, 1500];
/**
 * Values the camera has to get back. Their order is that of the arguments of setNoFocusData,
 * because the test spreads them into the expected call.
 */
const target = { targetX: 5, targetY: 6, specialFollowSpeed: 7, specialScale: 8 };

const begin = vi.fn();
const buttons = vi.fn();
let body: Node;
let skeleton: Node;
let look: { body: Node; skeleton?: Node };
let world: { running: boolean; scale: number; camera: { cameraType: CameraType; scale: number }; cameraMgr: any };

beforeEach(() => {
  vi.clearAllMocks();
  body = stage.addChild(new Node()).pos(300, 200);
  skeleton = body.addChild(new Node());
  look = { body, skeleton };
  const camera = { cameraType: CameraType.NoFocus, scale: 2 };
  world = { running: true, scale: 1, camera, cameraMgr: { ...target, setNoFocusData: vi.fn() } };
  E.on(UI.Evt.MAIN_UI_SET_VISIBLE, buttons, buttons);
  // Vitest runs the function returned here after each test, so the listener doesn't pile up.
  return () => E.off(UI.Evt.MAIN_UI_SET_VISIBLE, buttons, buttons);
});

const params = () => {
  const boss = { world, x: 0, y: 0, look } as never;
  return [boss, DB.MonsterAppearJson.get(GREAT_CRAB)!, EventHandler.create(begin, begin, true)] as never;
};
const present = () => game.open(BossAppearCtrl, params());

test("the world sinks into the dark around a boss, and comes back before he fights", async () => {
  const view = await present();
  const [dark] = view.children;
  expect([dark.alpha < 0.1, view.sp_nameBig.visible, skeleton.parent === body]).toEqual([true, false, false]);
  // He has changed his parent but must still stand where his body stands on the stage.
  expect(skeleton.toStage(0, 0)).toMatchObject({ x: 300, y: 200 });
  clock.run(FADE_MS);
  expect([dark.alpha, view.sp_nameBig.visible]).toEqual([1, true]);
  // Runs in small steps until the names are hidden again, which marks the end of the animation
  // without the test knowing its length.
  while (view.sp_nameBig.visible) clock.run(20);
  expect(world.cameraMgr.setNoFocusData).toHaveBeenLastCalledWith(...Object.values(target));
  clock.run(FADE_MS / 2);
  // Halfway through the fade back, 750 of 1500 ms, the dark is at about 0.5 and the handler must
  // still wait.
  expect(dark.alpha).toBeCloseTo(0.5, 1);
  expect(begin).not.toHaveBeenCalled();
  clock.run(FADE_MS);
  expect([begin.mock.calls.length, buttons.mock.calls]).toEqual([1, [[false], [true]]]);
  // The skeleton has to be back on its body and alive, although the view that held it has closed.
  expect([UiCtrl.get(BossAppearCtrl)?.isOpen, skeleton.parent === body, skeleton.destroyed]).toEqual([
    false,
    true,
    false,
  ]);
});

test("a world that is left while a boss is presented leaves nothing behind", async () => {
  await present();
  clock.run(FADE_MS / 2);
  world.running = false;
  // The look loses its skeleton and the body is destroyed while the view still follows him, so the
  // next frames must cope with both.
  look.skeleton = undefined;
  body.destroy();
  clock.run(100);
  UiCtrl.close(BossAppearCtrl);
  clock.run(5 * FADE_MS);
  expect([begin.mock.calls.length, buttons.mock.calls]).toEqual([1, [[false], [true]]]);
  // The skeleton stood in the view, and with no look to return it to, it goes down with the view.
  expect(skeleton.destroyed).toBe(true);
});

test("whoever waits for a presentation goes on if that is called off before it can be seen", () => {
  UiCtrl.open(BossAppearCtrl, stage, params());
  UiCtrl.close(BossAppearCtrl);
  // The main UI was not hidden yet, so it must not be told to show again either; only the handler
  // runs.
  expect([begin.mock.calls.length, buttons.mock.calls]).toEqual([1, []]);
});
