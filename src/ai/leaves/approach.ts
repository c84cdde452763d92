/*
 * Leaves of a behaviour tree that place an actor relative to its target. Each call looks at the
 * present positions, orders at most one movement and answers at once, so an approach goes on only
 * while the tree keeps calling. Some leaves walk by any route, others stay on a platform, and two
 * of them hand over a callback that turns the actor when it arrives. What Success means differs
 * from leaf to leaf.
 */
import type { Unit } from "../../battle/unit/Unit.ts";
import { HabitType } from "../../world/actor/ActorType.ts";
import { Consts, Facing } from "../../world/Consts.ts";
import { GameTools } from "../../world/kinematics/GameTools.ts";
import type { MindHost } from "../MindHost.ts";
import { endFightPatrol } from "../queries/arrivals.ts";
import { isTargetInNAtkRange, isUnitTargetInNAtkRangeXRatio } from "../queries/casts.ts";
import * as distances from "../queries/distances.ts";
import { ifJumbStage, isInOrderedJump } from "../queries/jumpStages.ts";
import { getBlackboardKeys } from "../queries/keys.ts";
import * as moves from "../queries/moves.ts";
import { ownUnit, stopNavigation, targetOf } from "../queries/who.ts";
import type { Blackboard } from "../tree/Blackboard.ts";
import { BTStatus } from "../tree/BTStatus.ts";

// Towards the target, away from it, or just so far from it.

const { Success, Failure, Running } = BTStatus;

/**
 * A unit without data counts as airborne too. Leaves that ask this give no new move order for such
 * a target.
 */
const isAirborne = ({ data }: Unit) => !data || GameTools.isTargetNOMoveing(data);

// ---- by any way

export function castCloseToTarget(bb: Blackboard) {
  if (ifJumbStage(bb)) return Running;
  const own = ownUnit(bb);
  if (isTargetInNAtkRange(own, own.target)) return Success;
  moves.moveCloseToTarget(own, own.target);
  // Failure only says that the target is not within reach yet; the move has been ordered all the
  // same.
  return Failure;
}

export function castMoveToTarget(bb: Blackboard) {
  const own = ownUnit(bb);
  const { target } = own;
  // Comes before the target test, so a target lost during this stage still gives Running, and
  // Failure follows only afterwards.
  if (ifJumbStage(bb)) return Running;
  if (!target) return Failure;
  if (isAirborne(target)) return Running;
  // The only way to Success here. Nearness is not tested, so an actor beside its target stays
  // Running.
  if (isInOrderedJump(bb)) return Success;
  moves.moveCloseToTarget(own, target);
  return Running;
}

export function castMoveToTarget_flight(bb: Blackboard) {
  const own = ownUnit(bb);
  const { target } = own;
  if (ifJumbStage(bb)) return Running;
  if (!target) return Failure;
  if (!isAirborne(target)) moves.moveCloseToTarget(own, target);
  return Running;
}

/** Gives up targets that are this far above or below. */
const TOO_HIGH = 200;

export function castTargetInNAtkRang(bb: Blackboard) {
  const own = ownUnit(bb);
  const { target } = own;
  if (ifJumbStage(bb)) return Running;
  if (!target) return Failure;
  // The target is forgotten, not just passed over: at heights 100 and 350 the gap of 250 clears
  // it, while a gap of exactly 200 keeps it.
  if (Math.abs(bb.host.y - target.y) > TOO_HIGH) {
    own.setTarget(undefined);
    return Failure;
  }
  if (isTargetInNAtkRange(own, target)) return Success;
  moves.moveCloseToTarget(own, target);
  return Running;
}

export function castNearTarget(value: number, bb: Blackboard) {
  const { host } = bb;
  const own = ownUnit(bb);
  const { target } = own;
  if (ifJumbStage(bb)) return Running;
  if (!target) return Success;
  if (isAirborne(target)) return Running;
  const height = host.habit === HabitType.Flying ? 50 + Consts.BirdsFlightHeight : 5;
  // Both gaps must be small enough. A walker 6 above its target keeps moving even at distance 0,
  // since its limit is 5.
  if (Math.abs(host.y - target.y) > height || distances.getTotargetDistance(own, target) > value) {
    moves.moveCloseToTarget(own, target);
    return Running;
  }
  stopNavigation(host);
  return Success;
}

// ---- along the own platform

export function castMoveToTarget_PosX(bb: Blackboard) {
  const { platform } = bb.host;
  const target = targetOf(bb);
  if (!target || !platform) return Failure;
  if (!isAirborne(target)) moves.moveCloseToPosition(bb.host, platform, target.x, bb.action(endFightPatrol));
  return Running;
}

/** Turns to the target, unless a cast holds the actor. Answers whether it was free to. */
function turnToTarget({ host }: Blackboard, { target, skill }: Unit): boolean {
  if (skill.isCastingSkill()) return false;
  if (target) host.faceToPosition(target.x);
  return true;
}

const turnOnArrival = (bb: Blackboard) => () => void turnToTarget(bb, ownUnit(bb));
const fightOnArrival = (bb: Blackboard) => () => {
  // If a cast is running on arrival, the flag is left as it was.
  if (turnToTarget(bb, ownUnit(bb))) bb.set("isFightPatrol", false);
};

/** To the middle of the band between the two distances, on the side where it stands. */
export function castMoveToTarget_PosX_minX_max_X(minX: number, maxX: number, bb: Blackboard) {
  const { host } = bb;
  const target = targetOf(bb);
  if (!target || !host.platform) return Failure;
  if (isAirborne(target)) return Running;
  // With 100 and 200 around a target at 500, an actor at 450 heads for 350. One standing exactly
  // at 500 counts as right of it and heads for 650.
  const x = target.x + ((minX + maxX) / 2) * (host.x >= target.x ? 1 : -1);
  const ground = target.data?.platform;
  const width = distances.getActorBodywidth(host);
  // A full body width must remain at both ends. On ground from 0 to 600 with width 40, 350 passes
  // and 650 fails; the other side of the target is not tried.
  if (ground && (x < ground.left + width || x > ground.right - width)) return Failure;
  if (distances.isOutsideFixArea(host.level, x)) return Failure;
  moves.moveCloseToPosition(host, host.platform, x, bb.action(fightOnArrival));
  return Running;
}

/** The same, but first to the target's own platform while it is much higher or lower. */
export function castMoveToTarget_PosX_minX_max_X_Y(minX: number, maxX: number, maxY: number, bb: Blackboard) {
  const { host } = bb;
  const target = targetOf(bb);
  const ground = target?.data?.platform;
  // With maxY 50, a height gap of 49 goes straight to the band and 50 goes to the target's
  // platform first. At 0 or below even equal heights count as elsewhere.
  const isElsewhere = target && !isAirborne(target) && Math.abs(host.y - target.y) >= Math.max(0, maxY);
  if (!isElsewhere || !ground) return castMoveToTarget_PosX_minX_max_X(minX, maxX, bb);
  moves.moveCloseToPosition(host, ground, target.x, bb.action(turnOnArrival));
  return Running;
}

export function castNearTarget_Platform(value: string, bb: Blackboard) {
  const { host } = bb;
  const { level, platform } = host;
  const own = ownUnit(bb);
  const { target } = own;
  if (ifJumbStage(bb)) return Running;
  const distance = getBlackboardKeys(value, bb) || 0;
  if (target && platform && distances.getTotargetDistance(own, target) > distance) {
    const dir = own.x < target.x ? Facing.Right : Facing.Left;
    const ahead = host.x + (distances.getActorBodywidth(host) / 2) * dir;
    // If either test bars the way, the actor stops and the leaf still succeeds, so Success doesn't
    // promise that the target is near.
    if (distances.jumpPlatformDistance(dir, host.x, platform, distance) && !distances.isBlock(level, ahead, host.y)) {
      moves.step(host, dir);
      return Running;
    }
  }
  stopNavigation(host);
  return Success;
}

/** Keeps the gap between the two distances, step by step and without leaving the platform. */
export function castFarAwayTarget_Platform(val_minX: string, val_maxX: string, bb: Blackboard) {
  const { host } = bb;
  const { platform } = host;
  const own = ownUnit(bb);
  const { target } = own;
  if (ifJumbStage(bb) || !target || !platform) return Success;
  const far = getBlackboardKeys(val_maxX, bb);
  // Keeps the band from turning inside out: 300 and 200 both become 200. Otherwise no gap could
  // satisfy both limits, and the actor would swing to and fro.
  const near = Math.min(getBlackboardKeys(val_minX, bb), far);
  const isOutOfReach = target.x < platform.left - far || target.x > platform.right + far;
  // In these cases the platform can't offer the wanted gap, so the actor stays instead of pacing
  // at an edge.
  if (platform.right - platform.left < near || isOutOfReach) {
    stopNavigation(host);
    return Success;
  }
  const dir = wayToBand(host, own, target, near, far);
  if (dir !== 0 && moves.getActorInputMove(host, dir)) return Success;
  stopNavigation(host);
  // Running only while a cast keeps it from turning.
  return turnToTarget(bb, own) ? Success : Running;
}

/** The side to step to, 0 to stay. Whoever is cornered goes past the target. */
function wayToBand(host: MindHost, own: Unit, target: Unit, near: number, far: number): number {
  const half = distances.getActorBodywidth(host) / 2;
  // The usable ground is where the platform and the fight's area overlap. The caller has already
  // made sure of the platform.
  const left = Math.max(host.platform!.left, distances.fixLeft(host.level));
  const right = Math.min(host.platform!.right, distances.fixRight(host.level));
  const gap = distances.getTotargetDistance(own, target);
  const isRightOfIt = own.x > target.x;
  const hasRoom = (dir: number) => (dir > 0 ? host.x + half < right : host.x - half > left);
  if (gap > far) {
    const towards = isRightOfIt ? Facing.Left : Facing.Right;
    return hasRoom(towards) ? towards : 0;
  }
  if (gap >= near) return 0;
  const away = isRightOfIt ? Facing.Right : Facing.Left;
  const roomOf = (dir: number) => (dir > 0 ? right - target.x : target.x - left);
  if (roomOf(away) > near + half && hasRoom(away)) return away;
  // On ground from 0 to 1000 with near 200, half 20 and the target at 900, an actor on its right
  // has 100 of the 220 needed, but 900 lie on the left, so it goes left past the target. If
  // neither side has enough, it stays.
  return roomOf(away) < near + half && roomOf(-away) > near + half ? -away : 0;
}

// ---- away

/** Steps back from a target that has come nearer than the distance of the last test. */
export function castFarAwayToTarget(bb: Blackboard) {
  const { host } = bb;
  const own = ownUnit(bb);
  if (ifJumbStage(bb)) return Running;
  // An attack distance of 100 makes anything under 90 too near. The step also needs the target
  // within two thirds of the reach and no cast running.
  const isTooNear = own.target && distances.getTotargetDistance(own, own.target) < bb.get("ActorAttackDistance") - 10;
  if (isTooNear && !GameTools.isActorCasting(host) && isUnitTargetInNAtkRangeXRatio(own, 2 / 3)) {
    moves.moveAwayUnitTarget(host);
  }
  return Success;
}

/** In spite of its name a step towards the target. */
export function castFleeTarget(bb: Blackboard) {
  const own = ownUnit(bb);
  if (ifJumbStage(bb)) return Running;
  if (!own.target) return Failure;
  // At equal x it steps right.
  moves.step(bb.host, own.x > own.target.x ? Facing.Left : Facing.Right);
  return Success;
}
