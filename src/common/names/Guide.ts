export enum Evt {
  /** Data of the push. */
  UPDATE_TASK_DATAS = "UPDATE_TASK_DATAS",
  /** Data of the push. */
  SERVER_TO_CLIENT_UPDATE = "GUIDE_SERVER_TO_CLIENT_UPDATE",
  /** Count. */
  UPDATE_TOTAL_COUNT = "GUIDE_UPDATE_TOTAL_COUNT",
  /** Index. */
  DELETE_TASK_ITEM = "GUIDE_DELETE_TASK_ITEM",
  /** Progress of quests has changed. */
  GUIDE_UPDATE_GUIDE_STATE = "GUIDE_UPDATE_GUIDE_STATE",
  /** One list: `GuideFinishType` and an id where the kind has one. */
  GUIDE_COMPLETE_CONDITION = "GUIDE_CHANGE_COMPLETE_CONDITION",
  /** Quest id. */
  GUIDE_COMPLETE_REFRESH = "GUIDE_COMPLETE_REFRESH",
  GUIDE_EXPPOINT_GET_REFRESH = "GUIDE_EXPPOINT_GET_REFRESH",
  /** Id of a step of the novice guide. */
  OPEN_NOVICE_GUIDE_VIEW = "GUIDE_OPEN_NOVICE_GUIDE_VIEW",
  CLOSE_NOVICE_GUIDE_VIEW = "GUIDE_CLOSE_NOVICE_GUIDE_VIEW",
  CLOSE_NOVICE_GUIDE_PANEL_VIEW = "GUIDE_CLOSE_NOVICE_GUIDE_PANEL_VIEW",
  /** Screen id. */
  OPEN_VIEW = "GUIDE_OPEN_VIEW",
  /** Screen id. */
  OPEN_OTHER_VIEW = "GUIDE_OPEN_OTHER_VIEW",
  /** Screen id. */
  CLOSE_OTHER_VIEW = "GUIDE_CLOSE_OTHER_VIEW",
  /** No full screen stands open any more. */
  CLOSE_OTHER_VIEW_UPDATE_NPC_GUIDE = "CLOSE_OTHER_VIEW_UPDATE_NPC_GUIDE",
  /** The hero stops walking by himself. */
  CLOSE_MAIN_HERO_NAVIGATIONCOMP_FASLE = "CLOSE_MAIN_HERO_NAVIGATIONCOMP_FASLE",
  /** The input event. */
  CLICK_GUIDE = "GUIDE_CLICK_GUIDE",
  CLICK_SKIP_GUIDE = "GUIDE_CLICK_SKIP_GUIDE",
  /** Query: whether a step of the novice guide runs. */
  GET_GUIDE_STATE = "GUIDE_GET_GUIDE_STATE",
  /** Controller of the screen that shows now. */
  VIEW_LOADED = "GUIDE_VIEW_LOADED",
  NEW_TIP_OPEN_OVER = "GUIDE_NEW_TIP_OPEN_OVER",
  /** Controller of the screen that has come to rest. */
  OPEN_VIEW_END_TWEEN = "NOVICE_GUIDE_OPEN_VIEW_END_TWEEN",
}

export enum NoviceGuideType {
  /** No step runs. */
  NONE = 1,
  /** The player must follow. */
  Force = 2,
  NoForce = 3,
}

/** What a step reacts to. */
export enum NoviceTriggerType {
  MouseDown = 1,
  Click = 2,
}

/** Where the press of a step counts. */
export enum NoviceClickAreaType {
  /** In a rectangle: x, y, width and height follow. */
  AreaClick = 1,
  FullScreenClick = 2,
  /** Anywhere; the press also closes the screen of the step. */
  ClickCloseView = 3,
}

/** Tabs of the guide screen. */
export enum selectEm {
  Task = 1,
  Reward = 2,
  FuncOpen = 3,
}

/** Tabs of the quest screen. */
export enum ExperiencedTabEm {
  DailyTask = 0,
  AchieveTask = 1,
  NoviceTask = 2,
  HeroTask = 3,
  AdventureTask = 4,
  CarrierHomeTask = 5,
}

export * as Guide from "./Guide.ts";
