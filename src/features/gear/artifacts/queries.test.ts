/*
 * Checks the lookups on the bag and on worn gear, and the numbers and texts made from skills. Each
 * test gets a new player and tables where Sharp and Tough share a suit and vocation and differ in
 * the stat their skill raises, while Common has neither suit nor skill. Artifacts come from `make`
 * and count as owned only once a test puts them into the bag or a slot.
 */
import { beforeEach, expect, test } from "vitest";
import { GG } from "../../../common/GameGlobal.ts";
import { StatType } from "../../../config/StatType.ts";
import { Artifacts } from "../../../model/artifacts/Artifacts.ts";
import type { Player } from "../../../model/player/Player.ts";
import { heroTables, newPlayer } from "../../../model/testing/heroTables.ts";
import { installTables } from "../../../model/testing/tables.ts";
import { ArtifactsMgr } from "./ArtifactsMgr.ts";

const [Common, Sharp, Tough] = [1, 2, 3];
let player: Player;

beforeEach(() => {
  // The factor counts in ten-thousandths, so 15000 turns the 333 of the level row into 499.5.
  const skilled = { vocation: 8, skill: [1], skillAttFactor: 15000, suitId: 7 };
  const remove = installTables({
    ...heroTables,
    artifacts: [
      { id: Common, vocation: 0 },
      { id: Sharp, ...skilled, skillAttType: StatType.ATK },
      { id: Tough, ...skilled, skillAttType: StatType.HEALTH_MAX },
    ],
    artifactsLevelup: [{ id: 1, skillAtk: 333, skillHp: 333 }],
  });
  player = newPlayer();
  return remove;
});

const make = (uid: number, cid: number, star = 0, level = 1) =>
  Object.assign(new Artifacts(), { uid, cid, star, level });

test("the bag by vocation and by stars", () => {
  const all = [make(1, Tough, 1, 5), make(2, Sharp, 1, 5), make(3, Common), make(4, Sharp, 2), make(5, Sharp, 1, 6)];
  for (const artifact of all) player.artifacts.bagDict.set(artifact.uid, artifact);
  const uids = (isLimited: boolean) => ArtifactsMgr.getArtifactsVocationBag(isLimited, 8).map(({ uid }) => uid);
  // Uid 4 leads by stars and uid 5 by level; uids 2 and 1 tie in both, so the lower cid goes
  // first.
  expect([uids(true), uids(false)]).toEqual([[4, 5, 2, 1], [3]]);
  expect(ArtifactsMgr.getStarArtifactsUIDFromBag()).toEqual([1, 2, 4, 5]);
  // Leaves out every Sharp, not just the artifact passed in, and Common for its lack of stars.
  expect(ArtifactsMgr.getStarArtifactsUIDFromBag(all[1])).toEqual([1]);
  expect([false, true].map((isStore) => ArtifactsMgr.getIsArtifactsInBag(all[0], isStore))).toEqual([true, false]);
});

test("what a hero wears of a suit, and the least of his weapon's parts", () => {
  const { artifacts, uid } = player.hero.main;
  expect(ArtifactsMgr.getWearSuitById(uid, 7)).toEqual([]);
  for (const [i, cid] of [Sharp, Common, Tough].entries()) artifacts.getSlot(i + 1, true).artifacts = make(i, cid);
  expect(ArtifactsMgr.getWearSuitById(uid, 7)).toEqual([Sharp, Tough]);
  const parts = Object.values(artifacts.parts);
  for (const [i, star] of [4, 2, 6].entries()) Object.assign(parts[i], { activation: true }).artifacts!.star = star;
  expect(ArtifactsMgr.getArtifactsPartLowestRank(uid)).toBe(2);
  // One inactive part brings the result to 0, even though this one has the most stars.
  parts[2].activation = false;
  expect(ArtifactsMgr.getArtifactsPartLowestRank(uid)).toBe(0);
});

test("the worth of skills in numbers and words", () => {
  GG.Setting = { ...GG.Setting, COLOR_GREEN: "green" };
  const values = [Sharp, Tough, Common].map((cid) => ArtifactsMgr.getSkillAtt(make(1, cid))[0]?.value);
  // Attack keeps its decimals, while health is rounded down from the same 499.5.
  expect(values).toEqual([499.5, 499, undefined]);
  expect(ArtifactsMgr.getSkillLevelUpDesc(make(1, Sharp))).toBe("attach<font color='green'>499</font>pointfix_hurt");
  // A 0 at the asked level falls back to the first value, 300, or 3 percent; an empty list gives
  // 0.
  expect(ArtifactsMgr.getSkillEffectBasePointList([{ basePoint: [300, 0, 0] }, { basePoint: [] }], 2)).toEqual([3, 0]);
});
