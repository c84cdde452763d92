/*
 * Draws one row of the letter list and reports presses on its two buttons. The list hands a letter
 * to setData, which decides between taking and deleting; a press then sends that letter out as an
 * event, and EmailCtrl does the work. The naming of letters is shared with the opened letter
 * there.
 */
import { E } from "../../../common/E.ts";
import { Evt } from "../../../common/Evt.ts";
import { Lang } from "../../../config/DB.ts";
import type { Node } from "../../../engine/Node.ts";
import type { Touch } from "../../../engine/Touch.ts";
import type { Mail } from "../../../net/answers.ts";
import { MailState, MailType } from "../../../net/answers.ts";
import { isHandled } from "../../../net/mails.ts";
import { CellCtrl } from "../../../ui/CellCtrl.ts";
import { EmailItemUI } from "../../../ui/resui/Interface/email.ts";

/**
 * Text keys for letters without a title. Several keys are joined, as for a full bag.
 */
const KIND_NAMES: Partial<Record<MailType, readonly string[]>> = {
  [MailType.None]: ["mail_name1"],
  [MailType.ArenaReward]: ["mail_name2"],
  [MailType.ArenaDayReward]: ["mail_name3"],
  [MailType.BagFull]: ["bag", "full"],
  [MailType.SecretWorld]: ["mail_name4"],
  [MailType.WorldBoss]: ["mail_name5"],
};

export const nameOf = ({ title, type }: Mail): string =>
  title || (KIND_NAMES[type] ?? ["mail_name_type"]).map((key) => Lang(key)).join("");

function dateOf({ time }: Mail): string {
  const date = new Date(time);
  // Months count from 0, so January needs the 1 added. The day is that of the device's time zone.
  return Lang("current_date", date.getFullYear(), date.getMonth() + 1, date.getDate());
}

/** A letter in the list, with the one thing that can be done with it now. */
export class EmailItemCtrl extends CellCtrl<EmailItemView> {
  private mail?: Mail;

  constructor(view: EmailItemView) {
    super(view);
    view.btn_get.on("click", (touch: Touch) => this.press(touch, true));
    view.btn_del.on("click", (touch: Touch) => this.press(touch, false));
  }

  /**
   * A cell can be given another letter later, so everything is set both ways, never just switched
   * on.
   */
  setData(mail: Mail) {
    this.mail = mail;
    const { tf_emailName, tf_emailTime, btn_get, btn_del, iconView } = this.view!;
    tf_emailName.text = nameOf(mail);
    tf_emailTime.text = dateOf(mail);
    iconView.visible = false;
    btn_del.visible = isHandled(mail);
    // Exactly one of the two buttons shows, and the dot goes with taking.
    btn_get.visible = !btn_del.visible;
    const dot = this.view!.childByName<Node>("sp_redPoint");
    if (dot) dot.visible = btn_get.visible;
    this.setState(mail.state !== MailState.Normal);
  }

  setSelect(isShown: boolean) {
    this.view!.img_choose.visible = isShown;
  }

  setState(isOpen: boolean) {
    const { img_open, img_close, img_bg } = this.view!;
    img_open.visible = isOpen;
    img_close.visible = !isOpen;
    img_bg.skin = `res/mail/bg_${isOpen ? "open" : "noOpen"}.png`;
  }

  /** The letter itself stays closed. */
  private press(touch: Touch, takes: boolean) {
    touch.stop();
    // Reads the letter at the time of the press, so it is the one the row shows now.
    E.event(Evt.MAIL_UPDATE_LIST, this, [this.mail, takes]);
  }
}

export class EmailItemView extends EmailItemUI {
  override control = new EmailItemCtrl(this);
}
