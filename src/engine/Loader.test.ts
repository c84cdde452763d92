/*
 * Runs the shared `loader` on the headless host's files and checks who is answered, what stays
 * held and when it is freed. Since all tests use the same `loader`, a hold left by one would show
 * in the next. Reads end later, so the tests wait for answers, while idle time passes by
 * `clock.step`.
 */
import { beforeEach, expect, test, vi } from "vitest";
import { clock } from "./Clock.ts";
import type { HeadlessHost } from "./HeadlessHost.ts";
import { host } from "./Host.ts";
import type { LoadRequest } from "./Loader.ts";
import { loader } from "./Loader.ts";

let files: HeadlessHost["files"];

beforeEach(() => {
  files = (host as HeadlessHost).files;
  files.set("a.json", `{"a":1}`);
  // Vitest runs the returned function after each test. Without it, a load without a group would
  // leave the file kept, and `releaseGroup` couldn't free it later.
  return () => loader.release("a.json");
});

const loaded = (path: string, group?: string) => new Promise((resolve) => loader.load(path, resolve, { group }));

test("a held file answers inside the call, a list never does", async () => {
  await loaded("a.json");
  const one = vi.fn();
  loader.load("a.json", one);
  expect(one).toHaveBeenCalledWith({ a: 1 });
  const list = vi.fn();
  loader.loadAll(["a.json"], list);
  expect(list).not.toHaveBeenCalled();
  await vi.waitFor(() => expect(list).toHaveBeenCalledWith(true));
});

test("a missing file answers with nothing, says so once and spoils its list alone", async () => {
  const warned = vi.spyOn(console, "warn").mockImplementation(() => {});
  const ok = await new Promise((resolve) => loader.loadAll(["gone.json", "a.json"], resolve));
  expect([ok, loader.get("a.json")]).toEqual([false, { a: 1 }]);
  expect(await loaded("gone.json")).toBeUndefined();
  expect(warned).toHaveBeenCalledOnce();
  expect(warned.mock.calls[0][0]).toContain("gone.json");
  warned.mockRestore();
});

test("cancelling ends a wish for its asker alone", async () => {
  const mine = vi.fn();
  const theirs = vi.fn();
  const request = loader.load("a.json", mine);
  loader.load("a.json", theirs);
  request.cancel();
  await vi.waitFor(() => expect(theirs).toHaveBeenCalledWith({ a: 1 }));
  expect(mine).not.toHaveBeenCalled();
});

test("what arrives after everybody has cancelled is freed, so that it takes along what it brought", async () => {
  const free = vi.fn();
  loader.addReader("late", { read: async () => 1, free });
  // Cancelling empties the set of waiters during the read, so the value goes to `free` and is
  // never held.
  loader.load("x.late").cancel();
  await vi.waitFor(() => expect(free).toHaveBeenCalledOnce());
  expect(loader.get("x.late")).toBeUndefined();
});

test("what is shown stays, and is freed a minute after nobody has shown it any more", async () => {
  const free = vi.fn();
  loader.addReader("sheet", {
    read: async (path) => {
      loader.put("part", "picture", path);
      return "sheet";
    },
    free,
  });
  loader.atlases = { part: "all.sheet" };
  const show = () =>
    new Promise<LoadRequest>((shown) => {
      // A held file answers before `load` has returned, when `request` can't be read yet; the
      // microtask runs after that.
      const request = loader.load("part", () => queueMicrotask(() => shown(request)), { untilCancelled: true });
    });
  const [one, other] = [await show(), await show()];
  // Idle files are looked through only when some file loses its last hold, so time alone frees
  // nothing.
  const letSomethingGo = async () => {
    await loaded("a.json", "shop");
    loader.releaseGroup("shop");
  };
  one.cancel();
  // Counts once: the uses go from 2 to 1, not to 0.
  one.cancel();
  clock.step(70_000);
  await letSomethingGo();
  expect(free).not.toHaveBeenCalled();
  other.cancel();
  clock.step(50_000);
  // Showing it again ends the idle time, and cancelling starts it anew: 50 s later the sheet
  // stays, at 70 s it goes.
  (await show()).cancel();
  clock.step(50_000);
  await letSomethingGo();
  expect(free).not.toHaveBeenCalled();
  clock.step(20_000);
  await letSomethingGo();
  expect(free).toHaveBeenCalledOnce();
  loader.atlases = {};
  loader.release("part");
});

test("a file stays while any group holds it", async () => {
  await loaded("a.json", "shop");
  await loaded("a.json", "bag");
  loader.releaseGroup("shop");
  expect(loader.get("a.json")).toEqual({ a: 1 });
  loader.releaseGroup("bag");
  // The value still waits out its minute, but `get` hides idle files.
  expect(loader.get("a.json")).toBeUndefined();
});
