/*
 * Turns a player's ship into stats for a hero: `applyHomeStats` writes the bridge level's stats
 * and the dormitory owner's into a `StatHost`, and `getHomeFightScore` scores just that on a fresh
 * host. The other helpers push copies of specs onto a list that the caller owns, or count
 * furniture and suits. A hero counts as resident only through `dormitoryOf`; without a dormitory,
 * the bridge stats remain and the artifact percentages are empty.
 */
import { assert } from "../../common/assert.ts";
import { DBC } from "../../config/DBC.ts";
import type { StatSpec } from "../../config/schema.ts";
import { getRootPlayer } from "../player/rootPlayer.ts";
import { StatHost } from "../stat/StatHost.ts";
import { applyStatSpecs, getFightScoreByPropertys } from "../stat/StatUtil.ts";
import { addTo } from "../util/addTo.ts";
import { furnitureCfgs } from "./dormitory.ts";
import type { HomeCabin } from "./HomeCabin.ts";
import type { HomeComp } from "./HomeComp.ts";
import { CabinType } from "./homeTypes.ts";

const dormitoryOf = (home: HomeComp, heroUid: number): HomeCabin | undefined =>
  Object.values(home.cabins).find((cabin) => cabin.type === CabinType.Dormitory && cabin.heroUid === heroUid);

/** Every hero gains from the ship's level, a resident also from the friendship with the dormitory's owner. */
export function applyHomeStats(home: HomeComp, stat: StatHost, heroUid: number) {
  // The bridge row is needed for residents and others alike, so a missing one stops the call
  // before the dormitory is looked up.
  applyStatSpecs(stat, assert(home.getBridgeLevelCfg(), "invalid_cfg").att);
  const cabin = dormitoryOf(home, heroUid);
  if (!cabin) return;
  const att: StatSpec[] = [];
  addNpcStats(cabin, att);
  applyStatSpecs(stat, att);
}

export function addNpcStats(cabin: HomeCabin, att: StatSpec[]) {
  const owner = getRootPlayer(cabin).npc.npc[cabin.npcId];
  if (owner) att.push(...owner.getNpcAtt().map((spec) => ({ ...spec })));
}

/**
 * `percentage` is a surplus on a base of 10000: 1500 turns a value of 200 into 200 * 11500 / 10000
 * = 230. Nothing is rounded here.
 */
export function addDormitoryStats(cabin: HomeCabin, att: StatSpec[], percentage: number) {
  const scaled = (value: number) => (value * (10000 + percentage)) / 10000;
  att.push(...cabin.getDormitoryAtt().map((spec) => ({ ...spec, value: scaled(spec.value) })));
}

export function addFurnitureStats(cabin: HomeCabin, att: StatSpec[], vocation: number) {
  for (const { dormitoryLevel, attId } of furnitureCfgs(cabin)) {
    if (attId && dormitoryLevel <= cabin.level) att.push(...attributesFor(attId, vocation));
  }
}

/** How many pieces of each suit stand in the rooms. */
export function countSuitPieces(cabin: HomeCabin): Record<number, Record<number, number>> {
  // Two pieces with id 7 and one with id 8 of suit 3, in whichever rooms, give { 3: { 7: 2, 8: 1 }
  // }.
  const suits: Record<number, Record<number, number>> = {};
  for (const { decorate } of Object.values(cabin.rooms.room)) {
    for (const suitId of Object.keys(decorate).map(Number)) {
      if (suitId === 0) continue;
      suits[suitId] ??= {};
      for (const { id } of Object.values(decorate[suitId])) addTo(suits[suitId], id);
    }
  }
  return suits;
}

/**
 * A suit counts once it has at least one of each piece, and further copies add nothing.
 */
export function addSuitStats(cabin: HomeCabin, att: StatSpec[], vocation: number) {
  for (const [suitId, pieces] of Object.entries(countSuitPieces(cabin))) {
    const cfg = DBC.homeDecrateSuit.need(suitId);
    if (cfg.attId && cfg.decrate.every((id) => pieces[id])) att.push(...attributesFor(cfg.attId, vocation));
  }
}

/** What the resident's furniture adds to each artifact slot, on a base of 10000. */
export function getArtifactsPct(home: HomeComp, heroUid: number, vocation: number): Record<number, number> {
  const pct: Record<number, number> = {};
  const cabin = dormitoryOf(home, heroUid);
  for (const cfg of cabin ? furnitureCfgs(cabin) : []) {
    const { artifactsDormitoryLevel, artifactsVocation, artifactsSlot, artifactsAttPct } = cfg;
    if (artifactsDormitoryLevel > cabin!.level || !isFor(artifactsVocation, vocation)) continue;
    // Pieces for the same slot add up: 300 and 200 make 500.
    addTo(pct, artifactsSlot, artifactsAttPct);
  }
  return pct;
}

export function getHomeFightScore(home: HomeComp, heroUid: number): number {
  assert(getRootPlayer(home).hero.getHero(heroUid), `no hero ${heroUid}`);
  const stat = new StatHost();
  applyHomeStats(home, stat, heroUid);
  return Math.floor(getFightScoreByPropertys(stat.getAll()));
}

const isFor = (vocation: number, heroVocation: number): boolean => vocation === 0 || vocation === heroVocation;

/**
 * `vocation` runs parallel to `att`, and a missing entry counts as 0, open to all. With three
 * stats and [0, 2], a hero of vocation 1 gets the first and the third.
 */
function attributesFor(attId: number, vocation: number): StatSpec[] {
  const cfg = assert(DBC.homeDecrateAttribute.get(attId), `invalid_homeDecrateAttribute${attId}`);
  return cfg.att.filter((_, i) => isFor(cfg.vocation[i] ?? 0, vocation)).map((spec) => ({ ...spec }));
}
