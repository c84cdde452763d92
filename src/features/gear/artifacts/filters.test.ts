/*
 * Checks how the bag is sorted, filtered by a list entry and thinned out for taking apart. Before
 * each test small tables and a new player are set up, and `add` then fills that player's bag.
 * Expectations name artifacts by uid or as star/level, so the order of the `add` calls matters.
 */
import { beforeEach, describe, expect, test } from "vitest";
import { GG } from "../../../common/GameGlobal.ts";
import { StatType } from "../../../config/StatType.ts";
import { Artifacts } from "../../../model/artifacts/Artifacts.ts";
import type { Player } from "../../../model/player/Player.ts";
import { base, heroTables, newPlayer } from "../../../model/testing/heroTables.ts";
import { installTables } from "../../../model/testing/tables.ts";
import { ArtifactsMgr } from "./ArtifactsMgr.ts";
import { SortType } from "./order.ts";

const [Common, Own, OwnBetter, Foreign] = [1, 2, 3, 4];
let player: Player;

/**
 * Uids count up from 1 in the order of adding, which holds as long as nothing leaves the bag.
 */
function add(cid: number, star: number, level: number): Artifacts {
  const { bagDict } = player.artifacts;
  const artifact = Object.assign(new Artifacts(), { uid: bagDict.size + 1, cid, star, level });
  return bagDict.set(artifact.uid, artifact).get(artifact.uid)!;
}

const looks = (artifacts: Iterable<Artifacts>) =>
  Array.from(artifacts, ({ star, level }) => `${star}/${level}`).join(" ");
const uids = (artifacts: Iterable<Artifacts>) => Array.from(artifacts, ({ uid }) => uid);

beforeEach(() => {
  const remove = installTables({
    ...heroTables,
    artifacts: [
      { id: Common, vocation: 0, equalOrder: 1, quality: 2, Type: 9 },
      { id: Own, vocation: 8, equalOrder: 1, quality: 3, Type: 1 },
      { id: OwnBetter, vocation: 8, equalOrder: 2, quality: 3, Type: 2 },
      { id: Foreign, vocation: 2, equalOrder: 1, quality: 7, Type: 1 },
    ],
    artifactsLevelup: [1, 5, 7, 8, 9, 10, 20, 99, 100, 1000].map((id) => ({ id, att: [base(StatType.ATK, 10 * id)] })),
  });
  player = newPlayer();
  // Vitest runs a function returned from `beforeEach` after the test, which takes the tables out
  // again.
  return remove;
});

describe("in order", () => {
  // With equal stars the remaining keys decide: here only level differs, so 3/20 goes before 3/10.
  // Type -1 yields no keys and keeps the order of adding.
  test.each([
    [SortType.star, true, "5/1 3/20 3/10"],
    [SortType.star, false, "3/10 3/20 5/1"],
    [SortType.lv, true, "3/20 3/10 5/1"],
    [-1 as SortType, true, "3/10 3/20 5/1"],
  ])("by key %i, from above: %s", (type, isSort, expected) => {
    add(Own, 3, 10);
    add(Own, 3, 20);
    add(Own, 5, 1);
    expect(looks(ArtifactsMgr.ins.sortArtifacts(type, 0, false, isSort))).toBe(expected);
    expect(looks(ArtifactsMgr.ins.sortArtifacts01(type, 0, false, isSort))).toBe(expected);
  });

  test("vocations go from the highest down in one of the two forms whatever was asked", () => {
    for (const cid of [Common, OwnBetter, Foreign, Own]) add(cid, 0, 1);
    const { ins } = ArtifactsMgr;
    expect(uids(ins.sortArtifacts(SortType.vocation, 0, false, false))).toEqual([1, 3, 4, 2]);
    // Vocation 8 leads although the lowest was asked for first, but within it `equalOrder` still
    // rises: uid 4 with 1, then uid 2 with 2.
    expect(uids(ins.sortArtifacts01(SortType.vocation, 0, false, false))).toEqual([4, 2, 3, 1]);
    expect(uids(ins.sortArtifacts01(SortType.equalOrder, 0, false, true))).toEqual([2, 4, 3, 1]);
  });
});

// Entry 0 keeps all. Vocation entry 3 lies past the end of the list, as entry 1 is for everybody
// and entry 2 for the only hero, so it keeps nothing.
test.each([
  [SortType.vocation, 0, [1, 2, 3, 4, 5]],
  [SortType.vocation, 1, [1]],
  [SortType.vocation, 2, [2, 3, 5]],
  [SortType.vocation, 3, []],
  [SortType.equalOrder, 2, [3]],
  [SortType.quality, 6, [4]],
  [SortType.star, 1, [1]],
  [SortType.star, 2, [2, 3]],
  [SortType.star, 6, [4]],
  [SortType.lv, 1, [1, 2]],
  [SortType.lv, 4, [5]],
])("of list %i entry %i keeps %j", (type, index, kept) => {
  add(Common, 0, 1);
  add(Own, 1, 99);
  add(OwnBetter, 3, 100);
  add(Foreign, 13, 100);
  add(Own, 4, 1000);
  expect(uids(ArtifactsMgr.ins.getNeedArtifacts(type, index))).toEqual(kept);
  expect(ArtifactsMgr.ins.getNeedArtifacts(type, index, true)).toEqual([]);
});

test("what is taken apart has few stars, and is weaker than what stays", () => {
  GG.Setting = { ...GG.Setting, ARTIFACTS_LESSTHAN_LEVEL: 100 };
  const bag = [add(Own, 0, 9), add(Own, 0, 7), add(Own, 0, 8), add(Own, 3, 1), add(Common, 2, 1), add(Common, 0, 100)];
  const chosen = (index: number) => {
    const artifacts = ArtifactsMgr.getDecomposeBagListByCondtitonIndex(index, bag);
    return artifacts && [...artifacts.keys()];
  };
  // Index 1 spares the best of each kind: uid 6 of Common, uid 1 of Own. Uid 4 is never chosen,
  // having three stars, and index 4 spares uid 6 because level 100 isn't below 100.
  expect([0, 1, 2, 3, 4, 5].map(chosen)).toEqual([[], [5, 3, 2], [2], [], [1, 2, 3, 5], undefined]);
  player.hero.main.artifacts.getSlot(3, true).artifacts = Object.assign(new Artifacts(), { cid: Own, level: 8 });
  // The limit is now the worn level 8, itself excluded, so uid 3 stays.
  expect(chosen(0)).toEqual([2, 5]);
});
