/** Milliseconds of one run. */
export function timeOf(work: () => void): number {
  const begin = performance.now();
  work();
  return performance.now() - begin;
}

/** The middle one of many runs: single ones fall into a collection of garbage. */
export function medianTime(runs: number, work: (run: number) => void): number {
  const times = Array.from({ length: runs }, (_, run) => timeOf(() => work(run)));
  return times.sort((a, b) => a - b)[runs >> 1];
}

/** Kilobytes that are still in use after a collection of garbage. */
export function usedHeap(): number {
  globalThis.gc!();
  return process.memoryUsage().heapUsed / 1024;
}
