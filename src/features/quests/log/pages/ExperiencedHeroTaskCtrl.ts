/*
 * Lists the daily hero tasks, those still running first and the finished ones after them. Loading,
 * drawing and redrawing are left to the base class, and this page only supplies the row class, the
 * scenes and the records.
 */
import { UI } from "../../../../common/names/UI.ts";
import { DBC } from "../../../../config/DBC.ts";
import { GuideType } from "../../../../model/quest/questTypes.ts";
import { BaseUiCtrl } from "../../../../ui/BaseUiCtrl.ts";
import { ExperiencedHeroTaskUI } from "../../../../ui/resui/Interface/guide.ts";
import { getExperiencedByType } from "../lists.ts";
import { guide } from "../records.ts";
import { ExperiencedHeroTask_CellView } from "./rows.ts";
import { TaskPageCtrl } from "./TaskPageCtrl.ts";

export class ExperiencedHeroTaskView extends ExperiencedHeroTaskUI {}

/** What heroes can do every day. */
@BaseUiCtrl.bindView(ExperiencedHeroTaskView, UI.UICtrlEnum.ExperiencedHeroTaskCtrl)
export class ExperiencedHeroTaskCtrl extends TaskPageCtrl<ExperiencedHeroTaskView> {
  protected readonly rowClass = ExperiencedHeroTask_CellView;

  constructor() {
    super("Interface/guide/ExperiencedHeroTask", "Interface/guide/ExperiencedHeroTask_Cell");
  }

  protected async records() {
    // Completed records of all kinds share one object, so the type is looked up in the table. An
    // id without a row there is dropped.
    const over = Object.values(guide().completed).filter(
      ({ guideId }) => DBC.guide.get(guideId)?.type === GuideType.EveryDay,
    );
    return [...(await getExperiencedByType(GuideType.EveryDay)), ...over];
  }
}
