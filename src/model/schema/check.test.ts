/*
 * Tests how received JSON becomes typed player state and which paths into that state count as
 * declared. Several tests send a text through `receive` and look at classes, initial values and
 * console output. Mismatches inside a record are logged instead of thrown, so the console is
 * replaced before each test and its calls are counted. Lists and paths are tested directly on
 * checkAndInitField and getModelPathType, which do throw.
 */
import { afterEach, beforeEach, expect, test, vi } from "vitest";
import { Hero } from "../hero/Hero.ts";
import { Item } from "../item/Item.ts";
import { Player } from "../player/Player.ts";
import { checkAndInitField, checkAndInitModel, getModelPathType } from "./check.ts";
import type { ModelInfo, TypeInfo } from "./declare.ts";
import { list, record } from "./declare.ts";
import { FieldType } from "./FieldType.ts";
import { ItemModelInfo } from "./heroModels.ts";
import { PlayerModelInfo } from "./PlayerModelInfo.ts";

beforeEach(() => {
  for (const method of ["error", "log", "warn"] as const) vi.spyOn(console, method).mockReturnValue();
});
// The next test then spies on the real console again and starts with no calls, which the exact
// counts below rely on.
afterEach(() => vi.restoreAllMocks());

/** What a received text becomes. */
const receive = (text: string): Player => checkAndInitModel(JSON.parse(text), PlayerModelInfo);

/**
 * Collects a model and those reachable from it, depth first. The same set goes down through the
 * recursion, and a model enters it before its fields are walked, so a shared one is walked once
 * and a cycle would end.
 */
function allModels(model: ModelInfo, found = new Set<ModelInfo>()): Set<ModelInfo> {
  const walk = (type: TypeInfo) => {
    if (type.subModel && !found.has(type.subModel)) allModels(type.subModel, found);
    // Lists and maps have no model themselves, but what they hold may:
    // `map(map(record(decorateModelInfo)))` takes two steps down to reach one.
    if (type.subType) walk(type.subType);
  };
  found.add(model);
  for (const { type } of model.fields) walk(type);
  return found;
}

/** What a constructor adds on purpose: the moment, the first cabin, the part of its place. */
const added: Record<string, object> = {
  HomeCabin: { time: undefined, beginCookTime: undefined },
  HomeComp: { cabins: undefined },
  Player: { home: undefined },
  HeroArtifactsParts: { artifacts: undefined },
};

test("a record of nothing equals a new one, for every class of the state", () => {
  const models = [...allModels(PlayerModelInfo)];
  // If the walk missed a model, the loop would still pass, just with fewer rounds. The number has
  // to follow when a class joins or leaves the state.
  expect(models).toHaveLength(83);
  for (const model of models) {
    // toEqual ignores properties that are undefined, so laying `added` over both sides takes those
    // fields out of the comparison. A class without an entry gets undefined, which Object.assign
    // skips.
    const made = Object.assign(new model.class(), added[model.name]);
    const typed = Object.assign(checkAndInitModel({}, model), added[model.name]);
    expect(typed, model.name).toEqual(made);
  }
});

test("received records get their classes, deep inside too, and keep what they hold", () => {
  const player = receive(`{
    "pid": 7,
    "hero": { "heros": { "1": { "uid": 1, "level": 30 } } },
    "item": { "bagDict": { "_obj": { "5": { "uid": 5, "equip": null } }, "_size": 1 } },
    "home": { "cabins": { "3": { "type": 4, "level": 2 } } },
    "futureField": { "a": 1 }
  }`);
  expect(player).toBeInstanceOf(Player);
  expect(player.level).toBe(1);
  expect(player.hero.getHero(1)).toBeInstanceOf(Hero);
  expect(player.hero.main).toMatchObject({ level: 30, name: "", skill: { skills: {} } });
  expect(player.hero.idNext).toBe(1);
  expect(player.item.get(5)).toBeInstanceOf(Item);
  // The constructor doesn't run for a received cabin, so `time` is the declared 0 and not the
  // moment a new cabin would take.
  expect(player.home.cabins[3]).toMatchObject({ heroUid: -1, isAuto: true, time: 0, position: { x: 0, y: 0, z: 0 } });
  // Only declared fields are visited, so an unknown one is neither checked nor removed.
  expect(player).toHaveProperty("futureField", { a: 1 });
  expect(console.error).not.toHaveBeenCalled();
});

test("a missing home has a bridge; without a chapter in progress both its numbers are 0", () => {
  expect(receive("{}").home.cabins).toMatchObject({ 0: { type: 1, level: 1 } });
  // Here the whole story record is missing and comes from its `init`; below, an empty
  // `chapterInfo` is filled field by field. Both ways must give the same.
  expect(receive("{}").storyInstance.chapterInfo).toEqual({ difficult: 0, chapterId: 0 });
  expect(receive('{"storyInstance":{"chapterInfo":{}}}').storyInstance.chapterInfo).toEqual({
    difficult: 0,
    chapterId: 0,
  });
});

test.each([
  ["a text for a number", '{"pid":"7"}', "Player --> pid --> 7"],
  ["null where nothing may be missing", '{"hero":{"heros":{"1":{"level":null}}}}', "Hero --> level --> null"],
  [
    "a number in a slot that may be empty",
    '{"hero":{"heros":{"1":{"equip":{"slots":{"1":{"equip":5}}}}}}}',
    "HeroEquipSlot --> equip --> 5",
  ],
  ["an identity number of the wrong kind, unseen", '{"realName":{"uid":110101}}', "RealNameComp --> uid --> ***"],
])("%s is logged and stays, while the rest is typed", (_, text, line) => {
  const player = receive(text);
  // The innermost record catches the error, so the line names the class that holds the field,
  // `Hero --> level`, and the records around it log nothing.
  expect(console.log).toHaveBeenCalledExactlyOnceWith(line);
  expect(console.error).toHaveBeenCalledOnce();
  expect(player).toBeInstanceOf(Player);
  // The way through JSON takes the classes off again, which leaves the plain values to compare
  // with the received text, the wrong one included.
  expect(JSON.parse(JSON.stringify(player))).toMatchObject(JSON.parse(text));
});

test("typing a list ends at the first element of the wrong kind", () => {
  const items: unknown[] = [{}, 5, {}];
  // No record surrounds this list, so the error for 5 reaches the caller, and the third element is
  // never visited.
  expect(() => checkAndInitField(items, list(record(ItemModelInfo)).type)).toThrow();
  expect(items[0]).toBeInstanceOf(Item);
  expect(items[2]).not.toBeInstanceOf(Item);
  // What is typed already was not received.
  expect(() => checkAndInitField(items[0], record(ItemModelInfo).type)).toThrow();
});

// JSON.parse makes `__proto__` an ordinary own key, so it has to be removed by name. The three
// warnings are one for the player and two for `specialData`.
test("keys that lead to a prototype are dropped", () => {
  const player = receive(`{
    "__proto__": { "level": 99 },
    "set": { "specialData": { "__proto__": "x", "constructor": "y", "HandControlJumpState": "1" } }
  }`);
  expect(player.level).toBe(1);
  expect(Object.keys(player.set.specialData)).toEqual(["HandControlJumpState"]);
  expect(Object.keys(player)).not.toContain("__proto__");
  expect(console.warn).toHaveBeenCalledTimes(3);
});

test.each([
  ["hero.heros.3.level", FieldType.Number],
  ["item.bagDict._obj.17", FieldType.Class],
  ["offLineFriendMsg.2", FieldType.String],
  ["storyInstance.starPos.101.2", FieldType.Boolean],
  ["guide.openCondition.7.0.4", FieldType.Boolean],
  ["home.cabins.3.rooms.room.1.decorate.0.2.next.index", FieldType.Number],
])("%s is declared", (path, type) => {
  expect(getModelPathType(PlayerModelInfo, path.split(".")).type).toBe(type);
});

// Splitting "" gives one empty key, not an empty path. `main` isn't a declared field, a list takes
// only digits, a text has no parts, and `constructor` is compared with the declared names instead
// of being looked up on an object.
test.each(["", "hero..3", "hero.main.level", "offLineFriendMsg.x", "name.first", "constructor"])(
  "%j is refused",
  (path) => {
    expect(() => getModelPathType(PlayerModelInfo, path.split("."))).toThrow();
  },
);
