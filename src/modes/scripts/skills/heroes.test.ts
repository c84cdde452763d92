/*
 * Casts hero skills at one crab and checks where bodies end up and what health remains. Before
 * each test a new fight is set up with the hero at 600 and the crab at 900. Tests about hits call
 * onHit on the returned cast themselves, so they don't depend on the skill finding its victim.
 */
import { afterEach, beforeEach, expect, test } from "vitest";
import { BuffParam } from "../../../battle/buff/BuffParam.ts";
import { SkillEffectTarget } from "../../../battle/skill/SkillEffectTarget.ts";
import { PowerType } from "../../../battle/unit/PowerType.ts";
import type { Unit } from "../../../battle/unit/Unit.ts";
import { SkillEffectType } from "../../../config/SkillEffectType.ts";
import { actorOf } from "../actorOf.ts";
import { openFight } from "../testing/openFight.ts";
import "../index.ts";

const CRAB = 100;
const BURNING = 1010201;
const NET = 903;
const SKILLS = [1040, 2020, 2030, 8020, 8030, 9030];
/**
 * Small and fixed, so that a script's own damage stands out from the blow.
 */
const blow = { type: SkillEffectType.DAMAGE_FIXED, target: SkillEffectTarget.ENEMY_ALL, basePoint: [10] };

let fight: ReturnType<typeof openFight>;
let hero: Unit;
let crab: Unit;

beforeEach(() => {
  fight = openFight({
    skill: SKILLS.map((id) => ({ id })),
    skilleffect: Object.fromEntries(SKILLS.map((id) => [id, [blow]])),
    buff: [{ id: BURNING, stackMax: 3 }],
    buffEffect: { [BURNING]: [{}] },
    monster: [{ id: CRAB }],
    trap: [{ id: NET }],
  });
  hero = fight.hero(600);
  crab = fight.monster(CRAB, 900);
  // Heroes move once they have a figure.
  actorOf(hero).look.load("");
  fight.run(0.1);
});
afterEach(() => fight.close());

const cast = (skill: number) => hero.castSkill(skill, true, false)!;
const x = (unit: Unit) => Math.round(unit.data!.x);
const health = (unit: Unit) => unit.power.get(PowerType.HEALTH);

test("the wind carries its rider out and back again", () => {
  cast(8020);
  fight.run(0.45);
  expect(x(hero)).toBeGreaterThan(750);
  // After 0.85 seconds in all he must be within 30 of his start.
  fight.run(0.4);
  expect(Math.abs(x(hero) - 600)).toBeLessThan(30);
});

test("whoever is held up on his leap stays where he is", () => {
  hero.setTarget(crab);
  const leap = cast(8030);
  // Stops him in mid-leap. The second cast then shows that a cancelled leap doesn't block the
  // next, which ends about 40 short of the crab.
  fight.run(0.25);
  leap.cancel();
  fight.run(1);
  expect(x(hero)).toBeLessThan(750);
  cast(8030);
  fight.run(1);
  expect(Math.abs(x(hero) - 860)).toBeLessThan(40);
});

test("steam draws in, and throws out at its second turn", () => {
  const whirl = cast(9030);
  fight.run(0.4);
  // Both hits go to the same cast, since the script tells its first turn from its second: the crab
  // comes from 900 to below 720, then goes out by more than 100.
  const places = [0, 0].map(() => {
    whirl.onHit(true, [crab]);
    fight.run(0.8);
    return x(crab);
  });
  expect(places[0]).toBeLessThan(720);
  expect(places[1]).toBeGreaterThan(places[0] + 100);
});

test("the line hauls whoever is on its hook to the fisher's feet", () => {
  cast(2020).onHit(true, [crab]);
  fight.run(0.6);
  // The feet are about 60 in front of the hero: 600 + 60.
  expect(Math.abs(x(crab) - 660)).toBeLessThan(20);
});

test("all fires on the struck flare up at once", () => {
  const fire = { buffID: BURNING, caster: hero, level: 1 };
  for (let i = 0; i < 3; i++) crab.buff.addBuff(Object.assign(BuffParam.create(), fire));
  cast(1040).onHit(true, [crab]);
  // The blow, and the attack of 100 for each fire.
  expect([health(crab), crab.buff.getOwnedBuffsWithID(BURNING).length]).toEqual([690, 0]);
});

test("nets lie on the side of whoever has thrown them, and go", () => {
  // An empty list of victims is enough, as the nets don't need anybody to be struck.
  cast(2030).onHit(true, []);
  const nets = () => fight.world.actors.filter(({ typeID }) => typeID === NET);
  const camps = fight.fight.bf.getAllUnits().flatMap(({ data, camp }) => (data?.typeID === NET ? camp : []));
  expect(camps).toEqual([hero.camp, hero.camp, hero.camp]);
  // The actors are read again afterwards, so the nets must have left the world too, not just the
  // battle.
  fight.run(5.2);
  expect(nets()).toEqual([]);
});
