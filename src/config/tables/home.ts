import { int, items, list, num, stats, table, text } from "../schema.ts";

export const homeBridgeLevel = table({
  id: int,
  shipID: int,
  editWidth: num,
  editHight: num,
  /** Cabins and highest levels are listed by cabin kind. */
  num: list(int),
  allNum: int,
  level: list(int),
  levelUpCondition: list(list(int)),
  cost: items(4),
  att: stats(4),
});

export const homeCabin = table({
  id: int,
  type: int,
  subtype: int,
  name: text,
  icon: text,
  bgName: text,
  population: int,
  cabinmapId: int,
});

/** Rows are found by cabin kind x 10000 + level. */
export const homeCabinLevel = table({
  id: int,
  levelUpCondition: list(list(int)),
  rewardLootId: list(int),
  time: list(num),
  moneyTime: num,
  moneyRewardNum: int,
  maxRewardTime: num,
  cost: items(4),
});
export const homeCabinNum = table({ id: int, cost: items(4) });

export const homeEnergyLevel = table({ id: int, expMax: int });
export const homeKitchenLevel = table({ id: int, warehouseCeiling: int, foodid: list(int) });
export const homeDormisryLevel = table({ id: int, roomNum: int, decorateNum: int, att: stats(3) });
export const homeBlacksmithShop = table({ id: int, cumulativeLuckyMax: int, dailyLuckyMax: int });

export const homeFood = table({
  id: int,
  time: num,
  foodLevel: int,
  foodVip: int,
  foodQuality: int,
  needKitchenLevel: int,
  cost: items(4),
});
export const cooking = table({ id: int, useNumMax: list(int), att: stats(3) });

/** Rows are numbered 2000000 + area x 10000 + n without gaps. */
export const homeDecrate = table({
  id: int,
  name: text,
  desc: text,
  type: int,
  typeId: int,
  suitId: int,
  activeIcon: text,
  unActiveIcon: text,
  taskAddCD: int,
  taskChance: list(int),
  homeDecrateTask: list(int),
  suitTaskChance: list(int),
  suitDailyTaskId: list(int),
  population: int,
  needRoomLevel: int,
  /** What it adds to the output of its dormitory. */
  rewardPct: int,
  moneyRewardPct: int,
  specialLootId: int,
  maxRewardTime: num,
  time: num,
  /** From these dormitory levels on it adds to the resident's stats and to an artifact slot. */
  dormitoryLevel: int,
  attId: int,
  artifactsDormitoryLevel: int,
  artifactsVocation: int,
  artifactsSlot: int,
  artifactsAttPct: int,
  cost: items(3),
});
export const homeDecrateSuit = table({
  id: int,
  name: text,
  schedule: int,
  decrate: list(int),
  allSuitReward: list(list(int)),
  openCondition: list(list(int)),
  attId: int,
});
export const homeDecrateAttribute = table({ id: int, vocation: list(int), att: stats(3) });
export const homeRoomDeafultDecrate = table({ id: int, groundId: int, wallId: int, topId: int });
