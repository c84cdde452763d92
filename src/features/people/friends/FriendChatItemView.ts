/*
 * Lays out one line of a private talk, with head, bubble and text, mirrored for the player's own
 * messages, and sets its own height to fit.
 */
import type { ChatMessage } from "../../../net/answers.ts";
import { CellCtrl } from "../../../ui/CellCtrl.ts";
import { FriendChatItemUI } from "../../../ui/resui/Interface/friend.ts";
import { showHead } from "../heads.ts";

const MARGIN = 40;
const HEAD_X = 5;
const BESIDE_HEAD = 10;
const HEAD_SCALE = 0.8;

/** A line of a private talk. The player's own stand on the right. */
export class FriendChatItemCtrl extends CellCtrl<FriendChatItemView> {
  /**
   * With a width of 500, a head 100 wide and a text 200 wide, a partner's head stands at 5, his
   * bubble at 5 + 80 + 10 = 95 and the text at 115. The player's own head stands at 415, the
   * bubble starts at 405 and runs 240 to the left, and the text begins at 185.
   */
  setData(isPartner: boolean, { sender, content }: ChatMessage, width: number) {
    const view = this.view!;
    const { leftHead_chat01: head, img_bgline, lab_chartext } = view;
    view.width = width;
    showHead(head, sender.level, sender.sex);
    const headWidth = head.width * HEAD_SCALE;
    head.x = isPartner ? HEAD_X : width - headWidth - HEAD_X;

    lab_chartext.plainText = content;
    // Read only after the text is set, since the bubble is sized by it.
    const { contentWidth, contentHeight } = lab_chartext;
    img_bgline.size(contentWidth + MARGIN, contentHeight + MARGIN / 2);
    img_bgline.scaleX = isPartner ? 1 : -1;
    img_bgline.x = isPartner ? head.x + headWidth + BESIDE_HEAD : head.x - BESIDE_HEAD;
    lab_chartext.x = isPartner ? img_bgline.x + MARGIN / 2 : img_bgline.x - MARGIN / 2 - contentWidth;
    view.height = Math.max(head.y + head.height * HEAD_SCALE, img_bgline.y + img_bgline.height) + MARGIN;
  }
}

export class FriendChatItemView extends FriendChatItemUI {
  override control = new FriendChatItemCtrl(this);
}
