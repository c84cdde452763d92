/*
 * Checks the collision queries on a small level with one living hero and three opponents: a
 * corpse, a hidden one and a plain one. All four stand on the same spot, so what a query returns
 * depends on its filters and on the order of `actors`, not on distance.
 */
import { beforeEach, describe, expect, test } from "vitest";
import type { Unit } from "../../battle/unit/Unit.ts";
import { BattleUnitSlot } from "../actor/slots.ts";
import { Circle } from "../collision/Circle.ts";
import { CollisionTags } from "../collision/CollisionTags.ts";
import { createColliderBox } from "../collision/createColliderBox.ts";
import { groundOf } from "../testing/ground.ts";
import { PlainActor } from "../testing/PlainActor.ts";
import type { UnitParts } from "../testing/plainUnit.ts";
import { plainUnit } from "../testing/plainUnit.ts";
import type { CollisionWorld } from "./GameTools.ts";
import { GameTools } from "./GameTools.ts";

const { Platform, Wall, Actor, CampMask, SelfCampActor, OtherCampActor, ProjectileOtherCamp } = CollisionTags;

const level = groundOf(`
  ......
  ......
  ==####`);

const fighter = (camp: number, parts: UnitParts = {}) => {
  const actor = new PlainActor(level, 100, 100);
  // Body tag and unit camp have to agree: queries for a collider without owner read the tag, those
  // with an owner compare the camps.
  actor.body.tag |= camp === 1 ? CollisionTags.SelfCamp : CollisionTags.OtherCamp;
  actor.add(BattleUnitSlot, { unit: plainUnit({ camp, data: actor, ...parts }) });
  return actor;
};

let [hero, enemy, corpse, hidden] = [1, 2, 2, 2].map((camp) => fighter(camp));
let world: CollisionWorld;

beforeEach(() => {
  hero = fighter(1);
  enemy = fighter(2);
  // The unit's `isDead` and the actor's `dead` are both needed, as `queryCollideAliveUnits` asks
  // the first and the other queries the second.
  corpse = fighter(2, { isDead: () => true });
  corpse.dead = true;
  hidden = fighter(2);
  hidden.visible = false;
  // The corpse comes first to show that it is skipped, and the hidden one stands before the plain
  // enemy, so it is the first hit wherever visibility doesn't count.
  world = { level, actors: [corpse, hero, hidden, enemy], projectiles: [], getMainHeroActor: () => hero };
});

const box = (owner?: PlainActor, y = 100) => {
  const collider = createColliderBox(100, y, 40, 40, 0.5, 1);
  collider.data = owner;
  return collider;
};

describe("the first thing that a collider touches", () => {
  test("is the ground before any actor, and nothing that was not asked for", () => {
    // The owner is needed here: without one, the search for the first actor logs an error and
    // finds nobody.
    const first = (flags: number, y = 130) => GameTools.queryFirstCollider(world, box(hero, y), flags);
    expect(first(Platform | OtherCampActor)?.data).toBe(level.mapInstances[0].platforms_[0]);
    expect(first(Wall | OtherCampActor)).toBe(hidden.body);
    expect(first(SelfCampActor)).toBe(hero.body);
    expect(first(Platform, 100)).toBeUndefined();
  });

  test("counts camps from its owner's side", () => {
    // The owner is of camp 2, which makes the corpse and the hidden one his own side and leaves
    // the hero.
    expect(GameTools.queryFirstCollider(world, box(enemy), OtherCampActor)).toBe(hero.body);
  });

  test("may be a projectile of the side asked for", () => {
    const shot = { body: new Circle(100, 90, 5) };
    shot.body.tag = ProjectileOtherCamp;
    world = { ...world, actors: [], projectiles: [shot] };
    expect(GameTools.queryFirstCollider(world, box(hero), ProjectileOtherCamp)).toBe(shot.body);
    // Projectiles are matched by their own tag alone; the owner's camp plays no part.
    expect(GameTools.queryFirstCollider(world, box(hero), CollisionTags.ProjectileSelfCamp)).toBeUndefined();
  });
});

describe("all actors that a collider touches", () => {
  const hit = (owner: PlainActor | undefined, tag: number) => {
    const result: PlainActor[] = [];
    GameTools.queryCollideActors(result, world.actors, box(owner), tag);
    return result.length;
  };

  // Owners are given as functions because this table is built once, while the fighters are made
  // anew before each test. The dead and the hidden count here: without owner three bodies carry
  // the other camp's tag, but seen from the enemy only the hero is on the other side.
  test.each([
    ["everybody, for one without owner", undefined, Actor, 4],
    ["the other side of the player's, without owner", undefined, OtherCampActor, 3],
    ["the other side of its owner's", () => enemy, OtherCampActor, 1],
    ["both sides", () => hero, CampMask, 4],
  ])("%s", (_, owner, tag, count) => {
    expect(hit(owner?.(), tag)).toBe(count);
  });

  test("the living alone, where units are asked for", () => {
    const units: Unit[] = [];
    expect(GameTools.queryCollideAliveUnits(units, world.actors, box(), Actor)).toBe(3);
    expect(units.map(({ data }) => data)).not.toContain(corpse);
  });

  test("those who can be seen, by camp", () => {
    // The last argument stands in for the owner that this box lacks. Seen from camp 1 there are
    // three opponents, of whom the dead and the hidden one drop out.
    const find = (y: number) => GameTools.queryColliders(world, box(undefined, y), OtherCampActor, 1);
    expect(find(100)).toEqual([enemy.body]);
    expect(find(-50)).toBeUndefined();
  });
});
