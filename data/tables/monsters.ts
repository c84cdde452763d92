import { AuraType } from "../../src/battle/buff/AuraType.ts";
import { BuffEffectType } from "../../src/battle/buff/BuffEffectType.ts";
import { SkillEffectTarget } from "../../src/battle/skill/SkillEffectTarget.ts";
import { SkillEffectType } from "../../src/battle/skill/SkillEffectType.ts";
import { SkillTypeEm } from "../../src/battle/skill/SkillTypeEm.ts";
import { StatType } from "../../src/battle/unit/StatType.ts";
import type { Boon, Move } from "./moves.ts";
import { putBuff, strike } from "./moves.ts";
import type { SourceRow } from "./source.ts";

/** All monsters and traps are on one side. */
const CAMP = 666;

/** Loot begins to fall at this height over the ground. */
const LOOT_FROM = [0, 60];

const Kind = { Monster: 4, Boss: 5, NPC: 6 };
const Habit = { Land: 1, Flying: 2 };
const sight = [420, 260, 220, 220];

/** Trees of behaviour. Their outlines stand in data/bt; "key:value" is what their blackboards begin with. */
export const behaviorTree: SourceRow<"behaviorTree">[] = [
  { id: 1, name: "逐风者", bt: "hero.opml", staticValue: ["@ultimate:8040"] },
  { id: 2, name: "地面小怪", bt: "walker.opml" },
  { id: 3, name: "飞行小怪", bt: "flyer.opml" },
  { id: 4, name: "首领", bt: "boss.opml" },
  { id: 5, name: "宠物", bt: "pet.opml" },
  { id: 6, name: "木桩", bt: "idle.opml" },
  { id: 7, name: "冲锋怪", bt: "charger.opml" },
  { id: 8, name: "游击怪", bt: "skirmisher.opml" },
  { id: 9, name: "远程怪", bt: "shooter.opml" },
  { id: 11, name: "掌灯人", bt: "hero.opml", staticValue: ["@ultimate:1040"] },
  { id: 12, name: "钓云客", bt: "hero.opml", staticValue: ["@ultimate:2040"] },
  { id: 19, name: "造船师", bt: "hero.opml", staticValue: ["@ultimate:9040"] },
  { id: 25, name: "守护本怪物行为树", bt: "guardAttacker.opml" },
  { id: 26, name: "守护本守护行为树", bt: "idle.opml" },
  { id: 29, name: "守护本友军行为树", bt: "guardAlly.opml" },
  { id: 30, name: "秘境飞船", bt: "ship.opml" },
  { id: 31, name: "飞船航行", bt: "sail.opml" },
  { id: 99, name: "其他玩家PK角色", bt: "rival.opml" },
  { id: 100, name: "玩家敌对抢boss", bt: "rivalAtBoss.opml" },
  { id: 101, name: "角色PK其他玩家", bt: "duel.opml" },
  { id: 10000, name: "自动释放技能陷阱", bt: "trap.opml" },
];

/** Stats of ships and monsters. Heroes of the same level stand about three of them at once. */
export const attribute: SourceRow<"attribute">[] = [
  { id: 1, ATK: 0, DEF: 0, HEALTH_MAX: 1000, MOVE_SPEED: 460 },
  { id: 101, ATK: 62, DEF: 15, HEALTH_MAX: 420, MOVE_SPEED: 150 },
  { id: 102, ATK: 95, DEF: 30, HEALTH_MAX: 1500, MOVE_SPEED: 170 },
  { id: 201, ATK: 78, DEF: 45, HEALTH_MAX: 650, MOVE_SPEED: 120 },
  { id: 202, ATK: 150, DEF: 80, HEALTH_MAX: 9000, MOVE_SPEED: 140 },
  { id: 301, ATK: 84, DEF: 20, HEALTH_MAX: 480, MOVE_SPEED: 160 },
  { id: 302, ATK: 130, DEF: 50, HEALTH_MAX: 2400, MOVE_SPEED: 180 },
].map((row) => ({ HIT_CHANCE: 1000, JUMP_HEIGHT: 190, JUMP_TIME: 350, JUMP_COUNT: 1, ...row }));

/** Monsters cast whatever is ready first, so their plain blows need a pause too, in which the others have their turn. */
const PAUSE = 1500;

/** @param area left and right end of the animation's blow, and its height */
const blow = (
  id: number,
  name: string,
  action: string,
  share: number,
  [left, right, height]: [number, number, number],
  cd = PAUSE,
  more: Move["skill"] = {},
): Move => ({
  id,
  name,
  action: [action],
  skill: {
    skillType: SkillTypeEm.NormalSkill,
    cd,
    hitStopFrames: 2,
    targetRangeMax: [0, right, -height, 0],
    ...more,
  },
  looks: {
    behitSoundId: [1101],
    behitEffect: ["hit/claw.sk"],
    shockScreenId: 1,
    ...(cd > PAUSE && {
      noticeType: 1,
      noticeOffset: [left, -height],
      noticeSize: [right - left, height],
      noticeTime: 400,
      noticeFlushTimes: 2,
    }),
  },
  effects: [strike(share, 0)],
});

/** Two heavy blows never follow one another at once. */
const heavy: Move["skill"] = { gcdCategory: 51, gcd: 3500 };

export const monsterMoves: Move[] = [
  blow(5110, "云团冲撞", "attack_1", 10000, [0, 82, 74]),
  blow(5120, "蟹钳", "attack_1", 10000, [10, 116, 80]),
  blow(5121, "发条旋斩", "attack_2", 16000, [-90, 126, 60], 6000),
  blow(5122, "整点重锤", "attack_1", 24000, [10, 116, 80], 9000, heavy),
  blow(5123, "齿轮风暴", "attack_2", 20000, [-90, 126, 60], 7000, heavy),
  {
    id: 5124,
    name: "上发条",
    action: ["attack_2"],
    skill: { cd: 25_000 },
    effects: [{ type: SkillEffectType.SUMMON, param1: 1, param2: 203, param3: 1, base: 40_000 }],
  },
  blow(5130, "灯火", "attack_1", 10000, [-10, 92, 110]),
  blow(5131, "灯花迸裂", "attack_2", 15000, [-110, 110, 130], 7000, { linkSkill: 5132 }),
  blow(5132, "余焰", "attack_1", 8000, [-10, 92, 110]),
  { id: 5113, name: "雷声助威", skill: { isPassive: true }, effects: [putBuff(1051130, SkillEffectTarget.CASTER)] },
];

/** While a thundercloud lives, all monsters strike harder. */
export const monsterBoons: Boon[] = [
  {
    id: 1051130,
    isPositive: true,
    buffIcon: "attack_up",
    effects: [
      {
        buffType: BuffEffectType.STAT_MOD_BASE_PCT,
        param1: StatType.ATK,
        basePoint: [1500],
        auraType: AuraType.AuraAlly,
      },
    ],
  },
];

const foe = (row: SourceRow<"monster">): SourceRow<"monster"> => ({
  type: Kind.Monster,
  scale: 1,
  mass: 1,
  cost: 1,
  sightArea: sight,
  habit: Habit.Land,
  patrolAreaWidth: 360,
  patrolAreaHeight: 120,
  pursueSightX: 1200,
  pursueSightY: 600,
  btOpen: true,
  btId: 2,
  popInfoPos: [0, -20],
  dropOffset: LOOT_FROM,
  behitSound: 1101,
  wakeupSound: 1201,
  ...row,
});

const cloudling = { width: 76, height: 70, skin: 4101, natkSkillID: 5110, bossIcon: "foe_cloud" };
const clockCrab = { width: 96, height: 76, skin: 4102, natkSkillID: 5120, btId: 8, bossIcon: "foe_crab" };
const lanternImp = {
  width: 64,
  height: 90,
  skin: 4103,
  natkSkillID: 5130,
  habit: Habit.Flying,
  btId: 3,
  bossIcon: "foe_imp",
};

const npc = (
  id: number,
  name: string,
  job: string,
  skin: number,
  chatId: number[],
  more = {},
): SourceRow<"monster"> => ({
  id,
  name,
  type: Kind.NPC,
  btId: 6,
  npcName: `<span color='#ffe6a3'>${name}</span>`,
  title: `<span color='#9be8ff'>${job}</span>`,
  skin,
  scale: 1,
  width: 56,
  height: 128,
  npcWidth: 56,
  npcHeight: 128,
  sightArea: sight,
  chatId,
  pic: `npc_${id}`,
  npcTaskHeadIcon: `npc_${id}`,
  ...more,
});

// Ids are compared with those of heroes, who are 1 to 5, and of pets and traps.
export const monster: SourceRow<"monster">[] = [
  foe({ id: 20101, name: "云团怪", attribute: 101, ...cloudling, description: "打个喷嚏就会散开的小云团。" }),
  foe({
    id: 20102,
    name: "雷云团",
    btId: 7,
    attribute: 102,
    ...cloudling,
    scale: 1.35,
    eliteType: 1,
    skills: [5113],
    description: "闹脾气的雷云，靠近时头发会竖起来。",
  }),
  foe({
    id: 20201,
    name: "发条蟹",
    attribute: 201,
    ...clockCrab,
    skills: [5121],
    description: "从旧钟塔里爬出来的黄铜螃蟹，横着走，准点打盹。",
  }),
  foe({
    id: 20202,
    name: "整点巨蟹",
    type: Kind.Boss,
    attribute: 202,
    ...clockCrab,
    scale: 2.2,
    mass: 5,
    skills: [5124, 5122, 5123],
    btId: 4,
    bigHP: 1,
    hpQuantity: 3,
    bossIcon: "boss_crab",
    pic: "boss_crab",
    description: "守着钟塔的齿轮之王，每到整点就发一次火。",
  }),
  foe({ id: 20301, name: "迷途灯魔", attribute: 301, ...lanternImp, description: "忘了回家路的灯灵，见人就晃。" }),
  foe({
    id: 20302,
    name: "执灯魔",
    attribute: 302,
    ...lanternImp,
    scale: 1.4,
    eliteType: 1,
    skills: [5131],
    description: "捡了一盏不属于自己的灯，死也不还。",
  }),

  npc(30001, "莫船长", "云港港务长", 4201, [151, 155, 159], {
    funcJumpIds: [1],
    funcIcon: "flag",
    chatterId: ["301:1", "311:1"],
  }),
  npc(30002, "小萤", "掌灯人", 4202, [111, 161, 165], {
    funcJumpIds: [2],
    funcIcon: "lantern",
    chatterId: ["301:2", "311:2"],
  }),
  npc(30003, "阿锤", "造船师", 4203, [121, 171, 175], {
    funcJumpIds: [13],
    funcIcon: "hammer",
    chatterId: ["321:1", "331:2"],
  }),
  npc(30004, "钓云客", "常年钓不到鱼", 4204, [131, 181, 185], { chatterId: ["331:1"] }),
];

/** Groups that spawn together. Two lists give the factors on their stats: kinds and amounts. */
export const seedGroup: SourceRow<"seedGroup">[] = [
  { id: 101, typeids: [20101, 20101], level: 1, dropids: [101] },
  { id: 102, typeids: [20101, 20101, 20101], level: 2, dropids: [101] },
  { id: 103, typeids: [20102, 20101], level: 3, dropids: [102] },
  { id: 201, typeids: [20201, 20201], level: 3, dropids: [101] },
  { id: 202, typeids: [20202], level: 5, dropids: [103] },
  { id: 203, typeids: [20201, 20201], level: 3 },
  { id: 301, typeids: [20301, 20301], level: 2, dropids: [101] },
  { id: 302, typeids: [20302, 20301], level: 4, dropids: [102] },
].map((row) => ({ type: 4, camp: CAMP, ...row }));

export const projectile: SourceRow<"projectile">[] = [
  {
    id: 1,
    g: 0,
    life: 1500,
    canRotate: true,
    flyCollide: true,
    tags: [1],
    destroyTags: [1, 5],
    castTypes: [2],
    collideNum: 1,
  },
];

export const trap: SourceRow<"trap">[] = [
  {
    id: 501,
    shape: 1,
    triggerMode: 2,
    interval: [2],
    collisionWidth: 120,
    collisionHeight: 60,
    natkSkillID: 5120,
    attribute: 101,
    camp: CAMP,
    scale: 1,
    dropOffset: LOOT_FROM,
  },
];

export const monsterAppear: SourceRow<"monsterAppear">[] = [
  { id: 1, visible: true, dormancySwitch: true, wakeUpSwitch: true },
  {
    id: 2,
    visible: true,
    wakeUpSwitch: true,
    showMovieUI: true,
    isShowPoster: true,
    posterCameraScale: 1.2,
    posterName: ["crab_1", "crab_2"],
    posterNameBgColor: ["#b3792a", "#d9573f"],
  },
];
