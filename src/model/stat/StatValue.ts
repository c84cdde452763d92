/*
 * Folds the six modifiers of one stat into its final value, and only when somebody asks. Writers
 * change `values` and set `dirty`; `get` and `update` recompute and clear it. `finalValue`
 * therefore lags behind after a write until one of them has run.
 */
import { StatModType } from "../../config/StatModType.ts";
import { calcPct } from "../util/Util.ts";

/** One stat: six modifiers, and the final value that they make. */
export class StatValue {
  values = [0, 0, 0, 0, 0, 0];
  finalValue = 0;
  dirty = true;

  /**
   * Base 1000 at +2000 gives 1200; plus 50, at +1000, gives 1375; plus 10, at +500, gives 1454.25,
   * and only this end result is floored.
   */
  static calcFinalValue(values: readonly number[]): number {
    let value = values[StatModType.BaseValue];
    value = calcPct(value, 10000 + values[StatModType.BasePctExcludeCreate]);
    value += values[StatModType.CreateValue];
    value = calcPct(value, 10000 + values[StatModType.BasePct]);
    value += values[StatModType.TotalValue];
    value = calcPct(value, 10000 + values[StatModType.TotalPct]);
    return Math.floor(value);
  }

  get(): number {
    this.updateValue();
    return this.finalValue;
  }

  getMod(kind: StatModType): number {
    return this.values[kind];
  }

  setMod(kind: StatModType, value: number) {
    this.values[kind] = value;
    this.dirty = true;
  }

  applyMod(kind: StatModType, delta: number) {
    this.values[kind] += delta;
    this.dirty = true;
  }

  updateValue() {
    this.update();
  }

  /** Whether there was anything to compute. */
  update(): boolean {
    if (!this.dirty) return false;
    this.finalValue = StatValue.calcFinalValue(this.values);
    this.dirty = false;
    return true;
  }

  save(): number[] {
    return [...this.values];
  }
}
