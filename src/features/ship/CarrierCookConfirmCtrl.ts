/*
 * Lets the player set a number for one dish and sends it to the kitchen. The room, the dish and,
 * when an order is being changed, that order come in as the screen's parameters, in this sequence.
 * The number starts at 0 on each display and the buttons move it between 0 and `most`. After
 * cooking, this screen and the dish list are both closed, and `REFRESH_COOK_LIST` tells listeners
 * to read the orders again.
 */
import { E } from "../../common/E.ts";
import { Evt } from "../../common/Evt.ts";
import { Carrier } from "../../common/names/Carrier.ts";
import { UI } from "../../common/names/UI.ts";
import { RV } from "../../common/RV.ts";
import { BaseUiCtrl } from "../../ui/BaseUiCtrl.ts";
import { oneAtATime } from "../../ui/oneAtATime.ts";
import { CarrierCookConfirmUI } from "../../ui/resui/Interface/carrier.ts";
import { CarrierMgr } from "./CarrierMgr.ts";
import { showDish } from "./dish.ts";
import type { CarrierRoomData, OrderFood } from "./records.ts";

const { CarrierCookConfirmCtrl: ID, CarrierCookCtrl } = UI.UICtrlEnum;

export class CarrierCookConfirmView extends CarrierCookConfirmUI {}

/** How many of a dish the kitchen is to make. For an order that it has, 0 cancels it. */
@BaseUiCtrl.bindView(CarrierCookConfirmView, ID)
export class CarrierCookConfirmCtrl extends BaseUiCtrl<CarrierCookConfirmView, "CarrierCookConfirmCtrl"> {
  private count = 0;

  constructor() {
    super();
    this.addUrl("resui/Interface/carrier/CarrierCookConfirm.json");
  }

  override create() {
    super.create();
    const view = this.view!;
    view.btn_countSub.on("click", () => this.setCount(this.count - 1));
    view.btn_countAdd.on("click", () => {
      if (this.count < this.most) this.setCount(this.count + 1);
      else E.event(Evt.TIP_NOTICE, this, ["已达最大数量"]);
    });
    view.btn_max.on("click", () => this.setCount(this.most));
    view.btn_cookFood.on("click", this.cook, this);
    view.btn_back.on("click", this.leave, this);
  }

  override onViewDisplay() {
    super.onViewDisplay();
    this.setCount(0);
    showDish(this.view!, this.foodId, true);
  }

  private get room(): CarrierRoomData {
    return this.params![0];
  }
  private get foodId(): number {
    return this.params![1];
  }
  private get order(): OrderFood | undefined {
    return this.params![2];
  }

  /** What is ordered already may stay, however full the store is. */
  private get most(): number {
    // The order must match in both uid and dish, so picking another dish for it brings no credit.
    // If 3 more can be made and the order holds 2, the limit is 5; a negative first value counts
    // as 0.
    const kitchen = this.room.cabins!;
    const ordered = kitchen.cookFoods.find(({ uid, cid }) => uid === this.order?.food.uid && cid === this.foodId);
    return Math.max(0, kitchen.getCanCookNum(this.foodId)[0]) + (ordered?.num ?? 0);
  }

  private setCount(count: number) {
    // Cuts off at 0 alone. The upper limit is kept by the buttons, which compare with `most` or
    // pass it.
    this.count = Math.max(0, count);
    this.view!.lab_curCount.text = `${this.count}`;
  }

  @oneAtATime
  private async cook() {
    // The screens close after the wait, so the refresh that `leave` sends comes once the call has
    // returned.
    await CarrierMgr.inst.cook(this.room, this.foodId, this.count, this.order);
    this.leave();
    RV.UI.close(CarrierCookCtrl);
  }

  private leave() {
    RV.UI.close(ID);
    E.event(Carrier.Evt.REFRESH_COOK_LIST, this);
  }
}
