/*
 * Builds the rows that describe heroes and what surrounds them: vocations, level growth, rank
 * titles, skins, weapons, portraits, moods and the list of shown stats. Most tables come from
 * short literals that a helper or a closing map fills with defaults, and the row is spread last so
 * that its own fields win. Everything is computed once, when the module loads. The tables refer to
 * each other by bare numbers and strings, so a hero's skin, weaponId and weapon type have to be
 * kept in step by hand.
 */
import type { StatName } from "../../src/config/statNames.ts";
import { statNames } from "../../src/config/statNames.ts";
import { items } from "./itemIds.ts";
import type { SourceRow } from "./source.ts";
import { talksOf } from "./stageEvents.ts";
import { levels, plus } from "./stats.ts";

/** How every hero moves: pixels and milliseconds. */
const moving = {
  MOVE_SPEED: 300,
  DASH_DISTANCE: 360,
  DASH_TIME: 220,
  DASH_CD: 800,
  JUMP_HEIGHT: 190,
  JUMP_TIME: 350,
  JUMP_COUNT: 2,
  TRANSFORM_TIME: 10000,
};
/**
 * Spread, like the movement values, into the stats of the five fully described heroes, so a change
 * here reaches all of them at once. The pretend opponent in the robot table lists its own stats
 * and does not follow.
 */
const rage = { MANA_MAX: 100, MANA_RECOVER: 2, NATK_MANA_RECOVER: 4 };

/**
 * Fills in what a full hero leaves out. The row comes last, so whatever it names replaces the
 * default: hero 9 brings btId 19 instead of 1. A field given explicitly as undefined would also
 * replace it. The skill levels are derived from the skills, one 1 for each, so five skills give
 * [1, 1, 1, 1, 1]; a row with its own list must keep it as long as its skills, since the two match
 * by position.
 */
const hero = (row: SourceRow<"heroVocation">): SourceRow<"heroVocation"> => ({
  scale: 1,
  uiScale: 1.6,
  spineScale: 1,
  width: 56,
  height: 128,
  mass: 1,
  speed: 300,
  skillslevel: row.skills?.map(() => 1),
  slashCD: 800,
  slashAtk: [1, 1600, 360, 144],
  sightArea: [600, 300, 300, 300],
  pursueSightX: 1600,
  pursueSightY: 800,
  btId: 1,
  expressions: [0, 1, 2, 3, 4],
  popInfoPos: [0, 80],
  chatterId: talksOf(row.id),
  ...row,
});

/**
 * Makes a bare entry from text and a number alone, so id 5 gets the icon and picture "hero_5". It
 * bypasses the defaults of the full heroes: such a row has no skills, skin, weapon, stats or
 * canCreate, and code reading those fields must cope with their absence.
 */
const soon = (id: number, name: string, nickName: string, description: string): SourceRow<"heroVocation"> => ({
  id,
  name,
  nickName,
  description,
  icon: `hero_${id}`,
  pic: `hero_${id}`,
});

/**
 * The order is not that of the ids, so a hero must be found by id and not by index. The ids also
 * pick the titles in heroAdvance by position, which is why they have to stay within 1 to 9. In att
 * a later key wins: MOVE_SPEED stands after the spread of the common movement values for heroes 9
 * and 3, giving 270 and 280 instead of 300. Put before the spread, it would be lost.
 */
export const heroVocation: SourceRow<"heroVocation">[] = [
  hero({
    id: 8,
    name: "逐风者",
    nickName: "逐风者",
    description: "在坠船那夜醒来，除了一把剑和一阵风，什么也不记得。\n近身快攻，来去如风。",
    appearDesc: "风往哪里吹，路就在哪里。",
    sex: true,
    icon: "hero_8",
    pic: "hero_8",
    namePic: "name_8",
    skin: 8001,
    spine: "portrait",
    skills: [8010, 8020, 8030, 8040, 8050],
    // The third is to be learned on the way
    skillslevel: [1, 1, 0, 1, 1],
    weaponId: 8,
    weaponIdTest: 21001,
    atkBtn: "attack_sword",
    features: [1, 1, 1],
    att: plus({ ATK: 120, DEF: 40, HEALTH_MAX: 1200, HIT_CHANCE: 1000, CRIT_CHANCE_PCT: 500, ...moving, ...rage }),
  }),
  hero({
    id: 9,
    name: "造船师",
    nickName: "阿锤",
    description: "相信世上没有一锤修不好的东西；如果有，就两锤。\n近身重击，血厚，站在最前面。",
    appearDesc: "你那艘船？交给我，天亮就能飞。",
    canCreate: true,
    sex: true,
    icon: "hero_9",
    pic: "hero_9",
    namePic: "name_9",
    skin: 9001,
    spine: "portrait",
    skills: [9010, 9020, 9030, 9040, 9050],
    weaponId: 9,
    btId: 19,
    weaponIdTest: 21101,
    atkBtn: "attack_hammer",
    features: [0.5, 0.5, 2],
    att: plus({ ATK: 135, DEF: 60, HEALTH_MAX: 1500, HIT_CHANCE: 1000, ...moving, ...rage, MOVE_SPEED: 270 }),
  }),
  hero({
    id: 1,
    name: "掌灯人",
    nickName: "小萤",
    description: "替云港点了三年灯，认得每一只灯灵的名字。\n近身点火，还会给同伴疗伤。",
    appearDesc: "天黑了也不要紧，我带着灯呢。",
    canCreate: true,
    icon: "hero_1",
    pic: "hero_1",
    namePic: "name_1",
    skin: 1001,
    spine: "portrait",
    skills: [1010, 1020, 1030, 1040, 1050],
    weaponId: 1,
    btId: 11,
    weaponIdTest: 21101,
    atkBtn: "attack_lantern",
    features: [2, 0.5, 1],
    att: plus({ ATK: 105, DEF: 35, HEALTH_MAX: 1100, HIT_CHANCE: 1000, HEAL_BONUS_PCT: 1000, ...moving, ...rage }),
  }),
  hero({
    id: 2,
    name: "钓云客",
    nickName: "鱼漂",
    description: "在岛边坐了一整年，钓到过三只鞋、一口钟和一段友谊。\n中距离甩竿，把敌人钩到身边。",
    appearDesc: "嘘，云要咬钩了。",
    canCreate: true,
    icon: "hero_2",
    pic: "hero_2",
    namePic: "name_2",
    skin: 2001,
    spine: "portrait",
    skills: [2010, 2020, 2030, 2040, 2050],
    weaponId: 2,
    btId: 12,
    weaponIdTest: 21001,
    atkBtn: "attack_rod",
    features: [1, 2, 0.5],
    att: plus({ ATK: 112, DEF: 32, HEALTH_MAX: 1050, HIT_CHANCE: 1200, DODGE_CHANCE: 80, ...moving, ...rage }),
  }),
  hero({
    id: 3,
    name: "听钟人",
    nickName: "老钟",
    description: "听得见每一口旧钟的心跳，也听得见敌人的。\n远远地敲钟，一次震到一大片。",
    appearDesc: "别催。时候到了，钟自己会响。",
    canCreate: true,
    icon: "hero_3",
    pic: "hero_3",
    namePic: "name_3",
    skin: 3001,
    spine: "portrait",
    skills: [3010, 3020, 3030, 3040, 3050],
    weaponId: 3,
    btId: 13,
    weaponIdTest: 21101,
    atkBtn: "attack_bell",
    features: [0.5, 2, 1],
    att: plus({ ATK: 110, DEF: 30, HEALTH_MAX: 1000, HIT_CHANCE: 1200, ...moving, ...rage, MOVE_SPEED: 280 }),
  }),
  soon(5, "养风人", "呼噜", "养了七只风，各有各的脾气。"),
  soon(6, "纸鸢客", "阿鸢", "把信折成纸鸢，风会送到。"),
];

/** The smallest ship holds no more experience than this. */
const MOST_EXP = 20000;
/** Experience for the next level. Each tenth level ends a rank; in the second one each step is steeper than the one before it. */
const expOf = (level: number) =>
  Math.min(MOST_EXP, Math.round((60 * level + 20 * level * level) * (1 + 0.15 * Math.max(0, level - 10))));

/**
 * Ends both the level table and the last rank, which takes it as its maxLevel. With ten levels to
 * a rank, 30 makes three ranks, as many as heroAdvance has rows; a higher top such as 40 would
 * produce rank 4 and need a fourth row there.
 */
const TOP_LEVEL = 30;

/**
 * Rounding up keeps the tenth level in its rank: level 10 gives rank 1 and level 11 gives rank 2.
 * Level 1 asks for 80 experience, level 10 for 2600, and level 11 for 3080 * 1.15 = 3542. Level 19
 * still stays below the cap with 19646, while level 20 would come to 23000 and is held at 20000,
 * as are the levels after it. The top level has 0, since no level follows. The stats are totals
 * for the level, not gains over the one before: level 30 gives 390 ATK.
 */
export const heroLevel: SourceRow<"heroLevel">[] = levels(1, TOP_LEVEL, (level) => ({
  id: level,
  rank: Math.ceil(level / 10),
  exp: level < TOP_LEVEL ? expOf(level) : 0,
  att: plus({ ATK: 13 * level, DEF: 3 * level, HEALTH_MAX: 95 * level }),
}));

/**
 * Splits at every single space, so a title cannot contain one, and a doubled space would add an
 * empty title and shift all that follow. Vocations without a hero, 4 and 7, still need a
 * placeholder word to hold their position.
 */
const ranked = (titles: string) => titles.split(" ");

/** Titles and icons stand in the order of the vocations 1 to 9. */
export const heroAdvance: SourceRow<"heroAdvance">[] = [
  {
    id: 1,
    name: ranked("点灯学徒 岸边钓客 听钟学徒 无名 养风学徒 折纸学徒 无名 追风学徒 船坞学徒"),
    icon: levels(1, 9, (vocation) => `vocation_${vocation}_1`),
    maxLevel: 10,
    reward: items({ Diamond: 50, StarSand: 50 }),
    // Screens show what an advancement adds, stat by stat
    att: plus({ ATK: 0, DEF: 0, HEALTH_MAX: 0 }),
  },
  {
    id: 2,
    name: ranked("掌灯人 钓云客 听钟人 无名 养风人 纸鸢客 无名 逐风者 造船师"),
    icon: levels(1, 9, (vocation) => `vocation_${vocation}_2`),
    maxLevel: 20,
    reward: items({ Diamond: 100, StarSand: 100, GiftBox: 1 }),
    att: plus({ ATK: 40, DEF: 15, HEALTH_MAX: 400 }),
  },
  {
    id: 3,
    name: ranked("长明灯主 垂云钓叟 司晨人 无名 牧风人 云鸢使 无名 御风者 船魂匠"),
    icon: levels(1, 9, (vocation) => `vocation_${vocation}_3`),
    maxLevel: TOP_LEVEL,
    att: plus({ ATK: 120, DEF: 45, HEALTH_MAX: 1200 }),
  },
];

/**
 * The closing map gives each skin tops 140 and height 128 unless it has its own, and sets the hit
 * point at half the height, upwards as a negative y: height 160 gives [0, -80]. The 128 is
 * repeated inside that formula because the default beside it is not yet part of the row being
 * read. The traps get their ids from their place in the list, "spikes" 4401 up to "net" 4407, so
 * new ones belong at the end.
 */
export const skin: SourceRow<"skin">[] = [
  { id: 8001, isHero: true, res: "swordsman", file: "swordsman" },
  { id: 9001, isHero: true, res: "hammersmith", file: "hammersmith" },
  { id: 1001, isHero: true, res: "lamplighter", file: "lamplighter" },
  { id: 2001, isHero: true, res: "cloudFisher", file: "cloudFisher" },
  { id: 3001, isHero: true, res: "bellListener", file: "bellListener" },
  { id: 3059, res: "monster", file: "lanternImp" },
  /** Floats where whoever comes by is carried along. */
  { id: 3061, res: "sign", file: "way" },
  /** Stands in, unseen, for traps without a look. */
  { id: 3002, res: "monster", file: "cloudling" },
  { id: 4101, res: "monster", file: "cloudling", tops: 90, height: 70 },
  { id: 4102, res: "monster", file: "clockCrab", tops: 100, height: 76 },
  { id: 4103, res: "monster", file: "lanternImp", tops: 130, height: 90 },
  { id: 4104, res: "monster", file: "stoneGuard", tops: 140, height: 122 },
  { id: 4105, res: "monster", file: "teapotGunner", tops: 104, height: 80 },
  { id: 4106, res: "monster", file: "springFrog", tops: 108, height: 88 },
  { id: 4107, res: "monster", file: "echo", tops: 128, height: 98 },
  { id: 4108, res: "monster", file: "timekeeper", tops: 260, height: 215 },
  { id: 4109, res: "monster", file: "cloudWhale", tops: 210, height: 160 },
  { id: 4201, res: "npc", file: "captain" },
  { id: 4202, res: "npc", file: "lanternKeeper" },
  { id: 4203, res: "hammersmith", file: "hammersmith_1" },
  { id: 4204, res: "npc", file: "angler" },
  { id: 4211, res: "npc", file: "clerk" },
  { id: 4212, res: "npc", file: "steward" },
  { id: 4213, res: "npc", file: "scout" },
  { id: 4214, res: "npc", file: "umpire" },
  { id: 4215, res: "npc", file: "scholar" },
  ...["spikes", "plank", "block", "lantern", "wall", "vent", "net"].map((file, i) => ({
    id: 4401 + i,
    res: "trap",
    file,
    height: 60,
  })),
  { id: 4501, res: "thing", file: "barrel", tops: 110, height: 92 },
  { id: 4502, res: "thing", file: "box", tops: 120, height: 100 },
  { id: 4503, res: "thing", file: "moneyTree", tops: 250, height: 236 },
  { id: 4301, res: "ship", file: "kite", tops: 170, height: 160 },
].map((row) => ({ tops: 140, height: 128, beHitEffPoints: [0, -(row.height ?? 128) / 2], ...row }));

/**
 * The ids are those that heroes name in weaponId, and here they equal the hero's own id. The
 * ranks' demands and bonuses are the same for all five weapons, but since the row is spread last,
 * a single weapon can bring its own.
 */
export const weapon: SourceRow<"weapon">[] = [
  { id: 8, weaponType: "sword", ArtifactParts: [801, 802, 803] },
  { id: 9, weaponType: "hammer", ArtifactParts: [901, 902, 903] },
  { id: 1, weaponType: "lantern", ArtifactParts: [111, 112, 113] },
  { id: 2, weaponType: "rod", ArtifactParts: [211, 212, 213] },
  { id: 3, weaponType: "bell", ArtifactParts: [311, 312, 313] },
].map((row) => ({
  rankNeedLevel: [5, 10],
  rankNeedNumber: [2, 3],
  rankAtt1: plus({ ATK: 15 }),
  rankAtt2: plus({ ATK: 30, HEALTH_MAX: 200 }),
  ...row,
}));

/**
 * Holds one id for each weaponType used in the weapon table. A new kind of weapon needs its entry
 * in both.
 */
export const weaponAction: SourceRow<"weaponAction">[] = [
  { id: "sword" },
  { id: "hammer" },
  { id: "lantern" },
  { id: "rod" },
  { id: "bell" },
];

export const image: SourceRow<"image">[] = [{ id: 1, icon: "hero_8", skinId: 8001 }];
/**
 * The first two heads have a male and a female icon, the others only a male one. Their ids follow
 * from the position, starting at 3: hero 2 gets head 3, hero 3 gets head 4, hero 1 gets head 5.
 * Inserting a hero in the middle would renumber the heads after it, so add at the end.
 */
export const head: SourceRow<"head">[] = [
  { id: 1, iconMale: "hero_8_1", iconFemale: "hero_8_2" },
  { id: 2, iconMale: "hero_9_1", iconFemale: "hero_9_2" },
  ...[2, 3, 1, 5, 6].map((hero, index) => ({ id: index + 3, iconMale: `hero_${hero}` })),
];
export const headBorder: SourceRow<"headBorder">[] = [{ id: 1, icon: "border_1" }];

export const feel: SourceRow<"feel">[] = [
  { id: 1, type: 0 },
  { id: 2, type: 2, greedy: 1, expressionID: 1 },
];

export const bubble: SourceRow<"bubble">[] = [
  { id: 1, file: "round.png", anchorX: 30, anchorY: 60, slotX: 30, slotY: 28 },
];
/** 1 to 4 are heroes' moods; minds show 11 when they worry, 12 when they step back and 21 when they see a foe. */
const moods: Record<number, string> = {
  1: "eager",
  2: "proud",
  3: "lucky",
  4: "inspired",
  11: "worried",
  12: "wary",
  21: "alert",
};
/**
 * Object.entries yields the keys as strings, hence the conversion back to a number. Mood 11
 * becomes the row with id 11 and the icon "worried.sk". All of them share the one row of the
 * bubble table.
 */
export const expression: SourceRow<"expression">[] = Object.entries(moods).map(([id, mood]) => ({
  id: Number(id),
  icon: `${mood}.sk`,
  bubbleID: 1,
  scale: [1, 1],
  alpha: 1,
  time: 1.4,
}));

export const transform: SourceRow<"transform">[] = [
  { id: 1, transformId: 20201, isMonster: true },
  { id: 2, transformId: 2 },
];

/**
 * Does not pass through the defaults for heroes, so size, sight and behaviour are written out. It
 * borrows from hero 9 the weapon, the pictures, the speed of 270 and the first three skills, each
 * paired with a 1, but wears skin 4203 instead of 9001. Its stats name no dash, transformation or
 * mana values.
 */
export const robot: SourceRow<"robot">[] = [
  {
    id: 701,
    name: "港口陪练",
    nickName: "木头船长",
    level: 5,
    sex: true,
    voc: 9,
    weaponId: 9,
    skillIds: [
      [9010, 1],
      [9020, 1],
      [9030, 1],
    ],
    skin: 4203,
    scale: 1,
    width: 56,
    height: 128,
    mass: 1,
    btOpen: true,
    btId: 1,
    sightArea: [600, 300, 300, 300],
    pursueSightX: 1600,
    pursueSightY: 800,
    icon: "hero_9",
    pic: "hero_9",
    expressions: [0, 1, 2, 3, 4],
    att: plus({
      ATK: 110,
      DEF: 40,
      HEALTH_MAX: 1800,
      MOVE_SPEED: 270,
      JUMP_HEIGHT: 190,
      JUMP_TIME: 350,
      JUMP_COUNT: 2,
    }),
  },
];

/**
 * The default for isPercent is worked out from the stat's name: CRIT_CHANCE_PCT counts as a
 * percentage and gets valueType 2, ATK gets 1. Stats that are percentages without that ending,
 * such as NATK_SPEED, need the explicit true.
 */
const attribute = (
  fightType: number,
  name: string,
  stat: StatName,
  desc: string,
  isPercent = stat.endsWith("_PCT"),
): SourceRow<"attributeType"> => {
  // The number of a stat is its place in statNames, counted from 1, and serves as both id and
  // attType. Reordering that list therefore renumbers these rows.
  const type = statNames.indexOf(stat) + 1;
  return { id: type, name, attType: type, attMod: 1, valueType: isPercent ? 2 : 1, fightType, desc, isVisible: true };
};
/**
 * Describes a percentage on top of a stat that has its own row. The offset of 100 keeps the ids
 * apart, so attType 1 becomes row 101, as long as statNames has no more than 100 entries. The
 * callers write attType by hand, so it does not follow when statNames changes order.
 */
const share = (name: string, attType: number): SourceRow<"attributeType"> => ({
  id: 100 + attType,
  name,
  attType,
  attMod: 3,
  valueType: 2,
  fightType: 1,
  isVisible: true,
});

/** By the sections of the page that lists them all. */
export const attributeType: SourceRow<"attributeType">[] = [
  attribute(1, "攻击", "ATK", "每次命中所造成伤害的根本。"),
  attribute(1, "防御", "DEF", "从敌人的攻击中减去的部分。"),
  attribute(1, "生命", "HEALTH_MAX", "归零时角色倒下。"),
  attribute(1, "攻速", "NATK_SPEED", "普通攻击的快慢。", true),
  share("攻击加成", 1),
  share("防御加成", 2),
  share("生命加成", 3),
  attribute(2, "命中", "HIT_CHANCE", "抵消敌人的闪避值。"),
  attribute(2, "闪避值", "DODGE_CHANCE", "与敌人的命中相比，决定躲开攻击的机会。"),
  attribute(2, "闪避", "DODGE_CHANCE_PCT", "躲开攻击的机会。"),
  attribute(2, "伤害加深", "DAMAGE_BONUS_PCT", "造成的全部伤害提升。"),
  attribute(2, "伤害减免", "DAMAGE_RESIST_PCT", "受到的全部伤害减少。"),
  attribute(2, "伤害吸血", "DAMAGE_SUCK", "将造成的伤害化为生命。", true),
  attribute(2, "伤害反弹", "DAMAGE_REFLECT", "将受到的伤害还给敌人。", true),
  attribute(2, "移动速度", "MOVE_SPEED", "每秒移动的距离。"),
  attribute(3, "技能伤害", "SKILL_DAMAGE_BONUS_PCT", "技能造成的伤害提升。"),
  attribute(3, "技能减伤", "SKILL_DAMAGE_RESIST_PCT", "受到的技能伤害减少。"),
  attribute(3, "治疗加成", "HEAL_BONUS_PCT", "恢复的生命提升。"),
  attribute(4, "致命", "DEADLY_CHANCE_PCT", "打出致命一击的机会。"),
  attribute(4, "致命加成", "DEADLY_DAMAGE_BONUS_PCT", "致命一击额外的伤害。"),
  attribute(5, "幸运", "LUCKY_CHANCE_PCT", "打出幸运一击的机会。"),
  attribute(5, "幸运加成", "LUCKY_DAMAGE_BONUS_PCT", "幸运一击额外的伤害。"),
  attribute(6, "暴击", "CRIT_CHANCE_PCT", "打出暴击的机会。"),
  attribute(6, "抗暴", "CRIT_RESIST_CHANCE_PCT", "降低被暴击的机会。"),
  attribute(6, "暴击加成", "CRIT_DAMAGE_BONUS_PCT", "暴击时额外的伤害。"),
  attribute(6, "暴击减免", "CRIT_DAMAGE_RESIST_PCT", "减少受到的暴击伤害。"),
  attribute(7, "格挡", "BLOCK_CHANCE_PCT", "挡下攻击的机会。"),
  attribute(7, "格挡减伤", "BLOCK_DAMAGE_RESIST_PCT", "挡下攻击时减少的伤害。"),
  attribute(8, "忽视防御", "NODEF_CHANCE_PCT", "绕过敌人防御的机会。"),
  attribute(9, "神圣一击", "HOLY_CHANCE_PCT", "打出神圣一击的机会。"),
  attribute(10, "无视一击", "IGNDEF_CHANCE_PCT", "打出无视一击的机会。"),
  attribute(11, "连击", "DOUBLE_CHANCE_PCT", "一次攻击命中两次的机会。"),
];
