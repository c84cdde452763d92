/** What an icon stands for. */
export enum Em {
  Item = 0,
  Equip = 1,
  Hero = 2,
  Skill = 3,
  Artifact = 4,
  WingGem = 5,
  Monster = 6,
  /** Decoration of the home ship. */
  Decrate = 7,
  Gem = 8,
}

/** What sets free a drop that was held back. */
export enum DropCreateTriggerType {
  skillTrigger = 1,
  removeBuffTrigger = 2,
}

/** Folders of icons. */
export enum PathEm {
  Artifacts = "artifacts",
  Equip = "equip",
  Func = "func",
  Head = "head",
  Item = "item",
  Skill = "skill",
  Monster = "monster",
  NpcTask = "npcTaskHeadIcon",
}

export * as Icon from "./Icon.ts";
