import { afterEach, beforeEach, expect, test, vi } from "vitest";
import { E } from "../../common/E.ts";
import { Evt } from "../../common/Evt.ts";
import { GG } from "../../common/GameGlobal.ts";
import { EquipIdentify } from "../../model/equip/EquipIdentify.ts";
import { CurrencyType } from "../../model/item/CurrencyType.ts";
import { ItemType } from "../../model/item/ItemType.ts";
import { ItemUseType } from "../../model/item/ItemUseType.ts";
import type { Player } from "../../model/player/Player.ts";
import { Helmet, heroTables, newPlayer, Ore, Sword } from "../../model/testing/heroTables.ts";
import { installTables } from "../../model/testing/tables.ts";
import { MailState, MailType } from "../../net/answers.ts";
import { NetMgr } from "../../net/NetMgr.ts";
import { redNamed } from "./RedEm.ts";
import { RedHitsMgr } from "./RedHitsMgr.ts";
import { RedRefreshMgr } from "./RedRefreshMgr.ts";
import { redSources } from "./redSources.ts";

const Food = 600;
const IDENTIFY = 48;
const DAILY_MAPS = 51;

let player: Player;
const getInfo = vi.fn();
/**
 * Goes the way a screen would, by event, so the answer comes from RedHitsMgr and includes what a
 * dot has from those below it.
 */
const isOn = (name: string) => E.get(Evt.UI_RED_GET_STATE, undefined, [redNamed(name)]);

beforeEach(() => {
  const remove = installTables({
    ...heroTables,
    item: [
      ...heroTables.item,
      { id: Food, type: ItemType.Material, stack: 99, useType: ItemUseType.PetFood, useParam: 10 },
    ],
    equipCompose: [{ id: Sword }, { id: Helmet }],
    petLevel: [{ id: 1, exp: 100 }],
    vipLevel: [{ id: 0, dailyStageTimes: [0, 0, 2] }],
    functionOpen: [{ id: DAILY_MAPS }],
  });
  player = newPlayer();
  // The rules reach the player through NetMgr, so this is enough to put the new one in their
  // hands.
  NetMgr.inst._client = { getPlayer: () => player } as never;
  vi.spyOn(NetMgr.inst, "rpc", "get").mockReturnValue({ mail: { getInfo } } as never);
  // email() calls catch on the result, so even tests without mail need a promise here. The first
  // use of RedRefreshMgr.inst asks for the mail by itself.
  getInfo.mockResolvedValue([]);
  // Reading the getter builds the tree and subscribes it to the events. Without it the rules would
  // send states that nobody keeps.
  void RedHitsMgr.ins;
  return () => {
    remove();
    NetMgr.inst._client = undefined;
    // redSources is one shared object, so a source left here would still answer in the next test.
    for (const key of Object.keys(redSources)) delete redSources[key as keyof typeof redSources];
  };
});
afterEach(() => GG.reset());

test("a hero's dots light up the way to the main screen, and go out when nothing is left to do", () => {
  player.item.items[CurrencyType.HeroExp] = 50;
  RedRefreshMgr.inst.heroLvUp();
  expect(["hero_lvUp1", "hero_rank1", "hero_bag1"].map(isOn)).toEqual([true, false, true]);
  // bag() ends in bag_hero(), which carries the state of hero_bag1 over to hero_hero1 and so to
  // main_hero.
  RedRefreshMgr.inst.bag();
  expect(["hero_hero1", "main_hero"].map(isOn)).toEqual([true, true]);

  player.hero.main.level = 2;
  player.item.items[CurrencyType.HeroExp] = 0;
  RedRefreshMgr.inst.heroLvUp();
  expect(["hero_lvUp1", "hero_rank1"].map(isOn)).toEqual([false, true]);
});

test("gear that can grow, and gear in the bag that is better than what the hero wears", () => {
  redSources.equipment = () => player.item.getItemsWithCid(Sword);
  player.item.create(Ore, 2);
  RedRefreshMgr.inst.bag();
  expect(["hero_equip_pos_1_13", "hero_bag1_equip"].map(isOn)).toEqual([true, false]);
  player.item.bagDict.clear();
  // With an empty slot there is nothing to grow, so the first dot goes out, while the sword in the
  // bag now beats wearing nothing.
  player.hero.main.equip.getSlot(13).equip = null;
  player.item.create(Sword, 1);
  RedRefreshMgr.inst.bag();
  expect(["hero_equip_pos_1_13", "hero_bag1_equip"].map(isOn)).toEqual([false, true]);
});

test("what can be composed is listed for its place", () => {
  // Place 0 is the head. Place 9 is past the end of the list and falls back to EquipPos.None,
  // which finds nothing.
  expect([0, 1, 9].map((place) => RedRefreshMgr.inst.getEquipCids(place))).toEqual([[Helmet], [], []]);
});

test("better gear that must be identified first counts once the player can do that", () => {
  redSources.equipment = () => player.item.getItemsWithCid(Sword);
  player.hero.main.equip.getSlot(13).equip = null;
  const equip = player.item.create(Sword, 1).equip!;
  equip.identify = EquipIdentify.HaveNot;
  const canPay = vi.spyOn(equip, "checkCanMakeEntrys").mockReturnValue([true, ""]);
  const isShown = () => {
    RedRefreshMgr.inst.bag();
    return isOn("hero_bag1_equip");
  };
  expect(isShown()).toBe(false);
  player.functionOpen.open[IDENTIFY] = true;
  expect(isShown()).toBe(true);
  canPay.mockReturnValue([false, "cost_not_enough"]);
  expect(isShown()).toBe(false);
});

test.each([
  ["no pet", 0, 11, false],
  ["just enough food", 1, 10, false],
  ["more than enough", 1, 11, true],
])("pet food: %s", (_, usePet, food, on) => {
  // One food is worth 10 and the pet needs 100: ten give exactly 100, which is not more than
  // needed, and eleven give 110.
  player.pet.pets[1] = { levelUpNeedExp: () => 100 } as never;
  player.pet.usePet = usePet;
  redSources.bag = () => [player.item.create(Food, food)];
  RedRefreshMgr.inst.pet();
  expect(isOn("main_pets")).toBe(on);
});

test("mail, while a letter waits", async () => {
  const read = { type: MailType.None, state: MailState.Opened };
  const parcel = { type: MailType.Gitf, state: MailState.Opened };
  for (const [mails, on] of [
    [[read, parcel], true],
    [[read], false],
  ]) {
    getInfo.mockResolvedValue(mails);
    await RedRefreshMgr.inst.email();
    expect(isOn("main_email")).toBe(on);
  }
});

test("daily maps count the kinds that are open and not played yet", () => {
  GG.DailyLevelMapArr = [3, 4];
  player.functionOpen.open[DAILY_MAPS] = true;
  redSources.dailyMaps = (kind) => (kind === 3 ? [{ prevID: 7, subType: "3:1" }] : []);
  RedRefreshMgr.inst.dailyMap();
  expect(isOn("main_dailyLeveMap")).toBe(false);
  // A star on map 7 opens kind 3, whose entry in dailyStageTimes allows 2 plays. Kind 4 has no
  // maps and adds nothing.
  player.storyInstance.star[7] = 1;
  RedRefreshMgr.inst.dailyMap();
  expect(isOn("main_dailyLeveMap")).toBe(true);
  // Two plays used against two allowed leave none, so the dot goes out.
  player.dayReset.setDictValue(10, 3, 2);
  RedRefreshMgr.inst.dailyMap();
  expect(isOn("main_dailyLeveMap")).toBe(false);
});
