export enum Evt {
  /** Data of the push. */
  UPDATE_WORLD_CHAT = "CHAT_UPDATE_WORLD_CHAT",
  /** Data of the push. */
  UPDATE_GUILD_CHAT = "CHAT_UPDATE_GUILD_CHAT",
  /** Data of the push. */
  REVISE_CHAT_RECORD = "CHAT_REVISE_CHAT_RECORD",
  /** The message. */
  UPDATE_PRIVATE_CHAT = "CHAT_UPDATE_PRIVATE_CHAT",
  /** The message. */
  UPDATE_OWNER_PRIVATE_CHAT = "CHAT_UPDATE_OWNER_PRIVATE_CHAT",
  /** The message data. */
  REFRESH_CHAT_VIEW_SHOW = "CHAT_REFRESH_CHAT_VIEW_SHOW",
  /** The player, the point. */
  SHOW_CHAT_HEAD_BTNS = "CHAT_SHOW_CHAT_HEAD_BTNS",
}

/** Channels, in the order of their tabs. */
export enum FrequencyType {
  World = 0,
  System = 1,
  Guild = 2,
  Team = 3,
  Private = 4,
}

/** Whom a private message can go to. */
export enum PrivateType {
  Friend = 1,
  Guild = 2,
}

export * as Chat from "./Chat.ts";
