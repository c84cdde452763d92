import type { ItemSpec } from "../config/schema.ts";
import type { GuideDatas } from "../model/quest/questRecords.ts";
import type { GuideFinishType } from "../model/quest/questTypes.ts";
import type { ChatMessage, FriendRecord } from "../net/answers.ts";
import type { RewardPayload } from "../ui/icon/Icon.ts";
import type { WorldType } from "../world/WorldType.ts";
import type { EventHandler } from "./EventHandler.ts";

/**
 * What an event brings, by its value. Whoever raises it must give just that. Events that aren't named here bring anything;
 * those that several rooms raise belong here.
 */
export interface Payloads {
  // Interface
  TIP_NOTICE: [text: string, ...more: unknown[]];
  SOUND_PLAY: [id: number | undefined];
  UI_FUNCTION_JUMP: [jump: readonly [id: number, ...params: unknown[]]];
  UI_CONFIRM: [
    question: string,
    confirmed?: EventHandler,
    title?: string,
    confirm?: string,
    cancelled?: EventHandler,
    price?: readonly ItemSpec[],
    showsOwned?: boolean,
  ];
  UI_DESCRIPTION: [id: number];
  UI_LOADWAITTING: [isShown?: boolean];
  UI_WORLD_LOADED: [type: WorldType];
  UI_RED_SET_STATE: [id: number, isOn: boolean];
  UI_MAIN_UI_SET_VISIBLE: [isVisible: boolean, speed?: number];
  UIINDEX_SHOW_QUICKLY_POP: [notice: number, isShown: boolean, screen?: string];

  // Rewards
  GACHA_POP_REWARD_PANEL: [reward: RewardPayload | null, next?: string, nextValue?: unknown];
  GACHA_POP_REWARD_TEXT: [reward: RewardPayload | null];

  // Quests
  GUIDE_SERVER_TO_CLIENT_UPDATE: [quest: GuideDatas];
  GUIDE_CHANGE_COMPLETE_CONDITION: [deed: readonly [kind: GuideFinishType, target?: number]];
  GUIDE_OPEN_NOVICE_GUIDE_VIEW: [chain: number, isAgain?: boolean, quest?: number];
  GUIDE_OPEN_VIEW: [screen: string];

  // People
  CHAT_UPDATE_WORLD_CHAT: [message: ChatMessage];
  CHAT_UPDATE_GUILD_CHAT: [message: ChatMessage];
  CHAT_REVISE_CHAT_RECORD: [message: ChatMessage];
  CHAT_UPDATE_PRIVATE_CHAT: [message: ChatMessage];
  CHAT_UPDATE_OWNER_PRIVATE_CHAT: [message: ChatMessage];
  FRIEND_PUSH_APPLY_FRIEND: [applicant: FriendRecord];
  FRIEND_APPLY_FRIEND: [pid: number | undefined];
}
