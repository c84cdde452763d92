/*
 * Builds maps, worlds and levels from drawings in text, so that a test can show its terrain in its
 * source. A drawing becomes a code layer, the layer a map, the maps a TMXWorld, and groundOf wraps
 * that in a Ground with its graph built.
 */
import { GG } from "../../common/GameGlobal.ts";
import { Ground } from "../level/Ground.ts";
import { GridTypes } from "../map/GridTypes.ts";
import type { ExitParams } from "../map/passages.ts";
import type { RoomLink } from "../map/RoomLink.ts";
import { TMXMapResource } from "../map/TMXMapResource.ts";
import { TMXWorld } from "../map/TMXWorld.ts";
import type { TiledLayer, TiledMap, TiledObject, TiledObjectLayer, TiledProperty } from "../map/tiled.ts";
import { tiledObject } from "../map/tiled.ts";

const codes: Record<string, GridTypes> = {
  ".": GridTypes.None,
  "#": GridTypes.Block,
  "=": GridTypes.Platform,
  "|": GridTypes.ExitRight1,
  "<": GridTypes.ExitLeft1,
  "?": GridTypes.Random1,
  "!": GridTypes.NoBlock,
};

/**
 * Any white space parts the rows, so a drawing may be indented but has no blanks inside a row; "."
 * marks an empty tile.
 */
const rowsOf = (plan: string) => plan.trim().split(/\s+/);

/** A code layer from a drawing: "." empty, "#" solid, "=" one-way platform. */
export function codeLayer(name: string, plan: string): TiledLayer {
  const rows = rowsOf(plan);
  // Tile numbers start at 1, as firstgid in mapOf says, and 0 means no tile. So a code n is stored
  // as n + 1. Signs have to be listed in codes.
  const data = [...rows.join("")].map((sign) => (codes[sign] === GridTypes.None ? 0 : codes[sign] + 1));
  return { type: "tilelayer", name, visible: true, width: rows[0].length, height: rows.length, data };
}

export const objectLayer = (name: string, objects: Partial<TiledObject>[]): TiledObjectLayer => ({
  type: "objectgroup",
  name,
  visible: true,
  objects: objects.map((object, i) => tiledObject(i + 1, object)),
});

export const properties = (values: Record<string, unknown>): TiledProperty[] =>
  Object.entries(values).map(([name, value]) => ({ name, value }));

/**
 * The first row gives the width, so all rows need the same length. The tileset figures fit tiles
 * of 60: 1080 / 60 = 18 columns, 1020 / 60 = 17 rows, 306 tiles.
 */
export function mapOf(plan: string, ...layers: TiledLayer[]): TiledMap {
  const rows = rowsOf(plan);
  return {
    width: rows[0].length,
    height: rows.length,
    tilesets: [{ firstgid: 1, image: "tiles.png", imagewidth: 1080, imageheight: 1020, columns: 18, tilecount: 306 }],
    layers: [codeLayer("type", plan), ...layers],
  };
}

export interface Placed {
  map: TiledMap;
  tx?: number;
  ty?: number;
  exits?: ExitParams;
  links?: RoomLink[];
}

export function worldOf(...maps: (TiledMap | Placed)[]): TMXWorld {
  // Written into the shared settings object, where the values stay after the call.
  Object.assign((GG.Setting ??= {} as typeof GG.Setting), {
    MOVECOST_HORIZONTAL: 10,
    MOVECOST_UP: 20,
    MOVECOST_DOWN: 4,
    MOVECOST_TILTUP: 10,
    MOVECOST_TILTDOWN: 15,
    FORCE_MOVE_TIME_SCALE: 0.3,
  });
  const world = new TMXWorld();
  for (const given of maps) {
    // A bare map has no "map" key and goes to 0, 0. Several maps need places of their own, or they
    // lie on each other.
    const { map, tx = 0, ty = 0, exits, links }: Placed = "map" in given ? given : { map: given };
    world.pushMap(undefined, undefined, new TMXMapResource("test", map, ""), tx, ty, exits, links);
  }
  return world;
}

/** A level with its ways, from one or more drawings. A tile is 60 pixels. */
export function groundOf(...maps: (string | TiledMap | Placed)[]): Ground {
  const ground = new Ground(worldOf(...maps.map((map) => (typeof map === "string" ? mapOf(map) : map))));
  ground.buildGraph(ground.mapInstances);
  return ground;
}
