/*
 * One place on a hero; null means that nothing is worn.
 */
import type { Item } from "../item/Item.ts";

export class HeroEquipSlot {
  equip: Item | null = null;
}
