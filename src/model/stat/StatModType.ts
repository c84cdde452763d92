/** The parts that a stat's final value is made of. Percentages are on a base of 10000. */
export enum StatModType {
  /** Joins after `BasePctExcludeCreate`, so that percentage leaves it alone. */
  CreateValue = 0,
  BaseValue = 1,
  BasePctExcludeCreate = 2,
  BasePct = 3,
  TotalValue = 4,
  TotalPct = 5,
}
