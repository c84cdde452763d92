import type { Unit } from "../unit/Unit.ts";
import { TriggerEventFlag, TriggerEventFlagEx } from "./enums.ts";

/** Something that happened to a unit and may set off its buffs. */
export class BuffTriggerEvent {
  /** The other party. */
  target?: Unit = undefined;
  flag = TriggerEventFlag.NONE;
  /** `TriggerEventFlagEx`; for `HEALTH_PCT_LT` the tenth below which health fell. */
  flagEx: number = TriggerEventFlagEx.NONE;
  damage = 0;
  heal = 0;
  skillID = 0;
  effectMask = 0;

  constructor(values: Partial<BuffTriggerEvent> = {}) {
    Object.assign(this, values);
  }
}
