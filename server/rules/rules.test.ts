/*
 * Tests paying, gaining and loot on small tables that are installed anew before each test, with a
 * new player wherever holdings matter. Loot tests fix the roll through setRandomSource, so their
 * results can be worked out by hand, and the source is reset after each test so that no fixed roll
 * reaches the next.
 */
import { afterEach, beforeEach, describe, expect, test } from "vitest";
import { setRandomSource } from "../../src/common/random.ts";
import { CurrencyType } from "../../src/model/item/CurrencyType.ts";
import { ItemType } from "../../src/model/item/ItemType.ts";
import { LootGroupType } from "../../src/model/item/LootGroupType.ts";
import { heroTables, newPlayer, Ore, Sword } from "../../src/model/testing/heroTables.ts";
import { installTables } from "../../src/model/testing/tables.ts";
import { checkRoom, gain } from "./gain.ts";
import { openBox, rollLoot } from "./loot.ts";
import { pay } from "./pay.ts";

const { Money, HeroExp } = CurrencyType;
/**
 * Its type is Temp, so gain reports it under itemsTemp, apart from the rest.
 */
const Relic = 700;

beforeEach(() =>
  installTables({
    ...heroTables,
    item: [...heroTables.item, { id: Relic, type: ItemType.Temp }],
    loot: [
      {
        id: 1,
        entry: [
          { group: 10, prob: 10000 },
          { group: 11, prob: 5000 },
        ],
      },
      { id: 2, entry: [{ group: 11, prob: 10000 }] },
      { id: 3, entry: [{ group: 12, prob: 10000 }] },
    ],
    lootGroup: [
      { id: 1, group: 10, cid: Money, paramB: 5 },
      { id: 2, group: 11, cid: Ore, paramB: 2 },
      { id: 3, group: 11, cid: Money, paramB: 1 },
      { id: 4, group: 12, type: LootGroupType.One, weight: 30, cid: Sword, paramB: 1 },
      { id: 5, group: 12, type: LootGroupType.One, weight: 70, cid: Ore, paramB: 1 },
    ],
    itemBox: [{ id: 1, lootIds: [1, 2] }],
  }),
);
afterEach(() => setRandomSource());

describe("paying", () => {
  test("empties stacks one after another and takes currencies from their counts", () => {
    const player = newPlayer();
    const [first, second] = [player.item.create(Ore, 5), player.item.create(Ore, 5)];
    player.item.items[Money] = 100;
    pay(
      player,
      [
        { cid: Ore, count: 3 },
        { cid: Money, count: 30 },
      ],
      2,
    );
    // 3 ore taken 2 times make 6: the first stack of 5 is used up and deleted, the second gives 1
    // and keeps 4. Money falls by 60 to 40.
    expect([player.item.get(first.uid), second.num, player.item.bagDict.size]).toEqual([undefined, 4, 1]);
    expect(player.item.items[Money]).toBe(40);
  });

  // Parts of these costs could be paid, yet the ore must stay whole. Two entries of 3 are 6
  // against the 5 held, and in the second case only the money is lacking. Half of 2 would come to
  // a whole 1, but the times themselves must be whole.
  test.each([
    [
      "a cost that names an item twice",
      [
        { cid: Ore, count: 3 },
        { cid: Ore, count: 3 },
      ],
      1,
      "cost_not_enough",
    ],
    [
      "one currency short",
      [
        { cid: Ore, count: 1 },
        { cid: Money, count: 1 },
      ],
      1,
      "cost_not_enough",
    ],
    ["no times", [{ cid: Ore, count: 1 }], 0, "invalid_times"],
    ["half a time", [{ cid: Ore, count: 2 }], 0.5, "invalid_times"],
  ])("takes nothing for %s", (_, cost, times, message) => {
    const player = newPlayer();
    player.item.create(Ore, 5);
    expect(() => pay(player, cost, times)).toThrow(message);
    expect(player.item.getItemNum(Ore)).toBe(5);
  });
});

describe("gaining", () => {
  test("fills stacks before it begins new ones", () => {
    const player = newPlayer();
    player.item.create(Ore, 98);
    const won = gain(player, [
      { cid: Ore, count: 101 },
      { cid: Money, count: 7 },
      { cid: Relic, count: 1 },
    ]);
    // A stack holds 99: 1 ore tops up the 98, 99 fill a new stack and the last 1 begins a third.
    expect(player.item.getItemsWithCid(Ore).map(({ num }) => num)).toEqual([99, 99, 1]);
    expect(player.item.items[Money]).toBe(7);
    expect(won).toEqual({
      items: [
        { cid: Ore, count: 101 },
        { cid: Money, count: 7 },
      ],
      itemsTemp: [{ cid: Relic, count: 1 }],
    });
  });

  test("fills the bag and tells what came", () => {
    const player = newPlayer();
    for (let i = 0; i < 299; i++) player.item.create(Sword, 1);
    const swords = [{ cid: Sword, count: 2 }];
    // One place of 300 is left: two swords need two, while 99 ore fit into one stack.
    expect([checkRoom(player, swords)[1], checkRoom(player, [{ cid: Ore, count: 99 }])[1]]).toEqual([
      "bag_not_enough",
      "",
    ]);
    // It can be offered for wearing.
    const uid = player.item.idNext;
    // Where checkRoom reports a lack of room, gain still fills the last place, and its items name
    // only the one sword that went in.
    expect(gain(player, swords).items).toEqual([{ cid: Sword, count: 1, uid }]);
    expect(player.item.bagDict.size).toBe(300);
  });

  test("experience needs no cabin", () => {
    const player = newPlayer();
    gain(player, [{ cid: HeroExp, count: 50 }]);
    expect(player.hero.main.canLevelupFromExp()).toEqual([true, ""]);
  });
});

describe("loot", () => {
  test.each([
    [
      0.4,
      [
        { cid: Money, count: 6 },
        { cid: Ore, count: 2 },
      ],
    ],
    [0.6, [{ cid: Money, count: 5 }]],
  ])("with a roll of %d", (rolled, won) => {
    // A roll of 0.4 is 4000 of 10000, under the 5000 of group 11, so its 2 ore and 1 money join
    // the 5 money of group 10. With 0.6 group 10 comes alone.
    setRandomSource(() => rolled);
    expect(rollLoot(1)).toEqual(won);
  });

  test.each([
    [0.2, Sword],
    [0.4, Ore],
  ])("one row is drawn by weight: with a roll of %d", (rolled, cid) => {
    // Weights of 30 and 70 part the range at 0.3, so 0.2 draws the sword and 0.4 the ore.
    setRandomSource(() => rolled);
    expect(rollLoot(3)).toEqual([{ cid, count: 1 }]);
  });

  test("a box gives what was chosen", () => {
    // The choice counts from 0: 1 picks the second of the box's lootIds, and 2 lies past their
    // end.
    expect(openBox(1, 1)).toEqual([
      { cid: Ore, count: 2 },
      { cid: Money, count: 1 },
    ]);
    expect(() => openBox(1, 2)).toThrow("invalid_param");
  });
});
