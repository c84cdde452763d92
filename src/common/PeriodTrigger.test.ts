/*
 * Drives the periodic triggers by hand with chosen time steps, so no clock is involved. Reading
 * `isTriggered` changes the trigger, which makes the order of reads part of each case. The random
 * periods are drawn from a seeded source, so their 200 samples repeat from run to run.
 */
import { afterEach, expect, test } from "vitest";
import { PeriodTrigger } from "./PeriodTrigger.ts";
import { RandomPeriodTrigger } from "./RandomPeriodTrigger.ts";
import { seededRandom, setRandomSource } from "./random.ts";

afterEach(() => setRandomSource());

test("fires once when its time is over, then waits a whole period again", () => {
  const trigger = new PeriodTrigger(1);
  // The time left goes 0.6, 0.2, -0.2; the third read fires and sets it back to 1.
  expect([1, 2, 3].map(() => trigger.tick(0.4).isTriggered)).toEqual([false, false, true]);
  expect(trigger.time).toBe(1);
  // Ten seconds late still means one firing: the first read starts a new period.
  trigger.tick(5).tick(5);
  expect([trigger.isTriggered, trigger.isTriggered]).toEqual([true, false]);
});

test("can be put off up to a whole period, or brought forward", () => {
  const trigger = new PeriodTrigger(2);
  trigger.tick(1.5).addTime(5);
  // 0.5 left plus 5 would be 5.5, cut to the period of 2.
  expect(trigger.time).toBe(2);
  trigger.addTime(-3);
  expect(trigger.isTriggered).toBe(true);
  trigger.clearTime();
  expect(trigger.isTriggered).toBe(true);
});

test("random periods are whole hundredths within their bounds", () => {
  setRandomSource(seededRandom(7));
  for (let i = 0; i < 200; i++) {
    const { _time: period } = new RandomPeriodTrigger(0.1, 0.4) as any;
    expect(period).toBeGreaterThanOrEqual(0.1);
    expect(period).toBeLessThan(0.4);
    expect(period * 100).toBeCloseTo(Math.round(period * 100), 9);
  }
});
