/*
 * Chooses places near a target or in an area, stores them on the blackboard and moves the actor
 * there. The setters write a place under the name given by the outline, the condition tests it,
 * and the navigation leaf reads it and voids it on arrival. That leaf also notes the name under
 * "fastMoving", because the arrival callback isn't told which place it was. Voided places keep
 * their key and hold -1, so readers have to go through isSpot instead of testing for presence.
 */
import { ActionType } from "../../world/actor/ActionType.ts";
import { HabitType } from "../../world/actor/ActorType.ts";
import { AreaLimitSlot } from "../../world/actor/slots.ts";
import { getActorBodywidth } from "../queries/distances.ts";
import { ifJumbStage } from "../queries/jumpStages.ts";
import { moveCloseToAirPosition, moveCloseToPosition } from "../queries/moves.ts";
import { actionOf, drawBetween, ownUnit, targetOf } from "../queries/who.ts";
import type { Blackboard } from "../tree/Blackboard.ts";
import { BTStatus, successIf } from "../tree/BTStatus.ts";

// A place that a fighter picks near its target and goes to between its attacks. Outlines name where it is kept.

const { Success, Failure, Running } = BTStatus;

/** -1 in either field stands for no place. */
interface Spot {
  x: number;
  y: number;
}

/**
 * One coordinate of -1 is enough to void a place, so a height that heightIn couldn't find voids it
 * as a whole.
 */
const isSpot = (spot: Spot | undefined): spot is Spot => !!spot && spot.x !== -1 && spot.y !== -1;

/** Where walkers stand, and a random height for those that fly. */
function heightIn(bb: Blackboard, top: number, bottom: number): number {
  const { habit, platform } = bb.host;
  if (habit === HabitType.Flying) return drawBetween(bb, top, bottom);
  // A walker without a platform, or an actor that neither walks nor flies, gets -1.
  return habit === HabitType.Land && platform ? platform.y : -1;
}

/** Anywhere in its area. Answers a failure in any case. */
export function castSetFastMovingTarget(name: string, bb: Blackboard) {
  const area = bb.host.getComp(AreaLimitSlot)?.patrolAreaRect;
  if (!area) return Failure;
  // The place is written before the Failure, so it can be used even though the leaf fails.
  bb.set(name, { x: drawBetween(bb, area.minX, area.maxX), y: heightIn(bb, area.minY, area.maxY) });
  return Failure;
}

/**
 * Just the two edges, so that a platform and a patrol area can serve alike.
 */
interface Span {
  readonly left: number;
  readonly right: number;
}

/** A place on one side of `x`, from `min` to about `max` away from it. */
function placeBeside(
  bb: Blackboard,
  x: number,
  side: number,
  { left, right }: Span,
  max: number,
  min: number,
  width: number,
): number {
  const room = side > 0 ? right - x : x - left;
  // The limit `max` holds only if there is room for the body beyond it. With x at 500, max 300 and
  // width 40, an edge at 900 leaves 400, more than 340, so it draws up to 300; an edge at 820
  // leaves 320 and it draws up to 320. Callers check hasRoom first, so `farthest` is above `min`
  // when the room sets it.
  const farthest = room > max + width ? max : room;
  return x + side * drawBetween(bb, min, farthest);
}

const hasRoom = (x: number, side: number, { left, right }: Span, min: number) =>
  (side > 0 ? right - x : x - left) > min;

/** On a random side of the target. */
export function castSetFastMovingTarget_PatrolArea(name: string, value_max: number, value_min: number, bb: Blackboard) {
  const { host } = bb;
  const area = host.getComp(AreaLimitSlot)?.patrolAreaRect;
  const target = targetOf(bb);
  if (!area || !target) return Failure;
  const span = { left: area.minX, right: area.maxX };
  const first = drawBetween(bb, 0, 1) >= 0.5 ? 1 : -1;
  // Tries the drawn side first and then the other. With the target at 500 in a span from 0 to 600
  // and a minimum of 150, the right side has only 100, so the left one is taken.
  const side = [first, -first].find((one) => hasRoom(target.x, one, span, value_min));
  // Neither side has room: the place stored before stays as it was, and the tree goes on.
  if (!side) return Success;
  const x = placeBeside(bb, target.x, side, span, value_max, value_min, getActorBodywidth(host));
  bb.set(name, { x, y: heightIn(bb, area.minY, area.maxY) });
  return Success;
}

/** On its own side of the target, within the span. */
function setOnOwnSide(name: string, span: Span | undefined, value_max: number, value_min: number, bb: Blackboard) {
  const { host } = bb;
  const { target, x: ownX } = ownUnit(bb);
  // The area limit is required even when the span comes from the platform, as the navigation leaf
  // fails without it.
  if (!span || !target || !host.platform || !host.getComp(AreaLimitSlot)) return Failure;
  // Standing exactly at the target's x counts as the right side.
  const side = ownX >= target.x ? 1 : -1;
  // Unlike the random choice, this never switches to the other side; it keeps the former place
  // instead.
  if (!hasRoom(target.x, side, span, value_min)) return Success;
  const x = placeBeside(bb, target.x, side, span, value_max, value_min, getActorBodywidth(host));
  bb.set(name, { x, y: host.platform.y });
  return Success;
}

export function castSetFastMovingTarget_PatrolAreaUnidirection(
  name: string,
  value_max: number,
  value_min: number,
  bb: Blackboard,
) {
  const area = bb.host.getComp(AreaLimitSlot)?.patrolAreaRect;
  // Without an area the span is undefined, which setOnOwnSide answers with Failure.
  return setOnOwnSide(name, area && { left: area.minX, right: area.maxX }, value_max, value_min, bb);
}

export const castSetFastMovingTarget_Unidirection = (
  name: string,
  value_max: number,
  value_min: number,
  bb: Blackboard,
) => setOnOwnSide(name, bb.host.platform, value_max, value_min, bb);

export const condIsFastMovingTarget = (name: string, bb: Blackboard) => successIf(isSpot(bb.get(name)));

export function castDeleteFastMovingTarget(name: string, bb: Blackboard) {
  const spot: Spot | undefined = bb.get(name);
  // Changes the stored object itself, so the key remains and isSpot refuses it from now on.
  if (spot) spot.x = spot.y = -1;
  return Success;
}

/** Turns to the target and forgets the place that the last order named. */
const arrive = (bb: Blackboard) => () => {
  const { host } = bb;
  const target = targetOf(bb);
  const action = actionOf(host);
  // An actor that casts or is stunned keeps its facing, but its place is voided all the same.
  if (target && action !== ActionType.cast && action !== ActionType.stun) host.faceToPosition(target.x);
  bb.set(bb.get("fastMoving"), { x: -1, y: -1 });
};

export function castNavigationToFastMovingTarget(name: string, bb: Blackboard) {
  const { host } = bb;
  if (ifJumbStage(bb)) return Running;
  const limit = host.getComp(AreaLimitSlot);
  if (!limit) return Failure;
  const spot: Spot | undefined = bb.get(name);
  // No place is no error: there is nothing to do, so a sequence can go on.
  if (!isSpot(spot)) return Success;
  // Noted before the move starts, because `arrive` reads it to know which place to void. A later
  // order under another name replaces it.
  bb.set("fastMoving", name);
  if (host.habit === HabitType.Flying) moveCloseToAirPosition(host, spot.x, spot.y, bb.action(arrive));
  else if (host.habit === HabitType.Land && limit.spawnPlatform) {
    // Walkers use only the x of the place and go along the platform where they spawned. Without
    // one no move is ordered, and the answer is still Success.
    moveCloseToPosition(host, limit.spawnPlatform, spot.x, bb.action(arrive));
  }
  return Success;
}
