import { StatType } from "../../config/StatType.ts";
import type { StatSpec } from "../../config/schema.ts";
import type { Hero } from "../../model/hero/Hero.ts";
import type { AttributeText } from "../../ui/AttributeMgr.ts";
import { AttributeMgr } from "../../ui/AttributeMgr.ts";
import { filterAttrByKeys, getHeroAttrByFightType } from "./attributes.ts";

/** The section of the attributes that every hero is measured by. */
const BASIC = 1;

/** An attribute as it is read: shares with their sign, amounts without a fraction. */
export function readable({ type, mod, value }: StatSpec): AttributeText {
  const text = AttributeMgr.getAttrData(type, mod, value);
  return text.value.includes("%") ? text : { ...text, value: String(Math.trunc(value)) };
}

/** What a hero is made of: attack, life, speed and defence, in the order of their table. */
export const basicAttributes = (hero: Hero) =>
  filterAttrByKeys(getHeroAttrByFightType(hero.uid, undefined, BASIC), [
    StatType.ATK,
    StatType.HEALTH_MAX,
    StatType.NATK_SPEED,
    StatType.DEF,
  ]);

export const rankTitle = (hero: Hero): string => hero.getAdvanceCfg()?.name[hero.cid - 1] ?? "";
