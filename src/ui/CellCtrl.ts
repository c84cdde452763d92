import { UI } from "../common/names/UI.ts";
import type { View } from "../engine/controls/View.ts";
import { BaseUiCtrl } from "./BaseUiCtrl.ts";

/**
 * Drives the view of a cell or of another part that screens place themselves. The view makes it:
 *
 *     export class MailItemView extends MailItemUI {
 *       override control = new MailItemCtrl(this);
 *     }
 *
 * Its effects and routines end when the view leaves its parent, as cells do that scroll out of their list.
 */
export class CellCtrl<V extends View = View> extends BaseUiCtrl<V> {
  constructor(view: V) {
    super();
    this.uienum = UI.MainEm.NONE;
    this.view = view;
    view.on("removed", this.onViewRemove, this);
  }
}
