/*
 * Builds the rows of several small tables: sounds, explanations, functions that open as one
 * advances, ways to screens, news, commands and a sample sheet. Small builders fill in the cells
 * that the rows of a table share, and spread what the caller adds last, so that it wins over the
 * defaults. Rows refer to one another by bare numbers: a jump names the function it depends on in
 * `funOpenId`. The sounds of buttons and moments take their numbers from their places in the lists
 * of `buttons.ts`, so the order of those lists is part of the data here.
 */
import { UICtrlEnum } from "../../src/common/names/UICtrlEnum.ts";
import { CabinType } from "../../src/model/home/homeTypes.ts";
import { buttonSounds, FIRST_OF_MOMENTS, momentSounds } from "../sounds/buttons.ts";
import { ItemId, items } from "./itemIds.ts";
import type { SourceRow } from "./source.ts";

/**
 * Goes into the `type` cell of a sound. Only music() writes it, and noise() writes the other.
 */
const MUSIC = 1;
const NOISE = 2;
/**
 * The `loop` cell of music. It has to be written out as 0, since noise() puts 1 in the same cell.
 */
const ENDLESS = 0;

/**
 * Takes one file name without its ending: "harbour" becomes `["harbour.mp3"]`. Unlike noise(), it
 * does not split the name at spaces, and it offers no way to change volume or loop.
 */
const music = (id: number, file: string): SourceRow<"sound"> => ({
  id,
  type: MUSIC,
  url: [`${file}.mp3`],
  loop: ENDLESS,
  volume: 1,
  loopModel: 1,
  loopModelNum: [0],
});

/** One of the files is drawn for each play. */
const noise = (id: number, files: string, volume = 1, more = {}): SourceRow<"sound"> => ({
  id,
  type: NOISE,
  url: files.split(" ").map((file) => `${file}.wav`),
  loop: 1,
  volume,
  loopModel: 2,
  ...more,
});

/** Sounds of a swarm: a few at a time are enough. */
const swarm = { maxLimitNum: 3 };

/** Files of the sounds of clicks and screens. */
const buttons = buttonSounds.map((word) => word.replace("2", ""));
/**
 * Button sounds named here are built by music() and not by noise(), so they are mp3 files at
 * volume 1 instead of wav files at 0.75. The comparison comes after the "2" has been taken out of
 * the word, so write the name as it stands in `buttons`.
 */
const songs = ["victory"];

/**
 * A button sound at place i of its list gets the number 101 + i, and a moment sound 100 +
 * FIRST_OF_MOMENTS + i. A word put into the middle of either list therefore moves the numbers of
 * all that follow it, so new words belong at the end. Numbers written by hand, such as 147, have
 * to stay clear of both ranges, because nothing here looks for duplicates.
 */
export const sound: SourceRow<"sound">[] = [
  music(10001, "harbour"),
  music(10079, "loginbgm"),
  music(10101, "meadow"),
  music(10104, "defeat"),
  music(10106, "ruins"),
  music(10111, "boss"),
  music(10116, "beginAnmation"),
  ...buttons.map((file, i) => (songs.includes(file) ? music(101 + i, file) : noise(101 + i, file, 0.75))),
  ...momentSounds.map((file, i) => noise(100 + FIRST_OF_MOMENTS + i, file, 0.75)),
  noise(147, "reveal"),
  noise(10080, "wind"),
  noise(10102, "star"),
  noise(10103, "win"),
  noise(10105, "chime"),
  noise(1001, "swing_1 swing_2 swing_3", 0.5, swarm),
  noise(1002, "gust"),
  noise(1003, "steam", 0.7, swarm),
  noise(1004, "reel"),
  noise(1005, "blaze", 1, swarm),
  noise(1011, "heave", 0.7, swarm),
  noise(1012, "flicker", 0.8),
  noise(1013, "kindle"),
  noise(1014, "whip_1 whip_2", 0.8),
  noise(1015, "ring_1 ring_2", 0.7),
  noise(1016, "toll"),
  noise(1017, "midnight"),
  noise(1021, "hop", 0.3, swarm),
  noise(1022, "land", 0.45, swarm),
  noise(1023, "dash", 0.45, swarm),
  noise(1024, "faint", 0.8),
  noise(1101, "hit_1 hit_2 hit_4 hit_5", 0.7, { maxLimitNum: 3 }),
  noise(1102, "hit_3 hit_2", 0.8, { maxLimitNum: 2 }),
  noise(1103, "shot", 0.8, swarm),
  noise(1104, "shell", 0.4, { maxLimitNum: 2 }),
  noise(1201, "wake"),
  noise(1202, "vanish", 0.6, swarm),
  noise(1211, "plummet"),
  noise(1212, "crash"),
  noise(1301, "pop", 0.6, swarm),
  noise(1302, "tick", 0.5, swarm),
  noise(1303, "pick", 0.7, swarm),
  noise(1304, "crack", 0.6, swarm),
];

/** Screens ask for the first and the third by their numbers. */
export const description: SourceRow<"description">[] = [
  {
    id: 1,
    title: "规则说明",
    desc: "坐骑：坐骑越多，骑术的上限越高。骑术让所有角色变强。<br/>竞技场：用进攻队伍挑战实力相近的对手，防守队伍替你守擂。胜负都能得到竞技徽记，获胜还有积分。赛季结束时，奖励由信使送到。",
  },
  { id: 2, title: "强化规则", desc: "强化等级不能超过角色等级。更换装备后，强化等级留在原来的装备上。" },
  { id: 3, title: "经验收集器", desc: "冒险得到的经验都存放在这里，可以分给任何一位同伴。装满之后，多出来的会流走。" },
];

/**
 * `sort` follows the number unless `more` brings its own. The ship's house, 45, brings 52 and so
 * has a higher `sort` than 51, though its number is lower.
 */
const opens = (id: number, name: string, icon: string, description: string, more = {}): SourceRow<"functionOpen"> => ({
  id,
  name,
  icon,
  description,
  sort: id,
  ...more,
});

/**
 * The numbers 45, 50 and 51 are named again as `funOpenId` in `functionJump`, so a change here has
 * to be made there too. Conditions differ from row to row: heroes, a level or a finished task.
 * Rows 46 and 50 have none.
 */
export const functionOpen: SourceRow<"functionOpen">[] = [
  opens(40, "经验收集器", "star", "把冒险的记忆分给同伴。", { heroNum: 2, reward: items({ Diamond: 50 }) }),
  opens(45, "浮空船屋", "home", "自己的船，自己的厨房，自己的床。", {
    completeTask: 10008,
    noviceId: 132,
    sort: 52,
    reward: items({ Diamond: 50 }),
  }),
  opens(46, "快捷使用", "bag", "有更好的东西时会提醒你。"),
  opens(47, "一键分解", "flame", "把用不上的装备熔成材料。", { heroNum: 1, heroLevel: 5 }),
  opens(48, "装备鉴定", "key", "看清装备里的秘密。", { heroNum: 1, heroLevel: 5, noviceId: 131 }),
  opens(49, "宝石镶嵌", "gem", "给装备镶上宝石。", { heroNum: 1, heroLevel: 8 }),
  opens(50, "历练", "quest", "每天的任务与成长。"),
  opens(51, "每日副本", "calendar", "每天走一趟的浮岛。", {
    completeTask: 10004,
    noviceId: 130,
    reward: items({ GingerTea: 2 }),
  }),
];

/**
 * Without an index of its own a way gets -1. That differs from 0, which BAG passes as a real
 * index, so the default can't be dropped or turned into 0.
 */
const jump = (id: number, name: string, openUi: UICtrlEnum, more = {}): SourceRow<"functionJump"> => ({
  id,
  name,
  openUi,
  index: -1,
  ...more,
});

/**
 * Both are indexes for RoleMainCtrl alone. Other screens read the cell in their own way: row 22
 * passes a CabinType, and row 75 passes 2.
 */
const BAG = { index: 0 };
const SKILLS = { index: 1 };

/** Ways to a screen, offered by NPCs, items, quests and the defeat screen, and screens that triggers open. */
export const functionJump: SourceRow<"functionJump">[] = [
  jump(1, "出航", UICtrlEnum.ChapterCtrl),
  jump(2, "精灵", UICtrlEnum.PetMainCtrl),
  jump(3, "章节", UICtrlEnum.ChapterCtrl),
  jump(4, "角色", UICtrlEnum.RoleMainCtrl, BAG),
  jump(5, "签到", UICtrlEnum.SignCtrl),
  jump(11, "通关章节获得", UICtrlEnum.ChapterCtrl),
  jump(12, "每日副本获得", UICtrlEnum.DailyActionLevelMapCtrl, { funOpenId: 51 }),
  jump(13, "强化装备", UICtrlEnum.RoleMainCtrl, BAG),
  jump(17, "升级技能", UICtrlEnum.RoleMainCtrl, SKILLS),
  jump(18, "坐骑", UICtrlEnum.RideMainCtrl),
  jump(19, "回船屋", UICtrlEnum.CarrierHomeMainCtrl, { funOpenId: 45 }),
  jump(20, "看星图", UICtrlEnum.ChapterMapCtrl),
  jump(21, "船上厨房烹饪获得", UICtrlEnum.CarrierHomeMainCtrl, { funOpenId: 45 }),
  jump(22, "船上能量舱积攒", UICtrlEnum.CarrierHomeMainCtrl, { index: CabinType.Energy, funOpenId: 45 }),
  jump(23, "唤醒器魂", UICtrlEnum.ArtifactsRingCtrl),
  jump(24, "摇钱树", UICtrlEnum.TreeCtrl),
  jump(26, "黑市", UICtrlEnum.BlackShopCtrl),
  jump(27, "布置家园", UICtrlEnum.ArkEditCtrl, { funOpenId: 45 }),
  jump(41, "改名", UICtrlEnum.RoleRenameCtrl),
  jump(42, "我是谁", UICtrlEnum.CreateNewRoleCtrl),
  jump(49, "商店", UICtrlEnum.ShopMainCtrl),
  jump(50, "历练", UICtrlEnum.ExperiencedMainCtrl, { funOpenId: 50 }),
  jump(67, "喂养精灵", UICtrlEnum.PetMainCtrl),
  jump(71, "公会", UICtrlEnum.GuildMainCtrl),
  jump(72, "公会大厅", UICtrlEnum.GuildHallCtrl),
  jump(73, "公会任务", UICtrlEnum.GuildTaskCtrl),
  jump(74, "竞技场", UICtrlEnum.ArenaMainCtrl),
  // It is paid as soon as it opens.
  jump(75, "特训 5钻石", UICtrlEnum.TrainRewardCtrl, { index: 2 }),
  jump(76, "公会技能", UICtrlEnum.GuildSkillCtrl),
  jump(77, "贡献换物", UICtrlEnum.ShopMainCtrl, { index: 1 }),
  jump(78, "每日任务送热姜茶", UICtrlEnum.ExperiencedMainCtrl, { funOpenId: 50 }),
  jump(79, "喝背包里的热姜茶", UICtrlEnum.RoleMainCtrl, { ...BAG, params: `anybody,${ItemId.GingerTea}` }),
  jump(80, "集市收购星砂", UICtrlEnum.ShopMainCtrl, { index: 1 }),
  jump(101, "新的伙伴", UICtrlEnum.GetRoleCtrl),
  jump(102, "获得器魂", UICtrlEnum.ArtifactsGetCtrl),
  jump(103, "伙伴加入", UICtrlEnum.AcquireHeroCtrl),
  jump(104, "伙伴加入", UICtrlEnum.AcquireHeroHandCtrl),
  jump(105, "战斗开始", UICtrlEnum.BattleStartCtrl),
  jump(106, "首领登场", UICtrlEnum.LeaderAppearCtrl),
  jump(107, "倒计时", UICtrlEnum.CountDownCtrl),
  jump(108, "敌袭", UICtrlEnum.WaveCtrl, { params: "3" }),
];

/**
 * One row with nothing but its number; all other cells stay unset.
 */
export const serverParam: SourceRow<"serverParam">[] = [{ id: 1 }];
export const quicklyPop: SourceRow<"quicklyPop">[] = [{ id: 1, icon: "letter" }];

/**
 * `title` and `content` are lists even for a single entry, so a plain string won't do.
 */
export const news: SourceRow<"news">[] = [
  {
    id: 1,
    img: "harbour.png",
    title: ["云港晨报"],
    content: ["一艘无名风船坠落草甸，船上仅一人，平安。莫船长表示：茶洒了。"],
  },
  {
    id: 2,
    img: "meadow.png",
    title: ["天气"],
    content: ["今日多云，局部云团怪。出航请携带雨衣与长剑。"],
  },
  {
    id: 3,
    img: "grove.png",
    title: ["失物招领"],
    content: ["本港拾得整点一个，约三百年前遗失。请失主携带钟面，到港务处领取。"],
  },
];

/**
 * A command is a word followed by its arguments, parted by spaces: "item 11 10000" names item 11
 * and the amount 10000, while "pet" takes none. Item and hero numbers are plain text here, so a
 * change in `itemIds.ts` does not reach them.
 */
export const gmCMD: SourceRow<"gmCMD">[] = [
  { id: 1, name: "一万金币", cmd: "item 11 10000" },
  { id: 2, name: "一千钻石", cmd: "item 28 1000" },
  { id: 3, name: "一万英雄经验", cmd: "item 29 10000" },
  { id: 4, name: "恢复体力", cmd: "item 18 100" },
  { id: 5, name: "升到十级", cmd: "level 10" },
  { id: 6, name: "阿锤加入", cmd: "hero 9" },
  { id: 7, name: "通关初风草甸", cmd: "star 1 3" },
  { id: 8, name: "通关风车坡", cmd: "star 2 3" },
  { id: 9, name: "云鹿", cmd: "horse 1" },
  { id: 10, name: "小灯灵", cmd: "pet" },
];

/**
 * Two rows that differ only in `id` and `flag`, which is true for 1 and false for 2. Between them
 * the cells show a truth value, lists of numbers and of words, an object and a list of lists.
 * `map` holds the words "true" and "false", not truth values.
 */
export const Sheet1: SourceRow<"Sheet1">[] = [1, 2].map((id) => ({
  id,
  desc: "各种单元格的写法",
  flag: id === 1,
  nums: [1, 2.5],
  words: ["风", "云"],
  map: ["true", "false"],
  earlierData: { 名字: "云迹" },
  data: [
    [1, 2],
    [3, 4],
  ],
}));
