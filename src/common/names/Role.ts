export enum Evt {
  /** LevelUpType, hero uid. */
  HERO_LEVEL_UP_UPDATE = "ROLE_HERO_LEVEL_UP_UPDATE",
  HERO_ADD_UPDATE = "ROLE_HERO_ADD_UPDATE",
  /** Data of the push. */
  HERO_CREATE_UPDATE = "HERO_CREATE_UPDATE",
  /** Query: where the role screen puts panels. */
  GET_MAINVIEW_INFOS_CONTAINER = "ROLE_GET_MAINVIEW_INFOS_CONTAINER",
  CLOSE_ROLE_MAIN = "ROLE_CLOSE_ROLE_MAIN",
  /** Query: ids of the artifacts that all heroes wear. */
  GET_ALLHERO_EQUIP_ARTIFACTSID = "ROLE_GET_ALLHERO_EQUIP_ARTIFACTSID",
  /** Query: the given ids without plain weapons. */
  SCREEN_OUT_DEFAULT_ARTIFACTSID = "ROLE_SCREEN_OUT_DEFAULT_ARTIFACTSID",
  /** Query: fighting power of all heroes together. */
  GET_ALL_HERO_FIGHTSCORE = "ROLE_GET_ALL_HERO_FIGHTSCORE",
  /** Query with a hero uid: his fighting power. */
  GET_ONE_HERO_FIGHTSCORE_BY_UID = "ROLE_GET_ONE_HERO_FIGHTSCORE_BY_UID",
}

export enum LevelUpType {
  LevelUp = 1,
  RankUp = 2,
}

/** Picture of the success effect. */
export enum SuccessCommonEffType {
  Strength = 1,
  Compose = 2,
  StarUp = 3,
}

/** Vocations that the game treats by name. */
export enum RoleVocation {
  SwordBoy = 8,
  SwordGirl = 9,
}

export * as Role from "./Role.ts";
