/*
 * Shows one of two messages about weak heroes, chosen by the type in the params. With goLvUp the
 * player may go on, which runs the caller's callback, or open the bag, skill or pet screen; with
 * goFight only the way to the daily stages is offered. The buttons are wired in create and read
 * goOn on each press, so onViewReady can replace callback and type at every opening.
 */
import { UI } from "../../../common/names/UI.ts";
import { RV } from "../../../common/RV.ts";
import type { Node } from "../../../engine/Node.ts";
import { BaseUiCtrl } from "../../../ui/BaseUiCtrl.ts";
import { checkFunction, openScreen } from "../../../ui/openScreen.ts";
import { PowerNotEnoughTipUI } from "../../../ui/resui/Interface/formation.ts";
import { PowerNotEnoughTipType } from "./PowerNotEnoughTipType.ts";

const { UICtrlEnum } = UI;

const DAILY_STAGES = 51;
const BAG_TAB = 0;
const SKILL_TAB = 1;
/** From the middle, where the button to go on stands beside it. */
const BESIDE = -120;

export class PowerNotEnoughTipView extends PowerNotEnoughTipUI {}

/** Says that the heroes are too weak, and where they grow. */
@BaseUiCtrl.bindView(PowerNotEnoughTipView, UICtrlEnum.PowerNotEnoughTipCtrl)
export class PowerNotEnoughTipCtrl extends BaseUiCtrl<PowerNotEnoughTipView, "PowerNotEnoughTipCtrl"> {
  /**
   * Stays undefined if the caller gives none; the button then does nothing.
   */
  private goOn?: () => void;
  private type = PowerNotEnoughTipType.goLvUp;

  constructor() {
    super();
    this.addUrl("resui/Interface/formation/PowerNotEnoughTip.json");
  }

  override create() {
    super.create();
    const { btn_close, btn_ok, btn_bag, btn_skill, btn_pet, btn_daily } = this.view!;
    btn_close.on("click", this.close, this);
    btn_ok.on("click", () => {
      const { goOn } = this;
      if (!goOn) return;
      // The tip is closed before the callback, which may change the scene and close the screen
      // below.
      this.close();
      goOn();
    });
    const leads = (button: Node, id: string, tab?: number) =>
      button.on("click", () => {
        // Compared with undefined because BAG_TAB is 0: a plain truth test would drop that tab.
        openScreen(id, tab === undefined ? null : [tab], button);
        this.close();
      });
    leads(btn_bag, UICtrlEnum.RoleMainCtrl, BAG_TAB);
    leads(btn_skill, UICtrlEnum.RoleMainCtrl, SKILL_TAB);
    leads(btn_pet, UICtrlEnum.PetMainCtrl);
    btn_daily.on("click", () => {
      // If the function is refused, the tip stays open.
      if (!checkFunction(DAILY_STAGES)) return;
      openScreen(UICtrlEnum.DailyActionLevelMapCtrl);
      this.close();
    });
  }

  override onViewReady() {
    super.onViewReady();
    [this.goOn, this.type = PowerNotEnoughTipType.goLvUp] = this.params ?? [];
    const { lab_title1, lab_title2, lab_msg, btn_ok, btn_bag, btn_skill, btn_pet, btn_daily, btn_close } = this.view!;
    const mayGoOn = this.type === PowerNotEnoughTipType.goLvUp;
    lab_title1.text = "提示";
    lab_title2.text = "变强";
    lab_msg.text = mayGoOn ? "战力不足，是否继续进入关卡？" : "战力不足，是否进入日常副本进行提升？";
    for (const button of [btn_ok, btn_bag, btn_skill, btn_pet]) button.visible = mayGoOn;
    btn_daily.visible = !mayGoOn;
    // With goLvUp the close button moves to -120 to make room for btn_ok; alone it stands in the
    // middle at 0.
    btn_close.centerX = mayGoOn ? BESIDE : 0;
  }

  private close() {
    RV.UI.close(UICtrlEnum.PowerNotEnoughTipCtrl);
  }
}
