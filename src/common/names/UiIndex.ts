export enum Evt {
  /** Kind of notice, whether it shows, class of the screen it opens. */
  SHOW_QUICKLY_POP = "UIINDEX_SHOW_QUICKLY_POP",
  /** Rewards of idle time wait to be collected. */
  SHOW_HANG_UP_REWARD_BOX = "UIINDEX_SHOW_HANG_UP_REWARD_BOX",
  STOP_NAVIGATION = "UIINDEX_STOP_NAVIGATION",
}

/** Notices at the edge of the main city. */
export enum PopEm {
  NONE = 0,
  EMAIL = 1,
}

/** Banners over a result. */
export enum WinEffectEm {
  BattleWin = 1,
  SpecialSettlement = 2,
  HangUpSettlement = 3,
  BossDead = 4,
}

export * as UiIndex from "./UiIndex.ts";
