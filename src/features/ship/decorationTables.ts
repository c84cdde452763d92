import { DecorationAreaType } from "../../common/names/Carrier.ts";
import { DB } from "../../config/DB.ts";
import type { Row } from "../../config/rows.ts";

type Decoration = Row<"homeDecrate">;
/** Rows by their kind within an area. */
export type DecorationsByKind = Map<number, Decoration[]>;

/** How many kinds an area has. */
const kinds = { [DecorationAreaType.Ground]: 9, [DecorationAreaType.Wall]: 3, [DecorationAreaType.Top]: 2 };

const FIRST_ID = 2_000_000;
const AREA_ROWS = 10_000;

/** All furniture and backdrops by area and kind. The numbers of an area have no gaps. */
export function readDecorations(): Map<number, DecorationsByKind> {
  const areas = new Map(
    Object.entries(kinds).map(([area, count]) => [
      Number(area),
      new Map(Array.from({ length: count }, (_, i): [number, Decoration[]] => [i + 1, []])),
    ]),
  );
  for (const area of areas.keys()) {
    for (let id = FIRST_ID + area * AREA_ROWS + 1; ; id++) {
      const row = DB.HomeDecrateJson.get(id);
      if (!row) break;
      const list = areas.get(row.type)?.get(row.typeId);
      if (list) list.push(row);
      else console.warn(`解析装扮表错误:id${id}`);
    }
  }
  return areas;
}
