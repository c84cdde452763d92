import type { SourceRow } from "../tables/source.ts";
import { plans } from "./plans/index.ts";
import type { MapSource } from "./source.ts";

/** The lowest free cell of the opening drawn with `sign`, as [column, row]. */
function exitAt(rows: string[], sign: string): number[] {
  const row = rows.findLastIndex((line) => line.includes(sign));
  return row < 0 ? [] : [rows[row].indexOf(sign), row];
}

function rowOf({ plan, sky, land, row }: MapSource): SourceRow<"map"> {
  const rows = plan.trim().split(/\s+/);
  return {
    mapId: row.id,
    tileNumX: rows[0].length,
    tileNumY: rows.length,
    leftExits: exitAt(rows, "<"),
    rightExits: exitAt(rows, ">"),
    loadingPic: sky,
    bg: `sky_${sky}.webp`,
    bgScale: 1,
    middle: [`islands_${sky}.webp`, `clouds_${sky}.webp`, `${land}_${sky}.webp`],
    middleScale: [0.25, 0.4, 0.6],
    middleFixedRatio: [0.8, 0.9, 1],
    middleType: [1, 1, 1],
    middleSpeed: [0, 9, 0],
    ...row,
  };
}

/** The rows of the map table, as the plans tell them. */
export const mapRows = plans.map(rowOf);
