/*
 * Runs the resource functions against a headless host whose files live in a map, so a test decides
 * what can be had and what is lost. Requests go through a wrapped `fetchText` that notes their
 * paths, and the tests compare that list to tell a fresh load from a shared or remembered one. The
 * host, the map and the list are new for each test. The loader and the memory inside `ResourceMgr`
 * of skeletons and lost sheets last for the whole run, so the tests use different paths or release
 * what they loaded.
 */
import { afterEach, beforeEach, expect, test, vi } from "vitest";
import { HeadlessHost } from "../engine/HeadlessHost.ts";
import { setHost } from "../engine/Host.ts";
import { loader } from "../engine/Loader.ts";
import { EventHandler } from "./EventHandler.ts";
import { LoadResSequence } from "./LoadResSequence.ts";
import { ResourceMgr } from "./ResourceMgr.ts";
import "../engine/pictures.ts";
import "../engine/skeleton/skeletons.ts";

const SKELETON = JSON.stringify({ width: 1, height: 1, bones: [], slots: [], animations: [] });
let files: HeadlessHost["files"];
let fetched: string[];

beforeEach(() => {
  const host = new HeadlessHost("nowhere");
  files = host.files;
  fetched = [];
  const fetchText = host.fetchText.bind(host);
  // The path is noted before the real fetch starts, so requests that fail are counted too.
  host.fetchText = (path) => {
    fetched.push(path);
    return fetchText(path);
  };
  setHost(host);
  vi.spyOn(console, "warn").mockReturnValue();
});
afterEach(() => {
  vi.restoreAllMocks();
  // The loader is shared by the tests: a file still held from one would be answered in the next
  // without a fetch.
  for (const path of ["test/a.json", "test/x.sk", "res/atlas/res/effect/x.atlas"]) loader.release(path);
});

// There is no await between the two calls and the check, so a late answer would fail here. `push`
// needs the list as its caller to work at all.
test("an empty path and a held file answer inside the call", async () => {
  files.set("test/a.json", "[1]");
  await ResourceMgr.coLoad("test/a.json");
  const answers: unknown[] = [];
  ResourceMgr.load("", answers, answers.push);
  ResourceMgr.load("test/a.json", answers, answers.push);
  expect(answers).toEqual([undefined, [1]]);
});

// The two calls at once share one promise in the cache of `loadSpine`. `coLoadBattleRes` goes past
// that cache to the loader, and still gets the same object without a second fetch.
test("a skeleton is loaded once for all who want it", async () => {
  files.set("test/x.sk", SKELETON);
  const [first, second] = await Promise.all([ResourceMgr.loadSpine("test/x.sk"), ResourceMgr.loadSpine("test/x.sk")]);
  expect(first).toBe(second);
  expect(await ResourceMgr.coLoadBattleRes("test/x.sk")).toBe(first);
  expect(fetched).toEqual(["test/x.sk"]);
});

test("a skeleton that can't be had fails for good", async () => {
  await expect(ResourceMgr.loadSpine("test/lost.sk")).rejects.toThrow("test/lost.sk");
  // The file exists from here on, yet the rejected promise stays in the cache, so the second call
  // fails without fetching.
  files.set("test/lost.sk", SKELETON);
  await expect(ResourceMgr.loadSpine("test/lost.sk")).rejects.toThrow();
  expect(fetched).toEqual(["test/lost.sk"]);
});

test("a frame animation comes as the path of its sheet, even of a lost one", async () => {
  const path = "dynamic/datas/effect/ui/lost.ani";
  expect(await ResourceMgr.coLoadBattleRes(path)).toBe("res/atlas/res/effect/ui/lost.atlas");
  // The first failure put the sheet among the missing ones, so this answer comes without a
  // request. A listener can't tell from the path alone whether the picture is there.
  expect(await ResourceMgr.coLoadBattleRes(path)).toBe("res/atlas/res/effect/ui/lost.atlas");
  expect(fetched).toHaveLength(1);
  expect(await ResourceMgr.coLoadBattleRes("test/a.png")).toBeUndefined();
});

test("a sheet that somebody else has freed is loaded again", async () => {
  const sheet = "res/atlas/res/effect/x.atlas";
  // Put straight into the loader, so the first load needs no fetch and the one request counted
  // below belongs to the load after `clearRes`.
  loader.put(sheet, { frames: { a: { sourceSize: { w: 120, h: 80 } } } });
  await ResourceMgr.coLoadBattleRes(sheet);
  expect(ResourceMgr.getAtlasSize(sheet)).toEqual({ x: 0, y: 0, width: 120, height: 80 });
  ResourceMgr.clearRes(sheet);
  await ResourceMgr.coLoadBattleRes(sheet);
  expect(fetched).toEqual([sheet]);
});

test("a row of files stops at the first that is lost", async () => {
  files.set("test/a.json", "[1]");
  files.set("test/c.json", "[3]");
  const heard: unknown[] = [];
  const sequence = new LoadResSequence();
  for (const name of "abc") sequence.addLoadOnce(`test/${name}.json`, undefined, () => heard.push(name));
  await new Promise<void>((resolve) => {
    const failed = (text: string, index: number) => {
      heard.push(text, index);
      resolve();
    };
    sequence.load(undefined, EventHandler.create(undefined, failed, true));
  });
  // "b" has no file: its own listener stays silent, the failure handler gets its index 1, and "c"
  // is never asked for.
  expect(heard).toEqual(["a", "ResourceMgr error load error", 1]);
  expect(fetched).not.toContain("test/c.json");
});
