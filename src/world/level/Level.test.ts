/*
 * Runs a whole `Level` against a hand-made `GroundWorld` and checks its music, battle areas,
 * passage doors and parallax layers. Before each test `build` makes a fresh level, hero and world,
 * and joins them through `setRoot`. Skeletons load only when a test says so: `alloc` leaves its
 * promise open in `loading`, and `doorArrives` settles the oldest one. That lets a test end a
 * fight or destroy the level while something is still on its way, and then read from `free` what
 * went back to the pool.
 */
import type { Mock } from "vitest";
import { afterEach, beforeEach, describe, expect, test, vi } from "vitest";
import { E } from "../../common/E.ts";
import { Evt } from "../../common/Evt.ts";
import type { Row } from "../../config/rows.ts";
import { Node } from "../../engine/Node.ts";
import { stage } from "../../engine/Stage.ts";
import type { Skeleton } from "../../engine/skeleton/Skeleton.ts";
import { SkeletonTemplate } from "../../engine/skeleton/SkeletonTemplate.ts";
import { CameraType } from "../CameraType.ts";
import { GridTypes } from "../map/GridTypes.ts";
import { MapRecords } from "../map/MapRecords.ts";
import { TMXWorld } from "../map/TMXWorld.ts";
import { worldServices } from "../services.ts";
import { mapOf, objectLayer, properties, worldOf } from "../testing/ground.ts";
import { PlainActor } from "../testing/PlainActor.ts";
import { useRows } from "../testing/rows.ts";
import type { GroundWorld } from "./GroundWorld.ts";
import { Level } from "./Level.ts";
import type { MiddleLayer } from "./MiddleLayer.ts";

const PLAN = `
  ..........
  ..........
  ..........
  .========.
  ..........
  ##########`;

/**
 * With a height of 179 an area ends one pixel above the platforms at y = 180, so closing a passage
 * fills rows 0 to 2 and spares the floor. In the same way a width of 59 from x = 60 stays within
 * column 1.
 */
const area = (type: string, id: number, x: number, width: number, extra = {}) => ({
  type,
  x,
  y: 0,
  width,
  height: 179,
  properties: properties({ id, ...extra }),
});

const OBJECTS = objectLayer("objects", [
  area("Area", 1, 120, 300, { lockCamera: true, offsetXCamera: 50, offsetYCamera: -20, scaleCamera: 1.1 }),
  area("Area", 2, 120, 300),
  area("IsolationArea", 3, 60, 59, { entityOff: true }),
  area("IsolationArea", 4, 480, 59, { entityOff: true, focusHero: true }),
]);

let level: Level;
let world: GroundWorld;
let free: Mock<(skeleton?: Skeleton) => void>;
/** Door skeletons that are still loading. */
let loading: ((skeleton: Skeleton) => void)[];
/**
 * Not remade by `build`, unlike `free`, so the test that reads it looks at the last call only.
 */
const setNoFocusData = vi.fn();

const doorTemplate = new SkeletonTemplate("door", {
  width: 1,
  height: 1,
  bones: [{ name: "door" }],
  slots: [],
  animations: [
    { name: "appear", duration: 100 },
    { name: "stand", duration: 100 },
  ],
});

const typeAt = (x: number, y: number) => level.getGridCollisionType(x, y);

/**
 * The records must be filled from the level's objects before a test asks for an area or door by
 * id. `setRoot` comes last because it hands over the finished world; without a world or a
 * `handCtrl`, closing a passage does nothing.
 */
function build(middles: MiddleLayer[] = [], speeds: number[] = []) {
  level = new Level(worldOf(mapOf(PLAN, OBJECTS)), undefined, middles, speeds);
  const records = new MapRecords();
  for (const object of level.mapObjects) records.add(level, object);
  const hero = new PlainActor(level, 250, 180);
  free = vi.fn();
  loading = [];
  world = {
    pause: false,
    camera: { cameraType: CameraType.HeroFocus, stageWorldHeight: 800 },
    cameraMgr: { setNoFocusData },
    topSFXSKPool: { alloc: () => new Promise((resolve) => loading.push(resolve)), free },
    actors: [hero],
    getArea: (id) => records.areas.get(id),
    getMapDoorArea: (id) => records.mapDoorArea.get(id),
    getMainHeroActor: () => hero,
  };
  worldServices.handCtrl = { handlerActor: hero, handCtrlSwitches: () => {} };
  const parent = stage.addChild(new Node());
  const root = parent.addChild(new Node());
  level.setRoot(world, root, root.addChild(new Node()));
}

// Wrapped in a function, since Vitest would otherwise pass its test context to `build` as
// `middles`.
beforeEach(() => build());
afterEach(() => {
  worldServices.handCtrl = undefined;
});

test("a level asks for its music by number", () => {
  const played = vi.fn();
  // Listening starts after `beforeEach` has built its level, so only the level made below can be
  // heard.
  E.on(Evt.SOUND_PLAY, played, played);
  const map = new TMXWorld();
  map.pushMap({ id: 1, bgm: 10001 } as Row<"map">, undefined, level.getFirstMapInstance().res, 0, 0);
  new Level(map);
  expect(played).toHaveBeenCalledExactlyOnceWith(10001);
});

describe("a battle area", () => {
  test("holds the fight on its floor, and gives the floor back wherever the hero stands then", () => {
    level.createBattleArea(2);
    expect(typeAt(250, 180)).toBe(GridTypes.Block);
    expect(level.raycastX(250, 150, 600, 30)).toBe(250);
    expect(world.camera.cameraType).toBe(CameraType.FixedFocus);
    // The view is placed so that the area's bottom, 179, lies at 0.8 of its height: 0.8 * 800 =
    // 640.
    expect(level.fixRect).toMatchObject({ x: 120, y: 179 - 640, width: 300, height: 179 });
    // With no controlled hero left, the floor can't be looked up from his position when the area
    // is cleared.
    worldServices.handCtrl = undefined;
    level.clearBattleArea();
    expect(typeAt(250, 180)).toBe(GridTypes.Platform);
    expect(typeAt(250, 300)).toBe(GridTypes.Block);
    expect(level.raycastX(250, 150, 600, 30)).toBe(600);
  });

  test("may hold the camera on its middle", () => {
    level.createBattleArea(1);
    // The middle of the area is 120 + 300 / 2 = 270 across and 179 / 2 = 89.5 down, each shifted
    // by the area's own camera offset.
    expect(setNoFocusData).toHaveBeenLastCalledWith(270 + 50, 179 - 640 + 89.5 - 20, 3, 1.1);
    expect(world.camera.cameraType).toBe(CameraType.NoFocus);
  });

  test("may be marked as long as the fight lasts, not later", async () => {
    level.createBattleArea(1);
    // Not awaited, so both marks are loading at once and the second can arrive after the fight is
    // over.
    for (const x of [120, 420]) void level.playBattleAreaEffect("men.sk", { x, y: 179 });
    const mark = await doorArrives();
    expect([mark.x, mark.y, free.mock.calls]).toEqual([120, 179, []]);
    level.clearBattleArea();
    const late = await doorArrives();
    expect(free.mock.calls).toEqual([[mark], [late]]);
  });
});

/**
 * Settles the oldest open request, so one must be pending. `setImmediate` fires after the waiting
 * promise callbacks have run; by then the door has been placed or given back, and the next one
 * requested.
 */
const doorArrives = async () => {
  const skeleton = doorTemplate.build();
  loading.shift()!(skeleton);
  await new Promise(setImmediate);
  return skeleton;
};

describe("doors", () => {
  let clearRows: () => void;
  beforeEach(() => {
    clearRows = useRows({ trigger: [{ id: 9, regionID: [4] }] });
  });
  afterEach(() => clearRows());

  test("close one after the other, and hold the camera between them", async () => {
    // Left pending on purpose: the tiles turn solid before the first door is awaited, so they can
    // be checked while nothing has loaded.
    const closing = level.addPassagewayIDs([3, 4]);
    expect([typeAt(90, 30), typeAt(500, 30)]).toEqual([GridTypes.Block, GridTypes.Block]);
    const first = await doorArrives();
    expect(first.x).toBe(89.5);
    await doorArrives();
    await closing;
    // Only area 4 has `focusHero`, and a single area without it is enough to hold the camera. The
    // rectangle runs between the left edges, 480 - 60 = 420.
    expect(level.fixRect).toMatchObject({ x: 60, width: 420, height: 1 });
    level.removePassagewayIDs();
    expect([typeAt(90, 30), typeAt(500, 30)]).toEqual([GridTypes.None, GridTypes.None]);
    expect(free).toHaveBeenCalledTimes(2);
  });

  test("nobody is walled in", async () => {
    const [hero] = world.actors;
    hero.setPositionForce(80, 180);
    await level.addPassagewayIDs([3], false);
    // The ways out are 60 - 30 = 30 and 120 + 30 = 150. From x = 80 the left one is nearer, 50
    // against 70, and its tile is free.
    expect(hero.x).toBe(60 - 30);
  });

  test("a trigger takes away its own door, though another closed without one", async () => {
    await level.addPassagewayIDs([3], false);
    // The last argument keeps passage 3 closed. It stands first in the list without a skeleton, so
    // the trigger must find its door by id, not by position.
    level.addPassagewayIDs([4], true, false);
    const door = await doorArrives();
    level.removePassagewayID(9);
    expect(free).toHaveBeenCalledExactlyOnceWith(door);
    expect(world.camera.cameraType).toBe(CameraType.HeroFocus);
  });

  // Each door is looked up in the list of closed ones before loading and again after it. The first
  // fails the second check and is freed; the next fails the first check and never asks for a
  // skeleton.
  test("a door that arrives after the level is gone goes back, and no other follows", async () => {
    level.addPassagewayIDs([3, 4]);
    level.destroy();
    const door = await doorArrives();
    expect(loading).toHaveLength(0);
    expect(free).toHaveBeenCalledExactlyOnceWith(door);
  });
});

describe("parallax layers", () => {
  const layer = (distance: number, ttw?: number) =>
    Object.assign(new Node(), { __distanceScale: distance, ttw }) as MiddleLayer;

  test("lie behind the world's root, the first one farthest back", () => {
    const middles = [layer(0.2), layer(0.4), layer(0.6)];
    build(middles);
    expect(middles.map(({ zIndex }) => zIndex)).toEqual([-4, -3, -2]);
    expect(level.middleMapEffCon!.zIndex).toBe(-1);
  });

  test("lag behind the camera, and drift until their picture repeats", () => {
    const still = layer(0.5);
    const drifting = [layer(0.5, 500), layer(0.5, 500)];
    build([still, ...drifting], [0, 100, -100]);
    // Taking off the still layer's pivot leaves the drift alone. After 45 steps of 0.1 at speed
    // 100 it is 450; after 55 it would be 550, which wraps at the `ttw` of 500 to 50. Rounding
    // absorbs the error of adding 0.1 repeatedly.
    const offsets = () => drifting.map(({ pivotX }) => Math.round(pivotX - still.pivotX));
    for (let i = 0; i < 45; i++) level.updateTransform(0.1, 0, 0, 0, 1);
    expect(still.pivotX).toBe(150);
    expect(offsets()).toEqual([450, -450]);
    for (let i = 0; i < 10; i++) level.updateTransform(0.1, level.width, 0, 0, 1);
    expect(still.pivotX).toBe(450);
    expect(offsets()).toEqual([50, -50]);
  });
});
