export enum Evt {
  /** The actor. */
  ACTOR_CREATE = "REZIREVARO_ACTOR_CREATE",
  /** Actor whose look has been loaded. */
  ACTOR_CREATED = "REZIREVARO_ACTOR_CREATED",
  /** The actor, visible flag. */
  ACTOR_VISIBLE = "REZIREVARO_ACTOR_VISIBLE",
  /** The actor, its killer. */
  ACTOR_NO_LIVE_DEAD = "REZIREVARO_ACTOR_NO_LIVE_DEAD",
  /** The actor. */
  ACTOR_LIVES_DEAD = "REZIREVARO_ACTOR_LIVE_DEAD",
  /** Hero type id. */
  CHANGE_HERO = "REZIREVARO_CHANGE_HERO",
  /** Buff id, owner type id, duration. */
  UPDATE_BUFF_SHOW = "REZIREVARO_UPDATE_BUFF_SHOW",
  /** Hero uid, stat kind, value, unit. */
  UPDATE_ININ_ATTR_SHOW = "UPDATE_ININ_ATTR_SHOW",
  /** Actor type id, stat kind, value. */
  UPDATE_ATTR_SHOW = "REZIREVARO_UPDATE_ATTR_SHOW",
  /** The actor, stat kind, value. */
  UPDATE_TOPBAR_ATTR_SHOW = "REZIREVARO_UPDATE_TOPBAR_ATTR_SHOW",
  /** Flag. */
  UPDATE_HPBAR_UI_SHOW = "REZIREVARO_UPDATE_HPBAR_UI_SHOW",
  /** The fight can be set up. */
  SERVER_INFO_CALL_END = "REZIREVARO_SERVER_INFO_CALL_END",
  /** Query: state of the heroes in this fight. */
  GET_HERO_INFOS = "REZIREVARO_GET_HERO_INFOS",
  /** The drop list. */
  GET_DROP_REWARD = "REZIREVARO_GET_DROP_REWARD",
  /** `DropCreateTriggerType`, skill or buff id. */
  CREATE_DROP = "REZIREVARO_CREATE_DROP",
  DROP_COLLISION_ACOTR = "REZIREVARO_DROP_COLLISION_ACOTR",
  DROP_SWITCH_MAIN_WEAPON = "DROP_SWITCH_MAIN_WEAPON",
  ARTIFACTS_GET_FINISH = "REZIREVARO_ARTIFACTS_GET_FINISH",
  /** Combo count. */
  UPDATE_COMBO_COUNT = "REZIREVARO_UPDATE_COMBO_COUNT",
  /** Seconds. */
  UPDATE_INSTANCE_CD = "REZIREVARO_UPDATE_INSTANCE_CD",
  UPDATE_KEROSENE_CD = "REZIREVARO_UPDATE_KEROSENE_CD",
  /** Whether the end was triggered. */
  SETTLEMENT_WAIT_TIME = "REZIREVARO_SETTLEMENT_WAIT_TIME",
  /** Time, or nothing. */
  SHOW_COUNT_DOWN = "REZIREVARO_SHOW_COUNT_DOWN",
  TIME_COUNT_COMPLETE = "REZIREVARO_TIME_COUNT_COMPLETE",
  UPDATE_BTN_STATE = "REZIREVARO_UPDATE_BTN_STATE",
  EXIT_CHANGE_UI = "REZIREVARO_EXIT_CHANGE_UI",
  SHOW_CLEARING_TIP = "REZIREVARO_SHOW_FAIL_TIP",
  REFRESH_COMBAT_VIEW = "REZIREVARO_REFRESH_COMBAT_VIEW",
  CLOSEALL_HAND_VIEW = "REZIREVARO_CLOSEALL_HAND_VIEW",
  /** Visible flag. */
  SHOW_COMBAT_AND_SMALLMAP = "REZIREVARO_SHOW_COMBAT_AND_SMALLMAP",
  OPEN_LEGACY_CHOOSE_VIEW = "REZIREVARO_OPEN_LEGACY_CHOOSE_VIEW",
  CLOSE_LEGACY_CHOOSE_VIEW = "REZIREVARO_CLOSE_LEGACY_CHOOSE_VIEW",
  /** The legacy data. */
  UPDATE_LEGACY_USE = "REZIREVARO_UPDATE_LEGACY_USE",
  OPEN_STRENGTH_CHOOSE_VIEW = "REZIREVARO_OPEN_STRENGTH_CHOOSE_VIEW",
  CLOSE_STRENGTH_CHOOSE_VIEW = "REZIREVARO_CLOSE_STRENGTH_CHOOSE_VIEW",
  CLOSE_CHAPTER_VIEW = "REZIREVARO_CLOSE_CHAPTER_VIEW",
  CLOSE_CHARACTER_INFO = "REZIREVARO_CLOSE_CHARACTER_INFO",
  /** The boss actor. */
  OPEN_CHAPTER_BOSSHPUI = "REZIREVARO_OPEN_CHAPTER_BOSSHPUI",
  CLOSE_CHAPTER_BOSSHPUI = "REZIREVARO_CLOSE_CHAPTER_BOSSHPUI",
  LOWER_SUCCESS_ACTOR_BOSSHPUI = "REZIREVARO_LOWER_SUCCESS_ACTOR_BOSSHPUI",
  PLAY_SPECIAL_WEATHER = "REZIREVARO_PLAY_SPECIAL_WEATHER",
  STOP_SPECIAL_WEATHER = "REZIREVARO_STOP_SPECIAL_WEATHER",
  /** Flag, trap key. */
  TRIGGER_TRAP = "REZIREVARO_TRIGGER_TRAP",
  TRIGGER_USE_TRAP = "REZIREVARO_TRIGGER_USE_TRAP",
  /** Flag. */
  NO_MOVE_MENT_TRAP = "REZIREVARO_NO_MOVE_MENT_TRAP",
  /** Button name, and the object it is for. */
  SHOW_CTRL_BTN = "REZIREVARO_SHOW_CTRL_BTN",
  /** Button name. */
  CLOSE_CTRL_BTN = "REZIREVARO_CLOSE_CTRL_BTN",
  /** `HandCtrlTriggerType`, map object, cancel callback or nothing. */
  SHOW_HAND_TRIGGER_BTN = "REZIREVARO_SHOW_HAND_TRIGGER_BTN",
  CLOSE_HAND_TRIGGER_BTN = "REZIREVARO_CLOSE_HAND_TRIGGER_BTN",
  /** Flag. */
  SHIELD_HAND_CTRL = "REZIREVARO_SHIELD_HAND_CTRL",
  /** InteractiveTypeEm, playAnimType. */
  SCENE_INTERACTIVE_BTN = "REZIREVARO_SCENE_INTERACTIVE_BTN",
  /** The lantern. */
  CLICKED_LANTERN_INTERACTION = "REZIREVARO_CLICK_LANTERNI_INTERACTION",
  /** The healing altar. */
  UPDATE_ADD_HP_ALTAR_STATE = "REZIREVARO_UPDATE_ADD_HP_ALTAR_STATE",
  /** Touch layout kind. */
  CHOOSE_HAND_VIEW_CLOSE = "REZIREVARO_CHOOSE_HAND_VIEW_CLOSE",
  /** Vocation and skill id, or nothing. */
  SHOW_TRIGGER_SKILL_SPINE = "REZIREVARO_SHOW_TRIGGER_SKILL_SPINE",
  TRIGGER_SKILL_SPINE_END = "REZIREVARO_TRIGGER_SKILL_SPINE_END",
  /** Query: where the skill ball starts its flight. */
  GET_TRIGGER_SKILL_SPINE_OFF_POINT = "REZIREVARO_GET_TRIGGER_SKILL_SPINE_OFF_POINT",
  UPDATE_HANDCONTROL_SKILL_BTNS_SHOW = "REZIREVARO_UPDATE_HANDCONTROL_SKILL_BTNS_SHOW",
  /** SkillShowType, skill id or button, point. */
  SKILL_ICON_FLY_TO_TARGET_POINT = "REZIREVARO_SKILL_ICON_FLY_TO_TARGET_POINT",
  /** Whether a forced move starts, and the count of its way points. */
  UPDATE_CLICK_STATE = "REZIREVARO_UPDATE_CLICK_STATE",
  /** Flag. */
  SHOW_CLICK_SPINE = "REZIREVARO_SHOW_CLICK_SPINE",
  /** Query: taps during the forced move. */
  GET_FORCE_MOVE_CLICK_COUNT = "REZIREVARO_GET_FORCE_MOVE_CLICK_COUNT",
  UPDATE_FORCE_MOVE_CLICK_COUNT = "REZIREVARO_UPDATE_FORCE_MOVE_CLICK_COUNT",
  /** Skill id. The empty name is as good as any other. */
  CAST_SKILL_SCENE = "",
  SET_PLAYER_NAME = "REZIREVARO_SET_PLAYER_NAME",
  /** One list holding the reward. */
  UPDATE_NEWS_TASK = "REZIREVARO_UPDATE_NEWS_TASK",
  /** One list holding the reward. */
  UPDATE_NEWS_TASK_COUNT = "REZIREVARO_UPDATE_NEWS_TASK_COUNT",
  /** Story-instance id. */
  NOTICE_SHIP_MOVE_REZIREVARO = "NOTICE_SHIP_MOVE_REZIREVARO",
  /** Flag. */
  UPDATE_SHOW_DROP_INFO_PANEL = "REZIREVARO_UPDATE_SHOW_DROP_INFO_PANEL",
}

export enum ChapterType {
  MainLine = 1,
  BranchLine = 2,
  Boss = 3,
  DailyAction = 4,
}

/** Kind of a side chapter: the number before the ":" of its `subType`. */
export enum BranchLineSubType {
  /** Only heroes of one vocation may go. */
  AppointVocation = 1,
  Gold = 2,
  Exp = 3,
  Equip = 4,
  Diamond = 5,
  TimeCount = 6,
  collection = 7,
}

/** Whether a chapter can be fought, and what is missing. */
export enum ChapterState {
  LOCK = 1,
  NORMAL = 2,
  COSTNOTENOUGH = 3,
  PREVLIMIT = 4,
  FIGHTNOTENOUGH = 5,
}

export enum ChapterPlayType {
  Normal = 1,
  EatBean = 2,
  Coin = 3,
  Guard = 4,
  Escort = 5,
  Boss = 6,
  WorldBoss = 7,
  MainCity = 8,
}

export enum ChapterLose {
  /** All heroes are dead. */
  RoleGoDie = 1,
  TimeUp = 2,
  ProtectActorDie = 3,
}

/** What earns a star, each with a parameter of its own. */
export enum ChapterStar {
  Clearance = 1,
  AllAlive = 2,
  DeadNum = 3,
  CollectItems = 4,
  ClearanceTime = 5,
  CompleteGuide = 6,
  KillSeedGroup = 7,
  ComboCount = 8,
  OpenRewardBox = 9,
}

/** What opens the doors of a level. */
export enum ExitDoorOpenCondition {
  killAllMonster = 0,
  killMarkMonster = 1,
  GetMarkItem = 2,
}

/** Column `type` of the play table: what a map is for. */
export enum PlayTypeEm {
  MainCity = 1,
  Guild = 2,
  PK = 3,
  RezirevaroMainCity = 4,
  SecretWorld = 6,
}

/** Map objects with a button of their own. */
export enum HandCtrlTriggerType {
  RewardAltar = 0,
  RewardBox = 1,
  RelicAltar = 2,
  LanternStrength = 3,
  Altar = 4,
}

/** Mark above an actor. */
export enum InteractiveTypeEm {
  null = -1,
  talk = 0,
  ruin = 1,
  /** Exclamation mark. */
  sigh = 2,
  interactive = 3,
}

/** Phase of the mark above an actor. */
export enum playAnimType {
  null = -1,
  show = 0,
  sustain = 1,
  hide = 2,
}

export enum MapAltarTypeEm {
  None = 0,
  ArtifactsAltar = 1,
  RewardBoxAltar = 2,
}

/** How a drop flies and where it goes. */
export enum DropPerformanceType {
  Exp = 1,
  Gold = 2,
  RewardBoxGold = 3,
  Diamond = 4,
  Equip = 5,
  Money = 6,
  Other = 7,
}

/** Groups in which the drops of a boss fly out. */
export enum DropSortType {
  Gold = 1,
  Diamond = 2,
  Equip = 3,
  RezirevaroItem = 4,
  Other = 5,
}

export * as Rezirevaro from "./Rezirevaro.ts";
