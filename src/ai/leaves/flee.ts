/*
 * Takes the actor away from its target, by a jump to another platform if one leads far enough and
 * otherwise by a step away on foot. The flight leaves ask findJump for an edge of the level graph;
 * jumpTo then raises FarFromJumb on the blackboard and orders the move, and the arrival callback
 * lowers the flag again. A leaf called during a jump stage or in the air returns Success and
 * orders nothing new. The last two leaves look for actors nearby: one for a certain monster within
 * a range, the other for bodies that a trap touches and strikes.
 */
import { BattleNeutral } from "../../battle/battleTypes.ts";
import type { Unit } from "../../battle/unit/Unit.ts";
import { getDistance } from "../../common/MathUtil.ts";
import { DB } from "../../config/DB.ts";
import { ActionType } from "../../world/actor/ActionType.ts";
import { ActorType } from "../../world/actor/ActorType.ts";
import { Consts } from "../../world/Consts.ts";
import { CollisionTags } from "../../world/collision/CollisionTags.ts";
import { GameTools } from "../../world/kinematics/GameTools.ts";
import type { Edge, GraphNode } from "../../world/path/Graph.ts";
import { EdgeType } from "../../world/path/Graph.ts";
import { getRange, getRangeFlip, getTotargetDistance } from "../queries/distances.ts";
import { ifJumbStage } from "../queries/jumpStages.ts";
import { getBlackboardKeys } from "../queries/keys.ts";
import * as moves from "../queries/moves.ts";
import { actionOf, drawBetween, ownUnit, stopNavigation, unitOf } from "../queries/who.ts";
import type { Blackboard } from "../tree/Blackboard.ts";
import { BTStatus, successIf } from "../tree/BTStatus.ts";

const { Success, Failure } = BTStatus;

// ---- to another platform

/** How much farther from the target a jump has to lead. */
const GAIN = 20;

/**
 * Graph nodes count in tiles and units in pixels, so the node is scaled before measuring.
 */
const distanceTo = ({ x, y }: Unit, node: GraphNode): number =>
  getDistance(x, y, node.x * Consts.TileWidth, node.y * Consts.TileHeight);

/**
 * The outer function takes the blackboard for bb.action, the inner one runs on arrival.
 */
const arrive = (bb: Blackboard) => () => void bb.set("FarFromJumb", false);

/** The jump from here that leads highest among those that pass the test. */
function findJump({ host }: Blackboard, isAway: (edge: Edge) => boolean): GraphNode | undefined {
  // Y grows downwards, so the smallest end.y is the highest landing. Where the actor's position
  // has no node there are no edges, and the result is undefined.
  let best: GraphNode | undefined;
  for (const edge of host.level.findNodeByMapPos(host.x, host.y)?.edges ?? []) {
    if (edge.type === EdgeType.Jump && (!best || edge.end.y < best.y) && isAway(edge)) best = edge.end;
  }
  return best;
}

function jumpTo(bb: Blackboard, { data }: GraphNode, x: number) {
  // Raised before the move is ordered, so that an arrival reported during that call still leaves
  // the flag lowered.
  bb.set("FarFromJumb", true);
  moves.moveCloseToPosition(bb.host, data.platform, x, bb.action(arrive));
}

export function castCrossPlatformFarFromTarget(bb: Blackboard) {
  const { host } = bb;
  if (ifJumbStage(bb) || moves.looksAirborne(host)) return Success;
  const { target } = ownUnit(bb);
  if (!target) return Failure;
  // There is no limit of distance here: the actor flees however far the target is. From 200 pixels
  // away, a landing has to be more than 220 from the target.
  const distance = getDistance(host.x, host.y, target.x, target.y);
  const landing = findJump(bb, ({ end }) => distanceTo(target, end) > distance + GAIN);
  // Lands anywhere along the new platform, whereas fleeWithin goes for the landing node itself.
  if (landing) jumpTo(bb, landing, drawBetween(bb, landing.data.platform.left, landing.data.platform.right));
  else moves.moveAwayOrNearToUnitTarget(host, false);
  return Success;
}

type StepAway = (actor: Blackboard["host"], isNear: boolean) => void;

/** Flees from a target that is no farther than `distance`. */
function fleeWithin(distance: number, isDownOnly: boolean, stepAway: StepAway, bb: Blackboard): BTStatus {
  const { host } = bb;
  if (ifJumbStage(bb) || moves.looksAirborne(host) || actionOf(host) === ActionType.landing) return Success;
  const own = ownUnit(bb);
  const { target } = own;
  if (!target) return Failure;
  const gap = getTotargetDistance(own, target);
  if (gap > distance) return Success;
  const landing = findJump(bb, ({ start, end }) => {
    // Nodes with a smaller y lie higher. Jumps on the same level still pass.
    if (isDownOnly && end.y < start.y) return false;
    const after = distanceTo(target, end);
    // The landing must beat the present gap and also the take-off point. With a gap of 100, an end
    // 125 from the target passes the first test, but not the second if the jump starts 130 away,
    // since it would lead back towards the target.
    return after > gap + GAIN && after > distanceTo(target, start);
  });
  if (landing) {
    // Ends the movement under way before the jump is ordered.
    stopNavigation(host);
    jumpTo(bb, landing, landing.x * Consts.TileWidth);
  } else stepAway(host, false);
  return Success;
}

export const castCrossPlatformFarFromTarget_01 = (ds: number, bb: Blackboard) =>
  fleeWithin(ds, false, moves.moveAwayOrNearToUnitTarget, bb);

/** Never upwards, and over the edge of its platform if need be. */
export const castCrossPlatformFarFromTarget_02 = (ds: string, bb: Blackboard) =>
  fleeWithin(getBlackboardKeys(ds, bb) || 60, true, moves.moveAwayOrNearToUnitTarget_platform, bb);

// ---- who is near

export function castFindMonsterTorangeStr(monsterID: number, rangeStr: string, bb: Blackboard) {
  const own = ownUnit(bb);
  // The blackboard holds the range under the key rangeStr; it is flipped to suit the side the
  // actor faces.
  const range = getRangeFlip(bb.host.facing, bb.get(rangeStr));
  const isThere = (bb.host.world?.actors ?? []).some((actor) => {
    const unit = actor.typeID === monsterID ? unitOf(actor) : undefined;
    return unit && getRange(own, unit, range);
  });
  return successIf(isThere);
}

/**
 * One array shared by all traps, emptied and refilled on each call. Its contents hold only until
 * the next call, so nobody should keep a reference to it.
 */
const touched: Unit[] = [];

/** Strikes everybody who touches its body, at once and as often as the tree says so. */
export function checkTrapCanCastSkill(bb: Blackboard) {
  const { host } = bb;
  // Only monsters have such a skill here. Any other host gets 0, and the leaf fails.
  const skillID = host.type === ActorType.Monster ? DB.MonsterJson.get(host.typeID)?.natkSkillID : 0;
  if (!skillID) return Failure;
  const own = ownUnit(bb);
  const tag = own.neutral === BattleNeutral.Neutral ? CollisionTags.CampMask : CollisionTags.OtherCampActor;
  touched.length = 0;
  // The query comes before the cast, so that a trap that touches nobody doesn't cast at all.
  if (GameTools.queryCollideAliveUnits(touched, host.world?.actors ?? [], host.body, tag) === 0) return Failure;
  const cast = own.castSkill(skillID, true, false);
  cast?.onHit(true, touched);
  return successIf(!!cast);
}
