import { ShopDeliveryType, ShopLimitType } from "../../src/model/shop/shopTypes.ts";
import type { SourceRow } from "./source.ts";
import { levels } from "./stats.ts";

const MONEY = 11;
const DIAMONDS = 28;

type Ware = SourceRow<"shopMarket">;
const ware = (
  id: number,
  name: string,
  deliveryParam: number,
  deliveryNum: number,
  cost: Ware["cost"],
  more = {},
): Ware => ({
  id,
  name,
  showType: 1,
  deliveryType: ShopDeliveryType.Item,
  deliveryParam,
  deliveryNum,
  cost,
  ...more,
});
const perDay = (limitNum: number) => ({ limitType: ShopLimitType.Day, limitNum });

export const shopSpecial: Ware[] = [
  ware(1, "热姜茶", 20103, 1, [[DIAMONDS, 20]], perDay(5)),
  ware(2, "匠人的礼盒", 20112, 1, [[DIAMONDS, 60]], { limitType: ShopLimitType.Week, limitNum: 3 }),
];
export const shopMarket: Ware[] = [
  ware(1, "星砂", 20020, 1, [[MONEY, 200]], perDay(20)),
  ware(2, "黄铜齿轮", 20021, 5, [[MONEY, 150]]),
  ware(3, "灯油", 20104, 1, [[MONEY, 300]], perDay(10)),
];
export const shopDiamons: Ware[] = [
  ware(1, "一把云钻", DIAMONDS, 60, [[1, 6]]),
  ware(2, "一袋云钻", DIAMONDS, 300, [[1, 30]]),
];
export const shopGiftBag: Ware[] = [
  ware(1, "启航礼包", 20112, 2, [[DIAMONDS, 100]], { limitType: ShopLimitType.Month, limitNum: 1 }),
];
export const shopMessyGoods: Ware[] = [ware(1, "漂流木箱", 20111, 1, [[MONEY, 800]], perDay(3))];
export const shopFurniture: Ware[] = [ware(1, "浮空木", 20023, 5, [[MONEY, 400]])];
export const shopClothing: SourceRow<"shopClothing">[] = [ware(1, "云丝布", 20022, 5, [[MONEY, 400]])];

export const blackMarket: SourceRow<"blackMarket">[] = [
  { id: 1, heroNum: 1, heroLevel: 5, refreshCost: [[DIAMONDS, 10]] },
];
export const blackMarketGoods: SourceRow<"blackMarketGoods">[] = [
  { id: 1, market: 1, weight: 50, output: [[20020, 5]], cost: [[20, 20]] },
  { id: 2, market: 1, weight: 30, output: [[20111, 1]], cost: [[20, 40]] },
  { id: 3, market: 1, weight: 20, output: [[22008, 1]], cost: [[DIAMONDS, 120]] },
];

/** A box every seventh day. */
export const signin: SourceRow<"signin">[] = levels(1, 30, (day) => ({
  id: day,
  reward: [
    [
      [28, 10],
      [11, 500],
      [20020, 2],
    ][day % 3] as [number, number],
  ],
  isRare: day % 10 === 0 ? 1 : 0,
  ...(day % 7 === 0 && { cumulativeId: 20113, cumulativeNum: 1 }),
}));

export const onLine: SourceRow<"onLine">[] = [
  {
    id: 1,
    onLine: [60, 300, 900, 1800, 3600],
    reward: [
      [11, 200],
      [20020, 1],
      [20103, 1],
      [11, 1000],
      [28, 30],
    ],
  },
];

export const privilege: SourceRow<"privilege">[] = [{ id: 1, name: "月度船票", reward: [[DIAMONDS, 30]] }];
export const firstPayReward: SourceRow<"firstPayReward">[] = [
  {
    id: 1,
    reward: [
      [DIAMONDS, 100],
      [20112, 1],
    ],
  },
];

/** Prices of the n-th use on a day: money of the home ship, its rewards, a revival. */
export const usageConsumption: SourceRow<"usageConsumption">[] = levels(1, 10, (times) => ({
  id: times,
  cost: [
    [DIAMONDS, 10 * times],
    [DIAMONDS, 15 * times],
    [DIAMONDS, 20 * times],
  ],
}));

export const vipLevel: SourceRow<"vipLevel">[] = levels(0, 3, (level) => ({
  id: level,
  exp: 100 * (level + 1) ** 2,
  moneyTreeTimes: 2 + level,
  moneyTreeBonusPct: level * 500,
  physicalStrength: 120 + level * 10,
  physicalStrengthMax: 120 + level * 10,
  homeQuickTimes: 2 + level,
  hangUpTime: 8 * 3600,
  schoolTrainingTimes: 1 + level,
  slaughterCityTimes: 1 + level,
  jiuKaoTimes: 1 + level,
  dailyStageTimes: [2, 2, 2, 2],
  dailyStageHardTimes: [1, 1, 1, 1],
  oneResurrectionTimes: 2,
  freeResurrectionTimes: 1,
  resurrectionTimes: 3 + level,
}));
