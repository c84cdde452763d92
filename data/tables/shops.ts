/*
 * Builds the fixed data rows for buying and rewards: shop wares, black markets and their offers,
 * sign-in days, online rewards, use costs and VIP levels. Shop rows pass through one small builder
 * that fills the shared fields, while the longer tables are computed from short source lists or
 * from formulas over a number range. Everything is evaluated once, when the module loads, so a
 * helper or source list has to stand above the table that calls it. Black market rows and their
 * offers are tied together by market number alone.
 */
import { ShopDeliveryType, ShopLimitType } from "../../src/model/shop/shopTypes.ts";
import type { ItemCounts } from "./itemIds.ts";
import { ItemId, items } from "./itemIds.ts";
import type { SourceRow } from "./source.ts";
import { levels } from "./stats.ts";

/**
 * One row shape serves nearly every shop table below, so a change to the shopMarket row type
 * reaches the special, diamond, gift bag and furniture lists too.
 */
type Ware = SourceRow<"shopMarket">;

/** Everybody sees it. */
const FOR_ALL = 0;

/**
 * The extra fields are spread last, so they override the defaults above them. That is how soul()
 * turns an Item delivery into an Artifacts one while reusing this builder. The parameter's type is
 * inferred as {}, so the compiler does not check the spelling of keys passed in it. A ware without
 * extras gets no limitType or limitNum at all, rather than a zero. Ids restart in each table and
 * need only differ within it.
 */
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
  showType: FOR_ALL,
  deliveryType: ShopDeliveryType.Item,
  deliveryParam,
  deliveryNum,
  cost,
  ...more,
});
/**
 * Returns just the two limit fields, ready to be passed as the extras of ware() or spread among
 * others, as the gift box with a begin and end time does.
 */
const perDay = (limitNum: number) => ({ limitType: ShopLimitType.Day, limitNum });
/**
 * Also the default of soul(): a soul given no fifth argument gets a limit of 2 a week. Passing
 * another limit replaces both fields together, so perMonth(1) leaves nothing of the weekly one
 * behind.
 */
const perWeek = (limitNum: number) => ({ limitType: ShopLimitType.Week, limitNum });
const perMonth = (limitNum: number) => ({ limitType: ShopLimitType.Month, limitNum });

/** The soul of an old machine. */
const soul = (id: number, name: string, artifact: number, cost: Ware["cost"], more = perWeek(2)): Ware =>
  ware(id, name, artifact, 1, cost, { deliveryType: ShopDeliveryType.Artifacts, ...more });

/** Strength, time and keepsakes. Nothing here wins a fight by itself. */
export const shopSpecial: Ware[] = [
  ware(1, "热姜茶", ItemId.GingerTea, 1, items({ Diamond: 20 }), perDay(5)),
  ware(10, "匠人的礼盒", ItemId.GiftBox, 2, items({ Diamond: 60 }), {
    ...perMonth(1),
    beginTime: [2026, 0, 1],
    endTime: [2028, 0, 1],
  }),
  ware(11, "云间花", ItemId.Flower, 1, items({ Honor: 5 }), perDay(5)),
  ware(2, "匠人的礼盒", ItemId.GiftBox, 1, items({ Diamond: 60 }), perWeek(3)),
  ware(15, "星砂", ItemId.StarSand, 20, items({ Diamond: 30 }), perDay(5)),
  ware(3, "旧航海日志", ItemId.WisdomScroll, 1, items({ Diamond: 80 }), perWeek(2)),
  ware(12, "贵族名帖", ItemId.NobleCard, 1, items({ Diamond: 100 }), perWeek(1)),
  soul(4, "旧罗盘", 1003003, items({ Diamond: 60 })),
  soul(6, "断剑残片", 1083002, items({ Diamond: 80 })),
  soul(5, "追风之羽", 1085001, items({ Diamond: 120 })),
  soul(9, "齿轮心", 1094001, items({ Diamond: 120 })),
  soul(7, "第一盏灯", 1015001, items({ Diamond: 120 })),
  soul(8, "老渔夫的浮标", 1025001, items({ Diamond: 120 })),
  // Nothing else gives these: worth a week of saving
  soul(21, "无名者的披风", 1086005, items({ Diamond: 880 }), perMonth(1)),
  soul(22, "龙骨碎片", 1096002, items({ Diamond: 880 }), perMonth(1)),
  soul(23, "守夜人的钟", 1016002, items({ Diamond: 880 }), perMonth(1)),
  soul(24, "云鲸的耳语", 1026002, items({ Diamond: 880 }), perMonth(1)),
  soul(25, "磨亮的钟锤", 1036002, items({ Diamond: 880 }), perMonth(1)),
  soul(13, "钟塔之心", 1004001, items({ Honor: 150 }), perMonth(1)),
  soul(14, "不灭灯芯", 1005002, items({ Honor: 300 }), perMonth(1)),
  // Who has woken all his souls has no use for what wakes them
  ware(16, "星砂", ItemId.StarSand, 20, items({ ArtifactPieces: 500 }), perDay(3)),
  // For those who fight in the arena, whose shop button leads here
  ware(31, "热姜茶", ItemId.GingerTea, 1, items({ Arena: 200 }), perDay(2)),
  ware(32, "漂流木箱", ItemId.DriftingBox, 1, items({ Arena: 400 }), perDay(2)),
  ware(33, "匠人的礼盒", ItemId.GiftBox, 1, items({ Arena: 1500 }), perWeek(2)),
];
/** What gold buys: first clothes, then what gear and skills grow by, then friends to save for. */
export const shopMarket: Ware[] = [
  ware(21, "防滑靴", ItemId.DeckBoots, 1, items({ Money: 40000 }), perMonth(1)),
  ware(22, "皮手套", ItemId.LeatherGloves, 1, items({ Money: 40000 }), perMonth(1)),
  ware(23, "云丝外套", ItemId.SilkCoat, 1, items({ Money: 60000 }), perMonth(1)),
  ware(2, "黄铜齿轮", ItemId.Cogwheel, 5, items({ Money: 25000 }), perDay(10)),
  ware(1, "星砂", ItemId.StarSand, 5, items({ Money: 60000 }), perDay(5)),
  ware(8, "小瓶经验", ItemId.ExpBottle, 1, items({ Money: 40000 }), perDay(3)),
  ware(7, "云朵派", ItemId.HotPie, 1, items({ Money: 60000 }), perDay(2)),
  ware(9, "漂流木箱", ItemId.DriftingBox, 1, items({ Money: 80000 }), perDay(3)),
  ware(3, "灯油", ItemId.LampOil, 1, items({ Money: 30000 }), perDay(10)),
  ware(10, "器魂碎片", ItemId.ArtifactPieces, 100, items({ Bill: 10 }), perWeek(5)),
  ware(11, "云鹿的缰绳", ItemId.DeerReins, 1, items({ Money: 600000 }), perWeek(1)),
  ware(12, "发条小跳", ItemId.SpringFrog, 1, items({ Money: 888888 }), perMonth(1)),
  // For what else would only pile up
  ware(13, "一袋金币", ItemId.CoinBag, 1, items({ StarSand: 120 }), perDay(3)),
  ware(16, "一袋金币", ItemId.CoinBag, 1, items({ Bill: 60 }), perDay(3)),
  ware(14, "疾风石", ItemId.GaleGem, 1, items({ Smelt: 500 }), perDay(1)),
  ware(15, "漂流木箱", ItemId.DriftingBox, 1, items({ Smelt: 200 }), perDay(2)),
  // For those who work for their guild
  ware(31, "漂流木箱", ItemId.DriftingBox, 1, items({ GuildMoney: 60 }), perDay(4)),
  ware(32, "匠人的礼盒", ItemId.GiftBox, 1, items({ GuildMoney: 300 }), perWeek(1)),
];
/**
 * Both packs give 10 diamonds for each RMB (60 for 6, 300 for 30), so the larger one carries no
 * discount. Neither row has limit fields.
 */
export const shopDiamons: Ware[] = [
  ware(1, "一把钻石", ItemId.Diamond, 60, items({ RMB: 6 })),
  ware(2, "一袋钻石", ItemId.Diamond, 300, items({ RMB: 30 })),
];
/**
 * The limit written out here is the same pair of fields that perMonth(1) returns.
 */
export const shopGiftBag: Ware[] = [
  ware(1, "启航礼包", ItemId.GiftBox, 2, items({ Diamond: 100 }), { limitType: ShopLimitType.Month, limitNum: 1 }),
];
/**
 * Only the first row carries a limit. It repeats the price and daily limit of the same box in
 * shopMarket, but the two are separate literals, so changing one leaves the other as it was.
 */
export const shopMessyGoods: Ware[] = [
  ware(1, "漂流木箱", ItemId.DriftingBox, 1, items({ Money: 80000 }), perDay(3)),
  ware(2, "云蘑菇", ItemId.Mushroom, 3, items({ Money: 20000 })),
  ware(3, "风干鱼", ItemId.DriedFish, 1, items({ Money: 20000 })),
  ware(4, "补签券", ItemId.SignInTicket, 1, items({ Diamond: 30 })),
  ware(5, "贵族名帖", ItemId.NobleCard, 1, items({ Diamond: 100 })),
  ware(6, "云鹿的缰绳", ItemId.DeerReins, 1, items({ Diamond: 200 })),
];
/**
 * Five pieces for 40000 come to 8000 each, cheaper than the 50000 that the second black market
 * asks for the same five.
 */
export const shopFurniture: Ware[] = [ware(1, "浮空木", ItemId.FloatingWood, 5, items({ Money: 40000 }))];
/**
 * Typed as its own row kind although ware() returns a shopMarket row, so this compiles only while
 * the two row types stay compatible.
 */
export const shopClothing: SourceRow<"shopClothing">[] = [
  ware(1, "云丝布", ItemId.CloudCloth, 5, items({ Money: 40000 })),
];

/**
 * Each id is also a key of the goods table below, which becomes the market field of its offers. A
 * new market needs a row here and a list there under the same number.
 */
export const blackMarket: SourceRow<"blackMarket">[] = [
  { id: 1, heroNum: 1, heroLevel: 5, refreshCost: items({ Diamond: 10 }) },
  { id: 2, heroNum: 1, heroLevel: 8, refreshCost: items({ Cogwheel: 10 }) },
  { id: 3, heroNum: 3, heroLevel: 8, refreshCost: items({ Bill: 10 }) },
];

/**
 * Output and cost take their types from the final row, so they follow it when it changes. A weight
 * is written only where it should differ from the default of 50.
 */
interface Goods extends Pick<SourceRow<"blackMarketGoods">, "output" | "cost"> {
  weight?: number;
}

/** Each market deals in what whoever may enter it can use. */
const goods: Record<number, Goods[]> = {
  1: [
    { output: items({ StarSand: 5 }), cost: items({ Bill: 5 }) },
    { output: items({ StarSand: 10 }), cost: items({ Money: 90000 }) },
    { output: items({ Cogwheel: 20 }), cost: items({ Money: 70000 }) },
    { output: items({ Magnifier: 2 }), cost: items({ Money: 50000 }) },
    { output: items({ ExpBottle: 2 }), cost: items({ Money: 60000 }) },
    { output: items({ GingerTea: 1 }), cost: items({ Money: 50000 }) },
    { output: items({ DriftingBox: 1 }), cost: items({ Bill: 10 }) },
    { output: items({ WindCutter: 1 }), cost: items({ Money: 150000 }), weight: 20 },
    { output: items({ SteamHammer: 1 }), cost: items({ Money: 150000 }), weight: 20 },
  ],
  2: [
    { output: items({ FireGem: 1 }), cost: items({ Money: 120000 }) },
    { output: items({ TideGem: 1 }), cost: items({ Money: 120000 }) },
    { output: items({ Magnifier: 3 }), cost: items({ Money: 70000 }) },
    { output: items({ CloudCloth: 5 }), cost: items({ Money: 50000 }) },
    { output: items({ FloatingWood: 5 }), cost: items({ Money: 50000 }) },
    { output: items({ ArtifactPieces: 100 }), cost: items({ Bill: 8 }) },
    { output: items({ CogBracer: 1 }), cost: items({ Diamond: 120 }), weight: 20 },
    { output: items({ GaleGem: 1 }), cost: items({ Bill: 30 }), weight: 20 },
  ],
  3: [
    { output: items({ StarSand: 30 }), cost: items({ Money: 240000 }) },
    { output: items({ Cogwheel: 50 }), cost: items({ Money: 160000 }) },
    { output: items({ GaleGem: 1 }), cost: items({ Arena: 60 }) },
    { output: items({ GiftBox: 1 }), cost: items({ Bill: 20 }) },
    { output: items({ ArtifactPieces: 300 }), cost: items({ Arena: 50 }) },
    { output: items({ DeerReins: 1 }), cost: items({ Bill: 60 }), weight: 20 },
    { output: items({ MorningStar: 1 }), cost: items({ Money: 600000 }), weight: 10 },
    { output: items({ Keel: 1 }), cost: items({ Money: 600000 }), weight: 10 },
  ],
};
/**
 * Ids are market times 100 plus the place in the list, from 1: the third offer of market 2 becomes
 * 203. Inserting an offer in the middle therefore renumbers those after it, and a 101st offer in
 * market 1 would collide with 201. Object keys arrive as strings, hence Number(). The default
 * weight stands before the spread so that an offer's own weight wins.
 */
export const blackMarketGoods: SourceRow<"blackMarketGoods">[] = Object.entries(goods).flatMap(([market, offers]) =>
  offers.map((offer, i) => ({ id: Number(market) * 100 + i + 1, market: Number(market), weight: 50, ...offer })),
);

/** Rare ones are worth a long way. */
const rareDays: Record<number, ItemCounts> = {
  7: { DeerReins: 1 },
  14: { GiftBox: 2 },
  21: { Diamond: 100 },
  28: { DeerReins: 1 },
  30: { Diamond: 200 },
};
/**
 * Repeats every six days, counted from day 1, and rare days do not pause the count. Day 7 falls on
 * the first entry but gives its rare reward instead, and day 8 goes on with the second, 50000
 * Money. Adding or removing an entry shifts the later plain days.
 */
const plainDays: ItemCounts[] = [
  { Diamond: 20 },
  { Money: 50000 },
  { StarSand: 5 },
  { GingerTea: 1 },
  { Cogwheel: 10 },
  { ExpBottle: 2 },
];
/**
 * Keep these ascending, since the place in the list sets the number of boxes: day 3 gives one, day
 * 7 two, and day 28 five.
 */
const boxDays = [3, 7, 14, 21, 28];

/**
 * A rare reward and a box are decided separately. Day 3 has a box beside a plain reward, day 30 is
 * rare without a box, and day 14 has both. Spreading false adds nothing, so days without a box
 * lack the two cumulative fields entirely.
 */
export const signin: SourceRow<"signin">[] = levels(1, 30, (day) => ({
  id: day,
  reward: items(rareDays[day] ?? plainDays[(day - 1) % plainDays.length]),
  isRare: day in rareDays ? 1 : 0,
  ...(boxDays.includes(day) && { cumulativeId: ItemId.SignInBox, cumulativeNum: 1 + boxDays.indexOf(day) }),
}));

/**
 * Both rows below hold this same array, not copies, so changing it in place through one row would
 * change the other. Each reward there names five items, as many as there are entries here.
 */
const ONLINE = [60, 300, 900, 1800, 3600];

/**
 * The first row leaves out heroNum and heroLevel; only the second sets them.
 */
export const onLine: SourceRow<"onLine">[] = [
  { id: 1, onLine: ONLINE, reward: items({ Money: 20000, StarSand: 2, GingerTea: 1, Honor: 10, Diamond: 30 }) },
  {
    ...{ id: 2, heroNum: 1, heroLevel: 8, onLine: ONLINE },
    reward: items({ Money: 60000, StarSand: 5, GingerTea: 1, Honor: 20, Diamond: 30 }),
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

/**
 * The exp value grows with the square of the next level: 100, 400, 900 and 1600 for levels 0 to 3.
 * Most allowances rise by a fixed step, so level 3 has a physicalStrength of 150 and a maximum of
 * 650, while hangUpTime stays at 28800 and the stage counts do not change. The two stage arrays
 * are read by position, so their order and their length of seven must stay in step.
 */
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
