/** Paid actions whose price rises with each use on one day. Each number is the key of its daily counter. */
export enum usageConsumption {
  HomeQuickMoney = 0,
  HomeQuickReward = 1,
  Resurrection = 2,
}
