export enum Evt {
  /** The artifact. */
  INSTEAD = "ARTIFACT_INSTEAD",
  /** The artifact. */
  PUT_IN_WAREHOST = "ARTIFACT_PUT_IN_WAREHOST",
  /** The artifact. */
  PUT_OUT_WAREHOST = "ARTIFACT_PUT_OUT_WAREHOST",
  /** The artifact. */
  OPEN_ABSORB_VIEW = "OPEN_ABSORB_VIEW",
  /** The artifact. */
  OPEN_STARUP_VIEW = "OPEN_STARUP_VIEW",
  /** The artifact. */
  OPEN_LEVELUP_VIEW = "OPEN_LEVELUP_VIEW",
  /** The artifact. */
  PUTOFF = "ARTIFACT_PUTOFF",
  PUTON = "ARTIFACT_PUTON",
  SELECT_HERO_UID = "ARTIFACT_SELECT_HERO_UID",
  /** Hero uid, artifact uid. */
  OPEN_REPLACE_BAG = "ARTIFACT_OPEN_REPLACE_BAG",
  CLOSE_INFOS_VIEW = "ARTIFACTS_CLOSE_INFOS_VIEW",
  ARTIFACTS_PART_RANK_UP = "ARTIFACTS_PART_RANK_UP",
  /** The artifact. */
  SELECT_ADD_STAR_ARTIFACTS = "ARTIFACTS_SELECT_ADD_STAR_ARTIFACTS",
  /** Chosen artifacts, MaterialType. */
  SELECT_ADD_STAR_MATERIAL = "ARTIFACTS_SELECT_ADD_STAR_MATERIAL",
  /** Query: artifacts to choose from. */
  GET_ADD_STAR_ARTIFACTS = "ARTIFACTS_GET_ADD_STAR_ARTIFACTS",
  /** Query: view of the level-up screen while it is open. */
  GET_LEVEL_UP_VIEW = "ARTIFACTS_GET_LEVEL_UP_VIEW",
  /** Query: view of the star-up screen while it is open. */
  GET_STAR_UP_VIEW = "ARTIFACTS_GET_STAR_UP_VIEW",
  /** Query: view of the replacement bag while it is open. */
  GET_INSTEAD_BAG_VIEW = "ARTIFACTS_GET_INSTEAD_BAG_VIEW",
  SHOW_STAR_SKILL_BOX = "ARTIFACTS_SHOW_STAR_SKILL_BOX",
  /** Flag. */
  SHOW_RING_BTNS = "ARTIFACTS_SHOW_RING_BTNS",
  REFRESH_MAIN_INFOS = "ARTIFACTS_REFRESH_MAIN_INFOS",
}

/** What an information panel is about. */
export enum TipTitleDataType {
  none = 0,
  artifact = 1,
  equip = 2,
}

/** Arrow at a stat that is compared. */
export enum TipCompare {
  NONE = 0,
  UP = 1,
  DOWN = 2,
}

/** What the star popup lets choose. */
export enum ArtifactAddStarType {
  addStarArtifact = 1,
  Material = 2,
}

/** Slots for what an artifact needs to gain a star. */
export enum MaterialType {
  SameCidArtifacts = 1,
  SameVocationArtifacts1 = 2,
  SameVocationArtifacts2 = 3,
  AnyVocationArtifacts = 4,
}

export * as Artifact from "./Artifact.ts";
