/*
 * Tests the skill effects by running them in small fights instead of calling the handlers
 * directly. duel sets up the tables, a hero and a monster; a test then casts the hero's skill 1
 * and looks at the log, at health and buffs, or at the calls that a stub actor wrote down. Config
 * tables and GG.Setting are shared by the whole module, so they are set up before a test and put
 * back after it. Times are in milliseconds and chances and shares in ten-thousandths.
 */
import { afterEach, beforeEach, describe, expect, test } from "vitest";
import { GG } from "../../../common/GameGlobal.ts";
import type { Row } from "../../../config/rows.ts";
import type { GameSetting } from "../../../config/Setting.ts";
import { SkillEffectType as Type } from "../../../config/SkillEffectType.ts";
import { StatType } from "../../../config/StatType.ts";
import { BuffConfig } from "../../rows/BuffConfig.ts";
import { NumberModType, SkillModOp } from "../../rows/NumberMod.ts";
import { SkillEffectConfig } from "../../rows/SkillEffectConfig.ts";
import { stubActor } from "../../testing/FightLog.ts";
import type { Surroundings } from "../../testing/fight.ts";
import { fight } from "../../testing/fight.ts";
import type { Stats } from "../../testing/fighters.ts";
import { addFighter, addMonster } from "../../testing/fighters.ts";
import type { TestTables } from "../../testing/tables.ts";
import { resetTables } from "../../testing/tables.ts";
import { PowerType } from "../../unit/PowerType.ts";
import { StateType } from "../../unit/StateType.ts";
import type { Unit } from "../../unit/Unit.ts";
import { AutoSkillEventType } from "../AutoSkillEventType.ts";
import { SkillEffect } from "../SkillEffect.ts";
import { SkillEffectTarget } from "../SkillEffectTarget.ts";

/**
 * Kept so that afterEach can put back the settings that were there before the tests.
 */
const { Setting } = GG;
beforeEach(() => {
  GG.Setting = { SUCK_MOVE_SPEED: 600 } as GameSetting;
});
afterEach(() => {
  resetTables();
  GG.Setting = Setting;
});

const BUFF = 1000001;

/** A hero who can hit a monster with one skill of these effects. */
function duel(effects: Partial<Row<"skilleffect">>[], host: Surroundings = {}, tables: TestTables = {}) {
  // Effects aim at enemies unless their row names a target. Entries of `tables` are spread last
  // and replace a whole table, so a `skilleffect` given there takes the place of the rows made
  // from `effects`.
  const { field, log } = fight(
    {
      skill: [{ id: 1, autoEvent: AutoSkillEventType.Hit }, { id: 2 }],
      skilleffect: { 1: effects.map((row) => ({ target: SkillEffectTarget.ENEMY_ALL, ...row })), 2: [{}] },
      buff: [{ id: BUFF, buffTime: 5000, isPositive: true, tags: ["curse"] }],
      buffEffect: { [BUFF]: [{}] },
      ...tables,
    },
    host,
  );
  const stats: Stats = { ATK: 100, HEALTH_MAX: 1000 };
  // The order matters: the hero becomes #1 and the monster #2, which the expected log lines and
  // unit ids rely on.
  const [hero, monster] = [addFighter(field, { knows: [1], stats }), addMonster(field, { stats })];
  const hit = () => {
    // Drops what was logged earlier, so that the result holds nothing but this cast.
    log.take();
    hero.castSkill(1, true, false)!.finish();
    return log.take();
  };
  return { field, log, hero, monster, hit };
}

const healthLost = (unit: Unit) => unit.power.max(PowerType.HEALTH) - unit.power.get(PowerType.HEALTH);

describe("base points", () => {
  // The entry at the index of the level counts. A level beyond the list, or an entry of 0, falls
  // back to the first entry, and an empty list gives 0.
  test.each([
    [[100, 200], 1, 200],
    [[100, 200], 5, 100],
    [[100, 0], 1, 100],
    [[], 1, 0],
  ])("%j at level %i is %i", (basePoint, level, bp) => {
    duel([{ basePoint }]);
    expect(SkillEffect.getEffectBasePoint(SkillEffectConfig.findByID(10000)!, level)).toBe(bp);
  });

  test("grow with the skill's modifiers, those of the first three effects only", () => {
    const { hero } = duel([{}, {}, {}, {}].map(() => ({ basePoint: [101] })));
    // Half as much again on 101 is 151.5, so the expected 151 also shows that fractions are cut
    // off. The effect between the two has no modifier and stays at 101.
    for (const op of [SkillModOp.Effect0, SkillModOp.Effect2]) {
      hero.skill.setMod(hero.skill.skillMod, 1, op, NumberModType.PCT, 5000, true);
    }
    const points = SkillEffectConfig.findBySkillID(1)!.map((row) => SkillEffect.getEffectBasePoint(row, 1, hero));
    expect(points).toEqual([151, 101, 151, 101]);
  });
});

describe("amounts", () => {
  test("of all effects add up before the formulas run once", () => {
    const { hit } = duel([
      { type: Type.DAMAGE_FIXED, basePoint: [100] },
      { type: Type.DAMAGE_FIXED, basePoint: [50] },
    ]);
    expect(hit()).toContain("0 #1 1 Normal hurts 150 #2 (0)");
  });

  // With 1000 maximum health, 1000 ten-thousandths cost 100 and 200 of them heal 20. Healing
  // counts as a negative loss.
  test.each([
    ["DAMAGE_MAXHEALTH_PCT", 1000, 100],
    ["HEAL_FIXED", 30, -30],
    ["HEAL_HEALTH_PCT", 200, -20],
  ] as const)("%s", (type, bp, lost) => {
    const { hit, monster } = duel([{ type: Type[type], basePoint: [bp] }], { random: () => 0 });
    // Starting at half health leaves room for a change in both directions.
    monster.power.set(PowerType.HEALTH, 500);
    hit();
    expect(healthLost(monster)).toBe(500 + lost);
  });

  // The limit is 3000, so 300 of 1000 health meets it from either side and 310 is too much for "at
  // or below". When met, 5000 adds half to the fixed 100. The last case meets the limit, but the
  // monster carries no buff with the tag.
  test.each([
    ["at or below 30 %", -1, 300, [], 150],
    ["but not above", -1, 310, [], 100],
    ["at or above 30 %", 0, 300, [], 150],
    ["for cursed targets", 0, 300, ["curse"], 100],
  ])("more damage %s", (_, param1, health, param4, lost) => {
    const { hit, monster } = duel([
      { type: Type.DAMAGE_FIXED, basePoint: [100] },
      { type: Type.DAMAGE_HEALTH_PCT, param1, param2: 3000, param4, basePoint: [5000] },
    ]);
    monster.power.set(PowerType.HEALTH, health);
    hit();
    expect(health - monster.power.get(PowerType.HEALTH)).toBe(lost);
  });
});

describe("buffs", () => {
  test.each([
    [10000, 1],
    [0, 0],
  ])("come with a chance of %i / 10000, once a cast", (chance, count) => {
    const { hero, monster } = duel([{ type: Type.APPLY_AURA, param1: BUFF, basePoint: [chance] }]);
    const cast = hero.castSkill(1, false, false)!;
    // The second hit would add the buff again if the cast did not remember that this unit already
    // has it.
    cast.onHit(false);
    cast.onHit(false);
    expect(monster.buff.getViewData()).toHaveLength(count);
    // The first buff on the monster has the id 1, which happens to equal the count; without a buff
    // there is no id at all.
    expect(monster.buff.getViewData()[0]?.id).toBe(count || undefined);
  });

  // By the time of the hit, 1500 of the 5000 ms are gone and 3500 remain. Adding 1000 gives 4500,
  // and taking 3500 leaves nothing, so the buff ends. The buff is positive, so DISPEL_NEG does not
  // touch it.
  test.each([
    ["MOD_BUFF_TIME", 1000, 4500],
    ["MOD_BUFF_TIME", -3500, undefined],
    ["MOD_BUFF_TIME_FULL", 0, 5000],
    ["DISPEL_POS", 0, undefined],
    ["DISPEL_NEG", 0, 3500],
  ] as const)("%s by %i ms leaves %s", (type, bp, remaining) => {
    const { field, hit, monster } = duel([{ type: Type[type], param1: BUFF, basePoint: [bp] }]);
    monster.buff.addBuff({ buffID: BUFF } as never);
    field.update(1500);
    hit();
    expect(monster.buff.getViewData()[0]?.remaining).toBe(remaining);
  });
});

test("the attack counts more against those whose own skills curse, for as long as they are hit", () => {
  const { field, hero, hit, monster } = duel(
    [
      { type: Type.DAMAGE_ATTACK_PCT, basePoint: [10000] },
      { type: Type.MOD_ATTR_BY_DEBUFF, param1: StatType.ATK, param2: 1, param4: ["curse"], basePoint: [900] },
    ],
    { random: () => 0 },
    {
      skill: [{ id: 1, autoEvent: AutoSkillEventType.Hit }, { id: 2 }],
      skilleffect: {
        1: [
          { type: Type.DAMAGE_ATTACK_PCT, target: SkillEffectTarget.ENEMY_ALL, basePoint: [10000] },
          {
            type: Type.MOD_ATTR_BY_DEBUFF,
            target: SkillEffectTarget.ENEMY_ALL,
            param1: StatType.ATK,
            param2: 1,
            param4: ["curse"],
            basePoint: [900],
          },
        ],
        2: [{ type: Type.APPLY_AURA, param1: BUFF }],
      },
    },
  );
  // Her skill 2 can give the buff tagged "curse", which is enough; nobody has to carry the buff.
  // The monster knows no such skill.
  const witch = addMonster(field, { knows: [2] });
  expect(BuffConfig.findTags(["curse"])).toBe(1);
  hit();
  // The monster takes the plain attack of 100, the witch 100 + 900. The extra attack comes from
  // the second effect and still counts for the damage of the first, since the formulas run after
  // all effects.
  expect([monster, witch].map(healthLost)).toEqual([100, 1000]);
  // The extra attack was kept with the target's record, so the hero's own stat is unchanged.
  expect(hero.stat.get(StatType.ATK)).toBe(100);
});

describe("knocking away", () => {
  // The ten-thousands of param1 give the direction: 2 stands for 1, 1 for -1 and 0 for 0. The rest
  // is the distance, so 20300 means 1 and 300.
  test.each([
    [20300, 1, 300],
    [20000, 1, 0],
    [10300, -1, 300],
    [9999, 0, 9999],
  ])("%i is towards %i by %i", (param1, facing, offset) => {
    const { hit } = duel([
      { type: Type.DAMAGE_FIXED, basePoint: [1] },
      { type: Type.KNOCK_FLY, param1, param2: 50, param3: 400 },
    ]);
    expect(hit()).toContain(`0 #1 1 Normal hurts 1 #2 (0), knocks ${facing} by ${offset}, 50 in 400 ms`);
  });

  test("fails on those who stand fast", () => {
    const { hit, monster } = duel([{ type: Type.DAMAGE_FIXED, basePoint: [1] }, { type: Type.KNOCK_FLY }]);
    monster.state.set(StateType.NO_KNOCK_FLY, true);
    expect(hit()).toContain("0 #1 1 Normal hurts 1 #2 (0)");
  });
});

test("an interruption ends the cast of the target", () => {
  const { hit, monster } = duel([{ type: Type.INTERRUPT_CAST }]);
  // The monster needs a running cast, or there would be nothing to interrupt. What this cast logs
  // at its start is dropped by hit.
  monster.castSkill(2, false, false);
  expect(hit()).toContain("0 #2 fails 1: INTERRUPTED");
});

// The cooldown starts at time 0 and ends at 3000. Moving it by -2000 gives 1000; outside instance
// battles the end stays put.
test.each([
  [true, [1000]],
  [false, [3000]],
])("cooldowns move in instance battles only: %s", (hasInstanceBattle, ends) => {
  const { hero } = duel([{ type: Type.MOD_SKILL_CD, param1: 7, basePoint: [-2000] }], {
    hasInstanceBattle: () => hasInstanceBattle,
  });
  hero.skill.history.startSkillCooldown(7, 3000);
  hero.castSkill(1, false, false)!.launch();
  // Reads the field by its name as a string, so renaming it breaks this test without a type error.
  const charges = Reflect.get(hero.skill.history, "charges") as Map<number, { data: number }[]>;
  expect(charges.get(7)?.map(({ data }) => data)).toEqual(ends);
});

describe("moves of the caster", () => {
  /** Writes down what the caster's actor is asked to do. */
  const moving = (effect: Partial<Row<"skilleffect">>, host: Surroundings = {}) => {
    const calls: string[] = [];
    const { hero, monster, field } = duel([effect], host);
    // Each stubbed method just records its name and arguments in one line. Nothing moves the
    // actor, so tests that need a position set it themselves.
    const writes = (name: string) => [name, (...args: unknown[]) => void calls.push([name, ...args].join(" "))];
    const asked = "dash faceToPosition setPositionForce suck toNoneState transform PlayHeroCellEffects".split(" ");
    hero.setData(stubActor(Object.fromEntries(asked.map(writes))));
    return { hero, monster, field, calls };
  };

  test("a slash goes a pixel beyond its point", () => {
    const { hero, calls } = moving({ type: Type.SLASH, param1: 300, param2: 40 });
    // Starting the cast is enough here, whereas the blinks below happen at launch.
    hero.castSkill(1, false, false);
    expect(calls).toEqual(["faceToPosition 300", "dash 1 301 40 600"]);
  });

  test("a change of shape", () => {
    const { hero, calls } = moving({ type: Type.TRANSFORM, param1: 3 });
    hero.castSkill(1, false, false);
    expect(calls).toEqual(["transform 3"]);
  });

  test("a blink to the point of a list, in height for those who fly", () => {
    // param4 lists points as pairs, here 100/200 and 300/400. A random number close to 1 picks the
    // last pair.
    const { hero, calls } = moving(
      { type: Type.FLASH, param2: 10, param4: ["100", "200", "300", "400"] },
      { random: () => 0.99 },
    );
    hero.castSkill(1, false, false)!.launch();
    expect(calls).toEqual(["setPositionForce 300 400"]);
  });

  test("a blink to the most hated", () => {
    const { hero, monster, calls } = moving({ type: Type.FLASH, param3: 2 });
    const cast = hero.castSkill(1, false, false)!;
    // With nobody hated, the first launch has no place to go and asks nothing of the actor.
    hero.hatred.clear();
    cast.launch();
    expect(calls).toEqual([]);
    monster.setData(stubActor({ x: 50, y: 0 }));
    hero.hatred.add(monster);
    cast.launch();
    expect(calls).toEqual(["setPositionForce 50 0", "PlayHeroCellEffects 0"]);
  });

  describe("a pull", () => {
    const pull = () => {
      const { field, hero, calls } = moving({ type: Type.SUCK, param1: 600, param4: ["through"] });
      hero.castSkill(1, false, false)!.finish();
      let now = 0;
      /** How many requests these frames bring. */
      const frames = (count: number) => {
        const before = calls.length;
        // The field takes the time reached, not the time passed, so `now` runs on from one call to
        // the next.
        for (let i = 0; i < count; i++) field.update((now += 100));
        return calls.length - before;
      };
      return { hero, calls, frames };
    };

    test("goes on until its actor is there", () => {
      const { hero, calls, frames } = pull();
      expect(frames(5)).toBe(5);
      // The first two requests came with the cast itself, before the frames were counted.
      expect(calls).toEqual(["toNoneState", "faceToPosition 600", ...Array(5).fill("suck 600 0 600 true")]);
      // At 570 the actor is 30 short of 600. That is close enough: one more request follows and
      // the pull ends.
      Object.assign(hero.data!, { x: 570 });
      expect(frames(5)).toBe(1);
    });

    test("lets go of whoever is stuck or falls, and pulls him to one place at a time", () => {
      // Each case gets a pull of its own, so one event cannot affect the next.
      const framesAfter = (event: (pulled: ReturnType<typeof pull>) => unknown) => {
        const pulled = pull();
        event(pulled);
        return pulled.frames(1000);
      };
      // The stub actor stays where it is, so the pull gives up by itself after 29 requests, long
      // before the 1000 frames are over.
      expect(framesAfter(() => {})).toBe(29);
      expect(framesAfter(({ hero }) => hero.kill())).toBe(0);
      // Two pulls side by side would make more requests than the 29 of a single one.
      expect(framesAfter(({ hero }) => hero.castSkill(1, true, false))).toBe(29);
    });
  });
});

describe("summons", () => {
  const summoning = (aliveTime: number, cap: number) => {
    const expired: unknown[] = [];
    const requests: unknown[] = [];
    // The type is written out because the callback refers to `battle` inside its own initializer.
    // It runs only once a summon is cast, when `battle` is already set.
    const battle: ReturnType<typeof duel> = duel(
      [{ type: Type.SUMMON, param1: 1, param2: -40, param3: cap, basePoint: [aliveTime] }],
      {
        summon: ({ summoner, ...request }) => {
          requests.push(request);
          const unit = addFighter(battle.field);
          // Records the id of each summoned unit that is told its time is up.
          unit.setData(stubActor({ markExpired: () => void expired.push(unit.id) }));
          return [unit];
        },
      },
    );
    const summon = (x?: number, y?: number) => {
      const cast = battle.hero.castSkill(1, true, false, 0, x, y)!;
      cast.launch();
      cast.finish();
    };
    return { ...battle, summon, expired, requests };
  };

  test("come to the place of the cast", () => {
    const { summon, requests } = summoning(0, 1);
    summon(7, 8);
    // A negative param2 asks for a group under the positive number, so -40 becomes the group 40.
    expect(requests).toEqual([{ kind: "group", id: 40, x: 7, y: 8, showAppearAction: false, attChange: [] }]);
  });

  test("leave a tick after their time, which nobody is credited with", () => {
    const { field, summon, expired } = summoning(1000, 5);
    // Summoned at 200 with 1000 ms to live, the unit is due at 1200. It is still there in that
    // update and gone in the one at 1300. Its id is 3, after the hero and the monster.
    field.update(200);
    summon();
    field.update(1200);
    expect(field.getUnit(3)).toBeDefined();
    field.update(1300);
    expect([field.getUnit(3), expired]).toEqual([undefined, [3]]);
  });

  test("leave also when the death of others has brought them", () => {
    const { field, log, summon, expired } = summoning(1000, 5);
    // Only the first expiry brings a new summon, otherwise the chain would not end. Unit 4 thus
    // appears while 3 is leaving, and the same update has to let both go.
    log.onUnitDead = () => expired.length === 1 && summon();
    summon();
    field.update(5000);
    expect(expired).toEqual([3, 4]);
  });

  test("make room for new ones, the oldest first", () => {
    const { field, summon, expired } = summoning(0, 2);
    // With room for two, the third summon pushes out 3 and the fourth pushes out 4. A time of 0
    // sets no limit, so 5 and 6 are still there after a minute, next to the hero and the monster.
    for (let i = 0; i < 4; i++) summon();
    field.update(60_000);
    expect(expired).toEqual([3, 4]);
    expect(field.getAllUnits()).toHaveLength(4);
  });
});
