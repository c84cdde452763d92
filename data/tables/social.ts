/*
 * Tables for guilds, the arena, titles and neighbours, written as plain rows that are built once
 * when the module loads. Some rows are spelled out by hand, while others are computed from a level
 * or from a compact list such as GRADES, so changing a formula moves a whole table at once. Costs,
 * rewards and bonuses are written as objects keyed by name and pass through items, plus or percent
 * to become cell values. SourceRow demands the id but lets other columns be left out, which is how
 * the first donation has no cost. The GuildMoney item ties the guild tables together: donations
 * and tasks pay it out, and tech levels cost it.
 */
import { GuildTaskQueueMax } from "../../src/model/social/guildTypes.ts";
import { items } from "./itemIds.ts";
import type { SourceRow } from "./source.ts";
import { levels, percent, plus } from "./stats.ts";

/**
 * Limits and prices grow in a straight line with the level: level 3 gives 35 members, 4 officers
 * and a lobby price of 4500. The number of accepted tasks is the same at each level and comes from
 * the model's own constant, so the table can't drift away from it.
 */
export const guildLevel: SourceRow<"guildLevel">[] = levels(1, 5, (level) => ({
  id: level,
  MemberNum: 20 + level * 5,
  ViceOwnerNum: 1,
  OfficerNum: 1 + level,
  acceptTaskCount: GuildTaskQueueMax,
  lobbyLevelupMoney: 1500 * level,
  shopLevelupMoney: 3000 * level,
  researchLevelupMoney: 1000 * level,
  fudiLevelupMoney: 4000 * level,
}));
/** Free, for money, for diamonds. */
export const guildDonate: SourceRow<"guildDonate">[] = [
  { id: 1, timesMaxPerDay: 1, guildMoney: 50, reward: items({ GuildMoney: 10 }) },
  { id: 2, timesMaxPerDay: 3, guildMoney: 150, cost: items({ Money: 100000 }), reward: items({ GuildMoney: 30 }) },
  { id: 3, timesMaxPerDay: 3, guildMoney: 500, cost: items({ Diamond: 30 }), reward: items({ GuildMoney: 100 }) },
];
/**
 * Ids and stars part ways after the third row, since two tasks have 3 stars; don't use one for the
 * other. The first task pays 10 GuildMoney for a time of 60, far more for its time than the rest,
 * which pay roughly 1 for each 90 to 108.
 */
export const guildTask: SourceRow<"guildTask">[] = [
  { id: 1, name: "擦亮路灯", star: 1, time: 60, reward: items({ GuildMoney: 10 }) },
  { id: 2, name: "打捞沉箱", star: 2, time: 1800, reward: items({ GuildMoney: 20, Money: 20000 }) },
  { id: 3, name: "护送商船", star: 3, time: 3600, reward: items({ GuildMoney: 40, Money: 50000 }) },
  { id: 4, name: "修补云桥", star: 3, time: 5400, reward: items({ GuildMoney: 50, FloatingWood: 3 }) },
  { id: 5, name: "测绘暗流", star: 4, time: 7200, reward: items({ GuildMoney: 80, ExpBottle: 3 }) },
  { id: 6, name: "追回信鸽", star: 5, time: 10800, reward: items({ GuildMoney: 120, StarSand: 40 }) },
  { id: 7, name: "夜探沉塔", star: 6, time: 14400, reward: items({ GuildMoney: 160, WisdomScroll: 1 }) },
  { id: 8, name: "鲸背寻宝", star: 7, time: 21600, reward: items({ GuildMoney: 220, Diamond: 30 }) },
];
export const guildBox: SourceRow<"guildBox">[] = [{ id: 1, reward: items({ Money: 50000 }) }];
export const guildBoxPointReward: SourceRow<"guildBoxPointReward">[] = [{ id: 1, reward: items({ Diamond: 20 }) }];
export const guildTech: SourceRow<"guildTech">[] = [
  { id: 1, researchLevel: 1, att: plus({ ATK: 3 }) },
  { id: 2, researchLevel: 1, att: plus({ HEALTH_MAX: 40 }) },
  { id: 3, researchLevel: 2, att: plus({ DEF: 2 }) },
];
/**
 * The needed research level rises by one every three levels: 0 to 2 need 1, 3 to 5 need 2. The
 * cost counts from level + 1, so level 0 isn't free but costs 50, and level 4 costs 250.
 */
export const guildTechLevel: SourceRow<"guildTechLevel">[] = levels(0, 10, (level) => ({
  id: level,
  researchLevel: 1 + Math.floor(level / 3),
  cost: items({ GuildMoney: 50 * (level + 1) }),
}));

/**
 * Honour is given for a loss too, but the row names points only for a win. Beside the thresholds
 * in GRADES, 200 points are worth two wins and 19000 are worth 190.
 */
export const arena: SourceRow<"arena">[] = [
  {
    id: 1,
    heroNum: 1,
    heroLevel: 2,
    freeFightTimes: 10,
    buyFightTimes: 3,
    buyFightTimesCost: items({ Diamond: 100 }),
    atkWinHonour: 120,
    atkLoseHonour: 80,
    atkWinPoint: 100,
    sessionDays: 7,
    sessionHour: 5,
  },
];
/** A number for each day, and the points of three steps. */
const GRADES: [name: string, rewardNum: number, ...points: number[]][] = [
  ["青铜", 50, 0, 200, 800],
  ["白银", 100, 1000, 2500, 3000],
  ["黄金", 150, 4500, 6000, 7500],
  ["铂金", 300, 9000, 11000, 13000],
  ["钻石", 500, 15000, 17000, 19000],
];
/**
 * Ids run on across grades only while each grade has exactly three points; a fourth would take the
 * id of the next grade's first step. The last step of the second grade has grade 1 and step 2, so
 * it gets id 6, icon grade_2, 3000 points, 70 diamonds and 100000 Money. The 30 diamonds per grade
 * equal three steps of 10, so the reward climbs evenly across grade borders. Keep the points
 * rising from row to row as well.
 */
export const arenaGrading: SourceRow<"arenaGrading">[] = GRADES.flatMap(([name, rewardNum, ...points], grade) =>
  points.map((point, step) => ({
    id: grade * 3 + step + 1,
    name: `${name}1-${step + 1}`,
    icon: `grade_${grade + 1}`,
    star: step + 1,
    point,
    rewardNum,
    sessionReward: items({ Diamond: 20 + grade * 30 + step * 10, Money: 50000 * (grade + 1) }),
  })),
);
/** By the last place of each band. */
export const arenaReward: SourceRow<"arenaReward">[] = (
  [
    ["第1名", 1, 5, 300],
    ["第2-3名", 3, 4, 240],
    ["第4-10名", 10, 3, 180],
    ["第11-20名", 20, 2, 140],
    ["第21-50名", 50, 1, 100],
    ["第51-100名", 100, 1, 80],
  ] as const
).map(([name, ranking, grade, diamonds], i) => ({
  id: i + 1,
  name,
  ranking,
  icon: `grade_${grade}`,
  reward: items({ Diamond: diamonds, Arena: diamonds * 5 }),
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

/** They hunt the same bosses as the player, and stand in wherever somebody else is needed. Each has a voice of his own. */
export const neighbour: SourceRow<"neighbour">[] = [
  {
    id: 1,
    name: "半夏",
    sex: 2,
    fightScore: 900,
    heroes: [[8, 4]],
    hello: "啊，加上了！我是半夏，刚来没多久，请多多关照～",
    answers: [
      "嗯嗯！我也正想说这个",
      "真的吗？我还以为只有我这么觉得",
      "等我先把药炉上的火关小一点……好啦，你说",
      "我记在小本子上了！",
      "下次出港能带上我吗？我会带点心",
    ],
    thanks: "哇，是花！我要压成书签，一朵都不扔",
    remarks: [
      "有人知道月见草在哪里采吗？我找了一上午",
      "今天的云是橘子味的，不信你们闻",
      "第一次自己打赢了石像！手还在抖",
    ],
  },
  {
    id: 2,
    name: "阿灯不加班",
    sex: 1,
    fightScore: 1500,
    heroes: [
      [1, 6],
      [9, 4],
    ],
    hello: "好友+1，待办-1。有事留言，我摸鱼的时候回",
    answers: [
      "收到",
      "这个我排到明天，明天再排到后天",
      "你说得对，但是我已经下班了",
      "哈哈哈哈等会儿，老板在后面",
      "可以，先吃饭",
    ],
    thanks: "花？给我的？那我今天准点下班庆祝一下",
    remarks: ["灯塔今晚谁值班？反正不是我", "报告：今日工作已完成百分之零", "有没有不用动手就能打的副本"],
  },
  {
    id: 3,
    name: "三斤风",
    sex: 1,
    fightScore: 2300,
    heroes: [
      [8, 8],
      [2, 6],
    ],
    hello: "哟！以后打架叫我！",
    answers: ["走啊！现在就走！", "少说话，多出刀", "哈！痛快！", "这个我熟，一刀的事", "没听懂，不过我支持你"],
    thanks: "花？我一个粗人……咳，谢了！",
    remarks: ["竞技场有没有能打的？出来！", "刚换了把新刀，风都给劈成三斤了", "谁看见我的左边靴子了"],
  },
  {
    id: 4,
    name: "云上卖豆腐",
    sex: 2,
    fightScore: 3300,
    heroes: [
      [9, 10],
      [1, 9],
      [8, 7],
    ],
    hello: "新朋友第一块豆腐不要钱，第二块八折",
    answers: [
      "这话说得嫩，像我家的豆腐",
      "亲，在的亲",
      "您先别急，豆腐要慢慢点，话要慢慢说",
      "行，给您记账上",
      "小本生意，概不赊聊～说笑的，您说",
    ],
    thanks: "这花真水灵，我摆在摊子正中间，今天全场九五折",
    remarks: [
      "热豆腐热豆腐，刚出锅的云朵豆腐",
      "收摊前最后三块，买一送一句祝福",
      "昨天有人拿星砂付钱，找零找了半个时辰",
    ],
  },
  {
    id: 5,
    name: "听潮老周",
    sex: 1,
    fightScore: 4600,
    heroes: [
      [2, 12],
      [8, 11],
      [9, 10],
    ],
    hello: "年轻人，有空来码头坐坐，茶是热的。",
    answers: [
      "不急。潮水也是一点一点涨上来的。",
      "嗯，我年轻的时候也这么想。",
      "这事啊，得看风向。",
      "你先喝口茶，再说一遍。",
      "好。老周记下了。",
    ],
    thanks: "好些年没人送花给我了。谢谢你，孩子。",
    remarks: ["今夜东南风，出港的记得收半帆。", "云海退了三尺，明天要起雾。", "谁家的鲸又在我鱼竿底下打呼噜？"],
  },
  {
    id: 6,
    name: "鲸落十里",
    sex: 2,
    fightScore: 6200,
    heroes: [
      [8, 15],
      [1, 14],
      [9, 13],
    ],
    hello: "你好。我话不多，但都会看。",
    answers: ["嗯", "我在听", "听起来，你今天很累", "鲸也会这样说的", "……有道理"],
    thanks: "花会谢，我会记得",
    remarks: ["深处有歌声，今晚第三次了", "世界首领又醒了，有人同去吗", "云海底下，其实还有一片海"],
  },
];
