/*
 * Checks that numbers rolled together pass between their ends and finish exactly.
 */
import { expect, test } from "vitest";
import { clock } from "../engine/Clock.ts";
import { rollNumbers } from "./rollNumber.ts";

test("several numbers arrive together, each from its own side", () => {
  const seen: number[][] = [];
  rollNumbers([0, 100], [10, 40], 300, (values) => seen.push(values));
  clock.run(150);
  const [up, down] = seen.at(-1)!;
  expect([up > 0 && up < 10, down > 40 && down < 100]).toEqual([true, true]);
  // 150 + 200 ms is past the 300, so both have arrived.
  clock.run(200);
  expect(seen.at(-1)).toEqual([10, 40]);
});
