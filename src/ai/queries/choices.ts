import { StateType } from "../../battle/unit/StateType.ts";
import type { Unit } from "../../battle/unit/Unit.ts";
import { ActorType } from "../../world/actor/ActorType.ts";
import type { BTStatus } from "../tree/BTStatus.ts";
import { successIf } from "../tree/BTStatus.ts";
import { mostHated } from "./hatred.ts";
import { isBattling, isOfType } from "./who.ts";

/** Somebody who fights and can be fought. */
export const isUsable = (unit: Unit): boolean =>
  isBattling(unit.data) && !unit.state.get(StateType.CANT_BE_TARGET) && !isOfType(unit, ActorType.Trap);

/** Sets the target if there is one. */
export function take(own: Unit, target: Unit | undefined): BTStatus {
  if (target) own.setTarget(target);
  return successIf(!!target);
}

/** The first of those whom the unit hates most. If that is a part of the scenery, the target stays as it is. */
export function takeMostHated(own: Unit): BTStatus {
  const target = mostHated(own).find(isUsable);
  if (target && !target.data?.isWood) own.setTarget(target);
  return successIf(!!target);
}
