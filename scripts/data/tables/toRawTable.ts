/*
 * Turns typed table rows into the flat grid of the file, a header line followed by one line per
 * row. The column declarations are expanded once into a list of raw columns, and both header and
 * rows are read off that list, which keeps names and cells aligned. Rows that break the
 * declaration are still written; the faults array tells the caller about them.
 */
import type { TableKey } from "../../../src/config/rows.ts";
import type { AnyColumn, Column } from "../../../src/config/schema.ts";
import { int, isNumbered, isRun, list, mixed, specFields } from "../../../src/config/schema.ts";
import { tables } from "../../../src/config/tables/index.ts";

type Cells = Record<string, unknown>;

/** A column of the file, and where its cells stand in a written row. */
interface RawColumn {
  name: string;
  kind: Column<unknown>;
  cell(row: Cells): unknown;
}

const conditionList = list(list(int));

/**
 * One declared column can become several. A run with 2 sets and the words "Id" and "Num" under the
 * name cost gives costId1, costNum1, costId2, costNum2: set by set, counted from 1.
 */
function rawColumns(name: string, column: AnyColumn): RawColumn[] {
  if (isRun(column)) {
    const words = Object.values(specFields[column.spec]);
    const kind = column.spec === "ConditionSpec" ? conditionList : int;
    return Array.from({ length: column.sets }, (_, set) =>
      words.map((word, place) => ({
        name: `${name}${word}${set + 1}`,
        kind,
        cell(row: Cells) {
          // A missing list or set gives undefined here, which toRawTable later fills with the
          // empty value of the kind.
          const tuple = (row[name] as unknown[] | undefined)?.[set];
          // Tuples of a single field are written without brackets.
          return words.length === 1 ? tuple : (tuple as unknown[] | undefined)?.[place];
        },
      })),
    ).flat();
  }
  if (isNumbered(column)) {
    return Array.from({ length: column.times }, (_, i) => ({
      name: `${name}${i + 1}`,
      kind: column.of,
      cell: (row) => (row[name] as unknown[] | undefined)?.[i],
    }));
  }
  return [{ name: column.header ?? name, kind: column, cell: (row) => row[name] }];
}

/** The header and the rows of a table as the file holds them. What doesn't fit the declared columns is a fault. */
export function toRawTable(key: TableKey, rows: object[], faults: string[]): unknown[][] {
  const declared: Record<string, AnyColumn> = tables[key];
  // Declaration order is file order, and the first raw column must be the id, because the rows
  // below are identified by it.
  const columns = Object.entries(declared).flatMap(([name, column]) => rawColumns(name, column));
  const seen = new Set<unknown>();
  const lines = (rows as Cells[]).map((row) => {
    const id = columns[0].cell(row);
    const fault = (text: string) => faults.push(`${key} ${id}: ${text}`);
    if (seen.has(id)) fault("the id stands twice");
    seen.add(id);
    for (const name in row) {
      const column = declared[name];
      if (row[name] === undefined) continue;
      if (!column) fault(`no column is called ${name}`);
      else if (isRun(column) || isNumbered(column)) {
        // Cells are read by position up to this limit, so entries beyond it would be dropped from
        // the output without a word.
        const room = isRun(column) ? column.sets : column.times;
        if ((row[name] as unknown[]).length > room) fault(`${name} has room for ${room} entries`);
      }
    }
    return columns.map(({ name, kind, cell }) => {
      // Only null and undefined are replaced by the empty value; 0, false and "" stay and are
      // checked as they are.
      const value = cell(row) ?? kind.empty;
      if (kind !== mixed && !kind.accepts(value)) fault(`${name} is ${JSON.stringify(value)} and no ${kind.kind}`);
      return value;
    });
  });
  return [columns.map(({ name }) => name), ...lines];
}
