/*
 * Draws the day's tasks, five chests and an activity bar. The list itself is loaded and filled by
 * the base class, which calls showRest once the records are there. Chests are built once in create
 * and only get new data afterwards, so their numbers stay tied to their places. Claiming a chest
 * asks the server, announces what came out, and then redraws the chests and the bar without
 * loading the list again.
 */
import { E } from "../../../../common/E.ts";
import { Gacha } from "../../../../common/names/Gacha.ts";
import { UI } from "../../../../common/names/UI.ts";
import { DBC } from "../../../../config/DBC.ts";
import type { Label } from "../../../../engine/controls/Label.ts";
import type { Node } from "../../../../engine/Node.ts";
import { NetMgr } from "../../../../net/NetMgr.ts";
import { BaseUiCtrl } from "../../../../ui/BaseUiCtrl.ts";
import { oneAtATime } from "../../../../ui/oneAtATime.ts";
import { RedRefreshMgr } from "../../../../ui/red/RedRefreshMgr.ts";
import { ask } from "../../../../ui/refusal.ts";
import { ExperiencedDailyInfosUI } from "../../../../ui/resui/Interface/guide.ts";
import { OnLinesCellView, UIDataType } from "../../../rewards/OnLinesCellView.ts";
import { getExperiencedDailyData } from "../lists.ts";
import { guide } from "../records.ts";
import { ExperiencedTaskItem_activeView } from "./rows.ts";
import { TaskPageCtrl } from "./TaskPageCtrl.ts";

const CHEST_SCALE = 0.6;

/** How far the bar reaches, which has a part for each stage and one to spare. Between two marks it grows evenly. */
export function activityShare(activity: number, stages: readonly number[]): number {
  // Index of the highest stage reached, or -1 below the first one. This relies on stages being in
  // rising order.
  const reached = stages.findLastIndex((stage) => activity >= stage);
  const parts = stages.length + 1;
  if (activity > stages.at(-1)!) return 1;
  // Standing exactly on the last mark leaves the spare part empty: with five stages ending at 50,
  // an activity of 50 gives 5/6, and only 51 fills the bar.
  if (reached === stages.length - 1) return stages.length / parts;
  const from = reached < 0 ? 0 : stages[reached];
  // With stages 10 to 50, an activity of 15 has reached index 0, so the share is (0 + 1 + 5/10) /
  // 6 = 0.25. Below the first stage, reached is -1 and the part starts from 0.
  return (reached + 1 + (activity - from) / (stages[reached + 1] - from)) / parts;
}

export class ExperiencedDailyView extends ExperiencedDailyInfosUI {}

/** The tasks of the day, and chests for whoever has done enough of them. */
@BaseUiCtrl.bindView(ExperiencedDailyView, UI.UICtrlEnum.ExperiencedDailyCtrl)
export class ExperiencedDailyCtrl extends TaskPageCtrl<ExperiencedDailyView> {
  protected readonly rowClass = ExperiencedTaskItem_activeView;
  protected readonly records = getExperiencedDailyData;
  private chests: OnLinesCellView[] = [];

  constructor() {
    super(
      "Interface/guide/ExperiencedDailyInfos",
      "Interface/guide/ExperiencedTaskItem_active",
      "Common/Icos/onLineIcon",
    );
  }

  override create() {
    super.create();
    this.chests = [0, 1, 2, 3, 4].map((i) => {
      const chest = this.view!.node<Node>(`icon_${i}`)!.addChild(new OnLinesCellView());
      chest.scale.set(CHEST_SCALE);
      chest.iconView.control.shownAt = CHEST_SCALE;
      // The server and the labels count chests from 1, the array from 0.
      chest.on("click", () => this.claimChest(i + 1));
      return chest;
    });
  }

  protected override showRest() {
    const view = this.view!;
    const { activesCid, experienceActives } = guide();
    const row = DBC.experienceActives.get(activesCid || 1);
    view.lab_activeNum.text = `${experienceActives}`;
    for (const [i, chest] of this.chests.entries()) {
      const stage = row?.active[i]?.stage;
      const reward = row?.reward[i];
      // A stage of 0 counts as missing too. A chest without a stage or a reward is hidden, and its
      // label is left as it was.
      chest.visible = !!stage && !!reward;
      if (!stage || !reward) continue;
      chest.control.setData(UIDataType.experienDaily, i + 1, { stage, cid: reward.cid, num: reward.count });
      view.node<Label>(`lab_stage${i + 1}`)!.text = `${stage}`;
    }
    const stages = row?.active.map(({ stage }) => stage) ?? [];
    // activityShare needs at least one stage, so an empty list is answered here with an empty bar.
    view.pregressBar_taskPro.value = stages.length > 0 ? activityShare(experienceActives, stages) : 0;
  }

  @oneAtATime
  private async claimChest(stage: number) {
    if (!guide().canGetActivesReward(stage)[0]) return;
    const asked = await ask(NetMgr.inst.rpc.guide.getActivesReward(stage));
    if (!asked) return;
    if (asked.answer) E.event(Gacha.Evt.GACHA_POP_REWARD_PANEL, this, [{ items: [asked.answer] }]);
    E.event(UI.Evt.MAIN_PLAYER_INFO_UPDATE, this);
    void RedRefreshMgr.inst.task();
    // The page may have been closed while the answer was on its way.
    if (this.view) this.showRest();
  }
}
