/*
 * Plays through the home ship with small tables whose numbers can be checked by hand: cabins and
 * their layout, timed output, the kitchen, dormitory rooms, residents and suits. The tables are
 * installed before each test, and each player is new, with cabin 0 already on the ship. Many tests
 * call the changing methods directly, without the `checkCan` methods, to reach a state without
 * paying for it. Codes of a refusal are read from the second part of a `Check`, which is empty
 * when the answer is yes.
 */
import { beforeEach, describe, expect, test } from "vitest";
import { StatType } from "../../config/StatType.ts";
import { DayResetDictType } from "../days/dayResetTypes.ts";
import { usageConsumption } from "../item/usageConsumption.ts";
import type { Player } from "../player/Player.ts";
import { StatHost } from "../stat/StatHost.ts";
import { base, heroTables, newPlayer, Ore } from "../testing/heroTables.ts";
import { installTables } from "../testing/tables.ts";
import { at } from "../testing/time.ts";
import type { HomeCabin } from "./HomeCabin.ts";
import { CabinType, HomeGoodsType, HomeRewardType, SetDecrateIndexType } from "./homeTypes.ts";
import type { Room } from "./roomRecords.ts";

const { Bridge, Energy, Kitchen, Dormitory } = CabinType;
/**
 * The amounts in the tables differ from each other where possible, so that a sum tells which rows
 * it was made from.
 */
const ore = (count: number) => [{ cid: Ore, count }];
const here = { x: 1, y: 2, z: 0 };
/**
 * The link that names no piece; as `previous` it puts a piece at the bottom.
 */
const none = { suitId: -1, index: -1 };

/**
 * Floor, Ceiling and Chair get no suit in the tables and are found under suit 0 in a room, while
 * Wall and Lamp belong to suit 5.
 */
const [Floor, Wall, Ceiling, Chair, Lamp] = [2010001, 2020001, 2030001, 2010002, 2020002];
const [Rice, Tea] = [801, 802];

// Installed again before each test, because the one about cooking without orders puts in tables of
// its own.
beforeEach(() =>
  installTables({
    ...heroTables,
    vipLevel: [{ id: 0, homeQuickTimes: 1 }],
    usageConsumption: [{ id: 1, cost: ore(1) }],
    homeBridgeLevel: [
      {
        id: 1,
        num: [0, 1, 1, 2, 1],
        allNum: 10,
        level: [0, 2],
        levelUpCondition: [[2, Energy, 1, 2]],
        cost: ore(1),
        att: [base(StatType.ATK, 4)],
      },
      { id: 2, level: [0, 2] },
    ],
    homeCabin: [Bridge, Energy, Kitchen, Dormitory].map((id) => ({ id, population: 3 })),
    homeCabinNum: [20001, 20002, 30001, 40001, 40002, 41001, 41002].map((id) => ({ id, cost: ore(id % 10) })),
    homeCabinLevel: [
      { id: 20001, cost: ore(5), time: [10], moneyTime: 20, maxRewardTime: 100, rewardLootId: [1] },
      { id: 20002, cost: ore(6) },
      { id: 20003, cost: ore(7) },
      { id: 40001, time: [10], moneyTime: 10, maxRewardTime: 100 },
    ],
    homeKitchenLevel: [{ id: 1, warehouseCeiling: 100 }],
    homeDormisryLevel: [{ id: 1, roomNum: 2, decorateNum: 3 }],
    homeFood: [
      { id: Rice, time: 10, foodLevel: 1, cost: ore(2) },
      { id: Tea, time: 1, foodLevel: 2, needKitchenLevel: 2 },
    ],
    homeDecrate: [
      { id: Floor, type: 1, typeId: 1, population: 1, cost: ore(1) },
      { id: Wall, type: 2, typeId: 1, suitId: 5 },
      { id: Ceiling, type: 3, typeId: 1 },
      { id: Chair, type: 1, typeId: 2, rewardPct: 5000, moneyRewardPct: 1000 },
      { id: Lamp, type: 2, typeId: 1, suitId: 5, moneyRewardPct: 9000, needRoomLevel: 2 },
    ],
    homeDecrateSuit: [
      { id: 5, schedule: 1 },
      { id: 6, schedule: 2, openCondition: [[1, 2]] },
      { id: 7, schedule: 3 },
    ],
    npcTask: [{ id: 1, cid: 8 }],
    npcRelationship: [{ id: 1, count: 1, att: [base(StatType.ATK, 3)] }],
    experiencePoints: [{ id: 1, experiencePoint: 10 }],
    homeRoomDeafultDecrate: [1, 2, 3].map((id) => ({ id, groundId: Floor, wallId: Wall, topId: Ceiling })),
  }),
);

/**
 * Creates a cabin in the store and moves it to the ship without asking for ore or limits. The new
 * cabin has the number that `home.uid` showed before, hence the -1 afterwards.
 */
function build(player: Player, type: CabinType, owner = 0): [uid: number, cabin: HomeCabin] {
  const { home } = player;
  home.createCabin(type, owner);
  const uid = home.uid - 1;
  home.putonCabin(uid, here);
  return [uid, home.cabins[uid]];
}

describe("cabins", () => {
  test("are priced by how many there are, and give that back", () => {
    const { home, item } = newPlayer();
    expect([1, 10].map((type) => home.checkCanCreateCabin(type, 0)[1])).toEqual(["invalid_type", "invalid_type"]);
    expect(home.checkCanCreateCabin(Energy, 0)[1]).toBe("cost_not_enough");
    item.create(Ore, 9);
    home.createCabin(Energy, 0);
    const cabin = home.createCabin(Energy, 0);
    // Cabin 0 is on the ship, so the store holds 1 and 2. There is no row 20003 among the prices,
    // so a third Energy cabin has none.
    expect([Object.keys(home.cabinsBag), home.getNumCfg(Energy)]).toEqual([["1", "2"], undefined]);
    cabin.level = 3;
    // Level 3 was reached by paying 5 and 6, and the second Energy cabin is priced 2 by row 20002.
    // The 7 belongs to the next level and isn't given back. A second call finds no cabin and gives
    // nothing.
    expect(home.emptyCabin(2)).toEqual(ore(5 + 6 + 2));
    expect(home.emptyCabin(2)).toEqual([]);
    home.createCabin(Dormitory, 2);
    expect(home.checkCanCreateCabin(Dormitory, 2)[1]).toBe("have_this_npc");
  });

  test("keep what is in them when they are moved, but nobody lives in the store", () => {
    const player = newPlayer();
    const { home } = player;
    const [uid, cabin] = build(player, Dormitory, 7);
    cabin.foodBag[Rice] = 2;
    home.intoDormitory(1, uid);
    // The layout names only the dormitory, so cabin 0 goes from the ship to the store.
    home.setHome([{ type: HomeGoodsType.Cabin, id: uid, position: { x: 5, y: 5, z: 0 } }]);
    expect(home.cabins[uid]).toMatchObject({ foodBag: { [Rice]: 2 }, heroUid: 1, position: { x: 5 } });
    expect(Object.keys(home.cabinsBag)).toEqual(["0"]);
    home.putoffCabin(uid);
    expect(home.cabinsBag[uid]).toMatchObject({ foodBag: { [Rice]: 2 }, heroUid: -1 });
    // The stored cabin changes its key from 1 to 9, so the next exchange finds nothing under 1 and
    // throws.
    home.exchangeCabin(uid, 9);
    expect(Object.keys(home.cabinsBag)).toEqual(["0", "9"]);
    expect(() => home.exchangeCabin(uid, 8)).toThrow("invalid_exchange");
    // A key that stands on the ship can't be given to a stored cabin.
    home.putonCabin(0, here);
    expect(() => home.exchangeCabin(9, 0)).toThrow("invalid_exchange");
  });

  test("fit only in number and population", () => {
    const player = newPlayer();
    const { home } = player;
    build(player, Energy);
    home.createCabin(Energy, 0);
    // The level allows one Energy cabin. Population isn't what stops it here, since 3 + 3 + 3
    // would still be below 10.
    expect(home.checkCanPutonCabin(home.uid - 1)[1]).toBe("already_max");
    build(player, Kitchen);
    home.createCabin(Kitchen, 0);
    // Cabin 0, the Energy cabin and the kitchen make 9, and another kitchen would make 12 of the
    // 10 allowed.
    expect([home.getPopulationNum(), home.checkCanPutonCabin(home.uid - 1)[1]]).toEqual([9, "population_max"]);
    expect([home.checkCanPutonCabin(0)[1], home.checkCanPutonCabin(77)[1]]).toEqual(["", "invalid_uid"]);
    home.addDecorate(Floor);
    // One Floor adds 1 to the 9, and merely reaching 10 is already refused.
    expect(home.checkCanPutonDecorate(Floor)[1]).toBe("population_max");
  });

  // Numbers up to 99 are cabins: 0 is there from the start, 1 is the Energy cabin on the ship, 2
  // and 3 are the stored Energy cabin and kitchen. Cabins 0, 1 and 3 have a population of 9, which
  // passes; with the Floor it is 10, which doesn't. Only one Floor is owned, so naming it twice
  // fails.
  test.each([
    ["a stored cabin beyond the number", [1, 2], "already_max"],
    ["up to the limit", [0, 1, 3], ""],
    ["a decoration that reaches the limit", [0, 1, 3, Floor], "population_max"],
    ["more decorations than there are", [Floor, Floor], "invalid_id"],
    ["an unknown cabin", [9], "invalid_uid"],
  ])("a layout with %s", (_, ids, code) => {
    const player = newPlayer();
    build(player, Energy);
    player.home.createCabin(Energy, 0);
    player.home.createCabin(Kitchen, 0);
    player.home.addDecorate(Floor);
    const layout = ids.map((id) => ({
      type: id > 99 ? HomeGoodsType.Decorate : HomeGoodsType.Cabin,
      id,
      position: here,
    }));
    expect(player.home.checkCanSetHome(layout)[1]).toBe(code);
  });

  // A placed decoration is known by its index in the list. Taking off index 0 leaves null there,
  // so the second one can still be reached as 1. The population of 4 is 3 for cabin 0 and 1 for
  // the Floor that still stands.
  test("decorations leave their place empty, so that the others keep theirs", () => {
    const { home } = newPlayer();
    home.addDecorate(Floor, 2);
    home.putonDecorate(Floor, here);
    home.putonDecorate(Floor, { x: 8, y: 8, z: 0 });
    expect(home.putoffDecorate(0)).toEqual([Floor, here]);
    expect(home.decorate).toMatchObject([null, { id: Floor, position: { x: 8 } }]);
    expect([home.decorateBag, home.checkCanPutoffDecorate(0)[1], home.getPopulationNum()]).toEqual([
      { [Floor]: 1 },
      "invalid_uid",
      4,
    ]);
  });

  test("the home level asks for cabins first", () => {
    const player = newPlayer();
    const { home, item } = player;
    const [, cabin] = build(player, Energy);
    expect(home.checkCanLevelup()[1]).toBe("cabin_type_num_level_enough");
    // Brings the cabin to level 2, which meets the condition, and only then is the ore asked for.
    cabin.levelup();
    expect(home.checkCanLevelup()[1]).toBe("cost_not_enough");
    item.create(Ore, 1);
    expect(home.checkCanLevelup()[1]).toBe("");
    home.levelup();
    // Level 2 is the last row of the table, so there is nothing to rise to.
    expect(home.checkCanLevelup()[1]).toBe("level_max");
  });
});

describe("output", () => {
  test("piles up to a limit and is harvested once", () => {
    at("2026-03-02T12:00:00");
    const [, cabin] = build(newPlayer(), Energy);
    const waiting = () => [cabin.getTimes(0), cabin.getMoneyTimes()];
    // After 59 seconds, rewards every 10 seconds give 5 and money every 20 seconds gives 2;
    // unfinished spans don't count.
    at("2026-03-02T12:00:59");
    expect(waiting()).toEqual([5, 2]);
    // An hour has passed, but only 100 seconds count: 100 / 10 is 10 and 100 / 20 is 5.
    at("2026-03-02T13:00:00");
    expect(waiting()).toEqual([10, 5]);
    // Harvesting notes how many were taken, and what waits is counted beyond that, so the same 10
    // and 5 can't be taken twice.
    cabin.setUseTimes();
    expect([waiting(), cabin.rewarldTime, cabin.rewarldMoneyTime]).toEqual([[0, 0], { 0: 10 }, 5]);
  });

  test("grows with furniture, but money only by pieces that raise rewards too", () => {
    at("2026-03-02T12:00:00");
    const player = newPlayer();
    const [uid, cabin] = build(player, Dormitory, 7);
    cabin.addRoom(uid, 1);
    // The Lamp needs level 2, but `addDecrate` doesn't ask for that. It has 9000 for money and
    // nothing for rewards, so its money share is left out.
    cabin.addDecrate(uid, 1, 0, Lamp, 0, 0, none, 1);
    expect(cabin.getRewardPct(HomeRewardType.moneyReward)).toBe(0);
    cabin.addDecrate(uid, 1, 1, Chair, 0, 0, none, 1);
    // Percentages are in ten-thousandths. In 100 seconds there are 10 rounds of each: 5000 more
    // makes 15 rewards, and the Chair's 1000 makes 11 for money, still without the Lamp.
    expect([
      cabin.getRewardPct(HomeRewardType.reward),
      cabin.getQuickTimes(0, 100),
      cabin.getQuickMoneyTimes(100),
    ]).toEqual([5000, 15, 11]);
  });

  test("quick rewards are sold a few times a day", () => {
    const { home, item, dayReset } = newPlayer();
    expect(home.canQuickReward(usageConsumption.HomeQuickMoney)[1]).toBe("cost_not_enough");
    item.create(Ore, 1);
    expect(home.canQuickReward(usageConsumption.HomeQuickMoney)[1]).toBe("");
    // The table has a price for only one of the two usages, so the other is refused whatever the
    // player owns.
    expect(home.canQuickReward(usageConsumption.HomeQuickReward)[1]).toBe("incalid_cost");
    // One use is noted for today, which is all that `homeQuickTimes` allows.
    dayReset.setDictValue(DayResetDictType.UsageConsumption, usageConsumption.HomeQuickMoney, 1);
    expect(home.canQuickReward(usageConsumption.HomeQuickMoney)[1]).toBe("times_max");
  });
});

describe("a kitchen", () => {
  let kitchen: HomeCabin;
  let player: Player;
  beforeEach(() => {
    player = newPlayer();
    [, kitchen] = build(player, Kitchen);
    player.item.create(Ore, 75);
  });

  test("takes orders for what it can store and the player can pay", () => {
    kitchen.cookAdd(Rice, 30);
    kitchen.cookAdd(Rice, 20);
    kitchen.alreadyCookNum = 10;
    // The 75 ore pay for 37 portions at 2 each, and the store has room for more, so the ore sets
    // the limit and 38 is one too many. Tea fails earlier, on the kitchen level.
    expect(kitchen.getCanCookNum(Rice)).toEqual([37, ""]);
    expect([kitchen.getCanCookNum(Tea)[1], kitchen.checkCanCookAdd(Rice, 38)[1]]).toEqual([
      "level_not_enough",
      "invalid_num",
    ]);
    // Orders of the same food aren't merged: these two are the third and fourth, and a fifth is
    // one too many.
    kitchen.cookAdd(Rice, 1);
    kitchen.cookAdd(Rice, 1);
    expect(() => kitchen.cookAdd(Rice, 1)).toThrow("max_cannot_add");
    expect(kitchen.cookErase(0)).toEqual([Rice, 30]);
    // Three orders are left at 0 to 2, so position 3 is already outside.
    expect(() => kitchen.cookErase(3)).toThrow("invalid_pos_2");
    expect(() => kitchen.checkCanCookChange(Rice, 1, 4)).toThrow("invalid_pos");
  });

  test("doesn't take back what is done", () => {
    at("2026-03-02T12:00:00");
    kitchen.cookAdd(Rice, 5);
    kitchen.beginCookTime = Date.now() - 30_000;
    // In 30 seconds 3 of the 5 Rice are done at 10 seconds each. Only the 2 that are left can be
    // taken back.
    expect([-3, -2].map((num) => kitchen.checkCanCookChange(Rice, num, 0)[1])).toEqual(["invalid_num", ""]);
    expect(() => kitchen.cookChange(Tea, -1, 0)).toThrow("invalid_num");
    // Another food starts the order anew: the 4 Tea replace the 5 Rice and aren't added to them.
    // That is why -1 Tea was refused just before. An order that falls to 0 leaves the list.
    kitchen.cookChange(Tea, 4, 0);
    expect(kitchen.cookFoods).toMatchObject([{ cid: Tea, num: 4 }]);
    kitchen.cookChange(Tea, -4, 0);
    expect(kitchen.cookFoods).toEqual([]);
  });

  test("cooks one order after the other without a pause", () => {
    at("2026-03-02T12:00:00");
    kitchen.cookAdd(Tea, 2);
    kitchen.cookAdd(Tea, 3);
    kitchen.beginCookTime = Date.now() - 1500;
    // Tea takes 1 second, so after 1.5 seconds one of the first 2 is done and the order isn't
    // finished.
    expect([kitchen.getCookNum(0), kitchen.cookNeedRefresh()]).toEqual([1, false]);
    kitchen.beginCookTime -= 2000;
    // After 3.5 seconds the count stops at the order's 2, and a finished order is what calls for a
    // refresh.
    expect([kitchen.getCookNum(0), kitchen.cookNeedRefresh()]).toEqual([2, true]);
    // The first order used 2 seconds of the 3.5. The next gets the other 1.5, which makes 1 of its
    // 3, and the last half second stays in `beginCookTime` so that no time is lost. The returned
    // list is empty, since it tells only of food cooked without an order.
    expect(kitchen.cookRefresh()).toEqual([]);
    expect(kitchen).toMatchObject({
      cookFoods: [{ num: 2 }],
      foodBag: { [Tea]: 3 },
      alreadyCookNum: 3,
      beginCookTime: Date.now() - 500,
    });
    expect(kitchen.harvest()).toEqual([{ cid: Tea, count: 3 }]);
    expect(kitchen).toMatchObject({ foodBag: {}, alreadyCookNum: 0 });
  });

  test("cooks by itself while there are no orders, the best food first", () => {
    at("2026-03-02T12:00:00");
    kitchen.beginCookTime = Date.now() - 60_000;
    // In 60 seconds 6 Rice get done. With `false` time sets no limit, and the 75 ore pay for 37.
    expect([kitchen.autoCook(), kitchen.autoCook(false)]).toEqual([
      [{ cid: Rice, count: 6 }],
      [{ cid: Rice, count: 37 }],
    ]);
    kitchen.level = 2;
    installTables({
      ...heroTables,
      homeKitchenLevel: [{ id: 2, warehouseCeiling: 40 }],
      homeFood: [
        { id: Rice, time: 10, foodLevel: 1 },
        { id: Tea, time: 1, foodLevel: 2 },
      ],
    });
    // Tea has the higher food level and goes first: 40 of them fill its ceiling in 40 seconds, and
    // the other 20 seconds make 2 Rice. The ceiling holds for each food by itself, as 42 in all
    // are stored.
    expect(kitchen.cookRefresh()).toEqual([
      { cid: Tea, count: 40 },
      { cid: Rice, count: 2 },
    ]);
    expect([kitchen.foodBag, kitchen.alreadyCookNum]).toEqual([{ [Rice]: 2, [Tea]: 40 }, 0]);
    // Without `isAuto`, another minute with no orders brings nothing.
    kitchen.isAuto = false;
    kitchen.beginCookTime -= 60_000;
    expect(kitchen.cookRefresh()).toEqual([]);
  });
});

describe("a dormitory room", () => {
  let player: Player;
  let uid: number;
  let cabin: HomeCabin;
  beforeEach(() => {
    player = newPlayer();
    [uid, cabin] = build(player, Dormitory, 7);
    cabin.addRoom(uid, 1);
  });

  /** Names of the furniture from the bottom up, after walking back down the same way. */
  function drawingOrder({ firstDecorate, decorate }: Room): number[] {
    const order: number[] = [];
    let below = none;
    for (let key = firstDecorate; key.suitId !== -1; key = decorate[key.suitId][key.index].next) {
      // The order alone would look right even if a change had mended the links in one direction
      // only, so the way back is compared at each step.
      expect(decorate[key.suitId][key.index].previous).toEqual(below);
      order.push(key.index);
      below = { ...key };
    }
    return order;
  }

  test("begins with a ground, a wall and a ceiling, whose suit opens", () => {
    expect(cabin.rooms.room[1].backdropDecorate).toMatchObject({
      0: { 1: { id: Floor }, 3: { id: Ceiling } },
      5: { 2: { id: Wall } },
    });
    // Only the Wall has a suit above 0, so it alone opens a suit and counts as used; Floor and
    // Ceiling were placed too, but offer no task.
    expect([player.home.suitState, player.homeDecorate.used]).toEqual([{ 5: 1 }, { [Wall]: 1 }]);
    expect([1, 2].map((roomId) => cabin.checkCanAddRoom(roomId)[1])).toEqual(["have_room", "cost_not_enough"]);
    // Works without ore, as the price is taken elsewhere. With two rooms the level's limit is
    // reached.
    cabin.addRoom(uid, 2);
    expect(cabin.checkCanAddRoom(3)[1]).toBe("room_num_max");
  });

  test("draws its furniture in the order that the player chose", () => {
    const room = cabin.rooms.room[1];
    const put = (index: number, previous: { suitId: number; index: number }) =>
      cabin.addDecrate(uid, 1, index, Chair, 0, 0, previous, 1);
    const key = (index: number) => ({ suitId: 0, index });
    // 1 goes to the bottom, 2 goes below it, and 3 goes right above 2, which gives 2, 3, 1.
    put(1, none);
    put(2, none);
    put(3, key(2));
    expect(drawingOrder(room)).toEqual([2, 3, 1]);
    cabin.moveDecrate(1, 0, 1, 5, 6, none, -1);
    expect([drawingOrder(room), room.decorate[0][1]]).toMatchObject([[1, 2, 3], { x: 5, y: 6, scaleX: -1 }]);
    cabin.setDecrateIndex(1, 0, 1, key(3), SetDecrateIndexType.Move);
    expect(drawingOrder(room)).toEqual([2, 3, 1]);
    // Both moves have to fail before anything is changed: afterwards the order is the same and
    // piece 3 still has its old `x` of 0.
    expect(() => cabin.moveDecrate(1, 0, 3, 9, 9, key(3), 1)).toThrow("above itself");
    expect(() => cabin.moveDecrate(1, 0, 3, 9, 9, key(8), 1)).toThrow("0/8");
    expect([drawingOrder(room), room.decorate[0][3].x]).toEqual([[2, 3, 1], 0]);
    // In the order 2, 3, 1 this takes the middle piece first, then the bottom one, then the last.
    // The suit's group goes with its last piece.
    for (const index of [3, 2, 1]) expect(cabin.delDecrate(1, 0, index)).toBe(Chair);
    expect([drawingOrder(room), room.decorate]).toEqual([[], {}]);
    expect(() => put(4, key(4))).toThrow("above itself");
  });

  test("takes only furniture that the player owns and that fits", () => {
    const codes = () => [Chair, Lamp, 9].map((id) => cabin.checkCanAddDecorate(1, 0, id)[1]);
    // The level is asked before ownership: the player has no Lamp either, but hears of the level.
    expect(codes()).toEqual(["decorate_not_enough", "leval_limit", "invalid_decrate_cfg"]);
    player.homeDecorate.add(Chair);
    expect(codes()[0]).toBe("");
    // One Chair is owned and three are placed, because `addDecrate` doesn't look at the bag.
    for (let index = 0; index < 3; index++) cabin.addDecrate(uid, 1, index, Chair, 0, 0, none, 1);
    // Index 0 is taken. Index 3 is free, but three pieces are already the most for this level.
    expect([0, 3].map((index) => cabin.checkCanAddDecorate(1, index, Chair)[1])).toEqual([
      "have_decrate",
      "decorate_num_max",
    ]);
    player.homeDecorate.add(Lamp);
    // Lamp and Wall agree in `type` and `typeId`, so they can be swapped, and the Lamp's level
    // isn't asked for here. The Chair is of another type.
    expect([Lamp, Chair].map((id) => cabin.checkCanChangeDecorate(1, 5, 2, id)[1])).toEqual([
      "",
      `invalid_type${Chair}`,
    ]);
    // Returns what hung there and leaves the bag as it was, so the one Lamp is still there to be
    // deleted below.
    expect(cabin.changeDecrate(1, 5, 2, Lamp, -1)).toBe(Wall);
    expect(() => player.homeDecorate.del(Lamp, 2)).toThrow(`${Lamp}`);
    player.homeDecorate.del(Lamp);
    expect(player.homeDecorate.bag).toEqual({ [Chair]: 1 });
  });
});

test("a resident gains from the friendship with the dormitory's owner", () => {
  const player = newPlayer();
  const { home, hero } = player;
  hero.addHero(2, 1, 2);
  const [first] = build(player, Dormitory, 7);
  const [second, cabin] = build(player, Dormitory, 8);
  home.intoDormitory(2, first);
  expect([home.checkCanIntoDormitory(2, second)[1], home.checkCanIntoDormitory(1, 0)[1]]).toEqual([
    "this_hero_in_dormitory",
    "not_dormitory",
  ]);
  // The check refuses a hero who lives elsewhere, but the move itself works and empties the first
  // dormitory.
  home.intoDormitory(2, second);
  expect([home.getHeroDormitoryInfo(), home.cabins[first].heroUid]).toEqual([{ 1: -1, 2: second }, -1]);
  const attack = () => {
    const stat = new StatHost();
    home.applyStat(stat, 2);
    return stat.get(StatType.ATK);
  };
  // These 4 come from the ship's level alone, since a friendship of 0 is still below the first
  // level.
  expect(attack()).toBe(4);
  // One point reaches level 1 with vocation 8, the owner of the hero's dormitory, and its 3 make
  // 7. They are lost again when the hero leaves.
  player.npc.addNpcRelationship(8, 1);
  expect([attack(), home.getFightScore(2)]).toEqual([7, 42]);
  cabin.leave();
  expect(attack()).toBe(4);
});

test("suits open stage by stage", () => {
  const { home, guide } = newPlayer();
  // Suit 6 is of stage 2, so it has to wait until a suit of stage 1 is open. After that its own
  // condition counts, which the 10 experience points meet.
  expect([home.checkCanOpenSuit(6)[1], home.checkCanOpenSuit(5)[1]]).toEqual(["schedule_not_enough", ""]);
  home.openSuit(5);
  expect([home.checkCanOpenSuit(6)[1], home.checkCanOpenSuit(5)[1]]).toEqual(["point_not_enough", "already_open"]);
  guide.experiencePoint = 10;
  expect(home.checkCanOpenSuit(6)[1]).toBe("");
  // `openSuit` doesn't ask for the stage, so 7 can come before 6. Opening 6 afterwards doesn't
  // lower the stage from 3 to 2.
  home.openSuit(7);
  home.openSuit(6);
  expect(home.suitSchedule).toBe(3);
  expect(() => home.openSuit(99)).toThrow("invalid_suitId99");
});
