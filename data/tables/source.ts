import type { TableKey } from "../../src/config/rows.ts";
import type { Column, Numbered, Run, SpecKind } from "../../src/config/schema.ts";
import type { tables } from "../../src/config/tables/index.ts";

/** How tuples are written in the sources. */
interface Tuples {
  ItemSpec: [cid: number, count: number];
  StatSpec: [type: number, mod: number, value: number];
  StatRangeSpec: [type: number, mod: number, least: number, most: number];
  GachaSpec: [group: number, prob: number];
  /** Each condition begins with its kind. */
  ConditionSpec: number[][];
  StatRandomSpec: [type: number, mod: number, value: number, weight: number];
  StageSpec: number;
}

type Written<C> =
  C extends Run<infer S extends SpecKind>
    ? Tuples[S][]
    : C extends Numbered<infer T>
      ? T[]
      : C extends Column<infer T>
        ? T
        : never;

type Cells<K extends TableKey> = { -readonly [C in keyof (typeof tables)[K]]: Written<(typeof tables)[K][C]> };

/** A row as people write it: lists in place of numbered columns, and only what isn't empty. */
export type SourceRow<K extends TableKey> = Partial<Cells<K>> & Pick<Cells<K>, keyof Cells<K> & ("id" | "key")>;

export type Source = { [K in TableKey]?: SourceRow<K>[] };
