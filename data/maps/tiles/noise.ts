/** A repeatable source of numbers from 0 to 1. */
export function seeded(seed: number): () => number {
  let state = seed * 2654435761;
  return () => {
    // `| 0` wraps the sum to 32 bits, which the shifts below build on.
    state = (state + 0x6d2b79f5) | 0;
    let mixed = Math.imul(state ^ (state >>> 15), 1 | state);
    mixed = (mixed + Math.imul(mixed ^ (mixed >>> 7), 61 | mixed)) ^ mixed;
    // `>>> 0` removes the sign before dividing by 2 to the 32nd, so the result can be 0 but never
    // 1, and `Math.floor(next() * n)` stays a valid index.
    return ((mixed ^ (mixed >>> 14)) >>> 0) / 4294967296;
  };
}

/** A soft line from -1 to 1 that repeats after `period`. */
export function wave(seed: number, period: number): (x: number) => number {
  const next = seeded(seed);
  const parts = [1, 2, 3, 5, 8].map((times) => ({
    times,
    phase: next() * Math.PI * 2,
    size: next() / Math.sqrt(times),
  }));
  // Dividing by the sum of the sizes holds the line within -1 and 1.
  const whole = parts.reduce((sum, { size }) => sum + size, 0);
  return (x) =>
    parts.reduce((sum, { times, phase, size }) => {
      return sum + Math.sin((x / period) * times * Math.PI * 2 + phase) * size;
    }, 0) / whole;
}
