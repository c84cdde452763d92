/*
 * Offers three touch layouts and tells the bus which one was pressed, as a number from 1 to 3. The
 * layout itself is changed by whoever listens, as nothing is stored or applied here. Choosing
 * closes the screen, and the home button closes it without a word to the bus.
 */
import { E } from "../../common/E.ts";
import { Rezirevaro } from "../../common/names/Rezirevaro.ts";
import { UI } from "../../common/names/UI.ts";
import { RV } from "../../common/RV.ts";
import { BaseUiCtrl } from "../../ui/BaseUiCtrl.ts";
import { HandGuideSelectUI } from "../../ui/resui/Interface/handcontrol.ts";

export class HandGuideSelectView extends HandGuideSelectUI {}

/** Puts another touch layout on the screen, for now. The settings keep the player's own. */
@BaseUiCtrl.bindView(HandGuideSelectView, UI.UICtrlEnum.HandGuideSelectCtrl)
export class HandGuideSelectCtrl extends BaseUiCtrl<HandGuideSelectView> {
  constructor() {
    super();
    for (const scene of ["HandGuideSelect", "HandGuideSelectItem"]) {
      this.addUrl(`resui/Interface/handcontrol/${scene}.json`);
    }
    this.addUrl("res/atlas/res/Guide selection.atlas");
  }

  override create() {
    super.create();
    const { btn_home, btn_hand_1, btn_hand_2, btn_hand_3 } = this.view!;
    btn_home.on("click", () => RV.UI.close(HandGuideSelectCtrl));
    // The entries count from 0 and the layouts from 1, so btn_hand_1 sends 1 and btn_hand_3 sends
    // 3.
    for (const [i, button] of [btn_hand_1, btn_hand_2, btn_hand_3].entries()) {
      button.on("click", () => this.changeHandControl(i + 1));
    }
  }

  private changeHandControl(type: number) {
    E.eventParam(Rezirevaro.Evt.CHOOSE_HAND_VIEW_CLOSE, this, type);
    RV.UI.close(HandGuideSelectCtrl);
  }
}
