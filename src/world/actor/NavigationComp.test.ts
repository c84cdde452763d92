/*
 * Drives NavigationComp frame by frame on small drawn maps, with a real land kinematic under a
 * plain actor. The walking tests put a Navigation input into the actor's inputs, let a fixed
 * number of frames pass and then look at the arrival callback and the actor's position. The flying
 * tests call the component directly and read the Fly input that it leaves. Actor and navigation
 * are shared variables, set anew before each test.
 */
import { beforeEach, describe, expect, test, vi } from "vitest";
import { clock } from "../../engine/Clock.ts";
import { KinematicComp } from "../kinematics/KinematicComp.ts";
import { LandKinematicComp } from "../kinematics/LandKinematicComp.ts";
import { groundOf, mapOf, objectLayer } from "../testing/ground.ts";
import { PlainActor } from "../testing/PlainActor.ts";
import { ActorInputType } from "./ActorInput.ts";
import { HabitType } from "./ActorType.ts";
import { NavigationComp } from "./NavigationComp.ts";

const DT = 1 / 60;

/** A solid step at the right is reached by a drawn link, the planks at the left by jumps. */
const LEVEL = mapOf(
  `
    ....................
    ....................
    ....................
    .====...............
    ....................
    ....................
    ...=====............
    ..............######
    ..............######
    ####################`,
  objectLayer("navigations", [
    {
      x: 12.5 * 60,
      y: 540,
      polyline: [
        { x: 0, y: 0 },
        { x: 120, y: -120 },
      ],
    },
  ]),
);

let actor: PlainActor;
let navigation: NavigationComp;

/**
 * Replaces both shared variables, so a test that calls it again drops the actor made by
 * beforeEach. Each call builds its own ground, which keeps a box added by one test out of the
 * next.
 */
function stand(x: number, y: number) {
  actor = new PlainActor(groundOf(LEVEL), x, y);
  actor.add(KinematicComp, new LandKinematicComp(actor));
  navigation = actor.add(NavigationComp, new NavigationComp(actor));
}

function frames(count: number) {
  for (let i = 0; i < count; i++) {
    // The clock counts in milliseconds, the actor in seconds: one frame is about 16.7 for the one
    // and 0.0167 for the other.
    clock.step(1000 * DT);
    actor.update(DT);
  }
}

beforeEach(() => stand(700, 540));

describe("walks to a place and does there what it was sent for", () => {
  test.each([
    ["on its own ground", 700, 540, 200, 540],
    ["up over two planks", 700, 540, 100, 180],
    ["down again", 100, 180, 700, 540],
    ["up a solid step", 300, 540, 1100, 420],
    ["down over its edge", 1100, 420, 300, 540],
  ])("%s", (_, fromX, fromY, x, y) => {
    stand(fromX, fromY);
    const arrived = vi.fn();
    actor.inputs.getInput(ActorInputType.Navigation).Navigation(actor.level.getLandPlatform(x, y), x, arrived);
    // Ten seconds, which must also cover the random wait of 0.1 to 0.4 seconds before a jump.
    frames(600);
    expect(arrived).toHaveBeenCalledOnce();
    expect(actor.y).toBe(y);
    // Arrival is judged by tile column, not by the exact pixel: for x = 200 anything from 180 up
    // to 240 is column 3.
    expect(Math.floor(actor.x / 60)).toBe(Math.floor(x / 60));
    expect(navigation.destination.isValid).toBe(false);
  });
});

test.each([
  ["to the right", 100, 700],
  ["to the left", 700, 100],
])("leaps over a box that has been left in the way, %s", (_, fromX, x) => {
  stand(fromX, 540);
  // From 440 its height of 100 reaches down to the ground at 540, so it blocks the walk. The path
  // search knows only the map, so the leap has to come from the component itself.
  actor.level.addDynamicPlatform(true, 350, 440, 100, 100);
  const arrived = vi.fn();
  actor.inputs.getInput(ActorInputType.Navigation).Navigation(actor.platform, x, arrived);
  frames(400);
  expect(arrived).toHaveBeenCalledOnce();
  expect(Math.floor(actor.x / 60)).toBe(Math.floor(x / 60));
});

test("whoever is sent off during a jump sets out after landing", () => {
  const arrived = vi.fn();
  actor.inputs.getInput(ActorInputType.Jump).Jump();
  // About a sixth of a second, so the actor is still in the air when the order comes. The
  // destination is kept meanwhile, and the search waits for the landing.
  frames(10);
  actor.inputs.getInput(ActorInputType.Navigation).Navigation(actor.level.getLandPlatform(200, 540), 200, arrived);
  frames(300);
  expect(arrived).toHaveBeenCalledOnce();
});

test("gives up where no way leads, without doing anything there", () => {
  const arrived = vi.fn();
  const island = groundOf(`
    ...##
    .....
    .....
    ##...`);
  actor = new PlainActor(island, 30, 180);
  actor.add(KinematicComp, new LandKinematicComp(actor));
  navigation = actor.add(NavigationComp, new NavigationComp(actor));
  actor.inputs.getInput(ActorInputType.Navigation).Navigation(island.getLandPlatform(200, 0), 200, arrived);
  // The search yields no steps, so the destination is cleared on the ground without the callback,
  // and no move is ever asked for: x stays exactly 30.
  frames(60);
  expect(navigation.destination.isValid).toBe(false);
  expect(arrived).not.toHaveBeenCalled();
  expect(actor.x).toBe(30);
});

test("a flying actor goes straight and stops within its own reach", () => {
  actor.habit = HabitType.Flying;
  // From (700, 540) the 5 pixels to the side lie within the arrive radius and give 0, while the
  // 100 upwards give -1, as y grows downwards.
  navigation.flightMove(705, 440);
  const { x, y } = actor.inputs.getInput(ActorInputType.Fly);
  expect([x, y]).toEqual([0, -1]);
});

test("a flying actor that is held to the ground goes on when it is free", () => {
  actor.habit = HabitType.Flying;
  actor.inputs.getInput(ActorInputType.FlyNavigation).FlyNavigation(100, 100);
  navigation.update(DT);
  // Removes the order and the Fly input of the first update, so whatever shows up later can only
  // come from the destination that the component has kept.
  actor.inputs.clear();
  actor.habit = HabitType.Land;
  // A flight destination has no platform, so the land branch returns early and leaves it valid.
  navigation.update(DT);
  expect(actor.inputs.getTriggedInput(ActorInputType.Fly)).toBeUndefined();
  actor.habit = HabitType.Flying;
  navigation.update(DT);
  expect(actor.inputs.getTriggedInput(ActorInputType.Fly)).toBeDefined();
});
