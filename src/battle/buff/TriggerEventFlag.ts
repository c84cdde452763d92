/** What happened to a unit, as bits. Buffs react to those that their row names. */
export enum TriggerEventFlag {
  NONE = 0,
  BE_HIT = 1,
  HIT = 2,
  /** A skill other than a normal attack was launched. */
  LAUNCH = 4,
  PERIODIC_BE_HIT = 8,
  PERIODIC_HIT = 16,
  /** Damage of at least the current health arrives; it has not landed yet. */
  TAKE_DEADLY_DAMAGE = 32,
  KILL = 64,
  BE_KILL = 128,
  /** Health fell below a whole per cent. */
  HEALTH_PCT_LT = 256,
  NATK_LAUNCH = 512,
  CAST = 1024,
}

/** Details of a hit, as bits. */
export enum TriggerEventFlagEx {
  NONE = 0,
  DAMAGE = 1,
  HEAL = 2,
  CRITICAL = 4,
  DODGE = 8,
  BLOCK = 16,
  /** The hit unit carries a buff that one of the caster's buffs looks for. */
  BUFFTAGS = 32,
}
