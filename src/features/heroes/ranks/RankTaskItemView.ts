/*
 * Shows one task with its count and just one of four buttons: completed, finish, go, or not open.
 * setData reads the text from the guide table and the state from ExperiencedMgr, and keeps the
 * quest id for the clicks that come later. Going to a task also sends the events that close the
 * rank and experience screens.
 */
import { E } from "../../../common/E.ts";
import { Evt } from "../../../common/Evt.ts";
import { UI } from "../../../common/names/UI.ts";
import { DBC } from "../../../config/DBC.ts";
import { CellCtrl } from "../../../ui/CellCtrl.ts";
import { RankTaskItemUI } from "../../../ui/resui/Interface/rankup.ts";
import { ExperiencedMgr } from "../../quests/log/ExperiencedMgr.ts";

const DONE = "#a9e469";
const LOCKED_TEXT = "暂未开启，请先完成前置任务";

/** One of the tasks that an advancement takes. */
export class RankTaskItemCtrl extends CellCtrl<RankTaskItemView> {
  private quest = 0;

  constructor(view: RankTaskItemView) {
    super(view);
    view.btn_finish.on("click", () => ExperiencedMgr.inst.experGotoOrFinish_guide(this.quest));
    view.btn_go.on("click", this.go, this);
    view.btn_notOpen.on("click", () => E.event(Evt.TIP_NOTICE, this, [LOCKED_TEXT]));
  }

  setData(quest: number) {
    this.quest = quest;
    const view = this.view!;
    const quests = ExperiencedMgr.inst;
    const { name, desc } = DBC.guide.need(quest);
    const isComplete = quests.onCheckExperComplete(quest);
    // Undefined while the quest has no running record, which is what separates a task not yet open
    // from one at 0.
    const progress = quests.getExperDataById(quest)?.guideComplete[0]?.guideCompleteData[0];
    // The running record's total goes first, then the one from the quest's conditions, and at last
    // 1.
    const total = progress?.total ?? quests.getAllFinishCondition(quest)[0]?.[0]?.[2] ?? 1;
    // A completed task shows its full total whatever the record says. Otherwise the count is
    // capped, so 7 of 5 reads 5/5.
    const count = isComplete ? total : Math.min(progress?.count ?? 0, total);

    view.lab_title.text = name;
    view.lab_task.text = desc;
    view.img_bg.skin = `res/common2/${isComplete ? "bg_tiao" : "bg_tiao_unlock"}.png`;
    view.lab_reward.innerHTML = `<span color='${DONE}'>${count}</span>/${total}`;
    view.btn_completed.visible = isComplete;
    view.btn_finish.visible = !isComplete && !!progress && count >= total;
    view.btn_go.visible = !isComplete && !!progress && count < total;
    view.btn_notOpen.visible = !isComplete && !progress;
  }

  private go() {
    ExperiencedMgr.inst.experGotoOrFinish_guide(this.quest);
    E.event(UI.Evt.CLOSE_RANK_UI, this);
    E.event(UI.Evt.CLOSE_EXP_UI, this);
  }
}

export class RankTaskItemView extends RankTaskItemUI {
  override control = new RankTaskItemCtrl(this);
}
