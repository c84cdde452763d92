/*
 * Shows one novice stage with its four errands, its rewards and the button that claims it. The
 * base class first calls records, which stores the id of the stage and hands on only the errands,
 * and then showRest, which draws the rest from that id. The button claims whatever stage was
 * stored last.
 */
import { E } from "../../../../common/E.ts";
import { Evt } from "../../../../common/Evt.ts";
import { UI } from "../../../../common/names/UI.ts";
import { DBC } from "../../../../config/DBC.ts";
import type { Node } from "../../../../engine/Node.ts";
import type { GuideDatas } from "../../../../model/quest/questRecords.ts";
import { BaseUiCtrl } from "../../../../ui/BaseUiCtrl.ts";
import type { IconView } from "../../../../ui/icon/IconView.ts";
import { showRewards } from "../../../../ui/icon/showRewards.ts";
import { ExperiencedNoviceTaskUI } from "../../../../ui/resui/Interface/guide.ts";
import { ExperiencedMgr } from "../ExperiencedMgr.ts";
import { getExperiencedNoviceData } from "../lists.ts";
import { getExperiencedRewardsInfo, onCheckExperComplete } from "../records.ts";
import { ExperiencedNoviceTask_CellView } from "./rows.ts";
import { TaskPageCtrl } from "./TaskPageCtrl.ts";

const ERRANDS = 4;
const BADGES = [1, 2, 3, 4, 5, 6];

export class ExperiencedNoviceTaskView extends ExperiencedNoviceTaskUI {}

/** The first steps, four errands at a time. */
@BaseUiCtrl.bindView(ExperiencedNoviceTaskView, UI.UICtrlEnum.ExperiencedNoviceTaskCtrl)
export class ExperiencedNoviceTaskCtrl extends TaskPageCtrl<ExperiencedNoviceTaskView> {
  protected readonly rowClass = ExperiencedNoviceTask_CellView;
  private stage = 0;

  constructor() {
    super("Interface/guide/ExperiencedNoviceTask", "Interface/guide/ExperiencedNoviceTask_Cell");
  }

  override create() {
    super.create();
    this.view!.button_finish.on("click", this.claim, this);
  }

  protected async records() {
    const [stage, ...errands] = getExperiencedNoviceData();
    // Zero stands for no stage, and showRest then hides the novice picture.
    this.stage = stage?.guideId ?? 0;
    // Any other number of errands gives an empty list, for which the base class shows its label
    // that all is done.
    return errands.length === ERRANDS ? errands : [];
  }

  protected override showRest(errands: readonly (GuideDatas | undefined)[]) {
    const view = this.view!;
    const row = DBC.guide.get(this.stage);
    view.img_novice.visible = !!row;
    if (!row) return;
    // An errand without a record counts as not done.
    const done = errands.filter((errand) => errand && onCheckExperComplete(errand.guideId)).length;
    // The marks show how many errands are over, not which: with three done, img_task1 to img_task3
    // are visible whatever their order.
    for (let i = 0; i < ERRANDS; i++) view.node<Node>(`img_task${i + 1}`)!.visible = i < done;
    for (const badge of BADGES) view.node<Node>(`box_pointReward${badge}`)!.visible = badge === row.group;
    const cells = [0, 1, 2, 3].map((i) => view.node<IconView>(`icon_reward${i}`));
    showRewards(cells, getExperiencedRewardsInfo(row.id, true));
    view.button_finish.visible = done === ERRANDS;
    // Shown exactly while the finish button is hidden, as done can't go beyond the four errands.
    view.lab_tipMsg.visible = done < ERRANDS;
  }

  private claim() {
    ExperiencedMgr.inst.finishExperienced_guide(this.stage);
    E.event(Evt.TIP_NOTICE, this, ["开启下个新手阶段"]);
  }
}
