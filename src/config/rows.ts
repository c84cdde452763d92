import type { ListsOf, RowOf } from "./schema.ts";
import type { tables } from "./tables/index.ts";

export type TableKey = keyof typeof tables;

/** A row as `DB` gives it: tuples stand in numbered columns such as `costType1`. */
export type Row<K extends TableKey> = RowOf<(typeof tables)[K]>;

/** A row as `DBC` gives it: the same, with the tuples gathered in lists such as `cost`. */
export type ExtRow<K extends TableKey> = Row<K> & ListsOf<(typeof tables)[K]>;
