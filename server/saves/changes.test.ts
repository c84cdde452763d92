/*
 * Checks that the difference between two states, applied to the earlier one, gives the later one,
 * and that a store read anew gets by with a damaged journal. The second test writes through one
 * store and reads through fresh ones on the same folder.
 */
import { appendFileSync, mkdtempSync, readFileSync, rmSync, writeFileSync } from "node:fs";
import { tmpdir } from "node:os";
import { join } from "node:path";
import { expect, onTestFinished, test, vi } from "vitest";
import { installTables } from "../../src/model/testing/tables.ts";
import { People } from "../people/People.ts";
import { Store } from "../Store.ts";
import { applyChanges, changesOf } from "./changes.ts";

test("a change tells what is new, other and gone, and makes the later state out of the earlier one", () => {
  // Both states hold this very object. Entries are compared by identity, so card 1 isn't told,
  // while card 2 is another object and is.
  const same = { name: "甲" };
  const before = { cards: { 1: same, 2: { name: "乙" } }, guilds: { 7: {} }, talk: ["早"], season: 1 };
  const after = {
    cards: { 1: same, 2: { name: "丙" }, 3: {} },
    guilds: {},
    talk: ["早", "安"],
    season: 1,
    bosses: { 4: {} },
  };
  const changes = changesOf(before, after);
  expect(changes).toEqual({
    cards: { 2: { name: "丙" }, 3: {} },
    guilds: { 7: null },
    talk: ["早", "安"],
    bosses: { 4: {} },
  });
  // Writes into `before` itself: guild 7, told as null, is deleted, and the list is replaced
  // whole.
  applyChanges(before, changes);
  expect(before).toEqual(after);
});

test("of what all players share, a damaged change costs only what it told", () => {
  onTestFinished(installTables({ neighbour: [] }));
  const folder = mkdtempSync(join(tmpdir(), "changes-"));
  onTestFinished(() => rmSync(folder, { recursive: true }));
  const open = () => {
    const store = new Store(folder);
    return new People(store.readPeople(), (all, changes) => store.writePeople(all, changes));
  };
  const people = open();
  const say = (pid: number, count: number) =>
    people.attempt(() => people.change({ said: { ...people.shared.said, [pid]: count } }));
  for (const pid of [1, 2, 3]) say(pid, 5);
  expect(open().shared.said).toEqual({ 1: 5, 2: 5, 3: 5 });
  const journal = join(folder, "people.journal");
  writeFileSync(journal, readFileSync(journal, "utf8").replace('"2":5', '"2":'));
  // A record that breaks off midway. What player 4 says next must still be readable after it.
  appendFileSync(journal, '\n{"said":{"1"');
  say(4, 5);
  const error = vi.spyOn(console, "error").mockReturnValue();
  expect(open().shared.said).toEqual({ 1: 5, 3: 5, 4: 5 });
  expect(error).toHaveBeenCalled();
});
