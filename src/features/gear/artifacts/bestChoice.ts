import type { Artifacts } from "../../../model/artifacts/Artifacts.ts";
import { ArtifactsSlot } from "../../../model/artifacts/ArtifactsSlot.ts";
import type { Hero } from "../../../model/hero/Hero.ts";
import { sortByScore } from "../../../model/util/sortByScore.ts";
import { heroOf } from "../../heroes/heroes.ts";
import { getArtifactsBag } from "./stock.ts";
import type { WornArtifact } from "./worn.ts";
import { getEquipArtifactsData } from "./worn.ts";

/** After as many choices only what everybody may wear is taken. */
const FREE_CHOICES = 5;

const rowOf = ({ artifact }: WornArtifact) => artifact.getCfg()!;

export const oneKeyPutOnSort = <T extends { artifact: Artifacts }>(entries: readonly T[]): T[] =>
  sortByScore(entries, ({ artifact }) => artifact.getFightScore());

/** What the hero wears already may go into any slot. */
function fits({ artifact }: WornArtifact, hero: Hero, slot: ArtifactsSlot): boolean {
  const [isAllowed, code] = artifact.canEquipOnHeroSlot(hero, slot);
  return isAllowed || code === "already_equiped";
}

/** Takes entries off the list until one fits the first slot. */
export function getFirstMainArtifacts(list: WornArtifact[], hero: Hero): WornArtifact | undefined {
  while (list.length > 0) {
    const entry = list.shift()!;
    if (fits(entry, hero, ArtifactsSlot.Slot_1)) return entry;
  }
  return undefined;
}

/** Takes entries off the list until one fits, those of the suit first. With a `limit` of 0 only what everybody may wear. */
export function getArtifactsFromListBySuitId(
  list: WornArtifact[],
  hero: Hero,
  slot: ArtifactsSlot,
  types: readonly number[],
  suitId: number,
  limit = Infinity,
): WornArtifact | undefined {
  while (list.length > 0) {
    const ofSuit = suitId === 0 ? 0 : list.findIndex((entry) => rowOf(entry).suitId === suitId);
    const [entry] = list.splice(Math.max(0, ofSuit), 1);
    const { vocation, Type } = rowOf(entry);
    if ((limit > 0 || vocation === 0) && !types.includes(Type) && fits(entry, hero, slot)) return entry;
  }
  return undefined;
}

/** What the hero would best wear in each open slot, of what he has and what lies in the bag. Slots may stay empty. */
export function getBestArtifactsFromBag(heroUid: number): (WornArtifact | undefined)[] | undefined {
  const hero = heroOf(heroUid);
  if (!hero) return undefined;
  const inBag = getArtifactsBag(heroUid).map((artifact) => ({ artifact, slot: 0 }));
  // What lies outside the ring stays there.
  const onRing = getEquipArtifactsData(heroUid).filter(({ slot }) => slot <= ArtifactsSlot.Slot_9);
  const all = oneKeyPutOnSort([...inBag, ...onRing]);
  if (all.length === 0) return undefined;
  const main = all.filter((entry) => rowOf(entry).mainSkillID.length > 0);
  const others = all.filter((entry) => !main.includes(entry));

  const plan: (WornArtifact | undefined)[] = [];
  const types: number[] = [];
  const choose = (entry?: WornArtifact) => {
    plan.push(entry);
    if (entry) types.push(rowOf(entry).Type);
  };
  const first = getFirstMainArtifacts(main, hero);
  const suitId = first ? rowOf(first).suitId : 0;
  choose(first);
  choose(first && getArtifactsFromListBySuitId(main, hero, ArtifactsSlot.Slot_2, types, suitId));
  for (let slot = ArtifactsSlot.Slot_3; slot <= ArtifactsSlot.Slot_9 && hero.artifacts.isSlotOpen(slot); slot++) {
    choose(getArtifactsFromListBySuitId(others, hero, slot, types, suitId, FREE_CHOICES - types.length));
  }
  return plan;
}
