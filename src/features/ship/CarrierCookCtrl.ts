/*
 * Lists the dishes that the kitchen's present level offers, and passes a tapped one on to the
 * confirm screen. The parameters are the room and, when an existing order is being changed, that
 * order. The screen does not use the order itself, but hands it on with the room and the dish.
 */
import { UI } from "../../common/names/UI.ts";
import { RV } from "../../common/RV.ts";
import { BaseUiCtrl } from "../../ui/BaseUiCtrl.ts";
import { CellCtrl } from "../../ui/CellCtrl.ts";
import { openScreen } from "../../ui/openScreen.ts";
import { CarrierCookItemUI, CarrierCookUI } from "../../ui/resui/Interface/carrier.ts";
import { showDish } from "./dish.ts";

const { CarrierCookCtrl: ID, CarrierCookConfirmCtrl } = UI.UICtrlEnum;

export class CarrierCookItemCtrl extends CellCtrl<CarrierCookItemView> {
  setData(foodId: number) {
    showDish(this.view!, foodId, false);
  }
}

export class CarrierCookItemView extends CarrierCookItemUI {
  override control = new CarrierCookItemCtrl(this);
}

export class CarrierCookView extends CarrierCookUI {}

/** What the kitchen can make. */
@BaseUiCtrl.bindView(CarrierCookView, ID)
export class CarrierCookCtrl extends BaseUiCtrl<CarrierCookView, "CarrierCookCtrl"> {
  constructor() {
    super();
    this.addUrl("resui/Interface/carrier/CarrierCook.json");
    this.addUrl("resui/Interface/carrier/CarrierCookItem.json");
  }

  override create() {
    super.create();
    const { list_foodList: list, btn_back } = this.view!;
    btn_back.on("click", () => RV.UI.close(ID));
    list.itemRender = CarrierCookItemView;
    // Cells are filled by index, so the handler looks the dish up in the list's current array.
    list.renderHandler = (cell: CarrierCookItemView, i) => cell.control.setData(list.array[i]);
    list.pointerHandler = ({ type }, i) => type === "click" && this.choose(list.array[i]);
  }

  override onViewDisplay() {
    super.onViewDisplay();
    const [{ cabins }] = this.params!;
    // A kitchen without a level entry gives an empty list.
    this.view!.list_foodList.array = cabins!.getKitchenLevelCfg()?.foodid ?? [];
  }

  private choose(foodId: number) {
    // For a new order `order` is undefined here, and the confirm screen then starts from no
    // earlier amount.
    const [room, order] = this.params!;
    openScreen(CarrierCookConfirmCtrl, [room, foodId, order]);
  }
}
