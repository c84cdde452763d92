/*
 * Drives the animation component through a whole actor in a headless world, and checks which
 * action it shows and which events it tells. Before each test a world, a monster and skeleton
 * files with simply timed moves are set up, and a small component on the actor writes the events
 * of each frame to `heard`. The tests give input or casts, let frames go by and compare. Several
 * empty `heard` halfway, so that only what follows counts.
 */
import { afterEach, beforeEach, describe, expect, test, vi } from "vitest";
import { GameGlobal } from "../../common/GameGlobal.ts";
import { clock } from "../../engine/Clock.ts";
import { HeadlessHost } from "../../engine/HeadlessHost.ts";
import { setHost } from "../../engine/Host.ts";
import { stage } from "../../engine/Stage.ts";
import { ActionType } from "../actor/ActionType.ts";
import type { Actor } from "../actor/Actor.ts";
import { ActorComp } from "../actor/ActorComp.ts";
import { ActorComps } from "../actor/ActorComps.ts";
import { ActorEvents } from "../actor/ActorEvents.ts";
import { ActorFactory } from "../actor/ActorFactory.ts";
import { ActorInputType } from "../actor/ActorInput.ts";
import { ActorType } from "../actor/ActorType.ts";
import { Facing } from "../Consts.ts";
import { useRows } from "../testing/rows.ts";
import { leaveWorld, openWorld } from "../testing/world.ts";
import type { World } from "../World.ts";
import { AnimComp } from "./AnimComp.ts";

const FLOOR = 300;
const PLAN = `
  ....................
  ....................
  ....................
  ....................
  ....................
  ####################`;

/**
 * Durations and label times are in milliseconds, while the component counts its own time in
 * seconds.
 */
const lasting = (duration: number, labels: object[] = []) => ({ duration, labels });
const moves = {
  idle: lasting(1000),
  run: lasting(400),
  jump_1: lasting(300),
  pre_fall: lasting(100),
  fall: lasting(300),
  landing: lasting(100),
  behit: lasting(200),
  die: lasting(300),
  show_wakeup: lasting(200),
  slash: lasting(300, [
    { name: "launch", time: 50 },
    { name: "hit", time: 100, stringValue: "wide" },
    { name: "backswing", time: 200 },
  ]),
  shout: lasting(200),
  drill: lasting(800, [
    { name: "loopStart", time: 200 },
    { name: "loopTrigger", time: 600 },
  ]),
};
const skeleton = JSON.stringify({
  width: 60,
  height: 120,
  bones: [{ name: "root" }],
  slots: [],
  animations: Object.entries(moves).map(([name, move]) => ({ name, ...move })),
});

let world: World;
let clearRows: () => void;
let actor: Actor;
let animation: AnimComp;
/** What its fighter would read, frame by frame. */
let heard: string[];

beforeEach(async () => {
  const host = new HeadlessHost();
  // Both skins have the same content, so a change of skin changes nothing but the skeleton object.
  for (const name of ["a", "b"]) host.files.set(`${name}.sk`, skeleton);
  setHost(host);
  clearRows = useRows({
    monster: [{ id: 100, scale: 1 }],
    feel: [],
  });
  world = openWorld(PLAN);
  stage.addChild(world.lightRoot);

  heard = [];
  actor = new ActorFactory(world, ActorType.Monster, 100, 60, 120).kinematic().animable().actor;
  animation = actor.getComp(AnimComp)!;
  class Reader extends ActorComp {
    override update() {
      for (const { name, intValue } of animation.animEvents) heard.push(`${name} ${intValue}`);
    }
  }
  actor.addComp(ActorComps.BattleUnit, new Reader(actor));
  // It only reads along, and fights nobody.
  const getComp = actor.getComp.bind(actor);
  // AnimComp must not find the reader in the fighter's place. It has no unit, so each cast would
  // pass for one that goes with a movement, and would never be played.
  vi.spyOn(actor, "getComp").mockImplementation((kind) =>
    kind.type === ActorComps.BattleUnit ? undefined : getComp(kind),
  );
  actor.setPosition(300, FLOOR);
  actor.markLandPlatform();
  await wear("a");
});
afterEach(() => {
  leaveWorld();
  clearRows();
  // Some tests put root motions here. The object is global, so they would carry the figure along
  // in later tests, too.
  GameGlobal.ResMeta = {};
});

async function wear(skin: string) {
  const before = actor.skeleton;
  actor.look.load(`${skin}.sk`);
  actor.look.wake();
  // A skin without a file never brings a skeleton, so a failed look has to end the wait as well.
  await vi.waitFor(() => expect(actor.look.hasFailed || actor.skeleton !== before).toBe(true), { interval: 1 });
}

/** Frames of 10 ms. */
const frames = (count: number, each?: () => void) => {
  // The clock takes milliseconds and the actor seconds. `each` runs between the two, so input
  // given there is in place when the actor updates.
  for (let i = 0; i < count; i++) {
    clock.step(10);
    each?.();
    actor.update(0.01);
  }
};
const cast = (name: string, id = 7, loops = 0) => actor.addCastEvent(id, name, false, loops);

test("it stands, runs, jumps, turns over at the top, falls and lands", () => {
  const shown: string[] = [];
  const look = () => animation.animName !== shown.at(-1) && shown.push(animation.animName);
  frames(3, look);
  frames(10, () => {
    actor.inputs.getInput(ActorInputType.Move).Move(Facing.Left);
    look();
  });
  expect(actor.facing).toBe(Facing.Left);
  actor.inputs.getInput(ActorInputType.Jump).Jump();
  frames(120, look);
  // Before the first animation the name is empty, and `look` has noted that, too.
  expect(shown.filter(Boolean)).toEqual(["idle", "run", "jump_1", "pre_fall", "fall", "landing", "idle"]);
});

describe("a cast", () => {
  test("tells its launch, blows and backswing once, with its number", () => {
    frames(1);
    heard.length = 0;
    cast("slash");
    frames(60);
    const told = heard.filter((event) => !/start|stopped|complete/.test(event));
    // The label at 200 ms sets the cast's number to 0, so the end of the animation at 300 ms adds
    // no second backswing.
    expect(told).toEqual(["launch 7", "hit 7", "backswing 7"]);
  });

  test("without labels launches when it starts, and swings back at its end", () => {
    cast("shout");
    frames(2);
    expect(heard).toContain("launch 7");
    expect(heard).not.toContain("backswing 7");
    // With the two frames before, this makes 270 ms, past the 200 ms that the shout lasts.
    frames(25);
    expect(heard).toContain("backswing 7");
  });

  test("is heard after a change of skin, too", async () => {
    // The component has to move its label listener from the old skeleton to the new one, or the
    // hit would go unheard.
    await wear("b");
    cast("slash");
    frames(40);
    expect(heard).toContain("hit 7");
  });

  test("loops between its marks, and a loop that was broken off swallows no later cast", () => {
    // By the marks at 200 and 600 ms a pass takes 400 ms. The lead of 200 and three passes make
    // 1400 ms, which lies between the checks at 1000 and 1600.
    cast("drill", 7, 3);
    frames(100);
    expect(animation.action).toBe(ActionType.cast);
    frames(60);
    expect(animation.action).toBe(ActionType.idle);
    expect(actor.loopCount).toBe(0);

    cast("drill", 8, 3);
    frames(70);
    // Broken off from outside after 700 ms, the loop misses the ending in which the component
    // clears it. Cast 9 has to start all the same.
    actor.loopCount = 0;
    heard.length = 0;
    cast("drill", 9, 3);
    frames(2);
    expect(heard).toContain("launch 9");
  });

  test("carries the figure along, the way it looked at the beginning", () => {
    const frames_ = [
      { time: 0, x: 0, y: 0 },
      { time: 0.1, x: 40, y: 0 },
    ];
    GameGlobal.ResMeta = { a: { rootMotions: { slash: frames_ } } };
    actor.setFacing(Facing.Left);
    cast("slash");
    frames(15);
    // From 300 the 40 pixels go left, to 260. The 150 ms that have passed reach beyond the last
    // key at 0.1 s.
    expect(actor.x).toBeCloseTo(260, 0);
  });

  test("lets go at once of a figure that the player wants to jump", () => {
    GameGlobal.ResMeta = { a: { rootMotions: { slash: [{ time: 0, x: 0, y: 0 }] } } };
    cast("slash");
    frames(3);
    // Ends the root motion and marks the cast as stale, so the jump needn't wait for the rest of
    // its 300 ms.
    animation.breakCast();
    actor.inputs.getInput(ActorInputType.Jump).Jump();
    frames(2);
    expect(animation.action).toBe(ActionType.jump_1);
    expect(actor.y).toBeLessThan(FLOOR);
  });
});

test("a blow holds the figure for a moment", () => {
  cast("slash");
  frames(3);
  // The argument is a time in seconds: 0.1 holds the figure for about ten frames. So nine frames
  // stay silent, although the launch is due at 50 ms, and the next twelve get past the hit at 100
  // ms.
  animation.setAnimPlaybackRate(0.1);
  heard.length = 0;
  frames(9);
  expect(heard).toEqual([]);
  frames(12);
  expect(heard).toContain("hit 7");
});

test("who has no skeleton yet wakes up when it comes; who never gets one doesn't stay for ever", async () => {
  vi.spyOn(console, "warn").mockImplementation(() => {});
  actor.look.skeleton = undefined;
  actor.addEvent(ActorEvents.WakeUp);
  frames(3);
  expect(animation.action).not.toBe(ActionType.show_wakeup);
  await wear("b");
  frames(1);
  expect(animation.action).toBe(ActionType.show_wakeup);

  actor.look.skeleton = undefined;
  // The host has no such file, so the look fails and the component stops waiting for it. Without a
  // skeleton an animation lasts 0 seconds, and dying is complete in the frame in which it begins.
  await wear("gone");
  actor.dead = true;
  heard.length = 0;
  frames(2);
  expect(heard).toContain(`complete ${ActionType.die}`);
});

test("switched off, it tells nothing; switched on, it shows what the actor does by then", () => {
  cast("slash");
  frames(2);
  actor.enableComp(AnimComp, false);
  heard.length = 0;
  // Played past the component. In 300 ms the labels of the slash come by, and are dropped because
  // the component is off.
  actor.skeleton!.play("slash");
  frames(30);
  expect(heard).toEqual([]);
  actor.enableComp(AnimComp, true);
  frames(2);
  expect(actor.skeleton!.animation).toBe("idle");
});
