/*
 * Runs altars, chests, a relic altar and a healing altar in a headless world whose config rows,
 * server answers and triggers are made up here. The setup before each test builds a floor with a
 * hero on it. A test then puts a point into the world's records, lets frames pass, and compares
 * the clip shown, the hero's freedom to walk and the calls that were noted. Game time moves only
 * when a test steps it, so the waits are chosen against the 300 ms that a clip lasts.
 */
import { afterEach, beforeEach, describe, expect, test, vi } from "vitest";
import { gamesetting } from "../../../data/settings/gamesetting.ts";
import { BattleCamp } from "../../battle/battleTypes.ts";
import { PowerType } from "../../battle/unit/PowerType.ts";
import { E } from "../../common/E.ts";
import { GG } from "../../common/GameGlobal.ts";
import { HandCtrlTriggerType, Rezirevaro } from "../../common/names/Rezirevaro.ts";
import { RV } from "../../common/RV.ts";
import { seededRandom, setRandomSource } from "../../common/random.ts";
import { resPaths } from "../../common/resPaths.ts";
import type { Row } from "../../config/rows.ts";
import { clock } from "../../engine/Clock.ts";
import { HeadlessHost } from "../../engine/HeadlessHost.ts";
import { setHost } from "../../engine/Host.ts";
import { Node } from "../../engine/Node.ts";
import { stage } from "../../engine/Stage.ts";
import { Player } from "../../model/player/Player.ts";
import { setGlobalPlayer } from "../../model/player/rootPlayer.ts";
import { NetMgr } from "../../net/NetMgr.ts";
import { Actor } from "../actor/Actor.ts";
import type { ActorComp } from "../actor/ActorComp.ts";
import { ActorType } from "../actor/ActorType.ts";
import { BattleUnitSlot } from "../actor/slots.ts";
import { createColliderBox } from "../collision/createColliderBox.ts";
import { Level } from "../level/Level.ts";
import type { Mode } from "../Mode.ts";
import { RelicAltarPoint } from "../map/records.ts";
import { worldServices } from "../services.ts";
import { mapOf, worldOf } from "../testing/ground.ts";
import { plainUnit } from "../testing/plainUnit.ts";
import { useRows } from "../testing/rows.ts";
import { World } from "../World.ts";
import type { Altar } from "./altar/Altar.ts";
import { AltarInteractorEm } from "./altar/AltarInteractorEm.ts";
import { drawBoxes, getRandomId } from "./reward/draws.ts";
import { WakingObject } from "./reward/WakingObject.ts";

const { None, ClickBtn, PushBtn, PushUpBtn, PushBox } = AltarInteractorEm;

/**
 * Cells are 60 pixels wide and high. Five empty rows put the upper ground at 5 * 60 = 300, and its
 * twelve solid columns end in a ledge at x = 720. Beyond it the ground lies one cell lower, at
 * 360.
 */
const PLAN = `
  ....................
  ....................
  ....................
  ....................
  ....................
  ############........
  ####################`;
const FLOOR = 300;
/**
 * Length of each clip in the skeleton below. Tests wait 100 ms to look into a running clip and
 * longer than this to get past its end.
 */
const STEP_MS = 300;

/**
 * The order matters, because chests and relic altars play clips by number: Clip.Closed is "idle",
 * Waking "one", Ready "two", Opening "three" and Opened "last".
 */
const animations = ["idle", "one", "two", "three", "last", "over", "asleep", "waking", "awake", "opening", "opened"];
/**
 * Only "three" carries the label "open", 100 ms after its start, on which an OpeningObject calls
 * onOpen in the middle of its opening.
 */
const SKELETON = JSON.stringify({
  width: 100,
  height: 100,
  bones: [{ name: "root" }],
  slots: [],
  animations: animations.map((name) => ({
    name,
    duration: STEP_MS,
    labels: name === "three" ? [{ name: "open", time: 100 }] : [],
  })),
});

/**
 * Columns that altars, relic altars and chests have in common. Trigger 7 and loot 5 come back in
 * what the tests expect.
 */
const used = {
  skin: "a.sk",
  triggerAreaSize: [120, 120],
  triggerPosOffset: [0, 0],
  posOffset: [],
  scale: 1,
  aniUnactiveIdle: "idle",
  aniActiveIdle: "idle",
  aniInteractor: [] as string[],
  triggerId: [7],
  defaultVisible: true,
  defaultInteractor: true,
  lootId: 5,
};
/**
 * One altar for each way of use. A row names only what differs from the columns above, and its id
 * is what a test hands to altarOf.
 */
const altars: Partial<Row<"altar">>[] = [
  { id: 1, interactorType: ClickBtn, aniInteractorPre: "last", aniInteractor: ["one", "two"], aniEnd: "over" },
  { id: 2, interactorType: PushBtn, aniInteractor: ["one", "two"], aniEnd: "over" },
  { id: 3, interactorType: PushUpBtn, aniInteractor: ["one", "two"], aniEnd: "over" },
  { id: 4, interactorType: PushBox, aniInteractor: ["one"], isCanBeAttack: true, defaultBlock: true },
  { id: 5, interactorType: None, aniInteractor: ["one", "idle", "two", "idle"], isCanBeAttack: true, aniEnd: "over" },
];

let world: World;
let hero: Actor;
let clearRows: () => void;
let answers: Record<string, ReturnType<typeof vi.fn>>;
/**
 * Ids of the triggers that were fired, as strings. It is emptied before each test, not replaced.
 */
const told: string[] = [];
/**
 * As much of a fight as the objects ask for. Fighting has to be true, since OpeningObject.update
 * offers nothing without it.
 */
const stageOfFight = {
  Fighting: true,
  levelDirector: { chapterID: 3, difficulty: 0 },
  instanceCFG: { id: 30 },
  rules: { stars: { addOpenedBox: vi.fn(), addItem: vi.fn() } },
  legacies: { beginChooseLegacy: vi.fn(), beginOpenPhysicalstrengthUI: vi.fn() },
  battleShared: { battleHeroUids: [] },
};

beforeEach(() => {
  const host = new HeadlessHost();
  // The folder depends on the kind of object, so the same skeleton lies in three of them.
  for (const folder of ["altar", "ui", "gate"]) host.files.set(`dynamic/datas/effect/${folder}/a.sk`, SKELETON);
  setHost(host);
  vi.spyOn(console, "error").mockImplementation(() => {});
  vi.spyOn(console, "warn").mockImplementation(() => {});
  const main = stage.addChild(new Node());
  Object.assign(RV, { UI: { getMain: () => ({ view: { node: () => main } }), getClassByName: () => undefined } });
  const chest = { ...used, type: 2, defaultTriggerState: true, fristProb: [[1, 1]], groupProb: [] };
  clearRows = useRows({
    altar: altars.map((row) => ({ ...used, ...row }) as Row<"altar">),
    relicAltar: [{ ...used, id: 1 }],
    addHPAltar: [{ id: 1, triggerAreaSize: [100, 100], triggerPosOffset: [], maxHPPre: 10, addHPInterval: 1 }],
    mapItemAltar: [{ ...chest, id: 1 }],
    mapItemBoxGroup: [{ id: 1, num: 1, firstPos: [1], normalPos: [1], createProb1: [[1, 1]] }],
    mapItemBox: [{ ...used, id: 1, voc: -1 }],
    monster: [],
    heroVocation: [],
    item: [],
    lootControl: [],
  });
  setGlobalPlayer(new Player());
  // A fixed seed repeats the same draws in each run, so a count of random results can be held
  // against a bound.
  setRandomSource(seededRandom(3));
  const level = new Level(worldOf(mapOf(PLAN)));
  Object.assign(GG.Setting, gamesetting, { CAMERA_DEFAULT_SCALE: 1 });
  world = new World(level);
  world.mode = stageOfFight as unknown as Mode;
  hero = new Actor(world, ActorType.Hero, 1, 56, 120);
  hero.setPosition(60, FLOOR);
  hero.markLandPlatform();
  world.getMainHeroActor = () => hero;
  const ok = () => vi.fn(async (): Promise<unknown> => true);
  // By default the server agrees to everything and gives no loot. A test overrides single answers,
  // such as a refused openAltar.
  answers = {
    openAltar: ok(),
    loot: vi.fn(async () => null),
    saveteleportAltarState: ok(),
    rewardBoxFirstDrop: vi.fn(async () => null),
  };
  vi.spyOn(NetMgr.inst, "rpc", "get").mockReturnValue({ storyInstance: answers } as never);
  worldServices.handCtrl = { handCtrlSwitches() {}, isEnableMove: true };
  worldServices.triggers = { triggerEventFromOutSide: (ids: string) => void told.push(ids) } as never;
  told.length = 0;
});
afterEach(() => {
  // The world goes first, while the rows and the hand control that its objects may still need are
  // there.
  world.destroy();
  clearRows();
  setRandomSource();
  worldServices.handCtrl = worldServices.triggers = undefined;
  vi.restoreAllMocks();
});

/** Loads and answers come between the frames. */
async function run(ms: number) {
  // About sixty frames a second: the clock moves first, then the three managers. world.update is
  // not called, so an object outside these managers needs an update of its own.
  for (let passed = 0; passed < ms; passed += 1000 / 60) {
    clock.step(1000 / 60);
    world.rewardBoxMgr.update(1 / 60);
    world.teleportAltarMgr.update(1 / 60);
    world.altarMgr.update(1 / 60);
    // Waits such as the one for playToEnd go on in microtasks. Four turns let a short chain of
    // them run before the next frame.
    for (let i = 0; i < 4; i++) await Promise.resolve();
  }
}

/** An altar beside the hero, ready to be used. */
async function altarOf(id: number, x = 80): Promise<Altar> {
  world.records.altarPoints.push(new RelicAltarPoint(9, id, x, FLOOR, 0, false));
  // Lets work finish that needs a full turn of the event loop, which the microtasks in run cannot
  // give.
  await new Promise((resolve) => setTimeout(resolve));
  await run(50);
  await new Promise((resolve) => setTimeout(resolve));
  await run(100);
  // The first altar of the world, which is not the one asked for if a test has put in another
  // point before.
  return world.altarMgr.altarAltars[0];
}

const canWalk = () => worldServices.handCtrl!.isEnableMove;
const shown = (altar: Altar) => altar.skeleton?.animation;

describe("an altar", () => {
  test("is clicked step by step, holds the hero until it is done, and starts its trigger", async () => {
    const altar = await altarOf(1);
    const seen: (string | undefined)[] = [];
    for (let i = 0; i < 3; i++) {
      altar.handBtnTrigger();
      // This press falls into the step that the first one began and does not count: six presses
      // make three calls of openAltar, and loot and trigger come once, after the last step.
      altar.handBtnTrigger();
      await run(100);
      seen.push(shown(altar));
      expect(canWalk()).toBe(false);
      await run(STEP_MS);
    }
    expect([seen, shown(altar), altar.collision, canWalk()]).toEqual([["last", "one", "two"], "over", undefined, true]);
    expect([answers.openAltar.mock.calls.length, answers.loot.mock.calls, told]).toEqual([3, [[5]], ["7"]]);
  });

  test("is worked on as long as the button is held", async () => {
    const altar = await altarOf(2);
    altar.handBtnTrigger();
    await run(100);
    altar.onTriggerBtnCancel();
    await run(STEP_MS);
    // Released after 100 of 300 ms, it stays at its first clip and fires nothing.
    expect([shown(altar), told]).toEqual(["one", []]);
    altar.handBtnTrigger();
    // 900 ms are more than both clips need, however much of the first was left.
    await run(STEP_MS * 3);
    expect([shown(altar), told]).toEqual(["over", ["7"]]);
  });

  test("is struck when a long hold ends", async () => {
    const altar = await altarOf(3);
    const press = async (ms: number) => {
      altar.handBtnTrigger();
      await run(ms);
      altar.onTriggerBtnCancel();
      await run(100);
      return shown(altar);
    };
    // 100 ms are over before the first clip of 300 ms is, so this release leaves the altar at
    // "one". A hold of 400 ms outlasts the clip, and its release brings on "two".
    expect([await press(100), await press(STEP_MS + 100)]).toEqual(["one", "two"]);
    await run(STEP_MS);
    expect([shown(altar), told]).toEqual(["over", ["7"]]);
  });

  test("is pushed off its ledge, and broken by the hero's blows alone", async () => {
    const altar = await altarOf(4, 640);
    hero.setPosition(altar.x - 85, FLOOR);
    altar.handBtnTrigger();
    await run(400);
    // Within 400 ms it has moved more than 50 pixels from 640, with the hero still 85 behind it.
    expect([altar.x > 690, Math.round(altar.x - hero.x)]).toEqual([true, 85]);
    await run(800);
    // It has gone over the ledge at 720 and rests on the ground one cell lower, 60 pixels beyond
    // the edge.
    expect([altar.x, altar.y]).toEqual([720 + 60, 360]);
    altar.onTriggerBtnCancel();
    const blow = createColliderBox(altar.x, altar.y, 20, 20, 0.5, 1);
    // Both casters are of type Hero, so the type alone must not decide. The first is not the one
    // that getMainHeroActor returns, and his blow leaves the altar whole.
    for (const caster of [new Actor(world, ActorType.Hero, 2, 56, 120), hero]) {
      for (const listen of world.sfxMgr.blowListeners) listen(blow, caster);
      await run(STEP_MS * 2);
      expect(altar.destroyed).toBe(caster === hero);
    }
    // The row has defaultBlock, so nothing of the altar may remain among the level's platforms
    // once it is broken.
    expect([canWalk(), world.level.dynamicPlatforms]).toEqual([true, []]);
  });

  test("breaks blow by blow and keeps nobody busy", async () => {
    const altar = await altarOf(5);
    // The four clips of this row are used up by two blows: "one" then "idle" for the first, "two"
    // and then the end for the second. 900 ms leave room for each.
    for (const left of ["idle", "over"]) {
      altar.queryAttackCollider(createColliderBox(altar.x, altar.y, 20, 20, 0.5, 1));
      await run(STEP_MS * 3);
      expect([shown(altar), canWalk()]).toEqual([left, true]);
    }
  });

  test("stays closed to whoever can't pay, and frees the hero when it goes", async () => {
    const altar = await altarOf(1);
    // Refuses just the next call. The second press gets the default answer and takes hold of the
    // hero, so that destroy has something to undo.
    answers.openAltar.mockResolvedValueOnce(false);
    altar.handBtnTrigger();
    await run(100);
    expect([shown(altar), canWalk()]).toEqual(["idle", true]);
    altar.handBtnTrigger();
    await run(100);
    const closed = vi.fn();
    E.on(Rezirevaro.Evt.CLOSE_HAND_TRIGGER_BTN, closed, closed);
    altar.destroy();
    E.off(Rezirevaro.Evt.CLOSE_HAND_TRIGGER_BTN, closed, closed);
    expect([canWalk(), closed.mock.calls]).toEqual([true, [[altar]]]);
  });
});

test("of two altars the nearer one has the button", async () => {
  const offers: number[] = [];
  const hear = (kind: number, { x }: Altar) => void (kind === HandCtrlTriggerType.Altar && offers.push(x));
  E.on(Rezirevaro.Evt.SHOW_HAND_TRIGGER_BTN, offers, hear);
  world.records.altarPoints.push(new RelicAltarPoint(8, 1, 130, FLOOR, 0, false));
  await altarOf(2, 200);
  // Here the hero is in reach of both altars. From 150 it is 20 pixels to the one at 130 and 50 to
  // the one at 200; from 180 it is the other way round.
  hero.setPosition(150, FLOOR);
  await run(100);
  hero.setPosition(180, FLOOR);
  await run(100);
  E.off(Rezirevaro.Evt.SHOW_HAND_TRIGGER_BTN, offers, hear);
  // An offer is told when it changes, not in each frame, so there are just two entries.
  expect(offers).toEqual([130, 200]);
});

test("boxes are drawn by weight, for the heroes who are there, into the places that the map has", () => {
  // The weights add up to 100, so about 140 of 200 draws should give 3. The bound of 110 leaves
  // room for chance.
  const drawn = Array.from({ length: 200 }, () =>
    getRandomId([
      [5, 30],
      [3, 70],
      [4, 0],
    ]),
  );
  expect(drawn.filter((id) => id === 3).length).toBeGreaterThan(110);
  // Weight 0 is never drawn, and a list with nothing but zeros gives undefined, just as an empty
  // one does.
  expect([drawn.includes(4), getRandomId([[1, 0]]), getRandomId([])]).toEqual([false, undefined, undefined]);
  const row = {
    type: 1,
    fristProb: [[1, 1]],
    groupProb: [],
    defaultTriggerState: true,
  } as unknown as Row<"mapItemAltar">;
  // Draws from a group of up to three boxes and returns pairs of box id and place. firstPos marks
  // with 1 the places that may be filled, places are those that the map has, and lists become the
  // columns createProb1, createProb2 and so on.
  const slots = (firstPos: number[], places: number[], lists: (number[][] | undefined)[]) => {
    const columns = Object.fromEntries(lists.map((list, i) => [`createProb${i + 1}`, list]));
    const remove = useRows({
      mapItemBoxGroup: [{ id: 1, num: 3, firstPos, normalPos: [], ...columns }],
      mapItemBox: [
        { id: 11, voc: -1 },
        { id: 12, voc: 8 },
      ],
    });
    // The only hero is of vocation 9, so box 12, which is for 8, never comes in spite of its equal
    // weight. Box 11 has -1 and suits everybody.
    const boxes = drawBoxes(row, [9], (slot) => places.includes(slot));
    remove();
    return boxes.map((box) => [box.row.id, box.slot]);
  };
  const any = [
    [11, 50],
    [12, 50],
  ];
  expect(slots([1, 0, 1, 1], [1, 2, 3, 4], [any, any, any])).toEqual([
    [11, 1],
    [11, 3],
    [11, 4],
  ]);
  // Of the places marked with 1 the map has only the first, and place 2 stays empty because its
  // mark is 0.
  expect(slots([1, 0, 1, 1], [1, 2], [any, any, any])).toEqual([[11, 1]]);
  // The lists go with the boxes in their order, not with the places. The three boxes would lie at
  // 1, 3 and 4, so the missing second list leaves place 3 empty.
  expect(slots([1, 0, 1, 1], [1, 2, 3, 4], [any, undefined, any])).toEqual([
    [11, 1],
    [11, 4],
  ]);
});

test("a chest is opened once, with the hero's hands down", async () => {
  const shield: boolean[] = [];
  const hear = (on: boolean) => void shield.push(on);
  E.on(Rezirevaro.Evt.SHIELD_HAND_CTRL, shield, hear);
  const createPoints = new Map([[1, ["80", `${FLOOR}`]]]);
  world.records.rewardAltarPoints.push({ id: 4, x: 80, y: FLOOR, rewardAltarCid: 1, createPoints, mapIndex: 0 });
  // This altar stands far from the hero and is not used. The call is there for its waiting, in
  // which the chest is built and loaded too.
  await altarOf(2, 900);
  await run(STEP_MS * 2);
  const [box] = world.rewardBoxMgr.rewardBoxs;
  // OpeningObject marks itself as opening before its first await, so the second call is turned
  // away although no frame has passed.
  for (let i = 0; i < 2; i++) void box.showTriggerEff();
  await run(STEP_MS * 2);
  // A trigger that opens chests comes late.
  void box.setCollision(true);
  // Had the chest become ready again, this would shield the hands once more and add a third entry.
  void box.showTriggerEff();
  E.off(Rezirevaro.Evt.SHIELD_HAND_CTRL, shield, hear);
  expect([shield, box.skeleton!.animation]).toEqual([[false, true], "last"]);
});

test("a relic altar goes out when the player has chosen, before his eyes", async () => {
  let choose = () => {};
  const kind = HandCtrlTriggerType.RelicAltar;
  // The world stays held until choose is called, and the altar waits in its ready clip for as
  // long.
  const open = () => void (choose = world.hold());
  const altar = new WakingObject(world, { id: 9, x: 60, y: FLOOR }, 1, { kind, folder: resPaths.RES_UI_PATH, open });
  const shownAfter = async (ms: number) => {
    // No manager has this altar, so the test updates it between the frames and destroys it at the
    // end.
    for (let passed = 0; passed < ms; passed += 50) {
      await run(50);
      altar.update();
    }
    return altar.skeleton!.animation;
  };
  expect(await shownAfter(STEP_MS * 2)).toBe("two");
  altar.handBtnTrigger();
  expect(await shownAfter(STEP_MS)).toBe("two");
  choose();
  // The opening clip starts only after the choice and is seen at about 100 of its 300 ms.
  // Afterwards the altar rests in "idle", not in "last" as a chest does.
  expect([await shownAfter(100), await shownAfter(STEP_MS * 2)]).toEqual(["three", "idle"]);
  altar.destroy();
});

test("a healing altar begins at once and leaves the healthy alone", () => {
  // get answers 500 whatever mod has added, so the hero stays wounded until the test changes the
  // answer.
  const power = { get: vi.fn(() => 500), max: () => 1000, mod: vi.fn() };
  const unit = plainUnit({ camp: BattleCamp.Hero, power } as never);
  hero.addComp(BattleUnitSlot.type, { unit, update() {}, destroy() {}, release() {} } as unknown as ActorComp);
  world.records.addHPAltarPoints.push({ id: 1, addHPAltarId: 1, x: 60, y: FLOOR });
  for (let i = 0; i < 90; i++) world.update(1 / 60);
  // 10 percent of 1000 is 100. The 90 frames last 1.5 s: the first heal comes one frame after the
  // altar notices the hero, the second 1 s later, and a third would need more than 2 s.
  expect(power.mod.mock.calls).toEqual([
    [PowerType.HEALTH, 100],
    [PowerType.HEALTH, 100],
  ]);
  power.get.mockReturnValue(1000);
  // Another heal falls due in this time, but at 1000 of 1000 the hero is passed over.
  for (let i = 0; i < 90; i++) world.update(1 / 60);
  expect(power.mod).toHaveBeenCalledTimes(2);
});
