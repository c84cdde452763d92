/*
 * Lists the applications for friendship and lets the player accept or refuse them, singly or all
 * together. ChatRecordComp owns the applications; show reads them afresh, so a change goes to the
 * record first and then to the screen. The wishes of a single cell arrive as events. Accepting
 * asks the server and removes the applicant only when that has worked, while refusing here only
 * removes him from the record.
 */
import { E } from "../../../common/E.ts";
import { Evt } from "../../../common/Evt.ts";
import { Friend } from "../../../common/names/Friend.ts";
import { UI } from "../../../common/names/UI.ts";
import { Lang } from "../../../config/DB.ts";
import { escapeMarkup } from "../../../engine/controls/HtmlText.ts";
import type { FriendRecord } from "../../../net/answers.ts";
import { NetMgr } from "../../../net/NetMgr.ts";
import { BaseUiCtrl } from "../../../ui/BaseUiCtrl.ts";
import { ask } from "../../../ui/refusal.ts";
import { FriendApplyUI } from "../../../ui/resui/Interface/friend.ts";
import { ChatRecordComp } from "../chat/ChatRecordComp.ts";
import { oneLine } from "../typed.ts";
import { FriendCellType } from "./FriendCellView.ts";
import { FriendCellView02 } from "./StrangerCells.ts";

export class FriendApplyView extends FriendApplyUI {}

/** Who has asked for the player's friendship. The device remembers them until they are answered. */
@BaseUiCtrl.bindView(FriendApplyView, UI.UICtrlEnum.FriendApplyCtrl)
export class FriendApplyCtrl extends BaseUiCtrl<FriendApplyView> {
  /**
   * The applicants as last shown. The button that accepts all walks through these.
   */
  private applyFriendArray: FriendRecord[] = [];
  /** Whose answer is on its way. */
  private readonly answering = new Set<number>();

  constructor() {
    super();
    this.UIOpenAniEm = UI.OpenAniEm.SCALEBYPIVOT;
    for (const scene of ["FriendApply", "FriendApplyCell"]) this.addUrl(`resui/Interface/friend/${scene}.json`);
    for (const atlas of ["res/friend", "res/character/new"]) this.addUrl(`res/atlas/${atlas}.atlas`);
  }

  override create() {
    super.create();
    const view = this.view!;
    const { list_apply: list } = view;
    list.itemRender = FriendCellView02;
    list.renderHandler = ({ control }: FriendCellView02, index) =>
      control.setData(list.array[index], FriendCellType.apply);
    view.btn_acept.on("click", () => {
      // The requests aren't awaited one after the other, so several can be on their way together.
      // Each applicant leaves the list when his own answer comes, and one who fails stays.
      for (const applicant of this.applyFriendArray) void this.agree(applicant);
    });
    view.btn_refuse.on("click", () => {
      ChatRecordComp.inst.delApplyInfos_all();
      this.show();
    });
    // A click on the list area closes the window only while there is nobody in it, so that clicks
    // meant for cells don't.
    view.btn_list.on("click", () => this.applyFriendArray.length === 0 && this.leave());
    for (const way of [view.btn_back, view.btn_home, view.img_bg]) way.on("click", () => this.leave());
  }

  override onViewAdd() {
    super.onViewAdd();
    this.hear(Friend.Evt.APPLY_FRIEND_AGREE, (applicant: FriendRecord) => void this.agree(applicant));
    this.hear(Friend.Evt.APPLY_FRIEND_DELETE, this.drop);
    this.hear(Friend.Evt.APPLY_FRIEND_CHANGE, this.show);
    this.show();
  }

  private show() {
    // agree gets here after a wait, when the window may be closed. The record is already right by
    // then, only the drawing is left out.
    if (!this.view) return;
    this.applyFriendArray = ChatRecordComp.getApplyInfos();
    const { list_apply, empty } = this.view;
    list_apply.array = this.applyFriendArray;
    list_apply.visible = this.applyFriendArray.length > 0;
    empty.visible = !list_apply.visible;
  }

  private drop(applicant: FriendRecord) {
    ChatRecordComp.inst.delApplyInfos(applicant);
    this.show();
  }

  /**
   * First comes the check on the player's own data, then the guard against a second request for
   * the same pid, then the server. Only after a good answer is the applicant dropped and the main
   * window told to reload.
   */
  private async agree(applicant: FriendRecord) {
    const { player, rpc } = NetMgr.inst;
    const { pid } = applicant;
    const [isAllowed, code] = player.friend.canAddFriend(pid);
    if (!isAllowed) {
      E.event(Evt.TIP_NOTICE, this, [`警告：${Lang(code)}`]);
      // There is nothing left to agree to.
      if (player.friend.isFriend(pid)) this.drop(applicant);
      return;
    }
    // Accepting one applicant and then all would otherwise send his request twice.
    if (this.answering.has(pid)) return;
    this.answering.add(pid);
    const asked = await ask(rpc.friend.agreeApply(pid));
    // Taken out before the result is looked at, so a refused request can be tried again.
    this.answering.delete(pid);
    if (!asked) return;
    this.drop(applicant);
    E.event(Friend.Evt.UI_MAIN_UPDATE, this);
    E.event(Evt.TIP_NOTICE, this, [`同意好友申请：${escapeMarkup(oneLine(applicant.name))}  成功`]);
  }

  private leave() {
    E.event(Friend.Evt.UI_MAIN_UPDATE, this);
    this.playUIBackAni();
  }
}
