/*
 * Checks how a stored player becomes one that today's code can use. Most tests hand `openSave` a
 * small file, often with changes: it plays the changes back on a copy, runs the steps the file
 * still lacks, and then checks the form. The last two go through `Resident` instead and look at
 * how kept moments behave when the clock is odd or was wrong.
 */
import { readFileSync } from "node:fs";
import { afterEach, beforeEach, expect, test, vi } from "vitest";
import { DayResetType } from "../../src/model/days/dayResetTypes.ts";
import { partsOf } from "../../src/model/schema/check.ts";
import type { TypeInfo } from "../../src/model/schema/declare.ts";
import { PlayerType } from "../../src/model/schema/PlayerModelInfo.ts";
import { at } from "../../src/model/testing/time.ts";
import { TIME_DAY, TIME_HOUR } from "../../src/model/util/TimeUtil.ts";
import { ChangeAction } from "../../src/model/watch/ChangeAction.ts";
import { Resident } from "../Resident.ts";
import { changeDesk, deskOf } from "../rules/desk.ts";
import { withMomentsRight } from "../rules/moments.ts";
import type { Change, PlayerFile } from "./openSave.ts";
import { DamagedSave, NewerSave, openSave } from "./openSave.ts";
import type { OldSave } from "./steps.ts";

// `void` matters: the spy is itself a function, and a function returned from `beforeEach` would be
// run as its cleanup.
beforeEach(() => void vi.spyOn(console, "error").mockReturnValue());
afterEach(() => {
  // Restoring mocks doesn't bring back a faked clock, so that is done apart.
  vi.useRealTimers();
  vi.restoreAllMocks();
});

const change = (path: string, data: unknown): Change => ({ patch: [{ path, action: ChangeAction.Set, data }] });

/** Once the gold lay beside the bag, and was called coins. */
const toToday = [
  (save: OldSave) => {
    // From version 0 both steps run: coins 5 becomes gold 5, then item 11 with 5. From version 1
    // only the second runs, from version 2 neither.
    save.gold = save.coins;
    delete save.coins;
  },
  (save: OldSave) => {
    save.item = { items: { 11: save.gold } };
    delete save.gold;
  },
];

test.each([
  [0, { coins: 5 }, "coins"],
  [1, { gold: 5 }, "gold"],
  [2, { item: { items: { 11: 5 } } }, "item.items.11"],
])(
  "a save of version %i comes up to today, with the changes that were made in its own form",
  (version, state, path) => {
    // Version 0 is left out of the file altogether, since a file without a version counts as 0.
    const file = { pid: 1, version: version || undefined, ...state };
    expect(openSave(file, [], toToday)).toMatchObject({ version: 2, item: { items: { 11: 5 } } });
    // The change names the path of the old form, so it has to be played back before the steps move
    // the value.
    expect(openSave(file, [change(path, 7)], toToday)).toMatchObject({ version: 2, item: { items: { 11: 7 } } });
  },
);

/** What lies in a save and in no record of today's, by its path. */
function strangersIn(value: unknown, type: TypeInfo, path = ""): string[] {
  // Plain values have no parts, so only their keys can be strange, and the level above has looked
  // at those.
  if (typeof value !== "object" || value === null) return [];
  const parts = new Map(partsOf(value, type).map((part) => [part.name, part.type]));
  return Object.entries(value).flatMap(([key, own]) => {
    const at = `${path}.${key}`;
    const known = parts.get(key);
    // An unknown key is reported by its path and not searched further.
    return known ? strangersIn(own, known, at) : [at];
  });
}

test("a player of the first version goes on; whoever changes the kind of a field here owes him a step", () => {
  const file = JSON.parse(readFileSync(new URL("version-0.json", import.meta.url), "utf8"));
  // Version and desk stand beside the state and aren't part of `PlayerType`.
  const { version: _, desk: __, ...state } = openSave(file, []);
  expect(strangersIn(state, PlayerType)).toEqual([]);
  // Opening the same file again is fine, because `openSave` works on a clone.
  const { player } = new Resident(openSave(file, []));
  const { main } = player.hero;
  expect([player.name, main.name, main.level, player.item.bagDict.size]).toEqual(["云客", "云客", 12, 3]);
});

test("the first two cabins of the ship don't stand in one place any more", () => {
  const at = (x: number) => ({ position: { x, y: 0, z: 0 } });
  const cabins = (energy: number) => ({ pid: 1, home: { cabins: { 0: at(0), 1: at(energy) } } }) as never;
  // With both cabins at 0 the second moves by 13. At 26 it already stands apart and stays.
  expect([0, 26].map((x) => openSave(cabins(x), []))).toMatchObject([cabins(13), cabins(26)]);
});

test("what the bosses owed a player when each fought them alone is still due, also for a fight that was under way", () => {
  // Boss 1 is owed and boss 2 has begun without an end, so each brings 2. Boss 3 is over with
  // nothing owed, and boss 4 never began.
  const lives = {
    1: { since: 5, end: 9, isOwed: true },
    2: { since: 5 },
    3: { since: 5, end: 9, isOwed: false },
    4: {},
  };
  const { desk } = openSave({ pid: 1, version: 1, desk: { lastMail: 3, bosses: lives } } as never, []);
  expect(desk).toEqual({ lastMail: 3, spoils: { 1: 2, 2: 2 } });
});

test("changes count as far as they fit; what isn't a save says so, and a newer one is none of them", () => {
  const file = { pid: 1, item: { bagDict: { _obj: {} }, items: { 11: 5 } } } as PlayerFile;
  // The second change finds no entry 7 to write into. Playback starts over with the first alone,
  // so the third is dropped too, though its path exists: 6 remains, not 8.
  const lost = [change("item.items.11", 6), change("item.bagDict._obj.7.isNew", false), change("item.items.11", 8)];
  expect(openSave(file, lost)).toMatchObject({ item: { items: { 11: 6 } } });
  // This change can be applied but leaves a number where a record belongs, so the file is opened
  // again without changes.
  expect(openSave(file, [change("item.items", 6)])).toMatchObject(file);
  expect(openSave({ pid: 1, fightScore: null } as never, [])).toMatchObject({ fightScore: null });
  expect(openSave({ pid: 1, desk: { mails: [null] } } as never, [])).toMatchObject({ desk: { mails: [] } });
  // With no changes to blame, a misfit is the file's own and throws.
  expect(() => openSave({ pid: 1, hero: 5 } as PlayerFile, [])).toThrow(DamagedSave);
  expect(() => openSave({ pid: 1, version: 99 }, [])).toThrow(NewerSave);
});

test("what was done early on the day of 25 hours is still done after a restart", () => {
  at("2026-10-31T05:10");
  const before = new Resident({ pid: 1 });
  before.change(({ dayReset }) => dayReset.setValue(DayResetType.SpecTrainTimes, 3));
  // The clone shares nothing with the first resident, so the 3 can come only from the kept state.
  const after = new Resident(structuredClone(before.state) as PlayerFile);
  expect(after.change(({ dayReset }) => dayReset.getValue(DayResetType.SpecTrainTimes)).result).toBe(3);
});

test("what was kept while the clock ran a year ahead counts as now once it is right again", () => {
  const year = 365 * TIME_DAY;
  // Only `Date` is faked. It stands still until it is set, which lets the moments below be
  // compared exactly.
  vi.useFakeTimers({ toFake: ["Date"], now: Date.now() + year });
  const resident = new Resident({ pid: 1 });
  resident.change((player) => {
    player.dayReset.setValue(DayResetType.SpecTrainTimes, 3);
    player.moneyTree.nextFreeTime = Date.now() + TIME_DAY;
    player.shop.monthUpdate();
    player.shop.monthLimitSpecs = { 1: { 1: 9 } };
    player.training.startTime = player.onLine.beginTime = player.horse.activeTime[4] = Date.now();
    const voyage = { world: 1, since: Date.now(), saved: 0, shield: { open: false, beginTime: 0, reserveTime: 0 } };
    changeDesk(player, { voyage });
  });
  vi.setSystemTime(Date.now() - year);
  const now = Date.now();
  // The moments must be right before this callback sees the player, since it expects them without
  // setting them.
  const { patch } = resident.change(({ dayReset, moneyTree, shop, training, onLine, horse }) => {
    expect(dayReset.getValue(DayResetType.SpecTrainTimes)).toBe(0);
    expect(moneyTree.isFree()).toBe(true);
    shop.monthUpdate();
    expect(shop.monthLimitSpecs).toEqual({});
    expect([training.startTime, onLine.beginTime, horse.activeTime[4]]).toEqual([now, now, now]);
  });
  expect(deskOf(resident.player).voyage?.since).toBe(now);
  // What the players share. A task may well end later today.
  const guild = (donateTime: number) => ({ members: { 7: { donateTime } }, tasks: [{ doneTime: now + TIME_HOUR }] });
  // A donation a year ahead becomes now, while the task's end one hour ahead is left alone.
  expect(withMomentsRight(guild(now + year), now)).toEqual(guild(now));
  // The callback never set this field, so the correction itself has to be in the patch.
  expect(patch).toContainEqual({ path: "training.startTime", action: ChangeAction.Set, data: now });
});
