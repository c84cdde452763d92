/*
 * Checks the daily, weekly and monthly resets and the player parts that depend on the clock: shop
 * limits, time online, stamina, and the limits on play for minors. Before each test the same small
 * tables are installed; a test then sets the moment with `at`, makes a new player, writes counters
 * or times straight into its fields and reads the result. Moving the clock forward with a second
 * `at` is what shows a reset, so the order of these calls matters. Refusals are compared by the
 * code in second place of a `Check`, where an empty text means allowed.
 */
import { beforeEach, describe, expect, test } from "vitest";
import { CurrencyType } from "../item/CurrencyType.ts";
import { checkMinorsForbitPlay, MinorsForbitPlayReason } from "../player/AntiAddictionComp.ts";
import { getAge, isMinorsAtTime } from "../player/RealNameComp.ts";
import { ShopLimitType, ShopType } from "../shop/shopTypes.ts";
import { heroTables, newPlayer } from "../testing/heroTables.ts";
import { installTables } from "../testing/tables.ts";
import { at } from "../testing/time.ts";
import { TIME_HOUR, TIME_MINUTE } from "../util/TimeUtil.ts";
import { DayResetDictType, DayResetType } from "./dayResetTypes.ts";
import { calcNextDayReset, calcNextMonthReset, calcNextWeekReset } from "./resetTimes.ts";

/**
 * A date and time without an offset is read as local time, which is also what the reset functions
 * work in, so the cases hold in any zone where these hours exist.
 */
const time = (text: string) => new Date(text).getTime();

beforeEach(() =>
  installTables({
    ...heroTables,
    vipLevel: [{ id: 0, physicalStrength: 100 }],
    onLine: [
      { id: 1, heroNum: 1, heroLevel: 1, onLine: [{ stage: 60 }, { stage: 600 }] },
      { id: 2, heroNum: 1, heroLevel: 5 },
      { id: 3, heroNum: 1, heroLevel: 1 },
    ],
    shopMarket: [
      { id: 1, limitType: ShopLimitType.Day, limitNum: 3, cost: [{ cid: CurrencyType.Money, count: 5 }] },
      { id: 2, limitType: ShopLimitType.Week, limitNum: 1, cost: [{ cid: CurrencyType.Money, count: 5 }] },
      { id: 3, beginTime: [2026, 0, 1], endTime: [2026, 0, 31], cost: [{ cid: CurrencyType.Money, count: 5 }] },
      { id: 4, beginTime: [2026, 0], endTime: [2026, 0, 31] },
    ],
  }),
);

// 2 March 2026 is a Monday. At 04:00 its own reset is still ahead, while at 06:00 the next one is
// seven days off. Sunday is day 0 for `getDay`, so 8 March gives (8 - 0) % 7 = 1 day to go.
// December runs over into January of the next year.
test.each([
  [calcNextDayReset, "2026-03-02T04:59", "2026-03-02T05:00"],
  // The night on which clocks change has 23 hours.
  [calcNextDayReset, "2026-03-07T05:00", "2026-03-08T05:00"],
  [calcNextWeekReset, "2026-03-04T10:00", "2026-03-09T05:00"],
  [calcNextWeekReset, "2026-03-02T04:00", "2026-03-02T05:00"],
  [calcNextWeekReset, "2026-03-02T06:00", "2026-03-09T05:00"],
  [calcNextWeekReset, "2026-03-08T22:00", "2026-03-09T05:00"],
  [calcNextMonthReset, "2026-03-01T04:59", "2026-03-01T05:00"],
  [calcNextMonthReset, "2026-03-01T05:00", "2026-04-01T05:00"],
  [calcNextMonthReset, "2026-12-31T12:00", "2027-01-01T05:00"],
])("%o after %s", (calc, from, next) => {
  expect(calc(time(from))).toBe(time(next));
});

test("daily counters are emptied by the first use after five in the morning", () => {
  at("2026-03-02T12:00");
  const { dayReset } = newPlayer();
  dayReset.modValue(DayResetType.SpecTrainTimes, 4);
  dayReset.modDictValue(DayResetDictType.GuildDonate, 2, 1);
  at("2026-03-03T04:59:59.999");
  // One millisecond before five the old count still stands.
  expect(dayReset.getValue(DayResetType.SpecTrainTimes)).toBe(4);
  at("2026-03-03T05:00");
  // The 7 is the fallback for a key without a count; getting it back shows that the donation of
  // the day before is gone.
  expect(dayReset.getDictValue(DayResetDictType.GuildDonate, 2, 7)).toBe(7);
  dayReset.modValue(DayResetType.SpecTrainTimes, 1);
  // The value is 1 and not 5, since the 4 of the day before was dropped before adding. Key 5 is
  // `SpecTrainTimes`.
  expect(dayReset).toMatchObject({ values: { 5: 1 }, dicts: {}, resetTime: time("2026-03-04T05:00") });
});

describe("shops", () => {
  test("limits last for their own period", () => {
    at("2026-03-03T12:00");
    const { shop, item } = newPlayer();
    // Exactly the price of one ware, so a refusal further down can't come from a lack of money.
    item.items[CurrencyType.Money] = 5;
    expect([shop.canBuy(ShopType.Market, 1, 1)[1], shop.canBuy(ShopType.Market, 2, 1)[1]]).toEqual(["", ""]);
    shop.dayLimitSpecs[ShopType.Market][1] = 3;
    shop.weekLimitSpecs[ShopType.Market][2] = 1;
    // A function, so that the same two wares are asked about anew after each move of the clock.
    const codes = () => [1, 2].map((cid) => shop.canBuy(ShopType.Market, cid, 1)[1]);
    expect(codes()).toEqual(["day_limit", "week_limit"]);
    at("2026-03-04T05:00");
    expect(codes()).toEqual(["", "week_limit"]);
    // A Monday at five, when the weekly limit ends too.
    at("2026-03-09T05:00");
    expect(codes()).toEqual(["", ""]);
  });

  // Months count from 0 in the tables, so ware 3 ends on 31 January, and that day at 10:00 is
  // already too late. Ware 4 has a begin of only two parts. Prices count from 1, which makes 0
  // invalid, and ware 9 has no row.
  test.each([
    [3, 1, "2026-01-31T10:00", "invalid_time"],
    [3, 1, "2026-01-30T23:00", ""],
    [4, 1, "2026-01-10T12:00", "invalid_cfg_beginTime"],
    [1, 0, "2026-01-10T12:00", "invalide_cost_index"],
    [9, 1, "2026-01-10T12:00", "invalid_cfg"],
  ])("ware %i at price %i, %s: %j", (cid, costIndex, moment, code) => {
    at(moment);
    const { shop, item } = newPlayer();
    item.items[CurrencyType.Money] = 5;
    expect(shop.canBuy(ShopType.Market, cid, costIndex)[1]).toBe(code);
  });

  test("totals add up over wares and shops", () => {
    const { shop } = newPlayer();
    shop.buy = { 1: { 5: 2, 6: 1 }, 7: { 5: 4 } };
    // A 0 stands for all shops or all wares: ware 5 was bought 2 + 4 = 6 times over both shops,
    // and shop 1 sold 2 + 1 = 3.
    expect([shop.getBuyCount(0, 0), shop.getBuyCount(1, 0), shop.getBuyCount(0, 5), shop.getBuyCount(2, 5)]).toEqual([
      7, 3, 6, 0,
    ]);
    expect(() => shop.getCfg(ShopType.Blacks, 1)).toThrow("-1");
  });
});

describe("time online", () => {
  test("is counted when read and pays each stage once a day", () => {
    at("2026-03-02T12:00");
    const { onLine, dayReset } = newPlayer();
    onLine.setCid();
    Object.assign(onLine, { onLineTime: 10 * TIME_MINUTE, beginTime: Date.now() - 5 * TIME_MINUTE });
    // Row 3 asks no more than row 1, but row 2 is not met and rows are not skipped.
    expect(onLine.cid).toBe(1);
    // The 10 minutes kept and the 5 since `beginTime` make 900 seconds. The fields hold
    // milliseconds, and reading moves the running time into `onLineTime`, so a second read doesn't
    // count it twice.
    expect(onLine.getOnLineTime()).toBe(900);
    expect(onLine).toMatchObject({ onLineTime: 15 * TIME_MINUTE, beginTime: Date.now() });
    expect([1, 2, 3].map((key) => onLine.canRecvReward(key)[1])).toEqual(["", "", "invalid_key"]);
    dayReset.setDictValue(DayResetDictType.OnLineReward, 1, 1);
    expect(onLine.canRecvReward(1)[1]).toBe("reward_recved");
  });

  // Twelve minutes are the least that pays, with 5 stamina; beyond that it grows evenly, so 18
  // minutes give 7.5. Filling up stops at 100, but a higher amount already held is not cut.
  test.each([
    [11, 0, 0],
    [12, 0, 5],
    [18, 0, 7.5],
    [12, 98, 100],
    [12, 120, 120],
  ])("%i minutes with %i stamina make %d", (minutes, held, after) => {
    at("2026-03-02T12:00");
    const { onLine, item } = newPlayer();
    item.items[CurrencyType.physicalStrength] = held;
    onLine.beginTime = Date.now() - minutes * TIME_MINUTE;
    onLine.setPhysicalStrength();
    expect(item.items[CurrencyType.physicalStrength]).toBe(after);
    // In seconds. Below twelve minutes nothing is booked, so that time is not lost; at the cap the
    // full time is booked all the same.
    expect(onLine.recivedTime).toBe(minutes < 12 ? 0 : minutes * 60);
  });
});

describe("minors", () => {
  const uid = (birthday: string) => `110101${birthday}0010`;

  // Someone born on 29 February comes of age on 1 March in a common year. The number of 15 digits
  // has a year of two digits, and the result for 2010 shows that 07 is not taken as 2007.
  test.each([
    [uid("20070315"), "2025-03-14T23:59", true],
    [uid("20070315"), "2025-03-15T00:00", false],
    [uid("20080229"), "2026-02-28T12:00", true],
    [uid("20080229"), "2026-03-01T00:00", false],
    ["110101070315001", "2010-01-01T00:00", false],
  ])("%s at %s: %s", (number, moment, isMinor) => {
    expect(isMinorsAtTime(number, time(moment))).toBe(isMinor);
  });

  test("age goes up on the birthday", () => {
    const born = new Date(2010, 2, 15);
    expect([getAge(born, new Date(2024, 2, 14)), getAge(born, new Date(2024, 2, 15))]).toEqual([13, 14]);
  });

  const { None, TooLate, HoliydayLimit, NormalLimit } = MinorsForbitPlayReason;
  // Night, from 22:00 to 08:00, bars play on holidays as well. By day the limit is 90 minutes, or
  // 180 on a holiday, and reaching it exactly is already too much.
  test.each([
    ["21:59", 30, false, None],
    ["22:00", 30, false, TooLate],
    ["07:59", 0, true, TooLate],
    ["08:00", 89, false, None],
    ["12:00", 90, false, NormalLimit],
    ["12:00", 179, true, None],
    ["12:00", 180, true, HoliydayLimit],
  ])("at %s after %i minutes, holiday %s: %i", (moment, minutes, isHoliday, reason) => {
    at(`2026-03-02T${moment}`);
    expect(checkMinorsForbitPlay(minutes * TIME_MINUTE, isHoliday)).toBe(reason);
  });

  test("time of one calendar day adds up over logins", () => {
    at("2026-03-02T14:00");
    const player = newPlayer();
    const { antiAddiction } = player;
    Object.assign(player, { loginTime: time("2026-03-02T10:00"), logoutTime: time("2026-03-02T10:40") });
    // Must run before `loginTime` is overwritten, since the finished session is the span between
    // the two times.
    antiAddiction.minorsAfterLogout();
    player.loginTime = Date.now();
    antiAddiction.minorsAfterLogin(false);
    at("2026-03-02T15:00");
    expect(antiAddiction.getTodayOnlineTime()).toBe(40 * TIME_MINUTE + TIME_HOUR);
    // Only `loginTime` moves to the next day while the clock stays on 2 March, so the change of
    // day is found from the login.
    player.loginTime = time("2026-03-03T09:00");
    antiAddiction.minorsAfterLogin(false);
    expect(antiAddiction.prevOnlineTime).toBe(0);
  });
});
