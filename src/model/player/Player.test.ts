/*
 * Checks `Player` for name width, chat bans, experience storage and the fight score. Small config
 * tables are installed before each test, and the ban test sets the clock itself, so results don't
 * depend on the real time.
 */
import { beforeEach, expect, test } from "vitest";
import { CabinType } from "../home/homeTypes.ts";
import { CurrencyType } from "../item/CurrencyType.ts";
import { heroTables, newPlayer } from "../testing/heroTables.ts";
import { installTables } from "../testing/tables.ts";
import { at } from "../testing/time.ts";
import { calcStringCharNum, Player } from "./Player.ts";

beforeEach(() =>
  installTables({
    ...heroTables,
    homeEnergyLevel: [
      { id: 1, expMax: 100 },
      { id: 2, expMax: 500 },
    ],
  }),
);

// The limit is 12: six Chinese characters just fit, seven make 14, and "ab" with five makes 2 +
// 10.
test.each([
  ["abcdefghijkl", true],
  ["abcdefghijklm", false],
  ["云上的风灯船", true],
  ["云上的风灯船队", false],
  ["ab云上的风灯", true],
  ["", false],
])("name %j: %s", (name, isValid) => {
  expect(new Player().isValidPlayerName(name)).toBe(isValid);
});

// It takes two UTF-16 units, and each counts as 2.
test("a character beyond the basic plane is four wide", () => {
  expect(calcStringCharNum("🏮")).toBe(4);
});

test("a chat ban ends by the clock and is forgotten when read", () => {
  at("2026-03-02T20:00");
  const player = new Player();
  player.forbidChatExpiredTime = Date.now() + 1000;
  expect(player.isForbidChat()).toBe(true);
  // A minute later the ban of one second is over.
  at("2026-03-02T20:01");
  expect(player.isForbidChat()).toBe(false);
  expect(player.forbidChatExpiredTime).toBe(0);
});

test("experience is stored by the first energy cabin, those in store before those on the ship", () => {
  const player = newPlayer();
  // Without a cabin the maximum is 0, and 0 experience already fills it.
  expect([player.getExpMax(), player.isExpFull()]).toEqual([0, true]);
  player.home.createCabin(CabinType.Energy, 0).level = 2;
  // `home.uid - 1` is the uid that the cabin above received.
  player.home.putonCabin(player.home.uid - 1, { x: 0, y: 0, z: 0 });
  expect(player.getExpMax()).toBe(500);
  // This second cabin stays in store, so its 100 replaces the 500 of the one on the ship.
  player.home.createCabin(CabinType.Energy, 0);
  player.item.items[CurrencyType.HeroExp] = 100;
  expect([player.getExpMax(), player.isExpFull()]).toEqual([100, true]);
});

test("the fight score is the sum of all heroes'", () => {
  const player = newPlayer();
  // With a second hero, the sum can't be mistaken for the first hero's score.
  player.hero.addHero(2, 1, 2);
  const [first, second] = Object.values(player.hero.heros);
  expect(player.updatePlayerFightScore()).toBe(first.fight + second.fight);
  expect(player.fightScore).toBeGreaterThan(first.fight);
});
