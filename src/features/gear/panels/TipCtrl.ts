/*
 * Binds the tip events to the show methods of PanelHost and lets other code change the button
 * column and a mask while the panels are up. The handlers for buttons and mask do nothing without
 * a view.
 */
import { E } from "../../../common/E.ts";
import { Evt } from "../../../common/Evt.ts";
import { UI } from "../../../common/names/UI.ts";
import type { Touch } from "../../../engine/Touch.ts";
import { BaseUiCtrl } from "../../../ui/BaseUiCtrl.ts";
import { TipUI } from "../../../ui/resui/Common/Tip.ts";
import { PanelHost } from "./PanelHost.ts";
import type { PanelButton } from "./panel.ts";

export class TipView extends TipUI {}

/** Panels that any tap elsewhere closes, and any press of a button. Item cells open them. */
@BaseUiCtrl.bindView(TipView, UI.UICtrlEnum.TipCtrl)
export class TipCtrl extends PanelHost<TipView> {
  constructor() {
    super(Evt.UI_TIP_ClOSE, "resui/Common/Tip/Tip.json");
    E.on(Evt.UI_TIP_SHOW, this, this.show);
    E.on(Evt.UI_TIP_SHOW2, this, this.showSecond);
    E.on(Evt.UI_TIP_BTNS_REFRESH, this, this.refreshButtons);
    E.on(Evt.UI_TIP_BTNS_ClOSE, this, this.hideButtons);
    E.on(Evt.UI_TIP_SHOW_MASK, this, this.showMask);
  }

  /** There is no room for buttons between two panels. */
  protected get buttonsOf() {
    // With undefined, arrange finds no list of buttons and hides the column.
    return this.panels[1] ? undefined : 0;
  }

  override create() {
    super.create();
    this.view!.hitarea.visible = false;
  }

  protected override onArranged() {
    const { btns, tip0 } = this.view!;
    // The border spans the sheet and a visible column: 400 and 100 give 500. hideButtons runs this
    // again to bring it back to 400.
    tip0.img_border.width = tip0.width + (btns.visible ? btns.width : 0);
  }

  private refreshButtons(entries: PanelButton[]) {
    if (!this.view) return;
    this.fillColumn(entries);
    this.view.btns.visible = true;
  }

  private hideButtons() {
    if (!this.view) return;
    this.view.btns.visible = false;
    this.onArranged();
  }

  /** With the mask no tap reaches what lies below. */
  private showMask(on: boolean) {
    if (this.view) this.view.hitarea.visible = on;
  }

  protected onStageClick(touch: Touch) {
    if (this.isOnPanel(touch)) return;
    // During a guide on this screen, a tap outside the view leaves the panels open. A tap on the
    // view's own parts beside the sheets, such as a button, closes them even then.
    if (this.view!.contains(touch.target) || !this.isGuided) this.close();
  }
}
