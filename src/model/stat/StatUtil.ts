import { StatModType } from "../../config/StatModType.ts";
import { StatType } from "../../config/StatType.ts";
import type { StatRangeSpec, StatSpec } from "../../config/schema.ts";
import { calcPct } from "../util/Util.ts";
import type { PropertyMap, StatHost } from "./StatHost.ts";

export function applyStatSpec(stat: StatHost, spec: StatSpec, pct = 10000) {
  stat.mod(spec.type, spec.mod, pct === 10000 ? spec.value : Math.floor(calcPct(spec.value, pct)));
}

export function applyStatSpecs(stat: StatHost, specs: readonly StatSpec[], pct = 10000) {
  for (const spec of specs) applyStatSpec(stat, spec, pct);
}

/** Base attack grows with the hero's level, everything else is added as it is. */
export function applyStatSpecWithLevelScaleAtk(stat: StatHost, spec: StatSpec, heroLevel: number) {
  const scaled = spec.type === StatType.ATK && spec.mod === StatModType.BaseValue;
  stat.mod(spec.type, spec.mod, scaled ? spec.value * heroLevel : spec.value);
}

export function applyStatSpecsWithLevelScaleAtk(stat: StatHost, specs: readonly StatSpec[], heroLevel: number) {
  for (const spec of specs) applyStatSpecWithLevelScaleAtk(stat, spec, heroLevel);
}

/** Each range at the same share of its span: 0 gives the lowest values, 10000 the highest. */
export const calcStatSpecsFromRange = (ranges: readonly StatRangeSpec[], pct: number): StatSpec[] =>
  ranges.map(({ type, mod, valueMin, valueMax }) => ({
    type,
    mod,
    value: Math.floor(valueMin + calcPct(valueMax - valueMin, pct)),
  }));

function fightScoreOf(type: StatType, value: number): number {
  if (type === StatType.ATK) return value * 6;
  if (type === StatType.DEF) return value * 6.5;
  if (type === StatType.HEALTH_MAX) return value / 10;
  return 0;
}

export function getFightScoreByAtt(specs: readonly StatSpec[]): number {
  let score = 0;
  for (const { type, value } of specs) score += fightScoreOf(type, value);
  return Math.floor(score);
}

/** Not rounded: a hero's skills still join. */
export const getFightScoreByPropertys = (propertys: PropertyMap): number =>
  [StatType.ATK, StatType.DEF, StatType.HEALTH_MAX].reduce((sum, type) => sum + fightScoreOf(type, propertys[type]), 0);

/** Adds values up by stat. An entry keeps the modifier kind of the first spec that came. */
export function statMapMergeSpecs(to: Record<number, StatSpec>, specs: readonly StatSpec[]) {
  for (const spec of specs) {
    const merged = to[spec.type];
    if (merged) merged.value += spec.value;
    else to[spec.type] = { ...spec };
  }
}

export const toStatSpecs = (map: Record<number, StatSpec>): StatSpec[] => Object.values(map);

export function mergeStatSpecs(groups: readonly (readonly StatSpec[])[]): StatSpec[] {
  const merged: Record<number, StatSpec> = {};
  for (const group of groups) statMapMergeSpecs(merged, group);
  return toStatSpecs(merged);
}
