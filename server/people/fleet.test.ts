/*
 * Checks the secret world as two players of one `Town` server meet in it: their ships see each
 * other, contend for a place at a ruin and collect gold. Tests with two players begin with
 * `enterTwo`, which stops the clock at `START`; after that time moves only through `pass`, so the
 * gold earned can be stated to the piece. Fights are steered by writing a `fightScore` straight
 * onto a card. Several tests also leave, restart and enter again, to show what outlives a session.
 */
import { writeFileSync } from "node:fs";
import { join } from "node:path";
import { expect, test, vi } from "vitest";
import { CurrencyType } from "../../src/model/item/CurrencyType.ts";
import { heroTables } from "../../src/model/testing/heroTables.ts";
import { TIME_HOUR, TIME_MINUTE, TIME_SECOND } from "../../src/model/util/TimeUtil.ts";
import { changeDesk, deskOf } from "../rules/desk.ts";
import type { Townsman } from "../testing/Town.ts";
import { Town } from "../testing/Town.ts";

const { Money } = CurrencyType;
const World = 3;
/** Brings 601 pieces of gold. */
const SOME_TIME = 6 * TIME_MINUTE + TIME_SECOND;
/**
 * The Z fixes the instant, whatever time zone the tests run in.
 */
const START = Date.parse("2026-03-02T20:00Z");

const town = new Town({
  item: [...heroTables.item, { id: Money, stack: 0 }],
  secretWorld: [{ id: World, heroNum: 1, heroLevel: 1 }],
  historicalRemains: [{ id: 1, name: "钟楼", quality: 2, stopNum: 2, monsterNum: 30 }],
});

const pass = (ms: number) => vi.setSystemTime(Date.now() + ms);
/**
 * Data of the pushes of one name that this player has received so far, in order of arrival.
 */
const told = ({ heard }: Townsman, push: string) => heard.filter(([each]) => each === push).map(([, data]) => data);
const strengthen = ({ pid }: Townsman, fightScore: number) => town.server.people.changeCard(pid, { fightScore });

async function sail({ rpc }: Townsman) {
  const { historicalRemainsInfos, playersInfo } = await rpc.secretWorld.intoWorld(World);
  // The place at which the other player later expects to see this ship.
  await rpc.secretWorld.position({ x: 500, y: 300, z: 0 });
  // The one that stands for the longest time from now on.
  const [ruin] = Object.values(historicalRemainsInfos[1]).sort((a, b) => b.monsterNum - a.monsterNum);
  return { ruin, playersInfo };
}
/**
 * One pid for each place of the ruin, 0 where it is free. With `stopNum` 2 there are two entries.
 */
const stops = async ({ rpc }: Townsman, uid: number) =>
  (await rpc.secretWorld.getHistoricalRemainsInfo(World, 1, uid)).stopInfo.map(({ pid }) => pid);
/**
 * Always asks for place 0, so that two callers contend for the same one. It resolves to false when
 * the fight is lost.
 */
const occupy = ({ rpc }: Townsman, uid: number) => rpc.secretWorld.occupy(World, 1, uid, 0);
/**
 * This collects the gold and doesn't merely read it: a second call at the same moment gives 0.
 */
const gold = async ({ rpc }: Townsman) => (await rpc.secretWorld.getSecretWorldReward())?.items[0].count ?? 0;

async function enterTwo() {
  // Only `Date` is faked. Real timers keep running, so `vi.waitFor` can still poll for pushes.
  vi.useFakeTimers({ toFake: ["Date"], now: START });
  const both = [await town.enter("甲"), await town.enter("乙")];
  // They sail one after the other, so the first is already there to be told of the second. The
  // ruin the first one found serves for both.
  const [{ ruin }] = [await sail(both[0]), await sail(both[1])];
  return { a: both[0], b: both[1], uid: ruin.uid };
}

test("players of one world see each other's ships and stops", async () => {
  const { a, b, uid } = await enterTwo();
  expect(told(a, "SecretWorldPlayer")).toMatchObject([{ pid: b.pid, playerInfo: { name: "乙", home: { level: 1 } } }]);
  expect(await a.rpc.secretWorld.position({ x: 1, y: 2, z: 0 })).toMatchObject({ [b.pid]: { x: 500, y: 300 } });
  expect(await occupy(a, uid)).toBe(true);
  expect(await stops(b, uid)).toEqual([a.pid, 0]);
  await vi.waitFor(() => expect(told(b, "OccupyHistoricalRemains")).toMatchObject([{ occupyPid: a.pid }]));
  await town.leave(a);
  // Sailing in again fetches the players afresh. The one who left must still be among them, with
  // his stop and his hero.
  const { playersInfo } = await sail(b);
  expect(playersInfo[a.pid]).toMatchObject({ playerStopInfo: { historicalRemainsId: uid } });
  expect(Object.keys(playersInfo[a.pid].playerInfo.hero.heros)).toEqual(["1"]);
});

test("the stronger drives the other out, who keeps his gold and sees the fight", async () => {
  const { a, b, uid } = await enterTwo();
  await occupy(a, uid);
  // Both found it free.
  await expect(occupy(b, uid)).rejects.toBe("stop_just_taken");
  // Once the stop is no longer fresh, the same call leads to a fight instead of a refusal.
  pass(SOME_TIME);
  strengthen(a, 1e9);
  expect([await occupy(b, uid), await stops(b, uid)]).toEqual([false, [a.pid, 0]]);
  await a.rpc.secretWorld.shield(true);
  await expect(occupy(b, uid)).rejects.toBe("shield_opening");
  await a.rpc.secretWorld.shield(false);
  await a.rpc.secretWorld.position({ x: 1, y: 2, z: 0 });
  strengthen(a, 0);
  // The elements are awaited from left to right, so the stops are read after the fight.
  expect([await occupy(b, uid), await stops(a, uid)]).toEqual([true, [b.pid, 0]]);
  // There is exactly one such push: the attack that was beaten off before brought none. `result`
  // is false for the one who lost his place.
  await vi.waitFor(() =>
    expect(told(a, "SecretWorldPk")).toMatchObject([{ playerInfo: { name: "乙" }, result: false }]),
  );
  expect((await a.rpc.mail.getInfo()).map(({ title }) => title)).toContain("乙占了你的泊位");
  pass(SOME_TIME);
  // Each held the place for one `SOME_TIME`, hence 601 apiece. The 0 between them shows that gold
  // is paid out once.
  expect([await gold(a), await gold(a), await gold(b)]).toEqual([601, 0, 601]);
  // Whoever has just collected can be driven out like anybody.
  strengthen(b, 0);
  expect(await occupy(a, uid)).toBe(true);
});

test("whoever is away reads of it, and a ruin that sinks meanwhile has paid to its end", async () => {
  const { a, b, uid } = await enterTwo();
  await occupy(a, uid);
  await town.leave(a);
  pass(SOME_TIME);
  // He is weakened while away, so the fight has to be settled from his card.
  strengthen(a, 0);
  expect(await occupy(b, uid)).toBe(true);
  await town.leave(b);
  pass(5 * TIME_HOUR);
  await town.restart();
  const [back, other] = [await town.enter("甲"), await town.enter("乙")];
  expect((await back.rpc.mail.getInfo()).map(({ title }) => title)).toContain("乙占了你的泊位");
  // The first held the place for 361 seconds and gets 601. At that rate 3398 pieces stand for
  // about 34 minutes, far less than the five hours that passed: earning stopped when the ruin
  // sank.
  expect([await gold(back), await gold(other)]).toEqual([601, 3398]);
  expect([await gold(back), await gold(other)]).toEqual([0, 0]);
});

test("what a stop brought before the worlds were shared comes along once", async () => {
  const { a, b, uid } = await enterTwo();
  const shield = { open: false, beginTime: 0, reserveTime: TIME_HOUR };
  // A voyage as it used to lie on the player's desk: 50 pieces saved, and a stop that has been
  // earning since `START`.
  const voyage = { world: World, since: START, saved: 50, shield, stop: { uid, place: 0, since: START } };
  const { people } = town.server;
  for (const { pid } of [a, b]) {
    // Takes the voyage off the card, so that the one on the desk is the only record of it.
    people.changeCard(pid, { voyage: undefined });
    town.server.reach(pid, (player) => changeDesk(player, { voyage }));
  }
  pass(SOME_TIME);
  await town.restart();
  const back = await town.enter("甲");
  // The desk must be cleared once the voyage is taken over, or the next restart would pay it
  // again.
  expect(deskOf(town.server.find(a.pid).player).voyage).toBeUndefined();
  // 50 saved and 601 earned make 651. The gold comes along, but the place at the ruin doesn't.
  expect([await stops(back, uid), await gold(back)]).toEqual([[0, 0], 651]);
  await town.restart();
  expect(await gold(await town.enter("甲"))).toBe(0);
});

test("whoever lies at a ruin with a damaged save keeps nobody from sailing there, and is told when he comes", async () => {
  vi.spyOn(console, "error").mockReturnValue();
  const { a, b, uid } = await enterTwo();
  await occupy(a, uid);
  await town.leave(a);
  // A lone brace can't be parsed as JSON. It is written after he has left, so that no save made on
  // leaving replaces it.
  writeFileSync(join(town.folder, `player-${a.pid}.json`), "{");
  // His name is on his card, so the damaged save isn't needed to show him.
  expect((await sail(b)).playersInfo[a.pid]).toMatchObject({ playerInfo: { name: "甲" } });
  await expect(town.enter("甲")).rejects.toContain("另外保存");
});
