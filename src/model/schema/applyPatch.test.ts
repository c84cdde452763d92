/*
 * Applies single patches to a new player and checks that values are stored with their declared
 * types, that misfits are refused, and that odd paths stay harmless to prototypes. The last test
 * closes the circle: changes recorded by `watchObj` on one player are replayed on another, which
 * must end up in the same state.
 */
import { beforeEach, expect, test } from "vitest";
import { MonsterDieInfo } from "../chapters/storyRecords.ts";
import { Hero } from "../hero/Hero.ts";
import { Player } from "../player/Player.ts";
import { ChangeAction } from "../watch/ChangeAction.ts";
import { watchObj } from "../watch/watchObj.ts";
import type { Patch } from "./applyPatch.ts";
import { applyPatch } from "./applyPatch.ts";

let player: Player;
beforeEach(() => {
  player = new Player();
});

const patch = (path: string, action: ChangeAction, data?: unknown) => applyPatch(player, { path, action, data });

test("a value is typed and stored", () => {
  patch("hero.heros.1", ChangeAction.Set, { uid: 1, cid: 8 });
  patch("hero.heros.1.level", ChangeAction.Set, 12);
  // The patch brought a plain object; it became a `Hero` because the declared type of the map's
  // entries says so.
  expect(player.hero.main).toBeInstanceOf(Hero);
  expect(player.hero.main.level).toBe(12);
  patch("hero.heros.1", ChangeAction.Del);
  expect(player.hero.getHero(1)).toBeUndefined();
});

// For a splice the data is start, number to remove, then the new elements: `[1, 1, 7, 8]` swaps
// the 2 for 7 and 8. Popping and shifting ignore their data.
test.each([
  [ChangeAction.ArrayPush, [4, 5], [1, 2, 3, 4, 5]],
  [ChangeAction.ArrayPop, ["not read"], [1, 2]],
  [ChangeAction.ArrayShift, [], [2, 3]],
  [ChangeAction.ArrayUnShift, [0], [0, 1, 2, 3]],
  [ChangeAction.ArraySplice, [1, 1, 7, 8], [1, 7, 8, 3]],
])("list action %i", (action, data, expected) => {
  player.storyInstance.legacyIds = [1, 2, 3];
  patch("storyInstance.legacyIds", action, data);
  expect(player.storyInstance.legacyIds).toEqual(expected);
});

test("records that join a list are typed", () => {
  patch("storyInstance.diedMonster", ChangeAction.ArrayPush, [{ monsterId: 5 }]);
  expect(player.storyInstance.diedMonster[0]).toBeInstanceOf(MonsterDieInfo);
});

test.each<[string, string, ChangeAction, unknown]>([
  ["a value of the wrong kind", "hero.idNext", ChangeAction.Set, "2"],
  ["a field that nobody declared", "hero.main.level", ChangeAction.Set, 2],
  ["a record that isn't there", "hero.heros.4.level", ChangeAction.Set, 2],
  ["an element of the wrong kind", "storyInstance.legacyIds", ChangeAction.ArrayPush, ["7"]],
  ["a list action elsewhere", "hero.heros", ChangeAction.ArrayPop, []],
  ["an unknown action", "storyInstance.legacyIds", 9 as ChangeAction, []],
])("refused: %s", (_, path, action, data) => {
  const before = JSON.stringify(player);
  expect(() => patch(path, action, data)).toThrow(path);
  // Checks come before the change, so a refused patch leaves nothing half done.
  expect(JSON.stringify(player)).toBe(before);
});

test("no path reaches a prototype", () => {
  // The key is tried both on the way and as the last one, which are handled by different
  // functions.
  for (const path of ["dayReset.dicts.__proto__.x", "set.specialData.__proto__", "dayReset.dicts.constructor.x"]) {
    expect(() => patch(path, ChangeAction.Set, 1)).toThrow();
  }
  expect(({} as any).x).toBeUndefined();
});

test("daily counters that this machine has emptied take the old day's patches", () => {
  player.dayReset.dicts = {};
  // Map 5 is missing and gets created on the way, unlike the missing hero above, which is a class
  // and not a map.
  patch("dayReset.dicts.5.4", ChangeAction.Set, 3);
  expect(player.dayReset.dicts).toEqual({ 5: { 4: 3 } });
});

test("patches made from watched changes bring a second state to the same point", () => {
  const patches: Patch[] = [];
  const server = watchObj(new Player(), (path, action, data) => {
    // The JSON round trip freezes the data as it was at that moment; otherwise later changes to
    // the same list could alter patches already recorded.
    patches.push(JSON.parse(JSON.stringify({ path, action, data })));
  });
  server.npc.addNpc(8);
  server.npc.npc[8].addRelationship(5);
  server.guide.suitTaskIndex[3] = [1];
  server.guide.suitTaskIndex[3].push(2, 3);
  // Without a count this removes the whole rest, leaving `[1]`. The recorded patch has to carry
  // the count, as `applyPatch` passes a second argument on, and an undefined one removes nothing.
  server.guide.suitTaskIndex[3].splice(1);
  server.guide.suitTaskIndex[3].unshift(9);
  server.collect.addDecrate(1, 2, 3);
  server.collect.addDecrate(1, 2, 3);
  for (const one of patches) applyPatch(player, one);
  const { npc, guide, collect } = player;
  expect(npc.npc[8]).toMatchObject({ cid: 8, relationship: 5 });
  expect(guide.suitTaskIndex).toEqual({ 3: [9, 1] });
  expect(collect.decrate).toEqual({ 1: { 2: 6 } });
});
