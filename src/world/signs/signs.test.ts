/*
 * Tests talks, people who come with progress, staged monsters, the turns of bosses and the look of
 * bars, mostly in a small world built from PLAN. Before each test the table rows, the player and
 * the chat service are set up, and afterwards they are taken away again. The tests act through
 * managers and global events and then read the state of the actors; where time matters, run()
 * moves it on.
 */
import { afterEach, beforeAll, beforeEach, expect, test, vi } from "vitest";
import { E } from "../../common/E.ts";
import { GG } from "../../common/GameGlobal.ts";
import { Guide } from "../../common/names/Guide.ts";
import { Rezirevaro } from "../../common/names/Rezirevaro.ts";
import { UI } from "../../common/names/UI.ts";
import { RV } from "../../common/RV.ts";
import { clock } from "../../engine/Clock.ts";
import { loadScenePack } from "../../engine/scene/scenePack.ts";
import { setGlobalPlayer } from "../../model/player/rootPlayer.ts";
import { Actor } from "../actor/Actor.ts";
import { ActorComps } from "../actor/ActorComps.ts";
import { ActorSpawnType } from "../actor/ActorSpawnType.ts";
import { ActorType } from "../actor/ActorType.ts";
import { worldServices } from "../services.ts";
import { codeLayer, properties } from "../testing/ground.ts";
import { useRows } from "../testing/rows.ts";
import { leaveWorld, openWorld } from "../testing/world.ts";
import type { World } from "../World.ts";
import { WorldLayerType } from "../WorldType.ts";
import { ActorChatterComp } from "./ActorChatterComp.ts";
import { BranchMonstersComp } from "./BranchMonstersComp.ts";
import { ChatterMgr } from "./ChatterMgr.ts";
import "./comps.ts";
import { barLook, levelColor } from "./topBar/barLook.ts";

const PLAN = `
  ............
  ............
  ############`;

const [Captain, Keeper, Crab] = [30001, 30002, 20202];
const person = (id: number, x: number, visibleId = 0) => ({
  type: "NPC",
  x,
  y: 110,
  properties: properties({ id, visibleId }),
});
/**
 * The lines of talk 301 carry the group -301. A person's chatterId joins him to them: "301:2"
 * speaks the lines with actorIndex 2.
 */
const say = (id: number, sort: number, actorIndex: number, desc: string) => ({
  id,
  group: -301,
  sort,
  actorIndex,
  desc,
});

let world: World;
/**
 * getStar() reads this at each call, so a test can change the player's progress midway.
 */
let stars = 0;
let undo: () => void;
/**
 * Shared by all tests, so beforeEach() clears its calls; otherwise a talk from an earlier test
 * would be counted.
 */
const recordChattedId = vi.fn();

beforeAll(loadScenePack);
beforeEach(() => {
  vi.spyOn(console, "error").mockReturnValue();
  vi.spyOn(console, "warn").mockReturnValue();
  stars = 0;
  setGlobalPlayer({ storyInstance: { getStar: () => stars } } as any);
  const npc = { type: 6, width: 60, height: 120, npcWidth: 60, npcHeight: 120, title: "", npcName: "" };
  undo = useRows({
    monster: [
      { id: Captain, ...npc, chatterId: ["301:1"] },
      { id: Keeper, ...npc, chatterId: ["301:2"] },
      { id: Crab, type: 5, bigHP: 1 },
    ],
    npcVisible: [{ id: 7, showCondi: [[1, 5]], hideCondi: [], activeAltar: [], tilemapLayerName: "hut" }],
    npcChat: [say(303, 3, 3, "?"), say(302, 2, 2, "bye"), say(301, 1, 1, "hello")],
    monsterAppear: [
      { id: 2, visible: false, dormancySwitch: true, wakeUpSwitch: true },
      { id: 5, visible: true, dormancySwitch: true },
    ],
    skin: [],
    seedGroup: [],
  });
  worldServices.npcChat = { openNPCChatView: () => true, recordChattedId };
  recordChattedId.mockClear();
});
afterEach(() => {
  leaveWorld();
  worldServices.npcChat = undefined;
  setGlobalPlayer(undefined);
  undo();
  vi.restoreAllMocks();
});

/**
 * Moves the clock in milliseconds and the world in seconds by the same frames, so timers of both
 * kinds stay in step. run(2.1) makes about 126 frames.
 */
function run(seconds: number) {
  for (let left = seconds; left > 0; left -= 1 / 60) {
    clock.step(1000 / 60);
    world.update(1 / 60);
  }
}

test("people say their lines one after the other; what nobody can say ends the talk, which is remembered", () => {
  world = openWorld(PLAN, person(Captain, 200), person(Keeper, 400));
  world.preloadRect.set(0, 0, 1000, 1000);
  const mouths = [Captain, Keeper].map((id) => world.getActor(id)!.getComp(ActorChatterComp)!);
  const talking = () => mouths.map(({ isChatting }) => isChatting);
  // With `true` the world stands still for the length of the talk, which the checks of `pause`
  // follow from start to end.
  ChatterMgr.inst.startChatting(301, true);
  expect([talking(), world.pause]).toEqual([[true, false], true]);
  // A little longer than one line lasts: the captain has finished and the keeper is speaking.
  run(2.1);
  expect(talking()).toEqual([false, true]);
  expect(recordChattedId).not.toHaveBeenCalled();
  run(2.1);
  expect([talking(), world.pause]).toEqual([[false, false], false]);
  expect(recordChattedId.mock.calls).toEqual([[301]]);
});

test("a talk waits while a boss is presented, since nobody could read it in the dark around him", () => {
  world = openWorld(PLAN, person(Captain, 200), person(Keeper, 400));
  const mouths = [Captain, Keeper].map((id) => world.getActor(id)!.getComp(ActorChatterComp)!);
  const talking = () => mouths.map(({ isChatting }) => isChatting);
  let isPresented = true;
  Object.assign(RV.UI, { get: (id: string) => ({ isOpen: id === UI.UICtrlEnum.BossAppearCtrl && isPresented }) });
  ChatterMgr.inst.startChatting(301, true);
  // Five seconds would be enough for both lines, yet the captain is still at his first because the
  // boss view counts as open.
  run(5);
  expect(talking()).toEqual([true, false]);
  isPresented = false;
  run(2.1);
  expect(talking()).toEqual([false, true]);
});

test("a talk that was left with its world doesn't keep the people of the next one silent", () => {
  const people = [person(Captain, 200), person(Keeper, 400)] as const;
  world = openWorld(PLAN, ...people);
  ChatterMgr.inst.startChatting(301);
  // Leaves in the middle of the captain's line. ChatterMgr.inst is reached from both worlds, so
  // what it remembers of this talk must not block the next.
  leaveWorld();
  world = openWorld(PLAN, ...people);
  const captain = world.getActor(Captain)!;
  ChatterMgr.inst.startChattingByActor(captain);
  expect(captain.getComp(ActorChatterComp)!.isChatting).toBe(true);
});

test("somebody comes once the player has got that far; the map's file is left as it was", () => {
  world = openWorld(PLAN, person(Captain, 200), person(Keeper, 400, 7));
  const keeper = world.getActor(Keeper)!;
  // The layer starts out invisible, the opposite of what the keeper's absence sets. So both the
  // switch and the return to the old value can be seen.
  const hut = Object.assign(codeLayer("hut", PLAN.replaceAll("#", ".")), { visible: false });
  world.level.getFirstMapInstance().res.imap.layers.push(hut);
  // The first update applies the rules. Without a star in chapter 5 the keeper is hidden, and the
  // hut stands in his place.
  run(0.1);
  const signs = world.getRoot(WorldLayerType.Expression).children;
  expect([world.getActor(Captain)!.visible, keeper.visible, hut.visible]).toEqual([true, false, true]);
  // The sign over the keeper is hidden along with him.
  expect(signs.map(({ visible }) => visible)).toEqual([true, false]);
  stars = 1;
  E.event(Guide.Evt.GUIDE_COMPLETE_REFRESH, null, [1]);
  expect([keeper.visible, hut.visible, signs[1].visible]).toEqual([true, false, true]);
  // Even with the star gone, a refresh doesn't send anybody away again.
  stars = 0;
  E.event(Guide.Evt.GUIDE_COMPLETE_REFRESH, null, [1]);
  expect(keeper.visible).toBe(true);
  leaveWorld();
  // Leaving the world gives the layer back the value it had before the first switch.
  expect(hut.visible).toBe(false);
});

test("a boss waits unseen and unharmed until its trigger fires, wakes up, and only then fights", async () => {
  world = openWorld(PLAN);
  // Holds the states that are switched on: two while the boss is shielded, none once he fights.
  const states = new Set<number>();
  const unit = {
    tid: 9,
    state: { set: (state: number, on: boolean) => (on ? states.add(state) : states.delete(state)) },
  };
  // Every unit gets the same context, seed group 201 on map 0, which is what the appearance below
  // asks for.
  world.mode = {
    battleShared: { getCreateContext: () => ({ seedGroupID: 201, spawner: { mapIndex: 0 } }) },
  } as any;
  // Registered before the crab exists, so he can only be matched through ACTOR_CREATED. Row 2
  // hides him and has him wake up.
  world.monsterAppearMgr.appearInitByTrigger(5, [[1, 201, 2]], 0);
  const crab = new Actor(world, ActorType.Monster, Crab, 100, 100);
  crab.addComp(ActorComps.BattleUnit, { unit, update() {}, release() {}, destroy() {} } as any);
  // Has chosen the crab already, so putting the crab to sleep must take this target away.
  const hunter = { target: { data: crab }, setTarget: vi.fn() };
  const other = new Actor(world, ActorType.Monster, Crab, 100, 100);
  other.addComp(ActorComps.BattleUnit, { unit: hunter, update() {}, release() {}, destroy() {} } as any);
  const bars = vi.fn();
  E.on(Rezirevaro.Evt.OPEN_CHAPTER_BOSSHPUI, bars, bars);
  // The crab has no skeleton here, and appear() would wait for it; a failed look counts as ready.
  crab.look.hasFailed = true;
  E.eventParam(Rezirevaro.Evt.ACTOR_CREATED, crab, crab);
  expect([crab.visible, crab.spawnType, states.size]).toEqual([false, ActorSpawnType.Spawning, 2]);
  expect(hunter.setTarget).toHaveBeenCalledExactlyOnceWith(undefined);
  world.monsterAppearMgr.tirggerAppear(5, 0);
  // Row 2 has no film, so appear() runs without a break up to the wait for the waking. The crab is
  // in sight and in focus at once, but still Spawning.
  expect([crab.visible, world.focusActor === crab, crab.spawnType]).toEqual([true, true, ActorSpawnType.Spawning]);
  // Reports the end of the animation. The fight begins only after the awaited steps have run on,
  // so the next line has to wait for it.
  world.monsterAppearMgr.onPlayWakeUpEnd(crab);
  await vi.waitFor(() => expect(crab.spawnType).toBe(ActorSpawnType.Spawned));
  // The focus is back where it was, both states are gone, and bigHP 1 has opened one boss bar.
  expect([world.focusActor, states.size, bars.mock.calls.length]).toEqual([undefined, 0, 1]);
  E.off(Rezirevaro.Evt.OPEN_CHAPTER_BOSSHPUI, bars, bars);
});

test("who sleeps in sight wakes when a hero stands beside him", () => {
  world = openWorld(PLAN);
  const unit = { tid: 9, state: { set() {} } };
  // One living foe is always left, so the rule for forgotten monsters can't apply and only
  // standing beside the sleeper can wake him.
  const bf = { getUNneutralTargetUnits: () => [{ isDead: () => false, state: { get: () => false } }] };
  world.mode = {
    battleShared: { bf, getCreateContext: () => ({ seedGroupID: 201, spawner: { mapIndex: 0 } }) },
  } as any;
  world.monsterAppearMgr.appearInitByTrigger(5, [[1, 201, 5]], 0);
  const cloud = new Actor(world, ActorType.Monster, Crab, 100, 100);
  cloud.setPosition(400, 100);
  cloud.addComp(ActorComps.BattleUnit, { unit, update() {}, release() {}, destroy() {} } as any);
  cloud.look.hasFailed = true;
  E.eventParam(Rezirevaro.Evt.ACTOR_CREATED, cloud, cloud);
  const hero = vi.spyOn(world, "getMainHeroActor");
  // The distance is 300 here, within NEAR but not within BESIDE, so he sleeps on. From x 300 it is
  // 100, and he wakes.
  hero.mockReturnValue({ x: 100, y: 100 } as Actor);
  // A whole second is more than LOOK_SECONDS, so each of these calls takes a look.
  world.monsterAppearMgr.update(1);
  expect(cloud.isDormancy).toBe(true);
  hero.mockReturnValue({ x: 300, y: 100 } as Actor);
  world.monsterAppearMgr.update(1);
  expect(cloud.isDormancy).toBe(false);
});

test("bosses take turns: nobody twice before all have had theirs", () => {
  const registry = new BranchMonstersComp();
  for (const typeID of [1, 2, 3]) registry.addBossBlackboards({ typeID, isRequestDestroy: false } as any);
  // Counts the bosses drawn in four calls. Of three, two come first and then the last one; the
  // third call finds nobody left, and the fourth begins a new round.
  const turns = [0, 1, 2, 3].map(() => registry.randomBossBlackboard().filter(Boolean).length);
  expect(turns).toEqual([2, 1, 0, 2]);
});

test.each([
  ["weaker than the heroes", 80, "white"],
  ["as strong as they are", 120, "yellow"],
  ["stronger than they are", 121, "red"],
])("the level of a foe tells that he is %s", (_how, fight, color) => {
  GG.Setting = { ...GG.Setting, COLOR_WHITE: "white", COLOR_HP_YELLOW: "yellow", COLOR_RED: "red" };
  // The heroes have 100 on average. 80 gives white and 120 still yellow, while 121 is already red,
  // so the last two cases hold the upper border in place.
  const bf = { getAllHero: () => [{ fight: 50 }, { fight: 150 }] };
  expect(levelColor({ fight, bf } as never)).toBe(color);
});

test("the parts of a boss have no bars of their own", () => {
  // This `undo` hides the outer one and runs before afterEach() calls that, so the rows are taken
  // back in reverse order.
  const undo = useRows({ monster: [40139, 40140].map((id) => ({ id })) });
  const looks = [40139, 40140].map((id) =>
    barLook(new Actor(world, ActorType.Monster, id, 60, 120), {} as never, false),
  );
  undo();
  // 40139 keeps a full bar, while 40140 shows only a name.
  expect(looks.map(({ isNameOnly }) => !!isNameOnly)).toEqual([false, true]);
});
