/*
 * Checks how RemainsMgr spawns monsters, hands out stops and keeps its markers, without a server.
 * Before each test a small sky with two ruins is opened, and the network calls are replaced by
 * mocks. The tests then drive the manager through its update method, its requests and global
 * events, and look at the recorded calls and its public state. Cleaning up afterwards matters
 * because tables, world, random source and mocks are shared between tests.
 */
import { afterEach, beforeAll, beforeEach, expect, test, vi } from "vitest";
import { E } from "../../../common/E.ts";
import { BigWorld } from "../../../common/names/BigWorld.ts";
import { setRandomSource } from "../../../common/random.ts";
import "../../../start/sceneScripts.ts";
import { loadScenePack } from "../../../engine/scene/scenePack.ts";
import { newPlayer } from "../../../model/testing/heroTables.ts";
import { installTables } from "../../../model/testing/tables.ts";
import { NetMgr } from "../../../net/NetMgr.ts";
import { properties } from "../../../world/testing/ground.ts";
import { useRows } from "../../../world/testing/rows.ts";
import { leaveWorld, openWorld } from "../../../world/testing/world.ts";
import { RemainsMgr } from "./RemainsMgr.ts";

const World = 3;
const SKY = `
  ....................
  ....................`;
const Kind = { id: 1, quality: 2, stopNum: 3, monsterNum: 30, wanderRadius: 500, interval: 10, groupId: 7 };
/**
 * The index of a pid is the number of its stop, and pid 0 stands for a free one. So pids 5, 6, 0
 * leave stop 2 free, while 5, 6, 7 fill the ruin.
 */
const ruin = (uid: number, pos: number, ...pids: number[]) => ({
  uid,
  ...{ cid: Kind.id, pos, monsterNum: 30, stopInfo: pids.map((pid) => ({ pid, shieldOpen: false })) },
});
const [Near, Far] = [ruin(1, 1, 5, 6, 0), ruin(2, 2, 5, 6, 7)];

const spawned = vi.fn();
const occupy = vi.fn();
let ruins: RemainsMgr;
let undo: (() => void)[];

beforeAll(() => loadScenePack());
beforeEach(() => {
  undo = [
    installTables({ historicalRemains: [Kind] }),
    useRows({ historicalRemains: [Kind], seedGroup: [{ id: 7 }], secretWorld: [{ id: World, refreshNum: 0 }] }),
  ];
  newPlayer();
  // The ids of these places match the pos of the two ruins.
  const at = (id: number, x: number) => ({ type: "Remains", x, y: 60, properties: properties({ id }) });
  const world = openWorld(SKY, at(1, 20), at(2, 900));
  const info = { cid: World, playersInfo: {}, historicalRemainsInfos: { 1: { 1: Near, 2: Far } } };
  ruins = new RemainsMgr(
    { world, battleShared: { spawnSecretMonster: spawned }, getActorByPid: () => undefined },
    World,
    info,
  );
  const secretWorld = { occupy, getHistoricalRemainsInfo: async () => Near };
  vi.spyOn(NetMgr.inst, "rpc", "get").mockReturnValue({ secretWorld } as never);
});
afterEach(() => {
  ruins.destroy();
  leaveWorld();
  for (const each of undo) each();
  setRandomSource();
  vi.restoreAllMocks();
  // The mocks spawned and occupy outlive a single test, so their calls must be cleared or they
  // would add to the next test's counts.
  vi.clearAllMocks();
});

test("monsters come to the chosen ruin in its rhythm, within the map, until the player leaves it", () => {
  setRandomSource(() => 0);
  const [data] = ruins.remainsDatas;
  E.event(BigWorld.Evt.SELECT_REMAINS, null, [data]);
  // Eleven updates of one second bring nothing yet at an interval of 10; the twelfth brings the
  // first monster.
  for (let second = 0; second < 11; second++) ruins.update(1);
  expect(spawned).not.toHaveBeenCalled();
  ruins.update(1);
  // The ruin lies at x 20 with a radius of 500, so a point far to its left would fall outside the
  // map. The expected 0 is the map's edge.
  expect(spawned.mock.calls.map(([{ x }]) => x)).toEqual([0]);
  E.event(BigWorld.Evt.SELECT_REMAINS);
  for (let second = 0; second < 30; second++) ruins.update(1);
  expect([spawned.mock.calls.length, ruins.remainsId]).toEqual([1, undefined]);
});

test("the first free stop is found, and asked for once at a time", async () => {
  const [near, far] = ruins.remainsDatas;
  expect([near, far, undefined].map((each) => ruins.remainsIsFull(each))).toEqual([[false, 2], [true], [true]]);
  occupy.mockResolvedValue(false);
  // Not awaited on purpose: the next call has to come while this one is still pending, and it must
  // not reach the server.
  const first = ruins.occupyRemains(near, 2);
  await ruins.occupyRemains(near, 1);
  await first;
  await ruins.occupyRemains(near, 2);
  // Three calls lead to one request. The answer false still makes the ruin the chosen one; only a
  // rejected request doesn't, as the test of failures shows.
  expect([occupy.mock.calls, ruins.remainsId]).toEqual([[[World, 1, 1, 2]], 1]);
});

test("a stop that somebody else has taken isn't free any more", () => {
  const [near] = ruins.remainsDatas;
  E.event(BigWorld.Evt.REFRESH_REMAINS, null, [{ historicalRemainsInfos: { 1: { 1: ruin(1, 1, 5, 6, 8) } } }]);
  // The object near was taken before the refresh, yet it has to give the new result, so holders of
  // old data mustn't see stale stops.
  expect(ruins.remainsIsFull(near)).toEqual([true]);
});

test("a request that fails leaves the ship free to ask again", async () => {
  vi.spyOn(console, "error").mockReturnValue();
  occupy.mockRejectedValueOnce("remains_over").mockResolvedValue(true);
  const [near] = ruins.remainsDatas;
  await ruins.occupyRemains(near, 2);
  expect(ruins.remainsId).toBeUndefined();
  await ruins.occupyRemains(near, 2);
  expect(ruins.remainsId).toBe(1);
});

test("a ruin that sinks takes its marker along, and a new one gets its own", () => {
  E.event(BigWorld.Evt.REMAINS_OVER, null, [{ historicalRemainsId: 1, worldId: World }]);
  expect([...ruins.markers.keys()]).toEqual([2]);
  // Ruin 2 is sent again and keeps a single marker, while ruin 3 takes the position that ruin 1
  // left.
  E.event(BigWorld.Evt.REFRESH_REMAINS, null, [{ historicalRemainsInfos: { 1: { 2: Far, 3: ruin(3, 1, 0) } } }]);
  expect([...ruins.markers.keys()]).toEqual([2, 3]);
});
