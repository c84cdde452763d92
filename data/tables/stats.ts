import type { StatName } from "../../src/config/statNames.ts";
import { statNames } from "../../src/config/statNames.ts";

type Stats = { [K in StatName]?: number };

/** Kinds of stat changes. Percentages are on a base of 10000. */
const VALUE = 1;
const PERCENT = 3;

const tuples = (stats: Stats, mod: number) =>
  Object.entries(stats).map(([name, value]): [number, number, number] => [
    statNames.indexOf(name as StatName) + 1,
    mod,
    Math.round(value),
  ]);

/** Adds to base values: `plus({ ATK: 12 })`. */
export const plus = (stats: Stats) => tuples(stats, VALUE);

/** Raises base values: `percent({ ATK: 500 })` is 5 % more attack. */
export const percent = (stats: Stats) => tuples(stats, PERCENT);

/** Rolled between two values. */
export const between = (stats: { [K in StatName]?: [least: number, most: number] }) =>
  Object.entries(stats).map(([name, [least, most]]): [number, number, number, number] => [
    statNames.indexOf(name as StatName) + 1,
    VALUE,
    least,
    most,
  ]);

/** Rows for the levels from `first` to `last`. */
export const levels = <T>(first: number, last: number, row: (level: number) => T): T[] =>
  Array.from({ length: last - first + 1 }, (_, i) => row(first + i));
