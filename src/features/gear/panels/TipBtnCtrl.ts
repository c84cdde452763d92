/*
 * Draws one entry of the button column and turns a press into the event that the entry names.
 * press reads the stored entry without a check, so setData has to come first.
 */
import { E } from "../../../common/E.ts";
import { Lang } from "../../../config/DB.ts";
import type { Node } from "../../../engine/Node.ts";
import { CellCtrl } from "../../../ui/CellCtrl.ts";
import { TipBtnUI } from "../../../ui/resui/Interface/tip.ts";
import type { PanelButton } from "./panel.ts";

const GOLD = { skin: "res/kit/gold.png", labelColors: "#5a3413" };

/** A button in the column beside a panel. */
export class TipBtnCtrl extends CellCtrl<TipBtnView> {
  private entry?: PanelButton;

  constructor(view: TipBtnView) {
    super(view);
    view.btn_common.on("click", this.press, this);
  }

  setData(entry: PanelButton) {
    this.entry = entry;
    const { btn_common: button } = this.view!;
    button.label = Lang(entry.name);
    // Nothing here takes the gold off again. PanelHost.fillColumn makes a new view for each entry,
    // so none carries over.
    if (entry.isMain) Object.assign(button, GOLD);
    const dot = button.childByName<Node>("sp_redPoint");
    if (dot) dot.visible = entry.isShowRed ?? false;
  }

  private press() {
    const { evt, item, artifact, wingGem } = this.entry!;
    // The event goes out once for each thing the entry holds, and not at all if it holds none.
    for (const thing of [item, artifact, wingGem]) if (thing) E.event(evt, this, [thing]);
  }
}

export class TipBtnView extends TipBtnUI {
  override control = new TipBtnCtrl(this);
}
