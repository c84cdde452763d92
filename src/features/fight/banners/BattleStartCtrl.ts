/*
 * Shows the banner at the start of a battle and closes it after the time given in the settings.
 * The fight runs on behind it, as false is passed for holding it.
 */
import { GG } from "../../../common/GameGlobal.ts";
import { UI } from "../../../common/names/UI.ts";
import { RV } from "../../../common/RV.ts";
import { clock } from "../../../engine/Clock.ts";
import { BaseUiCtrl } from "../../../ui/BaseUiCtrl.ts";
import { BattleStartUI } from "../../../ui/resui/Interface/rezirevaro.ts";
import { BannerCtrl } from "./BannerCtrl.ts";

export class BattleStartView extends BattleStartUI {}

@BaseUiCtrl.bindView(BattleStartView, UI.UICtrlEnum.BattleStartCtrl)
export class BattleStartCtrl extends BannerCtrl<BattleStartView> {
  constructor() {
    super("Interface/rezirevaro/BattleStart", false);
  }

  override onViewReady() {
    super.onViewReady();
    // The layout has a list of conditions that this banner leaves unfilled, so it is hidden.
    this.view!.list_condition.visible = false;
    clock.once(GG.Setting.LEADERUI_BATTLESTARTUI_SHOW_TIME, this.view!, () => RV.UI.close(BattleStartCtrl));
  }
}
