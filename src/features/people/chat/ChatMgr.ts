import { E } from "../../../common/E.ts";
import { Chat } from "../../../common/names/Chat.ts";
import type { ChatMessage } from "../../../net/answers.ts";
import { NetMgr } from "../../../net/NetMgr.ts";
import { ask } from "../../../ui/refusal.ts";

const { World, System, Guild, Team, Private } = Chat.FrequencyType;
const { Evt } = Chat;

/** One message among those of all channels. */
export interface ChatEntry {
  type: Chat.FrequencyType;
  chatInfo: ChatMessage;
}

const ICONS: Record<number, string> = {
  [System]: "xitong.png",
  [World]: "shijie.png",
  [Guild]: "gonghui.png",
  [Team]: "duiwu.png",
  [Private]: "siliao.png",
};

/** Nobody scrolls back further. */
const MOST_MESSAGES = 100;

/** The same words may be said twice, but not at the same time. */
const isSame = (one: ChatMessage, other: ChatMessage) =>
  one.time === other.time && one.sender.pid === other.sender.pid && one.content === other.content;

/** What has been said since the login, on all channels. */
export class ChatMgr {
  private static _ins?: ChatMgr;

  static get ins(): ChatMgr {
    ChatMgr._ins ??= new ChatMgr();
    return ChatMgr._ins;
  }

  private world: ChatMessage[] = [];
  private readonly guild: ChatMessage[] = [];
  private readonly whole: ChatEntry[] = [];

  constructor() {
    E.on(Evt.UPDATE_WORLD_CHAT, this, (message) => this.hear(World, message, this.world));
    E.on(Evt.UPDATE_GUILD_CHAT, this, (message) => this.hear(Guild, message, this.guild));
    for (const event of [Evt.UPDATE_PRIVATE_CHAT, Evt.UPDATE_OWNER_PRIVATE_CHAT]) {
      E.on(event, this, (message: ChatMessage) => this.hear(Private, message));
    }
    void this.fetchHistory();
  }

  /** Oldest first. */
  get worldChatInfo(): readonly ChatMessage[] {
    return this.world;
  }
  get guildChatInfo(): readonly ChatMessage[] {
    return this.guild;
  }
  get wholeChatDatas(): readonly ChatEntry[] {
    return this.whole;
  }

  /** Of all channels. Where little has been said since the login, it begins with what was said before. */
  latest(count: number): ChatEntry[] {
    const before = this.world.filter((message) => !this.whole.some(({ chatInfo }) => chatInfo === message));
    return [...before.map((chatInfo) => ({ type: World, chatInfo })), ...this.whole].slice(-count);
  }

  /** Picture of a channel. */
  getSkinAndNameByType(type: Chat.FrequencyType): string {
    return ICONS[type] ? `res/chat/${ICONS[type]}` : "";
  }

  /** What was said meanwhile is newer than all of it. */
  private async fetchHistory() {
    const asked = await ask(NetMgr.inst.rpc.chat.getWorldChatHistory());
    if (!asked) return;
    const older = asked.answer.filter((message) => !this.world.some((heard) => isSame(heard, message)));
    this.world.splice(0, Infinity, ...[...older, ...this.world].slice(-MOST_MESSAGES));
  }

  private hear(type: Chat.FrequencyType, chatInfo: ChatMessage, channel?: ChatMessage[]) {
    // The history may have brought it before its push was heard.
    if (chatInfo.time && channel?.some((known) => isSame(known, chatInfo))) return;
    const entry: ChatEntry = { type, chatInfo };
    channel?.push(chatInfo);
    this.whole.push(entry);
    for (const list of [channel, this.whole]) if (list && list.length > MOST_MESSAGES) list.shift();
    E.event(Evt.REFRESH_CHAT_VIEW_SHOW, this, [entry]);
  }
}
