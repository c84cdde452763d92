/*
 * Checks the hosts that hold a unit's stats, powers, states, hatred and movement, mostly by
 * changing a value and reading it back. Tests of power limits, states and movement build a bare
 * host, while the others take a fighter from a fight. Where the order or number of reports
 * matters, the log is taken once beforehand to empty it, so the next take holds only what the
 * tested calls caused.
 */
import { afterEach, describe, expect, test } from "vitest";
import { StatModType } from "../../config/StatModType.ts";
import { StatType } from "../../config/StatType.ts";
import { UnitType } from "../battleTypes.ts";
import { stubActor } from "../testing/FightLog.ts";
import { fight } from "../testing/fight.ts";
import { addFighter, addMonster } from "../testing/fighters.ts";
import { resetTables } from "../testing/tables.ts";
import { HatredModType } from "./HatredModType.ts";
import { MotionHost } from "./MotionHost.ts";
import { MotionType } from "./MotionType.ts";
import { PowerHost } from "./PowerHost.ts";
import { PowerType } from "./PowerType.ts";
import { StateHost } from "./StateHost.ts";
import { StateType } from "./StateType.ts";
import { calcStatEquation } from "./StatValue.ts";

// Rows passed to `fight` go into shared tables that hosts read without being given the field, so
// they must not reach the next test.
afterEach(resetTables);

describe("stats", () => {
  // The second slot is scaled before the first is added: 100 * 1.5 = 150, + 20 = 170, * 1.1 = 187,
  // + 5 = 192. Percentages are in 1/10000.
  test.each([
    ["each slot in its turn", [20, 100, 5000, 1000, 5, 0], 192],
    ["rounded down below zero too", [0, -7.5, 0, 0, 0, 0], -8],
    ["a total value survives a base of nothing", [50, 100, 0, -10000, 7, 0], 7],
  ])("%s", (_, factors, value) => {
    expect(calcStatEquation(factors)).toBe(value);
  });

  test("a stat is reported when it has changed, unless somebody has read it since", () => {
    const { field, log } = fight();
    const { stat } = addFighter(field);
    stat.update();
    log.take();
    // Reading a stat that was never set gives 0 and creates no entry for it.
    expect([stat.get(StatType.ATK), stat.getStatValue(StatType.ATK)]).toEqual([0, undefined]);
    stat.mod(StatType.ATK, StatModType.BaseValue, 5);
    stat.mod(StatType.ATK, StatModType.BaseValue, -5);
    // DEF is read after its change and so drops out of the report. ATK stays in it although +5 and
    // -5 cancel out: being modified counts, not a different result.
    stat.mod(StatType.DEF, StatModType.BaseValue, 3);
    expect(stat.get(StatType.DEF)).toBe(3);
    stat.update();
    expect(log.take()).toEqual(["0 #1 ATK is 0"]);
  });

  test("factors can be put back, and a stat forgotten", () => {
    const { stat } = addFighter(fight().field, { propertys: { [StatType.ATK]: [1, 2, 0, 0, 3, 0] } });
    expect(stat.get(StatType.ATK)).toBe(6);
    // A short list replaces only the slots it names, so the 3 in the fifth slot survives: 1 + 2 +
    // 3 = 6.
    stat.resetStatValue(StatType.ATK, [1, 2]);
    expect(stat.get(StatType.ATK)).toBe(6);
    stat.resetStatValue(StatType.ATK, [9, 0, 0, 0, 0, 0]);
    expect(stat.get(StatType.ATK)).toBe(9);
    stat.resetStatValue(StatType.ATK);
    expect(stat.getStatValue(StatType.ATK)).toBeUndefined();
    // A forgotten stat still appears here, since `getAll` covers the ids 1 to 64 in order.
    expect([...stat.getAll().keys()]).toEqual(Array.from({ length: 64 }, (_, i) => i + 1));
  });
});

describe("powers", () => {
  test("stay from nothing to their maximum", () => {
    const power = new PowerHost();
    const set = (value: number) => {
      power.set(PowerType.MANA, value);
      return power.get(PowerType.MANA);
    };
    expect(set(5)).toBe(0);
    power.setMax(PowerType.MANA, 3);
    // The calls run from left to right and leave 1 of 3, which the next line reads as 3333 in
    // 1/10000, rounded down.
    expect([set(5), set(-1), set(1)]).toEqual([3, 0, 1]);
    expect(power.getPct(PowerType.MANA)).toBe(3333);
  });

  test("a lower maximum takes the value along before it is reported", () => {
    const { field, log } = fight();
    const { power } = addFighter(field);
    log.take();
    // The report carries the maximum as passed, -5, but it reads back as 0, and the percentage is
    // then 0 instead of a division by zero.
    power.setMax(PowerType.HEALTH, -5);
    expect(log.take()).toEqual(["0 #1 HEALTH 0", "0 #1 HEALTH up to -5"]);
    expect([power.max(PowerType.HEALTH), power.getPct(PowerType.HEALTH)]).toEqual([0, 0]);
  });
});

test.each([
  [StateType.SILENCED, true, false, true],
  [StateType.IMMOBILIZE, false, true, true],
  [StateType.STUNNED, true, true, true],
  [StateType.FROZEN, true, true, true],
  [StateType.SLOW_DOWN, false, false, true],
  [StateType.TAUNT, false, false, false],
])("state %i forbids casting: %s, moving: %s, is negative: %s", (type, cantCast, cantMove, isNegative) => {
  const state = new StateHost();
  state.set(type, true);
  const found = [state.checkStateCantCast(), state.checkStateCantMove(), state.checkStateIsNegative(type)];
  expect(found).toEqual([cantCast, cantMove, isNegative]);
  state.set(type, false);
  // Taking the state back must leave no bit behind.
  expect(state.stateFlag).toBe(0);
});

describe("hatred", () => {
  const mostHated = (unit: ReturnType<typeof addFighter>) => {
    const ids: number[] = [];
    unit.hatred.getMostHateTargetIDs(ids);
    return ids;
  };

  test("begins with what the hated one brings and grows with hits", () => {
    const { field } = fight();
    const hater = addFighter(field, { initHatredFix: 2 });
    const [a, b] = [addMonster(field, { initHatred: 10 }), addMonster(field)];
    hater.hatred.add(b);
    expect(mostHated(hater)).toEqual([b.id]);
    // The hater's factor applies to the 20 but not to the 10 that `a` brings: 10 + 20 * 2 = 50.
    // Adding `a` again changes nothing.
    hater.hatred.mod(a.id, HatredModType.Target, 20);
    hater.hatred.add(a);
    expect([...hater.hatred.hatredMap]).toEqual([
      [b.id, 0],
      [a.id, 50],
    ]);
    expect(mostHated(hater)).toEqual([a.id]);
    // The factor counts for losses too: -30 becomes -60, more than the 50 felt for `a`, so nobody
    // is left to name.
    hater.hatred.mod(0, HatredModType.AllEnemy, -30);
    expect(mostHated(hater)).toEqual([]);
  });

  test("passes by traps, scenery and those who can't be targets", () => {
    // The row allows attacks on the trap, so it is its type that keeps it out.
    const { field } = fight({ trap: [{ id: 1, canBeAttacked: true }] });
    const hater = addFighter(field);
    const [trap, wood, hidden] = [{ type: UnitType.Trap, cid: 1 }, {}, {}].map((data) => addMonster(field, data));
    wood.setData(stubActor({ isWood: true }));
    hidden.state.set(StateType.CANT_BE_TARGET, true);
    for (const unit of [trap, wood, hidden]) hater.hatred.mod(unit.id, HatredModType.Target, 5);
    expect(hater.isInBattle).toBe(false);
  });
});

describe("movement", () => {
  test("its animation follows the sub types that are active", () => {
    // Called only to fill the table; the host below needs no field.
    fight({
      MotionComposite: [{ id: 1, type: MotionType.Dash, subType1: true, subType3: true, animation: "dash_fire" }],
    });
    const motion = new MotionHost();
    expect(motion.getAnimationInfo(MotionType.Dash)).toBeUndefined();
    motion.modMotion(MotionType.Dash, 1, 1);
    // Sub type 1 alone doesn't match the row, which asks for 1 and 3 together.
    expect(motion.getAnimationInfo(MotionType.Dash)).toBeUndefined();
    motion.modMotion(MotionType.Dash, 3, 2);
    expect(motion.getAnimationInfo(MotionType.Dash)?.name).toBe("dash_fire");
    expect(() => motion.modMotion(MotionType.Dash, 4, 1)).toThrow("sub type 4");
  });

  test("a skill stays for as long as one buff brings it", () => {
    const motion = new MotionHost();
    expect(motion.getMotionSkills(MotionType.Run)).toBeUndefined();
    motion.modMotionSkill(MotionType.Run, 7, true);
    motion.modMotionSkill(MotionType.Run, 7, true);
    // Skills are counted, not just flagged: two added less one removed leaves one.
    motion.modMotionSkill(MotionType.Run, 7, false);
    expect(motion.getMotionSkills(MotionType.Run)).toEqual([7]);
    motion.modMotionSkill(MotionType.Run, 7, false);
    // Once used, the type gives an empty list, no longer undefined. One removal too many throws
    // instead of counting below zero.
    expect(motion.getMotionSkills(MotionType.Run)).toEqual([]);
    expect(() => motion.modMotionSkill(MotionType.Run, 7, false)).toThrow("skill 7");
  });
});
