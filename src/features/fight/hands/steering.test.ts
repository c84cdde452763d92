/*
 * Tests who is led, whom a blow is meant for and when it begins with a dash, using actors on a
 * small map without a screen. Actors come from place, which gives them a stubbed battle unit; foe
 * also puts that unit into foes, the list that the stubbed battlefield answers with. The hand is
 * one object for all tests, so the teardown takes its hero away before the world is left. Time
 * moves only where a test runs the clock.
 */
import { beforeEach, describe, expect, test, vi } from "vitest";
import { StateType } from "../../../battle/unit/StateType.ts";
import type { Unit } from "../../../battle/unit/Unit.ts";
import { E } from "../../../common/E.ts";
import { Rezirevaro } from "../../../common/names/Rezirevaro.ts";
import { RV } from "../../../common/RV.ts";
import { clock } from "../../../engine/Clock.ts";
import { HeadlessHost } from "../../../engine/HeadlessHost.ts";
import { setHost } from "../../../engine/Host.ts";
import { keyboard } from "../../../engine/keyboard.ts";
import type { Actor } from "../../../world/actor/Actor.ts";
import { ActorComp } from "../../../world/actor/ActorComp.ts";
import { ActorComps } from "../../../world/actor/ActorComps.ts";
import { ActorFactory } from "../../../world/actor/ActorFactory.ts";
import { ActorInputType } from "../../../world/actor/ActorInput.ts";
import { ActorType, HabitType } from "../../../world/actor/ActorType.ts";
import { BrainSlot, KinematicSlot } from "../../../world/actor/slots.ts";
import { Facing } from "../../../world/Consts.ts";
import { current } from "../../../world/current.ts";
import type { UnitParts } from "../../../world/testing/plainUnit.ts";
import { plainUnit } from "../../../world/testing/plainUnit.ts";
import { useRows } from "../../../world/testing/rows.ts";
import { leaveWorld, openWorld } from "../../../world/testing/world.ts";
import { WorldType } from "../../../world/WorldType.ts";
import { getPriorityEnemyTarget4swipe, reachOf } from "./aim.ts";
import { HandCtrlMgr, KeyBoardEnum } from "./HandCtrlMgr.ts";
import { KeyboardCtrlComp } from "./KeyboardCtrlComp.ts";
import { slash } from "./slash.ts";

const FLOOR = 300;
const PLAN = `
  ..............................
  ..............................
  ..............................
  ..............................
  ..............................
  ##############################`;
const [Swordsman, Shooter, Other] = [1, 2, 8];
/** Milliseconds of the fight. */
const NOW = 5000;

const hand = HandCtrlMgr.inst;
let foes: Unit[];
let changes: number[];

/**
 * Parts are spread last, so a test can replace any piece of the stubbed unit. The battlefield's
 * functions read foes when they are called, so enemies placed after the hero are found too.
 */
function place(type: ActorType, typeID: number, x: number, y = FLOOR, parts: UnitParts = {}): Actor {
  const { actor } = new ActorFactory(current.world!, type, typeID, 60, 120).kinematic();
  actor.setPosition(x, y);
  actor.markLandPlatform();
  const hatred = new Set<Unit>();
  const unit = plainUnit({
    id: typeID,
    x,
    y,
    data: actor,
    bf: { time: NOW, getUNneutralTargetUnits: () => foes, getUnit: (id) => foes.find((foe) => foe.id === id) },
    hatred: {
      // Answers by filling the caller's array. The set keeps the order of adding, so whoever was
      // added first counts as the most hated.
      getMostHateTargetIDs: (out) => void (out as number[]).push(...[...hatred].map(({ id }) => id)),
      add: (foe) => void hatred.add(foe as Unit),
      clear: () => hatred.clear(),
    },
    // A method and not an arrow function, because it has to write the target on the unit it is
    // called on.
    setTarget(target) {
      Object.assign(this, { target });
    },
    ...parts,
  });
  actor.addComp(ActorComps.BattleUnit, Object.assign(new (class extends ActorComp {})(actor), { unit }));
  actor.addComp(ActorComps.AI, new (class extends ActorComp {})(actor));
  return actor;
}
const unitOf = (actor: Actor) => (actor.getComp({ type: ActorComps.BattleUnit }) as unknown as { unit: Unit }).unit;
const foe = (x: number, y = FLOOR, parts: UnitParts = {}) => {
  // The id is taken before the push, so the first foe gets 100, the next 101. That keeps them
  // apart from the heroes, who are 1 to 3.
  const unit = unitOf(place(ActorType.Monster, 100 + foes.length, x, y, parts));
  foes.push(unit);
  return unit;
};

beforeEach(() => {
  setHost(new HeadlessHost());
  const clearRows = useRows({
    heroVocation: [Swordsman, Shooter, Other].map((id) => ({ id, slashCD: 600 })),
    monster: [],
  });
  openWorld(PLAN);
  current.type = WorldType.Rezirevaro;
  foes = [];
  changes = [];
  // Notes each change in order, so tests can also tell that a refused change sent nothing.
  const hear = (uid: number) => changes.push(uid);
  E.on(Rezirevaro.Evt.CHANGE_HERO, changes, hear);
  return () => {
    E.off(Rezirevaro.Evt.CHANGE_HERO, changes, hear);
    hand.clearHandlerActor();
    hand.isCanHandler = false;
    leaveWorld();
    clearRows();
    vi.restoreAllMocks();
  };
});

test("another hero takes the place, the look and the enemies of the one before, who thinks for himself again", () => {
  const [first, second] = [place(ActorType.Hero, 1, 600), place(ActorType.Hero, 2, 200)];
  const enemy = foe(900);
  hand.setHandlerHeroIndex(1, true);
  first.setFacing(Facing.Left);
  unitOf(first).hatred.add(enemy);
  unitOf(first).setTarget(enemy);
  hand.setHandlerHeroIndex(2);
  // The two swap places: the first goes to 200, where the second stood, and the second to 600.
  expect([first.x, second.x, second.facing]).toEqual([200, 600, Facing.Left]);
  expect(unitOf(second).target).toBe(enemy);
  expect([first.isCompEnable(BrainSlot), second.isCompEnable(BrainSlot)]).toEqual([true, false]);
  expect(changes).toEqual([1, 2]);
});

test("when the led hero falls, the first of those who live takes over, and the fallen can't be led", () => {
  const [first, second, third] = [1, 2, 3].map((uid) => place(ActorType.Hero, uid, 200 * uid));
  hand.setHandlerHeroIndex(2, true);
  second.dead = true;
  // Without a number the choice falls on the first hero alive. The call for the fallen second that
  // follows sends no event, so the changes stay at 2, 1.
  hand.setHandlerHero();
  hand.setHandlerHeroIndex(2);
  expect([hand.handlerActor, changes]).toEqual([first, [2, 1]]);
  hand.setHandlerHeroIndex(3);
  expect([hand.handlerActor, changes]).toEqual([third, [2, 1, 3]]);
});

test.each([
  ["by the player, even if he fell at a chest that held the keys", true],
  ["by his own mind, if the heroes are left to themselves", false],
])("whoever takes over from the fallen is led as he was: %s", (_, isLed) => {
  const [first, second] = [1, 2].map((uid) => place(ActorType.Hero, uid, 200 * uid));
  current.world!.running = true;
  hand.setHandlerHeroIndex(1, true);
  hand.isCanHandler = isLed;
  // Shutting the controls off must not outlast the fallen hero: if the player was leading,
  // isCanHandler has to be true for the successor, and his brain off.
  hand.handCtrlSwitches(false);
  first.setLiveAndBrainState(false);
  expect([hand.handlerActor, hand.isCanHandler, second.isCompEnable(BrainSlot)]).toEqual([second, isLed, !isLed]);
});

test("a held key leads the hero, but not away from a talk", () => {
  const hero = place(ActorType.Hero, 1, 600);
  const keys = new KeyboardCtrlComp(hero);
  let isTalking = false;
  // Whatever window is asked for, the same answer comes back, so isTalking alone decides whether a
  // talk is open.
  Object.assign(RV.UI, { get: () => ({ isOpen: isTalking }) });
  keyboard.press({ code: KeyBoardEnum.MoveLeft, repeated: false, shift: false, ctrl: false, alt: false });
  const walks = [false, true].map((talk) => {
    isTalking = talk;
    const move = hero.inputs.getInput(ActorInputType.Move);
    // Reset before each update, or the step of the first round would still count in the second.
    move.triggered = false;
    keys.update();
    return move.triggered;
  });
  // The key was never lifted, and would otherwise stay down for the tests that follow.
  keyboard.forget();
  expect(walks).toEqual([true, false]);
});

describe("a blow", () => {
  const lead = (vocation = Other, x = 600, y = FLOOR) => place(ActorType.Hero, 1, x, y, { vocation });
  // Place in foes of the chosen enemy, or -1 when nobody is chosen, as indexOf finds no undefined
  // there.
  const meant = (hero: Actor) => foes.indexOf(getPriorityEnemyTarget4swipe(hero, reachOf(hero))!);

  // The hero stands at 600 and looks right. Foes at 850 and 800 are 250 and 200 away, so the
  // second wins; 800 and 400 tie at 200; 1100 is 500 away and too far. At 560 one is only 40 away
  // but behind him, so 800 is chosen. The rows are functions because foes need the world that is
  // opened before each test.
  test.each<[string, () => void, number]>([
    ["the nearest", () => [foe(850), foe(800)], 1],
    ["the first of two at the same distance", () => [foe(800), foe(400)], 0],
    ["nobody out of reach", () => [foe(1100)], -1],
    ["no one who can't be hurt", () => [foe(700, FLOOR, { state: { get: () => true } }), foe(800)], 1],
    ["no one who has fallen", () => [foe(700, FLOOR, { isDead: () => true }), foe(800)], 1],
    ["who stands before him, with others behind", () => [foe(560), foe(800)], 1],
  ])("is meant for %s", (_, stand, expected) => {
    const hero = lead();
    hero.setFacing(Facing.Right);
    stand();
    expect(meant(hero)).toBe(expected);
  });

  // From 600, the foe at 400 is 200 behind and turns him, the one at 100 is 500 behind and
  // doesn't. With 400 and 820 he keeps his facing, although the one behind is nearer by 20.
  test.each<[string, number[], Facing]>([
    ["turns to who stands close behind", [400], Facing.Left],
    ["doesn't turn for who is far behind", [100], Facing.Right],
    ["doesn't turn with enemies on both sides", [400, 820], Facing.Right],
  ])("%s", (_, places, facing) => {
    const hero = lead();
    hand.setHandlerHeroIndex(1, true);
    hero.setFacing(Facing.Right);
    for (const x of places) foe(x);
    hand.faceEnemy([500, 100], 360);
    expect(hero.facing).toBe(facing);
  });

  test("in the air is meant for those who fly", () => {
    const hero = lead();
    foe(700);
    (foe(750, FLOOR - 100).data as Actor).habit = HabitType.Flying;
    expect(meant(hero)).toBe(0);
    // Only the count of jumps is mocked and he stays on the floor, yet the aim moves from the
    // nearer foe at 700 to the flying one at 750.
    vi.spyOn(hero.getComp(KinematicSlot)!, "jumpCount", "get").mockReturnValue(1);
    expect(meant(hero)).toBe(1);
  });

  test("comes at once of a hero who has only just dashed to somebody", () => {
    const attack = vi.fn();
    const hero = lead();
    // The last dash was 300 ms ago and slashCD is 600, so he may not dash again yet and strikes
    // where he stands, though the foe is 250 away.
    vi.spyOn(hero.getComp(KinematicSlot)!, "lastDashTime_autoBattle", "get").mockReturnValue(NOW - 300);
    foe(850);
    expect([slash(hero, false, attack), attack.mock.calls.length]).toEqual([false, 1]);
  });

  // The last three rows share the distance of 250, so only the vocation or the state decides about
  // the dash. A row without a state matches no type, which leaves its foe free to be struck.
  test.each<[string, number, number, boolean, StateType?]>([
    ["strikes at once who is near", Other, 650, false],
    ["begins with a dash to who is further away", Other, 850, true],
    ["of a shooter needs no dash", Shooter, 850, false],
    ["leads nobody to who can't be struck now", Other, 850, false, StateType.CANT_BE_TARGET],
  ])("%s", (_, vocation, x, isDash, state) => {
    const attack = vi.fn();
    const hero = lead(vocation);
    foe(x, FLOOR, { state: { get: (type) => type === state } });
    expect(slash(hero, false, attack)).toBe(isDash);
    // With a dash the blow is still to come here. After 200 ms it has fallen once, and a blow
    // struck at once has not been repeated.
    expect(attack).toHaveBeenCalledTimes(isDash ? 0 : 1);
    clock.run(200);
    expect(attack).toHaveBeenCalledOnce();
    expect(hero.inputs.getInput(ActorInputType.Dash).triggered).toBe(isDash);
  });
});
