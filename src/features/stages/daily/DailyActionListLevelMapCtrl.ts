/*
 * Lists the daily stages of the kind given in the screen's params and keeps the sheet of the
 * chosen one open beside them. The chosen id lives in a static field: selectHandler writes it, and
 * the render handler compares each card with it. On opening, onViewReady fills the list, picks the
 * stage that lastStage answers, scrolls there and opens its sheet. Leaving closes the sheet
 * together with the list.
 */
import { UI } from "../../../common/names/UI.ts";
import { RV } from "../../../common/RV.ts";
import { BaseUiCtrl } from "../../../ui/BaseUiCtrl.ts";
import { CurrencyBarView } from "../../../ui/CurrencyBarView.ts";
import { openScreen } from "../../../ui/openScreen.ts";
import { DailyActionListLevelMapUI } from "../../../ui/resui/Interface/world.ts";
import { dailyStages, lastStage } from "../dailyStages.ts";
import { DailyActionListCellView } from "./DailyActionListCellView.ts";

const { DailyActionListLevelMapCtrl: ID, ChapterInfoCtrl } = UI.UICtrlEnum;

export class DailyActionListLevelMapView extends DailyActionListLevelMapUI {}

/** The daily stages of one kind. That of the last time is chosen. */
@BaseUiCtrl.bindView(DailyActionListLevelMapView, ID)
export class DailyActionListLevelMapCtrl extends BaseUiCtrl<
  DailyActionListLevelMapView,
  "DailyActionListLevelMapCtrl"
> {
  /**
   * Holds a stage id, not an index, and being static it outlives the screen.
   */
  static lastTimelevelMapID?: number;

  constructor() {
    super();
    this.addUrl("resui/Interface/world/DailyActionListLevelMap.json");
    this.addUrl("resui/Interface/world/DailyActionListCell.json");
    this.addUrl("resui/Common/CurrencyBar.json");
    this.addUrl("res/atlas/res/DailyAction.atlas");
  }

  override create() {
    super.create();
    const { list_levelMap: list, btn_back, btn_home, btn_funcName, box_currency } = this.view!;
    btn_funcName.label = "副本";
    box_currency.addChild(new CurrencyBarView());
    for (const button of [btn_back, btn_home]) {
      button.on("click", () => {
        RV.UI.close(ChapterInfoCtrl);
        RV.UI.close(ID);
      });
    }
    list.itemRender = DailyActionListCellView;
    list.renderHandler = ({ control }: DailyActionListCellView, i) => {
      control.setData(list.array[i]);
      // This follows setData, which hides the highlight.
      control.setSelect(list.array[i] === DailyActionListLevelMapCtrl.lastTimelevelMapID);
    };
    list.selectHandler = (i) => {
      // A negative index means that nothing is selected; the last id stays.
      if (i < 0) return;
      DailyActionListLevelMapCtrl.lastTimelevelMapID = list.array[i];
      // Cards are marked only while they render, so the old and the new choice both need a redraw.
      list.refresh();
    };
  }

  override onViewReady() {
    super.onViewReady();
    const [kind = 0] = this.params ?? [];
    const stages = dailyStages(kind).map(({ id }) => id);
    const last = lastStage(kind);
    const { list_levelMap: list } = this.view!;
    list.array = stages;
    // A kind without stages has no last one, and a remembered id may be missing from the table;
    // indexOf would then answer -1.
    if (last === undefined || !stages.includes(last)) return;
    list.selectedIndex = stages.indexOf(last);
    list.scrollToIndex(list.selectedIndex);
    openScreen(ChapterInfoCtrl, [last]);
  }
}
