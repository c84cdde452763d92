/*
 * Plays through the Home calls on small tables of its own, with a clock that the tests move by
 * hand. Every test begins at 20:00 with a fresh player who has the first cabins, then compares
 * stocks, levels and refusal codes. Expected numbers are sums of the costs and yields in the
 * tables below, so both must be changed together.
 */
import { beforeEach, expect, test, vi } from "vitest";
import { CabinType, HomeGoodsType, harvestType } from "../../src/model/home/homeTypes.ts";
import { CurrencyType } from "../../src/model/item/CurrencyType.ts";
import { LootGroupType } from "../../src/model/item/LootGroupType.ts";
import type { Player } from "../../src/model/player/Player.ts";
import { heroTables, newPlayer, Ore } from "../../src/model/testing/heroTables.ts";
import { installTables } from "../../src/model/testing/tables.ts";
import { at } from "../../src/model/testing/time.ts";
import { TIME_MINUTE } from "../../src/model/util/TimeUtil.ts";
import { buildFirstCabins } from "../rules/firstCabins.ts";
import { findMethod } from "./services.ts";

const { Bridge, Energy, Kitchen, Dormitory } = CabinType;
const { Money } = CurrencyType;
const ore = (count: number) => [{ cid: Ore, count }];
const [Rice, Stew] = [801, 802];

let player: Player;

/**
 * Goes through findMethod, so the argument checks run as well. The caller has just a player and a
 * push that does nothing; methods that need more of it can't be called this way.
 */
const call = (method: string, ...args: unknown[]): any =>
  findMethod(`Home.${method}`)!({ player, push: () => {} } as never, args);

const later = (minutes: number) => vi.setSystemTime(Date.now() + minutes * TIME_MINUTE);
const held = (cid = Ore) => player.item.getItemNum(cid);

beforeEach(() => {
  // Vitest calls the function that beforeEach returns once the test is over.
  const remove = installTables({
    ...heroTables,
    item: [...heroTables.item, ...[Rice, Stew].map((id) => ({ id, stack: 99 }))],
    homeBridgeLevel: [
      { id: 1, num: [0, 1, 1, 1, 2], allNum: 9, level: [0, 2, 1, 1, 1], cost: ore(10), editWidth: 1800 },
      { id: 2, num: [0, 1, 1, 2, 2], allNum: 9, level: [0, 2, 2, 2, 1], editWidth: 1800 },
    ],
    homeCabin: [Bridge, Energy, Kitchen, Dormitory].map((id) => ({ id, population: 1, cabinmapId: 7 })),
    map: [{ id: 7, tileNumX: 13, tileNumY: 5 }],
    homeCabinNum: [30001, 30002, 40001, 40002].map((id) => ({ id, cost: id < 40000 ? ore(5) : [] })),
    homeCabinLevel: [10001, 10002, 20001, 30001].map((id) => ({
      id,
      rewardLootId: [1],
      time: [3600],
      moneyTime: 60,
      moneyRewardNum: 100,
      maxRewardTime: 8 * 3600,
    })),
    loot: [{ id: 1, entry: [{ group: 1, prob: 10000 }] }],
    lootGroup: [{ id: 1, group: 1, cid: Ore, paramB: 1, type: LootGroupType.All }],
    homeKitchenLevel: [{ id: 1, warehouseCeiling: 10 }],
    homeFood: [
      { id: Rice, time: 600, foodLevel: 1, cost: ore(2) },
      { id: Stew, time: 1200, foodLevel: 2, cost: ore(5) },
    ],
  });
  // Set before the player is made, so that he and his cabins start at this time.
  at("2026-03-02T20:00:00");
  player = newPlayer();
  buildFirstCabins(player);
  return remove;
});

test("an evening and a night in the kitchen", () => {
  player.item.create(Ore, 35);
  const pos = call("createCabin", Kitchen);
  call("putonCabin", pos, { x: 26, y: 0, z: 0 });
  const kitchen = player.home.cabins[pos];
  const harvest = () => call("harvest", harvestType.kitchen, pos).items;
  expect(held()).toBe(30);

  later(30);
  // 20:30. Three rice cost 6 ore; the stew cooked from 20:00 to 20:20 cost 5.
  call("cookAdd", pos, Rice, 3);
  // It has cooked a stew by itself meanwhile, but the order came first.
  expect([held(), kitchen.foodBag]).toEqual([30 - 6 - 5, { [Stew]: 1 }]);
  // 20:55. Two rice were done at 20:40 and 20:50, and the third is under way.
  later(25);
  call("cookRefresh", pos);
  expect([kitchen.cookFoods, kitchen.getCookNum(0)]).toMatchObject([[{ num: 1 }], 0]);
  const [{ uid }] = kitchen.cookFoods;
  // Two more rice for 4 ore, on top of the one under way: they are due at 21:00, 21:10 and 21:20.
  call("cookChange", pos, Rice, 2, 0, uid);
  later(24);
  call("cookAdd", pos, Stew, 1);
  expect([kitchen.cookFoods, held()]).toMatchObject([[{ cid: Rice, num: 1 }, { cid: Stew }], 19 - 4 - 5]);
  // Erasing an order that hasn't begun gives back its 5 ore.
  call("cookErase", pos, 1, kitchen.cookFoods[1].uid);
  expect(held()).toBe(15);
  // 21:20, when the last rice is done.
  later(1);
  expect(() => call("cookErase", pos, 0, uid)).toThrow("order_done");

  // Idle from 21:20 on, with ingredients for three stews; the last ones are too few for anything but rice.
  player.item.create(Ore, 2);
  // 17 ore make three stews for 15 and one rice for 2. The five rice ordered and the first stew
  // are added to them.
  later(8 * 60);
  expect(harvest()).toEqual([
    { cid: Rice, count: 5 + 1 },
    { cid: Stew, count: 1 + 3 },
  ]);
  expect([held(), held(Rice), held(Stew)]).toEqual([0, 6, 4]);
  // No time has passed since the harvest, so new ore alone yields no dish.
  player.item.create(Ore, 9);
  expect(harvest).toThrow("carrier_kitchen_no_food");
});

test("whoever picks up coins all the time gets the hourly goods too, and a night has its limit", () => {
  for (let i = 0; i < 6; i++) {
    later(10);
    call("harvest", harvestType.cabin, 0);
  }
  // Ten minutes bring 1000 coins. The ore takes a whole hour, so picking up coins must not set its
  // time back.
  expect([held(Money), held()]).toEqual([6000, 1]);
  expect(() => call("harvest", harvestType.cabin, 0)).toThrow("not_done");
  // Of these 24 hours only the 8 of maxRewardTime count: 48000 coins and 8 ore.
  later(24 * 60);
  call("harvest", harvestType.cabin, 0);
  expect([held(Money), held()]).toEqual([6000 + 8 * 60 * 100, 1 + 8]);
});

test("the ship rises as a whole, as far as each kind of cabin goes, and new cabins with it", () => {
  expect(call("levelupCabin")).toEqual([false, "cost_not_enough"]);
  player.item.create(Ore, 15);
  expect(call("levelupCabin")).toEqual([true, ""]);
  const keys = [Kitchen, Dormitory, Dormitory].map((type) => call("createCabin", type));
  const { home } = player;
  // Whole-number keys are listed in ascending order: the first cabins, the kitchen, two
  // dormitories. The second bridge row lets dormitories go no further than 1.
  expect(Object.values({ ...home.cabins, ...home.cabinsBag }).map(({ level }) => level)).toEqual([2, 2, 2, 1, 1]);
  expect(keys.map((key) => home.cabinsBag[key].npcId)).toEqual([0, 8, 0]);
  expect(() => call("createCabin", Dormitory)).toThrow("already_max");
  // All 15 ore are gone: 10 for the ship and 5 for the kitchen. Dormitories cost none here.
  expect([home.cabins[1].position.x, held()]).toEqual([13, 0]);
});

const cabin = (id: number, x = 0) => ({ type: HomeGoodsType.Cabin, id, position: { x, y: 0, z: 0 } });

// Some rows fail at the argument check, such as an x of 0.5 or a position of -1, others at the
// rules of the home.
test.each([
  ["setCabin", [[cabin(0)]], "cabin_must_stay"],
  ["setCabin", [[cabin(0), cabin(1), cabin(1)]], "invalid_id"],
  ["setCabin", [[cabin(0), cabin(1, 0.5)]], "invalid_param"],
  ["putoffCabin", [1], "cabin_must_stay"],
  ["exchangeCabin", [0, -1], "invalid_param"],
  ["exchangeCabin", [0, 5], "invalid_exchange"],
  ["createCabin", [CabinType.UAV], "invalid_type"],
  ["createCabin", [Bridge], "invalid_type"],
  ["addRoom", [0, 1], "invalid_pos"],
  ["cookAdd", [1, Rice, 1], "invalid_pos"],
  ["homeQuickReward", [2], "invalid_type"],
  ["harvest", [harvestType.all, 0], "invalid_type"],
  ["setRoomDecorate", [0, 1, [], [{ index: 0, id: 1 }], [], []], "invalid_param"],
])("%s with %j is refused", (method, args, code) => {
  expect(() => call(method, ...args)).toThrow(code);
});
