export enum Evt {
  FUNOPEN_UPDATE_MAIN_SHOW = "FUNOPEN_UPDATE_MAIN_SHOW",
  /** Query: id of the next function to announce, 0 for none. */
  FUNOPEN_GET_NEXT_OPEN_ID = "FUNOPEN_GET_NEXT_OPEN_ID",
  /** Query with a function id: what it takes to open it. */
  FUNOPEN_GET_OPEN_CONDITION_LABEL = "FUNOPEN_GET_OPEN_CONDITION_LABEL",
  FUNOPEN_SORT_LIST = "FUNOPEN_SORT_LIST",
  /** Query with a function id: whether it is open. */
  FUNOPEN_CHECK_FUNC_IS_OPEN = "FUNOPEN_CHECK_FUNC_IS_OPEN",
  /** The popup of a new function has closed, or a peaceful world has been entered. */
  FUNOPEN_CLOSE_VIEW = "FUNOPEN_CLOSE_VIEW",
}

export * as FunOpen from "./FunOpen.ts";
