/*
 * Runs the real TriggerPlayMgr and its actions on small stages, with stubs in place of the server
 * calls. `begin` builds a stage from trigger rows and registers it, `frame` moves the clock and
 * runs one pass, and the sounds played tell which triggers fired and in what order. The manager,
 * the hero and the recording lists are shared by all tests, so beforeEach puts them back. Saved
 * data outlives a second `begin` within a test, which the test of single triggers relies on.
 */
import { afterEach, beforeEach, expect, test, vi } from "vitest";
import { E } from "../../common/E.ts";
import { Evt } from "../../common/Evt.ts";
import { Listening } from "../../common/Listening.ts";
import { ServerStorageKey } from "../../common/LocalStorageKey.ts";
import { Guide } from "../../common/names/Guide.ts";
import type { Row } from "../../config/rows.ts";
import { clock } from "../../engine/Clock.ts";
import { setGlobalPlayer } from "../../model/player/rootPlayer.ts";
import { NetMgr } from "../../net/NetMgr.ts";
import { ActorType } from "../../world/actor/ActorType.ts";
import { WorldMgr } from "../../world/flow/WorldMgr.ts";
import { useRows } from "../../world/testing/rows.ts";
import { leaveWorld, openWorld } from "../../world/testing/world.ts";
import { registerTriggers } from "./registerTriggers.ts";
import { TriggerPlayMgr } from "./TriggerPlayMgr.ts";
import { TriggerRegisterMgr } from "./TriggerRegisterMgr.ts";
import { TriggerPlayTypeEnum } from "./triggerTypes.ts";

const { MapCoord, ActorGroupDead, ActorDead, EnterMap, TriggerFinish, CloseUI, Other } = TriggerPlayTypeEnum;

const PLAN = `
  ............
  ............
  ............
  ############`;

type Trigger = Partial<Row<"trigger">> & { id: number };

/**
 * Tests move this one object about, so its place is set again before each of them.
 */
const hero = { x: 60, y: 180, type: ActorType.Hero };
const sounds: number[] = [];
const listening = new Listening(sounds);
const calls: unknown[][] = [];
const specialData: Record<string, string> = {};
let undo = () => {};
let isServerDown = false;

const answer =
  (name: string) =>
  async (...args: unknown[]) => {
    // The flag is read at the time of the call, so a test can cut the line midway. A failed call
    // is neither recorded nor saved.
    if (isServerDown) throw "timeout";
    calls.push([name, ...args]);
    // Writes into the object that the player reads as set.specialData, so the next `begin` finds
    // what was saved.
    if (name === "setSpecialData") specialData[args[0] as string] = args[1] as string;
  };

beforeEach(() => {
  registerTriggers();
  Object.assign(hero, { x: 60, y: 180 });
  isServerDown = false;
  // The lists are emptied in place, since the listeners and stubs hold on to these very arrays.
  for (const list of [sounds, calls]) list.length = 0;
  for (const key of Object.keys(specialData)) delete specialData[key];
  setGlobalPlayer({ storyInstance: { trigger: {} }, set: { specialData }, guide: { file: "" } } as never);
  Object.assign(NetMgr.inst, {
    _rpc: {
      storyInstance: { trigger: answer("trigger") },
      player: { setSpecialData: answer("setSpecialData"), saveInfo: answer("saveInfo") },
      guide: { setFile: answer("setFile") },
    },
  });
  listening.on(Evt.SOUND_PLAY, (id) => void sounds.push(id));
});
afterEach(() => {
  listening.end();
  vi.restoreAllMocks();
  leaveWorld();
  undo();
});

/** A stage of one map. Each trigger that fires plays the sound of its own id. */
function begin(triggers: Trigger[], stage: { seedGroup?: number[][]; monsters?: object[]; objects?: object[] } = {}) {
  // The row comes last and so overrides the defaults, for example endTime 0 by -1.
  const rows = triggers.map((row) => ({ seedType: [], endTime: 0, isOnce: 0, changeBgm: row.id, ...row }));
  // The rows of an earlier stage are taken back before new ones go in, so afterEach has only the
  // last to undo.
  undo();
  undo = useRows({ trigger: rows, functionJump: [{ id: 9, openUi: "BagCtrl" }] });
  leaveWorld();
  const world = openWorld(PLAN, ...(stage.objects ?? []));
  world.actors.push(...((stage.monsters ?? []) as never[]));
  const mode = {
    world,
    levelDirector: { chapterID: 1 },
    instanceCFG: { id: 7, trigger: triggers.map(({ id }) => id), seedGroup: stage.seedGroup ?? [] },
    battleShared: {
      focusHero: hero,
      // The group is the tid itself, which matches the unit that `monster` hands out.
      getCreateContext: (tid: number) => ({ seedGroupID: tid, spawner: { mapIndex: 0 } }),
    },
  };
  const player = TriggerPlayMgr.inst;
  player.regTrigger(mode as never);
  player.setAliveGroupIds();
  player.isActive = true;
  // Whatever was heard while the stage was set up doesn't count.
  sounds.length = 0;
  return player;
}

/** Plays a frame, and tells which triggers have fired in it. */
function frame(ms = 20): number[] {
  sounds.length = 0;
  clock.step(ms);
  TriggerPlayMgr.inst.update();
  // A copy, because the next frame empties the list, and tests compare several frames at once.
  return [...sounds];
}

test("in a pass kinds follow one another, and within a kind the last of the stage comes first", () => {
  begin([
    { id: 1, type: TriggerFinish, seedType: [2] },
    { id: 2, type: EnterMap },
    { id: 3, type: EnterMap },
    { id: 4, type: TriggerFinish, seedType: [1] },
    { id: 5, type: TriggerFinish, seedType: [3] },
    { id: 6, type: Other },
  ]);
  // EnterMap is 4 and TriggerFinish 5, so 3 and 2 fire first. Going backwards, 5 finds 3 done, 4
  // doesn't find 1 yet, and 1 finds 2. That leaves 4 for the second frame, while 6 waits for
  // somebody to fire it.
  expect([frame(), frame(), frame()]).toEqual([[3, 2, 5, 1], [4], []]);
  expect(TriggerPlayMgr.inst.curTriggerList).toEqual([3, 2, 5, 1, 4]);
  expect(calls).toEqual([3, 2, 5, 1, 4].map((id) => ["trigger", id]));
});

test("an action that throws is named once; the rest of its trigger and all others go on", () => {
  const error = vi.spyOn(console, "error").mockReturnValue();
  const warn = vi.spyOn(console, "warn").mockReturnValue();
  // Nobody is there whose fall could be slowed down.
  begin([
    { id: 1, type: EnterMap, fallG: 5, loopSwitch: 1 },
    { id: 2, type: EnterMap },
    { id: 3, type: 77 },
  ]);
  // An id without a row, which registering the stage again has to come across.
  TriggerPlayMgr.inst.insBatComp!.instanceCFG.trigger.push(99);
  TriggerPlayMgr.inst.regTrigger(TriggerPlayMgr.inst.insBatComp!);
  TriggerPlayMgr.inst.isActive = true;
  // loopSwitch brings 1 back in the second frame, yet its failure is reported once. Kind 77 has no
  // condition and stays silent.
  expect([frame(), frame()]).toEqual([[2, 1], [1]]);
  expect(error.mock.calls.map(([text]) => text)).toEqual(["Trigger 1: TriggerFallG has failed:"]);
  expect(warn).toHaveBeenCalledWith("undefined trigger id:  99");
});

test("a trigger is done some time after it has fired, and only while the player sees the stage", () => {
  const player = begin([
    { id: 1, type: EnterMap, endTime: 100 },
    { id: 2, type: TriggerFinish, seedType: [1] },
    { id: 3, type: Other, endTime: -1 },
  ]);
  player.isActive = false;
  expect(frame()).toEqual([]);
  player.changeChapterInitEnterMapTrigger();
  player.triggerEventFromOutSide("3|4");
  // Both calls fire at once, even while the player is inactive, so the sounds are read without a
  // frame, which would empty them. The unknown id 4 is passed over.
  expect(sounds).toEqual([1, 3]);
  // These 40 ms pass while the player is inactive and don't count towards the 100 of trigger 1.
  expect([frame(), frame()]).toEqual([[], []]);
  player.isActive = true;
  // After 50 + 50 ms trigger 1 is done, and 2, which waits for it, fires in the same pass.
  expect([frame(50), frame(50), frame()]).toEqual([[], [2], []]);
  player.triggerEventFromOutSide("1|2|3");
  // Trigger 3 has endTime -1 and so is never listed as done.
  expect([player.curTriggerList, frame()]).toEqual([[1, 2], []]);
});

test("a hero fires the triggers of an area, from its floor too, and comes back to those that have no end", () => {
  // Covers x 240 to 360 and y 60 to 180; the hero at y 180 stands right on the lower edge.
  const area = { type: "TriggerArea", x: 240, y: 60, width: 120, height: 120, properties: [{ name: "id", value: 4 }] };
  const walk = (...way: number[]) =>
    way.map((x) => {
      hero.x = x;
      return frame();
    });
  vi.spyOn(console, "error").mockReturnValue();
  const endless = { id: 1, type: MapCoord, seedType: [4], endTime: -1 };
  begin([endless, { id: 2, type: MapCoord, seedType: [5] }], { objects: [area] });
  // The step from 300 to 310 stays inside and fires nothing; only leaving to 450 lets the area
  // fire again at 300.
  expect(walk(60, 300, 310, 450, 300)).toEqual([[], [1], [], [], [1]]);
  expect(console.error).toHaveBeenCalledWith("cant find triggerArea  triggerId:2    areaId:5");
  // The corners are given the wrong way round and still span x 400 to 500. With isOnce 1 the
  // second visit to 450 stays without effect.
  begin([{ ...endless, seedType: [500, 180, 400, 0], isOnce: 1 }]);
  expect(walk(60, 450, 300, 450)).toEqual([[], [1], [], []]);
});

const monster = (typeID: number, group: number) => ({
  type: ActorType.Monster,
  typeID,
  dead: false,
  getComp: () => ({ unit: { tid: group } }),
  destroy() {},
});

test("a group is beaten when the last of it dies, later waves too, and passages that would open again stay open", () => {
  const monsters = [monster(11, 101), monster(11, 101), monster(12, 102)];
  const player = begin(
    [
      { id: 1, type: ActorGroupDead, seedType: [101] },
      { id: 2, type: ActorDead, seedType: [11, 3] },
      { id: 3, type: ActorGroupDead, seedType: [101, 103] },
      { id: 4, type: Other },
      { id: 5, type: ActorGroupDead, seedType: [102], triggerID: 4 },
    ],
    { monsters, seedGroup: [[1, 101]] },
  );
  const die = (who: { dead: boolean }) => {
    who.dead = true;
    player.setActorDieCount({ data: who } as never);
    return frame();
  };
  // One of group 101 still lives.
  expect(die(monsters[0])).toEqual([]);
  const wave = monster(11, 103);
  player.world!.actors.push(wave as never);
  // The new wave has to be announced, so that its death counts for group 103.
  player.changeAliveGroupIdArr(103, 0);
  // Group 101 is beaten. Trigger 3 still waits for 103, and trigger 2 has two of its three dead.
  expect(die(monsters[1])).toEqual([1]);
  // The third death of typeID 11 completes both; groups come before single deaths, as their kind
  // is 2 and not 3.
  expect(die(wave)).toEqual([3, 2]);
  // The map has brought this group by itself, so nobody waits for it.
  expect(die(monsters[2])).toEqual([]);
  // Trigger 5 names 4 as its triggerID, so the answer for 4 hangs on group 102.
  const closing = { id: 4 } as Row<"trigger">;
  expect(player.isMonsterDieCountEnoughOrGroupAllDie(closing)).toBe(false);
  // Once the group is announced, reporting the same dead monster again is enough to beat it.
  player.changeAliveGroupIdArr(102, 0);
  player.setActorDieCount({ data: monsters[2] } as never);
  expect(player.isMonsterDieCountEnoughOrGroupAllDie(closing)).toBe(true);
});

test("what happens once never comes again, whatever the line does meanwhile", async () => {
  vi.spyOn(console, "error").mockReturnValue();
  const rows = [1, 2, 3].map((id) => ({ id, type: EnterMap, isOnce: Number(id < 3) }));
  specialData[ServerStorageKey.TriggerOnceTriggerIds] = "{broken";
  isServerDown = true;
  begin(rows);
  // The stored text can't be read and counts as empty, so all three fire.
  expect(frame()).toEqual([3, 2, 1]);
  await vi.waitFor(() => expect(console.error).toHaveBeenCalledTimes(4));
  expect(specialData[ServerStorageKey.TriggerOnceTriggerIds]).toBe("{broken");

  isServerDown = false;
  begin(rows);
  frame();
  // Saving is asynchronous, hence the wait. Trigger 3 has isOnce 0 and is not stored.
  await vi.waitFor(() => expect(specialData[ServerStorageKey.TriggerOnceTriggerIds]).toBe("[2,1]"));
  begin(rows);
  expect(frame()).toEqual([3]);
});

test("a closed screen counts for the next pass alone", () => {
  begin([{ id: 1, type: CloseUI, seedType: [9], endTime: -1, loopSwitch: 1 }]);
  E.event(Guide.Evt.CLOSE_OTHER_VIEW, undefined, ["BagCtrl"]);
  // loopSwitch would let it fire again, so the empty second frame shows that the closing is
  // forgotten.
  expect([frame(), frame()]).toEqual([[1], []]);
});

test.each([true, false])(
  "the next stage follows the report of this one, unless the player has left: %s",
  async (isLeft) => {
    const { world } = begin([{ id: 1, type: Other }]);
    let answered = () => {};
    // Keeps the resolver, so the test decides when the report is answered. The action must have
    // called this by the time onHandler returns its promise, or `answered` would still be the
    // empty function and the wait below would not end.
    const setBattleRet = () => new Promise<void>((done) => (answered = done));
    const goOn = vi.fn();
    vi.spyOn(WorldMgr, "inst", "get").mockReturnValue({ switchToRezirevaroChapter: goOn } as never);
    const mode = {
      world,
      levelDirector: { difficulty: 0 },
      chapterCFG: {},
      rules: { setBattleRet },
      save: () => new Map(),
    };
    const Action = TriggerRegisterMgr.getClz("TriggerChangeChapter")!;
    const isDone = new Action({ id: 1, changeChapter: 2 } as never, {} as never, mode as never).onHandler();
    // The player leaves between the report and its answer, so the action has to look at the world
    // again after waiting.
    if (isLeft) leaveWorld();
    answered();
    await isDone;
    expect(goOn).toHaveBeenCalledTimes(isLeft ? 0 : 1);
  },
);
