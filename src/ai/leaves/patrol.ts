/*
 * Lets actors stroll when they have nothing to chase, shift about in a fight, or walk a trap's
 * points. All three leaves remember where they are going on the blackboard and repeat the order on
 * later ticks, with a callback that marks the arrival. The next call then sees the mark and picks
 * another place. The stroll and the fight move also look at the navigation itself, because a way
 * that can't be found never reports an arrival.
 */
import { ActorSpawnType } from "../../world/actor/ActorSpawnType.ts";
import { HabitType } from "../../world/actor/ActorType.ts";
import { AreaLimitSlot, NavigationSlot } from "../../world/actor/slots.ts";
import type { Platform } from "../../world/level/Platform.ts";
import { endFightPatrol } from "../queries/arrivals.ts";
import { getActorBodywidth } from "../queries/distances.ts";
import { ifJumbStage } from "../queries/jumpStages.ts";
import { moveCloseToAirPosition, moveCloseToPosition, moveToPosTarget } from "../queries/moves.ts";
import { drawBetween } from "../queries/who.ts";
import type { Blackboard } from "../tree/Blackboard.ts";
import { BTStatus } from "../tree/BTStatus.ts";

const { Success, Failure, Running } = BTStatus;

/**
 * Once this is false, the next call draws a new place.
 */
const endPatrol = (bb: Blackboard) => () => void bb.set("isPatrol", false);

/** How far to the left of their area actors stroll. */
const AREA_OFFSET = 120;

/** Walks to the place on the platform, or flies to the point. */
function go({ host }: Blackboard, platform: Platform | undefined, x: number, y: number, action?: () => void) {
  // Walkers use only x and need a platform; without one, nothing is ordered. Flyers use both
  // coordinates.
  if (host.habit === HabitType.Flying) moveCloseToAirPosition(host, x, y, action);
  else if (host.habit === HabitType.Land && platform) moveCloseToPosition(host, platform, x, action);
}

/** Navigation gives up where no way leads, and tells nobody. */
const isOnTheWay = ({ host }: Blackboard) => host.getComp(NavigationSlot)?.destination.isValid ?? false;

/** Strolls from one place of its area to the next. */
export function setPatrolDestination(bb: Blackboard) {
  const { host } = bb;
  if (ifJumbStage(bb) || host.spawnType === ActorSpawnType.Spawning) return Running;
  const limit = host.getComp(AreaLimitSlot);
  const area = limit?.patrolAreaRect;
  if (!limit || !area) return Failure;
  // Keeps the drawn place while navigation still has a valid destination. If it gave up, a new
  // place is drawn below instead of waiting for ever.
  if (bb.get("isPatrol") && isOnTheWay(bb)) {
    go(bb, host.platform, bb.get("target_x"), bb.get("target_y"), bb.action(endPatrol));
    return Running;
  }
  // The shift can push a place out of the area. With an area from 1000 to 1400 and a body 50 wide,
  // a draw of 1100 becomes 980, which is below 1050 and refused for a walker.
  const x = drawBetween(bb, area.minX, area.maxX) - AREA_OFFSET;
  const y = drawBetween(bb, area.minY, area.maxY);
  const width = getActorBodywidth(host);
  const isRefused = host.habit === HabitType.Land && (x < area.minX + width || x > area.maxX - width);
  bb.set("target_x", x);
  bb.set("target_y", y);
  // A refused place orders nothing, and the next call draws again.
  bb.set("isPatrol", !isRefused);
  if (!isRefused) go(bb, limit.spawnPlatform, x, y);
  return Running;
}

/** Moves about during a fight, to the right and up. */
export function castFightMove(value: number, bb: Blackboard) {
  const { host } = bb;
  if (ifJumbStage(bb)) return Running;
  const limit = host.getComp(AreaLimitSlot);
  if (!limit) return Failure;
  // One call draws the place and the next one orders the move. Before that first order navigation
  // can't have the destination yet, so isFightOrdered keeps the place from being drawn anew.
  if (bb.get("isFightPatrol") && (isOnTheWay(bb) || !bb.get("isFightOrdered"))) {
    bb.set("isFightOrdered", true);
    go(bb, limit.spawnPlatform, bb.get("targetFight_x"), bb.get("targetFight_y"), bb.action(endFightPatrol));
  } else {
    // A value of 0 means up to 60 pixels.
    bb.set("targetFight_x", host.x + drawBetween(bb, 0, value || 60));
    bb.set("targetFight_y", host.y - drawBetween(bb, 0, value || 60));
    bb.set("isFightPatrol", true);
    bb.set("isFightOrdered", false);
  }
  return Success;
}

/**
 * Only counts up; the leaf itself goes back to the start.
 */
const goOn = (bb: Blackboard) => () => void bb.set("navigaTarget_index", (bb.get("navigaTarget_index") || 0) + 1);

/** Walks the points that the map draws for a trap, round and round. */
export function castFastMoveToMapmovePoints(trapID: number, bb: Blackboard) {
  const points = bb.host.world?.records.trapPoints.find(({ id }) => id === trapID)?.movePoints ?? [];
  if (points.length === 0) return Failure;
  let at = bb.get("navigaTarget_index") || 0;
  // With four points, arriving at index 3 makes it 4, which is set to 0 here. It also keeps the
  // index valid if the trap has fewer points than before.
  if (at < 0 || at >= points.length) bb.set("navigaTarget_index", (at = 0));
  moveToPosTarget(bb.host, points[at].x, points[at].y, bb.action(goOn));
  return Success;
}
