/*
 * Checks that a kitchen left idle for hours starts cooking once ingredients arrive, hands over the
 * dishes finished so far, and stops afterwards. Only the clock is faked, so time moves in jumps
 * and each `autoCook` call settles what passed since.
 */
import { expect, test, vi } from "vitest";
import { buildFirstCabins } from "../../../server/rules/firstCabins.ts";
import { gain } from "../../../server/rules/gain.ts";
import { CabinType } from "../../model/home/homeTypes.ts";
import { TIME_MINUTE } from "../../model/util/TimeUtil.ts";
import { Game } from "../testing/game.ts";
import { isCooking } from "./orderCell.ts";

const game = new Game();
const [Mushroom, Fish, Soup] = [20301, 20302, 20311];

test("a kitchen that had nothing to cook begins when the ingredients come, and says when it is done", () => {
  vi.useFakeTimers({ toFake: ["Date"] });
  const later = (minutes: number) => vi.setSystemTime(Date.now() + minutes * TIME_MINUTE);
  const { player } = game;
  buildFirstCabins(player);
  player.home.createCabin(CabinType.Kitchen, 0);
  // The new kitchen is looked up one below the home's `uid`.
  const pos = player.home.uid - 1;
  player.home.putonCabin(pos, { x: 30, y: 0, z: 0 });
  const kitchen = player.home.cabins[pos];
  later(600);
  gain(player, [
    { cid: Mushroom, count: 200 },
    { cid: Fish, count: 100 },
  ]);
  // `autoCook` runs first in the pair, so `isCooking` sees the state it leaves.
  expect([kitchen.autoCook(), isCooking(kitchen)]).toEqual([[], true]);
  later(15);
  expect(kitchen.autoCook()).toEqual([{ cid: Soup, count: 3 }]);
  later(600);
  expect([kitchen.autoCook(), isCooking(kitchen)]).toEqual([[{ cid: Soup, count: 10 }], false]);
  vi.useRealTimers();
});
