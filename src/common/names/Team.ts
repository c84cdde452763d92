/**
 * Holds the one team event, sent under a `TEAM_` name.
 */
export enum Evt {
  RELOAD_TEAM = "TEAM_RELOAD_TEAM",
}

export * as Team from "./Team.ts";
