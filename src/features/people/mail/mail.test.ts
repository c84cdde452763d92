/*
 * Drives the letters screen from outside, as a player would: letters are put straight into the
 * player's mail, the screen is opened through the test game, and clicks are emitted on its
 * buttons. What counts is then read back from labels, cells, the bag and the messages told.
 * Nothing moves on until the game settles, so a check after a click or a selection must wait for
 * that first.
 */
import { expect, test, vi } from "vitest";
import { sendMail } from "../../../../server/rules/mails.ts";
import { E } from "../../../common/E.ts";
import { UI } from "../../../common/names/UI.ts";
import { UiIndex } from "../../../common/names/UiIndex.ts";
import { DBC } from "../../../config/DBC.ts";
import { CurrencyType } from "../../../model/item/CurrencyType.ts";
import { MailType } from "../../../net/answers.ts";
import { UiCtrl } from "../../../ui/UiCtrl.ts";
import { Game } from "../../testing/game.ts";

const { EmailCtrl } = UI.UICtrlEnum;
const { Money } = CurrencyType;
const Ore = 20021;

const game = new Game();

const notice = (title: string) => sendMail(game.player, { type: MailType.None, title, content: "…" });
/**
 * Sends no title, so the list shows "来信" in its place.
 */
const parcel = (cid: number, count = 1) =>
  sendMail(game.player, { type: MailType.Gitf, content: "…", items: [{ cid, count }] });

async function open() {
  const view = await game.open(EmailCtrl);
  await game.settle();
  return view;
}
const names = (view: any) => view.list_email.cells.map(({ tf_emailName }: any) => tf_emailName.text);
const press = async (button: any) => {
  button.emit("click", { stop() {} });
  // Its answer, and the new list.
  for (let i = 0; i < 2; i++) await game.settle();
};

test("a letter is read once, emptied once, and can be opened again", async () => {
  notice("灯火节");
  parcel(Money, 500);
  const view = await open();
  expect([names(view), view.lab_num.text]).toEqual([["灯火节", "来信"], "2封邮件待接收"]);

  view.list_email.selectedIndex = 1;
  await game.settle();
  expect([view.box_content.visible, view.list_reward.length]).toEqual([true, 1]);
  await press(view.btn_get);
  // The second press must change nothing: Money stays at 500 instead of 1000, and one message is
  // told.
  await press(view.btn_get);
  expect([game.player.item.getItemNum(Money), view.box_content.visible]).toEqual([500, false]);
  expect(game.told.mock.calls).toEqual([["领取成功"]]);
  expect(view.lab_num.text).toBe("1封邮件待接收");

  // Nothing is left to take from an emptied letter, nor from a notice once it is open.
  for (const index of [1, 0]) {
    view.list_email.selectedIndex = index;
    await game.settle();
    expect([view.box_content.visible, view.btn_get.disabled]).toEqual([true, true]);
  }
});

test("what a full bag can't take stays in its letter, which can't be thrown away", async () => {
  const { stack } = DBC.item.need(Ore);
  // With 300 full stacks of Ore, one more piece finds no room, while Money still does.
  for (let i = 0; i < 300; i++) game.player.item.create(Ore, stack);
  parcel(Ore);
  parcel(Money, 5);
  const view = await open();
  await press(view.btn_allGet);
  expect([game.player.item.getItemNum(Money), game.told.mock.calls]).toEqual([5, [["领取成功"]]]);
  await press(view.btn_allGet);
  // The first press ended with "领取成功", so this holds only if the second press tells something
  // else.
  expect(game.told).not.toHaveBeenLastCalledWith("领取成功");
  await press(view.btn_allDel);
  expect(view.lab_num.text).toBe("1封邮件待接收");
});

test("the notice in the harbour goes once nothing waits any more", async () => {
  notice("灯火节");
  const told = vi.fn();
  E.on(UiIndex.Evt.SHOW_QUICKLY_POP, told, told);
  const { list_email } = await open();
  notice("风车节");
  // `told` hears this event too, so it is cleared before the closing is checked.
  E.event(UiIndex.Evt.SHOW_QUICKLY_POP, undefined, [UiIndex.PopEm.EMAIL, true]);
  await game.settle();
  expect(list_email.length).toBe(2);
  told.mockClear();
  UiCtrl.close(EmailCtrl);
  // Two letters still wait, so closing leaves the notice as it is.
  expect(told).not.toHaveBeenCalled();
  const view = await open();
  for (const { btn_get } of view.list_email.cells) await press(btn_get);
  UiCtrl.close(EmailCtrl);
  expect(told.mock.calls).toEqual([[UiIndex.PopEm.EMAIL, false]]);
  E.off(UiIndex.Evt.SHOW_QUICKLY_POP, told, told);
});

test("what comes while the letters are open can be taken all at once, too", async () => {
  const { btn_allGet, btn_allDel } = await open();
  expect([btn_allGet.visible, btn_allDel.visible]).toEqual([false, false]);
  // Sending doesn't tell the open screen; the event after it does, and both buttons appear.
  parcel(Money);
  E.event(UiIndex.Evt.SHOW_QUICKLY_POP, undefined, [UiIndex.PopEm.EMAIL, true]);
  await game.settle();
  expect([btn_allGet.visible, btn_allDel.visible]).toEqual([true, true]);
});
