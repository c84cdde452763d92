/** Length of one step of a battle's clock, in milliseconds. */
export const TICK_TIME = 100;

/** Milliseconds after a normal attack's animation within which the next one still continues the combo. */
export const NAtkWaitTime = 300;
export const BattleConsts = { NAtkWaitTime };

export enum BattleNeutral {
  /** Fights and can be found as an enemy. */
  UNneutral = 0,
  /** Filed apart and never an enemy. */
  Neutral = 1,
  Max = 2,
}

/** Only the player's camp has a name. The others are plain numbers from the tables. */
export enum BattleCamp {
  Hero = 1,
}

export enum BattleResultType {
  None = 0,
  Win = 1,
  Lose = 2,
}

export enum UnitType {
  Creature = 0,
  Trap = 1,
}

export enum GroupPosType {
  Front = 0,
  Middle = 1,
  Back = 2,
}

/** What `getViewData` of a unit lists, in this order. */
export enum UnitProperty {
  Health = 0,
  HealthMax = 1,
  Mana = 2,
  ManaMax = 3,
  Rage = 4,
  RageMax = 5,
}
