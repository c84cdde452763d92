/*
 * Plays through the rules for ruins and the ship's finds on small tables, with a clock set by
 * hand. Every test starts at the same moment with a new player, who sails in by `enterWorld`,
 * directly or through `ruins`, since `occupy` refuses whoever isn't in that world. What he holds
 * is kept between calls, so the order of steps within a test matters.
 */
import { beforeEach, expect, test } from "vitest";
import { CurrencyType } from "../../src/model/item/CurrencyType.ts";
import type { Player } from "../../src/model/player/Player.ts";
import { heroTables, newPlayer } from "../../src/model/testing/heroTables.ts";
import { installTables } from "../../src/model/testing/tables.ts";
import { at } from "../../src/model/testing/time.ts";
import { TIME_HOUR, TIME_MINUTE } from "../../src/model/util/TimeUtil.ts";
import { enterWorld, leaveRuin, occupy, readRuin, takeRuinReward, unload, watchRuins } from "./secretWorlds.ts";

const World = 3;
const START = Date.parse("2026-03-02T20:00");
/**
 * Counts from `START`, not from the last call: 30 minutes after a call with 10 moves the clock on
 * by 20.
 */
const pass = (ms: number) => at(new Date(START + ms).toISOString());
let player: Player;

beforeEach(() => {
  pass(0);
  const remove = installTables({
    ...heroTables,
    vipLevel: [{ id: 0, hangUpTime: 3600 }],
    historicalRemains: [{ id: 1, quality: 2, stopNum: 2, monsterNum: 30 }],
    neighbour: [1, 2, 3, 4].map((id) => ({ id, name: `n${id}`, fightScore: id > 2 ? 1e9 : 0, heroes: [[8, 1]] })),
  });
  player = newPlayer();
  // Must differ from the neighbours' 1 to 4, or their stops would pass for his.
  player.pid = 99;
  return remove;
});

const ruins = () => Object.values(enterWorld(player, World).historicalRemainsInfos[1]);

test("free stops can be taken, those of stronger neighbours can't, and each player holds one", () => {
  const outcomes = ruins()
    .filter(({ stopInfo: [first] }) => first.pid && !first.shieldOpen)
    .map(({ uid, stopInfo: [{ pid }] }) => [pid > 2, occupy(player, World, uid, 0)]);
  for (const [isStronger, isWon] of outcomes) expect(isWon).toBe(!isStronger);
  const [one, other] = ruins();
  // Neighbours hold only place 0, so place 1 is free in both ruins. Taking the second stop gives
  // up the first.
  expect([occupy(player, World, one.uid, 1), occupy(player, World, other.uid, 1)]).toEqual([true, true]);
  const held = ruins().flatMap(({ stopInfo }) => stopInfo.filter(({ pid }) => pid === player.pid));
  expect(held).toHaveLength(1);
});

test("a ruin pays for the time at it, also after the player has left, and once", () => {
  // Monsters dwindle with the time left, so the ruin that has the most is the last to sink.
  const last = ruins().sort((a, b) => b.monsterNum - a.monsterNum)[0];
  occupy(player, World, last.uid, 1);
  pass(10 * TIME_MINUTE);
  leaveRuin(player);
  pass(30 * TIME_MINUTE);
  // 10 minutes at 3000 an hour, times quality 2, make 1000. The 20 minutes after leaving add
  // nothing.
  expect(takeRuinReward(player)?.items).toEqual([{ cid: CurrencyType.Money, count: 1000 }]);
  expect(takeRuinReward(player)).toBeNull();
});

test("ruins sink one after the other: who is there hears of it, and nobody can stop there any more", () => {
  const known = ruins().map(({ uid }) => uid);
  expect(watchRuins(player)).toEqual([]);
  pass(9 * TIME_MINUTE);
  // Ruins sink 8 minutes apart, so after 9 at least one has gone.
  const [[over, { historicalRemainsId: gone }], [fresh]] = watchRuins(player) as [string, Record<string, number>][];
  expect([over, known.includes(gone), fresh]).toEqual(["HistoricalRemainsOver", true, "HistoricalRemainsRefresh"]);
  expect(() => readRuin(player, World, gone)).toThrow("remains_over");
  expect(watchRuins(player)).toEqual([]);
});

test("the ship holds no more than its rank allows, and a look takes nothing", () => {
  enterWorld(player, World);
  pass(9 * TIME_HOUR);
  // World 3 yields 1200 + 300 * 3 = 2100 an hour, and `hangUpTime` cuts the 9 hours down to 3600
  // seconds.
  const count = { cid: CurrencyType.Money, count: 2100 };
  expect(unload(player, false)?.items).toContainEqual(count);
  expect(unload(player, true)?.items).toContainEqual(count);
  expect(unload(player, true)).toBeNull();
});
