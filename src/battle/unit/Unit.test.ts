/*
 * Plays short battles through the public methods of Unit and checks the unit's state or the lines
 * of the FightLog. Each test builds its own field with fight(), adds fighters and then drives
 * casts, time or deaths by hand. Unit ids count from 1 in each field, which is why the expected
 * lines can name #1 and #2. Casts move on only when a test calls onBackSwing or finish, except for
 * passive skills.
 */
import { afterEach, describe, expect, test } from "vitest";
import { StatType } from "../../config/StatType.ts";
import { AutoSkillEventType } from "../skill/AutoSkillEventType.ts";
import { SkillTypeEm } from "../skill/SkillTypeEm.ts";
import { stubActor } from "../testing/FightLog.ts";
import { fight } from "../testing/fight.ts";
import { addFighter, addMonster } from "../testing/fighters.ts";
import { resetTables } from "../testing/tables.ts";
import { warnings } from "../testing/warnings.ts";
import { PowerType } from "./PowerType.ts";
import { StateType } from "./StateType.ts";

// The tables belong to the module and not to a field, so without this the rows of one test would
// reach the next.
afterEach(resetTables);

/** Skills that wait for their caster's animation and do nothing. */
const idle = (...ids: number[]) => ({
  skill: ids.map((id) => ({ id, skillType: SkillTypeEm.NormalAtk })),
  skilleffect: Object.fromEntries(ids.map((id) => [id, [{}]])),
});

test("a new unit is healthy and has neither mana nor rage", () => {
  const { field } = fight();
  const unit = addFighter(field, { stats: { ATK: 10, DEF: 10, HEALTH_MAX: 100, MANA_MAX: 30, MANA_RECOVER: 20 } });
  expect(unit.getViewData().propertys).toEqual([100, 100, 0, 30, 0, 100]);
  expect(unit.getFightScore()).toBe(135);
  field.update(1000);
  expect(unit.power.get(PowerType.MANA)).toBe(20);
  // Recovery at 20 would pass 30 by now, and the power stops at its maximum.
  field.update(2000);
  expect(unit.power.get(PowerType.MANA)).toBe(30);
});

describe("normal attacks", () => {
  const combo = () => {
    const { field } = fight(idle(1, 2, 3));
    const natkSkillDatas = [1, 2, 3].map((id) => ({ id, level: 1, interval: 500 }));
    const unit = addFighter(field, { skills: { natkSkillDatas } });
    const attack = () => {
      const id = unit.getNAtkSkillID();
      // The backswing lets go of the cast, so that the next attack can begin.
      unit.onBackSwing(unit.castSkill(id, false, false)!.castID);
      return id;
    };
    return { field, unit, attack };
  };

  test("follow one another in a ring", () => {
    const { attack } = combo();
    expect([attack(), attack(), attack(), attack()]).toEqual([1, 2, 3, 1]);
  });

  // The step was cast at 0 with an interval of 500, so the combo holds until 500 + NAtkWaitTime.
  // The two cases put that limit at 800 or later but before 900; past it the index falls back to
  // 0.
  test.each([
    [800, 2],
    [900, 1],
  ])("after %i ms the next one is number %i", (ms, id) => {
    const { field, unit, attack } = combo();
    attack();
    field.update(ms);
    expect(unit.getNAtkSkillID()).toBe(id);
  });

  test("go on with one that is learnt in the fight", () => {
    const { unit, attack } = combo();
    const [first] = unit.unitInitData.skills.natkSkillDatas!;
    // NAtkCombo reads the list from the init data each time, so a replaced one counts at once.
    // initSkills is what brings skill 4 into the skill map with its level 2.
    unit.unitInitData.skills = { natkSkillDatas: [first, { id: 4, level: 2, interval: 500 }] };
    unit.initSkills();
    attack();
    expect([unit.getNAtkSkillID(), unit.skill.getSkillMap().get(4)]).toEqual([4, 2]);
  });

  // With an empty list the combo has no next step, which comes out as -1.
  test("are none for a unit without them", () => {
    expect(addFighter(fight().field).getNAtkSkillID()).toBe(-1);
  });
});

describe("queued skills", () => {
  test("wait for a backswing each, behind the skill that is linked to the last one", () => {
    const tables = idle(1, 2, 3, 4);
    const { field } = fight({ ...tables, skill: [{ ...tables.skill[0], linkSkill: 4 }, ...tables.skill.slice(1)] });
    const unit = addFighter(field);
    unit.queueSkill(2, true);
    unit.queueSkill(3, true);
    // Queuing alone starts nothing; the entries need a backswing to set them off.
    expect(unit.skill.isCastingSkill()).toBe(false);
    const order: number[] = [];
    unit.castSkill(1, false, false);
    // Each backswing ends one cast and starts the next, so the loop runs until both the linked
    // skill and the queue are used up.
    for (let cast = unit.skill.getCastingSkill(); cast; cast = unit.skill.getCastingSkill()) {
      order.push(cast.skillID);
      unit.onBackSwing(cast.castID);
    }
    expect(order).toEqual([1, 4, 2, 3]);
    expect(unit.hasCastQueue).toBe(false);
  });

  test("start at once when they are passive", () => {
    const { field, log } = fight({ skill: [{ id: 1, isPassive: true }], skilleffect: { 1: [{}] } });
    const unit = addFighter(field);
    // Drops the lines of the unit's arrival, so that just those of the skill are compared.
    log.take();
    unit.queueSkill(1, true);
    expect(log.take()).toEqual(["0 #1 casts 1 as 1", "0 #1 launches 1", "0 #1 finishes 1"]);
  });

  test("without a row end with a line in the log", () => {
    // Has to come before the skill is queued, as only later messages are caught.
    const lines = warnings();
    const { field } = fight();
    addFighter(field).queueSkill(77, true);
    expect(lines).toEqual(["skill 77 of unit 1 has no row and is not cast"]);
  });
});

describe("death", () => {
  test("takes a unit out of the battle, once", () => {
    const { field, log } = fight();
    const [hero, monster] = [addFighter(field), addMonster(field)];
    log.take();
    monster.kill(hero);
    // The second death must add nothing to the log.
    monster.onDead(hero);
    expect(log.take()).toEqual(["0 #2 HEALTH 0", "0 #2 dies by #1", "0 #2 goes"]);
    expect([monster.isDead(), monster.isDestroyed(), field.getUnit(2)]).toEqual([true, true, undefined]);
  });

  test("leaves a unit that keeps its body", () => {
    const { field } = fight();
    const unit = addFighter(field);
    unit.state.set(StateType.NO_DEAD, true);
    unit.kill();
    expect([unit.isDead(), unit.isDestroyed(), field.getUnit(1)]).toEqual([true, false, unit]);
  });

  test("waits for a revival, with cast and all", () => {
    const calls: unknown[] = [];
    const { field, log } = fight(idle(1));
    const hero = addFighter(field);
    hero.setData(
      stubActor({
        setLiveAndBrainState: (on) => void calls.push(on),
        resurgence: () => void calls.push("back"),
      }),
    );
    // Has to be on before the unit dies: it then reports neither "dies" nor "goes", and its cast
    // goes on.
    hero.state.set(StateType.WAITING_RESURGENCE, true);
    hero.castSkill(1, false, false);
    log.take();
    hero.kill();
    expect(log.take()).toEqual(["0 #1 HEALTH 0"]);
    expect(hero.skill.isCastingSkill()).toBe(true);
    hero.resurgenceUnit();
    expect(hero.isDead()).toBe(false);
    expect(hero.power.getPct(PowerType.HEALTH)).toBe(10000);
    // The actor hears false at the death and is called back only by resurgenceUnit.
    expect(calls).toEqual([false, "back"]);
  });

  test("ends the timers of the unit", () => {
    const { field } = fight();
    // Read before the units come, so a single timer left by one of the ten would raise the later
    // count.
    const { count } = field.timer;
    for (let i = 0; i < 10; i++) addMonster(field).kill();
    expect(field.timer.count).toBe(count);
  });
});

test("monsters are faster while they have a target", () => {
  const { field } = fight({ monster: [{ id: 9, moveSpeedBasePct: 5000 }] });
  const monster = addMonster(field, { stats: { MOVE_SPEED: 100 } });
  // The bonus is found by the actor's typeID, which has to match the id of the monster row.
  monster.setData(stubActor({ typeID: 9 }));
  const hero = addFighter(field);
  const speedTowards = (target?: typeof hero) => {
    monster.setTarget(target);
    return monster.stat.get(StatType.MOVE_SPEED);
  };
  // 100 * (10000 + 5000) / 10000 makes 150. Setting the same target again must not add the bonus
  // twice, nor losing it twice take it off twice.
  expect([speedTowards(hero), speedTowards(hero), speedTowards(), speedTowards()]).toEqual([150, 150, 100, 100]);
  speedTowards(hero);
  hero.kill();
  expect(monster.target).toBeUndefined();
  // A dead hero brings no bonus, even when set as the target again.
  expect(speedTowards(hero)).toBe(100);
});

// The values are: part open, actor visible, row invincible, and whether CANT_BE_TARGET is
// expected. A closed part hides a unit unless its row is invincible; an unseen actor is hidden
// even in an open part.
test.each([
  ["in a closed part of the map", false, true, false, true],
  ["when its part opens", true, true, false, false],
  ["that can't be seen", true, false, false, true],
  ["that is invincible", false, true, true, false],
])("nobody aims at a unit %s", (_, on, visible, invincible, isHidden) => {
  const { field } = fight({ monster: [{ id: 9, invincible }] });
  const monster = addMonster(field);
  monster.setData(stubActor({ typeID: 9, visible }));
  monster.setFixRectAffectUnitSightAndCollision(on);
  expect([monster.isOpenCollide, monster.state.get(StateType.CANT_BE_TARGET)]).toEqual([on, isHidden]);
});

test("a cast may hold its caster in place", () => {
  const { field } = fight({
    skill: [{ id: 1 }, { id: 2, canMove: true, autoEvent: AutoSkillEventType.None }],
    skilleffect: { 1: [{}], 2: [{}] },
  });
  const unit = addFighter(field);
  const canMoveWith = (id: number) => {
    const cast = unit.castSkill(id, false, false)!;
    // Read while the cast still runs, since finishing it lets the caster move again. The later
    // cast of skill 2 would read false if skill 1 had left its hold behind.
    const { canMove } = unit;
    cast.finish();
    return canMove;
  };
  expect([unit.canMove, canMoveWith(1), canMoveWith(2)]).toEqual([true, false, true]);
});
