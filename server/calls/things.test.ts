import { beforeEach, expect, test } from "vitest";
import { Artifacts } from "../../src/model/artifacts/Artifacts.ts";
import { HeroSexEnum } from "../../src/model/hero/HeroSexEnum.ts";
import { CurrencyType } from "../../src/model/item/CurrencyType.ts";
import { ItemUseType } from "../../src/model/item/ItemUseType.ts";
import type { Player } from "../../src/model/player/Player.ts";
import { heroTables, newPlayer, Ore, Sword } from "../../src/model/testing/heroTables.ts";
import { installTables } from "../../src/model/testing/tables.ts";
import { buildFirstCabins } from "../rules/firstCabins.ts";
import { findMethod } from "./services.ts";

const { Money, Smelt, HeroExp } = CurrencyType;
const Ruby = 600;
const Potion = 601;
const Relic = 1001;

let player: Player;

const call = (method: string, ...args: unknown[]): any =>
  findMethod(method)!({ player, push: () => {} } as never, args);

beforeEach(() => {
  const remove = installTables({
    ...heroTables,
    item: [
      ...heroTables.item,
      { id: Smelt, stack: 0 },
      { id: Ruby, stack: 9 },
      { id: Potion, stack: 99, useType: ItemUseType.Exp, useParam: 50 },
    ],
    homeEnergyLevel: [{ id: 1, expMax: 120 }],
    artifacts: [{ id: Relic, maxStar: 2, maxLevelup: 5 }],
  });
  player = newPlayer();
  return remove;
});

test.each([
  ["Equip.decompose", [0], Smelt],
  ["Item.sell", [], Money],
])("%s gives the gems back", (method, before, currency) => {
  const sword = player.item.create(Sword, 1);
  sword.equip!.gemstone = { 1: Ruby, 2: -1 };
  const { items } = call(method, ...before, [sword.uid]);
  expect(items).toEqual([{ cid: Ruby, count: 1 }]);
  expect([player.item.getItemNum(Ruby), player.item.getItemNum(currency)]).toEqual([1, 0]);
});

test("only equipment can be decomposed", () => {
  const { uid } = player.item.create(Ore, 1);
  expect(() => call("Equip.decompose", 0, [uid])).toThrow("invalid_equip_type");
});

test("no potion is drunk for nothing", () => {
  buildFirstCabins(player);
  const { uid } = player.item.create(Potion, 9);
  expect(() => call("Item.useItem", uid, 4, 50)).toThrow("exp_full");
  call("Item.useItem", uid, 3, 50);
  expect(player.item.getItemNum(HeroExp)).toBe(120);
  expect(() => call("Item.useItem", uid, 1, 50)).toThrow("exp_full");
});

test("artifacts move between bag and warehouse, and leave what was spent on them", () => {
  const { artifacts, item } = player;
  artifacts.bagDict.set(1, Object.assign(new Artifacts(), { uid: 1, consume: { [Ore]: 7 } }));
  call("Artifacts.warehouse", [1], true);
  expect([artifacts.bagDict.size, artifacts.warehouseDict.size]).toEqual([0, 1]);
  expect(() => call("Artifacts.decompose", [1])).toThrow("invalid_artifacts");
  call("Artifacts.warehouse", [1], false);
  call("Artifacts.decompose", [1]);
  expect([artifacts.bagDict.size, artifacts.warehouseDict.size, item.getItemNum(Ore)]).toEqual([0, 0, 7]);
});

test("developers get what they type, if it can exist", () => {
  const type = (command: string) => findMethod("Player.execGMCmd")!({ player, isDeveloper: true } as never, [command]);
  type("item 11 500");
  type("artifacts 1001 1 3");
  expect(player.item.getItemNum(Money)).toBe(500);
  expect(player.artifacts.get(1)).toMatchObject({ cid: 1001, star: 1, level: 3 });
  for (const command of [
    "artifacts 1001 1 99",
    "artifacts 5",
    "item 11 -5",
    "item 11 x",
    "constructor 1",
    "item",
    "",
  ]) {
    expect(() => type(command), command).toThrow("invalid_");
  }
});

test("only vocations that can be had join, and only the main hero has a sex to choose, the player's too", () => {
  expect(() => call("Hero.createHero", 3, HeroSexEnum.None)).toThrow("invalid_vocation");
  call("Hero.createHero", 2, HeroSexEnum.None);
  expect(() => call("Hero.changeSex", 2, HeroSexEnum.Female)).toThrow("invalid_hero");
  call("Hero.changeSex", 1, HeroSexEnum.Female);
  expect([player.hero.main.sex, player.sex, player.hero.heros[2].sex]).toEqual([2, 2, 0]);
});
