/*
 * Holds the fight, marks the current instance battle as won and closes after three seconds. The
 * fight is released when the banner is removed.
 */
import { UI } from "../../../common/names/UI.ts";
import { RV } from "../../../common/RV.ts";
import { clock } from "../../../engine/Clock.ts";
import { InstanceBattleTypeMgr } from "../../../modes/chapter/InstanceBattleTypeMgr.ts";
import { BaseUiCtrl } from "../../../ui/BaseUiCtrl.ts";
import { SettlementUI } from "../../../ui/resui/Interface/settlement.ts";
import { BannerCtrl } from "./BannerCtrl.ts";

const SHOW_MS = 3000;

export class SettlementView extends SettlementUI {}

/** The time of a fight is up. */
@BaseUiCtrl.bindView(SettlementView, UI.UICtrlEnum.SettlementCtrl)
export class SettlementCtrl extends BannerCtrl<SettlementView> {
  constructor() {
    super("Interface/settlement/Settlement", true);
  }

  override onViewReady() {
    super.onViewReady();
    // Running out of time counts as a win here. Without an instance battle there is nothing to
    // mark.
    if (InstanceBattleTypeMgr.inst) InstanceBattleTypeMgr.inst.isWin = true;
    clock.once(SHOW_MS, this.view!, () => RV.UI.close(SettlementCtrl));
  }
}
