/*
 * Shows one of two panels in a single dialog, chosen by the first opening parameter, until the
 * close box is pressed.
 */
import { UI } from "../../../common/names/UI.ts";
import { RV } from "../../../common/RV.ts";
import { BaseUiCtrl } from "../../../ui/BaseUiCtrl.ts";
import { GameLvTipUI } from "../../../ui/resui/Interface/login.ts";

export class GameLvTipView extends GameLvTipUI {}

/** The age rating when opened with [true], what minors must know about their real name with [false]. */
@BaseUiCtrl.bindView(GameLvTipView, UI.UICtrlEnum.GameLvTipCtrl)
export class GameLvTipCtrl extends BaseUiCtrl<GameLvTipView, "GameLvTipCtrl"> {
  constructor() {
    super();
    this.uienum = UI.MainEm.TIP;
    this.addUrl("resui/Interface/login/GameLvTip.json");
  }

  override onViewDisplay() {
    super.onViewDisplay();
    const { box_close, panel_gameLvTip, panel_realName } = this.view!;
    box_close.on("click", () => RV.UI.close(GameLvTipCtrl));
    // Opened without parameters, both panels keep the visibility the layout gives them. The strict
    // comparisons below hide both for a value that is neither true nor false.
    if (!this.params) return;
    panel_gameLvTip.visible = this.params[0] === true;
    panel_realName.visible = this.params[0] === false;
  }
}
