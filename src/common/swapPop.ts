import { assert } from "./assert.ts";

/** Takes a value out of a list whose order doesn't matter: the last element takes its place. */
export function swapPop<T>(list: T[], value: T): T {
  const index = list.indexOf(value);
  assert(index >= 0);
  list[index] = list[list.length - 1];
  list.pop();
  return value;
}
