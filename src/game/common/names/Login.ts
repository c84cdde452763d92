export enum Evt {
  /** State and name of the chosen server. */
  UPDATE_SERVER_INFO = "LOGIN_UPDATE_SERVER_INFO",
  /** Step: 1 real name, 2 age check, 3 enter the game, 4 done. */
  UPDATE_SHOW_VIEW = "LOGIN_UPDATE_SHOW_VIEW",
}

/** State of a game server. */
export enum StateEm {
  Hot = 1,
  Normal = 2,
  Repair = 3,
}

export * as Login from "./Login.ts";
