/*
 * Plays effects in a small headless world and checks when they strike, whom, and when they go. The
 * hooks build the world anew for each test, with a caster at x 100 and a second fighter at 180,
 * and gather the blows in `struck`. Loading takes real time, so a test first awaits `loaded`; then
 * `frames` moves the clock and the effects on by 10 ms a step.
 */
import { afterEach, beforeEach, expect, test, vi } from "vitest";
import type { SkillCast } from "../../battle/skill/SkillCast.ts";
import type { Unit } from "../../battle/unit/Unit.ts";
import { GameGlobal } from "../../common/GameGlobal.ts";
import { clock } from "../../engine/Clock.ts";
import { HeadlessHost } from "../../engine/HeadlessHost.ts";
import { setHost } from "../../engine/Host.ts";
import { stage } from "../../engine/Stage.ts";
import type { Actor } from "../actor/Actor.ts";
import { ActorComp } from "../actor/ActorComp.ts";
import { ActorComps } from "../actor/ActorComps.ts";
import { ActorFactory } from "../actor/ActorFactory.ts";
import { ActorType } from "../actor/ActorType.ts";
import { worldServices } from "../services.ts";
import { useRows } from "../testing/rows.ts";
import { leaveWorld, openWorld } from "../testing/world.ts";
import type { World } from "../World.ts";

const FLOOR = 240;
const PLAN = `
  ..........
  ..........
  ..........
  ..........
  ##########`;

/**
 * The label falls at half of the 100 ms, so at 10 ms a frame the blow is due around the fifth
 * frame and the end around the tenth.
 */
const FILE = JSON.stringify({
  width: 10,
  height: 10,
  bones: [{ name: "root" }],
  slots: [],
  animations: [{ name: "burst", duration: 100, labels: [{ name: "hit", time: 50 }] }],
});

let world: World;
let clearRows: () => void;
let caster: { actor: Actor; unit: Unit };
let struck: string[];
let cast: SkillCast;
let cannotCast: boolean;

beforeEach(() => {
  const host = new HeadlessHost();
  host.files.set("wave.sk", FILE);
  setHost(host);
  clearRows = useRows({ skin: [], monster: [{ id: 100 }, { id: 101 }], feel: [], skillClient: [] });
  // Keyed by the file's name without its ending, then by the animation. The outline is 100 wide:
  // from the caster at 100 it reaches 200 and takes in the fighter at 180.
  GameGlobal.ResMeta = { wave: { colliders: { burst: [0, 0, 100, 0, 100, 100, 0, 100] } } };
  world = openWorld(PLAN);
  stage.addChild(world.lightRoot);
  cannotCast = false;
  struck = [];
  caster = fighter(100, 100);
  fighter(101, 180);
  cast = {
    castID: 5,
    skillID: 1,
    caster: caster.unit,
    // One entry for each blow, with the ids joined: the length counts blows, an entry tells who
    // was hit together.
    onHit: (_: boolean, units: Unit[]) => struck.push(units.map(({ tid }) => tid).join()),
  } as unknown as SkillCast;
});
afterEach(() => {
  leaveWorld();
  clearRows();
  // These globals outlive the world, so the next test would start with them.
  GameGlobal.ResMeta = {};
  worldServices.handCtrl = undefined;
});

function fighter(id: number, x: number) {
  const { actor } = new ActorFactory(world, ActorType.Monster, id, 40, 80);
  actor.setPosition(x, FLOOR);
  // Reads the variable at each call, so a test can flip it while effects are running.
  const state = { checkStateCantCast: () => cannotCast };
  const unit = { tid: id, data: actor, type: 1, state, isDestroyed: () => false } as unknown as Unit;
  actor.addComp(ActorComps.BattleUnit, Object.assign(new (class extends ActorComp {})(actor), { unit }));
  return { actor, unit };
}

/**
 * A real timer: it lets the promises of a load settle without a step of the game's clock.
 */
const loaded = () => new Promise((resolve) => setTimeout(resolve, 5));
const frames = (count: number) => {
  for (let i = 0; i < count; i++) {
    clock.step(10);
    world.sfxMgr.update(0.01);
  }
};
/** An attack effect that leaves from the caster to the right. */
async function attack({ facing = 1, loop = "", period = 0, isLaunch = true } = {}) {
  const { actor, unit } = caster;
  world.sfxMgr.playAttackSFX("wave.sk", actor, facing, 1, 0, false, cast, loop, period, false, unit, isLaunch);
  await loaded();
}

test("an attack effect hits by its label whom it touches then, and goes when it is over", async () => {
  await attack();
  frames(3);
  expect(struck).toEqual([]);
  frames(4);
  expect(struck).toEqual(["100,101"]);
  frames(8);
  expect(world.sfxMgr.attackSFXs).toEqual([]);
  // A freed skeleton stays in the layer, hidden, and the next attack takes it up again.
  expect(world.topSFXSKPool.root.childAt(0)!.visible).toBe(false);

  struck = [];
  // Mirrored, the outline covers x 0 to 100 and no longer reaches the fighter at 180.
  await attack({ facing: -1 });
  frames(7);
  expect(struck).toEqual(["100"]);
});

test("the player's own blows land two frames later, and not at all when their cast has been broken off", async () => {
  worldServices.handCtrl = { handlerActor: caster.actor, handCtrlSwitches() {} };
  await attack();
  frames(6);
  expect(struck).toEqual([]);
  frames(2);
  expect(struck).toHaveLength(1);
  await attack();
  frames(6);
  // At 60 ms the label at 50 has passed but its blow is still held back, so removing the cast's
  // effects has to drop that blow too.
  world.sfxMgr.removeAttackSFXByCastID(5);
  frames(5);
  expect(struck).toHaveLength(1);
});

test("a looping effect hits in its rhythm until its name is ended, and a name serves once", async () => {
  await attack({ loop: "5_1", period: 0.1 });
  const first = struck.length;
  expect(first).toBe(1);
  world.sfxMgr.endLoopAttackSFX("5_1");
  frames(30);
  expect(struck).toHaveLength(first);
  await attack({ loop: "5_1" });
  expect(world.sfxMgr.attackSFXs).toEqual([]);

  // Ending an unused name takes it, so an effect that asks for it later doesn't begin.
  world.sfxMgr.endLoopAttackSFX("early");
  await attack({ loop: "early" });
  expect(world.sfxMgr.attackSFXs).toEqual([]);
});

test("who is kept from casting loses what belongs to the cast, not what has been launched", async () => {
  await attack({ loop: "cast", isLaunch: false });
  await attack({ loop: "launch" });
  cannotCast = true;
  frames(1);
  expect(world.sfxMgr.attackSFXs.map(({ spec }) => spec.isLaunch)).toEqual([true]);
});

test("a buff's effect follows its unit until the buff ends, also one that was still loading", async () => {
  const { sfxMgr } = world;
  sfxMgr.beginBuffSFX("1", "wave.sk", caster.actor.pos, -40, 1, 0, caster.unit);
  sfxMgr.beginBuffSFX("2", "wave.sk", caster.actor.pos, -40, 1, 0, caster.unit);
  // Its skeleton is still on the way. The name is marked as ended, and on arrival the skeleton
  // goes back to the pool, hidden.
  sfxMgr.endBuffSFX("2");
  await loaded();
  const shown = world.topSFXSKPool.root.children.filter(({ visible }) => visible);
  expect(shown).toHaveLength(1);
  caster.actor.setPosition(260, FLOOR);
  frames(1);
  expect([shown[0].x, shown[0].y]).toEqual([260, FLOOR - 40]);
  sfxMgr.endBuffSFX("1");
  expect(shown[0].visible).toBe(false);
});

test("nothing appears in a world that has been left", async () => {
  const built = vi.fn();
  world.sfxMgr.playOnceSFX("wave.sk", caster.actor, 1, 1, 0, 100, built);
  // The delay of 100 ms is still running. The world is checked once it is over, which the 20
  // frames bring about.
  world.running = false;
  frames(20);
  await loaded();
  expect(world.topSFXSKPool.root.childCount).toBe(0);
  expect(built).not.toHaveBeenCalled();
});
