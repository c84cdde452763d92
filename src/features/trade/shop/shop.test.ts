/*
 * Plays through the shop screens in a test game: opening a tab, pressing a cell, confirming in the
 * popup, and checking items, labels and server calls. The helpers work on the list of whichever
 * tab is selected, so a test has to open the shop before it uses them. The last two tests need no
 * screen and call static functions of `ShopBuyMgr` directly.
 */
import { expect, test } from "vitest";
import { UI } from "../../../common/names/UI.ts";
import { DBC } from "../../../config/DBC.ts";
import { clock } from "../../../engine/Clock.ts";
import { CurrencyType } from "../../../model/item/CurrencyType.ts";
import { ShopType, waresLimitType } from "../../../model/shop/shopTypes.ts";
import { at } from "../../../model/testing/time.ts";
import type { CurrencyBarView } from "../../../ui/CurrencyBarView.ts";
import { Game } from "../../testing/game.ts";
import { dataLimitType, ShopBuyMgr } from "./ShopBuyMgr.ts";

const { ShopMainCtrl, ShopPopupCtrl } = UI.UICtrlEnum;
const game = new Game();

/**
 * Asked anew on each use, because the selected page changes with the tab.
 */
const pages = () => game.view(ShopMainCtrl).viewStack.selection.list;
/**
 * Finds the cell by the ware's place in the sorted list, which can change after a purchase.
 */
const first = (id: number) => pages().cellAt(pages().array.indexOf(id));

const choose = (id: number) => first(id).emit("click", { type: "click" });

/**
 * `choose` opens the popup, and the press in it buys. It fits wares whose popup is left at its
 * opening number.
 */
async function buy(id: number) {
  choose(id);
  await game.press(ShopPopupCtrl, "img_buy");
}

test("a ware is paid as its cell says until its limit is reached, and comes back the next day", async () => {
  at("2026-03-02T12:00");
  const { item } = game.player;
  item.items[CurrencyType.Money] = 1_000_000;
  await game.open(ShopMainCtrl, [1]);
  // A limit of 2 lets two purchases exhaust the ware, so the test can see both the counting and
  // the end.
  const ware = DBC.shopMarket
    .rows()
    .find(({ limitNum, limitType, cost }) => limitType === 1 && limitNum === 2 && cost)!;
  const [{ count }] = ware.cost;
  expect(first(ware.id).lab_buy.text).toBe(`${count}购买`);
  await buy(ware.id);
  await buy(ware.id);
  // Two purchases at `count` each leave the million less twice the price.
  expect(item.items[CurrencyType.Money]).toBe(1_000_000 - 2 * count);
  expect(item.getItemNum(ware.deliveryParam)).toBe(2 * ware.deliveryNum);
  // Sold-out wares are sorted to the end of the list.
  expect(pages().array.at(-1)).toBe(ware.id);
  // The ware now stands last, so the list is scrolled there before its cell is read.
  pages().scrollToIndex(pages().length - 1);
  await game.settle();
  expect(first(ware.id).img_npBuy.visible).toBe(true);
  clock.run(500);
  choose(ware.id);
  await game.settle();
  // The press on the sold-out cell must open no popup.
  expect(game.view(ShopPopupCtrl)).toBeFalsy();

  await game.press(ShopMainCtrl, "btn_back");
  clock.run(500);
  // On the following day the record is back to 0 of 2, and the sold-out mark is gone.
  at("2026-03-03T05:00");
  await game.open(ShopMainCtrl, [1]);
  expect([first(ware.id).lab_limit.text, first(ware.id).img_npBuy.visible]).toEqual(["购买次数：0/2", false]);
});

test("who can't pay is told so, and the question stays", async () => {
  // Without diamonds the button is grey but still answers a press, with a message instead of a
  // purchase.
  game.player.item.items[CurrencyType.Diamond] = 0;
  await game.open(ShopMainCtrl);
  choose(2);
  const { img_buy } = await game.see(ShopPopupCtrl);
  expect(img_buy.gray).toBe(true);
  await game.press(ShopPopupCtrl, "img_buy");
  expect(game.told).toHaveBeenCalledExactlyOnceWith(" 不能购买 ");
  // No call went to the server, and the popup is still open.
  expect([game.calls, !!game.view(ShopPopupCtrl)]).toEqual([[], true]);
});

test("each tab shows what the player has of all that its wares cost", async () => {
  const { items } = game.player.item;
  Object.assign(items, { [CurrencyType.Arena]: 351, [CurrencyType.Bill]: 71, [CurrencyType.Smelt]: 88 });
  await game.open(ShopMainCtrl);
  // Collects the texts of the visible slots from all currency bars. A slot whose button is hidden
  // is left out, as its label may hold a text that nobody sees.
  const shown = () =>
    game.view(ShopMainCtrl).box_currency.children.flatMap((bar: CurrencyBarView) => {
      const { btn_strength, lab_strength, btn_gold, lab_gold, btn_diamond, lab_diamond } = bar;
      const slots = [
        [btn_strength, lab_strength] as const,
        [btn_gold, lab_gold] as const,
        [btn_diamond, lab_diamond] as const,
      ];
      return slots.filter(([button]) => button.visible).map(([, label]) => label.text);
    });
  expect(shown()).toContain("351");
  // Choosing the second tab must exchange the currencies for those of its own wares.
  game.view(ShopMainCtrl).tab_list.selectedIndex = 1;
  expect(shown()).toEqual(expect.arrayContaining(["71", "88"]));
});

test("souls are shown to whom they serve, and come as artifacts", async () => {
  const { item, artifacts } = game.player;
  item.items[CurrencyType.Diamond] = 1000;
  await game.open(ShopMainCtrl);
  const soulOf = (vocation: number) =>
    DBC.shopSpecial.rows().find((row) => DBC.artifacts.get(row.deliveryParam)?.vocation === vocation)!;
  // The player has a hero of vocation 8, so that soul is listed. The other one is of vocation 3
  // or, if the table has none, of vocation 1, and must be absent.
  expect([soulOf(8), soulOf(3) ?? soulOf(1)].map(({ id }) => pages().array.includes(id))).toEqual([true, false]);
  await buy(soulOf(8).id);
  // The soul arrives in the artifacts' bag, as a single entry with the delivered `cid`.
  expect(artifacts.bagDict.values().map(({ cid }) => cid)).toEqual([soulOf(8).deliveryParam]);
  const { lab_name } = await game.see(UI.UICtrlEnum.ArtifactsSoulGetCtrl);
  expect(lab_name.text).toBe(DBC.artifacts.need(soulOf(8).deliveryParam).name);
});

test("who buys much at once pays for each, and gets what the limit leaves", async () => {
  const { item } = game.player;
  item.items[CurrencyType.Money] = 1_000_000;
  // The popup opens with a number of 2, and the button for the maximum raises it to the 3 that can
  // be had.
  await game.open(ShopPopupCtrl, [ShopType.MessyGoods, 1, 2]);
  await game.press(ShopPopupCtrl, "btn_maxLight");
  expect(game.view(ShopPopupCtrl).lab_m_num.text).toBe("3");
  await game.press(ShopPopupCtrl, "img_buy");
  // Three pieces make three separate calls, not one call with a number.
  expect(game.calls).toEqual(Array(3).fill("Shop.buy"));
});

test.each([
  [waresLimitType.None, [1]],
  [waresLimitType.LV, [1, 2]],
  [waresLimitType.Hero, [1, 3]],
])("class %i sees its own wares and those of everybody", (type, ids) => {
  // Ids 1, 2 and 3 get the show types 0, 1 and 2. Type 0 is for everybody, so id 1 turns up in
  // each result.
  const rows = [0, 1, 2].map((showType, i) => ({ id: i + 1, showType })) as never;
  expect(ShopBuyMgr.getShowWaresJsons(type, { rows: () => rows })).toEqual(ids);
});

test.each([
  [dataLimitType.None, 0],
  [1, 0],
  [dataLimitType.month, Date.UTC(2021, 1)],
  [dataLimitType.date, Date.UTC(2021, 1, 3)],
  [dataLimitType.hours, Date.UTC(2021, 1, 3, 4)],
])("a date read to its part %i", (type, ms) => {
  // `Date.UTC` counts months from 0, so the 1 stands for February. Parts after the chosen one are
  // dropped.
  expect(ShopBuyMgr.getDataToMs(type, [2021, 1, 3, 4])).toBe(ms);
});
