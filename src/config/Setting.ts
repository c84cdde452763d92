type Ms = number;
type Seconds = number;
type Px = number;
type PxPerSecond = number;
/** "#rrggbb" */
type Colour = string;
/** A value is drawn evenly between the two, which may stand in either order. */
type Range = [number, number];
type Point = { x: Px; y: Px };

/** Values of the game that no table holds, read as `GG.Setting`. The data file must have each of them. */
export interface GameSetting {
  // Start-up and developers
  Version: string;
  /** The panel that the login screen opens. "google" needs the phone app. */
  GameChannel: "test" | "facebook" | "google";
  /** Opens the developer screens and loads the debug heroes. */
  Show_Debug: boolean;
  /** Outlines every screen. */
  SHOW_MAP_LINES: boolean;
  PRELOAD_RES: string[];
  /** What the debug screen grants at one press. */
  DEBUG_ARTIFACTS_ID: number[];
  DEBUG_PET_ID: number[];
  DEBUG_WING_ID: number[];
  DEBUG_HORSE_ID: number[];
  /** Every exit gate stands open. */
  OPEN_ALL_GATE: boolean;
  /** Darkens what a guide step leaves out. */
  ISSHOWMASK: boolean;

  // Play time of minors
  /** Notices for minors; _8 up to the age of eight, _X for the older ones. */
  login_8: string;
  login_X: string;
  signOut_8: string;
  signOut_X: string;
  signOut_Holiyday_8: string;
  signOut_Holiyday_X: string;
  night_8: string;
  night_X: string;

  // Screens
  Animation_Fream_Interval: Ms;
  DIALOG_BG_COLOR: Colour;
  DIALOG_BG_ALPHA: number;
  LOADWAITTING_SHOWCIRCLE_DELAY: Ms;
  QUICKLY_POP_WIDTH: Px;
  COLOR_RED: Colour;
  COLOR_GREEN: Colour;
  COLOR_GRAY: Colour;
  COLOR_BLACK: Colour;
  COLOR_WHITE: Colour;
  COLOR_GRAY_BLUE: Colour;
  COLOR_GOLD_YELLOW: Colour;
  COLOR_HP_YELLOW: Colour;
  COLOR_ENERGY: Colour;
  COLOR_CRITICAL_FILTER: Colour;
  /** Buttons at this z-order don't close an open tip. */
  UN_CLOSETIP_BTN_ZORDER: number;

  // Maps and ways
  Tile_Width: Px;
  Tile_Height: Px;
  /** How far away goals feel in each mood: A times the columns plus B times the rows. */
  HEURISTIC_CALM_A: number;
  HEURISTIC_CALM_B: number;
  HEURISTIC_ANGRY_A: number;
  HEURISTIC_ANGRY_B: number;
  HEURISTIC_EXCITED_A: number;
  HEURISTIC_EXCITED_B: number;
  HEURISTIC_SAD_A: number;
  HEURISTIC_SAD_B: number;
  HEURISTIC_TIRED_A: number;
  HEURISTIC_TIRED_B: number;
  HEURISTIC_CHAOS_A: number;
  HEURISTIC_CHAOS_B: number;
  /** Costs of the ways that path search compares. */
  MOVECOST_HORIZONTAL: number;
  MOVECOST_UP: number;
  MOVECOST_DOWN: number;
  MOVECOST_TILTUP: number;
  MOVECOST_TILTDOWN: number;

  // Camera and time
  Camera_Distance: number;
  CAMERA_FOLLOW_SPEED: PxPerSecond;
  /** Place of the followed point, as a share of the screen. */
  Camera_Anchor_X: number;
  Camera_Anchor_Y: number;
  /** Slow motion when the last monster of a fight falls. */
  BULLET_TIME_SCALE: number;
  BULLET_TIME_DURA: Seconds;
  /** Game speed at the inner points of a forced move. */
  FORCE_MOVE_TIME_SCALE: number;
  /** The camera keeps its height while its target is at most this far off. */
  MAX_CAMERA_MOVE_Y: Px;
  MIN_CAMERA_MOVE_Y: Px;
  /** Zoom of each kind of world and moment. */
  CAMERA_DEFAULT_SCALE: number;
  CAMERA_MAINCITY_INIT_SCALE: number;
  CAMERA_MAINCITY_FINAL_SCALE: number;
  CAMERA_REZIREVARO_SCALE: number;
  CAMERA_TRIGGERSKILL_SCALE: number;
  CAMERA_MONSTER_APPEAR_SCALE: number;
  CAMERA_DIALOG_SCALE_PECT: number;
  LEVEM_MAP_CAMERA_SCALE: number;

  // Actors and battle
  /** Steps of the hit flash: [red, green, blue] added, then their factors. */
  SEED_BEHIT_COLORFILTER: number[][];
  /** Frames that a step lasts, less one. */
  SEED_BEHIT_COLORFILTER_FRAME: number;
  SEED_DUST_INTERVAL: Ms;
  GATEBTN_TRIGGER_AREA_HEIGHT: Px;
  GATEBTN_TRIGGER_AREA_WIDTH: Px;
  /** Weapon slots of hero skeletons. */
  UNIT_SLOTS: string[];
  /** A pet that falls farther behind jumps to its hero. */
  PET_MAX_DIS_X: Px;
  PET_MAX_DIS_Y: Px;
  FORCE_MOVE_SKINID: number;
  SUCK_MOVE_SPEED: PxPerSecond;
  /** Where a boss may set its traps, and how many it sets on each side. */
  LEFT_PLATFORM_POINTS: Point[];
  RIGHT_PLATFORM_POINTS: Point[];
  RANDOMNUM: number;
  /** Arms of the many-armed boss in the order of their health bars. */
  SORT_ARR_PLATFORM_POINTS: number[];
  /** Above this number no group of monsters comes. */
  MAX_MONSTER_COUNT: number;
  CLEAR_COMBO_TIME: Seconds;
  PUSH_SPEED: PxPerSecond;
  /** Until the next tick, not a second. */
  TRIGGER_ALTAR_WAIT_TIME: Ms;
  ALL_SKEFFECT_ALPHA: number;
  /** Combo count to the rise of rage gained, on a base of 10000. */
  ACTOR_COMBO_RAGE_RECOVER: Record<number, number>;
  OPERATE_MAIN_HERO_SIGHT: [ahead: Px, behind: Px, above: Px, below: Px];

  // Manual control
  /** A normal attack first walks to a target between these two distances. */
  HAND_CTRL_MAX_SEARCH: Px;
  Hand_CTRL_STOP_DIS: Px;
  /** A swipe that jumps or drops. */
  MIN_SLIDE_DIS: Px;
  MIN_SLIDE_TIME: Ms;
  HANDCTRL_BTN_UP_TRIGGER_DELAY: Ms;
  HANDCTRL_BTN_DOWN_TRIGGER_DELAY: Ms;
  /** With enemies on both sides within this box the hero keeps his direction. */
  HANDCTRL_PLAYNATK_CHANGE_DIR: [width: Px, height: Px];
  HANDCTRL_PLAYSKILL_CHANGE_DIR: [width: Px, height: Px];
  SWITCH_MAIN_HERO_TIME: Ms;
  /** Jump, then dash. */
  HANDCTRL_JUMP_AND_DASH_NAME: string[];
  HANDCTRL_JUMP_AND_DASH_DESC: string[];

  // Drops
  /** Until the next tick, not a third of a second. */
  DROP_MIN_TIME: Ms;
  DROP_WAIT_TIME: Seconds;
  DROP_FLY_SPEED: PxPerSecond;
  /** Accelerations and gravities change a speed on every frame, however long it is. */
  DROP_FLY_ACC: PxPerSecond;
  DROP_EQUIP_FALL_SPEED_RANGE_Y: Range;
  DROP_EQUIP_FALL_SPEED_RANGE_X: Range;
  DROP_OTHER_FALL_SPEED_RANGE_Y: Range;
  DROP_OTHER_FALL_SPEED_RANGE_X: Range;
  DROP_OTHER_G_SPEED_UP: PxPerSecond;
  DROP_OTHER_G_SPEED_DOWN: PxPerSecond;
  DROP_EXP_INIT_SPEED: PxPerSecond;
  DROP_EXP_ACC_SPEED: PxPerSecond;
  DROP_EXP_MAX_SPEED: PxPerSecond;
  DROP_GOLD_ALIVE_TIME: Seconds;
  DROP_GOLD_SPEED_RANGE_X: Range;
  DROP_GOLD_SPEED_RANGE_Y: Range;
  DROP_GOLD_G_SPEED: PxPerSecond;
  /** Waves of coins from a reward box, with one pause fewer than waves. */
  DROP_REWARD_BOX_GOLD_WAVE: number;
  DROP_REWARD_BOX_GOLD_WAVE_INTERVAL: Seconds[];
  DROP_REWARD_BOX_GOLD_WAVE_NUM_RANGE: Range[];
  DROP_REWARD_BOX_GOLD_WAVE_X_RANGE_SPEED: Range[];
  DROP_REWARD_BOX_GOLD_WAVE_Y_RANGE_SPEED: Range[];
  DROP_EXP_INIT_SPEED_RANGE_X: Range;
  DROP_EXP_INIT_SPEED_RANGE_Y1: Range;
  DROP_EXP_INIT_SPEED_RANGE_Y2: Range;
  DROP_EXP_ADD_NUM: number;
  DROP_DIAMOND_INIT_SPEED_RANGE_X: Range;
  DROP_DIAMOND_INIT_SPEED_RANGE_Y1: Range;
  DROP_DIAMOND_INIT_SPEED_RANGE_Y2: Range;
  DROP_DIAMOND_G_SPEED1: PxPerSecond;
  DROP_DIAMOND_G_SPEED2: PxPerSecond;
  /** From this quality on equipment on the ground shows its name. */
  DROP_BOSS_EQUIP_QUALITY: number;
  DROP_BOSS_BATCH_INTERVAL: Seconds;
  DROP_BOSS_INIT_INTERVAL: Seconds;
  DROP_BOSS_INIT_ACC: Seconds;
  DROP_BOSS_OFFSETX: Px;
  DROP_EQUIP_OFFSETX: Px;
  /** 1 gold, 2 diamonds, 3 equipment, 4 star items, 5 all others. */
  DROP_BOSS_SORT: number[];
  NEED_SHOW_ITEM_CIDS: number[];
  /** Pairs [drops, waves]; the first pair gives the usual number of waves. */
  DROP_BOSS_BATCH_BY_NUM: number[];
  /** Place of the glint as shares of the picture. */
  DROP_EQUIP_WHITE_FLUSH_OFFSET: [x: number, y: number];

  // Battle screens and dialogue
  /** Into how many numbers a damage number splits. */
  Tip_HurtCutNum: number;
  FONTCLIP_DAMAGE__OFFSETY: Px;
  FONTCLIP_HEAL_OFFSETY: Px;
  NPCCHAT_DELAY: Ms;
  NPCCHAT_CLICK_DELAY: Ms;
  ACTOR_NEWTOPBAR_HP_HIDE_TIME: Ms;
  COMBO_COUNT_IMAGE_TIME_1: Ms;
  COMBO_COUNT_IMAGE_TIME_2: Ms;
  COMBO_COUNT_IMAGE_SCALE_MIN: number;
  COMBO_COUNT_IMAGE_SCALE_MAX: number;
  COMBO_COUNT_TEXT_TIME_1: Ms;
  COMBO_COUNT_TEXT_TIME_2: Ms;
  COMBO_COUNT_TEXT_SCALE_MIN: number;
  COMBO_COUNT_TEXT_SCALE_MAX: number;
  RESURGENCE_WAITING_TIME: Seconds;
  LEADERUI_BATTLESTARTUI_SHOW_TIME: Ms;
  /** Ways to grow stronger that a defeat offers. */
  BATTLE_LOSE_FUNCTION_JUMP: number[];
  /** Coins that reward panels show as money. */
  REWARD_PANEL_REMOVE_SPECIAL_ITEM_IDS: number[];

  // Limits and ids of single features
  Ride_Master_Limit: number;
  ARTIFACTSBAG_LIMITNUM: number;
  ARTIFACTS_LESSTHAN_LEVEL: number;
  RezirevaroPortGates: number[];
  /** Vocations that the role choice offers. */
  HeroVocationJsonId: number[];
  /** A guild emblem names one picture of each list. */
  GUILD_ICON_BG: string[];
  GUILD_ICON_FRAME: string[];
  GUILD_ICON: string[];
  NOVICE_GUIDE_CHAPTERID: number;
  NOVICE_GUIDE_COMPLETE_CHAPTERID: number;
  SKILL_MAX_LEVEL: number;
  /** Size of the dots between chapters. */
  WORLD_MAP_CONNECT_COLOR_SIZE: [main: number, branch: number];
  /** Plays when a new hero joins. */
  GET_NEW_HERO_CHAPTER_ID: number;
  /** Stages that open the second and third place of the formation. */
  UNLOCK_BATTLE_POS_CONDITION: number[];

  // Services outside the game. Without their values they stay off.
  /** Address of the usage reports, and the key that signs them. */
  LOG_REPORT_URL?: string;
  LOG_REPORT_KEY?: string;
  /** Tokens of the phone app's analytics, by event. */
  ADJUST_EVENTS?: Record<string, string>;
  /** Addresses of the terms of service and the privacy agreement. */
  PAGES?: Record<string, string>;
}
