/** What the cells of one column hold. */
export interface Column<T> {
  readonly kind: string;
  /** Value of a cell that the designers left empty. */
  readonly empty: T;
  readonly accepts: (value: unknown) => boolean;
  /** Name in the data file, where it isn't that of the declaration. */
  readonly header?: string;
}

/** A list of small tuples that the data file spreads over numbered columns: costType1, costNum1, costType2, ... */
export interface Run<S extends SpecKind> {
  readonly spec: S;
  readonly sets: number;
}

/** The same column several times: createProb1, createProb2, ... */
export interface Numbered<T> {
  readonly of: Column<T>;
  readonly times: number;
}

export interface ItemSpec {
  cid: number;
  count: number;
}
/** `value` on a base of 10000 where `mod` is a percentage. */
export interface StatSpec {
  type: number;
  mod: number;
  value: number;
}
export interface StatRangeSpec {
  type: number;
  mod: number;
  valueMin: number;
  valueMax: number;
}
/** A loot group and its chance on a base of 10000. */
export interface GachaSpec {
  group: number;
  prob: number;
}
/** Conditions, each a list that begins with its kind. */
export interface ConditionSpec {
  condition: number[][];
}
export interface StatRandomSpec {
  type: number;
  mod: number;
  value: number;
  weights: number;
}
/** A threshold that a counter of the player must reach. */
export interface StageSpec {
  stage: number;
}

export interface Specs {
  ItemSpec: ItemSpec;
  StatSpec: StatSpec;
  StatRangeSpec: StatRangeSpec;
  GachaSpec: GachaSpec;
  ConditionSpec: ConditionSpec;
  StatRandomSpec: StatRandomSpec;
  StageSpec: StageSpec;
}
export type SpecKind = keyof Specs;

/** Column word of each tuple field. A tuple whose first field is empty does not count. */
export const specFields = {
  ItemSpec: { cid: "Type", count: "Num" },
  StatSpec: { type: "Type", mod: "Mod", value: "Value" },
  StatRangeSpec: { type: "Type", mod: "Mod", valueMin: "ValueMin", valueMax: "ValueMax" },
  GachaSpec: { group: "Group", prob: "Prob" },
  ConditionSpec: { condition: "Condition" },
  StatRandomSpec: { type: "Type", mod: "Mod", value: "Value", weights: "Weights" },
  StageSpec: { stage: "Stage" },
} as const satisfies { [S in SpecKind]: Record<keyof Specs[S], string> };

export const int: Column<number> = { kind: "whole number", empty: 0, accepts: Number.isSafeInteger };
export const num: Column<number> = { kind: "number", empty: 0, accepts: Number.isFinite };
export const text: Column<string> = { kind: "text", empty: "", accepts: (value) => typeof value === "string" };
export const flag: Column<boolean> = { kind: "flag", empty: false, accepts: (value) => typeof value === "boolean" };

/** Cells whose form depends on the row. */
export const mixed: Column<any> = { kind: "anything", empty: 0, accepts: (value) => value !== undefined };

export const list = <T>(of: Column<T>): Column<T[]> => ({
  kind: `list of ${of.kind}`,
  empty: [],
  accepts: (value) => Array.isArray(value) && value.every(of.accepts),
});

/** An object with any text keys. */
export const dict = <T>(of: Column<T>): Column<Record<string, T>> => ({
  kind: `object of ${of.kind}`,
  empty: {},
  accepts: (value) =>
    typeof value === "object" && value !== null && !Array.isArray(value) && Object.values(value).every(of.accepts),
});

/** `createProb: numbered(int, 3)` declares createProb1 to createProb3. */
export const numbered = <T>(of: Column<T>, times: number): Numbered<T> => ({ of, times });

const run =
  <S extends SpecKind>(spec: S) =>
  (sets: number): Run<S> => ({ spec, sets });

/** `cost: items(4)` declares costType1, costNum1 to costType4, costNum4, and the list `cost` on extended rows. */
export const items = run("ItemSpec");
export const stats = run("StatSpec");
export const statRanges = run("StatRangeSpec");
export const randomStats = run("StatRandomSpec");
export const gachas = run("GachaSpec");
export const conditions = run("ConditionSpec");
export const stages = run("StageSpec");

export type AnyColumn = Column<any> | Numbered<any> | Run<SpecKind>;
export type Columns = Record<string, AnyColumn>;

/** Declares the columns of one table in the order of its header. */
export const table = <const T extends Columns>(columns: T): T => columns;

type Words<S extends SpecKind> = (typeof specFields)[S][keyof (typeof specFields)[S]] & string;

type ColumnName<K extends string, C> =
  C extends Run<infer S> ? `${K}${Words<S>}${number}` : C extends Numbered<any> ? `${K}${number}` : K;

type Cell<C> =
  C extends Run<"ConditionSpec">
    ? number[][]
    : C extends Run<SpecKind>
      ? number
      : C extends Numbered<infer T> | Column<infer T>
        ? T
        : never;

/** A row as the data file gives it, tuples in numbered columns. */
export type RowOf<T extends Columns> = { [K in keyof T & string as ColumnName<K, T[K]>]: Cell<T[K]> };

/** The tuple lists that a row gains when the rules of the model first read it. */
export type ListsOf<T extends Columns> = {
  [K in keyof T as T[K] extends Run<SpecKind> ? K : never]: T[K] extends Run<infer S> ? Specs[S][] : never;
};

export const isRun = (column: AnyColumn): column is Run<SpecKind> => "spec" in column;
export const isNumbered = (column: AnyColumn): column is Numbered<any> => "times" in column;
