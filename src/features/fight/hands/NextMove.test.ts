/*
 * Checks that NextMove holds a wanted act until the hero is free, lets a later one replace it, and
 * drops it once it is too old or forgotten. The tests step the shared clock by hand and reset it
 * afterwards.
 */
import { beforeEach, expect, test, vi } from "vitest";
import { clock } from "../../../engine/Clock.ts";
import { NextMove } from "./NextMove.ts";

let isFree: boolean;
const next = new NextMove();
const [strike, cast] = [vi.fn(), vi.fn()];

beforeEach(() => {
  vi.clearAllMocks();
  isFree = false;
  return () => clock.reset();
});

const frames = (count: number) => {
  for (let i = 0; i < count; i++) clock.step(16);
};

test("a press that comes a little too early counts once, as soon as the hero is free; the latest wins", () => {
  next.want(() => isFree, strike);
  next.want(() => isFree, cast);
  frames(10);
  expect(cast).not.toHaveBeenCalled();
  isFree = true;
  frames(5);
  expect([strike.mock.calls.length, cast.mock.calls.length]).toEqual([0, 1]);
});

test("what was wanted long ago, or before something else, doesn't come any more", () => {
  next.want(() => isFree, strike);
  // 60 steps of 16 make 960 ms, well past the patience of 400.
  frames(60);
  isFree = true;
  frames(5);
  isFree = false;
  next.want(() => isFree, strike);
  next.forget();
  isFree = true;
  frames(5);
  expect(strike).not.toHaveBeenCalled();
});
