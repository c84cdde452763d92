/*
 * Checks the edited story and its reader without a stage: the order of commands, undo, the
 * timeline's growth, copies for other actors, and which texts are taken or refused. Stored
 * commands are found by identity, so a test that deletes one first fetches the very object. The
 * undo state also goes to local storage, which a new manager falls back on.
 */
import { expect, test } from "vitest";
import { ConfigJsonCtrl } from "../../config/ConfigJsonCtrl.ts";
import { DB } from "../../config/DB.ts";
import type { StoryCommand } from "../../story/timeline/commands.ts";
import { EditTempDataMgr } from "./EditTempDataMgr.ts";
import { readStory } from "./readStory.ts";

const at = (FrameIndex: number, more: Partial<StoryCommand> = {}): StoryCommand => ({
  FrameIndex,
  CMDType: 9,
  Tid: 999,
  ActorType: 2,
  ...more,
});
const framesOf = (data: EditTempDataMgr, tid = 999) => data.getCMDByTid(tid)?.map(({ FrameIndex }) => FrameIndex);

test("commands stand in the order of their frames, equal ones as they came", () => {
  const data = new EditTempDataMgr();
  data.saveNewCMD(at(5, { Oid: 1 }), at(5, { Oid: 2 }));
  data.saveNewCMD(at(3, { Oid: 3 }));
  // The late command is pushed last and sorted to the front; the sort is stable, so 1 stays before
  // 2.
  expect(data.getCMDByTid(999)?.map(({ Oid }) => Oid)).toEqual([3, 1, 2]);
});

test("two states take turns, and the next run of the editor still has one of them", () => {
  const data = new EditTempDataMgr();
  // Needs no stored story at this point, since undo would load it and answer true.
  expect(data.undo()).toBe(false);
  data.saveNewCMD(at(1));
  data.deleteOneCMD(data.getCMDByTid(999)![0]);
  expect(data.storyDatas).toEqual({ FrameRate: 24, Datas: {} });
  data.undo();
  expect(framesOf(data)).toEqual([1]);
  data.undo();
  expect(framesOf(data)).toBeUndefined();
  const next = new EditTempDataMgr();
  // Nothing is in this manager's memory, so it reads storage, where the second undo had put [1]
  // before emptying the story.
  next.undo();
  expect(framesOf(next)).toEqual([1]);
});

test("changing what isn't there changes nothing", () => {
  const data = new EditTempDataMgr();
  data.saveNewCMD(at(1));
  data.saveNewCMD(at(2));
  // An equal but new object isn't in any list, so both calls return before saving an undo state.
  // The undo below therefore still takes back the saving of frame 2.
  data.changeCMD(at(2), at(7));
  data.deleteOneCMD(at(1));
  expect(framesOf(data)).toEqual([1, 2]);
  data.undo();
  expect(framesOf(data)).toEqual([1]);
});

test("the timeline grows with the story and stays so", () => {
  const data = new EditTempDataMgr();
  data.saveNewCMD(at(110));
  // 110 + 50 just fits into 160; 111 needs 161, and deleting never shrinks it.
  expect(data.maxFrame).toBe(160);
  data.saveNewCMD(at(111));
  data.deleteAllObjCMDs(999);
  expect(data.maxFrame).toBe(161);
});

test("a copy for somebody else is about him, and he stands idle", () => {
  const data = new EditTempDataMgr();
  data.saveNewCMD(at(1, { Tid: 458754, ActorType: 3, SpawnerId: 7, SpawnerIndex: 2 }));
  // The address comes from the row's first command, so ActorId 5 is dropped.
  const copy = data.fitted(at(4, { CMDType: 1, Action: "attack", ActorId: 5 }), 458754);
  const expected = { Tid: 458754, ActorType: 3, SpawnerId: 7, SpawnerIndex: 2, FrameIndex: 4, Action: "idle" };
  expect(copy).toEqual({ ...expected, CMDType: 1 });
});

test("the game's own stories come back as they were", async () => {
  await ConfigJsonCtrl.asyncLoadJson();
  const stories = DB.TriggerJson.keys().flatMap((id) => DB.TriggerJson.get(id)?.animation || []);
  expect(stories.length).toBeGreaterThan(1);
  // Compares the text itself, so even the order of keys must survive.
  for (const text of stories) expect(JSON.stringify(readStory(text))).toBe(text);
});

const story = (command: object) => JSON.stringify({ FrameRate: 24, Datas: { 999: [{ ...at(1), ...command }] } });

test.each([
  ["no JSON", "{"],
  ["no story", "[]"],
  ["no list of actors", '{"FrameRate":24}'],
  ["a speed that isn't one", '{"FrameRate":0,"Datas":{}}'],
  ["a key that every object has", '{"Datas":{"__proto__":[]}}'],
  ["an actor without a list", '{"Datas":{"999":{}}}'],
  ["an unknown kind", story({ CMDType: 14 })],
  ["a frame in a million", story({ FrameIndex: 1e6 })],
  ["a text in a number's place", story({ Duration: "long" })],
  ["a number in a text's place", story({ ChatContent: 5 })],
])("refuses %s with a word about it", (_, text) => {
  // Wants a Chinese character, so the parser's own English message wouldn't do.
  expect(() => readStory(text)).toThrow(/[\u4e00-\u9fa5]/);
});
