import { assert } from "../common/assert.ts";
import { DBCConfig } from "./DBCConfig.ts";
import type { ConfigName } from "./DBCMeta.ts";
import { DBCMeta } from "./DBCMeta.ts";
import type { ExtRow } from "./rows.ts";
import type { ItemSpec } from "./schema.ts";

/** The rows of a table by the value of one column. */
type Groups<R> = Map<unknown, R[]>;

interface CachedGroups {
  /** The key list that the groups were built from. Tables that are loaded anew come with a new one. */
  ids: unknown;
  groups: Groups<any>;
}

const dbcGroupCache = new Map<string, CachedGroups>();

export function dbcGroup(name: string, column: string): Groups<any> {
  const ids = DBCConfig.cbKeys?.(name);
  const place = `${name}.${column}`;
  const cached = dbcGroupCache.get(place);
  if (cached && cached.ids === ids) return cached.groups;

  const groups: Groups<any> = new Map();
  for (const id of ids ?? []) {
    const row = DBCConfig.cbGet?.(name, id);
    if (!row || !(column in row)) continue;
    const group = groups.get(row[column]);
    if (group) group.push(row);
    else groups.set(row[column], [row]);
  }
  if (ids) dbcGroupCache.set(place, { ids, groups });
  return groups;
}

class DBCTable<K extends ConfigName> {
  constructor(private readonly name: K) {}

  get(id: number | string): ExtRow<K> | undefined {
    return DBCConfig.cbGet?.(this.name, id);
  }

  /** A row that must be there. */
  need(id: number | string): ExtRow<K> {
    return assert(this.get(id), `${this.name} ${id}`);
  }

  /** In the order of the data file. It is the table's own list: copy it before you sort it. */
  keys(): number[] {
    return DBCConfig.cbKeys?.(this.name) ?? [];
  }

  /** In the same order. */
  rows(): ExtRow<K>[] {
    return this.keys().map((id) => this.need(id));
  }

  groupBy(column: keyof ExtRow<K> & string): Groups<ExtRow<K>> {
    return dbcGroup(this.name, column);
  }

  groupGet(column: keyof ExtRow<K> & string, value: unknown): ExtRow<K>[] | undefined {
    return this.groupBy(column).get(value);
  }
}

/** The tables as the rules of the model read them, with tuple lists: `DBC.skillLevel.get(1001001)?.cost`. */
export const DBC = Object.fromEntries(DBCMeta.ConfigNames.map((name) => [name, new DBCTable(name)])) as {
  [K in ConfigName]: DBCTable<K>;
};

/** An `ItemSpec` as the player's state holds it. */
export class ClassItemSpec implements ItemSpec {
  cid = 0;
  count = 0;
}
