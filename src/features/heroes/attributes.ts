import { DBC } from "../../config/DBC.ts";
import type { ExtRow } from "../../config/rows.ts";
import { StatModType } from "../../config/StatModType.ts";
import type { StatType } from "../../config/StatType.ts";
import type { StatSpec } from "../../config/schema.ts";
import type { PropertyMap } from "../../model/stat/StatHost.ts";
import { heroOf } from "./heroes.ts";

/** Final values as lines for the screens. With `keys` only those; a stat named twice comes twice. */
export function getAttrDatas(propertys: PropertyMap, keys?: readonly StatType[]): StatSpec[] {
  const specs = Object.entries(propertys).map(([type, value]) => ({
    type: Number(type),
    mod: StatModType.BaseValue,
    value,
  }));
  return keys ? filterAttrByKeys(specs, keys) : specs;
}

/** In the order of the specs, whatever that of the keys. */
export const filterAttrByKeys = (specs: readonly StatSpec[], keys: readonly StatType[]): StatSpec[] =>
  specs.flatMap((spec) => keys.filter((key) => key === spec.type).map(() => ({ ...spec })));

/** The lines of one group, 1 to 11, of the hero's details. */
export const getHeroAttrByFightType = (heroUid: number, _unused: unknown, fightType: number): StatSpec[] =>
  modifiersOf(
    heroUid,
    DBC.attributeType.rows().filter((row) => row.fightType === fightType && row.isVisible),
  );

/** Group by group, the hidden lines too. */
export const getHeroAllAttr = (heroUid: number): StatSpec[] =>
  modifiersOf(
    heroUid,
    DBC.attributeType
      .rows()
      .filter((row) => row.fightType !== 0)
      .sort((a, b) => a.fightType - b.fightType || a.id - b.id),
  );

function modifiersOf(heroUid: number, lines: readonly ExtRow<"attributeType">[]): StatSpec[] {
  const stats = heroOf(heroUid)?.getPropertysForBattle();
  if (!stats) return [];
  return lines.map(({ attType, attMod }) => ({ type: attType, mod: attMod, value: stats[attType]?.[attMod] ?? 0 }));
}
