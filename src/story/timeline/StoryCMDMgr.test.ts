/*
 * Plays short story scenes in a small world with two standing actors and checks what they do to
 * actors, camera, effects and the pause. A fresh world, player and stand-up pair are built before
 * each test and share module variables, so a test that opens another world must assign it to
 * `world` again. Scenes go in through `play` or the player's own setters, and time passes only
 * when `run` or `clock.step` is called. The effect tests go round the player and call the effect's
 * `update` directly, with times they choose.
 */
import { afterEach, beforeAll, beforeEach, describe, expect, test, vi } from "vitest";
import { E } from "../../common/E.ts";
import { UI } from "../../common/names/UI.ts";
import { clock } from "../../engine/Clock.ts";
import { Node } from "../../engine/Node.ts";
import { film } from "../../engine/pace.ts";
import { loadScenePack } from "../../engine/scene/scenePack.ts";
import type { Actor } from "../../world/actor/Actor.ts";
import { ActorFactory } from "../../world/actor/ActorFactory.ts";
import { ActorType } from "../../world/actor/ActorType.ts";
import { KinematicSlot, NavigationSlot } from "../../world/actor/slots.ts";
import { CameraType } from "../../world/CameraType.ts";
import { current } from "../../world/current.ts";
import { worldServices } from "../../world/services.ts";
import { ActorChatterComp } from "../../world/signs/ActorChatterComp.ts";
import "../../world/signs/comps.ts";
import { useRows } from "../../world/testing/rows.ts";
import { leaveWorld, openWorld } from "../../world/testing/world.ts";
import type { World } from "../../world/World.ts";
import type { StoryCommand } from "./commands.ts";
import { StoryCMDTypeEnum } from "./commands.ts";
import { pointsOf, StoryCMDEffMoveInfo } from "./StoryCMDEffMoveInfo.ts";
import { StoryCMDMgr } from "./StoryCMDMgr.ts";

const { Move, Visible, TurnAround, CameraMove, Empty, PopoChatter, PlaySound, ActorGoDie } = StoryCMDTypeEnum;

const PLAN = `
  ........................
  ........................
  ........................
  ........................
  ........................
  ........................
  ........................
  ........................
  ........................
  ........................
  ........................
  ########################`;
/**
 * Top edge of the solid row: eleven open rows of 60 pixels lie above it, so an actor on his feet
 * has y = 660.
 */
const GROUND = 11 * 60;

const [Anna, Ben] = [701, 702];
let world: World;
let player: StoryCMDMgr;
let anna: Actor;
let ben: Actor;
let hands: { isCanHandler: boolean; handlerActor?: Actor; handCtrlSwitches(): void };
let undo: () => void;

/**
 * The position is set before `land`, so the actor begins on the floor at the given x.
 */
function stand(id: number, x: number): Actor {
  const { actor } = new ActorFactory(world, ActorType.NPC, id, 40, 100).animable().kinematic().navigable().chatter();
  actor.setPosition(x, GROUND);
  actor.land();
  actor.init();
  actor.look.load("nobody.sk");
  return actor;
}

beforeAll(loadScenePack);
beforeEach(() => {
  vi.spyOn(console, "error").mockReturnValue();
  undo = useRows({ monster: [], skin: [] });
  world = openWorld(PLAN);
  player = new StoryCMDMgr();
  anna = stand(Anna, 200);
  ben = stand(Ben, 900);
  // A plain object takes the place of the fight controls. Its `handlerActor` makes Anna the hero
  // for the player, though she is built as an NPC like Ben.
  hands = { isCanHandler: true, handlerActor: anna, handCtrlSwitches() {} };
  worldServices.handCtrl = hands;
  // Six pictures for the actors to settle before the test begins.
  run(0.1);
});
// The services, the rows and the spies outlive a test, so whatever stays set here would reach the
// next one.
afterEach(() => {
  leaveWorld();
  worldServices.handCtrl = worldServices.story = undefined;
  undo();
  vi.restoreAllMocks();
});

/**
 * Steps the clock first and the world second, one sixtieth of a second at a time. The small
 * tolerance absorbs what repeated subtraction leaves over: without it `run(0.1)` could take a
 * seventh step instead of six.
 */
function run(seconds: number) {
  for (let left = seconds; left > 1e-6; left -= 1 / 60) {
    clock.step(1000 / 60);
    current.world?.update(1 / 60);
  }
}

/** A command to Ben. */
const at = (FrameIndex: number, CMDType: StoryCMDTypeEnum, more: Partial<StoryCommand> = {}): StoryCommand => ({
  FrameIndex,
  CMDType,
  Tid: 100000,
  ActorType: ActorType.NPC,
  ActorId: Ben,
  ...more,
});

/**
 * At 10 frames a second one frame lasts 100 ms, so a command at frame 20 is due after 2 s. The
 * null entry and the empty track 7 go along in every scene, so the player has to cope with both.
 */
const play = (...commands: StoryCommand[]) =>
  player.setStoryDataByStr(JSON.stringify({ FrameRate: 10, Datas: { 100000: [null, ...commands], 7: [] } }), 0);

describe("gives fight and hands back", () => {
  // Read in this order: a scene is running, the world is paused, the hands may be used. During a
  // scene that is true, true, false; afterwards it has to be the exact opposite.
  const free = () => [player.isPlay || film.isRunning, world.pause, hands.isCanHandler];

  test.each<[road: string, go: () => void]>([
    ["when it has played out", () => run(1.2)],
    ["when it is skipped", () => player.destroy()],
    [
      "when another scene has taken its place",
      () => {
        // The first scene is halfway to its frame 10 here. The new one ends after 0.1 s, and 0.4 s
        // later the old one would still be running, so everything is free only if the old scene
        // gave up its hold too.
        play(at(1, Empty));
        run(0.4);
      },
    ],
    [
      "when one of its commands fails",
      () => {
        vi.spyOn(player, "exeCMDTurnAround").mockImplementation(() => {
          throw new Error("no");
        });
        run(1.2);
      },
    ],
  ])("%s", (_, go) => {
    play(at(2, TurnAround, { Facing: -1 }), at(10, Empty));
    run(0.5);
    expect(free()).toEqual([true, true, false]);
    go();
    expect(free()).toEqual([false, false, true]);
  });

  test("but no pause that somebody else holds", () => {
    // A hold counts separately from the story's own: both a scene that ends and one that is
    // skipped give the hands back, but the world stays paused until `release`.
    const release = world.hold();
    for (const end of [() => run(0.3), () => player.destroy()]) {
      play(at(1, Empty));
      end();
      expect(free()).toEqual([false, true, true]);
    }
    release();
    expect(world.pause).toBe(false);
  });

  test("when its world goes, whose pause isn't the next one's", () => {
    // Frame 100 is 10 s away, so this scene cannot have ended by itself when its world is left.
    play(at(100, Empty));
    leaveWorld();
    world = openWorld(PLAN);
    expect(free()).toEqual([false, false, true]);
    run(0.2);
    expect(free()).toEqual([false, false, true]);
  });

  test("also to whoever waits while nothing plays, with all screens", () => {
    const shown = vi.fn();
    E.on(UI.Evt.MAIN_UI_SET_VISIBLE, world, shown);
    // Set directly, not through `hold`, so nobody owns this pause and `destroy` clears it even
    // with no scene playing.
    world.pause = true;
    player.destroy();
    expect(world.pause).toBe(false);
    expect(shown).toHaveBeenCalledWith(true);
  });

  // Such a rate falls back to 24 frames a second: the command at frame 24 is due after 1 s, so the
  // scene still plays at 0.9 s and is over at 1.1 s.
  test.each([0, null])("after a frame rate of %j as well", (FrameRate) => {
    player.setStoryData({ FrameRate: FrameRate as number, Datas: { 1: [at(24, Empty)] } }, 0);
    run(0.9);
    expect(player.isPlay).toBe(true);
    run(0.2);
    expect(free()).toEqual([false, false, true]);
  });
});

test("text that is no scene changes nothing", () => {
  expect(() => player.setStoryDataByStr("{", 0)).toThrow();
  player.setStoryDataByStr("", 0);
  expect([player.isPlay, world.pause]).toEqual([false, false]);
});

test("what is due together runs from the last to the first, and each frame in its time", () => {
  const heard: number[] = [];
  E.on("SOUND_PLAY", player, (id: number) => heard.push(id));
  play(...[0, 3, 3, 4].map((frame, i) => at(frame, PlaySound, { NumParam: i })));
  run(0.05);
  expect(heard).toEqual([0]);
  // One long step makes frames 3 and 4 due together. They run backwards through the list, so sound
  // 3 of frame 4 is heard before 2 and 1 of frame 3.
  clock.step(400);
  expect(heard).toEqual([0, 3, 2, 1]);
});

describe("its actors", () => {
  test("are found by kind, by their point or by their ids", () => {
    // The upper 16 bits hold 2, the same number that is given to `setStoryData` below, and the
    // lower bits hold the 5 that commands name.
    ben.spawnerId = (2 << 16) | 5;
    player.setStoryData({ FrameRate: 24, Datas: { 1: [at(9, Empty)] } }, 2);
    // `at` always fills in Ben's `ActorId`. The hero is found in spite of it, and a spawner index
    // that nobody has gives undefined instead of falling back to Ben.
    const ask = (more: Partial<StoryCommand>) => player.getHandlerActor(at(0, Empty, more));
    expect(ask({ ActorType: ActorType.Hero })).toBe(anna);
    expect(ask({ SpawnerId: 5, SpawnerIndex: 0 })).toBe(ben);
    expect(ask({ SpawnerId: 5, SpawnerIndex: 1 })).toBeUndefined();
    expect(ask({ ActorId: Anna })).toBe(anna);
    expect(ask({ ActorId: 9 })).toBeUndefined();
    expect(player.checkAllActorAlive()).toBe(true);
  });

  test("walk while everything else stands still", () => {
    play(at(0, Move, { TargetX: 600, TargetY: GROUND - 100 }), at(30, Empty));
    run(2.5);
    expect(Math.abs(ben.x - 600)).toBeLessThan(60);
  });

  test("are put elsewhere at once, also into the air", () => {
    play(at(0, Move, { TargetX: 400, TargetY: 300, BoolParam: true }));
    // Only the clock is stepped, not the world, so the place is read before a world update could
    // let him fall.
    clock.step(17);
    expect([ben.x, ben.y]).toEqual([400, 300]);
  });

  // Bends from Ben's place towards (800, 100) and ends at (700, 500), which is 160 pixels above
  // the floor. He therefore has to fall once the curve lets go of him.
  const curve = { TargetX: 700, TargetY: 500, NumParam: 800, NumParam2: 100, BoolParam2: true };

  test("fly along a curve, and stand on their own feet again", () => {
    play(at(0, Move, { ...curve, Duration: 500 }));
    run(0.25);
    expect(ben.y).toBeLessThan(500);
    expect(ben.isCompEnable(KinematicSlot)).toBe(false);
    run(0.3);
    expect([ben.x, Math.round(ben.y)]).toEqual([700, 500]);
    run(1);
    expect([ben.isCompEnable(KinematicSlot), ben.isCompEnable(NavigationSlot), ben.y]).toEqual([true, true, GROUND]);
  });

  // `curvePoints` raises the count to 1, since a count of 0 would divide 0 by 0. After the first
  // 17 ms the time is already past the duration, so the last point is taken.
  test.each([0, -500])("are at the end of a curve of %d ms at once", (Duration) => {
    play(at(0, Move, { ...curve, Duration }));
    clock.step(17);
    clock.step(17);
    expect([ben.x, ben.y]).toEqual([700, 500]);
  });

  // A skipped curve must switch his movement components on again, or he would hang in the air
  // where it stopped.
  test("fall out of a curve that is skipped", () => {
    play(at(0, Move, { ...curve, Duration: 5000 }));
    run(1);
    player.destroy();
    run(1);
    expect(ben.y).toBe(GROUND);
  });

  test("follow their hero again, if they live", () => {
    ben.isFollowLead = true;
    play(at(0, Move), at(2, Empty));
    run(0.05);
    expect(ben.isFollowLead).toBe(false);
    run(0.3);
    expect(ben.isFollowLead).toBe(true);
  });

  // Skipping applies the later `Visible` at once, without its 400 ms fade, but leaves out
  // `ActorGoDie`: he is visible and still in the world.
  test("whom a skipped scene has hidden are as it would have left them", () => {
    play(at(0, Visible, { Alpha: 0 }), at(20, Visible, { Alpha: 1, Duration: 400 }), at(30, ActorGoDie));
    run(0.2);
    expect(ben.skeletonBody.alpha).toBe(0);
    player.destroy();
    expect([ben.skeletonBody.alpha, world.actors.includes(ben)]).toEqual([1, true]);
  });

  test("fade away and are gone, unless they are to be seen again", () => {
    // The `Visible` at 0.2 s comes before the 500 ms fade is over and calls off the removal. The
    // second scene lacks it, so there he goes.
    play(at(0, ActorGoDie, { Duration: 500 }), at(2, Visible, { Alpha: 1 }));
    run(1);
    expect(world.actors).toContain(ben);
    play(at(0, ActorGoDie, { Duration: 500 }));
    run(1);
    expect(world.actors).not.toContain(ben);
  });

  test("speak for as long as they are told to", () => {
    // The scene lasts 2 s, so the silence at 0.7 s comes from the 600 ms of the speech and not
    // from the scene's end.
    play(at(0, PopoChatter, { ChatContent: "…", ChatDuraTime: 600 }), at(20, Empty));
    const isTalking = () => ben.getComp(ActorChatterComp)!.isChatting;
    run(0.5);
    expect(isTalking()).toBe(true);
    run(0.2);
    expect(isTalking()).toBe(false);
  });
});

describe("an effect", () => {
  const way = (more: Partial<StoryCommand>) => {
    const effect = new StoryCMDEffMoveInfo();
    // A real node supplies position, scale and events; only `play` is a stub, so "stopped" has to
    // be emitted by hand.
    const sk = Object.assign(new Node(), { play: vi.fn() });
    const onEnd = vi.fn();
    const command = at(0, StoryCMDTypeEnum.ShowEff, { StartX: 0, StartY: 0, TargetX: 300, TargetY: 0, ...more });
    effect.begin(command, pointsOf(command));
    effect.show(sk as never, onEnd);
    return { effect, sk, onEnd };
  };

  test("moves at one speed through all its points", () => {
    // Reading stops at "junk", which leaves pieces of 300 and 100 pixels: 400 pixels in 400 ms.
    // `update` places the effect before it adds the time, so the first call still shows the start.
    const { effect, sk } = way({ StrParam: "300,100:junk", Duration: 400 });
    const places = [0, 1, 2, 3].map(() => {
      effect.update(100);
      return [sk.x, sk.y];
    });
    expect(places).toEqual([0, 100, 200, 300].map((x) => [x, 0]));
  });

  test("pulses, and goes at the end of its way", () => {
    const { effect, sk } = way({ Scale: 2, NumParam: 600, NumParam2: 2, Duration: 1500, AutoDestroy: true });
    // Two pulses of 600 ms: the size is 1 at 300 and 900 ms, halfway through each, and 2 at 0, 600
    // and 1200 ms. The sixth call finds 1500 ms passed and, because of `AutoDestroy`, answers
    // true.
    const sizes = [0, 1, 2, 3, 4].map(() => [effect.update(300), sk.scaleX]);
    expect(sizes).toEqual([2, 1, 2, 1, 2].map((size) => [false, size]));
    expect(effect.update(300)).toBe(true);
  });

  test("is played as often as it should be", () => {
    // The first "stopped" starts the second playing, and the next one reaches the count of 2 and
    // reports the end.
    const { sk, onEnd } = way({ Count: 2 });
    sk.emit("stopped");
    expect(onEnd).not.toHaveBeenCalled();
    sk.emit("stopped");
    expect(onEnd).toHaveBeenCalledOnce();
  });
});

describe("the camera", () => {
  test("goes where it is sent, and comes back to the hero", () => {
    world.setFocusActor(anna);
    run(1);
    play(at(0, CameraMove, { TargetX: 1300, TargetY: 300, CameraSpeed: 3, CameraScale: 1.4 }), at(20, Empty));
    // Stops just short of frame 20, while the scene still holds the camera; the next 2 s cover its
    // end and the way back.
    run(1.9);
    expect(world.camera.cameraType).toBe(CameraType.NoFocus);
    expect(world.camera.scale).toBeCloseTo(1.4, 1);
    run(2);
    expect(world.camera.cameraType).toBe(CameraType.HeroFocus);
    expect(world.camera.scale).toBeCloseTo(world.scale, 1);
  });
});
