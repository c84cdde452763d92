export enum Evt {
  /** Query: heroes of the team that is being set up. */
  GET_SET_TEAM_HERO_UIDS = "ARENA_GET_SET_TEAM_HERO_UIDS",
  /** List of hero uids. */
  SET_TEAM_CHOOSE_HERO = "ARENA_SET_TEAM_CHOOSE_HERO",
  /** Query: the player's own standing. */
  GET_SELF_ARENA_INFO = "ARENA_GET_SELF_ARENA_INFO",
}

export * as Arena from "./Arena.ts";
