export enum Evt {
  /** State and name of the chosen server. */
  UPDATE_SERVER_INFO = "LOGIN_UPDATE_SERVER_INFO",
  /** A `StepEm`. */
  UPDATE_SHOW_VIEW = "LOGIN_UPDATE_SHOW_VIEW",
}

/** What the title screen is to show next. */
export enum StepEm {
  RealName = 1,
  AgeCheck = 2,
  EnterGame = 3,
  Done = 4,
}

/** State of a game server. */
export enum StateEm {
  Hot = 1,
  Normal = 2,
  Repair = 3,
}

export * as Login from "./Login.ts";
