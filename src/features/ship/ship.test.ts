/*
 * Plays the ship's screens against a game with a player and answers: the lift, harvests, kitchens
 * and orders, new levels, and the plan of the rooms. Most tests begin with board, which gives the
 * player an energy cabin and opens the ship, and then press buttons and read the views, the
 * messages in game.told and the player's goods. Two kinds of time are moved apart from each other:
 * the system time decides what is due, and clock.run moves the screens on.
 */
import { expect, test, vi } from "vitest";
import { E } from "../../common/E.ts";
import { Gacha } from "../../common/names/Gacha.ts";
import { UI } from "../../common/names/UI.ts";
import { DBC } from "../../config/DBC.ts";
import { clock } from "../../engine/Clock.ts";
import { input } from "../../engine/Input.ts";
import type { Node } from "../../engine/Node.ts";
import { CabinType } from "../../model/home/homeTypes.ts";
import { CurrencyType } from "../../model/item/CurrencyType.ts";
import { at } from "../../model/testing/time.ts";
import { TIME_HOUR, TIME_MINUTE } from "../../model/util/TimeUtil.ts";
import { ConfirmCtrl } from "../../ui/dialog/ConfirmCtrl.ts";
import { UiCtrl } from "../../ui/UiCtrl.ts";
import { Game } from "../testing/game.ts";
import { CarrierMgr } from "./CarrierMgr.ts";

const {
  CarrierHomeMainCtrl: Ship,
  CarrierHomeEnergyCtrl,
  CarrierHomeKitchenCtrl,
  CarrierHomeRoomLvUpCtrl,
  CarrierCookCtrl,
  CarrierCookConfirmCtrl,
} = UI.UICtrlEnum;
const { Energy, Kitchen, Dormitory } = CabinType;
const Soup = 20311;
const Wood = 20023;
const RIDE_MS = 2600;

const game = new Game();

/**
 * Ids below 10000 are plain counters in item.items, while others, such as Wood with 20023, have to
 * be created as items.
 */
const gain = (cid: number, count: number) => {
  const { item } = game.player;
  if (cid < 10000) item.items[cid] = item.getItemNum(cid) + count;
  else item.create(cid, count);
};

const gainIngredients = (soups: number) => {
  for (const { cid, count } of DBC.homeFood.need(Soup).cost) gain(cid, count * soups);
};
/** Soups that could be made of what is left. */
const soupsLeft = () =>
  Math.min(...DBC.homeFood.need(Soup).cost.map(({ cid, count }) => game.player.item.getItemNum(cid) / count));

/**
 * Touches the middle of the node at its present place on the stage, so a node that is still
 * sliding would be missed.
 */
const press = async (node: Node) => {
  const { x, y } = node.toStage(node.width / 2, node.height / 2);
  input.down(x, y);
  input.up(x, y);
  await game.settle();
};

/** The cabins answer the lift's buttons once the heroes are aboard. */
async function board() {
  const { home } = game.player;
  home.createCabin(Energy, 0);
  home.putonCabin(home.uid - 1, { x: 13, y: 0, z: 0 });
  // The bridge's harvest starts at this moment, so later coins can be counted from here.
  home.cabins[0].time = Date.now();
  const ship = await game.open(Ship);
  await game.see(CarrierHomeKitchenCtrl);
  return ship;
}

/**
 * The press only starts the lift; 52 rounds of settle then bring it to its goal.
 */
async function ride(button: string) {
  await game.press(Ship, button);
  for (let t = 0; t < RIDE_MS; t += 50) await game.settle();
}

test("the lift brings the heroes to the energy cabin and the kitchen, and only the bridge leads out", async () => {
  const ship = await board();
  const { box_energy, box_land } = await game.see(CarrierHomeEnergyCtrl);
  expect([ship.btn_title.label, box_energy.visible, ship.box_land.childCount]).toEqual(["舰桥Lv.1", false, 1]);
  await game.press(Ship, "btn_energy");
  // After 700 ms the lift is still on its way. Title and boxes change on arrival, and a second
  // button pressed meanwhile brings nobody to the kitchen at once.
  clock.run(700);
  await game.press(Ship, "btn_kitchen");
  expect([ship.btn_title.label, box_energy.visible]).toEqual(["舰桥Lv.1", false]);
  await ride("btn_energy");
  expect([ship.btn_title.label, box_energy.visible, box_land.childCount]).toEqual(["能量舱Lv.1", true, 1]);
  await ride("btn_kitchen");
  expect([ship.btn_title.label, box_energy.visible]).toEqual(["厨房", false]);
  // From a cabin this button leads to the bridge; only there does it close the ship, and the
  // screens of both cabins with it.
  await ride("btn_back");
  expect([ship.btn_title.label, ship.box_btns.visible]).toEqual(["舰桥Lv.1", true]);
  await ride("btn_back");
  expect([Ship, CarrierHomeEnergyCtrl, CarrierHomeKitchenCtrl].map((id) => game.view(id))).toEqual([null, null, null]);
});

test("coins fall onto the bridge; two taps are one harvest, and more come while the player looks on", async () => {
  at("2026-03-02T20:00:00");
  const ship = await board();
  // Five minutes make five coins. Moving the system time makes them due, and the clock then has to
  // run for them to fall.
  vi.setSystemTime(Date.now() + 5 * TIME_MINUTE);
  clock.run(3000);
  expect(ship.box_item.childCount).toBe(5);
  const coin = ship.box_item.childAt(0);
  const before = game.player.item.getItemNum(CurrencyType.Money);
  // Both clicks come before any answer, so the second meets a harvest still under way. One request
  // takes all five coins.
  coin.emit("click", {});
  coin.emit("click", {});
  await game.settle();
  expect(game.calls.filter((path) => path === "Home.harvest")).toHaveLength(1);
  expect(game.player.item.getItemNum(CurrencyType.Money)).toBe(
    before + 5 * DBC.homeCabinLevel.need(10001).moneyRewardNum,
  );
  await game.press(Ship, "btn_allCollect");
  expect(game.told).toHaveBeenCalledWith("时间未到");
});

test("a first kitchen, its first order, and the dishes of a night", async () => {
  at("2026-03-02T20:00:00");
  // Exactly the price of the first kitchen: nothing is left after the purchase.
  gain(CurrencyType.Money, 20000);
  // Enough for six soups: four go into the order below, and the kitchen makes the other two by
  // itself.
  gainIngredients(6);
  await board();
  await ride("btn_kitchen");
  const view = game.view(CarrierHomeKitchenCtrl);
  // The list needs this time to slide in before its cells can be touched.
  clock.run(300);
  expect([view.box_kitchenList.left, view.box_kitchenBtns.visible, view.list_kitchen.length]).toEqual([23, false, 3]);
  // The second kitchen needs level 3 of the ship, so the tap only brings a message.
  await press(view.list_kitchen.cellAt(1));
  expect(game.told).toHaveBeenCalledWith("舰桥达到Lv.3解锁");
  UiCtrl.load(ConfirmCtrl);
  await press(view.list_kitchen.cellAt(0));
  await game.press(UI.UICtrlEnum.ConfirmCtrl, "btn_ok");
  clock.run(300);
  await game.settle();
  expect([game.player.item.getItemNum(CurrencyType.Money), view.box_kitchenBtns.visible]).toEqual([0, true]);

  await press(view.list_orders.cellAt(0));
  const dishes = await game.see(CarrierCookCtrl);
  await press(dishes.list_foodList.cellAt(0));
  const confirm = await game.see(CarrierCookConfirmCtrl);
  // The count goes to its maximum of 6, stays there with a message when one more is asked for, and
  // comes down twice to 4.
  for (const button of ["btn_max", "btn_countAdd", "btn_countSub", "btn_countSub"])
    await game.press(CarrierCookConfirmCtrl, button);
  expect([confirm.lab_curCount.text, game.told.mock.lastCall]).toEqual(["4", ["已达最大数量"]]);
  await game.press(CarrierCookConfirmCtrl, "btn_cookFood");
  await game.settle();
  expect(game.told).toHaveBeenLastCalledWith("烹饪蘑菇浓汤 +4");
  expect(view.list_orders.array).toMatchObject(["add", { cid: Soup, num: 4 }, "system"]);

  // A night is long enough for the order and for what the kitchen cooks afterwards; 4 + 2 = 6
  // soups are handed out together.
  vi.setSystemTime(Date.now() + 8 * TIME_HOUR);
  const pop = vi.fn();
  E.on(Gacha.Evt.GACHA_POP_REWARD_PANEL, pop, pop);
  await game.press(CarrierHomeKitchenCtrl, "btn_collectFood");
  E.off(Gacha.Evt.GACHA_POP_REWARD_PANEL, pop, pop);
  expect(pop.mock.lastCall).toMatchObject([{ items: [{ cid: Soup, count: 6 }] }]);
  await game.press(CarrierHomeKitchenCtrl, "btn_collectFood");
  expect(game.told).toHaveBeenLastCalledWith("厨房里没有食物");
});

test("an order can be made larger while the store is full, and not once it is done", async () => {
  const { home } = game.player;
  gainIngredients(30);
  home.createCabin(Kitchen, 0);
  const pos = home.uid - 1;
  home.putonCabin(pos, { x: 13, y: 0, z: 0 });
  const kitchen = home.cabins[pos];
  const room = { mapPos: pos, dataIndex: pos, cabins: kitchen };
  const { inst } = CarrierMgr;
  await inst.cook(room, Soup, 10);
  // A copy, as a screen might hold it: its num stays 10 while the kitchen's own order changes.
  const order = { food: { ...kitchen.cookFoods[0] }, listPos: 0 };
  // The number replaces the old one and isn't added to it.
  await inst.cook(room, Soup, 4, order);
  expect(kitchen.cookFoods[0].num).toBe(4);
  await inst.cook(room, Soup, 10, order);
  // Refused although ingredients for 20 more soups are left, and the order keeps its 10.
  await inst.cook(room, Soup, 11, order);
  expect([kitchen.cookFoods[0].num, game.told.mock.lastCall]).toEqual([10, ["不能烹饪"]]);
  // Moving the start ten hours back finishes the order. Cancelling it with 0 is then refused, and
  // no ingredients return: 30 - 10 = 20 stay.
  kitchen.beginCookTime -= 10 * TIME_HOUR;
  await inst.cook(room, Soup, 0, order);
  expect([game.told.mock.lastCall, soupsLeft()]).toEqual([["这份订单已经完成"], 20]);
});

test("a new level of the ship brings its dormitories, and the last one says so", async () => {
  await board();
  // With this level only the goods are missing, which the first press reports.
  game.player.hero.main.level = 5;
  const view = await game.open(CarrierHomeRoomLvUpCtrl, [CabinType.Bridge]);
  await game.press(CarrierHomeRoomLvUpCtrl, "btn_lvUp");
  expect(game.told).toHaveBeenLastCalledWith("消耗道具不足");
  gain(CurrencyType.Money, 1e6);
  gain(Wood, 50);
  view.btn_lvUp.emit("click", { stop() {} });
  // The dormitories come by further requests after the level itself, so their number has to be
  // awaited.
  await vi.waitFor(() => expect(game.player.home.getCabinNumByType(Dormitory, true)).toBe(2));
  expect([game.view(CarrierHomeRoomLvUpCtrl), game.view(Ship).btn_title.label]).toEqual([null, "舰桥Lv.2"]);
  // The level is set directly to reach the end of the table. The button is gray then but still
  // answers a press with a message.
  game.player.home.level = 5;
  game.player.home.raiseCabins();
  const last = await game.open(CarrierHomeRoomLvUpCtrl, [Energy]);
  expect([last.lab_nextLv.text, last.btn_lvUp.gray]).toEqual(["满级", true]);
  await game.press(CarrierHomeRoomLvUpCtrl, "btn_lvUp");
  expect(game.told).toHaveBeenLastCalledWith("等级已满");
});

test("a new level brings its dormitories also to whoever doesn't wait for it", async () => {
  await board();
  const { home, hero } = game.player;
  hero.main.level = 5;
  gain(CurrencyType.Money, 1e6);
  gain(Wood, 50);
  // One dormitory is there already, and the count still ends at two: the new level fills up to its
  // number and doesn't add two.
  home.createCabin(Dormitory, 0);
  home.putonCabin(home.uid - 1, { x: 16, y: 0, z: 0 });
  const view = await game.open(CarrierHomeRoomLvUpCtrl, [Dormitory, { cabin: home.cabins[home.uid - 1] }]);
  view.btn_lvUp.emit("click", { stop() {} });
  // Closed before any answer has come; the rest of the work must not depend on the open view.
  UiCtrl.close(CarrierHomeRoomLvUpCtrl);
  await vi.waitFor(() => expect(home.getCabinNumByType(Dormitory, true)).toBe(2));
});

test("the ship's places fill from the middle of each deck, by turns to both sides", () => {
  const { _roomRealPos: slots } = CarrierMgr.inst;
  // Slot 0 is in the middle of the first deck, slot 1 to its left and slot 2 to its right. The
  // second deck begins with slot 7 in the middle and goes to the right first.
  expect([slots.slice(0, 7), slots.slice(7, 14)]).toEqual([
    [5, 3, 1, 0, 2, 4, 6],
    [13, 11, 9, 7, 8, 10, 12],
  ]);
  // The last slot lies at the last place, and 49 different values mean that no slot is used twice.
  expect([slots.indexOf(48), new Set(slots).size]).toEqual([48, 49]);
  const { home } = game.player;
  home.createCabin(Kitchen, 0);
  home.putonCabin(home.uid - 1, { x: 0, y: 0, z: 0 });
  const rooms = CarrierMgr.inst.getRoomInfoArr();
  // The kitchen has key 1, and slot 1 lies at place 2 of the map, hence the two different numbers.
  // The next free slot is 2.
  expect([rooms.length, rooms[1], CarrierMgr.inst.findPosCanCreateRoom()]).toMatchObject([
    6,
    { mapPos: 2, dataIndex: 1, cabins: { type: Kitchen } },
    2,
  ]);
  // The first three kitchens need levels 1, 3 and 5; there is no fourth.
  expect([1, 2, 3, 4].map((num) => CarrierMgr.inst.getUnlockLevelByNum(Kitchen, num))).toEqual([1, 3, 5, undefined]);
});
