/*
 * Shows one kind of daily stages as a cell and opens its list of levels on a tap. setData decides
 * from the easiest stage and the kind's picture whether there is anything to show, and keeps the
 * result in hasStages and kind, which the click handler reads later.
 */
import { UI } from "../../../common/names/UI.ts";
import { DBC } from "../../../config/DBC.ts";
import { CellCtrl } from "../../../ui/CellCtrl.ts";
import { openScreen } from "../../../ui/openScreen.ts";
import { DailyActionCellUI } from "../../../ui/resui/Interface/world.ts";
import { DailyActionType } from "../dailyStages.ts";
import { conditionsOf, isCleared, timesToday } from "../sheet/stageSheet.ts";

/** Names of the pictures. */
const ART: Partial<Record<number, string>> = {
  [DailyActionType.Gold]: "gold",
  [DailyActionType.Exp]: "exp",
  [DailyActionType.Boos]: "boss",
  [DailyActionType.collection]: "collection",
};

export class DailyActionCellCtrl extends CellCtrl<DailyActionCellView> {
  private kind = DailyActionType.none;
  private hasStages = false;

  constructor(view: DailyActionCellView) {
    super(view);
    view.on("click", () => {
      // The cell is marked even when there is nothing to open; the next setData takes the mark
      // away.
      view.img_select.visible = true;
      if (this.hasStages) openScreen(UI.UICtrlEnum.DailyActionListLevelMapCtrl, [this.kind]);
    });
  }

  /** @param stages the easiest first */
  setData(kind: DailyActionType, stages: readonly number[]) {
    const { img_select, img_top, img_bottom, img_open, lab_tip, lab_num, lab_openTip } = this.view!;
    const easiest = DBC.storyInstanceEasyChapter.get(stages[0]);
    // Undefined for an empty list, an unknown stage or a kind without a picture; all three show
    // only lab_tip.
    const art = easiest && ART[kind];
    this.kind = kind;
    this.hasStages = art !== undefined;
    img_select.visible = false;
    img_top.visible = img_bottom.visible = lab_num.visible = this.hasStages;
    lab_tip.visible = !this.hasStages;
    // Locked while the stage before the easiest one isn't cleared. A prevID of 0 means there is
    // none to clear.
    img_open.visible = this.hasStages && easiest!.prevID > 0 && !isCleared(easiest!.prevID);
    // Pictures and count keep their old values but are hidden by now.
    if (!art) return;
    img_top.skin = `res/DailyAction/${art}_top.png`;
    img_bottom.skin = `res/DailyAction/${art}_bottom.png`;
    lab_openTip.text = conditionsOf(easiest)[0]?.text ?? "";
    // A stage without a count for today shows 0/0.
    const { used = 0, limit = 0 } = timesToday(easiest) ?? {};
    lab_num.text = `今日次数:${used}/${limit}`;
  }
}

/** A kind of daily stages. */
export class DailyActionCellView extends DailyActionCellUI {
  override control = new DailyActionCellCtrl(this);
}
