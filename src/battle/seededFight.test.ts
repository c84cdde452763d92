/*
 * Plays one fight of two heroes against two monsters twice from the same tables, demands the same
 * log both times and compares it with a stored text file. The constants spell skills, effects and
 * buffs as rows that refer to each other by id. `run` builds a fresh field from them, lets the
 * units cast by fixed priorities and returns the log. Order, positions and stats feed into those
 * lines, so changing one may call for a new snapshot.
 */
import { afterEach, expect, test } from "vitest";
import { BuffEffectType } from "../config/BuffEffectType.ts";
import { SkillEffectType } from "../config/SkillEffectType.ts";
import { StatType } from "../config/StatType.ts";
import { AuraType } from "./buff/AuraType.ts";
import { TriggerEventFlag } from "./buff/TriggerEventFlag.ts";
import { AutoSkillEventType } from "./skill/AutoSkillEventType.ts";
import { SkillEffectTarget, SkillEffectTargetOrder } from "./skill/SkillEffectTarget.ts";
import { SkillTypeEm } from "./skill/SkillTypeEm.ts";
import { fight } from "./testing/fight.ts";
import { addFighter, addMonster } from "./testing/fighters.ts";
import type { TestTables } from "./testing/tables.ts";
import { resetTables } from "./testing/tables.ts";
import { PowerType } from "./unit/PowerType.ts";

afterEach(resetTables);

enum Skill {
  Cut = 11,
  Thrust = 12,
  Whirl = 13,
  BannerOfCourage = 14,
  Mend = 21,
  Spark = 22,
  Claw = 31,
  HowlOfRage = 32,
  Thorns = 33,
  Revenge = 34,
}

/**
 * `Thorns` is both a skill, 33, and a buff, 1000006: the skill applies the buff, and the buff
 * answers a hit by casting `Revenge`, 34.
 */
enum Buff {
  Courage = 1000001,
  Bleeding = 1000002,
  Dizzy = 1000003,
  Mending = 1000004,
  Rage = 1000005,
  Thorns = 1000006,
}

const enemies = { target: SkillEffectTarget.ENEMY_ALL };
const nextEnemy = { ...enemies, targetNumLimit: 1 };
const self = { target: SkillEffectTarget.CASTER };
const attack = (share: number) => ({ type: SkillEffectType.DAMAGE_ATTACK_PCT, basePoint: [share] });
const buff = (param1: Buff) => ({ type: SkillEffectType.APPLY_AURA, param1, basePoint: [10000] });
/**
 * `Hit` makes the cast strike as soon as it begins, without a launch. `Whirl` lacks this and has
 * to be driven by hand in `run`.
 */
const hits = { autoEvent: AutoSkillEventType.Hit, hatredModValue: 10 };

/**
 * The cooldowns are set against decisions 500 ms apart. After a `Mend` at 0 its 2000 ms keep the
 * healer on `Spark` at 500, 1000 and 1500; the 10000 ms of `HowlOfRage` outlast the fight, so the
 * wolf howls at most once. Normal attacks start no cooldown. `Revenge` is passive, so it leaves
 * the golem's casting slot alone and can strike in the middle of a `Claw`.
 */
const tables: TestTables = {
  skill: [
    { id: Skill.Cut, skillType: SkillTypeEm.NormalAtk, ...hits },
    { id: Skill.Thrust, skillType: SkillTypeEm.NormalAtk, ...hits },
    { id: Skill.Whirl, costType: PowerType.MANA, costNum: 20, cd: 3000 },
    { id: Skill.BannerOfCourage, isPassive: true },
    { id: Skill.Mend, isPositive: true, cd: 2000, autoEvent: AutoSkillEventType.Hit },
    { id: Skill.Spark, skillType: SkillTypeEm.NormalAtk, ...hits },
    { id: Skill.Claw, skillType: SkillTypeEm.NormalAtk, ...hits },
    { id: Skill.HowlOfRage, isPositive: true, cd: 10000, autoEvent: AutoSkillEventType.Hit },
    { id: Skill.Thorns, isPassive: true },
    { id: Skill.Revenge, isPassive: true, ...hits },
  ],
  skilleffect: {
    [Skill.Cut]: [{ ...nextEnemy, ...attack(10000) }],
    [Skill.Thrust]: [{ ...nextEnemy, ...attack(15000) }],
    [Skill.Whirl]: [
      { ...enemies, ...attack(20000) },
      { ...enemies, ...buff(Buff.Bleeding) },
      { ...nextEnemy, ...buff(Buff.Dizzy) },
      { ...enemies, type: SkillEffectType.KNOCK_FLY, param1: 120, param2: 40, param3: 300 },
    ],
    [Skill.BannerOfCourage]: [buff(Buff.Courage)],
    [Skill.Mend]: [
      {
        type: SkillEffectType.HEAL_ATTACK_PCT,
        target: SkillEffectTarget.ALLY_ALL,
        targetOrder: SkillEffectTargetOrder.HP_PCT_ASC,
        targetNumLimit: 1,
        basePoint: [10000],
      },
      { ...self, ...buff(Buff.Mending) },
    ],
    [Skill.Spark]: [{ ...nextEnemy, ...attack(10000) }],
    [Skill.Claw]: [{ ...nextEnemy, ...attack(10000) }],
    [Skill.HowlOfRage]: [{ ...self, ...buff(Buff.Rage) }],
    [Skill.Thorns]: [buff(Buff.Thorns)],
    [Skill.Revenge]: [{ ...nextEnemy, type: SkillEffectType.DAMAGE_FIXED, basePoint: [15] }],
  },
  buff: [
    { id: Buff.Courage, isPositive: true },
    { id: Buff.Bleeding, buffTime: 2000, stackMax: 3 },
    { id: Buff.Dizzy, buffTime: 800 },
    { id: Buff.Mending, buffTime: 1500, isPositive: true },
    { id: Buff.Rage, buffTime: 2500, isPositive: true },
    { id: Buff.Thorns, triggerFlag: TriggerEventFlag.BE_HIT, triggerChance: [5000], triggerCD: 1000 },
  ],
  buffEffect: {
    [Buff.Courage]: [
      {
        buffType: BuffEffectType.STAT_MOD_BASE_PCT,
        param1: StatType.ATK,
        basePoint: [1000],
        auraType: AuraType.AuraAlly,
      },
    ],
    [Buff.Bleeding]: [{ buffType: BuffEffectType.PERIODIC_DAMAGE_ATK_PCT, basePoint: [1000], period: 1000 }],
    [Buff.Dizzy]: [{ buffType: BuffEffectType.STUNNED }],
    [Buff.Mending]: [{ buffType: BuffEffectType.PERIODIC_HEAL_FIXED, basePoint: [8], period: 700 }],
    [Buff.Rage]: [{ buffType: BuffEffectType.STAT_MOD_TOTAL_PCT, param1: StatType.ATK, basePoint: [5000] }],
    [Buff.Thorns]: [{ buffType: BuffEffectType.TRIGGER_SKILL, param1: Skill.Revenge }],
  },
};

/** Five seconds in which everyone casts the first skill that is ready, and takes 500 ms for it. */
function run(): string[] {
  const { field, log } = fight(tables);
  const level = 1;
  const natkSkillDatas = [Skill.Cut, Skill.Thrust].map((id) => ({ id, level, interval: 500 }));
  const normalSkillDatas = [Skill.Whirl, Skill.BannerOfCourage].map((id) => ({ id, level, interval: 0 }));
  const swordsman = addFighter(field, {
    skills: { natkSkillDatas, normalSkillDatas },
    stats: {
      ATK: 100,
      DEF: 20,
      HEALTH_MAX: 900,
      MANA_MAX: 50,
      MANA_RECOVER: 15,
      CRIT_CHANCE_PCT: 3000,
      NATK_MANA_RECOVER: 5,
    },
  });
  const healer = addFighter(field, {
    knows: [Skill.Mend, Skill.Spark],
    stats: { ATK: 60, DEF: 10, HEALTH_MAX: 500, DODGE_CHANCE_PCT: 2000 },
  });
  const wolf = addMonster(field, {
    knows: [Skill.HowlOfRage, Skill.Claw],
    stats: { ATK: 70, DEF: 10, HEALTH_MAX: 600, DAMAGE_SUCK: 1000 },
  });
  const golem = addMonster(field, {
    knows: [Skill.Claw, Skill.Thorns],
    stats: {
      ATK: 40,
      DEF: 30,
      HEALTH_MAX: 2000,
      BLOCK_CHANCE_PCT: 3000,
      BLOCK_DAMAGE_RESIST_PCT: 5000,
      DAMAGE_REFLECT: 500,
    },
  });
  // A `Map` keeps its insertion order, so the units decide in this order each round. A plan lists
  // skills by priority, and is a function so that `getNAtkSkillID` is asked afresh for each
  // decision.
  const plans = new Map([
    [swordsman, () => [Skill.Whirl, swordsman.getNAtkSkillID()]],
    [healer, () => [Skill.Mend, Skill.Spark]],
    [wolf, () => [Skill.HowlOfRage, Skill.Claw]],
    [golem, () => [Skill.Claw]],
  ]);
  // They stand in a row at 0, 100, 200 and 300, which puts the wolf nearer to both heroes than the
  // golem.
  for (const [i, unit] of [...plans.keys()].entries()) unit.setPosition(i * 100, 0);

  for (let tick = 0; tick < 50; tick++) {
    for (const [unit, plan] of plans) {
      const running = unit.skill.getCastingSkill();
      // A `Whirl` begun at tick 0 launches and strikes at tick 2. The launch pays the mana; the
      // hit is given its candidates, as if a collider had found them.
      if (running?.skillID === Skill.Whirl && tick % 5 === 2) {
        running.launch();
        running.onHit(true, [wolf, golem]);
      }
      if (tick % 5 !== 0) continue;
      // The old cast still holds the slot, and a new one would be refused until its backswing.
      if (running) unit.onBackSwing(running.castID);
      // A refused cast returns nothing, and the next skill in the plan is tried.
      for (const id of plan()) if (unit.castSkill(id, false, false)) break;
    }
    field.tick();
  }
  return log.take();
}

test("a seeded fight goes as it was written down, every time", async () => {
  const lines = run();
  // Both runs share one process with no reset between them, so state that leaks from the first
  // into the second can show here.
  expect(run()).toEqual(lines);
  await expect(`${lines.join("\n")}\n`).toMatchFileSnapshot("./seededFight.txt");
});
