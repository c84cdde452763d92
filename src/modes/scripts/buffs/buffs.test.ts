/*
 * Plays buff scripts in a small fight between a hero at 600 and a crab at 700. Each row of the
 * table names a buff, plays a short scene and returns what it has seen, which is compared as a
 * whole with the expected outcome. Since blows deal fixed amounts, any difference between the
 * amount and the health lost comes from the buffs at work. A fresh fight for each row keeps buffs
 * and health from carrying over.
 */
import { afterEach, beforeEach, expect, test, vi } from "vitest";
import { BuffParam } from "../../../battle/buff/BuffParam.ts";
import { PowerType } from "../../../battle/unit/PowerType.ts";
import { StateType } from "../../../battle/unit/StateType.ts";
import type { Unit } from "../../../battle/unit/Unit.ts";
import { BuffEffectType } from "../../../config/BuffEffectType.ts";
import { StatType } from "../../../config/StatType.ts";
import { hurt } from "../amounts.ts";
import { openFight } from "../testing/openFight.ts";
import { addIgnite, closeIgniteAndDealAllDamage, IgniteBuffID } from "./ignite.ts";
import "../index.ts";

const CRAB = 100;
const BLOW = 1;
const FANNED_BLOW = 103202;
/**
 * Every skill that a scene learns or names as the source of a blow needs a row here.
 */
const SKILLS = [BLOW, 66, 82, 102902, 103502, 103302, FANNED_BLOW];
const BUFFS = [65, 102502, 102902, 103402, 103502, 104302, IgniteBuffID, 1000014, 1000298, 1009999, 4000001];

let fight: ReturnType<typeof openFight>;
let hero: Unit;
let crab: Unit;

beforeEach(() => {
  // Each buff gets the same two effects: a dummy, and 10 points of defence that let a scene read a
  // changed stat.
  fight = openFight({
    skill: SKILLS.map((id) => ({ id })),
    skilleffect: Object.fromEntries(SKILLS.map((id) => [id, [{}]])),
    buff: BUFFS.map((id) => ({ id })),
    buffEffect: Object.fromEntries(
      BUFFS.map((id) => [
        id,
        [
          { buffType: BuffEffectType.DUMMY },
          { buffType: BuffEffectType.STAT_MOD_BASE_VALUE, param1: StatType.DEF, basePoint: [10] },
        ],
      ]),
    ),
    monster: [{ id: CRAB }],
  });
  hero = fight.hero(600);
  crab = fight.monster(CRAB, 700);
});
afterEach(() => fight.close());

/**
 * The unit counts as the caster of its own buff.
 */
const give = (unit: Unit, buffID: number) =>
  unit.buff.addBuff(Object.assign(BuffParam.create(), { buffID, caster: unit }));
const health = (unit: Unit) => unit.power.get(PowerType.HEALTH);

/** What a blow takes from the crab. */
function blow(amount: number, skill = BLOW): number {
  // Measures the real loss, which may differ from the amount: a blow of 5000 can return 999.
  const before = health(crab);
  hurt(hero, crab, skill, amount);
  return before - health(crab);
}

const isHidden = () => crab.state.get(StateType.CANT_BE_TARGET);

test.each<[what: string, play: () => unknown, outcome: unknown]>([
  [
    "190001 gives way to a fire that is as strong, not to a weaker one",
    () => {
      // Compares the buff objects themselves. After 1999 the first is still there; after an equal
      // 2000 a new one has taken its place.
      const [first, second, third] = [2000, 1999, 2000].map((damage) => {
        addIgnite(hero, crab, damage, 1000);
        return crab.buff.getOwnedBuffsWithID(IgniteBuffID)[0];
      });
      return [first === second, second === third];
    },
    [true, false],
  ],
  [
    "190001 is fiercer from whoever has learned it",
    () => {
      hero.skill.addSkill(103302, 1);
      addIgnite(hero, crab, 100, 3);
      // Read once the fire is lit, so the loss is only what closing it deals; no time runs in
      // between.
      const before = health(crab);
      closeIgniteAndDealAllDamage(hero, crab, BLOW);
      return before - health(crab);
    },
    750,
  ],
  [
    "190001 adds to blows",
    () => {
      give(hero, 103402);
      addIgnite(hero, crab, 1, 1000);
      // The same amount from two sources: 100 becomes 115, and 172 where the source is
      // FANNED_BLOW.
      return [blow(100), blow(100, FANNED_BLOW)];
    },
    [115, 172],
  ],
  [
    "104302 hits harder whoever burns",
    () => {
      give(hero, 104302);
      // Struck before the fire is lit, to compare with: 100 cold, 120 burning.
      const cold = blow(100);
      addIgnite(hero, crab, 1, 1000);
      return [cold, blow(100)];
    },
    [100, 120],
  ],
  [
    "103502 heals by hitting whoever burns, and the blow stays what it was",
    () => {
      give(hero, 103502);
      // Lowered to leave room for healing. The blow of 100 then brings it from 500 to 610.
      hero.power.set(PowerType.HEALTH, 500);
      addIgnite(hero, crab, 1, 1000);
      // Entries are worked out from left to right, so the blow falls before the hero's health is
      // read.
      return [blow(100), health(hero)];
    },
    [100, 610],
  ],
  [
    "102902 survives one deadly blow",
    () => {
      give(crab, 102902);
      // The blow of 5000 takes only 999, and the crab can't be targeted for the moment.
      const seen = [blow(5000), isHidden()];
      // After 2.1 seconds health is back at 451 and the crab can be targeted again, so the next
      // blow of 5000 can show that the rescue works once.
      fight.run(2.1);
      seen.push(health(crab), isHidden());
      hurt(hero, crab, BLOW, 5000);
      return [...seen, crab.isAlive];
    },
    [999, true, 451, false, false],
  ],
  [
    "102502 counts its enemies",
    () => {
      give(hero, 102502);
      // Changes to the number of crabs, starting from one: 1, then 3, then none, which gives 10,
      // 30 and 0 defence. A negative change adds nobody and kills them all.
      return [0, 2, -3].map((change) => {
        for (let i = 0; i < change; i++) fight.monster(CRAB, 800);
        if (change < 0) fight.fight.killAllMonster();
        fight.run(0.2);
        return hero.stat.get(StatType.DEF);
      });
    },
    [10, 30, 0],
  ],
  [
    "1000014 drops one thing a blow at most",
    () => {
      // The stub keeps anything from really dropping and counts the calls. The numbers returned
      // are totals so far, not drops per blow.
      const drop = vi.spyOn(fight.world.dropMgr, "fixedSkillItem").mockReturnValue();
      give(crab, 1000014);
      return [300, 1, 1].map((amount) => {
        blow(amount);
        return drop.mock.calls.length;
      });
    },
    [0, 1, 2],
  ],
  [
    "1009999 resists by what health is left, without piling up",
    () => {
      give(crab, 1009999);
      return [1000, 400, 300, 150].map((left) => {
        crab.power.set(PowerType.HEALTH, left);
        // Two blows at the same health: were the resistance to pile up, the second would raise it.
        // The step from 400 to 300 leaves it at 5000 too.
        blow(1);
        blow(1);
        return crab.stat.get(StatType.DAMAGE_RESIST_PCT);
      });
    },
    [0, 5000, 5000, 10000],
  ],
  [
    "4000001 stays, each time",
    () => {
      const before = hero.stat.get(StatType.ATK);
      for (let i = 0; i < 2; i++) give(hero, 4000001);
      // Both buffs are gone by now, yet the attack they gave, 100 each, has to remain.
      hero.buff.removeAllBuff();
      return hero.stat.get(StatType.ATK) - before;
    },
    200,
  ],
  ["65 casts every minute", () => castsWith(65, [59, 61, 121]), [0, 1, 2]],
  ["1000298 fires for a while", () => castsWith(1000298, [0, 5, 21, 30]), [1, 6, 24, 25]],
])("%s", (_what, play, outcome) => {
  expect(play()).toEqual(outcome);
});

/** How often a buff has had the crab cast something, after so many seconds each. */
function castsWith(buffID: number, moments: readonly number[]): number[] {
  // In place before the buff is given, so a cast made at once counts too.
  const casts = vi.spyOn(crab, "castSkill");
  give(crab, buffID);
  return moments.map((moment, i) => {
    // The moments count from the start while run takes a span, so 59, 61 and 121 run 59, 2 and 60
    // seconds. A first moment of 0 shows what giving the buff casts by itself.
    fight.run(moment - (moments[i - 1] ?? 0));
    return casts.mock.calls.length;
  });
}
