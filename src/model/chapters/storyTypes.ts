/** Rules take every value but 0 as Hard. */
export enum LevelDifficulty {
  Easy = 0,
  Hard = 1,
}

export enum StageType {
  trunk = 1,
  branch = 2,
  BOSS = 3,
  /** Limited per day, and paid for every time. */
  daily = 4,
}

export enum BranchLineSubType {
  AppointVocation = 1,
  Gold = 2,
  Exp = 3,
  Boss = 4,
}

export enum ChapterWinType {
  KillAllMonster = 1,
  KillAssignMonster = 2,
  CollectAllItems = 3,
  TimerUp = 4,
  BackMainCityBtnCliecked = 5,
}

/** What a reward of a won chapter is for. */
export enum StoryInstanceResultType {
  Drop = 0,
  FirstReward = 1,
  Reward = 2,
  Star = 3,
  AllStar = 4,
  Branch = 5,
  BOSS = 6,
}

/** What a loot row drops. */
export enum SpecialGachaType {
  None = 0,
  ScoreItem = 1,
  SpecialWeapon = 2,
  RecorverItem = 3,
  Item = 4,
  SkillBall = 5,
  Equip = 6,
  Artifact = 7,
  DoubleHit = 8,
  timeCD = 9,
  Decorate = 10,
  Temp = 11,
}

export enum TeleportAltarState {
  UnActive = 1,
  Activeing = 2,
  Actived = 3,
}

export enum RelicAltarState {
  UnActive = 1,
  Active = 2,
  Triggered = 3,
}

/** Whom a legacy goes to. */
export enum LegacyType {
  Single = 1,
  All = 2,
}
