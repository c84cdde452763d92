/*
 * Turns table rows, heroes, pets and ships into units of a battle field. A spawning method
 * allocates a context, fills it with the way the unit came, works out side, stats and skills, and
 * passes all of it to one private method that adds the unit. The context's index becomes the
 * unit's tid, which is how later code gets from a unit back to its origin. The concrete subclass
 * supplies the field, the heroes' port, the group bookkeeping and the search for actors.
 */
import type { BattleField } from "../../battle/BattleField.ts";
import { BattleCamp, BattleNeutral, GroupPosType, UnitType } from "../../battle/battleTypes.ts";
import { PowerType } from "../../battle/unit/PowerType.ts";
import { StateType } from "../../battle/unit/StateType.ts";
import type { Unit } from "../../battle/unit/Unit.ts";
import type { StatFactors, UnitInitData } from "../../battle/unit/UnitInitData.ts";
import { assert } from "../../common/assert.ts";
import { GameGlobal } from "../../common/GameGlobal.ts";
import { Unit as Names } from "../../common/names/Unit.ts";
import { DB } from "../../config/DB.ts";
import { DBC } from "../../config/DBC.ts";
import type { Row } from "../../config/rows.ts";
import type { Hero } from "../../model/hero/Hero.ts";
import type { Player } from "../../model/player/Player.ts";
import { clientPlayer } from "../../model/player/rootPlayer.ts";
import { StatHost } from "../../model/stat/StatHost.ts";
import type { Actor } from "../../world/actor/Actor.ts";
import { ActorType } from "../../world/actor/ActorType.ts";
import { BattleUnitSlot } from "../../world/actor/slots.ts";
import { current } from "../../world/current.ts";
import type { HeroInitParams } from "../../world/LevelDirectorComp.ts";
import type { MapPoint, SpawnPoint, TrapPoint } from "../../world/map/records.ts";
import { Port } from "../../world/map/records.ts";
import { UnitCreateContext, UnitCreateType } from "../../world/UnitCreateContext.ts";
import type { World } from "../../world/World.ts";
import { WorldType } from "../../world/WorldType.ts";
import { InstanceBattleDataMgr } from "../chapter/InstanceBattleDataMgr.ts";
import { areaOutsideView } from "./areaOutsideView.ts";
import { getMonsterConfigsFromSeedGroup, getRobotConfigsFromSeedGroup } from "./seedGroups.ts";
import {
  getHeroSkillData,
  getMonsterSkills,
  getPetSkillData,
  getShipSkillData,
  getTrapSkillData,
} from "./unitSkills.ts";
import type { StatCoefficient } from "./unitStats.ts";
import { changeSummonAttr, getMonsterPropertiesForBattle, getStatDatasFromCFG } from "./unitStats.ts";

/** Between heroes who come in at one port. */
const HeroBornSpace = 50;
/** Ports that are made for other players' heroes. */
const GUEST_PORTS = 1000;
/**
 * Replaces BattleCamp.Hero for the rival's heroes and pet in a duel; outside a duel other players'
 * heroes share the camp of the player's own.
 */
export const DUEL_RIVAL_CAMP = 2;

/** A row of a stage, whose columns change the stats of its monsters. */
type StageRow = object;

export interface MonsterSpawn {
  /** The stage whose monsters these are. */
  stage?: StageRow;
  summoner?: Actor;
  /** Stats taken from the summoner: "stat:share". */
  attrChange?: readonly string[];
  /** Stood there from the beginning, and sleeps while its area is closed. */
  isOfMap?: boolean;
}

/**
 * For actors that must be fighting already, such as summoners: one without a unit fails the
 * assertion.
 */
const unitOf = (actor: Actor): Unit =>
  assert(actor.getComp(BattleUnitSlot)?.unit as Unit | undefined, "no battle unit");
const attributes = (id: number) => assert(DB.AttributeJson.get(id), `attribute ${id} has no row`);

/** Brings units into a fight. Each gets a request that tells how it came; the fight then announces it, and it gets its actor. */
export abstract class UnitSpawner {
  abstract readonly bf: BattleField;
  /**
   * Emptied and refilled in place, so whoever holds the array sees the current team. A uid's index
   * in it also picks the port when that hero comes in again.
   */
  readonly battleHeroUids: number[] = [];
  readonly battleOtherHeroUids: number[] = [];
  /**
   * A context's position here is its index and its unit's tid, so entries must not be removed or
   * reordered: getCreateContext would then return another unit's origin.
   */
  private readonly createContexts: UnitCreateContext[] = [];

  constructor(readonly world: World) {}

  protected abstract getPort(): Port | undefined;
  protected abstract addMonsterGroupPoint(spawner: SpawnPoint, seedGroupID: number): void;
  protected abstract findActorByUID(id: number): Actor | undefined;

  allocCreateContext(): UnitCreateContext {
    // The length is read before the push, so the first context gets index 0 and lies at position
    // 0.
    const context = new UnitCreateContext(this.createContexts.length);
    this.createContexts.push(context);
    return context;
  }

  /** How the unit with this `tid` came into the fight. */
  getCreateContext(tid: number): UnitCreateContext | undefined {
    return this.createContexts[tid];
  }

  /**
   * The context must be filled before this call, as the callers here do, because the unit carries
   * nothing but its index. The defaults describe a creature on the heroes' side in the front row;
   * data is spread last, so whatever a caller names replaces them.
   */
  private add(
    context: UnitCreateContext,
    { width, height }: { width: number; height: number },
    data: Pick<UnitInitData, "skills" | "propertys"> & Partial<UnitInitData>,
  ): Unit {
    return this.bf.addUnit({
      type: UnitType.Creature,
      neutral: BattleNeutral.UNneutral,
      camp: BattleCamp.Hero,
      pos: GroupPosType.Front,
      vocation: 0,
      tid: context.index,
      width,
      height,
      ...data,
    });
  }

  // ---- monsters

  private get isCrowded(): boolean {
    // The comparison is strict and made before a whole group comes, so the number can go past the
    // limit: at exactly the maximum, a group of three still enters.
    return this.bf.getUNneutralTargetUnits(BattleCamp.Hero).length > GameGlobal.Setting.MAX_MONSTER_COUNT;
  }

  /** A summoned monster takes its side and its stage from where it is called. */
  private sideAndStage({ mapIndex }: SpawnPoint, { summoner, stage }: MonsterSpawn, group?: Row<"seedGroup">) {
    // Without a summoner the side comes from the group's row, or is 0 and 0 if there is no such
    // row, and the stage is the one passed in.
    if (!summoner) return { neutral: group?.neutral ?? 0, camp: group?.camp ?? 0, stage };
    const { neutral, camp } = unitOf(summoner);
    const map = this.world.level.mapOfIndex(mapIndex);
    // The stage of the map at the spawn point's index goes before the one passed in, which serves
    // when that map has none.
    return { neutral, camp, stage: map?.instanceCFG ?? stage };
  }

  private monsterStats(
    monster: Row<"monster">,
    { summoner, attrChange }: MonsterSpawn,
    ofStage: readonly StatCoefficient[],
    ofGroup: readonly StatCoefficient[],
  ): StatFactors {
    const row = attributes(monster.attribute);
    // Both a summoner and at least one "stat:share" entry are needed; otherwise the row's stats
    // are just multiplied by the coefficients of stage and group.
    if (!summoner || !attrChange?.length) return getMonsterPropertiesForBattle(row, ofStage, ofGroup);
    const changed = changeSummonAttr(unitOf(summoner), row, attrChange);
    // A calling monster may carry stage and group coefficients in its stats already. If ATK 100
    // became 150 through a stage of 1.5, a half share is 75, and applying the stage again would
    // make it 112.5. Other summoners, such as heroes, don't get their stats from these
    // coefficients, so theirs are applied below.
    if (summoner.type === ActorType.Monster) return getMonsterPropertiesForBattle(changed);
    return getMonsterPropertiesForBattle(changed, ofStage, ofGroup);
  }

  /** All monsters of a group. Nobody comes where the fight is crowded already. */
  spawnMonsters(spawner: SpawnPoint, seedGroupID: number, spawn: MonsterSpawn = {}): Unit[] {
    // Checked before the group is booked, so a refused group leaves no group point behind and uses
    // up no random draws.
    if (this.isCrowded) return [];
    this.addMonsterGroupPoint(spawner, seedGroupID);
    const group = DB.SeedGroupJson.get(seedGroupID);
    const { neutral, camp, stage } = this.sideAndStage(spawner, spawn, group);
    // Worked out once for the whole group, since stage and group row are the same for each of its
    // monsters.
    const ofStage = getStatDatasFromCFG(stage);
    const ofGroup = getStatDatasFromCFG(group);
    // The draw uses the fight's own chance. Each monster drawn gets a context of its own, even if
    // the same row comes twice, so two equal monsters still have different tids.
    return getMonsterConfigsFromSeedGroup(seedGroupID, this.bf.chance).map((monster) => {
      const context = this.allocCreateContext();
      context.Monster(spawner, monster, seedGroupID, spawn.summoner);
      const propertys = this.monsterStats(monster, spawn, ofStage, ofGroup);
      const unit = this.add(context, monster, { neutral, camp, propertys, skills: getMonsterSkills(monster) });
      this.bookMonster(unit, monster, spawner, spawn);
      return unit;
    });
  }

  private bookMonster(unit: Unit, monster: Row<"monster">, spawner: SpawnPoint, { summoner, isOfMap }: MonsterSpawn) {
    const run = InstanceBattleDataMgr.inst;
    // Bosses and monsters of the subtype FIXED_MONSTER_NO_TARGET stay awake, and so do monsters
    // that aren't marked as standing on the map from the beginning.
    const isAsleep =
      isOfMap && monster.type !== Names.MonsterType.Boss && monster.subType !== Names.subType.FIXED_MONSTER_NO_TARGET;
    const area = isAsleep ? areaOutsideView(this.world, unit) : undefined;
    // Compared with undefined and not tested for truth, because an area could have the id 0. A
    // monster outside every area, or inside the rectangle the camera is held in, gets undefined
    // and stays awake.
    if (area !== undefined) {
      // Sight and collision go off here, and the unit is filed under its area's id so that it can
      // be found by that area later.
      unit.setFixRectAffectUnitSightAndCollision(false);
      run.addFixRectAffectUnit(area, unit);
    }
    // Ties the newcomer to its summoner by tid, the number that also leads to their contexts.
    if (summoner) run.storeGroupInfos(unitOf(summoner).tid, unit.tid);
    run.addSpawnerUnits(spawner.id, unit);
  }

  /** One monster that somebody has called. */
  spawnSingleMonster(spawner: SpawnPoint, monsterId: number, summoner: Actor, attrChange?: readonly string[]): Unit {
    // Unlike spawnMonsters this doesn't ask whether the fight is crowded and books no group point.
    // A missing row fails here before a context is allocated.
    const monster = assert(DB.MonsterJson.get(monsterId), `monster ${monsterId} has no row`);
    const spawn = { summoner, attrChange };
    const { neutral, camp, stage } = this.sideAndStage(spawner, spawn);
    const context = this.allocCreateContext();
    context.SingleMosnter(spawner, monster, summoner);
    // No seed group is involved, so the list of group coefficients is empty and just the stage's
    // count.
    const propertys = this.monsterStats(monster, spawn, getStatDatasFromCFG(stage), []);
    return this.add(context, monster, { neutral, camp, propertys, skills: getMonsterSkills(monster) });
  }

  spawnWorldBoss_boss(spawner: SpawnPoint, bossCid: number, seedGroupID: number, stage?: StageRow) {
    const monster = DB.MonsterJson.get(DB.WorldBossJson.get(bossCid)?.monsterId ?? 0);
    const group = DB.SeedGroupJson.get(seedGroupID);
    // Missing rows and a crowded fight end quietly here, before the group is booked or a context
    // allocated.
    if (!monster || !group || this.isCrowded) return;
    this.addMonsterGroupPoint(spawner, seedGroupID);
    const context = this.allocCreateContext();
    context.Monster(spawner, monster, seedGroupID);
    const { neutral, camp } = group;
    // Stage and group stay two separate lists, as in spawnMonsters, so a stat named in both is
    // multiplied by both.
    const coefficients = [getStatDatasFromCFG(stage), getStatDatasFromCFG(group)];
    const propertys = getMonsterPropertiesForBattle(attributes(monster.attribute), ...coefficients);
    this.add(context, monster, { neutral, camp, propertys, skills: getMonsterSkills(monster) });
  }

  /** A monster of the chapter's map, which only stands there. */
  spawnSecretMonster(point: MapPoint, seedGroupID: number, monsterType: number, areaID?: number) {
    const { typeids, neutral, camp } = assert(DB.SeedGroupJson.get(seedGroupID), `seed group ${seedGroupID}`);
    // One monster stands for the whole group. The upper bound is the last index: three typeids
    // give a draw from 0 to 2.
    const id = typeids[this.bf.chance.getRandomInt(0, typeids.length - 1)];
    const monster = assert(DB.MonsterJson.get(id), `monster ${id} has no row`);
    const context = this.allocCreateContext();
    context.SecretMonster(point, monster, seedGroupID, monsterType, areaID);
    const propertys = getMonsterPropertiesForBattle(attributes(monster.attribute));
    // With an empty skill set it has nothing to cast. Its stats come straight from the attribute
    // row, without stage or group coefficients.
    this.add(context, monster, { neutral, camp, propertys, skills: {} });
  }

  /** One of the townsfolk takes up arms for the heroes, where he stands. */
  spawnBattleNPC({ typeID, x, y, facing }: Actor): Unit {
    const monster = assert(DB.MonsterJson.get(typeID), `monster ${typeID} has no row`);
    const context = this.allocCreateContext();
    context.NPC({ x, y, facing }, monster);
    const propertys = getMonsterPropertiesForBattle(attributes(monster.attribute));
    // No side is named, so the defaults of add put the unit in the heroes' camp.
    return this.add(context, monster, { propertys, skills: getMonsterSkills(monster) });
  }

  spawnTrap(trapId: number, trapPoint: TrapPoint, summoner?: Actor, attrChange?: readonly string[]): Unit {
    const trap = assert(DB.TrapJson.get(trapId), `trap ${trapId} has no row`);
    const context = this.allocCreateContext();
    context.Trap(trapPoint, trap, summoner);
    const row = attributes(trap.attribute);
    // An empty attrChange counts as no change, so the trap then keeps the stats of its own row
    // even when somebody has laid it.
    const isChanged = summoner && attrChange?.length;
    const propertys = getMonsterPropertiesForBattle(
      isChanged ? changeSummonAttr(unitOf(summoner), row, attrChange) : row,
    );
    // A trap that was laid fights for its summoner's side; one of the map takes the side written
    // in its row.
    const { neutral, camp } = summoner ? unitOf(summoner) : trap;
    const size = { width: trap.collisionWidth, height: trap.collisionHeight };
    return this.add(context, size, {
      type: UnitType.Trap,
      neutral,
      camp,
      propertys,
      skills: getTrapSkillData(trap),
      cid: trapId,
    });
  }

  // ---- heroes

  /** The player's heroes come in side by side, with what they carry from the map before. */
  spawnPlayerHeros(uids: readonly number[], initData?: ReadonlyMap<number, HeroInitParams>) {
    // Cleared in place, not replaced, since the field is readonly and others may hold the array.
    this.battleHeroUids.length = 0;
    // A tale takes the first uid alone. The index counts skipped uids too, so a gap in the team
    // stays a gap on the ground: with [7, 0, 9] hero 9 stands at place 2, 100 behind hero 7.
    for (const [i, uid] of (isTale() ? uids.slice(0, 1) : uids).entries()) {
      if (uid <= 0 || !clientPlayer()?.hero.heros[uid]) continue;
      this.battleHeroUids.push(uid);
      this.spawnPlayerHero(uid, this.entrance(i), initData);
    }
    const player = clientPlayer();
    // The pet shares place 0 with the first hero and comes in even if none of the uids could be
    // used.
    if (player) this.spawnPet(player, this.entrance());
  }

  /** Where the player's heroes come in, one behind the other. */
  private entrance(place = 0): Port {
    const { id, x, y } = assert(this.getPort(), "the map has no port for the heroes");
    // Ids go up while x goes down: from a port with id 1 at x 300, place 0 gives id 2 at 300 and
    // place 2 gives id 4 at 200. The port of the map itself isn't changed.
    return new Port(id + place + 1, x - place * HeroBornSpace, y);
  }

  /** One who has fallen comes in again. */
  respawnPlayerHero(uid: number) {
    // The uid must be in battleHeroUids, since its index there is the place. No initData is
    // passed, so the hero comes in alive whatever was carried over before.
    this.spawnPlayerHero(uid, this.entrance(this.battleHeroUids.indexOf(uid)));
  }

  /** A hero of the player has learned something in the middle of the fight. */
  renewSkills(uid: number) {
    const hero = clientPlayer()?.hero.getHero(uid);
    // A hero's actor has the hero's uid as its typeID. If the hero or the actor isn't there,
    // nothing happens.
    const actor = this.world.actors.find(({ type, typeID }) => type === ActorType.Hero && typeID === uid);
    if (hero && actor) unitOf(actor).renewSkills(getHeroSkillData(hero));
  }

  spawnPlayerHero(uid: number, port: Port, initData?: ReadonlyMap<number, HeroInitParams>) {
    // The player and the hero must exist; spawnPlayerHeros checks both before it calls.
    const hero = clientPlayer()!.hero.heros[uid];
    const context = this.allocCreateContext();
    context.Hero(port, hero);
    const unit = this.addHero(context, hero, DBC.heroVocation.need(hero.cid), hero.cid, false);
    // A hero with no carried hp counts as 1 and is done here. With hp 0 the unit is still added
    // and then laid down as dead below, so it keeps its place in the fight and can be found there.
    if ((initData?.get(uid)?.hp ?? 1) > 0) return;
    unit.power.set(PowerType.HEALTH, 0);
    unit.state.set(StateType.DEAD, true);
    // The actor is looked up by the unit's id and may be absent, in which case just the unit is
    // marked as dead.
    this.findActorByUID(unit.id)?.setLiveAndBrainState(false);
  }

  private addHero(
    context: UnitCreateContext,
    hero: Hero,
    size: { width: number; height: number },
    vocation: number,
    isGuest: boolean,
    side: Partial<UnitInitData> = {},
  ): Unit {
    const propertys = hero.getPropertysForBattle();
    // The side comes last, so a camp given for a guest or a robot wins over the default heroes'
    // camp.
    return this.add(context, size, { propertys, skills: getHeroSkillData(hero, isGuest), vocation, ...side });
  }

  /** @param heroes made from what the server told of their owner, the strongest first */
  spawnOtherHero(owner: Pick<Player, "pet">, heroes: readonly Hero[], port: Port, isDuel = false) {
    const camp = isDuel ? DUEL_RIVAL_CAMP : BattleCamp.Hero;
    this.battleOtherHeroUids.length = 0;
    for (const [i, hero] of heroes.entries()) {
      const context = this.allocCreateContext();
      // Guests line up to the right, where the player's heroes line up to the left. From a port
      // with id 3 at x 900 the second guest gets id 1004 at x 950; the offset of 1000 keeps the
      // ids apart from those of the player's own ports.
      context.OtherHero(new Port(port.id + i + GUEST_PORTS, port.x + i * HeroBornSpace, port.y), hero);
      this.addHero(context, hero, DBC.heroVocation.need(hero.cid), hero.cid, true, { camp });
      this.battleOtherHeroUids.push(hero.uid);
    }
    this.spawnPet(owner, port, camp);
  }

  /** @param makeHero builds the robot of a row */
  spawnRobotHero(spawner: SpawnPoint, seedGroupID: number, makeHero: (row: Row<"robot">) => Hero) {
    this.addMonsterGroupPoint(spawner, seedGroupID);
    const { neutral, camp } = assert(DB.SeedGroupJson.get(seedGroupID), `seed group ${seedGroupID} has no row`);
    for (const row of getRobotConfigsFromSeedGroup(seedGroupID, this.bf.chance)) {
      // The hero supplies stats and skills, while the robot's row supplies the size and its id
      // stands in as vocation.
      const hero = makeHero(row);
      const context = this.allocCreateContext();
      context.RobotHero(spawner, hero, seedGroupID);
      this.addHero(context, hero, row, row.id, true, { neutral, camp });
    }
  }

  /** The pet that its owner has chosen to fight. In the city it has nobody to fight and flies behind the hero. */
  spawnPet(owner: Pick<Player, "pet">, port: Port, camp: number = BattleCamp.Hero) {
    const { type, instanceID } = current.request ?? {};
    // Checked here and not by the callers, so the pets of guests and pets chosen in mid-fight obey
    // the same rule.
    if (isTale() || type === WorldType.RezirevaroMainCity) return;
    if (instanceID === GameGlobal.Setting.GET_NEW_HERO_CHAPTER_ID) return;
    const pet = owner.pet.pets[owner.pet.usePet];
    const row = pet && DB.PetJson.get(pet.cid);
    // If usePet names no owned pet, row is undefined; a pet without a row for its level is left
    // out too.
    if (!row || !pet.getLevelCfg()) return;
    const stats = new StatHost();
    // Must come before save, which reads out what the pet has put into this fresh StatHost.
    pet.applyStat1(stats);
    const context = this.allocCreateContext();
    context.Pet(row, owner as Player, port);
    this.add(context, row, { camp, pos: GroupPosType.Back, propertys: stats.save(), skills: getPetSkillData(pet) });
  }

  /** The player has chosen another pet, or none, in the middle of the fight. It comes in where his hero did. */
  renewPet() {
    const player = clientPlayer();
    if (!player) return;
    // Taken before the old pet is destroyed; the search for a hero below goes through this same
    // list.
    const units = this.bf.getAllUnits();
    const contextOf = ({ tid }: Unit) => this.getCreateContext(tid);
    // The pet's context was given its owner, so comparing players tells the player's pet from that
    // of a guest.
    const pet = units.find((unit) => contextOf(unit)?.player === player);
    pet?.destroy();
    // It goes without a death that somebody would show.
    if (pet) this.findActorByUID(pet.id)?.comfirmDestroy();
    // The first hero of the player in the list lends his port. Without one the old pet is gone and
    // no new one comes.
    const hero = units.map(contextOf).find((context) => context?.type === UnitCreateType.Hero);
    if (hero) this.spawnPet(player, hero.port!);
  }

  // ---- ships

  spawnShip() {
    const port = this.world.records.shipPorts[0];
    const row = shipOfLevel(clientPlayer()?.home.level);
    // Without a ship port or a ship for the home's level, no context is allocated and no ship
    // comes.
    if (!port || !row) return;
    const context = this.allocCreateContext();
    context.Ship(port, row);
    this.addShip(context, row);
  }

  private addShip(context: UnitCreateContext, row: Row<"ship">) {
    // Ships take their stats from an attribute row as monsters do, without coefficients, and the
    // default side of add, the heroes' camp.
    const propertys = getMonsterPropertiesForBattle(attributes(row.attribute));
    this.add(context, row, { propertys, skills: getShipSkillData(row) });
  }

  /** @param level of the other player's home */
  spawnOtherShip(pid: number, pos: { x: number; y: number }, level: number) {
    const row = shipOfLevel(level);
    if (!row) return;
    const context = this.allocCreateContext();
    context.OtherShip(pid, pos, row);
    this.addShip(context, row);
  }
}

function isTale(): boolean {
  const { request } = current;
  // The type is tested first, so levelDirector is read just for a Rezirevaro request; a missing
  // chapter counts as no tale.
  return request?.type === WorldType.Rezirevaro && !!request.levelDirector.chapterCFG?.isTale;
}

/**
 * An undefined level, as when there is no player, is taken as 1. A level without a row looks up
 * ship 0.
 */
const shipOfLevel = (level = 1) => DB.ShipJson.get(DB.HomeBridgeLevelJson.get(level)?.shipID ?? 0);
