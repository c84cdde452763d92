/*
 * Feeds small raw tables through `ConfigJsonCtrl` and reads them back through `DB`, `DBC` and
 * `Lang`. Most tests call `load`, which converts the data and sends `DATA_JSON_READY` in the same
 * turn; one goes through a host's file instead. The tables and the event bus are shared by all
 * tests, so the hooks connect them before each test and clear them afterwards.
 */
import { afterEach, beforeEach, expect, test, vi } from "vitest";
import { E } from "../common/E.ts";
import { Evt } from "../common/Evt.ts";
import { HeadlessHost } from "../engine/HeadlessHost.ts";
import { setHost } from "../engine/Host.ts";
import type { RawTables } from "./ConfigJsonCtrl.ts";
import { ConfigJsonCtrl } from "./ConfigJsonCtrl.ts";
import { DB, Lang } from "./DB.ts";
import { DBC } from "./DBC.ts";
import { DBCConfig } from "./DBCConfig.ts";

const ready = vi.fn();

beforeEach(() => {
  vi.spyOn(console, "log").mockImplementation(() => {});
  vi.spyOn(console, "error").mockImplementation(() => {});
  E.on(Evt.DATA_JSON_READY, undefined, ready);
  DBCConfig.readTables();
});

afterEach(() => {
  E.off(Evt.DATA_JSON_READY, undefined, ready);
  // `ready` lives as long as the module, so its calls would otherwise add up across tests and
  // break the checks on their number.
  ready.mockClear();
  vi.restoreAllMocks();
  // The test of a missing table expects `DB.ItemJson` to be undefined, which a table left over
  // from an earlier test could spoil.
  for (const name in DB) delete DB[name as keyof typeof DB];
  DBCConfig.cbGet = DBCConfig.cbKeys = undefined;
});

/** All tables with one header each, but for those given. */
function load(data: RawTables) {
  // A header alone counts as a present table, while an empty list doesn't. Without these headers
  // the conversion would break off at the first table that a test leaves out.
  const empty = Object.fromEntries(ConfigJsonCtrl.JsonRegister.map(([key]) => [key, [["id"]]]));
  ConfigJsonCtrl.init({ ...empty, ...data });
}

test("a row is found by the number and by the text of its id", () => {
  load({
    skill: [
      ["id", "cd"],
      [1001, 500],
      [0, 7],
      [-1, 9],
    ],
  });
  expect(DB.SkillJson.get(1001)?.cd).toBe(500);
  expect(DB.SkillJson.get("1001")).toBe(DB.SkillJson.get(1001));
  expect(DB.SkillJson.get(0)?.cd).toBe(7);
  expect(DB.SkillJson.get("-1")?.cd).toBe(9);
  // The text must be the id exactly as the number prints, so a leading zero finds nothing.
  expect(DB.SkillJson.get("01001")).toBeUndefined();
  expect(DB.SkillJson.get("constructor")).toBeUndefined();
});

test("cells that are missing read as 0, the later of two equal columns counts", () => {
  // The second `data` column overwrites "first" with [[1]], `null` turns into 0 like a missing
  // cell, and the fifth cell has no column and is dropped.
  load({ Sheet1: [["id", "data", "hero", "data"], [1, "first", null, [[1]], "too much"], [2]] });
  expect(DB.Sheet1Json.get(1)).toEqual({ id: 1, data: [[1]], hero: 0 });
  expect(DB.Sheet1Json.get(2)).toEqual({ id: 2, data: 0, hero: 0 });
});

test("a table without an id column numbers its rows", () => {
  load({ box: [["name"], ["a"], ["b"]] });
  expect(DB.BoxJson.keys()).toEqual([1, 2]);
  // The number serves only as the key; the row itself gets no `id`.
  expect(DB.BoxJson.get(2)).toEqual({ name: "b" });
});

test("an id that stands twice gives the later row at both places", () => {
  load({
    skill: [
      ["id", "cd"],
      [1, 10],
      [2, 20],
      [1, 30],
    ],
  });
  const seen: number[] = [];
  // `push` returns the new length, which is at least 1, so the callback answers true and the walk
  // goes on.
  DB.SkillJson.foreach((row) => seen.push(row.cd) > 0);
  expect(seen).toEqual([30, 20, 30]);
  expect(DB.SkillJson.keys()).toEqual([1, 2, 1]);
});

test("a walk ends when the callback doesn't answer true", () => {
  load({ skill: [["id"], [1], [2], [3]] });
  // Answers true at position 0 and false at position 1, so the third row is never visited.
  const visit = vi.fn((_row: unknown, position: number) => position < 1);
  DB.SkillJson.foreach(visit);
  expect(visit).toHaveBeenCalledTimes(2);
});

test("a data file of others lacks the neighbours of our server, and is whole", () => {
  const { neighbour: _, ...foreign } = Object.fromEntries(ConfigJsonCtrl.JsonRegister.map(([key]) => [key, [["id"]]]));
  ConfigJsonCtrl.init(foreign);
  // `worldBoss` sorts after `neighbour`, so its empty key list shows that the conversion went on
  // past the absent table.
  expect([ConfigJsonCtrl.missing, DB.NeighbourJson.keys(), DB.WorldBossJson.keys()]).toEqual([[], [], []]);
});

test("a missing table ends the conversion there, is named, and the event comes all the same", () => {
  const data = Object.fromEntries(ConfigJsonCtrl.JsonRegister.map(([key]) => [key, [["id"]]]));
  delete data.item;
  data.task = [];
  ConfigJsonCtrl.init(data);
  // Tables are converted in sorted order: `horse` comes before `item` and is there, `skill` comes
  // after it and isn't. `missing` still names `task` too, because it is worked out before the
  // conversion starts.
  expect(DB.HorseJson).toBeDefined();
  expect(DB.ItemJson).toBeUndefined();
  expect(DB.SkillJson).toBeUndefined();
  expect(ConfigJsonCtrl.missing).toEqual(["item", "task"]);
  expect(console.error).toHaveBeenCalledWith("配置表不存在，请查看文件夹里是否存在配置表：item");
  expect(ready).toHaveBeenCalledOnce();
});

test("texts fill their places; what has no text shows as its key", () => {
  expect(Lang("level")).toBe("level");
  load({
    lang_cn: [
      ["key", "content"],
      ["day", "{0}年{1}月{0}"],
      ["artifacts", "器魂"],
      ["artifacts", "神器"],
    ],
  });
  // Each value fills one place only: 2024 goes into the first {0}, and the second {0} stays as it
  // is.
  expect(Lang("day", [2024, 5])).toBe("2024年5月{0}");
  expect(Lang("day")).toBe("{0}年{1}月{0}");
  expect(Lang("artifacts")).toBe("神器");
  expect(Lang("constructor", 1)).toBe("constructor");
  expect(Lang("")).toBe("");
});

test("the tables load from the data file, on a later turn", async () => {
  const host = new HeadlessHost("nowhere");
  const data = Object.fromEntries(ConfigJsonCtrl.JsonRegister.map(([key]) => [key, [["id"], [5]]]));
  host.files.set("dynamic/datas/json/zmjson", `var zmjson = ${JSON.stringify(data)}`);
  setHost(host);
  const loading = ConfigJsonCtrl.asyncLoadJson();
  // `asyncLoadJson` awaits the file, so the event can't come before this turn has ended.
  expect(ready).not.toHaveBeenCalled();
  await loading;
  expect(DB.WorldBossJson.keys()).toEqual([5]);

  host.files.clear();
  // The error callback is the promise's own `resolve`, so a load that succeeded would leave the
  // test waiting until it times out.
  const failed = await new Promise((resolve) => ConfigJsonCtrl.LoadJson(resolve));
  expect(String(failed)).toContain("zmjson");
});

test("rows of the model carry their tuples as lists", () => {
  const header = ["id", "costType1", "costNum1", "costType2", "costNum2", "costType3", "costNum3", "costType4"];
  load({ itemCompose: [header, [1, 20, 3, 0, 5, 21, 0, 22]] });
  const row = DBC.itemCompose.get(1)!;
  // The pair with type 0 is left out although its number is 5, while type 21 stays with a count of
  // 0. `costType4` has no number column beside it and gives no tuple.
  expect(row.cost).toEqual([
    { cid: 20, count: 3 },
    { cid: 21, count: 0 },
  ]);
  expect(row.output).toEqual([]);
  expect(row).toBe(DB.ItemComposeJson.get(1));
  // Reading the row again must give the very same list, not an equal copy.
  expect(DBC.itemCompose.get(1)!.cost).toBe(row.cost);
  expect(DBC.itemCompose.get(2)).toBeUndefined();
});

test("an empty list of conditions still counts as a tuple", () => {
  load({
    task: [
      ["id", "completeCondition1", "completeCondition2"],
      [1, [], [[18, 0, 5, 11]]],
    ],
  });
  // An empty list differs from the 0 of a missing cell, so the first condition keeps its place
  // before the second.
  expect(DBC.task.get(1)?.complete).toEqual([{ condition: [] }, { condition: [[18, 0, 5, 11]] }]);
});

test("groups follow the rows, also after the tables are loaded anew", () => {
  // Before any table is loaded, asking for a group gives undefined and doesn't throw.
  expect(DBC.npcTask.groupGet("cid", 8)).toBeUndefined();
  load({
    npcTask: [
      ["id", "cid"],
      [1, 9],
      [2, 8],
      [3, 9],
    ],
  });
  expect(DBC.npcTask.groupGet("cid", 9)?.map((row) => row.id)).toEqual([1, 3]);
  // Groups stand in the order in which their values first appear: row 1 brings 9, row 2 brings 8.
  expect([...DBC.npcTask.groupBy("cid").keys()]).toEqual([9, 8]);
  // Unlike ids in `get`, group values keep their type, so the text "9" doesn't find the number 9.
  expect(DBC.npcTask.groupGet("cid", "9")).toBeUndefined();
  load({
    npcTask: [
      ["id", "cid"],
      [4, 9],
    ],
  });
  // Rows 1 and 3 must be gone: groups made from the earlier table may not outlive it.
  expect(DBC.npcTask.groupGet("cid", 9)?.map((row) => row.id)).toEqual([4]);
});
