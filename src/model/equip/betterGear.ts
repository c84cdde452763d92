/*
 * Decides whether an item would improve a position. Position, equipment row and hero level are
 * checked first; then an empty place takes the item, while a worn one must be beaten strictly, so
 * an equal fight score gives false.
 */
import type { Hero } from "../hero/Hero.ts";
import type { Item } from "../item/Item.ts";
import type { EquipPos } from "./EquipPos.ts";
import { gearPositions } from "./EquipPos.ts";

export const wornBy = (hero: Hero, position: EquipPos): Item | undefined =>
  hero.equip.getSlot(position).equip ?? undefined;

export const isBetter = (item: Item, worn: Item | undefined) => !worn || item.getFightScore() > worn.getFightScore();

/** Whether the hero may wear the thing there, and would be stronger with it. */
export function compareEquipByHeroData(hero: Hero, position: EquipPos, item: Item): boolean {
  const cfg = item.getEquipCfg();
  if (!gearPositions.includes(position) || !cfg || hero.level < cfg.heroLevel) return false;
  return isBetter(item, wornBy(hero, position));
}
