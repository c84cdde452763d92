/*
 * Opens the real viewer on invented minds and drives it by list selection, clicks and clock steps.
 * The scenes are loaded once, while each test gets an empty map of trees and closes its viewer
 * afterwards. A press needs a clock step behind it, because the viewer looks at clicks only when
 * it draws its next frame.
 */
import { afterEach, beforeAll, beforeEach, expect, test, vi } from "vitest";
import type { Visitor } from "../../ai/tree/BTNode.ts";
import { BTNode } from "../../ai/tree/BTNode.ts";
import { BTStatus } from "../../ai/tree/BTStatus.ts";
import { E } from "../../common/E.ts";
import { GG } from "../../common/GameGlobal.ts";
import { Rezirevaro } from "../../common/names/Rezirevaro.ts";
import { RV } from "../../common/RV.ts";
import { clock } from "../../engine/Clock.ts";
import { input } from "../../engine/Input.ts";
import { stage } from "../../engine/Stage.ts";
import { loadScenePack } from "../../engine/scene/scenePack.ts";
import "../../start/sceneScripts.ts";
import { UiCtrl } from "../../ui/UiCtrl.ts";
import { BTDebugUITest } from "./BTDebugUITest.ts";

class Leaf extends BTNode {
  tick = () => BTStatus.Success;
}
class Pair extends Leaf {
  readonly children = [new Leaf("左"), new Leaf("右")];
  /**
   * Parent first, then the children one level deeper; a false answer ends the walk.
   */
  override visit(fn: Visitor, depth = 0) {
    return fn(this, depth) && this.children.every((child) => child.visit(fn, depth + 1));
  }
}

/** Somebody with a mind, which the world lets think unless it is held. */
function think(name: string) {
  let isOn = true;
  // The switch lives outside the viewer, so a test can still read it after closing.
  const actor = {
    dead: false,
    isCompEnable: () => isOn,
    enableComp: (_: unknown, on: boolean) => void (isOn = on),
  };
  const mind = { actor, bt: new Pair("根"), tick: vi.fn(), isOn: () => isOn };
  GG.BehaviorTreeDic.set(name, mind);
  return mind;
}

const view = () => UiCtrl.get(BTDebugUITest)!.view!;
const canvas = () => view().battle.childAt(0)!;
/** Presses a point of the drawing. */
function press(x: number, y: number) {
  // The point is given within the drawing, but input expects places on the stage.
  const at = canvas().toStage(x, y);
  input.down(at.x, at.y);
  input.up(at.x, at.y);
  clock.step(16);
}

beforeAll(async () => {
  RV.UI = UiCtrl;
  await loadScenePack();
});
beforeEach(() => void (GG.BehaviorTreeDic = new Map()));
afterEach(() => UiCtrl.close(BTDebugUITest));

test("the chosen tree runs, can be held, and goes on when the viewer closes", async () => {
  const [, crab] = [think("云团怪_2"), think("发条蟹_8")];
  UiCtrl.open(BTDebugUITest, stage);
  // The view appears some time after opening, and nothing can be selected before.
  await vi.waitFor(() => expect(UiCtrl.get(BTDebugUITest)?.view?.displayed).toBe(true));
  expect(view().list_btDatas.array).toEqual(["云团怪_2", "发条蟹_8"]);
  view().list_btDatas.selectedIndex = 1;
  view().btn_BTUI.emit("click", undefined as never);
  clock.step(16);
  expect(crab.tick).toHaveBeenCalledOnce();

  // The button covers 10 to 90 across and 10 to 30 down.
  press(20, 20);
  const runs = crab.tick.mock.calls.length;
  clock.run(100);
  expect([crab.isOn(), crab.tick.mock.calls.length]).toEqual([false, runs]);
  // Below the button: the root, then its children one step to the right.
  press(28, 56);
  // The button row ends at 30, the gap of 2 puts the root at 32, and its 16 plus 2 put the left
  // child at 50. One tab of 12 moves its box to x 22 to 34, so (28, 56) hits it.
  expect(crab.bt.children.map(({ breakPoint }) => breakPoint)).toEqual([true, false]);

  GG.BehaviorTreeDic.delete("云团怪_2");
  E.event(Rezirevaro.Evt.ACTOR_NO_LIVE_DEAD, null, [crab.actor as never]);
  // The name moved from place 1 to 0 and is still the selected one.
  expect([view().list_btDatas.selectedIndex, view().lab_btName.text]).toEqual([0, "发条蟹_8"]);
  UiCtrl.close(BTDebugUITest);
  expect(crab.isOn()).toBe(true);
});

test("whoever dies is shown no longer, and acts no longer", async () => {
  const imp = think("迷途灯魔_3");
  UiCtrl.open(BTDebugUITest, stage);
  await vi.waitFor(() => expect(UiCtrl.get(BTDebugUITest)?.view?.displayed).toBe(true));
  view().list_btDatas.selectedIndex = 0;
  view().btn_BTUI.emit("click", undefined as never);
  // Death comes before the first frame after the choice, so not even one tick may happen.
  imp.actor.dead = true;
  clock.run(100);
  expect(imp.tick).not.toHaveBeenCalled();
});
