/*
 * Couples the battle simulation with the actors of the world, in both directions. Each tick
 * carries the actors' positions and the time into the simulation, and the unit callbacks build
 * actors, mark them dead and have them removed. Dead actors wait in a list that the mode reads and
 * empties. Monster groups are kept from spawning until their last member is destroyed, and then
 * wait in a queue to be reported one by one.
 */
import { BattleField } from "../../battle/BattleField.ts";
import { BattleCamp } from "../../battle/battleTypes.ts";
import type { Unit } from "../../battle/unit/Unit.ts";
import { E } from "../../common/E.ts";
import { Guide } from "../../common/names/Guide.ts";
import { Rezirevaro } from "../../common/names/Rezirevaro.ts";
import { PeriodTrigger } from "../../common/PeriodTrigger.ts";
import { GuideFinishType } from "../../model/quest/questTypes.ts";
import type { Actor } from "../../world/actor/Actor.ts";
import { ActorType } from "../../world/actor/ActorType.ts";
import {
  AreaLimitSlot,
  BattleUnitSlot,
  DynamicPlatformSlot,
  MainHeroSlot,
  SummonerSlot,
} from "../../world/actor/slots.ts";
import { CameraType } from "../../world/CameraType.ts";
import type { BattleLink } from "../../world/Mode.ts";
import { MonsterGroupPoint } from "../../world/map/MonsterGroupPoint.ts";
import type { MapArea, Port, SpawnPoint } from "../../world/map/records.ts";
import type { World } from "../../world/World.ts";
import { InstanceBattleDataMgr } from "../chapter/InstanceBattleDataMgr.ts";
import { Projectiles } from "../projectiles/Projectiles.ts";
import { Errands } from "../scripts/Errand.ts";
import { Traps } from "../scripts/traps/Traps.ts";
import { FightShow } from "../show/FightShow.ts";
import { FightHost } from "./FightHost.ts";
import { UnitSpawner } from "./UnitSpawner.ts";
import { UnitActors } from "./unitActors.ts";

const HATRED_SYNC_SECONDS = 0.1;
/** Between two monster groups that are reported as beaten. */
const AREA_CLEANED_SECONDS = 1;

/** The world's side of a fight: it feeds the simulation with time and places, and gives its units bodies. */
export class BattleSharedComp extends UnitSpawner implements BattleLink {
  readonly bf: BattleField;
  readonly projectiles: Projectiles;
  readonly traps: Traps;
  /** What scripts go on with. */
  readonly errands: Errands;
  focusHero?: Actor = undefined;
  /** Takes the camera for a while. */
  tempFocusHero?: Actor = undefined;
  /**
   * While it lives it goes before both heroes, and the camera changes to boss focus for it.
   */
  private tempFocusMonster?: Actor = undefined;
  /** Actors that died since the mode last looked. */
  readonly dieEvents: Actor[] = [];

  /** Seconds of fighting. */
  private gameTime = 0;
  /** Of all units that ever were, since reports about them go on. */
  private readonly actorsByUnit = new Map<number, Actor>();
  /** Groups of which somebody still lives, the oldest first. */
  private readonly groupPoints: MonsterGroupPoint[] = [];
  /**
   * Beaten groups stay in here, unlike in the list above, so they can still be found by id.
   */
  private readonly groupPointsById = new Map<number, MonsterGroupPoint>();
  private readonly hatredClock = new PeriodTrigger(HATRED_SYNC_SECONDS);
  /**
   * Whose turn it is to share hatred, as an index into groupPoints.
   */
  private nextHatredSync = 0;
  private readonly cleanedGroups: MonsterGroupPoint[] = [];
  /**
   * Starts at 0, so no group is reported in the first second of fighting.
   */
  private lastCleanedTime = 0;
  /** Answers of this frame, by area and unit. */
  private readonly insideCache = new Map<number, Map<number, boolean>>();
  private readonly bodies: UnitActors;
  private readonly show: FightShow;

  /** @param portID where the player's heroes come in; 0 is the map's first port */
  constructor(
    world: World,
    private readonly portID = 0,
  ) {
    super(world);
    this.bf = new BattleField(new FightHost(this));
    this.projectiles = world.part(new Projectiles(world));
    this.traps = world.part(new Traps(world));
    this.errands = world.part(new Errands());
    // A lookup and not a list, as the groups are added later, while units are being spawned.
    this.bodies = new UnitActors(world, (spawner, group) => this.getMonsterGroupPoint(spawner.id, group));
    this.show = new FightShow(this);
    this.bf.notify = this.show;
  }

  // ---- clock

  /** `dt` is in seconds. */
  tickBattle(dt: number) {
    // Must come before the update, or the simulation would reckon with the places of the last
    // tick.
    this.syncUnitPositions();
    this.gameTime += dt;
    // The simulation counts in milliseconds: after 1.5 seconds of fighting it gets 1500.
    this.bf.update(this.gameTime * 1000);
    this.shareHatred(dt);
    // Units move on, so an answer about an area holds no longer than the end of a tick.
    this.insideCache.clear();
  }

  /** The simulation goes on from where walking and animations have left the actors. */
  private syncUnitPositions() {
    for (const actor of this.world.actors) {
      if (actor.type !== ActorType.NPC) actor.getComp(BattleUnitSlot)?.unit?.setPosition(actor.x, actor.y);
    }
  }

  // ---- monster groups

  getMonsterGroupPoint(spawnPointID: number, seedGroupID: number): MonsterGroupPoint | undefined {
    return this.groupPointsById.get(MonsterGroupPoint.makeID(spawnPointID, seedGroupID));
  }
  findMonsterGroupPointBySpawnPointID(spawnPointID: number): MonsterGroupPoint | undefined {
    // Searches the groups that still have members; if a point has several, the oldest is found.
    return this.groupPoints.find(({ spawnPoint }) => spawnPoint.id === spawnPointID);
  }

  protected addMonsterGroupPoint(spawner: SpawnPoint, seedGroupID: number) {
    const group = new MonsterGroupPoint(spawner, seedGroupID);
    this.groupPointsById.set(group.id, group);
    this.groupPoints.push(group);
    const { level } = this.world;
    const platform = level.getLandPlatform(spawner.x, spawner.y);
    // The node is looked up at the height of the platform, not of the spawner. Without a platform
    // the group is known here but to no node.
    if (platform) level.findNodeByMapPos(spawner.x, platform.y)?.data.addMonsterGroupPoint(group);
  }

  /** One group after the other learns whom each of its monsters hates. */
  private shareHatred(dt: number) {
    // The clock is asked first, so that it runs on even while there are no groups.
    if (!this.hatredClock.tick(dt).isTriggered || this.groupPoints.length === 0) return;
    // The list may have shrunk since the last turn: with index 3 and two groups left, 3 % 2 picks
    // the second. Five groups have their turn about every half second.
    this.syncMonsterHatreds(this.groupPoints[this.nextHatredSync % this.groupPoints.length]);
    this.nextHatredSync = (this.nextHatredSync + 1) % this.groupPoints.length;
  }

  /**
   * Makes hatred common to a group: if one of three monsters hates a hero, all three do
   * afterwards.
   */
  syncMonsterHatreds(group: MonsterGroupPoint) {
    const members = this.bf
      .getUNneutralTargetUnits(BattleCamp.Hero)
      .filter(({ data }) => data?.getComp(AreaLimitSlot)?.groupPoint === group);
    const hated = new Set(members.flatMap(({ hatred }) => [...hatred.hatredMap.keys()]));
    for (const id of hated) {
      const target = this.bf.getUnit(id);
      // A hated unit may be gone from the field by now, and then nobody takes over the hatred.
      if (target) for (const { hatred } of members) hatred.add(target);
    }
  }

  hasAreaCleanedEvents(): boolean {
    return this.cleanedGroups.length > 0;
  }

  /** The group that was beaten first, at most one a second. */
  popAreaCleanedEvents(): MonsterGroupPoint | undefined {
    // Two groups beaten at 5.0 and 5.2 seconds are reported at 5.0 and 6.0 at the earliest; the
    // second waits in the queue.
    if (!this.hasAreaCleanedEvents() || this.gameTime - this.lastCleanedTime < AREA_CLEANED_SECONDS) return undefined;
    this.lastCleanedTime = this.gameTime;
    return this.cleanedGroups.shift();
  }

  isUnitInsideArea(unitID: number, area: MapArea): boolean {
    const known = this.insideCache.get(area.id) ?? new Map<number, boolean>();
    this.insideCache.set(area.id, known);
    let inside = known.get(unitID);
    // Compared with undefined, since false is an answer worth keeping too.
    if (inside === undefined) {
      const unit = this.bf.getUnit(unitID);
      const { left, right, top, bottom } = area;
      // Left and top belong to the area, right and bottom don't, so a unit on the border of two
      // adjoining areas is in one of them. An unknown unit is inside none.
      inside = !!unit && left <= unit.x && unit.x < right && top <= unit.y && unit.y < bottom;
      known.set(unitID, inside);
    }
    return inside;
  }

  // ---- ports

  getPort(): Port | undefined {
    const { ports } = this.world.records;
    // An id that no port has gives undefined, not the first port.
    return this.portID === 0 ? ports[0] : ports.find(({ id }) => id === this.portID);
  }
  getOtherHeroPort(): Port | undefined {
    return this.world.records.otherHeroPorts[0];
  }

  // ---- whom the camera follows

  setFocusActor(actor?: Actor) {
    // The old one is switched off first, so that setting the same actor again leaves him switched
    // on.
    this.focusHero?.enableComp(MainHeroSlot, false);
    this.focusHero = actor;
    actor?.enableComp(MainHeroSlot, true);
  }
  setTempFocusActor(actor?: Actor) {
    this.tempFocusHero = actor;
  }
  setFocusMonster(actor?: Actor) {
    this.tempFocusMonster = actor;
  }

  focusOnVaildActor() {
    const { camera } = this.world;
    // Modes that place the camera themselves, as the duel does, are left alone.
    if (camera.cameraType === CameraType.NoFocus) return;
    const [monster, hero] = [this.tempFocusMonster, this.tempFocusHero];
    const isOnMonster = monster && !monster.dead;
    // A fixed camera keeps its type but still gets the actor to follow.
    if (camera.cameraType !== CameraType.FixedFocus) {
      camera.cameraType = isOnMonster ? CameraType.BossFocus : CameraType.HeroFocus;
    }
    // A living monster goes first, then a living temporary hero. The lasting focus is taken even
    // when dead.
    const focus = isOnMonster ? monster : hero && !hero.dead ? hero : this.focusHero;
    if (focus) this.world.setFocusActor(focus);
  }

  // ---- units and their actors

  findActorByUID(id: number): Actor | undefined {
    return this.actorsByUnit.get(id);
  }

  clearDieEvents() {
    // Emptied in place, since the field is readonly and whoever holds the array must see it empty.
    this.dieEvents.length = 0;
  }

  killAllMonster() {
    // Goes through a copy, so that deaths can't disturb the loop by changing the list.
    for (const unit of [...this.bf.getUNneutralTargetUnits(BattleCamp.Hero)]) unit.kill(unit);
  }

  onUnitCreate(unit: Unit) {
    // The context must have been allocated before the unit is added, as there is no way on without
    // it.
    const context = this.getCreateContext(unit.tid)!;
    const actor = this.bodies.build(unit, context);
    this.actorsByUnit.set(unit.id, actor);
    // The first of the player's heroes gets the camera.
    if (actor.type === ActorType.Hero && actor.typeID === this.battleHeroUids[0]) this.setFocusActor(actor);
    E.eventParam(Rezirevaro.Evt.ACTOR_CREATE, this, actor);
  }

  onUnitDead(unit: Unit, murder?: Unit) {
    const actor = this.findActorByUID(unit.id)!;
    actor.setLiveAndBrainState(false);
    actor.world.expressionMgr.end(actor);
    // The actor stays in actorsByUnit, so that later reports about the unit still find him.
    this.dieEvents.push(actor);
    if (actor.isWood) {
      actor.enableComp(DynamicPlatformSlot, false);
      actor.getComp(DynamicPlatformSlot)?.destroy();
    }
    if (actor.type === ActorType.Monster) {
      E.event(Guide.Evt.GUIDE_COMPLETE_CONDITION, this, [[GuideFinishType.KillMonster, actor.typeID]]);
      if (murder?.data) actor.faceToPosition(murder.data.x);
    }
    E.eventParam(Rezirevaro.Evt.ACTOR_NO_LIVE_DEAD, this, actor, murder);
    // For a summoned unit, the stored group entry under its summoner is cleared as well.
    const summoner = actor.getComp(SummonerSlot)?.summoner.getComp(BattleUnitSlot)?.unit;
    if (summoner) InstanceBattleDataMgr.inst.clearStoreGroupInfo(summoner.tid, unit.tid);
    // The mode hears of it last, when the actor is already among the dead.
    this.world.mode?.onActorDead?.(unit);
  }

  /**
   * Groups count their members down here and not at death, so a group is beaten when the last of
   * its units is destroyed.
   */
  onUnitDestroy(unit: Unit) {
    const actor = this.findActorByUID(unit.id);
    actor?.requestDestroy();
    if (actor?.type !== ActorType.Monster) return;
    const { spawner } = this.getCreateContext(unit.tid)!;
    if (spawner) InstanceBattleDataMgr.inst.deleteSpawnerUnits(spawner.id, unit);
    const group = actor.getComp(AreaLimitSlot)?.groupPoint;
    if (!group) return;
    group.removeMonster();
    if (group.aliveNum > 0) return;
    // From here on the group takes no more turns in sharing hatred.
    this.groupPoints.splice(this.groupPoints.indexOf(group), 1);
    this.cleanedGroups.push(group);
  }
}
