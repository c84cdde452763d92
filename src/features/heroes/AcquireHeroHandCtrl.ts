/*
 * A screen that one click on its view closes. Adding the view sends SHOW_COMBAT_AND_SMALLMAP with
 * false and turns the hand layout off; this happens each time it is added, not once in create.
 */
import { E } from "../../common/E.ts";
import { Rezirevaro } from "../../common/names/Rezirevaro.ts";
import { UI } from "../../common/names/UI.ts";
import { RV } from "../../common/RV.ts";
import { BaseUiCtrl } from "../../ui/BaseUiCtrl.ts";
import { AcquireHeroHandUI } from "../../ui/resui/Interface/hero.ts";
import { showHandLayout } from "../fight/hands/handLayout.ts";

export class AcquireHeroHandView extends AcquireHeroHandUI {}

/** Asks for a tap. What stood over the fight stays hidden: the presentation of the new hero follows. */
@BaseUiCtrl.bindView(AcquireHeroHandView, UI.UICtrlEnum.AcquireHeroHandCtrl)
export class AcquireHeroHandCtrl extends BaseUiCtrl<AcquireHeroHandView> {
  constructor() {
    super();
    this.addUrl("resui/Interface/hero/AcquireHeroHand.json");
  }

  override create() {
    super.create();
    // The listener sits on the view itself, so no particular button has to be hit.
    this.view!.on("click", () => RV.UI.close(AcquireHeroHandCtrl));
  }

  override onViewAdd() {
    super.onViewAdd();
    E.event(Rezirevaro.Evt.SHOW_COMBAT_AND_SMALLMAP, this, [false]);
    showHandLayout(false);
  }
}
