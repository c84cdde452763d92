import { random } from "./random.ts";

/**
 * All ways to draw, from one row of numbers: those of the game, or those of a fight that has to repeat.
 * Chances are parts of 10000.
 */
export function chanceFrom(source: () => number) {
  const roll = () => source() * 10000;

  /** A whole number, both ends included. */
  function getRandomInt(min: number, max: number): number {
    const first = Math.ceil(min);
    return Math.floor(source() * (Math.floor(max) - first + 1)) + first;
  }

  return {
    /** From 0 up to but not including 10000. */
    roll,
    rollChance: (chance: number): boolean => roll() < chance,
    getRandomInt,
    getRandomArbitrary: (min: number, max: number): number => min + source() * (max - min),

    /** An item with the probability of its share in all weights. Nothing when no item weighs anything. */
    choice<T extends { readonly weight: number }>(items: readonly T[]): T | undefined {
      let total = 0;
      for (const { weight } of items) total += Math.max(0, weight);
      const at = source() * total;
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
        const other = getRandomInt(0, i);
        [list[i], list[other]] = [list[other], list[i]];
      }
      return list;
    },
  };
}

export type Chance = ReturnType<typeof chanceFrom>;

/** For everything but fights. */
export const chance = chanceFrom(random);
