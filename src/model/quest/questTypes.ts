/** Kinds of quests. */
export enum GuideType {
  Main = 1,
  Rank = 2,
  Experience = 3,
  StoryTrunk = 4,
  StoryBranch = 5,
  StoryLoopFirst = 6,
  StoryLoop = 7,
  EveryDay = 8,
  homeTask = 9,
  npcTask = 10,
  noviceTask = 11,
  achievement = 12,
  /**
   * `Min` and `Max` repeat the values of the first and last kind, so they must move along when a
   * kind is added beyond them. Being declared later, they also win the reverse lookup:
   * `GuideType[1]` is "Min".
   */
  Min = Main,
  Max = achievement,
}

export enum GuideCountType {
  PlayerCreate = 1,
  GuideActive = 2,
  RelativeDay = 3,
  AbsolutelyDay = 4,
  Activity = 5,
}

/** First element of a condition that opens a quest. */
export enum GuideOpenType {
  RoleLevelTotal = 1,
  RoleNum = 2,
  RoleLevelSingle = 3,
  FinishGuide = 4,
  FinishStory = 5,
  RoleVipLevel = 6,
  RoleNumLevel = 7,
}

/** First element of a condition that finishes a quest. */
export enum GuideFinishType {
  Chat = 1,
  KillMonster = 2,
  Instance = 3,
  Chapter = 4,
  OpenUI = 5,
  PutOnArtifact = 6,
  UnlockArtSlot = 7,
  PutOnEquip = 8,
  LevelUp = 9,
  RankUp = 10,
  RoleLvUpHand = 11,
  LevelUpArtifact = 12,
  StarUpArtifact = 13,
  LevelUpEquip = 14,
  UseItem = 15,
  BlackMarket = 16,
  SpecialTrain = 17,
  CostItem = 18,
  HeroChangeName = 19,
  FinishTask = 20,
  FinishEvent = 21,
  GetItem = 22,
  KillSeedGroup = 23,
  DestructionTrap = 24,
  SmeltEquip = 25,
  SigninDays = 26,
  /**
   * The numbers have gaps (27 and 31), and kinds that share a name with a `GuideOpenType` have
   * another number here: `RoleLevelTotal` is 28, there 1. The two enums can't stand in for each
   * other.
   */
  RoleLevelTotal = 28,
  RoleNum = 29,
  RoleLevelSingle = 30,
  FinishStory = 32,
  RoleVipLevel = 33,
  RoleNumLevel = 34,
  SecretWorldTimes = 35,
  HistoricalRemains = 36,
  JoinGuild = 37,
  GuildTaskNum = 38,
  GuildTaskStarNum = 39,
  HomeLevel = 40,
  DormitoryMaxLevel = 41,
  DormitoryNum = 42,
  DormitoryAllLevel = 43,
  EnergyLevel = 44,
  KitchenNum = 45,
  KitchenMaxLevel = 46,
  KitchenAllLevel = 47,
  CabinNum = 48,
  CookNum = 49,
  BOSS = 50,
  GetDecrate = 51,
  NpcTaskChat = 52,
  AddStarEquip = 53,
  SkillLevel = 54,
  EquipIdentify = 55,
  EquipDecompose = 56,
  EquipSetGemstone = 57,
  Pet = 58,
  FightScore = 59,
  LoginDay = 60,
  DailyStage = 61,
  FightScoreU = 62,
  Shop = 63,
  UseCurrency = 64,
  EquipGemstone = 65,
  First = Chat,
  Last = EquipGemstone,
}

/** What a level of the experience track gives. */
export enum ExperienceRewardType {
  /**
   * The reward's `typeParam` is the vocation.
   */
  UnlockHero = 1,
  /** The player picks the vocation. */
  UnlockHeroByUI = 2,
  GachaReward = 3,
  GachaPet = 4,
  GachaWingGem = 5,
}

/**
 * New records start as `Unclaimed`. Only in that state does furniture that is taken down withdraw
 * its task, while a `Received` suit task outlasts even the end of the day.
 */
export enum TaskState {
  Abandon = 0,
  Unclaimed = 1,
  Received = 2,
  Complete = 3,
}

/** Which list of the home ship's tasks. */
export enum TaskType {
  /**
   * Tasks with a suit id above 0, kept in `suitTask`; the others are in `decrateTask`.
   */
  Suit = 1,
  Decorate = 2,
}

export enum DecorateTaskRefrashType {
  Diamond = 1,
  Free = 2,
}
