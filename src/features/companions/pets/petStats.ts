/*
 * Lets a pet apply its stats to an empty StatHost, rounds each one down, and computes its fight
 * score from the rounded values.
 */
import type { Pet } from "../../../model/companions/Pet.ts";
import type { PropertyMap } from "../../../model/stat/StatHost.ts";
import { StatHost } from "../../../model/stat/StatHost.ts";
import { getFightScoreByPropertys } from "../../../model/stat/StatUtil.ts";

/** The pet's own stats, by type. */
export function getPetAttr(pet: Pet): PropertyMap {
  const stats = new StatHost();
  pet.applyStat1(stats);
  return Object.fromEntries(Object.entries(stats.getAll()).map(([type, value]) => [type, Math.floor(value)]));
}

/**
 * Rounding happens twice, so a stat of 10.9 enters the score as 10.
 */
export const getPetBattlePower = (pet: Pet): number => Math.floor(getFightScoreByPropertys(getPetAttr(pet)));
