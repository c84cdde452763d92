/*
 * Checks slots and stars against a small table of three artifacts: one with a main skill, one
 * without, and one for all vocations. The tests fill the bag step by step and ask again after each
 * step, so an answer depends on everything added before it in the same test.
 */
import { beforeEach, expect, test } from "vitest";
import { StatType } from "../../../config/StatType.ts";
import { Artifacts } from "../../../model/artifacts/Artifacts.ts";
import type { Player } from "../../../model/player/Player.ts";
import { base, heroTables, newPlayer, Ore } from "../../../model/testing/heroTables.ts";
import { installTables } from "../../../model/testing/tables.ts";
import { ArtifactsMgr } from "./ArtifactsMgr.ts";
import { costGroups, filterArtifactsByAddStarData } from "./stock.ts";

const [Active, Passive, Common] = [1, 2, 3];
let player: Player;

/**
 * The uid follows the size of the bag, which stays unique as long as nothing is taken out.
 */
function add(cid: number, star = 0, level = 1): Artifacts {
  const { bagDict } = player.artifacts;
  const artifact = Object.assign(new Artifacts(), { uid: bagDict.size + 1, cid, star, level });
  return bagDict.set(artifact.uid, artifact).get(artifact.uid)!;
}

beforeEach(() => {
  const remove = installTables({
    ...heroTables,
    artifacts: [
      { id: Active, vocation: 8, equalOrder: 1, Type: 1, mainSkillID: [1], suitId: 7 },
      { id: Passive, vocation: 8, equalOrder: 1, Type: 5, effSkilID: [1], suitId: 7, quality: 6 },
      { id: Common, vocation: 0, equalOrder: 1, Type: 9 },
    ],
    artifactsLevelup: [1, 2].map((id) => ({ id, att: [base(StatType.ATK, 10 * id)] })),
    artifactsAddStar: [
      {
        id: 103,
        cost: [{ cid: Ore, count: 2 }],
        costSameIdStar: 3,
        costSameIdNum: 1,
        costAnyTypeStar: 3,
        costAnyTypeNum: 1,
      },
    ],
  });
  player = newPlayer();
  return remove;
});

test("a slot takes what beats it, of the hero's vocation and of a type that he doesn't wear elsewhere", () => {
  const hero = player.hero.getHero(1)!;
  const can = (slot: number) => ArtifactsMgr.canReplaceOrAbsorb(hero, slot);
  add(Common);
  // Common has no main skill for slot 1, and slot 3 is still closed.
  expect([can(1), can(3)]).toEqual([false, false]);
  hero.artifacts.rank = 2;
  add(Passive);
  // Rank 2 opens slot 3 but not slot 9.
  expect([can(1), can(3), can(9)]).toEqual([false, true, false]);
  // Worn but not in the bag. It equals the Passive in the bag, and a tie doesn't count as better;
  // one at level 2 does.
  hero.artifacts.getSlot(3, true).artifacts = Object.assign(new Artifacts(), { uid: 50, cid: Passive });
  expect(can(3)).toBe(false);
  add(Passive, 0, 2);
  expect(can(3)).toBe(true);
  expect([ArtifactsMgr.getArtifactOwnwerUID(50), ArtifactsMgr.getArtifactsSlot(1, 50)]).toEqual([1, 3]);
});

test("a star seems to be had once items and artifacts of exactly its stars are there", () => {
  const artifact = add(Active, 3);
  player.item.create(Ore, 2);
  expect(ArtifactsMgr.canAddStar(artifact)).toBe(false);
  add(Common, 4);
  // Four stars don't do where three are asked: the count has to match exactly.
  expect(ArtifactsMgr.canAddStar(artifact)).toBe(false);
  add(Common, 3);
  expect(ArtifactsMgr.canAddStar(artifact)).toBe(true);
  // Passive shares suit 7 with the artifact, while Common has no suit.
  expect(ArtifactsMgr.getRecommendList(artifact).map(({ id }) => id)).toEqual([Passive]);
});

test("only what the rule takes is offered as material", () => {
  const [artifact, twin, other] = [add(Active, 3), add(Active, 3), add(Passive, 3)];
  const [ofItsKind] = costGroups(artifact);
  // The filter gets just the group, so the artifact that is to rise is in the list beside its
  // twin.
  expect(filterArtifactsByAddStarData(ofItsKind)).toEqual([artifact, twin]);
  expect(artifact.checkSameIDArtifactsCost([twin.uid], 3)[0]).toBe(true);
  // The other one has three stars as well, but a different id.
  expect(artifact.checkSameIDArtifactsCost([other.uid], 3)[0]).toBe(false);
});
