/*
 * Draws one player in the friend list or the black list, with name, head, intimacy, sex and
 * standing. The list calls setData with a record and then setState with the selection; setData has
 * to come first, since it chooses the background that setState puts on an unselected cell. A click
 * on the cell's button sends out the view itself, from whose control the receiver reads the
 * record.
 */
import { E } from "../../../common/E.ts";
import { Friend } from "../../../common/names/Friend.ts";
import { Lang } from "../../../config/DB.ts";
import type { FriendRecord } from "../../../net/answers.ts";
import { NetMgr } from "../../../net/NetMgr.ts";
import { CellCtrl } from "../../../ui/CellCtrl.ts";
import { friendCellUI } from "../../../ui/resui/Interface/friend.ts";
import { showHead } from "../heads.ts";
import { isOnline } from "../standing.ts";
import { oneLine } from "../typed.ts";
import { sexMark } from "./sexMark.ts";

/** What a cell with a player is for. */
export enum FriendCellType {
  friend = 0,
  black = 1,
  add = 2,
  apply = 3,
}

const BLOCKED_COLOR = "#b2b9bc";

/** A friend, or somebody on the black list. */
export class FriendCellCtrl extends CellCtrl<FriendCellView> {
  record?: FriendRecord;
  /**
   * The background while the cell isn't selected, chosen anew with each record.
   */
  private ground = "";

  constructor(view: FriendCellView) {
    super(view);
    view.btn_tis1.on("click", () => E.event(Friend.Evt.UI_OPEN_FRIEND_TIP, this, [view]));
  }

  setData(record: FriendRecord, type: FriendCellType) {
    this.record = record;
    const { lab_name, bg_headIcon, lab_Intimacy, img_sex, lab_state } = this.view!;
    const isBlocked = type === FriendCellType.black;
    // A blocked player never counts as present, even if his record says he is online: he gets the
    // plain ground and the text for blocked.
    const isHere = !isBlocked && isOnline(record);
    lab_name.text = oneLine(record.name);
    showHead(bg_headIcon, record.level, record.sex);
    lab_Intimacy.text = NetMgr.inst.player.friend.intimacys[record.pid] ?? 0;
    if (isBlocked) lab_Intimacy.color = BLOCKED_COLOR;
    img_sex.skin = sexMark(record.sex, !isBlocked);
    lab_state.text = Lang(isBlocked ? "on_block" : isHere ? "on_line" : "off_line");
    this.ground = isHere ? "bg_tiao_unlock" : "bg_tiao";
    // Draws the new ground at once. A selected cell therefore needs setState(true) after this, as
    // the renderer in FriendMainCtrl does.
    this.setState(false);
  }

  setState(isSelected: boolean) {
    this.view!.img_bg.skin = `res/common2/${isSelected ? "img_popBg" : this.ground}.png`;
  }
}

export class FriendCellView extends friendCellUI {
  override control = new FriendCellCtrl(this);
}
