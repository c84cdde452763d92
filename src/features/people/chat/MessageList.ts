import type { Chat } from "../../../common/names/Chat.ts";
import type { Panel } from "../../../engine/controls/Panel.ts";
import type { ChatMessage } from "../../../net/answers.ts";
import { NetMgr } from "../../../net/NetMgr.ts";
import { ChatPlayerView } from "./ChatPlayerView.ts";

const TOP = 20;
/** Whoever has scrolled up further than this is reading. */
const NEAR_END = 80;

/** The messages of a channel below each other, the newest last. */
export class MessageList {
  private bubbles = new Map<ChatMessage, ChatPlayerView>();

  constructor(private readonly panel: Panel) {}

  /** Bubbles that stand already are kept. `isNew` says that the player came to these messages just now. */
  show(messages: readonly ChatMessage[], channel: Chat.FrequencyType, isNew: boolean) {
    const { panel, bubbles: old } = this;
    const wasAtEnd = isNew || panel.scrollValue >= panel.scrollMax - NEAR_END;
    this.bubbles = new Map();
    let y = TOP;
    for (const message of messages) {
      const bubble = old.get(message) ?? this.add(message, channel);
      old.delete(message);
      this.bubbles.set(message, bubble);
      bubble.y = y;
      y += bubble.height;
    }
    for (const bubble of old.values()) bubble.destroy();
    panel.refresh();
    const isOwn = messages.at(-1)?.sender.pid === NetMgr.inst.player.pid;
    if (wasAtEnd || isOwn) panel.scrollValue = panel.scrollMax;
  }

  clear() {
    for (const bubble of this.bubbles.values()) bubble.destroy();
    this.bubbles.clear();
    this.panel.scrollValue = 0;
  }

  private add(message: ChatMessage, channel: Chat.FrequencyType): ChatPlayerView {
    const bubble = new ChatPlayerView();
    bubble.control.refreshView(message, this.panel.width, channel);
    return this.panel.addChild(bubble);
  }
}
