/*
 * Opens a popup whose list is emptied once on creation and whose button closes it again.
 */
import { UI } from "../../../common/names/UI.ts";
import { RV } from "../../../common/RV.ts";
import { BaseUiCtrl } from "../../../ui/BaseUiCtrl.ts";
import { UseLiquidMedicineUI } from "../../../ui/resui/Interface/exp.ts";

export class UseLiquidMedicineView extends UseLiquidMedicineUI {}

/** Where potions for more experience will be sold. */
@BaseUiCtrl.bindView(UseLiquidMedicineView, UI.UICtrlEnum.UseLiquidMedicineCtrl)
export class UseLiquidMedicineCtrl extends BaseUiCtrl<UseLiquidMedicineView> {
  constructor() {
    super();
    this.uienum = UI.MainEm.POP;
    this.addUrl("resui/Interface/exp/UseLiquidMedicine.json");
  }

  override create() {
    super.create();
    // Assigned after super.create(), when the view is used for the first time; the list has no
    // rows until another array is set.
    this.view!.list_liquid.array = [];
    this.view!.btn_close.on("click", () => RV.UI.close(UseLiquidMedicineCtrl));
  }
}
