/*
 * Shows a scene over the paused world and closes it at a click anywhere on the view. The base
 * class loads the scene and holds the pause.
 */
import { UI } from "../../common/names/UI.ts";
import { RV } from "../../common/RV.ts";
import { BaseUiCtrl } from "../../ui/BaseUiCtrl.ts";
import { GetRolesUI } from "../../ui/resui/Interface/hero.ts";
import { MomentCtrl } from "./MomentCtrl.ts";

export class GetRoleView extends GetRolesUI {}

/** Presents a character on a card. */
@BaseUiCtrl.bindView(GetRoleView, UI.UICtrlEnum.GetRoleCtrl)
export class GetRoleCtrl extends MomentCtrl<GetRoleView> {
  constructor() {
    // With false, neither opening nor closing sends the event that hides or shows the combat
    // display.
    super("hero/GetRoles", false);
  }

  override create() {
    super.create();
    this.view!.on("click", () => RV.UI.close(GetRoleCtrl));
  }

  override onViewReady() {
    super.onViewReady();
    this.view!.ani2.play();
  }
}
