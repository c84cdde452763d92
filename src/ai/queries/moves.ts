import { StateType } from "../../battle/unit/StateType.ts";
import type { Unit } from "../../battle/unit/Unit.ts";
import { clamp } from "../../common/MathUtil.ts";
import { ActionType } from "../../world/actor/ActionType.ts";
import { ActorInputType } from "../../world/actor/ActorInput.ts";
import { ActorType, HabitType } from "../../world/actor/ActorType.ts";
import type { MovingActor } from "../../world/actor/MovingActor.ts";
import { NavigationSlot } from "../../world/actor/slots.ts";
import type { Facing } from "../../world/Consts.ts";
import { Consts } from "../../world/Consts.ts";
import type { Platform } from "../../world/level/Platform.ts";
import { fixLeft, fixRight, getActorBodywidth, isBlock, isOutsideFixArea } from "./distances.ts";
import { actionOf, isOfType, unitOf } from "./who.ts";

// Orders for this frame. The actor's navigation and kinematics carry them out after its mind has run.

/** Pixels that an actor looks ahead before a step. */
const STEP = 2;

const IN_THE_AIR: ReadonlySet<number | undefined> = new Set([
  ActionType.jump_1,
  ActionType.jump_2,
  ActionType.pre_fall,
  ActionType.fall_fast,
  ActionType.fall,
]);
export const looksAirborne = (actor: MovingActor): boolean => IN_THE_AIR.has(actionOf(actor));

export function step(actor: MovingActor, dir: number) {
  if (dir !== 0) actor.inputs.getInput(ActorInputType.Move).Move(dir as Facing);
}

/** Walks and jumps to `x` on the platform, or to its end if it isn't as long. */
export function moveCloseToPosition(actor: MovingActor, platform: Platform, x: number, action?: () => void) {
  const reachable = clamp(x, platform.left, platform.right - 1);
  actor.inputs.getInput(ActorInputType.Navigation).Navigation(platform, reachable, action);
}

export function moveCloseToAirPosition(actor: MovingActor, x: number, y: number, action?: () => void) {
  actor.inputs.getInput(ActorInputType.FlyNavigation).FlyNavigation(x, y, action);
}

/** Flies to the point, or walks to the ground below it. */
export function moveToPosTarget(actor: MovingActor, x: number, y: number, action?: () => void) {
  if (actor.habit === HabitType.Flying) return moveCloseToAirPosition(actor, x, y, action);
  const platform = actor.level.getLandPlatform(x, y);
  if (platform) moveCloseToPosition(actor, platform, x, action);
}

export function moveCloseToTarget(unit: Unit, target: Unit | undefined, action?: () => void) {
  const actor = unit.data;
  const goal = target?.data;
  if (!actor || !goal) return;
  if (isOfType(target!, ActorType.Trap) && target!.state.get(StateType.CANT_BE_TARGET)) return;
  if (actor.habit === HabitType.Flying) {
    moveCloseToAirPosition(actor, goal.x, goal.y - Consts.BirdsFlightHeight, action);
  } else if (actor.habit === HabitType.Land) {
    if (looksAirborne(goal)) {
      const navigation = actor.getComp(NavigationSlot);
      navigation?.stop();
      navigation?.landMove(goal.x);
    } else if (goal.platform) moveCloseToPosition(actor, goal.platform, goal.x, action);
  }
}

export const moveCloseToUnitTarget = (unit: Unit) => moveCloseToTarget(unit, unit.target);

/** The way to the target, or away from it. Whoever stands on it steps back against his own facing. */
function wayOf(actor: MovingActor, unit: Unit, target: Unit, isNear: boolean): number {
  const towards = Math.sign(target.x - unit.x);
  return isNear ? towards : -(towards || actor.facing);
}

/** Steps away from the target, but not to the edge of the platform. */
export const moveAwayUnitTarget = (actor: MovingActor) => stepOnPlatform(actor, false, false);

/** Steps towards the target or away from it, within the platform and the area of a running fight. */
export const moveAwayOrNearToUnitTarget = (actor: MovingActor, isNear: boolean) => stepOnPlatform(actor, isNear, true);

function stepOnPlatform(actor: MovingActor, isNear: boolean, keepsToArea: boolean) {
  const { level, platform } = actor;
  const unit = unitOf(actor);
  const target = unit?.target;
  if (!target || !platform) return;
  const width = getActorBodywidth(actor);
  const dir = wayOf(actor, unit, target, isNear);
  const next = unit.x + STEP * dir;
  const left = keepsToArea ? Math.max(platform.left, fixLeft(level)) : platform.left;
  const right = keepsToArea ? Math.min(platform.right, fixRight(level)) : platform.right;
  if (next >= left + width && next <= right - width) step(actor, dir);
}

/** Like `moveAwayOrNearToUnitTarget`, but also over the platform's edge. */
export function moveAwayOrNearToUnitTarget_platform(actor: MovingActor, isNear: boolean) {
  const { level } = actor;
  const unit = unitOf(actor);
  const target = unit?.target;
  if (!target) return;
  const width = getActorBodywidth(actor);
  const dir = wayOf(actor, unit, target, isNear);
  const next = unit.x + STEP * dir;
  if (isBlock(level, next + width * dir, actor.y)) return;
  if (next >= fixLeft(level) + width && next <= fixRight(level) - width) step(actor, dir);
}

/** Steps unless a wall or the end of the fight's area is ahead, and tells whether it did. */
export function getActorInputMove(actor: MovingActor, dir: number): boolean {
  const ahead = actor.x + (getActorBodywidth(actor) / 2) * dir;
  if (isBlock(actor.level, ahead, actor.y) || isOutsideFixArea(actor.level, ahead)) return false;
  step(actor, dir);
  return true;
}
