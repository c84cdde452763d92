/*
 * Runs actors in a small tile world and checks their frames, inputs and end. Every test starts in
 * a freshly opened world; `make` stands an actor on its floor, and `frames` advances the clock and
 * then calls `Actor.update` directly. As `frames` leaves out `World.update`, the tests about
 * leaving the world call that themselves, for there an actor whose end is due is taken off the
 * list.
 */
import { afterEach, beforeEach, describe, expect, test } from "vitest";
import { setRandomSource } from "../../common/random.ts";
import { clock } from "../../engine/Clock.ts";
import { Facing } from "../Consts.ts";
import { useRows } from "../testing/rows.ts";
import { leaveWorld, openWorld } from "../testing/world.ts";
import type { World } from "../World.ts";
import { ActorComp } from "./ActorComp.ts";
import { ActorComps } from "./ActorComps.ts";
import { ActorFactory } from "./ActorFactory.ts";
import { ActorInputType } from "./ActorInput.ts";
import { ActorType } from "./ActorType.ts";
import { InteractorSlot } from "./slots.ts";

/**
 * A cell measures 60 pixels. The ground is row 5, so its top lies at 5 * 60 = 300, the value of
 * `FLOOR`. The lone block above it in column 19 is a wall with its left edge at 19 * 60 = 1140.
 */
const PLAN = `
  ....................
  ....................
  ....................
  ....................
  ...................#
  ####################`;
const FLOOR = 300;

let world: World;
let clearRows: () => void;

beforeEach(() => {
  // `make` gives every actor the table id 100, and the constructor of a monster looks its row up,
  // so the rows must be there before the first one is made.
  clearRows = useRows({ skin: [], monster: [{ id: 100, scale: 1 }], heroVocation: [], feel: [] });
  world = openWorld(PLAN);
  world.preloadRect.set(0, 0, 600, 600);
});
afterEach(() => {
  leaveWorld();
  clearRows();
});

const make = (type = ActorType.Monster, x = 300) => {
  const factory = new ActorFactory(world, type, 100, 60, 120);
  factory.actor.setPosition(x, FLOOR);
  factory.actor.markLandPlatform();
  return factory;
};

/**
 * `each` runs before the actors update, so an input given there counts in the same frame.
 */
const frames = (count: number, each?: () => void) => {
  for (let i = 0; i < count; i++) {
    clock.step(1000 / 60);
    each?.();
    for (const actor of world.actors) actor.update(1 / 60);
  }
};

test("components take their turns by their slots, and see what those before them have told", () => {
  const { actor } = make();
  const seen: string[] = [];
  const comp = (slot: ActorComps, update: () => void) =>
    actor.addComp(slot, Object.assign(new (class extends ActorComp {})(actor), { update }));
  comp(ActorComps.Animation, () => seen.push(`late ${actor.hasEvent(1)} ${actor.hasEvent(2)}`));
  comp(ActorComps.Trap, () => {
    seen.push(`early ${actor.hasEvent(1)} ${actor.hasEvent(2)}`);
    // Only the first frame raises events: `seen` holds one entry then, and three or more on later
    // turns.
    if (seen.length > 1) return;
    actor.addEvent(1);
    actor.addNextFrameEvent(2);
  });
  frames(3);
  // Event 1 lasts for the rest of the frame in which it was added, event 2 for the whole next
  // frame.
  expect(seen).toEqual([
    "early false false",
    "late true false",
    "early false true",
    "late false true",
    "early false false",
    "late false false",
  ]);
});

test("monsters far from the view stand still and unseen", () => {
  const [near, far] = [300, 900].map((x) => make(ActorType.Monster, x).kinematic().actor);
  frames(10, () => {
    for (const { inputs } of [near, far]) inputs.getInput(ActorInputType.Move).Move(Facing.Right);
  });
  // The near one walks 10 frames at 5 pixels each. The far one lies outside the preload rectangle,
  // so its update ends before its components get a turn.
  expect([near.x, far.x]).toEqual([350, 900]);
  expect([near, far].map(({ skeletonBody }) => skeletonBody.visible)).toEqual([true, false]);
});

test("a locked facing holds for one frame", () => {
  const { actor } = make();
  actor.faceToPosition(0, true);
  actor.setFacing(Facing.Right);
  expect(actor.facing).toBe(Facing.Left);
  frames(1);
  actor.setFacing(Facing.Right);
  expect(actor.facing).toBe(Facing.Right);
});

test.each([
  [ActorType.Monster, [2, 2, 0]],
  [ActorType.Trap, [0, 0, 0]],
])("an actor of kind %i that is asked to tremble does so for a while", (type, offsets) => {
  const { actor } = make(type);
  setRandomSource(() => 0.99);
  // 0.04 seconds are 2.4 frames, so two frames show an offset and the third is back at 0.
  actor.inputs.getInput(ActorInputType.Shake).Shake(0.04);
  const seen = offsets.map(() => {
    frames(1);
    actor.inputs.clear();
    return actor.look.body.x - actor.x;
  });
  setRandomSource();
  expect(seen).toEqual(offsets);
});

describe("an actor leaves the world", () => {
  test("once its end is both asked for and confirmed", () => {
    const { actor } = make();
    actor.comfirmDestroy();
    world.update(1 / 60);
    expect(world.actors).toContain(actor);
    actor.requestDestroy();
    world.update(1 / 60);
    expect(world.actors).not.toContain(actor);
    expect(actor.isDestroyed).toBe(true);
  });

  test("but a hero may come back", () => {
    const { actor } = make(ActorType.Hero);
    actor.requestDestroy();
    actor.comfirmDestroy();
    world.update(1 / 60);
    actor.resurgence();
    // The second call finds him already in the list and must not add him twice.
    actor.resurgence();
    expect(world.actors).toEqual([actor]);
    expect(actor.alive).toBe(true);
  });
});

describe("a hero and a box", () => {
  test("he pushes it along as long as the button is held, up to the wall", () => {
    const hero = make(ActorType.Hero, 1000).kinematic().interactor().actor;
    const box = make(ActorType.Pet, 1060).kinematic().dynamicPlatform(true).interactable(1).actor;
    for (const actor of [hero, box]) actor.look.load("");
    const interactor = hero.getComp(InteractorSlot)!;
    interactor.enable(true);
    frames(2);
    expect(interactor.interactable === box).toBe(true);
    frames(10, () => interactor.interact());
    expect(box.x - hero.x).toBe(60);
    expect(hero.x).toBeGreaterThan(1030);
    frames(60, () => interactor.interact());
    // The wall begins at 1140 and half the box is 30 wide, so its centre stops at 1110.
    expect(box.x).toBe(1110);
  });
});
