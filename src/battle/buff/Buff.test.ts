/*
 * Checks buffs inside small simulated battles: stacking, time, base points, auras, triggers,
 * removal and scripts. `withBuff` sets up a battle with the rows a test needs and one fighter, and
 * `give` hands that fighter a buff. The tests then move the clock with `update` or `tick` and look
 * at the buff itself, the unit's view data, log lines or arrays that listeners fill. The table
 * rows are shared between tests and are reset after each one, while scripts register once as their
 * `describe` body runs, so each needs an id of its own.
 */
import { afterEach, describe, expect, test } from "vitest";
import { E } from "../../common/E.ts";
import { Evt } from "../../common/names/Rezirevaro.ts";
import { BuffEffectType } from "../../config/BuffEffectType.ts";
import type { Row } from "../../config/rows.ts";
import { SkillEffectType } from "../../config/SkillEffectType.ts";
import { BuffEffectConfig } from "../rows/BuffEffectConfig.ts";
import { BuffModOp, NumberModType } from "../rows/NumberMod.ts";
import { AutoSkillEventType } from "../skill/AutoSkillEventType.ts";
import { SkillEffectTarget } from "../skill/SkillEffectTarget.ts";
import { stubActor } from "../testing/FightLog.ts";
import type { Surroundings } from "../testing/fight.ts";
import { fight } from "../testing/fight.ts";
import { addFighter, addMonster } from "../testing/fighters.ts";
import type { Cells, TestTables } from "../testing/tables.ts";
import { resetTables } from "../testing/tables.ts";
import { warnings } from "../testing/warnings.ts";
import { StateType } from "../unit/StateType.ts";
import type { Unit } from "../unit/Unit.ts";
import { AuraType } from "./AuraType.ts";
import { getBuffEffectBasePoints } from "./Buff.ts";
import { BuffParam } from "./BuffParam.ts";
import { BuffScript } from "./BuffScript.ts";
import { BuffTriggerEvent } from "./BuffTriggerEvent.ts";
import { TriggerEventFlag as Flag, TriggerEventFlagEx as FlagEx } from "./TriggerEventFlag.ts";

afterEach(resetTables);

const BUFF = 1000001;
const OTHER = 1000002;

/** A battle that knows one buff. */
function withBuff(
  cells: Partial<Cells<"buff">> = {},
  effects: Partial<Row<"buffEffect">>[] = [{}],
  tables: TestTables = {},
  host: Surroundings = {},
) {
  // `tables` is spread last, so a `buff` or `buffEffect` in it replaces the default entry whole.
  // Tests that bring several buffs must therefore list the rows of `BUFF` themselves if they need
  // them.
  const { field, log } = fight({ buff: [{ id: BUFF, ...cells }], buffEffect: { [BUFF]: effects }, ...tables }, host);
  return { field, log, unit: addFighter(field) };
}

/**
 * The order is laid over the defaults, so it may name another buff. The `!` only quiets the type
 * checker: `addBuff` does return undefined when it refuses, and some tests expect just that.
 */
const give = (unit: Unit, order: Partial<BuffParam> = {}) =>
  unit.buff.addBuff(Object.assign(BuffParam.create(), { buffID: BUFF }, order))!;

describe("stacks", () => {
  test.each([
    [1, [1, 1, 1], 1],
    [5, [1, 1, 1], 3],
    [5, [3, 4], 5],
  ])("of at most %i after adding %j", (stackMax, added, stacks) => {
    const { unit } = withBuff({ stackMax });
    for (const stack of added) give(unit, { stack });
    // Each giving makes a new buff that takes over the stacks of the one it replaces. So the view
    // holds a single entry, whose id equals the number of givings. In the last case 3 + 4 makes 7,
    // which is clamped to 5.
    expect(unit.buff.getViewData()).toMatchObject([{ id: added.length, stack: stacks }]);
  });

  test("go on with the buff of another caster, whose own one ends", () => {
    const { field, unit } = withBuff({ stackMax: 3 });
    const [a, b] = [addFighter(field), addFighter(field)];
    const first = give(unit, { caster: a });
    // Here the caster is named by id alone, and `getCaster` has to find the unit in the battle.
    const second = give(unit, { casterID: b.id });
    expect([first.isRemoved, second.getCaster(), second.getStackNum()]).toEqual([true, b, 2]);
  });
});

describe("time", () => {
  // Undefined means that the unit carries no buff, as distinct from 0, which a buff without an end
  // reports.
  const remaining = (unit: Unit) => unit.buff.getViewData()[0]?.remaining;

  test("is counted in whole ticks", () => {
    const { field, unit } = withBuff({ buffTime: 250 });
    give(unit);
    field.update(200);
    // 250 - 200 leaves 50, less than one step of 100 ms, so the buff lasts until the step at 300.
    expect(remaining(unit)).toBe(50);
    field.update(300);
    expect(remaining(unit)).toBeUndefined();
  });

  test("can be changed, unless the buff has no end", () => {
    const { field, unit } = withBuff();
    const timed = give(unit, { duration: 1000 });
    field.update(400);
    // At 400 there are 600 left. Adding 500 gives 1100 left and a total of 1500, and a refill then
    // counts the new total, not the 1000 it was given with.
    timed.modDuration(500);
    expect([timed.getDuration(), timed.getRemaining()]).toEqual([1500, 1100]);
    timed.modDurationFull();
    expect(timed.getRemaining()).toBe(1500);
    // Takes away exactly what is left; reaching 0 already ends the buff.
    timed.modDuration(-1500);
    expect(timed.isRemoved).toBe(true);
    const endless = give(unit);
    // The remaining time of an endless buff is 0, and `modDuration` returns early on that instead
    // of taking it for a buff that has run out.
    endless.modDuration(-1);
    field.update(99_000);
    expect([endless.getRemaining(), endless.isRemoved]).toEqual([0, false]);
  });

  test("grows with what the caster knows about buffs", () => {
    const { unit } = withBuff({ buffTime: 1000 });
    // 5000 parts of 10000 add half: 1000 becomes 1500. The duration is changed only for a caster
    // that comes with the order, which is why the unit is passed as its own caster.
    unit.skill.setMod(unit.skill.buffMod, BUFF, BuffModOp.BuffTime, NumberModType.PCT, 5000, true);
    expect(give(unit, { caster: unit }).getDuration()).toBe(1500);
  });
});

test.each([
  [[0, 30, 50], 1, 30],
  [[0, 30, 50], 7, 50],
  [[40, 0, 60], 1, 60],
  [[], 1, 0],
])("the base point of %j at level %i is %i", (basePoint, level, bp) => {
  withBuff({}, [{ basePoint }]);
  // The list is indexed by level, starting at 0. Level 7 has no entry and takes the last one, 50.
  // A 0 counts as no entry too, so [40, 0, 60] gives 60 at level 1, and an empty list gives 0.
  expect(getBuffEffectBasePoints(BuffEffectConfig.findByBuffID(BUFF)![0], level)).toBe(bp);
});

test("periodic damage comes each period, the last time as the buff ends", () => {
  const bleeding = { buffType: BuffEffectType.PERIODIC_DAMAGE_FIXED, basePoint: [0, 50], period: 1000 };
  const { field, log, unit } = withBuff({ buffTime: 3000, stackMax: 3 }, [bleeding]);
  give(unit, { stack: 2 });
  log.take();
  // Two stacks of 50 make 100 a hit. The periodic timer is made before the expiry, and timers due
  // together run in the order of their making, so at 3000 the last hit still lands before the buff
  // ends.
  field.update(4000);
  expect(log.take().filter((line) => /hurts|buff/.test(line))).toEqual([
    "1000 #0 1000001 Normal hurts 100 #1 (0)",
    "2000 #0 1000001 Normal hurts 100 #1 (0)",
    "3000 #0 1000001 Normal hurts 100 #1 (0)",
    "3000 #1 buff ends, 1",
  ]);
});

describe("who can be given a buff", () => {
  test("not the scenery, and no buff without a row", () => {
    const lines = warnings();
    const { unit } = withBuff();
    expect(give(unit, { buffID: OTHER })).toBeUndefined();
    expect(lines).toEqual(["buff 1000002 has no row"]);
    // `BUFF` has a row, so only the wooden actor can be the reason for this refusal.
    unit.setData(stubActor({ isWood: true }));
    expect(give(unit)).toBeUndefined();
  });
});

describe("removal", () => {
  test("frees drops once, and leaves what can't be dispelled to the living and the dead", () => {
    const events: unknown[] = [];
    E.on(Evt.CREATE_DROP, undefined, (...args) => void events.push(args));
    const { unit } = withBuff({}, [{}], {
      buff: [{ id: BUFF }, { id: OTHER }],
      buffEffect: { [BUFF]: [{}], [OTHER]: [{}] },
    });
    const weak = give(unit);
    const firm = give(unit, { buffID: OTHER, cantDispel: true });
    unit.buff.dispel(false, 3);
    // The dispel has ended this one already. `remove` returns at once when a mode is set, so the
    // drop event is not sent a second time.
    weak.remove();
    expect([weak.isRemoved, firm.isRemoved]).toEqual([true, false]);
    expect(events).toEqual([[2, BUFF]]);
    unit.buff.removeBuffsOnDeath();
    expect(firm.isRemoved).toBe(false);
    unit.buff.removeAllBuff();
    expect(firm.isRemoved).toBe(true);
  });
});

describe("auras", () => {
  // Ids of the units on which some buff is at work. Whoever merely owns an aura is left out unless
  // it reaches them too.
  const bearers = (units: Unit[]) => units.filter(({ buff }) => buff.appliedBuffApps.size > 0).map(({ id }) => id);

  test("follow those who come, fall, revive and change sides at the next tick", () => {
    const { field, unit } = withBuff({}, [{ auraType: AuraType.AuraEnemy }]);
    const enemies = [addMonster(field), addMonster(field)];
    give(unit);
    expect(bearers([unit, ...enemies])).toEqual([2, 3]);
    enemies.push(addMonster(field));
    enemies[0].kill();
    enemies[1].camp = unit.camp;
    // Nothing has changed yet: targets are worked out anew by the timer that runs each tick, and
    // only when the battle's `roster` or the effects differ from those last seen. Until then the
    // fallen 2 and the turned 3 keep the aura, and 4 goes without.
    expect(bearers(enemies)).toEqual([2, 3]);
    field.tick();
    expect(bearers(enemies)).toEqual([4]);
    // A dead owner reaches nobody, so the next tick takes the aura from 4 as well, although
    // nothing happened to 4 itself.
    unit.state.set(StateType.DEAD, true);
    field.tick();
    expect(bearers(enemies)).toEqual([]);
  });

  test("bring each side its own effects", () => {
    const { field, log, unit } = withBuff({}, [
      { auraType: AuraType.AuraEnemy, buffType: BuffEffectType.PERIODIC_DAMAGE_FIXED, basePoint: [5], period: 500 },
      { buffType: BuffEffectType.PERIODIC_HEAL_FIXED, basePoint: [7], period: 500 },
    ]);
    addMonster(field);
    give(unit);
    log.take();
    // Each effect has its own timer, and that timer visits the applications on both units. Both
    // come due at 500, yet the enemy is only hurt and the owner only healed. The damage is logged
    // first because its effect stands first in the row.
    field.update(500);
    expect(log.take().filter((line) => /hurts|heals/.test(line))).toEqual([
      "500 #0 1000001 Normal hurts 5 #2 (0)",
      "500 #0 1000001 Normal heals 7 #1 (0)",
    ]);
  });
});

describe("an event sets off a buff", () => {
  // One entry serves every level, as the index is clamped to the list. An empty list gives a
  // chance of 0.
  const always = { triggerChance: [10000] };
  const tagged = { skill: [{ id: 1, tags: ["fire"] }] };
  const event = (cells: Partial<BuffTriggerEvent>) => Object.assign(new BuffTriggerEvent(), cells);

  // Flags and details match by shared bits: 5 and 1 differ in the bit worth 4, which decides the
  // critical cases. A share of health is compared exactly instead, for the flag as well as for the
  // number. So 0.49 does not stand for 0.5, and 257, which has two bits set, does not equal a
  // single flag.
  test.each<[string, Partial<Cells<"buff">>, Partial<BuffTriggerEvent>, boolean]>([
    ["that it waits for", { triggerFlag: Flag.HIT | Flag.KILL }, { flag: Flag.HIT }, true],
    ["and no other", { triggerFlag: Flag.HIT }, { flag: Flag.BE_HIT }, false],
    [
      "with the right details",
      { triggerFlag: Flag.HIT, triggerFlagEx: FlagEx.CRITICAL },
      { flag: Flag.HIT, flagEx: 5 },
      true,
    ],
    [
      "not without them",
      { triggerFlag: Flag.HIT, triggerFlagEx: FlagEx.CRITICAL },
      { flag: Flag.HIT, flagEx: 1 },
      false,
    ],
    [
      "of a skill with its tag",
      { triggerFlag: Flag.HIT, triggerSkillTag: "fire" },
      { flag: Flag.HIT, skillOrBuffID: 1 },
      true,
    ],
    [
      "not of a buff",
      { triggerFlag: Flag.HIT, triggerSkillTag: "fire" },
      { flag: Flag.HIT, skillOrBuffID: BUFF },
      false,
    ],
    [
      "of one of its skills",
      { triggerFlag: Flag.HIT, triggerSkillID: [3, 4] },
      { flag: Flag.HIT, skillOrBuffID: 4 },
      true,
    ],
    ["not of others", { triggerFlag: Flag.HIT, triggerSkillID: [3, 4] }, { flag: Flag.HIT, skillOrBuffID: 5 }, false],
    [
      "at its share of health",
      { triggerFlag: Flag.HEALTH_PCT_LT, triggerFlagEx: 0.5 },
      { flag: Flag.HEALTH_PCT_LT, flagEx: 0.5 },
      true,
    ],
    [
      "not near it",
      { triggerFlag: Flag.HEALTH_PCT_LT, triggerFlagEx: 0.5 },
      { flag: Flag.HEALTH_PCT_LT, flagEx: 0.49 },
      false,
    ],
    [
      "not if it waits for more",
      { triggerFlag: 257, triggerFlagEx: 0.5 },
      { flag: Flag.HEALTH_PCT_LT, flagEx: 0.5 },
      false,
    ],
    ["not without a chance", { triggerFlag: Flag.HIT, triggerChance: [] }, { flag: Flag.HIT }, false],
  ])("%s", (_, cells, evt, isTriggered) => {
    const { unit } = withBuff({ ...always, ...cells }, [{}], tagged);
    // `always` comes before the cells of the case, so a case can take the chance away again.
    // Everywhere else the roll is certain and only the conditions decide.
    expect(give(unit).isTriggerOnEvent(event(evt))).toBe(isTriggered);
  });

  test("again only after its cooldown", () => {
    const { field, unit } = withBuff(
      { ...always, triggerFlag: Flag.CAST, triggerCD: 5000 },
      [{ buffType: BuffEffectType.TRIGGER_SKILL, param1: 1 }],
      { skill: [{ id: 1, isPassive: true }], skilleffect: { 1: [{}] } },
    );
    give(unit);
    const times: number[] = [];
    // Replaces the method on this one unit, so the skill is only noted with its time and not
    // carried out.
    unit.queueSkill = () => void times.push(field.time);
    // 5900 is 4900 after the first trigger and too early; 6000 is exactly 5000 after it and
    // already counts.
    for (const ms of [1000, 5900, 6000]) {
      field.update(ms);
      unit.buff.handleTriggerEvent(event({ flag: Flag.CAST }));
    }
    expect(times).toEqual([1000, 6000]);
  });

  test("and the buffs that it brings, but not for ever", () => {
    const lines = warnings();
    // The buff sets off skill 1, whose effect gives the caster the same buff again, and that one
    // waits for `LAUNCH` too. Without a limit this would go round within a single call.
    const { field, unit } = withBuff(
      { ...always, triggerFlag: Flag.LAUNCH },
      [{ buffType: BuffEffectType.TRIGGER_SKILL, param1: 1 }],
      {
        skill: [{ id: 1, isPassive: true, autoEvent: AutoSkillEventType.Hit }],
        skilleffect: {
          1: [{ type: SkillEffectType.APPLY_AURA, target: SkillEffectTarget.CASTER, param1: BUFF, basePoint: [10000] }],
        },
      },
    );
    give(unit);
    unit.buff.handleTriggerEvent(event({ flag: Flag.LAUNCH }));
    expect(lines).toEqual(["buffs on unit 1 set each other off without end and are stopped"]);
    field.update(1000);
    // Stopping the chain must leave the unit with one buff and a battle that still runs on.
    expect(unit.buff.getViewData()).toHaveLength(1);
  });
});

describe("a script", () => {
  // Shared by the hooks of `Echo` and the test, which empties it before use.
  const seen: string[] = [];

  @BuffScript.reg(1990001)
  class Echo extends BuffScript {
    override onInit() {
      seen.push("init");
    }
    override needUpdate() {
      return true;
    }
    override onUpdate() {
      seen.push("update");
    }
    override onEffectApply() {
      seen.push("apply");
    }
    override onEffectUnapply() {
      seen.push("unapply");
    }
    override onEffectModDamageTaken(ctx: { damageOrHeal: number }) {
      ctx.damageOrHeal *= 2;
    }
  }

  test("lives with its buff and may change what comes", () => {
    seen.length = 0;
    const { field, unit } = withBuff({}, [], {
      buff: [{ id: 1990001 }],
      buffEffect: { 1990001: [{ buffType: BuffEffectType.DUMMY }] },
    });
    const buff = give(unit, { buffID: 1990001 });
    field.tick();
    // The two calls differ only in the fourth argument. With false the script doubles 50 to 100;
    // with true its hook for damage stays out of it.
    expect(unit.buff.handleModDamageOrHeal(50, 0, 1, false, false, 1)).toBe(100);
    expect(unit.buff.handleModDamageOrHeal(50, 0, 1, true, false, 1)).toBe(50);
    buff.remove();
    // Removal cancels the timer behind `onUpdate`, so this tick must add no second "update".
    field.tick();
    expect(seen).toEqual(["init", "apply", "update", "unapply"]);
    // Calls the decorator by hand: an id that is taken is refused, and the error names it.
    expect(() => BuffScript.reg(1990001)(Echo)).toThrow("1990001");
  });

  @BuffScript.reg(1990004)
  class Farewell extends BuffScript {
    override onEffectUnapply() {
      // Runs while `addBuff` is still busy replacing the old buff, so one giving is nested in
      // another.
      give(this.buff.getOwner());
    }
  }

  test("may give a buff as its own one is replaced, which changes nothing about the new one", () => {
    const { unit } = withBuff({}, [], {
      buff: [{ id: BUFF }, { id: 1990004, buffTime: 1000 }],
      buffEffect: { 1990004: [{ buffType: BuffEffectType.DUMMY }] },
    });
    const order = { buffID: 1990004, level: 3, duration: 5000 };
    give(unit, order);
    const renewed = give(unit, order);
    expect(renewed.getScript()).toBeInstanceOf(Farewell);
    // Both values differ from what a mix-up with the nested order would leave, level 1 and the
    // row's 1000 ms.
    expect([renewed.getLevel(), renewed.getDuration()]).toEqual([3, 5000]);
  });

  /** Lights the next one when it goes off. */
  @BuffScript.reg(1990002)
  class Bomb extends BuffScript {
    override onEffectUnapply() {
      const unit = this.buff.getOwner();
      // Giving comes before killing, so the unit already carries a fresh buff of the same kind
      // when it dies.
      give(unit, { buffID: 1990002 });
      unit.kill();
    }
  }

  test("may kill the bearer with the end of its buff", () => {
    const { field, unit } = withBuff({}, [], {
      buff: [{ id: 1990002, buffTime: 1000, stackMax: 5 }],
      buffEffect: { 1990002: [{ buffType: BuffEffectType.DUMMY }] },
    });
    expect(give(unit, { buffID: 1990002 }).getScript()).toBeInstanceOf(Bomb);
    field.update(1000);
    // The unit has left the battle during the update, and none of the buffs given on the way out
    // may stay behind on it.
    expect([field.getUnit(unit.id), unit.buff.getViewData()]).toEqual([undefined, []]);
  });
});
