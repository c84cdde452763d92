/*
 * Paints a level in minimap pixels: first the free tiles of a map instance, joined into horizontal
 * strips, then its platforms as thin bars over them. The drawing is wiped at the start, so a
 * repeated call replaces the picture.
 */
import type { Drawing } from "../../../engine/draw/Drawing.ts";
import { Consts } from "../../../world/Consts.ts";
import type { Ground } from "../../../world/level/Ground.ts";
import { GridTypes } from "../../../world/map/GridTypes.ts";
import type { MapInstance } from "../../../world/map/MapInstance.ts";
import { SCALE } from "./Markers.ts";

/** Colours of what is open, and of what one stands on. */
export interface TerrainLook {
  air: string;
  platform: string;
}

const DUSKY: TerrainLook = { air: "#123240e6", platform: "#f2cb70ee" };
const TILE = Consts.TileWidth / SCALE;
const THICKNESS = 4;

/** Where bodies can move, and the platforms on which they stand. */
export function drawTerrain(draw: Drawing, ground: Ground, { air, platform }: TerrainLook = DUSKY) {
  draw.clear();
  for (const map of ground.mapInstances) {
    for (const [column, row, length] of openRuns(map)) {
      draw.rect((map.tx + column) * TILE, (map.ty + row) * TILE, length * TILE, TILE, air);
    }
    for (const { disable_, left, right, y } of map.platforms_) {
      // Platform edges are scaled as they are, while tiles first need the map's own offset in
      // tiles.
      if (!disable_ && y !== 0) draw.rect(left / SCALE, y / SCALE, (right - left) / SCALE, THICKNESS, platform);
    }
  }
}

/** Free tiles that lie side by side. */
function* openRuns({ types, res }: MapInstance): Generator<[column: number, row: number, length: number]> {
  const columns = res.width / Consts.TileWidth;
  for (let row = 0; row * columns < types.length; row++) {
    let start = 0;
    // Runs one column past the end, so that a strip reaching the edge is closed too. Four tiles of
    // free, free, blocked, free yield start 0 with length 2, then start 3 with length 1.
    for (let column = 0; column <= columns; column++) {
      if (column < columns && types[row * columns + column] === GridTypes.None) continue;
      if (column > start) yield [start, row, column - start];
      start = column + 1;
    }
  }
}
