/*
 * Checks what a watcher tells about changes made through a view: the path, the action, the new
 * value and the previous one. `watched` builds a small state with a view of it and collects each
 * call in `changes`, so a test makes its change through `view` and then compares both the calls
 * and the raw `state`. Further tests cover the identity of views, getters, ignored keys and the
 * end of watching.
 */
import { expect, test } from "vitest";
import { ChangeAction } from "./ChangeAction.ts";
import { getInjectObj, target, unsubscribe, watchObj } from "./watchObj.ts";

const { Set: Put, Del, ArrayPush, ArrayPop, ArrayShift, ArrayUnShift, ArraySplice } = ChangeAction;

interface State {
  name?: string;
  list: number[];
  heroes: Record<number, { level: number; tags: string[] }>;
}

function watched(options = {}) {
  const state: State = { name: "云拾", list: [2, 1, 4, 3], heroes: { 3: { level: 1, tags: [] } } };
  const changes: unknown[][] = [];
  // Copied at once, because the watcher passes the live objects and later writes would alter what
  // was recorded.
  const view = watchObj(state, (...change) => changes.push(structuredClone(change)), { player: "him" }, options);
  return { state, view, changes };
}

// A new key is told even when its value is undefined, because it wasn't there before. `splice`
// with one argument is told with the count filled in: from 1 in a list of four that is 3, from -2
// it is 2.
test.each<[string, (view: State) => unknown, unknown[][]]>([
  ["a value", (view) => (view.heroes[3].level = 2), [["heroes.3.level", Put, 2, 1]]],
  ["the same value", (view) => (view.heroes[3].level = 1), []],
  ["a new key without a value", (view) => ((view as any).x = undefined), [["x", Put, undefined, undefined]]],
  ["a removal", (view) => delete view.name, [["name", Del, undefined, "云拾"]]],
  ["the removal of nothing", (view) => delete view.heroes[9], []],
  ["two pushed", (view) => view.list.push(7, 8), [["list", ArrayPush, [7, 8], undefined]]],
  ["the last taken", (view) => view.list.pop(), [["list", ArrayPop, [], undefined]]],
  ["the first taken", (view) => view.list.shift(), [["list", ArrayShift, [], undefined]]],
  ["one in front", (view) => view.list.unshift(0), [["list", ArrayUnShift, [0], undefined]]],
  ["a cut", (view) => view.list.splice(1, 1, 9), [["list", ArraySplice, [1, 1, 9], undefined]]],
  ["a cut to the end", (view) => view.list.splice(1), [["list", ArraySplice, [1, 3], undefined]]],
  ["a cut of the last two", (view) => view.list.splice(-2), [["list", ArraySplice, [-2, 2], undefined]]],
  ["a sort", (view) => view.list.sort(), [["list", Put, [1, 2, 3, 4], [2, 1, 4, 3]]]],
  ["a sort that moves nothing", (view) => view.heroes[3].tags.sort(), []],
])("tells of %s", (_, change, told) => {
  const { view, changes } = watched();
  change(view);
  expect(changes).toEqual(told);
});

test("a list that is pushed into another while its own push waits keeps its way", () => {
  const { view, changes } = watched();
  // The outer `push` is fetched first, but the inner one runs and is told before it starts. The
  // outer path must come from the list itself, not from whatever was read last.
  view.list.push(view.heroes[3].tags.push("a"));
  expect(changes.map(([path]) => path)).toEqual(["heroes.3.tags", "list"]);
});

test("views hand out one view for an object, and never end up in the state", () => {
  const { view, state, changes } = watched();
  expect(view.heroes[3]).toBe(view.heroes[3]);
  view.heroes[4] = view.heroes[3];
  expect(state.heroes[4]).toBe(state.heroes[3]);
  expect(target(view.heroes[3])).toBe(state.heroes[3]);
  // Reading the shared hero through key 4 renews its path, so the change is told there and no
  // longer under 3.
  view.heroes[4].level = 5;
  expect(changes.at(-1)?.[0]).toBe("heroes.4.level");
});

test("a getter leads to the path of what it reads", () => {
  class Team {
    heroes = { 1: { level: 1 } };
    get main() {
      return this.heroes[1];
    }
  }
  const paths: string[] = [];
  // The getter runs on the view, so `this.heroes[1]` is already a view with its own path, and
  // `main` never enters it.
  watchObj(new Team(), (path) => paths.push(path)).main.level = 2;
  expect(paths).toEqual(["heroes.1.level"]);
});

test("every view knows what was handed to the watcher", () => {
  const { view } = watched();
  expect(getInjectObj(view.heroes[3].tags)).toEqual({ player: "him" });
  expect(getInjectObj({})).toBeUndefined();
});

test("ignored keys change in silence", () => {
  const { view, state, changes } = watched({ ignoreKeys: ["name"], ignoreUnderscores: true });
  view.name = "x";
  (view as any)._size = 4;
  expect([state.name, changes]).toEqual(["x", []]);
});

test("nothing is told after the end", () => {
  const { view, state, changes } = watched();
  const { heroes } = view;
  // Only the root view ends the watching. A nested one is given back as it is, and goes on
  // reporting until the root is unsubscribed.
  expect(unsubscribe(heroes)).toBe(heroes);
  expect(unsubscribe(view)).toBe(state);
  // A view taken earlier still writes to the state after the end; just the telling stops.
  heroes[3] = { level: 9, tags: [] };
  view.list.push(1);
  expect([state.heroes[3].level, changes]).toEqual([9, []]);
});
