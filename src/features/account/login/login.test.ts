/*
 * Checks the parts of the login that work without a server: the rolling pictures, the choice of
 * the notice and the texts for minors. Time is driven by hand, through `clock.run` for the tweens
 * and a fixed `Date.now` for the notices. Settings and mocks are put back after each test, so the
 * tests don't depend on their order.
 */
import { afterEach, expect, test, vi } from "vitest";
import { gamesetting } from "../../../../data/settings/gamesetting.ts";
import { GG } from "../../../common/GameGlobal.ts";
import { clock } from "../../../engine/Clock.ts";
import { Image } from "../../../engine/controls/Image.ts";
import { MinorsForbitPlayReason } from "../../../model/player/AntiAddictionComp.ts";
import { now } from "../../../model/util/TimeUtil.ts";
import { NetMgr } from "../../../net/NetMgr.ts";
import { minorsText } from "./CertifyTipCtrl.ts";
import { newestNotice } from "./notices.ts";
import { RollingPictures } from "./RollingPictures.ts";

const { Setting } = GG;

afterEach(() => {
  // The test of the minors' texts swaps `GG.Setting` by plain assignment, which `restoreAllMocks`
  // doesn't undo.
  GG.Setting = Setting;
  vi.restoreAllMocks();
});

test("six different heroes are on show, none stays, and all come back to their places", () => {
  // Each slot gets its own x, so a picture that came back to another's place would show up in the
  // last check.
  const slots = Array.from({ length: 6 }, (_, i) => Object.assign(new Image(), { x: i * 100 }));
  const pictures = new RollingPictures(slots);
  let before: string[] = [];
  for (let round = 0; round < 40; round++) {
    // The first pass comes at once; a long frame doesn't bring the next one forward.
    pictures.pass(round ? 2999 : 1);
    // A change takes 600 ms out and 600 ms back, so after 1300 ms the new skins are set and the
    // pictures rest.
    clock.run(1300);
    const shown = slots.map(({ skin }) => skin);
    // The countdown stood at 3000, and 2999 leaves 1, so nothing may have changed since the last
    // round.
    if (round) expect(shown).toEqual(before);
    // Takes the countdown far below zero. It is set to 3000 again, not reduced by the surplus,
    // which is why 2999 in the next round is still too short.
    pictures.pass(5000);
    clock.run(1300);
    before = slots.map(({ skin }) => skin);
    expect(new Set(before).size).toBe(6);
    // A slot draws before its old picture returns to the pool, so it can't get the same one twice
    // running.
    expect(before.filter((skin, i) => skin === shown[i])).toEqual([]);
    expect(slots.map(({ x, y }) => [Math.round(x), y])).toEqual(slots.map((_, i) => [i * 100, 20]));
  }
});

test.each<[notices: [start: number, end: number][], inForce: boolean]>([
  [[], false],
  [[[-1000, 0]], true],
  [[[0, 1000]], true],
  [[[1, 1000]], false],
  [[[-1000, -1]], false],
  [
    [
      [-1000, 1000],
      [1, 1000],
    ],
    false,
  ],
])("of the notices %j, counted from now, the last one decides", async (notices, inForce) => {
  // One frozen time serves both the list and the code under test, so the cases with a bound of 0
  // hit it exactly and show that start and end both count as in force.
  const time = now();
  vi.spyOn(Date, "now").mockReturnValue(time);
  const list = notices.map(([start, end], i) => ({ msg: `${i}`, startTime: time + start, endTime: time + end }));
  vi.spyOn(NetMgr.inst, "rpc", "get").mockReturnValue({ player: { getNoticeList: async () => list } } as any);
  // In the last case the first notice is in force, yet the result is false: the second starts 1 ms
  // later, and no earlier one takes its place.
  expect(await newestNotice()).toEqual({ notice: list.at(-1), isInForce: inForce });
});

const { None, TooLate, HoliydayLimit, NormalLimit } = MinorsForbitPlayReason;

// The ages lie at the edges of the groups, 7 against 8 and 16 for the next. Of the online times,
// 61,000 ms reads as 2 minutes and 60,000 as 1, so a begun minute counts in full.
test.each<[age: number, reason: MinorsForbitPlayReason, onlineMs: number, parts: string[]]>([
  [7, None, 61_000, ["未满8周岁", "目前游戏时间2分钟", "不为未满8周岁的用户提供游戏充值服务"]],
  [8, None, 60_000, ["8周岁以上未满16周岁", "目前游戏时间1分钟", "每日不得高于50元", "不得高于200元"]],
  [16, None, 0, ["16周岁以上未满18周岁", "目前游戏时间0分钟", "每日不得高于100元", "不得高于400元"]],
  [10, TooLate, 0, ["8周岁以上未满16周岁", "每日22时至次日8时"]],
  [7, NormalLimit, 0, ["未满8周岁", "不得超过90分钟"]],
  [17, HoliydayLimit, 0, ["16周岁以上未满18周岁", "不得超过180分钟"]],
])("aged %d, for reason %d, a minor reads his own limits", (age, reason, onlineMs, parts) => {
  GG.Setting = gamesetting as any;
  const text = minorsText(reason, age, onlineMs);
  for (const part of parts) expect(text).toContain(part);
  // A brace left in the text would mean a placeholder that wasn't filled in.
  expect(text).not.toMatch(/[{}]/);
  // From 18 on there is no text, whatever the reason.
  expect(minorsText(reason, 18, onlineMs)).toBe("");
});
