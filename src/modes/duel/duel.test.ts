/*
 * Checks the duel mode inside a world made by openFight. Spawning, world switches and the boss
 * manager are mocked, so that each test knows its heroes: 1 and 2 with attacks of 100 and 500
 * against 1001 with 200. The helper that begins a duel also sends ACTOR_CREATED for each actor.
 * The tests then end the count-down by event and step the mode by hand.
 */
import { afterEach, beforeEach, expect, test, vi } from "vitest";
import { BattleCamp, BattleNeutral, GroupPosType, UnitType } from "../../battle/battleTypes.ts";
import { SkillDamage } from "../../battle/skill/SkillDamage.ts";
import { PowerType } from "../../battle/unit/PowerType.ts";
import { E } from "../../common/E.ts";
import { Rezirevaro } from "../../common/names/Rezirevaro.ts";
import { StatType } from "../../config/StatType.ts";
import { clock } from "../../engine/Clock.ts";
import type { Label } from "../../engine/controls/Label.ts";
import { stage } from "../../engine/Stage.ts";
import type { Hero } from "../../model/hero/Hero.ts";
import type { Actor } from "../../world/actor/Actor.ts";
import { ActorType } from "../../world/actor/ActorType.ts";
import { BattleUnitSlot } from "../../world/actor/slots.ts";
import { WorldMgr } from "../../world/flow/WorldMgr.ts";
import { Port } from "../../world/map/records.ts";
import { PkType, SwitchWorldEvent } from "../../world/SwitchWorldEvent.ts";
import { WorldBossMgr } from "../bosses/WorldBossMgr.ts";
import { BattleSharedComp } from "../link/BattleSharedComp.ts";
import { DUEL_RIVAL_CAMP } from "../link/UnitSpawner.ts";
import { openFight } from "../scripts/testing/openFight.ts";
import { PkBattleComp } from "./PkBattleComp.ts";

const BOSS = 901;
const SIZE = { width: 60, height: 120 };
/**
 * These live as long as the module, so their calls have to be cleared after each test.
 */
const asked = { switchToMainCity: vi.fn(), switchToWorldBosssScene: vi.fn() };
const setDead = vi.fn();

let fight: ReturnType<typeof openFight>;
let duel: PkBattleComp;

function addHero(link: BattleSharedComp, uid: number, isOther: boolean, attack: number) {
  // The context comes first, since the unit carries its index as tid and the actor is built from
  // the context found by it.
  const context = link.allocCreateContext();
  context[isOther ? "OtherHero" : "Hero"](new Port(0, 600, 300), {
    uid,
    cid: 8,
    artifacts: { weapon: { cid: 0 } },
  } as unknown as Hero);
  link.bf.addUnit({
    ...{ type: UnitType.Creature, neutral: BattleNeutral.UNneutral, pos: GroupPosType.Front, vocation: 8, skills: {} },
    ...{ camp: isOther ? DUEL_RIVAL_CAMP : BattleCamp.Hero, tid: context.index, ...SIZE },
    propertys: { [StatType.HEALTH_MAX]: [1000], [StatType.ATK]: [attack] },
  });
  link[isOther ? "battleOtherHeroUids" : "battleHeroUids"].push(uid);
}

/** Two heroes against one. */
function begin(isWin: boolean) {
  const request = new SwitchWorldEvent();
  // The last list becomes the request's params, whose first entry is the origin that the duel
  // returns to.
  request.Pk(PkType.WorldBoss, [1, 2], { hero: { heros: {} } }, isWin, [BOSS]);
  duel = new PkBattleComp(fight.world, request);
  fight.world.mode = duel;
  duel.begin();
  // The winners get their health in answer to this event, and by now the duel is listening and has
  // worked it out.
  for (const actor of fight.world.actors) E.eventParam(Rezirevaro.Evt.ACTOR_CREATED, null, actor);
}
const all = (type: ActorType) => fight.world.actors.filter((actor) => actor.type === type);
const unitOf = (actor: Actor) => actor.getComp(BattleUnitSlot)!.unit!;
const health = (type: ActorType) => all(type).map((actor) => unitOf(actor).power.get(PowerType.HEALTH));
const fell = (type: ActorType) => {
  // Each unit is its own killer, so no foe is needed.
  for (const actor of all(type)) unitOf(actor).kill(unitOf(actor));
};
/**
 * Nodes on the stage without a text are left out, so an empty list means that there is no verdict
 * yet.
 */
const outcome = () => stage.children.map((node) => (node as Label).text).filter((text) => text !== undefined);

beforeEach(() => {
  fight = openFight({});
  // The duel spawns the other team only if the map has a port for it.
  fight.world.records.otherHeroPorts.push(new Port(2, 900, 300));
  // A plain function, since the mock needs the link it is called on as its `this`.
  vi.spyOn(BattleSharedComp.prototype, "spawnPlayerHeros").mockImplementation(function (this: BattleSharedComp) {
    addHero(this, 1, false, 100);
    addHero(this, 2, false, 500);
  });
  vi.spyOn(BattleSharedComp.prototype, "spawnOtherHero").mockImplementation(function (this: BattleSharedComp) {
    addHero(this, 1001, true, 200);
  });
  vi.spyOn(WorldMgr, "inst", "get").mockReturnValue(asked as never);
  vi.spyOn(WorldBossMgr, "ins", "get").mockReturnValue({ setWorldBossHeroDead: setDead } as never);
});
afterEach(() => {
  duel.destroy();
  fight.close();
  vi.restoreAllMocks();
  vi.clearAllMocks();
});

test.each([
  [true, [10_000, 10_000], [1000]],
  [false, [1000, 1000], [10_000]],
])("whoever shall win can take twenty blows of the strongest: %s", (isWin, own, others) => {
  begin(isWin);
  expect([health(ActorType.Hero), health(ActorType.OtherHero)]).toEqual([own, others]);
});

test("nobody fights before the count-down is over", () => {
  begin(true);
  expect(fight.world.pause).toBe(true);
  E.event(Rezirevaro.Evt.TIME_COUNT_COMPLETE);
  expect(fight.world.pause).toBe(false);
});

/**
 * Ends the count-down and then takes ten steps a second: 50 makes 500 steps, 0.1 a single one.
 */
const run = (seconds: number) => {
  E.event(Rezirevaro.Evt.TIME_COUNT_COMPLETE);
  for (let i = 0; i < seconds * 10; i++) duel.update(0.1);
};
const hurt = (actor: Actor, damage: number) => SkillDamage.takeDamage(unitOf(actor), damage, undefined, 0);

test("the strongest of those who shall win stands until the others have tired", () => {
  begin(true);
  const [, strongest] = all(ActorType.Hero);
  E.event(Rezirevaro.Evt.TIME_COUNT_COMPLETE);
  for (let i = 0; i < 50; i++) {
    // Each blow of 2000 is below the 2500 that are a quarter of 10,000. The update after it lifts
    // the health back to that quarter, so no blow of this size can kill.
    hurt(strongest, 2000);
    duel.update(0.1);
  }
  expect([unitOf(strongest).isAlive, outcome()]).toEqual([true, []]);
  // This makes 55 seconds in all. From the 20th on the loser loses a thirtieth of his health each
  // second, so he falls at about 50, before the limit of 60 would decide.
  run(50);
  expect(outcome()).toEqual(["win"]);
});

test("each hero has a foe of his own, and the pairs fight side by side", () => {
  vi.spyOn(BattleSharedComp.prototype, "spawnOtherHero").mockImplementation(function (this: BattleSharedComp) {
    for (const uid of [1001, 1002]) addHero(this, uid, true, 200);
  });
  begin(true);
  // Everybody starts at x 600. The farther place is 445 away, which takes 1.85 seconds at a speed
  // of 240.
  run(2);
  const pairs = all(ActorType.Hero).map((hero) => {
    const foe = unitOf(hero).target!;
    return { isMutual: foe.target === unitOf(hero), x: (hero.x + foe.x) / 2 };
  });
  // Two pairs stand half of 290 to either side of the middle at 900: 900 + 145 and 900 - 145.
  expect(pairs).toEqual([
    { isMutual: true, x: 1045 },
    { isMutual: true, x: 755 },
  ]);
});

test("nobody to fight is beaten at once", () => {
  vi.spyOn(BattleSharedComp.prototype, "spawnOtherHero").mockReturnValue();
  begin(true);
  // One step is enough, as the list of others is empty from the start.
  run(0.1);
  expect(outcome()).toHaveLength(1);
});

test.each([
  ["the others", [ActorType.OtherHero], false],
  ["both sides at once, which is a defeat", [ActorType.OtherHero, ActorType.Hero], true],
])("it ends with the fall of %s, and leads back to the boss", (_, fallen, isDead) => {
  begin(true);
  E.event(Rezirevaro.Evt.TIME_COUNT_COMPLETE);
  fallen.forEach(fell);
  duel.update(0.016);
  expect(outcome()).toHaveLength(1);
  // Just past the 3000 ms for which the verdict is shown.
  clock.run(3100);
  expect(asked.switchToWorldBosssScene).toHaveBeenCalledWith(BOSS, expect.anything(), false, expect.anything());
  // A duel for a boss goes straight to his world, so the main city must not be asked for.
  expect([asked.switchToMainCity.mock.calls.length, setDead.mock.calls]).toEqual([0, [[BOSS, isDead]]]);
});
