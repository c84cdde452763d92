/*
 * Turns an event with a list of costs into a tip about one item that the player is short of. The
 * constructor subscribes, so the event is heard once an instance exists. The handler keeps the
 * missing cost in lack and opens the screen, onViewReady fills the view from it, and a click on a
 * way to get the item closes the tip and sends the player there.
 */
import { E } from "../../common/E.ts";
import { Evt } from "../../common/Evt.ts";
import { FunJump } from "../../common/names/FunJump.ts";
import { UI } from "../../common/names/UI.ts";
import { RV } from "../../common/RV.ts";
import { numFormat } from "../../common/StringUtil.ts";
import { DBC } from "../../config/DBC.ts";
import type { ItemSpec } from "../../config/schema.ts";
import type { Touch } from "../../engine/Touch.ts";
import { clientPlayer } from "../../model/player/rootPlayer.ts";
import { BaseUiCtrl } from "../../ui/BaseUiCtrl.ts";
import type { BattleLoseItemUI } from "../../ui/resui/Interface/settlement.ts";
import { AcquireItemTipUI } from "../../ui/resui/Interface/tip.ts";

const GAP = 2;

export class AcquireItemTipView extends AcquireItemTipUI {}

/** Tells what is missing for something, and where to get it. */
@BaseUiCtrl.bindView(AcquireItemTipView, UI.UICtrlEnum.AcquireItemTipCtrl)
export class AcquireItemTipCtrl extends BaseUiCtrl<AcquireItemTipView> {
  private lack?: ItemSpec;

  constructor() {
    super();
    this.addUrl("resui/Interface/tip/AcquireItemTip.json");
    this.addUrl("resui/Interface/settlement/BattleLoseItem.json");
    E.on(Evt.UI_ACQUIRE_ITEM_TIP_SHOW, this, this.isCostEnough);
  }

  /** Opens for the first cost that the player can't pay. */
  private isCostEnough(costs: readonly ItemSpec[]) {
    // An empty list, or one that the player can pay in full, opens nothing.
    const lack = costs.find((cost) => !clientPlayer()?.item.isItemSpecEnough(cost));
    if (!lack) return;
    // Set before the screen opens, since onViewReady reads it without a check.
    this.lack = lack;
    RV.UI.open(AcquireItemTipCtrl);
  }

  override create() {
    super.create();
    const { bg, list_acquireWay: list } = this.view!;
    bg.on("click", () => RV.UI.close(AcquireItemTipCtrl));
    list.renderHandler = (cell: BattleLoseItemUI, i) => {
      cell.lab_name.text = DBC.functionJump.need(list.array[i]).name;
    };
    // The list reports other pointer events here too; only a click may jump.
    list.pointerHandler = ({ type }: Touch, i) => type === "click" && this.jump(list.array[i]);
  }

  override onViewReady() {
    super.onViewReady();
    const { cid, count } = this.lack!;
    const { name, description, access } = DBC.item.need(cid);
    const { lab_title, icon_item, lab_havetNum, lab_needNum, html_msg, list_acquireWay } = this.view!;
    lab_title.text = name;
    html_msg.innerHTML = description;
    icon_item.control.setData(UI.Icon.Em.Item, cid);
    icon_item.control.setName("");
    icon_item.control.isShowTip = false;
    lab_havetNum.text = numFormat(clientPlayer()!.item.getItemNum(cid));
    lab_needNum.text = `/${numFormat(count)}`;
    // Centres both numbers as one line across the icon, so their texts must be set first. With an
    // icon 100 wide and texts of 30 and 28, the line starts at 20 and the second number at 52.
    lab_havetNum.x = (icon_item.width - lab_havetNum.textWidth - GAP - lab_needNum.textWidth) / 2;
    lab_needNum.x = lab_havetNum.x + lab_havetNum.textWidth + GAP;
    // Ways without a row are left out, so that renderHandler finds a name for each cell.
    list_acquireWay.array = access.filter((id) => DBC.functionJump.get(id));
  }

  private jump(id: number) {
    RV.UI.close(AcquireItemTipCtrl);
    // The outer array is the argument list; the handler receives the inner one, which holds the
    // id.
    E.event(FunJump.Evt.FUNCTION_JUMP, this, [[id]]);
  }
}
