import type { TableKey } from "./rows.ts";
import type { Columns, SpecKind } from "./schema.ts";
import { isRun, specFields } from "./schema.ts";
import { tables } from "./tables/index.ts";

/** The tables that the rules of the model read: all but the designers' sample sheet. */
export type ConfigName = Exclude<TableKey, "Sheet1">;

const ConfigNames = Object.keys(tables)
  .filter((key) => key !== "Sheet1")
  .sort((a, b) => (a.toLowerCase() < b.toLowerCase() ? -1 : 1)) as ConfigName[];

const tupleLists = (columns: Columns) =>
  Object.entries(columns).flatMap(([name, column]) => (isRun(column) ? [{ name, type: column.spec, desc: "" }] : []));

/** Which tuple lists the rows of each table gain. */
export const DBCMeta = {
  ConfigNames,
  ext: Object.fromEntries(ConfigNames.map((name) => [name, tupleLists(tables[name])])),
};

type Cells = Record<string, any>;

interface TupleMeta {
  /** Field of the tuple and word in the column's name. */
  fields: [string, string][];
  filter: (tuple: Cells) => boolean;
}

const TupleArrayMax = 100;

export const DBCExt = {
  meta: Object.fromEntries(
    Object.entries(specFields).map(([kind, words]): [string, TupleMeta] => {
      const fields = Object.entries(words);
      const [keyField] = fields[0];
      return [kind, { fields, filter: (tuple) => Boolean(tuple[keyField]) }];
    }),
  ) as Record<SpecKind, TupleMeta>,

  /** Reads costType1, costNum1, costType2 and so on up to the first set that isn't complete. */
  parseTupleArray(row: Cells, prefix: string, meta: TupleMeta): Cells[] {
    const tuples: Cells[] = [];
    for (let n = 1; n <= TupleArrayMax; n++) {
      const tuple: Cells = {};
      for (const [field, word] of meta.fields) {
        const cell = row[`${prefix}${word}${n}`];
        if (cell === undefined) return tuples;
        tuple[field] = cell;
      }
      if (meta.filter(tuple)) tuples.push(tuple);
    }
    return tuples;
  },
};
