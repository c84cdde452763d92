/** What a unit can spend or lose. */
export enum PowerType {
  NONE = 0,
  HEALTH = 1,
  MANA = 2,
  RAGE = 3,
  SHIELD = 4,
}
