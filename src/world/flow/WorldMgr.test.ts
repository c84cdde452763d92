/*
 * Takes WorldMgr through whole switches between worlds on a clock that is stepped by hand. Levels
 * come from a small plan, the server call is a mock, and the modes of city and fight merely lift
 * the cover, so a switch succeeds unless a test spoils one of these. frame() moves time and lets
 * promises settle; arrive() repeats it until the wanted world stands and is no longer paused. What
 * counts afterwards is the current world, the tips shown and the calls to the server.
 */
import { afterEach, beforeEach, expect, test, vi } from "vitest";
import { E } from "../../common/E.ts";
import { Evt } from "../../common/Evt.ts";
import { UI } from "../../common/names/UI.ts";
import { clock } from "../../engine/Clock.ts";
import type { Node } from "../../engine/Node.ts";
import { stage } from "../../engine/Stage.ts";
import { setGlobalPlayer } from "../../model/player/rootPlayer.ts";
import { NetMgr } from "../../net/NetMgr.ts";
import type { Actor } from "../actor/Actor.ts";
import { ActorType } from "../actor/ActorType.ts";
import { BrainSlot } from "../actor/slots.ts";
import { current } from "../current.ts";
import { modes } from "../registry.ts";
import { properties } from "../testing/ground.ts";
import { useRows } from "../testing/rows.ts";
import { leaveWorld, levelOf, openStage } from "../testing/world.ts";
import { WorldType } from "../WorldType.ts";
import { liftCover } from "./covers.ts";
import { WorldMgr } from "./WorldMgr.ts";

const { RezirevaroMainCity: City, Rezirevaro: Fight, Home, Training, Guild } = WorldType;
const HARBOUR = 101;
const MEADOW = 1;

const PLAN = `
  ........
  ........
  ########`;
const PORT = { type: "Port", x: 240, y: 110, properties: properties({ id: 1 }) };

let missing = false;
class TestMgr extends WorldMgr {
  protected override async createLevel() {
    if (missing) throw new Error("no map");
    return levelOf(PLAN, PORT);
  }
}

const enterStoryInstance = vi.fn();
const tips: string[] = [];
const told = (text: string) => tips.push(text);
let mgr: TestMgr;
let undo: () => void;

beforeEach(() => {
  missing = false;
  tips.length = 0;
  openStage();
  vi.spyOn(console, "log").mockReturnValue();
  vi.spyOn(console, "error").mockReturnValue();
  enterStoryInstance.mockReset().mockResolvedValue(undefined);
  // Both chapters need a row and a gate, or enterChapter() refuses before anything is requested.
  undo = useRows({
    play: [
      { id: 2, type: 2, mapId: 1001 },
      { id: 4, type: 4, sort: 1, chapterId: HARBOUR },
    ],
    storyInstanceEasyChapter: [
      { id: HARBOUR, stroyIds: [HARBOUR], gateId: 1 },
      { id: MEADOW, stroyIds: [MEADOW], gateId: 1 },
    ],
    storyInstance: [
      { id: HARBOUR, mapId: 1001 },
      { id: MEADOW, mapId: 1101 },
    ],
    gate: [{ id: 1, tiledMapId: 1 }],
    map: [],
    skill: [],
    skilleffect: [],
    buff: [],
    buffEffect: [],
    MotionComposite: [],
  });
  setGlobalPlayer({ hero: { main: { uid: 1 } }, storyInstance: { getStar: () => 0, trigger: {} } } as any);
  Object.assign(NetMgr.inst, { _rpc: { storyInstance: { enterStoryInstance } } });
  E.on(Evt.TIP_NOTICE, tips, told);
  // beginWorld() holds the world until the cover is lifted, so a mode that does this in begin() is
  // ready at once.
  for (const type of [City, Fight]) modes[type] = () => ({ begin: liftCover });
  mgr = new TestMgr();
});
afterEach(() => {
  leaveWorld();
  E.off(Evt.TIP_NOTICE, tips, told);
  for (const type of [City, Fight]) delete modes[type];
  undo();
  vi.restoreAllMocks();
});

async function frame() {
  clock.step(16);
  // Chains of awaits need many turns of the microtask queue; twenty let them get on before the
  // next frame.
  for (let i = 0; i < 20; i++) await Promise.resolve();
}
/** Runs the game until it stands in such a world, and tells how long that took. */
async function arrive(type: WorldType, most = 40_000): Promise<number> {
  const begin = clock.realTime;
  // The type changes before the heroes are seen, so the world must also have been released from
  // its pause.
  do await frame();
  while ((current.type !== type || current.world?.pause !== false) && clock.realTime - begin < most);
  expect([current.type, current.world?.pause]).toEqual([type, false]);
  return clock.realTime - begin;
}
const run = async (ms: number) => {
  for (let at = 0; at < ms; at += 16) await frame();
};
const toMeadow = () => mgr.switchToRezirevaroChapter(MEADOW, 0, true, [1]);

function countNodes(node: Node): number {
  let count = 1;
  for (let i = 0; i < node.childCount; i++) count += countNodes(node.childAt(i)!);
  return count;
}
const listeners = () =>
  [...(E as any)._evts.values()].reduce((sum: number, { records }: { records: unknown[] }) => sum + records.length, 0);
/**
 * Numbers that would differ if a world left something behind: nodes, timers, listeners, the speed
 * of the clock and actors.
 */
const traces = () => [
  countNodes(stage),
  (clock as any).timers.length,
  listeners(),
  clock.scale,
  mgr.curWorld!.actors.length,
];

test("one kind of monster has no will of its own if it is there when the world begins", async () => {
  const monsters = [14, 15].map((typeID) => ({ type: ActorType.Monster, typeID, enableComp: vi.fn() }));
  modes[Fight] = ({ actors }) => ({
    begin() {
      actors.push(...(monsters as unknown as Actor[]));
      // These monsters have nothing but enableComp(), so they are taken out again before the cover
      // goes and the world runs.
      clock.once(1, mgr, () => {
        actors.length = 0;
        liftCover();
      });
    },
  });
  toMeadow();
  await arrive(Fight);
  // Type 14 is left alone; type 15 loses its brain in the one call made.
  expect(monsters.map(({ enableComp }) => enableComp.mock.calls)).toEqual([[], [[BrainSlot, false]]]);
});

test("twenty worlds one after the other leave no trace", async () => {
  mgr.switchToMainCity();
  await arrive(City);
  await run(100);
  const before = traces();
  for (let i = 0; i < 10; i++) {
    toMeadow();
    await arrive(Fight);
    // Slow motion and pause are left on when the world ends, and the clock's scale must still be
    // back to what it was.
    mgr.curWorld!.camera.setTimeScale(0.5, 60);
    mgr.curWorld!.pause = true;
    mgr.switchToMainCity();
    await arrive(City);
  }
  await run(100);
  expect(traces()).toEqual(before);
});

test("the server is asked before the old world ends; the last of several wishes counts", async () => {
  mgr.switchToMainCity();
  await arrive(City);
  const harbour = current.world;
  // Checked while the server is being asked. If the old world were gone, the rejection would count
  // as a refusal and the fight would never begin.
  enterStoryInstance.mockImplementation(async () => expect(current.world).toBe(harbour));
  // Both wishes fall before the next frame, and the second overwrites the first. The server
  // therefore hears two calls in all: the arrival in the harbour and the meadow.
  mgr.switchToMainCity();
  toMeadow();
  await arrive(Fight);
  expect(enterStoryInstance.mock.lastCall).toEqual([0, MEADOW, MEADOW]);
  expect(enterStoryInstance).toHaveBeenCalledTimes(2);
  expect(current.request).toMatchObject({ type: Fight, portIndex: 1, heroUids: [1] });
});

test("whoever asks for the harbour while a stage loads doesn't see the stage", async () => {
  mgr.switchToMainCity();
  await arrive(City);
  const harbour = current.world;
  const fight = vi.spyOn(modes as Required<typeof modes>, Fight);
  let answer = () => {};
  // The server keeps silent until answer() is called, which holds the switch at its first wait.
  enterStoryInstance.mockReturnValueOnce(new Promise<void>((resolve) => (answer = resolve)));
  toMeadow();
  await frame();
  // The waiting wish makes the next wait of the switch end with ELSEWHERE, before a level is made
  // or the fight's mode is called.
  mgr.switchToMainCity();
  answer();
  // The old harbour has the same type as the new one, so arrive() alone would be content with the
  // old; first the world itself must change.
  await vi.waitFor(async () => {
    await frame();
    expect(current.world).not.toBe(harbour);
  });
  await arrive(City);
  expect(fight).not.toHaveBeenCalled();
});

test("whoever asks for the harbour while a stage is built doesn't wait until it stands", async () => {
  mgr.switchToMainCity();
  await arrive(City);
  const before = traces();
  // Without begin() nobody lifts the cover, and the fight would wait for its heroes until its
  // patience ends.
  modes[Fight] = () => ({});
  toMeadow();
  do await frame();
  while (current.type !== Fight);
  mgr.switchToMainCity();
  // Far below the 30 seconds that a switch may take, so it was the new wish that ended the wait.
  expect(await arrive(City)).toBeLessThan(1000);
  expect(traces()).toEqual(before);
});

test.each<[what: string, prepare: () => void]>([
  ["the server refuses", () => enterStoryInstance.mockRejectedValue("prev_limit")],
  ["the server says nothing", () => enterStoryInstance.mockReturnValue(new Promise(() => {}))],
  ["the map can't be had", () => void (missing = true)],
])("%s: the player stays in the harbour and reads why", async (_, prepare) => {
  mgr.switchToMainCity();
  await arrive(City);
  const harbour = current.world;
  prepare();
  toMeadow();
  // Longer than the 10 seconds the server is given, so the silent case has been decided too.
  await run(11_000);
  expect([current.world === harbour, harbour!.pause, tips.length]).toEqual([true, false, 1]);
  // With a missing map the new request had already been stored, and takeRequest() must put the old
  // one back.
  expect(current.request!.type).toBe(City);
  missing = false;
  enterStoryInstance.mockReset().mockResolvedValue(undefined);
  // A failed switch must not block the next one.
  toMeadow();
  await arrive(Fight);
});

test.each<[what: string, prepare: () => void]>([
  ["heroes never appear", () => void (modes[Fight] = () => ({}))],
  [
    "the fight can't begin",
    () => {
      modes[Fight] = () => {
        throw new Error("broken");
      };
    },
  ],
])("%s: the player is back in the harbour before he gives up", async (_, prepare) => {
  mgr.switchToMainCity();
  await arrive(City);
  const harbour = current.world;
  prepare();
  toMeadow();
  await run(100);
  expect(current.world).not.toBe(harbour);
  // The 30 seconds of the switch run out first in the case without heroes; the rest is for the way
  // home.
  expect(await arrive(City)).toBeLessThan(32_000);
  expect(tips).toHaveLength(1);
});

test("a hero whose skeleton can't be had is no reason to wait", async () => {
  mgr.switchToMainCity();
  await arrive(City);
  modes[Fight] = ({ actors }) => {
    // A failed look ends the wait at once, so the way home takes less than 5 seconds instead of
    // over 30.
    actors.push({ type: ActorType.Hero, look: { hasFailed: true }, update() {}, destroy() {} } as unknown as Actor);
    return {};
  };
  toMeadow();
  await run(100);
  expect(await arrive(City)).toBeLessThan(5_000);
  expect(tips).toHaveLength(1);
});

test("a broken world is no place to stay, whatever its kind", async () => {
  mgr.switchToMainCity();
  await arrive(City);
  // Kept to be put back at the end, since afterEach() restores only the modes of city and fight.
  const guild = modes[Guild];
  modes[Guild] = () => {
    throw new Error("broken");
  };
  mgr.switchToGuildCity();
  await run(100);
  await arrive(City);
  expect(tips).toHaveLength(1);
  modes[Guild] = guild;
});

test("the harbour opens without the server and without its heroes; where it can't be built, the player may try again", async () => {
  // For the harbour askServer() logs a refusal and goes on, so this must not stop the arrival.
  enterStoryInstance.mockRejectedValue("server_error");
  mgr.switchToMainCity();
  await arrive(City);
  missing = true;
  // With no world to stay in and the harbour itself failing, giveUp() can only ask the player
  // whether to try again.
  leaveWorld();
  let question: any[] = [];
  E.once(Evt.UI_CONFIRM, question, (...said) => {
    question = said;
  });
  mgr.switchToMainCity();
  await run(300);
  expect(question[0]).toBe("进入世界失败，请重试");
  missing = false;
  // Runs the handler that came with the question, which asks for the harbour once more.
  question[4].run();
  await arrive(City);
});

test("worlds that aren't built yet say so and leave the player where he is", async () => {
  mgr.switchToMainCity();
  await arrive(City);
  const harbour = current.world;
  // The test means something only while these two kinds have no mode.
  expect([modes[Home], modes[Training]]).toEqual([undefined, undefined]);
  mgr.switchToTraining(1, [1]);
  await run(100);
  expect([current.world, tips.length]).toEqual([harbour, 1]);
});

test("the cover is lifted once", async () => {
  const closed = vi.fn();
  E.on(UI.Evt.CLOSE_CHANGECHAPTERLOADING_UI, closed, closed);
  toMeadow();
  await arrive(Fight);
  // beginWorld() lifts the cover itself only if nobody has, so the lift by the mode must remain
  // the only one.
  expect(closed).toHaveBeenCalledOnce();
  E.off(UI.Evt.CLOSE_CHANGECHAPTERLOADING_UI, closed, closed);
});
