/*
 * Checks the text helpers with tables of inputs and expected texts, chosen mostly at the edges
 * where a unit, a rounding or a place holder changes.
 */
import { expect, test } from "vitest";
import {
  formatMillisecond,
  formatMillisecond2,
  formatMillisecond3,
  getLabWidth,
  isArrayExistInArray,
  keepTwoDecimal,
  numFormat,
  replace,
} from "./StringUtil.ts";

// Each value replaces one place holder, in order, on the text as it stands by then. So "{0}"
// becomes "{1}" in the first step and "x" in the second.
test.each([
  ["{0}/{1}", [3, 5], "3/5"],
  ["{0}/{1}", [[3, 5]], "3/5"],
  ["{0}{0}", [7], "7{0}"],
  ["{1}", [7], "{1}"],
  ["{0}来了", ["$&阿云"], "$&阿云来了"],
  ["{0}", ["{1}", "x"], "x"],
])("replace fills %s with %j", (template, values, text) => {
  expect(replace(template, ...values)).toBe(text);
});

// The unit is chosen before rounding: 99999999 is below 1e8, so it becomes 10000万 and not 1亿.
// Negative counts are under both limits and get no unit.
test.each([
  [9999, "9999"],
  [10000, "1万"],
  [12345, "1.2万"],
  [15500, "1.6万"],
  [99999999, "10000万"],
  [123456789, "1.2亿"],
  [-20000, "-20000"],
  [99.1023, "99"],
])("%d is shown as %s", (count, text) => {
  expect(numFormat(count)).toBe(text);
});

const HOUR = 3600_000;

test.each([
  [0, "00:00:00", "0天00小时00分"],
  [59_999, "00:00:59", "0天00小时00分"],
  [24 * HOUR - 1, "23:59:59", "0天23小时59分"],
  [25 * HOUR + 61_000, "25:01:01", "1天01小时01分"],
  [-5000, "00:00:00", "0天00小时00分"],
])("%d ms are %s or %s", (ms, clock, days) => {
  expect(formatMillisecond(ms)).toBe(clock);
  expect(formatMillisecond2(ms)).toBe(days);
});

test("a time stamp is shown on the device's clock", () => {
  // Built from local parts, so the expected text holds in any time zone. Month 10 is November.
  const stamp = new Date(2023, 10, 5, 6, 3, 9).getTime();
  expect(formatMillisecond3(stamp)).toBe("2023-11-05 06:03");
  expect(formatMillisecond3(stamp, true)).toBe("2023-11-05 06:03:09");
  expect(formatMillisecond3(0)).toBeUndefined();
});

test("a run counts only at the first place of its first element", () => {
  const list = [1, 2, 3, 2, 4];
  // [2, 4] does stand at the end of the list, but the search looks only from the first 2, where 3
  // follows.
  expect([[2, 3], [3, 2, 4], [2, 4], [4, 1], []].map((run) => isArrayExistInArray(list, run))).toEqual([
    true,
    true,
    false,
    false,
    false,
  ]);
});

test("small figures", () => {
  // Two wide characters and two narrow ones are 6 half units: 6 * 20 / 2 = 60.
  expect(getLabWidth("云迹12", 20)).toBe(60);
  expect(keepTwoDecimal(1.005 + 1)).toBe(2.01);
  expect(keepTwoDecimal(3)).toBe(3);
});
