/*
 * Puts monsters, companions and heroes into a small arena, lets game time run and checks what
 * their minds make them do; further down it calls single leaves and queries directly. A new arena
 * comes before each test, and afterwards its minds are destroyed and the current world type is
 * reset, because world type, tree dictionary and configuration tables are shared between tests.
 * Minds that run on trees need treesAreThere awaited before time is run, since trees arrive
 * asynchronously. Leaves need no tree: they get a blackboard with a host and a fixed dt, so their
 * results can be counted by hand.
 */
import { afterEach, beforeEach, describe, expect, test, vi } from "vitest";
import "../engine/headless.ts";
import { BattleCamp } from "../battle/battleTypes.ts";
import { PowerType } from "../battle/unit/PowerType.ts";
import { E } from "../common/E.ts";
import { Evt } from "../common/Evt.ts";
import { GG } from "../common/GameGlobal.ts";
import { DB } from "../config/DB.ts";
import { StatType } from "../config/StatType.ts";
import { ActionType } from "../world/actor/ActionType.ts";
import { ActorInputType } from "../world/actor/ActorInput.ts";
import { BrainSlot } from "../world/actor/slots.ts";
import { current } from "../world/current.ts";
import { WorldType } from "../world/WorldType.ts";
import type { AIComp } from "./AIComp.ts";
import { AILeafs } from "./AILeafs.ts";
import { BrainComp } from "./BrainComp.ts";
import { AssassinAI, MonsterAI } from "./handmade/minds.ts";
import { leafTable } from "./leafTable.ts";
import type { MindHost } from "./MindHost.ts";
import { firstUnitOfVocation, getHerostoTarget, onGetHeroMaxDistance } from "./queries/hatred.ts";
import type { Fighter } from "./testing/Arena.ts";
import { Arena } from "./testing/Arena.ts";
import { Blackboard } from "./tree/Blackboard.ts";
import { BTStatus } from "./tree/BTStatus.ts";
import { getFunctionDecl } from "./tree/parseNode.ts";

const { Success, Failure, Running } = BTStatus;

/**
 * A tile is 60 pixels. The ground is row 8 counted from 0, so its top lies at 8 * 60 = 480, which
 * is FLOOR. The platform is row 5, columns 12 to 17: y = 300, x from 720 to 1080. Tests use these
 * places as plain numbers, so a change to the drawing moves them too.
 */
const HALL = `
  ........................................
  ........................................
  ........................................
  ........................................
  ........................................
  ............======......................
  ........................................
  ........................................
  ########################################`;
const FLOOR = 480;

let arena: Arena;

beforeEach(async () => {
  arena = await Arena.make(HALL);
});
afterEach(() => {
  vi.restoreAllMocks();
  for (const mind of arena.minds) mind.destroy();
  current.type = WorldType.None;
});

const healthOf = ({ unit }: Fighter) => unit.power.get(PowerType.HEALTH);
/** Outlines come a little later. */
const treesAreThere = () => vi.waitFor(() => expect(arena.minds.every(({ ai }) => ai?.bt)).toBe(true));

// 174 rows minus one repeated name gives 173. A leaf with a new name raises both numbers, a second
// row for a known name just the first.
test("Outlines know 173 leaves; of two with one name the later one counts", () => {
  expect(leafTable).toHaveLength(174);
  expect(new Set(leafTable.map(([name]) => name)).size).toBe(173);
  for (const [name] of leafTable) expect(getFunctionDecl(name)).toBeDefined();
  expect(getFunctionDecl("检测是否播放动画")!.func).toBe(AILeafs.castIsplayerSkill);
});

describe("In the sample game", () => {
  test("each monster strolls, then finds the hero and hurts him", async () => {
    const foes = [20101, 20102, 20201, 20202, 20301, 20302, 20402, 20601, 20702, 20801];
    for (const id of foes) {
      // A new arena for each id, so that the lost health below can only be the work of this
      // monster.
      arena = await Arena.make(HALL);
      const monster = arena.monster(id, 1700, FLOOR);
      await treesAreThere();
      const places = new Set<number>();
      // Steps of 20 pixels: 1700 gives 85 and 1720 gives 86. More than three different steps means
      // real walking, not trembling on the spot. The hero comes later, so this cannot be a chase.
      arena.run(12, () => places.add(Math.round(monster.x / 20)));
      expect(places.size, `${id} strolls`).toBeGreaterThan(3);
      const hero = arena.hero(1, 8, 1400, FLOOR);
      const health = healthOf(hero);
      arena.run(12);
      expect(healthOf(hero), `${id} fights`).toBeLessThan(health);
    }
  });

  test("a companion keeps up, also onto a platform, and uses its skills on the foe", async () => {
    const leader = arena.hero(1, 8, 300, FLOOR);
    arena.leader = leader;
    const companion = arena.hero(2, 9, 200, FLOOR);
    companion.think();
    await treesAreThere();
    arena.run(2.5, () => leader.inputs.getInput(ActorInputType.Move).Move(1));
    arena.run(1);
    expect(Math.abs(companion.x - leader.x)).toBeLessThan(200);
    // The leader is put on the platform, but the companion has to get from 480 up to 300 by its
    // own means.
    leader.standAt(1000, 300);
    arena.run(4);
    expect(companion.y).toBe(300);

    const monster = arena.monster(20201, 1300, FLOOR);
    // Forgets casts made before the monster came, so that the list below tells of this fight
    // alone.
    arena.casts.length = 0;
    arena.run(25);
    expect(monster.unit.isDead()).toBe(true);
    // An entry is the caster's number, a space and the skill. The space in the prefix keeps out a
    // caster such as 20. Repeats are dropped and the rest sorted, as the order of casts is not
    // what counts here.
    const cast = new Set(arena.casts.filter((text) => text.startsWith("2 ")));
    expect([...cast].sort()).toEqual(["2 9010", "2 9020", "2 9030"]);
  });

  test("every tree that code or tables name is there", () => {
    const ids = [25, 26, 29, 99, 100, 101];
    // The callback answers true for each row: without a btId by the first half, otherwise because
    // push returns the new length, which is above 0.
    DB.MonsterJson.foreach(({ btId }) => !btId || ids.push(btId) > 0);
    for (const id of ids) expect(DB.BehaviorTreeJson.get(id), `${id}`).toBeDefined();
  });
});

describe("A mind of code alone", () => {
  /** Thinks for the fighter in its turn of the frame. */
  const think = (fighter: Fighter, mind: AIComp) =>
    fighter.add(BrainSlot, { update: (dt: number) => mind.tick(dt) } as never);

  test("patrols and fights as a monster", () => {
    const monster = arena.monster(20101, 1700, FLOOR);
    think(monster, new MonsterAI(monster as unknown as MindHost));
    const places = new Set<number>();
    arena.run(12, () => places.add(Math.round(monster.x / 20)));
    expect(places.size).toBeGreaterThan(3);
    const hero = arena.hero(1, 8, 1400, FLOOR);
    arena.run(10);
    expect(healthOf(hero)).toBeLessThan(9000);
  });

  test("keeps away from its foe when it is hurt", () => {
    const hero = arena.hero(1, 1, 900, FLOOR);
    const mind = new AssassinAI(hero as unknown as MindHost);
    think(hero, mind);
    // A hero by construction, made a foe by another camp and by hatred entered by hand. It stands
    // to the right, so keeping away means a smaller x.
    const monster = arena.hero(2, 9, 1000, FLOOR);
    monster.unit.camp = 666;
    hero.unit.hatred.add(monster.unit);
    arena.run(1);
    expect(mind.state).toBe(0);
    hero.unit.power.set(PowerType.HEALTH, 100);
    const { x } = hero;
    arena.run(1);
    expect(mind.state).toBe(1);
    expect(hero.x).toBeLessThan(x);
  });
});

describe("A mind", () => {
  test("that stumbles stops for that moment alone, and says so once", async () => {
    const told = vi.spyOn(console, "error").mockImplementation(() => {});
    const [broken, sound] = [arena.monster(20101, 600, FLOOR), arena.monster(20101, 1700, FLOOR)];
    await treesAreThere();
    // Replaced on this one monster's hatred, so the other monster thinks on undisturbed. It throws
    // at each call, yet six seconds of failed thinking may give just one message.
    vi.spyOn(broken.unit.hatred, "isHate").mockImplementation(() => {
      throw new Error("lost its head");
    });
    const hero = arena.hero(1, 8, 1500, FLOOR);
    const other = arena.hero(2, 9, 700, FLOOR);
    const health = healthOf(hero);
    arena.run(6);
    expect(told).toHaveBeenCalledOnce();
    expect(healthOf(hero)).toBeLessThan(health);
    expect(healthOf(other)).toBe(9000);
    // With the real method back, the same mind must hurt the hero beside it. A mind switched off
    // for good by its first error would fail here.
    vi.restoreAllMocks();
    arena.run(4);
    expect(healthOf(other)).toBeLessThan(9000);
    expect(sound.unit.isDead()).toBe(false);
  });

  test("made while its world is built waits for it, once", async () => {
    current.type = WorldType.None;
    arena.monster(20101, 600, FLOOR);
    const { ai } = arena.minds[0];
    // Real time, not arena time: it gives a tree that was wrongly asked for the chance to arrive
    // before the check.
    await new Promise((resolve) => setTimeout(resolve, 20));
    expect(ai!.bt).toBeUndefined();
    current.type = WorldType.Rezirevaro;
    E.eventParam(Evt.UI_WORLD_LOADED, undefined, current.type);
    await treesAreThere();
    const tree = ai!.bt;
    // A second load event must leave the mind with the very same tree object.
    E.eventParam(Evt.UI_WORLD_LOADED, undefined, current.type);
    expect(ai!.bt).toBe(tree);
    expect([...GG.BehaviorTreeDic.keys()]).toEqual(["云团怪_2"]);
    arena.minds[0].destroy();
    // The dictionary is shared, and the entry has to go with the last mind that uses it.
    expect(GG.BehaviorTreeDic.size).toBe(0);
  });

  test("that nobody needs any more asks for no tree", () => {
    current.type = WorldType.None;
    arena.monster(20101, 600, FLOOR);
    // Destroyed while still waiting for its world, the mind must not react to the load event that
    // follows.
    arena.minds[0].destroy();
    current.type = WorldType.Rezirevaro;
    const told = vi.spyOn(console, "error");
    E.eventParam(Evt.UI_WORLD_LOADED, undefined, current.type);
    expect(told).not.toHaveBeenCalled();
    expect(GG.BehaviorTreeDic.size).toBe(0);
  });

  test("without a tree in the tables lets its actor stand, and others live", () => {
    const told = vi.spyOn(console, "error").mockImplementation(() => {});
    const hero = arena.hero(3, 77, 600, FLOOR);
    expect(() => new BrainComp(hero)).not.toThrow();
    expect(told.mock.calls[0][0]).toContain("对应的行为树不存在0");
  });
});

describe("A leaf", () => {
  let host: Fighter;
  let foe: Fighter;
  let bb: Blackboard;

  // Runs after the outer beforeEach, so the arena is there. The foe is the host's target, 200
  // pixels to the right. With dt at 1, a leaf that adds up time counts one second per call.
  beforeEach(() => {
    host = arena.hero(1, 8, 1000, FLOOR);
    foe = arena.hero(2, 9, 1200, FLOOR);
    host.unit.setTarget(foe.unit);
    bb = new Blackboard(host as unknown as MindHost);
    bb.dt = 1;
  });

  test("keeps its time: success and failure by turns, for ever beyond 9999 seconds", () => {
    const run = (success: string, failure: string) =>
      Array.from({ length: 9 }, () => (AILeafs.castPatrolOrIdle(success, failure, bb) === Success ? 1 : 0)).join("");
    bb.set("wait", "2");
    // Success lasts 1 second, failure 2, read from "wait". The call that starts a phase answers
    // without counting down, so a phase of n seconds takes n + 1 calls: two successes, three
    // failures, two successes, and then the next failure begins.
    expect(run("1@none", "0@wait")).toBe("110001100".slice(0, 9));
    // Both runs keep their clock under the same keys, so the second must not inherit the first
    // one's phase.
    bb.clear();
    expect(run("", "10000")).toBe("000000000");
  });

  test("counts and compares what the blackboard holds, texts too", () => {
    expect([0, 1, 2, 3].map(() => AILeafs.castSuccNum(2, "n", bb))).toEqual([Success, Success, Failure, Failure]);
    bb.set("k", "3");
    expect(AILeafs.castBlackboardValue2("k", "=", "", bb)).toBe(Success);
    // Only ">", "<" and "=" are known; another symbol fails whatever the numbers are.
    expect(AILeafs.castBlackboardValue2("k", ">=", "", bb)).toBe(Failure);
    expect(AILeafs.castParameterNumber("k", 3, bb)).toBe(Success);
    // A missing value fails before it is compared, so even asking for false does not succeed.
    expect(AILeafs.caseJudgeValue("none", false, bb)).toBe(Failure);
  });

  test("adds up lost health, whatever is healed in between", () => {
    const { power } = host.unit;
    const shares = [9000, 8100, 8550, 6750].map((health) => {
      power.set(PowerType.HEALTH, health);
      AILeafs.castActorHPRecord(true, "last", "lost", bb);
      return bb.get("lost").toFixed(2);
    });
    // Shares of 9000: 900 lost is 0.10, healing to 8550 changes nothing, and the fall from there
    // to 6750 adds 1800, or 0.20. Measuring from full health alone would give 0.25 at the end.
    expect(shares).toEqual(["0.00", "0.10", "0.10", "0.30"]);
  });

  test("takes back just the speed that a jump has given, even if the outline has changed its mind", () => {
    const speed = () => {
      host.unit.stat.update();
      return host.unit.stat.get(StatType.MOVE_SPEED);
    };
    const before = speed();
    const jump = () => AILeafs.castJump(true, 200, "2", bb);
    jump();
    arena.field.update(1000);
    jump();
    expect(speed()).toBe(before);
    arena.field.update(2000);
    jump();
    expect(speed()).toBe(before + 200);
    host.animation.action = ActionType.stun;
    AILeafs.castJump(true, 50, "2", bb);
    // The 200 given earlier is taken off, although this call names 50. Taking 50 would leave the
    // host 150 too fast.
    expect(speed()).toBe(before);
  });

  test("leaves the movement to a jump that is under way", () => {
    bb.set("jumbStage", [true, 0, 1]);
    expect(AILeafs.castMoveToTarget(bb)).toBe(Running);
    expect(host.inputs.getTriggedInput(ActorInputType.Navigation)).toBeUndefined();
  });

  test("never dashes without speed", () => {
    expect(AILeafs.castActorSlash(0, 0, true, bb)).toBe(Success);
    expect(host.inputs.getTriggedInput(ActorInputType.Dash)!.speed).toBeGreaterThan(0);
  });

  test("sends nobody beside a platform", () => {
    host.standAt(1000, 300);
    AILeafs.castMoveToTarget_PosX(bb);
    const { x } = host.inputs.getTriggedInput(ActorInputType.Navigation)!;
    // The foe at 1200 is beyond the platform's right end at 1080, so the goal has to be held back
    // to this side of the edge.
    expect(x).toBeLessThan(host.platform!.right);
  });

  test.each([
    [128, Success],
    [129, Failure],
  ])("measures to the side of a target, which is 56 wide: %i is %s", (distance, result) => {
    foe.standAt(1000 + distance, FLOOR);
    expect(AILeafs.castDetectionDistance_custom("100", "60", bb)).toBe(result);
  });

  test("helps whoever is weak, but not the dead", () => {
    // With health 0 the foe would be the weakest of all, so the Failure below shows that the dead
    // are passed over.
    foe.unit.power.set(PowerType.HEALTH, 0);
    foe.unit.onDead();
    expect(AILeafs.castSetHeroTarget_heroHp(900, 900, 0, 0, 0.5, bb)).toBe(Failure);
    const weak = arena.hero(3, 1, 1100, FLOOR);
    weak.unit.power.set(PowerType.HEALTH, 100);
    expect(AILeafs.castSetHeroTarget_heroHp(900, 900, 0, 0, 0.5, bb)).toBe(Success);
    expect(host.unit.target).toBe(weak.unit);
  });
});

test("heroes are found by distance, vocation and place in the party", () => {
  const [own, near, far] = [1, 2, 8].map((cid, i) => arena.hero(i + 1, cid, 300 + 200 * i, FLOOR));
  const { bf } = own.unit;
  // Seen from 300, the heroes stand at distances 0, 200 and 400. The asker sorts first, so the
  // answer for false is the second in line.
  expect([true, false].map((isMax) => onGetHeroMaxDistance(own, isMax))).toEqual([far.unit, near.unit]);
  expect(firstUnitOfVocation(bf, BattleCamp.Hero, 8)).toBe(far.unit);
  expect(firstUnitOfVocation(bf, BattleCamp.Hero, 3)).toBe(undefined);
  // Gives each vocation ten times its number as its place, so place 20 belongs to vocation 2.
  vi.spyOn(DB.HeroVocationJson, "get").mockImplementation((id) => ({ posWeight: 10 * Number(id) }) as never);
  expect(getHerostoTarget(bf.getAllHero(), 20)).toBe(near.unit);
});
