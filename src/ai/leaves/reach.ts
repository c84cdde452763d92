/*
 * Tests the distance to the target in the ways that different attackers need. Most leaves first
 * record their reach under ActorAttackDistance, then measure, and on success hand over to
 * stopAndFace, which ends navigation and turns the actor. Failure means out of reach or nobody to
 * reach; Running means that the measure makes no sense yet, for instance while the target is in
 * the air. The leaves differ in whether height, platform or body width counts, and in whether they
 * wait or fail for a target in the air.
 */
import type { Unit } from "../../battle/unit/Unit.ts";
import { ActionType } from "../../world/actor/ActionType.ts";
import { Consts } from "../../world/Consts.ts";
import { GameTools } from "../../world/kinematics/GameTools.ts";
import { getActorBodywidth, getTotargetDistance } from "../queries/distances.ts";
import { getBlackboardKeys } from "../queries/keys.ts";
import { actionOf, drawBetween, ownUnit, stopNavigation } from "../queries/who.ts";
import type { Blackboard } from "../tree/Blackboard.ts";
import { BTStatus, successIf } from "../tree/BTStatus.ts";

// Whether the target is within reach. Whoever finds it so stops and turns to it.

const { Success, Failure, Running } = BTStatus;

/** Pixels from which leaves step back, as the last test had them. */
const ATTACK_DISTANCE = "ActorAttackDistance";

/**
 * A unit without an actor counts as airborne, so callers wait or fail instead of using its missing
 * data.
 */
const isAirborne = ({ data }: Unit) => !data || GameTools.isTargetNOMoveing(data);
/**
 * Up and down count alike.
 */
const heightBetween = ({ host }: Blackboard, { y }: Unit) => Math.abs(host.y - y);
/**
 * Added to a reach, so that it is measured to the edge of the target's body rather than to its
 * middle.
 */
const halfWidth = ({ data }: Unit) => (data ? getActorBodywidth(data) / 2 : 0);

/** @param turnFrom who is closer needn't turn */
function stopAndFace(bb: Blackboard, own: Unit, target: Unit, turnFrom: number): BTStatus {
  const { host } = bb;
  // Stops even while held; only the turn is left out then.
  stopNavigation(host);
  const action = actionOf(host);
  const isHeld = own.skill.isCastingSkill() || action === ActionType.cast || action === ActionType.stun;
  // An actor almost on top of its target would otherwise flip from side to side with each small
  // movement.
  if (!isHeld && getTotargetDistance(own, target) > turnFrom) host.faceToPosition(target.x);
  return Success;
}

/** Up or down from which a target is out of reach. */
const OTHER_FLOOR = 180;

export function castDetectionDistance(a: number, bb: Blackboard) {
  // Recorded before any test, so the value is there even if the leaf fails.
  bb.set(ATTACK_DISTANCE, a);
  const own = ownUnit(bb);
  const { target } = own;
  if (!target) return Failure;
  if (isAirborne(target)) return Running;
  const limit = a + halfWidth(target);
  const gap = getTotargetDistance(own, target);
  // With a reach of 100 and a target 40 wide the limit is 120. A gap of 110 fails if the target is
  // 200 higher or lower; a gap of exactly 120 passes at any height.
  if (gap > limit || (gap < limit && heightBetween(bb, target) > OTHER_FLOOR)) return Failure;
  return stopAndFace(bb, own, target, 1);
}

function isOnFloorWithin(bb: Blackboard, own: Unit, target: Unit, distance: number): boolean {
  const limit = distance + halfWidth(target);
  const gap = getTotargetDistance(own, target);
  // The platform matters only below the limit; a gap of exactly the limit passes on any platform.
  return gap === limit || (gap < limit && target.data?.platform === bb.host.platform);
}

/**
 * Doesn't wait for a target in the air: it is judged by gap and platform like any other.
 */
export function castFarAwayDistance(a: number, bb: Blackboard) {
  bb.set(ATTACK_DISTANCE, a);
  const own = ownUnit(bb);
  const { target } = own;
  if (!target || !bb.host.platform || !isOnFloorWithin(bb, own, target, a)) return Failure;
  return stopAndFace(bb, own, target, 1);
}

export function castFarAwayDistance_str(valueStr: string, value: number, bb: Blackboard) {
  const held = bb.get(valueStr);
  // A missing key isn't greater than 0 and gives way to the value from the tree.
  return castFarAwayDistance(held > 0 ? Number(held) : value, bb);
}

export function castDetectionDistance_platform(a: number, bb: Blackboard) {
  bb.set(ATTACK_DISTANCE, a);
  const own = ownUnit(bb);
  const { target } = own;
  if (!target || !bb.host.platform) return Failure;
  // Waits for the target to land, because a target without a platform can't be compared with the
  // actor's own.
  if (isAirborne(target) || !target.data?.platform) return Running;
  return isOnFloorWithin(bb, own, target, a) ? stopAndFace(bb, own, target, 1) : Failure;
}

/** In place of a 0. */
const USUAL_REACH = 60;

export function castDetectionDistance_custom(value_x: string, value_y: string, bb: Blackboard) {
  const width = getBlackboardKeys(value_x, bb) || USUAL_REACH;
  const height = getBlackboardKeys(value_y, bb) || USUAL_REACH;
  bb.set(ATTACK_DISTANCE, width);
  const own = ownUnit(bb);
  const { target } = own;
  // Both limits are inclusive and the target's width isn't added. A target in the air is tested
  // too, with its height as it is at that moment.
  if (!target || getTotargetDistance(own, target) > width || heightBetween(bb, target) > height) return Failure;
  return stopAndFace(bb, own, target, 5);
}

/** For whoever lobs things: not too near either. */
export function castDetectionDistance_parabola_custom(
  value_minX: number,
  value_maxX: number,
  value_downY: number,
  bb: Blackboard,
) {
  bb.set(ATTACK_DISTANCE, value_maxX);
  const own = ownUnit(bb);
  const { target } = own;
  if (!target) return Failure;
  if (isAirborne(target)) return Running;
  const gap = getTotargetDistance(own, target);
  // Both ends are excluded: with 100 and 300, gaps of 100 and 300 fail and 101 passes.
  if (gap >= value_maxX || gap <= value_minX || heightBetween(bb, target) > value_downY) return Failure;
  return stopAndFace(bb, own, target, 5);
}

/** Draws its reach once, until somebody clears it. */
export function castDetectionDistance_attackDistance(maxValue: number, minValue: number, bb: Blackboard) {
  const [most, least] = [maxValue || 200, minValue || 150];
  // A 0 counts as not drawn, which is how castClearActorAttackDistance asks for a new draw. Any
  // other value under this key is used as it is, even if another leaf put it there. The added 1
  // makes up for rounding down, so that the largest whole number can come up as well.
  if (!bb.get(ATTACK_DISTANCE)) bb.set(ATTACK_DISTANCE, Math.floor(drawBetween(bb, least, most + 1)));
  const own = ownUnit(bb);
  const { target } = own;
  const { platform } = bb.host;
  if (!target || isAirborne(target) || !platform || target.data?.platform !== platform) return Failure;
  return getTotargetDistance(own, target) > bb.get(ATTACK_DISTANCE) ? Failure : stopAndFace(bb, own, target, 5);
}

/** For flyers, who strike downwards. */
export function castDetectionDistanc_flight(value_x: number, value_y: number, bb: Blackboard) {
  const own = ownUnit(bb);
  const { target } = own;
  if (!target) return Failure;
  const gap = getTotargetDistance(own, target);
  // Waits only for a target that is near. Farther than this, a target in the air goes through the
  // ordinary tests.
  if (gap < 300 && isAirborne(target)) return Running;
  // A larger y is lower, so an actor below its target fails.
  if (bb.host.y > target.y || heightBetween(bb, target) > value_y || gap > value_x) return Failure;
  return stopAndFace(bb, own, target, 5);
}

/**
 * The gap stands on the left here, the tree's value on the right.
 */
const comparisons: Readonly<Record<string, (a: number, b: number) => boolean>> = {
  ">=": (a, b) => a >= b,
  ">": (a, b) => a > b,
  "<=": (a, b) => a <= b,
  "<": (a, b) => a < b,
  "==": (a, b) => a === b,
};

export function castDetectionDistance_factor(value: number, str: string, bb: Blackboard) {
  const own = ownUnit(bb);
  const { target } = own;
  if (!target) return Failure;
  // On another platform the gap says little, so the leaf waits instead of failing.
  if (target.data?.platform !== bb.host.platform || isAirborne(target)) return Running;
  // An unknown symbol finds no comparison and gives Failure, not an error.
  return comparisons[str]?.(getTotargetDistance(own, target), value) ? stopAndFace(bb, own, target, 5) : Failure;
}

/** Neither stops nor turns. */
export function castDetectionDistance_range(value1: number, value2: number, bb: Blackboard) {
  const own = ownUnit(bb);
  const { target } = own;
  if (!target) return Failure;
  if (target.data?.platform !== bb.host.platform || GameTools.isSelfNOMoveing(bb.host)) return Running;
  const gap = getTotargetDistance(own, target);
  // The larger bound comes first in the arguments, and both ends are included.
  return successIf(gap >= value2 && gap <= value1);
}

/** Counts tiles. Neither stops nor turns. */
export function castDetectionDistance_rangeTile(max: number, min: number, bb: Blackboard) {
  const { host } = bb;
  const { target } = ownUnit(bb);
  if (!host.platform || !target?.data?.platform) return Failure;
  if (target.data.platform !== host.platform || GameTools.isSelfNOMoveing(host)) return Running;
  // Counts whole tiles and ignores height: with tiles 40 wide, 119 pixels apart is 2 tiles.
  const tiles = Math.floor(Math.abs(host.x - target.x) / Consts.TileWidth);
  return successIf(tiles >= min && tiles <= max);
}

export function castClearActorAttackDistance(bb: Blackboard) {
  // Makes castDetectionDistance_attackDistance draw a new reach on its next call.
  bb.set(ATTACK_DISTANCE, 0);
  return Success;
}

export function castPlatformBoundarDistance(value: number, bb: Blackboard) {
  const { platform, x } = bb.host;
  if (!platform) return Success;
  // On a platform from 0 to 500, a value of 30 and a body 40 wide ask for more than 70 pixels on
  // either side, so x has to lie between 70 and 430. Without a platform there is no edge to mind,
  // and the leaf succeeds.
  const room = value + getActorBodywidth(bb.host);
  return successIf(Math.abs(x - platform.left) > room && Math.abs(x - platform.right) > room);
}

/**
 * Fails without a target, and also at a gap of exactly the value.
 */
export function castJudgeknockFly(value: number, bb: Blackboard) {
  const own = ownUnit(bb);
  return successIf(!!own.target && getTotargetDistance(own, own.target) < value);
}
