type Source = () => number;

let source: Source = Math.random;

/** A number from 0 up to but not including 1. All chance in the game comes from here. */
export const random: Source = () => source();

/** Puts other numbers in place of the usual ones, or the usual ones back. */
export function setRandomSource(next: Source = Math.random) {
  source = next;
}

/** The same seed gives the same row of numbers. */
export function seededRandom(seed: number): Source {
  let state = seed | 0;
  return () => {
    state = (state + 0x6d2b79f5) | 0;
    let mixed = Math.imul(state ^ (state >>> 15), 1 | state);
    mixed = (mixed + Math.imul(mixed ^ (mixed >>> 7), 61 | mixed)) ^ mixed;
    return ((mixed ^ (mixed >>> 14)) >>> 0) / 2 ** 32;
  };
}
