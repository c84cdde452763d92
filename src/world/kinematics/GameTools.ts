import { BattleCamp, BattleNeutral } from "../../battle/battleTypes.ts";
import { StateType } from "../../battle/unit/StateType.ts";
import type { Unit } from "../../battle/unit/Unit.ts";
import { assert } from "../../common/assert.ts";
import type { Skeleton } from "../../engine/skeleton/Skeleton.ts";
import type { Hero } from "../../model/hero/Hero.ts";
import { clientPlayer } from "../../model/player/rootPlayer.ts";
import { ActionType } from "../actor/ActionType.ts";
import { ActorEvents } from "../actor/ActorEvents.ts";
import type { MovingActor } from "../actor/MovingActor.ts";
import { AnimationSlot, BattleUnitSlot, KinematicSlot } from "../actor/slots.ts";
import type { Body } from "../collision/Body.ts";
import { CollisionTags } from "../collision/CollisionTags.ts";
import { createColliderBox } from "../collision/createColliderBox.ts";
import "../collision/global.ts";
import type { Ground } from "../level/Ground.ts";
import { ColliderCache } from "./ColliderCache.ts";

const { SelfCampActor, OtherCampActor, ProjectileSelfCamp, ProjectileOtherCamp, CampMask } = CollisionTags;

/** A world as collision queries see it. */
export interface CollisionWorld {
  readonly level: Ground;
  readonly actors: readonly MovingActor[];
  readonly projectiles: readonly { readonly body: Body }[];
  getMainHeroActor(): MovingActor | undefined;
}

const found: MovingActor[] = [];

const has = (tags: number, wanted: number) => (tags & wanted) === wanted;

/** The unit of an actor that takes part in the battle. */
const battleUnitOf = (actor: MovingActor): Unit | undefined =>
  actor.isCompEnable(BattleUnitSlot) ? actor.getComp(BattleUnitSlot)?.unit : undefined;

const campOfOwner = (collider: Body): number => (collider.data as MovingActor).getComp(BattleUnitSlot)!.unit!.camp;

function firstGroundHit({ level }: CollisionWorld, collider: Body, flags: number): Body | undefined {
  if (flags & CollisionTags.Platform) {
    for (const map of level.mapInstances) {
      const platform = map.firstPlatformHit(collider);
      if (platform) return platform.body;
    }
  }
  if (flags & CollisionTags.Wall) {
    for (const map of level.mapInstances) {
      const wall = map.firstWallHit(collider);
      if (wall) return wall;
    }
  }
  return undefined;
}

function firstProjectileHit(world: CollisionWorld, collider: Body, flags: number): Body | undefined {
  for (const tag of [ProjectileSelfCamp, ProjectileOtherCamp]) {
    if (!has(flags, tag)) continue;
    for (const { body } of world.projectiles) if (has(body.tag, tag) && collider.collides(body)) return body;
  }
  return undefined;
}

/**
 * What a collider touches. Queries say what they look for in `CollisionTags`; several bits of one group have to be set
 * together. A collider's owner is its `data`: with one, the camp bits mean his own side and the others, without one the
 * player's side and the others.
 */
export const GameTools = {
  createColliderBox,
  getCollider: ColliderCache.alloc,

  // ---- in the world

  /** The first hit: platforms, walls, actors of the other camp, of the own, projectiles of the own camp, of the other. */
  queryFirstCollider(world: CollisionWorld, collider: Body, flags: number): Body | undefined {
    const ground = firstGroundHit(world, collider, flags);
    if (ground) return ground;
    for (const tag of [OtherCampActor, SelfCampActor]) {
      const actor = has(flags, tag) && GameTools.queryFirstCollideAliveActor(world.actors, collider, tag);
      if (actor) return actor.body;
    }
    return firstProjectileHit(world, collider, flags);
  },

  /** Like `queryFirstCollider`, but with all actors that are hit, and `camp` in place of the owner's. */
  queryColliders(world: CollisionWorld, collider: Body, flags: number, camp: number): Body[] | undefined {
    const ground = firstGroundHit(world, collider, flags);
    if (ground) return [ground];
    for (const tag of [OtherCampActor, SelfCampActor]) {
      if (has(flags, tag)) return GameTools.queryActorsColliderByCampTag(world.actors, collider, tag, camp);
    }
    const projectile = firstProjectileHit(world, collider, flags);
    return projectile && [projectile];
  },

  queryFirstActorColliderByCamp({ actors }: CollisionWorld, collider: Body, camp: number): Body | undefined {
    return actors.find((actor) => isAliveOfCamp(actor, camp) && collider.collides(actor.body))?.body;
  },

  queryActorsColliderByCamp({ actors }: CollisionWorld, collider: Body, camp: number): Body[] {
    return actors
      .filter((actor) => isAliveOfCamp(actor, camp) && collider.collides(actor.body))
      .map(({ body }) => body);
  },

  /** Leaves out who can't be seen or targeted. Nothing when nobody is hit. */
  queryActorsColliderByCampTag(
    actors: readonly MovingActor[],
    collider: Body,
    campTags: number,
    camp: number,
  ): Body[] | undefined {
    const bodies: Body[] = [];
    for (const actor of actors) {
      const unit = battleUnitOf(actor);
      if (!unit || actor.dead || !actor.visible || unit.state.get(StateType.CANT_BE_TARGET)) continue;
      if (campTags === SelfCampActor && unit.camp !== camp) continue;
      if (campTags === OtherCampActor && unit.camp === camp) continue;
      if (collider.collides(actor.body)) bodies.push(actor.body);
    }
    return bodies.length > 0 ? bodies : undefined;
  },

  queryMainHero(world: CollisionWorld, collider: Body): Body | undefined {
    const hero = world.getMainHeroActor();
    return hero && !hero.dead && collider.collides(hero.body) ? hero.body : undefined;
  },

  queryNeutralActorCollider({ actors }: CollisionWorld, collider: Body): Body | undefined {
    const isNeutral = (actor: MovingActor) => battleUnitOf(actor)?.neutral === BattleNeutral.Neutral;
    return actors.find((actor) => !actor.dead && isNeutral(actor) && collider.collides(actor.body))?.body;
  },

  // ---- among actors

  /** Whether an actor takes part in the battle on a side that the tag's camp bits name, seen from `colliderCamp`. */
  checkActorTag(actor: MovingActor, colliderCamp: number, andTag: number): boolean {
    const unit = has(actor.body.tag, CollisionTags.Actor) ? battleUnitOf(actor) : undefined;
    if (!unit) return false;
    const camps = andTag & CampMask;
    if (camps === CampMask || camps === 0) return true;
    if (has(andTag, OtherCampActor)) return unit.camp !== colliderCamp;
    return has(andTag, SelfCampActor) && unit.camp === colliderCamp;
  },

  queryFirstCollideAliveActor(actors: readonly MovingActor[], collider: Body, andTag: number): MovingActor | undefined {
    if (!collider.data) {
      console.error("error collider data, collider.data is null......");
      return undefined;
    }
    const camp = campOfOwner(collider);
    for (const actor of actors) {
      if (!actor.dead && GameTools.checkActorTag(actor, camp, andTag) && collider.collides(actor.body)) return actor;
    }
    return undefined;
  },

  /** Writes the actors that are hit into `result` from its beginning, the dead too, and returns their number. */
  queryCollideActors(result: MovingActor[], actors: readonly MovingActor[], collider: Body, andTag: number): number {
    const camp = collider.data ? campOfOwner(collider) : 0;
    let count = 0;
    for (const actor of actors) {
      const matches = collider.data ? GameTools.checkActorTag(actor, camp, andTag) : has(actor.body.tag, andTag);
      if (matches && collider.collides(actor.body)) result[count++] = actor;
    }
    return count;
  },

  /** Appends the battle units of the actors that are hit, and returns the new length. */
  queryCollideUnits(result: Unit[], actors: readonly MovingActor[], collider: Body, andTag: number): number {
    const count = GameTools.queryCollideActors(found, actors, collider, andTag);
    for (let i = 0; i < count; i++) {
      const unit = found[i].getComp(BattleUnitSlot)?.unit;
      if (unit) result.push(unit);
    }
    return result.length;
  },

  /** Drops the dead from all of `result`, whose order may change. */
  queryCollideAliveUnits(result: Unit[], actors: readonly MovingActor[], collider: Body, andTag: number): number {
    GameTools.queryCollideUnits(result, actors, collider, andTag);
    for (let i = result.length - 1; i >= 0; i--) {
      if (!result[i].isDead()) continue;
      result[i] = result.at(-1)!;
      result.length--;
    }
    return result.length;
  },

  // ---- what an actor is doing

  /** Whether the actor can't start moving by itself now. */
  isSelfNOMoveing(actor: MovingActor): boolean {
    const animation = actor.getComp(AnimationSlot);
    return GameTools.isTargetNOMoveing(actor) || !animation || HOLDING_ACTIONS.has(animation.action);
  },

  /** Whether somebody who follows the actor had better wait. */
  isTargetNOMoveing(actor: MovingActor): boolean {
    const kinematic = actor.getComp(KinematicSlot);
    return !kinematic || kinematic.jumping || kinematic.falling || kinematic.dashing;
  },

  isActorCasting(actor: MovingActor): boolean {
    return actor.hasEvent(ActorEvents.Cast) || actor.getComp(AnimationSlot)?.action === ActionType.cast;
  },

  /** Effects of the player's side lie above the others. */
  getActorSFXZOrder(actor: MovingActor): number {
    return actor.getComp(BattleUnitSlot)?.unit?.camp === BattleCamp.Hero ? 1 : 0;
  },

  /** The player's main hero. */
  getMainHero(): Hero {
    return assert(clientPlayer(), "no player has logged in").hero.main;
  },

  hasAnimEvent({ template }: Skeleton, animName: string, eventName: string): boolean {
    const animation = template.animations.find(({ name }) => name === animName);
    return animation?.labels.some(({ name }) => name === eventName) ?? false;
  },
};

const HOLDING_ACTIONS: ReadonlySet<number> = new Set([
  ActionType.cast,
  ActionType.stun,
  ActionType.landing,
  ActionType.landing_fast,
  ActionType.frozen,
]);

const isAliveOfCamp = (actor: MovingActor, camp: number) => !actor.dead && battleUnitOf(actor)?.camp === camp;
