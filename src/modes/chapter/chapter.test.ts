/*
 * Plays whole chapter fights in a small world and checks how they end, what the server is told and
 * which screen follows. enter builds the world from a chapter row that a test adjusts, beat fells
 * units, and play advances time and lets pending promises finish. Server, screens and the way home
 * are mocks shared by the tests, so their records are emptied after each one. A test must assign
 * place, because the cleanup closes it.
 */
import { Rectangle } from "pixi.js";
import { afterEach, beforeAll, beforeEach, expect, test, vi } from "vitest";
import { chooseTree, WorldTree } from "../../ai/chooseTree.ts";
import { PowerType } from "../../battle/unit/PowerType.ts";
import { StateType } from "../../battle/unit/StateType.ts";
import type { Unit } from "../../battle/unit/Unit.ts";
import { E } from "../../common/E.ts";
import { Evt } from "../../common/Evt.ts";
import { GameGlobal } from "../../common/GameGlobal.ts";
import { Listening } from "../../common/Listening.ts";
import { Rezirevaro } from "../../common/names/Rezirevaro.ts";
import { UI } from "../../common/names/UI.ts";
import { RV } from "../../common/RV.ts";
import type { Row } from "../../config/rows.ts";
import { clock } from "../../engine/Clock.ts";
import { loadScenePack } from "../../engine/scene/scenePack.ts";
import "../../engine/controls/kinds.ts";
import { ChapterWinType, LevelDifficulty, StageType } from "../../model/chapters/storyTypes.ts";
import { setGlobalPlayer } from "../../model/player/rootPlayer.ts";
import { NetMgr } from "../../net/NetMgr.ts";
import { registerTriggers } from "../../story/triggers/registerTriggers.ts";
import { TriggerRegisterMgr } from "../../story/triggers/TriggerRegisterMgr.ts";
import type { Actor } from "../../world/actor/Actor.ts";
import { KinematicSlot } from "../../world/actor/slots.ts";
import { current } from "../../world/current.ts";
import { WorldMgr } from "../../world/flow/WorldMgr.ts";
import { LevelDirectorComp } from "../../world/LevelDirectorComp.ts";
import { SwitchWorldEvent } from "../../world/SwitchWorldEvent.ts";
import { WorldType } from "../../world/WorldType.ts";
import { openFight } from "../scripts/testing/openFight.ts";
import { InstanceBattleComp } from "./InstanceBattleComp.ts";
import { InstanceBattleDataMgr } from "./InstanceBattleDataMgr.ts";

const { ChapterLose, ChapterPlayType } = Rezirevaro;
const { AcquireHeroCtrl, BattleLoseCtrl, BattleResurgenceCtrl, SettlementCtrl } = UI.UICtrlEnum;
const { KillAllMonster, KillAssignMonster, TimerUp } = ChapterWinType;
const { ProtectActorDie, RoleGoDie, TimeUp } = ChapterLose;
/**
 * Two monster type ids and the chapter id. The chapter isn't 1, so a defeat is reported through
 * fight with a 0 and not through fightLose.
 */
const [CRAB, KING, MEADOW] = [100, 101, 5];

type Rules = Partial<Row<"storyInstanceEasyChapter">>;

const server = { fight: vi.fn(), changeInstance: vi.fn(), monsterDie: vi.fn() };
/**
 * Any screen name resolves to a class, so StageReport opens the lose screen instead of falling
 * back to the main city.
 */
const screens = { open: vi.fn(), getClassByName: () => Object };
const goHome = vi.fn();
const told = vi.fn();
/**
 * canResurrection reads this when it is called, so a test may change it after the fight has been
 * set up.
 */
let revival: [ok: boolean, code: string];
let ears: Listening<object>;

let place: ReturnType<typeof enter>;
let heroes: Unit[];
let crab: Unit;
let king: Unit;

beforeAll(() => loadScenePack());
beforeEach(() => {
  // Set again before each test, since one of them makes fight reject.
  for (const call of Object.values(server)) call.mockResolvedValue([]);
  // StageReport logs failed reports, which would clutter the output of the test that provokes
  // them.
  vi.spyOn(console, "error").mockReturnValue();
  vi.spyOn(WorldMgr, "inst", "get").mockReturnValue({ switchToMainCity: goHome } as never);
  revival = [true, ""];
  // A star count of 1 marks the chapter as cleared before, so setBattleRet leaves noviceId alone.
  const storyInstance = { getStar: () => 1, canResurrection: () => revival };
  setGlobalPlayer({ storyInstance, hero: { heros: {}, getHero() {} } } as never);
  ears = new Listening({}).on(Evt.TIP_NOTICE, told);
});
afterEach(() => {
  ears.end();
  setGlobalPlayer(undefined);
  // The world closes before the spies are restored, so whatever closing calls still meets the
  // mocks.
  place.close();
  vi.restoreAllMocks();
  // The mocks live as long as the module; without this, calls of earlier tests would count in the
  // later ones.
  vi.clearAllMocks();
});

/** Two heroes against a crab and the king of crabs. */
function enter(rules: Rules) {
  const blank = { storyWin: [], storyLose: [], storyWinParam: "", storyLoseParam: "", storyStar: [], starParams: [] };
  // The rules come last and override the defaults. With 60 seconds and no conditions to win or
  // lose, a fight goes on until a test asks for something else.
  const chapter = { id: MEADOW, subType: "", type: StageType.trunk, storyTime: 60, ...blank, ...rules };
  const request = new SwitchWorldEvent();
  const opened = openFight(
    { monster: [{ id: CRAB }, { id: KING }] },
    {
      legacyLibrary: [],
      storyInstance: [{ id: MEADOW, trap: [], seedGroup: [], gate: [] }],
      storyInstanceEasyChapter: [chapter],
    },
    undefined,
    (world) => {
      // Puts the mock in place before the mode is constructed, so that calls made from then on
      // reach it.
      Object.assign(NetMgr.inst, { _rpc: { storyInstance: server } });
      Object.assign(RV.UI, screens);
      const levelDirector = new LevelDirectorComp(MEADOW, LevelDifficulty.Easy);
      Object.assign(request, { type: WorldType.Rezirevaro, instanceID: MEADOW, levelDirector });
      Object.assign(current, { request, type: WorldType.Rezirevaro });
      return new InstanceBattleComp(world, request);
    },
  );
  opened.mode.rules.createGameOverTrigger();
  heroes = [opened.hero(100), opened.hero(150)];
  // settle takes the team size from this list, so it has to match the two heroes on the field.
  opened.fight.battleHeroUids.push(1, 2);
  [crab, king] = [opened.monster(CRAB, 1800), opened.monster(KING, 2000)];
  return opened;
}

/**
 * Only marks the deaths; the consequences show once time has been advanced with play.
 */
function beat(...units: Unit[]) {
  for (const unit of units) unit.kill();
}

async function play(seconds: number) {
  place.run(seconds);
  // Mocked answers resolve in microtasks, and a report awaits several in a row, so one turn
  // wouldn't bring it to its end.
  for (let i = 0; i < 9; i++) await Promise.resolve();
}

// The columns are the name, the chapter rules, what happens, how long to wait and the result: 1
// for won, 0 for lost. The timed case gets 4.5 seconds on top of the first 0.5, well past its
// limit of 3.
test.each<[string, Rules, act: () => void, seconds: number, won: 0 | 1]>([
  ["everybody beaten", { storyWin: [KillAllMonster] }, () => beat(crab, king), 1.5, 1],
  ["the king beaten", { storyWin: [KillAssignMonster], storyWinParam: `${KING},1` }, () => beat(king), 1.5, 1],
  ["time is up", { storyLose: [TimeUp], storyTime: 3 }, () => {}, 4.5, 0],
  ["time is taken away", { storyLose: [TimeUp] }, () => place.mode.rules.gameOver(), 1.5, 0],
  [
    "no hero left, and no revival",
    { storyLose: [RoleGoDie] },
    () => {
      // The refusal must be in place before the heroes fall, or the player would be offered a
      // revival.
      revival = [false, "times_max"];
      beat(...heroes);
    },
    1.5,
    0,
  ],
])("%s: the fight ends once", async (_what, rules, act, seconds, won) => {
  place = enter(rules);
  await play(0.5);
  expect(place.mode.Fighting).toBe(true);
  act();
  await play(seconds);
  // Three more seconds would bring a second report to light if the end were handled twice.
  await play(3);
  // Picks the second and third argument of fight, the chapter and the result, so a victory reads
  // [[5, 1]].
  expect(server.fight.mock.calls.map(([, chapter, star]) => [chapter, star])).toEqual([[MEADOW, won]]);
  // A victory leads home without any screen; a defeat opens the lose screen and stays.
  expect([goHome.mock.calls.length, screens.open.mock.calls.map(([screen]) => screen)]).toEqual(
    won ? [1, []] : [0, [BattleLoseCtrl]],
  );
});

test("the clock stands still at its end while the banner tells that the time has been endured", async () => {
  place = enter({ storyWin: [TimerUp], storyTime: 3 });
  const left = vi.fn();
  ears.on(Rezirevaro.Evt.UPDATE_INSTANCE_CD, left);
  await play(3.5);
  // After 3.5 of 3 seconds the last value announced is 0, not a negative one.
  expect([left.mock.lastCall, screens.open.mock.lastCall]).toEqual([[0], [SettlementCtrl]]);
});

test("helpers fall with the one who had to be beaten", async () => {
  place = enter({ storyWin: [KillAssignMonster], storyWinParam: `${KING},1` });
  await play(0.5);
  beat(crab);
  await play(1);
  expect(place.mode.Fighting).toBe(true);
  // Placed after the crab's death, so at the end there is a living monster that nobody has beaten.
  const helper = place.monster(CRAB, 1900);
  beat(king);
  await play(0.5);
  expect([place.mode.Fighting, helper.isDead()]).toEqual([false, true]);
});

test("a won fight may wait for an answer of the player", async () => {
  place = enter({ storyWin: [KillAllMonster] });
  const { rules } = place.mode;
  rules.isNeedWaitQuickUse = true;
  await play(0.5);
  beat(crab, king);
  await play(5);
  // The victory is already decided here, yet five seconds pass without a report because the flag
  // holds it back.
  expect([rules.isWin, server.fight.mock.calls.length]).toEqual([true, 0]);
  rules.isNeedWaitQuickUse = false;
  await play(1.5);
  expect(server.fight).toHaveBeenCalledOnce();
});

test("all living enemies can be put into a state", async () => {
  place = enter({});
  await play(0.5);
  beat(crab);
  place.mode.rules.resetAllMonsterState(StateType.INVINCIBLE, true);
  // The dead crab and the hero stay untouched; only the living enemy changes.
  expect([crab, king, heroes[0]].map(({ state }) => state.get(StateType.INVINCIBLE))).toEqual([false, true, false]);
});

test("a stage tells what its lantern brings, and when", () => {
  const { rules } = (place = enter({ lanternData: { 30: 7001, 60: 7002 } })).mode;
  rules.initLanternData();
  // Object keys are strings, so the times must have been turned into numbers for this to match.
  expect(rules.lanternData).toEqual([
    { time: 30, buffID: 7001 },
    { time: 60, buffID: 7002 },
  ]);
});

test("monsters go for whoever has to be guarded", () => {
  place = enter({ storyType: ChapterPlayType.Guard, storyLose: [ProtectActorDie], storyLoseParam: `${KING}` });
  // The king plays the one to be guarded, and the crab is the monster whose behaviour tree is
  // checked.
  expect(place.mode.checkingActorBelongToGuard(KING)).toEqual([true, true]);
  expect(chooseTree(crab.data as Actor)?.id).toBe(WorldTree.GuardAttacker);
});

test.each<[action: string, value: number, seen: () => unknown, expected: unknown]>([
  ["killAllMonster", 1, () => [crab, king].map((unit) => unit.isDead()), [true, false]],
  ["fallG", 300, () => heroes.map(({ data }) => (data as Actor).getComp(KinematicSlot)!.velYMax), [300, 300]],
  ["changeChapterCDState", 1, () => place.mode.rules.isPauseTime, true],
  ["storyWin", 1, () => place.mode.rules.isWin, true],
])("a trigger's %s: %i acts on the fight", (action, value, seen, expected) => {
  registerTriggers();
  place = enter({});
  place.run(0.5);
  // The area spans x from 1700 to 1900, so it holds the crab at 1800 but not the king at 2000.
  // That is why killAllMonster is expected to fell just the first.
  vi.spyOn(place.world, "getArea").mockReturnValue(new Rectangle(1700, 0, 200, 400) as never);
  const before = seen();
  // The class name is built from the action: killAllMonster becomes TriggerKillAllMonster.
  const Action = TriggerRegisterMgr.getClz(`Trigger${action[0].toUpperCase()}${action.slice(1)}`)!;
  // The result isn't awaited, so the effect has to be visible as soon as the call returns.
  void new Action({ [action]: value } as never, { mapIndex: 0 } as never, place.mode).onHandler();
  expect(seen()).toEqual(expected);
  // Makes sure the trigger caused the result and that it wasn't there from the start.
  expect(before).not.toEqual(expected);
});

test("a new companion is introduced, also when the player breaks off what he shows", async () => {
  // Makes this chapter the one of the new hero, so that isTrial holds and openLose shows
  // AcquireHeroCtrl in place of the lose screen.
  vi.spyOn(GameGlobal.Setting, "GET_NEW_HERO_CHAPTER_ID", "get").mockReturnValue(MEADOW);
  place = enter({});
  await play(0.5);
  E.event(Rezirevaro.Evt.SHOW_CLEARING_TIP, place);
  await play(1);
  expect(screens.open.mock.calls).toEqual([[AcquireHeroCtrl]]);
});

test("the fight waits for the player's answer when his last hero has fallen", async () => {
  place = enter({ storyLose: [RoleGoDie] });
  await play(0.5);
  beat(...heroes);
  await play(0.5);
  expect(screens.open.mock.calls.map(([screen]) => screen)).toEqual([BattleResurgenceCtrl]);
  // The third argument of open carries the screen's parameters, here the two callbacks for the
  // player's answer.
  const [goOn, giveUp] = screens.open.mock.calls[0][2];
  // The heroes must stand again before the fight goes on, or the condition for losing would still
  // be met.
  for (const hero of heroes) hero.resurgenceUnit();
  goOn();
  await play(2);
  // Two seconds after the revival the fight is still on and nothing has been reported.
  expect([place.mode.Fighting, server.fight.mock.calls]).toEqual([true, []]);
  beat(...heroes);
  await play(0.5);
  giveUp();
  await play(2);
  expect([place.mode.Fighting, server.fight.mock.calls.length]).toEqual([false, 1]);
});

test("who falls together with the one he had to beat has lost first, and wins when he gets up again", async () => {
  place = enter({ storyWin: [KillAssignMonster], storyWinParam: `${KING},1`, storyLose: [RoleGoDie] });
  await play(0.5);
  beat(king, ...heroes);
  await play(0.5);
  const [[screen, , [goOn]]] = screens.open.mock.calls;
  // Both conditions are met at the same moment; the defeat takes precedence, so no victory is
  // recorded yet.
  expect([screen, place.mode.rules.isWin]).toEqual([BattleResurgenceCtrl, false]);
  for (const hero of heroes) hero.resurgenceUnit();
  goOn();
  await play(0.5);
  // The king is still dead, so the victory counts as soon as the heroes are back.
  expect(place.mode.rules.isWin).toBe(true);
});

test("whoever has left can't win or lose any more while the next world loads", async () => {
  place = enter({ storyWin: [KillAllMonster], storyLose: [RoleGoDie] });
  await play(0.5);
  // Must come before the deaths: it is what keeps the conditions met afterwards from ending the
  // fight.
  InstanceBattleDataMgr.inst.clearData();
  beat(...heroes, crab, king);
  await play(3);
  expect([server.fight.mock.calls, screens.open.mock.calls]).toEqual([[], []]);
});

test("a report that fails is sent once more, then the player is told and goes home", async () => {
  place = enter({ storyWin: [KillAllMonster] });
  // Rejects on every call, so the second try fails as well.
  server.fight.mockRejectedValue("server_busy");
  await play(0.5);
  beat(crab, king);
  await play(1.5);
  // Passes the 1500 ms that StageReport waits before it tries again.
  clock.run(2000);
  await play(1);
  expect([server.fight.mock.calls.length, told.mock.calls.length, goHome.mock.calls.length]).toEqual([2, 1, 1]);
});

// With one of two heroes fallen, star 2 is lost, while star 3 with its parameter 1 tolerates one
// loss, which leaves [1, 3]. A branch reports an empty list whatever it asks for.
test.each<[string, Rules, fallen: number, stars: number[]]>([
  ["all stand", { storyStar: [1, 2, 3], starParams: ["", "", "1"] }, 0, [1, 2, 3]],
  ["one has fallen", { storyStar: [1, 2, 3], starParams: ["", "", "1"] }, 1, [1, 3]],
  ["within the time", { storyStar: [1, 5], starParams: ["", "9"] }, 0, [1, 5]],
  ["too slow", { storyStar: [1, 5], starParams: ["", "0"] }, 0, [1]],
  ["a branch has no stars", { type: StageType.branch, storyStar: [1, 2], starParams: ["", ""] }, 0, []],
])("stars: %s", async (_what, rules, fallen, stars) => {
  place = enter({ storyWin: [KillAllMonster], ...rules });
  await play(0.5);
  // Health is set directly instead of calling kill, because the star count reads health; no
  // condition for losing is set, so the fight can still be won.
  for (const hero of heroes.slice(0, fallen)) hero.power.set(PowerType.HEALTH, 0);
  beat(crab, king);
  await play(2);
  // The fourth argument of fight is the list of completed stars.
  expect(server.fight.mock.calls[0][3]).toEqual(stars);
});
