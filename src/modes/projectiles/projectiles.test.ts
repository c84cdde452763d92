/*
 * Fires projectiles in a small fight and checks whom they hit, where they fly and what they
 * release. Each test starts with a fresh fight and a hero at 300, places its own foes, fires
 * through the helper below and lets seconds pass with place.run. Hits are gathered in a shared
 * list by the onHit of a makeshift cast, so the tests compare ids and counts, not damage.
 */
import { afterEach, beforeEach, expect, test, vi } from "vitest";
import type { SkillCast } from "../../battle/skill/SkillCast.ts";
import type { Unit } from "../../battle/unit/Unit.ts";
import { DB } from "../../config/DB.ts";
import type { Row } from "../../config/rows.ts";
import { Facing } from "../../world/Consts.ts";
import { createColliderBox } from "../../world/collision/createColliderBox.ts";
import { FLOOR, openFight } from "../scripts/testing/openFight.ts";
import type { ProjectileParams } from "./ProjectileParams.ts";
import { readParams } from "./ProjectileParams.ts";

const CRAB = 100;
const SHOT = 7;
const FOES = 1;
/** Over the ground, at the height of a body. */
const Y = 250;

/**
 * No speed and no acceleration: the shot hangs where it was fired, so time alone decides how often
 * it strikes.
 */
const still = readParams([0, 0, 0, 0, -900, 900, -900, 900]);
/**
 * 300 pixels a second along its facing, well inside the limits of 900, so positions can be
 * reckoned by hand.
 */
const straight = readParams([300, 0, 0, 0, -900, 900, -900, 900]);

/**
 * A row that strikes foes and does nothing else; each test overrides just the fields it is about.
 */
const blank: Partial<Row<"projectile">> = {
  ...{ g: 0, life: 0, flyCollide: true, tags: [FOES], destroyTags: [], castTypes: [2], castCD: 0, collideNum: 0 },
  ...{ collideTrigger: [], destoryCastSkillID: [], trackRadius: 0, specialTrackType: 0 },
};

let place: ReturnType<typeof openFight>;
let hero: Unit;
/** Whom each hit meets. */
let hits: number[][];

beforeEach(() => {
  // Row 2 is there for the test of children. It starts with no tags, so it looks for no foes until
  // that test changes it.
  place = openFight(
    { monster: [{ id: CRAB }], skill: [{ id: SHOT }] },
    { projectile: [{ id: 2, ...blank, tags: [] }] },
  );
  hero = place.hero(300);
  hits = [];
});
afterEach(() => place.close());

interface Place {
  x: number;
  angle?: number;
  facing?: Facing;
  params?: ProjectileParams;
}

function fire(row: Partial<Row<"projectile">>, { x, angle = 0, facing = Facing.Right, params = still }: Place) {
  const onHit = (_collides: boolean, units: readonly Unit[]) => hits.push(units.map(({ id }) => id));
  // Only the fields given here exist on this cast, hence the detour through unknown. Code that
  // reads another one finds undefined.
  const cast = { caster: hero, skillID: SHOT, level: 1, onHit } as unknown as SkillCast;
  // The later spread wins: the test's row over blank, and blank over nothing but the id's
  // neighbours.
  const cfg = { id: 1, ...blank, ...row } as Row<"projectile">;
  return place.fight.projectiles.fire({ cast, cfg, params, x, y: Y, angle, facing });
}

test.each<[string, Partial<Row<"projectile">>, hits: number]>([
  ["one blow while it stays in touch", {}, 1],
  ["a blow every half second", { canRehit: true, castCD: 500 }, 3],
  ["gone after its first contact", { canRehit: true, collideNum: 1 }, 1],
  ["the blow comes later, and not at all once it is gone", { collideDelay: 200, collideNum: 1 }, 0],
  ["only its end strikes", { castTypes: [3], life: 500 }, 1],
])("what two foes at once get of it: %s", (_what, row, count) => {
  // The shot at 605 lies between the two crabs, so one contact meets both, and each hit has to
  // list both ids in this order.
  const crabs = [place.monster(CRAB, 600), place.monster(CRAB, 610)].map(({ id }) => id);
  fire(row, { x: 605 });
  // Long enough for three blows at 500 ms apart, at about 0, 0.5 and 1 second, and too short for a
  // fourth.
  place.run(1.2);
  expect(hits).toEqual(Array.from({ length: count }, () => crabs));
});

test.each([
  [Facing.Right, 30, [1, 1]],
  [Facing.Left, 30, [-1, 1]],
  [Facing.Left, -30, [-1, -1]],
])("facing %i at %i degrees it flies to %o", (facing, angle, way) => {
  const { flight } = fire({ tags: [] }, { x: 600, angle, facing, params: straight });
  place.run(0.2);
  // Only the signs count. Facing left mirrors x and leaves the angle's effect on y alone: 30
  // degrees raises y on both sides.
  expect([Math.sign(flight.x - 600), Math.sign(flight.y - Y)]).toEqual(way);
});

test("the first thing in its way takes it as one blow of who has let it fly", () => {
  const rock = createColliderBox(700, FLOOR, 100, 100, 0.5, 1);
  const strikers: unknown[] = [];
  // Stands in for the world's own query with a single box. It reports a hit only when the outline
  // touches that box, and notes who was named as the striker.
  vi.spyOn(place.world.altarMgr, "queryAttackCollider").mockImplementation((caster, outline) => {
    const isStruck = rock.collides(outline);
    if (isStruck) strikers.push(caster);
    return isStruck;
  });
  fire({ tags: [] }, { x: 400, params: straight });
  // From 400 at 300 a second the shot is near 550 now, still short of the rock around 700.
  place.run(0.5);
  expect(strikers).toEqual([]);
  place.run(0.7);
  // After 1.2 seconds it would have come to about 760, through the rock. A single entry shows that
  // it struck once and not in every frame of contact.
  expect(strikers).toEqual([hero.data]);
});

test("it follows a foe who moves, and flies on when nobody is left", () => {
  const crab = place.monster(CRAB, 900);
  const { flight } = fire({ tags: [], trackRadius: 1000, trackSpeed: 200 }, { x: 600 });
  place.run(0.2);
  expect(flight.velX).toBeGreaterThan(0);
  // Moves the foe from the right of the shot to its left, so the sign of velX has to turn.
  crab.data!.setPosition(400, 300);
  place.run(0.2);
  expect(flight.velX).toBeLessThan(0);
  crab.kill(hero);
  // Taken after the kill and before time goes on: from here the speed must stay exactly the same
  // while x keeps falling.
  const { velX, x } = flight;
  place.run(0.2);
  expect(flight.velX).toBe(velX);
  expect(flight.x).toBeLessThan(x);
});

test("its children spread like a fan, and children that have children come to an end", () => {
  place.monster(CRAB, 600);
  const { projectiles } = place.fight;
  const angles: number[] = [];
  // The method is kept aside because the next line covers it with a wrapper on this one object;
  // the call has to give it back its this.
  const { fire: release } = projectiles;
  projectiles.fire = (shot) => {
    // The test's own shot carries no generation, so only children are noted.
    if (shot.generation) angles.push(shot.angle);
    return release.call(projectiles, shot);
  };
  fire({ collideNum: 1, collideTrigger: [2, 3, 1, 60] }, { x: 600 });
  place.run(0.1);
  // Three children over 60 degrees: one at either end, 30 from the middle, and one straight on.
  expect(angles).toEqual([-30, 0, 30]);
  // Row 2 now meets foes itself and releases two more of row 2, which would go on without end if
  // generations were not limited.
  Object.assign(DB.ProjectileJson.get(2)!, { tags: [FOES], collideTrigger: [2, 2, 1, 0] });
  // Emptied in place, since the wrapper goes on pushing into this same array.
  angles.length = 0;
  fire({ collideNum: 1, collideTrigger: [2, 2, 1, 0] }, { x: 600 });
  place.run(0.5);
  // Each generation doubles the last, and after the fourth no more are released: 30 in all.
  expect(angles.length).toBe(2 + 4 + 8 + 16);
});
