import { existsSync } from "node:fs";
import { dirname, join } from "node:path";
import { TILE } from "../../../data/maps/tiles/Terrain.ts";
import { GridTypes } from "../../../src/world/map/GridTypes.ts";
import { isMadeType, isMarkType, isRecordType } from "../../../src/world/map/objectTypes.ts";
import type { TiledMap, TiledObject } from "../../../src/world/map/tiled.ts";
import {
  findCodeTileset,
  findTileLayer,
  getPropertyNumber,
  isCodeTileset,
  TILE_ID,
} from "../../../src/world/map/tiled.ts";

/** Room that somebody needs on the same floor, in pixels. */
interface Room {
  left: number;
  right: number;
}

/** Whatever has to stand on the ground, and the floor it needs beside it. */
const standing: Record<string, Room> = {
  Port: { left: 300, right: 0 },
  OtherHeroPort: { left: 0, right: 0 },
  Spawner: { left: 0, right: 0 },
  // The hero comes up to 149 px near, on whichever side he is.
  NPC: { left: 150, right: 150 },
  Building: { left: 0, right: 0 },
};

const regions = new Set([
  "Area",
  "TriggerArea",
  "IsolationArea",
  "CheckMonsterArea",
  "SpawnMonsterArea",
  "SpecialbehaviorArea",
  "RecordPoint",
  "DynamicPlatform",
]);

/** Bear the ids of stages, which are as long as they like. */
const ofStages = new Set(["LevelPoint", "ChapterLine"]);

/** What is wrong with a map file: each fault names the file, the object and the reason. */
export function checkMap(file: string, map: TiledMap, folder: string): string[] {
  const faults: string[] = [];
  const codes = findCodeTileset(map);
  const type = findTileLayer(map, "type");
  if (!codes || !type) return [`${file}: no ${type ? 'tile set "tiles.png"' : 'layer "type"'}`];

  for (const tileset of map.tilesets) {
    const path = join(folder, dirname(file), tileset.image);
    if (!isCodeTileset(tileset) && !existsSync(path)) faults.push(`${file}: no picture ${tileset.image}`);
  }
  for (const layer of map.layers) {
    if (layer.type === "tilelayer" && layer.data.length !== map.width * map.height) {
      faults.push(`${file}: layer "${layer.name}" does not cover the map`);
    }
  }

  const typeAt = (x: number, y: number): GridTypes => {
    const [column, row] = [Math.floor(x / TILE), Math.floor(y / TILE)];
    if (column < 0 || row < 0 || column >= map.width || row >= map.height) return GridTypes.Block;
    const id = type.data[column + row * map.width] & TILE_ID;
    return id === 0 ? GridTypes.None : id - codes.firstgid;
  };
  const isFloor = (x: number, y: number) => typeAt(x, y) !== GridTypes.None && typeAt(x, y - 1) !== GridTypes.Block;

  const faultOf = (object: TiledObject): string | undefined => {
    const { x, y, width, height } = object;
    if (![isRecordType, isMadeType, isMarkType].some((isKnown) => isKnown(object.type)))
      return "is of no type in objectTypes.ts";
    if (x < 0 || y < 0 || x + width > map.width * TILE || y + height > map.height * TILE) return "lies outside the map";
    if (object.type in standing) {
      const { left, right } = standing[object.type];
      if (y % TILE !== 0 || !isFloor(x, y)) return "does not stand on the ground";
      for (let at = x - left; at <= x + right; at += TILE / 2) {
        if (!isFloor(at, y)) return `needs ${left} px of floor to the left and ${right} px to the right`;
      }
    } else if (regions.has(object.type)) {
      if (!width || !height) return "has no size";
      if (object.type === "Area" && y > 0) return "does not reach the top of the map: one jump leads out of the fight";
      if (object.type === "IsolationArea") {
        for (let at = x; at <= x + width; at += TILE / 2) {
          for (let down = y; down <= y + height; down += TILE / 2) {
            if (typeAt(at, down) !== GridTypes.None) return "closes a passage over tiles that are not empty";
          }
        }
        if ((x + width) % TILE === 0 || (y + height) % TILE === 0) return "touches the tiles beside it; leave a pixel";
      }
    } else if (object.type === "ForceMove" && !(getPropertyNumber(object.properties, "speed") > 0)) {
      return "has no speed: its path would never end";
    }
    return undefined;
  };

  for (let y = 0; y < map.height * TILE; y += TILE) {
    for (let x = TILE; x < map.width * TILE; x += TILE) {
      const isSeam =
        [x - TILE, x]
          .map((at) => typeAt(at, y))
          .sort()
          .join() === `${GridTypes.Block},${GridTypes.Platform}`;
      if (!isSeam || !isFloor(x - TILE, y) || !isFloor(x, y)) continue;
      faults.push(`${file}: a plank goes on as solid ground at (${x}, ${y}), where a dash would get stuck`);
    }
  }

  const seen = new Set<string>();
  for (const layer of map.layers) {
    if (layer.type !== "objectgroup") continue;
    for (const object of layer.objects) {
      if (layer.name === "navigations") continue;
      const id = getPropertyNumber(object.properties, "id");
      const name = `${object.type} ${id}`;
      const fault =
        faultOf(object) ??
        (id >= 65536 && !ofStages.has(object.type)
          ? "has an id above 65535"
          : id > 0 && seen.has(name)
            ? "has the id of another"
            : undefined);
      seen.add(name);
      if (fault) faults.push(`${file}: object ${object.id} (${object.type || "without type"}) ${fault}`);
    }
  }
  return faults;
}
