/*
 * Shows the contents of a box, marks the one that is tapped, and sends the choice to whoever
 * opened the popup. The selection is a position in the list; only on confirming is it turned into
 * the number that the server uses. Nothing is requested from the server here: the receiver of the
 * event does that.
 */
import { E } from "../../../common/E.ts";
import { Evt } from "../../../common/Evt.ts";
import { Bag } from "../../../common/names/Bag.ts";
import { QuickUse } from "../../../common/names/QuickUse.ts";
import { UI } from "../../../common/names/UI.ts";
import { RV } from "../../../common/RV.ts";
import { Lang } from "../../../config/DB.ts";
import { DBC } from "../../../config/DBC.ts";
import type { View } from "../../../engine/controls/View.ts";
import { BaseUiCtrl } from "../../../ui/BaseUiCtrl.ts";
import type { IconView } from "../../../ui/icon/IconView.ts";
import { BoxSelectItemUI } from "../../../ui/resui/Interface/bag.ts";
import type { BoxEntry } from "./BagMgr.ts";

const COLUMNS = 5;
const COLUMN_WIDTH = 122;
const GAP = 26;

export class BoxSelectItemView extends BoxSelectItemUI {}

/** Lets the player take one thing out of a box. Opened with what is in it, the box, how many of it, and who asks. */
@BaseUiCtrl.bindView(BoxSelectItemView, UI.UICtrlEnum.BoxSelectItemCtrl)
export class BoxSelectItemCtrl extends BaseUiCtrl<BoxSelectItemView, "BoxSelectItemCtrl"> {
  /**
   * Position in the list, -1 for none. No entry lies at -1, so confirm then asks the player to
   * choose.
   */
  private selected = -1;

  constructor() {
    super();
    this.uienum = UI.MainEm.POP;
    this.addUrl("resui/Interface/bag/BoxSelectItem.json");
  }

  override create() {
    super.create();
    const { list_item, btn_sure } = this.view!;
    list_item.renderHandler = this.drawEntry.bind(this);
    btn_sure.on("click", this.confirm, this);
  }

  override onViewAdd() {
    super.onViewAdd();
    this.hear(UI.Evt.ICONITEM_CLICK_EVT, this.select);
  }

  override onViewReady() {
    super.onViewReady();
    this.selected = -1;
    const entries = this.params?.[0] ?? [];
    const { list_item } = this.view!;
    // The last column needs no gap after it: 3 entries give 340, and 7 give 584, the width of 5
    // columns.
    list_item.width = Math.min(entries.length, COLUMNS) * COLUMN_WIDTH - GAP;
    list_item.array = entries;
  }

  private drawEntry({ control: cell }: IconView, i: number) {
    const { type, cid, num }: BoxEntry = this.view!.list_item.array[i];
    const { name, quality } = DBC.item.need(cid);
    cell.setData(type, cid, num > 1 ? num : 0);
    cell.setName(name, DBC.quality.get(quality)?.fontColor);
    cell.setSelect(i === this.selected);
  }

  /** Every tapped cell of the game is told here. */
  private select(cell: View) {
    const { list_item: list } = this.view!;
    // Cells from elsewhere aren't found and are ignored.
    const i = list.array.findIndex((_, index) => list.cellAt(index) === cell);
    if (i < 0) return;
    this.selected = i;
    // Sets the mark on all cells, which also removes the former one without redrawing the list. A
    // position may have no cell, hence the `?.`.
    for (const [index] of list.array.entries()) list.cellAt(index)?.control.setSelect(index === i);
  }

  private confirm() {
    const [entries, item, count, asker] = this.params!;
    const entry = entries[this.selected];
    if (!entry) return E.event(Evt.TIP_NOTICE, this, [Lang("select_item")]);
    RV.UI.close(BoxSelectItemCtrl);
    // Bag and QuickUse both have this event; the asker decides which one is sent, so the other
    // doesn't use the box as well.
    const names = asker === QuickUse.UseType.BAG ? Bag : QuickUse;
    // The entry's own number, not its position: if the second text of a box was left out, position
    // 1 holds index 2.
    E.event(names.Evt.GET_BOX_SELECT_ITEM_INDEX, this, [item, count, entry.index]);
  }
}
