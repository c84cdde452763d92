/*
 * Tells for each kind of quest condition how its progress becomes known: by a function that reads
 * the figure from the player's state, or by a Source when there is no such figure. The table is a
 * full Record, so a new kind without an entry doesn't compile. Refreshing quests calls the
 * functions and cuts the result to the condition's total. For quests that come again, the kinds in
 * lifelongCounts are counted by events instead, since a lifelong figure would include deeds from
 * before the quest began.
 */
import { DBC } from "../../src/config/DBC.ts";
import { LevelDifficulty } from "../../src/model/chapters/storyTypes.ts";
import { CabinType } from "../../src/model/home/homeTypes.ts";
import type { Player } from "../../src/model/player/Player.ts";
import { GuideFinishType } from "../../src/model/quest/questTypes.ts";
import { sumOf } from "../../src/model/util/Util.ts";

/** `target` 0 stands for any. `least` is a level that only some kinds ask for. */
export type Measure = (player: Player, target: number, least: number) => number;

const heroes = (player: Player) => Object.values(player.hero.heros);

/**
 * Gives one entry for each slot of each hero. Empty slots come out as null and are left for
 * countKind to skip.
 */
const wornEquip = (player: Player) =>
  heroes(player).flatMap((hero) => Object.values(hero.equip.slots).map(({ equip }) => equip));
const wornArtifacts = (player: Player) =>
  heroes(player).flatMap((hero) => Object.values(hero.artifacts.slots).map(({ artifacts }) => artifacts));

/**
 * Counts filled slots, not different things: the same cid worn by two heroes counts as 2. Empty
 * slots don't count even when the target is 0.
 */
const countKind = (worn: ({ cid: number } | null)[], target: number): number =>
  worn.filter((thing) => thing && (target === 0 || thing.cid === target)).length;

/**
 * With the record { 5: 2, 8: 3 }, target 0 gives 5, target 8 gives 3 and target 9 gives 0.
 */
const countOf = (record: Record<number, number>, target: number): number =>
  target === 0 ? sumOf(Object.values(record)) : (record[target] ?? 0);

/**
 * The leading 0 answers for an empty list, for which Math.max alone would give -Infinity.
 */
const maxLevel = (cabins: { level: number }[]): number => Math.max(0, ...cabins.map(({ level }) => level));

/**
 * The cabin type is fixed when the table is built, so the resulting measure ignores both target
 * and least.
 */
const cabinLevel =
  (type: CabinType): Measure =>
  ({ home }) =>
    maxLevel(home.getCabinByType(type));
const cabinNum =
  (type: CabinType): Measure =>
  ({ home }) =>
    home.getCabinNumByType(type);
const cabinLevels =
  (type: CabinType): Measure =>
  ({ home }) =>
    home.getCabinAllLevelByType(type);
/**
 * The kind is named twice, as key and as argument, and the two must agree, or a condition would
 * show another kind's count. The target is passed on as a position here, not as a cid.
 */
const equipRecord =
  (type: GuideFinishType): Measure =>
  ({ guide }, pos, least) =>
    guide.getRecordEquipsCount(type, pos, least);
/**
 * Tells what the player holds now, so progress falls again when he spends it. For CostItem nothing
 * is taken here; that happens when the quest is handed in. An id without an item row counts as 0.
 */
const held: Measure = ({ item }, cid) => (DBC.item.get(cid) ? item.getItemNum(cid) : 0);

/** How the progress of a condition is known when the player's state doesn't tell it. */
export enum Source {
  /** The server counts it when it happens. */
  Event = "event",
  /** Only the client sees it. */
  Client = "client",
  /** Nothing in this world brings it about: no quest can ask for it. */
  Nowhere = "nowhere",
}

const { Event, Client, Nowhere } = Source;

/** Where the progress of each kind of condition comes from. */
export const progressSources: Record<GuideFinishType, Measure | Source> = {
  [GuideFinishType.PutOnArtifact]: (player, cid) => countKind(wornArtifacts(player), cid),
  // The highest rank among the heroes plus one: ranks 0 and 2 give 3. Without heroes it is 0.
  [GuideFinishType.UnlockArtSlot]: (player) =>
    Math.max(0, ...heroes(player).map(({ artifacts }) => artifacts.rank + 1)),
  [GuideFinishType.PutOnEquip]: (player, cid) => countKind(wornEquip(player), cid),
  [GuideFinishType.RoleLvUpHand]: ({ guide }) => guide.recordLvUpHandCount,
  [GuideFinishType.LevelUpArtifact]: ({ guide }) => guide.getRecordMaxLevel(),
  [GuideFinishType.StarUpArtifact]: ({ guide }) => guide.getRecordMaxStar(),
  [GuideFinishType.LevelUpEquip]: equipRecord(GuideFinishType.LevelUpEquip),
  [GuideFinishType.EquipIdentify]: equipRecord(GuideFinishType.EquipIdentify),
  [GuideFinishType.EquipDecompose]: equipRecord(GuideFinishType.EquipDecompose),
  [GuideFinishType.EquipGemstone]: ({ guide }) => guide.equipGemstoneTimes,
  [GuideFinishType.CostItem]: held,
  [GuideFinishType.GetItem]: held,
  // True becomes 1 and false 0, so a total of 1 is met once the quest is completed.
  [GuideFinishType.FinishTask]: ({ guide }, cid) => Number(guide.isCompleted(cid)),
  // Stars count only on the Easy difficulty, and three of them give 1 just as one does.
  [GuideFinishType.FinishStory]: ({ storyInstance }, cid) =>
    Number(storyInstance.getStar(LevelDifficulty.Easy, cid) > 0),
  [GuideFinishType.SigninDays]: ({ signin }) => signin.signDays,
  [GuideFinishType.RoleLevelTotal]: ({ hero }) => hero.totalLv,
  [GuideFinishType.RoleNum]: ({ hero }) => hero.totalCount,
  // The target is a hero's uid here, and 0 asks for the highest level among all heroes. A hero
  // that the player doesn't have gives 0.
  [GuideFinishType.RoleLevelSingle]: ({ hero }, uid) =>
    uid === 0 ? hero.getMaxLevel : (hero.getHero(uid)?.level ?? 0),
  [GuideFinishType.RoleVipLevel]: ({ vip }) => vip.level,
  [GuideFinishType.RoleNumLevel]: ({ hero }, _, least) => hero.getHeroLevelNum(least),
  [GuideFinishType.HomeLevel]: ({ home }) => home.getHomeLevel(),
  [GuideFinishType.DormitoryMaxLevel]: cabinLevel(CabinType.Dormitory),
  [GuideFinishType.DormitoryNum]: cabinNum(CabinType.Dormitory),
  [GuideFinishType.DormitoryAllLevel]: cabinLevels(CabinType.Dormitory),
  [GuideFinishType.EnergyLevel]: cabinLevel(CabinType.Energy),
  [GuideFinishType.KitchenNum]: cabinNum(CabinType.Kitchen),
  [GuideFinishType.KitchenMaxLevel]: cabinLevel(CabinType.Kitchen),
  [GuideFinishType.KitchenAllLevel]: cabinLevels(CabinType.Kitchen),
  [GuideFinishType.CabinNum]: ({ home }) => home.getCabinNum(),
  [GuideFinishType.BOSS]: ({ guide }, monster) => countOf(guide.recordKillBoss, monster),
  [GuideFinishType.SkillLevel]: (player) =>
    maxLevel(heroes(player).flatMap(({ skill }) => Object.values(skill.skills))),
  // The result is a number of pets, not a level: levels 3, 8 and 10 with a least of 8 give 2.
  [GuideFinishType.Pet]: ({ pet }, _, least) => Object.values(pet.pets).filter(({ level }) => level >= least).length,
  [GuideFinishType.FightScore]: ({ fightScore }) => fightScore,
  [GuideFinishType.FightScoreU]: ({ hero }) => hero.getMaxFightScore,
  [GuideFinishType.LoginDay]: ({ onLine }) => onLine.loginDay,
  [GuideFinishType.Shop]: ({ shop }, type) => shop.getBuyCount(type, 0),

  // The 0 is needed when the bag has no such entry: on undefined, refreshing would keep the old
  // count instead of lowering it.
  [GuideFinishType.GetDecrate]: ({ home }, id) => home.decorateBag[id] ?? 0,

  [GuideFinishType.KillMonster]: Event,
  [GuideFinishType.Instance]: Event,
  [GuideFinishType.Chapter]: Event,
  [GuideFinishType.LevelUp]: Event,
  [GuideFinishType.RankUp]: Event,
  [GuideFinishType.UseItem]: Event,
  [GuideFinishType.BlackMarket]: Event,
  [GuideFinishType.SpecialTrain]: Event,
  [GuideFinishType.FinishEvent]: Event,
  [GuideFinishType.KillSeedGroup]: Event,
  [GuideFinishType.DestructionTrap]: Event,
  [GuideFinishType.SmeltEquip]: Event,
  [GuideFinishType.EquipSetGemstone]: Event,
  [GuideFinishType.DailyStage]: Event,
  [GuideFinishType.CookNum]: Event,

  [GuideFinishType.Chat]: Client,
  [GuideFinishType.OpenUI]: Client,
  [GuideFinishType.NpcTaskChat]: Client,

  [GuideFinishType.HeroChangeName]: Nowhere,
  [GuideFinishType.SecretWorldTimes]: Nowhere,
  [GuideFinishType.HistoricalRemains]: Nowhere,
  [GuideFinishType.JoinGuild]: Event,
  [GuideFinishType.GuildTaskNum]: Event,
  [GuideFinishType.GuildTaskStarNum]: Event,
  [GuideFinishType.AddStarEquip]: Nowhere,
  [GuideFinishType.UseCurrency]: Nowhere,
};

/** Measures of all that the player has ever done. */
export const lifelongCounts: GuideFinishType[] = [
  GuideFinishType.RoleLvUpHand,
  GuideFinishType.LevelUpEquip,
  GuideFinishType.EquipIdentify,
  GuideFinishType.EquipDecompose,
  GuideFinishType.EquipGemstone,
  GuideFinishType.BOSS,
  GuideFinishType.Shop,
];
