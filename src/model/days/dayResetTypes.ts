/** What a game day counts as one number. */
export enum DayResetType {
  None = 0,
  WorldBossFightTimes = 3,
  VIPBossFightTimes = 4,
  SpecTrainTimes = 5,
  Activeness = 6,
  MoneyTreeBuyTimes = 7,
  SigninTimes = 8,
  /** Can be exchanged for instance fights. */
  ActiveValue = 9,
  ArtifactLvUpTimes = 10,
  ArtifactStarUpTimes = 11,
  EquipLvUpTimes = 12,
  EquipAddStarTimes = 13,
}

/** What a game day counts by key. */
export enum DayResetDictType {
  None = 0,
  DailyTaskDone = 1,
  DailyTaskRecved = 2,
  ActivenessReward = 3,
  /** By donation. */
  GuildDonate = 4,
  /** By `InstanceType`. */
  InstanceFightTimes = 5,
  /** By `InstanceType`. */
  InstanceFightBuyTimes = 6,
  GachalimitUsedGroupTimes = 7,
  /** By stage from 1; above 0 once its reward was taken. */
  OnLineReward = 8,
  /** By `usageConsumption`, free and paid uses together. */
  UsageConsumption = 9,
  /** By kind of daily stage. */
  DailyStage = 10,
  DailyStageHard = 11,
}
