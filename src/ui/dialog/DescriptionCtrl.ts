/*
 * Shows the title and text of a configured description in a popup. A bus event brings the id,
 * which is kept until the view is ready and then used to look up the row again. The screen listens
 * from its constructor on, so it must have been created before the first event.
 */
import { E } from "../../common/E.ts";
import { Evt } from "../../common/Evt.ts";
import { UI } from "../../common/names/UI.ts";
import { RV } from "../../common/RV.ts";
import { DB } from "../../config/DB.ts";
import { BaseUiCtrl } from "../BaseUiCtrl.ts";
import { DescriptionUI } from "../resui/Common.ts";
import { styleDescription } from "./styleDescription.ts";

const MARGIN = 30;

export class DescriptionView extends DescriptionUI {}

/** Explains something in a popup. */
@BaseUiCtrl.bindView(DescriptionView, UI.UICtrlEnum.DescriptionCtrl)
export class DescriptionCtrl extends BaseUiCtrl<DescriptionView> {
  private _id = 0;

  constructor() {
    super();
    this.uienum = UI.MainEm.POP;
    this.addUrl("resui/Common/Description.json");
    E.on(Evt.UI_DESCRIPTION, this, this.onDescription);
  }

  onDescription(id: number) {
    // An unknown id opens nothing. The lookup in onViewReady relies on this and does not check
    // again.
    if (!DB.DescriptionJson.get(id)) return;
    this._id = id;
    RV.UI.open(DescriptionCtrl);
  }

  override create() {
    super.create();
    const view = this.view!;
    view.btn_close.on("click", () => RV.UI.close(DescriptionCtrl));
    // Leaves the text narrower than its area: 400 becomes 370.
    styleDescription(view.rich_desc, view.desc_layout.width - MARGIN);
  }

  override onViewReady() {
    super.onViewReady();
    const view = this.view!;
    const row = DB.DescriptionJson.get(this._id)!;
    view.label_title.text = row.title;
    view.rich_desc.innerHTML = row.desc;
  }
}
