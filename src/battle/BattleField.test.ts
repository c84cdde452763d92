/*
 * Checks the battle's clock, the filing of units by camp, who counts as an enemy and when a battle
 * is won, and follows one small fight through its log. `fight` takes table rows and changes to the
 * host, and gives back the field and its log. Units are then added, and time moves on by `update`
 * or `tick`. Table rows outlive a single fight, so they are reset after each test.
 */
import { afterEach, describe, expect, test } from "vitest";
import { SkillEffectType } from "../config/SkillEffectType.ts";
import { ActorKind } from "./BattleActor.ts";
import { BattleField } from "./BattleField.ts";
import { BattleNeutral, BattleResultType, UnitType } from "./battleTypes.ts";
import { AutoSkillEventType } from "./skill/AutoSkillEventType.ts";
import { SkillEffectTarget } from "./skill/SkillEffectTarget.ts";
import { SkillTypeEm } from "./skill/SkillTypeEm.ts";
import { stubActor } from "./testing/FightLog.ts";
import { fight, inertHost } from "./testing/fight.ts";
import { addFighter, addMonster, MONSTERS } from "./testing/fighters.ts";
import { resetTables } from "./testing/tables.ts";
import { PowerType } from "./unit/PowerType.ts";

afterEach(resetTables);

test("the smallest fight: three hits kill", () => {
  const { field, log } = fight({
    skill: [{ id: 1001, skillType: SkillTypeEm.NormalAtk, autoEvent: AutoSkillEventType.Hit }],
    skilleffect: {
      1001: [
        {
          type: SkillEffectType.DAMAGE_ATTACK_PCT,
          target: SkillEffectTarget.ENEMY_ALL,
          targetNumLimit: 1,
          basePoint: [10000],
        },
      ],
    },
  });
  // 1000 attack less 300 defence is 700, or at most 735 with the extra 5 %. Two hits take no more
  // than 1470 of the 2000 health, and three take at least 2100, so the third one kills whatever
  // the draws are.
  const hero = addFighter(field, { knows: [1001], stats: { ATK: 1000, HEALTH_MAX: 5000 } });
  addMonster(field, { stats: { ATK: 200, DEF: 300, HEALTH_MAX: 2000 } });
  const hit = () => {
    // Empties the log, so that the answer holds this hit alone.
    log.take();
    const cast = hero.castSkill(1001, false, false);
    // Refused while the first cast is still going on; `onBackSwing` ends that one. A refused cast
    // uses up no cast ID, which is why the third hit is cast 3.
    expect(hero.castSkill(1001, false, false)).toBeUndefined();
    hero.onBackSwing(cast!.castID);
    return log.take();
  };
  hit();
  hit();
  // The order counts too: the target dies and goes before the caster gets its rage and finishes.
  expect(hit()).toEqual([
    "0 #1 casts 1001 as 3",
    // Attack less defence, and up to 5 % on top.
    "0 #1 1001 Normal hurts 714 #2 (0)",
    "0 #2 HEALTH 0",
    "0 #2 dies by #1",
    "0 #2 goes",
    "0 #1 RAGE 0",
    "0 #1 has hit with 3",
    "0 #1 finishes 3",
  ]);
});

describe("clock", () => {
  test("runs whole ticks of 100 ms that are due", () => {
    const field = new BattleField(inertHost);
    // `update` takes the time since the fight began, not the length of a frame. The second 250
    // therefore runs nothing, and 300 runs one more tick.
    const times = [250, 250, 300].map((ms) => {
      field.update(ms);
      return field.time;
    });
    expect(times).toEqual([200, 200, 300]);
  });

  test("turns milliseconds into ticks by rounding up", () => {
    const field = new BattleField(inertHost);
    const runs: number[] = [];
    field.timerDelay(150, () => runs.push(field.time));
    field.timerRepeat(1000, () => runs.push(field.time));
    // One late call catches up on 25 ticks. Each callback still sees the time of its own tick: 150
    // ms became 2 ticks, hence 200.
    field.update(2500);
    expect(runs).toEqual([200, 1000, 2000]);
  });

  test("health grows every 500 seconds, but not that of the dead", () => {
    const { field } = fight();
    const stats = { HEALTH_PCT_REGAIN: 1000 };
    const [alive, dead] = [addFighter(field, { stats }), addFighter(field, { stats })];
    alive.power.set(PowerType.HEALTH, 500);
    dead.kill();
    // Tick 4999, the last one before health grows.
    field.update(499_900);
    expect(alive.power.get(PowerType.HEALTH)).toBe(500);
    field.update(500_000);
    expect(alive.power.get(PowerType.HEALTH)).toBe(600);
    expect(dead.power.get(PowerType.HEALTH)).toBe(0);
  });
});

describe("units", () => {
  test("have ids from 1 that are never used again", () => {
    const { field } = fight();
    addFighter(field).destroy();
    expect(addFighter(field).id).toBe(2);
    expect(field.getUnit(1)).toBeUndefined();
  });

  test("enemies come by ascending camps and are listed anew each tick", () => {
    const { field } = fight();
    const of = (camp: number) => addMonster(field, { camp }).id;
    // The ids are 1, 2 and 3. Camp 3 comes before camp 5, and within a camp the order is that of
    // joining, hence b, a, c.
    const [a, b, c] = [of(5), of(3), of(5)];
    addMonster(field, { neutral: BattleNeutral.Neutral });
    const enemies = () => field.getUNneutralTargetUnits(1).map(({ id }) => id);
    expect(enemies()).toEqual([b, a, c]);
    const d = of(3);
    // The list was made in this tick and is kept until the next, so `d` isn't in it yet.
    expect(enemies()).toEqual([b, a, c]);
    field.tick();
    expect(enemies()).toEqual([b, d, a, c]);
    // Camp 1 is missing, since no unit ever joined it, though it can ask for its enemies.
    expect(field.getTargetCamps(3)).toEqual([5]);
  });

  test("traps count as enemies only if they can be attacked, and have no size", () => {
    const { field } = fight({ trap: [{ id: 1, canBeAttacked: true }, { id: 2 }] });
    const [crate, spikes] = [1, 2].map((cid) => addMonster(field, { type: UnitType.Trap, cid }));
    // The spikes are filed under no camp, so a search for enemies can't find them, but they are
    // still among all units.
    expect(field.getUNneutralCampUnits(MONSTERS)).toEqual([crate]);
    expect(field.getAllUnits()).toEqual([crate, spikes]);
    expect([crate.width, crate.height]).toEqual([0, 0]);
    // The row is looked up before the unit is made, so a trap without one leaves nothing behind.
    expect(() => addMonster(field, { type: UnitType.Trap, cid: 3 })).toThrow("trap 3");
  });

  test("a unit that changes sides stays filed under the first one", () => {
    const { field } = fight();
    const unit = addMonster(field);
    unit.camp = 1;
    // On its way out the unit is looked for under its present camp, 1, so the monsters' list keeps
    // it. Readers of such lists have to ask `isDestroyed`.
    unit.destroy();
    expect(field.getUNneutralCampUnits(MONSTERS)).toEqual([unit]);
  });

  test("a battle is lost without a living hero, whatever the enemies do", () => {
    const { field } = fight();
    expect(field.checkWinGroup()).toBe(BattleResultType.Lose);
    // In the heroes' camp, but its actor is of another type, so it doesn't count as a hero.
    addFighter(field).setData(stubActor({ type: 5 }));
    expect(field.checkWinGroup()).toBe(BattleResultType.Lose);
    const hero = addFighter(field);
    expect(hero.data?.type).toBe(ActorKind.Hero);
    // One living hero is enough, even with no enemy on the field.
    expect(field.checkWinGroup()).toBe(BattleResultType.Win);
    // The dead hero stays in the camp's list, so it is `isDead` that decides.
    hero.kill();
    expect(field.checkWinGroup()).toBe(BattleResultType.Lose);
  });

  test("the main unit has the vocation of the player's main hero", () => {
    const { field } = fight({}, { mainHeroCid: () => 8 });
    expect(field.getMainUnit()).toBeUndefined();
    addFighter(field, { vocation: 3 });
    const main = addFighter(field, { vocation: 8 });
    expect(field.getMainUnit()).toBe(main);
  });
});
