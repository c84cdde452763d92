/*
 * Checks the chapter map with a fake ship: which stages appear, when taps count, when a stage's
 * sheet opens, and how dots are laid along ways. A test calls enter(), sends events as the game
 * would, and reads the orders to the ship and the opened screens from two shared lists. Frames run
 * only when a test calls update(), and the ship moves only when a test places it.
 */
import { afterEach, beforeAll, beforeEach, expect, test, vi } from "vitest";
import { E } from "../../../common/E.ts";
import { LocalStorageMgr } from "../../../common/LocalStorageMgr.ts";
import { BigWorld } from "../../../common/names/BigWorld.ts";
import { Rezirevaro } from "../../../common/names/Rezirevaro.ts";
import { RV } from "../../../common/RV.ts";
import "../../../start/sceneScripts.ts";
import { loadScenePack } from "../../../engine/scene/scenePack.ts";
import { heroTables, newPlayer } from "../../../model/testing/heroTables.ts";
import { installTables } from "../../../model/testing/tables.ts";
import { NetMgr } from "../../../net/NetMgr.ts";
import { ActorType } from "../../../world/actor/ActorType.ts";
import { BrainSlot } from "../../../world/actor/slots.ts";
import { WorldMgr } from "../../../world/flow/WorldMgr.ts";
import { properties } from "../../../world/testing/ground.ts";
import { leaveWorld, openWorld } from "../../../world/testing/world.ts";
import { WorldType } from "../../../world/WorldType.ts";
import { LevelMapComp } from "./LevelMapComp.ts";
import { routeDots } from "./routeDots.ts";

const SKY = `
  ....................
  ....................
  ....................`;
const Won = 1;
const Next = 2;
const Later = 3;
const point = (id: number, x: number) => ({ type: "LevelPoint", x, y: 100, properties: properties({ id }) });

const orders: unknown[] = [];
const ship = {
  type: ActorType.Ship,
  x: 0,
  y: 0,
  // Only the brain is there, as sailTo() gives no order without its ai. Every other slot is empty,
  // which stopShipMove() allows for.
  getComp: (slot: unknown) =>
    slot === BrainSlot ? { ai: { setBlackboardValue: (_: string, place: unknown) => orders.push(place) } } : undefined,
  enableComp() {},
  setPosition(x: number, y: number) {
    Object.assign(this, { x, y });
  },
};

let sky: LevelMapComp;
let remove: () => void;
const opened: unknown[] = [];

/** A ship has come into the sky of the first chapter. */
function enter(levelID = 0) {
  const world = openWorld(SKY, point(Won, 200), point(Next, 800), point(Later, 1000));
  const main = RV.UI.getMain();
  const open = (...args: unknown[]) => opened.push(args);
  RV.UI = { ...RV.UI, getMain: () => main, getClassByName: () => true, get: () => undefined, open } as never;
  const request = { type: WorldType.LevelMap, chapterID: 1, levelID };
  vi.spyOn(WorldMgr, "inst", "get").mockReturnValue({ event: request } as never);
  sky = new LevelMapComp(world, request as never);
  // No real ship is spawned and no battle ticks; the ACTOR_CREATED event below brings the fake one
  // instead.
  for (const method of ["tickBattle", "spawnShip"] as const) vi.spyOn(sky.battleShared, method).mockReturnValue();
  sky.begin();
  // The ship object is shared by all tests. Back at 0, 0 before it is announced, it can owe any
  // other place only to what the device remembers.
  ship.setPosition(0, 0);
  E.event(Rezirevaro.Evt.ACTOR_CREATED, null, [ship as never]);
}
const tap = (x: number, y: number) => E.event(BigWorld.Evt.UPDATE_SHIP_POS, null, [x, y]);

beforeAll(() => loadScenePack());
beforeEach(() => {
  // With spawnShip() stubbed, begin() may find no actor in the world and log an error.
  vi.spyOn(console, "error").mockReturnValue();
  remove = installTables({
    ...heroTables,
    storyInstanceEasyChapter: [
      { id: Won, type: 1 },
      { id: Next, type: 1, prevID: Won },
      { id: Later, type: 1, prevID: Next },
    ],
  });
  const player = newPlayer();
  // Stars in Won make Next known. Next has none, so Later stays off the map.
  player.storyInstance.star[Won] = 3;
  vi.spyOn(NetMgr.inst, "player", "get").mockReturnValue(player);
  LocalStorageMgr.inst.storageRootKey = "sailor";
});
afterEach(() => {
  sky.destroy();
  leaveWorld();
  remove();
  // Emptied in place, because the fakes keep pushing to these same arrays.
  orders.length = opened.length = 0;
  // The key for chapter 1. Left behind, it would set the next test's ship down at this one's last
  // goal.
  LocalStorageMgr.inst.removeItem("LastLevelPos1");
  LocalStorageMgr.inst.reset();
  vi.restoreAllMocks();
});

test("won stages and what follows them are on the map; the ship goes where the player points, and is there next time", () => {
  enter();
  expect([...sky.levelViewMap.keys()]).toEqual([Won, Next]);
  tap(300, 50);
  expect(orders).toEqual([[300, 50]]);
  sky.destroy();
  leaveWorld();
  enter();
  expect([ship.x, ship.y]).toEqual([300, 50]);
});

test("on the way to a stage taps wait; within 60 pixels on both axes its sheet opens", () => {
  enter(Next);
  tap(300, 50);
  // The only order is the one to the marker of Next at 800, 100: the tap came while the ship was
  // bound for a stage.
  expect(orders).toEqual([[800, 100]]);
  // 800 - 739 = 61, one pixel too far on x, though y fits exactly.
  ship.setPosition(739, 100);
  sky.update(0.016);
  expect(opened).toEqual([]);
  // Exactly 60 away on both axes, which still counts as there, even though the straight distance
  // is about 85.
  ship.setPosition(740, 160);
  sky.update(0.016);
  expect(opened).toEqual([["ChapterInfoCtrl", null, [Next]]]);
  tap(300, 50);
  // Arriving has set the ship free again, so this tap gives the second order.
  expect(orders).toHaveLength(2);
});

test("dots begin where their way does, keep their distance, and point at the next one across ways", () => {
  const ways = [
    [
      { x: 0, y: 0 },
      { x: 300, y: 0 },
    ],
    [{ x: 9, y: 9 }],
    [
      { x: 300, y: 400 },
      { x: 600, y: 400 },
    ],
  ];
  const dots = routeDots(ways, 40);
  expect(dots[0]).toEqual({ x: 0, y: 0, angle: 0 });
  for (const [i, { x, y }] of dots.slice(1).entries()) {
    expect(Math.hypot(x - dots[i].x, y - dots[i].y)).toBeGreaterThanOrEqual(40);
  }
  // The last dot of the first way has to point down to 300, 400, where the next way with two
  // corners begins.
  const last = dots.findLast(({ y }) => y === 0)!;
  expect(last.angle).toBeCloseTo((Math.atan2(400, 300 - last.x) * 180) / Math.PI);
});
