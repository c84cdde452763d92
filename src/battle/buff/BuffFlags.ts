export enum BuffFlags {
  NONE = 0,
  /** Neither death nor dispelling removes the buff. */
  CantDispel = 1,
}

/** Why a buff was removed. */
export enum BuffRemoveMode {
  /** It was not. */
  NONE = 0,
  DEFAULT = 1,
  CANCEL = 2,
  ENEMY_SPELL = 3,
  /** Its time ran out. */
  EXPIRE = 4,
  DEATH = 5,
  /** By a new one of the same id. */
  REPLACED = 6,
}
