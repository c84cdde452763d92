/*
 * Runs actors and their battle units together in a small world drawn as text. Before each test the
 * table rows, the world and the battlefield are made anew, and the world and the rows are taken
 * away afterwards. `fighter` joins a unit to an actor and `place` puts an actor on the map;
 * `frames` then lets time pass, and the tests look at hatred, events, positions or components.
 * Parts that don't matter to a test, such as animations and casts, are replaced by plain objects.
 */
import { afterEach, beforeEach, describe, expect, test, vi } from "vitest";
import { BattleField } from "../../battle/BattleField.ts";
import { BattleCamp } from "../../battle/battleTypes.ts";
import { FightLog } from "../../battle/testing/FightLog.ts";
import { inertHost } from "../../battle/testing/fight.ts";
import { addFighter, MONSTERS } from "../../battle/testing/fighters.ts";
import type { Unit } from "../../battle/unit/Unit.ts";
import { StatType } from "../../config/StatType.ts";
import { clock } from "../../engine/Clock.ts";
import { Facing } from "../Consts.ts";
import { createColliderBox } from "../collision/createColliderBox.ts";
import { PetComp } from "../look/PetComp.ts";
import { useRows } from "../testing/rows.ts";
import { leaveWorld, openWorld } from "../testing/world.ts";
import type { World } from "../World.ts";
import { ActionType } from "./ActionType.ts";
import type { Actor } from "./Actor.ts";
import { ActorEvents } from "./ActorEvents.ts";
import { ActorFactory } from "./ActorFactory.ts";
import { ActorType, HabitType } from "./ActorType.ts";
import type { GardenCartState } from "./LineMoveComp.ts";
import { LineMoveComp, LineMoveState } from "./LineMoveComp.ts";
import { AnimationSlot, BattleUnitSlot, BrainSlot, FollowSlot } from "./slots.ts";

/**
 * The top of the row of `#`, where the feet of those who stand are.
 */
const FLOOR = 300;
const PLAN = `
  ........................................
  ........................................
  ........................................
  ........................................
  ........................................
  ########################################`;

let world: World;
let field: BattleField;
let clearRows: () => void;

beforeEach(() => {
  clearRows = useRows({
    monster: [{ id: 100, scale: 1 }],
    heroVocation: [{ id: 8, features: [10, 20, 30], scale: 1 }],
    skillClient: [],
    feel: [{ id: 1, type: 1, vocations: [8], danger: 1, greedy: 2, reason: 3 }],
  });
  world = openWorld(PLAN);
  field = new BattleField(inertHost);
  field.notify = new FightLog(field);
});
afterEach(() => {
  leaveWorld();
  clearRows();
});

/**
 * The clock counts in milliseconds and the actors in seconds, so both move on by the same
 * sixtieth. `each` runs before the actors do and sees what the frame before has left, or the
 * starting state at first. The list is copied so that an actor may come or go during the loop.
 */
const frames = (count: number, each?: () => void) => {
  for (let i = 0; i < count; i++) {
    clock.step(1000 / 60);
    each?.();
    for (const actor of [...world.actors]) actor.update(1 / 60);
  }
};

function place(factory: ActorFactory, x: number, y = FLOOR): Actor {
  const { actor } = factory;
  actor.setPosition(x, y);
  actor.markLandPlatform();
  // Heroes move once they have been given a skin.
  actor.look.load("");
  return actor;
}

/** A fighter at `x` with its actor. */
function fighter(type: ActorType, typeID: number, x: number, sight = [300, 100, 100, 100]): [Actor, Unit] {
  const isHero = type === ActorType.Hero;
  const unit = addFighter(field, { camp: isHero ? BattleCamp.Hero : MONSTERS, vocation: isHero ? 8 : 0 });
  const actor = place(new ActorFactory(world, type, typeID, 60, 120).kinematic().unit(unit).sight(sight), x);
  // Looking goes by the places of the units, not of the actors, so the unit must be put there too.
  unit.setPosition(x, FLOOR);
  return [actor, unit];
}

// The scout at 600 looks to the right and sees from 500 to 900: 880 lies within, 450 doesn't. The
// friend has no sight of his own and can know the enemy only from him.
test("a hero tells his side whom he sees, and nobody sees behind himself", () => {
  const [, scout] = fighter(ActorType.Hero, 2, 600);
  const [, friend] = fighter(ActorType.Hero, 3, 60, []);
  const [, before] = fighter(ActorType.Monster, 100, 880, [100, 300, 100, 100]);
  const [, behind] = fighter(ActorType.Monster, 100, 450, []);
  // Half a second. The period of a look is at most 0.19 seconds, so everybody has looked by then.
  frames(30);
  for (const unit of [scout, friend]) {
    expect(unit.hatred.isHate(before)).toBe(true);
    expect(unit.hatred.isHate(behind)).toBe(false);
  }
  // It looks to the right, too, and sees far behind.
  expect(before.hatred.isHate(scout)).toBe(true);
});

test("whoever is in a fight knows when it begins and when it is won, and forgets who has gone", () => {
  const [hero, unit] = fighter(ActorType.Hero, 2, 300, []);
  const [, enemy] = fighter(ActorType.Monster, 100, 500, []);
  const seen: string[] = [];
  const watch = () => {
    for (const event of [ActorEvents.EnterBattle, ActorEvents.BattleWin]) {
      // An event that was still there at the next look would be noted twice and fail the
      // comparison below.
      if (hero.hasEvent(event)) seen.push(ActorEvents[event]);
    }
  };
  const update = hero.getComp(BattleUnitSlot)!.update.bind(hero.getComp(BattleUnitSlot));
  // Covers the method on this one object and calls the bound original first, so that events are
  // read right after the update.
  hero.getComp(BattleUnitSlot)!.update = () => {
    update();
    watch();
  };
  frames(2);
  // Neither sees anything, so the fight begins here and at no other moment.
  unit.hatred.add(enemy);
  frames(2);
  enemy.kill();
  frames(3);
  expect(seen).toEqual(["EnterBattle", "BattleWin"]);
  // The vocation's 10, 20 and 30 plus the mood's 1, 2 and 3. With a mood of type Chaos the sums
  // would be random.
  expect(hero.getComp(BattleUnitSlot)!.features).toEqual([11, 22, 33]);
});

describe("what animations say", () => {
  const animation = { animEvents: [] as object[], getCollider: vi.fn() };
  let attacker: Actor;
  // Shows one event to a single update and takes it away again, so that later frames don't handle
  // it once more.
  const tell = (name: string, intValue: number, stringValue = "") => {
    animation.animEvents = [{ name, intValue, stringValue }];
    attacker.getComp(BattleUnitSlot)!.update();
    animation.animEvents = [];
  };
  beforeEach(() => {
    attacker = fighter(ActorType.Monster, 100, 300, [])[0];
    attacker.addComp(
      AnimationSlot.type,
      Object.assign(Object.create(null), animation, { update() {}, release() {}, destroy() {} }),
    );
    // `Object.assign` has copied the list as it was then. The getter reads the present one,
    // without which `tell` would have no effect.
    Object.defineProperty(attacker.getComp(AnimationSlot)!, "animEvents", { get: () => animation.animEvents });
  });

  test("a blow lands where its outline is, on whoever stands there", () => {
    const [, near] = fighter(ActorType.Hero, 2, 380, []);
    fighter(ActorType.Hero, 3, 700, []);
    const cast = { castID: 7, launch: vi.fn(), onHit: vi.fn(), stopRepeating() {} };
    const { skill } = attacker.getComp(BattleUnitSlot)!.unit;
    skill.setCastingSkill(cast as never);
    animation.getCollider.mockReturnValue(createColliderBox(0, 0, 200, 100, 0.5, 1));
    tell("launch", 7);
    // Belongs to another cast than the 7 under way, so nobody may be hit.
    tell("hit", 6);
    expect(cast.onHit).not.toHaveBeenCalled();
    let struck: Unit[] = [];
    // Copies the units during the call, so the check doesn't depend on what becomes of the
    // collection later.
    cast.onHit.mockImplementation((_, units) => (struck = [...units]));
    tell("hit", 7, "null");
    expect(animation.getCollider).toHaveBeenLastCalledWith("");
    // Only heroes are compared. The one at 380 is near the attacker at 300, the one at 700 is out
    // of reach.
    expect(struck.filter((unit) => unit.camp === BattleCamp.Hero).map(({ id }) => id)).toEqual([near.id]);
    skill.setCastingSkill(undefined);
  });

  test("the dead lie for a moment before they go", () => {
    attacker.requestDestroy();
    tell("complete", ActionType.die);
    // About 83 milliseconds, too soon to go. The ten frames below make it 250, which is enough.
    frames(5);
    expect(attacker.canDestroy).toBe(false);
    frames(10);
    expect(attacker.canDestroy).toBe(true);
  });
});

describe("somebody who moves along a line", () => {
  const points = [
    { x: 100, y: FLOOR },
    { x: 220, y: FLOOR },
    { x: 220, y: FLOOR - 120 },
  ];
  // The digits are indices of `points` in the order reached. A loop goes from 2 to 0, while table
  // tennis turns round at 2 and again at 0.
  test.each([
    [LineMoveState.none, "012"],
    [LineMoveState.loop, "012012"],
    [LineMoveState.table_tennis, "012101"],
  ])("of kind %i turns where he should", (way, expected) => {
    const factory = new ActorFactory(world, ActorType.Pet, 100, 60, 60).kinematic(HabitType.Flying);
    const actor = place(factory.lineMove(points, 200, way, false), 100);
    let reached = "";
    frames(190, () => {
      const at = points.findIndex(({ x, y }) => Math.hypot(x - actor.x, y - actor.y) < 5);
      // Within five pixels counts as there. Staying at a point for several frames adds its digit
      // once.
      if (at >= 0 && !reached.endsWith(`${at}`)) reached += at;
    });
    expect(reached).toBe(expected);
  });

  test("in a cart waits for a push, and stops at the end", () => {
    const factory = new ActorFactory(world, ActorType.Pet, 100, 60, 60);
    const actor = place(factory.lineMove(points, 200, LineMoveState.none, true), 100);
    const cart = actor.getComp(LineMoveComp)!;
    // Gives a push, waits one and a half seconds and rounds to tens, so that small deviations at a
    // stop don't matter.
    const roll = (direction: GardenCartState) => {
      cart.setGardenCart(true, direction);
      frames(90);
      return Math.round(actor.x / 10) * 10;
    };
    // 0 leaves the cart at the start, 2 sends it to the end and -1 back. A second push the same
    // way changes nothing.
    expect([0, 2, 2, -1, -1].map(roll)).toEqual([100, 220, 220, 100, 100]);
  });
});

test("a pet that fights falls with its hero, once", () => {
  const onDead = vi.fn();
  const pet = { getComp: () => ({ unit: { onDead } }) };
  const comp = new PetComp({} as never, vi.fn());
  comp.setBattleAreaPet(pet as never);
  for (let i = 0; i < 2; i++) comp.destroyBattlePet();
  expect(onDead).toHaveBeenCalledOnce();
});

test("a pet flies behind its hero, and is beside him at once when it has fallen far behind", () => {
  const hero = place(new ActorFactory(world, ActorType.Hero, 2, 60, 120), 300);
  const pet = place(new ActorFactory(world, ActorType.Pet, 3, 40, 40).petSafeAreaDefault(hero, 60), 200, 200);
  frames(60);
  expect(Math.abs(pet.x - 240)).toBeLessThan(60);
  hero.setPositionForce(2000, FLOOR);
  frames(1);
  // 60 behind the hero at 2000, after a single frame: flying there would take longer.
  expect([pet.x, pet.y]).toEqual([1940, 240]);
  expect(pet.getComp(FollowSlot)!.target).toBe(hero);
  expect(pet.habit).toBe(HabitType.Flying);
});

test("a companion jumps where the map says so, faster than he runs, and thinks for himself again afterwards", () => {
  // The world from `beforeEach` has no such area and makes room for one that does.
  leaveWorld();
  const properties = Object.entries({ is_jump: "true", req_facing: 1, jump_speed: 200 });
  world = openWorld(PLAN, {
    type: "SpecialbehaviorArea",
    x: 240,
    y: 180,
    width: 120,
    height: 125,
    properties: properties.map(([name, value]) => ({ name, value })),
  });
  const [leader] = fighter(ActorType.Hero, 1, 900, []);
  world.setFocusActor(leader);
  const unit = addFighter(field);
  const factory = new ActorFactory(world, ActorType.Hero, 2, 60, 120).kinematic().unit(unit).specialBehavior();
  const companion = place(factory, 300);
  const state = () => [companion.isCompEnable(BrainSlot), unit.stat.get(StatType.MOVE_SPEED)];
  companion.enableComp(BrainSlot, true);
  // The area asks for facing 1, so nothing begins yet although he stands in it.
  companion.setFacing(Facing.Left);
  frames(2);
  expect(state()).toEqual([true, 0]);
  companion.setFacing(Facing.Right);
  frames(1);
  expect(state()).toEqual([false, 200]);
  frames(60);
  // He has landed beyond the area's right edge at 360, so no second jump begins, and the 200 are
  // taken off again.
  expect(companion.x).toBeGreaterThan(360);
  expect(state()).toEqual([true, 0]);
});
