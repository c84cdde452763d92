/*
 * Checks buff effects in running fights instead of calling their handlers directly. `bearer` fills
 * the tables, opens a fight and adds one fighter; `give` puts a buff on a unit, and the tests then
 * read the unit, the log or recorded calls. Many of them remove the buff again to see that the old
 * value comes back. Three buffs are at hand: the one usually under test, a second for overlaps,
 * and a tagged third that the fighter's skill gives. Percentages are in ten-thousandths, so 1000
 * means 10 %.
 */
import { afterEach, describe, expect, test } from "vitest";
import { E } from "../../../common/E.ts";
import { Evt } from "../../../common/names/Rezirevaro.ts";
import { BuffEffectType as Type } from "../../../config/BuffEffectType.ts";
import type { Row } from "../../../config/rows.ts";
import { SkillEffectType } from "../../../config/SkillEffectType.ts";
import { StatModType } from "../../../config/StatModType.ts";
import { StatType } from "../../../config/StatType.ts";
import { ActorKind } from "../../BattleActor.ts";
import { BuffModOp, NumberModType, SkillModOp } from "../../rows/NumberMod.ts";
import { AutoSkillEventType } from "../../skill/AutoSkillEventType.ts";
import { SkillDamage } from "../../skill/SkillDamage.ts";
import { SkillEffectTarget } from "../../skill/SkillEffectTarget.ts";
import { SkillTypeEm } from "../../skill/SkillTypeEm.ts";
import { stubActor } from "../../testing/FightLog.ts";
import type { Surroundings } from "../../testing/fight.ts";
import { fight } from "../../testing/fight.ts";
import type { Stats } from "../../testing/fighters.ts";
import { addFighter, addMonster } from "../../testing/fighters.ts";
import type { TestTables } from "../../testing/tables.ts";
import { resetTables } from "../../testing/tables.ts";
import { warnings } from "../../testing/warnings.ts";
import { MotionType } from "../../unit/MotionType.ts";
import { PowerType } from "../../unit/PowerType.ts";
import { StateType } from "../../unit/StateType.ts";
import type { Unit } from "../../unit/Unit.ts";
import { BuffParam } from "../BuffParam.ts";
import { TriggerEventFlag } from "../TriggerEventFlag.ts";

// Tables outlive a fight, so without this the rows of one test would still be there in the next.
afterEach(resetTables);

const SKILL = 1;
const [BUFF, OTHER, THIRD] = [1000001, 1000002, 1000003];

/** A unit that knows a skill with a tag, which gives a buff with a tag, and can be given buffs of these effects. */
function bearer(
  effects: Partial<Row<"buffEffect">>[],
  others: Partial<Row<"buffEffect">>[] = [],
  tables: TestTables = {},
  host: Surroundings = {},
  stats: Stats = {},
) {
  // The id of an effect row is its key times 10000 plus its index, so key 9 makes the row 90000
  // that a later test adds to a skill. `tables` replaces whole tables: a test with its own `skill`
  // table loses the tag and the cooldown set here.
  const { field, log } = fight(
    {
      skill: [{ id: SKILL, tags: ["fire"], cd: 1000 }],
      skilleffect: { [SKILL]: [{ type: SkillEffectType.APPLY_AURA, param1: THIRD }], 9: [{ type: 2 }] },
      buff: [{ id: BUFF, stackMax: 9 }, { id: OTHER }, { id: THIRD, tags: ["curse"], triggerChance: [100] }],
      buffEffect: { [BUFF]: effects, [OTHER]: others, [THIRD]: [{}] },
      ...tables,
    },
    host,
  );
  // With an attack of 100, percentages can be read straight off the result. `stats` is spread last
  // and may override it.
  const unit = addFighter(field, { knows: [SKILL], stats: { ATK: 100, ...stats } });
  return { field, log, unit };
}

/**
 * `order` is copied on last, so it can add a stack, a caster or a skill. The `!` only satisfies
 * the compiler: a test whose buff may be refused must not rely on the result.
 */
const give = (unit: Unit, buffID = BUFF, order: Partial<BuffParam> = {}) =>
  unit.buff.addBuff(Object.assign(BuffParam.create(), { buffID }, order))!;

describe("stats", () => {
  test.each([
    ["STAT_MOD_BASE_VALUE", 10, 130],
    ["STAT_MOD_BASE_PCT", 1000, 130],
    ["STAT_MOD_TOTAL_VALUE", 10, 130],
    ["STAT_MOD_TOTAL_PCT", 1000, 130],
  ] as const)("%s of %i in three stacks", (type, bp, attack) => {
    // All four rows end at 130: three stacks of 10 add 30, and three stacks of 1000 make 3000,
    // which is 30 % of 100.
    const { unit } = bearer([{ buffType: Type[type], param1: StatType.ATK, basePoint: [bp] }]);
    const buff = give(unit, BUFF, { stack: 3 });
    expect(unit.stat.get(StatType.ATK)).toBe(attack);
    buff.remove();
    expect(unit.stat.get(StatType.ATK)).toBe(100);
  });

  test("give back what they took, even if the buff has changed since", () => {
    const { unit } = bearer([{ buffType: Type.STAT_MOD_BASE_VALUE, param1: StatType.ATK, basePoint: [10] }]);
    // The caster is named because changes to a buff's numbers are kept with the unit that gives
    // it, here the bearer himself.
    const buff = give(unit, BUFF, { caster: unit });
    unit.skill.setMod(unit.skill.buffMod, BUFF, BuffModOp.Effect0, NumberModType.FLAT, 5, true);
    buff.setBasePointFactor(2);
    // The base of 10 plus the flat 5 makes 15, and the factor 2 makes 30 of it. The end has to
    // take off these 30, not the 10 of the start.
    expect(unit.stat.get(StatType.ATK)).toBe(130);
    buff.remove();
    expect(unit.stat.get(StatType.ATK)).toBe(100);
  });

  test("take the maximum of health along", () => {
    // -5000 halves the maximum of 1000. Current health must not stay above the new maximum, so it
    // drops to 500 too.
    const { unit } = bearer([{ buffType: Type.STAT_MOD_TOTAL_PCT, param1: StatType.HEALTH_MAX, basePoint: [-5000] }]);
    give(unit);
    expect([unit.power.get(PowerType.HEALTH), unit.power.max(PowerType.HEALTH)]).toEqual([500, 500]);
  });
});

describe("numbers of skills and buffs", () => {
  // On a cooldown of 1000, a flat 500 gives 1500 and a percentage of 500, which is 5 %, gives
  // 1050. No skill has the tag "ice", so the last row leaves 1000.
  test.each<[keyof typeof Type, Partial<Row<"buffEffect">>, number]>([
    ["SKILL_MOD_FLAT", { param1: SKILL, param2: SkillModOp.CD }, 1500],
    ["SKILL_MOD_PCT", { param1: SKILL, param2: SkillModOp.CD }, 1050],
    ["SKILL_TAG_MOD_FLAT", { param4: ["fire"], param2: SkillModOp.CD }, 1500],
    ["SKILL_TAG_MOD_PCT", { param4: ["ice"], param2: SkillModOp.CD }, 1000],
  ])("%s", (type, cells, cd) => {
    const { unit } = bearer([{ buffType: Type[type], basePoint: [500], ...cells }]);
    const value = () => unit.skill.calcModValue(unit.skill.skillMod, SKILL, SkillModOp.CD, 1000);
    const buff = give(unit);
    expect(value()).toBe(cd);
    buff.remove();
    expect(value()).toBe(1000);
  });

  // The running buff starts with a chance of 100. Flat 500 makes 600 and 5 % makes 105, but only
  // with `param3` set; without it the buff keeps its 100.
  test.each<[keyof typeof Type, Partial<Row<"buffEffect">>, number]>([
    ["BUFF_MOD_FLAT", { param1: THIRD, param3: 1 }, 600],
    ["BUFF_MOD_FLAT", { param1: THIRD }, 100],
    ["BUFF_TAG_MOD_PCT", { param4: ["curse"], param3: 1 }, 105],
  ])("%s reaches running buffs if it is to: %j", (type, cells, chance) => {
    const { unit } = bearer([{ buffType: Type[type], param2: BuffModOp.TriggerChance, basePoint: [500], ...cells }]);
    // Given before the change arrives, since the question is whether a buff that is already
    // running notices it.
    const cursed = give(unit, THIRD, { caster: unit });
    give(unit);
    // `Reflect.get` reads the field by name without the compiler checking access to it.
    expect(Reflect.get(cursed, "triggerChance")).toBe(chance);
  });
});

describe("effects of skills and buffs", () => {
  test("are switched off before they are switched on", () => {
    const cells = { param1: SKILL, param2: 0 };
    const { unit } = bearer(
      [{ buffType: Type.ENABLE_SKILL_EFFECT, ...cells }],
      [{ buffType: Type.DISABLE_SKILL_EFFECT, ...cells }],
    );
    // Asks about a copy of the row that is marked as disabled, so the effect is off unless a buff
    // enables it, and the row itself stays untouched.
    const isOff = () => unit.skill.isSkillEffectDisable({ ...unit.skill.getSkillEffects(SKILL)![0], disable: true });
    const states = [isOff()];
    const on = give(unit);
    states.push(isOff());
    const off = give(unit, OTHER);
    states.push(isOff());
    off.remove();
    states.push(isOff());
    on.remove();
    states.push(isOff());
    // Off by itself, on through the first buff, off again while both run because disabling wins,
    // on once the disabling buff is gone, and off at the end.
    expect(states).toEqual([true, false, true, false, true]);
  });

  test.each([
    ["ADD_SKILL_EFFECT", { param1: SKILL }],
    ["ADD_SKILL_TAG_EFFECT", { param4: ["fire"] }],
  ] as const)("%s lasts as long as one of its buffs", (type, cells) => {
    // `as const` makes the tags read-only, so they are copied into a plain array that fits the row
    // type.
    const effects = [
      { buffType: Type[type], param2: 90000, ...cells, param4: [...("param4" in cells ? cells.param4 : [])] },
    ];
    const { unit } = bearer(effects, effects);
    const [first, second] = [give(unit), give(unit, OTHER)];
    // Both buffs add the same row, yet it is listed once. The added row takes over the skill's id
    // and the next free index, 1.
    expect(unit.skill.getSkillEffects(SKILL)).toMatchObject([{ index: 0 }, { id: 90000, skillID: SKILL, index: 1 }]);
    first.remove();
    // The second buff still wants the row, so the end of the first must not take it away.
    expect(unit.skill.isSkillHasEffect(SKILL, 1)).toBe(true);
    second.remove();
    expect(unit.skill.isSkillHasEffect(SKILL, 1)).toBe(false);
    // The tables stay as they were.
    expect(addFighter(unit.bf).skill.getSkillEffects(SKILL)).toHaveLength(1);
  });

  test("ADD_BUFF_EFFECT changes the buffs that the bearer gives", () => {
    // `OTHER * 10000` is the id of the first effect row of the second buff, the stun. That buff
    // itself is never given to anyone.
    const { field, unit } = bearer(
      [{ buffType: Type.ADD_BUFF_TAG_EFFECT, param2: OTHER * 10000, param4: ["curse"] }],
      [{ buffType: Type.STUNNED }],
    );
    give(unit);
    const [victim, other] = [addMonster(field), addMonster(field)];
    give(victim, THIRD, { caster: unit });
    // This one gives himself the same buff but bears no change, so his copy comes without the
    // stun.
    give(other, THIRD, { caster: other });
    expect([victim, other].map(({ state }) => state.get(StateType.STUNNED))).toEqual([true, false]);
    // The caster dies before the buff leaves. The stun must still end with the buff and not stay
    // behind on the victim.
    unit.kill();
    victim.buff.removeAllBuff();
    expect(victim.state.get(StateType.STUNNED)).toBe(false);
  });

  test("IMMUNITY_SPECIFIC_SKILL", () => {
    // The row lists the ids as strings, while the check takes numbers, so the handler has to
    // convert them. Skill 5 is not listed and still gets through.
    const { unit } = bearer([{ buffType: Type.IMMUNITY_SPECIFIC_SKILL, param4: ["3", "4"] }]);
    const buff = give(unit);
    expect([3, 4, 5].map((id) => unit.skill.checkSkillIDInImmunitySkills(id))).toEqual([true, true, false]);
    buff.remove();
    expect(unit.skill.checkSkillIDInImmunitySkills(3)).toBe(false);
  });
});

describe("states", () => {
  const stun = [{ buffType: Type.STUNNED }];
  const isStunned = ({ state }: Unit) => state.get(StateType.STUNNED);

  test("last until the last cause is gone, and end casts", () => {
    const { unit } = bearer(stun, stun);
    // The cast begins before the stun, so that there is one for the stun to end.
    unit.castSkill(SKILL, false, false);
    const [first, second] = [give(unit), give(unit, OTHER)];
    expect([isStunned(unit), unit.skill.isCastingSkill()]).toEqual([true, false]);
    // Two buffs cause the same state. Taking one away must not clear it while the other still
    // runs.
    first.remove();
    expect(isStunned(unit)).toBe(true);
    second.remove();
    expect(isStunned(unit)).toBe(false);
  });

  test("that are negative don't come through super armour", () => {
    const { unit } = bearer(stun, [{ buffType: Type.SUPER_ARMOR }]);
    const armour = give(unit, OTHER);
    give(unit);
    expect(isStunned(unit)).toBe(false);
    armour.remove();
    // The stun was turned away when it came, not put off: it doesn't appear once the armour is
    // gone.
    expect(isStunned(unit)).toBe(false);
  });
});

describe("movement", () => {
  test("its next skill is spent after so many uses", () => {
    // The second buff only serves as a list of movements and skills, read through `param1`. It is
    // never given to the unit, which is why the skill is registered under the first buff.
    const { unit } = bearer(
      [{ buffType: Type.CHANGE_NEXT_ACTOIN_SKILL, param1: OTHER, param2: 2 }],
      [{ buffType: Type.SET_MOTION_SKILL, param1: MotionType.Dash, param2: 7 }],
    );
    const buff = give(unit);
    expect(unit.motion.getMotionSkills(MotionType.Dash)).toEqual([7]);
    // Skill 7 is held together with its 2 uses, both taken from different rows: the skill from the
    // second buff, the uses from the first.
    expect([...unit.getMotionSkill(MotionType.Dash)!]).toEqual([[7, 2]]);
    expect(unit.getBuffIDWhickEnableMotionSkill(7)).toBe(BUFF);
    buff.remove();
    expect(unit.motion.getMotionSkills(MotionType.Dash)).toEqual([]);
  });

  test("a row with a wrong sub type only makes a line in the log", () => {
    const lines = warnings();
    const { unit } = bearer([{ buffType: Type.MOTION_MOD, param2: 9 }]);
    give(unit).remove();
    // Two equal lines, because the handler runs once at the start and once at the end of the buff
    // and refuses the sub type both times.
    expect(lines).toEqual(Array(2).fill("buffEffect 10000010000: movements have no sub type 9"));
  });

  test("switches and size are up to the actor", () => {
    const calls: unknown[] = [];
    // Any movement other than `Dash` switches jumping, so `Run` ends up at `setCanJump`.
    const { unit } = bearer(
      [
        { buffType: Type.DASH_AND_JUMP_SWITCH, param1: MotionType.Dash },
        { buffType: Type.DASH_AND_JUMP_SWITCH, param1: MotionType.Run },
        { buffType: Type.CHANGE_BODY, param1: 2 },
      ],
      [],
    );
    // Without an actor these handlers do nothing, so one that records its calls is attached before
    // the buff is given.
    unit.setData(
      stubActor({
        setCanDash: (on) => void calls.push(["dash", on]),
        setCanJump: (on) => void calls.push(["jump", on]),
        changeBody: (scale) => void calls.push(["body", scale]),
      }),
    );
    give(unit).remove();
    expect(calls).toEqual([
      ["dash", true],
      ["jump", true],
      ["body", 2],
      ["dash", false],
      ["jump", false],
      // The size stays.
      ["body", 2],
    ]);
  });
});

test("projectiles count more while a buff says so", () => {
  const arrows = { autoEvent: AutoSkillEventType.Hit, projectile: 5 };
  // The skill's `projectile` matches `param1` of the effect. 15000 is a factor of 1.5, which turns
  // 100 damage into 150. The fixed `random` keeps chance out of the numbers.
  const { field, unit } = bearer(
    [{ buffType: Type.ADD_PROJECTILE_DAMAGE, param1: 5, basePoint: [15000] }],
    [],
    {
      skill: [{ id: SKILL, ...arrows }],
      skilleffect: {
        [SKILL]: [{ type: SkillEffectType.DAMAGE, target: SkillEffectTarget.ENEMY_ALL, basePoint: [100] }],
      },
    },
    { random: () => 0 },
  );
  const target = addMonster(field);
  const damage = () => {
    // Health is refilled before each cast, so that what is missing afterwards is the damage of
    // this cast alone.
    target.power.set(PowerType.HEALTH, 1000);
    unit.castSkill(SKILL, true, false);
    return 1000 - target.power.get(PowerType.HEALTH);
  };
  const buff = give(unit);
  expect(damage()).toBe(150);
  buff.remove();
  expect(damage()).toBe(100);
  // The end of the buff has to restore the neutral values: no projectile chosen and a factor of 1.
  expect([unit.isStrengthProjectile, unit.projectileId, unit.projectileCoe]).toEqual([false, -1, 1]);
});

describe("offers of skills", () => {
  // Counts button events and renewals in one list. The cases therefore tell how often something
  // happened, not which of the two it was.
  const offersOf = (type: number, skillType: SkillTypeEm, rage: number, isSteered: boolean) => {
    const events: unknown[] = [];
    const offer = (...args: unknown[]) => void events.push(args);
    E.on(Evt.SHOW_CTRL_BTN, undefined, offer);
    const { field, unit } = bearer(
      [{ buffType: Type.TRIGGER_SKILL_DOT }],
      [],
      { skill: [{ id: SKILL, skillType }] },
      {
        // `unit` is only assigned once `bearer` returns, so it must be read when the host is asked
        // and not while this object is built.
        handlerActor: () => (isSteered ? unit.data : undefined),
        checkOtherHeroTriggerSkill: () => void events.push("renew"),
      },
    );
    unit.setData(stubActor({ type }));
    unit.power.set(PowerType.RAGE, rage);
    give(addMonster(field), BUFF, { caster: unit, skillID: SKILL });
    // The listener has to go again, or it would go on hearing the events of later cases.
    E.off(Evt.SHOW_CTRL_BTN, undefined, offer);
    return events.length;
  };

  // Rage runs up to 100 and has to be full, so 99 is not enough. An ultimate skill and a robot
  // need neither rage nor steering. The last case gets no button; its 1 is the renewal.
  test.each([
    ["of the player's hero in rage", ActorKind.Hero, SkillTypeEm.NormalSkill, 100, true, 1],
    ["not before", ActorKind.Hero, SkillTypeEm.NormalSkill, 99, true, 0],
    ["of an ultimate skill", ActorKind.Hero, SkillTypeEm.UltimateSkill, 0, false, 1],
    ["of a robot", ActorKind.RobotHero, SkillTypeEm.NormalSkill, 0, false, 1],
    ["of another player, whose own are renewed", ActorKind.OtherHero, SkillTypeEm.NormalSkill, 0, false, 1],
  ])("%s", (_, type, skillType, rage, isSteered, count) => {
    expect(offersOf(type, skillType, rage, isSteered)).toBe(count);
  });
});

describe("periods", () => {
  // 5000 is half of the caster's attack of 100, hence 50. 100 is 1 % of a maximum health of 1000,
  // hence 10.
  test.each([
    ["PERIODIC_DAMAGE_ATK_PCT", 5000, "hurts 50"],
    ["PERIODIC_HEAL_ATK_PCT", 5000, "heals 50"],
    ["PERIODIC_HEAL_MAXHEALTH_PCT", 100, "heals 10"],
  ] as const)("%s", (type, bp, amount) => {
    const { field, log, unit } = bearer([{ buffType: Type[type], basePoint: [bp], period: 100 }]);
    const victim = addMonster(field);
    give(victim, BUFF, { caster: unit });
    field.tick();
    expect(log.take()).toContain(`100 #1 1000001 Normal ${amount} #2 (0)`);
    // The buff outlives its caster and keeps its period, but its source is then logged as #0 and
    // the amount drops to 1.
    unit.destroy();
    field.tick();
    expect(log.take()).toContain(`200 #0 1000001 Normal ${amount.replace(/\d+/, "1")} #2 (0)`);
  });

  // The limit is half of 1000 health. With `param2` 1 health must be above it, with 0 below it;
  // exactly 500 satisfies neither.
  test.each([
    [1, 501, true],
    [1, 500, false],
    [0, 500, false],
    [0, 499, true],
  ])("a skill that depends on health: above %i, at %i", (param2, health, isQueued) => {
    const { field, unit } = bearer([
      { buffType: Type.PERIODIC_TRIGGER_SKILL_BY_HPPERC, param1: SKILL, param2, param3: 0.5, period: 100 },
    ]);
    give(unit);
    unit.power.set(PowerType.HEALTH, health);
    field.tick();
    expect(unit.hasCastQueue).toBe(isQueued);
  });

  test("a kill is told to both sides", () => {
    const { field, unit } = bearer([{ buffType: Type.PERIODIC_DAMAGE_FIXED, basePoint: [9999], period: 100 }]);
    const victim = addMonster(field);
    give(victim, BUFF, { caster: unit });
    const events: string[] = [];
    for (const { id, buff } of [unit, victim]) {
      // No buff here waits for events, so both units are made to claim that one does, and the
      // handler is replaced by a recorder.
      buff.isListening = () => true;
      buff.handleTriggerEvent = ({ flag, damage }) => void events.push(`#${id} ${TriggerEventFlag[flag]} ${damage}`);
    }
    field.tick();
    // The order counts: the deadly damage is announced first and the kill last, with the causing
    // side told before the suffering one. All get the full 9999, not just the health that was
    // left.
    expect(events.filter((line) => !line.includes("HEALTH"))).toEqual([
      "#2 TAKE_DEADLY_DAMAGE 9999",
      "#1 PERIODIC_HIT 9999",
      "#2 PERIODIC_BE_HIT 9999",
      "#1 KILL 9999",
      "#2 BE_KILL 9999",
    ]);
  });
});

test("a skill can be triggered three times, then its buff goes", () => {
  // A chance of 10000 is certain, so each cast uses up one of the three triggers.
  const { field, unit } = bearer([{ buffType: Type.TRIGGER_SKILL, param1: SKILL, param2: 3 }], [], {
    buff: [{ id: BUFF, triggerFlag: TriggerEventFlag.CAST, triggerChance: [10000] }],
  });
  const buff = give(unit);
  const left = [1, 2, 3].map(() => {
    unit.skill.castMotionSkill(SKILL);
    return buff.isRemoved;
  });
  expect(left).toEqual([false, false, true]);
  expect(field.getAllUnits()).toHaveLength(1);
});

// The side is the sign of the attacker's distance. At 50 with facing 1 he stands in front, at -50
// behind, and at 0 on neither side, so nothing is blocked. A resistance of 4000 takes 40 % off 100
// and leaves 60.
test.each([
  ["front", 1, 50, 1, 60],
  ["front", 1, -50, 1, 100],
  ["front", 1, 0, 1, 100],
  ["back", 0, -50, 1, 60],
  ["back", 0, -50, -1, 100],
])("a block to the %s", (_, param1, x, facing, damage) => {
  const { field, log, unit } = bearer(
    [{ buffType: Type.CHANGE_DAMAGE_OR_HEAL_BY_FACING, param1 }],
    [],
    {},
    {},
    { BLOCK_DAMAGE_RESIST_PCT: 4000 },
  );
  unit.setData(stubActor({ facing: facing as 1 | -1 }));
  const attacker = addMonster(field);
  attacker.setData(stubActor({ x }));
  give(unit);
  // Empties the log, so that its first line afterwards is the hit.
  log.take();
  const order = { caster: attacker, target: unit, skillOrBuffID: SKILL, valueFixed: 100 };
  SkillDamage.deal(Object.assign(SkillDamage.info(), order));
  expect(log.take()[0]).toBe(`0 #2 1 ${damage === 100 ? "Normal" : "Def"} hurts ${damage} #1 (0)`);
});

test("a hero who hits cursed units harder keeps the strength that their revenge gives him", () => {
  const { field, unit: hero } = bearer(
    [{ buffType: Type.STAT_MOD_BASE_VALUE, param1: StatType.DEF, basePoint: [40] }],
    [],
    {
      skill: [{ id: SKILL, autoEvent: AutoSkillEventType.Hit }, { id: 2 }],
      skilleffect: {
        [SKILL]: [
          { type: SkillEffectType.DAMAGE_FIXED, target: SkillEffectTarget.ENEMY_ALL, basePoint: [1] },
          {
            type: SkillEffectType.MOD_ATTR_BY_DEBUFF,
            target: SkillEffectTarget.ENEMY_ALL,
            param1: StatType.DEF,
            param2: StatModType.BaseValue,
            param4: ["curse"],
            basePoint: [500],
          },
        ],
        2: [{ type: SkillEffectType.APPLY_AURA, param1: THIRD }],
      },
    },
  );
  const witch = addMonster(field, { knows: [2] });
  let given: ReturnType<typeof give> | undefined;
  // Plays the revenge: in the middle of his own hit the hero gets a buff of 40 defence. `??=`
  // gives it just once, however often this is called, and the value passes through unchanged.
  witch.buff.handleModDamageOrHeal = (value) => {
    given ??= give(hero);
    return value;
  };
  hero.castSkill(SKILL, false, false);
  // Whatever the skill itself does to his defence is over after the cast, and must not have taken
  // the 40 of the new buff along.
  expect(hero.stat.get(StatType.DEF)).toBe(40);
  given!.remove();
  expect(hero.stat.get(StatType.DEF)).toBe(0);
});
