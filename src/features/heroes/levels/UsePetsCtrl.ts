/*
 * Opens a popup with an emptied list of pets and a button that closes it.
 */
import { UI } from "../../../common/names/UI.ts";
import { RV } from "../../../common/RV.ts";
import { BaseUiCtrl } from "../../../ui/BaseUiCtrl.ts";
import { UsePetsUI } from "../../../ui/resui/Interface/exp.ts";

export class UsePetsView extends UsePetsUI {}

/** Where pets that help to gain experience will be offered. */
@BaseUiCtrl.bindView(UsePetsView, UI.UICtrlEnum.UsePetsCtrl)
export class UsePetsCtrl extends BaseUiCtrl<UsePetsView> {
  constructor() {
    super();
    this.uienum = UI.MainEm.POP;
    this.addUrl("resui/Interface/exp/UsePets.json");
  }

  override create() {
    super.create();
    // Without entries the list draws no rows; whoever fills it has to do so after create, which
    // would clear it.
    this.view!.list_pets.array = [];
    this.view!.btn_close.on("click", () => RV.UI.close(UsePetsCtrl));
  }
}
