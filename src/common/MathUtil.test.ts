/*
 * Checks the small shared helpers for geometry, bounds, assertions, list removal and pending work,
 * each with plain values and without a host or a fight. The cases lean on the edges: equal points,
 * a missing view, crossed bounds, an index past the end and work that is ended twice.
 */
import { expect, test } from "vitest";
import { AsyncSet } from "./AsyncSet.ts";
import { assert } from "./assert.ts";
import { clamp, contains, getAngleOfTwoPoints } from "./MathUtil.ts";
import { swapPop } from "./swapPop.ts";

test.each([
  [0, -10, 0],
  [10, 0, 90],
  [10, 10, 135],
  [0, 10, 180],
  [-10, 10, 225],
  [-10, 0, 270],
  [-10, -10, 315],
  [0, 0, 0],
])("the bearing towards %d, %d is %d", (x, y, bearing) => {
  // Y grows downwards, so 0, -10 lies straight up. To the left atan2 gives -90, which becomes 270.
  expect(getAngleOfTwoPoints(0, 0, x, y)).toBeCloseTo(bearing);
});

test("a point lies on a view according to its anchor", () => {
  const view = { x: 100, y: 100, width: 50, height: 20, anchorX: 0.5, anchorY: 0.5 };
  // The anchor is the middle, so the view covers x 75 to 125 and y 90 to 110; 70 falls outside.
  expect([contains(view, 80, 95), contains(view, 70, 95), contains(undefined, 0, 0)]).toEqual([true, false, false]);
  // An anchor that is NaN counts as 0.
  expect(contains({ x: 0, y: 0, width: 10, height: 10, anchorX: Number.NaN }, 5, 5)).toBe(true);
});

test("clamp prefers the lower bound", () => {
  // With crossed bounds, min(5, 0) gives 0 and max(10, 0) then gives 10.
  expect([clamp(5, 0, 10), clamp(5, 10, 0), clamp(-1, 0, 10)]).toEqual([5, 10, 0]);
});

test("assert hands on what counts as true and stops on the rest", () => {
  const row: never[] = [];
  expect(assert(row)).toBe(row);
  for (const nothing of [0, "", undefined, Number.NaN]) expect(() => assert(nothing, "no row 7")).toThrow("no row 7");
});

test("swapPop fills the gap with the last element", () => {
  const list = [1, 2, 3, 4];
  expect(swapPop(list, 2)).toBe(2);
  expect(list).toEqual([1, 4, 3]);
  swapPop(list, 3);
  expect(list).toEqual([1, 4]);
  expect(() => swapPop(list, 9)).toThrow();
});

test("work that ends after its owner has gone is handed back", () => {
  const waiting = new AsyncSet<string>();
  const returned: string[] = [];
  waiting.recover = (value) => returned.push(value);
  const [first, second, third] = [waiting.begin(), waiting.begin(), waiting.begin()];
  expect(waiting.end(first, "used")).toBe("used");
  // The first end used up the ticket, so the second value goes to `recover`.
  expect(waiting.end(first, "again")).toBeUndefined();
  waiting.clear();
  waiting.end(second, "late");
  // There is nothing to hand back here, so `recover` isn't called.
  waiting.end(third, undefined);
  expect(returned).toEqual(["again", "late"]);
});
