/*
 * Runs the pop-up that confirms blacklisting a player. Whoever opens it passes the player's pid as
 * the first parameter; cancel and close merely destroy the window, while confirm sends the request
 * and closes it after success.
 */
import { E } from "../../../common/E.ts";
import { Evt } from "../../../common/Evt.ts";
import { UI } from "../../../common/names/UI.ts";
import { NetMgr } from "../../../net/NetMgr.ts";
import { BaseUiCtrl } from "../../../ui/BaseUiCtrl.ts";
import { oneAtATime } from "../../../ui/oneAtATime.ts";
import { ask } from "../../../ui/refusal.ts";
import { ChatBlackUI } from "../../../ui/resui/Interface/chat.ts";

export class ChatBlackView extends ChatBlackUI {}

/** Asks whether a player shall be heard no more. */
@BaseUiCtrl.bindView(ChatBlackView, UI.UICtrlEnum.ChatBlackCtrl)
export class ChatBlackCtrl extends BaseUiCtrl<ChatBlackView, "ChatBlackCtrl"> {
  constructor() {
    super();
    this.uienum = UI.MainEm.POP;
    this.addUrl("resui/Interface/chat/ChatBlack.json");
  }

  override create() {
    super.create();
    const { btn_cancel, btn_close, btn_confirm } = this.view!;
    for (const button of [btn_cancel, btn_close]) button.on("click", () => this.destroy());
    btn_confirm.on("click", () => void this.addBlack(this.params![0]));
  }

  @oneAtATime
  private async addBlack(pid: number) {
    // A falsy result from ask ends here without notice or closing, so the player can press confirm
    // again or cancel.
    if (!(await ask(NetMgr.inst.rpc.friend.addBlack(pid)))) return;
    E.event(Evt.TIP_NOTICE, this, ["添加黑名单成功"]);
    this.destroy();
  }
}
