/*
 * Builds the tables of the flying home: the ship, its cabins by kind and level, their yield and
 * prices, and the food cooked aboard. Most rows are computed from the level, and one list of steps
 * supplies the conditions and costs for the ship and its cabins alike. Ids made of the kind times
 * 10000 plus a running number tie a cabin's rows to its kind, so the numbers in Cabin must not
 * change lightly.
 */
import { ItemId, items } from "./itemIds.ts";
import type { SourceRow } from "./source.ts";
import { levels, plus } from "./stats.ts";

/** Cabins are numbered by their kind. */
const Cabin = { Bridge: 1, Energy: 2, Kitchen: 3, Dormitory: 4 };
/** In front stands what there is of all kinds together. */
const byKind = (all: number, bridge: number, energy: number, kitchen: number, dormitory: number) => [
  all,
  bridge,
  energy,
  kitchen,
  dormitory,
];

/**
 * The skinId refers to the "kite" row of the skin table in heroes.ts, and the shipID in
 * homeBridgeLevel refers back to this id.
 */
export const ship: SourceRow<"ship">[] = [
  {
    id: 1,
    name: "小风筝号",
    skinId: 4301,
    scale: 1,
    width: 160,
    height: 120,
    attribute: 1,
    sightArea: [600, 600, 400, 400],
    pursueSightX: 1200,
    pursueSightY: 800,
    patrolRadius: 300,
    probeRadius: 900,
    skillIds: [5210],
    btId: 31,
  },
];

/**
 * Raising this takes more than the number: the list of steps and the list of kitchens per level
 * each need an entry for every level.
 */
const LEVELS = 5;

/**
 * Taken from the parameter of items, so the prices below are checked against the item names it
 * accepts.
 */
type Costs = Parameters<typeof items>[0];

/** What the step from each level to the next asks for. The whole ship takes it at once. */
const steps: { levelUpCondition: number[][]; cost: Costs }[] = [
  { levelUpCondition: [[1, 1, 5]], cost: { Money: 60000, FloatingWood: 5 } },
  { levelUpCondition: [[1, 2, 7]], cost: { Money: 150000, FloatingWood: 15 } },
  {
    levelUpCondition: [
      [1, 2, 10],
      [2, Cabin.Kitchen, 2, 3],
    ],
    cost: { Money: 500000, FloatingWood: 60 },
  },
  { levelUpCondition: [[1, 3, 14]], cost: { Money: 1500000, FloatingWood: 150 } },
  { levelUpCondition: [], cost: {} },
];
/**
 * Level 1 reads the first entry, the step to level 2. The last level reads the empty entry at the
 * end, which leaves it without conditions or costs. A level beyond the list would throw while the
 * module loads.
 */
const stepFrom = (level: number) => {
  const { levelUpCondition, cost } = steps[level - 1];
  return { levelUpCondition, cost: items(cost) };
};

/**
 * Levels 1 to 5 allow 1, 1, 2, 2 and 3 kitchens. The highest number matches the three kitchen
 * prices in cabinPrices, so both have to grow together.
 */
const kitchensAt = (level: number) => [1, 1, 2, 2, 3][level - 1];

/**
 * The leading 2 in num counts the one bridge and the one energy cabin. At level 3 there are two
 * kitchens and three dormitories, giving [7, 1, 1, 2, 3], where the first number must stay the sum
 * of the rest. In the level list the bridge has the top level 5 throughout, while the other kinds
 * follow the ship's level.
 */
export const homeBridgeLevel: SourceRow<"homeBridgeLevel">[] = levels(1, LEVELS, (level) => ({
  id: level,
  shipID: 1,
  editWidth: 3600,
  editHight: 1800,
  num: byKind(2 + kitchensAt(level) + level, 1, 1, kitchensAt(level), level),
  allNum: 4 + level * 2,
  level: byKind(level, LEVELS, level, level, level),
  att: plus({ HEALTH_MAX: 50 * level }),
  ...stepFrom(level),
}));

/** `cabinmapId` is how it looks from outside. */
export const homeCabin: SourceRow<"homeCabin">[] = [
  { id: Cabin.Bridge, type: 0, name: "舰桥", icon: "bridge.png", bgName: "cabinBridge" },
  { id: Cabin.Energy, type: 2, name: "能量舱", icon: "energy.png", bgName: "cabinEnergy", population: 1 },
  { id: Cabin.Kitchen, type: 2, name: "厨房", icon: "kitchen.png", bgName: "cabinKitchen", population: 1 },
  { id: Cabin.Dormitory, type: 1, name: "船员舱", icon: "dormitory.png", bgName: "cabinDormitory", population: 1 },
].map((row) => ({ ...row, cabinmapId: 1950 + row.id }));

/**
 * In seconds, the unit of the times in homeCabinLevel, where eight hours come to 28800.
 */
const HOUR = 3600;

/** What each kind of cabin brings forth: a loot every hour, and coins a minute. */
const output: Record<number, { loot: number; coins: (level: number) => number }> = {
  [Cabin.Bridge]: { loot: 3003, coins: (level) => 50 + 15 * level },
  [Cabin.Energy]: { loot: 3001, coins: (level) => 50 + 15 * level },
  [Cabin.Kitchen]: { loot: 3002, coins: (level) => 5 + level },
  [Cabin.Dormitory]: { loot: 3004, coins: (level) => 5 + level },
};

/**
 * Makes one row for each kind and level: a kitchen, kind 3, at level 2 has id 30002 and brings 7
 * coins every 60 seconds. Every kind in Cabin needs an entry in output, or reading its loot
 * throws.
 */
export const homeCabinLevel: SourceRow<"homeCabinLevel">[] = Object.values(Cabin).flatMap((kind) =>
  levels(1, LEVELS, (level) => ({
    id: kind * 10000 + level,
    rewardLootId: [output[kind].loot],
    time: [HOUR],
    moneyTime: 60,
    moneyRewardNum: output[kind].coins(level),
    maxRewardTime: 8 * HOUR,
    ...stepFrom(level),
  })),
);

/** The price of the first cabin of a kind, of the second and so on. Dormitories come with the ship. */
const cabinPrices: Record<number, Costs[]> = {
  [Cabin.Bridge]: [{}],
  [Cabin.Energy]: [{}],
  [Cabin.Kitchen]: [{ Money: 20000 }, { Money: 100000, FloatingWood: 10 }, { Money: 300000, FloatingWood: 20 }],
  [Cabin.Dormitory]: Array(LEVELS).fill({}),
};

/** From 41001 on, of one more room in a dormitory. */
export const homeCabinNum: SourceRow<"homeCabinNum">[] = [
  ...Object.entries(cabinPrices).flatMap(([kind, prices]) =>
    prices.map((cost, i) => ({ id: Number(kind) * 10000 + i + 1, cost: items(cost) })),
  ),
  ...levels(1, 9, (room) => ({ id: 41000 + room, cost: room > 1 ? items({ Money: 30000 * (room - 1) }) : [] })),
];

export const homeEnergyLevel: SourceRow<"homeEnergyLevel">[] = levels(1, LEVELS, (level) => ({
  id: level,
  expMax: 20000 * level,
}));

/**
 * The ids are item ids, shared with the cooking table, so a new dish needs a row in both.
 */
export const homeFood: SourceRow<"homeFood">[] = [
  {
    id: ItemId.MushroomSoup,
    time: 300,
    foodLevel: 1,
    foodQuality: 2,
    needKitchenLevel: 1,
    cost: items({ Mushroom: 4, DriedFish: 2 }),
  },
  {
    id: ItemId.FishPie,
    time: 600,
    foodLevel: 2,
    foodQuality: 2,
    needKitchenLevel: 2,
    cost: items({ Mushroom: 1, DriedFish: 3 }),
  },
  {
    id: ItemId.CloudFeast,
    time: 1200,
    foodLevel: 3,
    foodQuality: 3,
    needKitchenLevel: 4,
    cost: items({ Mushroom: 8, DriedFish: 4 }),
  },
];

/**
 * Lists all dishes a kitchen can cook at its level, not just the new ones: levels 2 and 3 offer
 * two dishes, levels 4 and 5 all three. A dish without a needed level counts as 0 and is available
 * from the start. The food table has to stand above, because it is read while this one is built.
 */
export const homeKitchenLevel: SourceRow<"homeKitchenLevel">[] = levels(1, LEVELS, (level) => ({
  id: level,
  warehouseCeiling: 10 * level,
  foodid: homeFood.filter(({ needKitchenLevel = 0 }) => needKitchenLevel <= level).map(({ id }) => id),
}));
/**
 * Rooms grow by two a level, from 1 to 9 at level 5, which is as far as the room prices in
 * homeCabinNum reach.
 */
export const homeDormisryLevel: SourceRow<"homeDormisryLevel">[] = levels(1, LEVELS, (level) => ({
  id: level,
  roomNum: 2 * level - 1,
  decorateNum: 8 + 4 * level,
  att: plus({ HEALTH_MAX: 20 * level }),
}));
export const homeBlacksmithShop: SourceRow<"homeBlacksmithShop">[] = [
  { id: Cabin.Bridge, cumulativeLuckyMax: 1000, dailyLuckyMax: 100 },
];

export const cooking: SourceRow<"cooking">[] = [
  { id: ItemId.MushroomSoup, useNumMax: [10, 20], att: plus({ HEALTH_MAX: 10 }) },
  { id: ItemId.FishPie, useNumMax: [10, 20], att: plus({ ATK: 1 }) },
  { id: ItemId.CloudFeast, useNumMax: [5, 10], att: plus({ HEALTH_MAX: 30, ATK: 2 }) },
];
