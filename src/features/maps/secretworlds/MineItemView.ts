/*
 * Labels a ruin's marker with its quality and opens the ruin's window on a click.
 */
import { UI } from "../../../common/names/UI.ts";
import { RV } from "../../../common/RV.ts";
import { DBC } from "../../../config/DBC.ts";
import type { SecretWorldInfo } from "../../../net/answers.ts";
import { CellCtrl } from "../../../ui/CellCtrl.ts";
import { MineItemUI } from "../../../ui/resui/Interface/world.ts";
import type { RemainsData } from "./RemainsMgr.ts";

export class MineItemCtrl extends CellCtrl<MineItemView> {
  setData(data: RemainsData, world: number, info: SecretWorldInfo) {
    const view = this.view!;
    view.lab_quality.text = String(DBC.historicalRemains.get(data.remainsInfo.cid)?.quality ?? "");
    // Hands over the ruin object itself. `RemainsMgr` replaces `remainsInfo` inside it, so a click
    // long after `setData` still brings the newer state.
    view.on("click", () => RV.UI.open(UI.UICtrlEnum.RemainsCtrl, null, [world, data, info]));
  }
}

/** Marks a ruin on the map of its secret world. */
export class MineItemView extends MineItemUI {
  override control = new MineItemCtrl(this);

  constructor() {
    super();
    this.anchorX = this.anchorY = 0.5;
  }
}
