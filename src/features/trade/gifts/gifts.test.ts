/*
 * Plays the gift screens through a simulated game: signing in, rewards for time online, the money
 * tree, training and the banner. The tests set the date and the player's belongings, press real
 * buttons and then compare what the screen shows, which server calls were made and what the player
 * was told. Counting the calls matters, as it proves that a refused press never reached the
 * server. The reward window is replaced by a mock, so its entries can be read without opening it.
 */
import { beforeEach, describe, expect, onTestFinished, test, vi } from "vitest";
import { Sign } from "../../../common/names/Sign.ts";
import { UI } from "../../../common/names/UI.ts";
import { UiIndex } from "../../../common/names/UiIndex.ts";
import { setRandomSource } from "../../../common/random.ts";
import { DBC } from "../../../config/DBC.ts";
import { clock } from "../../../engine/Clock.ts";
import type { Node } from "../../../engine/Node.ts";
import { DayResetDictType } from "../../../model/days/dayResetTypes.ts";
import { CurrencyType } from "../../../model/item/CurrencyType.ts";
import { at } from "../../../model/testing/time.ts";
import { NetMgr } from "../../../net/NetMgr.ts";
import { ConfirmCtrl } from "../../../ui/dialog/ConfirmCtrl.ts";
import { UiCtrl } from "../../../ui/UiCtrl.ts";
import { GainRewardCtrl } from "../../rewards/GainRewardCtrl.ts";
import { ItemMgr } from "../../rewards/ItemMgr.ts";
import type { OnLinesCellView } from "../../rewards/OnLinesCellView.ts";
import { Game } from "../../testing/game.ts";
import { OnLineMgr } from "./OnLineMgr.ts";
import { boxShare } from "./SignCtrl.ts";
import type { SignItemView } from "./SignItemView.ts";
import type { SignBoxData } from "./SignMgr.ts";
import { SignMgr } from "./SignMgr.ts";

const { SignCtrl, OnLinesCtrl, TreeCtrl, TrainRewardCtrl, WinEffectCtrl } = UI.UICtrlEnum;
const { SIGNED, SIGN, REISSUE, NORMAL } = Sign.SignState;
const { OPEN, LIGHT, CLOSE } = Sign.BoxState;

const game = new Game();
const shown = vi.fn();
const amount = (cid: CurrencyType) => game.player.item.getCurrency(cid);

beforeEach(() => {
  vi.spyOn(GainRewardCtrl, "show").mockImplementation(shown);
  // One mock serves the whole file, so the calls of the test before have to be forgotten.
  shown.mockReset();
  UiCtrl.load(ConfirmCtrl);
  ItemMgr.ins;
});

test("a month of signing in, with a day that was missed and made up, and its boxes", async () => {
  const { player } = game;
  // With the player created on 2 March, sign-in day N falls on N + 1 March: day 1 on the 2nd, day
  // 30 on the 31st.
  player.createTime = new Date("2026-03-02T12:00").getTime();
  const press = async (day: number) => {
    const { list_sign } = await game.open(SignCtrl);
    // The cell has to be scrolled into view and drawn before cellAt can find it, hence the first
    // settle.
    list_sign.scrollToIndex(day - 1);
    await game.settle();
    list_sign.cellAt(day - 1).emit("click", { type: "click" });
    await game.settle();
  };
  const states = () => SignMgr.inst.getAllSignState();
  for (let day = 1; day <= 30; day++) {
    at(`2026-03-${String(day + 1).padStart(2, "0")}T12:00`);
    // Day 2 passes without a press, which makes it the missed day for the rest of the test.
    if (day === 2) continue;
    // Compares today with tomorrow. On day 30 there is no tomorrow, so the expected pair is cut to
    // 31 - 30 = 1 entry.
    expect(states().slice(day - 1, day + 1)).toEqual([SIGN, NORMAL].slice(0, 31 - day));
    await press(day);
    // Tomorrow can't be signed.
    if (day < 30) await press(day + 1);
  }
  // Presses on tomorrow's cell were made too; exactly 29 calls show that none of them was sent.
  const signed = game.calls.filter((path) => path === "Signin.signin");
  expect([player.signin.signDays, signed.length, states()[1]]).toEqual([29, 29, REISSUE]);

  const diamonds = amount(CurrencyType.Diamond);
  // Making up the missed day asks first and costs 10 diamonds. Afterwards the set of states has a
  // single member, so the whole month is signed.
  await press(2);
  await game.press(UI.UICtrlEnum.ConfirmCtrl, "btn_ok");
  expect([diamonds - amount(CurrencyType.Diamond), new Set(states())]).toEqual([10, new Set([SIGNED])]);

  expect(SignMgr.inst.getAllBoxState()).toEqual([LIGHT, LIGHT, LIGHT, LIGHT, LIGHT]);
  const { box1 } = await game.open(SignCtrl);
  // The first click opens the box and the second is answered with a message, which is why exactly
  // one message is expected.
  for (const _ of [1, 2]) {
    box1.childByName("img_box").emit("click");
    await game.settle();
  }
  expect(SignMgr.inst.getAllBoxState()[0]).toBe(OPEN);
  expect(game.told).toHaveBeenCalledExactlyOnceWith("签到宝箱已领取");
});

test("what is pressed as the day turns counts for the new one", async () => {
  game.player.createTime = new Date("2026-03-02T12:00").getTime();
  // The game's day turns at five in the morning, so 04:59 on the 3rd still belongs to the first
  // sign-in day and 05:01 to the second.
  at("2026-03-03T04:59");
  const { list_sign } = await game.open(SignCtrl);
  const lit = () => list_sign.cells.findIndex(({ img_light }: SignItemView) => img_light.visible);
  expect(lit()).toBe(0);
  at("2026-03-03T05:01");
  // Pressed before the push about the new day has come: the list still lights the first cell, but
  // the press must be judged by the clock.
  list_sign.cellAt(0).emit("click", { type: "click" });
  // It is missed by now, and costs something.
  await game.see(UI.UICtrlEnum.ConfirmCtrl);
  // Nothing has been sent, because the question about the price is still open.
  expect(game.calls).toEqual([]);
  NetMgr.inst.handlePushNotify("DayReset", Date.now());
  await game.settle();
  // Once the push is handled, the light moves on to the second day without the screen being opened
  // again.
  expect(lit()).toBe(1);
});

// Opened and lit boxes count as reached. Two of five give 2 / 6, as if one more stretch followed
// the last box, but when every box is reached the bar is full.
test.each([
  [[], 0],
  [[CLOSE, CLOSE], 0],
  [[OPEN, LIGHT, CLOSE, CLOSE, CLOSE], 2 / 6],
  [[OPEN, LIGHT], 1],
])("boxes %j fill the bar to %d", (states, share) => {
  expect(boxShare(states.map((boxState) => ({ boxState }) as SignBoxData))).toBe(share);
});

test("time online counts down to each reward, and all that is due comes at once", async () => {
  at("2026-03-02T12:00");
  const { onLine, dayReset } = game.player;
  Object.assign(onLine, { cid: 1, beginTime: Date.now(), onLineTime: 0 });
  OnLineMgr.ins.initData();
  const [, second] = DBC.onLine.need(1).onLine.map(({ stage }) => stage);
  // One minute after the second reward is due: a stage of 300 seconds gives 300 / 60 + 1 = 6, so
  // 12:06.
  at(`2026-03-02T12:${String(second / 60 + 1).padStart(2, "0")}`);
  const { view_icon0, view_icon2 } = await game.open(OnLinesCtrl);
  const cell = (holder: Node) => holder.childAt(0) as OnLinesCellView;
  expect(cell(view_icon0).lab_tip.text).toBe("可领取");
  // Either of two texts will do, since a second may tick over while the screen opens.
  expect(cell(view_icon2).lab_tipTime.text).toMatch(/^00:0(9:00|8:59)$/);
  await game.press(OnLinesCtrl, "img_OnLine");
  await vi.waitFor(() => expect(shown).toHaveBeenCalledOnce());
  // A single press collects both rewards that are due; the third is still counting down.
  expect(shown.mock.lastCall![0].entries).toHaveLength(2);
  expect([dayReset.dicts, game.view(OnLinesCtrl)]).toMatchObject([
    { [DayResetDictType.OnLineReward]: { 1: 1, 2: 1 } },
    null,
  ]);
});

test("the tree gives gold, once a day for nothing, and ten times as much for the lucky", async () => {
  const { item } = game.player;
  item.items[CurrencyType.Money] = 0;
  // One short of two payments: the first shake is free, the second takes 20 and leaves 19, and the
  // third can't be paid.
  item.items[CurrencyType.Diamond] = 39;
  // A fixed draw decides about luck: 0.5 gives the ordinary amount and 0.01 the tenfold one. The
  // source is put back when the test ends.
  setRandomSource(() => 0.5);
  onTestFinished(() => setRandomSource());
  const view = await game.open(TreeCtrl);
  const shake = async () => {
    await game.press(TreeCtrl, "btn_getCoin");
    return [view.lab_gain.text, view.lab_lucky.visible, amount(CurrencyType.Diamond)];
  };
  expect(await shake()).toEqual(["+30万", false, 39]);
  setRandomSource(() => 0.01);
  expect(await shake()).toEqual(["+300万", true, 19]);
  await shake();
  expect(game.told).toHaveBeenCalledExactlyOnceWith("没有足够的货币");
  // 300,000 and 3,000,000 make the total, and two calls mean that the third shake was refused
  // before anything was sent.
  expect([amount(CurrencyType.Money), game.calls.length]).toEqual([3_300_000, 2]);
});

describe("training", () => {
  beforeEach(() => {
    at("2026-03-02T12:00");
    const { training, item } = game.player;
    // The start lies 25 hours back, beyond the 20 hours that can count, so the first test sees the
    // limit at work.
    Object.assign(training, { mapTraining: 1, startTime: Date.now() - 25 * 3600_000 });
    // Exactly enough for one special training, so that a second one is refused.
    item.items[CurrencyType.Diamond] = training.getSpecTrainCost()[0].count;
  });

  test("shows what was found while the player was away, and nothing the second time", async () => {
    const first = await game.open(TrainRewardCtrl, [1]);
    await vi.waitFor(() => expect(first.lab_time.text).toBe("20:00:00"));
    expect(first.list_left.length).toBeGreaterThan(0);
    expect([first.img_money.visible, first.img_diamond.visible]).toEqual([true, false]);
    await game.press(TrainRewardCtrl, "btn_close");
    const second = await game.open(TrainRewardCtrl, [1]);
    await game.settle();
    // The second opening finds nothing due: the number of calls stays at 1, and the list and the
    // time are empty.
    expect([game.calls.length, second.list_left.length, second.lab_time.text]).toEqual([1, 0, "00:00:00"]);
  });

  test("a special one is paid each time, and can be left", async () => {
    const view = await game.open(TrainRewardCtrl, [2]);
    await vi.waitFor(() => expect(view.lab_lastTimes.text).toBe("2"));
    // Opening alone has already paid for and carried out the first training: one hour gained and
    // no diamonds left.
    expect([view.lab_time.text, amount(CurrencyType.Diamond)]).toEqual(["01:00:00", 0]);
    await game.press(TrainRewardCtrl, "btn_training");
    expect(game.told).toHaveBeenCalledExactlyOnceWith("消耗道具不足");
    await game.press(TrainRewardCtrl, "btn_close");
    expect(game.view(TrainRewardCtrl)).toBeFalsy();
  });
});

test("a boss's banner goes by itself", async () => {
  const view = await game.open(WinEffectCtrl, [10, 20, UiIndex.WinEffectEm.BossDead, 0.5]);
  expect([view.img_victory.x, view.img_victory.scale.x, view.img_result.skin]).toEqual([10, 0.5, "res/bag/win.png"]);
  // Moves the game's clock past the end of the entry animation, which is what closes this kind of
  // banner.
  clock.run(5000);
  expect(game.view(WinEffectCtrl)).toBeFalsy();
});
