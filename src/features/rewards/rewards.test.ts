/*
 * Tests the way of a reward from payload or table to the panel, on small tables that are installed
 * before each test. The first three tests call the conversion and sorting functions directly. The
 * last one opens the real panel, taps its button and moves the clock by hand, to check the queue,
 * the guard against fast taps and the moment of the follow-up event.
 */
import { beforeAll, beforeEach, expect, onTestFinished, test, vi } from "vitest";
import { E } from "../../common/E.ts";
import { GG } from "../../common/GameGlobal.ts";
import { Gacha } from "../../common/names/Gacha.ts";
import { UI } from "../../common/names/UI.ts";
import { RV } from "../../common/RV.ts";
import { clock } from "../../engine/Clock.ts";
import { stage } from "../../engine/Stage.ts";
import { loadScenePack } from "../../engine/scene/scenePack.ts";
import "../../engine/controls/kinds.ts";
import "../../start/sceneScripts.ts";
import { DB } from "../../config/DB.ts";
import { DBC } from "../../config/DBC.ts";
import { CurrencyType } from "../../model/item/CurrencyType.ts";
import { ItemType } from "../../model/item/ItemType.ts";
import { LootGroupType } from "../../model/item/LootGroupType.ts";
import { installTables } from "../../model/testing/tables.ts";
import { RedRefreshMgr } from "../../ui/red/RedRefreshMgr.ts";
import { UiCtrl } from "../../ui/UiCtrl.ts";
import { GainRewardCtrl } from "./GainRewardCtrl.ts";
import { getRewardByGachaResult, getRewardDataByConfig, getRewardDataByGacha } from "./gains.ts";
import { coinsAsGold, sortForPanel } from "./panelOrder.ts";

const { Money, Diamond, HeroExp } = CurrencyType;
const { Em } = UI.Icon;
const Ore = 500;
const Sword = 130;
const [Copper, Gold] = [10536, 10538];

const entry = (cid: number, num = 1) => ({ type: Em.Item, cid, num });
/**
 * Leaves id and amount alone, so the comparisons don't depend on the other fields of an entry.
 */
const short = (entries: readonly { cid: number; num: number }[] | undefined) =>
  entries?.map(({ cid, num }) => [cid, num]);

beforeAll(() => loadScenePack());
beforeEach(() => {
  // `coinsAsGold` reads the setting at each call, so replacing it here is enough.
  GG.Setting = { ...GG.Setting, REWARD_PANEL_REMOVE_SPECIAL_ITEM_IDS: [Copper, Gold] };
  // In loot 1, groups 1 and 3 are certain, group 2 has a chance, and group 4 gives one of two
  // things. Loot 2 has nothing certain.
  return installTables({
    item: [
      ...[Money, Diamond, HeroExp].map((id) => ({ id, type: ItemType.Currency })),
      { id: Ore, type: ItemType.Material, quality: 2 },
      { id: 501, type: ItemType.Material, quality: 5 },
      { id: Sword, type: ItemType.Equip, quality: 1 },
      { id: Copper, type: ItemType.Material, useParam: 5 },
      { id: Gold, type: ItemType.Material, useParam: 1000 },
    ],
    loot: [
      {
        id: 1,
        entry: [
          { group: 1, prob: 10000 },
          { group: 2, prob: 5000 },
          { group: 3, prob: 10000 },
          { group: 4, prob: 10000 },
        ],
      },
      { id: 2, entry: [{ group: 2, prob: 5000 }] },
    ],
    lootGroup: [
      { id: 1, group: 1, cid: Money, paramB: 100 },
      { id: 2, group: 2, cid: Ore, paramB: 1 },
      { id: 3, group: 3, cid: Money, paramB: 50 },
      // One of these two comes, and nobody knows which.
      ...[Ore, Sword].map((cid) => ({ id: cid, group: 4, cid, paramB: 1, type: LootGroupType.One })),
    ],
  });
});

test("what the server gives comes in its order, currencies added up, and everybody hears of it", () => {
  const heard: string[] = [];
  const events = [
    Gacha.Evt.GACHA_GAIN_ITEM,
    Gacha.Evt.GACHA_GAIN_ITEM_CURRENCY_HEROEXP,
    UI.Evt.MAIN_PLAYER_INFO_UPDATE,
  ];
  for (const event of events) E.on(event, heard, () => heard.push(event));
  // Money stands here twice, to be merged, and 404 is in no table, to be dropped.
  const specs = [
    [Money, 100],
    [Diamond, 5],
    [404, 1],
    [Money, 50],
    [HeroExp, 1],
  ].map(([cid, count]) => ({ cid, count }));
  // 100 and 50 become 150 in the place where money first stood.
  expect(short(getRewardByGachaResult({ items: specs }))).toEqual([
    [Money, 150],
    [Diamond, 5],
    [HeroExp, 1],
  ]);
  // Without merging, the five specs lose just the unknown one.
  expect(short(getRewardByGachaResult({ items: specs }, false))).toHaveLength(4);
  // The call without merging has announced its gain as well, so the first three events are
  // compared.
  expect(heard.slice(0, 3)).toEqual(events);
  // The sum is built in a copy; the payload keeps its own amount.
  expect(specs[0].count).toBe(100);
});

test("a preview shows what is certain, a table's row what it names up to the first gap", () => {
  // Groups 1 and 3 give 100 and 50 money. Ore and sword don't appear, since neither is sure to
  // come.
  expect(short(getRewardDataByGacha(1))).toEqual([[Money, 150]]);
  // Loot 2 has a chance at best and loot 9 doesn't exist; both give undefined and not an empty
  // list.
  expect([getRewardDataByGacha(2), getRewardDataByGacha(9)]).toEqual([undefined, undefined]);
  // The 0 in the second type column ends the reading, so the money in the third isn't reached.
  const row = { costType1: Ore, costNum1: 3, costType2: 0, costType3: Money, costNum3: 1 };
  expect(short(getRewardDataByConfig(row, "cost"))).toEqual([[Ore, 3]]);
});

test("old coins are shown as gold, and the best stands first whatever the order", () => {
  // 3 times 5 plus 1000 is 1015. No money was there to add it to, so it goes to the end.
  expect(short(coinsAsGold([entry(Copper, 3), entry(Ore), entry(Gold)]))).toEqual([
    [Ore, 1],
    [Money, 1015],
  ]);
  expect(short(coinsAsGold([entry(Money, 100), entry(Gold)]))).toEqual([[Money, 1100]]);
  const things = [Ore, Money, Diamond, Sword, 501].map((cid) => entry(cid));
  // Both materials share the lowest id 500 of their type, and quality 5 puts 501 before the ore.
  const order = [Diamond, Sword, Money, 501, Ore];
  expect(sortForPanel(things).map(({ cid }) => cid)).toEqual(order);
  // `reverse` turns the array itself around, so the same things now come in the opposite order.
  expect(sortForPanel(things.reverse()).map(({ cid }) => cid)).toEqual(order);
});

test("each reward is seen: fast taps close nothing, and a second one waits for the first", async () => {
  Object.assign(RV, { UI: UiCtrl });
  const { ItemJson } = DB;
  // `DB` is shared, so the old table is put back when the test ends, even if it fails.
  onTestFinished(() => void Object.assign(DB, { ItemJson }));
  Object.assign(DB, { ItemJson: DBC.item });
  // Closing the panel refreshes the red dots, which this test has no use for. `inst` is replaced
  // as a getter.
  vi.spyOn(RedRefreshMgr, "inst", "get").mockReturnValue({ init() {} } as never);
  const told = vi.fn();
  E.on("told", told, told);
  const panel = UiCtrl.load(GainRewardCtrl);
  panel.parent = stage;
  GainRewardCtrl.show({ entries: [entry(Ore)], followUp: "told", argument: 7 });
  GainRewardCtrl.show({ entries: [entry(Sword), entry(Money)] });
  // Looks the view up at each tap, because it doesn't exist before loading and is gone after
  // closing.
  const tap = () => panel.view!.btn_sure.emit("click" as never);
  const shown = () => panel.view?.list_reward.length;

  await vi.waitUntil(shown);
  // No time has passed since the reward appeared, so this tap must be ignored.
  tap();
  expect(shown()).toBe(1);
  clock.run(600);
  tap();
  // The tap before has brought the second reward and started its time anew, so this one comes too
  // early.
  tap();
  // The list now has the two entries of the second reward. The follow-up of the first is still
  // held back, as the panel hasn't closed.
  expect([shown(), told.mock.calls]).toEqual([2, []]);
  clock.run(600);
  tap();
  // The view is gone, and the follow-up has come once with its argument.
  expect([shown(), told.mock.calls]).toEqual([undefined, [[7]]]);
});
