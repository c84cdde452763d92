/*
 * Plays single orders and hits on a small test field and checks the amount, the log lines, the
 * events or the outcome that follows. Amounts go through `amountOf`, which builds a caster and a
 * target, fills one order, deals it and hands back what was logged. Outcomes go through `rollAt`,
 * which pins the random number to a chosen share of the range. Both start a new field on every
 * call, so no health or state carries over from one case to the next.
 */
import { afterEach, describe, expect, test } from "vitest";
import type { BuffTriggerEvent } from "../buff/BuffTriggerEvent.ts";
import { TriggerEventFlag } from "../buff/TriggerEventFlag.ts";
import { SkillConfig } from "../rows/SkillConfig.ts";
import { fight } from "../testing/fight.ts";
import type { Stats } from "../testing/fighters.ts";
import { addFighter, addMonster } from "../testing/fighters.ts";
import type { TestTables } from "../testing/tables.ts";
import { resetTables } from "../testing/tables.ts";
import { PowerType } from "../unit/PowerType.ts";
import { StateType } from "../unit/StateType.ts";
import { SkillDamage } from "./SkillDamage.ts";
import type { SkillDamageOrHealInfo } from "./SkillDamageOrHealInfo.ts";
import { SkillHit } from "./SkillHit.ts";
import { SkillHitOutcome as Outcome } from "./SkillHitOutcome.ts";
import { SkillTypeEm } from "./SkillTypeEm.ts";

// Skill rows are looked up through shared objects such as `SkillConfig`, not through the field, so
// rows left behind by one test would be found by the next.
afterEach(resetTables);

const NORMAL_ATTACK = 1;
const SKILL = 2;
/**
 * Level rows have the key skill id * 1000 + level: 2001 is skill 2 at level 1, 1001 the normal
 * attack at level 1. Their different `skillAtk` shows in the amounts which row was taken.
 */
const tables: TestTables = {
  skill: [{ id: NORMAL_ATTACK, skillType: SkillTypeEm.NormalAtk }, { id: SKILL }],
  skillLevel: [
    { id: 2001, skillAtk: 50 },
    { id: 1001, skillAtk: 7 },
  ],
};

/** The amount that an order comes to without the random spread. */
function amountOf(info: Partial<SkillDamageOrHealInfo>, own: Stats = {}, others: Stats = {}) {
  // A random number of 0 takes away the spread, but it also makes any chance above 0 succeed. That
  // is why a `PENETRATE_CHANCE_PCT` of 1 is enough to penetrate.
  const { field, log } = fight(tables, { random: () => 0 });
  const caster = addFighter(field, {
    stats: { HEALTH_MAX: 1e6, ATK: 1000, ...own },
    skills: {
      natkSkillDatas: [{ id: NORMAL_ATTACK, level: 1, interval: 0 }],
      normalSkillDatas: [{ id: SKILL, level: 1, interval: 0 }],
    },
  });
  // Both have a million health, so no case kills the target by accident.
  const target = addMonster(field, { stats: { HEALTH_MAX: 1e6, ...others } });
  // Drops what the set-up logged, so that `lines` holds only what the order caused.
  log.take();
  // The case's own `info` comes last and can replace the skill id or any other default.
  const order = Object.assign(SkillDamage.info(), { caster, target, skillOrBuffID: SKILL, ...info });
  SkillDamage.deal(order);
  return { amount: order.value, caster, target, lines: log.take() };
}

describe("damage", () => {
  // The full attack of 1000, before defence and the level value.
  const attack = { valuePct: 10000 };
  // The expected numbers are floored once at the end of the formulas. With 300 of defence, 1000 -
  // 300 = 700, of which 15000 is 1050, and 50 from the level makes 1100. With 5000 of defence, 5 %
  // of the attack leaves 50, and the level makes it 100. Lucky takes the whole spread whatever the
  // random number: 1050 + 52.5 gives 1102. An order with only `valueFixed` skips the formulas,
  // hence the plain 200.
  test.each<[string, Partial<SkillDamageOrHealInfo>, Stats, Stats, number]>([
    // 1000 of attack and the 50 of the skill's level.
    ["attack and level", attack, {}, {}, 1050],
    ["less defence", { valuePct: 15000 }, {}, { DEF: 300 }, 1100],
    ["at least 5 % of the attack", attack, {}, { DEF: 5000 }, 100],
    ["critical", { valuePct: 15000, hitOUtcome: Outcome.Crit }, { CRIT_DAMAGE_BONUS_PCT: 2000 }, { DEF: 300 }, 1540],
    ["critical, but resisted", { ...attack, hitOUtcome: Outcome.Crit }, {}, { CRIT_DAMAGE_RESIST_PCT: 9000 }, 735],
    ["through the defence", { ...attack, hitOUtcome: Outcome.NoDef }, {}, { DEF: 300 }, 1050],
    ["doubled through the defence", { ...attack, hitOUtcome: Outcome.IgnDef }, {}, { DEF: 300 }, 2100],
    ["holy", { ...attack, hitOUtcome: Outcome.Holy }, { HOLY_DAMAGE_BONUS_PCT: 1000 }, { DEF: 300 }, 1155],
    ["deadly", { ...attack, hitOUtcome: Outcome.Deadly }, { DEADLY_DAMAGE_BONUS_PCT: 5000 }, {}, 1575],
    ["shura", { ...attack, hitOUtcome: Outcome.Shura }, {}, {}, 1575],
    ["lucky, with all of the spread", { ...attack, hitOUtcome: Outcome.Lucky }, {}, {}, 1102],
    ["blocked", { ...attack, hitOUtcome: Outcome.Def }, {}, { BLOCK_DAMAGE_RESIST_PCT: 4000 }, 630],
    ["blocked altogether", { ...attack, hitOUtcome: Outcome.Def }, {}, { BLOCK_DAMAGE_RESIST_PCT: 15000 }, 1],
    ["penetrating", attack, { PENETRATE_CHANCE_PCT: 1 }, {}, 3150],
    ["of skills", attack, { SKILL_DAMAGE_BONUS_PCT: 1000, DAMAGE_BONUS_PCT_SKILL: 1000 }, {}, 1265],
    ["resisted to nothing", attack, {}, { DAMAGE_RESIST_PCT: 20000 }, 1],
    ["flat, without formulas", { valueFixed: 200 }, { DAMAGE_BONUS_PCT: 5000 }, { DAMAGE_RESIST_PCT: 5000 }, 200],
    ["raised in the end", { valueFixed: 200, damageAddPct: 5000 }, {}, {}, 300],
    // All normal attacks have the level value of the first one.
    ["of a normal attack", { ...attack, skillOrBuffID: NORMAL_ATTACK }, { DAMAGE_BONUS_PCT_NATK: 1000 }, {}, 1107],
  ])("%s", (_, info, own, others, amount) => {
    expect(amountOf(info, own, others).amount).toBe(amount);
  });

  // The order of the lines matters. The caster is healed by 100 while at full health, which
  // changes nothing, and loses 50 afterwards. The other way round he would end at 1000000 instead
  // of 999950.
  test("is reported before it lands, with what comes back", () => {
    const { lines } = amountOf({ valueFixed: 1000 }, { DAMAGE_SUCK: 1000 }, { DAMAGE_REFLECT: 500 });
    expect(lines).toEqual([
      "0 #1 2 Normal hurts 1000 #2 (0), takes 100, gets back 50",
      "0 #2 HEALTH 999000",
      "0 #1 HEALTH 1000000",
      "0 #1 HEALTH 999950",
    ]);
  });

  test("spares a world boss, whose health the server keeps", () => {
    const { field, log } = fight({}, { worldBossTypeID: () => 1 });
    const boss = addMonster(field);
    log.take();
    // The damage goes in directly, without an order, so only the handling of health is tested.
    SkillDamage.takeDamage(boss, 500, undefined, 1);
    expect(boss.power.get(PowerType.HEALTH)).toBe(1000);
  });

  test("of an unknown skill or on somebody who can't be hit is none", () => {
    // Skill 99 has no row, so dealing stops before anything is reported.
    expect(amountOf({ skillOrBuffID: 99, valueFixed: 5 }).lines).toEqual([]);
    const { field, log } = fight(tables);
    const target = addMonster(field);
    // Set before the log is emptied, so a line about the state itself could not spoil the check.
    target.state.set(StateType.CANT_BE_TARGET, true);
    log.take();
    SkillDamage.deal(Object.assign(SkillDamage.info(), { target, skillOrBuffID: SKILL, valueFixed: 5 }));
    expect(log.take()).toEqual([]);
  });
});

test("heals follow the attack and their own bonus, and end at the maximum", () => {
  // Half of the attack is 500, the level adds 50, and the bonus of 10 % makes 605. The 900 of
  // defence must not count.
  const { amount, target, lines } = amountOf({ valuePct: 5000, isHeal: true }, { HEAL_BONUS_PCT: 1000 }, { DEF: 900 });
  expect(amount).toBe(605);
  expect(target.power.get(PowerType.HEALTH)).toBe(1e6);
  expect(lines).toEqual(["0 #1 2 Normal heals 605 #2 (0)", "0 #2 HEALTH 1000000"]);
});

test("health that falls raises an event for each per cent it falls below", () => {
  const { field } = fight();
  const unit = addFighter(field);
  const events: Partial<BuffTriggerEvent>[] = [];
  // Replaces the listening side of the unit's buffs, so that every event is recorded and none has
  // an effect on health.
  Object.assign(unit.buff, {
    isListening: () => true,
    handleTriggerEvent: ({ flag, flagEx }: BuffTriggerEvent) => events.push({ flag, flagEx }),
  });
  // From 100 % to 97.5 % gives events for 100, 99 and 98.
  SkillDamage.takeDamage(unit, 25, undefined, 1);
  // The remaining 975 is lethal, so the deadly event comes first, then those for 97 down to 1: 3 +
  // 1 + 97 = 101.
  SkillDamage.takeDamage(unit, 975, undefined, 1);
  expect(events.slice(0, 4)).toEqual([
    { flag: TriggerEventFlag.HEALTH_PCT_LT, flagEx: 1 },
    { flag: TriggerEventFlag.HEALTH_PCT_LT, flagEx: 0.99 },
    { flag: TriggerEventFlag.HEALTH_PCT_LT, flagEx: 0.98 },
    { flag: TriggerEventFlag.TAKE_DEADLY_DAMAGE, flagEx: 0 },
  ]);
  expect(events.at(-1)).toEqual({ flag: TriggerEventFlag.HEALTH_PCT_LT, flagEx: 0.01 });
  expect(events).toHaveLength(101);
});

describe("outcome of a hit", () => {
  /** What the roll at this share of the whole gives. */
  const rollAt = (share: number, skillID: number, own: Stats, others: Stats, isPositive = false) => {
    // The share scales with the sum of the chances where that is more than 10000, as the cases
    // below show.
    const { field } = fight(tables, { random: () => share });
    const [caster, target] = [addFighter(field, { stats: own }), addMonster(field, { stats: others })];
    // The row is copied to set `isPositive`, which leaves the shared row as it was. Indexing the
    // enum by its value gives the name.
    return Outcome[SkillHit.calcHitOutcome(caster, target, { ...SkillConfig.findByID(skillID)!, isPositive })];
  };

  // Chances are parts of 10000. Dodge 1000, critical 1000 and holy 2000 fill the range up to 4000,
  // so a roll at 3500 is holy and one at 4500 ordinary. With 6000 each for dodge and critical the
  // range grows to 12000: 0.49 of it is 5880 and still a dodge, 0.99 is 11880 and critical.
  test.each<[string, number, Stats, Stats, string]>([
    ["nothing but ordinary hits", 0, {}, {}, "Normal"],
    [
      "chances come in their order",
      0.35,
      { CRIT_CHANCE_PCT: 1000, HOLY_CHANCE_PCT: 2000 },
      { DODGE_CHANCE_PCT: 1000 },
      "Holy",
    ],
    [
      "the rest is ordinary",
      0.45,
      { CRIT_CHANCE_PCT: 1000, HOLY_CHANCE_PCT: 2000 },
      { DODGE_CHANCE_PCT: 1000 },
      "Normal",
    ],
    ["more than all is shared out", 0.49, { CRIT_CHANCE_PCT: 6000 }, { DODGE_CHANCE_PCT: 6000 }, "Dodge"],
    ["more than all leaves no ordinary hits", 0.99, { CRIT_CHANCE_PCT: 6000 }, { DODGE_CHANCE_PCT: 6000 }, "Crit"],
    ["dodging counts against hitting", 0.09, { HIT_CHANCE: 1000 }, { DODGE_CHANCE: 100 }, "Dodge"],
    ["dodging counts nothing against nothing", 0, {}, { DODGE_CHANCE: 500 }, "Normal"],
    ["resistance", 0, { CRIT_CHANCE_PCT: 3000 }, { CRIT_RESIST_CHANCE_PCT: 5000 }, "Normal"],
    ["luck is for normal attacks", 0, { LUCKY_CHANCE_PCT: 1, DOUBLE_CHANCE_PCT: 1 }, {}, "Normal"],
  ])("%s", (_, share, own, others, outcome) => {
    expect(rollAt(share, SKILL, own, others)).toBe(outcome);
  });

  test("normal attacks can be lucky, but not deadly", () => {
    const own = { LUCKY_CHANCE_PCT: 5000, DEADLY_CHANCE_PCT: 10000 };
    // Luck covers the first half. At 0.6 a deadly chance of 10000 would be hit if it counted, so
    // "Normal" shows that it is left out.
    expect([0, 0.6].map((share) => rollAt(share, NORMAL_ATTACK, own, {}))).toEqual(["Lucky", "Normal"]);
  });

  test("nobody dodges help", () => {
    // Either chance alone would be certain against a hostile skill.
    expect(rollAt(0, SKILL, {}, { DODGE_CHANCE_PCT: 10000, BLOCK_CHANCE_PCT: 10000 }, true)).toBe("Normal");
  });
});
