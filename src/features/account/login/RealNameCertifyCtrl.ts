/*
 * Sends a name and an identity number to the server for a check and reports the result as a tip.
 * When the check succeeds, or the player closes the form, the `AgeCheck` step goes out and the
 * title screen chooses what comes next. A failed check sends no step, so the form stays open for
 * another attempt.
 */
import { E } from "../../../common/E.ts";
import { Evt } from "../../../common/Evt.ts";
import { Login } from "../../../common/names/Login.ts";
import { UI } from "../../../common/names/UI.ts";
import { RV } from "../../../common/RV.ts";
import { NetMgr } from "../../../net/NetMgr.ts";
import { BaseUiCtrl } from "../../../ui/BaseUiCtrl.ts";
import { certifyUI } from "../../../ui/resui/Interface/login.ts";

export class RealNameCertifyView extends certifyUI {}

/** Asks for the player's legal name and identity number. Nothing of it is kept or logged here. */
@BaseUiCtrl.bindView(RealNameCertifyView, UI.UICtrlEnum.RealNameCertifyCtrl)
export class RealNameCertifyCtrl extends BaseUiCtrl<RealNameCertifyView> {
  constructor() {
    super();
    this.addUrl("resui/Interface/login/certify.json");
    this.addUrl("res/atlas/res/login/certify.atlas");
    this.addUrl("res/atlas/res/login/antiAddiction.atlas");
    this.addUrl("res/atlas/res/login/AnimationImage.atlas");
  }

  override onViewDisplay() {
    super.onViewDisplay();
    const { btn_close, btn_ok } = this.view!;
    btn_close.on("click", () => this.goOn());
    btn_ok.on("click", () => this.onAsk().catch((error) => console.warn("The check failed:", error)));
    RV.UI.open(UI.UICtrlEnum.GameLvTipCtrl, null, [false]);
  }

  /**
   * Closing and passing share this way out; it carries no result, as the listener looks up the
   * player's age state itself.
   */
  private goOn() {
    E.event(Login.Evt.UPDATE_SHOW_VIEW, this, [Login.StepEm.AgeCheck]);
  }

  private tell(text: string) {
    E.event(Evt.TIP_NOTICE, this, [text]);
  }

  private async onAsk() {
    const { textInput_name, textInput_IDcard } = this.view!;
    // Empty fields are caught before the request, the name first, so the player reads about one
    // field at a time.
    if (!textInput_name.text) return this.tell("姓名不能为空");
    if (!textInput_IDcard.text) return this.tell("证件号码不能为空");
    // A rejected call skips the tip and the step, and ends in the `catch` of the button's handler.
    const isRight = await NetMgr.inst.rpc.realName.auth(textInput_name.text.trim(), textInput_IDcard.text.trim());
    this.tell(isRight ? "认证成功" : "认证失败");
    if (isRight) this.goOn();
  }
}
