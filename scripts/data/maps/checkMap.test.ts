import { expect, test } from "vitest";
import type { TiledMap, TiledObject } from "../../../src/world/map/tiled.ts";
import { mapOf, objectLayer, properties } from "../../../src/world/testing/ground.ts";
import { checkMap } from "./checkMap.ts";

const PLAN = `
  ..............
  ..............
  ....#.........
  ##############`;

const objects = (...list: Partial<TiledObject>[]) => mapOf(PLAN, objectLayer("objects", list));
const of = (type: string, x: number, y: number, more: Partial<TiledObject> = {}) => ({ type, x, y, ...more });

test.each<[string, TiledMap, string | undefined]>([
  ["a port on its floor", objects(of("Port", 690, 180)), undefined],
  ["a port in the air", objects(of("Port", 690, 100)), "object 1 (Port) does not stand on the ground"],
  [
    "heroes who would stand in a wall",
    objects(of("Port", 500, 180)),
    "object 1 (Port) needs 300 px of floor to the left",
  ],
  ["a door", objects(of("IsolationArea", 60, 0, { width: 59, height: 179 })), undefined],
  ["a door in its floor", objects(of("IsolationArea", 60, 0, { width: 59, height: 180 })), "tiles that are not empty"],
  ["a door that touches others", objects(of("IsolationArea", 60, 0, { width: 60, height: 90 })), "leave a pixel"],
  ["an area beyond the border", objects(of("Area", 800, 0, { width: 60, height: 60 })), "lies outside the map"],
  [
    "a fight that one can jump out of",
    objects(of("Area", 60, 60, { width: 60, height: 60 })),
    "leads out of the fight",
  ],
  ["a path without speed", objects(of("ForceMove", 60, 60)), "has no speed"],
  [
    "a plank that goes on as rock",
    mapOf(PLAN.replace("..#..", "==#..")),
    "a plank goes on as solid ground at (240, 120)",
  ],
  ["a word that means nothing", objects(of("Prot", 60, 60)), "is of no type"],
  [
    "two of one name",
    objects(...[60, 120].map((x) => of("SavePoint", x, 60, { properties: properties({ id: 1 }) }))),
    "object 2 (SavePoint) has the id of another",
  ],
  ["no collision layer", { ...mapOf(PLAN), layers: [] }, 'no layer "type"'],
  [
    "a picture that isn't there",
    { ...mapOf(PLAN), tilesets: [...mapOf(PLAN).tilesets, { ...mapOf(PLAN).tilesets[0], image: "no.png" }] },
    "no picture no.png",
  ],
])("the check of a map tells of %s", (_, map, fault) => {
  const faults = checkMap("7/room.json", map, "nowhere");
  if (fault === undefined) expect(faults).toEqual([]);
  else {
    expect(faults).toHaveLength(1);
    expect(faults[0]).toContain("7/room.json: ");
    expect(faults[0]).toContain(fault);
  }
});
