/*
 * Plays through the black market screen in a test game: presses its parts and checks the calls to
 * the server, the notices and which goods are marked as bought. Before each test the first market
 * gets three goods for gold, and the player gets the money for two of the cheapest. The reward
 * panel is replaced by a mock, whose calls tell what was gained.
 */
import { beforeEach, expect, test, vi } from "vitest";
import { UI } from "../../../common/names/UI.ts";
import { RV } from "../../../common/RV.ts";
import { DBC } from "../../../config/DBC.ts";
import { CurrencyType } from "../../../model/item/CurrencyType.ts";
import { ConfirmCtrl } from "../../../ui/dialog/ConfirmCtrl.ts";
import { GainRewardCtrl } from "../../rewards/GainRewardCtrl.ts";
import { Game } from "../../testing/game.ts";

const { BlackShopCtrl, ShopPopupCtrl } = UI.UICtrlEnum;
const game = new Game();
const shown = vi.fn();

/** Goods of the first market that cost gold. */
const [cheap, dear] = [0, -1];
/**
 * Sorted by price, so at(0) is the cheapest and at(-1) the dearest.
 */
const forGold = () =>
  DBC.blackMarketGoods
    .rows()
    .filter(({ market, cost }) => market === 1 && cost[0].cid === CurrencyType.Money)
    .sort((a, b) => a.cost[0].count - b.cost[0].count);

beforeEach(() => {
  vi.spyOn(GainRewardCtrl, "show").mockImplementation(shown);
  shown.mockReset();
  const { hero, blackMarket, item } = game.player;
  // Level 5 opens the first market but not the second, which wants level 8.
  hero.getHero(1)!.level = 5;
  const goods = [cheap, dear, cheap].map((i) => ({ cid: forGold().at(i)!.id, purchased: false }));
  blackMarket.goods = { 1: goods };
  // After one cheap purchase just that price is left, which is too little for the dear goods but
  // pays for the third ones.
  item.items[CurrencyType.Money] = forGold()[cheap].cost[0].count * 2;
  item.items[CurrencyType.Diamond] = 100;
});

const cells = () => game.view(BlackShopCtrl).list_goods.cells;

test("goods are bought once, after a question or without one", async () => {
  await game.open(BlackShopCtrl);
  cells()[0].btn_buy.emit("click");
  await game.press(ShopPopupCtrl, "img_buy");
  // Turns the question off, so the next press buys without the popup.
  await game.press(BlackShopCtrl, "check_confirm");
  cells()[2].btn_buy.emit("click");
  await game.settle();
  expect(game.calls).toEqual(["BlackMarket.buy", "BlackMarket.buy"]);
  expect(cells().map((cell: any) => cell.box_buy.visible)).toEqual([true, false, true]);
  const [{ cid, count: num }] = forGold()[cheap].output;
  expect(shown.mock.calls).toMatchObject([[{ entries: [{ cid, num }] }], [{ entries: [{ cid, num }] }]]);
  // The two purchases have used up the gold, so this press ends in a notice and makes no call.
  cells()[1].btn_buy.emit("click");
  expect(game.told).toHaveBeenCalledExactlyOnceWith("货币不足");
  // Turns the question on again, as the game is shared by all tests here.
  await game.press(BlackShopCtrl, "check_confirm");
});

test("all is bought in its order as far as the money goes, and shown together", async () => {
  await game.open(BlackShopCtrl);
  await game.press(BlackShopCtrl, "btn_autoBuy");
  await vi.waitFor(() => expect(shown).toHaveBeenCalledOnce());
  // Two purchases, but one panel with both gains.
  expect(shown.mock.lastCall![0].entries).toHaveLength(2);
  expect(game.told.mock.calls).toEqual([["货币不足"]]);
  expect(game.player.blackMarket.goods[1].map(({ purchased }) => purchased)).toEqual([true, false, true]);
});

test("a full bag leaves what it can't take, and takes the rest", async () => {
  const { item, blackMarket } = game.player;
  // Here dear is a row, the third cheapest, and not the index from above.
  const [fitting, other, dear] = forGold();
  // Having one of this item already lets its purchase go in, although the next line fills the bag.
  item.create(fitting.output[0].cid, 1);
  while (item.checkBagSpace(1)) item.create(21001, 1);
  blackMarket.goods = { 1: [other, fitting, dear, dear].map(({ id: cid }) => ({ cid, purchased: false })) };
  // Enough for the second cheapest once. As that one finds no room, the money is still there for
  // the cheapest, and what then remains can't pay for the dear goods.
  item.items[CurrencyType.Money] = other.cost[0].count;
  await game.open(BlackShopCtrl);
  await game.press(BlackShopCtrl, "btn_autoBuy");
  await vi.waitFor(() => expect(shown).toHaveBeenCalledOnce());
  expect(blackMarket.goods[1].map(({ purchased }) => purchased)).toEqual([false, true, false, false]);
  // The dear goods are refused twice, but lack of money is told once, in the same notice as the
  // lack of room.
  expect(game.told.mock.calls).toEqual([[`货币不足，背包放不下${DBC.item.need(other.output[0].cid).name}`]]);
});

test("other goods are asked for, and asked about while some are left", async () => {
  RV.UI.load(ConfirmCtrl);
  await game.open(BlackShopCtrl);
  await game.press(BlackShopCtrl, "btn_refresh");
  await game.press(UI.UICtrlEnum.ConfirmCtrl, "btn_ok");
  expect(game.calls).toEqual(["BlackMarket.refresh"]);
  // With everything bought the question falls away, so the next press reaches the server without
  // btn_ok.
  for (const goods of game.player.blackMarket.goods[1]) goods.purchased = true;
  await game.press(BlackShopCtrl, "btn_refresh");
  expect(game.calls).toHaveLength(2);
  // The refresh has put six goods in place of the three from the setup.
  expect(cells()).toHaveLength(6);
});

test("one closed market is in sight and tells what opens it; without any the screen goes", async () => {
  const { tab_func } = await game.open(BlackShopCtrl);
  expect(tab_func.items.map(({ visible }: any) => visible)).toEqual([true, true, false, false, false, false]);
  // Setting the index runs the select handler as a press would. The market is closed, so the
  // handler sends the tabs back to 0.
  tab_func.selectedIndex = 1;
  expect([game.told.mock.calls, tab_func.selectedIndex]).toEqual([[["需要1个英雄达到8级才能开启"]], 0]);
  // At level 1 the first market is closed too, which leaves no tab to fall back to.
  game.player.hero.getHero(1)!.level = 1;
  await game.open(BlackShopCtrl);
  await vi.waitFor(() => expect(game.view(BlackShopCtrl)).toBeFalsy());
});
