import type { Touch } from "../../../engine/Touch.ts";
import type { StoryCommand } from "../../../story/timeline/commands.ts";
import { EditTimeLineTitleUI } from "../../../ui/resui/Interface/editGameStory.ts";
import { UIMgr } from "../UIMgr.ts";
import { EditFrameSelectPopView } from "./EditFrameSelectPopView.ts";
import type { EditTimeLinePanelCtrl } from "./EditTimeLinePanelCtrl.ts";

/** Stands before an actor's row: finds him on the map, folds his commands, and offers more at a right click. */
export class EditTimeLineTitleView extends EditTimeLineTitleUI {
  /** @param storyCMD any of his commands, which all name him */
  constructor(panel: EditTimeLinePanelCtrl, tid: number, storyCMD: StoryCommand) {
    super();
    const { owner } = panel;
    this.lab_objUID.text = `Tid:${tid}`;
    this.lab_name.text = owner.stage.nameOf(storyCMD);
    this.btn_showAllFrame.angle = panel.isUnfolded(tid) ? -90 : 90;
    this.btn_showAllFrame.on("click", () => panel.fold(tid));
    this.btn_loc.on("click", () => owner.locate(storyCMD));
    this.on("rightClick", ({ stageX, stageY }: Touch) => {
      UIMgr.openUI(EditFrameSelectPopView, panel, tid, stageX, stageY);
    });
  }
}
