/** Starts what takes a while, but not again before that is over. Whoever calls needs no answer. */
export function createPromiseTrigger<Args extends unknown[]>(fn: (...args: Args) => Promise<unknown>) {
  let isPending = false;
  return async (...args: Args) => {
    if (isPending) return;
    isPending = true;
    try {
      await fn(...args);
    } catch (error) {
      console.error(error instanceof Error ? error.message : error);
    } finally {
      isPending = false;
    }
  };
}
