/*
 * Turns a kind and its arguments into one panel and shows the panel's views stacked in a popup.
 * show builds the content and opens the screen, onViewReady lays it out, and onViewRemove destroys
 * it. These steps share content, which owns the views from the moment they are built.
 */
import { E } from "../../../common/E.ts";
import { Evt } from "../../../common/Evt.ts";
import { Guide } from "../../../common/names/Guide.ts";
import { UI } from "../../../common/names/UI.ts";
import { RV } from "../../../common/RV.ts";
import { BaseUiCtrl } from "../../../ui/BaseUiCtrl.ts";
import { SmallTipUI } from "../../../ui/resui/Common.ts";
import type { TipEm } from "../../../ui/tip/TipEm.ts";
import type { SmallPanel } from "./panel.ts";
import { builders } from "./panel.ts";

export class SmallTipView extends SmallTipUI {}

/** A titled popup that explains one thing. */
@BaseUiCtrl.bindView(SmallTipView, UI.UICtrlEnum.SmallTipCtrl)
export class SmallTipCtrl extends BaseUiCtrl<SmallTipView> {
  private content?: SmallPanel;

  constructor() {
    super();
    this.uienum = UI.MainEm.POP;
    this.addUrl("resui/Common/SmallTip.json");
    E.on(Evt.UI_SMALL_TIP_SHOW, this, this.show);
  }

  private show(kind: TipEm, args: unknown[] = []) {
    const made = builders[kind]?.(...args);
    // An array is what PanelHost shows as tall sheets; this popup takes a single panel.
    if (!made || Array.isArray(made)) return console.warn(`No small panel is of kind ${kind}`);
    // onViewRemove discards whatever content holds at that moment, so a close still under way has
    // to end before the new panel is stored.
    this.finishClosing();
    this.discard();
    this.content = made;
    RV.UI.open(SmallTipCtrl);
  }

  override create() {
    super.create();
    this.view!.btn_close.on("click", () => RV.UI.close(SmallTipCtrl));
  }

  override onViewAdd() {
    super.onViewAdd();
    // Popups lie above full screens, and whoever goes on to one wants to see it.
    this.hear(Guide.Evt.OPEN_OTHER_VIEW, () => RV.UI.close(SmallTipCtrl));
  }

  override onViewReady() {
    super.onViewReady();
    this.fill();
  }

  /** What is shown goes with the view; what never was would stay. */
  private discard() {
    for (const view of this.content?.params ?? []) view.destroy();
    this.content = undefined;
  }

  private fill() {
    if (!this.content) return;
    const { label_title, panel_content: box } = this.view!;
    const { title, params = [] } = this.content;
    label_title.text = title;
    let y = 0;
    for (const view of params) {
      // Each view is centred and follows the last without a gap. In a box 300 wide, a view 200
      // wide starts at x 50; views 40 and 60 high stand at y 0 and 40.
      box.addChild(view).pos((box.width - view.width) / 2, y);
      y += view.height;
    }
    box.scrollTo(0, 0);
  }

  override onViewRemove() {
    this.discard();
    super.onViewRemove();
  }
}
