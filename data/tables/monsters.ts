/*
 * Holds what the player fights or meets: behaviour trees, stats, moves, boons, monsters, spawn
 * groups, projectiles and the way bosses appear. The tables are tied together by bare ids. A spawn
 * group lists monsters and adds level, loot and factors; a monster names its stats, tree, plain
 * blow and further skills; a skill may lead on to another skill, a boon, a projectile or a group
 * to summon. No type checks these ids, so whoever renumbers a row must follow them by hand. Rows
 * are built while the module loads, so helpers and constants must be ready before the tables that
 * use them.
 */
import { AuraType } from "../../src/battle/buff/AuraType.ts";
import { SkillEffectTarget } from "../../src/battle/skill/SkillEffectTarget.ts";
import { SkillTypeEm } from "../../src/battle/skill/SkillTypeEm.ts";
import { BuffEffectType } from "../../src/config/BuffEffectType.ts";
import { SkillEffectType } from "../../src/config/SkillEffectType.ts";
import { StatType } from "../../src/config/StatType.ts";
import type { Boon, Move } from "./moveTables.ts";
import { putBuff, strike } from "./moveTables.ts";
import type { SourceRow } from "./source.ts";
import { talksOf } from "./stageEvents.ts";

/** All monsters and traps are on one side. */
const CAMP = 666;

/** Loot begins to fall at this height over the ground. */
const LOOT_FROM = [0, 60];

/**
 * Goes into a row's `type`. foe assumes Monster, and `boss` or the row itself replaces it. Box is
 * a crate to push, not a box of items. SCENERY below has the same number as Breakable but belongs
 * to `subType`, so the two can't stand in for each other.
 */
const Kind = { Monster: 4, Boss: 5, NPC: 6, Building: 7, Breakable: 8, Box: 9 };
/** Stands still and is nobody's target. */
const SCENERY = 8;
/**
 * foe assumes Land. Whoever flies has to say so and also name a fitting tree, since the default
 * tree 2 is the walker's.
 */
const Habit = { Land: 1, Flying: 2 };
/**
 * The default for foes and people; bosses bring their own. Rows hold this very array and not a
 * copy, so changing it in place through one row would change the others as well.
 */
const sight = [420, 260, 220, 220];

/** Trees of behaviour. Their outlines stand in data/bt; "key:value" is what their blackboards begin with. */
export const behaviorTree: SourceRow<"behaviorTree">[] = [
  { id: 1, name: "逐风者", bt: "hero.opml", staticValue: ["@behind:110", "@ultimate:8040", "@reach:70"] },
  { id: 2, name: "地面小怪", bt: "walker.opml" },
  { id: 3, name: "飞行小怪", bt: "flyer.opml" },
  { id: 4, name: "首领", bt: "boss.opml" },
  { id: 5, name: "宠物", bt: "pet.opml" },
  { id: 6, name: "木桩", bt: "idle.opml" },
  { id: 7, name: "冲锋怪", bt: "charger.opml" },
  { id: 8, name: "游击怪", bt: "skirmisher.opml" },
  { id: 9, name: "远程怪", bt: "shooter.opml" },
  { id: 11, name: "掌灯人", bt: "hero.opml", staticValue: ["@behind:170", "@ultimate:1040", "@reach:70"] },
  { id: 12, name: "钓云客", bt: "hero.opml", staticValue: ["@behind:230", "@ultimate:2040", "@reach:90"] },
  { id: 13, name: "听钟人", bt: "hero.opml", staticValue: ["@behind:290", "@ultimate:3040", "@reach:320"] },
  { id: 14, name: "添灯怪", bt: "healer.opml" },
  { id: 15, name: "召唤怪", bt: "summoner.opml" },
  { id: 19, name: "造船师", bt: "hero.opml", staticValue: ["@behind:140", "@ultimate:9040", "@reach:70"] },
  { id: 25, name: "守护本怪物行为树", bt: "guardAttacker.opml" },
  { id: 26, name: "守护本守护行为树", bt: "idle.opml" },
  { id: 29, name: "守护本友军行为树", bt: "guardAlly.opml" },
  { id: 30, name: "秘境飞船", bt: "ship.opml" },
  { id: 31, name: "飞船航行", bt: "sail.opml" },
  { id: 41, name: "弹跳怪", bt: "leaper.opml" },
  { id: 42, name: "司辰", bt: "caster.opml", staticValue: ["@far:5182", "@reach:80"] },
  { id: 43, name: "吞云", bt: "caster.opml", staticValue: ["@far:5192", "@reach:100"] },
  { id: 99, name: "其他玩家PK角色", bt: "rival.opml" },
  { id: 100, name: "玩家敌对抢boss", bt: "rivalAtBoss.opml" },
  { id: 101, name: "角色PK其他玩家", bt: "duel.opml" },
  { id: 10000, name: "自动释放技能陷阱", bt: "trap.opml" },
];

/** Stats of ships and monsters. Heroes of the same level stand about three of them at once. */
export const attribute: SourceRow<"attribute">[] = [
  { id: 1, ATK: 180, DEF: 0, HEALTH_MAX: 1000, MOVE_SPEED: 460 },
  { id: 101, ATK: 125, DEF: 15, HEALTH_MAX: 340, MOVE_SPEED: 150 },
  { id: 102, ATK: 150, DEF: 30, HEALTH_MAX: 1500, MOVE_SPEED: 170 },
  { id: 201, ATK: 140, DEF: 45, HEALTH_MAX: 650, MOVE_SPEED: 120 },
  { id: 202, ATK: 165, DEF: 80, HEALTH_MAX: 9500, MOVE_SPEED: 140 },
  { id: 301, ATK: 140, DEF: 20, HEALTH_MAX: 480, MOVE_SPEED: 160 },
  { id: 302, ATK: 175, DEF: 50, HEALTH_MAX: 2400, MOVE_SPEED: 180 },
  { id: 303, ATK: 190, DEF: 70, HEALTH_MAX: 14000, MOVE_SPEED: 190 },
  { id: 401, BLOCK_DAMAGE_RESIST_PCT: 5000, ATK: 180, DEF: 110, HEALTH_MAX: 2400, MOVE_SPEED: 95 },
  { id: 402, BLOCK_DAMAGE_RESIST_PCT: 5000, ATK: 200, DEF: 140, HEALTH_MAX: 6600, MOVE_SPEED: 110 },
  { id: 501, ATK: 165, DEF: 60, HEALTH_MAX: 1400, MOVE_SPEED: 130 },
  { id: 601, ATK: 150, DEF: 35, HEALTH_MAX: 720, MOVE_SPEED: 170 },
  { id: 701, ATK: 195, DEF: 50, HEALTH_MAX: 1650, MOVE_SPEED: 170 },
  { id: 702, ATK: 225, DEF: 90, HEALTH_MAX: 5300, MOVE_SPEED: 190 },
  { id: 801, ATK: 180, DEF: 150, HEALTH_MAX: 15000, MOVE_SPEED: 110 },
  { id: 1001, ATK: 0, DEF: 0, HEALTH_MAX: 120, MOVE_SPEED: 0 },
  { id: 901, ATK: 260, DEF: 170, HEALTH_MAX: 60000, MOVE_SPEED: 130 },
].map((row) => ({ HIT_CHANCE: 1000, JUMP_HEIGHT: 190, JUMP_TIME: 350, JUMP_COUNT: 1, ...row }));

/** Monsters cast whatever is ready first, so their plain blows need a pause too, in which the others have their turn. */
const PAUSE = 1500;

/** Whoever strikes as soon as this gives no warning, since nobody could heed it. */
const SUDDEN = 500;

/** Left and right end of a blow and its height; and when it strikes, if that isn't soon. */
type Area = [left: number, right: number, height: number, strikesAt?: number];

/** Blows grow with whoever deals them. */
const grown = (scale: number, [left, right, height, strikesAt]: Area): Area => [
  left * scale,
  right * scale,
  height * scale,
  strikesAt,
];

/**
 * The area sets the range and the warning, while strike gets only the share. Heights are negative
 * upwards, so the marked box reaches from -height down to the ground. The range begins at 0 even
 * when the blow also reaches back to `left`. A warning needs both a pause longer than PAUSE and a
 * strike later than SUDDEN: 5122 (9000, 900) has one, 5121 (6000, 400 by default) has none, and
 * neither has 5138 (0, 540), because its breath has warned already. `more` goes into the skill
 * alone and is spread last.
 */
const blow = (
  id: number,
  name: string,
  action: string,
  share: number,
  [left, right, height, strikesAt = 400]: Area,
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
    ...(cd > PAUSE &&
      strikesAt > SUDDEN && {
        castSoundId: [1011],
        noticeType: 1,
        noticeOffset: [left, -height],
        noticeSize: [right - left, height],
        noticeTime: strikesAt,
        noticeFlushTimes: 3,
      }),
  },
  effects: [strike(share, 0)],
});

/** An elite swells up for so long, as on waking. */
const BREATH = 800;

/** Comes before a slow blow: the place turns red while the elite takes a deep breath, so that there is time to get away. */
const breath = (id: number, name: string, linkSkill: number, area: Area, cd: number): Move => {
  // THUNDER names no time, and grown passes that on as undefined, for which the default steps in.
  // It must be the same 400 as in blow, or the warning would end before or after the strike.
  const [left, right, height, strikesAt = 400] = area;
  // Only this half carries the pause; the linked blow has a cd of 0 and isn't listed among a
  // monster's skills. Both get the same area, so the breath has the range of the blow and the red
  // place is where it lands. The warning lasts through both halves: 800 + 400 = 1200 for THUNDER,
  // 800 + 540 = 1340 for FLARE.
  return {
    // Waking strikes nobody
    ...{ id, name, action: ["show_wakeup"], effects: [strike(0, 0)] },
    skill: { cd, linkSkill, targetRangeMax: [0, right, -height, 0] },
    looks: {
      noticeType: 1,
      noticeOffset: [left, -height],
      noticeSize: [right - left, height],
      noticeTime: BREATH + strikesAt,
      noticeFlushTimes: 3,
    },
  };
};

/** Lets something fly. `speeds`: where to it starts, and the limits of its speed along x and y. */
const volley = (
  id: number,
  name: string,
  action: string,
  share: number,
  projectile: number,
  [x, y]: [x: number, y: number],
  speeds: { from: [x: number, y: number]; number?: number; spread?: number },
  cd: number,
): Move => ({
  id,
  name,
  action: [action],
  skill: {
    skillType: SkillTypeEm.NormalSkill,
    cd,
    projectile,
    projectileNum: speeds.number ?? 1,
    projectileAngle: speeds.spread ?? 0,
    projectileParams: [...speeds.from, 0, 0, -FASTEST, FASTEST, -FASTEST, FASTEST],
  },
  looks: {
    projectilePhase: ON_LAUNCH,
    bulletOffset: [x, -y],
    effectSoundId: [1103],
    behitSoundId: [1102],
    behitEffect: ["hit/splash.sk"],
  },
  effects: [strike(share, 0)],
});

/**
 * volley reads this and FASTEST only when it is called, so they may stand below it. They must stay
 * above monsterMoves, which calls it while the module loads; otherwise reading them would throw.
 */
const ON_LAUNCH = 2;
/**
 * One limit for both axes and both directions. A volley's starting speed has to stay within it;
 * the fastest start here is the rain's -900 along y.
 */
const FASTEST = 1500;

/** Two heavy blows never follow one another at once. */
const heavy: Move["skill"] = { gcdCategory: 51, gcd: 3500 };

/**
 * Has neither action nor pause: it only puts a buff on its owner. The monster gets it by listing
 * the skill, as 20202 lists 5125. The buff's id is the skill's between 10 and 0, so 5125 leads to
 * 1051250, and monsterBoons needs a row with that id.
 */
const passive = (id: number, name: string, buff: number): Move => ({
  ...{ id, name, skill: { isPassive: true }, effects: [putBuff(buff, SkillEffectTarget.CASTER)] },
});

/**
 * Shared by breath 5111 and blow 5112, so that what is marked is what is struck. It is the cloud's
 * plain blow grown by 1.35, the scale of monster 20102: about [0, 110.7, 99.9]. Whoever changes
 * that scale should change this factor too.
 */
const THUNDER = grown(1.35, [0, 82, 74]);
/**
 * For 5137 and 5131, grown by the scale of monster 20302 to [-154, 154, 182]. The 540 is a time
 * and doesn't grow.
 */
const FLARE = grown(1.4, [-110, 110, 130, 540]);
/**
 * The same shape as FLARE at the scale of the boss 20303, [-264, 264, 312], for 5135 and 5138.
 */
const BLAZE = grown(2.4, [-110, 110, 130, 540]);

export const monsterMoves: Move[] = [
  blow(5110, "云团冲撞", "attack_1", 6000, [0, 82, 74]),
  breath(5111, "憋气", 5112, THUNDER, 6000),
  blow(5112, "炸雷", "attack_1", 15000, THUNDER, 0),
  blow(5120, "蟹钳", "attack_1", 6500, [10, 116, 80]),
  blow(5126, "巨钳", "attack_5", 7200, grown(2.2, [10, 116, 80, 750]), 3000),
  blow(5121, "发条旋斩", "attack_2", 8000, [-90, 126, 60], 6000),
  blow(5122, "整点重锤", "attack_3", 27000, grown(2.2, [10, 116, 80, 900]), 9000, {
    ...heavy,
    linkSkill: 5127,
  }),
  // The hammer is stuck for a moment, and whoever has dodged it strikes back.
  { id: 5127, name: "锤子卡住了", action: ["stun"], skill: { cd: 0 }, effects: [strike(0, 0)] },
  blow(5123, "齿轮风暴", "attack_4", 17000, grown(2.2, [-90, 126, 60, 990]), 7000, heavy),
  {
    id: 5124,
    name: "上发条",
    action: ["attack_2"],
    skill: { cd: 25_000 },
    effects: [{ type: SkillEffectType.SUMMON, param1: 1, param2: 203, param3: 1, base: 40_000 }],
  },
  blow(5130, "灯火", "attack_1", 5500, [-10, 92, 110]),
  breath(5137, "拨灯芯", 5131, FLARE, 7000),
  blow(5131, "灯花迸裂", "attack_2", 15000, FLARE, 0, { linkSkill: 5132 }),
  blow(5132, "余焰", "attack_1", 5500, [-10, 92, 110]),
  breath(5135, "吸足灯油", 5138, BLAZE, 7000),
  blow(5138, "灯火通明", "attack_2", 20000, BLAZE, 0),
  {
    id: 5136,
    name: "添灯",
    action: ["attack_2"],
    skill: { cd: 8000, isPositive: true, targetRangeMax: [] },
    effects: [{ type: SkillEffectType.HEAL_ATTACK_PCT, target: SkillEffectTarget.ALLY_ALL, base: 20_000 }],
  },
  blow(5134, "长明", "attack_3", 11000, grown(2.4, [-10, 92, 110, 770]), 2000),
  blow(5140, "石拳", "attack_1", 10000, [0, 126, 100, 640], 1900),
  blow(5141, "落石", "attack_2", 21000, [-80, 130, 80, 790], 7000),
  volley(5150, "滚烫的茶", "attack_1", 10000, 2, [66, 62], { from: [430, 0] }, 2600),
  blow(5160, "弹簧头槌", "attack_1", 10000, [0, 112, 84]),
  blow(5170, "掠过的话音", "attack_1", 10000, [-10, 104, 112]),
  blow(5171, "三声铃", "attack_2", 24000, [-130, 130, 140, 890], 7000),
  {
    id: 5172,
    name: "唤回声",
    action: ["attack_2"],
    skill: { cd: 18_000 },
    effects: [{ type: SkillEffectType.SUMMON, param1: 1, param2: 704, param3: 1, base: 30_000 }],
  },
  blow(5180, "分针", "attack_1", 12000, [0, 250, 150, 865], 2600),
  blow(5181, "走时", "attack_2", 20000, [-200, 200, 150, 990], 9000, heavy),
  volley(5182, "钟点散落", "attack_3", 5000, 3, [40, 130], { from: [300, 0], number: 6, spread: 66 }, 8000),
  blow(5190, "吞云", "attack_1", 14000, grown(1.3, [20, 240, 140, 900]), 2800),
  blow(5191, "坠海", "attack_2", 20000, grown(1.3, [-210, 220, 70, 1100]), 9000, heavy),
  volley(5192, "云雨", "attack_3", 11000, 4, [60, 200], { from: [0, -900], number: 9, spread: 96 }, 8000),
  /** Of the player's ship. */
  volley(5210, "礼花炮", "idle", 10000, 2, [0, 40], { from: [520, 0], number: 10, spread: 324 }, 2200),
  /** A boss whom many fight, when his helpers are down. */
  blow(9501, "怒吼", "attack_2", 12000, grown(1.3, [-210, 220, 70, 1100]), 0),
  passive(5125, "整点报时", 1051250),
  passive(5133, "最后一盏灯", 1051330),
  passive(5183, "走针", 1051830),
  passive(5113, "雷声助威", 1051130),
  passive(5142, "石甲", 1051420),
];

/** A buff whose rules a script has, and the shares of health at which it acts. */
const scripted = (id: number, ...shares: string[]): Boon => ({
  ...{ id, isPositive: true, effects: [{ buffType: BuffEffectType.DUMMY, param4: shares }] },
});

/**
 * Each id is one that a passive above puts on its owner. The scripted ones carry only the shares
 * of health: 0.75, 0.5 and 0.25 of the great crab's 9500 are 7125, 4750 and 2375, before its level
 * counts. 1051330 passes no shares, so its list is empty. The other two work by their effects
 * alone, without a DUMMY. The thundercloud's is an aura for its allies, which is why it reaches
 * beyond its owner.
 */
export const monsterBoons: Boon[] = [
  scripted(1051250, "0.75", "0.5", "0.25"),
  scripted(1051330),
  scripted(1051830, "0.7", "0.45", "0.2"),
  /** Blows from the front glance off. */
  { id: 1051420, isPositive: true, effects: [{ buffType: BuffEffectType.CHANGE_DAMAGE_OR_HEAL_BY_FACING, param1: 1 }] },
  /** While a thundercloud lives, all monsters strike harder. */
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

/** Numbers rise from this height over the ground. */
const breastOf = ({ height = 0, scale = 1 }: SourceRow<"monster">) => Math.round(height * scale * 0.6);

/**
 * Defaults for whatever fights or can be struck: a walker with tree 2 that patrols and pursues.
 * The row is spread last, so anything it names wins, even the two derived values. Those are worked
 * out from the row as given, not from the defaults: 20102 with height 70 and scale 1.35 gets its
 * numbers at 70 * 1.35 * 0.6, rounded to 57. A row without a height would get them at 0.
 */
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
  popInfoPos: [0, breastOf(row)],
  dropOffset: LOOT_FROM,
  wakeupSound: 1201,
  chatterId: talksOf(row.id),
  ...row,
});

/** Rings when it is struck. */
const SHELL = { behitSound: 1104 };

/**
 * Body and plain blow of both clouds. 20102 names its tree before this is spread, so a btId added
 * here would silently replace the charger's tree 7.
 */
const cloudling = { width: 76, height: 70, skin: 4101, natkSkillID: 5110, bossIcon: "foe_cloud" };
/**
 * Brings tree 8 for the small crab. The great one spreads this first and then names its own plain
 * blow, tree and icon; placed before the spread, they would be lost.
 */
const clockCrab = { ...SHELL, width: 96, height: 76, skin: 4102, natkSkillID: 5120, btId: 8, bossIcon: "foe_crab" };
/**
 * Three monsters share it. 20302 replaces tree 3 with the healer's after the spread; 20303 names
 * no tree, and `boss` has none either, so it keeps the flyer's. Width and height are those at
 * scale 1.
 */
const lanternImp = {
  width: 64,
  height: 90,
  skin: 4103,
  natkSkillID: 5130,
  habit: Habit.Flying,
  btId: 3,
  bossIcon: "foe_imp",
};

/**
 * Names no tree, so foe's walker stays. The stone armour 5142 isn't part of it: each guard lists
 * it among its own skills. The mass of 3 replaces foe's 1.
 */
const stoneGuard = { ...SHELL, width: 88, height: 122, skin: 4104, natkSkillID: 5140, mass: 3, bossIcon: "foe_guard" };
/**
 * Its plain blow 5150 is a volley, so the monster depends on projectile 2 as well as on the
 * shooter's tree 9.
 */
const teapot = { ...SHELL, width: 78, height: 80, skin: 4105, natkSkillID: 5150, btId: 9, bossIcon: "foe_teapot" };
/**
 * Tree 41 is made for leaping, in place of the walker's.
 */
const frog = { width: 68, height: 88, skin: 4106, natkSkillID: 5160, btId: 41, bossIcon: "foe_frog" };
/**
 * 20702 takes the summoner's tree 15 instead of 3 and calls group 704, which is a single 20701 of
 * the same body.
 */
const echo = {
  width: 66,
  height: 98,
  skin: 4107,
  natkSkillID: 5170,
  habit: Habit.Flying,
  btId: 3,
  bossIcon: "foe_echo",
};
/**
 * Spread after the body, so that its mass and sight win, and before the boss's own fields, so that
 * those win in turn: hpQuantity is 3 unless the row says otherwise, as 6 for the great lamp and 10
 * for the whale. It brings no tree and no skills.
 */
const boss = { type: Kind.Boss, mass: 5, bigHP: 1, hpQuantity: 3, sightArea: [900, 900, 420, 260] };

/**
 * Switches off what foe would switch on: no tree runs, and nothing is added to the cost. Stats
 * 1001 have no attack and no speed, only 120 health, so that a barrel can be broken.
 */
const thing = { subType: SCENERY, attribute: 1001, btOpen: false, btId: 0, cost: 0 };
/** Solid from all sides, and moved from both. */
const pushed = { collision: 1, interaction: 1, invincible: true };

/**
 * People don't pass through foe, so they get no patrol, no loot height and no chatter unless
 * `more` brings it. The plain `name` stays beside the coloured npcName. The size is written twice,
 * and whoever changes it in `more` has to give both pairs. Pictures are named after the id; the
 * two little lanterns, 30011 and 30031, replace theirs with npc_30002.
 */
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
    skills: [5111, 5113],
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
    attribute: 202,
    ...clockCrab,
    ...boss,
    natkSkillID: 5126,
    scale: 2.2,
    skills: [5124, 5122, 5123, 5125],
    btId: 4,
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
    btId: 14,
    scale: 1.4,
    eliteType: 1,
    skills: [5137, 5136, 5133],
    description: "捡了一盏不属于自己的灯，死也不还。同伴的灯快灭了，它倒肯分一点油。",
  }),
  foe({
    id: 20303,
    name: "长明",
    attribute: 303,
    ...lanternImp,
    ...boss,
    hpQuantity: 6,
    natkSkillID: 5134,
    scale: 2.4,
    skills: [5135],
    description: "守了灯塔一百年的那盏灯。守塔人走后，它自己学会了飘。",
  }),
  foe({
    id: 20401,
    name: "石卫兵",
    attribute: 401,
    ...stoneGuard,
    skills: [5142],
    description: "接到的最后一道命令是“站好”。它站了三百年，石甲只护着前面。",
  }),
  foe({
    id: 20402,
    name: "守门石卫",
    attribute: 402,
    ...stoneGuard,
    scale: 1.3,
    eliteType: 1,
    skills: [5141, 5142],
    description: "门早就没了，它还守着。拳头举过头顶时，别站在它面前。",
  }),
  foe({
    id: 20501,
    name: "看家茶炮",
    attribute: 501,
    ...teapot,
    description: "盖子一跳就是水开了。水开了，就该躲了。",
  }),
  foe({
    id: 20601,
    name: "发条蛙",
    attribute: 601,
    ...frog,
    description: "上紧了发条就停不下来的玩具，脑袋是它最硬的地方。",
  }),
  foe({ id: 20701, name: "回声", attribute: 701, ...echo, description: "空房间里没说完的半句话，戴上面具等人来听。" }),
  foe({
    id: 20702,
    name: "余音",
    attribute: 702,
    ...echo,
    btId: 15,
    scale: 1.35,
    eliteType: 1,
    skills: [5172, 5171],
    description: "摇三下铃，第三下最响。铃声停了，走廊里又多一个回声。",
  }),
  foe({
    id: 20801,
    name: "司辰",
    attribute: 801,
    ...boss,
    width: 130,
    height: 215,
    skin: 4108,
    natkSkillID: 5180,
    skills: [5181, 5182, 5183],
    btId: 42,
    bossIcon: "boss_keeper",
    pic: "boss_keeper",
    description: "替钟匠们看了三百年的钟。钟停那天，它把指针拆下来，当成了剑。",
  }),
  foe({
    id: 20901,
    name: "吞云鲸",
    attribute: 901,
    ...boss,
    width: 210,
    height: 160,
    patrolAreaWidth: 720,
    scale: 1.3,
    hpQuantity: 10,
    skin: 4109,
    natkSkillID: 5190,
    skills: [5191, 5192],
    btId: 43,
    bossIcon: "boss_whale",
    pic: "boss_whale",
    description: "背上驮着一座小庙的老鲸。它打个哈欠，云港就要放一天假。",
  }),

  // Things that can be struck or pushed
  foe({ id: 21001, name: "木桶", ...thing, type: Kind.Breakable, width: 78, height: 90, skin: 4501 }),
  foe({ id: 21002, name: "货箱", ...thing, type: Kind.Box, width: 100, height: 96, skin: 4502, ...pushed }),

  npc(30001, "莫船长", "港务长", 4201, [151, 155, 159], {
    funcJumpIds: [1, 20],
    funcIcon: "flag",
    chatterId: ["301:1", "311:1"],
  }),
  npc(30002, "小萤", "掌灯人", 4202, [111, 161, 165], {
    funcJumpIds: [2],
    funcIcon: "lantern",
    chatterId: ["301:2", "311:2"],
  }),
  npc(30003, "阿锤", "造船师", 4203, [121, 171, 175], {
    funcJumpIds: [13, 23],
    funcIcon: "hammer",
    chatterId: ["321:1", "331:2"],
  }),
  npc(30011, "小灯灵", "来接你的", 4103, [205], {
    chatterId: ["201:1"],
    pic: "npc_30002",
    npcTaskHeadIcon: "npc_30002",
  }),
  // Stands in the harbour and can be shaken
  {
    ...{ id: 30101, name: "摇钱树", type: Kind.Building, skin: 4503, scale: 1, interfaceEject: 24 },
    ...{ width: 120, height: 200, npcWidth: 120, npcHeight: 200 },
    npcName: "<span color='#ffe6a3'>摇钱树</span>",
  },

  npc(30031, "小灯灵", "看家的", 4103, [771, 775], {
    funcJumpIds: [27, 19],
    funcIcon: "home",
    pic: "npc_30002",
    npcTaskHeadIcon: "npc_30002",
  }),
  npc(30004, "钓云叟", "常年钓不到鱼", 4204, [131, 181, 185], {
    funcJumpIds: [26, 18],
    funcIcon: "coins",
    chatterId: ["331:1"],
  }),
  npc(30021, "柳录事", "公会登记官", 4211, [701], { funcJumpIds: [71], funcIcon: "people" }),
  npc(30024, "石教头", "擂台主", 4214, [731, 735], { funcJumpIds: [74, 75], funcIcon: "sword" }),
  // They live in the guild's town
  npc(30022, "钟婆婆", "大厅管事", 4212, [711, 715], {
    funcJumpIds: [72, 77],
    funcIcon: "home",
    chatterId: ["741:1", "751:2"],
  }),
  npc(30025, "老秤", "研究所学者", 4215, [761, 765], { funcJumpIds: [76], funcIcon: "book", chatterId: ["751:1"] }),
  npc(30023, "阿鹞", "寻宝领队", 4213, [721, 725], { funcJumpIds: [73], funcIcon: "chest", chatterId: ["741:2"] }),
];

/** Older clockwork has stronger springs: so many times the health, and blows a little harder. */
const wound = (times: number): Partial<SourceRow<"seedGroup">> => ({
  attType: [StatType.HEALTH_MAX, StatType.ATK],
  attCoe: [times, 1 + (times - 1) / 5],
});

/**
 * Fills the `desc` of a group, so `monster` must be complete before seedGroup is built. Names
 * repeat as often as the monster does: group 101 has the same name twice. An id that isn't in this
 * file's list leaves an empty place between the commas instead of failing.
 */
const namesOf = (monsters: readonly number[]) =>
  monsters.map((id) => monster.find((row) => row.id === id)?.name).join("、");

/**
 * The two lists are read in pairs, so they must be of equal length. Here attack alone is lowered:
 * 125 becomes 68.75 for the small cloud and 150 becomes 82.5 for the big one, before the level
 * counts, and their health stays whole. In contrast, wound(2.2) gives health times 2.2 and attack
 * times 1 + 1.2 / 5 = 1.24. The factors hold for the whole group, whichever monsters it has.
 */
const gentle: Partial<SourceRow<"seedGroup">> = { attType: [StatType.ATK], attCoe: [0.55] };

/** Groups that spawn together. Two lists give the factors on their stats: kinds and amounts. */
export const seedGroup: SourceRow<"seedGroup">[] = [
  { id: 101, typeids: [20101, 20101], level: 1, dropids: [101] },
  { id: 102, typeids: [20101, 20101, 20101], level: 2, dropids: [101] },
  // Each minute of training brings what the first of them drops
  { id: 107, typeids: [20101, 20101], level: 1, dropids: [107] },
  { id: 108, typeids: [20101, 20101, 20101], level: 2 },
  // Of the first fight, where nobody loses
  { id: 111, typeids: [20101], level: 1, ...gentle },
  { id: 112, typeids: [20101, 20101, 20101], level: 1, dropids: [101], ...gentle },
  { id: 113, typeids: [20102], level: 1, dropids: [102], ...gentle },
  { id: 103, typeids: [20102, 20101], level: 3, dropids: [102] },
  { id: 201, typeids: [20201, 20201, 20201], level: 3, dropids: [101] },
  { id: 202, typeids: [20202], level: 5, dropids: [103] },
  { id: 203, typeids: [20201, 20201], level: 3 },
  { id: 301, typeids: [20301, 20301, 20301], level: 2, dropids: [101] },
  { id: 302, typeids: [20302, 20301, 20301], level: 4, dropids: [102] },
  // Nobody's side
  { id: 1001, typeids: [21001], level: 1, neutral: 1, dropids: [101] },
  { id: 1002, typeids: [21002], level: 1, neutral: 1 },
  { id: 601, typeids: [20601, 20601, 20601], level: 4, dropids: [101] },
  // The ruins
  { id: 401, typeids: [20401, 20401], level: 8, dropids: [104] },
  { id: 402, typeids: [20402, 20501], level: 9, dropids: [105] },
  { id: 501, typeids: [20501, 20501, 20401], level: 8, dropids: [104] },
  { id: 602, typeids: [20601, 20601, 20601, 20501], level: 9, dropids: [104], ...wound(2.2) },
  { id: 701, typeids: [20701, 20701, 20701], level: 9, dropids: [104] },
  { id: 702, typeids: [20702, 20701, 20401], level: 10, dropids: [105] },
  { id: 703, typeids: [20701, 20701, 20501], level: 11, dropids: [104] },
  // Called by a bell
  { id: 704, typeids: [20701], level: 9 },
  { id: 403, typeids: [20402, 20401], level: 11, dropids: [105] },
  { id: 801, typeids: [20801], level: 12, dropids: [106] },
  // The storm has driven them together
  { id: 3101, typeids: [20101, 20101, 20101], level: 12, dropids: [108] },
  { id: 3102, typeids: [20102, 20101, 20101], level: 12, dropids: [108] },
  { id: 3103, typeids: [20102, 20102, 20301], level: 12, dropids: [109] },
  { id: 3201, typeids: [20201, 20201, 20601], level: 13, dropids: [108] },
  { id: 3202, typeids: [20301, 20301, 20102], level: 13, dropids: [108] },
  { id: 3203, typeids: [20302, 20302, 20601], level: 13, dropids: [109] },
  { id: 3301, typeids: [20601, 20601, 20501], level: 14, dropids: [108] },
  { id: 3302, typeids: [20201, 20201, 20102], level: 14, dropids: [108] },
  { id: 3303, typeids: [20202], level: 15, dropids: [110] },
  { id: 3401, typeids: [20401, 20401, 20101], level: 15, dropids: [108] },
  { id: 3402, typeids: [20501, 20501, 20701], level: 15, dropids: [108] },
  { id: 3403, typeids: [20402, 20102, 20501], level: 16, dropids: [109] },
  { id: 3501, typeids: [20701, 20701, 20301], level: 16, dropids: [108] },
  { id: 3502, typeids: [20601, 20601, 20501, 20501], level: 17, dropids: [108] },
  { id: 3503, typeids: [20702, 20302, 20701], level: 17, dropids: [109] },
  { id: 3601, typeids: [20402, 20402], level: 18, dropids: [109] },
  { id: 3602, typeids: [20701, 20701, 20501, 20501], level: 18, dropids: [108] },
  { id: 3603, typeids: [20801], level: 18, dropids: [110] },
  { id: 3701, typeids: [20303], level: 19, dropids: [110] },
  { id: 3801, typeids: [20901], level: 20, dropids: [110] },
  // The secret worlds
  { id: 10999, typeids: [20301], level: 1 },
  // Bosses whom all fight together
  { id: 901, type: 8, typeids: [20901], level: 10 },
  { id: 902, type: 8, typeids: [20303], level: 8 },
].map((row) => ({ type: 4, camp: CAMP, desc: namesOf(row.typeids), ...row }));

/** Strikes the first whom it meets, and ends at walls. */
const flying = (id: number, file: string, more = {}): SourceRow<"projectile"> => ({
  id,
  flyVFX: `${file}.sk`,
  flyCollide: true,
  tags: [1],
  destroyTags: [5],
  castTypes: [2],
  collideNum: 1,
  destroyVFX: "hit/splash.sk",
  ...more,
});

/**
 * These ids are what volley is given: 2 for the tea and the ship's fireworks, 3 for the hours, 4
 * for the rain. The first row is written out, since it has no picture of its own and other
 * destroyTags than flying gives. The rain starts at -900 along y, which is upwards, and its g of
 * 1100 pulls it back. flying adds ".sk" to the file it is given, but a destroyVFX in `more` has to
 * be a full name.
 */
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
  flying(2, "shot/tea", { life: 2400 }),
  flying(3, "shot/hour", { life: 4200 }),
  /** Goes up, and comes down all around. */
  flying(4, "shot/rain", { life: 4200, g: 1100 }),
  /** Sounds of a hero's bell. The great ones go through everybody. */
  flying(5, "shot/chime", { life: 900, trackRadius: 420, trackSpeed: 760, destroyVFX: "hit/ring.sk" }),
  flying(6, "shot/echo", { life: 620, collideNum: 9, canRotate: true, destroyVFX: "" }),
];

/** A boss is staged: black bars, a poster with his name, and then he wakes. */
const staged = (id: number, name: string, colors: string[]): SourceRow<"monsterAppear"> => ({
  id,
  visible: true,
  wakeUpSwitch: true,
  showMovieUI: true,
  isShowPoster: true,
  posterCameraScale: 1.4,
  posterCameraOffset: [-180, -180],
  posterName: [`${name}_1`, `${name}_2`],
  posterNameBgColor: colors,
});

/**
 * Each staged row makes two poster pictures from one word, "crab" giving crab_1 and crab_2, and
 * brings two colours for them. Rows 1 and 5 both begin dormant, but only the first has the
 * wakeUpSwitch. The staged ones have that switch without being dormant.
 */
export const monsterAppear: SourceRow<"monsterAppear">[] = [
  // The camera shows how they wake
  { id: 1, visible: true, dormancySwitch: true, wakeUpSwitch: true },
  staged(2, "crab", ["#b3792a", "#d9573f"]),
  staged(3, "keeper", ["#27506a", "#e3b04b"]),
  staged(4, "whale", ["#46659b", "#7fb4cf"]),
  { id: 5, visible: true, dormancySwitch: true },
  // Nobody has seen them before
  { id: 6, showEffect: "yanchen1.sk" },
  staged(7, "lamp", ["#a8452f", "#e9b44c"]),
];
