import { PowerType } from "../../battle/unit/PowerType.ts";
import type { Unit } from "../../battle/unit/Unit.ts";
import { getDistance } from "../../common/MathUtil.ts";
import { StatType } from "../../config/StatType.ts";
import { ActionType } from "../../world/actor/ActionType.ts";
import { ActorInputType } from "../../world/actor/ActorInput.ts";
import { KinematicSlot } from "../../world/actor/slots.ts";
import { Consts, Facing } from "../../world/Consts.ts";
import { GridCollisionType } from "../../world/level/GridCollisionType.ts";
import type { MindHost } from "../MindHost.ts";
import { getActorBodywidth, isBlock, isOutsideFixArea } from "../queries/distances.ts";
import { moveCloseToPosition } from "../queries/moves.ts";
import { actionOf, isDashing, ownUnit, stopNavigation, targetOf } from "../queries/who.ts";
import type { Blackboard } from "../tree/Blackboard.ts";
import { BTStatus, successIf } from "../tree/BTStatus.ts";

const { Success, Failure, Running } = BTStatus;

const healthOf = ({ power }: Unit) => power.get(PowerType.HEALTH);

export function castReleaseSkill01(str: string, bb: Blackboard) {
  stopNavigation(bb.host);
  bb.host.skeleton?.play(str, true, false);
  return Success;
}

// ---- health

/** Whether health has risen, or fallen, since the last call. */
export function castActorHPComp(heal: boolean, str: string, bb: Blackboard) {
  const before = bb.get(str);
  const health = healthOf(ownUnit(bb));
  if (health !== before) bb.set(str, health);
  return successIf(!!before && (heal ? health > before : health < before));
}

/** Adds up the health lost since the first call, in points or in shares of the maximum. */
export function castActorHPRecord(percentage: boolean, recordNode: string, recordVal: string, bb: Blackboard) {
  const unit = ownUnit(bb);
  const before = bb.get(recordNode);
  const health = healthOf(unit);
  if (!before) bb.set(recordVal, 0);
  else if (health < before) {
    const loss = (before - health) / (percentage ? unit.power.max(PowerType.HEALTH) : 1);
    bb.set(recordVal, (bb.get(recordVal) || 0) + loss);
  }
  if (health !== before) bb.set(recordNode, health);
  return Success;
}

// ---- walls and edges

const isBarred = ({ level, y }: MindHost, x: number) => isBlock(level, x, y) || isOutsideFixArea(level, x);

/** Succeeds beside a wall and at the end of the fight's area, and turns to the target there. */
export function castActorIsMove(val: number, bb: Blackboard) {
  const { host } = bb;
  const reach = getActorBodywidth(host) / 2 + val;
  if (!isBarred(host, host.x + reach) && !isBarred(host, host.x - reach)) return Failure;
  const { target, skill } = ownUnit(bb);
  if (target && !skill.isCastingSkill()) host.faceToPosition(target.x);
  return Success;
}

function turnAround(host: MindHost) {
  host.setFacing(host.facing === Facing.Left ? Facing.Right : Facing.Left);
  stopNavigation(host);
}

/** Walks so far to one side, or forwards. */
export function castActorMove_leftOrRight(isLeft: boolean, moveDistance: number, moveForward: boolean, bb: Blackboard) {
  const { host } = bb;
  const { level, platform } = host;
  stopNavigation(host);
  const dir = moveForward ? host.facing : isLeft ? Facing.Left : Facing.Right;
  const x = host.x + moveDistance * dir;
  if (isBlock(level, x, host.y)) return Success;
  if (isOutsideFixArea(level, x)) turnAround(host);
  if (platform) moveCloseToPosition(host, platform, x);
  return Success;
}

/** Turns around before a wall. Its reach is measured from the right side of the body, whichever way it looks. */
export function castActorBackToBlock(dis_x: number, bb: Blackboard) {
  const { host } = bb;
  if (isBarred(host, host.x + getActorBodywidth(host) / 2 + dis_x * host.facing)) turnAround(host);
  return Success;
}

/** Whether it stands on solid ground, through which nobody drops. */
export const cast0001 = ({ host }: Blackboard) =>
  successIf(host.level.getGridCollisionType(host.x, host.y + 0.00001) === GridCollisionType.Block);

// ---- dashes

/** Only from these does a dash begin. */
const FREE: ReadonlySet<number | undefined> = new Set([
  ActionType.walk,
  ActionType.stun,
  ActionType.run,
  ActionType.frozen,
  ActionType.idle,
  ActionType.behit,
  ActionType.landing,
]);

/** Dashes in a direction: 0 leads right, 90 down, 180 left, 270 up. */
export function castActorSlash(angle: number, speedMultiplier: number, dashForward: boolean, bb: Blackboard) {
  const { host } = bb;
  if (isDashing(host) || host.getComp(KinematicSlot)?.dashSlowDowning) return Running;
  if (!FREE.has(actionOf(host))) return Failure;
  if (!(angle >= 0 && angle <= 360)) return Running;
  const radians = (angle * Math.PI) / 180;
  const [dx, dy] = dashForward ? [host.facing, 0] : [Math.cos(radians), Math.sin(radians)];
  const { stat } = ownUnit(bb);
  const speed = (stat.get(StatType.DASH_DISTANCE) / stat.get(StatType.DASH_TIME)) * 1000;
  const usual = speed > 0 && Number.isFinite(speed) ? speed : Consts.DashSpeed;
  host.inputs
    .getInput(ActorInputType.Dash)
    .Dash(host.facing, host.x + dx, host.y + dy, usual * (speedMultiplier || 1), false, false, true);
  return Success;
}

export function castActorSlashToTarget(bb: Blackboard) {
  const { host } = bb;
  const target = targetOf(bb);
  if (isDashing(host) || !target) return Running;
  const y = target.y - 5;
  const time = ownUnit(bb).stat.get(StatType.DASH_TIME) / 1000;
  const speed = time > 0 ? getDistance(host.x, host.y, target.x, y) / time : Consts.DashSpeed;
  host.inputs.getInput(ActorInputType.Dash).Dash(host.facing, target.x, y, speed, true, false, false);
  return Success;
}
