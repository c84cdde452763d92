import { assert } from "../common/assert.ts";

/** Number and bit helpers of the battle. Percentages are parts of 10000. Chances are drawn from `bf.chance`. */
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
