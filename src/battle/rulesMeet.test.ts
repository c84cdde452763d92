/*
 * Runs small fights to check what comes out when several rules act at once. A test hands its
 * tables to fight, adds heroes and monsters to the field, gives buffs or casts skills, and in many
 * cases moves time on with update; then it reads health, stats, states or the log. The number for
 * update is the time to reach, not a step: from 5000 to 7000 a pulse of 1000 comes twice. Units
 * that are given no stats have 1000 health, on which the expected numbers rest.
 */
import { afterEach, describe, expect, test } from "vitest";
import { random } from "../common/random.ts";
import { BuffEffectType } from "../config/BuffEffectType.ts";
import { SkillEffectType } from "../config/SkillEffectType.ts";
import { StatType } from "../config/StatType.ts";
import { AuraType } from "./buff/AuraType.ts";
import { BuffParam } from "./buff/BuffParam.ts";
import { BuffScript } from "./buff/BuffScript.ts";
import { TriggerEventFlag } from "./buff/TriggerEventFlag.ts";
import { BuffModOp } from "./rows/NumberMod.ts";
import { AutoSkillEventType } from "./skill/AutoSkillEventType.ts";
import { SkillEffectTarget } from "./skill/SkillEffectTarget.ts";
import { SkillScript } from "./skill/SkillScript.ts";
import { stubActor } from "./testing/FightLog.ts";
import { fight } from "./testing/fight.ts";
import { addFighter, addMonster } from "./testing/fighters.ts";
import { resetTables } from "./testing/tables.ts";
import { warnings } from "./testing/warnings.ts";
import { PowerType } from "./unit/PowerType.ts";
import { StateType } from "./unit/StateType.ts";
import type { Unit } from "./unit/Unit.ts";

// Where the rules of a fight meet: death and revival, renewal, idling, changes of side, the display.

afterEach(resetTables);

/**
 * Not below the limit of 1000000, so it counts as the id of a buff, while the skills here are far
 * under it.
 */
const BUFF = 1000001;
const Strike = 1;
const Answer = 2;
const Pulse = 3;

/**
 * A hit takes 10 from each enemy, so the lost health tells the number of hits: 980 of 1000 means
 * two.
 */
const enemies = { target: SkillEffectTarget.ENEMY_ALL, type: SkillEffectType.DAMAGE_FIXED, basePoint: [10] };
const moves = {
  skill: [
    { id: Strike, autoEvent: AutoSkillEventType.Hit },
    { id: Answer, autoEvent: AutoSkillEventType.Hit },
    { id: Pulse, isPassive: true, autoEvent: AutoSkillEventType.Hit, hitPeriod: 1000 },
  ],
  skilleffect: { [Strike]: [enemies], [Answer]: [enemies], [Pulse]: [enemies] },
};

/**
 * What the order names wins over BUFF, such as another buffID or a caster.
 */
const give = (unit: Unit, order: Partial<BuffParam> = {}) =>
  unit.buff.addBuff(Object.assign(BuffParam.create(), { buffID: BUFF }, order))!;
const health = (unit: Unit) => unit.power.get(PowerType.HEALTH);

/** How many casts follow a blow, one at each backswing. */
function castsAfterBlow(unit: Unit): number {
  // Strike itself isn't counted, so the answer is 0 if nothing follows its backswing. The loop
  // ends only when a backswing leaves no cast; a skill that brought itself back each time would
  // keep it running forever.
  let cast = unit.castSkill(Strike, false, false);
  for (let count = 0; ; count++) {
    unit.onBackSwing(cast!.castID);
    cast = unit.skill.getCastingSkill();
    if (!cast) return count;
  }
}

describe("whoever has long stood idle", () => {
  test("has few casts to catch up on when he strikes", () => {
    const { field } = fight({
      ...moves,
      buff: [{ id: BUFF, triggerFlag: TriggerEventFlag.BE_HIT, triggerChance: [10000] }],
      buffEffect: {
        [BUFF]: [
          { buffType: BuffEffectType.PERIODIC_TRIGGER_SKILL, param1: Answer, period: 2000 },
          { buffType: BuffEffectType.TRIGGER_SKILL, param1: Answer },
        ],
      },
    });
    const hero = addFighter(field, { stats: { HEALTH_MAX: 100_000 } });
    const monster = addMonster(field, { stats: { HEALTH_MAX: 100_000 } });
    give(hero);
    // 300 periods of 2000 pass here, yet just one cast of Answer may be left waiting.
    field.update(600_000);
    expect(castsAfterBlow(hero)).toBe(1);
    // Sixty blows can each set off the second effect of the buff, but only three casts may follow.
    for (let i = 0; i < 60; i++) monster.castSkill(Strike, true, false)!.finish();
    expect(castsAfterBlow(hero)).toBe(3);
  });
});

describe("a hero who waits to be revived", () => {
  const fallen = () => {
    const battle = fight({
      ...moves,
      buff: [{ id: BUFF }],
      buffEffect: {
        [BUFF]: [
          { buffType: BuffEffectType.PERIODIC_TRIGGER_SKILL, param1: Pulse, period: 1000 },
          { buffType: BuffEffectType.PERIODIC_DAMAGE_FIXED, basePoint: [1], period: 1000 },
        ],
      },
    });
    const hero = addFighter(battle.field);
    const monster = addMonster(battle.field);
    // This state is what lets resurgenceUnit bring him back, so it is set before any test kills
    // him. The monster doesn't get it.
    hero.state.set(StateType.WAITING_RESURGENCE, true);
    return { ...battle, hero, monster };
  };

  test("no longer strikes, suffers or finishes what he had begun", () => {
    const { field, log, hero, monster } = fallen();
    give(hero);
    const cast = hero.castSkill(Strike, false, false)!;
    hero.queueSkill(Answer, true);
    // At his death one cast is under way, another is queued, and the buff has a skill and damage
    // due every 1000.
    hero.kill(monster);
    log.take();
    // Read after the death, so that what Strike did before it doesn't count.
    const before = health(monster);
    hero.onBackSwing(cast.castID);
    // Long enough for eight periods of the buff, had it gone on.
    field.update(8000);
    expect([health(monster), hero.skill.isCastingSkill()]).toEqual([before, false]);
    expect(log.take().filter((line) => line.includes("hurts"))).toEqual([]);
  });

  test("has his steady skills again afterwards", () => {
    const { field, hero, monster } = fallen();
    // Two pulses of 10 come by 2000, none between his death and 5000, and two more by 7000.
    hero.skill.addLegacySkillAndCast(Pulse, 1);
    field.update(2000);
    hero.kill();
    field.update(5000);
    expect(health(monster)).toBe(980);
    hero.resurgenceUnit();
    field.update(7000);
    expect(health(monster)).toBe(960);
  });

  test("is nobody's aim, and can't come back once he has gone", () => {
    const { hero, monster } = fallen();
    monster.hatred.add(hero);
    // The entry is valid while he lives, so the missing answer further down comes from his death
    // and not from an empty list.
    expect(monster.hatred.onGetValidTarget([hero.id])).toBe(hero);
    hero.kill();
    expect(monster.hatred.onGetValidTarget([hero.id])).toBeUndefined();
    const calls: string[] = [];
    monster.setData(stubActor({ resurgence: () => void calls.push("back") }));
    monster.kill();
    // The monster isn't waiting for a revival, so he stays dead and his actor isn't told of one.
    monster.resurgenceUnit();
    expect([monster.isDead(), calls]).toEqual([true, []]);
  });
});

describe("buffs", () => {
  test("of the team reach their owner too when they come with him", () => {
    const { field } = fight({
      skill: [{ id: Strike, isPassive: true }],
      skilleffect: { [Strike]: [{ type: SkillEffectType.APPLY_AURA, param1: BUFF }] },
      buff: [{ id: BUFF }],
      buffEffect: {
        [BUFF]: [
          {
            buffType: BuffEffectType.STAT_MOD_BASE_VALUE,
            param1: StatType.ATK,
            basePoint: [10],
            auraType: AuraType.AuraAlly,
          },
          { buffType: BuffEffectType.STAT_MOD_BASE_VALUE, param1: StatType.DEF, basePoint: [3] },
        ],
      },
    });
    const friend = addFighter(field);
    const owner = addFighter(field, { knows: [Strike] });
    field.update(200);
    const stats = [owner, friend].map(({ stat }) => [stat.get(StatType.ATK), stat.get(StatType.DEF)]);
    // The friend gets the 10 attack of the aura. The 3 defence has no auraType and stays with the
    // owner, who has both.
    expect(stats).toEqual([
      [10, 3],
      [10, 0],
    ]);
  });

  test("that raise the health cost none when they are renewed, but when they end", () => {
    const more = { buffType: BuffEffectType.STAT_MOD_BASE_VALUE, param1: StatType.HEALTH_MAX, basePoint: [500] };
    const { field } = fight({ buff: [{ id: BUFF }], buffEffect: { [BUFF]: [more] } });
    const unit = addFighter(field);
    give(unit);
    // Filled up to the raised limit of 1000 + 500. If renewing took the old 500 off before giving
    // the new, health would be cut to 1000 and stay there.
    unit.power.set(PowerType.HEALTH, 1500);
    const renewed = give(unit);
    expect(health(unit)).toBe(1500);
    renewed.remove();
    expect(health(unit)).toBe(1000);
  });

  test("take back what they gave although their caster and his changes are gone", () => {
    const OTHER = 1000002;
    const { field } = fight({
      ...moves,
      buff: [{ id: BUFF }, { id: OTHER }],
      buffEffect: {
        [BUFF]: [{}],
        [OTHER]: [
          { buffType: BuffEffectType.SKILL_MOD_FLAT, param1: Strike, param2: 1, basePoint: [5000] },
          { buffType: BuffEffectType.STUNNED },
        ],
      },
    });
    const [hero, caster, other] = [addFighter(field), addMonster(field), addMonster(field)];
    // For this caster, both effects of OTHER join BUFF behind its own effect with index 0, so they
    // get the indices 1 and 2.
    for (const index of [0, 1]) caster.buff.modBuffEffect(BUFF, OTHER * 10000 + index, true);
    // Raises the effect with index 1 by 5000 in 10000, so its 5000 becomes the 7500 expected
    // below.
    caster.skill.setMod(caster.skill.buffMod, BUFF, BuffModOp.Effect1, 1, 5000, true);
    const value = () => hero.skill.calcModValue(hero.skill.skillMod, Strike, 1, 0);
    const changed = give(hero, { caster });
    expect(value()).toBe(7500);
    // Now two buffs stun the hero and both change Strike. Removing one may undo its own share
    // only, so the stun has to outlast this one.
    const stun = give(hero, { buffID: OTHER, caster: other });
    caster.kill();
    stun.remove();
    expect(hero.state.get(StateType.STUNNED)).toBe(true);
    // What is taken back has to be the 7500 that was given. Reckoned anew without the dead
    // caster's changes it would be less, and part of the number or the stun would stay on the
    // hero.
    changed.remove();
    expect([value(), hero.state.get(StateType.STUNNED)]).toEqual([0, false]);
  });

  test("react in every unit of a crowd, however many one blow sets off", () => {
    const { field } = fight({
      skill: [
        { id: Strike, isPassive: true, autoEvent: AutoSkillEventType.Hit },
        { id: Answer, isPassive: true },
      ],
      skilleffect: { [Strike]: [enemies], [Answer]: [{}] },
      buff: [1, 2].map((n) => ({
        id: BUFF + n,
        triggerFlag: n === 1 ? TriggerEventFlag.LAUNCH : TriggerEventFlag.BE_HIT,
        triggerChance: [10000],
      })),
      buffEffect: {
        [BUFF + 1]: [{ buffType: BuffEffectType.TRIGGER_SKILL, param1: Strike }],
        [BUFF + 2]: Array.from({ length: 4 }, () => ({ buffType: BuffEffectType.TRIGGER_SKILL, param1: Answer })),
      },
    });
    const hero = addFighter(field);
    give(hero, { buffID: BUFF + 1 });
    // Each monster has four effects that answer a blow, so one Strike sets off 4400 casts. A limit
    // on the casts that come of one blow would show in the sum.
    for (let i = 0; i < 1100; i++) give(addMonster(field), { buffID: BUFF + 2 });
    let answers = 0;
    // Set before the cast, as the answers come while castSkill is still running.
    field.notify!.onSkillCast = ({ skillID }) => void (answers += Number(skillID === Answer));
    hero.castSkill(Strike, true, false);
    // The hero's own skill sets his buff off once more.
    expect(answers).toBe(1100 * 4 * 2);
  });
});

test("a unit on a side of its own can still be hit", () => {
  const { field } = fight(moves);
  const [hero, monster] = [addFighter(field), addMonster(field)];
  monster.camp = 0;
  // One hit comes from the cast itself and one from onHit, so 20 health is lost.
  hero.castSkill(Answer, true, false)!.onHit(true, [monster]);
  expect(health(monster)).toBe(980);
});

test("a cast has an id that no other unit's has", () => {
  const { field } = fight(moves);
  // Each cast is the first of its unit, so a counter kept by each unit would give the same id
  // twice.
  const ids = [addFighter(field), addMonster(field)].map((unit) => unit.castSkill(Strike, true, false)!.castID);
  expect(new Set(ids).size).toBe(2);
});

test("a skill that answers a blow starts at the one whom its bearer was hitting", () => {
  const { field } = fight({
    ...moves,
    buff: [{ id: BUFF, triggerFlag: TriggerEventFlag.BE_HIT, triggerChance: [10000] }],
    buffEffect: { [BUFF]: [{ buffType: BuffEffectType.TRIGGER_SKILL, param1: Answer, param3: 2 }] },
  });
  const [hero, monster] = [addFighter(field), addMonster(field)];
  // This place is unlike the hero's, so the start of Answer shows whose place was taken.
  monster.setData(stubActor({ x: 70, y: 7 }));
  give(hero);
  const cast = hero.castSkill(Strike, false, false)!;
  // The blow lands while the hero is still busy with Strike, so Answer has to wait for his
  // backswing before it is the cast in progress.
  monster.castSkill(Strike, false, false);
  hero.onBackSwing(cast.castID);
  const { startX, startY } = hero.skill.getCastingSkill()!;
  expect([startX, startY]).toEqual([70, 7]);
});

test("a penalty of more than all the damage leaves none", () => {
  const { field } = fight({
    ...moves,
    skilleffect: {
      ...moves.skilleffect,
      [Strike]: [enemies, { ...enemies, type: SkillEffectType.DAMAGE_HEALTH_PCT, param1: 1, basePoint: [-15000] }],
    },
  });
  const [hero, monster] = [addFighter(field), addMonster(field)];
  // Below the full 1000, so that a negative sum would show as healing: 10 less 150 percent of the
  // health is far under zero, and the damage has to stop at zero.
  monster.power.set(PowerType.HEALTH, 500);
  hero.castSkill(Strike, true, false);
  expect(health(monster)).toBe(500);
});

test("a script that fails is reported once, and the fight goes on", () => {
  class Broken extends BuffScript {
    override needUpdate() {
      return true;
    }
    override onUpdate() {
      throw new Error("nobody there");
    }
  }
  class Stillborn extends SkillScript {
    override onInit() {
      throw new Error("no world");
    }
  }
  BuffScript.reg(1990011)(Broken);
  SkillScript.reg(990011)(Stillborn);
  const lines = warnings();
  const { field } = fight({
    skill: [{ id: 990011, autoEvent: AutoSkillEventType.Hit }],
    skilleffect: { 990011: [enemies] },
    buff: [{ id: 1990011 }],
    buffEffect: { 1990011: [{}] },
  });
  const [hero, monster] = [addFighter(field), addMonster(field)];
  give(hero, { buffID: 1990011 });
  // Two casts and the updates after them give one line for each script, and both hits still land:
  // 1000 - 2 x 10 is 980.
  for (let i = 0; i < 2; i++) hero.castSkill(990011, true, false);
  field.update(5000);
  expect([field.time, health(monster)]).toEqual([5000, 980]);
  // The casts come before the update, hence Stillborn is first.
  expect(lines).toEqual(["Stillborn fails in onInit Error: no world", "Broken fails in onUpdate Error: nobody there"]);
});

test("what the display draws changes nothing in a fight", () => {
  const run = (isShown: boolean) => {
    const { field, log } = fight({
      ...moves,
      skilleffect: {
        ...moves.skilleffect,
        [Strike]: [{ ...enemies, type: SkillEffectType.DAMAGE_ATTACK_PCT, basePoint: [10000] }],
      },
    });
    // Chances of 30 and 20 percent make the log depend on rolls; without them an additional draw
    // could go unnoticed.
    const stats = { ATK: 100, HEALTH_MAX: 100_000, CRIT_CHANCE_PCT: 3000, DODGE_CHANCE_PCT: 2000 };
    const [hero, monster] = [addFighter(field, { stats }), addMonster(field, { stats })];
    const { onSkillOrBuffHit } = log;
    log.onSkillOrBuffHit = (...args) => {
      // Draws once more from the common source at each hit that is shown. If crits and dodges came
      // from the same source, the later rolls would shift and the two logs would differ.
      if (isShown) random();
      onSkillOrBuffHit.apply(log, args);
    };
    // Both units strike in turn, 100 casts in all, which gives a shifted roll many chances to
    // show.
    for (let i = 0; i < 50; i++) for (const unit of [hero, monster]) unit.castSkill(Strike, true, false)!.finish();
    return log.take();
  };
  expect(run(true)).toEqual(run(false));
});
