/*
 * Sends ships to ordered places, targets and ruins, and lets them stroll in between. The leaves
 * work together through the blackboard: an order leaves behind the centre for later strolls, a
 * stroll remembers its next place, and the search for a ruin stores the one that the flight then
 * heads for. The flights answer Success when they are ordered, not when they end; callbacks handed
 * to the movement tidy up the blackboard on arrival. The search for a ruin has to succeed before
 * the flight to it can start.
 */
import { StateType } from "../../battle/unit/StateType.ts";
import { AIString } from "../../common/names/BigWorld.ts";
import { DB } from "../../config/DB.ts";
import { ActorType } from "../../world/actor/ActorType.ts";
import type { MindHost, Ruin } from "../MindHost.ts";
import { takeMostHated } from "../queries/choices.ts";
import { isBlock, judgeTwoPosDistance } from "../queries/distances.ts";
import { onGetHeroTarget_Distance } from "../queries/hatred.ts";
import { moveCloseToAirPosition } from "../queries/moves.ts";
import { drawBetween, ownUnit, targetOf } from "../queries/who.ts";
import type { Blackboard } from "../tree/Blackboard.ts";
import { BTStatus, successIf } from "../tree/BTStatus.ts";

// Ships of the chapter maps and the secret world.

const { Success, Failure, Running } = BTStatus;

type Place = readonly [x: number, y: number];

/**
 * Key of the place the ship is strolling to; it is missing when a new one has to be drawn.
 */
const shipRanderPos = "shipRanderPos";
/**
 * Key of the centre for strolls without a target or a ruin. It outlives the order that set it.
 */
const shipRanderCorePos = "shipRanderCorePos";
/**
 * Key of the ruin that caseShipFind chose, read again by the flight and on arrival.
 */
const shipRemainsInfos = "shipRemainsInfos";

const rowOf = ({ typeID }: MindHost) => DB.ShipJson.get(typeID);
const ruinsOf = ({ host }: Blackboard) => host.world?.mode?.remainsMgr;
const isWithin = ({ x, y }: MindHost, toX: number, toY: number, radius: number) =>
  judgeTwoPosDistance(x, y, toX, toY, radius);

// ---- where the player sends it

/** The place to go to, and how near counts as being there. Other players' ships go where theirs have been seen. */
const orderOf = (bb: Blackboard): readonly number[] | undefined =>
  (bb.get(AIString.ShipActorAI) ?? bb.get(AIString.OtherShipMove))?.map(Number);

/** From then on the ship strolls around that place. */
export function condShipMovesTarget(bb: Blackboard) {
  const order = orderOf(bb);
  if (order) bb.set(shipRanderCorePos, [order[0], order[1]]);
  return successIf(!!order);
}

export function condShipGoToMoveTarget(bb: Blackboard) {
  const order = orderOf(bb);
  if (!order) return Failure;
  // The order may bring its own radius as a third number: [100, 200, 30] counts as reached within
  // 30, while [100, 200] uses the patrol radius of the ship's row, or 0 without a row.
  const [x, y, radius = rowOf(bb.host)?.patrolRadius ?? 0] = order;
  return successIf(isWithin(bb.host, x, y, radius));
}

/**
 * Removes only the ship's own order. One kept under OtherShipMove stays and is still found by
 * orderOf.
 */
const endOrder = (bb: Blackboard) => () => void bb.delete(AIString.ShipActorAI);

export function castShipGoToMoveTarget(bb: Blackboard) {
  const { host } = bb;
  const order = orderOf(bb);
  if (!order || order.length < 2) return Failure;
  const [x, y] = order;
  // A blocked goal starts no flight, and the order stays in place while the leaf answers Running.
  if (isBlock(host.level, x, y)) return Running;
  moveCloseToAirPosition(host, x, y, bb.action(endOrder));
  return Success;
}

// ---- targets

export function setShipTarget(bb: Blackboard) {
  const own = ownUnit(bb);
  if (own.target) {
    // Asks for the state of the ship itself, not of the target: a ship that can't be targeted
    // gives up its own target too.
    if (!own.target.data?.dead && !own.state.get(StateType.CANT_BE_TARGET)) return Success;
    own.setTarget(undefined);
  }
  // Reached in the same call after a target was dropped, so a replacement needs no second pass.
  return own.hatred.count > 0 ? takeMostHated(own) : Failure;
}

export function setShipTarget_distance(isMin: boolean, bb: Blackboard) {
  const target = onGetHeroTarget_Distance(bb.host, isMin);
  // When none is found, the former target stays although the answer is Failure.
  if (target) ownUnit(bb).setTarget(target);
  return successIf(!!target);
}

// ---- strolling

const NEAR = 65;
/**
 * Bounds the search, since the whole square around a point may be blocked or off the map.
 */
const MOST_DRAWS = 50;

/** A random place in the air around the point, on the first map. */
function getShipMovePos_rander(bb: Blackboard, x: number, y: number, radius: number): Place {
  const { level } = bb.host;
  const rect = level.mapInstances[0]?.rect;
  for (let i = 0; i < MOST_DRAWS; i++) {
    // Both axes are drawn separately, so the places fill a square: a radius of 200 around 1000
    // gives 800 to 1200 on each axis, and a corner is farther away than 200.
    const place: Place = [drawBetween(bb, x - radius, x + radius), drawBetween(bb, y - radius, y + radius)];
    if ((!rect || rect.contains(...place)) && !isBlock(level, ...place)) return place;
  }
  // After 50 vain draws the centre itself is used, pulled into the map: with edges at 0 and 2000,
  // an x of 2100 becomes 1999.
  return [Math.min(Math.max(x, rect.left), rect.right - 1), Math.min(Math.max(y, rect.top), rect.bottom - 1)];
}

const endStroll = (bb: Blackboard) => () => void bb.delete(shipRanderPos);

/** Flies from place to place around its target, its ruin or the last order. */
export function setShipRandom(bb: Blackboard) {
  const { host } = bb;
  const place: Place | undefined = bb.get(shipRanderPos);
  // One call either flies to the remembered place or draws a new one; the flight to a new place
  // starts with the next call. Within 65 the place counts as reached, even if the callback hasn't
  // removed it yet.
  if (place && !isWithin(host, ...place, NEAR)) {
    moveCloseToAirPosition(host, ...place, bb.action(endStroll));
    return Success;
  }
  const radius = rowOf(host)?.patrolRadius ?? 0;
  const target = targetOf(bb);
  const ruin = ruinsOf(bb)?.selectRemains;
  if (target) bb.set(shipRanderPos, getShipMovePos_rander(bb, target.x, target.y, radius));
  else if (ruin) {
    // Around a ruin the ruin's own radius counts, not the ship's.
    const wander = DB.HistoricalRemainsJson.get(ruin.remainsInfo.cid)?.wanderRadius ?? 0;
    bb.set(shipRanderPos, getShipMovePos_rander(bb, ruin.remainsPoint.x, ruin.remainsPoint.y, wander));
  } else {
    // A ship that never had an order takes its present position as the centre and keeps it, so it
    // doesn't drift away from stroll to stroll.
    if (!bb.has(shipRanderCorePos)) bb.set(shipRanderCorePos, [host.x, host.y]);
    const [x, y]: Place = bb.get(shipRanderCorePos);
    bb.set(shipRanderPos, getShipMovePos_rander(bb, x, y, radius));
  }
  return Success;
}

// ---- ruins

/** Looks at the first ruin with a free stop only. */
export function caseShipFind(bb: Blackboard) {
  const ruins = ruinsOf(bb);
  const ruin = ruins?.remainsDatas.find((one) => !ruins.remainsIsFull(one)[0]);
  if (!ruin) return Failure;
  const { x, y } = ruin.remainsPoint;
  if (!isWithin(bb.host, x, y, rowOf(bb.host)?.probeRadius ?? 0)) return Failure;
  bb.set(shipRemainsInfos, ruin);
  return Success;
}

/** Takes the free stop, if there still is one. */
const occupy = (bb: Blackboard) => () => {
  const ruins = ruinsOf(bb);
  const ruin: Ruin | undefined = bb.get(shipRemainsInfos);
  // Asked again because the stop may have been taken during the flight. A missing ruin or manager
  // counts as full, which is why the values are certain to exist in the last branch.
  const [isFull, free] = (ruin && ruins?.remainsIsFull(ruin)) ?? [true];
  // A ship that already holds a stop doesn't take a second one.
  if (isFull || ruins?.remainsId) bb.delete(shipRemainsInfos);
  else ruins!.occupyRemains(ruin!, free!);
};

export function castShipGoToRemainsMgr(bb: Blackboard) {
  const ruin: Ruin | undefined = bb.get(shipRemainsInfos);
  if (!ruin || !ruinsOf(bb)) return Failure;
  moveCloseToAirPosition(bb.host, ruin.remainsPoint.x, ruin.remainsPoint.y, bb.action(occupy));
  return Success;
}

export const caseShipRemaining = (bb: Blackboard) => successIf(!!ruinsOf(bb)?.remainsId);

/**
 * An OtherShip is a proper user of this leaf and just gets Failure; any other type gets Failure
 * and a message on the console.
 */
export function jubgeIsSelfShip({ host: { type } }: Blackboard) {
  if (type !== ActorType.Ship && type !== ActorType.OtherShip) console.error("飞船节点用在非飞船类型的行为树上");
  return successIf(type === ActorType.Ship);
}
