/*
 * Lays out the stages, the maps they are played on, the triggers that move them along, and the
 * tables of bosses and side places. The tables hang together by ids alone: stroyIds of a stage
 * name rows of storyInstance, whose trigger lists name rows of trigger, and prevID names the stage
 * that comes before. A stage that lacks a win of its own can be ended by a trigger, as 99901 is by
 * 99913, which builds on 99911 and 99912 and carries storyWin. Whoever changes an id has to follow
 * it through all of these.
 */
import { Rezirevaro } from "../../src/common/names/Rezirevaro.ts";
import { ChapterWinType, StageType } from "../../src/model/chapters/storyTypes.ts";
import { dailyMaps, dailyStages } from "./dailyStages.ts";
import { ItemId, items } from "./itemIds.ts";
import { fallingShip } from "./opening.ts";
import type { SourceRow } from "./source.ts";
import { stageTriggers } from "./stageEvents.ts";
import type { Stage } from "./stages.ts";
import { hillWaves, meadowWaves, rewards, stage, toHills, toMeadow } from "./stages.ts";
import { stormMaps, stormStages, stormTriggers } from "./storm.ts";

/**
 * openCondition holds the id of a stage, the last one of the chapter before: 111001 is 1-3 and
 * 211003 is 2-3. The first chapter has none. A stage added at the end of a chapter means moving
 * the condition of the next.
 */
export const chapter: SourceRow<"chapter">[] = [
  { id: 1, name: "云港湾", sceneID: 1901 },
  { id: 2, name: "遗迹岛", openCondition: 111001, sceneID: 1902 },
  { id: 3, name: "积云海", openCondition: 211003, sceneID: 1904 },
];

/**
 * The one way to lose that lessons and the falling ship of stage 888 list. Cities and hunts give
 * an empty list instead.
 */
const { RoleGoDie } = Rezirevaro.ChapterLose;
/** Where nobody fights. */
const CITY = 8;

/**
 * The id does double work, as the stage and as its only entry in stroyIds, so storyInstance needs
 * a row with the same id: 101 and 999 have theirs. With no wins, no losses and a time of 0,
 * nothing in the row ends the stay. Both cities use gate 1001.
 */
const city = (id: number, name: string): Stage =>
  stage({
    id,
    name,
    prefixName: name,
    storyType: CITY,
    storyWin: [],
    storyLose: [],
    storyTime: 0,
    storyStar: [],
    stroyIds: [id],
    gateId: 1001,
  });

/** Nobody hurries whoever gets to know something. */
const lesson = (row: Stage): Stage => stage({ storyWin: [], storyLose: [RoleGoDie], storyTime: 3600, ...row });

/**
 * The place and monsters that stages 1 and 32 share. Stage 32 writes its own stroyIds after the
 * spread, and has to: put before it, they would be replaced by [1], and the stage would get map
 * row 1 with the triggers of the first stage.
 */
const meadow = { stroyIds: [1], gateId: 1101, monsterIds: [20101, 20102] };
/**
 * Shared in the same way by stages 2, 31 and 33, of which the last two set their own stroyIds
 * after the spread. A monster changed here changes in all three.
 */
const hills = { stroyIds: [2], gateId: 1102, monsterIds: [20201, 20301] };

/** The server keeps the boss, and tells how much time is left and when he is beaten. */
const hunt = (row: Stage): Stage =>
  stage({
    chapterId: 0,
    type: StageType.BOSS,
    storyWin: [],
    storyTime: 0,
    storyLose: [],
    storyStar: [],
    starParams: [],
    ...rewards(1017, 1016),
    starRewards: [],
    ...row,
  });

/**
 * The order of the rows is not the road; prevID is. It leads from 1 to 2, 111001, 211001, 211002
 * and 211003, with 3 branching off after 1, with 31, 32 and 33 after 2, and with the hunt 112001
 * after 111001. storyStar and starParams belong together by position: in stage 2 the 5 goes with
 * "180" and the 8 with "20", so an entry added to one list needs its partner in the other. Where
 * KillAssignMonster is the win, storyWinParam begins with a monster that monsterIds also holds. In
 * 888, which lists no win, trigger 88817 leads on to 99901.
 */
export const storyInstanceEasyChapter: Stage[] = [
  city(101, "云港"),
  city(999, "风船码头"),

  // The road of a new player: the fall from the sky, the first fight, a friend who joins
  stage({
    id: 888,
    name: "坠船之夜",
    prefixName: "序章",
    stroyIds: [888],
    gateId: 1105,
    isTale: true,
    storyWin: [],
    storyLose: [RoleGoDie],
    storyTime: 0,
    storyStar: [],
  }),
  lesson({
    id: 99901,
    name: "醒来的草甸",
    prefixName: "序章2",
    stroyIds: [99901],
    gateId: 1106,
    rewardFirst: 1001,
  }),
  // Whoever joins shows what he can do
  lesson({
    id: 99900,
    name: "新的伙伴",
    prefixName: "相遇",
    stroyIds: [99900],
    gateId: 1102,
    storyStar: [],
    starParams: [],
  }),

  stage({
    id: 1,
    name: "初风草甸",
    prefixName: "1-1",
    ...meadow,
    cost: items({ physicalStrength: 6 }),
    totalCombatEffectiveness: 900,
    storyStar: [1, 2, 9],
    starParams: ["", "", "1"],
    ...rewards(1001, 1004),
    legacyLibrary: 1,
  }),
  stage({
    id: 2,
    name: "风车坡",
    prefixName: "1-2",
    isOpenChapter: true,
    ...hills,
    prevID: 1,
    cost: items({ physicalStrength: 6 }),
    totalCombatEffectiveness: 1800,
    storyStar: [1, 5, 8],
    starParams: ["", "180", "20"],
    ...rewards(1001, 1004),
    legacyLibrary: 1,
  }),
  stage({
    id: 111001,
    name: "整点的钟塔",
    prefixName: "1-3",
    stroyIds: [111001],
    gateId: 1104,
    monsterIds: [20202, 20201, 20601],
    storyWin: [ChapterWinType.KillAssignMonster],
    storyWinParam: "20202,1",
    prevID: 2,
    heroNum: 1,
    heroLevel: 5,
    cost: items({ physicalStrength: 8 }),
    totalCombatEffectiveness: 2400,
    storyStar: [1, 2, 8],
    starParams: ["", "", "20"],
    ...rewards(1001, 1005),
    isOpenChapter: true,
  }),
  stage({
    id: 211001,
    chapterId: 2,
    name: "失落的航线",
    prefixName: "2-1",
    isOpenChapter: true,
    stroyIds: [211001],
    gateId: 1201,
    monsterIds: [20401, 20402, 20501],
    prevID: 111001,
    heroNum: 2,
    heroLevel: 3,
    cost: items({ physicalStrength: 8 }),
    totalCombatEffectiveness: 4800,
    ...rewards(1001, 1005),
  }),
  stage({
    id: 211002,
    chapterId: 2,
    name: "回声长廊",
    prefixName: "2-2",
    isOpenChapter: true,
    stroyIds: [211002],
    gateId: 1202,
    monsterIds: [20701, 20702, 20601],
    prevID: 211001,
    heroNum: 2,
    heroLevel: 3,
    cost: items({ physicalStrength: 8 }),
    totalCombatEffectiveness: 5200,
    storyStar: [1, 2, 5],
    starParams: ["", "", "180"],
    ...rewards(1001, 1005),
  }),
  stage({
    id: 211003,
    chapterId: 2,
    name: "停摆的星仪",
    prefixName: "2-3",
    isOpenChapter: true,
    stroyIds: [211003],
    gateId: 1203,
    monsterIds: [20801, 20402, 20701],
    prevID: 211002,
    heroNum: 2,
    heroLevel: 4,
    cost: items({ physicalStrength: 10 }),
    totalCombatEffectiveness: 5500,
    storyStar: [1, 2, 5],
    starParams: ["", "", "180"],
    ...rewards(1001, 1005),
  }),

  // A quiet yard full of things to try
  stage({
    id: 3,
    name: "灯匠的院子",
    prefixName: "支1-0",
    isOpenChapter: true,
    prevID: 1,
    cost: items({ physicalStrength: 6 }),
    type: StageType.branch,
    subType: "7:3",
    stroyIds: [3],
    gateId: 1103,
    monsterIds: [20101],
    storyWin: [ChapterWinType.BackMainCityBtnCliecked, ChapterWinType.TimerUp],
    storyTime: 600,
    storyStar: [1, 4, 9],
    starParams: ["", "10530_2", "1"],
    totalCombatEffectiveness: 900,
    ...rewards(0, 1004),
    legacyLibrary: 1,
  }),

  // Off the road: for one vocation, for diamonds, and against the clock
  stage({
    id: 31,
    name: "船坞的麻烦",
    prefixName: "支1-1",
    isOpenChapter: true,
    type: StageType.branch,
    subType: "1:9",
    ...hills,
    stroyIds: [31],
    prevID: 2,
    cost: items({ physicalStrength: 6 }),
    totalCombatEffectiveness: 1800,
    ...rewards(0, 1005),
  }),
  stage({
    id: 32,
    name: "钻石矿脉",
    prefixName: "支1-2",
    isOpenChapter: true,
    type: StageType.branch,
    subType: "5:20",
    ...meadow,
    stroyIds: [32],
    prevID: 2,
    cost: items({ physicalStrength: 8 }),
    totalCombatEffectiveness: 1800,
    ...rewards(0, 1015),
  }),
  stage({
    id: 33,
    name: "守住灯火",
    prefixName: "支1-3",
    isOpenChapter: true,
    type: StageType.branch,
    subType: "6:40",
    ...hills,
    stroyIds: [33],
    prevID: 2,
    storyWin: [ChapterWinType.TimerUp],
    storyTime: 40,
    cost: items({ physicalStrength: 6 }),
    totalCombatEffectiveness: 1800,
    ...rewards(0, 1012),
  }),

  ...dailyStages,
  ...stormStages,

  // Where all hunt together: a boss of the story, and the boss of the world
  hunt({
    id: 112001,
    name: "长明灯塔",
    prefixName: "首领",
    chapterId: 1,
    stroyIds: [112001],
    gateId: 1402,
    monsterIds: [20303],
    prevID: 111001,
    heroNum: 1,
    heroLevel: 5,
    cost: items({ physicalStrength: 8 }),
    totalCombatEffectiveness: 2600,
  }),
  hunt({ id: 901, name: "吞云礁", prefixName: "讨伐", stroyIds: [901], gateId: 1401, monsterIds: [20901] }),
];

/**
 * Ids count for this table alone, so 1 can stand here and among the easy stages. The map rows are
 * shared, though, and that is why this stage has 11 and 12 of its own. It is the one stage of the
 * two lists with two maps in stroyIds, first on map 1101 and then on 1102, and its gateId is that
 * of the first.
 */
export const storyInstanceHardChapter: SourceRow<"storyInstanceHardChapter">[] = [
  stage({
    id: 1,
    name: "暴风草甸",
    prefixName: "难1-1",
    stroyIds: [11, 12],
    gateId: 1101,
    monsterIds: [20101, 20102, 20201, 20202],
    storyWin: [ChapterWinType.KillAssignMonster],
    storyWinParam: "20202,1",
    heroNum: 1,
    heroLevel: 10,
    cost: items({ physicalStrength: 12 }),
    totalCombatEffectiveness: 3500,
    ...rewards(1001, 1005),
  }),
];

/** A map of a stage with its monsters: pairs of a spawner on the map and a group. */
export const storyInstance: SourceRow<"storyInstance">[] = [
  { id: 101, mapName: "云港", mapId: 1001 },
  { id: 999, mapName: "风船码头", mapId: 1001 },
  { id: 888, mapName: "坠船之夜", mapId: 1105, trigger: [88810, 88817] },
  {
    id: 99901,
    mapName: "醒来的草甸",
    mapId: 1106,
    seedGroup: [
      [1, 111],
      [2, 112],
    ],
    trigger: [99902, 99903, 99911, 99912, 99913],
  },
  {
    id: 99900,
    mapName: "新的伙伴",
    mapId: 1102,
    seedGroup: [
      [1, 111],
      [2, 112],
    ],
    trigger: [99904, 99905, 99906, 99907],
  },
  { id: 1, mapName: "初风草甸", ...meadowWaves, trigger: [101, 102, 103, 104] },
  { id: 2, mapName: "风车坡", ...hillWaves, trigger: [201, 202, 203, 204] },
  { id: 31, mapName: "船坞的麻烦", ...toHills },
  { id: 32, mapName: "钻石矿脉", ...toMeadow },
  { id: 33, mapName: "守住灯火", ...toHills },
  {
    id: 11,
    mapName: "暴风草甸",
    mapId: 1101,
    gate: [1111],
    seedGroup: [
      [1, 101],
      [2, 102],
      [3, 103],
    ],
    trigger: [101, 102, 103, 104],
    trap: [501],
  },
  {
    id: 12,
    mapName: "暴风坡",
    mapId: 1102,
    seedGroup: [
      [1, 201],
      [2, 301],
      [3, 202],
    ],
    trigger: [211, 212, 213, 214],
    trap: [501],
  },
  {
    id: 3,
    mapName: "灯匠的院子",
    mapId: 1103,
    seedGroup: [[1, 101]],
    trigger: [300301, 300302, 300303, 300304, 300305, 300306, 300307],
  },
  {
    id: 111001,
    mapName: "整点的钟塔",
    mapId: 1104,
    seedGroup: [
      [1, 201],
      [2, 601],
      [3, 202],
    ],
    trigger: [301, 302, 303, 304],
    trap: [501],
  },
  {
    id: 211001,
    mapName: "失落的航线",
    mapId: 1201,
    seedGroup: [
      [1, 401],
      [2, 501],
      [3, 402],
    ],
    trigger: [401, 402, 403, 404],
    trap: [501],
  },
  {
    id: 211002,
    mapName: "回声长廊",
    mapId: 1202,
    seedGroup: [
      [1, 701],
      [2, 602],
      [3, 702],
    ],
    trigger: [501, 502, 503, 504],
    trap: [501],
  },
  {
    id: 211003,
    mapName: "停摆的星仪",
    mapId: 1203,
    seedGroup: [
      [1, 403],
      [2, 703],
      [3, 801],
    ],
    trigger: [601, 602, 603, 604],
  },
  ...dailyMaps,
  ...stormMaps,
  { id: 112001, mapName: "长明灯塔", mapId: 1402, tags: ["lamp"], seedGroup: [[1, 902]], trigger: [902] },
  {
    id: 901,
    mapName: "吞云礁",
    mapId: 1401,
    tags: ["whale"],
    trigger: [901],
    seedGroup: [
      [1, 901],
      [2, 102],
    ],
  },
];

/** When all of a group are down, the story goes on. */
export const trigger: SourceRow<"trigger">[] = [
  ...stageTriggers,
  ...stormTriggers,
  { id: 88810, type: 4, movieMode: 1, animation: fallingShip },
  { id: 88817, type: 5, seedType: [88810], changeChapter: 99901 },
  { id: 99902, type: 4, npcChat: 201 },
  // All this noise wakes somebody who is worth a skill
  { id: 99903, type: 2, seedType: [112], seedGroup: { 2: 113 }, npcChat: 1141 },
  { id: 99911, type: 2, seedType: [113] },
  // The player knows how to cast one
  { id: 99912, type: 10 },
  { id: 99913, type: 5, seedType: [99911, 99912], storyWin: 1 },
];

/**
 * mapId means something else here than in storyInstance: 901 and 112001 are ids of the hunts and
 * of their map rows, and not of the maps 1401 and 1402 behind them. monsterId has to be the
 * monster of that same hunt. playerReliveStage and playerReliveTime are read side by side, 1 with
 * 5, 3 with 10 and 6 with 20, and so must stay equally long. Only the first boss brings seed
 * groups along.
 */
export const worldBoss: SourceRow<"worldBoss">[] = [
  {
    id: 1,
    type: 2,
    name: "吞云鲸",
    mapId: 901,
    monsterId: 20901,
    monsterHp: 4900000,
    playerReliveStage: [1, 3, 6],
    playerReliveTime: [5, 10, 20],
    seedGroup: [101, 201, 301, 102],
    seedGroupNum: 9,
    seedGroupReviveTime: 5,
  },
  {
    id: 2,
    type: 4,
    name: "长明",
    mapId: 112001,
    monsterId: 20303,
    monsterHp: 2900000,
    playerReliveStage: [1],
    playerReliveTime: [6],
  },
];
/**
 * The same heroNum and heroLevel as the hunt 112001, written out a second time, so a change there
 * does not reach this row.
 */
export const boss: SourceRow<"boss">[] = [{ id: 1, type: 2, heroNum: 1, heroLevel: 5 }];

/** Ever more heroes and levels lead further out. */
export const secretWorld: SourceRow<"secretWorld">[] = [
  "雾中群岛",
  "回声海",
  "倒挂的森林",
  "无风带",
  "玻璃沙滩",
  "沉睡的鲸骨",
  "灯塔坟场",
  "逆流瀑布",
  "星屑暗礁",
  "世界的边缘",
].map((name, i) => ({ id: i + 1, name, heroNum: Math.min(4, 1 + Math.floor(i / 2)), heroLevel: 8 + i, refreshNum: 2 }));
/** Monsters come to them every so many seconds. */
export const historicalRemains: SourceRow<"historicalRemains">[] = [
  { name: "沉没的船坞", stopNum: 3, monsterNum: 30, wanderRadius: 180, interval: 10 },
  { name: "倒立的灯塔", stopNum: 3, monsterNum: 40, wanderRadius: 190, interval: 9 },
  { name: "无人的邮局", stopNum: 2, monsterNum: 50, wanderRadius: 200, interval: 8 },
].map((row, i) => ({ id: i + 1, quality: i + 1, groupId: 10999, ...row }));
/**
 * seedGroup is a plain list of groups here, without the spawners that storyInstance pairs them
 * with, so rows can't be copied from one table to the other.
 */
export const trainingMap: SourceRow<"trainingMap">[] = [
  {
    id: 1,
    name: "港口训练场",
    heroNum: 1,
    heroLevel: 3,
    seedGroup: [107, 108],
    playId: 3,
    specTrainCost: items({ Diamond: 5 }),
  },
];
/**
 * Five factors for five grades, in rising order. A factor of 1 leaves an amount as it is, and 3
 * would make 600 of the 200 in clearExp.
 */
export const instanceSchoolTraining: SourceRow<"instanceSchoolTraining">[] = [
  {
    id: 1,
    heroNum: 1,
    heroLevel: 5,
    clearExp: 200,
    bonusKillExp: 5,
    gradeBonusFactor: [1, 1.2, 1.5, 2, 3],
    reward: items({ Money: 50000 }),
  },
];
/**
 * The steps are uneven, 10 each up to 80 and then 20 to 100, so the list is written out and not
 * worked out from the place.
 */
export const instanceSlaughterCity: SourceRow<"instanceSlaughterCity">[] = [
  { id: 1, heroNum: 1, heroLevel: 8, rewardExp: [50, 60, 70, 80, 100] },
];
/**
 * Pairs of an item and an amount, written by hand because Money comes four times. An object such
 * as items takes can hold a key only once, so of the four amounts just the last, 50000, would be
 * left. The pairs also keep their order.
 */
export const instanceJiuKao: SourceRow<"instanceJiuKao">[] = [
  {
    id: 1,
    reward: [
      [ItemId.Money, 10000],
      [ItemId.Money, 20000],
      [ItemId.Money, 30000],
      [ItemId.Money, 50000],
      [ItemId.Diamond, 10],
    ],
  },
];
