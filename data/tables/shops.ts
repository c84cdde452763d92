import { ShopDeliveryType, ShopLimitType } from "../../src/model/shop/shopTypes.ts";
import { ItemId, items } from "./itemIds.ts";
import type { SourceRow } from "./source.ts";
import { levels } from "./stats.ts";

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

/** The soul of an old machine. */
const soul = (id: number, name: string, artifact: number, diamonds: number): Ware =>
  ware(id, name, artifact, 1, items({ Diamond: diamonds }), {
    deliveryType: ShopDeliveryType.Artifacts,
    limitType: ShopLimitType.Week,
    limitNum: 5,
  });

export const shopSpecial: Ware[] = [
  ware(1, "热姜茶", ItemId.GingerTea, 1, items({ Diamond: 20 }), perDay(5)),
  ware(2, "匠人的礼盒", ItemId.GiftBox, 1, items({ Diamond: 60 }), { limitType: ShopLimitType.Week, limitNum: 3 }),
  ware(3, "旧航海日志", ItemId.WisdomScroll, 1, items({ Diamond: 80 }), { limitType: ShopLimitType.Week, limitNum: 2 }),
  soul(4, "旧罗盘", 1003003, 60),
  soul(5, "追风之羽", 1085001, 120),
  soul(6, "断剑残片", 1083002, 80),
  soul(7, "第一盏灯", 1015001, 120),
  soul(8, "老渔夫的浮标", 1025001, 120),
  soul(9, "齿轮心", 1094001, 120),
];
export const shopMarket: Ware[] = [
  ware(1, "星砂", ItemId.StarSand, 1, items({ Money: 20000 }), perDay(20)),
  ware(2, "黄铜齿轮", ItemId.Cogwheel, 5, items({ Money: 15000 })),
  ware(3, "灯油", ItemId.LampOil, 1, items({ Money: 30000 }), perDay(10)),
  ware(4, "鉴定放大镜", ItemId.Magnifier, 1, items({ Money: 50000 }), perDay(5)),
  ware(5, "赤焰石", ItemId.FireGem, 1, items({ Money: 120000 }), perDay(2)),
  ware(6, "碧潮石", ItemId.TideGem, 1, items({ Money: 120000 }), perDay(2)),
  ware(7, "云朵派", ItemId.HotPie, 1, items({ Money: 60000 }), perDay(2)),
];
export const shopDiamons: Ware[] = [
  ware(1, "一把云钻", ItemId.Diamond, 60, items({ RMB: 6 })),
  ware(2, "一袋云钻", ItemId.Diamond, 300, items({ RMB: 30 })),
];
export const shopGiftBag: Ware[] = [
  ware(1, "启航礼包", ItemId.GiftBox, 2, items({ Diamond: 100 }), { limitType: ShopLimitType.Month, limitNum: 1 }),
];
export const shopMessyGoods: Ware[] = [
  ware(1, "漂流木箱", ItemId.DriftingBox, 1, items({ Money: 80000 }), perDay(3)),
  ware(2, "云蘑菇", ItemId.Mushroom, 3, items({ Money: 20000 })),
  ware(3, "风干鱼", ItemId.DriedFish, 1, items({ Money: 20000 })),
  ware(4, "补签券", ItemId.SignInTicket, 1, items({ Diamond: 30 })),
  ware(5, "贵族名帖", ItemId.NobleCard, 1, items({ Diamond: 100 })),
  ware(6, "云鹿的缰绳", ItemId.DeerReins, 1, items({ Diamond: 200 })),
];
export const shopFurniture: Ware[] = [ware(1, "浮空木", ItemId.FloatingWood, 5, items({ Money: 40000 }))];
export const shopClothing: SourceRow<"shopClothing">[] = [
  ware(1, "云丝布", ItemId.CloudCloth, 5, items({ Money: 40000 })),
];

export const blackMarket: SourceRow<"blackMarket">[] = [
  { id: 1, heroNum: 1, heroLevel: 5, refreshCost: items({ Diamond: 10 }) },
];
export const blackMarketGoods: SourceRow<"blackMarketGoods">[] = [
  { id: 1, market: 1, weight: 50, output: items({ StarSand: 5 }), cost: items({ Bill: 20 }) },
  { id: 2, market: 1, weight: 30, output: items({ DriftingBox: 1 }), cost: items({ Bill: 40 }) },
  { id: 3, market: 1, weight: 20, output: items({ CogBracer: 1 }), cost: items({ Diamond: 120 }) },
];

/** A box every seventh day. */
export const signin: SourceRow<"signin">[] = levels(1, 30, (day) => ({
  id: day,
  reward: [
    [
      [ItemId.Diamond, 10],
      [ItemId.Money, 50000],
      [ItemId.StarSand, 2],
    ][day % 3] as [number, number],
  ],
  isRare: day % 10 === 0 ? 1 : 0,
  ...(day % 7 === 0 && { cumulativeId: ItemId.SignInBox, cumulativeNum: 1 }),
}));

export const onLine: SourceRow<"onLine">[] = [
  {
    id: 1,
    onLine: [60, 300, 900, 1800, 3600],
    reward: [
      [ItemId.Money, 20000],
      [ItemId.StarSand, 1],
      [ItemId.GingerTea, 1],
      [ItemId.Money, 100000],
      [ItemId.Diamond, 30],
    ],
  },
];

export const privilege: SourceRow<"privilege">[] = [{ id: 1, name: "月度船票", reward: items({ Diamond: 30 }) }];
export const firstPayReward: SourceRow<"firstPayReward">[] = [
  {
    id: 1,
    reward: items({ Diamond: 100, GiftBox: 1 }),
  },
];

/** Prices of the n-th use on a day: money of the home ship, its rewards, a revival. */
export const usageConsumption: SourceRow<"usageConsumption">[] = levels(1, 10, (times) => ({
  id: times,
  cost: [
    [ItemId.Diamond, 10 * times],
    [ItemId.Diamond, 15 * times],
    [ItemId.Diamond, 20 * times],
  ],
}));

export const vipLevel: SourceRow<"vipLevel">[] = levels(0, 3, (level) => ({
  id: level,
  exp: 100 * (level + 1) ** 2,
  moneyTreeTimes: 2 + level,
  moneyTreeBonusPct: level * 500,
  physicalStrength: 120 + level * 10,
  // What is found or bought may lie far above what rest brings
  physicalStrengthMax: 500 + level * 50,
  homeQuickTimes: 2 + level,
  hangUpTime: 8 * 3600,
  schoolTrainingTimes: 1 + level,
  slaughterCityTimes: 1 + level,
  jiuKaoTimes: 1 + level,
  // By kind: gold is the second, experience the third, gear the fourth, finds the seventh
  dailyStageTimes: [2, 2, 2, 2, 2, 2, 2],
  dailyStageHardTimes: [1, 1, 1, 1, 1, 1, 1],
  oneResurrectionTimes: 2,
  freeResurrectionTimes: 1,
  resurrectionTimes: 3 + level,
}));
