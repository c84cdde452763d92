import { TILE } from "../../../data/maps/tiles/Terrain.ts";
import { GridTypes } from "../../../src/world/map/GridTypes.ts";
import type { TiledObject } from "../../../src/world/map/tiled.ts";
import { tiledObject } from "../../../src/world/map/tiled.ts";

/** What a jump can do, in tiles. */
const HIGHEST = 3;
const WIDEST = 4;

interface Run {
  left: number;
  right: number;
  row: number;
}

/**
 * The ways that an actor can't find by itself. It knows how to jump up through planks and to drop from them. Links are
 * needed from the edge of one platform to another beside it: up and down solid steps and over gaps.
 */
export function navigationObjects(types: GridTypes[], width: number, rows: string[], firstId: number): TiledObject[] {
  const typeAt = (x: number, y: number) => (x < 0 || x >= width || y < 0 ? GridTypes.Block : types[x + y * width]);
  const isFree = (x: number, from: number, to: number) => {
    for (let y = from; y < to; y++) if (typeAt(x, y) === GridTypes.Block) return false;
    return true;
  };

  const runs: Run[] = [];
  for (let row = 0; row < rows.length; row++) {
    for (let x = 0; x < width; x++) {
      const stands =
        typeAt(x, row) === GridTypes.Platform || (typeAt(x, row) === GridTypes.Block && isFree(x, row - 1, row));
      if (!stands) continue;
      const last = runs.at(-1);
      if (last?.row === row && last.right === x - 1) last.right = x;
      else runs.push({ left: x, right: x, row });
    }
  }

  const links: TiledObject[] = [];
  const add = (object: Partial<TiledObject>) => links.push(tiledObject(firstId + links.length + 1, object));
  const link = (fromX: number, fromRow: number, toX: number, toRow: number) =>
    add({
      x: (fromX + 0.5) * TILE,
      y: fromRow * TILE,
      polyline: [
        { x: 0, y: 0 },
        { x: (toX - fromX) * TILE, y: (toRow - fromRow) * TILE },
      ],
    });

  for (const run of runs) {
    for (const [edge, way] of [
      [run.left, -1],
      [run.right, 1],
    ]) {
      // The nearest place to land beside the edge. One tile away, a wall would still be in the way of a jump up.
      for (let away = 2; away <= WIDEST; away++) {
        const x = edge + way * away;
        const other = runs.find(
          ({ left, right, row }) => x >= left && x <= right && row >= run.row && row <= run.row + HIGHEST,
        );
        if (!other || other === run || (other.row === run.row && way < 0)) continue;
        const isAbove = other.left <= run.right && other.right >= run.left;
        if (isAbove && typeAt(edge, run.row) === GridTypes.Platform) break;
        const between = Array.from({ length: away }, (_, i) => edge + way * (i + 1));
        const isClear =
          between.every((column) => isFree(column, run.row - 2, run.row + 1)) && isFree(x, run.row, other.row);
        if (isClear) link(x, other.row, edge, run.row);
        break;
      }
    }
  }

  for (const [sign, side, x] of [
    ["<", "left1", 0],
    [">", "right1", width - 1],
  ] as const) {
    const exit = rows.findLastIndex((row) => row[x] === sign);
    if (exit < 0) continue;
    add({
      x: (x + 0.5) * TILE,
      y: (exit + 1) * TILE,
      point: true,
      properties: [{ name: "side", type: "string", value: side }],
    });
  }
  return links;
}
