/** Events of the whole game. Those of single features stand in names/. Queries are raised with `get` and answer something. */
export enum Evt {
  // Start-up and view ids
  /** The settings are there. */
  DATA_SETTING_LOADED = "DATA_SETTING_LOADED",
  /** Every table can be read. */
  DATA_JSON_READY = "DATA_JSON_READY",
  /** Query: the next id for something shown on the map. */
  GET_VIEW_UID = "GET_VIEW_UID",
  /** The files that most screens share are loaded. */
  DATA_PRELOAD_LOADED = "DATA_PRELOAD_LOADED",

  // Screens and popups
  /** Loading flag, view class of the screen. */
  UI_LOADING = "UI_LOADING",
  /** Fighting power before and now. */
  UI_FIGHT_TIP = "UI_FIGHT_TIP",
  /** Tip kind, list of parameters. */
  UI_SMALL_TIP_SHOW = "UI_SMALL_TIP_SHOW",
  /** Id of a row of the description table. */
  UI_DESCRIPTION = "UI_DESCRIPTION",
  /** Message, confirm callback, title, label of the confirm button, cancel callback, items, whether to show owned counts. */
  UI_CONFIRM = "UI_CONFIRM",
  /** Whether to show the spinner, true if left out. */
  UI_LOADWAITTING = "UI_LOADWAITTING",
  /** Whether a change of worlds begins. */
  UI_CUTSCENES = "UI_CUTSCENES",
  /** Type of the world that has been built. */
  UI_WORLD_LOADED = "UI_WORLD_LOADED",
  UI_SKILL_TIP_SHOW = "UI_SKILL_TIP_SHOW",
  /** Costs, each with `cid` and `count`. */
  UI_ACQUIRE_ITEM_TIP_SHOW = "UI_ACQUIRE_ITEM_TIP_SHOW",
  UI_UPDATA_BTDATAS = "UI_UPDATA_BTDATAS",
  UI_GET_NEW_TIP_TIP0_VISIBLE = "UI_GET_NEW_TIP_TIP0_VISIBLE",
  UI_SHOW_ARTIFACTS_INSTEADBAG = "UI_SHOW_ARTIFACTS_INSTEADBAG",
  UI_HIDE_ARTIFACTS_INSTEADBAG = "UI_HIDE_ARTIFACTS_INSTEADBAG",
  /** Query: the flag of the latest `UI_LOADING`. */
  UI_IS_LOADING = "UI_IS_LOADING",
  /** Node to open at, default number, callback with the number, x and y offset. */
  UI_NUMBERINPUT = "UI_NUMBERINPUT",

  // Red dots
  /** Red-dot id, whether it shows. */
  UI_RED_SET_STATE = "UI_RED_SET_STATE",
  /** Query with a red-dot id: whether it shows. */
  UI_RED_GET_STATE = "UI_RED_GET_STATE",
  /** Red-dot id, its widget or nothing. */
  UI_RED_SET_VIEW = "UI_RED_SET_VIEW",

  // Information panels
  /** Tip kind, parameters, direction, parent. Anything else, such as a button, closes the open panel. */
  UI_TIP_SHOW = "UI_TIP_SHOW",
  /** Like `UI_TIP_SHOW`, for the second panel. */
  UI_TIP_SHOW2 = "UI_TIP_SHOW2",
  UI_TIP_BTNS_REFRESH = "UI_TIP_BTNS_REFRESH",
  UI_TIP_SHOW_MASK = "UI_TIP_SHOW_MASK",
  UI_TIP_ClOSE = "UI_TIP_ClOSE",
  /** Like `UI_TIP_SHOW`. */
  UI_NEW_TIP_SHOW = "UI_NEW_TIP_SHOW",
  /** Like `UI_TIP_SHOW`, for the second panel. */
  UI_NEW_TIP_SHOW2 = "UI_NEW_TIP_SHOW2",
  UI_NEW_TIP_COMPARE_CLICK = "UI_NEW_TIP_COMPARE_CLICK",
  UI_NEW_TIP0_CLOSE = "UI_NEW_TIP0_CLOSE",
  UI_NEW_TIP_CLOSE = "UI_NEW_TIP_CLOSE",
  UI_TIP_BTNS_ClOSE = "UI_TIP_BTNS_ClOSE",

  // Hero choice
  /** Index of the chosen hero, -1 after a cancel. */
  UI_HEROSELECT_INDEX = "UI_HEROSELECT_INDEX",
  /** Query: index of the chosen hero. */
  UI_GET_HEROSELECT_INDEX = "UI_GET_HEROSELECT_INDEX",
  UI_HEROSELECT_CANCEL = "UI_HEROSELECT_CANCEL",

  // List widget
  /** Raised by a sortable list on itself: index of the entry put down. */
  UI_LIST_PUTDOWN = "UI_LIST_PUTDOWN",
  /** Raised by a sortable list on itself: the two indexes. */
  UI_LIST_SWAP = "UI_LIST_SWAP",
  /** Raised by a sortable list on itself: the two indexes. */
  UI_LIST_SWAP_LINK = "UI_LIST_SWAP_LINK",

  // Map and main screen
  /** Display id of the view, container, effect or list of them, x, y, whether it loops. */
  MAIN_ADD_POPUI_EFFECT = "MAIN_ADD_POPUI_EFFECT",
  /** Screen controller, effect id or nothing for all. */
  MAIN_REMOVE_POPUI_EFFECT = "MAIN_REMOVE_POPUI_EFFECT",
  MAP_GET_MAPDATA = "MAP_GET_MAPDATA",
  MAP_GET_VIEWPORT_POSITION = "MAP_GET_VIEWPORT_POSITION",
  MAP_GET_AREA_INFO = "MAP_GET_AREA_INFO",
  MAP_GET_UNIT = "MAP_GET_UNIT",
  MAP_REMOVE_UNIT = "MAP_REMOVE_UNIT",
  MAP_SET_SCALE = "MAP_SET_SCALE",
  MAP_GET_SCALE = "MAP_GET_SCALE",
  MAIN_MOUSE_MOVE = "MAIN_MOUSE_MOVE",
  MAP_EXIT = "MAP_EXIT",
  MAP_SHOW_UNITLAYER_MASK = "MAP_SHOW_UNITLAYER_MASK",
  MAP_HIDE_UNITLAYER_MASK = "MAP_HIDE_UNITLAYER_MASK",
  MAP_PATH_SET_DATA = "MAP_PATH_SET_DATA",
  MAP_PATH_INSERT_DATA = "MAP_PATH_INSERT_DATA",
  MAP_PATH_GET_PATH = "MAP_PATH_GET_PATH",
  MAP_PATH_COMPILE_PATH = "MAP_PATH_COMPILE_PATH",
  MAIN_ADD_UNIT = "MAIN_ADD_UNIT",
  MAIN_REMOVE_UNIT = "MAIN_REMOVE_UNIT",
  /** Query with a layer: its container in the root screen. */
  MAIN_GET_LAYER = "MAIN_GET_LAYER",
  MAIN_REMOVE_ALLUNIT = "MAIN_REMOVE_ALLUNIT",

  // Camera
  CAMERA_SET_FOCUS = "CAMERA_SET_FOCUS",
  CAMERA_CHANGE_POSITION = "CAMERA_CHANGE_POSITION",
  CAMERA_MOVEEND = "CAMERA_MOVEEND",
  CAMERA_ZOOMEND = "CAMERA_ZOOMEND",
  CAMERA_UPDATE = "CAMERA_UPDATE",
  CAMERA_SYNC_MAP_DATA = "CAMERA_SYNC_MAP_DATA",
  CAMERA_GET_FOCUS = "CAMERA_GET_FOCUS",
  CAMERA_MOVE = "CAMERA_MOVE",
  CAMERA_STOP = "CAMERA_STOP",
  CAMERA_SET_LOCK = "CAMERA_SET_LOCK",
  CAMERA_GET_LOCK = "CAMERA_GET_LOCK",
  CAMERA_GET_ANCHOR = "CAMERA_GET_ANCHOR",
  CAMERA_SET_ANCHOR = "CAMERA_SET_ANCHOR",
  CAMERA_SHOCK_SCREEN = "CAMERA_SHOCK_SCREEN",
  CAMERA_EXIT = "CAMERA_EXIT",
  CAMERA_ZOOM = "CAMERA_ZOOM",

  // Play and developer panel
  GM_CHANGE_STATE = "GM_CHANGE_STATE",
  HIDE_SOME_COMBAT_UI = "HIDE_SOME_COMBAT_UI",
  PLAY_ENTER = "PLAY_ENTER",
  PLAY_STATE = "PLAY_STATE",
  PLAY_GET_SEED = "PLAY_GET_SEED",
  PLAY_SEED_GET_ALL_SEED = "PLAY_SEED_GET_ALL_SEED",
  GM_SEND_GM_CMD = "GM_SEND_GM_CMD",
  PLAY_LOGIN = "PLAY_LOGIN",
  PLAY_START = "PLAY_START",
  PLAY_END = "PLAY_END",
  PLAY_ADD_SEED = "PLAY_ADD_SEED",
  PLAY_REMOVE_SEED = "PLAY_REMOVE_SEED",

  // Skill cool-downs and battle presentation
  SKILLCD_UPDATE = "SKILLCD_UPDATE",
  SEED_RAGE_INIT = "SEED_RAGE_INIT",
  AREA_FIGHT_PAUSE_FIGHTEFFECT = "AREA_FIGHT_PAUSE_FIGHTEFFECT",
  AREA_FIGHT_RESUME_FIGHTEFFECT = "AREA_FIGHT_RESUME_FIGHTEFFECT",
  SKILLCD_REGISTER = "SKILLCD_REGISTER",
  /** Query with unit uid and skill id: whether the skill is not ready. */
  SKILLCD_CHECK_STATE = "SKILLCD_CHECK_STATE",
  SKILLCD_CLEAR_ALL = "SKILLCD_CLEAR_ALL",

  // Tips
  TIP_SHOW_UNIT_ATTR_CHNG = "TIP_SHOW_UNIT_ATTR_CHNG",
  TIP_SHOW_HERO_BASE_ATTR = "TIP_SHOW_HERO_BASE_ATTR",
  TIP_SHOW_EQUIP_DROP_INFO = "TIP_SHOW_EQUIP_DROP_INFO",
  TIP_SHOW_NEXT = "TIP_SHOW_NEXT",
  TIP_CLEAR_ALL = "TIP_CLEAR_ALL",
  TIP_REMOVE_ONE = "TIP_REMOVE_ONE",
  /** Text that floats up in the middle of the screen. */
  TIP_NOTICE = "TIP_NOTICE",
  TIP_SHOW_NORMAL = "TIP_SHOW_NORMAL",
  TIP_CLEAR_BYTYPE = "TIP_CLEAR_BYTYPE",

  // Equipment
  Equip_UPDATE_HEROEQUIP = "Equip_UPDATE_HEROEQUIP",
  Equip_PUTON = "Equip_PUTON",
  /** Query with an item uid: [true, hero, slot] if a hero wears it, else [false]. */
  EQUIP_GET_HERO_IS_HAVE_EQUIPCID = "EQUIP_GET_HERO_IS_HAVE_EQUIPCID",
  /** Query: view of the equipment bag while it is open. */
  GET_EQUIP_BAG_VIEW = "GET_EQUIP_BAG_VIEW",
  Equip_TAKEOFF = "Equip_TAKEOFF",
  /** Query: equipment slot selected in the bag. */
  EQUIP_GET_SELECT_EQUIPPOS = "EQUIP_GET_SELECT_EQUIPPOS",
  /** Query with a hero uid: ids of what the hero wears, slot by slot. */
  EQUIP_GET_HEROEQUIP_CIDLIST = "EQUIP_GET_HEROEQUIP_CIDLIST",
  /** Query: view of the bag while it is open. */
  GET_EQUIP_MAIN_VIEW = "GET_EQUIP_MAIN_VIEW",

  // Sound
  /** Query with any number of sound ids: the channels to stop them by. */
  SOUND_PLAY = "SOUND_PLAY",
  /** Sound id, channel. */
  SOUND_STOP = "SOUND_STOP",
  /** File name with its ending, volume factor. */
  SOUND_PLAY_BY_FILENAME = "SOUND_PLAY_BY_FILENAME",

  // Drops
  /** Query: gold picked up in this fight. */
  DROP_GET_GOLDNUM = "DROP_GET_GOLDNUM",

  // Artifacts
  /** Query with a hero uid: ids of the artifacts he wears, or of his plain weapon. */
  ARTIFACTS_GET_EQUIPED_CIDLIST = "ARTIFACTS_GET_EQUIPED_CIDLIST",
  /** Query with a hero uid: the artifacts he wears, with their slots. */
  ARTIFACTS_GET_EQUIPED_ARTIFACTSDATA = "ARTIFACTS_GET_EQUIPED_ARTIFACTSDATA",
  ARTIFACTS_GET_MAINVIEWCONTAINER = "ARTIFACTS_GET_MAINVIEWCONTAINER",
  ARTIFACTS_UPDATEBAG = "ARTIFACTS_UPDATEBAG",
  ARTIFACTS_UPDATE_EQUIPED_CIDLIST = "ARTIFACTS_UPDATE_EQUIPED_CIDLIST",
  ARTIFACTS_GET_SELECT_SLOT_INDEX = "ARTIFACTS_GET_SELECT_SLOT_INDEX",
  ARTIFACTS_SET_SELECT_SLOT_INDEX = "ARTIFACTS_SET_SELECT_SLOT_INDEX",

  // Server pushes and mail
  /** Data of the push, as with all pushes below. */
  WORLD_BOSS_PLAYER = "WORLD_BOSS_PLAYER",
  WORLD_BOSS_PLAYER_RANK = "WORLD_BOSS_PLAYER_RANK",
  WORLD_BOSS_BORN = "WORLD_BOSS_BORN",
  WORLD_BOSS_DEAD = "WORLD_BOSS_DEAD",
  WORLD_BOSS_UI_TIP = "WORLD_BOSS_UI_TIP",
  SECRET_WORLD_PLAYER_PK = "SECRET_WORLD_PLAYER_PK",
  MAIL_UPDATE_LIST = "MAIL_UPDATE_LIST",
  WORLD_BOSS_PLAYER_PK = "WORLD_BOSS_PLAYER_PK",
  OTHER_PLAYER = "OTHER_PLAYER",

  // Items and triggers
  /** Items or currencies of the player have changed. */
  REFRESH_ITEM = "REFRESH_ITEM",
  /** Value of the map trigger. */
  SET_CHANGE_PHYSICAL_TIME = "SET_CHANGE_PHYSICAL_TIME",
}
