/** The six slots that a stat is computed from, in the order of `calcStatEquation`. Percentages count in 1/10000. */
export enum StatModType {
  CreateValue = 0,
  BaseValue = 1,
  BasePctExcludeCreate = 2,
  BasePct = 3,
  TotalValue = 4,
  TotalPct = 5,
  Num = 6,
}
