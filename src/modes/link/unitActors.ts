/*
 * Makes the world actor for a new battle unit and puts it in place. The type in the creation
 * context picks one private builder, which configures an actor through a factory, sets the unit's
 * state flags and returns an appearance record. The public method then applies that record in a
 * fixed order, from position through init and skin to facing, so the builders leave those steps to
 * it. The world and the group point lookup come in through the constructor, and the class keeps
 * nothing else between calls.
 */
import { StateType } from "../../battle/unit/StateType.ts";
import type { Unit } from "../../battle/unit/Unit.ts";
import { assert } from "../../common/assert.ts";
import { Unit as Names } from "../../common/names/Unit.ts";
import { DB } from "../../config/DB.ts";
import type { Row } from "../../config/rows.ts";
import { clientPlayer } from "../../model/player/rootPlayer.ts";
import type { Actor } from "../../world/actor/Actor.ts";
import { ActorFactory } from "../../world/actor/ActorFactory.ts";
import { ActorSpawnType } from "../../world/actor/ActorSpawnType.ts";
import { ActorType } from "../../world/actor/ActorType.ts";
import { AreaLimitSlot, BrainSlot, MainHeroSlot } from "../../world/actor/slots.ts";
import { Consts, Facing } from "../../world/Consts.ts";
import { current } from "../../world/current.ts";
import { MoveAttrMode } from "../../world/kinematics/states.ts";
import { PetSlot } from "../../world/look/slots.ts";
import type { MonsterGroupPoint } from "../../world/map/MonsterGroupPoint.ts";
import type { SpawnPoint } from "../../world/map/records.ts";
import { Rect } from "../../world/Rect.ts";
import type { UnitCreateContext } from "../../world/UnitCreateContext.ts";
import { UnitCreateType } from "../../world/UnitCreateContext.ts";
import type { World } from "../../world/World.ts";
import { WorldType } from "../../world/WorldType.ts";

/** Monsters of a mixed group stand up to so far from their spawn point. */
const SCATTER = 120;

const { MonsterType, subType } = Names;

interface Size {
  width: number;
  height: number;
}

/** How a new actor stands and looks. */
interface Appearance {
  actor: Actor;
  at: { x: number; y: number };
  skin: number;
  /**
   * Right if left out.
   */
  facing?: Facing;
  /** Steps out of walls before it is first seen. */
  isFitted?: boolean;
  isHidden?: boolean;
  /** Its pet flies behind it. */
  isFollowed?: boolean;
}

/**
 * Here x and y are the middle: 100, 50 with a size of 40 by 20 gives the edges 80, 40, 120 and 60.
 */
const rectAround = (x: number, y: number, width: number, height: number) =>
  new Rect(x - width / 2, y - height / 2, x + width / 2, y + height / 2);
/**
 * Centred on 0, 0 and not on a spot of the map, unlike the patrol area: sights of 600 and 200
 * reach from -300 to 300 and from -100 to 100.
 */
const pursuitOf = ({ pursueSightX, pursueSightY }: { pursueSightX: number; pursueSightY: number }) =>
  rectAround(0, 0, pursueSightX, pursueSightY);
/**
 * Gives undefined for a weapon without a row, and the factory gets that as it is.
 */
const weaponTypeOf = (weaponId: number) => DB.WeaponJson.get(weaponId)?.weaponType;

/** Builds the actors of new units, each by the way its unit came into the fight. */
export class UnitActors {
  constructor(
    private readonly world: World,
    private readonly groupPoint: (spawner: SpawnPoint, seedGroupID: number) => MonsterGroupPoint | undefined,
  ) {}

  /**
   * The order matters: the actor needs its place before it can step out of walls, and the
   * spawner's id is set before init runs. The unit gets its position only after both.
   */
  build(unit: Unit, context: UnitCreateContext): Actor {
    const { actor, at, skin, facing = Facing.Right, isFitted, isHidden = false, isFollowed } = this.make(unit, context);
    actor.setPosition(at.x, at.y);
    if (isFitted) actor.updateCollisionPass();
    if (context.spawner) actor.spawnerId = context.spawner.id;
    actor.init();
    actor.markLandPlatform();
    // Read back from the actor and not from `at`, because the steps above may have moved it.
    unit.setPosition(actor.x, actor.y);
    actor.loadSkin(skin, isHidden);
    actor.setFacing(facing);
    if (isFollowed) actor.getComp(PetSlot)?.spawnSafeAreaPet();
    return actor;
  }

  private factory(type: ActorType, typeID: number, { width, height }: Size) {
    return new ActorFactory(this.world, type, typeID, width, height);
  }

  /**
   * The builders read their context fields with `!`, so whoever fills the context must supply
   * those that its type needs: a Monster needs monsterCFG and spawner, a Hero needs hero and port,
   * a Trap needs trapCFG and trapPoint.
   */
  private make(unit: Unit, context: UnitCreateContext): Appearance {
    switch (context.type) {
      case UnitCreateType.Monster:
        return this.monster(unit, context);
      case UnitCreateType.SingleMonster:
        return this.singleMonster(unit, context);
      case UnitCreateType.SecretMonster:
        return this.secretMonster(unit, context);
      case UnitCreateType.Trap:
        return this.trap(unit, context);
      case UnitCreateType.Hero:
        return this.hero(unit, context);
      case UnitCreateType.OtherHero:
        return this.otherHero(unit, context);
      case UnitCreateType.RobotHero:
        return this.robotHero(unit, context);
      case UnitCreateType.Pet:
        return this.pet(unit, context);
      case UnitCreateType.Ship:
      case UnitCreateType.OtherShip:
        return this.ship(unit, context);
      case UnitCreateType.NPC:
        return this.npc(unit, context);
    }
  }

  // ---- monsters

  private monster(unit: Unit, { monsterCFG, spawner, seedGroupID, summoner }: UnitCreateContext): Appearance {
    const row = monsterCFG!;
    const { x, y } = spawner!;
    const factory = this.factory(ActorType.Monster, row.id, row);
    // Breakables and boxes get no group point, patrol area or pursuit range from here; the steps
    // after this branch apply to them as well.
    if (row.type === MonsterType.Breakable) factory.breakable(unit);
    else if (row.type === MonsterType.Box) factory.box(unit);
    else {
      factory.monsterDefault(
        unit,
        this.groupPoint(spawner!, seedGroupID!),
        row.cost,
        row.sightArea,
        row.habit,
        rectAround(x, y, row.patrolAreaWidth, row.patrolAreaHeight),
        spawner,
        pursuitOf(row),
        row.useSKCollision,
      );
    }
    const isBoss = row.type === MonsterType.Boss;
    if (isBoss) factory.boss();
    // A collision of 0 makes no platform, 1 passes true and any other number passes false.
    if (row.collision) factory.dynamicPlatform(row.collision === 1);
    if (row.interaction) factory.interactable(row.interaction);
    if (summoner) factory.summoner(summoner);
    const { actor } = factory;
    unit.state.set(StateType.CANT_BE_TARGET, row.invincible);
    // The mode's hook runs only for units of a seed group. It comes after CANT_BE_TARGET is set
    // and before NO_DEAD is, so for NO_DEAD the row has the last word.
    if (seedGroupID) this.world.mode?.onMonster?.(unit);
    unit.state.set(StateType.NO_DEAD, row.isBodyDesdroy);
    actor.moveAttrMode = MoveAttrMode.FromUnit;
    // A missing or zero mass becomes 1.
    actor.mass = row.mass || 1;
    actor.enableComp(BrainSlot, row.btOpen);
    if (row.subType === subType.ESCAPE_MONSTER) actor.spawnType = ActorSpawnType.Spawning;
    if (actor.getComp(AreaLimitSlot)?.spawner?.defaultBodyRect) actor.setBodyByDefaultRect();
    // A boss, or the single member of its group, stands exactly on the spawn point. A group
    // listing two ids is scattered, even if a random draw brought only one of them, because the
    // row's list is counted and not the units that came.
    const isAlone = isBoss || DB.SeedGroupJson.get(seedGroupID!)?.typeids.length === 1;
    return {
      actor,
      at: isAlone ? { x, y } : scattered(spawner!, unit),
      skin: row.skin,
      facing: facingOf(spawner!.facing),
    };
  }

  /** One that was called: it stands just where it was called to. */
  private singleMonster(unit: Unit, { monsterCFG, spawner, summoner }: UnitCreateContext): Appearance {
    const row = monsterCFG!;
    const factory = this.factory(ActorType.Monster, row.id, row);
    factory.singleMonsterDefault(unit, row.sightArea, row.habit, row.useSKCollision);
    if (summoner) factory.summoner(summoner);
    const { actor } = factory;
    actor.isShowDieEff = false;
    actor.moveAttrMode = MoveAttrMode.FromUnit;
    unit.state.set(StateType.CANT_BE_TARGET, row.invincible);
    // Faces the way its summoner does, or right when there is none.
    return { actor, at: spawner!, skin: row.skin, facing: summoner?.facing };
  }

  /**
   * Placed by the context's point instead of a spawner, and tagged with the monster type and area
   * that the context carries. No state flags are set here.
   */
  private secretMonster(unit: Unit, context: UnitCreateContext): Appearance {
    const row = context.monsterCFG!;
    const { actor } = this.factory(ActorType.Monster, row.id, row).secretMonster(unit);
    actor.moveAttrMode = MoveAttrMode.FromUnit;
    actor.monsterType = context.monsterType;
    actor.areaID = context.areaID;
    return { actor, at: context.point!, skin: row.skin };
  }

  private trap(unit: Unit, { trapCFG, trapPoint, summoner }: UnitCreateContext): Appearance {
    const row = trapCFG!;
    const { movePoints } = trapPoint!;
    const size = { width: row.collisionWidth, height: row.collisionHeight };
    const factory = this.factory(ActorType.Trap, row.id, size).trapDefault(unit);
    // Without move points the trap gets no line movement at all.
    if (movePoints.length > 0) factory.lineMove(movePoints, row.speed, row.isLoopMove, row.isCarMove);
    if (summoner) factory.summoner(summoner);
    unit.state.set(StateType.CANT_BE_TARGET, !row.canBeAttacked);
    // A trap without a skin still loads the default one, but hidden, so the actor has a skin
    // either way.
    const skin = row.skin || Consts.TrapDefaultSkID;
    return { actor: factory.actor, at: trapPoint!, skin, facing: summoner?.facing, isHidden: !row.skin };
  }

  // ---- heroes

  private hero(unit: Unit, { hero, port }: UnitCreateContext): Appearance {
    const row = vocationRow(hero!.cid);
    const factory = this.factory(ActorType.Hero, hero!.uid, row);
    factory.battleHeroDefault(unit, weaponTypeOf(row.weaponId), row.sightArea, pursuitOf(row)).interactor();
    const { actor } = factory;
    const world = current.request?.type;
    // Wings, riding, mouse control and the following pet belong to the main city alone. The chosen
    // look further down also applies at Home, so the two conditions are not interchangeable.
    const isAtPeace = world === WorldType.RezirevaroMainCity;
    if (isAtPeace) factory.wing().riding().mouseCtrl();
    // Who is steered, and whose mind is on, is decided when the player takes a hero.
    actor.enableComp(BrainSlot, world === WorldType.bossLevel);
    actor.enableComp(MainHeroSlot, false);
    actor.mass = row.mass;
    actor.moveAttrMode = MoveAttrMode.FromUnit;
    const isBossWorld = world === WorldType.bossLevel || world === WorldType.worldBoss;
    // Only in the two boss worlds does the hero go without NO_DEAD.
    unit.state.set(StateType.NO_DEAD, !isBossWorld);
    if (world === WorldType.Rezirevaro) unit.state.set(StateType.WAITING_RESURGENCE, true);
    return { actor, at: port!, skin: peacefulSkin(world) ?? row.skin, isFitted: true, isFollowed: isAtPeace };
  }

  private otherHero(unit: Unit, { hero, port }: UnitCreateContext): Appearance {
    const row = vocationRow(hero!.cid);
    const factory = this.factory(ActorType.OtherHero, hero!.uid, row);
    // The weapon type comes from the hero's artifact here, while the player's own hero and robots
    // take it from their config row.
    factory.battleOtherHeroDefault(unit, weaponTypeOf(hero!.artifacts.cid), row.sightArea, pursuitOf(row));
    const { actor } = factory;
    actor.mass = row.mass;
    actor.moveAttrMode = MoveAttrMode.FromUnit;
    unit.state.set(StateType.NO_DEAD, true);
    return { actor, at: port!, skin: row.skin, facing: Facing.Left, isFitted: true };
  }

  private robotHero(unit: Unit, { hero, spawner, seedGroupID }: UnitCreateContext): Appearance {
    // The row is found by the unit's vocation, which holds a robot id here, while the actor gets
    // its id from the hero's uid.
    const row = assert(DB.RobotJson.get(unit.vocation), `robot ${unit.vocation} has no row`);
    const factory = this.factory(ActorType.RobotHero, hero!.uid, row);
    const group = this.groupPoint(spawner!, seedGroupID!);
    factory.battleRobotHero(unit, weaponTypeOf(row.weaponId), row.sightArea, pursuitOf(row), group, spawner);
    const { actor } = factory;
    actor.enableComp(BrainSlot, row.btOpen);
    actor.mass = row.mass;
    actor.moveAttrMode = MoveAttrMode.FromUnit;
    unit.state.set(StateType.NO_DEAD, true);
    return { actor, at: spawner!, skin: row.skin, isFitted: true };
  }

  // ---- all others

  private pet(unit: Unit, { petCFG, port }: UnitCreateContext): Appearance {
    const row = petCFG!;
    const { actor } = this.factory(ActorType.Pet, row.id, row).battlePetDefault(unit, row.sightArea, pursuitOf(row));
    actor.isShowDieEff = false;
    unit.state.set(StateType.CANT_BE_TARGET, true);
    return { actor, at: port!, skin: row.skin, isFitted: true };
  }

  /**
   * Serves both ship types; only the actor type differs between them. A port wins over a bare
   * position, so `pos` must be there when `port` is not.
   */
  private ship(unit: Unit, { type, shipCFG, port, pid, pos }: UnitCreateContext): Appearance {
    const row = shipCFG!;
    const kind = type === UnitCreateType.Ship ? ActorType.Ship : ActorType.OtherShip;
    const { actor } = this.factory(kind, row.id, row).shipDefault(unit, pursuitOf(row), row.sightArea);
    actor.pid = pid;
    return { actor, at: port ?? pos!, skin: row.skinId };
  }

  private npc(unit: Unit, { monsterCFG, NPCPoint }: UnitCreateContext): Appearance {
    const row = monsterCFG!;
    const { actor } = this.factory(ActorType.NPC, row.id, row).battleNPCDefault(unit, row.sightArea);
    actor.mass = row.mass || 1;
    unit.state.set(StateType.NO_DEAD, true);
    return { actor, at: NPCPoint!, skin: row.skin, facing: NPCPoint!.facing };
  }
}

const vocationRow = (cid: number): Row<"heroVocation"> =>
  assert(DB.HeroVocationJson.get(cid), `vocation ${cid} has no row`);

/** In the harbour and at home heroes wear what the player has chosen to be seen in. */
function peacefulSkin(world?: WorldType): number | undefined {
  if (world !== WorldType.RezirevaroMainCity && world !== WorldType.Home) return undefined;
  // Without a player, image 0 is looked up. If no row is found the result is undefined, and the
  // caller falls back to the vocation's skin.
  return DB.ImageJson.get(clientPlayer()?.image ?? 0)?.skinId;
}

/**
 * Any number other than Left counts as Right, so an odd value in the map data still gives a valid
 * facing.
 */
const facingOf = (facing: number) => (facing === Facing.Left ? Facing.Left : Facing.Right);

/**
 * Only x varies. From x 100 the draw spans -20 to 220; on a platform from 50 to 200, a draw of 210
 * becomes 200, so nobody stands beyond its edge. Without a platform the draw is used as it is.
 */
function scattered({ x, y, platform }: SpawnPoint, { bf }: Unit) {
  const aside = bf.chance.getRandomArbitrary(x - SCATTER, x + SCATTER);
  return { x: platform ? Math.min(Math.max(aside, platform.left), platform.right) : aside, y };
}
