/*
 * Exercises the object pool and the ordered dictionary it is built on. A small class records its
 * hook calls, so the tests see both which object comes back and what it was told on the way.
 */
import { expect, test, vi } from "vitest";
import { Dictionary } from "./Dictionary.ts";
import { Pool } from "./Pool.ts";

class Spark {
  InPoolSign?: string;
  hooks: string[] = [];
  onPoolAdd(key: string) {
    this.hooks.push(`in ${key}`);
  }
  onPoolOut(key: string) {
    this.hooks.push(`out ${key}`);
  }
}

test("objects come back last in, first out, through their hooks", () => {
  const pool = new Pool();
  const sparks = [pool.getClz(Spark), pool.getClz(Spark), pool.getClz(Spark)];
  // New objects haven't been through `onPoolOut`, so their constructor must leave them ready for
  // use.
  expect(sparks[0].hooks).toEqual([]);
  // The key has to equal the class name, because `getClz` looks under `kind.name`.
  for (const spark of sparks) pool.recover("Spark", spark);
  expect([1, 2, 3].map(() => sparks.indexOf(pool.getClz(Spark)))).toEqual([2, 1, 0]);
  expect(sparks[0].hooks).toEqual(["in Spark", "out Spark"]);
});

test("an object is pooled only once", () => {
  const warn = vi.spyOn(console, "warn").mockReturnValue();
  const pool = new Pool();
  const spark = new Spark();
  pool.recover("a", spark);
  pool.recover("b", spark);
  expect(warn).toHaveBeenCalledWith("Pool recover error handler in pool", "b");
  // The second key got nothing; asking for its pool merely creates an empty list.
  expect(pool.getPool("b")).toEqual([]);
  warn.mockRestore();
});

test("a dictionary keeps the order of first insertion and is walked until told to stop", () => {
  const dictionary = new Dictionary<number, string>();
  for (const [key, value] of [
    [3, "c"],
    [1, "a"],
    [2, "b"],
    [1, "A"],
  ] as const)
    dictionary.set(key, value);
  // Setting 1 again replaces its value but keeps its place.
  expect(dictionary.keys).toEqual([3, 1, 2]);
  expect(dictionary.values).toEqual(["c", "A", "b"]);

  const seen: string[] = [];
  // `push` returns the new length, so the callback gives true after "c" and undefined after "A",
  // which ends the walk.
  dictionary.foreach((value) => seen.push(value) < 2 || undefined);
  expect(seen).toEqual(["c", "A"]);
});
