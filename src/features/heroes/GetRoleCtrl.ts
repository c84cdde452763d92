/*
 * A click on the view calls the inherited leave, and ani2 starts to play only in onViewReady,
 * after the base class has done its own part there.
 */
import { UI } from "../../common/names/UI.ts";
import { BaseUiCtrl } from "../../ui/BaseUiCtrl.ts";
import { GetRolesUI } from "../../ui/resui/Interface/hero.ts";
import { MomentCtrl } from "../rewards/MomentCtrl.ts";

export class GetRoleView extends GetRolesUI {}

/** Presents a character on a card. */
@BaseUiCtrl.bindView(GetRoleView, UI.UICtrlEnum.GetRoleCtrl)
export class GetRoleCtrl extends MomentCtrl<GetRoleView> {
  constructor() {
    super("hero/GetRoles", false);
  }

  override create() {
    super.create();
    this.view!.on("click", this.leave, this);
  }

  override onViewReady() {
    super.onViewReady();
    this.view!.ani2.play();
  }
}
