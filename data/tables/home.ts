import { ItemId, items } from "./itemIds.ts";
import type { SourceRow } from "./source.ts";
import { levels, plus } from "./stats.ts";

/** Cabins are numbered by their kind. */
const Cabin = { Bridge: 1, Energy: 2, Kitchen: 3, Dormitory: 4 };
const byKind = (bridge: number, energy: number, kitchen: number, dormitory: number) => [
  0,
  bridge,
  energy,
  kitchen,
  dormitory,
];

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

export const homeBridgeLevel: SourceRow<"homeBridgeLevel">[] = levels(1, 3, (level) => ({
  id: level,
  shipID: 1,
  editWidth: 3600,
  editHight: 1800,
  num: byKind(1, 1, 1, 1 + level),
  allNum: 4 + level * 2,
  level: byKind(3, level * 2, level * 2, level * 2),
  levelUpCondition: [[1, level, level * 5]],
  cost: items({ Money: 200000 * level, FloatingWood: 10 * level }),
  att: plus({ HEALTH_MAX: 50 * level }),
}));

export const homeCabin: SourceRow<"homeCabin">[] = [
  { id: Cabin.Bridge, type: 0, name: "舰桥", icon: "bridge.png", bgName: "bridge" },
  { id: Cabin.Energy, type: 2, name: "能量舱", icon: "energy.png", bgName: "energy", population: 1 },
  { id: Cabin.Kitchen, type: 2, name: "厨房", icon: "kitchen.png", bgName: "kitchen", population: 1 },
  { id: Cabin.Dormitory, type: 1, name: "船员舱", icon: "dormitory.png", bgName: "dormitory", population: 1 },
];

export const homeCabinLevel: SourceRow<"homeCabinLevel">[] = Object.values(Cabin).flatMap((kind) =>
  levels(1, 6, (level) => ({
    id: kind * 10000 + level,
    rewardLootId: [3001],
    time: [Math.round(3600 / level)],
    moneyTime: 60,
    moneyRewardNum: 500 * level,
    maxRewardTime: 8 * 3600,
    cost: items({ Money: 50000 * level, FloatingWood: 3 * level }),
  })),
);

/** The price of one more cabin of a kind; from 41001 on, of one more room in a dormitory. */
export const homeCabinNum: SourceRow<"homeCabinNum">[] = [
  ...Object.values(Cabin).flatMap((kind) => levels(1, 4, (number) => kind * 10000 + number)),
  ...levels(1, 9, (room) => 41000 + room),
].map((id) => ({ id, cost: items({ Money: 50000 * (id % 1000) }) }));

export const homeEnergyLevel: SourceRow<"homeEnergyLevel">[] = levels(1, 6, (level) => ({
  id: level,
  expMax: 20000 * level,
}));
export const homeKitchenLevel: SourceRow<"homeKitchenLevel">[] = levels(1, 6, (level) => ({
  id: level,
  warehouseCeiling: 10 * level,
  foodid: [ItemId.MushroomSoup],
}));
export const homeDormisryLevel: SourceRow<"homeDormisryLevel">[] = levels(1, 6, (level) => ({
  id: level,
  roomNum: Math.min(9, level + 1),
  decorateNum: 4 + level,
  att: plus({ HEALTH_MAX: 20 * level }),
}));
export const homeBlacksmithShop: SourceRow<"homeBlacksmithShop">[] = [
  { id: Cabin.Bridge, cumulativeLuckyMax: 1000, dailyLuckyMax: 100 },
];

export const homeFood: SourceRow<"homeFood">[] = [
  {
    id: ItemId.MushroomSoup,
    time: 60,
    foodLevel: 1,
    foodQuality: 2,
    needKitchenLevel: 1,
    cost: items({ Mushroom: 3, DriedFish: 1 }),
  },
];
export const cooking: SourceRow<"cooking">[] = [
  { id: ItemId.MushroomSoup, useNumMax: [10, 20], att: plus({ HEALTH_MAX: 10 }) },
];

const furniture = (
  area: number,
  n: number,
  typeId: number,
  name: string,
  desc: string,
  more = {},
): SourceRow<"homeDecrate"> => {
  const id = 2000000 + area * 10000 + n;
  return {
    id,
    name,
    desc,
    type: area,
    typeId,
    activeIcon: `${id}.png`,
    unActiveIcon: `${id}_small.png`,
    taskAddCD: 3600,
    taskChance: [1],
    homeDecrateTask: [101],
    cost: items({ FloatingWood: 2, CloudCloth: 1 }),
    ...more,
  };
};

/** Ground, walls and ceiling; the numbers of each have no gaps. */
export const homeDecrate: SourceRow<"homeDecrate">[] = [
  furniture(1, 1, 1, "甲板地板", "踩上去会吱呀作响。"),
  furniture(1, 2, 2, "摇椅", "风大的时候不用自己摇。", { suitId: 1, suitTaskChance: [1], suitDailyTaskId: [101] }),
  furniture(1, 3, 3, "吊床", "船晃，它就不晃。", { suitId: 1, suitTaskChance: [1], suitDailyTaskId: [101] }),
  furniture(2, 1, 1, "木板墙", "留着一扇看云的小窗。"),
  furniture(2, 2, 2, "圆舷窗", "每天换一片风景。", { suitId: 1, suitTaskChance: [1], suitDailyTaskId: [101] }),
  furniture(3, 1, 1, "帆布顶棚", "下雨时会唱歌。"),
  furniture(3, 2, 2, "风铃灯", "住着一只怕黑的灯灵。"),
];
export const homeDecrateSuit: SourceRow<"homeDecrateSuit">[] = [
  {
    id: 1,
    name: "水手小屋",
    schedule: 1,
    decrate: [2010002, 2010003, 2020002],
    allSuitReward: [[0, 9]],
    openCondition: [[1, 1]],
    attId: 1,
  },
];
export const homeDecrateAttribute: SourceRow<"homeDecrateAttribute">[] = [
  { id: 1, vocation: [0], att: plus({ HEALTH_MAX: 60 }) },
];
export const homeRoomDeafultDecrate: SourceRow<"homeRoomDeafultDecrate">[] = levels(1, 9, (room) => ({
  id: room,
  groundId: 2010001,
  wallId: 2020001,
  topId: 2030001,
}));
