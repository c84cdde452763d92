/*
 * Declares the tables for shops, sign-in, online rewards and VIP levels. The seven shop tables
 * start from the one `ware` object, so a column added there appears in all of them.
 */
import { int, items, list, stages, table, text } from "../schema.ts";

/** Dates are [year, month from 0, day]. */
const ware = {
  id: int,
  name: text,
  showType: int,
  deliveryType: int,
  deliveryParam: int,
  deliveryNum: int,
  limitType: int,
  limitNum: int,
  beginTime: list(int),
  endTime: list(int),
  cost: items(3),
};
/**
 * In `beginTime` and `endTime` the month counts from 0, as in JavaScript's `Date`: [2030, 0, 15]
 * is 15 January and month 11 is December.
 */
export const shopDiamons = table(ware);
export const shopGiftBag = table(ware);
export const shopMessyGoods = table(ware);
export const shopFurniture = table(ware);
/**
 * The spread copies `ware` into a new object, so `showSkin1` belongs to this table alone and the
 * other shops keep their columns.
 */
export const shopClothing = table({ ...ware, showSkin1: text });
export const shopSpecial = table(ware);
export const shopMarket = table(ware);

export const blackMarket = table({ id: int, heroNum: int, heroLevel: int, refreshCost: items(2) });
/**
 * `market` ties each ware to its market and `weight` is held per row, so adding a row also shifts
 * the odds of the others.
 */
export const blackMarketGoods = table({ id: int, market: int, weight: int, output: items(2), cost: items(2) });

export const signin = table({
  id: int,
  vipLevel: int,
  isRare: int,
  cumulativeId: int,
  cumulativeNum: int,
  reward: items(1),
});
export const onLine = table({ id: int, heroNum: int, heroLevel: int, reward: items(5), onLine: stages(5) });
export const privilege = table({ id: int, name: text, reward: items(3) });
export const firstPayReward = table({ id: int, reward: items(4) });

/** Prices of the n-th purchase of a day: money tree, stamina and so on. */
export const usageConsumption = table({ id: int, cost: items(6) });

/**
 * The two daily stage columns are lists, while the other allowances are single numbers.
 */
export const vipLevel = table({
  id: int,
  exp: int,
  moneyTreeTimes: int,
  moneyTreeBonusPct: int,
  physicalStrength: int,
  physicalStrengthMax: int,
  hangUpTime: int,
  schoolTrainingTimes: int,
  slaughterCityTimes: int,
  jiuKaoTimes: int,
  dailyStageTimes: list(int),
  dailyStageHardTimes: list(int),
  oneResurrectionTimes: int,
  freeResurrectionTimes: int,
  resurrectionTimes: int,
  homeQuickTimes: int,
});
