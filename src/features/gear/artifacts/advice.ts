import type { Artifacts } from "../../../model/artifacts/Artifacts.ts";
import { ArtifactsSlot } from "../../../model/artifacts/ArtifactsSlot.ts";
import type { Hero } from "../../../model/hero/Hero.ts";
import { clientPlayer } from "../../../model/player/rootPlayer.ts";
import { heroesToConsider, heroOf } from "../../heroes/heroes.ts";
import { compareBy, SortType } from "./order.ts";
import { getArtifactsBag } from "./stock.ts";
import type { WornArtifact } from "./worn.ts";
import { wornBy } from "./worn.ts";

/** Whether the artifact beats something, and whose it is in which slot. */
type BeatAnswer = [true, heroUid: number, slot: number] | [false];

/** Whether there is no room, or else who has some in which slot. */
type FullAnswer = [true] | [false, heroUid: number, slot: number];

const slotsTo = (last: ArtifactsSlot): ArtifactsSlot[] => Array.from({ length: last }, (_, i) => i + 1);

/** All that the ring around a hero shows. */
const RING = slotsTo(ArtifactsSlot.Slot_9);

const typeOf = (artifact: Artifacts) => artifact.getCfg()?.Type;

/** Vocation 0 is everybody's. */
const isOf = (vocation: number | undefined, { cid }: Hero) => vocation === 0 || vocation === cid;

const isFree = ({ artifacts }: Hero, slot: ArtifactsSlot) =>
  artifacts.isSlotOpen(slot) && !artifacts.getSlot(slot).artifacts;

const freeSlotOf = (hero: Hero) => RING.find((slot) => isFree(hero, slot));

// ---- in place of something

/** No two artifacts of one type are worn together, so only they compete. Their fight scores don't count. */
const beats = (artifact: Artifacts, other: Artifacts): boolean =>
  typeOf(artifact) === typeOf(other) &&
  compareBy([SortType.equalOrder, SortType.quality, SortType.star, SortType.lv], artifact, other) > 0;

function findBeaten(
  artifact: Artifacts,
  heroes: readonly Hero[],
  listWorn: (hero: Hero) => WornArtifact[],
): BeatAnswer {
  for (const hero of heroes) {
    if (!isOf(artifact.getCfg()?.vocation, hero)) continue;
    const beaten = listWorn(hero).find((worn) => beats(artifact, worn.artifact));
    if (beaten) return [true, hero.uid, beaten.slot];
  }
  return [false];
}

/** Whether an artifact from the bag beats one that counts in the running fight. */
export function isBetterSameTypeArtifact(uid: number): BeatAnswer {
  const artifact = clientPlayer()?.artifacts.get(uid);
  const inUse = (hero: Hero) =>
    wornBy(hero).filter(({ slot }) => RING.includes(slot) && hero.artifacts.isSlotOpen(slot));
  return artifact ? findBeaten(artifact, heroesToConsider(false), inUse) : [false];
}

/** The same for all heroes or those who fight, and for closed slots too. */
export const getCanReplaceHeroUidAndSlotForAnyHero = (artifact: Artifacts, isAllHero = true): BeatAnswer =>
  findBeaten(artifact, heroesToConsider(isAllHero), wornBy);

/** The best of the artifact's type that has more stars, or as many and a higher level. */
export function getBestArtifacts(artifact: Artifacts, artifacts: readonly Artifacts[]): Artifacts | undefined {
  let best: Artifacts | undefined;
  for (const other of artifacts) {
    const isAhead = compareBy([SortType.star, SortType.lv], other, best ?? artifact) > 0;
    if (isAhead && typeOf(other) === typeOf(artifact)) best = other;
  }
  return best;
}

// ---- into a free slot

export function getHeroIsFullArtifact(heroUid: number): [true] | [false, slot: number] | undefined {
  const hero = heroOf(heroUid);
  if (!hero) return undefined;
  const slot = freeSlotOf(hero);
  return slot ? [false, slot] : [true];
}

/** Whether all heroes of the vocation are full. */
export function getAnyHeroIsFullArtifact(isAllHero: boolean, vocation: number): FullAnswer {
  for (const hero of heroesToConsider(isAllHero)) {
    const slot = isOf(vocation, hero) ? freeSlotOf(hero) : undefined;
    if (slot) return [false, hero.uid, slot];
  }
  return [true];
}

export function getSlotIsHaveCanPutOnArtifact(slot: ArtifactsSlot, heroUid: number): boolean {
  const hero = heroOf(heroUid);
  if (!hero || !isFree(hero, slot)) return false;
  return getArtifactsBag(heroUid).some((artifact) => artifact.canEquipOnHeroSlot(hero, slot)[0]);
}

/** The first one that something in the bag fits into. */
export const getFirstFreeSlot = (heroUid: number): ArtifactsSlot | undefined =>
  slotsTo(ArtifactsSlot.Slot_10).find((slot) => getSlotIsHaveCanPutOnArtifact(slot, heroUid));

/** The first of the list that fits there. */
export function getEmptySlotBestArtifacts(heroUid: number, artifacts: readonly Artifacts[]): Artifacts | undefined {
  const slot = getFirstFreeSlot(heroUid);
  return slot && artifacts.find((artifact) => artifact.canEquipOnHeroSlot(heroOf(heroUid)!, slot)[0]);
}
