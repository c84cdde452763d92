/*
 * Keeps per-day counters, single ones and ones grouped under a type and key, that expire together.
 * Reads and writes call update first, so no timer is needed, but code that touches values or dicts
 * directly may see yesterday's numbers.
 */
import { now, TIME_DAY } from "../util/TimeUtil.ts";
import type { DayResetDictType, DayResetType } from "./dayResetTypes.ts";
import { calcNextDayReset } from "./resetTimes.ts";

/** Counters of the current game day. The first use after the day's end empties them. */
export class DayResetComp {
  values: Record<number, number> = {};
  dicts: Record<number, Record<number, number>> = {};
  /** End of the game day that the counters belong to. */
  resetTime = 0;

  update() {
    const time = now();
    // At exactly resetTime the new day has begun. The initial 0 makes the first use set a real
    // end.
    if (time < this.resetTime) return;
    this.resetTime = calcNextDayReset(time);
    this.values = {};
    this.dicts = {};
  }

  getValue(type: DayResetType, def = 0): number {
    this.update();
    // A stored 0 also gives the default.
    return this.values[type] || def;
  }

  setValue(type: DayResetType, val: number) {
    this.update();
    this.values[type] = val;
  }

  modValue(type: DayResetType, val: number) {
    this.setValue(type, this.getValue(type) + val);
  }

  getDictValue(type: DayResetDictType, key: number, def = 0): number {
    this.update();
    return this.dicts[type]?.[key] || def;
  }

  setDictValue(type: DayResetDictType, key: number, val: number) {
    this.update();
    // A type's dictionary is missing until its first write of the day.
    this.dicts[type] ??= {};
    this.dicts[type][key] = val;
  }

  modDictValue(type: DayResetDictType, key: number, val: number) {
    this.setDictValue(type, key, this.getDictValue(type, key) + val);
  }

  calcNextResetTime(time: number): number {
    return time + TIME_DAY;
  }
}
