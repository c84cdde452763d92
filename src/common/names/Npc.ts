export enum Evt {
  /** Role type (RoleType), configuration id. */
  ROLE_APPEAR_SHOW = "NPC_ROLE_APPEAR_SHOW",
  NPC_CONTINUE_CHAT = "NPC_CONTINUE_CHAT",
  /** Event type, actor. */
  NPC_CHAT_TRIGGER_EVENT = "NPC_CHAT_TRIGGER_EVENT",
}

/** When the card of a character shows. */
export enum ShowType {
  NONE = 0,
  ChatBefore = 1,
  ChatAfter = 2,
}

/** Whose card it is. */
export enum RoleType {
  NPC = 1,
  HERO = 2,
}

export * as Npc from "./Npc.ts";
