/*
 * Lists by name what can be put on a map, each entry being one or more things with offsets in
 * tiles, and turns a chosen entry into objects of a map file. The list is a function because it
 * reads the keys of several tables, which must be loaded by the time it is called. objectsAt
 * numbers the parts of an entry upwards from FIRST_ID, so the second teleport altar is made with
 * FIRST_ID + 1 to agree with its position in the array.
 */
import { placed } from "../data/maps/placed.ts";
import type { Thing } from "../data/maps/source.ts";
import {
  altar,
  battleArea,
  chest,
  door,
  effect,
  find,
  fountain,
  lampOil,
  light,
  lootPoint,
  npc,
  relicAltar,
  savePoint,
  spawner,
  staminaLantern,
  teleportAltar,
  trap,
  triggerArea,
  wayHome,
} from "../data/maps/source.ts";
import { DBC } from "../src/config/DBC.ts";
import type { TiledObject } from "../src/world/map/tiled.ts";

/**
 * Side of a tile in the units of the map. Offsets and sizes here are in tiles and are multiplied
 * by it.
 */
const TILE = 60;
/** Local ids of their own, beside those of the map. */
const FIRST_ID = 900;

/** So many tiles to the right of the place and above it. */
interface Beside {
  thing: Thing;
  x?: number;
  /**
   * Counts upwards, whereas y on the map grows downwards, so objectsAt subtracts it: 2 means 120
   * less. Left out, it is 0.
   */
  y?: number;
}

const one = (thing: Thing): Beside[] => [{ thing }];
/**
 * Works on a copy, whose size replaces whatever the thing came with. The offset lifts it by its
 * own height, so that it reaches from there down to the floor: 3 rows are 180 high and begin 180
 * above the place.
 */
const wide = (thing: Thing, columns: number, rows: number): Beside[] => [
  { thing: { ...thing, width: columns * TILE, height: rows * TILE }, y: rows },
];
const platform = (block: boolean) => wide({ type: "DynamicPlatform", properties: { block } }, 3, 1);
/**
 * The given properties come last and can replace the defaults.
 */
const special = (properties: Record<string, string | number>) =>
  wide({ type: "SpecialbehaviorArea", properties: { id: 1, req_facing: 1, jump_speed: 0, ...properties } }, 3, 3);
/**
 * Makes pairs for Object.fromEntries. The id in the name, as in "Drop 1021", keeps rows of one
 * kind from overwriting each other.
 */
const rows = (name: string, ids: readonly number[], make: (id: number) => Thing) =>
  ids.map((id): [string, Beside[]] => [`${name} ${id}`, one(make(id))]);

/** Everything that maps place, by its name here. */
export const things = (): Record<string, Beside[]> => ({
  ...Object.fromEntries([
    ...rows("RewardAltar", DBC.mapItemAltar.keys(), (id) => chest(id, [0, 0], [2, 0])),
    ...rows("Altar", DBC.altar.keys(), (id) => altar(FIRST_ID, id)),
    ...rows("Drop", [1021, 1031, 1032, 1033], (id) => find(FIRST_ID, id)),
    ...rows("Trap", DBC.trap.keys(), (id) => trap(id, [4, 0])),
    ...rows("SFX", DBC.mapEffect.keys(), (id) => effect(FIRST_ID, id)),
  ]),
  RelicAltar: one(relicAltar(FIRST_ID)),
  LanternStrength: one(staminaLantern(FIRST_ID)),
  AddHPAltar: one(fountain(FIRST_ID, 1)),
  TeleportAltar: [{ thing: teleportAltar(FIRST_ID) }, { thing: teleportAltar(FIRST_ID + 1), x: 8 }],
  BackMainCity: one(wayHome(FIRST_ID)),
  LanternInteraction: one(lampOil(FIRST_ID, 1, 60)),
  "Light (dark)": [-4, 0, 4].map((x) => ({ thing: light(0, 0, 8), x, y: 2 })),
  "DynamicPlatform (solid)": platform(true),
  "DynamicPlatform (one way)": platform(false),
  "SpecialbehaviorArea (dash)": special({ is_dash: "true" }),
  "SpecialbehaviorArea (jump)": special({ is_jump: "true" }),
  ForceMove: one({
    type: "ForceMove",
    properties: { forceMoveId: 1, speed: 500 },
    polyline: [
      { x: 0, y: 0 },
      { x: 300, y: -300 },
      { x: 700, y: -60 },
    ],
  }),
  NPC: one(npc(30001)),
  Spawner: one(spawner(FIRST_ID)),
  CreateLootPoint: one(lootPoint(FIRST_ID)),
  SavePoint: one(savePoint(FIRST_ID)),
  Area: wide(battleArea(FIRST_ID, 0, 0, 1, 1), 8, 6),
  IsolationArea: wide(door(FIRST_ID, 0, 0, 1, 1), 1, 2),
  TriggerArea: wide(triggerArea(FIRST_ID, 0, 0, 1, 1), 4, 4),
});

/** The objects of a thing for a map file, at a place on the floor. */
export const objectsAt = (parts: readonly Beside[], at: { x: number; y: number }): TiledObject[] =>
  parts.map(({ thing, x = 0, y = 0 }, i) => placed(thing, FIRST_ID + i, at.x + x * TILE, at.y - y * TILE));
