/*
 * Renders one chat entry as a compact cell whose width comes from the caller and whose height
 * follows from the text.
 */
import { escapeMarkup } from "../../../engine/controls/HtmlText.ts";
import { CellCtrl } from "../../../ui/CellCtrl.ts";
import { ChatConciseUI } from "../../../ui/resui/Interface/chat.ts";
import { oneLine } from "../typed.ts";
import type { ChatEntry } from "./ChatMgr.ts";
import { ChatMgr } from "./ChatMgr.ts";

const MARGIN = 10;
const LEAST_HEIGHT = 20;
const ICON = [48, 20] as const;

/** A message in passing: the channel's picture, who, and what. */
export class ChatConciseCtrl extends CellCtrl<ChatConciseView> {
  refreshView({ type, chatInfo }: ChatEntry, parentWidth: number) {
    const view = this.view!;
    const { rich_content } = view;
    view.width = rich_content.width = parentWidth - MARGIN;
    Object.assign(rich_content.style, { fontSize: 18, leading: 5, wordWrap: true });
    rich_content.innerHTML = "";
    rich_content.appendImage(ChatMgr.ins.getSkinAndNameByType(type), ...ICON);
    // Name and content are typed by players, so they are escaped before joining the markup;
    // otherwise a "<" in a message would be read as a tag.
    rich_content.innerHTML += `&nbsp;${escapeMarkup(oneLine(`${chatInfo.sender.name}:${chatInfo.content}`))}`;
    // Read last, since the content height depends on the width, style and text set above.
    view.height = Math.max(LEAST_HEIGHT, rich_content.contentHeight);
  }
}

export class ChatConciseView extends ChatConciseUI {
  override control = new ChatConciseCtrl(this);
}
