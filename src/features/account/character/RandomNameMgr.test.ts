/*
 * Checks which names RandomNameMgr can draw for a boy, by replacing the global lists, drawing many
 * times and comparing the set of results.
 */
import { afterEach, expect, test, vi } from "vitest";
import type { RandomNames } from "../../../common/GameGlobal.ts";
import { GG } from "../../../common/GameGlobal.ts";
import { Player } from "../../../model/player/Player.ts";
import { NetMgr } from "../../../net/NetMgr.ts";
import { RandomNameMgr } from "./RandomNameMgr.ts";

// The lists are global, so they would leak into later tests.
afterEach(() => {
  GG.RandomName = undefined;
  vi.restoreAllMocks();
});

const lists: RandomNames = {
  commonFirst: ["追云"],
  manFirst: ["铁臂"],
  girlFirst: ["采星"],
  manName: ["阿舟"],
  girlName: ["阿梨"],
  shieldWord: [],
};

// Each row changes some lists and names all possible results. "传说之中叶知秋" would have seven
// characters, so only "追云叶知秋" remains in the second row.
test.each<[about: string, lists: Partial<RandomNames> | undefined, before: string, names: (string | undefined)[]]>([
  ["both first lists of a boy", {}, "", ["追云阿舟", "铁臂阿舟"]],
  ["never more than six characters", { manFirst: ["传说之中"], manName: ["叶知秋"] }, "", ["追云叶知秋"]],
  ["no character of a blocked word", { shieldWord: ["铁石", "剑"] }, "", ["追云阿舟"]],
  ["all but the name from before", {}, "追云阿舟", ["铁臂阿舟"]],
  ["nothing when nothing fits", { shieldWord: ["阿"] }, "", [undefined]],
  ["nothing before the lists are there", undefined, "", [undefined]],
])("names are drawn from %s", (_, change, before, names) => {
  GG.RandomName = change && { ...lists, ...change };
  vi.spyOn(NetMgr.inst, "player", "get").mockReturnValue(new Player());
  // At most two names fit in a row, so sixty draws practically surely meet both.
  const drawn = new Set(Array.from({ length: 60 }, () => RandomNameMgr.randomName(true, before)));
  expect([...drawn].sort()).toEqual(names);
});
