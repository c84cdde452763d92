/*
 * Plays whole runs through `findMethod`, as a client's calls would, against small tables and a map
 * made up here. Before each test the tables and map are installed anew and a new player is made,
 * so tests share no progress. Money is the usual measure: loot 5 pays 30, so sums such as 60 or 90
 * tell how many finds were paid. The tests cover what a map holds, what a lost or abandoned run
 * leaves behind, and the limits on entries, kills and revivals.
 */
import { beforeEach, expect, test } from "vitest";
import { ChapterPlayType } from "../../src/common/names/Rezirevaro.ts";
import { MonsterType } from "../../src/common/names/Unit.ts";
import { StageType } from "../../src/model/chapters/storyTypes.ts";
import { CurrencyType } from "../../src/model/item/CurrencyType.ts";
import { ItemType } from "../../src/model/item/ItemType.ts";
import type { Player } from "../../src/model/player/Player.ts";
import { heroTables, newPlayer, Ore } from "../../src/model/testing/heroTables.ts";
import { installTables } from "../../src/model/testing/tables.ts";
import { objectLayer, properties } from "../../src/world/testing/ground.ts";
import { readMapsBy } from "../rules/stageMaps.ts";
import { findMethod } from "./services.ts";

const { Money, Diamond } = CurrencyType;
/**
 * Ids of chapters, not of maps. Meadow is played on storyInstance row 1, whose gate 11 leads to
 * row 2; row 3 uses the same map file but isn't part of its run.
 */
const [City, Meadow, Hills, Hunt] = [101, 1, 2, 3];
const Key = 700;
const Easy = 0;

const [Wolf, Bear] = [20001, 20002];

/** On the meadow. Chests are known by the object's own number. */
const things = [
  ...[8, 9].map((id) => ({ type: "Altar", properties: properties({ id, altarId: 3 }) })),
  { type: "Altar", properties: properties({ id: 10, altarId: 4 }) },
  { type: "RewardAltar", id: 7, properties: properties({ rewardAltar_id: 2 }) },
  { type: "Drop", properties: properties({ id: 6, drop_id: 6 }) },
  { type: "Drop", properties: properties({ id: 5, drop_id: 7 }) },
];

let player: Player;

/**
 * The cast stands in for a full caller: a method that needs more than `player` and, on entry,
 * `people` must be given it here.
 */
const call = (method: string, ...args: unknown[]): any =>
  findMethod(`StoryInstance.${method}`)!({ player } as never, args);

beforeEach(() => {
  // The function returned by `installTables` is handed back at the end of the hook, and vitest
  // runs it after the test to take the tables away.
  const remove = installTables({
    ...heroTables,
    item: [...heroTables.item, { id: Key, type: ItemType.Temp }, { id: Diamond, stack: 0 }],
    storyInstanceEasyChapter: [
      { id: City, storyType: ChapterPlayType.MainCity },
      { id: Meadow, stroyIds: [1] },
      { id: Hills, cost: [{ cid: Money, count: 6 }] },
      { id: Hunt, type: StageType.daily, subType: "2:500" },
    ],
    gate: [{ id: 11, storyInstance: 2 }],
    storyInstance: [
      { id: 1, mapId: 8, gate: [11], seedGroup: [30, 32].map((group) => [1, group]) },
      { id: 2, mapId: 9 },
      { id: 3, mapId: 8 },
    ],
    map: [
      { id: 8, mapId: 8, file: "meadow" },
      { id: 9, file: "pond" },
    ],
    seedGroup: [30, 31, 32].map((id) => ({ id, typeids: [id === 32 ? Bear : Wolf], dropids: id === 32 ? [8] : [5] })),
    monster: [{ id: Bear, type: MonsterType.Boss }],
    vipLevel: [{ id: 0, oneResurrectionTimes: 2, freeResurrectionTimes: 9, dailyStageTimes: [0, 2] }],
    loot: [50, 60, 70, 80].map((group) => ({ id: group / 10, entry: [{ group, prob: 10000 }] })),
    lootGroup: [
      { id: 1, group: 50, cid: Money, paramB: 30 },
      { id: 2, group: 60, cid: Diamond, paramB: 5 },
      { id: 3, group: 70, cid: Ore, paramB: 1 },
      { id: 4, group: 80, cid: Key, paramB: 1 },
    ],
    altar: [
      { id: 3, interactorItemId: Key, interactorItemNum: 1, once: true },
      { id: 4, once: true, lootId: 5 },
    ],
    mapItemAltar: [{ id: 2, groupProb: [[1, 100]] }],
    mapItemBoxGroup: [{ id: 1, num: 1, createProb1: [[4, 100]] }],
    mapItemBox: [{ id: 4, lootId: 5 }],
    trigger: [{ id: 6, createLoot: ["2:5"] }],
    lootControl: [{ id: Ore, type: 4 }],
  });
  // Just the meadow's file has objects. Any other path gives a map without layers, so nothing can
  // be found there.
  readMapsBy((path) => ({ layers: path === "8/meadow.json" ? [objectLayer("objects", things)] : [] }));
  player = newPlayer();
  return remove;
});

test("what lies on a map is found once, paid for with keys of the run, and told again after an abandoned run", () => {
  // What loot 5 gives: its one entry leads to group 50, which holds 30 Money.
  const gold = { items: [{ cid: Money, count: 30 }], itemsTemp: [] };
  call("enterStoryInstance", Easy, Meadow, 1);
  // Refused for want of a key. The next call picks up a single one, which the first opening at
  // object 9 spends; asking there again is free, while object 8 would need a second key.
  expect(call("openAltar", 3, [1, 9])).toBe(false);
  call("pickupTemp", { cid: Key, count: 1 }, []);
  // Its steps ask again for the same altar, another one for another key.
  expect([call("openAltar", 3, [1, 9]), call("openAltar", 3, [1, 9]), call("openAltar", 3, [1, 8])]).toEqual([
    true,
    true,
    false,
  ]);
  expect(call("rewardBoxFirstDrop", 1, 4, [1, 7])).toEqual(gold);
  // A trigger's loot falls once, and asking again gives null, not a refusal.
  expect([call("mapTriggerLoot", 6, 2), call("mapTriggerLoot", 6, 2)]).toEqual([gold, null]);
  // The second round tries to take the same two things again. The record below still has 1 Ore and
  // 5 Diamond.
  for (let i = 0; i < 2; i++) {
    call("pickupSpecial", Ore, 5);
    call("pickupTemp", { cid: Diamond, count: 5 }, [1, 6]);
  }
  // Empty because the run is still on: finds are told in the city.
  expect(call("tempGachaResults")).toEqual([]);

  call("enterStoryInstance", Easy, City, 101);
  // 30 from the chest and 30 from the trigger. The city adds nothing to them, it just shows what
  // the run has brought.
  expect(player.item.getItemNum(Money)).toBe(60);
  const [{ gachaResults }] = call("tempGachaResults");
  expect(gachaResults.items).toEqual([
    { cid: Money, count: 60 },
    { cid: Ore, count: 1 },
    { cid: Diamond, count: 5 },
  ]);
  // The record is gone after one reading, and the Money was not paid a second time.
  expect([player.item.getItemNum(Money), call("tempGachaResults")]).toEqual([60, []]);
});

// Each row breaks one tie between a find and its place. Object 6 holds 5 Diamond, object 5 holds
// Ore, row 3 isn't in the run, object 9 is altar 3, object 8 is no chest, and group 31 isn't among
// the stage's groups 30 and 32.
test.each<[what: string, ...call: [method: string, ...args: unknown[]]]>([
  ["more coins than lie there", "pickupTemp", { cid: Diamond, count: 6 }, [1, 6]],
  ["coins where none lie", "pickupTemp", { cid: Diamond, count: 5 }, [1, 5]],
  ["coins on another stage's map", "pickupTemp", { cid: Diamond, count: 5 }, [3, 6]],
  ["another thing than lies there", "pickupSpecial", Ore, 6],
  ["an altar in the place of another", "openAltar", 4, [1, 9]],
  ["loot of an altar that nothing opens", "loot", 6],
  ["loot of an altar that has none", "loot", 0],
  ["a chest that stands nowhere", "rewardBoxFirstDrop", 1, 4, [1, 8]],
  ["a foe of another stage", "monsterDie", Wolf, 31],
])("a run has only what its maps have, not %s", (_, method, ...args) => {
  call("enterStoryInstance", Easy, Meadow, 1);
  expect(() => call(method, ...args)).toThrow(/invalid/);
  // A refused call must not spoil the run: a proper kill still pays its 30.
  expect(call("monsterDie", Wolf, 30).items).toEqual([{ cid: Money, count: 30 }]);
});

test("a group of foes doesn't come for ever, and a boss comes once", () => {
  call("enterStoryInstance", Easy, Meadow, 1);
  call("monsterDie", Bear, 32);
  expect(() => call("monsterDie", Bear, 32)).toThrow("invalid_pos");
  let fallen = 0;
  expect(() => {
    // The bound of 1000 is there to end the test. Without a limit on the group the loop would run
    // out, nothing would be thrown and the expectation would fail.
    for (; fallen < 1000; fallen++) call("monsterDie", Wolf, 30);
  }).toThrow("invalid_pos");
  expect(fallen).toBeGreaterThan(20);
});

// The boss drops a key in every try, while Money is held against what earlier lost tries have
// paid.
test("whoever tries a lost stage again for nothing finds only what he hasn't had, and its keys", () => {
  const found = (foes: number) => {
    call("enterStoryInstance", Easy, Meadow, 1);
    expect(call("monsterDie", Bear, 32).itemsTemp).toEqual([{ cid: Key, count: 1 }]);
    // Money is read after the boss has fallen, so the difference covers the wolves alone.
    const had = player.item.items[Money] ?? 0;
    for (let i = 0; i < foes; i++) call("monsterDie", Wolf, 30);
    return (player.item.items[Money] ?? 0) - had;
  };
  const lose = () => call("fightLose", Easy, Meadow);
  // The first try pays 2 × 30. In the second, one wolf is worth 30, which the player has had. In
  // the third, three are worth 90, of which 60 are had, leaving 30.
  expect([found(2), lose(), found(1), lose(), found(3)]).toEqual([60, undefined, 0, undefined, 30]);
  // Winning ends the row of tries, so the next run pays in full again.
  call("fight", Easy, Meadow, 1, [], 0, []);
  expect(found(2)).toBe(60);
});

test("a hunt for coins pays no more than lies there, and twice a day, won or lost", () => {
  const earned = (star: number, coins: number) => {
    call("enterStoryInstance", Easy, Hunt, 1);
    call("fight", Easy, Hunt, star, [], coins, []);
    return player.item.items[Money];
  };
  player.item.items[Money] = 0;
  // The hunt's subType "2:500" caps the pay at 500: 400 is paid whole, 9000 is cut to 500, which
  // makes 900.
  expect([earned(0, 400), earned(1, 9000)]).toEqual([400, 900]);
  // Both the lost and the won hunt have used one of the day's 2 times.
  expect(() => earned(0, 400)).toThrow("times_max");
});

test("an altar is used up by its loot, and a chest opens once", () => {
  call("enterStoryInstance", Easy, Meadow, 1);
  const used = () => player.storyInstance.instanceAltar[1]?.[10];
  call("openAltar", 4, [1, 10]);
  // Opening alone doesn't use up altar 4. The mark comes when its loot 5 is taken, after which the
  // same loot is refused.
  expect(used()).toBeUndefined();
  call("loot", 5);
  expect(used()).toBe(1);
  expect(() => call("loot", 5)).toThrow("invalid_cfg");
  call("rewardBoxFirstDrop", 1, 4, [1, 7]);
  expect(() => call("rewardBoxFirstDrop", 1, 4, [1, 7])).toThrow("invalid_cfg");
});

test("an entry is paid for until it is won, and a run allows so many revivals", () => {
  player.item.items[Money] = 100;
  const paid = (...ends: [method: string, ...args: unknown[]][]) =>
    ends.map(([method, ...args]) => {
      call("enterStoryInstance", Easy, Hills, 1);
      call(method, Easy, Hills, ...args);
      return player.item.getItemNum(Money);
    });
  const won: [string, ...unknown[]] = ["fight", 1, [], 0, []];
  // The price is 6. The first entry pays it, the two after a loss are free, and the entry
  // following the win pays again: 94, 94, 94, 88.
  expect(paid(["fightLose"], ["fightLose"], won, won)).toEqual([94, 94, 94, 88]);
  expect(() => call("fight", 0, 0, 1, [], 0, [])).toThrow("not_in_chapter");

  call("enterStoryInstance", Easy, Hills, 1);
  // Two revivals are allowed in a run and 9 are free, so the run's limit is met before any price.
  for (let i = 0; i < 2; i++) call("resurrection");
  expect(() => call("resurrection")).toThrow("one_times_max");
});

test("who begins the opening anew finds every box closed and none counted", () => {
  call("enterStoryInstance", Easy, Meadow, 1);
  const open = () => call("rewardBoxFirstDrop", 1, 4, [1, 7]);
  open();
  findMethod("Player.clearPlayerDate")!({ player } as never, []);
  call("enterStoryInstance", Easy, Meadow, 1);
  open();
  // Both openings are paid, yet 30 and a count of 1 remain, as starting anew wipes the first run's
  // Money and count.
  expect([player.storyInstance.treasureCount, player.item.getItemNum(Money)]).toEqual([{ 1: 1 }, 30]);
  // A star on this stage marks the opening as over, and from then on the player can't be cleared.
  player.storyInstance.star[99901] = 1;
  expect(() => findMethod("Player.clearPlayerDate")!({ player } as never, [])).toThrow("opening_over");
});

test("a chest opened in a free try gives what it holds, once, whatever the lost try has brought", () => {
  player.storyInstance.star[99901] = 1;
  const tries = ["monsterDie", "open", "open"].map((deed) => {
    call("enterStoryInstance", Easy, Meadow, 1);
    if (deed === "open") call("rewardBoxFirstDrop", 1, 4, [1, 7]);
    else call(deed, Wolf, 30);
    call("fightLose", Easy, Meadow);
    return player.item.getItemNum(Money);
  });
  // The wolf brings 30 in the first try. The chest then pays its own 30 though the wolf's were had
  // before, and the third try opens it again for nothing.
  expect(tries).toEqual([30, 60, 60]);
});
