/*
 * Checks the party's heads and a skill button on real scene layouts, without a screen. Heroes are
 * plain objects whose health and rage the tests write directly; time moves only through `pass` or
 * explicit updates. The switch of hero is replaced by a mock that changes `steered` and refreshes
 * the heads, so taps run through the whole path of `HandControlUIMgr`. Setup and teardown around
 * each test reset the shared world, clock and stage.
 */
import { afterAll, beforeAll, beforeEach, expect, test, vi } from "vitest";
import { gamesetting } from "../../../../../data/settings/gamesetting.ts";
import { PowerType } from "../../../../battle/unit/PowerType.ts";
import { E } from "../../../../common/E.ts";
import { Evt } from "../../../../common/Evt.ts";
import { GG } from "../../../../common/GameGlobal.ts";
import "../../../../engine/controls/kinds.ts";
import "../../../../start/sceneScripts.ts";
import "../../../../ui/prop/HandRockBar.ts";
import { ConfigJsonCtrl } from "../../../../config/ConfigJsonCtrl.ts";
import { useRows } from "../../../../config/testing/rows.ts";
import { clock } from "../../../../engine/Clock.ts";
import { HeadlessHost } from "../../../../engine/HeadlessHost.ts";
import { setHost } from "../../../../engine/Host.ts";
import { stage } from "../../../../engine/Stage.ts";
import { loadScenePack } from "../../../../engine/scene/scenePack.ts";
import { InstanceBattleDataMgr } from "../../../../modes/chapter/InstanceBattleDataMgr.ts";
import { HandControl85UI } from "../../../../ui/resui/Interface/handcontrol.ts";
import { ActorComps } from "../../../../world/actor/ActorComps.ts";
import { ActorType } from "../../../../world/actor/ActorType.ts";
import { current } from "../../../../world/current.ts";
import { plainUnit } from "../../../../world/testing/plainUnit.ts";
import { WorldType } from "../../../../world/WorldType.ts";
import { HandCtrlMgr } from "../HandCtrlMgr.ts";
import { SkillButtons } from "../layouts/SkillButtons.ts";
import { HandControlUIMgr } from "./HandControlUIMgr.ts";
import { HeroIconView } from "./HeroIconView.ts";

const { Interface } = ConfigJsonCtrl;
// The setup puts an almost empty table in its place before each test, so the one found at import
// is put back at the end.
afterAll(() => {
  ConfigJsonCtrl.Interface = Interface;
});

const { HEALTH, RAGE } = PowerType;
const Great = 40;

function makeHero(typeID: number) {
  // The unit's functions read this object at each call, so a test changes a hero by writing to
  // `values`, with no need to build him again.
  const values: Record<number, number> = { [HEALTH]: 1000, [RAGE]: 0 };
  const unit = plainUnit({
    id: typeID,
    // Death follows from health alone: setting it to 0 is enough to make a hero fall.
    isDead: () => values[HEALTH] <= 0,
    power: { get: (type: PowerType) => values[type], max: (type: PowerType) => (type === HEALTH ? 1000 : 100) },
    buff: { appliedBuffApps: new Set() as never },
    hatred: { count: 1 },
    skill: { isSkillCDReady: () => true },
    allSkillData: { ultimateSkillDatas: [{ id: Great, level: 1, interval: 0 }] as never },
  });
  const comp = { type: ActorComps.BattleUnit, unit };
  const getComp = ({ type }: { type: number }) => (type === ActorComps.BattleUnit ? comp : undefined);
  return { type: ActorType.Hero, typeID, values, unit, getComp };
}

let heroes: ReturnType<typeof makeHero>[];
let steered: number;
let uids: number[];
let view: HandControl85UI;
let heads: HandControlUIMgr;
const hand = HandCtrlMgr.inst;

beforeAll(() => loadScenePack());
beforeEach(() => {
  setHost(new HeadlessHost());
  GG.Setting = gamesetting;
  ConfigJsonCtrl.Interface = { Lang_cnJson: new Map() } as never;
  const remove = useRows({ skillClient: [{ id: 20, icon: "sword" }] });
  heroes = [1, 2, 3].map(makeHero);
  steered = 1;
  uids = [1, 2, 3];
  const getMainHeroActor = () => heroes.find(({ typeID }) => typeID === steered);
  current.type = WorldType.Rezirevaro;
  // `uids` is the very array that the heads sort in place, so tests can read the new order from
  // it.
  current.world = { actors: heroes, getMainHeroActor, mode: { battleShared: { battleHeroUids: uids } } } as never;
  vi.spyOn(hand, "isCanHandler", "get").mockReturnValue(true);
  // Refreshing here matters: only `refresh` notices that another hero is steered, sorts the heads
  // and starts the wait.
  vi.spyOn(hand, "changeHandleHeroAndReplace").mockImplementation((uid) => {
    steered = uid;
    heads.refresh();
  });
  view = stage.addChild(new HandControl85UI());
  heads = new HandControlUIMgr(view);
  // This first refresh already starts the switching wait, so each test begins with taps being
  // refused.
  heads.refresh();
  // Vitest runs a function returned from `beforeEach` after the test. The clock is reset as well,
  // since heads register a repeating call on it.
  return () => {
    remove();
    vi.restoreAllMocks();
    stage.destroyChildren();
    current.world = undefined;
    clock.reset();
  };
});

const pass = (ms: number) => {
  // Time passes in whole frames of 16 ms, so it may run over: 100 ms become 7 frames, or 112 ms.
  // The clock steps first because `update` reads its `delta`.
  for (let left = ms; left > 0; left -= 16) {
    clock.step(16);
    heads.update(true);
  }
};

test("the large head tells health and rage, and pulses when death is near", () => {
  const [{ values }] = heroes;
  Object.assign(values, { [HEALTH]: 400, [RAGE]: 25 });
  pass(16);
  expect([view.lab_hpText.text, view.hpbar.scaleX, view.img_rage.scaleX]).toEqual(["400 / 1000", 0.4, 0.25]);
  expect(view.anim_hp.isPlaying).toBe(false);
  // A share of 0.09, just under the limit of 0.1 for the pulse.
  values[HEALTH] = 90;
  pass(16);
  expect(view.anim_hp.isPlaying).toBe(true);
  values[HEALTH] = 500;
  pass(16);
  expect(view.anim_hp.isPlaying).toBe(false);
});

test("a tap on a small head leads that hero, but not twice in a row", () => {
  const told = vi.fn();
  E.on(Evt.TIP_NOTICE, told, told);
  view.box_hero_1.emit("click", { target: stage } as never);
  // The tap came during the wait from the setup: hero 1 stays and one notice is sent.
  expect([steered, told.mock.calls.length]).toEqual([1, 1]);
  pass(GG.Setting.SWITCH_MAIN_HERO_TIME);
  view.box_hero_1.emit("click", { target: stage } as never);
  // With the wait over, hero 2 leads and moves to the front, while 1 and 3 keep their order behind
  // him.
  expect([steered, uids]).toEqual([2, [2, 1, 3]]);
  view.box_hero_2.emit("click", { target: stage } as never);
  // The switch has started a new wait, so this tap on the other head only brings the second
  // notice.
  expect([steered, told.mock.calls.length]).toEqual([2, 2]);
  E.off(Evt.TIP_NOTICE, told, told);
});

test("the fallen stand last, grey, and can't be led", () => {
  heroes[1].values[HEALTH] = 0;
  heads.refresh();
  // Hero 2 has fallen and goes behind 3, although he came before him.
  expect(uids).toEqual([1, 3, 2]);
  // Letting the wait run out leaves death as the reason why the tap below is refused.
  pass(GG.Setting.SWITCH_MAIN_HERO_TIME);
  // The place also has children from the layout. The head is told apart by a property that only it
  // is expected to have.
  const [last] = view.box_hero_2.children.filter((child): child is HeroIconView => "box_containter" in child);
  expect(last.box_containter.gray).toBe(true);
  view.box_hero_2.emit("click", { target: stage } as never);
  expect(steered).toBe(1);
});

test("a head that shows health has a ring of its colour", () => {
  const [{ unit, values }] = heroes;
  const head = stage.addChild(new HeroIconView());
  // The values lie on and just below the limits: 0.5 is still green and 0.2 still yellow. At 0 the
  // skin is an empty string, so the pattern finds nothing.
  const rings = [500, 490, 200, 190, 0].map((health) => {
    values[HEALTH] = health;
    // Called without a type, `setData` falls back to health, while the party's heads ask for rage.
    // Only a ring of health changes its picture.
    head.control.setData(1, unit);
    return head.img_hp.skin.match(/hp_(\w+)/)?.[1];
  });
  expect(rings).toEqual(["green", "yellow", "yellow", "red", undefined]);
});

test("a skill button waits for its cool-down and then tells that it is ready", () => {
  const ready = vi.fn();
  const wait = vi.spyOn(InstanceBattleDataMgr.inst, "judgeArtifactSkillCDSucc");
  vi.spyOn(hand, "handlerUnit", "get").mockReturnValue(heroes[0].unit);
  vi.spyOn(hand, "getNormalSkillCids").mockReturnValue([20]);
  vi.spyOn(hand, "isWorldPause", "get").mockReturnValue(false);
  vi.spyOn(hand, "faceEnemy").mockImplementation(() => {});
  const play = vi.spyOn(hand, "onPlaySkill").mockReturnValue(true);
  const buttons = new SkillButtons([view.btn_skill0], ready);
  buttons.refresh();
  view.btn_skill0.visible = true;
  wait.mockReturnValue(0.5);
  buttons.update();
  // With half a second or share still to wait, the press is refused before `onPlaySkill` is
  // reached, and nothing is reported as ready.
  expect([buttons.press(0), play.mock.calls.length, ready.mock.calls.length]).toEqual([false, 0, 0]);
  wait.mockReturnValue(0);
  buttons.update();
  buttons.update();
  // Two updates without a wait give only one report: it marks the moment when the skill becomes
  // ready, not the state.
  expect(ready.mock.calls).toEqual([[0]]);
  expect([buttons.press(0), play.mock.calls]).toEqual([true, [[20]]]);
});
