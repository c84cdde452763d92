/*
 * Follows one sold item across the daily reset to show when a black market gets new goods.
 */
import { expect, test } from "vitest";
import { heroTables, newPlayer, Ore } from "../../src/model/testing/heroTables.ts";
import { installTables } from "../../src/model/testing/tables.ts";
import { at } from "../../src/model/testing/time.ts";
import { bringGoods } from "./shop.ts";

test("black markets keep their goods for the day, and have others for whoever comes back on another", () => {
  // With a single row of goods the market can only offer the same again, so `purchased` tells
  // whether it was refreshed.
  const remove = installTables({
    ...heroTables,
    blackMarket: [{ id: 1 }],
    blackMarketGoods: [{ id: 10, market: 1, weight: 1, cost: [{ cid: Ore, count: 1 }] }],
  });
  const player = newPlayer();
  const isSold = () => player.blackMarket.getMarketGoods(1)[0].purchased;
  at("2026-03-02T12:00");
  bringGoods(player);
  player.blackMarket.goods[1][0].purchased = true;
  // The day turns at 05:00, so this still belongs to the day before.
  at("2026-03-03T04:59");
  bringGoods(player);
  expect(isSold()).toBe(true);
  at("2026-03-03T05:00");
  bringGoods(player);
  expect(isSold()).toBe(false);
  remove();
});
