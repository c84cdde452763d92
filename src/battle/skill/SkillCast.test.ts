/*
 * Checks the life of a cast from the outside: when it is refused, what it costs, how it hits and
 * repeats, how hits set off other skills, and how a script steps in. Most tests build a small
 * fight from table rows, act through the units and compare the lines the log has gathered. A line
 * starts with the time in ms, then `#` and the id of the acting unit. `log.take()` hands out the
 * lines and empties the log, so a test sees what happened since the last take.
 */
import { afterEach, describe, expect, test } from "vitest";
import { BuffEffectType } from "../../config/BuffEffectType.ts";
import { SkillEffectType } from "../../config/SkillEffectType.ts";
import { BuffParam } from "../buff/BuffParam.ts";
import { TriggerEventFlag } from "../buff/TriggerEventFlag.ts";
import type { Surroundings } from "../testing/fight.ts";
import { fight } from "../testing/fight.ts";
import { addFighter, addMonster } from "../testing/fighters.ts";
import type { Cells } from "../testing/tables.ts";
import { resetTables } from "../testing/tables.ts";
import { warnings } from "../testing/warnings.ts";
import { PowerType } from "../unit/PowerType.ts";
import { StateType } from "../unit/StateType.ts";
import type { Unit } from "../unit/Unit.ts";
import { AutoSkillEventType } from "./AutoSkillEventType.ts";
import { SkillCast } from "./SkillCast.ts";
import { SkillCastResult } from "./SkillCastResult.ts";
import type { SkillCastTarget } from "./SkillCastTarget.ts";
import { SkillEffectTarget } from "./SkillEffectTarget.ts";
import { SkillHitOutcome } from "./SkillHitOutcome.ts";
import { SkillScript } from "./SkillScript.ts";
import { SkillTypeEm } from "./SkillTypeEm.ts";

afterEach(resetTables);

/** A hero against a monster, with one skill that hurts enemies by 100. */
function duel(cells: Partial<Cells<"skill">> = {}, stats = {}, host: Surroundings = {}) {
  const { field, log } = fight(
    {
      skill: [{ id: 1, ...cells }],
      skilleffect: {
        1: [{ type: SkillEffectType.DAMAGE_FIXED, target: SkillEffectTarget.ENEMY_ALL, basePoint: [100] }],
      },
    },
    host,
  );
  // The hero becomes unit 1 and the monster unit 2, which the expected lines rely on. `MANA_MAX`
  // makes room for the 100 mana set below.
  const hero = addFighter(field, { knows: [1], stats: { MANA_MAX: 100, ...stats } });
  const monster = addMonster(field);
  hero.power.set(PowerType.MANA, 100);
  // Drops the lines of the setup, so that tests can compare the whole log.
  log.take();
  return { field, log, hero, monster };
}

/**
 * The `!` holds because these casts are expected to succeed; a refused one would return undefined.
 */
const cast = (unit: Unit, triggered = false) => unit.castSkill(1, triggered, false)!;

describe("a cast is refused", () => {
  // Each row spoils one condition and leaves the others intact. The cooldown rows finish their
  // first cast, or the busy slot would answer with `CASTING` before the cooldown is seen. They
  // need no launch, since a cooldown starts with the cast. The price of 101 is one more than the
  // hero's 100 mana.
  test.each<[string, Partial<Cells<"skill">>, (hero: Unit) => void, SkillCastResult]>([
    ["while another runs", {}, (hero) => cast(hero), SkillCastResult.CASTING],
    [
      "without a body to show it",
      {},
      (hero) => hero.setData({ skeleton: undefined } as never),
      SkillCastResult.SPELL_INVALID,
    ],
    ["to the dead", {}, (hero) => hero.state.set(StateType.DEAD, true), SkillCastResult.CASTER_DEAD],
    ["to the stunned", {}, (hero) => hero.state.set(StateType.STUNNED, true), SkillCastResult.CASTER_STATE_LIMIT],
    ["while it cools down", { cd: 500 }, (hero) => cast(hero).finish(), SkillCastResult.COOLDOWN_LIMIT],
    [
      "while its kind cools down",
      { gcd: 500, gcdCategory: 1 },
      (hero) => cast(hero).finish(),
      SkillCastResult.COOLDOWN_LIMIT,
    ],
    ["without the mana", { costType: PowerType.MANA, costNum: 101 }, () => {}, SkillCastResult.COST_LIMIT],
    [
      "but not if it costs nothing",
      { costType: PowerType.MANA, costNum: 101 },
      (hero) => hero.state.set(StateType.NO_COST, true),
      SkillCastResult.OK,
    ],
  ])("%s", (_, cells, prepare, result) => {
    const { hero } = duel(cells);
    prepare(hero);
    expect(hero.skill.isSkillCanManualCast(1, false, false)).toBe(result);
  });

  test("in the air and in fast landings", () => {
    const { hero } = duel();
    expect(hero.skill.isSkillCanManualCast(1, true, false)).toBe(SkillCastResult.IN_THE_AIR);
    expect(hero.skill.isSkillCanManualCast(1, false, true)).toBe(SkillCastResult.FAST_LANDING);
    // There is no row for skill 2.
    expect(hero.skill.isSkillCanManualCast(2, false, false)).toBe(SkillCastResult.SPELL_INVALID);
  });
});

describe("cost and cooldown", () => {
  // With `Launch` the cast launches by itself, so `cast` alone is enough to pay the cost.
  const cells = { cd: 5000, costType: PowerType.MANA, costNum: 30, autoEvent: AutoSkillEventType.Launch };

  test("are paid at the launch and counted from the start", () => {
    // A reduction of 2500 divides the cooldown by 1.25: 5000 / 1.25 = 4000 ms.
    const { field, log, hero } = duel(cells, { SKILL_CD_REDUCE: 2500 });
    cast(hero);
    expect(log.take()).toEqual(["0 #1 1 is ready in 4000 ms", "0 #1 casts 1 as 1", "0 #1 MANA 70", "0 #1 launches 1"]);
    // `update` takes the time to arrive at, not a step: this goes to 3900, the next one 100 ms
    // further to 4000.
    field.update(3900);
    expect(hero.skill.isSkillCDReady(1)).toBe(false);
    field.update(4000);
    expect(hero.skill.isSkillCDReady(1)).toBe(true);
    expect(log.take()).toContain("4000 #1 1 is ready in 0 ms");
  });

  test("spare triggered casts", () => {
    const { log, hero } = duel(cells);
    cast(hero, true);
    expect(log.take()).toEqual(["0 #1 casts 1 as 1", "0 #1 launches 1"]);
  });

  test("spare masters the cost", () => {
    // A chance of 10000 is certain, so the roll spares the 30 mana each time.
    const { hero } = duel(cells, { MASTER_CHANCE_PCT: 10000 });
    cast(hero);
    expect(hero.power.get(PowerType.MANA)).toBe(100);
  });

  // After 1500 ms there are 1500 left, and taking off 2000 ends the cooldown at once. After 500 ms
  // there are 2500 left, so 500 remain; the log then shows the old cooldown ending and a new one
  // of 500 ms starting.
  test.each([
    [1500, ["1500 #1 1 is ready in 0 ms"]],
    [500, ["500 #1 1 is ready in 0 ms", "500 #1 1 is ready in 500 ms"]],
  ])("a cooldown of 3 s shortened by 2 s after %i ms", (ms, lines) => {
    const { field, log, hero } = duel({ cd: 3000 });
    cast(hero);
    field.update(ms);
    log.take();
    hero.skill.history.modSkillCooldown(1, -2000);
    expect(log.take()).toEqual(lines);
  });
});

describe("a refused launch", () => {
  test("leaves the cast running and costs nothing", () => {
    const { log, hero } = duel({ costType: PowerType.MANA, costNum: 30 });
    const running = cast(hero);
    // Silenced only now, because the state would have refused the cast itself. The launch tests
    // the caster again.
    hero.state.set(StateType.SILENCED, true);
    log.take();
    running.launch();
    expect(log.take()).toEqual(["0 #1 fails 1: CASTER_STATE_LIMIT"]);
    expect(hero.skill.getCastingSkill()).toBe(running);
    // The interruption is reported because the cast still holds the slot; `cancel` on a cast that
    // has lost it would log just the finish.
    hero.skill.cancelCast();
    expect(log.take()).toEqual(["0 #1 fails 1: INTERRUPTED", "0 #1 finishes 1"]);
  });
});

describe("repeated hits", () => {
  const cells = { autoEvent: AutoSkillEventType.Hit, hitPeriod: 1000 };
  // `parseInt` reads the time at the start of the line and stops at the space after it.
  const hits = (lines: string[]) =>
    lines.filter((line) => line.includes("hurts")).map((line) => Number.parseInt(line, 10));

  test("come each period until the cast ends", () => {
    const { field, log, hero } = duel(cells);
    const running = cast(hero);
    field.update(2500);
    running.finish();
    field.update(5000);
    // The first hit comes after one period, not at the start. Finishing at 2500 stops the timer
    // before the hit due at 3000.
    expect(hits(log.take())).toEqual([1000, 2000]);
  });

  test("end when another cast takes the caster's hands", () => {
    const { field, log, hero } = duel(cells);
    cast(hero);
    field.update(1500);
    // Triggered, because an ordinary cast would be refused while the first one runs. It takes the
    // slot at 1500, so the hit due at 2000 is missing and the new ones come at 2500 and 3500.
    cast(hero, true);
    field.update(4000);
    expect(hits(log.take())).toEqual([1000, 2500, 3500]);
  });

  test.each([
    ["falls", () => {}],
    ["waits for a revival", (hero: Unit) => hero.state.set(StateType.WAITING_RESURGENCE, true)],
  ])("end when the caster %s, also those of passive skills", (_, prepare) => {
    // A passive cast finishes before its timer is started, so `finish` does not end the hits. The
    // caster's death has to.
    const { field, log, hero } = duel({ ...cells, isPassive: true });
    prepare(hero);
    cast(hero);
    field.update(1000);
    expect(hits(log.take())).toEqual([1000]);
    hero.kill();
    field.update(5000);
    expect(hits(log.take())).toEqual([]);
  });
});

describe("a hit", () => {
  const hitting = { autoEvent: AutoSkillEventType.Hit };

  test("reaches the near ones first, and each unit once", () => {
    const { field, log, hero, monster } = duel(hitting);
    monster.setPosition(300, 0);
    addMonster(field).setPosition(-100, 0);
    addMonster(field).setPosition(100, 0);
    cast(hero);
    const order = log.take().flatMap((line) => /hurts 100 #(\d)/.exec(line)?.[1] ?? []);
    // Units 3 and 4 are both 100 away and keep the order in which they were added; unit 2 at 300
    // comes last.
    expect(order).toEqual(["3", "4", "2"]);
  });

  test("that is dodged only shows itself", () => {
    const { log, hero, monster } = duel(hitting);
    monster.stat.load({ 7: [10000] });
    cast(hero);
    expect(log.take()).toContain("0 #1 1 Dodge hurts 0 #2 (0)");
    // Health is counted in ten-thousandths here, so 10000 means unhurt.
    expect(monster.power.getPct(PowerType.HEALTH)).toBe(10000);
  });

  // A skill that isn't positive passes the invincible by without a line, while a positive one
  // reaches them and does 0 damage.
  test.each([
    [false, []],
    [true, ["0 #1 1 Normal hurts 0 #2 (0)"]],
  ])("on an invincible enemy by a skill that is positive: %s", (isPositive, lines) => {
    const { log, hero, monster } = duel({ ...hitting, isPositive });
    monster.state.set(StateType.INVINCIBLE, true);
    cast(hero);
    expect(log.take().filter((line) => line.includes("hurts"))).toEqual(lines);
  });

  test("passes those by who are immune to the skill", () => {
    const { log, hero, monster } = duel(hitting);
    monster.skill.addImmunitySkillId(1);
    cast(hero);
    // The hit is reported although it reached nobody: the signal belongs to the cast, not to its
    // targets.
    expect(log.take()).toEqual(["0 #1 casts 1 as 1", "0 #1 has hit with 1"]);
  });

  test("is hated, and gives heroes rage", () => {
    const { hero, monster } = duel({ ...hitting, hatredModValue: 50 }, { NATK_MANA_RECOVER: 7 });
    // Finished at once, so that the second cast finds the slot free. Two hits add up to 2 × 50
    // hatred and 2 × 7 rage.
    cast(hero).finish();
    cast(hero);
    expect([...monster.hatred.hatredMap]).toEqual([[hero.id, 100]]);
    expect(hero.power.get(PowerType.RAGE)).toBe(14);
  });

  test("of an ultimate skill gives no rage", () => {
    const { hero } = duel({ ...hitting, skillType: SkillTypeEm.UltimateSkill }, { NATK_MANA_RECOVER: 7 });
    cast(hero);
    expect(hero.power.get(PowerType.RAGE)).toBe(0);
  });
});

describe("hits that bring about others", () => {
  const HIT_BACK = 2;
  const THORNS = 1000001;
  const hitting = { autoEvent: AutoSkillEventType.Hit };
  const hurt = (amount: number) => ({
    type: SkillEffectType.DAMAGE_FIXED,
    target: SkillEffectTarget.ENEMY_ALL,
    basePoint: [amount],
  });

  test("go on with their own targets", () => {
    const { field, log } = fight({
      skill: [
        { id: 1, ...hitting },
        { id: HIT_BACK, isPassive: true, ...hitting },
      ],
      skilleffect: { 1: [hurt(100)], [HIT_BACK]: [hurt(7)] },
      buff: [{ id: THORNS, triggerFlag: TriggerEventFlag.BE_HIT, triggerChance: [10000] }],
      buffEffect: { [THORNS]: [{ buffType: BuffEffectType.TRIGGER_SKILL, param1: HIT_BACK }] },
    });
    const hero = addFighter(field);
    for (let i = 0; i < 3; i++) addMonster(field).buff.addBuff(Object.assign(BuffParam.create(), { buffID: THORNS }));
    hero.castSkill(1, false, false);
    // Each hit back runs inside the hero's hit, before its next target. The number in brackets
    // climbs 0, 1, 2 for the hero and starts at 0 for each answer, so a nested hit must not
    // disturb the list of the outer one.
    expect(log.take().flatMap((line) => /#\d \d Normal.*/.exec(line)?.[0] ?? [])).toEqual([
      "#1 1 Normal hurts 100 #2 (0)",
      "#2 2 Normal hurts 7 #1 (0)",
      "#1 1 Normal hurts 100 #3 (1)",
      "#3 2 Normal hurts 7 #1 (0)",
      "#1 1 Normal hurts 100 #4 (2)",
      "#4 2 Normal hurts 7 #1 (0)",
    ]);
  });

  test("can be remembered for a later skill, which seeks out those who were cursed", () => {
    const [FINISHER, HUNT, CURSE] = [3, 1000002, 1000003];
    // `FINISHER` has no automatic event. It hits by itself because its client row names no effects
    // to show, and a cast without a look strikes the units marked for it.
    const { field, log } = fight({
      skill: [{ id: 1, ...hitting }, { id: FINISHER }],
      skilleffect: { 1: [hurt(1)], [FINISHER]: [{ ...hurt(50), target: SkillEffectTarget.PRE_HIT_TARGETS }] },
      skillClient: [{ id: FINISHER }],
      buff: [
        { id: HUNT, triggerFlag: TriggerEventFlag.CAST, triggerSkillID: [1], triggerChance: [10000] },
        { id: CURSE, tags: ["curse"] },
      ],
      buffEffect: {
        [HUNT]: [{ buffType: BuffEffectType.TRIGGER_SKILL, param1: FINISHER, param4: ["curse"] }],
        [CURSE]: [{}],
      },
    });
    const hero = addFighter(field);
    const monsters = [addMonster(field), addMonster(field), addMonster(field)];
    hero.buff.addBuff(Object.assign(BuffParam.create(), { buffID: HUNT }));
    // The second monster is unit 3, the one the finisher is expected to find.
    monsters[1].buff.addBuff(Object.assign(BuffParam.create(), { buffID: CURSE }));
    const first = hero.castSkill(1, false, false)!;
    log.take();
    // The finisher waits for the backswing of the first cast; the lines of the first hit were
    // dropped above.
    hero.onBackSwing(first.castID);
    expect(log.take().filter((line) => line.includes("hurts"))).toEqual(["0 #1 3 Normal hurts 50 #3 (0)"]);
  });
});

describe("rows that a fight can't use", () => {
  test.each([
    ["no row", {}],
    ["no effects", { skill: [{ id: 5 }] }],
  ])("a skill with %s ends with one line in the log", (fault, tables) => {
    const lines = warnings();
    const { field } = fight(tables);
    const hero = addFighter(field, { knows: [5] });
    expect([1, 2].map(() => hero.castSkill(5, true, false))).toEqual([undefined, undefined]);
    // Two attempts leave one warning, so a broken row doesn't flood the log.
    expect(lines).toEqual([`skill 5 of unit 1 has ${fault} and is not cast`]);
  });

  test("a cast can't be made by hand", () => {
    const { hero } = duel();
    // `castSkill` returns undefined for a missing row, but the constructor throws.
    expect(() => new SkillCast(hero, 1, 99, 1, false)).toThrow("skill not found, 99");
  });
});

describe("a script", () => {
  const seen: string[] = [];

  @SkillScript.reg(990001)
  class Blessing extends SkillScript {
    /**
     * Each cast makes its own script, so this count starts at 0 again with the second strike.
     */
    private hits = 0;
    override onInit() {
      seen.push(`init ${this.cast.castID}`);
    }
    /**
     * Asked at the launch and not when the cast begins: without rage the first strike still gets
     * its cast, and then its launch fails.
     */
    override checkCast() {
      return this.cast.caster.power.get(PowerType.RAGE) > 0 ? SkillCastResult.OK : SkillCastResult.TARGET_LIMIT;
    }
    override calcHitOutcome() {
      return SkillHitOutcome.Crit;
    }
    override onHit({ target }: SkillCastTarget) {
      this.hits++;
      // True takes the target out of the skill's own effects. Unit 3 loses no health, yet
      // `afterHit` is still called for it.
      return target.id === 3;
    }
    override afterHit({ target }: SkillCastTarget) {
      seen.push(`hit ${this.hits}: ${target.id}`);
    }
  }

  test("has its say in each cast of its skill", () => {
    seen.length = 0;
    const { field, log } = fight({
      skill: [{ id: 990001 }],
      skilleffect: {
        990001: [{ type: SkillEffectType.DAMAGE_FIXED, target: SkillEffectTarget.ENEMY_ALL, basePoint: [10] }],
      },
    });
    const hero = addFighter(field);
    addMonster(field);
    addMonster(field);
    const strike = () => {
      const running = hero.castSkill(990001, false, false)!;
      log.take();
      running.launch();
      running.onHit(false);
      running.finish();
      return log.take().filter((line) => /fails|hurts/.test(line));
    };
    // The hit lands although the launch was refused, since `onHit` doesn't depend on it.
    expect(strike()).toEqual(["0 #1 fails 1: TARGET_LIMIT", "0 #1 990001 Crit hurts 10 #2 (0)"]);
    hero.power.set(PowerType.RAGE, 1);
    expect(strike()).toEqual(["0 #1 990001 Crit hurts 10 #2 (0)"]);
    expect(seen).toEqual(["init 1", "hit 1: 2", "hit 2: 3", "init 2", "hit 1: 2", "hit 2: 3"]);
  });

  test("can't share its skill with another", () => {
    // The decorator above has already claimed 990001, so registering it again throws, even with
    // the same class.
    expect(() => SkillScript.reg(990001)(Blessing)).toThrow("990001");
  });
});
