/*
 * Tests effects from a screen's request to their return to the pool. The files are put into the
 * loader beforehand, so nothing is fetched for them, and time passes in two ways: a real timer
 * lets waiting promises go on, while the engine's clock is moved by hand to play animations. Each
 * test starts with an empty pool and a fresh screen, which makes the counts of children and pooled
 * effects exact.
 */
import { Texture } from "pixi.js";
import { beforeEach, expect, test, vi } from "vitest";
import { ClassPoolCtrl } from "../../common/ClassPoolCtrl.ts";
import { GG } from "../../common/GameGlobal.ts";
import { UI } from "../../common/names/UI.ts";
import { RV } from "../../common/RV.ts";
import { clock } from "../../engine/Clock.ts";
import { View } from "../../engine/controls/View.ts";
import { loader } from "../../engine/Loader.ts";
import { stage } from "../../engine/Stage.ts";
import type { SceneFile } from "../../engine/scene/SceneFile.ts";
import { SkeletonTemplate } from "../../engine/skeleton/SkeletonTemplate.ts";
import { BaseUiCtrl } from "../BaseUiCtrl.ts";
import { UiCtrl } from "../UiCtrl.ts";
import { MainEffect } from "./MainEffect.ts";
import { UIEffectMgr } from "./UIEffectMgr.ts";

class CardView extends View {}

@BaseUiCtrl.bindView(CardView, "EffectTestCard")
class Card extends BaseUiCtrl<CardView> {}

const FLASH = "effect/flash.sk";
const FRAMES = "effect/frames.atlas";
const MOTION = "dynamic/datas/effect/motion.ani";
const frame = { sourceSize: { w: 40, h: 20 } };
/**
 * Box 2 moves from x 0 at frame 0 to x 10 at frame 10. At 20 frames a second that takes 500 ms.
 */
const motion: SceneFile = {
  ...{ type: "View", compId: 1, props: {}, child: [{ type: "Box", compId: 2, props: {} }] },
  animations: [
    { name: "ani1", id: 1, frameRate: 20, action: 0, nodes: [{ target: 2, keyframes: { x: [0, 10].map(keyAt) } }] },
  ],
};
function keyAt(index: number) {
  return { index, value: index };
}

let card: Card;
/**
 * A timer callback runs after the promise callbacks that are already queued, so loads of files in
 * hand can get through.
 */
const settled = () => new Promise((resolve) => setTimeout(resolve));
const playing = () => card.view!.childCount;
const pooled = () => ClassPoolCtrl.ins.getPool("MainEffect").length;

beforeEach(() => {
  RV.UI = UiCtrl;
  GG.Setting = { Animation_Fream_Interval: 100, Tile_Width: 60, Tile_Height: 60 } as typeof GG.Setting;
  void UIEffectMgr.ins;
  const files = {
    [FLASH]: new SkeletonTemplate(FLASH, {
      ...{ width: 10, height: 10, bones: [{ name: "root" }], slots: [] },
      animations: [{ name: "flash", duration: 500 }],
    }),
    [FRAMES]: { frames: { "a.png": frame, "b.png": frame } },
    "a.png": Texture.WHITE,
    "b.png": Texture.WHITE,
    "res/atlas/res/effect/motion.atlas": { frames: {} },
    [MOTION]: motion,
  };
  for (const [path, file] of Object.entries(files)) loader.put(path, file);
  // The pool outlives a test, and effects left by an earlier one would spoil the count.
  ClassPoolCtrl.ins.clearPool("MainEffect");
  card = new Card();
  card.uienum = UI.MainEm.NONE;
  card.open(stage);
  // Vitest runs the returned function after each test. It takes the files out again and resets the
  // settings.
  return () => {
    for (const path of Object.keys(files)) loader.release(path);
    GG.reset();
  };
});

// The last column is the length of one run: the duration of flash, two frames of 100 ms, and ten
// timeline frames at 20 a second.
test.each([
  ["a skeleton", FLASH, 500],
  ["frames", FRAMES, 200],
  ["a timeline", MOTION, 500],
])("%s plays once, tells its end and goes back to the pool", async (_, url, ms) => {
  const ended = vi.fn();
  card.playEffect(card.view!, url, 5, 6, false, 1, 1, card, ended);
  await settled();
  expect(card.view!.childAt(0)).toMatchObject({ x: 5, y: 6, childCount: 1 });
  // Stops 50 ms before the end, when nothing may have been told yet. The next 150 ms lead 100 ms
  // past it.
  clock.run(ms - 50);
  await settled();
  expect([ended.mock.calls.length, playing()]).toEqual([0, 1]);
  clock.run(150);
  await settled();
  expect([ended.mock.calls.length, playing(), pooled()]).toEqual([1, 0, 1]);
});

test("closing a screen takes back what loops and what still loads, and leaves other screens alone", async () => {
  const other = new Card();
  other.uienum = UI.MainEm.NONE;
  other.open(stage);
  other.playEffect(other.view!, FLASH, 0, 0, true);
  card.playEffect(card.view!, FLASH, 0, 0, true);
  await settled();
  const ended = vi.fn();
  // This one has not been waited for, so the screen is destroyed while the effect still loads.
  card.playEffect(card.view!, FLASH, 0, 0, false, 1, 1, card, ended);
  card.destroy();
  await settled();
  // Longer than the 500 ms of flash, so an end that was still being listened for would show up in
  // the count.
  clock.run(600);
  await settled();
  // Two effects of the closed screen are pooled, the other screen keeps its own, and the end of
  // the interrupted one is not told.
  expect([pooled(), other.view!.childCount, ended.mock.calls.length]).toEqual([2, 1, 0]);
  // A load that went on after the return would have left a player in a pooled effect.
  expect(ClassPoolCtrl.ins.getPool("MainEffect").every((effect) => !(effect as MainEffect).ani)).toBe(true);
});

test("an animation that isn't there ends at once, a file that isn't there leaves nothing behind", async () => {
  const warn = vi.spyOn(console, "warn").mockImplementation(() => {});
  const effect = MainEffect.createAni();
  effect.open(stage);
  await effect.loadRes(FLASH);
  // The template holds just flash, so the player warns and finishes instead of playing.
  await effect.playAni("nowhere");
  card.playEffect(card.view!, "effect/nothing.sk");
  // The effect is put in before its load fails, so its removal has to be waited for.
  await vi.waitFor(() => expect(playing()).toBe(0));
  warn.mockRestore();
});
