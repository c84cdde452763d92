/*
 * Feeds `Pace` made-up picture times and counts the steps.
 */
import { expect, test } from "vitest";
import { film, Pace } from "./pace.ts";

/** Steps of one second at so many pictures a second. */
const stepsAt = (pictures: number) => {
  const pace = new Pace();
  let steps = 0;
  for (let i = 0; i < pictures; i++) steps += pace.steps(1000 / pictures);
  return steps;
};

test.each([30, 50, 60, 75, 120, 144, 240])("a second is 60 steps at %i pictures a second", (pictures) => {
  expect(Math.abs(stepsAt(pictures) - 60)).toBeLessThanOrEqual(1);
});

test("each picture of a wavering 60 Hz screen is one step", () => {
  const pace = new Pace();
  expect([16.1, 17.3, 16.7, 15.9, 17.4].map((ms) => pace.steps(ms))).toEqual([1, 1, 1, 1, 1]);
});

test("a film keeps to the time, however few pictures there are", () => {
  film.isRunning = true;
  // Five pictures of 200 ms are 12 steps each; without a film each is cut to 2.
  expect(stepsAt(5)).toBe(60);
  // The flag is shared: left on, it would let the next test's pause give 30 steps.
  film.isRunning = false;
  expect(stepsAt(5)).toBe(10);
});

test("after a long pause the game goes on where it was", () => {
  const pace = new Pace();
  // Of the 298 steps left over, at most one stays due.
  expect(pace.steps(5000)).toBe(2);
  expect(pace.steps(1000 / 60)).toBe(1);
});
