/*
 * Checks how a skill finds its targets: which units each kind of target reaches, how several
 * effects share one search, how targets are sorted and where the range ends. Units are compared by
 * id, and ids follow the order in which a test adds units to its field, starting at 1. Adding a
 * unit earlier in a setup therefore shifts the expected numbers.
 */
import { afterEach, describe, expect, test } from "vitest";
import { BattleNeutral, GroupPosType } from "../battleTypes.ts";
import { SkillConfig } from "../rows/SkillConfig.ts";
import { TempObjectArrayAllocator } from "../TempObjectArrayAllocator.ts";
import { fight } from "../testing/fight.ts";
import { addFighter, addMonster } from "../testing/fighters.ts";
import { resetTables } from "../testing/tables.ts";
import { PowerType } from "../unit/PowerType.ts";
import { StateType } from "../unit/StateType.ts";
import type { Unit } from "../unit/Unit.ts";
import { SkillCastTarget } from "./SkillCastTarget.ts";
import { SkillEffectTargetOrder as Order, SkillOrderType, SkillEffectTarget as Target } from "./SkillEffectTarget.ts";
import { SkillTarget } from "./SkillTarget.ts";
import { filterBySkillDistance } from "./skillRange.ts";

// `fight` fills tables that `SkillConfig` reads globally, so the rows of one test would otherwise
// be there in the next.
afterEach(resetTables);

const ids = (units: readonly Unit[]) => units.map(({ id }) => id);

/** 1 is the caster, 2 his friend, 3 and 4 are enemies, 5 is neutral and 6 an enemy that can't be a target. */
function crowd(effects: object[] = [{}]) {
  // The key 1 ties the effects to skill 1, whose row the tests pass on.
  const { field } = fight({ skill: [{ id: 1 }], skilleffect: { 1: effects } });
  const caster = addFighter(field);
  addFighter(field);
  addMonster(field);
  addMonster(field);
  addMonster(field, { neutral: BattleNeutral.Neutral });
  addMonster(field).state.set(StateType.CANT_BE_TARGET, true);
  return { field, caster, row: SkillConfig.findByID(1)! };
}

// The second column is the search with a collider, the third the one without. Neutral unit 5 is
// touched by `NONE`, `ENEMY_ALL` and `ALLY_ALL` alike, but without a collider only `ALL` finds it.
// Unit 6 is in no list.
test.each([
  ["NONE", [1, 2, 5], []],
  ["CASTER", [1], [1]],
  ["ENEMY_ALL", [3, 4, 5], [3, 4]],
  ["ALLY_ALL", [1, 2, 5], [1, 2]],
  ["ALL", [1, 2, 3, 4, 5], [1, 2, 3, 4, 5]],
  ["PRE_HIT_TARGETS", [4], []],
] as const)("%s reaches %j of those touched, %j of the field", (kind, touched, found) => {
  const { field, caster, row } = crowd();
  const select = (useCollider: boolean) => {
    const units: Unit[] = [];
    SkillTarget.selectTargetsByEffectTarget2(units, Target[kind], caster, useCollider, field.getAllUnits(), row);
    return ids(units);
  };
  // Runs before unit 4 is marked, so `PRE_HIT_TARGETS` finds nobody here. The search with the
  // collider comes after the marking and has to use the mark up, whatever the kind of target.
  expect(select(false)).toEqual(found);
  caster.setHitTargets(1, [field.getUnit(4)!]);
  expect(select(true)).toEqual(touched);
  // Whoever was marked for the skill has had his turn.
  expect(caster.getHitTargets(1)).toBeUndefined();
});

test("a neutral caster hits everyone he touches", () => {
  const { field, caster, row } = crowd();
  // The only difference from the `ALLY_ALL` row above, which gives 1, 2 and 5. Being neutral adds
  // the enemies 3 and 4.
  caster.neutral = BattleNeutral.Neutral;
  const units: Unit[] = [];
  SkillTarget.selectTargetsByEffectTarget2(units, Target.ALLY_ALL, caster, true, field.getAllUnits(), row);
  expect(ids(units)).toEqual([1, 2, 3, 4, 5]);
});

describe("effects of one skill", () => {
  const targetsOf = (effects: object[]) => {
    const { caster, row } = crowd(effects);
    const targets = new TempObjectArrayAllocator(SkillCastTarget);
    SkillTarget.calcSkillImpactTargets2(targets, caster, row, false);
    // Bit n of the mask stands for the effect at index n.
    return targets.objects.map(({ target, effectMask }) => [target.id, effectMask]);
  };
  const enemies = { target: Target.ENEMY_ALL };

  test("take their own part of one search, and each unit appears once", () => {
    // The first effect stops at one enemy, so unit 3 has bits 0 and 1 while unit 4 has only bit 1.
    // The caster comes last, with bit 2 from the third effect.
    expect(targetsOf([{ ...enemies, targetNumLimit: 1 }, enemies, { target: Target.CASTER }])).toEqual([
      [3, 0b011],
      [4, 0b010],
      [1, 0b100],
    ]);
  });

  test("that are off reach nobody", () => {
    // The effect that is off keeps its index, so the caster's bit is 0b10 and not 0b01.
    expect(targetsOf([{ ...enemies, disable: true }, { target: Target.CASTER }])).toEqual([[1, 0b10]]);
  });
});

describe("order", () => {
  // The second order decides ties of the first. For `ATK_DESC` units 4 and 1 lead with 9 and 5,
  // then `POS_DESC` puts 3 before 2. `FRONT` brings 1 and 3 forward, and `ATK_ASC` puts 3 first
  // because 1 has the higher attack. `VOCATION_3` matches vocation 2, as vocations count from 0.
  test.each([
    ["POS_DESC", "NONE", [4, 3, 2, 1]],
    ["HP_PCT_ASC", "NONE", [3, 1, 2, 4]],
    ["ATK_DESC", "POS_DESC", [4, 1, 3, 2]],
    ["FRONT", "ATK_ASC", [3, 1, 2, 4]],
    ["VOCATION_3", "NONE", [2, 1, 3, 4]],
  ] as const)("%s, then %s", (order, order2, sorted) => {
    const { field } = fight();
    const units = [
      addFighter(field, { pos: GroupPosType.Front, stats: { ATK: 5 } }),
      addFighter(field, { pos: GroupPosType.Middle, vocation: 2 }),
      addFighter(field, { pos: GroupPosType.Front }),
      addFighter(field, { pos: GroupPosType.Back, stats: { ATK: 9 } }),
    ];
    for (const [i, health] of [500, 700, 100, 900].entries()) units[i].power.set(PowerType.HEALTH, health);
    SkillTarget.sortEffectTargets(units, Target.ALLY_ALL, Order[order], Order[order2]);
    expect(ids(units)).toEqual(sorted);
  });

  test("enemies who taunt come before all others", () => {
    const { field } = fight();
    const units = [addMonster(field), addMonster(field), addMonster(field)];
    units[0].power.set(PowerType.HEALTH, 100);
    units[2].state.set(StateType.TAUNT, true);
    // Unit 3 comes first although unit 1 has the least health. Among allies, below, taunting makes
    // no difference.
    SkillTarget.sortEffectTargets(units, Target.ENEMY_ALL, Order.HP_PCT_ASC, Order.NONE);
    expect(ids(units)).toEqual([3, 1, 2]);
    SkillTarget.sortEffectTargets(units, Target.ALLY_ALL, Order.HP_PCT_ASC, Order.NONE);
    // The list is sorted in place, so this sort starts from 3, 1, 2. Unit 1 moves to the front,
    // and 3 stays before 2 because their health is equal.
    expect(ids(units)).toEqual([1, 3, 2]);
  });

  test("by distance", () => {
    const { field } = fight();
    const from = addFighter(field);
    // The caster has id 1, so these are units 2, 3 and 4 at 30, -10 and 20.
    const units = [30, -10, 20].map((x) => {
      const unit = addMonster(field);
      unit.setPosition(x, 0);
      return unit;
    });
    SkillTarget.sortTargetsByDistance(from, units, SkillOrderType.NearToFar);
    expect(ids(units)).toEqual([3, 4, 2]);
    SkillTarget.sortTargetsByDistance(from, units, SkillOrderType.FarToNear);
    expect(ids(units)).toEqual([2, 4, 3]);
  });
});

// The caster stands at 1000 and the reach ends 350 away on both sides, 50 more than the 300 in the
// row. The ends themselves are outside: 650 and 1350 fail, 651 and 1349 pass. A range of only
// three values sets no limit, so even 9999 is reached.
test.each([
  [650, [0, 300, -200, 0], false],
  [651, [0, 300, -200, 0], true],
  [1349, [0, 300, -200, 0], true],
  [1350, [0, 300, -200, 0], false],
  [9999, [0, 300, -200], true],
])("a unit at %i is in the range %j: %s", (x, targetRangeMax, isReached) => {
  const { field } = fight({ skill: [{ id: 1, targetRangeMax }] });
  const caster = addFighter(field);
  caster.setPosition(1000, 500);
  const unit = addMonster(field);
  unit.setPosition(x, 500);
  expect(filterBySkillDistance([unit], caster, SkillConfig.findByID(1)!)).toEqual(isReached ? [unit] : []);
});
