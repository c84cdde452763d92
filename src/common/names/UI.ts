export enum Evt {
  /** Currencies of the player have changed. */
  MAIN_PLAYER_INFO_UPDATE = "UI_MAIN_PLAYER_INFO_UPDATE",
  SHOP_PLAY_INFO_SUCC = "UI_SHOP_PLAY_INFO_SUCC",
  CHANGE_CURRENCYBAR_ITEMS = "CHANGE_CURRENCYBAR_ITEMS",
  /** Hero that gained experience, or nothing. */
  EXP_UPDATEEXP = "UI_EXP_UPDATEEXP",
  CLOSE_GUIDEMAIN_UI = "UI_CLOSE_GUIDEMAIN_UI",
  CLOSE_TRAINMAIN_UI = "UI_CLOSE_TRAINMAIN_UI",
  CLOSE_EXP_UI = "UI_CLOSE_EXP_UI",
  CLOSE_RANK_UI = "UI_CLOSE_RANK_UI",
  REFRESH_RANK_UI = "UI_REFRESH_RANK_UI",
  RANK_SUCCESS = "UI_RANK_SUCCESS",
  RANK_LAST_GUIDE_FINISH = "UI_RANK_LAST_GUIDE_FINISH",
  /** Query: an effect to play on a screen. */
  GET_UI_EFFECT_UNIT = "UI_GET_UI_EFFECT_UNIT",
  UPDATE_BLACKSHOP_GOODS_SHOW = "UI_UPDATE_BLACKSHOP_GOODS_SHOW",
  /** Query: whether a purchase has to be confirmed. */
  GET_BLACKSHOP_IS_POP_CONFIRM = "UI_GET_BLACKSHOP_IS_POP_CONFIRM",
  /** Index. */
  SET_HEROSELECT_INDEX = "UI_SET_HEROSELECT_INDEX",
  /** The icon's view. */
  ICONITEM_CLICK_EVT = "UI_ICONITEM_CLICK_EVT",
  REFRESH_BATTLEPOWER = "UI_REFRESH_BATTLEPOWER",
  /** X, y. */
  REFRESH_MAP_MASK = "UI_REFRESH_MAP_MASK",
  /** Enabled flag. */
  TRIGGER_BTN_STATE = "UI_TRIGGER_BTN_STATE",
  /** Whether the interface shows, speed of the game afterwards. */
  MAIN_UI_SET_VISIBLE = "UI_MAIN_UI_SET_VISIBLE",
  /** The new world can be shown. */
  CLOSE_CHANGECHAPTERLOADING_UI = "UI_CLOSE_CHANGECHAPTERLOADING_UI",
  /** The player has another portrait. */
  CHANGE_IMAGE = "CHANGE_IMAGE",
}

/** Layers of screens, from the bottom up. */
export enum MainEm {
  /** Wherever the screen is put, else straight on the stage. */
  NONE = "none",
  /** The world. */
  MAP = "map",
  /** Touch controls. */
  Index = "index",
  /** Screens that fill the stage: the usual layer. */
  FULL = "fullscreen",
  BATTLE = "battle",
  UI = "screenui",
  /** Drops on their way from the world to the interface. */
  DROP = "screendrop",
  /** Dialogs. */
  POP = "screenpop",
  /** On the stage itself, above all others. */
  TIP = "screentip",
  /** Coloured lens over everything. */
  FILTER = "lensFilter",
}

/** How a screen appears. */
export enum OpenAniEm {
  /** Grows from its own centre. */
  LEFT = 0,
  /** Is simply there. */
  RIGHT = 1,
  /** Grows out of what was clicked to open it. */
  SCALEBYPIVOT = 2,
}

/** Families of frames around icons. */
export enum QualityBgEm {
  Artifacts = "artifacts",
  Item = "item",
}

/** Sets of buttons on an artifact panel. */
export enum TipBtnsEm {
  Instead = 1,
  Bag = 2,
  WareHost = 3,
}

export enum MasterTipsEm {
  ArtifactsStar = 0,
  ArtifactsLevel = 1,
  Equip = 2,
}

/** Column `type` of dialogues. */
export enum ChatUIPopTypeEm {
  /** A screen of its own; the world stands still. */
  FullUI = 1,
  /** Speech bubbles; the world stands still. */
  PopBubble = 2,
  PopBubbleNoPause = 3,
}

/** What covers the way from one chapter to the next. */
export enum ChapterJumpLoadingEm {
  None = 0,
  BigHead = 1,
  FlushBlack = 2,
}

/** Steps of entering a world. They are taken in the order None, video, wait, interface, map. */
export enum EntreSceneState {
  None = 0,
  PlayVideoBegin = 1,
  PlayVideoEnd = 2,
  LoadUIBegin = 3,
  LoadUIEnd = 4,
  WaitUIBegin = 5,
  WaitUIEnd = 6,
  LoadMapBegin = 7,
  LoadMapEnd = 8,
}

export { Icon } from "./Icon.ts";
export * as UI from "./UI.ts";
export { UICtrlEnum } from "./UICtrlEnum.ts";
