/*
 * Draws the visible tiles of the maps in two walks over the same cells. The first only counts the
 * tiles for each mesh, the second writes their corners once the buffers are prepared. Both walks
 * must choose the same tiles and meshes, or the counts would not fit what is written.
 */
import { Consts } from "../../Consts.ts";
import type { MapInstance } from "../MapInstance.ts";
import { isOpen } from "../passages.ts";
import type { TileUV } from "../TMXMapResource.ts";
import type { TiledTileLayer } from "../tiled.ts";
import { TILE_ID } from "../tiled.ts";
import type { DrawCommands } from "./DrawCommands.ts";
import { Pass } from "./DrawCommands.ts";
import type { TMXMesh } from "./TMXMesh.ts";

/** The cells of a map that the camera sees; right and bottom are not included. */
export interface MapVisiblePart {
  mapInstance: MapInstance;
  tileLeft: number;
  tileTop: number;
  tileRight: number;
  tileBottom: number;
}

const tile: TileUV = { arrayIndex: 0, x: 0, y: 0 };

export function drawParts(commands: DrawCommands, parts: readonly MapVisiblePart[]) {
  walk(commands, parts, Pass.Count);
  commands.prepareBuffers();
  walk(commands, parts, Pass.Write);
}

function walk(commands: DrawCommands, parts: readonly MapVisiblePart[], pass: Pass) {
  for (const part of parts) {
    for (const layer of part.mapInstance.res.imap.layers) {
      if (!layer.visible) continue;
      if (layer.type === "tilelayer") walkLayer(commands, part, layer, pass);
      else if (layer.name === "light") commands.breakCache();
      commands.endLayer();
    }
  }
}

function walkLayer(commands: DrawCommands, part: MapVisiblePart, { name, data }: TiledTileLayer, pass: Pass) {
  const { res, mask, rect } = part.mapInstance;
  // What covers a passage shows only while the passage is closed.
  const maskes = name.startsWith("cover") ? res.maskes_ : undefined;
  // Id 0 is skipped below, so the first tile drawn in a layer always looks up its picture and
  // mesh.
  let lastId = 0;
  let mesh: TMXMesh | undefined;
  for (let y = part.tileTop; y < part.tileBottom; y++) {
    for (let x = part.tileLeft; x < part.tileRight; x++) {
      // Cells lie row by row: in a map 20 tiles wide, x = 3 and y = 2 give 43.
      const i = x + y * res.tileNumX;
      const cell = data[i];
      const id = cell & TILE_ID;
      // `isOpen` is true for code 0, so without the test for 0 a cover tile that belongs to no
      // passage would vanish.
      if (id === 0 || (maskes && maskes[i] !== 0 && isOpen(mask, maskes[i]))) continue;
      if (id !== lastId) {
        lastId = id;
        res.getTileUV(tile, id);
        mesh = commands.getTargetMesh(tile.arrayIndex, pass);
      }
      if (pass === Pass.Count) mesh!.preAllocTileNum++;
      else mesh!.write(rect.x + x * Consts.TileWidth, rect.y + y * Consts.TileHeight, tile.x, tile.y, cell);
    }
  }
}
