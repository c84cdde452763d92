import { beforeEach, expect, test, vi } from "vitest";
import { E } from "../../../common/E.ts";
import { Evt } from "../../../common/Evt.ts";
import { GG } from "../../../common/GameGlobal.ts";
import { EquipIdentify } from "../../../model/equip/EquipIdentify.ts";
import { EquipPos } from "../../../model/equip/EquipPos.ts";
import { CurrencyType } from "../../../model/item/CurrencyType.ts";
import { ItemType } from "../../../model/item/ItemType.ts";
import { ItemUseType } from "../../../model/item/ItemUseType.ts";
import type { Player } from "../../../model/player/Player.ts";
import { Helmet, heroTables, newPlayer, Ore, Sword } from "../../../model/testing/heroTables.ts";
import { installTables } from "../../../model/testing/tables.ts";
import { now } from "../../../model/util/TimeUtil.ts";
import { NetMgr } from "../../../net/NetMgr.ts";
import { GainRewardCtrl } from "../../rewards/GainRewardCtrl.ts";
import { EquipMgr } from "../equip/EquipMgr.ts";
import { BagMgr, SelectItemType } from "./BagMgr.ts";
import { QuickUseMgr } from "./QuickUseMgr.ts";
import { useItems } from "./useItems.ts";

const [Box, Bottle, Tea] = [600, 601, 602];
const material = { type: ItemType.Material, stack: 999 };

let player: Player;
/**
 * Shared by all tests, hence the reset in `beforeEach`: calls and queued answers would otherwise
 * carry over into the next one.
 */
const useItem = vi.fn();

beforeEach(() => {
  const remove = installTables({
    ...heroTables,
    item: [
      ...heroTables.item,
      { id: Box, ...material, useType: ItemUseType.BoxSelectOne, useParam: 1, quality: 3 },
      { id: Bottle, ...material, useType: ItemUseType.Exp, useParam: 500 },
      { id: Tea, ...material, useType: ItemUseType.VIPExp, useParam: 30 },
    ],
    equipCompose: [{ id: Helmet, prevEquip: Sword, cost: [{ cid: Ore, count: 2 }] }],
    itemBox: [{ id: 1, lootIds: [1], lootShows: ["500;0;0;5", "broken", "11;0;0;100"] }],
  });
  player = newPlayer();
  // The arrow function reads `player` when it is called, so it gives the current test's player.
  NetMgr.inst._client = { getPlayer: () => player } as never;
  vi.spyOn(NetMgr.inst, "rpc", "get").mockReturnValue({ item: { useItem } } as never);
  useItem.mockReset();
  return () => {
    remove();
    NetMgr.inst._client = undefined;
  };
});

test("the bag shows the best first and what has expired last, each thing under one tab", () => {
  const [old, ore, box] = [Box, Ore, Box].map((cid) => player.item.create(cid, 1));
  // The same kind as the box expected first, so only the expiry can push it behind the ore.
  old.expiredTime = now() - 1;
  expect(BagMgr.ins.getBagSortList().map(({ uid }) => uid)).toEqual([box.uid, ore.uid, old.uid]);
  const hero = player.hero.getHero(1)!;
  const tab = (type: SelectItemType) => BagMgr.ins.solveListByType(hero, type).map(({ cid }) => cid);
  // Expiry changes the order but not the tab: both boxes are still listed under `Item`.
  expect([tab(SelectItemType.Item), tab(SelectItemType.Materials)]).toEqual([[Box, Box], [Ore]]);
});

test("a text that can't be read doesn't shift what stands behind it in a box", () => {
  // The box holds three texts and the middle one is unreadable. The last keeps index 2 instead of
  // moving up to 1, because the index is what a player's choice is passed on by.
  expect(BagMgr.ins.getBoxShowSpecs(1).map(({ cid, index }) => [cid, index])).toEqual([
    [500, 0],
    [11, 2],
  ]);
});

test("three pieces and their price make a better one", () => {
  // One helmet takes three swords and two ores. With six swords and three ores, a second fails for
  // want of a fourth ore. Six ores allow two helmets, and would do for a third, but that needs
  // nine swords.
  for (let i = 0; i < 6; i++) player.item.create(Sword, 1);
  player.item.create(Ore, 3);
  const canMake = () => [1, 2, 3].map((num) => EquipMgr.canSynthesis(num, Helmet));
  expect(canMake()).toEqual([true, false, false]);
  player.item.create(Ore, 3);
  expect(canMake()).toEqual([true, true, false]);
});

test("what would help is offered: a free slot before a worse piece, never the unidentified or the declined", () => {
  const hero = player.hero.getHero(1)!;
  const [sword, ore] = [player.item.create(Sword, 1), player.item.create(Ore, 1)];
  const [box, tea] = [player.item.create(Box, 1), player.item.create(Tea, 2)];
  // Makes sure that ore and tea are in the bag, so their absence from the offers below is the work
  // of the filter.
  expect([ore.num, tea.num]).toEqual([1, 2]);
  const offers = (declined: number[] = []) => QuickUseMgr.ins.getQuickUseItems(declined);
  // Makes the sword better than the weapon that the hero wears, so it is offered as a replacement.
  sword.equip!.baseAtt = [99];
  expect(offers()).toEqual([{ item: sword, replaceHeroUid: 1 }, { item: box }]);
  // With the slot emptied the same sword fills it instead, and the declined box drops out.
  hero.equip.getSlot(EquipPos.Weapon, true).equip = null;
  expect(offers([Box])).toEqual([{ item: sword, putOnHeroUid: 1 }]);
  // An unidentified piece is turned down before any hero's slot is looked at.
  sword.equip!.identify = EquipIdentify.HaveNot;
  expect(offers([Box])).toEqual([]);
});

test("a use spread over stacks asks one after the other and shows everything at once; a refusal is told", async () => {
  GG.Setting = { ...GG.Setting, REWARD_PANEL_REMOVE_SPECIAL_ITEM_IDS: [] };
  const shown = vi.spyOn(GainRewardCtrl, "show").mockReturnValue();
  const tips = vi.fn();
  // The mock serves both as the listener's owner and as the listener.
  E.on(Evt.TIP_NOTICE, tips, tips);
  const stacks = [999, 999].map((num) => player.item.create(Bottle, num));
  const reward = (count: number) => ({ items: [{ cid: CurrencyType.HeroExp, count }], itemsTemp: [] });
  useItem.mockResolvedValueOnce(reward(10)).mockResolvedValueOnce(reward(5));
  // 1500 units empty the first stack of 999 and take 501 from the second. The two rewards, 10 and
  // 5, appear as a single entry of 15.
  expect(await useItems(stacks, 1500, 0)).toBe(true);
  expect(useItem.mock.calls.map(([uid, num]) => [uid, num])).toEqual([
    [stacks[0].uid, 999],
    [stacks[1].uid, 501],
  ]);
  expect(shown.mock.calls).toMatchObject([[{ entries: [{ cid: CurrencyType.HeroExp, num: 15 }] }]]);

  useItem.mockRejectedValueOnce("exp_full");
  // The panel's count stays at 1 from the use before, so the refused one showed a tip and no
  // reward.
  expect([await useItems(stacks, 1, 0), shown.mock.calls.length, tips.mock.calls.length]).toEqual([false, 1, 1]);
});
