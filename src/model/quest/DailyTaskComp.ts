export enum DailyTaskType {
  None = 0,
  ForestBoss = 1,
  Arena = 2,
  SpecTrain = 3,
  JiuKao = 4,
  ArtifactsLevelup = 5,
  Tower = 6,
  SotryInstance = 7,
  ConsumeDiamond = 8,
  SchoolTrain = 9,
  SlaughterCity = 10,
  Login = 11,
  BuyDailyGift = 12,
  EquipLevelup = 13,
  ArtifactsDecompose = 14,
  WorldBoss = 15,
  GuildBoss = 16,
  GuildParty = 17,
  GuildGuard = 18,
  ChuanGong = 19,
  HaiShenDao = 20,
  JingYingSai = 21,
}

/** Daily tasks are kept with the quests; this place of the state is empty. */
export class DailyTaskComp {}
