/*
 * Pins the arithmetic of stats: the order in which the six modifiers join, recomputing after a
 * change, saving and loading, and the helpers that scale, merge and score specs. Tests of
 * modifiers send them through a fresh `StatHost`, while those of ranges, scores and merging call
 * plain functions. The expected numbers are exact, so a changed order or rounding shows.
 */
import { expect, test } from "vitest";
import { StatModType } from "../../config/StatModType.ts";
import { StatType } from "../../config/StatType.ts";
import type { StatSpec } from "../../config/schema.ts";
import { StatHost } from "./StatHost.ts";
import {
  applyStatSpec,
  calcStatSpecsFromRange,
  getFightScoreByAtt,
  getFightScoreByPropertys,
  mergeStatSpecs,
} from "./StatUtil.ts";

const { ATK, DEF, HEALTH_MAX } = StatType;
const { BaseValue, BasePct } = StatModType;

/**
 * Modifiers come by enum name, and the lookup turns each into its slot. The order of the keys
 * doesn't matter, because each slot is summed on its own.
 */
const finalValue = (mods: Partial<Record<keyof typeof StatModType, number>>) => {
  const host = new StatHost();
  for (const [kind, value] of Object.entries(mods)) {
    host.mod(ATK, StatModType[kind as keyof typeof StatModType], value as number);
  }
  return host.get(ATK);
};

// Half of -1 is -0.5, which `Math.floor` takes down to -1. A created 100 escapes the first
// percentage but not the second, hence 100 and 150.
test.each([
  [
    { BaseValue: 1000, BasePctExcludeCreate: 2000, CreateValue: 50, BasePct: 1000, TotalValue: 10, TotalPct: 500 },
    1454,
  ],
  [{ BaseValue: -7 }, -7],
  [{ BaseValue: -1, BasePct: -5000 }, -1],
  [{ CreateValue: 100, BasePctExcludeCreate: 5000 }, 100],
  [{ CreateValue: 100, BasePct: 5000 }, 150],
  [{ BaseValue: 1000, TotalValue: 99, TotalPct: -10000 }, 0],
])("the modifiers %j make %i", (mods, value) => {
  expect(finalValue(mods)).toBe(value);
});

test("a value is computed anew after each change", () => {
  const host = new StatHost();
  host.mod(ATK, BaseValue, 5);
  expect(host.get(ATK)).toBe(5);
  // The `get` before this cleared the dirty mark, so 7 comes out only if `mod` sets it again.
  host.mod(ATK, BaseValue, 2);
  expect(host.get(ATK)).toBe(7);
});

test("saved stats hold what was changed, and loading adds them", () => {
  const host = new StatHost();
  expect([Object.keys(host.getAll()).length, host.save()]).toEqual([65, {}]);
  host.mod(HEALTH_MAX, BaseValue, 10);
  host.mod(ATK, BasePct, 100);
  const saved = host.save();
  expect(saved).toEqual({ 1: [0, 0, 0, 100, 0, 0], 3: [0, 10, 0, 0, 0, 0] });
  host.load(saved);
  expect(host.save()).toEqual({ 1: [0, 0, 0, 200, 0, 0], 3: [0, 20, 0, 0, 0, 0] });
  // If `save` handed out the host's own array, the load would have raised this to 200.
  expect(saved[ATK][BasePct]).toBe(100);
});

test("a share of a stat is rounded down, all of it is left as it is", () => {
  const host = new StatHost();
  applyStatSpec(host, { type: ATK, mod: BaseValue, value: 333 }, 5000);
  applyStatSpec(host, { type: DEF, mod: BaseValue, value: 2.5 });
  expect([host.save()[ATK][BaseValue], host.save()[DEF][BaseValue]]).toEqual([166, 2.5]);
});

test("a range gives a value at a share of its span", () => {
  const range = { type: ATK, mod: BaseValue, valueMin: 10, valueMax: 20 };
  // 3333 of a span of 10 is 3.333, so 13.333 is floored to 13.
  expect([0, 3333, 5000, 10000].map((pct) => calcStatSpecsFromRange([range], pct)[0].value)).toEqual([10, 13, 15, 20]);
});

test("attack, defence and life make the fight score", () => {
  const specs: StatSpec[] = [
    { type: ATK, mod: BaseValue, value: 100 },
    { type: DEF, mod: BasePct, value: 50 },
    { type: HEALTH_MAX, mod: BaseValue, value: 1005 },
    { type: StatType.MANA_MAX, mod: BaseValue, value: 9999 },
  ];
  // 600 + 325 + 100.5 is 1025.5, floored here but not below. Mana scores nothing, and the
  // percentage on defence counts like a flat value because the kind is ignored.
  expect(getFightScoreByAtt(specs)).toBe(1025);
  expect(getFightScoreByPropertys({ [ATK]: 100, [DEF]: 50, [HEALTH_MAX]: 1005 })).toBe(1025.5);
});

test("merging adds up by stat and leaves the lists alone", () => {
  const first: StatSpec[] = [{ type: DEF, mod: BaseValue, value: 3 }];
  const second: StatSpec[] = [
    { type: ATK, mod: BaseValue, value: 10 },
    { type: ATK, mod: BasePct, value: 5 },
    { type: DEF, mod: BaseValue, value: 1 },
  ];
  // Attack comes first although defence was merged first: `Object.values` lists integer keys in
  // ascending order.
  expect(mergeStatSpecs([first, second])).toEqual([
    { type: ATK, mod: BaseValue, value: 15 },
    { type: DEF, mod: BaseValue, value: 4 },
  ]);
  expect(first[0].value).toBe(3);
});
