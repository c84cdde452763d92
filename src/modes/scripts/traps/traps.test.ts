/*
 * Plays small fights with real traps and checks what they leave behind: lost health, positions,
 * tiles and the actors still in the world. Each test opens its own fight with just the rows it
 * needs, places heroes and traps by x, lets some seconds run and then compares. Most numbers
 * follow from two facts: a hero starts with 1000 health, and a strike of the shared skill costs
 * 10.
 */
import { afterEach, expect, test } from "vitest";
import { BattleNeutral } from "../../../battle/battleTypes.ts";
import { SkillEffectTarget } from "../../../battle/skill/SkillEffectTarget.ts";
import { warnings } from "../../../battle/testing/warnings.ts";
import { PowerType } from "../../../battle/unit/PowerType.ts";
import type { Unit } from "../../../battle/unit/Unit.ts";
import { E } from "../../../common/E.ts";
import { Rezirevaro } from "../../../common/names/Rezirevaro.ts";
import { SkillEffectType } from "../../../config/SkillEffectType.ts";
import type { Actor } from "../../../world/actor/Actor.ts";
import { GridTypes } from "../../../world/map/GridTypes.ts";
import { TrapPoint } from "../../../world/map/records.ts";
import { openFight } from "../testing/openFight.ts";
import { TrapShape, TrapTriggerMode } from "./Trap.ts";
import { TrapScript } from "./TrapScript.ts";
import "../index.ts";

const SPIKE = 1;
const box = { shape: TrapShape.Polygon, collisionWidth: 60, collisionHeight: 60 };
const spikes = {
  skill: [{ id: SPIKE }],
  skilleffect: {
    [SPIKE]: [{ type: SkillEffectType.DAMAGE_FIXED, target: SkillEffectTarget.ENEMY_ALL, basePoint: [10] }],
  },
};

const health = ({ power }: Unit) => power.get(PowerType.HEALTH);

/**
 * Shared so that afterEach can close it even when an expectation has failed; each test has to
 * assign it.
 */
let fight: ReturnType<typeof openFight>;
afterEach(() => fight.close());

test("a trap strikes whoever stands in it, each time it is ready", () => {
  fight = openFight({
    ...spikes,
    trap: [
      { id: 501, ...box, triggerMode: TrapTriggerMode.Collision, interval: [1], isSetTarget: true, natkSkillID: SPIKE },
    ],
  });
  const [inside, beside] = [fight.hero(600), fight.hero(900)];
  fight.trap(501, 600);
  fight.run(2.5);
  // Three strikes in 2.5 seconds at an interval of 1: the first comes without waiting out an
  // interval. The other hero stands 300 away from a box that reaches 30 to each side.
  expect([inside, beside].map(health)).toEqual([970, 1000]);
});

test("a trap that breaks does so once, and the others go on", () => {
  const errors = warnings();
  @TrapScript.reg(502)
  class Jammed extends TrapScript {
    override onUpdate() {
      throw new Error("stuck");
    }
  }
  const row = { ...box, triggerMode: TrapTriggerMode.Collision, interval: [1], isSetTarget: true, natkSkillID: SPIKE };
  fight = openFight({ ...spikes, trap: [{ id: 502, ...row }] });
  const hero = fight.hero(600);
  fight.trap(502, 600);
  fight.run(1.5);
  // Two strikes in 1.5 seconds show that the trap's own work goes on although its script throws.
  // The list below has a single line, though onUpdate is due in every frame.
  expect(health(hero)).toBe(980);
  expect(errors.filter((line) => line.startsWith(Jammed.name))).toEqual(["Jammed fails in onUpdate Error: stuck"]);
});

test("a plank carries its riders, and leaves no tile behind", () => {
  const line = [600, 1200].map((x) => ({ x, y: 180 }));
  const row = { ...box, collisionWidth: 180, speed: 60, isSetTarget: true };
  fight = openFight({ trap: [{ id: 117, ...row, triggerMode: TrapTriggerMode.Script }] });
  const plank = fight.trap(117, 600, 180, undefined, line);
  const hero = fight.hero(600, 180);
  fight.run(3);
  const { actor } = plank;
  // At 60 a second, 3 seconds of one step a frame would end at 780. Passing 800 takes the two
  // steps a frame for which Trap_117 doubles its riders' speed.
  expect(actor.x).toBeGreaterThan(800);
  expect([Math.abs(hero.x - actor.x) < 20, hero.y]).toEqual([true, 180]);
  actor.requestDestroy();
  fight.run(0.1);
  // Reads the plank's row one unit inside each of 40 columns, x 1 to 2341, which covers the whole
  // line and the plank's width at both ends.
  const tiles = Array.from({ length: 40 }, (_, column) => fight.world.level.getGridCollisionType(column * 60 + 1, 180));
  expect(tiles.every((tile) => tile === GridTypes.None)).toBe(true);
});

// The last number is the count of strikes in 1.7 seconds. An interval of 0.5 gives 3, at about
// 0.5, 1 and 1.5; an interval of 0.2 would give more than 2, but skillCount stops it. The hero
// never leaves, so he comes in once, and an interval of 9 leaves room for one delayed strike.
test.each([
  ["by the clock, however many stand there", { triggerMode: TrapTriggerMode.Note, interval: [0.5] }, 3],
  ["as often as it may", { triggerMode: TrapTriggerMode.Note, interval: [0.2], skillCount: 2, canDestroy: true }, 2],
  ["once for each who comes in", { triggerMode: TrapTriggerMode.Collision, interval: [0], isCollisionEnter: true }, 1],
  ["a while after it was touched", { triggerMode: TrapTriggerMode.Collision, interval: [9], triggerDelay: 1 }, 1],
])("a trap fires %s", (_, row, times) => {
  fight = openFight({ ...spikes, trap: [{ id: 502, ...box, isSetTarget: true, natkSkillID: SPIKE, ...row }] });
  const hero = fight.hero(600);
  const trap = fight.trap(502, 600);
  fight.run(1.7);
  expect(health(hero)).toBe(1000 - 10 * times);
  // Only the row with a skillCount uses itself up and has to be gone from the world.
  expect(fight.world.actors.includes(trap.actor)).toBe(!("skillCount" in row));
});

test("a broken switch sets off its group, and nobody else", () => {
  const event = { ...box, triggerMode: TrapTriggerMode.Event, natkSkillID: SPIKE, isSetTarget: true };
  fight = openFight({
    ...spikes,
    trap: [
      { id: 132, ...box, triggerMode: TrapTriggerMode.Script, param1: 7, canBeAttacked: true },
      { id: 131, ...event, param1: 7 },
      { id: 137, ...event, param1: 7 },
      { id: 139, ...event, param1: 8 },
    ],
  });
  // Each hero stands in one of the three event traps, and the switch is far from them all, so lost
  // health tells which trap has fired. The third has 8 as its param1, the switch 7.
  const heroes = [600, 900, 1200].map((x) => fight.hero(x));
  for (const [i, id] of [131, 137, 139].entries()) fight.trap(id, heroes[i].x);
  const { unit } = fight.trap(132, 1800);
  unit.kill();
  fight.run(0.1);
  expect(heroes.map(health)).toEqual([990, 990, 1000]);
});

test("a neutral trap finds both sides, but not itself", () => {
  const row = { ...box, triggerMode: TrapTriggerMode.Script, canBeAttacked: true, neutral: BattleNeutral.Neutral };
  fight = openFight({ monster: [{ id: 100 }], trap: [{ id: 502, ...row }] });
  const near = [fight.hero(590), fight.monster(100, 610)];
  const found: Unit[] = [];
  fight.trap(502, 600).checkCollision((units) => found.push(...units));
  // Compared as sets because the order in which units are found doesn't matter; the trap itself
  // would show up as a third member.
  expect(new Set(found)).toEqual(new Set(near));
});

test("a trap that nobody has ever been near goes at once", () => {
  fight = openFight({ trap: [{ id: 502, ...box, triggerMode: TrapTriggerMode.Script }] });
  // Traps holds no Trap for such an actor yet, so its update has to confirm the end by itself.
  const { data } = fight.fight.spawnTrap(502, new TrapPoint(502, 600, 300));
  (data as Actor).requestDestroy();
  fight.run(0.05);
  expect(fight.world.actors).toEqual([]);
});

test("a box that is pushed over an edge lands below and can be stood on", () => {
  // With tiles of 60 the ledge covers x 0 to 719 with its top at 120, and the floor's top is at
  // 300.
  const ledge = `
    ........................................
    ........................................
    ############............................
    ........................................
    ........................................
    ########################################`;
  const row = { ...box, collisionWidth: 120, isSetTarget: true, triggerMode: TrapTriggerMode.CanUse };
  fight = openFight({ trap: [{ id: 157, ...row }] }, {}, ledge);
  const hero = fight.hero(570, 120).data as Actor;
  const { actor } = fight.trap(157, 660, 120);
  fight.run(0.1);
  for (let pushes = 0; pushes < 2; pushes++) {
    E.event(Rezirevaro.Evt.TRIGGER_USE_TRAP, hero, [hero]);
    fight.run(2);
  }
  // The first push takes the box from 660 to 720, its rear still above the ledge at 661. The
  // second takes it to 780, where the rear at 721 has no ground, and it drops from 120 to 300.
  expect([actor.x, actor.y]).toEqual([780, 300]);
  const blocks = [120, 180, 240, 300].map((y) => fight.world.level.getGridCollisionType(780, y - 1));
  expect(blocks).toEqual([GridTypes.None, GridTypes.None, GridTypes.None, GridTypes.Block]);
});
