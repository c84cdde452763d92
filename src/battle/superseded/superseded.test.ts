/*
 * Plays short fights on a battle field and checks them through the observer's log, the units'
 * stats and their buffs. Every test begins with a new field and an empty log, writes the rows it
 * needs with `skill`, casts, and mostly moves time on with `run`. Log lines start with the field's
 * time, so the expected texts fix the moment of an event as well as its order.
 */
import { beforeEach, expect, test } from "vitest";
import { StatType } from "../../config/StatType.ts";
import type { BattleField } from "../BattleField.ts";

import { SkillCastResult } from "../skill/SkillCastResult.ts";
import { fight } from "../testing/fight.ts";
import type { Stats } from "../testing/fighters.ts";
import { addFighter, addMonster } from "../testing/fighters.ts";
import { resetTables } from "../testing/tables.ts";
import { warnings } from "../testing/warnings.ts";
import { PowerType } from "../unit/PowerType.ts";
import type { Unit } from "../unit/Unit.ts";
import {
  BuffEffectType,
  BuffScript,
  hostsOf,
  observe,
  SkillConfig,
  SkillEffectConfig,
  SkillEffectTarget,
  SkillEffectType,
  SkillHitOutcome,
  SkillModOp,
  SkillModType,
  StateType,
  TriggerEventFlag,
} from "./index.ts";
import type { SkillEffectRow, SkillRow } from "./rows.ts";
import { isInState } from "./states.ts";

const { CASTER, TARGET, ENEMY_ALL } = SkillEffectTarget;
const { APPLY_AURA, APPLY_AURA_ALLY, APPLY_AURA_ENEMY, DAMAGE_ATTACK_PCT, DAMAGE_FIXED } = SkillEffectType;
const { HEALTH } = PowerType;

let field: BattleField;
let lines: string[];

/** Rows of which only what matters is said. */
function skill(id: number, row: Partial<SkillRow>, ...effects: Partial<SkillEffectRow>[]) {
  const skillZero = { ...{ castTime: 0, cd: 0, gcd: 0, gcdCategory: 0, costType: 0, costNum: 0, hitTime: 0 } };
  const buffZero = { stackMax: 0, buffTime: 0, triggerFlag: 0, triggerFlagEx: 0, triggerSkillID: 0, triggerCD: 0 };
  const flags = { isNATK: false, isPositive: false, isPassive: false, triggerChance: 10000 };
  // Later spreads win, so what a test states replaces the defaults.
  SkillConfig.set(id, { id, ...skillZero, ...buffZero, ...flags, ...row });
  const zero = { targetOrder: 0, targetOrder2: 0, targetNumLimit: 0, buffType: 0, param1: 0, param2: 0, period: 0 };
  // The place in the argument list becomes the index, and a base point left out is 0 at level 1.
  const rows = effects.map((effect, index) => ({
    skillID: id,
    index,
    target: TARGET,
    basePoint: [0],
    ...zero,
    ...effect,
  }));
  SkillEffectConfig.set(id, rows as SkillEffectRow[]);
}

/**
 * Without a target the ID is undefined, and `cast` falls back to its default of 0.
 */
const cast = (unit: Unit, skillID: number, target?: Unit) => hostsOf(unit).skill.cast(skillID, target?.id);
const health = ({ power }: Unit) => power.get(HEALTH);
/**
 * `update` takes the time to reach, not the time that passes.
 */
const run = (ms: number) => field.update(field.time + ms);
const person = (stats: Stats = {}) => addFighter(field, { stats });
const foe = (stats: Stats = {}) => addMonster(field, { stats });

beforeEach(() => {
  ({ field } = fight());
  lines = [];
  const write = (text: string) => void lines.push(`${field.time} ${text}`);
  observe(field, {
    onSkillCast: ({ id }, _cast, skillID, _target, castTime) => write(`#${id} begins ${skillID}, ${castTime} ms`),
    onSkillLaunch: ({ id }, _cast, skillID, hit, missed) =>
      write(`#${id} launches ${skillID} at ${hit.map((unit) => `#${unit.id}`)}${missed.length ? ", missed" : ""}`),
    onSkillFailure: ({ id }, _cast, reason) => write(`#${id} fails: ${SkillCastResult[reason]}`),
    onSkillHit: (caster, _cast, skillID, target, outcome, damage, heal) =>
      write(
        `#${caster?.id} ${skillID} ${SkillHitOutcome[outcome]} ${heal ? `heals ${heal}` : `hurts ${damage}`} #${target}`,
      ),
    onUnitAddBuff: ({ id }, app, skillID, duration, _left, stack) =>
      write(`#${id} buff ${skillID} begins as ${app}, x${stack}, ${duration} ms`),
    onUnitDelBuff: ({ id }, app) => write(`#${id} buff ${app} ends`),
  });
  // Vitest runs a function returned from `beforeEach` after the test, so no rows are left for the
  // next one.
  return () => {
    SkillConfig.clear();
    SkillEffectConfig.clear();
    resetTables();
  };
});

test("a duel of a swordsman with a poisoner, to its end", async () => {
  const [Cut, Storm, Venom, Shell] = [1, 2, 3, 4];
  skill(Cut, { isNATK: true }, { type: DAMAGE_ATTACK_PCT, basePoint: [10000] });
  skill(Storm, { castTime: 500, cd: 3000 }, { type: DAMAGE_ATTACK_PCT, target: ENEMY_ALL, basePoint: [22000] });
  const poison = { buffType: BuffEffectType.PERIODIC_DAMAGE_FIXED, period: 1000, basePoint: [40] };
  skill(Venom, { buffTime: 3000, cd: 2000 }, { type: DAMAGE_FIXED, basePoint: [25] }, { type: APPLY_AURA, ...poison });
  const hard = { buffType: BuffEffectType.STAT_MOD_BASE_VALUE, param1: StatType.DEF, basePoint: [60] };
  skill(Shell, { isPositive: true, buffTime: 2500, cd: 6000 }, { type: APPLY_AURA, target: CASTER, ...hard });
  const sword = person({ ATK: 160, DEF: 20, CRIT_CHANCE_PCT: 2500, HIT_CHANCE: 100 });
  const snake = foe({ ATK: 90, DEF: 30, DODGE_CHANCE: 15, HEALTH_MAX: 900 });
  // At most 40 turns of 700 ms, so a fight that nobody wins still ends after 28000 ms.
  for (let turn = 0; turn < 40 && !sword.isDead() && !snake.isDead(); turn++) {
    // Storm goes first whenever it can. Begun at 0 with a cooldown of 3000, it is refused at 700,
    // 1400, 2100 and 2800, where Cut steps in, and can begin again at 3500 if the fight lasts.
    if (cast(sword, Storm) !== SkillCastResult.OK) cast(sword, Cut, snake);
    // The sword may just have killed the snake, so its life is looked at again.
    if (!snake.isDead() && cast(snake, Venom, sword) !== SkillCastResult.OK) cast(snake, Shell);
    run(700);
  }
  lines.push(`${field.time} #${sword.id} has ${health(sword)} left, #${snake.id} ${health(snake)}`);
  // The comparison with the file is asynchronous; without `await` the test could end before it.
  await expect(`${lines.join("\n")}\n`).toMatchFileSnapshot("./duel.txt");
});

test("a cost that has gone by the launch fails it, and a ban on casting breaks it off with one answer", () => {
  skill(1, { castTime: 300, cd: 1000, costType: PowerType.RAGE, costNum: 10 }, { type: DAMAGE_FIXED, basePoint: [50] });
  const silence = { type: APPLY_AURA, buffType: BuffEffectType.CANT_CAST };
  skill(2, { buffTime: 400 }, silence);
  const [caster, target] = [person(), foe()];
  caster.power.set(PowerType.RAGE, 10);
  expect(cast(caster, 1, target)).toBe(SkillCastResult.OK);
  expect(cast(caster, 1, target)).toBe(SkillCastResult.CASTING);
  // One short of the cost of 10: there was enough at the begin, but there is too little at the
  // launch at 300.
  caster.power.set(PowerType.RAGE, 9);
  run(300);
  caster.power.set(PowerType.RAGE, 50);
  // The cooldown of 1000 has run since 0, and the failed launch didn't give it back, so at 300 the
  // refusal is for time, not for rage.
  expect(cast(caster, 1, target)).toBe(SkillCastResult.COOLDOWN_LIMIT);
  run(1000);
  cast(caster, 1, target);
  // At 1300 the first skill is under way again, and the ban ends it at once, not at its launch at
  // 1600.
  cast(target, 2, caster);
  expect(isInState(caster, StateType.CANT_CAST)).toBe(true);
  run(1000);
  expect(isInState(caster, StateType.CANT_CAST)).toBe(false);
  expect(health(target)).toBe(1000);
  // The refusals by `CASTING` and `COOLDOWN_LIMIT` above are answers to the caller and leave no
  // line here.
  expect(lines.filter((line) => line.includes("fails"))).toEqual([
    "300 #1 fails: COST_LIMIT",
    "1300 #1 fails: INTERRUPTED",
  ]);
});

test("an aura reaches who comes near its owner, and ends with his life", () => {
  const strength = { buffType: BuffEffectType.STAT_MOD_BASE_VALUE, param1: StatType.ATK, basePoint: [100] };
  skill(1, { isPositive: true }, { type: APPLY_AURA_ALLY, target: CASTER, ...strength });
  skill(2, {}, { type: DAMAGE_FIXED, basePoint: [5000] });
  const [owner, friend, enemy] = [person(), person({ ATK: 10 }), foe()];
  const attack = (unit: Unit) => unit.stat.get(StatType.ATK);
  cast(owner, 1);
  const late = person();
  // The friend has 10 + 100 at once; the latecomer, added after the cast, gets nothing until time
  // moves on.
  expect([friend, late, enemy].map(attack)).toEqual([110, 0, 0]);
  run(500);
  expect(attack(late)).toBe(100);
  cast(enemy, 2, owner);
  run(500);
  expect([friend, late].map(attack)).toEqual([10, 0]);
});

test("poisoned air kills once, and both sides hear of it, the dead one too", () => {
  const poison = { buffType: BuffEffectType.PERIODIC_DAMAGE_ATK_PCT, period: 300, basePoint: [10000] };
  // Each tick deals the whole ATK of 600, so 1000 health falls to 400 at 300 and is gone at 600.
  skill(1, { buffTime: 5000 }, { type: APPLY_AURA_ENEMY, target: CASTER, ...poison });
  const answer = { type: APPLY_AURA, target: CASTER, buffType: BuffEffectType.TRIGGER_SKILL };
  skill(2, { triggerFlag: TriggerEventFlag.KILL }, { ...answer, param1: 3 });
  skill(3, { isPositive: true }, { type: SkillEffectType.HEAL_FIXED, target: CASTER, basePoint: [7] });
  // Answers its owner's own death, so it has to be heard before the dead unit's buffs are taken
  // away.
  skill(4, { triggerFlag: TriggerEventFlag.BE_KILL }, { ...answer, param1: 5 });
  skill(5, {}, { type: DAMAGE_FIXED, basePoint: [50] });
  const [snake, victim] = [person({ ATK: 600 }), foe()];
  cast(snake, 2);
  cast(victim, 4);
  cast(snake, 1);
  run(5000);
  // Matches only lines of skills 3 and 5. One of each in 5000 ms shows that later ticks don't kill
  // again.
  expect(lines.filter((line) => / [35] Normal/.test(line))).toEqual([
    "600 #1 3 Normal heals 7 #1",
    "600 #2 5 Normal hurts 50 #1",
  ]);
  expect(hostsOf(victim).buff.getViewData()).toEqual([]);
});

test("buffs that set each other off are stopped", () => {
  const warned = warnings();
  const anger = { type: APPLY_AURA, target: CASTER, buffType: BuffEffectType.TRIGGER_SKILL, param1: 1 };
  // The buff answers a hit, given or taken, by casting its own skill, which is a hit on its owner
  // again and would go on without end.
  skill(1, { triggerFlag: TriggerEventFlag.HIT | TriggerEventFlag.BE_HIT }, anger);
  cast(person(), 1);
  expect(warned.some((line) => line.includes("set each other off"))).toBe(true);
});

test("a shell that hardens anew under each blow stops none of it", () => {
  class Shell extends BuffScript {
    override onEffectModDamageTaken({ damageOrHeal }: { damageOrHeal: number }) {
      // Renews the buff in the middle of reckoning the very blow that it is being asked about.
      if (damageOrHeal > 0) cast(this.buff.getOwner(), 9);
    }
  }
  BuffScript.reg(9)(Shell);
  skill(9, { isPositive: true }, { type: APPLY_AURA, target: CASTER, buffType: BuffEffectType.DUMMY });
  skill(2, {}, { type: DAMAGE_FIXED, basePoint: [50] });
  const [caster, target] = [person(), foe()];
  cast(target, 9);
  cast(caster, 2, target);
  // 1000 - 50 = 950 means that the whole blow came through, and the length of 1 that the renewals
  // didn't pile up.
  expect([health(target), hostsOf(target).buff.getViewData().length]).toEqual([950, 1]);
});

test("a buff goes on counting its stacks, grows with its caster's skill, and leaves no trace", () => {
  const strength = { buffType: BuffEffectType.STAT_MOD_BASE_VALUE, param1: StatType.ATK, basePoint: [100] };
  skill(1, { isPositive: true, stackMax: 3, buffTime: 1000 }, { type: APPLY_AURA, target: CASTER, ...strength });
  const unit = person();
  const { skill: own, buff } = hostsOf(unit);
  // The fourth cast meets `stackMax` and leaves the count at 3.
  for (let i = 0; i < 4; i++) cast(unit, 1);
  expect(buff.getViewData()).toMatchObject([{ stack: 3, remaining: 1000 }]);
  // 5000 parts of 10000 add half, so 100 becomes 150 with the next cast. The stacks don't multiply
  // it.
  own.setSkillMod(1, SkillModOp.EFFECT_0, SkillModType.PCT, 5000, true);
  own.setSkillMod(1, SkillModOp.AURA_TIME, SkillModType.FLAT, 500, true);
  cast(unit, 1);
  expect([unit.stat.get(StatType.ATK), buff.getViewData()[0].remaining]).toEqual([150, 1500]);
  // 1500 - 1000 leaves 500, which the next run uses up, and the gain in ATK goes with the buff.
  buff.modBuffTime(1, -1000);
  run(500);
  expect([unit.stat.get(StatType.ATK), buff.getViewData()]).toEqual([0, []]);
});
