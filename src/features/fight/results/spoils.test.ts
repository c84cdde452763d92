/*
 * Feeds hand-made rewards and finds to wonSpoils and keptSpoils, on a small item table installed
 * before each test. The helpers build the payloads and cut the resulting cells down to pairs of
 * item and number.
 */
import { beforeEach, expect, test } from "vitest";
import { StoryInstanceResultType } from "../../../model/chapters/storyTypes.ts";
import { CurrencyType } from "../../../model/item/CurrencyType.ts";
import { ItemType } from "../../../model/item/ItemType.ts";
import { ItemUseType } from "../../../model/item/ItemUseType.ts";
import { installTables } from "../../../model/testing/tables.ts";
import { keptSpoils, wonSpoils } from "./spoils.ts";

const { Money, Diamond, HeroExp } = CurrencyType;
/**
 * Unknown has no row in the table, so it shows what becomes of an item the client can't look up.
 */
const [Ore, Coin, Scroll, Unknown] = [500, 501, 502, 404];

beforeEach(() =>
  installTables({
    item: [
      ...[Money, Diamond, HeroExp].map((id) => ({ id, type: ItemType.Currency })),
      { id: Ore, type: ItemType.Material },
      { id: Coin, type: ItemType.Material, useType: ItemUseType.GoldItem, useParam: 1000 },
      { id: Scroll, type: ItemType.Material, useType: ItemUseType.Skill },
    ],
  }),
);

const payload = (...items: [cid: number, count: number][]) => ({
  items: items.map(([cid, count]) => ({ cid, count })),
});
const given = (type: StoryInstanceResultType, ...items: [number, number][]) => ({
  type,
  gachaResults: payload(...items),
});
const short = (cells: readonly { cid: number; num: number }[]) => cells.map(({ cid, num }) => [cid, num]);

test("a victory adds up money and experience, and shows the rest in its order, with what it was for", () => {
  const { FirstReward, Reward } = StoryInstanceResultType;
  const won = wonSpoils(
    [given(FirstReward, [Diamond, 50], [Money, 1000], [Ore, 2]), given(Reward, [Diamond, 5], [Coin, 2], [HeroExp, 7])],
    [payload([Ore, 3], [Money, 200], [HeroExp, 5], [Diamond, 4]), undefined, payload([Scroll, 1], [Unknown, 1])],
  );
  // Ore from the first pass and from the finds is joined, 2 + 3, and keeps the first pass's label.
  // Diamonds stay apart by source as 50, 5 and 4. Scroll and Unknown get no cell, and the
  // undefined payload is skipped.
  expect(short(won.cells)).toEqual([
    [Diamond, 50],
    [Ore, 5],
    [Diamond, 5],
    [Diamond, 4],
  ]);
  expect(won.cells.map(({ label }) => label)).toEqual(["first_pass", "first_pass", undefined, undefined]);
  // Two coins worth 1000 each count as money: 1000 + 2000 + 200 make 2200. Experience is 7 + 5.
  expect([won.gold, won.exp]).toEqual([2200, 12]);
});

test("a defeat keeps things, never money", () => {
  const lost = [given(StoryInstanceResultType.Drop, [Ore, 1], [Money, 5], [Coin, 1])];
  // Ore adds up over all sources, 1 + 3 + 3. Money, diamonds and the coin, which stands for money,
  // are left out.
  expect(short(keptSpoils(lost, [payload([Ore, 3]), payload([Diamond, 1], [Ore, 3])]))).toEqual([[Ore, 7]]);
  // Without the server's rewards even the ore that was picked up isn't kept.
  expect(keptSpoils(undefined, [payload([Ore, 3])])).toEqual([]);
});
