/*
 * Keeps one TMXMapResource a map in a table, under its URL or, for a room built in code, under a
 * key made of its measures. Files of a batch become resources only after the loader has delivered
 * them all. Entries are not taken out again, so callers with the same key share one object.
 */
import { loader } from "../../engine/Loader.ts";
import { Consts } from "../Consts.ts";
import { GridTypes } from "./GridTypes.ts";
import { TMXMapResource } from "./TMXMapResource.ts";
import type { TiledMap } from "./tiled.ts";
import { getDir, tiledObject } from "./tiled.ts";

const cache = new Map<string, TMXMapResource>();

/** A walled room with an opening above the floor on both sides and a port in its middle. */
function simpleRoom(tileNumX: number, tileNumY: number, doorHeight: number): TiledMap {
  // The tile set below starts at id 1, and collectTileTypes takes that 1 off again, which leaves
  // GridTypes.Block. An id of 0 is an empty cell.
  const block = GridTypes.Block + 1;
  const data: number[] = [];
  for (let y = 0; y < tileNumY; y++) {
    const isFloor = y === 0 || y === tileNumY - 1;
    // With 10 rows and a door height of 3 the side walls end at row 5, so rows 6 to 8 are open
    // above the floor in row 9.
    const hasWalls = y <= tileNumY - doorHeight - 2;
    for (let x = 0; x < tileNumX; x++) {
      const isSide = x === 0 || x === tileNumX - 1;
      data.push(isFloor || (hasWalls && isSide) ? block : 0);
    }
  }
  const port = tiledObject(1, {
    name: "Port_1",
    type: "Port",
    x: tileNumX * Consts.TileWidth * 0.5,
    y: (tileNumY - 1) * Consts.TileHeight,
    point: true,
    properties: [{ name: "id", type: "int", value: 300000 }],
  });
  return {
    width: tileNumX,
    height: tileNumY,
    tilesets: [
      {
        firstgid: 1,
        image: "dynamic/datas/map/images/tiles.png",
        imagewidth: 0,
        imageheight: 0,
        columns: 18,
        tilecount: 306,
      },
    ],
    layers: [
      { type: "tilelayer", name: "type", visible: false, width: tileNumX, height: tileNumY, data },
      { type: "objectgroup", name: "objects", visible: false, objects: [port] },
    ],
  };
}

/** Every map file is read once for the whole run. */
export const TMXMapResourceCache = {
  /** The maps in the order asked for, or nothing when any of them can't be had. */
  async asyncBatchLoad(urls: readonly string[]): Promise<TMXMapResource[] | undefined> {
    const missing = urls.filter((url) => !cache.has(url));
    if (missing.length > 0) {
      const loaded = await new Promise<boolean>((resolve) => loader.loadAll(missing, resolve));
      // The table is still untouched here, so a later call asks for the same files again.
      if (!loaded) return undefined;
    }
    return urls.map((url) => {
      // Looked up anew after the wait, because a repeated URL or another batch may have made the
      // resource meanwhile.
      let resource = cache.get(url);
      if (!resource) {
        resource = new TMXMapResource(url, loader.get<TiledMap>(url)!, getDir(url));
        cache.set(url, resource);
      }
      return resource;
    });
  },

  createSimpleRoom(tileNumX: number, tileNumY: number, doorHeight: number): TMXMapResource {
    const key = `simple_room_${tileNumX}_${tileNumY}_${doorHeight}`;
    let resource = cache.get(key);
    if (!resource) {
      resource = new TMXMapResource(key, simpleRoom(tileNumX, tileNumY, doorHeight), "");
      cache.set(key, resource);
    }
    return resource;
  },
};
