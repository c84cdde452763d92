/** Conditions of a unit. Each is the number of a bit. */
export enum StateType {
  DEAD = 0,
  /** Harmful hits miss and damage is 0. */
  INVINCIBLE = 1,
  NO_COST = 2,
  TAUNT = 3,
  /** Negative states don't come on. */
  SUPER_ARMOR = 4,
  NO_KNOCK_FLY = 5,
  NO_KNOCK_FLOAT = 6,
  SILENCED = 7,
  CANT_BE_TARGET = 8,
  IMMOBILIZE = 9,
  STUNNED = 10,
  SLOW_DOWN = 11,
  FROZEN = 12,
  /** Its death leaves it in the battle. */
  NO_DEAD = 13,
  /** Its death waits for a revival. */
  WAITING_RESURGENCE = 14,
}
