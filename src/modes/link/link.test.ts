/*
 * Tests spawning and its neighbours in a small fight that is opened anew for each test and closed
 * after it. The tables hold one kind of monster, a group of one, a group of two, three skills
 * linked in a ring and two pets. Most tests spawn something, let time run in short steps and then
 * look at units or actors; two call the skill and stat functions directly.
 */
import { afterEach, beforeEach, expect, test } from "vitest";
import { Unit as Names } from "../../common/names/Unit.ts";
import { DBCConfig } from "../../config/DBCConfig.ts";
import { StatType } from "../../config/StatType.ts";
import type { Hero } from "../../model/hero/Hero.ts";
import { SkillType } from "../../model/hero/SkillType.ts";
import { Player } from "../../model/player/Player.ts";
import { setGlobalPlayer } from "../../model/player/rootPlayer.ts";
import type { Actor } from "../../world/actor/Actor.ts";
import { ActorFactory } from "../../world/actor/ActorFactory.ts";
import { ActorType } from "../../world/actor/ActorType.ts";
import { Facing } from "../../world/Consts.ts";
import { openFight } from "../scripts/testing/openFight.ts";
import { getHeroSkillData } from "./unitSkills.ts";
import { getMonsterPropertiesForBattle, getStatDatasFromCFG } from "./unitStats.ts";

const CRAB = 100;
const PACK = 200;

let place: ReturnType<typeof openFight>;
beforeEach(() => {
  // Skill 1 leads to 2 at level 5, 2 leads to 3 and 3 back to 1 at level 1. At level 3 the step to
  // 2 is out of reach, so the chain goes past it to 3 and gives [1, 3]; it ends where it would
  // return to 1.
  const combo = (id: number, next?: number, level?: number) => ({ id, comboSkill: next ? [next, level!] : [] });
  const group = (id: number, typeids: number[]) => ({ id, typeids, type: Names.Type.MONSTER, camp: 666, neutral: 0 });
  place = openFight(
    { monster: [{ id: CRAB }], skill: [combo(1, 2, 5), combo(2, 3, 1), combo(3, 1, 1)] },
    {
      seedGroup: [group(CRAB, [CRAB]), group(PACK, [CRAB, CRAB])],
      pet: [1, 2].map((id) => ({ id, sightArea: [], skills: [], ChangeRatio: [], LevelRatio: [] })),
      petLevel: [{ id: 1, levelRatio: [] }],
    },
  );
});
afterEach(() => place.close());

test.each([
  [3, [1, 3]],
  [5, [1, 2, 3]],
])("a hero who has learnt his blows to level %i strikes %o", (level, chain) => {
  const skill = { skills: { [SkillType.General]: { cid: 1, level } } };
  // Holds no more than getHeroSkillData needs here, hence the cast.
  const hero = { cid: 8, skill, equip: { slots: {} } } as unknown as Hero;
  expect(getHeroSkillData(hero, true).natkSkillDatas?.map(({ id }) => id)).toEqual(chain);
});

test("stages and groups make their monsters stronger, stat by stat", () => {
  const stage = getStatDatasFromCFG({ attType1: StatType.ATK, attCoe1: 1.5, attType2: StatType.DEF, attCoe2: 0 });
  const group = getStatDatasFromCFG({ attType1: StatType.ATK, attCoe1: 1.2, attType2: 0, attType3: StatType.DEF });
  const stats = getMonsterPropertiesForBattle({ id: 1, ATK: 100, DEF: 10.123456 } as never, stage, group);
  // ATK is multiplied by both lists: 100 × 1.5 × 1.2 = 180. A coefficient of 0 or a missing one
  // leaves DEF as it was, apart from rounding to four decimals.
  expect([stats[StatType.ATK], stats[StatType.DEF]]).toEqual([[180], [10.1235]]);
});

test("groups that fall together are told one after the other", () => {
  const { fight } = place;
  const crabs = [400, 900].map((x, i) => fight.spawnMonsters(place.spawnPoint(i + 1, x), CRAB)[0]);
  // Both groups fall before any time runs, so the gap measured below comes from the telling and
  // not from the deaths.
  for (const crab of crabs) crab.kill();
  const told: [number, number][] = [];
  for (let tenths = 1; tenths <= 25; tenths++) {
    place.run(0.1);
    const group = fight.popAreaCleanedEvents();
    if (group) told.push([group.spawnPoint.id, tenths]);
  }
  expect(told.map(([id]) => id)).toEqual([1, 2]);
  // Times are in tenths of a second, so the second group is told at least one second after the
  // first.
  expect(told[1][1] - told[0][1]).toBeGreaterThanOrEqual(10);
});

test("where one group has fallen the next one is found", () => {
  const { fight } = place;
  const point = place.spawnPoint(1, 600);
  // A group that isn't found and one with nobody alive both count as not alive.
  const isAlive = () => !!fight.findMonsterGroupPointBySpawnPointID(1)?.aliveNum;
  // The second round uses the same point and group, so it shows that a fallen group is counted as
  // alive again when it refills.
  for (let i = 0; i < 2; i++) {
    const [crab] = fight.spawnMonsters(point, CRAB);
    expect(isAlive()).toBe(true);
    crab.kill();
    place.run(0.1);
    expect(isAlive()).toBe(false);
  }
});

test("a group shares its enemies", () => {
  const { fight } = place;
  const [first] = fight.spawnMonsters(place.spawnPoint(1, 600), PACK);
  // Same kind of monster but outside the pack, to show that hatred spreads by group and not by
  // row.
  const stranger = place.monster(CRAB, 900);
  const hero = place.hero(300);
  place.run(0.2);
  first.hatred.add(hero);
  fight.syncMonsterHatreds(fight.getMonsterGroupPoint(1, PACK)!);
  const angry = fight.bf.getUNneutralTargetUnits(hero.camp).filter(({ hatred }) => hatred.isHate(hero));
  // The two are the crab that was given the hatred and its companion, who got it through the sync.
  expect(angry.length).toBe(2);
  expect(angry).not.toContain(stranger);
});

test("who is called takes side and strength from whoever calls", () => {
  const { fight } = place;
  const hero = place.hero(300);
  const point = place.spawnPoint(1, 400);
  // Shares are in ten-thousandths: 5000 of the hero's ATK of 100 gives the 50 expected below.
  const half = [`${StatType.ATK}:5000`];
  const called = fight.spawnSingleMonster(point, CRAB, hero.data as Actor, half);
  expect([called.camp, called.stat.get(StatType.ATK), called.x]).toEqual([hero.camp, 50, 400]);
});

test("another pet takes the place of the one that fights, where heroes fight", () => {
  DBCConfig.readTables();
  const player = new Player();
  // renewPet returns at once without a client player, so this must come before the first change.
  setGlobalPlayer(player);
  for (const cid of [1, 2]) player.pet.addPet(cid);
  const change = (uid: number) => {
    player.pet.usePet = uid;
    place.fight.renewPet();
    // Gives the old pet's actor time to go and the new one's to come before they are counted.
    place.run(0.1);
    return place.world.actors.flatMap(({ type, typeID }) => (type === ActorType.Pet ? [typeID] : []));
  };
  // No hero is in the fight yet, so there is no port to borrow and no pet comes.
  const alone = change(1);
  place.hero(300);
  // The calls run from left to right, each building on the one before; 0 names no pet, so the last
  // one leaves none.
  expect([alone, change(1), change(2), change(0)]).toEqual([[], [1], [2], []]);
  // The player is global and would otherwise stay set for the tests that follow.
  setGlobalPlayer(undefined);
});

test("one of the townsfolk fights for the heroes where he stands", () => {
  const { fight, world } = place;
  const { actor } = new ActorFactory(world, ActorType.NPC, CRAB, 60, 120);
  actor.setPosition(500, 300);
  actor.setFacing(Facing.Left);
  const unit = fight.spawnBattleNPC(actor);
  expect([unit.camp, unit.x, unit.data!.type, unit.data!.facing]).toEqual([1, 500, ActorType.NPC, Facing.Left]);
  unit.kill();
  place.run(0.2);
  // The dead unit can still be found in the fight by its id after 0.2 seconds.
  expect(fight.bf.getUnit(unit.id)).toBe(unit);
});
