/*
 * Places map objects in the second of two maps, reads them into `MapRecords` and compares the
 * results. Since that map is shifted and has index 1, a mix-up of local and world positions, or of
 * local and global ids, shows in the numbers.
 */
import { expect, test } from "vitest";
import { Level } from "../level/Level.ts";
import { mapOf, objectLayer, properties, worldOf } from "../testing/ground.ts";
import { MapRecords } from "./MapRecords.ts";
import type { TiledObject } from "./tiled.ts";

const PLAN = `
  ....
  ....
  ####`;

/** The records of objects in the second of two maps, which lies four tiles to the right. */
function read(...objects: Partial<TiledObject>[]) {
  // Four tiles of 60 add 240 to each x; y stays as drawn.
  const level = new Level(worldOf(mapOf(PLAN), { map: mapOf(PLAN, objectLayer("spawnersTop", objects)), tx: 4 }));
  const records = new MapRecords();
  for (const object of level.mapObjects) records.add(level, object);
  return { level, records };
}

/**
 * What map index 1 adds to a local id.
 */
const GLOBAL = 1 << 16;

test("a spawner stands on the nearest row of tiles, or keeps the rectangle it was drawn as", () => {
  const { level, records } = read(
    { type: "Spawner", x: 30, y: 89, properties: properties({ id: 5, facing: -1 }) },
    { type: "Spawner", x: 30, y: 90, properties: properties({ id: 6 }) },
    { type: "Spawner", x: 30, y: 89, width: 10, height: 20, properties: properties({ id: 7 }) },
  );
  // 89 / 60 rounds to row 1, at 60, and 90 / 60 rounds up to row 2, at 120. The third has a size
  // and keeps its 89. A missing facing means right.
  expect(records.spawnPoints.map(({ id, x, y, facing }) => [id - GLOBAL, x, y, facing])).toEqual([
    [5, 270, 60, -1],
    [6, 270, 120, 1],
    [7, 270, 89, 1],
  ]);
  expect(records.spawnPoints[2].defaultBodyRect).toMatchObject({ x: 270, y: 89, width: 10, height: 20 });
  expect([level.spawners[1], level.spawnersTop[1]]).toEqual([
    [5, 6, 7],
    [5, 6, 7],
  ]);
});

test("a port stands on the ground below it, and fails by name without one", () => {
  const port = { type: "Port", x: 100, y: 10, properties: properties({ id: 1 }) };
  // The ground is row 2, whose top is at 120. The map ends at 180, so nothing lies below 190.
  expect(read(port).records.ports).toMatchObject([{ id: GLOBAL + 1, x: 340, y: 120 }]);
  expect(() => read({ ...port, y: 190 })).toThrow("test: object 1 (Port) has no platform below");
});

test("areas, paths and lists are read in their own forms", () => {
  const { records } = read(
    { type: "Area", x: 10, y: 20, width: 30, height: 40, properties: properties({ id: 1, lockCamera: "true" }) },
    { type: "IsolationArea", x: 10, properties: properties({ id: 2, entityOff: "1", focusHero: true }) },
    {
      type: "Trap",
      x: 10,
      y: 20,
      polyline: [
        { x: 0, y: 0 },
        { x: 5, y: 6 },
      ],
      properties: properties({ trapId: 3 }),
    },
    {
      type: "RewardAltar",
      id: 77,
      properties: properties({ rewardBoxPos1: "1,2", rewardBoxPos2: "3,4", rewardBoxPos4: "5,6" }),
    },
    { type: "CheckMonsterArea", properties: properties({ id: 4, monsterIds: "21,22" }) },
    { type: "SpecialbehaviorArea", width: 60, height: 60, properties: properties({ id: 8, req_facing: 0 }) },
    { type: "Unheard-of" },
  );
  // `left` is in the world, 240 + 10, while `x` stays the place within the map.
  expect(records.areas.get(GLOBAL + 1)).toMatchObject({ left: 250, right: 280, x: 10, isLockCamera: true });
  // The text "1" does not count as true here, unlike "true" or a real true.
  expect(records.mapDoorArea.get(GLOBAL + 2)).toMatchObject({ entityOff: false, focusHero: true });
  expect(records.trapPoints).toMatchObject([
    {
      id: 3,
      movePoints: [
        { x: 250, y: 20 },
        { x: 255, y: 26 },
      ],
    },
  ]);
  // Box 3 is missing, so the reading stops there and box 4 is not found.
  expect([...records.rewardAltarPoints[0].createPoints.keys()]).toEqual([1, 2]);
  expect(records.rewardAltarPoints[0].id).toBe(GLOBAL + 77);
  expect(records.checkMonsterAreas.get(GLOBAL + 4)!.monsterIds).toEqual([21, 22]);
  // This id stays local, and a facing of 0 is taken as right.
  expect(records.specialbehaviorArea[0]).toMatchObject({ id: 8, req_facing: 1, area: { minX: 240, maxX: 300 } });
});
