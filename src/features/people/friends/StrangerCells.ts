/*
 * Fills and wires two list cells that show a person with whom a friendship could begin. A view
 * builds its own control, the control gets a record through setData, and that record is kept for
 * the buttons. A click settles nothing here: it becomes a Friend event with the pid or the whole
 * record, and the asking is left to whoever listens.
 */
import { E } from "../../../common/E.ts";
import { Friend } from "../../../common/names/Friend.ts";
import { Lang } from "../../../config/DB.ts";
import type { FriendRecord } from "../../../net/answers.ts";
import { CellCtrl } from "../../../ui/CellCtrl.ts";
import { FriendAddCellUI, FriendApplyCellUI } from "../../../ui/resui/Interface/friend.ts";
import { showHead } from "../heads.ts";
import { oneLine } from "../typed.ts";
import { FriendCellType } from "./FriendCellView.ts";
import { sexMark } from "./sexMark.ts";

/**
 * Works for both layouts because they share these three controls. Leaving out sexMark's second
 * argument picks the set of pictures for friends.
 */
function showStranger({ lab_name, bg_headIcon, img_six }: FriendAddCellUI | FriendApplyCellUI, record: FriendRecord) {
  lab_name.text = oneLine(record.name);
  showHead(bg_headIcon, record.level, record.sex);
  img_six.skin = sexMark(record.sex);
}

/** Somebody whom the player may ask for his friendship. */
export class FriendAddCellCtrl extends CellCtrl<FriendAddCellView> {
  private record: FriendRecord;

  constructor(view: FriendAddCellView) {
    super(view);
    view.lab_yes.text = Lang("apply");
    // The record is read at the click, so a cell that has been filled again sends the pid of the
    // person it shows now. setData must have run before the first click.
    view.btn_accept.on("click", () => E.event(Friend.Evt.APPLY_FRIEND, this, [this.record.pid]));
  }

  setData(record: FriendRecord) {
    this.record = record;
    showStranger(this.view!, record);
  }
}

export class FriendAddCellView extends FriendAddCellUI {
  override control = new FriendAddCellCtrl(this);
}

/** Somebody who has asked the player for his friendship, or of the other kind whom he may ask. */
export class FriendCellCtrl02 extends CellCtrl<FriendCellView02> {
  private record: FriendRecord;
  private type = FriendCellType.apply;

  constructor(view: FriendCellView02) {
    super(view);
    view.btn_accept.on("click", () => {
      // Asking needs no more than the pid, while agreeing passes the whole record on.
      if (this.type === FriendCellType.add) E.event(Friend.Evt.APPLY_FRIEND, this, [this.record.pid]);
      else E.event(Friend.Evt.APPLY_FRIEND_AGREE, this, [this.record]);
    });
    view.btn_refuse.on("click", () => E.event(Friend.Evt.APPLY_FRIEND_DELETE, this, [this.record]));
  }

  setData(record: FriendRecord, type: FriendCellType) {
    // The click handlers read both fields, so each new fill also changes what btn_accept does.
    Object.assign(this, { record, type });
    showStranger(this.view!, record);
    const isApplicant = type === FriendCellType.apply;
    const { btn_refuse, lab_no, lab_yes } = this.view!;
    // With the type add there is nothing to refuse: the button goes and lab_yes reads "apply"
    // instead of "accept".
    btn_refuse.visible = isApplicant;
    lab_no.text = Lang("refuse");
    lab_yes.text = Lang(isApplicant ? "accept" : "apply");
  }
}

export class FriendCellView02 extends FriendApplyCellUI {
  override control = new FriendCellCtrl02(this);
}
