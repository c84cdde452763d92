import { StatModType } from "../../config/StatModType.ts";

/** The value of a stat from its six factors. Products come first: the order decides at exact numbers. */
export function calcStatEquation(factors: readonly number[]): number {
  let value = factors[StatModType.BaseValue];
  value = value * (10000 + factors[StatModType.BasePctExcludeCreate]) * 0.0001;
  value += factors[StatModType.CreateValue];
  value = value * (10000 + factors[StatModType.BasePct]) * 0.0001;
  value += factors[StatModType.TotalValue];
  value = value * (10000 + factors[StatModType.TotalPct]) * 0.0001;
  return Math.floor(value);
}

/** One stat: its factors by `StatModType`, and what they make, worked out when somebody asks. */
export class StatValue {
  factors = [0, 0, 0, 0, 0, 0];
  value = 0;
  dirty = true;

  get(): number {
    this.update();
    return this.value;
  }

  /** Whether the value had to be worked out again. */
  update(): boolean {
    if (!this.dirty) return false;
    this.dirty = false;
    this.value = calcStatEquation(this.factors);
    return true;
  }

  getMod(type: StatModType): number {
    return this.factors[type];
  }

  setMod(type: StatModType, value: number) {
    this.factors[type] = value;
    this.dirty = true;
  }

  applyMod(type: StatModType, value: number) {
    this.setMod(type, this.factors[type] + value);
  }

  getFactors(): number[] {
    return this.factors.slice();
  }

  resetFactors(factors: number[]) {
    if (factors.length !== StatModType.Num) return;
    this.factors = factors.slice();
    this.dirty = true;
  }
}
