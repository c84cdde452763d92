/*
 * Builds levels out of map data. Both ways fill a new TMXWorld and pass it with one map row to
 * makeLevel: a fixed map is pushed alone at 0, 0, while an outline is joined by
 * RandomWorldGenerator. A missing row or file stops the work with the id or url in the message.
 */
import { assert } from "../../common/assert.ts";
import { DB } from "../../config/DB.ts";
import type { Row } from "../../config/rows.ts";
import { makeLevel } from "../level/backdrop.ts";
import type { Level } from "../level/Level.ts";
import { RandomWorldGenerator } from "../map/random/RandomWorldGenerator.ts";
import { TMXMapResourceCache } from "../map/TMXMapResourceCache.ts";
import { TMXWorld } from "../map/TMXWorld.ts";

const MAPS = "dynamic/datas/map";

export const mapFile = ({ mapId, file }: Row<"map">) => `${MAPS}/${mapId}/${file}.json`;

/** The level of one map. */
export async function createMap(mapID: number): Promise<Level> {
  const row = assert(DB.MapJson.get(mapID), `no map ${mapID}`);
  const url = mapFile(row);
  const [map] = assert(await TMXMapResourceCache.asyncBatchLoad([url]), `${url} can't be had`);
  const world = new TMXWorld(false);
  world.pushMap(row, undefined, map, 0, 0);
  return makeLevel(world, row);
}

/** A level that is joined from rooms after an outline. All of it stands before the background of its first room. */
export async function createRandomMap(randomMapID: number): Promise<Level> {
  // This room serves twice: the generator gets it, and its map row then goes to makeLevel, so a
  // first room without one fails.
  const firstRoom = await RandomWorldGenerator.loadRoom(`${MAPS}/random/${randomMapID}.opml`);
  const world = new TMXWorld(true);
  await RandomWorldGenerator.generate(world, firstRoom);
  return makeLevel(world, assert(firstRoom.mapCFG, `the first room of outline ${randomMapID} has no map`));
}
