export enum CabinType {
  Empty = 0,
  Bridge = 1,
  /** Its level sets how much hero experience can be stored. */
  Energy = 2,
  Kitchen = 3,
  Dormitory = 4,
  NavalGun = 5,
  Synthetic = 6,
  UAV = 7,
  Collection = 8,
  Banquet = 9,
}

/** First element of a condition for the next home level. */
export enum CabinLevelupConditionType {
  RoleNumLevel = 1,
  CabinNumLevel = 2,
}

export enum harvestType {
  all = 0,
  cabin = 1,
  kitchen = 2,
  create = 3,
}

/** What the percentages of a decoration raise. */
export enum HomeRewardType {
  reward = 1,
  moneyReward = 2,
}

/** Which cabins a question is about: those in store, those on the ship, or both. */
export enum HomeGetType {
  All = 0,
  Bag = 1,
  PutOn = 2,
}

export enum HomeGoodsType {
  Cabin = 1,
  Decorate = 2,
}

export enum SetDecrateIndexType {
  Add = 1,
  Del = 2,
  Move = 3,
}

/** Most orders of a kitchen. */
export const FoodPosNum = 4;

/** Rows for cabins, rooms and their prices stand in blocks of this size, one per `CabinType`. */
export const CabinTypeRows = 10000;

/** Keys of the cabins that every ship has. They can be moved, but not unloaded. */
export const firstCabinKeys = { bridge: 0, energy: 1 };
