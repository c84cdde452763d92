/*
 * Lists the kinds of daily stages, and gives each cell its kind together with the ids of that
 * kind's stages. The create method wires the buttons and the render handler, and onViewReady then
 * supplies GG.DailyLevelMapArr, the array which that handler reads by index.
 */
import { GG } from "../../../common/GameGlobal.ts";
import { UI } from "../../../common/names/UI.ts";
import { RV } from "../../../common/RV.ts";
import { BaseUiCtrl } from "../../../ui/BaseUiCtrl.ts";
import { CurrencyBarView } from "../../../ui/CurrencyBarView.ts";
import { DailyActionLevelMapUI } from "../../../ui/resui/Interface/world.ts";
import { dailyStages } from "../dailyStages.ts";
import { DailyActionCellView } from "./DailyActionCellView.ts";

const { DailyActionLevelMapCtrl: ID } = UI.UICtrlEnum;

export class DailyActionLevelMapView extends DailyActionLevelMapUI {}

/** What can be played a few times a day. */
@BaseUiCtrl.bindView(DailyActionLevelMapView, ID)
export class DailyActionLevelMapCtrl extends BaseUiCtrl<DailyActionLevelMapView> {
  constructor() {
    super();
    this.addUrl("resui/Interface/world/DailyActionLevelMap.json");
    this.addUrl("resui/Interface/world/DailyActionCell.json");
    this.addUrl("resui/Common/CurrencyBar.json");
    this.addUrl("res/atlas/res/DailyAction.atlas");
  }

  override create() {
    super.create();
    const { list_levels, btn_back, btn_home, btn_funcName, box_currency } = this.view!;
    btn_funcName.label = "副本";
    box_currency.addChild(new CurrencyBarView());
    for (const button of [btn_back, btn_home]) button.on("click", () => RV.UI.close(ID));
    list_levels.itemRender = DailyActionCellView;
    // The cell gets ids only, in the order of dailyStages, so the easiest stage comes first. The
    // table is filtered and sorted anew for each cell that is rendered.
    list_levels.renderHandler = ({ control }: DailyActionCellView, i) => {
      const kind = list_levels.array[i];
      control.setData(
        kind,
        dailyStages(kind).map(({ id }) => id),
      );
    };
  }

  override onViewReady() {
    super.onViewReady();
    this.view!.list_levels.array = GG.DailyLevelMapArr;
  }
}
