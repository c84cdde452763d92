import type { MapObjectType } from "../../src/world/map/objectTypes.ts";
import type { TiledObject } from "../../src/world/map/tiled.ts";
import type { SourceRow } from "../tables/source.ts";
import type { planks, props, terrains } from "./tiles/index.ts";

type Value = number | string | boolean;

/** A map object before it has its place. */
export interface Thing extends Partial<Pick<TiledObject, "width" | "height" | "polyline" | "rotation">> {
  type: MapObjectType;
  /** For things that the game looks up by it. */
  name?: string;
  properties?: Record<string, Value>;
  /** Places of its reward boxes, in tiles from where it stands. */
  boxes?: [x: number, y: number][];
  /** Spawners have layers of their own, and so have the rooms of the ship. */
  layer?: "objects" | "spawners" | "spawnersTop" | "rooms";
}

/** A rectangle of cells with what it means. Columns and rows count from 0. */
export interface Region extends Thing {
  column: number;
  row: number;
  columns: number;
  rows: number;
}

/** A thing that stands free in the air, in tiles and parts of them. */
export interface Place extends Thing {
  column: number;
  row: number;
}

/**
 * One map, drawn with signs: "." air, "#" solid ground, ":" air with ground behind it, "=" planks to jump through, "<"
 * and ">" the first exits to the left and right. Any other sign is a thing or a prop that stands on the lower edge of its
 * cell.
 */
export interface MapSource {
  plan: string;
  terrain: keyof typeof terrains;
  planks: keyof typeof planks;
  things: Record<string, Thing | keyof typeof props>;
  regions?: Region[];
  places?: Place[];
  /** The hour whose pictures stand behind it. */
  sky: "harbour" | "meadow" | "ruins" | "night" | "storm";
  /** The land that is seen beyond the map. */
  land: "town" | "hills" | "ruins";
  /** Light of the surroundings. */
  ambient?: string;
  /** Its row of the map table, but for what the plan tells. */
  row: SourceRow<"map"> & { name: string; file: string };
}

export const map = (source: MapSource): MapSource => source;

const point =
  (type: MapObjectType, layer?: Thing["layer"]) =>
  (properties: Record<string, Value>): Thing => ({ type, layer, properties });

/** A way in or out; table rows of gates name it by its id. */
export const port = (id: number) => point("Port")({ id });
/** Where the heroes of other players come in. */
export const otherHeroPort = (id: number) => point("OtherHeroPort")({ id });
export const npc = (id: number, visibleId = 0) => point("NPC")(visibleId ? { id, visibleId } : { id });
/** A thing of the town that opens a screen. */
export const building = (id: number) => point("Building")({ id });
export const spawner = (id: number, facing = -1) => point("Spawner", "spawners")({ id, facing });
/** Its boxes stand where it does, or so many tiles beside it. */
export const chest = (rewardAltar_id: number, ...boxes: [x: number, y: number][]): Thing => ({
  ...point("RewardAltar")({ rewardAltar_id }),
  boxes: boxes.length ? boxes : [[0, 0]],
});
export const altar = (id: number, altarId: number) => point("Altar")({ id, altarId });
export const relicAltar = (id: number) => point("RelicAltar")({ id, relicAltar_id: 1 });
export const staminaLantern = (id: number) => point("LanternStrength")({ id, LanternStrength_id: 1 });
export const teleportAltar = (id: number) => point("TeleportAltar")({ id });
/** Leads back to the harbour, and in some stages to victory. */
export const wayHome = (id: number) => point("BackMainCity")({ id });
/** Lanterns of one kind are used up together. */
export const lampOil = (id: number, lanternId: number, time: number) =>
  point("LanternInteraction")({ id, lanternId, time });
/** Where triggers drop their loot. */
export const lootPoint = (id: number) => point("CreateLootPoint")({ id });
/** Something that lies there to be found. */
export const find = (id: number, drop_id: number) => point("Drop")({ id, drop_id });
export const fountain = (id: number, addHPAltar_id: number) => point("AddHPAltar")({ id, addHPAltar_id });
export const savePoint = (id: number) => point("SavePoint")({ id });
export const effect = (id: number, mapEffectCid: number) => point("SFX")({ id, mapEffectCid, isInit: true });

/** A screen that stands in the map, from its upper left corner. */
export const board = (name: string, column: number, row: number): Place => ({
  type: "UI",
  column,
  row,
  properties: { name },
});

/** Brightens a dark map around it, so many tiles wide. */
export const light = (column: number, row: number, width = 6, color = "#ffd9a0"): Place => ({
  type: "Light",
  column,
  row,
  properties: { url: "scene/player_light.png", color, scaleX: width / 6, scaleY: width / 6 },
});

/** From where the thing stands, in tiles. */
const along = (line: [number, number][]) => ({
  polyline: [[0, 0] as const, ...line].map(([x, y]) => ({ x: x * 60, y: y * 60 })),
});

/** A trap, and the line along which it goes, if it does. */
export const trap = (trapId: number, ...line: [number, number][]): Thing => ({
  ...point("Trap")({ trapId }),
  ...(line.length > 0 && along(line)),
});
/** Carries the leading hero along a line, so many pixels a second. */
export const updraught = (speed: number, ...line: [number, number][]): Thing => ({
  ...point("ForceMove")({ forceMoveId: 1, speed }),
  ...along(line),
});

const region =
  (type: MapObjectType) =>
  (
    id: number,
    column: number,
    row: number,
    columns: number,
    rows: number,
    more: Record<string, Value> = {},
  ): Region => ({
    type,
    column,
    row,
    columns,
    rows,
    properties: { id, ...more },
  });

/** Where a fight is held together. */
export const battleArea = region("Area");
/** A passage that triggers close. It reaches up to the floor, not into it. */
export const door = region("IsolationArea");
/**
 * Where the last fight of a stage is held, from the top of the map down: both ends close behind the hero. The ground may
 * lie lower at the way in.
 */
export const closedArea = (column: number, columns: number, rows: number, rowsAtEntry = rows): Region[] => [
  battleArea(1, column, 0, columns, rows, { lockCamera: false, scaleCamera: 1 }),
  door(1, column, rowsAtEntry - 2, 1, 2, { entityOff: false, focusHero: true }),
  door(2, column + columns - 1, rows - 2, 1, 2, { entityOff: false, focusHero: true }),
];
export const triggerArea = region("TriggerArea");
/** Fires a trigger when `needNum` of these monsters stand in it. */
export const monsterArea = region("CheckMonsterArea");

/** Where so many monsters of the secret worlds live. */
export const monsterWaters = (
  id: number,
  column: number,
  row: number,
  columns: number,
  rows: number,
  num: number,
): Region => region("SpawnMonsterArea")(id, column, row, columns, rows, { num });

/** Where a ruin may come up. */
export const ruin = (id: number, column: number, row: number): Place => ({
  type: "Remains",
  column,
  row,
  properties: { id },
});

/** Where the ship is when it comes into a sky for the first time. */
export const shipPort = (id: number, column: number, row: number): Place => ({
  type: "ShipPort",
  column,
  row,
  properties: { id },
});

/** Where the ship goes for a stage. */
export const stagePoint = (stage: number, column: number, row: number): Place => ({
  type: "LevelPoint",
  column,
  row,
  properties: { id: stage },
});

/** The dotted way that leads to a stage. */
export const route = (stage: number, ...corners: [column: number, row: number][]): Place => {
  const [column, row] = corners[0];
  return {
    type: "ChapterLine",
    column,
    row,
    properties: { id: stage },
    polyline: corners.map(([x, y]) => ({ x: (x - column) * 60, y: (y - row) * 60 })),
  };
};
