import { beforeEach, expect, test } from "vitest";
import { ChapterPlayType } from "../../src/common/names/Rezirevaro.ts";
import { CurrencyType } from "../../src/model/item/CurrencyType.ts";
import { ItemType } from "../../src/model/item/ItemType.ts";
import type { Player } from "../../src/model/player/Player.ts";
import { heroTables, newPlayer, Ore } from "../../src/model/testing/heroTables.ts";
import { installTables } from "../../src/model/testing/tables.ts";
import { findMethod } from "./services.ts";

const { Money, Diamond } = CurrencyType;
const [City, Meadow] = [101, 1];
const Key = 700;
const Easy = 0;

let player: Player;

const call = (method: string, ...args: unknown[]): any =>
  findMethod(`StoryInstance.${method}`)!({ player } as never, args);

beforeEach(() => {
  const remove = installTables({
    ...heroTables,
    item: [...heroTables.item, { id: Key, type: ItemType.Temp }, { id: Diamond, stack: 0 }],
    storyInstanceEasyChapter: [{ id: City, storyType: ChapterPlayType.MainCity }, { id: Meadow }],
    loot: [{ id: 5, entry: [{ group: 50, prob: 10000 }] }],
    lootGroup: [{ id: 1, group: 50, cid: Money, paramB: 30 }],
    altar: [{ id: 3, interactorItemId: Key, interactorItemNum: 1, once: true }],
    mapItemBox: [{ id: 4, lootId: 5 }],
    trigger: [{ id: 6, createLoot: ["2:5"] }],
    lootControl: [{ id: Ore, type: 4 }],
  });
  player = newPlayer();
  return remove;
});

test("what lies on a map is found once, paid for with keys of the run, and told again after an abandoned run", () => {
  const gold = { items: [{ cid: Money, count: 30 }], itemsTemp: [] };
  call("enterStoryInstance", Easy, Meadow, 1);
  expect(call("openAltar", 3, [1, 9])).toBe(false);
  call("pickupTemp", { cid: Key, count: 1 }, []);
  // Its steps ask again for the same altar, another one for another key.
  expect([call("openAltar", 3, [1, 9]), call("openAltar", 3, [1, 9]), call("openAltar", 3, [1, 8])]).toEqual([
    true,
    true,
    false,
  ]);
  expect(call("rewardBoxFirstDrop", 1, 4, [1, 7])).toEqual(gold);
  expect([call("mapTriggerLoot", 6, 2), call("mapTriggerLoot", 6, 2)]).toEqual([gold, null]);
  for (let i = 0; i < 2; i++) {
    call("pickupSpecial", Ore, 77);
    call("pickupTemp", { cid: Diamond, count: 5 }, [1, 6]);
  }
  expect(call("tempGachaResults")).toEqual([]);

  call("enterStoryInstance", Easy, City, 101);
  expect(player.item.getItemNum(Money)).toBe(60);
  const [{ gachaResults }] = call("tempGachaResults");
  expect(gachaResults.items).toEqual([
    { cid: Money, count: 60 },
    { cid: Ore, count: 1 },
    { cid: Diamond, count: 5 },
  ]);
  expect([player.item.getItemNum(Money), call("tempGachaResults")]).toEqual([60, []]);
});

test("who begins the opening anew finds every box closed and none counted", () => {
  call("enterStoryInstance", Easy, Meadow, 1);
  const open = () => call("rewardBoxFirstDrop", 1, 4, [1, 7]);
  open();
  findMethod("Player.clearPlayerDate")!({ player } as never, []);
  call("enterStoryInstance", Easy, Meadow, 1);
  open();
  expect(player.storyInstance.treasureCount).toEqual({ 1: 1 });
});
