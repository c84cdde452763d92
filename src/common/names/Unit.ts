/** Kinds of things shown on the map. */
export enum Kind {
  NONE = 0,
  AREA = 1,
  SEED = 2,
  OBJECT = 3,
  UI = 4,
}

/** Column `type` of seed groups. */
export enum Type {
  NONE = 0,
  MAPAREA = 1,
  PLAYER = 2,
  HERO = 3,
  MONSTER = 4,
  BOSS = 5,
  NPC = 6,
  RobotHero = 7,
  worldBoss = 8,
}

/** Column `type` of monsters. */
export enum MonsterType {
  Map = 1,
  Player = 2,
  Hero = 3,
  Monster = 4,
  Boss = 5,
  NPC = 6,
  Building = 7,
  Breakable = 8,
  Box = 9,
}

/** Column `subType` of monsters. */
export enum subType {
  NONE = 0,
  COLLISION_MONSTER = 1,
  SHIELD_MONSTER = 2,
  /** Runs away; the only one that looks for targets while it still appears. */
  ESCAPE_MONSTER = 3,
  BOSS_MAIN = 4,
  BOSS_LOWER = 5,
  /** Shows no bar above its head. */
  XiaoXianzhi_Monster = 6,
  NPC_NO_LOOK_AT_PLAYER = 7,
  /** Stands still and is nobody's target. */
  FIXED_MONSTER_NO_TARGET = 8,
  UNDERGROUND_MONSTER = 9,
  FREEDOM_MONSTER = 10,
}

export enum EliteType {
  None = 0,
  Elite = 1,
}

/** Eight directions, counted clockwise from up as 0. */
export enum FaceEm {
  DOWN = 4,
}

export * as Unit from "./Unit.ts";
