/*
 * Draws one daily stage as a card and opens its sheet on a click. The list calls setData with a
 * stage id, which looks up the row, asks the player's storyInstance whether it can be fought and
 * switches the card between its open and closed look. A call of setSelect then adds the highlight.
 */
import { UI } from "../../../common/names/UI.ts";
import { RV } from "../../../common/RV.ts";
import { DBC } from "../../../config/DBC.ts";
import { LevelDifficulty } from "../../../model/chapters/storyTypes.ts";
import { NetMgr } from "../../../net/NetMgr.ts";
import { CellCtrl } from "../../../ui/CellCtrl.ts";
import { openScreen } from "../../../ui/openScreen.ts";
import { DailyActionListCellUI } from "../../../ui/resui/Interface/world.ts";
import { conditionsOf } from "../sheet/stageSheet.ts";

const { ChapterInfoCtrl } = UI.UICtrlEnum;

/** What only today or the purse forbids looks open all the same. */
const FOR_NOW = ["times_max", "cost_not_enough"];

export class DailyActionListCellCtrl extends CellCtrl<DailyActionListCellView> {
  private stage = 0;

  constructor(view: DailyActionListCellView) {
    super(view);
    view.on("click", this.choose, this);
  }

  setData(stage: number) {
    const row = DBC.storyInstanceEasyChapter.get(stage);
    // An id without a row leaves the card, and the stage a click opens, as they were.
    if (!row) return;
    this.stage = stage;
    const view = this.view!;
    const [ok, code] = NetMgr.inst.player.storyInstance.canFight(LevelDifficulty.Easy, stage);
    // For example, [false, "times_max"] still gives the open look with its strength shown, while
    // any code outside FOR_NOW shows the closed look and the condition.
    const isOpen = ok || FOR_NOW.includes(code);
    const look = `res/DailyAction/${isOpen ? "no_select" : "no_open"}`;
    view.img_bg_l.skin = `${look}_l.png`;
    view.img_bg_r.skin = `${look}_r.png`;
    view.lab_fight.visible = view.clip_fight.visible = isOpen;
    view.clip_fight.value = String(row.totalCombatEffectiveness);
    view.box_condition2.visible = view.img_noOpenTip.visible = !isOpen;
    // There is room for the first condition only; a stage without conditions gets an empty text.
    view.rich2.innerHTML = conditionsOf(row)[0]?.text ?? "";
    view.lab_name.text = row.prefixName;
    // The highlight is cleared here, so setSelect has to come after setData.
    view.img_lv.visible = view.img_selectBg.visible = false;
  }

  setSelect(isChosen: boolean) {
    this.view!.img_selectBg.visible = isChosen;
  }

  /** Its sheet opens beside the list. */
  private choose() {
    RV.UI.close(ChapterInfoCtrl);
    openScreen(ChapterInfoCtrl, [this.stage]);
  }
}

/** A daily stage. */
export class DailyActionListCellView extends DailyActionListCellUI {
  override control = new DailyActionListCellCtrl(this);
}
