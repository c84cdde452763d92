import { E } from "../../../common/E.ts";
import { Chat } from "../../../common/names/Chat.ts";
import type { Touch } from "../../../engine/Touch.ts";
import type { ChatMessage } from "../../../net/answers.ts";
import { NetMgr } from "../../../net/NetMgr.ts";
import { CellCtrl } from "../../../ui/CellCtrl.ts";
import { ChatPlayerUI } from "../../../ui/resui/Interface/chat.ts";
import { showHead } from "../heads.ts";
import { oneLine } from "../typed.ts";
import { ChatMgr } from "./ChatMgr.ts";

/** Between the panel's edges and the bubble. */
const SIDE = 10;
const EDGE = 2;
/** Between the head and what stands beside it. */
const BESIDE_HEAD = 12;
const BELOW = 20;
/** What the ground of the text is larger than the text. */
const GROUND_WIDTH = 40;
const GROUND_HEIGHT = 18;

/** One message: who says it, on which channel, and what. The player's own are mirrored. */
export class ChatPlayerCtrl extends CellCtrl<ChatPlayerView> {
  private sender?: ChatMessage["sender"];

  constructor(view: ChatPlayerView) {
    super(view);
    view.iconView.on("click", this.openMenu, this);
  }

  /** Lays the bubble out for a panel of this width. */
  refreshView({ sender, content }: ChatMessage, width: number, channel: Chat.FrequencyType) {
    this.sender = sender;
    const view = this.view!;
    const { iconView, box_playerInfo, img_bg, lab_name, img_vip, box_chatInfo, img_richBg, rich_content } = view;
    const isOwn = sender.pid === NetMgr.inst.player.pid;
    const isPrivate = channel === Chat.FrequencyType.Private;
    view.width = width - 2 * SIDE;
    view.x = SIDE;

    const headWidth = iconView.width * iconView.scaleX;
    const beside = EDGE + headWidth + BESIDE_HEAD;
    showHead(iconView, sender.level, sender.sex);
    iconView.x = isOwn ? view.width - EDGE - headWidth : EDGE;

    img_bg.skin = ChatMgr.ins.getSkinAndNameByType(channel);
    lab_name.text = oneLine(sender.name);
    // Nobody is told of another's rank.
    img_vip.visible = false;
    box_playerInfo.width = lab_name.x + lab_name.width;
    box_playerInfo.x = isOwn ? view.width - beside - box_playerInfo.width : beside;

    box_chatInfo.width = view.width - beside - EDGE;
    box_chatInfo.x = isOwn ? EDGE : beside;
    rich_content.width = box_chatInfo.width - GROUND_WIDTH;
    // On the channels one message is one line, however it was sent.
    rich_content.plainText = isPrivate ? content : oneLine(content);
    img_richBg.size(rich_content.contentWidth + GROUND_WIDTH, rich_content.contentHeight + GROUND_HEIGHT);
    img_richBg.scaleX = isOwn ? -1 : 1;
    img_richBg.x = isOwn ? box_chatInfo.width : 0;
    rich_content.x = isOwn ? img_richBg.x - img_richBg.width + GROUND_WIDTH / 2 : GROUND_WIDTH / 2;

    const headEnd = iconView.y + iconView.height * iconView.scaleY;
    view.height = Math.max(headEnd, box_chatInfo.y + img_richBg.height) + BELOW;
  }

  private openMenu(touch: Touch) {
    if (!this.sender || this.sender.pid === NetMgr.inst.player.pid) return;
    // The window would take it for a press beside the menu.
    touch.stop();
    const { iconView } = this.view!;
    const middle = iconView.toStage(iconView.width / 2, iconView.height / 2);
    E.event(Chat.Evt.SHOW_CHAT_HEAD_BTNS, this, [this.sender, middle]);
  }
}

export class ChatPlayerView extends ChatPlayerUI {
  override control = new ChatPlayerCtrl(this);
}
