/*
 * Swaps chosen tables of `DB` for rows in memory and gives back a function that undoes it. Tables
 * that are not named stay as they are.
 */
import { DB } from "../DB.ts";
import type { Row, TableKey } from "../rows.ts";

type Rows = { [K in TableKey]?: (Partial<Row<K>> & { id?: number })[] };

/** Has `DB` read these rows until the function that it gives is called. */
export function useRows(tables: Rows): () => void {
  const before = { ...DB };
  for (const [key, rows] of Object.entries(tables)) {
    // `horseLevel` becomes `HorseLevelJson`, the name under which `DB` holds a table.
    Object.assign(DB, {
      [`${key[0].toUpperCase()}${key.slice(1)}Json`]: {
        get: (id: number) => rows.find((row) => row.id === id),
        // `every` stops at the first falsy result, so a visitor must return true to go on.
        foreach: (visit: (row: object, at: number) => boolean) => void (rows as object[]).every(visit),
      },
    });
  }
  return () => {
    // Without this, tables that `DB` lacked before would stay behind.
    for (const name of Object.keys(DB)) delete (DB as Record<string, unknown>)[name];
    Object.assign(DB, before);
  };
}
