/*
 * Shows the player's letters as a list, with one opened letter laid over it, and lets him take
 * rewards and delete letters. Every opening starts with a fetch, and taking or deleting ends in
 * another, which also returns to the list. Reading just changes the state of the letter in the
 * list already held. The letter acted on is remembered by its uid, set by reading it or by a
 * button in its row, and looked up anew in the latest list. Answers may come after the screen has
 * closed, so the view is checked after waiting.
 */
import { E } from "../../../common/E.ts";
import { Evt } from "../../../common/Evt.ts";
import { UI } from "../../../common/names/UI.ts";
import { UiIndex } from "../../../common/names/UiIndex.ts";
import { Lang } from "../../../config/DB.ts";
import type { Panel } from "../../../engine/controls/Panel.ts";
import type { Touch } from "../../../engine/Touch.ts";
import type { Mail } from "../../../net/answers.ts";
import { MailState, MailType } from "../../../net/answers.ts";
import { hasReward, isHandled } from "../../../net/mails.ts";
import { NetMgr } from "../../../net/NetMgr.ts";
import { BaseUiCtrl } from "../../../ui/BaseUiCtrl.ts";
import { Icon } from "../../../ui/icon/Icon.ts";
import type { IconView } from "../../../ui/icon/IconView.ts";
import { oneAtATime } from "../../../ui/oneAtATime.ts";
import { RedRefreshMgr } from "../../../ui/red/RedRefreshMgr.ts";
import { ask, tellRefusal } from "../../../ui/refusal.ts";
import { EmailUI } from "../../../ui/resui/Interface/email.ts";
import { EmailItemView, nameOf } from "./EmailItemView.ts";

const BODY = { color: "#d1c1a6", font: "SimHei", fontSize: 40, align: "left", leading: 15, wordWrap: true, width: 970 };

/** Unread letters first, then read and emptied ones; the oldest first among each. */
const inOrder = (mails: readonly Mail[]): Mail[] => [...mails].sort((a, b) => a.state - b.state || a.time - b.time);

export class EmailView extends EmailUI {}

/** The player's letters. The server keeps them, so each change fetches the list again. */
@BaseUiCtrl.bindView(EmailView, UI.UICtrlEnum.EmailCtrl)
export class EmailCtrl extends BaseUiCtrl<EmailView> {
  /** Until the first answer there are none to judge by. */
  private mails?: readonly Mail[];
  /**
   * A place in the list, used for the mark on the row. Unlike the uid it doesn't follow a letter
   * when the order changes.
   */
  private selected = 0;
  /** Of the letter that is acted on. */
  private uid = -1;

  constructor() {
    super();
    this.UIOpenAniEm = UI.OpenAniEm.SCALEBYPIVOT;
    for (const scene of ["Email", "EmailItem"]) this.addUrl(`resui/Interface/email/${scene}.json`);
    this.addUrl("res/atlas/res/mail.atlas");
  }

  private get mail() {
    return NetMgr.inst.rpc.mail;
  }

  override create() {
    super.create();
    const view = this.view!;
    const { list_email: list, list_reward, img_contentBg } = view;
    list.itemRender = EmailItemView;
    list.renderHandler = ({ control }: EmailItemView, index) => {
      control.setData(list.array[index]);
      // Compared with the remembered place, because the list's own selectedIndex is reset to -1
      // whenever the list is shown. The letter read last thus stays marked.
      control.setSelect(index === this.selected);
    };
    // The reset to -1 is no choice and must not open anything.
    list.selectHandler = (index) => index >= 0 && void this.read(index);
    list_reward.renderHandler = ({ control }: IconView, index) => {
      const { type, cid, num } = list_reward.array[index];
      control.setData(type, cid, num);
      control.setName("");
    };
    Object.assign(view.rich_desc.style, BODY);
    // A tap beside the letter's background closes it, a tap on it doesn't.
    view.box_content.on("click", ({ target }: Touch) => !img_contentBg.contains(target) && this.showList());
    view.btn_cancel.on("click", () => this.showList());
    view.btn_get.on("click", () => void this.take());
    view.btn_allGet.on("click", () => void this.takeAll());
    view.btn_allDel.on("click", () => void this.removeAll());
    for (const button of [view.btn_back, view.btn_home]) button.on("click", () => this.playUIBackAni());
  }

  override onViewAdd() {
    super.onViewAdd();
    // Nothing of the previous opening may stay: old letters would count as an answer when the
    // screen closes.
    Object.assign(this, { mails: undefined, selected: 0, uid: -1 });
    this.hear(Evt.MAIL_UPDATE_LIST, (mail: Mail, takes: boolean) => {
      // Has to come first, as take and remove find their letter through this uid.
      this.uid = mail.uid;
      void (takes ? this.take() : this.remove());
    });
    // A letter that comes now joins the others, unless the player is reading.
    this.hear(UiIndex.Evt.SHOW_QUICKLY_POP, (_kind, isNew) => {
      if (isNew && !this.view!.box_content.visible) void this.fetch();
    });
    void this.fetch();
  }

  /**
   * On a refusal the old list stays as it is. The sorted array is shared by the field and the
   * list, so a letter marked as read changes in both.
   */
  private async fetch() {
    const asked = await ask(this.mail.getInfo());
    if (!asked || !this.view) return;
    const { list_email, img_empty, btn_allDel, btn_allGet } = this.view;
    const mails = inOrder(asked.answer);
    this.mails = mails;
    // Before showList, which counts the waiting letters from this array.
    list_email.array = mails;
    this.showList();
    const isEmpty = mails.length === 0;
    img_empty.visible = isEmpty;
    list_email.visible = !isEmpty;
    btn_allDel.visible = !isEmpty;
    btn_allGet.visible = mails.some(hasReward);
  }

  private async changed() {
    // Not waited for: the red dot may follow later than the list.
    void RedRefreshMgr.inst.email();
    await this.fetch();
  }

  // ---- the list and the letter over it

  private setReading(isReading: boolean) {
    const { list_email, box_btn, box_lab, box_content } = this.view!;
    box_content.visible = isReading;
    for (const part of [list_email, box_btn, box_lab]) part.visible = !isReading;
  }

  private showList() {
    this.setReading(false);
    // The same letter can be chosen again.
    this.view!.list_email.selectedIndex = -1;
    this.redraw();
  }

  private redraw() {
    const { list_email, lab_num } = this.view!;
    // Draws the rows again, which picks up a changed state or mark without a new array.
    list_email.refresh();
    const waiting = list_email.array.filter((mail) => !isHandled(mail)).length;
    lab_num.text = `${waiting}封邮件待接收`;
  }

  private async read(index: number) {
    this.selected = index;
    this.setReading(true);
    const mail: Mail | undefined = this.view!.list_email.array[index];
    if (!mail) return;
    this.uid = mail.uid;
    // Just a letter in its first state needs the server. If that is refused, or the screen has
    // closed meanwhile, no letter is drawn.
    if (mail.state === MailState.Normal && !(await this.markRead(mail))) return;
    // Another letter may have been picked during the wait. If 7 was asked for and 9 is now the
    // current uid, the late answer for 7 draws nothing.
    if (this.uid === mail.uid) this.showLetter(mail);
  }

  /**
   * Changes the state on the spot instead of fetching, so the letter keeps its place until the
   * next fetch sorts it among the read ones. False means a refusal or a closed screen; the letter
   * may be marked all the same in the second case.
   */
  private async markRead(mail: Mail): Promise<boolean> {
    if (!(await ask(this.mail.open(mail.uid)))) return false;
    void RedRefreshMgr.inst.email();
    mail.state = MailState.Opened;
    return !!this.view;
  }

  private showLetter(mail: Mail) {
    const { list_reward, lab_title, rich_desc, btn_get } = this.view!;
    const isNotice = mail.type === MailType.None;
    list_reward.visible = !isNotice;
    list_reward.array = isNotice ? [] : Icon.formatData(mail);
    lab_title.text = nameOf(mail);
    rich_desc.innerHTML = mail.content;
    // The panel is shared by all letters and would otherwise keep the position scrolled to in the
    // one before.
    (rich_desc.parent as Panel).scrollTo(0, 0);
    btn_get.disabled = isHandled(mail);
  }

  // ---- taking and throwing away

  private get current(): Mail | undefined {
    // Undefined before the first answer, and when the letter is no longer in the list; the callers
    // then do nothing.
    return this.mails?.find(({ uid }) => uid === this.uid);
  }

  @oneAtATime
  private async take() {
    const mail = this.current;
    if (!mail) return;
    // A notice holds nothing to take, so taking it means marking it as read. No fetch is needed,
    // the rows are just drawn again.
    if (mail.type === MailType.None) {
      if (await this.markRead(mail)) this.redraw();
    } else if (hasReward(mail)) await this.claim(this.mail.recv(mail.uid));
  }

  @oneAtATime
  private async takeAll() {
    await this.claim(this.mail.recvAll());
  }

  /** After a refusal too: what waited for room may have come into the bag by itself. */
  private async claim(call: Promise<unknown>) {
    if (await ask(call)) E.event(Evt.TIP_NOTICE, this, [Lang("receive_success")]);
    await this.changed();
  }

  @oneAtATime
  private async remove() {
    const mail = this.current;
    if (!mail) return;
    // Deleting would lose the reward, so the player has to take it first.
    if (hasReward(mail)) return tellRefusal("reward_waiting");
    await ask(this.mail.del(mail.uid));
    await this.changed();
  }

  @oneAtATime
  private async removeAll() {
    const handled = this.mails?.filter(isHandled) ?? [];
    // One after the other, up to the first refusal. With three letters and the second refused, one
    // is gone and the third isn't tried; the single fetch afterwards shows what is left.
    for (const { uid } of handled) if (!(await ask(this.mail.del(uid)))) break;
    if (handled.length > 0) await this.changed();
  }

  /** The notice at the edge of the harbour goes once nothing waits. */
  override onViewClose() {
    // Without an answer it isn't known whether something waits, so the notice stays. This must be
    // worked out before the letters are dropped below.
    const isWaiting = this.mails?.some((mail) => mail.state === MailState.Normal || hasReward(mail)) ?? true;
    if (!isWaiting) E.event(UiIndex.Evt.SHOW_QUICKLY_POP, this, [UiIndex.PopEm.EMAIL, false]);
    this.mails = undefined;
    super.onViewClose();
  }
}
