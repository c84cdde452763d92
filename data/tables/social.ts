import { items } from "./itemIds.ts";
import type { SourceRow } from "./source.ts";
import { levels, percent, plus } from "./stats.ts";

export const guildLevel: SourceRow<"guildLevel">[] = levels(1, 5, (level) => ({
  id: level,
  MemberNum: 20 + level * 5,
  ViceOwnerNum: 1,
  OfficerNum: 1 + level,
  acceptTaskCount: 2 + level,
  lobbyLevelupMoney: 5000 * level,
  shopLevelupMoney: 3000 * level,
  researchLevelupMoney: 4000 * level,
  fudiLevelupMoney: 4000 * level,
}));
/** Free, for money, for diamonds. */
export const guildDonate: SourceRow<"guildDonate">[] = [
  { id: 1, timesMaxPerDay: 1, guildMoney: 50, reward: items({ GuildMoney: 10 }) },
  { id: 2, timesMaxPerDay: 3, guildMoney: 150, cost: items({ Money: 100000 }), reward: items({ GuildMoney: 30 }) },
  { id: 3, timesMaxPerDay: 3, guildMoney: 500, cost: items({ Diamond: 30 }), reward: items({ GuildMoney: 100 }) },
];
export const guildTask: SourceRow<"guildTask">[] = [
  { id: 1, name: "擦亮路灯", star: 1, time: 60, reward: items({ GuildMoney: 10 }) },
  { id: 2, name: "打捞沉箱", star: 2, time: 1800, reward: items({ GuildMoney: 20, Money: 20000 }) },
  { id: 3, name: "护送商船", star: 3, time: 3600, reward: items({ GuildMoney: 40, Money: 50000 }) },
  { id: 4, name: "修补云桥", star: 3, time: 5400, reward: items({ GuildMoney: 50, FloatingWood: 3 }) },
  { id: 5, name: "测绘暗流", star: 4, time: 7200, reward: items({ GuildMoney: 80, ExpBottle: 3 }) },
  { id: 6, name: "追回信鸽", star: 5, time: 10800, reward: items({ GuildMoney: 120, StarSand: 40 }) },
  { id: 7, name: "夜探沉塔", star: 6, time: 14400, reward: items({ GuildMoney: 160, WisdomScroll: 2 }) },
  { id: 8, name: "鲸背寻宝", star: 7, time: 21600, reward: items({ GuildMoney: 220, Diamond: 30 }) },
];
export const guildBox: SourceRow<"guildBox">[] = [{ id: 1, reward: items({ Money: 50000 }) }];
export const guildBoxPointReward: SourceRow<"guildBoxPointReward">[] = [{ id: 1, reward: items({ Diamond: 20 }) }];
export const guildTech: SourceRow<"guildTech">[] = [
  { id: 1, researchLevel: 1, att: plus({ ATK: 3 }) },
  { id: 2, researchLevel: 2, att: plus({ HEALTH_MAX: 40 }) },
];
export const guildTechLevel: SourceRow<"guildTechLevel">[] = levels(0, 10, (level) => ({
  id: level,
  researchLevel: 1 + Math.floor(level / 3),
  cost: items({ GuildMoney: 50 * (level + 1) }),
}));

export const arena: SourceRow<"arena">[] = [
  {
    id: 1,
    heroNum: 1,
    heroLevel: 2,
    freeFightTimes: 10,
    buyFightTimes: 0,
    buyFightTimesCost: items({ Diamond: 100 }),
    atkWinHonour: 120,
    atkLoseHonour: 80,
    atkWinPoint: 100,
    sessionDays: 7,
    sessionHour: 5,
  },
];
export const arenaGrading: SourceRow<"arenaGrading">[] = ["青铜", "白银", "黄金", "云端"].map((name, i) => ({
  id: i + 1,
  name,
  icon: `grade_${i + 1}`,
  star: 1 + (i % 3),
  point: i * 1000,
  sessionReward: items({ Arena: 100 * (i + 1), Diamond: 20 * (i + 1) }),
}));
export const arenaReward: SourceRow<"arenaReward">[] = [1, 3, 10, 100].map((ranking, i) => ({
  id: i + 1,
  ranking,
  reward: items({ Diamond: 200 - i * 50 }),
}));

export const title: SourceRow<"title">[] = [
  {
    id: 1,
    name: "坠落之人",
    icon: "title_1",
    attActive: plus({ HEALTH_MAX: 30 }),
    attEquip: percent({ HEALTH_MAX: 100 }),
  },
];

/** They hunt the same bosses as the player, and stand in wherever somebody else is needed. */
export const neighbour: SourceRow<"neighbour">[] = (
  [
    ["半夏", 900, [8, 4]],
    ["阿灯今天不加班", 1500, [1, 6], [9, 4]],
    ["三斤风", 2300, [8, 8], [2, 6]],
    ["云上卖豆腐", 3300, [9, 10], [1, 9], [8, 7]],
    ["听潮老周", 4600, [2, 12], [8, 11], [9, 10]],
    ["鲸落十里", 6200, [8, 15], [1, 14], [9, 13]],
  ] as const
).map(([name, fightScore, ...heroes], i) => ({ id: i + 1, name, fightScore, heroes: heroes.map((each) => [...each]) }));
