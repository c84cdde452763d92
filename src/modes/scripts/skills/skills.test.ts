/*
 * Plays the monsters' skills in a small fight built from made-up tables and compares what can be
 * seen afterwards: places, states, health, and who has summoned whom. The fight, the boss at 600
 * and the hero at 1200 are shared variables, made anew before each case and closed after it. A
 * case casts a skill or calls its onHit directly, lets the fight run for some seconds and returns
 * its observations as plain values.
 */
import { afterEach, beforeEach, expect, test, vi } from "vitest";
import { SkillEffectTarget } from "../../../battle/skill/SkillEffectTarget.ts";
import { PowerType } from "../../../battle/unit/PowerType.ts";
import { StateType } from "../../../battle/unit/StateType.ts";
import type { Unit } from "../../../battle/unit/Unit.ts";
import { E } from "../../../common/E.ts";
import { Rezirevaro } from "../../../common/names/Rezirevaro.ts";
import { Unit as UnitNames } from "../../../common/names/Unit.ts";
import { StatType } from "../../../config/StatType.ts";
import type { Player } from "../../../model/player/Player.ts";
import { setGlobalPlayer } from "../../../model/player/rootPlayer.ts";
import { ActorInputType } from "../../../world/actor/ActorInput.ts";
import { BattleUnitSlot, KinematicSlot, SummonerSlot } from "../../../world/actor/slots.ts";
import { Facing } from "../../../world/Consts.ts";
import { actorOf } from "../actorOf.ts";
import { addIgnite, hasIgnite, IgniteBuffID } from "../buffs/ignite.ts";
import { FLOOR, openFight } from "../testing/openFight.ts";
import "../index.ts";

const BOSS = 100;
const [LEFT_WALL, RIGHT_WALL] = [40138, 40139];
const [HIDDEN_BOSS, HIDDEN_GROUP] = [40076, 1010502];
const HATCHLING = 20010;
const [WOLF, PACK, WOLVES] = [2002, 14060404, 102];
/**
 * Each id listed here gets a row in the skill table and an effect on all enemies in beforeEach. A
 * skill cast by a new case has to be added.
 */
const SKILLS = [
  ...[19, 25, 40, 64, 67, 68, 83, 85, 86, 148, 163, 166, 186, 189, 193, 196, 197, 199, 200, 201, 226, 227],
  ...[103002, 103102, 399000, 401261, 666676, 666680, 666681, 900010, 900011, 900025, IgniteBuffID],
];
const TRAPS = [36, 93, 111, 112, 136, 158, 159];

let fight: ReturnType<typeof openFight>;
let boss: Unit;
let hero: Unit;

beforeEach(() => {
  const monsters = [BOSS, LEFT_WALL, RIGHT_WALL, HIDDEN_BOSS, HATCHLING, WOLF];
  const group = (id: number, typeids: number[]) => ({
    id,
    typeids,
    type: UnitNames.Type.MONSTER,
    neutral: 0,
    camp: 666,
  });
  // Each monster is also a group of its own under the same id. So the boss comes from group 100,
  // and skill 67 can call that group again for its clones. Every group holds one kind, which keeps
  // the counts in the cases small.
  const seedGroup = [
    ...monsters.map((id) => group(id, [id])),
    ...[group(HIDDEN_GROUP, [HIDDEN_BOSS]), group(PACK, [WOLF]), group(WOLVES, [WOLF])],
  ];
  const tables = {
    skill: SKILLS.map((id) => ({ id, canMove: true })),
    skilleffect: Object.fromEntries(SKILLS.map((id) => [id, [{ target: SkillEffectTarget.ENEMY_ALL }]])),
    buff: [{ id: IgniteBuffID }],
    buffEffect: { [IgniteBuffID]: [{}] },
    monster: monsters.map((id) => ({ id })),
    trap: TRAPS.map((id) => ({ id, interval: [2], canBeAttacked: true })),
  };
  fight = openFight(tables, { weaponAction: [], seedGroup });
  boss = fight.monster(BOSS, 600);
  hero = fight.hero(1200);
  fight.monster(LEFT_WALL, 60);
  fight.monster(RIGHT_WALL, 2300);
  boss.setTarget(hero);
  boss.stat.load({
    [StatType.JUMP_HEIGHT]: [190],
    [StatType.JUMP_TIME]: [350],
    [StatType.DASH_DISTANCE]: [360],
    [StatType.DASH_TIME]: [220],
  });
  // Heroes move once they have a figure.
  actorOf(hero).look.load("");
  // The view shows the map's first 1500 pixels.
  vi.spyOn(fight.world.camera, "x", "get").mockReturnValue(750);
  vi.spyOn(fight.world.camera, "stageWorldWidth", "get").mockReturnValue(1500);
  // The same numbers go to the unit and to the player's record, because a pull takes half of the
  // recorded pace off the unit's own. Of 301 that is 150.5, and the slowed hero then reads 150.
  const stats = { [StatType.MOVE_SPEED]: [0, 301, 0, 0, 0, 0] };
  hero.stat.resetStatValue(StatType.MOVE_SPEED, stats[StatType.MOVE_SPEED]);
  // Holds just the path that the pulling skills follow to a hero's pace. The player is global, so
  // afterEach has to take it away again.
  setGlobalPlayer({
    hero: { heros: { [hero.data!.typeID]: { getPropertysForBattle: () => stats } } },
  } as never as Player);
});
afterEach(() => {
  setGlobalPlayer(undefined);
  fight.close();
});

const cast = (skill: number, caster = boss) => caster.castSkill(skill, true, false)!;
/**
 * Strikes at once, without waiting for the moment in the cast at which the blow would fall.
 */
const hit = (skill: number, struck = hero) => cast(skill).onHit(true, [struck]);
const x = (unit = boss) => Math.round(unit.data!.x);
const isAimedAt = () => !boss.state.get(StateType.CANT_BE_TARGET);
const health = (unit: Unit) => unit.power.get(PowerType.HEALTH);
const actors = (typeID: number) => fight.world.actors.filter((actor) => actor.typeID === typeID);
const places = (trap: number) => actors(trap).map((actor) => [actor.x, actor.y]);

/** Casts a skill and looks at several moments, in seconds since then. */
function watch<T>(skill: number, moments: readonly number[], look: () => T): T[] {
  // Moments count from the cast and have to ascend, since only the difference to the last one is
  // run: [1.5, 1.7] runs 1.5 seconds, looks, runs 0.2 more and looks again.
  cast(skill);
  let time = 0;
  return moments.map((moment) => {
    fight.run(moment - time);
    time = moment;
    return look();
  });
}

// The plays are functions because the table is built before any fight exists; each runs inside its
// test, after beforeEach. Moments are chosen on either side of a timer, such as 1.5 and 1.7 around
// the 1550 ms of skill 25.
test.each<[what: string, play: () => unknown, outcome: unknown]>([
  ["25 comes down on a hero", () => watch(25, [1.5, 1.7], x), [600, 1200]],
  [
    "166 can't be struck while it comes down on its target",
    () => watch(166, [0.1, 1.1, 2.2, 2.4], () => [x(), isAimedAt()]),
    [
      [600, false],
      [1200, false],
      [1200, false],
      [1200, true],
    ],
  ],
  [
    "163 can't be thrown back meanwhile",
    () => watch(163, [0.1, 2.3], () => [boss.state.get(StateType.SUPER_ARMOR), isAimedAt()]),
    [
      [true, true],
      [false, true],
    ],
  ],
  [
    "186 climbs the left wall",
    () => watch(186, [0.5, 1], () => [x(), boss.width, actorOf(boss).facing, isAimedAt()]),
    [
      [600, 0, Facing.Right, false],
      [60, 0, Facing.Right, true],
    ],
  ],
  ["196 climbs the right one", () => watch(196, [1], () => [x(), actorOf(boss).facing]), [[2300, Facing.Left]]],
  ["197 changes from the left to the right", () => watch(197, [0.8, 1.7], x), [0, 2300]],
  [
    "189 comes back to the ground",
    () => {
      // Skill 186 comes first because it leaves the boss without width and out of reach, which is
      // what 189 has to undo.
      cast(186);
      return watch(189, [0.6], () => [boss.width, isAimedAt(), actorOf(boss).isCompEnable(KinematicSlot)]);
    },
    [[300, true, true]],
  ],
  ["401261 leaves for good", () => watch(401261, [0.8, 1], () => boss.isAlive), [true, false]],
  ["201 is out of every range", () => watch(201, [0], () => [boss.width, boss.height]), [[0, 0]]],

  ["103002 sets on fire", () => [hit(103002), hasIgnite(hero)][1], true],
  [
    "103102 sets off what burns",
    () => {
      // The fire must burn before the blow. Otherwise 103102 would roll for laying a new one, and
      // the outcome would hang on chance.
      addIgnite(boss, hero, 100, 3);
      hit(103102);
      return [health(hero), hasIgnite(hero)];
    },
    [700, false],
  ],

  [
    "64 waits out of reach for all who come, until the last one has died",
    () => {
      const seen = [];
      cast(64);
      const guard = fight.monster(HATCHLING, 700);
      // Longer than the 5 seconds within which newcomers are awaited, so it is the living guard
      // alone that still holds the boss back.
      fight.run(7);
      seen.push(isAimedAt(), actorOf(boss).loopCount > 0);
      guard.kill(hero);
      // Enough for the 1067 ms between the end of the waiting and the moment the boss can be aimed
      // at again.
      fight.run(1.2);
      return [...seen, isAimedAt(), actorOf(boss).loopCount > 0, boss.width];
    },
    [false, true, true, false, 60],
  ],
  ["64 doesn't wait for ever when nobody comes", () => watch(64, [3, 8], isAimedAt), [false, true]],
  [
    "67 makes two clones, who make none",
    () => {
      cast(67);
      fight.run(1);
      const clones = actors(BOSS).filter((actor) => actor.getComp(SummonerSlot)?.summoner === boss.data);
      // The clones have a summoner, so their own cast of 67 must do nothing: two clones and the
      // boss make three.
      for (const clone of clones) cast(67, clone.getComp(BattleUnitSlot)!.unit);
      fight.run(1);
      return [clones.length, actors(BOSS).length];
    },
    [2, 3],
  ],
  [
    "85 lays eggs on the nests and 86 hatches them",
    () => {
      // Point 2 is a nest and point 9 is not, so a single egg at 300 is expected.
      for (const [id, at] of [
        [2, 300],
        [9, 900],
      ])
        fight.spawnPoint(id, at);
      cast(85);
      const [egg] = actors(112);
      const isLooping = () => actorOf(boss).loopCount > 0;
      const seen = [places(112), isLooping()];
      const { unit } = egg.getComp(BattleUnitSlot)!;
      cast(86, unit);
      seen.push(actors(HATCHLING)[0].getComp(SummonerSlot)?.summoner === egg);
      // No time runs between this death and the last look, so the casting has to stop on the news
      // of the death and not at the next roll call.
      unit.kill(hero);
      return [...seen, isLooping()];
    },
    [[[300, FLOOR]], true, true, false],
  ],
  [
    "399000 makes way for the boss he has hidden",
    () => {
      fight.spawnPoint(101, 900);
      const entrance = cast(399000);
      const [hidden] = actors(HIDDEN_BOSS);
      const seen = [hidden.visible];
      // Sent by hand, to tell the script that the hidden boss has loaded. Until then it must stay
      // invisible, which the first look has recorded.
      E.eventParam(Rezirevaro.Evt.ACTOR_CREATED, hidden, hidden);
      entrance.onHit(true, []);
      // Outlasts the 100 ms after which the caster is killed.
      fight.run(0.2);
      return [...seen, hidden.visible, boss.isAlive];
    },
    [false, true, false],
  ],
  [
    "148 leads a pack",
    () => watch(148, [1, 1.3], () => actors(WOLF).map((wolf) => wolf.getComp(SummonerSlot)?.summoner === boss.data)),
    [[], [true]],
  ],

  ["40 scatters a trap in each slot of the platform", () => [cast(40), places(36).length][1], 4],
  ["193 lays them in a row", () => [cast(193), places(136)][1], [150, 450, 750, 1050].map((at) => [at, FLOOR])],
  ["68 takes them away again", () => watch(68, [0, 1.9, 2.2], () => places(93).length), [4, 4, 0]],
  ["83 draws three places on each side", () => watch(83, [0, 2.9, 3.2], () => places(111).length), [6, 6, 0]],
  [
    "226 drops them before the caster",
    () => watch(226, [1.6, 1.8], () => places(158)),
    [[], [900, 1300, 1700].map((at) => [at, 0])],
  ],

  ["666676 lets the struck slip", () => [hit(666676), fight.run(0.1), x(hero)][2], 1210],
  [
    "666681 slows a hero who walks against the pull, for a second",
    () => {
      const pace = () => hero.stat.get(StatType.MOVE_SPEED);
      const walk = (seconds: number) => {
        // The input is given again for every frame, so that the hero is still walking when the
        // pull looks at his movement.
        for (let frame = 0; frame < seconds * 60; frame++) {
          actorOf(hero).inputs.getInput(ActorInputType.Move).Move(Facing.Left);
          fight.run(1 / 60);
        }
      };
      walk(0.1);
      const made = cast(666681);
      // Repeated hits must not add up: the pace is changed by the difference to what has already
      // been taken, so three of them still leave 150.
      for (let i = 0; i < 3; i++) made.onHit(true, [hero]);
      const seen = [pace()];
      // Passes the 1000 ms after the last hit at which the pace is given back.
      walk(1.1);
      return [...seen, pace()];
    },
    [150, 301],
  ],
  [
    "900010 dashes on",
    () => {
      // Only the direction is checked: the boss starts at 600 and has to be further right.
      boss.skill.castMotionSkill(900010)!.onHit(true, [hero]);
      fight.run(0.3);
      return x() > 600;
    },
    true,
  ],
  ["900011 jumps", () => [hit(900011), fight.run(0.1), boss.data!.y < FLOOR][2], true],
])("%s", (_what, play, outcome) => {
  expect(play()).toEqual(outcome);
});
