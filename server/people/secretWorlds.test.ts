/*
 * Checks ruins, stops and the ship's own finds for a single player in a world with four
 * neighbours. Calls go through `LoneWorld` by method name, while `watchRuins` is asked directly
 * for its pushes. What ruins and ships yield follows from the clock, so each test moves it with
 * `pass` and compares the outcome. `ruins` enters the world on each call, which also notes the
 * ruins the player knows of.
 */
import { beforeEach, expect, test } from "vitest";
import { CurrencyType } from "../../src/model/item/CurrencyType.ts";
import type { Player } from "../../src/model/player/Player.ts";
import { heroTables, newPlayer } from "../../src/model/testing/heroTables.ts";
import { installTables } from "../../src/model/testing/tables.ts";
import { at } from "../../src/model/testing/time.ts";
import { TIME_HOUR, TIME_MINUTE } from "../../src/model/util/TimeUtil.ts";
import type { HistoricalRemainsInfo } from "../../src/net/answers.ts";
import { LoneWorld } from "./LoneWorld.ts";
import { watchRuins } from "./secretWorlds.ts";

const World = 3;
const START = Date.parse("2026-03-02T20:00");
/**
 * Sets the clock to a distance from START, not from the last call, so `pass(0)` also turns it
 * back.
 */
const pass = (ms: number) => at(new Date(START + ms).toISOString());
let player: Player;
let world: LoneWorld;
const call = (method: string, ...args: unknown[]): any => world.call(`SecretWorld.${method}`, args);

beforeEach(() => {
  pass(0);
  const remove = installTables({
    ...heroTables,
    secretWorld: [{ id: World }],
    vipLevel: [{ id: 0, hangUpTime: 3600 }],
    historicalRemains: [{ id: 1, quality: 2, stopNum: 2, monsterNum: 30 }],
    neighbour: [1, 2, 3, 4].map((id) => ({ id, name: `n${id}`, fightScore: id > 2 ? 1e9 : 0, heroes: [[8, 1]] })),
  });
  player = newPlayer();
  player.pid = 99;
  world = new LoneWorld(player, () => {}, true);
  // Vitest calls a function returned from here after the test, which takes the tables out again.
  return remove;
});

const ruins = () => Object.values<HistoricalRemainsInfo>(call("intoWorld", World).historicalRemainsInfos[1]);
const occupy = (uid: number, place: number): boolean => call("occupy", World, 1, uid, place);
const watch = () => watchRuins(player, world.people);

test("free stops can be taken, those of stronger neighbours can't, and each player holds one", () => {
  // The list is read once, before any fight. Neighbours hold place 0 at four of the five points;
  // numbers 3 and 4 are too strong, 1 and 2 are not.
  const outcomes = ruins()
    .filter(({ stopInfo: [first] }) => first.pid && !first.shieldOpen)
    .map(({ uid, stopInfo: [{ pid }] }) => [pid > 2, occupy(uid, 0)]);
  for (const [isStronger, isWon] of outcomes) expect(isWon).toBe(!isStronger);
  const [one, other] = ruins();
  expect([occupy(one.uid, 1), occupy(other.uid, 1)]).toEqual([true, true]);
  // Taking the second stop gave up the first.
  const held = ruins().flatMap(({ stopInfo }) => stopInfo.filter(({ pid }) => pid === player.pid));
  expect(held).toHaveLength(1);
});

test("a ruin pays for the time at it, also after the player has left, and once", () => {
  // Monsters dwindle with the time a ruin has left, so the one with the most stands longest and
  // can't sink during the stay.
  const last = ruins().sort((a, b) => b.monsterNum - a.monsterNum)[0];
  occupy(last.uid, 1);
  pass(10 * TIME_MINUTE);
  call("leave", World, 1, last.uid, 1);
  pass(30 * TIME_MINUTE);
  // Ten minutes at 3000 an hour, doubled by quality 2, make 1000. The twenty minutes after leaving
  // add nothing.
  expect(call("getSecretWorldReward")?.items).toEqual([{ cid: CurrencyType.Money, count: 1000 }]);
  expect(call("getSecretWorldReward")).toBeNull();
});

test("a stop that was taken while the clock ran ahead brings nothing once it is right again", () => {
  pass(24 * TIME_HOUR);
  occupy(ruins()[0].uid, 1);
  pass(0);
  call("getPlayerInfo");
  pass(30 * TIME_MINUTE);
  expect(ruins().flatMap(({ stopInfo }) => stopInfo.filter(({ pid }) => pid === player.pid))).toEqual([]);
  // That ruin comes up only about a day later, so the time counted at it would be negative and is
  // held at 0.
  expect(call("getSecretWorldReward")).toBeNull();
});

test("ruins sink one after the other: who is there hears of it, and nobody can stop there any more", () => {
  const known = ruins().map(({ uid }) => uid);
  expect(watch()).toEqual([]);
  // Five points share a life of 40 minutes, so a ruin sinks every 8 minutes and 9 are enough to
  // see one go.
  pass(9 * TIME_MINUTE);
  const [[over, { historicalRemainsId: gone }], [fresh]] = watch() as [string, Record<string, number>][];
  expect([over, known.includes(gone), fresh]).toEqual(["HistoricalRemainsOver", true, "HistoricalRemainsRefresh"]);
  expect(() => call("getHistoricalRemainsInfo", World, 1, gone)).toThrow("remains_over");
  // The look before has already noted the new ruins as known.
  expect(watch()).toEqual([]);
});

test("the ship holds no more than its rank allows, and a look takes nothing", () => {
  call("intoWorld", World);
  pass(9 * TIME_HOUR);
  // The rank allows 3600 seconds, so nine hours count as one: 1200 + 300 * 3 = 2100.
  const count = { cid: CurrencyType.Money, count: 2100 };
  expect(call("giveLoiteringReward", false)?.items).toContainEqual(count);
  expect(call("giveLoiteringReward", true)?.items).toContainEqual(count);
  // Taking the finds starts the time at sea afresh, and no time has passed since.
  expect(call("giveLoiteringReward", true)).toBeNull();
});
