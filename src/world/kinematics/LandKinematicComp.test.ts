/*
 * Runs a land-moving actor frame by frame through a small tile level and checks where it ends up,
 * how high it got and which move state it is left in. `stand` puts a new actor and its component
 * into the two shared variables, `ask` gives access to a request, and `frames` or `settle` run the
 * updates that carry it out. A request has to be made before the frame that is to obey it. y grows
 * downwards, so a higher place has a smaller y. The clock, the events and `worldServices` are
 * shared between tests, so their state has to be put back.
 */
import { afterEach, beforeEach, describe, expect, test } from "vitest";
import { StateType } from "../../battle/unit/StateType.ts";
import { E } from "../../common/E.ts";
import { Rezirevaro } from "../../common/names/Rezirevaro.ts";
import { clock } from "../../engine/Clock.ts";
import { ActorInputType } from "../actor/ActorInput.ts";
import { BattleUnitSlot } from "../actor/slots.ts";
import { Facing } from "../Consts.ts";
import { worldServices } from "../services.ts";
import { groundOf } from "../testing/ground.ts";
import { PlainActor } from "../testing/PlainActor.ts";
import { plainUnit } from "../testing/plainUnit.ts";
import { KinematicComp } from "./KinematicComp.ts";
import { LandKinematicComp } from "./LandKinematicComp.ts";
import { MoveAttrMode, MoveState } from "./states.ts";

const DT = 1 / 60;

/**
 * Tiles are 60 px wide and high. The plank is the eighth row, 7 * 60 = 420, and spans x 120 to
 * 480; the floor is the eleventh, 10 * 60 = 600. The single block at the right has its left side
 * at 19 * 60 = 1140.
 */
const LEVEL = `
  ....................
  ....................
  ....................
  ....................
  ....................
  ....................
  ....................
  ..======............
  ....................
  ...................#
  ####################`;
/** Tops of the plank and of the floor. */
const PLANK = 420;
const FLOOR = 600;

let actor: PlainActor;
let kinematic: LandKinematicComp;

/**
 * Replaces both shared variables, so a test can call it again to start over from another place.
 */
function stand(x: number, y = FLOOR) {
  actor = new PlainActor(groundOf(LEVEL), x, y);
  kinematic = actor.add(KinematicComp, new LandKinematicComp(actor));
}

const ask = (type: ActorInputType) => actor.inputs.getInput(type);

/**
 * The clock moves first, in milliseconds, then `each` makes its requests, then the actor updates,
 * so a request is dealt with in the frame it was made for. The actor gets the full DT even while
 * the clock is slowed.
 */
function frames(count: number, each?: () => void) {
  for (let i = 0; i < count; i++) {
    clock.step(1000 * DT);
    each?.();
    actor.update(DT);
  }
}

/** Runs until nothing moves the actor any more, and tells how high it got. */
function settle(each?: () => void): number {
  let top = actor.y;
  // The first 5 frames run regardless, because a request just made has not yet changed `jumping`
  // or `moveState`. The cap of 300 frames, 5 seconds, ends the loop for an actor that never comes
  // to rest.
  for (let i = 0; i < 300 && (i < 5 || kinematic.jumping || kinematic.moveState !== MoveState.None); i++) {
    frames(1, each);
    top = Math.min(top, actor.y);
  }
  return top;
}

beforeEach(() => stand(600));

test("walks as long as it is asked to, up to half its width before a wall", () => {
  frames(30, () => ask(ActorInputType.Move).Move(Facing.Right));
  expect(actor.x).toBeCloseTo(750);
  frames(1);
  expect(actor.x).toBeCloseTo(750);
  frames(200, () => ask(ActorInputType.Move).Move(Facing.Right));
  expect(actor.x).toBe(19 * 60 - 30);
});

describe("jumping", () => {
  test("reaches its height and lands where it started", () => {
    ask(ActorInputType.Jump).Jump();
    const top = settle();
    expect(FLOOR - top).toBeGreaterThan(180);
    expect(FLOOR - top).toBeLessThan(200);
    expect(actor.y).toBe(FLOOR);
    expect(kinematic.jumpCount).toBe(0);
    expect(actor.effects).toHaveLength(1);
  });

  test("twice in the air, no third time", () => {
    // The third request comes while the actor is still in the air, so it is refused and the count
    // stays at 2.
    for (const count of [1, 2, 2]) {
      ask(ActorInputType.Jump).Jump();
      frames(10);
      expect(kinematic.jumpCount).toBe(count);
    }
  });

  test("from below through a plank, and stands on it", () => {
    stand(300);
    // The plank lies 180 px above the floor and a jump rises slightly more, so the feet clear it
    // by less than 20 px before coming down on it.
    ask(ActorInputType.Jump).Jump();
    settle();
    expect(actor.y).toBe(PLANK);
  });
});

describe("falling", () => {
  test("begins two frames after walking off an edge", () => {
    stand(470, PLANK);
    // At 5 px a frame from 470, the centre is past the plank's end at 480 in the third frame, yet
    // the fourth still leaves the actor at the plank's height.
    frames(4, () => ask(ActorInputType.Move).Move(Facing.Right));
    expect([actor.x, actor.y]).toEqual([490, PLANK]);
    settle();
    expect(actor.y).toBe(FLOOR);
  });

  test("down through a plank on request, but not through solid ground", () => {
    stand(300, PLANK);
    ask(ActorInputType.Fall).Fall();
    settle();
    expect(actor.y).toBe(FLOOR);
    ask(ActorInputType.Fall).Fall();
    settle();
    expect(actor.y).toBe(FLOOR);
  });

  test("faster when asked for in the air; what was asked during the landing comes after it", () => {
    ask(ActorInputType.Jump).Jump();
    frames(20);
    ask(ActorInputType.Fall).Fall();
    frames(2);
    expect(kinematic.fastMode).toBe(true);
    // Stops in the frame that touches down, so the next request is made while the landing is still
    // going on.
    while (actor.y < FLOOR || kinematic.jumping) frames(1);
    ask(ActorInputType.Jump).Jump();
    frames(2);
    expect(kinematic.jumpCount).toBe(1);
  });
});

describe("dashing", () => {
  test("covers the way to its target and runs down if it is told to", () => {
    ask(ActorInputType.Dash).Dash(Facing.Right, 920, FLOOR);
    frames(13);
    expect(actor.x).toBeGreaterThan(910);
    expect(actor.x).toBeLessThan(950);
    expect(kinematic.moveState).toBe(MoveState.None);
    stand(600);
    // 320 px at 1600 px a second take 0.2 seconds, or 12 frames, so after 14 the dash proper is
    // over and the run-down has begun. It goes on past 950, which the plain dash stays short of.
    ask(ActorInputType.Dash).Dash(Facing.Right, 920, FLOOR, 1600, true, false, true);
    frames(14);
    expect(kinematic.dashSlowDowning).toBe(true);
    settle();
    expect(actor.x).toBeGreaterThan(950);
  });

  test("hovers when it has run down, if it is told both", () => {
    ask(ActorInputType.Dash).Dash(Facing.Right, 920, FLOOR, 1600, true, true, true);
    // A Set keeps the order of first appearance, so its last three entries show the sequence of
    // states. The callback runs before each update and records what the previous frame left.
    const states = new Set<MoveState>();
    settle(() => states.add(kinematic.moveState));
    expect([...states].slice(-3)).toEqual([MoveState.Dash, MoveState.DashSlownDown, MoveState.Floating]);
    expect(kinematic.moveState).toBe(MoveState.None);
  });

  test.each([20, 300])("of %i px covers just these", (distance) => {
    ask(ActorInputType.Dash).Dash(Facing.Right, 600 + distance, FLOOR);
    settle();
    expect(actor.x).toBeCloseTo(600 + distance);
  });

  test("that a blow cuts short leaves the blow its end", () => {
    ask(ActorInputType.Dash).Dash(Facing.Right, 920, FLOOR, 1600, true, false, true);
    frames(3);
    ask(ActorInputType.KnockFly).KnockFly(Facing.Left, 60, 0, 0.2);
    frames(30);
    expect(kinematic.moveState).toBe(MoveState.None);
  });

  test("to its own place is no move at all", () => {
    ask(ActorInputType.Dash).Dash(Facing.Right, 600, FLOOR, 1600, true, true, true);
    frames(3);
    expect([actor.x, actor.y, kinematic.moveState]).toEqual([600, FLOOR, MoveState.None]);
  });
});

test("a knock throws the actor away and back to its height; one without time is ignored", () => {
  ask(ActorInputType.KnockFly).KnockFly(Facing.Left, 200, 100, 0.5);
  const top = settle();
  expect(Math.abs(FLOOR - top - 100)).toBeLessThan(10);
  expect(Math.abs(actor.x - 400)).toBeLessThan(15);
  expect(actor.y).toBe(FLOOR);
  const { x } = actor;
  ask(ActorInputType.KnockFly).KnockFly(Facing.Left, 200, 100, 0);
  // Asked for in the same frame as the knock without time: the step of 5 px shows that such a
  // knock does not hold back requests of lower rank.
  ask(ActorInputType.Move).Move(Facing.Right);
  frames(1);
  expect(actor.x).toBeCloseTo(x + 5);
});

test("a knock that ends in the air goes on at the speed it had", () => {
  stand(300, PLANK);
  ask(ActorInputType.KnockFly).KnockFly(Facing.Right, 300, 100, 0.5);
  // The way of the previous frame. It is positive only once the actor is coming down, so the rise
  // is not compared.
  let before = 0;
  for (let i = 0; i < 60 && actor.y < FLOOR; i++) {
    const { y } = actor;
    frames(1);
    // Gravity adds about a pixel a frame to the way of a frame.
    if (before > 0 && actor.y < FLOOR) expect(actor.y - y).toBeLessThan(before + 3);
    before = actor.y - y;
  }
  expect(actor.y).toBe(FLOOR);
});

test("a pull along solid ground leaves its victim on it", () => {
  frames(15, () => ask(ActorInputType.Suck).Suck(800, FLOOR, 600));
  settle();
  expect(actor.x).toBeGreaterThan(700);
  expect(actor.y).toBe(FLOOR);
});

test.each([
  ["up", 400, PLANK, 600, FLOOR],
  ["down", 600, FLOOR, 440, PLANK],
  ["across", 900, FLOOR, 700, FLOOR],
])("a safe jump %s comes down within a tile of its target", (_, x, y, fromX, fromY) => {
  stand(fromX, fromY);
  // Fighters shape their own jumps, but not this one.
  actor.moveAttrMode = MoveAttrMode.FromUnit;
  actor.add(BattleUnitSlot, { unit: plainUnit({}) });
  ask(ActorInputType.SafeJump).SafeJump(actor.level.getLandPlatform(x, y)!, x);
  settle();
  expect(actor.y).toBe(y);
  expect(Math.abs(actor.x - x)).toBeLessThan(60);
});

describe("a forced path", () => {
  const switches: boolean[] = [];
  // The inner point stands twice in a row, which gives the path a section of length 0.
  const path = [
    { x: 600, y: FLOOR },
    { x: 700, y: 500 },
    { x: 700, y: 500 },
    { x: 800, y: 400 },
  ];
  beforeEach(() => {
    worldServices.handCtrl = { handCtrlSwitches: (open) => switches.push(open) };
    switches.length = 0;
  });
  afterEach(() => {
    worldServices.handCtrl = undefined;
  });

  test("waits at inner points in slow motion, then goes on to its end", () => {
    ask(ActorInputType.ForceMove).ForceMove(path, 500);
    // The first section is 141 px long, about 17 frames at 500 px a second, so after 20 frames the
    // actor has reached the inner point.
    frames(20);
    expect(kinematic.forceMoveing).toBe(true);
    expect(clock.scale).toBeLessThan(0.5);
    frames(120);
    expect(Math.abs(actor.x - 800)).toBeLessThan(15);
    expect(switches).toEqual([false, true]);
    expect(clock.scale).toBe(1);
  });

  test("a tap spares the wait", () => {
    const tapped = () => 9;
    E.on(Rezirevaro.Evt.GET_FORCE_MOVE_CLICK_COUNT, undefined, tapped);
    ask(ActorInputType.ForceMove).ForceMove(path, 500);
    frames(35);
    // Removed before the assertions, so that a failing one cannot leave the listener to later
    // tests.
    E.off(Rezirevaro.Evt.GET_FORCE_MOVE_CLICK_COUNT, undefined, tapped);
    expect(clock.scale).toBe(1);
    expect(actor.x).toBeGreaterThan(750);
  });

  // The callbacks read `actor` when they are called, not when the table is built, since a new
  // actor is made for each test.
  test.each([
    ["is destroyed", () => actor.destroy()],
    ["no longer moves by itself", () => actor.enableComp(KinematicComp, false)],
  ])("gives back the game's speed and the player's control when its hero %s", (_, end) => {
    ask(ActorInputType.ForceMove).ForceMove(path, 500);
    frames(20);
    end();
    expect(clock.scale).toBe(1);
    expect(switches).toEqual([false, true]);
  });

  test("cut short by a blow, it gives back the game's speed and the player's control", () => {
    ask(ActorInputType.ForceMove).ForceMove(path, 500);
    frames(20);
    ask(ActorInputType.KnockFly).KnockFly(Facing.Left, 100, 50, 0.3);
    frames(1);
    expect(clock.scale).toBe(1);
    expect(switches).toEqual([false, true]);
  });
});

test("who is held stands still but can be pushed aside, and super armour refuses blows", () => {
  const states = new Set<number>();
  const unit = plainUnit({
    state: { get: (type) => states.has(type), checkStateCantMove: () => states.has(StateType.STUNNED) },
  });
  actor.add(BattleUnitSlot, { unit });
  states.add(StateType.STUNNED).add(StateType.SUPER_ARMOR);
  ask(ActorInputType.KnockFly).KnockFly(Facing.Left, 100, 50, 0.3);
  ask(ActorInputType.Jump).Jump();
  ask(ActorInputType.Move).Move(Facing.Right);
  frames(3);
  expect([actor.x, actor.y]).toEqual([600, FLOOR]);
  // The slide is begun again after the hold has stopped the actor, so 6 frames at 600 px a second
  // still push it 60 px.
  frames(6, () => ask(ActorInputType.Slide).Slide(Facing.Right, 600));
  expect(actor.x).toBeCloseTo(660);
});
