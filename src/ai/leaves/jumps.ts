/*
 * Makes actors jump, steers them in the air and lets them drop through platforms. There are two
 * separate mechanisms. castJump does everything itself and keeps its stage, time and direction as
 * a tuple under jumbStage. The other is split: castmActorJump starts the jump and marks isMoveJumb
 * as ordered, then a steering leaf has to run on every tick, moving the mark to boosted and at
 * last to landed. Both raise the speed for the flight and must take it back on landing.
 */
import { TIME_SECOND } from "../../model/util/TimeUtil.ts";
import { ActionType } from "../../world/actor/ActionType.ts";
import { ActorInputType } from "../../world/actor/ActorInput.ts";
import { GameTools } from "../../world/kinematics/GameTools.ts";
import type { JumpStage } from "../queries/jumpStages.ts";
import * as stages from "../queries/jumpStages.ts";
import { getBlackboardKeys } from "../queries/keys.ts";
import { step } from "../queries/moves.ts";
import { actionOf, ownUnit, stopNavigation } from "../queries/who.ts";
import type { Blackboard } from "../tree/Blackboard.ts";
import { BTStatus } from "../tree/BTStatus.ts";

const { Success, Failure, Running } = BTStatus;
const { ifJumbStage, isMoveJumb, jumbStage, setSpeedBoost } = stages;

/** Whoever shows one of these can't jump off. */
const HELD: ReadonlySet<number | undefined> = new Set([
  ActionType.dash,
  ActionType.die,
  ActionType.block,
  ActionType.climb,
  ActionType.cast,
  ActionType.show_dormancy,
  ActionType.frozen,
  ActionType.stun,
  ActionType.slide,
  ActionType.push,
]);

/**
 * Standing exactly on the platform's y doesn't count as above, and neither does having no
 * platform.
 */
const isAbovePlatform = ({ host }: Blackboard) => host.platform !== undefined && host.y < host.platform.y;

// ---- jumps that the tree times itself

/** Jumps forwards or backwards every so many seconds, and faster than it runs. */
export function castJump(isFront: boolean, moveSpeed: number, time: string, bb: Blackboard) {
  const { host } = bb;
  // The first call only starts the clock. Later calls jump once the time has passed; after a
  // landing it counts from there, not from the take-off. Being held on the ground delays the jump
  // but doesn't restart the clock.
  const { time: now } = ownUnit(bb);
  const dir = isFront ? host.facing : -host.facing;
  const [isUp, since, takeOffDir] = (bb.get(jumbStage) as JumpStage | undefined) ?? [false];
  if (isUp) {
    if (!HELD.has(actionOf(host)) && isAbovePlatform(bb)) step(host, takeOffDir!);
    else {
      // Reached on landing, and also when the actor is held in mid-air: either ends the boost and
      // starts the next wait.
      setSpeedBoost(bb, 0);
      bb.set(jumbStage, [false, now]);
    }
  } else if (HELD.has(actionOf(host))) return Success;
  else if (since === undefined) bb.set(jumbStage, [false, now, dir]);
  else if (now - since >= getBlackboardKeys(time, bb) * TIME_SECOND) {
    host.inputs.getInput(ActorInputType.Jump).Jump();
    // Navigation would go on steering towards its old destination during the jump.
    stopNavigation(host);
    setSpeedBoost(bb, moveSpeed);
    step(host, dir);
    // The direction is stored at take-off, so turning in the air doesn't bend the jump.
    bb.set(jumbStage, [true, now, dir]);
  }
  return Success;
}

// ---- a jump, and the leaf that steers it

/** Jumps once. Then one of the leaves below has to steer, and to notice the landing. */
export function castmActorJump(bb: Blackboard) {
  const { host } = bb;
  if (GameTools.isSelfNOMoveing(host)) return Failure;
  // A jump under way isn't ordered twice; the tree goes on to the steering leaf.
  if (stages.isInOrderedJump(bb)) return Success;
  host.inputs.getInput(ActorInputType.Jump).Jump();
  stopNavigation(host);
  bb.set(isMoveJumb, stages.ordered);
  return Success;
}
export const castmMnsterJump = castmActorJump;

/**
 * Failure means still in the air, Success that the actor is down. An actor that stands on its
 * platform gets Success at once.
 */
function steerJump(dir: number, moveSpeed: number, bb: Blackboard) {
  if (!isAbovePlatform(bb)) {
    setSpeedBoost(bb, 0);
    bb.set(isMoveJumb, stages.landed);
    return Success;
  }
  // The boost is set once, on the first tick in the air; later ticks only move the actor.
  if (bb.get(isMoveJumb) === stages.ordered) {
    setSpeedBoost(bb, moveSpeed);
    bb.set(isMoveJumb, stages.boosted);
  }
  step(bb.host, dir);
  return Failure;
}

/**
 * The facing is read on every tick, so an actor that turns in the air changes direction, unlike in
 * castJump.
 */
export function castMonsterMove(isFront: boolean, moveSpeed: number, bb: Blackboard) {
  if (ifJumbStage(bb)) return Running;
  return steerJump(isFront ? bb.host.facing : -bb.host.facing, moveSpeed, bb);
}

/**
 * Goes backwards only if both flags are false. Navigation is stopped on each tick, so that it
 * can't work against the steering.
 */
export function castmActorJumpOrMove(isFront: boolean, moveSpeed: number, jumpForward: boolean, bb: Blackboard) {
  if (ifJumbStage(bb)) return Running;
  stopNavigation(bb.host);
  return castMonsterMove(isFront || jumpForward, moveSpeed, bb);
}

export function castmActorJumpOrMove_leftOrRight(
  isLeft: boolean,
  moveSpeed: number,
  jumpForward: boolean,
  bb: Blackboard,
) {
  if (ifJumbStage(bb)) return Running;
  // jumpForward wins over isLeft.
  return steerJump(jumpForward ? bb.host.facing : isLeft ? -1 : 1, moveSpeed, bb);
}

/** Drops through its platform, at most once every so many seconds. */
export function castActorFall(fallCD: string, bb: Blackboard) {
  // Undefined until the first drop, so the first call drops at once. A time of 0 is taken as 3
  // seconds.
  const since = bb.get("oldFallCD");
  const { time: now } = ownUnit(bb);
  const cd = getBlackboardKeys(fallCD, bb) || 3;
  if (since !== undefined && now - since < cd * TIME_SECOND) return Success;
  bb.host.inputs.getInput(ActorInputType.Fall).Fall();
  bb.set("oldFallCD", now);
  return Success;
}
