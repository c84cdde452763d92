import { DBCConfig } from "../../config/DBCConfig.ts";
import type { ConfigName } from "../../config/DBCMeta.ts";
import type { ExtRow } from "../../config/rows.ts";
import type { AnyColumn } from "../../config/schema.ts";
import { tables } from "../../config/tables/index.ts";
import { setGlobalPlayer } from "../player/rootPlayer.ts";

export type Fixture = { [K in ConfigName]?: Partial<ExtRow<K>>[] };

const emptyCell = (column: AnyColumn) => ("empty" in column ? column.empty : []);

/** Rows with a value in each column that the fixture leaves out. */
function complete(name: ConfigName, rows: object[]): Map<unknown, object> {
  const empty = Object.fromEntries(Object.entries(tables[name]).map(([key, column]) => [key, emptyCell(column)]));
  return new Map(rows.map((row) => [(row as { id: number }).id, { ...empty, ...row }]));
}

/**
 * Has `DBC` read these rows. Tables that aren't named hold no rows. The function that it gives takes them away again, and
 * the player with them.
 *
 * In a test: `beforeEach(() => installTables({ heroLevel: [{ id: 1, rank: 1 }] }))`, which also clears up.
 */
export function installTables(fixture: Fixture): () => void {
  const held = new Map(Object.entries(fixture).map(([name, rows]) => [name, complete(name as ConfigName, rows)]));
  const ids = new Map([...held].map(([name, rows]) => [name, [...rows.keys()]]));
  const { cbGet, cbKeys } = DBCConfig;
  DBCConfig.cbGet = (name, id) => held.get(name)?.get(id);
  DBCConfig.cbKeys = (name) => ids.get(name);
  return () => {
    Object.assign(DBCConfig, { cbGet, cbKeys });
    setGlobalPlayer(undefined);
  };
}
