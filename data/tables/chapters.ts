import { ChapterWinType, StageType } from "../../src/model/chapters/storyTypes.ts";
import { ItemId, items } from "./itemIds.ts";
import type { SourceRow } from "./source.ts";

type Stage = SourceRow<"storyInstanceEasyChapter">;

export const chapter: SourceRow<"chapter">[] = [
  { id: 1, name: "云港外海", sceneID: 1101 },
  { id: 2, name: "浮空遗迹", openCondition: 111001, sceneID: 1102 },
];

/** How a stage is played: 1 as a fight, 8 as a city. */
const FIGHT = 1;
const CITY = 8;

const stage = (row: Stage): Stage => ({
  chapterId: 1,
  type: StageType.trunk,
  storyType: FIGHT,
  storyWin: [ChapterWinType.KillAllMonster],
  storyLose: [1],
  storyTime: 300,
  storyStar: [1, 2, 8],
  starParams: ["", "", "20"],
  jumpLoading: 2,
  isChooseRole: true,
  ...row,
});

const city = (id: number, name: string): Stage =>
  stage({
    id,
    name,
    prefixName: name,
    storyType: CITY,
    storyWin: [],
    storyTime: 0,
    storyStar: [],
    stroyIds: [id],
    gateId: 1001,
  });

const meadow = { stroyIds: [1, 11], gateId: 1101, monsterIds: [20101, 20102] };
const hills = { stroyIds: [2], gateId: 1102, monsterIds: [20201, 20301] };

export const storyInstanceEasyChapter: Stage[] = [
  city(101, "云港"),
  city(999, "风船码头"),

  // The road of a new player: the fall from the sky, the first fight, a friend who joins
  stage({ id: 888, name: "坠船之夜", prefixName: "序章", stroyIds: [888], gateId: 1101, isTale: true }),
  stage({ id: 99901, name: "醒来的草甸", prefixName: "序章2", stroyIds: [99901], gateId: 1101, rewardFirst: 1001 }),
  stage({ id: 99900, name: "新的伙伴", prefixName: "相遇", stroyIds: [99900], gateId: 1102, storyWin: [5] }),

  stage({
    id: 1,
    name: "初风草甸",
    prefixName: "1-1",
    ...meadow,
    cost: items({ physicalStrength: 6 }),
    totalCombatEffectiveness: 900,
    rewardFirst: 1001,
    starRewards: [1002, 1002, 1002, 1003],
    reward: 1004,
    showRewards: ["1_11_200", "1_20020_2", "1_29_120"],
    legacyLibrary: 1,
  }),
  stage({
    id: 2,
    name: "风车坡",
    prefixName: "1-2",
    ...hills,
    prevID: 1,
    cost: items({ physicalStrength: 6 }),
    totalCombatEffectiveness: 1300,
    rewardFirst: 1001,
    starRewards: [1002, 1002, 1002, 1003],
    reward: 1004,
    showRewards: ["1_11_200", "1_20021_3", "1_29_150"],
    legacyLibrary: 1,
  }),
  stage({
    id: 111001,
    name: "整点的钟塔",
    prefixName: "1-3",
    stroyIds: [111001],
    gateId: 1102,
    monsterIds: [20202],
    prevID: 2,
    heroNum: 1,
    heroLevel: 5,
    cost: items({ physicalStrength: 8 }),
    totalCombatEffectiveness: 2400,
    rewardFirst: 1001,
    starRewards: [1002, 1002, 1002, 1003],
    reward: 1005,
    showRewards: ["1_28_20", "1_20111_1"],
    isOpenChapter: true,
  }),
  stage({
    id: 211001,
    chapterId: 2,
    name: "失落的航线",
    prefixName: "2-1",
    ...meadow,
    prevID: 111001,
    heroNum: 2,
    heroLevel: 8,
    cost: items({ physicalStrength: 8 }),
    totalCombatEffectiveness: 4000,
    rewardFirst: 1001,
    starRewards: [1002, 1002, 1002, 1003],
    reward: 1005,
  }),

  // Islands that drift together anew each time
  stage({
    id: 401,
    name: "漂流岛寻宝",
    prefixName: "寻宝",
    type: StageType.daily,
    subType: "2:3000",
    stroyIds: [401],
    randomMap: true,
    gateId: 1301,
    cost: items({ physicalStrength: 10 }),
    totalCombatEffectiveness: 1200,
    reward: 1004,
    kaiCoinNum: 50,
  }),
  stage({
    id: 411,
    name: "灯灵的回忆",
    prefixName: "回忆",
    type: StageType.daily,
    subType: "3:10",
    ...hills,
    cost: items({ physicalStrength: 10 }),
    totalCombatEffectiveness: 1200,
    reward: 1004,
  }),
];

export const storyInstanceHardChapter: SourceRow<"storyInstanceHardChapter">[] = [
  stage({
    id: 1,
    name: "暴风草甸",
    prefixName: "难1-1",
    ...meadow,
    heroNum: 1,
    heroLevel: 10,
    cost: items({ physicalStrength: 12 }),
    totalCombatEffectiveness: 3500,
    rewardFirst: 1001,
    reward: 1005,
  }),
];

/** A map of a stage with its monsters: pairs of a spawner on the map and a group. */
export const storyInstance: SourceRow<"storyInstance">[] = [
  { id: 101, mapName: "云港", mapId: 1001 },
  { id: 999, mapName: "风船码头", mapId: 1001 },
  { id: 888, mapName: "坠船之夜", mapId: 1101, seedGroup: [[1, 101]], trigger: [88801] },
  {
    id: 99901,
    mapName: "醒来的草甸",
    mapId: 1101,
    seedGroup: [
      [1, 101],
      [2, 102],
    ],
    trigger: [99902],
  },
  { id: 99900, mapName: "新的伙伴", mapId: 1102 },
  {
    id: 1,
    mapName: "初风草甸",
    mapId: 1101,
    gate: [1111],
    seedGroup: [
      [1, 101],
      [2, 102],
      [3, 301],
    ],
  },
  {
    id: 11,
    mapName: "风车坡顶",
    mapId: 1102,
    seedGroup: [
      [1, 102],
      [2, 103],
    ],
  },
  {
    id: 2,
    mapName: "风车坡",
    mapId: 1102,
    seedGroup: [
      [1, 201],
      [2, 301],
      [3, 302],
    ],
  },
  {
    id: 111001,
    mapName: "整点的钟塔",
    mapId: 1102,
    seedGroup: [
      [1, 201],
      [2, 202],
    ],
  },
  { id: 401, mapName: "漂流岛·岸", mapId: 1301, tags: ["start"], seedGroup: [[1, 101]] },
  { id: 402, mapName: "漂流岛·林", mapId: 1302, tags: ["end"], seedGroup: [[1, 301]] },
];

/** When all of a group are down, the story goes on. */
export const trigger: SourceRow<"trigger">[] = [
  { id: 88801, type: 2, seedType: [101], changeChapter: 99901 },
  { id: 99902, type: 4, isOnce: 1, npcChat: 201 },
];

export const worldBoss: SourceRow<"worldBoss">[] = [
  {
    id: 1,
    type: 2,
    name: "整点巨蟹",
    mapId: 111001,
    monsterId: 20202,
    monsterHp: 5000000,
    playerReliveStage: [1, 3, 6],
    playerReliveTime: [5, 10, 20],
  },
];
export const boss: SourceRow<"boss">[] = [{ id: 1, type: 2, heroNum: 1, heroLevel: 10 }];

export const secretWorld: SourceRow<"secretWorld">[] = [
  { id: 1, name: "雾中群岛", heroNum: 3, heroLevel: 15, refreshNum: 2 },
];
export const historicalRemains: SourceRow<"historicalRemains">[] = [
  { id: 1, name: "沉没的船坞", quality: 1, stopNum: 3, monsterNum: 30, wanderRadius: 300, interval: 10, groupId: 101 },
];
export const trainingMap: SourceRow<"trainingMap">[] = [
  {
    id: 1,
    name: "港口训练场",
    heroNum: 1,
    heroLevel: 3,
    seedGroup: [101, 102],
    playId: 3,
    specTrainCost: items({ Diamond: 20 }),
  },
];
export const instanceSchoolTraining: SourceRow<"instanceSchoolTraining">[] = [
  {
    id: 1,
    heroNum: 1,
    heroLevel: 5,
    clearExp: 200,
    bonusKillExp: 5,
    gradeBonusFactor: [1, 1.2, 1.5, 2, 3],
    reward: items({ Money: 500 }),
  },
];
export const instanceSlaughterCity: SourceRow<"instanceSlaughterCity">[] = [
  { id: 1, heroNum: 1, heroLevel: 8, rewardExp: [50, 60, 70, 80, 100] },
];
export const instanceJiuKao: SourceRow<"instanceJiuKao">[] = [
  {
    id: 1,
    reward: [
      [ItemId.Money, 100],
      [ItemId.Money, 200],
      [ItemId.Money, 300],
      [ItemId.Money, 500],
      [ItemId.Diamond, 10],
    ],
  },
];

const EVERY_TIME = 10000;
export const loot: SourceRow<"loot">[] = [
  {
    id: 1,
    entry: [
      [1, EVERY_TIME],
      [2, 3000],
    ],
  },
  { id: 2, entry: [[3, EVERY_TIME]] },
  { id: 3, entry: [[4, EVERY_TIME]] },
  { id: 4, entry: [[5, EVERY_TIME]] },
  // Monsters: the small ones, the strong ones, bosses
  {
    id: 101,
    entry: [
      [11, EVERY_TIME],
      [12, 2500],
    ],
  },
  {
    id: 102,
    entry: [
      [11, EVERY_TIME],
      [12, 6000],
      [2, 1500],
    ],
  },
  {
    id: 103,
    entry: [
      [13, EVERY_TIME],
      [2, 5000],
      [14, 3000],
    ],
  },
  // Stages: first clear, a star, all stars, every clear, every clear of a boss stage
  { id: 1001, entry: [[21, EVERY_TIME]] },
  { id: 1002, entry: [[22, EVERY_TIME]] },
  { id: 1003, entry: [[23, EVERY_TIME]] },
  {
    id: 1004,
    entry: [
      [24, EVERY_TIME],
      [2, 2000],
    ],
  },
  {
    id: 1005,
    entry: [
      [24, EVERY_TIME],
      [14, 4000],
    ],
  },
  // Quests
  { id: 2001, entry: [[31, EVERY_TIME]] },
  { id: 2002, entry: [[32, EVERY_TIME]] },
  { id: 2003, entry: [[33, EVERY_TIME]] },
  // Cabins of the home ship
  { id: 3001, entry: [[41, EVERY_TIME]] },
  // A new player's purse and bag
  { id: 9001, entry: [[51, EVERY_TIME]] },
];

const contents: Record<number, [cid: number, count: number][]> = {
  1: items({ Money: 300, StarSand: 2 }),
  2: items({ Cogwheel: 2 }),
  3: items({ StarSand: 10 }),
  4: items({ Cogwheel: 20 }),
  5: items({ GingerTea: 2 }),
  11: items({ Money: 12, HeroExp: 15 }),
  12: items({ Cogwheel: 1 }),
  13: items({ Money: 400, HeroExp: 300, Diamond: 5 }),
  14: items({ CogBracer: 1 }),
  21: items({ Diamond: 30, HeroExp: 200, GogglesCap: 1 }),
  22: items({ Diamond: 5, Money: 200 }),
  23: items({ DriftingBox: 1 }),
  24: items({ Money: 200, HeroExp: 120, StarSand: 1 }),
  31: items({ Money: 300, HeroExp: 200 }),
  32: items({ Diamond: 20, ExpBottle: 1 }),
  33: items({ LampOil: 2 }),
  41: items({ HeroExp: 60 }),
  // A box with a surprise, one to choose from, a cap for the bare head and a better weapon
  51: [
    ...items({ Money: 2000, Diamond: 100, physicalStrength: 100, HeroExp: 300 }),
    ...items({ DriftingBox: 1, GiftBox: 1, GogglesCap: 1, DockHammer: 1 }),
  ],
};
export const lootGroup: SourceRow<"lootGroup">[] = Object.entries(contents).flatMap(([group, items]) =>
  items.map(([cid, paramB], i) => ({ id: Number(group) * 10 + i, group: Number(group), type: 1, cid, paramB })),
);
