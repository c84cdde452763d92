/*
 * Checks where a figure stands before, between and after its keys, and how curves are read from
 * their sampled values.
 */
import { expect, test } from "vitest";
import type { RootMotionKey } from "./GameGlobal.ts";
import { bezierLerp, getLerpTransitionFrame } from "./rootMotion.ts";

/**
 * Starts from 9, so that a coordinate left unwritten would show.
 */
const at = (time: number, keys: RootMotionKey[]) => getLerpTransitionFrame({ x: 9, y: 9 }, time, keys).x;
const keys = (curve?: RootMotionKey["curve"]): RootMotionKey[] => [
  { time: 0, x: 0, y: 0 },
  { time: 1, x: 10, y: 0, curve },
  { time: 2, x: 30, y: 0 },
];

test.each([
  ["evenly", undefined, [0, 0.5, 1, 1.5, 2, 3], [0, 5, 10, 20, 30, 30]],
  ["in steps", "stepped", [1, 1.5, 2, 2.1], [10, 10, 10, 30]],
] as const)("a figure moves %s between keys", (_, curve, times, places) => {
  // In steps, time 2 still gives 10, because a key takes over only once the time is past it; 2.1
  // gives 30.
  expect(times.map((time) => at(time, keys(curve)))).toEqual(places);
});

test("a figure stands still before its first key, whatever that holds", () => {
  expect(at(0.1, [{ time: 0.2, x: 4, y: 4 }])).toBe(0);
});

test("a straight curve is even, and its results don't depend on who asked before", () => {
  // One digit of precision is enough here, since the curve is sampled in hundredths.
  expect(bezierLerp(0.5, [0, 0, 1, 1])).toBeCloseTo(0.5, 1);
  expect(bezierLerp(1, [0, 0, 0.5, 1])).toBe(1);
  expect(bezierLerp(0, [0, 0, 0.51, 0])).toBe(0);
  expect(bezierLerp(0.5, [0, 0, 0.5, 1])).toBeGreaterThan(bezierLerp(0.5, [0, 0, 0.51, 0]));
});
