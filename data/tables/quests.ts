/*
 * Lays out what leads the player through the game: quests, tasks, point rewards, hints and
 * conversations. Builders fill in the common columns and nearly all of them let the given row win.
 * The tables hold together by numbers: a quest opens after another quest's id, names the first
 * line of its conversations in `npcChat` and may start a chain in `noviceGuide`. The storm quests
 * also take their stages by position from `stormStages`, so the order of that list counts. Points
 * given by quests are what `experiencePoints` sets its marks against.
 */
import { ExperienceRewardType, GuideFinishType, GuideOpenType, GuideType } from "../../src/model/quest/questTypes.ts";
import { ShopType } from "../../src/model/shop/shopTypes.ts";
import { ItemId, items } from "./itemIds.ts";
import { smallTalk } from "./smallTalk.ts";
import type { SourceRow } from "./source.ts";
import { stageTalk } from "./stageEvents.ts";
import { plus } from "./stats.ts";
import { stormStages } from "./storm.ts";

/** Quests and tasks without an opening condition stay closed. */
const fromTheStart = [[[GuideOpenType.RoleNum, 1]]];

/**
 * Three brackets deep, like `fromTheStart`: `after(10001)` is `[[[FinishGuide, 10001]]]`. The
 * number has to be the id of a row in `guide`, or the quest waits for something that can't be
 * finished.
 */
const after = (quest: number) => [[[GuideOpenType.FinishGuide, quest]]];

/** Done when this has happened often enough; the target is a monster, a chapter, an item and so on. */
const done = (kind: GuideFinishType, count: number, target = 0) => [[[kind, 0, count, target]]];

/**
 * Also used to borrow column types, as in `Quest["complete"]`, so that the builders follow the
 * table when a column changes its shape.
 */
type Quest = SourceRow<"guide">;

/**
 * `from` writes it beside both the giver and the one who hears the outcome. The 101 in quest 10001
 * is something else, the first line of a conversation, and there is a task 101 as well, so equal
 * numbers here don't belong together.
 */
const HARBOUR = 101;

/** Somebody in the harbour gives the quest and hears how it went. */
const from = (npc: number): Partial<Quest> => ({
  npcId: npc,
  npc_SIId: HARBOUR,
  taskType: 1,
  overNpcId: npc,
  overNpc_SIId: HARBOUR,
});

/**
 * A row that names no `open` is available at once; 10001 relies on that, and the later ones each
 * wait for the quest before them. None of them changes `rewardPoint`, so the eleven written out
 * and the eight of the storm bring 19 × 20 = 380 points. Rows without a `reward` get 2001.
 */
const main = (row: Quest): Quest => ({
  type: GuideType.Main,
  mainline: 1,
  open: fromTheStart,
  rewardPoint: 20,
  reward: 2001,
  ...row,
});

/** Function jumps. */
const TO_GEAR = 13;
/**
 * Serves errands about skill levels as well as one about a character's level. Quest 10003 and the
 * first two novice stages carry the same jump as a plain 17, so those places have to change along
 * with this one.
 */
const TO_SKILLS = 17;
/**
 * Quest 11004 uses it twice, as the jump and as the target of `OpenUI`: it is done by opening the
 * very window it leads to. If the two came apart, following the jump would no longer finish the
 * quest.
 */
const TO_MOUNTS = 18;
/**
 * Where quest 11006 sends the player to cook, once the kitchen of 11005 has been built.
 */
const TO_SHIP = 19;
/**
 * For the two errands of the fourth novice stage that absorb a first soul and strengthen it. The
 * later errands that ask for five and seven souls jump to `TO_SHOP` instead.
 */
const TO_SOULS = 23;
/**
 * Jump and `OpenUI` target at once in the fourth novice stage, so the same rule holds as for
 * `TO_MOUNTS`: both uses must stay equal.
 */
const TO_TREE = 24;
/**
 * Goes with the `BlackMarket` errand of the fifth novice stage, which counts purchases and not
 * visits, so the jump alone doesn't finish it.
 */
const TO_BLACK_MARKETS = 26;
/**
 * Quest 11005 names it together with `HOME` as its `storyInstanceId`, since the kitchen is built
 * on the player's own island.
 */
const TO_BUILDING = 27;
/**
 * The fourth novice stage pairs it with `ShopType.Special` as the target, so a purchase in another
 * kind of shop has a different target.
 */
const TO_SHOP = 49;

/** The player's own island, which is no stage. */
const HOME = 150101;

/** The lead quest of an advancement opens it, the other three are its tasks. */
const advancement = (hero: number): Quest[] => {
  // A block of a hundred for each hero. Hero 1 has 20100 to 20103 for the first advancement and
  // 20110 to 20113 for the second; hero 5 ends at 20513. A hero's tasks must stay below 100 in
  // number so as not to run into the next block.
  const first = 20000 + hero * 100;
  // Comes into sight when the hero reaches level 8, two levels before the lead quest can be done.
  // `n` is 0 for the lead and 1 to 3 for its tasks. `second` builds on this and replaces rank,
  // opening level and reward, so a column added here reaches both advancements.
  const task = (n: number, name: string, desc: string, complete: Quest["complete"], jumpId = 0): Quest => ({
    id: first + n,
    type: GuideType.Rank,
    roleAdvance: [hero, 2],
    open: [[[GuideOpenType.RoleLevelSingle, hero, 8]]],
    name,
    desc,
    complete,
    jumpId,
    reward: 2001,
  });
  /** From the second rank to the third. */
  const second = (n: number, name: string, desc: string, complete: Quest["complete"], jumpId = 0): Quest => ({
    ...task(10 + n, name, desc, complete, jumpId),
    roleAdvance: [hero, 3],
    open: [[[GuideOpenType.RoleLevelSingle, hero, 18]]],
    reward: 2014,
  });
  // Eight rows for each hero, four per advancement. The leads pass the hero as target, which for
  // hero 2 gives `[[[RoleLevelSingle, 0, 10, 2]]]`; the skill and equipment tasks leave the target
  // at 0 and so aren't tied to a particular hero. `second` adds 10 to the number, so its lead for
  // hero 2 is 20210, in sight from level 18 and done at 20. The stage is taken as the fourth of
  // `stormStages`; if that list is reordered, the description here has to follow.
  return [
    task(0, "更高的天空", "角色达到10级", done(GuideFinishType.RoleLevelSingle, 10, hero)),
    task(1, "顺风而行", "通关风车坡", done(GuideFinishType.FinishStory, 1, 2)),
    task(2, "磨砺", "将任意技能升到3级", done(GuideFinishType.SkillLevel, 3), TO_SKILLS),
    task(3, "趁手的家伙", "强化装备5次", done(GuideFinishType.LevelUpEquip, 5), TO_GEAR),
    second(0, "云的那一头", "角色达到20级", done(GuideFinishType.RoleLevelSingle, 20, hero)),
    second(1, "涨潮时出航", "通关涨潮的码头", done(GuideFinishType.FinishStory, 1, stormStages[3].id)),
    second(2, "熟到梦里", "将任意技能升到8级", done(GuideFinishType.SkillLevel, 8), TO_SKILLS),
    second(3, "石头会发光", "镶嵌宝石5次", done(GuideFinishType.EquipGemstone, 5), TO_GEAR),
  ];
};

/** A stage of the novices' page is done when its four errands are. */
const novices = (stage: number, name: string, errands: Omit<Quest, "id">[], reward = 2002): Quest[] => {
  // The row that stands for the stage itself: 12001 for the first, 12006 for the sixth. The next
  // stage finds it as `id - 1`, so stages have to be numbered without gaps.
  const id = 12000 + stage;
  // Where the errands' numbers begin: stage 2 has 12200 to 12203. The step of a hundred keeps them
  // apart from the stages' own rows just above 12000.
  const first = 12000 + stage * 100;
  // Stage 3 waits for 12002, the row of stage 2, which in turn waits for that stage's errands. The
  // errands get the same condition as their stage, so a page opens as a whole and not errand by
  // errand.
  const open = stage > 1 ? after(id - 1) : fromTheStart;
  // With 10 points on each row, a stage brings 50 in all: 10 for itself and 10 for each of its
  // four errands. The six stages together bring 300.
  const shared = { type: GuideType.noviceTask, open, rewardPoint: 10 };
  // The stage's row puts its conditions side by side in one inner group, where `done` would have a
  // single one; for stage 1 they name 12100 to 12103. Both these conditions and the errands' ids
  // are counted from the place in the list, so inserting an errand renumbers those after it, and
  // progress kept by id would then belong to another errand. The description says four, so it has
  // to change if the number of errands does. `id`, `sort`, `reward` and `name` are set after the
  // errand is spread and can't be overridden by it.
  return [
    {
      ...shared,
      id,
      group: stage,
      sort: stage,
      name,
      desc: "完成这一阶段的四个任务",
      complete: [errands.map((_, i) => [GuideFinishType.FinishTask, 0, 1, first + i])],
      reward,
    },
    ...errands.map(
      (errand, i): Quest => ({
        ...shared,
        ...errand,
        id: first + i,
        sort: i + 1,
        reward: 2001,
        // Its page shows only the name.
        name: `${errand.name}：${errand.desc}`,
      }),
    ),
  ];
};

/**
 * Open from the start unless `more` says otherwise, and sorted by id, so numbers decide the order
 * of display columns too. No `rewardPoint` is set and no feat below adds one, so feats pay through
 * `reward` alone and don't move the player along `experiencePoints`.
 */
const feat = (id: number, name: string, complete: Quest["complete"], more: Partial<Quest> = {}): Quest => ({
  id,
  type: GuideType.achievement,
  sort: id,
  name,
  desc: name,
  open: fromTheStart,
  complete,
  reward: 2001,
  ...more,
});

/**
 * Unlike `feat` it takes no further columns: each of these looks alike but for its condition and
 * jump. Three such rows at 5 points make 15 for a round of all of them, so a step of 80 in
 * `experiencePoints` takes six rounds (90 points) when nothing else is left to do. Raising the
 * points here shortens that whole stretch.
 */
const heroTask = (id: number, name: string, complete: Quest["complete"], jumpId: number): Quest => ({
  id,
  type: GuideType.EveryDay,
  sort: id,
  name,
  desc: name,
  open: fromTheStart,
  complete,
  jumpId,
  reward: 2001,
  rewardPoint: 5,
});

/**
 * The names are matched to the numbers by position. The quests written out below use the same
 * numbers directly, and the opening scene and the portraits, such as "npc_30001", go by them as
 * well.
 */
const [Captain, Lampkeeper, Shipwright, Angler] = [30001, 30002, 30003, 30004];

/** One for each stage of the storm: who sends the player there, and what it is worth. */
const stormQuests: [npc: number, name: string, desc: string, reward: number][] = [
  [Captain, "攒了三百年的天气", "接下第一场迟到的雨", 2011],
  [Shipwright, "风走反了", "给倒转的风车指指路", 2011],
  [Captain, "加班费", "和整点巨蟹把账结清", 2012],
  [Angler, "云涨潮了", "劝石卫兵挪一挪步", 2011],
  [Lampkeeper, "起个头", "帮回声把调子找回来", 2011],
  [Angler, "陪他下一局", "陪司辰再过几招", 2012],
  [Lampkeeper, "今晚我们守着", "让长明睡个好觉", 2011],
  [Captain, "发条钥匙", "给吞云鲸上一圈发条", 2013],
];

/**
 * Apart from the heroes' tasks, the points add up to 810: 380 from the main line, 100 from five
 * errands for people in the harbour, 300 from the novices' pages, and 10 and 20 from 11003 and
 * 13001. That has to stay above 640, the tenth mark of `experiencePoints`. In the storm, quest `i`
 * is 10012 + `i` and opens after the one before; the last is 10019 with conversations 941 and 951.
 * Feats made from lists link up likewise: the first names an earlier feat, the others the id just
 * below their own.
 */
export const guide: Quest[] = [
  main({
    id: 10001,
    sort: 1,
    name: "云港的早晨",
    desc: "和莫船长聊聊昨夜的坠船",
    ...from(30001),
    gotoNpcId: 30001,
    complete: done(GuideFinishType.Chat, 1, 101),
  }),
  main({
    id: 10002,
    sort: 2,
    name: "草甸上的喷嚏",
    desc: "赶走初风草甸的云团怪",
    ...from(30001),
    firstChatId: 401,
    finishChatId: 501,
    storyInstanceId: 1,
    open: after(10001),
    complete: done(GuideFinishType.FinishStory, 1, 1),
    afNoviceId: 100,
  }),
  main({
    id: 10003,
    sort: 3,
    name: "长一点本事",
    desc: "升级角色一次",
    jumpId: 17,
    preNoviceId: 110,
    open: after(10002),
    complete: done(GuideFinishType.LevelUp, 1),
  }),
  main({
    id: 10004,
    sort: 4,
    name: "风车为何停了",
    desc: "通关风车坡",
    ...from(30003),
    firstChatId: 411,
    finishChatId: 511,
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
    ...from(30001),
    firstChatId: 421,
    finishChatId: 521,
    storyInstanceId: 111001,
    open: after(10004),
    complete: done(GuideFinishType.FinishStory, 1, 111001),
    afNoviceId: 104,
    reward: 2004,
  }),
  main({
    id: 10006,
    sort: 6,
    name: "失落的航线",
    desc: "带上同伴去找遗迹岛",
    ...from(30001),
    firstChatId: 431,
    finishChatId: 531,
    storyInstanceId: 211001,
    preNoviceId: 120,
    open: after(10005),
    complete: done(GuideFinishType.FinishStory, 1, 211001),
    reward: 2005,
  }),
  main({
    id: 10007,
    sort: 7,
    name: "没说完的半句话",
    desc: "请小萤听听那个回声",
    ...from(30002),
    gotoNpcId: 30002,
    open: after(10006),
    complete: done(GuideFinishType.Chat, 1, 441),
  }),
  main({
    id: 10008,
    sort: 8,
    name: "把话送回去",
    desc: "去回声长廊找后半句",
    ...from(30002),
    firstChatId: 451,
    finishChatId: 541,
    storyInstanceId: 211002,
    preNoviceId: 121,
    open: after(10007),
    complete: done(GuideFinishType.FinishStory, 1, 211002),
    reward: 2006,
  }),
  main({
    id: 10009,
    sort: 9,
    name: "答案是一口钟",
    desc: "钓云叟好像早就知道些什么",
    ...from(30004),
    gotoNpcId: 30004,
    open: after(10008),
    complete: done(GuideFinishType.Chat, 1, 461),
  }),
  main({
    id: 10010,
    sort: 10,
    name: "下一个整点",
    desc: "登上星仪，劝劝司辰",
    ...from(30004),
    firstChatId: 471,
    finishChatId: 551,
    storyInstanceId: 211003,
    open: after(10009),
    complete: done(GuideFinishType.FinishStory, 1, 211003),
    reward: 2007,
  }),
  main({
    id: 10011,
    sort: 11,
    name: "早茶",
    desc: "钟响了。莫船长在港口等你",
    ...from(30001),
    gotoNpcId: 30001,
    open: after(10010),
    complete: done(GuideFinishType.Chat, 1, 481),
    reward: 2002,
  }),
  // The storm: each step is a day or two of growing away
  ...stormQuests.map(([npc, name, desc, reward], i) =>
    main({
      id: 10012 + i,
      sort: 12 + i,
      name,
      desc,
      ...from(npc),
      firstChatId: 801 + 20 * i,
      finishChatId: 811 + 20 * i,
      storyInstanceId: stormStages[i].id,
      open: after(10011 + i),
      complete: done(GuideFinishType.FinishStory, 1, stormStages[i].id),
      reward,
    }),
  ),
  {
    id: 11001,
    type: GuideType.npcTask,
    sort: 1,
    name: "一瓶灯油",
    desc: "给小萤的灯灵带一瓶灯油",
    ...from(30002),
    gotoNpcId: 30003,
    firstChatId: 565,
    finishChatId: 561,
    open: after(10002),
    complete: done(GuideFinishType.CostItem, 1, ItemId.LampOil),
    reward: 2002,
    rewardPoint: 20,
  },
  {
    id: 11002,
    type: GuideType.npcTask,
    sort: 2,
    name: "会唱歌的船",
    desc: "问问阿锤，船修得怎么样了",
    ...from(30003),
    gotoNpcId: 30003,
    firstChatId: 141,
    finishChatId: 121,
    open: after(10002),
    complete: done(GuideFinishType.NpcTaskChat, 1, 11002),
    reward: 2003,
    rewardPoint: 20,
  },
  {
    id: 11004,
    type: GuideType.npcTask,
    sort: 3,
    name: "雾里的铃声",
    desc: "抖抖缰绳，看看谁来了",
    ...from(30004),
    firstChatId: 571,
    finishChatId: 581,
    jumpId: TO_MOUNTS,
    open: after(10006),
    complete: done(GuideFinishType.OpenUI, 1, TO_MOUNTS),
    reward: 2003,
    rewardPoint: 20,
  },
  {
    id: 11005,
    type: GuideType.npcTask,
    sort: 4,
    name: "有灶才算家",
    desc: "去家园的“生产”里建一间厨房",
    ...from(30003),
    firstChatId: 591,
    finishChatId: 595,
    storyInstanceId: HOME,
    jumpId: TO_BUILDING,
    open: after(10008),
    complete: done(GuideFinishType.KitchenNum, 1),
    reward: 2008,
    rewardPoint: 20,
  },
  {
    id: 11006,
    type: GuideType.npcTask,
    sort: 5,
    name: "第一锅",
    desc: "在船上的厨房里煮好并收下2份料理",
    ...from(30003),
    firstChatId: 601,
    finishChatId: 605,
    jumpId: TO_SHIP,
    open: after(11005),
    complete: done(GuideFinishType.CookNum, 2),
    reward: 2009,
    rewardPoint: 20,
  },
  {
    id: 11003,
    type: GuideType.Experience,
    sort: 3,
    name: "背包里有什么",
    desc: "打开角色界面，看看带了些什么",
    jumpId: 4,
    open: after(10001),
    complete: done(GuideFinishType.OpenUI, 1, 4),
    reward: 2003,
    rewardPoint: 10,
  },

  ...novices(1, "初来乍到", [
    {
      name: "打开木箱",
      desc: "打开一只漂流木箱",
      jumpId: 4,
      complete: done(GuideFinishType.UseItem, 1, ItemId.DriftingBox),
    },
    { name: "像个船员", desc: "穿上3件装备", jumpId: 4, complete: done(GuideFinishType.PutOnEquip, 3) },
    { name: "敲敲打打", desc: "强化装备1次", jumpId: 13, complete: done(GuideFinishType.LevelUpEquip, 1) },
    { name: "长高一点", desc: "任意角色达到3级", jumpId: 17, complete: done(GuideFinishType.RoleLevelSingle, 3) },
  ]),
  ...novices(2, "站稳脚跟", [
    { name: "风车又转了", desc: "通关风车坡", jumpId: 3, complete: done(GuideFinishType.FinishStory, 1, 2) },
    { name: "熟能生巧", desc: "将任意技能升到2级", jumpId: 17, complete: done(GuideFinishType.SkillLevel, 2) },
    { name: "清扫航道", desc: "击败30个敌人", jumpId: 3, complete: done(GuideFinishType.KillMonster, 30) },
    {
      name: "灯灵的点心",
      desc: "喂灯灵一次灯油",
      jumpId: 2,
      complete: done(GuideFinishType.UseItem, 1, ItemId.LampOil),
    },
  ]),
  ...novices(3, "独当一面", [
    { name: "准点报时", desc: "通关整点的钟塔", jumpId: 3, complete: done(GuideFinishType.FinishStory, 1, 111001) },
    { name: "放大镜下", desc: "鉴定装备1次", jumpId: 4, complete: done(GuideFinishType.EquipIdentify, 1) },
    { name: "闪闪发光", desc: "镶嵌宝石1次", jumpId: 4, complete: done(GuideFinishType.EquipGemstone, 1) },
    { name: "三人成行", desc: "队伍里有3名角色", jumpId: 50, complete: done(GuideFinishType.RoleNum, 3) },
  ]),
  // What makes him stronger besides fights
  ...novices(4, "旧物有魂", [
    {
      name: "金币结在枝头",
      desc: "看看港口的摇钱树",
      jumpId: TO_TREE,
      complete: done(GuideFinishType.OpenUI, 1, TO_TREE),
    },
    {
      name: "挑件旧物",
      desc: "在创世商店买1件东西",
      jumpId: TO_SHOP,
      complete: done(GuideFinishType.Shop, 1, ShopType.Special),
    },
    { name: "它醒了", desc: "吸收1件器魂", jumpId: TO_SOULS, complete: done(GuideFinishType.PutOnArtifact, 1) },
    { name: "越磨越亮", desc: "器魂强化到3级", jumpId: TO_SOULS, complete: done(GuideFinishType.LevelUpArtifact, 3) },
  ]),
  ...novices(
    5,
    "风雨无阻",
    [
      { name: "涨潮之前", desc: "通关涨潮的码头", jumpId: 3, complete: done(GuideFinishType.FinishStory, 1, 311004) },
      { name: "熟门熟路", desc: "将任意技能升到6级", jumpId: TO_SKILLS, complete: done(GuideFinishType.SkillLevel, 6) },
      {
        name: "灯下的买卖",
        desc: "在黑市买1件东西",
        jumpId: TO_BLACK_MARKETS,
        complete: done(GuideFinishType.BlackMarket, 1),
      },
      { name: "满手旧物", desc: "吸收5件器魂", jumpId: TO_SHOP, complete: done(GuideFinishType.PutOnArtifact, 5) },
    ],
    2005,
  ),
  ...novices(
    6,
    "老船员",
    [
      { name: "风停了", desc: "通关风暴眼", jumpId: 3, complete: done(GuideFinishType.FinishStory, 1, 311008) },
      {
        name: "闭着眼也会",
        desc: "将任意技能升到8级",
        jumpId: TO_SKILLS,
        complete: done(GuideFinishType.SkillLevel, 8),
      },
      {
        name: "长成大人",
        desc: "任意角色达到15级",
        jumpId: TO_SKILLS,
        complete: done(GuideFinishType.RoleLevelSingle, 15),
      },
      { name: "一船旧物", desc: "吸收7件器魂", jumpId: TO_SHOP, complete: done(GuideFinishType.PutOnArtifact, 7) },
    ],
    2013,
  ),

  {
    id: 13001,
    type: GuideType.Experience,
    sort: 1,
    name: "风里的名声",
    desc: "总战力达到3000",
    open: after(10002),
    complete: done(GuideFinishType.FightScore, 3000),
    jumpId: 4,
    reward: 2006,
    rewardPoint: 20,
  },
  heroTask(18001, "活动筋骨：击败10个敌人", done(GuideFinishType.KillMonster, 10), 3),
  heroTask(18002, "保养装备：强化2次", done(GuideFinishType.LevelUpEquip, 2), 13),
  heroTask(18003, "每日远航：完成1次每日副本", done(GuideFinishType.DailyStage, 1), 12),
  feat(31001, "第一次远航：通关初风草甸", done(GuideFinishType.FinishStory, 1, 1), { jumpId: 3 }),
  // Often met before it comes
  feat(31002, "崭露头角：角色总等级达到3级", done(GuideFinishType.RoleLevelTotal, 3), { open: after(31001) }),
  feat(31003, "大扫除：击败100个敌人", done(GuideFinishType.KillMonster, 100), { jumpId: 3, reward: 2006 }),
  feat(31004, "熔炉常客：分解10件装备", done(GuideFinishType.EquipDecompose, 10), { jumpId: 4, reward: 2006 }),
  // For weeks: each comes into sight when the one before it is done
  ...[10000, 20000, 30000, 40000].map((strength, i) =>
    feat(31005 + i, `名扬云海：总战力达到${strength}`, done(GuideFinishType.FightScore, strength), {
      open: after(i ? 31004 + i : 31002),
      jumpId: 4,
      reward: 2014,
    }),
  ),
  ...[1000, 3000].map((count, i) =>
    feat(31009 + i, `云淡风轻：击败${count}个敌人`, done(GuideFinishType.KillMonster, count), {
      open: after(i ? 31009 : 31003),
      jumpId: 3,
      reward: 2014,
    }),
  ),
  ...["二阶", "四阶", "六阶"].map((step, i) =>
    feat(31011 + i, `灯火一层层：灯灵的回忆${step}`, done(GuideFinishType.DailyStage, 1, 412 + 2 * i), {
      open: after(i ? 31010 + i : 31001),
      jumpId: 12,
      reward: 2014,
    }),
  ),
  // For who goes on after the story
  ...[50000, 65000, 80000, 90000, 108000].map((strength, i) =>
    feat(31021 + i, `名扬云海：总战力达到${strength}`, done(GuideFinishType.FightScore, strength), {
      open: after(i ? 31020 + i : 31008),
      jumpId: 4,
      reward: 2014,
    }),
  ),
  ...["八阶", "十阶"].map((step, i) =>
    feat(31031 + i, `灯火一层层：灯灵的回忆${step}`, done(GuideFinishType.DailyStage, 1, 418 + 2 * i), {
      open: after(i ? 31031 : 31013),
      jumpId: 12,
      reward: 2014,
    }),
  ),
  feat(31014, "雨过天晴：通关风暴眼", done(GuideFinishType.FinishStory, 1, 311008), {
    open: after(10011),
    jumpId: 3,
    reward: 2013,
  }),
  ...[1, 2, 3, 4, 5].flatMap(advancement),
];

/**
 * Quests live in `guide` and have a type of their own; conditions for both are made with the same
 * `done`.
 */
type Task = SourceRow<"task">;
/**
 * Sets no `open`, so a chore stays closed until something else hands it out. `desc` repeats the
 * name unless `more` brings a better one, as the chores from 101 on do. `more` can't carry an id,
 * which keeps the first argument the sole source of it.
 */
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
/**
 * Has the signature of `chore` and passes its own condition on inside `more`. A caller's `open`
 * would still win, as it is spread later. Leaving `more` out is fine, since spreading undefined
 * adds nothing.
 */
const daily: typeof chore = (id, name, complete, more) => chore(id, name, complete, { open: fromTheStart, ...more });

/**
 * The five daily tasks keep the default of 20 points, 100 together, which is just the last mark of
 * `experienceActives`. Dropping one or lowering its points would leave that mark out of their
 * reach. Task 101 is also the one that `npcTask` hands out, so its number is used in two tables.
 */
export const task: Task[] = [
  daily(1, "登录游戏", done(GuideFinishType.LoginDay, 1), { reward: 2010 }),
  daily(2, "通关2次", done(GuideFinishType.Chapter, 2), { jumpId: 3 }),
  daily(3, "击败20个敌人", done(GuideFinishType.KillMonster, 20), { jumpId: 3 }),
  daily(4, "强化装备1次", done(GuideFinishType.LevelUpEquip, 1), { jumpId: 13 }),
  daily(5, "使用道具2次", done(GuideFinishType.UseItem, 2), { jumpId: 4 }),
  // What furniture asks for.
  chore(101, "擦亮舷窗", done(GuideFinishType.Instance, 1), { desc: "完成1次关卡，带回一块干净的云丝布", jumpId: 3 }),
  chore(102, "找回船锚上的帽子", done(GuideFinishType.KillMonster, 15), {
    desc: "击败15个敌人，帽子总在其中一个头上",
    jumpId: 3,
  }),
  chore(103, "给窗边的花浇水", done(GuideFinishType.Instance, 1), { desc: "完成1次关卡，顺路接一壶雨水", jumpId: 3 }),
  chore(104, "给花架施肥", done(GuideFinishType.UseItem, 1), { desc: "使用1次道具，瓶底留给花", jumpId: 4 }),
  chore(105, "给座钟上发条", done(GuideFinishType.LevelUpEquip, 1), {
    desc: "强化装备1次，铁匠那里有合适的钥匙",
    jumpId: 13,
  }),
  chore(106, "补上缺的那一页书", done(GuideFinishType.KillMonster, 15), {
    desc: "击败15个敌人，书页被它们叼走了",
    jumpId: 3,
  }),
];

/**
 * `reward` is a list of items made by `items`, whereas quests and tasks carry a reward's number in
 * the column of the same name. The two forms can't be exchanged.
 */
export const achievement: SourceRow<"achievement">[] = [{ id: 1, type: 1, value: 10, reward: items({ Diamond: 50 }) }];

/** The quests above give more points than the first ten levels ask for. */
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
    experiencePoint: 60,
    name: "小灯灵",
    desc1: "结伴同行",
    type: ExperienceRewardType.GachaPet,
    typeParam: ItemId.LanternImp,
  },
  {
    id: 3,
    experiencePoint: 110,
    name: "掌灯人小萤",
    desc1: "加入队伍",
    type: ExperienceRewardType.UnlockHero,
    typeParam: 1,
  },
  {
    id: 4,
    experiencePoint: 150,
    name: "船长的宝箱",
    desc1: "领取奖励",
    type: ExperienceRewardType.GachaReward,
    typeParam: 2002,
  },
  {
    id: 5,
    experiencePoint: 200,
    name: "一位新的同伴",
    desc1: "由你选择",
    type: ExperienceRewardType.UnlockHeroByUI,
  },
  {
    id: 6,
    experiencePoint: 260,
    name: "棉花云",
    desc1: "结伴同行",
    type: ExperienceRewardType.GachaPet,
    typeParam: ItemId.CottonCloud,
  },
  {
    id: 7,
    experiencePoint: 360,
    name: "又一位同伴",
    desc1: "由你选择",
    type: ExperienceRewardType.UnlockHeroByUI,
  },
  ...[
    { experiencePoint: 460, name: "钟匠的谢礼", typeParam: 2012 },
    { experiencePoint: 560, name: "云港的敬意", typeParam: 2012 },
    { experiencePoint: 640, name: "三百年的珍藏", typeParam: 2013 },
    // For weeks: the heroes' tasks bring some points every day
    { experiencePoint: 720, name: "阿锤的工具箱", typeParam: 2015 },
    { experiencePoint: 800, name: "小萤的灯芯匣", typeParam: 2015 },
    { experiencePoint: 880, name: "钓云叟的鱼篓", typeParam: 2015 },
    { experiencePoint: 960, name: "司辰的备用发条", typeParam: 2015 },
    { experiencePoint: 1040, name: "鲸背上的邮包", typeParam: 2015 },
    { experiencePoint: 1120, name: "下一个三百年", typeParam: 2013 },
  ].map((row, i) => ({ id: 8 + i, desc1: "领取奖励", type: ExperienceRewardType.GachaReward, ...row })),
];

/**
 * One row with five marks, 20 apart, which is as much as one daily task is worth. There is a
 * single `reward` for the row and not one for each mark, so adding a mark doesn't call for another
 * list of items.
 */
export const experienceActives: SourceRow<"experienceActives">[] = [
  {
    id: 1,
    active: [20, 40, 60, 80, 100],
    reward: items({ Money: 50000, StarSand: 3, GingerTea: 1, HeroExp: 500, Diamond: 30 }),
  },
];

/**
 * A list, because the column `type` holds one. `say` sets it; `pointAt` leaves the column out, as
 * its hint belongs to a control and not to the screen.
 */
const WHOLE_SCREEN = [2];
/**
 * Goes into `triggerType`. The 2 in `WHOLE_SCREEN` and in the `arrowDir` of `pointAt` belongs to
 * other columns and has nothing to do with it.
 */
const A_CLICK = 2;
/**
 * What `say` waits for. Since its hint covers the whole screen and names no control, there is
 * nothing particular to hit.
 */
const A_PRESS = 1;

/**
 * The helpers that merely move a hint return `Partial<Step>` and are spread over a full step, so
 * they have to come after it to have an effect.
 */
type Step = SourceRow<"noviceGuide">;

/** Points at a control; nothing else can be pressed. */
const pointAt = (id: number, ctrl: string, compName: string[], smallTipDesc: string, nextStep = 0): Step => ({
  id,
  ctrl,
  compName,
  triggerType: A_CLICK,
  isForce: true,
  smallTipDesc,
  smallTipOffset: [-165, -240],
  arrowDir: 2,
  arrowOffset: [0, -80],
  nextStep,
});

/** What stands above others is pointed at from the side: elsewhere the arrow would lie on its neighbours. */
const fromTheSide = (reach: number): Partial<Step> => ({
  smallTipOffset: [reach + 60, -50],
  arrowDir: 3,
  arrowOffset: [reach, 0],
});
/**
 * The tab's number becomes a string, as `compName` is a path of names: tab 1 is `["tab_func",
 * "1"]`. `fromTheSide(120)` is spread last and replaces the three placing columns of `pointAt`,
 * giving a hint at [180, -50] and an arrow at [120, 0] with direction 3. `nextStep` has no default
 * here, because a tab is a step on the way: 101 opens the page on which 102 points at the reward.
 */
const pointAtTab = (id: number, ctrl: string, tab: number, hint: string, nextStep: number): Step => ({
  ...pointAt(id, ctrl, ["tab_func", `${tab}`], hint, nextStep),
  ...fromTheSide(120),
});

/** Points at the next hero for the line-up; the hint hangs over the empty place, which is so far to his right. */
const pointAtHero = (id: number, hero: number, aside: number, hint: string): Step => ({
  ...pointAt(id, "FormationMainCtrl", ["list_hero", `${hero}`], hint),
  smallTipOffset: [aside - 160, -430],
});

/** Says something; any press goes on. */
const say = (id: number, ctrl: string, bigTipDesc: string, more: Partial<Step> = {}): Step => ({
  id,
  ctrl,
  type: WHOLE_SCREEN,
  triggerType: A_PRESS,
  bigTipDesc,
  bigTipOffset: [-270, -190],
  ...more,
});

/** Shows where something new is, once it has been announced. Nobody has to go there now. */
const present = (id: number, ctrl: string, button: string, hint: string): Step => ({
  ...pointAt(id, ctrl, [button], hint),
  isForce: false,
});

/** Chains of hints. Those with five digits and the 13 are begun by the code of fights and popups. */
export const noviceGuide: Step[] = [
  say(1, "IndexCtrl", "欢迎来到云港！和港口的人们聊聊吧。"),

  // The first reward of the task window
  pointAt(100, "IndexTopBarCtrl", ["btn_daily"], "有一份奖励在等你。", 101),
  pointAtTab(101, "ExperiencedMainCtrl", 1, "看看你的成就。", 102),
  pointAt(102, "ExperiencedAchievesCtrl", ["list_task", "1", "button_finish"], "领取奖励！", 103),
  say(103, "ExperiencedAchievesCtrl", "每完成一件大事，这里都会有新的奖励。"),

  // The first companion, once there is a place for him in the line-up: the next quest leads to him. Whoever has
  // him already reads it beside whoever comes next
  {
    ...pointAt(104, "ExperiencedAdventureCtrl", ["btn_unlock"], "新伙伴在等你，请上船吧！一起打一场，看看本事。"),
    ...fromTheSide(120),
  },

  // The first level-up
  pointAt(110, "SkillMainCtrl", ["btn_lvUp"], "冒险的经验能让你变强，升一级吧。"),

  // Each place in the line-up, when it has opened
  pointAtHero(120, 2, 125, "又空出一个位置，带上同伴一起去！"),
  pointAtHero(121, 3, 530, "第三个位置也空出来了，人越多越热闹。"),

  present(130, "IndexBottomBarCtrl", "btn_daily", "今天的浮岛从这里出发。"),
  present(131, "IndexRightBarCtrl", "btn_bag", "蓝色以上的装备藏着秘密，在背包里选中它就能鉴定。"),
  present(132, "IndexBottomBarCtrl", "btn_carrier", "从这里登上你自己的船。"),

  {
    ...pointAt(140, "LevelMapCtrl", ["paGuide_NPCHeadIcon0"], "有人在港口等你的好消息，按这里回去。"),
    ...fromTheSide(200),
  },

  say(13, "CombatCtrl", "受伤了也别慌，躲开红色的区域再出手。"),
  say(1009, "CombatCtrl", "新的招式亮起来了，按下它试试！"),
  say(20501, "CombatCtrl", "看见地上的红光了吗？用冲刺躲开它。"),
  say(20901, "CombatCtrl", "同伴的共鸣技能就绪，点击图标召唤它。"),
  say(12201, "BattleLoseCtrl", "失败一次不算什么。强化装备、升级技能，再来一次！", { bigTipOffset: [-680, -260] }),
  pointAt(22601, "QuickUsePopCtrl", ["btn_puton"], "捡到更好的装备了，马上换上它。"),
];

/**
 * The line goes in as it stands, so a character such as < in a text would be read as markup.
 * `talk` cuts off the player's mark before it comes here, otherwise the mark would be shown.
 */
const ink = (text: string) => `<span color='#3a2e22'>${text}</span>`;

/** Lines of one speaker, each leading to the next. `ending` is for the last one. */
const talk = (first: number, npcName: string, pic: string, lines: string[], ending = {}): SourceRow<"npcChat">[] =>
  lines.map((line, i) => {
    // The mark is both characters, the angle bracket and the space, and `slice(2)` below removes
    // exactly these. Without the space the line would count as the other speaker's and keep its
    // bracket.
    const isPlayer = line.startsWith("> ");
    // Numbers run on from `first`, and `next` is 0 on the last line. `talk(131, …)` makes 131
    // leading to 132, 132 as the player's answer leading to 133, and 133 ending the conversation
    // with `noviceId` 1. Player lines carry no name or picture and face the other way. `ending` is
    // spread last and could thus replace a column; on earlier lines the condition is false, which
    // spreads to nothing. A conversation of one line, such as 141, is first and last at once and
    // gets both `next` 0 and the ending.
    return {
      id: first + i,
      type: 1,
      desc: ink(isPlayer ? line.slice(2) : line),
      next: i + 1 < lines.length ? first + i + 1 : 0,
      ...(isPlayer ? { isPlayer: 1, picDir: -1 } : { npcName, pic, picDir: 1 }),
      ...(i + 1 === lines.length && ending),
    };
  });

/**
 * A conversation fills as many numbers as it has lines, and an id must not occur twice, so the
 * next `first` limits its length. Number 151 has three lines, which leaves one free before 155;
 * the storm's conversations have ten numbers each, since quests compute 801 + 20 × `i` for the
 * sending out and 811 + 20 × `i` for the return. Others refer to a conversation by its first line,
 * even for a `Chat` condition: 10007 names 441, though the talk runs to 445. Position in the list
 * doesn't matter for this, as 565 standing before 561 shows.
 */
export const npcChat: SourceRow<"npcChat">[] = [
  ...stageTalk,
  ...smallTalk(301, [1, "小萤，三号灯又睡过头了。"], [2, "它昨晚加班数星星呀。"], [1, "……那再让它睡五分钟。"]),
  ...smallTalk(311, [2, "船长爷爷，今天的云软不软？"], [1, "软。软得能当枕头，不许去试。"]),
  ...smallTalk(321, [1, "这块木板说它想当桅杆。"], [1, "我说，先当好甲板再说。"]),
  ...smallTalk(
    331,
    [1, "嘘，云要上钩了。"],
    [1, "……跑了。云就是这样。"],
    [2, "你的鱼钩上没有鱼饵啊！"],
    [1, "云又不吃鱼饵。"],
  ),
  // He asks for the name, and the player chooses who he is
  ...talk(
    101,
    "莫船长",
    "npc_30001",
    [
      "醒了？你那艘船掉下来的时候，把我的早茶都震洒了。",
      "> 我……什么都不记得了。口袋里只有一把发条钥匙。",
      "记得怎么挥剑就行。早茶的账，慢慢算。",
      "船没有名字，人总得有一个。叫什么？我好记在账上。",
    ],
    { jumpId: 42 },
  ),
  ...talk(
    111,
    "小萤",
    "npc_30002",
    [
      "嘘——这只灯灵刚睡着。它昨晚数了一整夜的星星，数到三千七百二十一的时候打了个喷嚏，只好从头再数。",
      "天都亮了，还没数完，气得把自己的灯芯都咬短了一截。",
      "每盏灯里都住着一位。要是哪天灯自己灭了，那是它出门散步去了。",
    ],
    { appearShow: "2:1:30002" },
  ),
  ...talk(121, "阿锤", "npc_30003", [
    "你的船？龙骨断了，帆也破了，锅倒是好的。",
    "给我木头、布和齿轮，我还你一艘会唱歌的船。至于唱得好不好听，那是船的事。",
  ]),
  // He introduces himself first, and leads on to the bag
  ...talk(141, "阿锤", "npc_30003", ["来得正好！先让我看看你包里有没有能用的零件。"], {
    appearShow: "1:2:9",
    jumpId: 4,
  }),
  ...talk(131, "钓云叟", "npc_30004", ["今天钓到了吗？", "> 这句话不是该我问你吗？", "唔，那你问吧。答案是一口钟。"], {
    noviceId: 1,
  }),

  // The story, as those tell it who send the player out
  ...talk(401, "莫船长", "npc_30001", [
    "先从近的来。草甸上的云团怪，昨夜坠船时吓着了，见谁都打喷嚏。",
    "一个喷嚏不要紧，三十个一起打，航道就没了。去，让它们散一散。",
  ]),
  ...talk(411, "阿锤", "npc_30003", [
    "喂！听见没有？——没听见就对了！风车坡的风车，全都不响了！",
    "风没停，是叶子自己不肯转。我敲过，轴是好的。你去看看，谁把它们的钟点给偷了！",
  ]),
  ...talk(421, "莫船长", "npc_30001", [
    "风车是转了，可没个准点。它们听钟塔的。",
    "塔顶那只螃蟹，发完火才肯敲钟。昨夜你的船擦着塔尖掉下去，它火到现在。",
    "它举起两只钳子的时候，别站在前面。这是命令，也是经验。",
  ]),
  ...talk(431, "莫船长", "npc_30001", [
    "钟敲了一声，只一声。你猜怎么着——海图上多出来一条线。",
    "三百年前，钟匠们就是沿着这条航线走的，说好下一个整点之前回来。那之后，谁也没再见过这条线。",
    "你那艘没有名字的船，是从线的那一头掉下来的。带上同伴，去看看。",
  ]),
  ...talk(441, "小萤", "npc_30002", [
    "嘘……你肩膀后面，跟着一个回声呢。是从遗迹那边来的吧？",
    "> 它一直在说同一句话。",
    "我听听……“请等一等，我们马上就——”。没有了。后半句不在它这儿。",
    "> 后半句会在哪里？",
    "话是在哪间屋子里说断的，就还在那间屋子里。它好可怜呀，我们把它送回去，好不好？",
  ]),
  ...talk(451, "小萤", "npc_30002", ["摇铃的那一位要小心哦。铃响第一下是问好，第二下是提醒，第三下……就别在旁边啦。"]),
  ...talk(461, "钓云叟", "npc_30004", [
    "听全了？",
    "> “请等一等，我们马上就回来。”是钟匠们临走时说的。",
    "嗯。对谁说的？",
    "> ……对那口钟？",
    "对看钟的。他叫司辰，石头刻的，心眼也实。人家说下一个整点之前回来，他就等。眼看整点要到了，人还没影。",
    "> 所以他把钟停了。整点不到，就不算他们失约。",
    "三百年，他就这么攥着两根指针，不让那一刻过去。老夫钓了一辈子云，没见过比他更有耐心的。",
  ]),
  ...talk(471, "钓云叟", "npc_30004", [
    "你那艘船，是替钟匠们送信的。信没了，送信的还在。去告诉司辰，可以了。",
    "他多半不肯听，会用指针跟你讲道理。长的那根，举得高，落得远；等它落下来，你再开口。",
  ]),
  ...talk(481, "莫船长", "npc_30001", [
    "今早八点，全港的钟一起响了。我数了，八下，一下不少。",
    "> 司辰把指针装回去了。他说，迟到的人，也是要回来的。",
    "天亮时，有三条老船进了港。船旧得不成样子，船上的人问我两件事：几点了，送信的到了没有。",
    "> 您怎么说？",
    "我说，都刚好赶上早茶。",
    "坐吧。你欠我的那杯，一笔勾销。……对了，你口袋里那把发条钥匙，是开什么的？",
  ]),

  // The storm, and how they take it that each of its places is quiet again
  ...talk(801, "莫船长", "npc_30001", [
    "茶还没凉，茶面先起了三道皱。",
    "钟停了三百年，天气可没停。该下的雨、该刮的风，都在整点后头排着队。如今钟走了，它们全挤上来了。",
    "> 一共多少场？",
    "三百年份的。先去接第一场。记着，它迟到了，脾气比你大。",
  ]),
  ...talk(811, "莫船长", "npc_30001", [
    "下完了？港口的瓦，从没洗得这么干净。",
    "后头的一场比一场大。不急，养足了力气再去。天气又不会跑。",
  ]),
  ...talk(821, "阿锤", "npc_30003", [
    "坏了坏了！风车又转了——倒着转的！",
    "风攒得太久，急着回家，走反了道！去，给它指指路！",
  ]),
  ...talk(831, "阿锤", "npc_30003", ["正了！听这嘎吱声，一点儿不拐弯！", "就是转得太急，把我晾的帽子也磨成面了。"]),
  ...talk(841, "莫船长", "npc_30001", [
    "那只螃蟹托人捎来一张条子，要三百年的加班费。",
    "> 给吗？",
    "给。你去给。用剑。",
  ]),
  ...talk(851, "莫船长", "npc_30001", [
    "条子它自己吃了？行，两清。",
    "你现在这身本事，我年轻时也没有。这句可以到处说。",
  ]),
  ...talk(861, "钓云叟", "npc_30004", [
    "云涨潮了。老夫的鱼漂，今早漂到了别人家屋顶上。",
    "遗迹那边的码头淹了一半，石卫兵还站着。它们不会游，也不肯走。去劝一劝。",
  ]),
  ...talk(871, "钓云叟", "npc_30004", ["肯挪步了？三百年头一步。", "……老夫的鞋，是不是也在那儿？"]),
  ...talk(881, "小萤", "npc_30002", [
    "长廊里的回声在排练呢，可是风一吹，就全跑调啦。",
    "它们越唱越急，灯灵都把耳朵捂住了。你去帮它们起个头，好不好？",
  ]),
  ...talk(891, "小萤", "npc_30002", ["这回对上啦！……虽然唱的还是那一句。", "它们说，回来了，就要多唱几遍。"]),
  ...talk(901, "钓云叟", "npc_30004", [
    "司辰捎话来，说钟走起来以后，他闲得慌。",
    "> 他想做什么？",
    "想跟你再过几招。不为拦你，就为解闷。……长的那根，他说磨快了。",
  ]),
  ...talk(911, "钓云叟", "npc_30004", [
    "赢了？输了的那位托云捎话来，说好得很。",
    "还约了下个整点再来一局。从前他最怕整点，如今倒盼上了。",
  ]),
  ...talk(921, "小萤", "npc_30002", [
    "长明又睡不着啦。风暴一来，它就把自己点得好亮好亮，怕有人看不见路。",
    "再这样烧下去，灯芯会疼的。去告诉它，今晚我们替它守着。",
  ]),
  ...talk(931, "小萤", "npc_30002", ["嘘……它睡着了。灯还亮着一点点，那是在做梦呢。"]),
  ...talk(941, "莫船长", "npc_30001", [
    "风暴的眼，在吞云礁。那头老鲸把这些年落单的云全吞了，如今撑得直打嗝。一个嗝，就是一场风暴。",
    "它背上有座小庙，庙里有只小钟。钟匠们出海前上过发条，说是哄它睡觉用的。",
    "> 发条……",
    "嗯。你口袋里那把钥匙。去吧，让它睡个好觉。",
  ]),
  ...talk(951, "莫船长", "npc_30001", [
    "听见没有？……对，什么都没有。三百年来，头一个没风的晚上。",
    "钥匙收好。发条走完一圈要些日子，到时候还得劳烦你。",
    "坐。茶，我一直给你续着。",
  ]),

  // How they take it that something is done
  ...talk(501, "莫船长", "npc_30001", [
    "航道通了。我在这儿听着呢，一个喷嚏都没有。",
    "早茶的账，先勾一半。另一半，看你下一趟。",
  ]),
  ...talk(511, "阿锤", "npc_30003", [
    "转了！转了！听见没有？嘎吱、嘎吱——多好听！",
    "轴没坏，叶子没坏，坏的是钟点！……得，这活儿不归锤子管，归船长！",
  ]),
  ...talk(521, "莫船长", "npc_30001", ["响了一声。茶面起了一道圈，很圆。", "那只螃蟹，我年轻时也没打过。别到处说。"]),
  ...talk(531, "莫船长", "npc_30001", [
    "人齐，船在。好。",
    "可我数了两遍：下船的脚步声，比人多一个。去问小萤，她耳朵灵。",
  ]),
  ...talk(541, "小萤", "npc_30002", [
    "它走啦……走之前把整句话说完了，一遍，又一遍，好高兴呀。",
    "“请等一等，我们马上就回来”……是对谁说的呢？钓云爷爷从来不回头的，刚才却看了我们一眼哦。",
  ]),
  ...talk(551, "钓云叟", "npc_30004", [
    "落下来了？……长的那根，落得可真慢。",
    "去吧，船长煮了茶。老夫走不开，上钩了。影子？不，这回是一整朵。",
  ]),
  ...talk(565, "小萤", "npc_30002", [
    "三号灯的灯灵又饿了，它说今晚不喝油就不数星星。",
    "油都在阿锤那儿。你去问问他船修得怎么样，他一高兴就会分你一瓶。",
  ]),
  ...talk(561, "小萤", "npc_30002", [
    "嘘，你看，火苗转了个圈……它在说谢谢。",
    "它还说，下回想要桂花味的。不许惯着它哦。",
  ]),
  ...talk(571, "钓云叟", "npc_30004", [
    "听见铃声没有？不是钟，是鹿。从遗迹那边起，一路跟着你的船。",
    "你口袋里那副缰绳，它认得。抖一抖，别使劲。",
  ]),
  ...talk(581, "钓云叟", "npc_30004", ["跑得真快……把老夫的云全惊散了。", "不碍事。鹿肯出来，雾就要散了。"]),
  ...talk(591, "阿锤", "npc_30003", [
    "修好啦！你的船，自己浮起来的，我连绳子都没拉！",
    "就是舱里空得很，敲一下能听见三声回音。走，去挑个地方，先把灶台砌上！",
  ]),
  ...talk(595, "阿锤", "npc_30003", [
    "好灶！敲着是“咚”不是“当”，准能炖出好汤！",
    "喏，蘑菇和鱼。别问鱼是哪来的，钓云叟还在找他的鞋。",
  ]),
  ...talk(601, "阿锤", "npc_30003", ["灶有了，火呢？锅里不冒泡，船就不知道有人回家。", "煮上两碗，你一碗，船一碗。"]),
  ...talk(605, "阿锤", "npc_30003", ["闻见没有？整条船都暖和了！", "缺木头就回船上看看，舰桥的缝里老长出新的来。"]),

  ...talk(701, "柳录事", "npc_30021", [
    "公会登记处。一个人叫散客，两个人叫结伴，三个人以上——就得来我这儿盖章。",
    "> 盖章要多久？",
    "章很快。想名字最久。上回有三位在这儿坐到天黑，最后叫“随便”。",
  ]),
  ...smallTalk(741, [1, "阿鹞，手套又咬破了？"], [2, "是箱子先动的嘴。"], [1, "汤在炉子上，先喝再吵。"]),
  ...smallTalk(751, [1, "这盏灯重三两，灯光重零。"], [2, "那影子呢？"], [1, "……正在称。"]),
  ...talk(711, "钟婆婆", "npc_30022", [
    "进来，把鞋上的云抖一抖。大厅的地板，是大家一块一块捐出来的。",
    "> 哪一块是我的？",
    "踩着不响的那块。会响的是会长的，他那阵子手头紧。",
  ]),
  ...talk(715, "钟婆婆", "npc_30022", ["炉子给你们留着火。谁回来晚了，碗就扣在最右边。"]),
  ...talk(731, "石教头", "npc_30024", [
    "擂台就三条规矩：不咬人，不踢灯，输了请对手喝茶。",
    "> 赢了呢？",
    "赢了也去喝。茶是输的那位请的，不喝失礼。",
  ]),
  ...talk(735, "石教头", "npc_30024", ["你睡觉的时候，也有人来找你的队伍切磋。防守的位子，别空着。"]),
  ...talk(721, "阿鹞", "npc_30023", [
    "往东三十里，有只箱子卡在云缝里。往西也有一只，不过那只会咬人。",
    "> 箱子怎么会咬人？",
    "你去开了就知道。记得戴手套。",
  ]),
  ...talk(725, "阿鹞", "npc_30023", ["队伍一次只走一趟，排着号来。急也没用，风不听催。"]),
  ...talk(761, "老秤", "npc_30025", [
    "别动，你正踩着我的砝码。学问这东西，要一克一克地添。",
    "> 学了能打得过螃蟹吗？",
    "学一级，剑重三钱；学十级，螃蟹自己会绕路。拿公会贡献来换。",
  ]),
  ...talk(765, "老秤", "npc_30025", ["研究所小，只装得下小学问。想学大的，先请会长把房子盖高。"]),

  ...talk(771, "小灯灵", "", [
    "你回来啦！我把院子扫了三遍，云还是会自己飘进来。",
    "想添屋子，就把它们一间间摆上。放歪了也别怕，它们自己会落稳。",
  ]),
  ...talk(775, "小灯灵", "", ["屋子是可以叠起来的。最上面那间看得最远，也最爱打喷嚏。"]),

  // What they say when nobody asks anything of them. The captain gives orders, to the weather too.
  ...talk(151, "莫船长", "npc_30001", [
    "东南风，二级。出航的好天气。",
    "> 您怎么知道是二级？",
    "看茶。茶面起一道皱，一级；两道，二级。茶洒了，就别出门。",
  ]),
  ...talk(155, "莫船长", "npc_30001", [
    "别靠着那根桩子，它昨天跟我顶嘴。",
    "> ……桩子会顶嘴？",
    "我说“站直”，它“吱”了一声。港口就得有港口的规矩。",
  ]),
  ...talk(159, "莫船长", "npc_30001", ["剑磨了？伤口裹了？水带了？三样都点头，再来跟我说出航。"]),
  // The lampkeeper whispers, since somebody is always asleep
  ...talk(161, "小萤", "npc_30002", [
    "你听……三号灯在打呼噜。",
    "> 灯也会打呼噜？",
    "会呀。火苗一长一短、一长一短。做美梦的时候，火会往左边歪一点点。",
  ]),
  ...talk(165, "小萤", "npc_30002", [
    "走夜路的时候，要跟路过的每盏灯说声晚安哦。",
    "不说也没关系的……就是它们会一直等，等到天亮。",
  ]),
  // The shipwright is loud, and asks the wood
  ...talk(171, "阿锤", "npc_30003", [
    "当！当！当！——停，你往左挪半步。好嘞，刚才那声回音是歪的！",
    "船跟人一个样，哪儿疼从来不说，得敲！敲到哪儿它不吭声，哪儿准有毛病！",
  ]),
  ...talk(175, "阿锤", "npc_30003", [
    "哈！你这把剑谁给磨的？切豆腐豆腐都得笑出声！",
    "> 是我自己磨的……",
    "那豆腐笑完了，咱俩再磨一遍！",
  ]),
  // The angler answers what nobody has asked
  ...talk(181, "钓云叟", "npc_30004", ["嘘……上钩了。", "> 钓到什么了？", "一朵云的影子。还小，放了吧。"]),
  ...talk(185, "钓云叟", "npc_30004", [
    "老夫这根线，长三百丈。",
    "> 哪有那么长的鱼线？",
    "线只有一丈。余下的，是耐心。",
  ]),
  ...smallTalk(201, [1, "你醒啦！小萤让我来接你。"], [1, "港口就在前面。跟着灯走，别怕云团怪。"]),
  ...talk(205, "小灯灵", "", ["跟着我。路不远，就是云有点多。"]),
];

/** Whoever can live on the ship has something to ask for. */
export const npcTask: SourceRow<"npcTask">[] = [8, 9, 1, 2].map((cid, i) => ({
  id: i + 1,
  cid,
  TaskChance: [1],
  taskIds: [101],
}));
/**
 * Ordered by rising `count`. The first row begins at 0, so there is a row to match before anything
 * has been counted. HEALTH_MAX doubles from row to row, 30, 60 and 120, and ATK joins it at 30.
 */
export const npcRelationship: SourceRow<"npcRelationship">[] = [
  { id: 1, count: 0, att: plus({ HEALTH_MAX: 30 }) },
  { id: 2, count: 10, att: plus({ HEALTH_MAX: 60 }) },
  { id: 3, count: 30, att: plus({ HEALTH_MAX: 120, ATK: 5 }) },
];
