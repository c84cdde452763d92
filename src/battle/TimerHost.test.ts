/*
 * Drives a `TimerHost` by hand and checks which timers run in which pass. Timers made with `run`
 * put their names into the shared `runs`; `record` steps the clock, empties `runs` after each pass
 * and puts the tick before each name, so "2b" means that b ran in the pass of tick 2.
 */
import { expect, test } from "vitest";
import { TimerHost } from "./TimerHost.ts";

function record(host: TimerHost, until: number, from = 1): string[] {
  const seen: string[] = [];
  for (let tick = from; tick <= until; tick++) {
    host.schedule(tick);
    seen.push(...runs.splice(0).map((name) => `${tick}${name}`));
  }
  return seen;
}
const runs: string[] = [];
const run = (name: string) => () => void runs.push(name);

test("timers run by due tick, then by age", () => {
  const host = new TimerHost();
  host.delay(3, run("a"));
  host.repeat(2, run("b"));
  host.delay(2, run("c"));
  host.repeat(0, run("d"));
  host.delay(0, run("e"));
  // The one without a delay was due a tick before the others.
  expect(record(host, 4)).toEqual(["1d", "1e", "2d", "2b", "2c", "3d", "3a", "4d", "4b"]);
});

test("a repeat that is late runs once a pass until it has caught up", () => {
  const host = new TimerHost();
  host.repeat(1, run("a"));
  // Due at 1 but first called at 3. Each run moves the due tick on by only one, to 2, 3 and 4, so
  // it still lags behind the clock after tick 5.
  expect(record(host, 5, 3)).toEqual(["3a", "4a", "5a"]);
  // Due at 4, 5 and 6 by now, although the clock stands still.
  expect(record(host, 5, 5)).toEqual(["5a"]);
});

test("what is made during a pass waits for the next, what is cancelled does not run", () => {
  const host = new TimerHost();
  // Both timers are taken out of the heap before either runs, so cancelling works only because
  // `done` is looked at again just before the call.
  host.delay(1, () => {
    host.delay(0, run("made"));
    doomed.cancel();
  });
  const doomed = host.delay(1, run("doomed"));
  expect(record(host, 2)).toEqual(["2made"]);
  expect(doomed.done).toBe(true);
});

test("a failing timer does not take the others with it", () => {
  const host = new TimerHost();
  host.delay(1, () => {
    throw new Error("broken");
  });
  host.delay(1, run("next"));
  expect(() => host.schedule(1)).toThrow("broken");
  // The `finally` in `schedule` has put the second timer back, still due at 1, so the pass of tick
  // 2 runs it.
  expect(record(host, 3, 2)).toEqual(["2next"]);
});

test("timers cancelled long before they are due don't pile up", () => {
  const host = new TimerHost();
  const held = Reflect.get(host, "timers") as () => unknown;
  for (let i = 0; i < 10_000; i++) host.delay(1_000_000, () => {}).cancel();
  host.delay(1, run("kept"));
  expect(host.count).toBe(1);
  expect(held.length).toBeLessThan(1000);
  expect(record(host, 1)).toEqual(["1kept"]);
});
