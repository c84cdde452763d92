import { GG } from "../../common/GameGlobal.ts";
import { Lang } from "../../config/DB.ts";
import { CellCtrl } from "../CellCtrl.ts";
import { BattleWinItemUI } from "../resui/Interface/settlement.ts";

const TEXT_X = 35;

export class BattleWinItemCtrl extends CellCtrl<BattleWinItemView> {
  /** @param isEnterShowInfo before the fight; after it the row also says in words whether the star was won */
  refresh(isEnterShowInfo: boolean, text: string, isComplete: boolean) {
    const { img_lightIcon, img_grayIcon, lab_condition, lab_complete } = this.view!;
    const { COLOR_GOLD_YELLOW, COLOR_GREEN, COLOR_GRAY } = GG.Setting;
    const color = isComplete ? (isEnterShowInfo ? COLOR_GOLD_YELLOW : COLOR_GREEN) : COLOR_GRAY;
    img_lightIcon.visible = isComplete;
    img_grayIcon.visible = !isComplete;
    lab_condition.text = text;
    lab_condition.color = lab_complete.color = color;
    if (isEnterShowInfo) lab_condition.x = TEXT_X;
    lab_complete.visible = !isEnterShowInfo;
    lab_complete.text = Lang(isComplete ? "finish" : "un_finish");
  }
}

/** A star of a stage: what it asks for, and whether that is done. */
export class BattleWinItemView extends BattleWinItemUI {
  override control = new BattleWinItemCtrl(this);
}
