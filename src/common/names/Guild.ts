export enum Evt {
  REFRESH_GUILD_INFO = "GUILD_REFRESH_GUILD_INFO",
  REFRESH_APPLY_LIST = "GUILD_REFRESH_APPLY_LIST",
  /** Query with a `GuildTitle`: its text. */
  GET_TITLE_TEXT = "GUILD_GET_TITLE_TEXT",
}

export * as Guild from "./Guild.ts";
