/*
 * Ranks items for one hero by a row of number keys, worked out once per item before sorting. The
 * result is a new array, and the given one keeps its order.
 */
import type { Hero } from "../../../model/hero/Hero.ts";
import type { Item } from "../../../model/item/Item.ts";
import { compareEquipByHeroData } from "../../heroes/equipAdvice.ts";

export const isBetterFor = (hero: Hero, item: Item): boolean => {
  const cfg = item.getEquipCfg();
  return cfg !== undefined && compareEquipByHeroData(hero, cfg.pos, item);
};

/** What would make the hero stronger comes first, then what takes the highest level and quality. */
export function sortGear(hero: Hero, items: readonly Item[]): Item[] {
  const keyed = items.map((item) => {
    const { heroLevel = 0, quality = 0, pos = 0 } = item.getEquipCfg() ?? {};
    return { item, keys: [Number(isBetterFor(hero, item)), heroLevel, quality, pos, item.getFightScore()] };
  });
  const order = (a: readonly number[], b: readonly number[]) => {
    // The first key that differs decides, larger first: [1, 20, 3] stands before [0, 90, 5]. Items
    // without a difference keep their order.
    const first = a.findIndex((key, i) => key !== b[i]);
    return first < 0 ? 0 : b[first] - a[first];
  };
  return keyed.sort((a, b) => order(a.keys, b.keys)).map(({ item }) => item);
}
