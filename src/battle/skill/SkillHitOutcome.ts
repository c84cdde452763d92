/**
 * The results of a hit, of which `SkillHit.calcHitOutcome` picks exactly one.
 */
export enum SkillHitOutcome {
  None = 0,
  Normal = 1,
  Dodge = 2,
  Crit = 3,
  Lucky = 4,
  Deadly = 5,
  NoDef = 6,
  Holy = 7,
  IgnDef = 8,
  Double = 9,
  Shura = 10,
  /** Blocked. */
  Def = 11,
}
