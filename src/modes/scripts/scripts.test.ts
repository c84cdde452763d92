/*
 * Runs scripted buffs and traps in small simulated fights and checks what they leave behind:
 * units, health, positions. A test opens a fight with just the table rows it needs, gives a buff
 * or changes health, lets the fight run for some seconds and then compares. The import of the
 * index registers the scripts, without which the buffs given here would have no rules. The fight
 * variable is shared, so a test has to assign it before using the helpers that read it.
 */
import { afterEach, beforeEach, describe, expect, test } from "vitest";
import { SkillEffectTarget } from "../../battle/skill/SkillEffectTarget.ts";
import { PowerType } from "../../battle/unit/PowerType.ts";
import type { Unit } from "../../battle/unit/Unit.ts";
import { Unit as Names } from "../../common/names/Unit.ts";
import { BuffEffectType } from "../../config/BuffEffectType.ts";
import { SkillEffectType } from "../../config/SkillEffectType.ts";
import type { Actor } from "../../world/actor/Actor.ts";
import { Errand } from "./Errand.ts";
import { giveBuff } from "./giveBuff.ts";
import { FLOOR, openFight } from "./testing/openFight.ts";
import { TrapScript } from "./traps/TrapScript.ts";
import "./index.ts";

const CRAB = 100;
const HELPER = 20012;

let fight: ReturnType<typeof openFight>;
afterEach(() => fight.close());

const group = (id: number, typeids: number[]) => ({ id, typeids, type: Names.Type.MONSTER, camp: 666, neutral: 0 });
/**
 * Counts the whole camp, so a lone crab already makes 1.
 */
const monsters = () => fight.fight.bf.getUNneutralCampUnits(666).length;

test("what a script waits for and hears ends with its fight", () => {
  const heard: string[] = [];
  // Registered under an id for this test, so that the trap placed below runs this class.
  @TrapScript.reg(503)
  class Patient extends TrapScript {
    override onInit() {
      new Errand(this, () => heard.push("put back"))
        .after(100, () => heard.push("waited"))
        .everyTicks(100, () => heard.push("tick"));
    }
  }
  fight = openFight({ trap: [{ id: 503 }] });
  fight.trap(503, 600);
  fight.world.destroy();
  fight.run(1);
  // Only the class name is left: neither the two waits nor the callback given to the errand's
  // constructor may push anything once the world is destroyed.
  expect([Patient.name, ...heard]).toEqual(["Patient"]);
});

test("helpers come once for each share of health that is lost", () => {
  fight = openFight({
    monster: [{ id: CRAB }, { id: HELPER }],
    buff: [{ id: 1000305 }],
    buffEffect: { 1000305: [{ buffType: BuffEffectType.DUMMY, param4: ["0.7", "0.4", "0.1"] }] },
  });
  fight.spawnPoint(1, 900);
  const crab = fight.monster(CRAB, 600);
  giveBuff(crab, 1000305);
  // With steps at 70, 40 and 10 percent, 710 of 1000 is 71 and calls nobody. 350 is below two
  // steps, which are taken one after the other by separate runs of the watch, so the count goes
  // from 1 to 3. 300 is still above 10, and 90 rounds to 9 and brings the last helper.
  const counts = [1000, 710, 350, 300, 90].map((health) => {
    crab.power.set(PowerType.HEALTH, health);
    fight.run(0.5);
    return monsters();
  });
  expect(counts).toEqual([1, 1, 3, 3, 4]);
});

describe("a boss with six arms", () => {
  const GUARD = 1000296;
  const ids = [2101, 2102, 2103, 2104, 2105, 2106];
  let boss: Unit;
  let arms: Unit[];
  const living = () => arms.filter((arm) => !arm.isDead()).length;
  const isGuarded = () => boss.buff.getOwnedBuffsWithID(GUARD).length > 0;

  beforeEach(() => {
    const buffs = [1000297, GUARD, 1000305];
    fight = openFight(
      {
        monster: [{ id: CRAB }, ...ids.map((id) => ({ id, offsetX: 0, offsetY: 0 }))],
        buff: buffs.map((id) => ({ id })),
        buffEffect: Object.fromEntries(buffs.map((id) => [id, [{ buffType: BuffEffectType.DUMMY, param4: [] }]])),
      },
      { seedGroup: [group(CRAB, [CRAB]), group(20009, ids)] },
    );
    boss = fight.monster(CRAB, 600);
    giveBuff(boss, 1000297);
    fight.run(0.5);
    // Taken once, so the arms counted after they have grown again must be these same units, alive
    // once more.
    arms = fight.fight.bf.getUNneutralCampUnits(666).filter((unit) => unit !== boss);
  });

  test("can be hurt once all are gone, until they grow again", () => {
    expect([living(), isGuarded()]).toEqual([6, true]);
    for (const arm of arms.slice(1)) arm.kill();
    expect([living(), isGuarded()]).toEqual([1, true]);
    // The guard hangs on the last arm: one that lives is enough to keep it.
    arms[0].kill();
    expect([living(), isGuarded()]).toEqual([0, false]);
    fight.run(30.5);
    // The arms are back before the guard is, which leaves a short time in which the boss is open
    // although all six live.
    expect([living(), isGuarded()]).toEqual([6, false]);
    fight.run(1);
    expect([living(), isGuarded()]).toEqual([6, true]);
  });

  test("isn't guarded by others whom he has called", () => {
    const point = fight.spawnPoint(1, 900);
    // As many strangers as there are arms, so a script that merely counted six deaths would drop
    // the guard here.
    const others = ids.map(() => fight.fight.spawnSingleMonster(point, CRAB, boss.data as Actor));
    for (const other of others) other.kill();
    expect([living(), isGuarded()]).toEqual([6, true]);
    for (const arm of arms) arm.kill();
    for (const other of fight.fight.spawnMonsters(point, CRAB, { summoner: boss.data as Actor })) other.kill();
    boss.kill();
    // Longer than the 31.5 seconds after which arms and guard were both back in the test above, so
    // a dead boss's arms had time to return.
    fight.run(32);
    expect(living()).toBe(0);
  });
});

test("a second self rises a little inwards of where its first has died, once", () => {
  const SECOND = 14060402;
  fight = openFight({
    monster: [{ id: CRAB }, { id: SECOND }],
    buff: [{ id: 1002003 }],
    buffEffect: { 1002003: [{ buffType: BuffEffectType.DUMMY }] },
  });
  const crab = fight.monster(CRAB, 50);
  // Given twice, yet the list below must hold one riser only.
  for (let i = 0; i < 2; i++) giveBuff(crab, 1002003);
  crab.kill();
  fight.run(1.3);
  const risen = fight.fight.bf.getUNneutralCampUnits(666).filter((unit) => unit.data!.typeID === SECOND);
  expect(risen.map(({ x }) => x)).toEqual([410]);
});

test("a hero who falls on monsters stomps each once, and is thrown up again", () => {
  const STOMP = 666667;
  fight = openFight({
    monster: [{ id: CRAB }],
    buff: [{ id: 1000307 }],
    buffEffect: { 1000307: [{ buffType: BuffEffectType.DUMMY }] },
    skill: [{ id: STOMP }],
    skilleffect: {
      [STOMP]: [{ type: SkillEffectType.DAMAGE_FIXED, target: SkillEffectTarget.ENEMY_ALL, basePoint: [10] }],
    },
  });
  // Both stand within 20 of the hero's x, so that one fall meets the two together.
  const crabs = [580, 620].map((x) => fight.monster(CRAB, x));
  const hero = fight.hero(600, 60);
  giveBuff(hero, 1000307);
  fight.run(0.5);
  // One stomp takes 10 from 1000, and a second on the same fall would leave 980.
  expect(crabs.map(({ power }) => power.get(PowerType.HEALTH))).toEqual([990, 990]);
  expect(hero.y).toBeLessThan(FLOOR);
});

test("the hour strikes under each living hero, and the hands run along the ground to both sides", () => {
  const [HOUR, HANDS, SPIKES] = [1051250, 1051830, 504];
  const steps = [{ buffType: BuffEffectType.DUMMY, param4: ["0.5"] }];
  fight = openFight({
    monster: [{ id: CRAB }],
    trap: [{ id: SPIKES }],
    buff: [{ id: HOUR }, { id: HANDS }],
    buffEffect: { [HOUR]: steps, [HANDS]: steps },
  });
  const spikes = () => fight.world.actors.filter(({ typeID }) => typeID === SPIKES).map(({ x }) => x);
  const weaken = (buffID: number) => {
    const crab = fight.monster(CRAB, 1200);
    giveBuff(crab, buffID);
    // 400 of 1000 is 40 percent, below the single step at 50.
    crab.power.set(PowerType.HEALTH, 400);
    return crab;
  };
  const [, fallen] = [fight.hero(300), fight.hero(600)];
  fallen.kill();
  const crab = weaken(HOUR);
  // Strokes fall at 0, 1100 and 2200 ms, so three seconds hold all of them. The dead hero at 600
  // gets none.
  fight.run(3);
  expect(spikes()).toEqual([300, 300, 300]);
  crab.kill();
  weaken(HANDS);
  // Pairs rise at 200, 400 and 600 ms, and the fourth would need 800. They lie 135, 270 and 405 to
  // each side of 1200, which gives 795 to 1605, and the three from the first half are still there.
  fight.run(0.75);
  const inOrder = spikes().sort((a, b) => a - b);
  expect(inOrder).toEqual([300, 300, 300, 795, 930, 1065, 1335, 1470, 1605]);
});
