/*
 * True, with the type narrowed, for a living unit that can be aimed at; undefined gives false.
 */
import type { Unit } from "../unit/Unit.ts";
import { StateType } from "./enums.ts";
import { isInState } from "./states.ts";

export const isTargetValid = (unit?: Unit): unit is Unit =>
  !!unit && !unit.isDestroyed() && !unit.isDead() && !isInState(unit, StateType.CANT_BE_TARGET);
