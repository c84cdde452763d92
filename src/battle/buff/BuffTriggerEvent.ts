import type { Unit } from "../unit/Unit.ts";
import { TriggerEventFlag, TriggerEventFlagEx } from "./TriggerEventFlag.ts";

/** Something that happened to a unit and may set off its buffs. */
export class BuffTriggerEvent {
  /** The other party. */
  target?: Unit;
  flag = TriggerEventFlag.NONE;
  /** `TriggerEventFlagEx`; for `HEALTH_PCT_LT` the threshold as a fraction. */
  flagEx: number = TriggerEventFlagEx.NONE;
  damage = 0;
  heal = 0;
  skillOrBuffID = 0;
  /** Bits of the effects that took part. */
  effectMask = 0;
  /** Where the hit landed, for hits of skills. */
  hitX?: number;
  hitY?: number;

  constructor(flag = TriggerEventFlag.NONE, skillOrBuffID = 0) {
    this.flag = flag;
    this.skillOrBuffID = skillOrBuffID;
  }
}
