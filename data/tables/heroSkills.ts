/*
 * Fills the skill and buff tables for heroes, equipment and pets. Small helpers build the common
 * parts of a move, chain and art put them together, and the effects of a move name buffs by id,
 * which the second list defines. Some of those buffs name a skill in turn, so one passive can run
 * through both lists twice before it does anything. These links are bare numbers that no type
 * checks, so a changed id has to be followed through both lists and the descriptions. Shares are
 * counted in ten-thousandths: 10000 is the full attack.
 */
import { TriggerEventFlag, TriggerEventFlagEx } from "../../src/battle/buff/TriggerEventFlag.ts";
import { SkillModOp } from "../../src/battle/rows/NumberMod.ts";
import { AutoSkillEventType } from "../../src/battle/skill/AutoSkillEventType.ts";
import { SkillEffectTarget, SkillEffectTargetOrder } from "../../src/battle/skill/SkillEffectTarget.ts";
import { SkillTypeEm } from "../../src/battle/skill/SkillTypeEm.ts";
import { MotionType } from "../../src/battle/unit/MotionType.ts";
import { BuffEffectType } from "../../src/config/BuffEffectType.ts";
import { SkillEffectType } from "../../src/config/SkillEffectType.ts";
import { StatType } from "../../src/config/StatType.ts";
import { items } from "./itemIds.ts";
import type { Boon, Move } from "./moveTables.ts";
import { putBuff, strike, TOP_SKILL_LEVEL } from "./moveTables.ts";
import type { SourceRow } from "./source.ts";
import { levels, plus } from "./stats.ts";

/**
 * Whom an effect is for goes together with isPositive: moves whose effects go to CASTER or
 * ALLY_ALL have it set, those against ENEMY_ALL don't. The buffs keep to the same split, so a new
 * one for the team needs the mark in both lists.
 */
const { ENEMY_ALL, CASTER, ALLY_ALL } = SkillEffectTarget;

/** Value places in a description: the skill's first effect, as a share of the attack. */
const attackOf = (id: number, effect = 0) => `{${id * 10000 + effect},skilleffect,basePoint,atk}`;
/**
 * Leaves a placeholder instead of a number, so the text follows the row when a cooldown is
 * changed. For 8020 it gives {8020,skill,cd,cd}. Unlike attackOf it takes the id as it is, since a
 * cooldown belongs to the skill and not to one of its effects.
 */
const secondsOf = (id: number) => `{${id},skill,cd,cd}`;

/** Where whom a hero wants to hit has to be: left, right, top, bottom from his feet. */
const targetRangeMax = [0, 100, -120, 0];

/**
 * Same order of sides as targetRangeMax, with a longer reach and a little more height. ahead(400)
 * gives [0, 400, -160, 0]: nothing to the left, 400 to the right and 160 upwards, which is
 * negative here.
 */
const ahead = (reach: number) => [0, reach, -160, 0];

/** Unlocks at a hero level, then rises with star sand and money. In the third rank sand is what is short. */
const learning = (id: number, unlockAt: number) =>
  levels(0, TOP_SKILL_LEVEL, (level) => ({
    id: id * 1000 + level,
    heroLevel: Math.max(unlockAt, level * 2),
    skillAtk: level * 10,
    skillHp: level * 12,
    fight: level * 15,
    att: plus({ ATK: level }),
    cost: items({
      Money: 10000 + Math.min(level, 10) ** 2 * 4000,
      StarSand: 4 + level * level + 80 * Math.max(0, level - 9),
    }),
  }));

/** What is seen where a blow lands, and how it sounds to swing and to use a skill, by the first digit of the skill. */
const hands: Record<string, { hit: string; swing: number; art: number }> = {
  8: { hit: "hit/cut.sk", swing: 1001, art: 1002 },
  9: { hit: "hit/thump.sk", swing: 1011, art: 1011 },
  1: { hit: "hit/flame.sk", swing: 1012, art: 1013 },
  2: { hit: "hit/splash.sk", swing: 1014, art: 1002 },
  3: { hit: "hit/ring.sk", swing: 1015, art: 1016 },
};
/**
 * Takes the first digit of the id as text, so 9020 and the trap 9041 both find row 9. There are
 * rows for 8, 9, 1, 2 and 3 only. For the 6000s it gives undefined, and reading hit from that
 * would throw, which is why pets and equipment don't go through it.
 */
const handOf = (skill: number) => hands[`${skill}`[0]];
/** What is seen of a great skill while it is cast. */
const showing = (file: string, scale = 1): Move["looks"] => ({
  activateVFX: [`cast/${file}.sk`],
  activateVFXScale: scale,
});

/** Drives whoever is struck back by some pixels. */
const push = (distance: number): Move["effects"][number] => ({
  ...{ type: SkillEffectType.KNOCK_FLY, target: ENEMY_ALL, base: 10000 },
  ...{ param1: distance, param2: 0, param3: 80 + distance * 2 },
});

/** A chain of normal attacks, each with an animation of its own. Later blows come with the skill's level. */
function chain(
  first: number,
  name: string,
  icon: string,
  actions: string[],
  shares: number[],
  more: Pick<Move, "short" | "desc" | "skill" | "looks"> = {},
): Move[] {
  // Each blow is a skill of its own, numbered on from the first and linked to the next by
  // comboSkill. With three actions from 8010, 8010 leads to 8011, that to 8012, and 8012 has an
  // empty list, which ends the chain. Blows before the last push by 28 to keep the foe within
  // reach, the last by 70. Shares are matched to actions by position, so both lists need the same
  // length. Only the first blow has levels to learn. What more brings is spread last and replaces
  // the defaults, as the bell's longer range does.
  return actions.map((action, i) => ({
    id: first + i,
    name,
    icon,
    short: more.short,
    desc: more.desc ?? `连续挥击身前的敌人，首击造成${attackOf(first)}攻击伤害，之后的攻击更重。`,
    action: [action],
    skill: {
      skillType: SkillTypeEm.NormalAtk,
      canCastInAir: true,
      // The first blow holds him in the air, or a chain of them would carry him over all gaps and foes.
      useGravity: i > 0,
      comboSkill: i + 1 < actions.length ? [first + i + 1, 1] : [],
      hitStopFrames: 3,
      targetRangeMax,
      ...more.skill,
    },
    looks: {
      shockScreenId: 1,
      hitShockId: 1,
      behitSoundId: [1101],
      castSoundId: [handOf(first).swing],
      behitEffect: [handOf(first).hit],
      ...more.looks,
    },
    effects: [strike(shares[i]), push(i + 1 < actions.length ? 28 : 70)],
    levels: i === 0 ? learning(first, 1) : [],
  }));
}

/**
 * What one skill of a hero needs beyond the common defaults. It is flatter than a Move: a single
 * action instead of a list, and cd and unlockAt at the top, from which art makes the skill part
 * and the levels.
 */
interface Art {
  /**
   * Other ids are worked out from this one: its effects count from id * 10000, its levels from id
   * * 1000, and its first digit chooses sounds and hits. For 8020 the first effect is 80200000 and
   * level 3 is 8020003.
   */
  id: number;
  name: string;
  icon: string;
  /** What it does, for whoever only glances at it. */
  short: string;
  /**
   * Damage and cooldown come in through attackOf and secondsOf and follow the tables. Durations
   * and the shares of buffs are typed out as words, so they must be changed by hand along with the
   * buff: the 10% and 8 seconds of 8050 stand for 1000 and 8000 in buff 1080501.
   */
  desc: string;
  /**
   * Two skills of one hero may share an animation, as 8030 and 8050 share skill_2. A change to
   * that animation is then seen in both.
   */
  action: string;
  /**
   * The least hero level for any level of the skill. Later levels ask for twice their own number
   * once that is more: with 6 here, levels 0 to 3 need hero level 6, and level 4 needs 8.
   */
  unlockAt: number;
  /**
   * In milliseconds. Great skills have 0 here, because the 100 rage they cost is what holds them
   * back.
   */
  cd: number;
  /**
   * The order counts. attackOf points at the first effect, so the blow or the healing that the
   * text speaks of has to stand there. In 1020 the buff has to stay second, since BURNING,
   * 10200001, means effect 1 of skill 1020.
   */
  effects: Move["effects"];
  /**
   * Wins over the defaults of art, key by key. That is how a great skill gets 8 hit-stop frames
   * instead of 4, and how a resonance swaps the range in front of the hero for an empty one.
   */
  skill?: Move["skill"];
  /**
   * Replaces whole lists and doesn't add to them: with castSoundId [1017], skill 3040 no longer
   * has the sound that its first digit would give it.
   */
  looks?: Move["looks"];
}

/**
 * Spreads skill and looks after the defaults, so whatever a skill brings along wins. Effects are
 * passed on untouched and in order. Every skill made here gets levels to learn, unlike the traps,
 * pets and equipment in the list below, which are written out as plain moves because no hero level
 * or star sand goes into them.
 */
const art = ({ id, name, icon, short, desc, action, unlockAt, cd, effects, skill, looks }: Art): Move => ({
  id,
  name,
  icon,
  short,
  desc,
  action: [action],
  skill: { cd, hitStopFrames: 4, targetRangeMax, ...skill },
  looks: {
    shockScreenId: 2,
    behitSoundId: [1102],
    castSoundId: [handOf(id).art],
    behitEffect: [handOf(id).hit],
    ...looks,
  },
  effects,
  levels: learning(id, unlockAt),
});

/** Costs all rage, which a hero gathers by hitting. */
const ultimate: Move["skill"] = { skillType: SkillTypeEm.UltimateSkill, costType: 3, costNum: 100, hitStopFrames: 8 };
/** Reaches the whole team, wherever it stands. Its animation alone would reach only those beside the hero. */
const resonance: Move["skill"] = {
  skillType: SkillTypeEm.ResonanceSkill,
  isPositive: true,
  autoEvent: AutoSkillEventType.Hit,
  targetRangeMax: [],
};

/**
 * Used with both signs for the last two pairs of projectileParams, so each pair reaches equally
 * far to either side of zero.
 */
const FASTEST = 2000;
/**
 * Goes with bulletOffset in chime, so every chime, from a normal attack or from a skill, starts in
 * the same way.
 */
const ON_LAUNCH = 2;

/** Sound that leaves the bell and strikes whom it reaches. It finds its way to the foe whom the hero has chosen. */
const chime = (projectile: number, number = 1, spread = 0): Pick<Move, "skill" | "looks"> => ({
  skill: {
    projectile,
    projectileNum: number,
    projectileAngle: spread,
    projectileParams: [760, 0, 0, 0, -FASTEST, FASTEST, -FASTEST, FASTEST],
    targetRangeMax: ahead(420),
  },
  looks: { projectilePhase: ON_LAUNCH, bulletOffset: [46, -54] },
});

/** What identified gear may bear. In points, since gear is compared by them. */
const gearGifts = [
  { id: 6011, name: "轻羽", word: "生命", icon: "feather_gold", stat: StatType.HEALTH_MAX, points: 300 },
  { id: 6012, name: "锐锋", word: "攻击", icon: "sword_gold", stat: StatType.ATK, points: 15 },
  { id: 6013, name: "无双锐锋", word: "攻击", icon: "sword_gold", stat: StatType.ATK, points: 40 },
];
/**
 * Gives the buff that belongs to a passive skill: 1054000 + 6011 = 1060011. The passives written
 * out by hand fit the same sum, 6001 with 1060001 for one, so new ids of either sort must keep
 * clear of each other. The skill, its description and the buff's own row all call this and can't
 * drift apart.
 */
const boonOf = (skill: number) => 1054000 + skill;

/** Acts by itself: for good on whoever knows it, and at once on whoever picks it up or sets it off. */
const atOnce: Move["skill"] = { isPassive: true, isPositive: true, autoEvent: AutoSkillEventType.Hit };

/**
 * Order here is for the reader; rows find each other by id. Some rows lean on others far away: the
 * text of 9040 quotes the first effect of trap 9041, so the strike has to stay first there. The
 * stun 1090201 is shared by 9020, 9040, 3030 and 3040, and a longer one would make three of their
 * descriptions wrong. In 1030 the second healing goes only to the one with the least health left:
 * 9000 + 4500 makes half as much again, and growth of 400 and 200 keeps it at half on every level.
 */
export const heroMoves: Move[] = [
  // The wind-rider, main hero of every player
  ...chain(8010, "逐云三式", "sword_wind", ["attack_1", "attack_2", "attack_3"], [10000, 10500, 13500]),
  art({
    id: 8020,
    name: "回风斩",
    icon: "whirl_wind",
    short: "冲过敌阵再折返，来回各斩一剑。",
    desc: `乘风掠过敌阵，再随回风返回原处，去与回各斩一剑，每剑造成${attackOf(8020)}攻击伤害。冷却${secondsOf(8020)}秒。`,
    action: "skill_1",
    unlockAt: 1,
    cd: 5000,
    effects: [strike(13000, 500)],
    looks: { activateVFX: ["cast/gale.sk"], effectFollow: true },
    skill: { tags: ["wind"], targetRangeMax: ahead(200) },
  }),
  art({
    id: 8030,
    name: "坠星击",
    icon: "strike_star",
    short: "跃起劈下，击飞敌人。",
    desc: `跃上高空，劈落在敌人头顶，造成${attackOf(8030)}攻击伤害并将其击飞。冷却${secondsOf(8030)}秒。`,
    action: "skill_2",
    unlockAt: 4,
    cd: 8000,
    effects: [
      strike(22000, 800),
      { type: SkillEffectType.KNOCK_FLY, target: ENEMY_ALL, param1: 120, param2: 80, param3: 300, base: 10000 },
    ],
    looks: { ...showing("star"), effectFollow: true },
    skill: { tags: ["wind"], targetRangeMax: ahead(400) },
  }),
  art({
    id: 8040,
    name: "万里长风",
    icon: "wind_gold",
    short: "重创四周所有敌人。",
    desc: `唤来高空的长风，对四周所有敌人造成${attackOf(8040)}攻击伤害。怒气满时可施放。`,
    action: "great",
    unlockAt: 6,
    cd: 0,
    effects: [strike(38000, 1500)],
    skill: ultimate,
    looks: showing("storm", 2),
  }),
  art({
    id: 8050,
    name: "同风",
    icon: "aura_wind",
    short: "全队攻击提升10%。",
    desc: "与同伴共鸣，全队攻击提升10%，持续8秒。",
    action: "skill_2",
    unlockAt: 10,
    cd: 20000,
    effects: [putBuff(1080501, ALLY_ALL)],
    skill: resonance,
  }),

  // The shipwright with his hammer
  ...chain(9010, "敲敲打打", "hammer_steel", ["attack_1", "attack_2"], [12500, 14500]),
  art({
    id: 9020,
    name: "铆钉重锤",
    icon: "hammer_fire",
    short: "重锤一记，可能击晕敌人。",
    desc: `沉重的一锤，造成${attackOf(9020)}攻击伤害，有机会令敌人眩晕。冷却${secondsOf(9020)}秒。`,
    action: "skill_1",
    unlockAt: 1,
    cd: 6000,
    effects: [strike(20000, 700), putBuff(1090201, ENEMY_ALL, 3500)],
    // Whoever is hammered like this forgets about the others.
    skill: { hatredModValue: 60 },
  }),
  art({
    id: 9030,
    name: "蒸汽回旋",
    icon: "whirl_fire",
    short: "卷近敌人，再一并轰飞。",
    desc: `放出炉中的蒸汽旋转两圈，第一圈将敌人卷到身边，第二圈将其轰飞，每圈造成${attackOf(9030)}攻击伤害。冷却${secondsOf(9030)}秒。`,
    action: "skill_2",
    unlockAt: 4,
    cd: 9000,
    effects: [strike(14500, 600)],
    looks: showing("steam"),
  }),
  art({
    id: 9040,
    name: "龙骨砸地",
    icon: "bolt_gold",
    short: "砸裂地面，裂缝喷出蒸汽。",
    desc: `以造船的气力砸裂地面，造成${attackOf(9040)}攻击伤害并使敌人眩晕1.5秒。裂缝中还会三次喷出蒸汽，每次造成${attackOf(9041)}攻击伤害。怒气满时可施放。`,
    action: "great",
    unlockAt: 6,
    cd: 0,
    effects: [strike(42000, 1600), putBuff(1090201, ENEMY_ALL)],
    skill: ultimate,
    looks: showing("hammer", 1.4),
  }),
  art({
    id: 9050,
    name: "补漏",
    icon: "heart_wood",
    short: "全队持续恢复生命。",
    desc: "迅速补好同伴的伤口，每秒恢复攻击力40%的生命，持续6秒。",
    action: "skill_2",
    unlockAt: 10,
    cd: 22000,
    effects: [putBuff(1090501, ALLY_ALL)],
    skill: resonance,
  }),

  // The lamplighter
  ...chain(1010, "提灯轻叩", "lantern_gold", ["attack_1", "attack_2"], [9500, 11500]),
  art({
    id: 1020,
    name: "萤火",
    icon: "flame_gold",
    short: "点燃身前的敌人。",
    desc: `放出一群萤火，造成${attackOf(1020)}攻击伤害并点燃敌人。冷却${secondsOf(1020)}秒。`,
    action: "skill_1",
    unlockAt: 1,
    cd: 6000,
    effects: [strike(12000, 500), putBuff(1010201, ENEMY_ALL)],
  }),
  art({
    id: 1030,
    name: "暖灯",
    icon: "heart_gold",
    short: "为全队恢复生命。",
    desc: `暖灯闪亮两次，每次为身边的同伴恢复攻击力${attackOf(1030)}的生命，伤得最重的多恢复一半。冷却${secondsOf(1030)}秒。`,
    action: "skill_2",
    unlockAt: 4,
    cd: 12000,
    effects: [
      { type: SkillEffectType.HEAL_ATTACK_PCT, target: ALLY_ALL, base: 9000, growth: 400 },
      {
        type: SkillEffectType.HEAL_ATTACK_PCT,
        target: ALLY_ALL,
        targetOrder: SkillEffectTargetOrder.HP_PCT_ASC,
        targetNumLimit: 1,
        base: 4500,
        growth: 200,
      },
    ],
    skill: { isPositive: true, targetRangeMax: [] },
  }),
  art({
    id: 1040,
    name: "万家灯火",
    icon: "lantern_star",
    short: "重创面前的敌人，引爆萤火。",
    desc: `千盏灯同时亮起，对面前所有敌人造成${attackOf(1040)}攻击伤害。敌人身上的萤火一齐爆燃，每层再造成100%攻击伤害。怒气满时可施放。`,
    action: "great",
    unlockAt: 6,
    cd: 0,
    effects: [strike(31000, 1300)],
    skill: ultimate,
    looks: { ...showing("lanterns", 1.4), behitSoundId: [1005] },
  }),
  art({
    id: 1050,
    name: "守夜",
    icon: "shield_gold",
    short: "全队受到的伤害减少20%。",
    desc: "以灯光护住全队，受到的伤害减少20%，持续8秒。",
    action: "skill_2",
    unlockAt: 10,
    cd: 24000,
    effects: [putBuff(1010501, ALLY_ALL)],
    skill: resonance,
  }),

  // The cloud-fisher
  ...chain(2010, "甩竿", "dagger_wind", ["attack_1", "attack_2", "attack_3"], [9000, 9500, 12500]),
  art({
    id: 2020,
    name: "收线",
    icon: "wind_blue",
    short: "把远处的敌人拉到脚边。",
    desc: `甩出钓线勾住远处的敌人，一把拉到脚边，连抽两竿，每竿造成${attackOf(2020)}攻击伤害。冷却${secondsOf(2020)}秒。`,
    action: "skill_1",
    unlockAt: 1,
    cd: 7000,
    effects: [strike(11000, 450)],
    looks: { ...showing("line"), castSoundId: [1004] },
    skill: { tags: ["wind"], targetRangeMax: ahead(400) },
  }),
  art({
    id: 2030,
    name: "撒网",
    icon: "cloud_blue",
    short: "撒网减慢敌人。",
    desc: `撒开云丝织成的网，造成${attackOf(2030)}攻击伤害并减慢敌人。落在前方的三张网会留下5秒，缠住踏进来的敌人。冷却${secondsOf(2030)}秒。`,
    action: "skill_2",
    unlockAt: 4,
    cd: 9000,
    effects: [strike(11000, 500), putBuff(1020301, ENEMY_ALL)],
    skill: { tags: ["wind"] },
  }),
  art({
    id: 2040,
    name: "鲸落",
    icon: "drop_blue",
    short: "召来云鲸，重创敌人。",
    desc: `一头云鲸自天而降，造成${attackOf(2040)}攻击伤害。怒气满时可施放。`,
    action: "great",
    unlockAt: 6,
    cd: 0,
    effects: [strike(40000, 1500)],
    skill: ultimate,
    looks: showing("whale", 1.5),
  }),
  art({
    id: 2050,
    name: "顺风",
    icon: "feather_blue",
    short: "全队移动速度提升30%。",
    desc: "轻快的顺风托起全队，移动速度提升30%，持续10秒。",
    action: "skill_1",
    unlockAt: 10,
    cd: 20000,
    effects: [putBuff(1020501, ALLY_ALL)],
    skill: resonance,
  }),

  // The bell-listener, who fights from afar
  ...chain(3010, "报更", "bell_gold", ["attack_1", "attack_2", "attack_3"], [8500, 9000, 13000], {
    short: "钟声追击远处的敌人。",
    desc: `摇响手中的钟，钟声会追上远处的敌人，每次造成${attackOf(3010)}攻击伤害。`,
    ...chime(5),
  }),
  art({
    id: 3020,
    name: "回音",
    icon: "wind_gold",
    short: "钟声穿过前方，震退敌人。",
    desc: `三道钟声穿过前方所有的敌人，每道造成${attackOf(3020)}攻击伤害并将其震退。冷却${secondsOf(3020)}秒。`,
    action: "skill_1",
    unlockAt: 1,
    cd: 6000,
    effects: [
      strike(8500, 350),
      { type: SkillEffectType.KNOCK_FLY, target: ENEMY_ALL, param1: 70, param2: 30, param3: 220, base: 10000 },
    ],
    ...chime(6, 3, 24),
  }),
  art({
    id: 3030,
    name: "定更",
    icon: "shield_gold",
    short: "震晕四周的敌人。",
    desc: `举钟齐鸣，对四周的敌人造成${attackOf(3030)}攻击伤害，使其眩晕1.5秒。冷却${secondsOf(3030)}秒。`,
    action: "skill_2",
    unlockAt: 4,
    cd: 11000,
    effects: [strike(13000, 550), putBuff(1090201, ENEMY_ALL)],
    looks: showing("toll"),
  }),
  art({
    id: 3040,
    name: "夜半钟声",
    icon: "bell_star",
    short: "巨钟砸下，震晕敌人。",
    desc: `一口巨钟自夜空落下，造成${attackOf(3040)}攻击伤害，使敌人眩晕1.5秒。怒气满时可施放。`,
    action: "great",
    unlockAt: 6,
    cd: 0,
    effects: [strike(39000, 1500), putBuff(1090201, ENEMY_ALL)],
    skill: ultimate,
    looks: { ...showing("bell", 1.5), castSoundId: [1017] },
  }),
  art({
    id: 3050,
    name: "同声",
    icon: "horn_gold",
    short: "全队暴击提升15%。",
    desc: "众人的脚步合上同一个拍子，全队暴击提升15%，持续8秒。",
    action: "skill_2",
    unlockAt: 10,
    cd: 22000,
    effects: [putBuff(1030501, ALLY_ALL)],
    skill: resonance,
  }),

  // What their traps do
  {
    id: 9041,
    name: "裂缝蒸汽",
    looks: { castSoundId: [1003], behitSoundId: [1102], behitEffect: [handOf(9).hit] },
    effects: [
      strike(7000),
      { type: SkillEffectType.KNOCK_FLY, target: ENEMY_ALL, param1: 10, param2: 70, param3: 260, base: 10000 },
    ],
  },
  {
    id: 2031,
    name: "云丝网",
    looks: { behitEffect: [handOf(2).hit] },
    effects: [strike(2000), putBuff(1020301, ENEMY_ALL)],
  },

  // What equipment entries, pets and legacies add
  {
    id: 6001,
    name: "轻羽",
    icon: "feather_gold",
    short: "生命提升。",
    desc: "生命提升{10600010000,buffEffect,basePoint,%}。",
    skill: atOnce,
    effects: [putBuff(1060001, CASTER)],
  },
  {
    id: 6002,
    name: "锐锋",
    icon: "sword_gold",
    short: "攻击提升。",
    desc: "攻击提升{10600020000,buffEffect,basePoint,%}。",
    skill: atOnce,
    effects: [putBuff(1060002, CASTER)],
  },
  {
    id: 6003,
    name: "风铃草",
    icon: "feather_wind",
    desc: "风系技能的冷却缩短15%。",
    skill: atOnce,
    effects: [putBuff(1060003, CASTER)],
  },
  {
    id: 6004,
    name: "借来的灯",
    icon: "lantern_red",
    desc: "普通攻击会点燃敌人，灼烧可叠加3层。",
    skill: atOnce,
    effects: [putBuff(1060004, CASTER)],
  },
  {
    id: 6005,
    name: "老兵护腕",
    icon: "shield_gold",
    desc: "受伤时有25%的机会咬紧牙关，4秒内受到的伤害减少30%。",
    skill: atOnce,
    effects: [putBuff(1060005, CASTER)],
  },
  { id: 6006, name: "咬紧牙关", icon: "shield_gold", skill: atOnce, effects: [putBuff(1060006, CASTER)] },
  {
    id: 6007,
    name: "踏云靴",
    icon: "cloud_blue",
    desc: "冲刺之后脚下生风，2秒内移动速度提升25%。",
    skill: atOnce,
    effects: [putBuff(1060007, CASTER)],
  },
  { id: 6008, name: "脚下生风", icon: "cloud_blue", skill: atOnce, effects: [putBuff(1060008, CASTER)] },
  {
    id: 6009,
    name: "旧蓑衣",
    icon: "drop_blue",
    desc: "披上它就成了钓云客的模样，10秒内贴着地面滑行，移动速度提升30%。",
    skill: atOnce,
    effects: [{ type: SkillEffectType.TRANSFORM, target: CASTER, param1: 2, base: 10000 }, putBuff(1060009, CASTER)],
  },
  {
    id: 6010,
    name: "一口热汤",
    icon: "drop_red",
    skill: { isPositive: true, targetRangeMax: [] },
    effects: [{ type: SkillEffectType.HEAL_ATTACK_PCT, target: CASTER, base: 30000 }],
  },
  ...gearGifts.map(
    ({ id, name, word, icon }): Move => ({
      id,
      name,
      icon,
      desc: `${word}提升{${boonOf(id)}0000,buffEffect,basePoint}点。`,
      skill: atOnce,
      effects: [putBuff(boonOf(id), CASTER)],
    }),
  ),
  // Of pets: a blow and a gift for each
  {
    id: 6101,
    name: "灯火相伴",
    icon: "lantern_red",
    desc: "灯灵绕着主人飞舞，灼烧靠近的敌人。",
    action: ["attack_1"],
    skill: { cd: 6000, targetRangeMax: [0, 50, -60, 0] },
    effects: [{ ...strike(8000), targetNumLimit: 3 }],
  },
  {
    id: 6102,
    name: "灯花",
    icon: "flame_gold",
    desc: "灯芯爆出一朵火花，烫到身边所有的敌人。",
    action: ["attack_1"],
    skill: { cd: 12000, targetRangeMax: [0, 50, -60, 0] },
    effects: [strike(15000)],
  },
  {
    id: 6103,
    name: "软绵绵",
    icon: "cloud_blue",
    desc: "一头撞过去，疼的是自尊心。",
    action: ["attack_1"],
    skill: { cd: 5000, targetRangeMax: [0, 50, -60, 0] },
    effects: [{ ...strike(6000), targetNumLimit: 2 }],
  },
  {
    id: 6104,
    name: "小阵雨",
    icon: "drop_blue",
    desc: "对着敌人下一场只有它们会淋湿的雨。",
    action: ["attack_1"],
    skill: { cd: 10000, targetRangeMax: [0, 50, -60, 0] },
    effects: [strike(12000)],
  },
  {
    id: 6105,
    name: "喷云",
    icon: "wind_blue",
    desc: "鼻孔里喷出一团云，把敌人推得东倒西歪。",
    action: ["attack_1"],
    skill: { cd: 7000, targetRangeMax: [0, 50, -60, 0] },
    effects: [{ ...strike(11000), targetNumLimit: 4 }],
  },
  {
    id: 6106,
    name: "打哈欠",
    icon: "whirl_wind",
    desc: "它只是困了，可是周围的敌人全都被卷了进去。",
    action: ["attack_1"],
    skill: { cd: 14000, targetRangeMax: [0, 50, -60, 0] },
    effects: [strike(24000)],
  },
];

/**
 * The first two differ in what their numbers mean. STAT_MOD_BASE_PCT takes a share of the stat, so
 * 1000 on ATK is 10%. STAT_MOD_BASE_VALUE adds to the stat as it is: 300 on HEALTH_MAX is 300
 * points, but 2000 on DAMAGE_RESIST_PCT is 20%, as that stat is itself a share. Two passives are
 * called 轻羽, and their 300 means a share in 1060001 and points in 1060011.
 */
const {
  STAT_MOD_BASE_VALUE,
  STAT_MOD_BASE_PCT,
  PERIODIC_DAMAGE_ATK_PCT,
  PERIODIC_HEAL_ATK_PCT,
  STUNNED,
  TRIGGER_SKILL_CONTROL,
  SLOW_DOWN,
} = BuffEffectType;

/** The burning that "萤火" brings, for other skills to borrow. */
const BURNING = 10200001;

/**
 * A hero's buff is numbered 1000000 + skill * 10 + 1, so 8050 brings 1080501. Rows without
 * buffTime belong to passives and last for good. Three passives work through a second row: 1060005
 * sets off skill 6006, which puts on 1060006; 1060007 ties 6008 to the dash, which puts on
 * 1060008; and 1060009 names row 1 of MotionComposite for running. The 6 seconds of triggerCD in
 * 1060005 outlast the 4 seconds of its shield, so it can't be kept up without a break. 1060003
 * reaches only skills tagged wind, and takes 8030 from 8000 to 6800.
 */
export const heroBoons: Boon[] = [
  {
    id: 1080501,
    isPositive: true,
    buffTime: 8000,
    buffIcon: "attack_up",
    buffVFX: "buff/might.sk",
    effects: [{ buffType: STAT_MOD_BASE_PCT, param1: StatType.ATK, basePoint: [0, 1000] }],
  },
  {
    id: 1090201,
    tags: ["control"],
    buffTime: 1500,
    buffIcon: "stun",
    buffVFX: "buff/stun.sk",
    buffVFXYRatio: 0.5,
    // Companions join in on a foe who can't defend himself.
    effects: [{ buffType: STUNNED }, { buffType: TRIGGER_SKILL_CONTROL }],
  },
  {
    id: 1090501,
    isPositive: true,
    buffTime: 6000,
    buffIcon: "heal",
    buffVFX: "buff/mend.sk",
    effects: [{ buffType: PERIODIC_HEAL_ATK_PCT, basePoint: [0, 4000], period: 1000 }],
  },
  {
    id: 1010201,
    tags: ["fire"],
    buffTime: 4000,
    stackMax: 3,
    buffIcon: "burn",
    buffVFX: "buff/burn.sk",
    effects: [{ buffType: PERIODIC_DAMAGE_ATK_PCT, basePoint: [0, 1500], period: 1000 }],
  },
  {
    id: 1010501,
    isPositive: true,
    buffTime: 8000,
    buffIcon: "defence_up",
    buffVFX: "buff/ward.sk",
    effects: [{ buffType: STAT_MOD_BASE_VALUE, param1: StatType.DAMAGE_RESIST_PCT, basePoint: [0, 2000] }],
  },
  {
    id: 1020301,
    tags: ["control"],
    buffTime: 3000,
    buffIcon: "slow",
    buffVFX: "buff/slow.sk",
    effects: [
      { buffType: SLOW_DOWN },
      { buffType: STAT_MOD_BASE_PCT, param1: StatType.MOVE_SPEED, basePoint: [0, -4000] },
    ],
  },
  {
    id: 1020501,
    isPositive: true,
    buffTime: 10000,
    buffIcon: "speed_up",
    buffVFX: "buff/gust.sk",
    effects: [{ buffType: STAT_MOD_BASE_PCT, param1: StatType.MOVE_SPEED, basePoint: [0, 3000] }],
  },
  {
    id: 1030501,
    isPositive: true,
    buffTime: 8000,
    buffIcon: "attack_up",
    buffVFX: "buff/might.sk",
    effects: [{ buffType: STAT_MOD_BASE_VALUE, param1: StatType.CRIT_CHANCE_PCT, basePoint: [0, 1500] }],
  },
  {
    // What developers try with the B key.
    id: 9000005,
    isPositive: true,
    buffTime: 10000,
    buffIcon: "attack_up",
    buffVFX: "buff/might.sk",
    effects: [{ buffType: STAT_MOD_BASE_PCT, param1: StatType.ATK, basePoint: [10000, 0] }],
  },
  {
    id: 1060001,
    isPositive: true,
    effects: [{ buffType: STAT_MOD_BASE_PCT, param1: StatType.HEALTH_MAX, basePoint: [300, 300] }],
  },
  {
    id: 1060002,
    isPositive: true,
    effects: [{ buffType: STAT_MOD_BASE_PCT, param1: StatType.ATK, basePoint: [300, 300] }],
  },
  ...gearGifts.map(
    ({ id, stat, points }): Boon => ({
      id: boonOf(id),
      isPositive: true,
      effects: [{ buffType: STAT_MOD_BASE_VALUE, param1: stat, basePoint: [points] }],
    }),
  ),
  {
    id: 1060003,
    isPositive: true,
    effects: [
      { buffType: BuffEffectType.SKILL_TAG_MOD_PCT, param2: SkillModOp.CD, param4: ["wind"], basePoint: [-1500] },
    ],
  },
  {
    id: 1060004,
    isPositive: true,
    effects: [{ buffType: BuffEffectType.ADD_SKILL_TAG_EFFECT, param2: BURNING, param4: ["NormalAttack"] }],
  },
  {
    id: 1060005,
    isPositive: true,
    triggerFlag: TriggerEventFlag.BE_HIT,
    triggerFlagEx: TriggerEventFlagEx.DAMAGE,
    triggerChance: [2500],
    triggerCD: 6000,
    effects: [{ buffType: BuffEffectType.TRIGGER_SKILL, param1: 6006 }],
  },
  {
    id: 1060006,
    isPositive: true,
    buffTime: 4000,
    buffIcon: "defence_up",
    buffVFX: "buff/ward.sk",
    effects: [{ buffType: STAT_MOD_BASE_VALUE, param1: StatType.DAMAGE_RESIST_PCT, basePoint: [3000] }],
  },
  {
    id: 1060007,
    isPositive: true,
    effects: [{ buffType: BuffEffectType.SET_MOTION_SKILL, param1: MotionType.Dash, param2: 6008 }],
  },
  {
    id: 1060008,
    isPositive: true,
    buffTime: 2000,
    buffIcon: "speed_up",
    buffVFX: "buff/gust.sk",
    effects: [{ buffType: STAT_MOD_BASE_PCT, param1: StatType.MOVE_SPEED, basePoint: [2500] }],
  },
  {
    id: 1060009,
    isPositive: true,
    buffTime: 10000,
    buffIcon: "speed_up",
    effects: [
      { buffType: STAT_MOD_BASE_PCT, param1: StatType.MOVE_SPEED, basePoint: [3000] },
      { buffType: BuffEffectType.MOTION_MOD, param1: MotionType.Run, param2: 1 },
    ],
  },
];

/** How those move who have another shape, by what their buffs change. */
export const MotionComposite: SourceRow<"MotionComposite">[] = [
  { id: 1, type: MotionType.Run, subType1: true, animation: "slide", animLoop: true },
];
