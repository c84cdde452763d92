/*
 * Checks draws by weight, whole-number draws, levels from experience, bit arrays and the limits of
 * game days. Draws become predictable by replacing the random source with a fixed number. That
 * source and the clock offset are shared by the whole module, so `afterEach` resets both and no
 * test depends on the one before.
 */
import { afterEach, describe, expect, test } from "vitest";
import { setRandomSource } from "../../common/random.ts";
import { calcDayBeginTime, isSameDay, now, setTimeOffset, TIME_DAY } from "./TimeUtil.ts";
import * as Util from "./Util.ts";

afterEach(() => {
  setRandomSource();
  setTimeOffset(0);
});

describe("draws by weight", () => {
  test.each([
    [0, 0],
    [0.49, 0],
    [0.5, 2],
    [0.99, 2],
  ])("a draw of %d picks place %d of [5, -3, 5]", (drawn, place) => {
    // The places fit a negative weight that counts as 0, for a total of 10: 0.49 lands at 4.9,
    // inside the first five, and 0.5 at 5, which already belongs to the last.
    setRandomSource(() => drawn);
    const items = [5, -3, 5].map((weight) => ({ weight }));
    expect(Util.choice(items)).toBe(items[place]);
  });

  test("nothing is drawn where nothing has weight, or beyond the sum", () => {
    expect(Util.choice([])).toBeUndefined();
    expect(Util.choice([{ weight: 0 }])).toBeUndefined();
    setRandomSource(() => 0.6);
    // The draw is 0.6 * 4 = 2.4, past the weights' sum of 2.
    expect(Util.choiceIndex([1, 1], 4)).toBe(-1);
  });
});

test("whole numbers are drawn with both ends", () => {
  const drawn = [0, 0.5, 0.999].map((number) => {
    setRandomSource(() => number);
    return Util.getRandomInt(1.2, 4.8);
  });
  expect(drawn).toEqual([2, 3, 4]);
});

test.each([
  [250, [3, 50]],
  [1000, [3, 800]],
  [99, [1, 99]],
])("%i experience makes level and rest %j when three levels have rows", (exp, result) => {
  // 250 pays for two levels and leaves 50. 1000 stops at level 3 with 800 left, since level 4 has
  // no row.
  expect(Util.calcLevelAndExp(1, exp, (level) => (level <= 3 ? 100 : undefined))).toEqual(result);
});

test("bits are set one by one, missing bytes count as empty", () => {
  const bytes: number[] = [];
  // Bit 9 is bit 1 of byte 1, so byte 0 stays a hole.
  Util.bitByteArraySet(bytes, 9, true);
  expect([Util.bitByteArrayGet(bytes, 9), Util.bitByteArrayGet(bytes, 1), Util.bitByteArrayGet(bytes, 80)]).toEqual([
    true,
    false,
    false,
  ]);
  expect(Util.bitSet(Util.bitSet(0, 31, true), 31, false)).toBe(0);
});

describe("game days", () => {
  const at = (day: number, ...time: number[]) => new Date(2024, 4, day, ...time).getTime();

  test("begin at their hour", () => {
    expect(calcDayBeginTime(at(10, 5), 5)).toBe(at(10, 5));
    expect(calcDayBeginTime(at(10, 4, 59, 59, 999), 5)).toBe(at(9, 5));
    expect(calcDayBeginTime(at(10, 23), 0)).toBe(at(10));
  });

  test("calendar days end at midnight", () => {
    expect(isSameDay(at(10, 0), at(10, 23, 59))).toBe(true);
    expect(isSameDay(at(10, 23, 59), at(11, 0, 1))).toBe(false);
  });

  test("are those of the server's clock", () => {
    setTimeOffset(TIME_DAY);
    // The clock is read twice and may tick in between, hence the slack of a second.
    expect(now() - Date.now()).toBeGreaterThan(TIME_DAY - 1000);
  });
});
