/** Lets a slow function begin only when its last call has come to an end. */
export function createPromiseTrigger<Args extends unknown[]>(fn: (...args: Args) => Promise<unknown>) {
  let isPending = false;
  return (...args: Args) => {
    if (isPending) return;
    isPending = true;
    fn(...args)
      .catch((error) => console.log(error.message))
      .finally(() => (isPending = false));
  };
}
