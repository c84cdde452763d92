export enum Evt {
  /** Data of the push. */
  PUSH_APPLY_FRIEND = "FRIEND_PUSH_APPLY_FRIEND",
  /** Data of the push. */
  PUSH_ADD_FRIEND = "FRIEND_PUSH_ADD_FRIEND",
  /** Data of the push. */
  PUSH_CHLEAR_FRIEND = "FRIEND_PUSH_CHLEAR_FRIEND",
  /** Data of the push. */
  PUSH_FLOWERS = "FRIEND_PUSH_FLOWERS",
  /** Player id. */
  APPLY_FRIEND = "FRIEND_APPLY_FRIEND",
  /** The friend's data. */
  APPLY_FRIEND_AGREE = "FRIEND_APPLY_AGREE_FRIEND",
  /** The friend's data. */
  APPLY_FRIEND_DELETE = "FRIEND_APPLY_DELETE_FRIEND",
  /** The friend's data. */
  APPLY_FRIEND_CHANGE = "FRIEND_APPLY_DELETE_CHANGE",
  /** The cell's view. */
  UI_OPEN_FRIEND_TIP = "FRIEND_OPEN_FRIEND_TIP",
  UI_MAIN_UPDATE = "FRIEND_UI_MAIN_UPDATE",
}

/** Hints where there is nothing to show. */
export enum friendTipsType {
  No_ChatWith = 0,
  No_friends = 1,
}

export * as Friend from "./Friend.ts";
