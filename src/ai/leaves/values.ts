import { BrainSlot } from "../../world/actor/slots.ts";
import type { MindHost } from "../MindHost.ts";
import { getBlackboardKeys } from "../queries/keys.ts";
import { drawBetween } from "../queries/who.ts";
import type { Blackboard } from "../tree/Blackboard.ts";
import { BTStatus, successIf } from "../tree/BTStatus.ts";

// Numbers, flags and times that trees keep on their blackboards.

const { Success, Failure, Running } = BTStatus;

/** A number equals its text, and true equals 1. */
const isAlike = (a: unknown, b: unknown) => a === b || Number(a) === Number(b);

export function caseInputStr(str: string, value: unknown, bb: Blackboard) {
  bb.set(str, value);
  return Success;
}

export function castSetRange(
  str: string,
  left: number,
  right: number,
  top: number,
  bottom: number,
  bb: Blackboard,
): BTStatus {
  bb.set(str, [left, right, top, bottom]);
  return Success;
}

/** What is not there, 0, false or empty is like nothing. */
export function caseJudgeValue(str: string, value: unknown, bb: Blackboard) {
  const held = bb.get(str);
  return successIf(!!held && isAlike(held, value));
}
export const castBlackboardValue = caseJudgeValue;

export function castBlackboardValue2(name: string, symbol: string, value: string, bb: Blackboard) {
  const limit = getBlackboardKeys(value, bb) || 0;
  const held = bb.get(name);
  if (!held) return Failure;
  if (symbol === ">") return successIf(held > limit);
  if (symbol === "<") return successIf(held < limit);
  return successIf(symbol === "=" && isAlike(held, limit));
}

export function castParameterNumber(parameter: string, value: number, bb: Blackboard) {
  const held = bb.get(parameter);
  return successIf(held !== undefined && isAlike(held, value));
}

/** Holds its branch. */
export function caseWait(value: number, out: string, bb: Blackboard) {
  bb.set(out, value);
  return Running;
}

export function castRandom(maxNum: number, minNum: number, out: string, bb: Blackboard) {
  bb.set(out, drawBetween(bb, minNum, maxNum));
  return Success;
}

export const checkTestReturn = (bb: Blackboard) => successIf(drawBetween(bb, -1, 1) > 0);

/** Succeeds the first `num` times in the tree's life. */
export function castSuccNum(num: number, str: string, bb: Blackboard) {
  const count = Number(bb.get(str) ?? 0);
  if (count >= num) return Failure;
  bb.set(str, count + 1);
  return Success;
}

// ---- times

/** A phase that is longer than this many seconds never ends. */
const FOR_EVER = 9999;

/** Succeeds for a while, then fails for a while, and so on. A tree has one such clock. */
export function castPatrolOrIdle(succTime: string, failTime: string, bb: Blackboard) {
  const left = bb.get("change_time") ?? 0;
  const wasSuccess = bb.get("change_bool") ?? false;
  if (left > 0) {
    bb.set("change_time", left - bb.dt);
    return successIf(wasSuccess);
  }
  const [success, failure] = [getBlackboardKeys(succTime, bb) || 0, getBlackboardKeys(failTime, bb) || 0];
  const isSuccess = wasSuccess ? success > FOR_EVER : failure <= FOR_EVER;
  bb.set("change_time", isSuccess ? success : failure);
  bb.set("change_bool", isSuccess);
  return successIf(isSuccess);
}

/** Succeeds once it has been reached for more than `time` seconds since the last reset. */
export function caseShipIdleState(time: string, str: string, bb: Blackboard) {
  const elapsed = Number(bb.get(str) ?? 0);
  if (elapsed > (getBlackboardKeys(time, bb) || 0)) return Success;
  bb.set(str, elapsed + bb.dt);
  return Failure;
}

export function castClearIdleTimes(str: string, bb: Blackboard) {
  bb.set(str, 0);
  return Success;
}

// ---- the blackboards of others

const mindsOf = (host: MindHost, typeID: number) =>
  (host.world?.actors ?? []).flatMap((actor) =>
    actor?.typeID === Number(typeID) ? (actor.getComp(BrainSlot)?.ai ?? []) : [],
  );

export function caseBtSetValue(id: number, key: string, value: unknown, bb: Blackboard) {
  for (const mind of mindsOf(bb.host, id)) mind.setBlackboardValue(key, value);
  return Success;
}

/** The last one's value counts. */
export function caseBtGetValue(id: number, key: string, bb: Blackboard) {
  for (const mind of mindsOf(bb.host, id)) bb.set(key, mind.getBlackboardValue(key));
  return Success;
}
