/*
 * Checks the advice on what to wear: which artifact beats another, where there is room, what the
 * best full set is and what is proposed to the player. Each test starts with fresh tables and a
 * new player whose main hero has vocation 8; add puts artifacts into the bag, wear puts them
 * straight into a slot, and fight sets who is fighting. The hero's rank decides how many slots are
 * open, so many tests raise it before they ask.
 */
import { afterEach, beforeEach, describe, expect, test } from "vitest";
import { StatType } from "../../../config/StatType.ts";
import { Artifacts } from "../../../model/artifacts/Artifacts.ts";
import type { Hero } from "../../../model/hero/Hero.ts";
import type { Player } from "../../../model/player/Player.ts";
import { base, heroTables, newPlayer, Ore } from "../../../model/testing/heroTables.ts";
import { installTables } from "../../../model/testing/tables.ts";
import { heroServices } from "../../heroes/services.ts";
import { ArtifactsMgr } from "./ArtifactsMgr.ts";
import { getQuickPutOnArtifacts } from "./proposals.ts";

const Suit = 7;
const Common = 900;
let player: Player;
let hero: Hero;

/**
 * What add, wear and make take; level 1 and no stars if left out.
 */
type Made = [cid: number, level?: number, star?: number];

/** For vocation 8, of order 1 and quality 3. The hundreds of the id are the type. */
const kind = (id: number, more = {}) => ({
  id,
  vocation: 8,
  equalOrder: 1,
  quality: 3,
  Type: Math.floor(id / 100),
  ...more,
});
const main = { mainSkillID: [1] };

beforeEach(() => {
  // Vitest runs a function returned from beforeEach after the test, which takes the tables away
  // again.
  const remove = installTables({
    ...heroTables,
    artifacts: [
      ...[500, 600, 700, 800, 1000].map((id) => kind(id)),
      kind(501, { quality: 4 }),
      kind(502, { equalOrder: 2, quality: 2 }),
      kind(510, { suitId: Suit }),
      kind(100, { ...main, suitId: Suit }),
      kind(200, main),
      kind(300, { ...main, suitId: Suit }),
      kind(400, { ...main, effSkilID: [1] }),
      kind(Common, { vocation: 0 }),
    ],
    artifactsLevelup: Array.from({ length: 60 }, (_, i) => ({ id: i + 1, att: [base(StatType.ATK, 10 * i)] })),
    artifactsInjectLevel: [{ id: 0, exp: 5 }, { id: 1 }],
    artifactsInjectCost: [{ id: 1, item: Ore }],
  });
  // Comes after the tables, which the new player may already read.
  player = newPlayer();
  hero = player.hero.main;
  return remove;
});

afterEach(() => {
  // The world is shared by the whole module, so a fight left running would change the heroes that
  // later tests consider.
  heroServices.world = undefined;
});

/**
 * Worn and bagged artifacts draw their uids from the same counter, so they don't clash.
 */
const make = (...[cid, level = 1, star = 0]: Made) =>
  Object.assign(new Artifacts(), { uid: player.artifacts.idNext++, cid, level, star });

function add(...made: Made): Artifacts {
  const artifact = make(...made);
  player.artifacts.bagDict.set(artifact.uid, artifact);
  return artifact;
}

/**
 * Bypasses the checks for putting on: it fills closed slots too, and the artifact isn't in the
 * bag.
 */
const wear = (slot: number, ...made: Made) => {
  hero.artifacts.getSlot(slot, true).artifacts = make(...made);
};

const fight = (...heroUids: number[]) => {
  heroServices.world = () => ({ actors: [], fight: { heroUids, heroes: [] } }) as never;
};

describe("an artifact beats another of its type", () => {
  // The columns are the offered artifact, the worn one and whether the first wins. Order counts
  // before quality, quality before stars and stars before level: in the first row order 2 wins
  // although quality, stars and level are all lower.
  test.each<[string, Made, Made, boolean]>([
    ["by its order", [502, 1, 0], [501, 50, 3], true],
    ["by its quality", [501, 1, 0], [500, 50, 3], true],
    ["by its stars", [500, 1, 3], [500, 50, 2], true],
    ["by its level", [500, 2, 0], [500, 1, 0], true],
    ["not if they are equal", [500, 2, 1], [500, 2, 1], false],
    ["not by its level if it has fewer stars", [500, 50, 0], [500, 1, 1], false],
    ["not if its type is another", [600, 50, 3], [500, 1, 0], false],
  ])("%s", (_, offered, worn, isBetter) => {
    wear(3, ...worn);
    expect(ArtifactsMgr.getCanReplaceHeroUidAndSlotForAnyHero(add(...offered))[0]).toBe(isBetter);
  });

  test("in a fight if it is for one of those who fight, and the slot counts", () => {
    const better = add(501);
    wear(3, 500);
    const beaten = () => ArtifactsMgr.isBetterSameTypeArtifact(better.uid);
    // Nobody is fighting, so no hero is considered.
    expect(beaten()).toEqual([false]);
    fight(hero.uid);
    // The slot is closed.
    expect(beaten()).toEqual([false]);
    expect(ArtifactsMgr.getCanReplaceHeroUidAndSlotForAnyHero(better)).toEqual([true, hero.uid, 3]);
    // Opens slot 3, which is all that was missing for the artifact worn there to count.
    hero.artifacts.rank = 2;
    expect(beaten()).toEqual([true, hero.uid, 3]);
    // The fight now has only a hero who has been given nothing to wear, so there is nothing to
    // beat.
    fight(player.hero.addHero(2, 1, 2));
    expect(beaten()).toEqual([false]);
  });
});

test("a hero is full once all open slots are taken", () => {
  const other = player.hero.addHero(2, 1, 2);
  wear(1, 100);
  // Two slots are open at the starting rank, and slot 2 is the one left.
  expect(ArtifactsMgr.getHeroIsFullArtifact(hero.uid)).toEqual([false, 2]);
  wear(2, 200);
  expect(ArtifactsMgr.getHeroIsFullArtifact(hero.uid)).toEqual([true]);
  // The second hero has free slots but isn't of vocation 8, so he is passed over. Vocation 0 in
  // the next line takes him in.
  expect(ArtifactsMgr.getAnyHeroIsFullArtifact(true, 8)).toEqual([true]);
  expect(ArtifactsMgr.getAnyHeroIsFullArtifact(true, 0)).toEqual([false, other, 1]);
  // Without a fight there is nobody to consider, and an empty list counts as full.
  expect(ArtifactsMgr.getAnyHeroIsFullArtifact(false, 0)).toEqual([true]);
});

test("a free slot gets the first thing that fits the first slot that has a use for the bag", () => {
  hero.artifacts.rank = 3;
  const [active, passive] = [make(100), add(500)];
  // Slots 1 and 2 are free too, but the bag holds only 500, which fits neither. The artifact 100
  // is in the list and not in the bag, so it doesn't count for finding the slot.
  expect(ArtifactsMgr.getFirstFreeSlot(hero.uid)).toBe(3);
  expect(ArtifactsMgr.getEmptySlotBestArtifacts(hero.uid, [active, passive])).toBe(passive);
  wear(3, 500);
  // Slot 4 is still open, but the 500 in the bag is of the type now worn in slot 3.
  expect(ArtifactsMgr.getFirstFreeSlot(hero.uid)).toBe(undefined);
});

test("what is offered for a slot is of the vocation and of a free type, the best first", () => {
  // The levels run from 1 to 5 in this order. 200 drops out by its taken type 2, 900 by its
  // vocation, and 400, which has an effSkilID besides its main skill, isn't offered either.
  const [weak, , strong] = [100, Common, 300, 200, 400].map((cid, i) => add(cid, i + 1));
  expect(ArtifactsMgr.getCanShowArtifacts([2], 8, true)).toEqual([strong, weak]);
});

test("the best of a type has more stars, or as many and a higher level", () => {
  const list = [make(500, 12, 3), make(600, 1, 4), make(501, 15, 3), make(500, 15, 3)];
  // 600 has more stars but another type. 501 at level 15 overtakes 500 at level 12, and the last
  // 500 only equals it, so the earlier one stays. Quality isn't compared.
  expect(ArtifactsMgr.getBestArtifacts(make(500, 10, 3), list)).toBe(list[2]);
  expect(ArtifactsMgr.getBestArtifacts(make(500, 15, 3), list)).toBe(undefined);
});

test("a slot takes experience while it can rise and there is something to feed it", () => {
  const slot = hero.artifacts.getSlot(3, true);
  expect(ArtifactsMgr.isCanAffine(slot)).toBe(false);
  player.item.create(Ore, 1);
  expect(ArtifactsMgr.isCanAffine(slot)).toBe(true);
  // Level 1 is the last in the table and has no exp, so the ore is of no more use.
  slot.level = 1;
  expect(ArtifactsMgr.isCanAffine(slot)).toBe(false);
});

describe("the best choice", () => {
  const plan = () => ArtifactsMgr.ins.getBestArtifactsFromBag(hero.uid)?.map((entry) => entry?.artifact.cid);

  test("covers the open slots, keeps to the suit of the first and wears no type twice", () => {
    expect(plan()).toBe(undefined);
    hero.artifacts.rank = 3;
    for (const [i, cid] of [100, 200, 300, 500, 600, 510, 700].entries()) add(cid, 9 - i);
    // The levels fall from 9 to 3. 300 goes before the higher 200, and 510 before 500 and 600,
    // because they share the suit of 100. 500 is then of a type already taken, which leaves 600.
    expect(plan()).toEqual([100, 300, 510, 600]);
  });

  test("passes over what can't be put on, and leaves a slot empty if nothing is left", () => {
    wear(2, 100);
    add(100, 9);
    add(200, 8);
    hero.artifacts.rank = 2;
    // 100 has the higher level but can't go into slot 1 while its type is worn in slot 2, so it is
    // kept for slot 2. Nothing is left that fits slot 3.
    expect(plan()).toEqual([200, 100, undefined]);
  });

  test("takes only what everybody may wear after five choices, and leaves the tenth slot alone", () => {
    hero.artifacts.rank = 9;
    wear(10, 1000, 50);
    for (const cid of [100, 200, 500, 600, 700, 800, Common]) add(cid);
    // 800 is of vocation 8 and is passed over after the fifth choice, while 900 is open to
    // everybody. The list ends at nine entries, so the worn 1000 isn't touched.
    expect(plan()).toEqual([100, 200, 500, 600, 700, Common, undefined, undefined, undefined]);
  });
});

describe("proposals", () => {
  const proposed = (declined: number[] = []) =>
    getQuickPutOnArtifacts(declined).map(({ artifact, artifactSlot, putOnHeroUid, replaceHeroUid }) => [
      artifact.cid,
      artifactSlot,
      putOnHeroUid ? "free" : replaceHeroUid && "worse",
    ]);

  test("fill a free slot, the best first, without types that the player has declined", () => {
    wear(1, 100);
    wear(2, 200);
    hero.artifacts.rank = 2;
    add(600, 1, 2);
    add(500, 1, 3);
    add(300, 1, 4);
    // 300 has the most stars, but the slots for a main skill are taken, so it isn't proposed.
    expect(proposed()).toEqual([
      [500, 3, "free"],
      [600, 3, "free"],
    ]);
    // Declining goes by type: 510 isn't in the bag, yet it rules out 500, as both are of type 5.
    expect(proposed([510])).toEqual([[600, 3, "free"]]);
  });

  test("replace what is worse once there is no free slot, or what fights at once", () => {
    wear(1, 100);
    wear(3, 500);
    hero.artifacts.rank = 2;
    add(501);
    // Slot 2 is still free, and that holds back the replacement even though 501 doesn't fit there.
    expect(proposed()).toEqual([]);
    fight(hero.uid);
    expect(proposed()).toEqual([[501, 3, "worse"]]);
    heroServices.world = undefined;
    wear(2, 200);
    expect(proposed()).toEqual([[501, 3, "worse"]]);
  });
});
