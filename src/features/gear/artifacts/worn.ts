import { DBC } from "../../../config/DBC.ts";
import type { Artifacts } from "../../../model/artifacts/Artifacts.ts";
import { ArtifactsPartsSlot, ArtifactsSlot } from "../../../model/artifacts/ArtifactsSlot.ts";
import type { HeroArtifacts } from "../../../model/artifacts/HeroArtifacts.ts";
import type { Hero } from "../../../model/hero/Hero.ts";
import { getHeros, heroOf } from "../../heroes/heroes.ts";

export interface WornArtifact {
  artifact: Artifacts;
  slot: number;
}

/** What a hero wears, closed slots included. */
export function wornBy({ artifacts }: Hero): WornArtifact[] {
  const worn: WornArtifact[] = [];
  for (let slot = ArtifactsSlot.Slot_1; slot <= ArtifactsSlot.Slot_10; slot++) {
    const artifact = artifacts.getSlot(slot).artifacts;
    if (artifact) worn.push({ artifact, slot });
  }
  return worn;
}

/** What counts for the hero; with `isStar` only what has a star. */
export function getArtifactsList(artifacts: HeroArtifacts, isStar = false): Artifacts[] {
  const worn: Artifacts[] = [];
  for (let slot = ArtifactsSlot.Slot_1; slot <= ArtifactsSlot.Slot_10; slot++) {
    const artifact = artifacts.isSlotOpen(slot) ? artifacts.getSlot(slot).artifacts : undefined;
    if (artifact && (!isStar || artifact.star > 0)) worn.push(artifact);
  }
  return worn;
}

export const getEquipArtifactsData = (heroUid: number): WornArtifact[] => {
  const hero = heroOf(heroUid);
  return hero ? wornBy(hero) : [];
};

/** The slot in which the hero wears the artifact. */
export const getArtifactsSlot = (heroUid: number, artifactUid: number): number | undefined =>
  getEquipArtifactsData(heroUid).find(({ artifact }) => artifact.uid === artifactUid)?.slot;

/** Uid of the hero who wears it. */
export const getArtifactOwnwerUID = (artifactUid: number): number | undefined =>
  getHeros().find((hero) => wornBy(hero).some(({ artifact }) => artifact.uid === artifactUid))?.uid;

/** Ids of what the hero wears; the plain weapon of his vocation if that is nothing. */
export function getEquipArtifactList(heroUid: number): number[] {
  const hero = heroOf(heroUid);
  if (!hero) return [];
  const ids = wornBy(hero).map(({ artifact }) => artifact.cid);
  return ids.length > 0 ? ids : [DBC.heroVocation.need(hero.cid).weaponId];
}

/** Those of one suit. */
export const getWearSuitById = (heroUid: number, suitId: number): number[] =>
  suitId ? getEquipArtifactList(heroUid).filter((id) => DBC.artifacts.get(id)?.suitId === suitId) : [];

export const getArtifactIsOnBody = (id: number, heroUid: number): Artifacts | undefined =>
  getEquipArtifactsData(heroUid).find(({ artifact }) => artifact.cid === id)?.artifact;

/** The first one of this kind that anybody wears. */
export const getArtifactIsOnBody_new = (id: number): Artifacts | undefined =>
  getHeros()
    .flatMap(wornBy)
    .find(({ artifact }) => artifact.cid === id)?.artifact;

/** The lowest level among all that is worn; 1 if that is nothing. */
export function getArtifactOnBodyMinLv(): number {
  const levels = getHeros()
    .flatMap(wornBy)
    .map(({ artifact }) => artifact.level);
  return levels.length > 0 ? Math.min(...levels) : 1;
}

/** Slot types that the hero has taken elsewhere. No two artifacts of one type are worn together. */
export const getTypeIds = (hero: Hero, slot: number): number[] =>
  wornBy(hero).flatMap((worn) => (worn.slot === slot ? [] : (worn.artifact.getCfg()?.Type ?? [])));

/** Whether the hero's first open slot is taken, and which it is. */
export function getSlotByType(heroUid: number): [isTaken: boolean, slot?: number] {
  const artifacts = heroOf(heroUid)?.artifacts;
  for (let slot = ArtifactsSlot.Slot_1; artifacts && slot <= ArtifactsSlot.Slot_10; slot++) {
    if (artifacts.isSlotOpen(slot)) return [!!artifacts.getSlot(slot).artifacts, slot];
  }
  return [true];
}

/** The fewest stars among the parts of the hero's weapon; 0 as long as one of them isn't activated. */
export function getArtifactsPartLowestRank(heroUid: number): number {
  const parts = [ArtifactsPartsSlot.Parts_1, ArtifactsPartsSlot.Parts_2, ArtifactsPartsSlot.Parts_3];
  const stars = parts.map((position) => {
    const part = heroOf(heroUid)?.artifacts.getParts(position);
    return part?.isActivation() ? (part.artifacts?.star ?? 0) : 0;
  });
  return Math.min(...stars);
}
