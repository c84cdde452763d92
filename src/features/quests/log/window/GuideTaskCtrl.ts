/*
 * Shows the main quest as the single row of a list, or the node named "none" if there is no such
 * quest. A press hands the quest to ExperiencedMgr whether it is done or not. The quest is read
 * again on each display and on GUIDE_UPDATE_GUIDE_STATE, so a finished one makes room for what
 * follows.
 */
import { E } from "../../../../common/E.ts";
import { Guide } from "../../../../common/names/Guide.ts";
import { UI } from "../../../../common/names/UI.ts";
import { DBC } from "../../../../config/DBC.ts";
import type { GuideDatas } from "../../../../model/quest/questRecords.ts";
import { isDone } from "../../../../model/quest/questRecords.ts";
import { BaseUiCtrl } from "../../../../ui/BaseUiCtrl.ts";
import { CellCtrl } from "../../../../ui/CellCtrl.ts";
import { GuideTaskItemUI, GuideTaskUI } from "../../../../ui/resui/Interface/guide.ts";
import { ExperiencedMgr } from "../ExperiencedMgr.ts";
import { light } from "./lamps.ts";

const LAMP = 40;
const GAP = 10;

/** The main quest as a row. */
class GuideTaskItemCtrl extends CellCtrl<GuideTaskItemView> {
  private quest?: GuideDatas = undefined;

  constructor(view: GuideTaskItemView) {
    super(view);
    view.btn.on("click", this.press, this);
  }

  setData(quest: GuideDatas) {
    this.quest = quest;
    const { lab_taskName, lab_process, lab_taskCount, list_light, btn } = this.view!;
    const { name, rewardPoint } = DBC.guide.need(quest.guideId);
    // Only the first counter of the first condition is shown. Without one the label reads 0/0, and
    // light takes a total of 0 as complete.
    const { count = 0, total = 0 } = quest.guideComplete[0]?.guideCompleteData[0] ?? {};
    lab_taskName.text = name;
    lab_process.text = `${count}/${total}`;
    lab_taskCount.text = `${rewardPoint}`;
    // For 3 of 4 the percentage is 75, which makes the list 50 * 7 + 0.5 * 40 = 370 wide: seven
    // lamps and half of the eighth.
    light(list_light, count, total, LAMP, GAP);
    btn.skin = `res/guide/${isDone(quest) ? "btn_0000" : "btn_0002"}.png`;
    btn.label = isDone(quest) ? "领 取" : "前 往";
  }

  private press() {
    const quest = this.quest!;
    // An unfinished quest leads the player elsewhere, so the window goes first. For a finished one
    // it stays open while the reward is taken.
    if (!isDone(quest)) E.event(UI.Evt.CLOSE_GUIDEMAIN_UI, this);
    ExperiencedMgr.inst.experGotoOrFinish_guide(quest.guideId);
  }
}
export class GuideTaskItemView extends GuideTaskItemUI {
  override control = new GuideTaskItemCtrl(this);
}

export class GuideTaskView extends GuideTaskUI {}

@BaseUiCtrl.bindView(GuideTaskView, UI.UICtrlEnum.GuideTaskCtrl)
export class GuideTaskCtrl extends BaseUiCtrl<GuideTaskView> {
  constructor() {
    super();
    for (const scene of ["GuideTask", "GuideTaskItem"]) this.addUrl(`resui/Interface/guide/${scene}.json`);
  }

  override create() {
    super.create();
    const { list_task: list } = this.view!;
    list.itemRender = GuideTaskItemView;
    list.renderHandler = (row: GuideTaskItemView, i) => row.control.setData(list.array[i]);
  }

  override onViewDisplay() {
    super.onViewDisplay();
    this.hear(Guide.Evt.GUIDE_UPDATE_GUIDE_STATE, this.refresh);
    this.refresh();
  }

  private refresh() {
    const quest = ExperiencedMgr.inst.getMainExperData();
    this.view!.list_task.array = quest ? [quest] : [];
    this.view!.childByName("none")!.visible = !quest;
  }
}
