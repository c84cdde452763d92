import { chance } from "../../common/Chance.ts";
import { random } from "../../common/random.ts";

export const { roll, rollChance, getRandomInt, getRandomArbitrary, choice, shuffle } = chance;

// Percentages and chances are on a base of 10000.

/** `max` wins when the bounds cross. */
export const clamp = (val: number, min: number, max: number): number => Math.min(max, Math.max(min, val));

export const bitGet = (bits: number, index: number): boolean => (bits & (1 << index)) !== 0;

export const bitSet = (bits: number, index: number, on: boolean): number =>
  on ? bits | (1 << index) : bits & ~(1 << index);

export const bitByteArrayGet = (bytes: readonly number[], index: number): boolean =>
  bitGet(bytes[index >> 3] ?? 0, index & 7);

export function bitByteArraySet(bytes: number[], index: number, on: boolean) {
  bytes[index >> 3] = bitSet(bytes[index >> 3] ?? 0, index & 7, on);
}

/** An index drawn by weight, or -1 with the chance by which `weightTotal` exceeds the weights' sum. */
export function choiceIndex(weights: readonly number[], weightTotal: number): number {
  const drawn = random() * weightTotal;
  let sum = 0;
  return weights.findIndex((weight) => (sum += weight) > drawn);
}

export const sumOf = (numbers: readonly number[]): number => numbers.reduce((sum, number) => sum + number, 0);

/** Not rounded. The order of the factors decides the last digits, which the server must share. */
export const calcPct = (value: number, pct: number): number => value * pct * 0.0001;

export const arrayContain = <T>(list: readonly T[], elem: T): boolean => list.includes(elem);

export const numPos = (val: number): number => Math.max(0, val);

export const numInt = (val: number): number => Math.floor(val);

export const numToPct = (val: number): number => Math.floor(10000 * val);

export const pctClamp = (pct: number): number => clamp(pct, 0, 10000);

export const tryGet = <T, K extends keyof T>(obj: T | null | undefined, field: K): T[K] | undefined => obj?.[field];

/**
 * Turns experience into levels.
 *
 * `levelupExp` gives what a level takes to leave, or nothing beyond the last. Nobody rises past the last level, where
 * experience goes on piling up.
 */
export function calcLevelAndExp(
  level: number,
  exp: number,
  levelupExp: (level: number) => number | undefined,
): [level: number, exp: number] {
  let needed = levelupExp(level);
  let next = levelupExp(level + 1);
  while (needed !== undefined && next !== undefined && exp >= needed) {
    exp -= needed;
    level += 1;
    needed = next;
    next = levelupExp(level + 1);
  }
  return [level, exp];
}
