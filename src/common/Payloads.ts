/*
 * Ties each event's value to the arguments it carries and, for questions, to the answer expected
 * back. It consists of types alone, so it checks callers at compile time and does nothing while
 * the game runs. Two tables hold the signatures: one for events that are merely raised, one for
 * those that are asked. `Call` looks an event up in them, and the exported types derive from it
 * what the raiser must pass, what a listener receives and what it may return. An event found in
 * neither table is left unchecked.
 */
import type { UnitProperty } from "../battle/battleTypes.ts";
import type { Unit } from "../battle/unit/Unit.ts";
import type { ItemSpec, StatSpec } from "../config/schema.ts";
import type { Panel } from "../engine/controls/Panel.ts";
import type { View } from "../engine/controls/View.ts";
import type { Node } from "../engine/Node.ts";
import type { Mount } from "../features/companions/mounts/RideMgr.ts";
import type { HeroRecord } from "../features/fight/hud/HeroRecords.ts";
import type { ArtifactProposal } from "../features/gear/artifacts/proposals.ts";
import type { WornArtifact } from "../features/gear/artifacts/worn.ts";
import type { Proposal } from "../features/gear/bag/QuickUseMgr.ts";
import type { ChatEntry } from "../features/people/chat/ChatMgr.ts";
import type { SpecialGachaType } from "../model/chapters/storyTypes.ts";
import type { EquipPos } from "../model/equip/EquipPos.ts";
import type { Hero } from "../model/hero/Hero.ts";
import type { OperationType } from "../model/player/SetComp.ts";
import type { GuideDatas } from "../model/quest/questRecords.ts";
import type { GuideFinishType } from "../model/quest/questTypes.ts";
import type { GuildTitle } from "../model/social/guildTypes.ts";
import type { ArenaRecord, ChatMessage, FriendRecord, Reward } from "../net/answers.ts";
import type { ConfirmItem } from "../ui/dialog/ConfirmCtrl.ts";
import type { IconEntry, RewardPayload } from "../ui/icon/Icon.ts";
import type { EffectUnit } from "../ui/screenEffect.ts";
import type { FontType } from "../ui/tip/FontType.ts";
import type { TipEm } from "../ui/tip/TipEm.ts";
import type { MapData } from "../ui/UnitCtrl.ts";
import type { Actor } from "../world/actor/Actor.ts";
import type { ActorType } from "../world/actor/ActorType.ts";
import type { XY } from "../world/level/Ground.ts";
import type { LanternInteraction } from "../world/objects/places/LanternInteraction.ts";
import type { TeleportAltar } from "../world/objects/places/TeleportAltar.ts";
import type { WorldType } from "../world/WorldType.ts";
import type { EventHandler } from "./EventHandler.ts";
import type { DropCreateTriggerType } from "./names/Icon.ts";
import type { Play } from "./names/Play.ts";
import type { Role } from "./names/Role.ts";
import type { Skill } from "./names/Skill.ts";

/** Anything but a kind, such as a button, closes the panel. */
type Tip = [kind?: unknown, args?: unknown[], side?: number, parent?: Node];

/**
 * What an event brings, by its value: whoever raises it must give just that, and whoever listens gets it. Events that
 * aren't named here bring anything: that will do where one room raises and hears them.
 */
export interface Payloads {
  // Interface
  TIP_NOTICE: [text: string, parent?: Node | null];
  /**
   * Takes any number of ids, even none, so the compiler accepts raising it without a payload.
   */
  SOUND_PLAY: [...ids: number[]];
  /**
   * The whole jump is one argument, so the payload is nested: `[[7, "a"]]`, not `[7, "a"]`.
   */
  UI_FUNCTION_JUMP: [jump: [id: number, ...params: unknown[]]];
  /**
   * Only the question is required. The rest go by position, so whoever sets a price without a
   * title or labels must fill the places between with undefined.
   */
  UI_CONFIRM: [
    question: string,
    confirmed?: EventHandler,
    title?: string,
    confirm?: string,
    cancelled?: EventHandler,
    price?: readonly ConfirmItem[],
    showsOwned?: boolean,
  ];
  UI_DESCRIPTION: [id: number];
  UI_TIP_SHOW: Tip;
  UI_TIP_SHOW2: Tip;
  UI_NEW_TIP_SHOW: Tip;
  UI_NEW_TIP_SHOW2: Tip;
  /**
   * Unlike the tips above, this one can't be raised empty: the kind is required.
   */
  UI_SMALL_TIP_SHOW: [kind: TipEm, args?: unknown[]];
  UI_FIGHT_TIP: [before: number, now: number];
  UI_ACQUIRE_ITEM_TIP_SHOW: [costs: readonly ItemSpec[]];
  UI_HEROSELECT_INDEX: [slot: number];
  UI_LOADWAITTING: [isShown?: boolean];
  UI_WORLD_LOADED: [type: WorldType];
  UI_RED_SET_STATE: [id: number, isOn: boolean];
  UI_MAIN_UI_SET_VISIBLE: [isVisible: boolean, speed?: number];
  UIINDEX_SHOW_QUICKLY_POP: [notice: number, isShown: boolean, screen?: string];
  UI_ICONITEM_CLICK_EVT: [cell: View];
  UI_CUTSCENES: [isChanging: boolean];
  UI_CLOSE_CHANGECHAPTERLOADING_UI: [isQuiet?: boolean];
  SOUND_PLAY_BY_FILENAME: [file: string, volume: number];
  SOUND_STOP: [id: number, index: number];
  /**
   * The parent may be undefined but must still take its place, because the picture and colour
   * after it are required.
   */
  TIP_SHOW_EQUIP_DROP_INFO: [text: string, parent: Node | undefined, picture: string, color: string];
  TIP_SHOW_UNIT_ATTR_CHNG: [
    change: string,
    font: FontType,
    parent: Node | undefined,
    place: XY,
    facing: number,
    offset: [x: number, y: number],
    unit: number,
    isGood: boolean,
    cut?: number,
  ];

  // Rewards
  GACHA_POP_REWARD_PANEL: [reward: RewardPayload | null, next?: string, nextValue?: unknown];
  /**
   * Null is a valid reward here, yet it has to be passed: leaving the payload out doesn't compile.
   */
  GACHA_POP_REWARD_TEXT: [reward: RewardPayload | null];
  GACHA_POP_REWARDUI_BY_REWARD_DROP: [row: Readonly<Record<string, any>>];
  /**
   * Either sort of proposal may arrive, so a listener has to tell them apart before using fields
   * that only one of them has.
   */
  QUICKUSE_BATTLE_OPEN_QUICKUSE: [proposal: Proposal | ArtifactProposal];
  QUICKUSE_CLOSE_QUICKUSE: [declined?: number];
  QUICKUSE_GET_EQUIP_OR_ARTIFACT: [kind: SpecialGachaType, uid: number];

  // Fights
  REZIREVARO_ACTOR_CREATE: [actor: Actor];
  REZIREVARO_ACTOR_CREATED: [actor: Actor];
  REZIREVARO_ACTOR_VISIBLE: [actor: Actor, isVisible: boolean];
  /**
   * The killer may be missing, so listeners can't count on one.
   */
  REZIREVARO_ACTOR_NO_LIVE_DEAD: [actor: Actor, killer?: Unit];
  REZIREVARO_ACTOR_LIVE_DEAD: [actor: Actor];
  REZIREVARO_CHANGE_HERO: [typeID: number];
  REZIREVARO_OPEN_CHAPTER_BOSSHPUI: [boss: Actor];
  REZIREVARO_CREATE_DROP: [trigger: DropCreateTriggerType, id: number];
  REZIREVARO_GET_DROP_REWARD: [found: IconEntry[]];
  REZIREVARO_UPDATE_NEWS_TASK_COUNT: [rewards: Reward[]];
  REZIREVARO_UPDATE_SHOW_DROP_INFO_PANEL: [isVisible: boolean];
  REZIREVARO_UPDATE_COMBO_COUNT: [count: number];
  REZIREVARO_UPDATE_HPBAR_UI_SHOW: [isVisible: boolean];
  REZIREVARO_SETTLEMENT_WAIT_TIME: [isOver: boolean];
  REZIREVARO_SHOW_COUNT_DOWN: [ms?: number];
  REZIREVARO_CHOOSE_HAND_VIEW_CLOSE: [layout: OperationType];
  REZIREVARO_SHIELD_HAND_CTRL: [isOn: boolean];
  REZIREVARO_SHOW_CLICK_SPINE: [isOn: boolean];
  REZIREVARO_UPDATE_CLICK_STATE: [isCarried: boolean, points?: number];
  REZIREVARO_SHOW_TRIGGER_SKILL_SPINE: [vocation?: number, skill?: number];
  REZIREVARO_SKILL_ICON_FLY_TO_TARGET_POINT: [kind: Skill.SkillShowType, value: number, from: XY];
  REZIREVARO_TRIGGER_USE_TRAP: [user: Actor];
  REZIREVARO_CLICK_LANTERNI_INTERACTION: [lantern: LanternInteraction];
  /**
   * This time is in milliseconds, whereas `REZIREVARO_UPDATE_INSTANCE_CD` brings seconds.
   */
  SKILL_ON_SKILL_COOLDOWN: [caster: Unit, skill: number, ms: number];
  REZIREVARO_UPDATE_ATTR_SHOW: [typeID: number, property: UnitProperty, value: number];
  REZIREVARO_UPDATE_TOPBAR_ATTR_SHOW: [actor: Actor, property: UnitProperty, value: number];
  UPDATE_ININ_ATTR_SHOW: [heroUid: number, property: UnitProperty, max: number, unit: Unit];
  REZIREVARO_UPDATE_BUFF_SHOW: [buff: number, typeID: number, duration: number];
  REZIREVARO_UPDATE_INSTANCE_CD: [seconds: number];
  REZIREVARO_SHOW_COMBAT_AND_SMALLMAP: [isVisible: boolean];
  REZIREVARO_SHOW_CTRL_BTN: [button: string, value?: unknown, place?: XY];
  /**
   * Whatever follows the button's name is unknown to the compiler, so a listener must narrow it
   * before use.
   */
  REZIREVARO_CLOSE_CTRL_BTN: [button: string, ...more: unknown[]];
  REZIREVARO_TRIGGER_TRAP: [isOn: boolean, trap: number];
  WORLD_BOSS_UI_TIP: [side: ActorType, isDown: boolean];

  // The small map
  SMALLMAP_UPDATE_ACTOR_MOVE: [actor: Actor];
  SMALLMAP_GET_HERO_BORN: [hero: Actor];
  SMALLMAP_GET_NPC_BORN: [x: number, y: number];
  SMALLMAP_GET_GATE_POS: [x: number, y: number];
  SMALLMAP_GET_PORT_DATA: [altar: TeleportAltar];
  SMALLMAP_GET_MAP_INFOS: [map: number, width: number, height: number];
  SMALLMAP_CREATE_DROP: [drop: IconEntry, x: number, y: number];
  SMALLMAP_REMOVE_DROP: [drop: IconEntry];

  // Heroes
  ROLE_HERO_LEVEL_UP_UPDATE: [kind: Role.LevelUpType, heroUid: number];
  UI_EXP_UPDATEEXP: [hero?: Hero];
  EQUIP_PUTON_S2C_REQUEST: [position: EquipPos, heroUid: number];
  EQUIP_PUTOFF_S2C_REQUEST: [position: EquipPos, heroUid: number];
  RIDE_UPDATE_RIDE_EXPLICIT: [mount?: number];

  // Quests
  GUIDE_SERVER_TO_CLIENT_UPDATE: [quest: GuideDatas];
  /**
   * Kind and target travel together as one tuple, so a listener takes a single parameter and
   * unpacks it.
   */
  GUIDE_CHANGE_COMPLETE_CONDITION: [deed: [kind: GuideFinishType, target?: number]];
  GUIDE_OPEN_NOVICE_GUIDE_VIEW: [chain: number, isAgain?: boolean, quest?: number];
  GUIDE_OPEN_VIEW: [screen: string];
  GUIDE_OPEN_OTHER_VIEW: [screen: string];
  GUIDE_CLOSE_OTHER_VIEW: [screen: string];
  GUIDE_COMPLETE_REFRESH: [quest: number];
  NOTICE_SHIP_MOVE_REZIREVARO: [stage: number];
  NPC_CHAT_TRIGGER_EVENT: [event: number, npc?: Actor];

  // People
  CHAT_UPDATE_WORLD_CHAT: [message: ChatMessage];
  CHAT_UPDATE_GUILD_CHAT: [message: ChatMessage];
  CHAT_REVISE_CHAT_RECORD: [message: ChatMessage];
  CHAT_REFRESH_CHAT_VIEW_SHOW: [entry: ChatEntry];
  CHAT_UPDATE_PRIVATE_CHAT: [message: ChatMessage];
  CHAT_UPDATE_OWNER_PRIVATE_CHAT: [message: ChatMessage];
  FRIEND_PUSH_APPLY_FRIEND: [applicant: FriendRecord];
  FRIEND_PUSH_FLOWERS: [gift: { name: string; count: number }];
  FRIEND_APPLY_FRIEND: [pid: number];
}

/** What a question brings, and its answer. Whoever asks anew names it here: else nobody knows what the answer is. */
interface Questions {
  /**
   * A question without parameters has the empty payload `[]`, so it can be asked by its event
   * alone.
   */
  GET_VIEW_UID: () => number;
  UI_RED_GET_STATE: (dot?: number) => boolean;
  UI_GET_HEROSELECT_INDEX: () => number;
  UI_GET_UI_EFFECT_UNIT: () => EffectUnit;
  UI_GET_BLACKSHOP_IS_POP_CONFIRM: () => boolean;
  ROLE_GET_MAINVIEW_INFOS_CONTAINER: () => Node;
  MAP_GET_MAPDATA: () => MapData;
  MAP_GET_VIEWPORT_POSITION: () => { x: number; y: number };
  MAP_GET_AREA_INFO: (area: number) => { x: number; y: number };
  MAP_GET_SCALE: () => number;
  /**
   * Each step of the answer is a pair of ids, not a position.
   */
  MAP_PATH_GET_PATH: (from: number, to: number) => { id: number; targetid: number }[];
  /** Whatever has that id on the map. */
  MAP_GET_UNIT: (id: number) => any;

  REZIREVARO_GET_HERO_INFOS: () => HeroRecord[];
  REZIREVARO_GET_TRIGGER_SKILL_SPINE_OFF_POINT: () => { x: number; y: number };
  REZIREVARO_GET_FORCE_MOVE_CLICK_COUNT: () => number;
  PLAY_STATE: () => Play.StateEm;
  PLAY_GET_SEED: (uid: number) => { name?: string };
  PLAY_SEED_GET_ALL_SEED: () => number[];

  GUIDE_GET_GUIDE_STATE: () => boolean;
  FUNOPEN_CHECK_FUNC_IS_OPEN: (id: number) => boolean;
  FUNOPEN_GET_OPEN_CONDITION_LABEL: (id: number) => string;
  FUNOPEN_GET_NEXT_OPEN_ID: () => number;

  GET_EQUIP_BAG_VIEW: () => Node;
  EQUIP_GET_EQUIP_LEVEL_UP_VIEW: () => Node;
  ARTIFACTS_GET_LEVEL_UP_VIEW: () => Node;
  ARTIFACTS_GET_STAR_UP_VIEW: () => Node;
  GACHA_GET_DROPDATA_BY_GACHAID: (loot: number, withChances?: boolean) => IconEntry[];
  /**
   * Reward and merge are both optional, so this can be asked with nothing, while
   * `GACHA_GET_DROPDATA_BY_GACHAID` needs its loot id.
   */
  GACHA_GET_DROPDATA_BY_GACHARESULT: (reward?: RewardPayload | null, merge?: boolean) => IconEntry[];
  QUICKUSE_GET_USE_ITEM_LIST: (declined: readonly number[]) => Proposal[];
  QUICKUSE_GET_NOT_USE_ITEM_CIDS: () => number[];
  ARTIFACTS_GET_EQUIPED_ARTIFACTSDATA: (heroUid: number) => WornArtifact[];
  /**
   * The list goes along with the question and the answer has the same type, as with
   * `RIDE_GET_RIDE_MASTER_BY_VOCATION`.
   */
  RIDE_GET_ALL_RIDE_OR_SKIN: (list: Mount[], isSkin: boolean) => Mount[];
  RIDE_GET_RIDE_ATTR_INFO: (gains: readonly StatSpec[], panel: Panel) => Panel;
  RIDE_GET_RIDE_MASTER_BY_VOCATION: (list: number[], vocation: number) => number[];

  ARENA_GET_SET_TEAM_HERO_UIDS: () => number[];
  ARENA_GET_SELF_ARENA_INFO: () => ArenaRecord;
  GUILD_GET_TITLE_TEXT: (title: GuildTitle) => string;
}

/**
 * Finds the signature behind an event. The template `${K}` turns a member of a string enum into
 * its plain value, which is what the tables use as keys; the bare enum type wouldn't match them.
 * Questions are looked up first, so a name in both tables would count as a question. A key that is
 * misspelt in a table raises no error: the event silently falls through to `any[]`. A union is
 * tested as a whole, so one that mixes events from both tables ends up as `any[]` too.
 */
type Call<K extends string> = `${K}` extends keyof Questions
  ? Questions[`${K}`]
  : (...brought: `${K}` extends keyof Payloads ? Payloads[`${K}`] : any[]) => unknown;

/**
 * The arguments as a tuple, with optional and rest elements kept: `UI_RED_SET_STATE` gives `[id:
 * number, isOn: boolean]`, and an event in neither table gives `any[]`.
 */
export type Payload<K extends string> = Parameters<Call<K>>;
/** Nothing may be left out that listeners rely on. */
export type Brought<K extends string> = [] extends Payload<K> ? [payload?: Payload<K>] : [payload: Payload<K>];
/**
 * Undefined is always among the answers, so whoever asks must be ready for none, even where the
 * table promises a number. For plain events the result is unknown, and for `MAP_GET_UNIT` it stays
 * `any`, so there the compiler won't remind anyone to check.
 */
export type AnswerTo<K extends string> = ReturnType<Call<K>> | undefined;
/**
 * The handler's `this` is typed as its owner, so a method can be passed unbound if the caller
 * supplies that owner. A handler may declare fewer parameters than the event brings, but it can't
 * demand one that the table marks as optional.
 */
export type Listener<K extends string, Owner> = (this: Owner, ...brought: Payload<K>) => AnswerTo<K>;
