/*
 * Shows three options under a countdown and ends the fight's offer when the view goes. Pressing an
 * option only moves the selection mark. Both buttons, the end of the clock and
 * CLOSE_STRENGTH_CHOOSE_VIEW merely close the view. What must happen at the end therefore sits in
 * onViewRemove, which all these ways share.
 */
import { E } from "../../../common/E.ts";
import { Rezirevaro } from "../../../common/names/Rezirevaro.ts";
import { UI } from "../../../common/names/UI.ts";
import { RV } from "../../../common/RV.ts";
import { BaseUiCtrl } from "../../../ui/BaseUiCtrl.ts";
import { openScreen } from "../../../ui/openScreen.ts";
import { PhysicalStrengthUI } from "../../../ui/resui/Interface/rezirevaro.ts";
import { runningFight } from "../hud/HoldingCtrl.ts";
import { CardClock } from "./CardClock.ts";

const { Evt } = Rezirevaro;

export class PhysicalStrengthView extends PhysicalStrengthUI {}

/** Three wishes at a lantern. */
@BaseUiCtrl.bindView(PhysicalStrengthView, UI.UICtrlEnum.PhysicalStrengthCtrl)
export class PhysicalStrengthCtrl extends BaseUiCtrl<PhysicalStrengthView, "PhysicalStrengthCtrl"> {
  private time?: CardClock = undefined;

  constructor() {
    super();
    this.addUrl("resui/Interface/rezirevaro/PhysicalStrength.json");
    this.addUrl("res/atlas/res/rezirevaro/legacy.atlas");
  }

  override create() {
    super.create();
    const view = this.view!;
    const options = [view.btn_item01, view.btn_item02, view.btn_item03];
    for (const option of options) option.on("click", () => this.mark(options.indexOf(option)));
    for (const button of [view.btn_confirm, view.btn_cancel]) button.on("click", this.close, this);
    view.btn_buff.on("click", () => openScreen(UI.UICtrlEnum.BuffTipInfoCtrl, E.get(Evt.GET_HERO_INFOS, this)));
    // A press anywhere stops the clock, and the view then stays until a button or the event closes
    // it.
    view.on("down", () => this.time?.stop());
  }

  override onViewDisplay() {
    super.onViewDisplay();
    this.time = new CardClock(this.view!.lab_countdown, () => this.close());
    this.hear(Evt.CLOSE_STRENGTH_CHOOSE_VIEW, this.close);
  }

  private mark(chosen: number) {
    const { btn_item01, btn_item02, btn_item03 } = this.view!;
    for (const [i, option] of [btn_item01, btn_item02, btn_item03].entries()) {
      // Setting all three keeps a single mark: with chosen 1, btn_item02 shows it and the others
      // lose theirs.
      option.childByName("img_select")!.visible = i === chosen;
    }
  }

  private close() {
    RV.UI.close(PhysicalStrengthCtrl);
  }

  override onViewRemove() {
    this.time?.stop();
    super.onViewRemove();
    // Without a running fight there is no offer to end, and the call is skipped.
    runningFight()?.legacies.endOffer();
  }
}
