/*
 * Pop-up that asks the server for its notices on each display and shows the text of the last one.
 * A failed request is logged, and the pop-up stays open until its button is pressed.
 */
import { UI } from "../../../common/names/UI.ts";
import { RV } from "../../../common/RV.ts";
import { BaseUiCtrl } from "../../../ui/BaseUiCtrl.ts";
import { LoginNoticeUI } from "../../../ui/resui/Interface/login.ts";
import { newestNotice } from "./notices.ts";

export class LoginNoticeView extends LoginNoticeUI {}

/** The newest notice of the server, while it is in force. */
@BaseUiCtrl.bindView(LoginNoticeView, UI.UICtrlEnum.LoginNoticeCtrl)
export class LoginNoticeCtrl extends BaseUiCtrl<LoginNoticeView> {
  constructor() {
    super();
    this.uienum = UI.MainEm.POP;
    this.addUrl("resui/Interface/login/LoginNotice.json");
  }

  override onViewAdd() {
    super.onViewAdd();
    this.view!.btn_close.on("click", () => RV.UI.close(LoginNoticeCtrl));
  }

  override onViewDisplay() {
    super.onViewDisplay();
    this.showNotice().catch((error) => console.warn("No notices:", error));
  }

  private async showNotice() {
    const { notice, isInForce } = await newestNotice();
    // The view is checked after the wait because the screen may have gone meanwhile. With no
    // notice the label keeps its text; one outside its period blanks it.
    if (notice && this.view) this.view.lab_msg.text = isInForce ? notice.msg : "";
  }
}
