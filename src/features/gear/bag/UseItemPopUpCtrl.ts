/*
 * Lets the player pick a number from 1 up to the sum of the stacks and sends it on as an event;
 * the using is left to whoever asked. Every change of the number passes through `choose`, which
 * keeps it in range and brings label and buttons into line with it. The asker given in the params
 * decides which group of events carries the answer.
 */
import { E } from "../../../common/E.ts";
import { Bag } from "../../../common/names/Bag.ts";
import { QuickUse } from "../../../common/names/QuickUse.ts";
import { UI } from "../../../common/names/UI.ts";
import { RV } from "../../../common/RV.ts";
import { DBC } from "../../../config/DBC.ts";
import type { Button } from "../../../engine/controls/Button.ts";
import type { Touch } from "../../../engine/Touch.ts";
import { BaseUiCtrl } from "../../../ui/BaseUiCtrl.ts";
import { UseItemPopUpUI } from "../../../ui/resui/Interface/quickuse.ts";

export class UseItemPopUpView extends UseItemPopUpUI {}

/** Asks how many units to use. Opened with the item, who asks, and the stacks of its kind if there are several. */
@BaseUiCtrl.bindView(UseItemPopUpView, UI.UICtrlEnum.UseItemPopUpCtrl)
export class UseItemPopUpCtrl extends BaseUiCtrl<UseItemPopUpView, "UseItemPopUpCtrl"> {
  private total = 1;
  private count = 1;

  constructor() {
    super();
    this.addUrl("resui/Interface/quickuse/UseItemPopUp.json");
  }

  override create() {
    super.create();
    const view = this.view!;
    const close = () => RV.UI.close(UseItemPopUpCtrl);
    view.btn_subLight.on("click", () => this.choose(this.count - 1));
    view.btn_addLight.on("click", () => this.choose(this.count + 1));
    view.btn_minLight.on("click", () => this.choose(1));
    view.btn_maxLight.on("click", () => this.choose(this.total));
    view.btn_sure.on("click", this.confirm, this);
    view.btn_close.on("click", close);
    // A tap beside `box_main` closes the window without an answer.
    view.on("click", ({ target }: Touch) => !view.box_main.contains(target) && close());
  }

  override onViewReady() {
    super.onViewReady();
    const [item, , stacks] = this.params!;
    const { iconView, lab_name } = this.view!;
    // Two stacks of 999 give 1998; without `stacks` the item's own number is the limit.
    this.total = (stacks ?? [item]).reduce((sum, { num }) => sum + num, 0);
    const { name, quality } = DBC.item.need(item.cid);
    iconView.control.setData(UI.Icon.Em.Item, item.cid, this.total);
    iconView.control.setName("");
    lab_name.text = name;
    // A quality without an entry leaves the label's colour as it was.
    lab_name.color = DBC.quality.get(quality)?.fontColor ?? lab_name.color;
    // Starts with everything chosen.
    this.choose(this.total);
  }

  private choose(count: number) {
    const view = this.view!;
    // With a total of 20, a 0 becomes 1 and a 21 becomes 20.
    this.count = Math.min(Math.max(count, 1), this.total);
    view.lab_count.text = `${this.count}/${this.total}`;
    for (const [name, isOpen] of [
      ["btn_sub", this.count > 1],
      ["btn_min", this.count > 1],
      ["btn_add", this.count < this.total],
      ["btn_max", this.count < this.total],
    ] as const) {
      // Each button is a pair in one place of the logic: at 1 of 20 the grey `btn_sub` and
      // `btn_min` show, and only the light ones were given a handler in `create`.
      view.node<Button>(`${name}Light`)!.visible = isOpen;
      view.node<Button>(`${name}Grey`)!.visible = !isOpen;
    }
  }

  private confirm() {
    // Read before the window closes, as the answer needs both.
    const [item, asker] = this.params!;
    RV.UI.close(UseItemPopUpCtrl);
    const { Evt } = asker === QuickUse.UseType.BAG ? Bag : QuickUse;
    E.event(Evt.GET_CHOOSE_ITEM_NUM, this, [item, this.count]);
  }
}
