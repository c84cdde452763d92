/*
 * Pop-up with one fixed line of help, which is styled and filled on display and goes away by its
 * own button.
 */
import { GG } from "../../../common/GameGlobal.ts";
import { UI } from "../../../common/names/UI.ts";
import { RV } from "../../../common/RV.ts";
import { BaseUiCtrl } from "../../../ui/BaseUiCtrl.ts";
import { LoginHelpUI } from "../../../ui/resui/Interface/login.ts";

export class LoginHelpView extends LoginHelpUI {}

@BaseUiCtrl.bindView(LoginHelpView, UI.UICtrlEnum.LoginHelpCtrl)
export class LoginHelpCtrl extends BaseUiCtrl<LoginHelpView> {
  constructor() {
    super();
    this.uienum = UI.MainEm.POP;
    this.addUrl("resui/Interface/login/LoginHelp.json");
  }

  override onViewAdd() {
    super.onViewAdd();
    this.view!.btn_close.on("click", () => RV.UI.close(LoginHelpCtrl));
  }

  override onViewDisplay() {
    super.onViewDisplay();
    const { rich_desc, img_bg } = this.view!;
    const style = {
      color: GG.Setting.COLOR_WHITE,
      fontSize: 30,
      valign: "middle",
      align: "center",
      leading: 15,
    } as const;
    // The width is read from `img_bg` on display, so the text block follows the background if the
    // layout changes. Without it the centring would have no tie to the background.
    Object.assign(rich_desc.style, style, { width: img_bg.width });
    rich_desc.innerHTML = "请关注官方公众号";
  }
}
