import { assert } from "../common/assert.ts";
import { environment } from "./environment.ts";

/** Number, chance and bit helpers of the battle. Percentages and chances are parts of 10000. */
export const Util = {
  assert,

  /** `max` wins where the bounds cross. */
  clamp: (value: number, min: number, max: number) => Math.min(max, Math.max(min, value)),
  numPos: (value: number) => Math.max(0, value),
  numMax: (a: number, b: number) => Math.max(a, b),
  numInt: (value: number) => Math.floor(value),
  numToPct: (fraction: number) => Math.floor(10000 * fraction),
  pctClamp: (pct: number) => Util.clamp(pct, 0, 10000),
  /** Not rounded. */
  calcPct: (value: number, pct: number) => value * pct * 0.0001,

  bitGet: (bits: number, index: number) => (bits & (1 << index)) !== 0,
  bitSet: (bits: number, index: number, on: boolean) => (on ? bits | (1 << index) : bits & ~(1 << index)) >>> 0,

  bitByteArrayGet: (bytes: readonly number[], index: number) => Util.bitGet(bytes[index >> 3] ?? 0, index & 7),
  bitByteArraySet(bytes: number[], index: number, on: boolean) {
    bytes[index >> 3] = Util.bitSet(bytes[index >> 3] ?? 0, index & 7, on);
  },

  /** From 0 up to but not including 10000. */
  roll: () => environment.random() * 10000,
  rollChance: (chance: number) => Util.roll() < chance,

  getRandomArbitrary: (min: number, max: number) => min + environment.random() * (max - min),

  /** A whole number, both ends included. */
  getRandomInt(min: number, max: number): number {
    const first = Math.ceil(min);
    return Math.floor(environment.random() * (Math.floor(max) - first + 1)) + first;
  },

  /** An item with the probability of its share in all weights. Nothing when no item weighs anything. */
  choice<T extends { readonly weight: number }>(items: readonly T[]): T | undefined {
    let total = 0;
    for (const { weight } of items) total += Math.max(0, weight);
    const at = environment.random() * total;
    let sum = 0;
    for (const item of items) {
      sum += Math.max(0, item.weight);
      if (sum > at) return item;
    }
    return undefined;
  },

  /** Shuffles the list itself. */
  shuffle<T>(list: T[]): T[] {
    for (let i = list.length - 1; i > 0; i--) {
      const other = Math.floor(environment.random() * (i + 1));
      [list[i], list[other]] = [list[other], list[i]];
    }
    return list;
  },

  arrayContain: <T>(list: readonly T[], value: T) => list.includes(value),
  tryGet: <T extends object, K extends keyof T>(object: T | undefined, field: K) => object?.[field],

  /** Spends experience on level-ups for as long as the level after the next has a price. */
  calcLevelAndExp(level: number, exp: number, funcLevelupExp: (level: number) => number | undefined): [number, number] {
    for (;;) {
      const need = funcLevelupExp(level);
      if (need === undefined || funcLevelupExp(level + 1) === undefined || exp < need) return [level, exp];
      level++;
      exp -= need;
    }
  },
};
