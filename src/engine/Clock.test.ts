/*
 * Drives the shared clock by hand and checks when and in which order callbacks run. Callbacks
 * register under an owner, `step` or `run` moves time on, and a log or mock shows what was heard.
 * The expected counts start from a fresh clock: at scale 1, without a pause, and with nothing left
 * running.
 */
import { expect, test, vi } from "vitest";
import { clock } from "./Clock.ts";
import { ease } from "./ease.ts";
import { stopTweens, tween } from "./Tween.ts";

const owner = {};

test("a frame runs timers, tweens, poses and deferred calls in this order", () => {
  const log: string[] = [];
  // Registered from last to first by phase, so the expected order can't come from the order of
  // registration.
  clock.endOfFrame(owner, () => log.push("end"));
  clock.poses.add(owner, () => log.push("pose"));
  clock.motions.add(owner, () => log.push("motion"));
  clock.everyFrame(owner, () => log.push("loop"));
  clock.once(0.3, owner, () => log.push("once"));
  clock.step(16);
  expect(log).toEqual(["loop", "once", "motion", "pose", "end"]);
});

test("the same owner and method replace a timer, with its arguments", () => {
  const heard = vi.fn();
  clock.once(10, owner, heard, "old");
  // Replaces the call due at 10, so only the one due at 30 runs, in the second frame of about 16.7
  // ms.
  clock.once(30, owner, heard, "new");
  clock.run(100);
  expect(heard.mock.calls).toEqual([["new"]]);
});

test("repeats shorter than a frame catch up, and follow scale and pause", () => {
  const tick = vi.fn();
  clock.repeat(5, owner, tick);
  clock.step(20);
  // Due at 5, 10, 15 and 20. At half speed the next 20 ms count as 10, which adds the runs at 25
  // and 30.
  expect(tick).toHaveBeenCalledTimes(4);
  clock.scale = 0.5;
  clock.step(20);
  expect(tick).toHaveBeenCalledTimes(6);
  clock.paused = true;
  clock.step(1000);
  expect(tick).toHaveBeenCalledTimes(6);
  expect(clock.realTime).toBe(1040);
});

test("a pause counts neither for frame timers nor for repeats of several frames", () => {
  const late = vi.fn();
  const fifth = vi.fn();
  clock.onceFrames(3, owner, late);
  clock.repeatFrames(5, owner, fifth);
  clock.paused = true;
  for (let i = 0; i < 100; i++) clock.step(16);
  clock.paused = false;
  // The frame number stood still through the pause, so this reaches frame 2, one short of 3. Eight
  // more reach 10, where the repeat has run at 5 and 10.
  for (let i = 0; i < 2; i++) clock.step(16);
  expect(late).not.toHaveBeenCalled();
  for (let i = 0; i < 8; i++) clock.step(16);
  expect([late, fifth].map(({ mock }) => mock.calls.length)).toEqual([1, 2]);
});

test("an owner cleared inside a callback hears nothing more, not even this frame", () => {
  const later = vi.fn();
  // A separate owner keeps this callback out of the clearing.
  clock.everyFrame({}, () => clock.clearAll(owner));
  clock.everyFrame(owner, later);
  clock.endOfFrame(owner, later);
  clock.step(16);
  expect(later).not.toHaveBeenCalled();
});

test("frame timers: none waits for 0 frames, and runs apart don't replace each other", () => {
  const hit = vi.fn();
  // Runs at once, before any step.
  clock.onceFrames(0, owner, hit, "now");
  clock.onceFramesApart(2, owner, hit, "a");
  clock.onceFramesApart(2, owner, hit, "b");
  clock.step(16);
  expect(hit.mock.calls).toEqual([["now"]]);
  clock.step(16);
  expect(hit.mock.calls).toEqual([["now"], ["a"], ["b"]]);
});

test("a tween reads its start after the delay, ends on its target, and says nothing when stopped", () => {
  const node = { x: 0, y: 0 };
  const done = vi.fn();
  tween(node, { x: 100 }, 100, { delay: 50, ease: ease.quadOut, done });
  clock.step(40);
  node.x = 50;
  clock.step(60);
  // 50 of 100 ms have passed since the delay, and `quadOut` gives 0.75 there: 50 + 50 * 0.75 =
  // 87.5. A start read before the delay would give 75.
  expect(node.x).toBe(100 - 50 * 0.25);
  clock.step(60);
  expect(node.x).toBe(100);
  expect(done).toHaveBeenCalledOnce();
  tween(node, { y: 10 }, 100, { done });
  stopTweens(node);
  clock.run(200);
  expect(node.y).toBe(0);
  expect(done).toHaveBeenCalledOnce();
});
