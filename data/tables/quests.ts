import { ExperienceRewardType, GuideFinishType, GuideOpenType, GuideType } from "../../src/model/quest/questTypes.ts";
import { ItemId, items } from "./itemIds.ts";
import type { SourceRow } from "./source.ts";
import { plus } from "./stats.ts";

/** Quests and tasks without an opening condition stay closed. */
const fromTheStart = [[[GuideOpenType.RoleNum, 1]]];

const after = (quest: number) => [[[GuideOpenType.FinishGuide, quest]]];

/** Done when this has happened often enough; the target is a monster, a chapter, an item and so on. */
const done = (kind: GuideFinishType, count: number, target = 0) => [[[kind, 0, count, target]]];

type Quest = SourceRow<"guide">;
const main = (row: Quest): Quest => ({
  type: GuideType.Main,
  mainline: 1,
  open: fromTheStart,
  rewardPoint: 20,
  reward: 2001,
  ...row,
});

/** The lead quest of an advancement opens it, the other three are its tasks. */
const advancement = (hero: number): Quest[] => {
  const first = 20000 + hero * 100;
  const task = (n: number, name: string, desc: string, complete: Quest["complete"]): Quest => ({
    id: first + n,
    type: GuideType.Rank,
    roleAdvance: [hero, 2],
    open: [[[GuideOpenType.RoleLevelSingle, hero, 8]]],
    name,
    desc,
    complete,
    reward: 2001,
  });
  return [
    task(0, "更高的天空", "角色达到10级", done(GuideFinishType.RoleLevelSingle, 10, hero)),
    task(1, "顺风而行", "通关风车坡", done(GuideFinishType.FinishStory, 1, 2)),
    task(2, "磨砺", "将任意技能升到3级", done(GuideFinishType.SkillLevel, 3)),
    task(3, "趁手的家伙", "强化装备5次", done(GuideFinishType.LevelUpEquip, 5)),
  ];
};

export const guide: Quest[] = [
  main({
    id: 10001,
    sort: 1,
    name: "云港的早晨",
    desc: "和莫船长聊聊昨夜的坠船",
    npcId: 30001,
    gotoNpcId: 30001,
    complete: done(GuideFinishType.Chat, 1, 101),
  }),
  main({
    id: 10002,
    sort: 2,
    name: "草甸上的喷嚏",
    desc: "通关初风草甸，赶走堵住航道的云团怪",
    npcId: 30001,
    storyInstanceId: 1,
    open: after(10001),
    complete: done(GuideFinishType.FinishStory, 1, 1),
  }),
  main({
    id: 10003,
    sort: 3,
    name: "磨一磨剑",
    desc: "升级角色一次",
    jumpId: 4,
    open: after(10002),
    complete: done(GuideFinishType.RoleLvUpHand, 1),
  }),
  main({
    id: 10004,
    sort: 4,
    name: "风车为何停了",
    desc: "通关风车坡",
    storyInstanceId: 2,
    open: after(10003),
    complete: done(GuideFinishType.FinishStory, 1, 2),
    reward: 2002,
  }),
  main({
    id: 10005,
    sort: 5,
    name: "整点之前",
    desc: "击败钟塔里的整点巨蟹",
    storyInstanceId: 111001,
    open: after(10004),
    complete: done(GuideFinishType.KillMonster, 1, 20202),
    reward: 2002,
  }),
  {
    id: 11001,
    type: GuideType.StoryBranch,
    sort: 1,
    name: "一瓶灯油",
    desc: "给小萤的灯灵带一瓶灯油",
    npcId: 30002,
    gotoNpcId: 30002,
    taskType: 1,
    overNpcId: 30002,
    open: after(10002),
    complete: done(GuideFinishType.CostItem, 1, ItemId.LampOil),
    reward: 2002,
    rewardPoint: 20,
  },
  {
    id: 12001,
    type: GuideType.noviceTask,
    group: 1,
    sort: 1,
    name: "初来乍到",
    desc: "完成第一阶段的新手任务",
    open: fromTheStart,
    complete: done(GuideFinishType.FinishTask, 1, 12002),
    reward: 2002,
    rewardPoint: 10,
  },
  {
    id: 12002,
    type: GuideType.noviceTask,
    group: 1,
    sort: 2,
    name: "签个到",
    desc: "签到1天",
    open: fromTheStart,
    jumpId: 5,
    complete: done(GuideFinishType.SigninDays, 1),
    reward: 2001,
    rewardPoint: 10,
  },
  ...[1, 2, 3, 4, 5].flatMap(advancement),
];

type Task = SourceRow<"task">;
const chore = (id: number, name: string, complete: Task["complete"], more: Omit<Task, "id"> = {}): Task => ({
  id,
  name,
  desc: name,
  reward: 2001,
  rewardPoint: 20,
  starLevel: 1,
  complete,
  ...more,
});
const daily: typeof chore = (id, name, complete, more) => chore(id, name, complete, { open: fromTheStart, ...more });

export const task: Task[] = [
  daily(1, "登录游戏", done(GuideFinishType.LoginDay, 1)),
  daily(2, "完成2次关卡", done(GuideFinishType.Chapter, 2), { jumpId: 3 }),
  daily(3, "击败20个敌人", done(GuideFinishType.KillMonster, 20), { jumpId: 3 }),
  daily(4, "强化装备1次", done(GuideFinishType.LevelUpEquip, 1), { jumpId: 4 }),
  daily(5, "在商店购买1次", done(GuideFinishType.Shop, 1), { jumpId: 49 }),
  chore(101, "给窗边的花浇水", done(GuideFinishType.Instance, 1), { starLevel: 2 }),
];

export const achievement: SourceRow<"achievement">[] = [{ id: 1, type: 1, value: 10, reward: items({ Diamond: 50 }) }];

/** Together the quests above give 140 points. */
export const experiencePoints: SourceRow<"experiencePoints">[] = [
  {
    id: 1,
    experiencePoint: 20,
    name: "造船师阿锤",
    desc1: "加入队伍",
    type: ExperienceRewardType.UnlockHero,
    typeParam: 9,
  },
  {
    id: 2,
    experiencePoint: 40,
    name: "小灯灵",
    desc1: "结伴同行",
    type: ExperienceRewardType.GachaPet,
    typeParam: 1000001,
  },
  {
    id: 3,
    experiencePoint: 60,
    name: "掌灯人小萤",
    desc1: "加入队伍",
    type: ExperienceRewardType.UnlockHero,
    typeParam: 1,
  },
  {
    id: 4,
    experiencePoint: 90,
    name: "船长的宝箱",
    desc1: "领取奖励",
    type: ExperienceRewardType.GachaReward,
    typeParam: 2002,
  },
  {
    id: 5,
    experiencePoint: 120,
    name: "钓云客鱼漂",
    desc1: "加入队伍",
    type: ExperienceRewardType.UnlockHero,
    typeParam: 2,
  },
  {
    id: 6,
    experiencePoint: 140,
    name: "港口的谢礼",
    desc1: "领取奖励",
    type: ExperienceRewardType.GachaReward,
    typeParam: 2002,
  },
];

export const experienceActives: SourceRow<"experienceActives">[] = [
  {
    id: 1,
    active: [20, 40, 60, 80, 100],
    reward: items({ Money: 500, StarSand: 3, GingerTea: 1, HeroExp: 500, Diamond: 30 }),
  },
];

/** An unforced hint over the hub. */
export const noviceGuide: SourceRow<"noviceGuide">[] = [
  {
    id: 1,
    ctrl: "IndexCtrl",
    type: [1, 640, 300, 160, 120],
    triggerType: 1,
    smallTipDesc: "欢迎来到云港！和港口的人们聊聊吧。",
    smallTipOffset: [0, -90],
  },
];

const span = (text: string) => `<span color='#ffffff'>${text}</span>`;

/** Lines of one speaker, each leading to the next. */
const talk = (first: number, npcName: string, pic: string, lines: string[], more = {}): SourceRow<"npcChat">[] =>
  lines.map((line, i) => {
    const isPlayer = line.startsWith("> ");
    return {
      id: first + i,
      type: 1,
      desc: span(isPlayer ? line.slice(2) : line),
      next: i + 1 < lines.length ? first + i + 1 : 0,
      ...(isPlayer ? { isPlayer: 1, picDir: -1 } : { npcName, pic, picDir: 1 }),
      ...more,
    };
  });

export const npcChat: SourceRow<"npcChat">[] = [
  ...talk(101, "莫船长", "npc_30001", [
    "醒了？你那艘船掉下来的时候，把我的早茶都震洒了。",
    "> 我……什么都不记得了。",
    "记得怎么挥剑就行。草甸那边的云团堵了航道，去吹散它们，早茶的账就一笔勾销。",
  ]),
  ...talk(111, "小萤", "npc_30002", [
    "嘘——这只灯灵刚睡着。它昨晚数了一整夜的星星。",
    "每盏灯里都住着一位。要是哪天灯自己灭了，那是它出门散步去了。",
  ]),
  ...talk(121, "阿锤", "npc_30003", [
    "你的船？龙骨断了，帆也破了，锅倒是好的。",
    "给我木头、布和齿轮，我还你一艘会唱歌的船。至于唱得好不好听，那是船的事。",
  ]),
  ...talk(131, "钓云客", "npc_30004", ["今天钓到了吗？", "> 这句话不是该我问你吗？", "唔，那你问吧。答案是一口钟。"]),
  ...talk(201, "灯灵", "npc_30002", ["你醒啦！草甸上有好多云团怪，跟着光走，我陪你。"], { type: 3 }),
];

/** Whoever can live on the ship has something to ask for. */
export const npcTask: SourceRow<"npcTask">[] = [8, 9, 1, 2].map((cid, i) => ({
  id: i + 1,
  cid,
  TaskChance: [1],
  taskIds: [101],
}));
export const npcRelationship: SourceRow<"npcRelationship">[] = [
  { id: 1, count: 0 },
  { id: 2, count: 10, att: plus({ HEALTH_MAX: 50 }) },
  { id: 3, count: 30, att: plus({ HEALTH_MAX: 120, ATK: 5 }) },
];
