/*
 * Pairs each row view of the quest pages with a controller built on TaskRowCtrl. The view creates
 * its controller and passes itself in; the controller reaches back through `view`. Subclasses
 * override only what differs: the names of reward parts, the brackets, how a record turns into a
 * RowState, and which buttons listen and show. A view without such differences uses TaskRowCtrl
 * directly.
 */
import type { GuideDatas } from "../../../../model/quest/questRecords.ts";
import { isDone } from "../../../../model/quest/questRecords.ts";
import { TaskState } from "../../../../model/quest/questTypes.ts";
import {
  ExperiencedAchieves_CellUI,
  ExperiencedHeroTask_CellUI,
  ExperiencedNoviceTask_CellUI,
  ExperiencedTaskItem_activeUI,
  ExperiencedTaskItemUI,
} from "../../../../ui/resui/Interface/guide.ts";
import { guide } from "../records.ts";
import { RowState, TaskRowCtrl } from "./TaskRowCtrl.ts";

// The rows of the pages, as far as they differ.

export class ExperiencedNoviceTask_CellView extends ExperiencedNoviceTask_CellUI {
  override control = new TaskRowCtrl(this);
}

class ExperiencedAchieves_CellCtrl extends TaskRowCtrl<ExperiencedAchieves_CellView> {
  protected override readonly rewardBox = "view_rewards";
}
export class ExperiencedAchieves_CellView extends ExperiencedAchieves_CellUI {
  override control = new ExperiencedAchieves_CellCtrl(this);
}

class ExperiencedHeroTask_CellCtrl extends TaskRowCtrl<ExperiencedHeroTask_CellView> {
  protected override readonly rewardNames = ["view_icon"];
}
export class ExperiencedHeroTask_CellView extends ExperiencedHeroTask_CellUI {
  override control = new ExperiencedHeroTask_CellCtrl(this);
}

/** A task of the day. */
class ExperiencedActiveTaskItemCtrl extends TaskRowCtrl<ExperiencedTaskItem_activeView> {
  protected override readonly isTask = true;
  protected override readonly brackets = "()";

  /**
   * Complete has to be asked first: a task that is over can still have its counts met, and isDone
   * alone would turn it into Done. A record without an entry in everyDayTask is judged by its
   * counts.
   */
  protected override stateOf(record: GuideDatas): RowState {
    if (guide().everyDayTask[record.guideId]?.state === TaskState.Complete) return RowState.Over;
    return isDone(record) ? RowState.Done : RowState.Open;
  }
}
export class ExperiencedTaskItem_activeView extends ExperiencedTaskItem_activeUI {
  override control = new ExperiencedActiveTaskItemCtrl(this);
}

/** A quest of the adventure, with a button for each thing to do. */
class ExperiencedTaskItemCtrl extends TaskRowCtrl<ExperiencedTaskItemView> {
  protected override readonly rewardBox = "box_icon";
  protected override readonly rewardNames = ["icon_reward1", "icon_reward2", "icon_reward3"];
  protected override readonly brackets = "()";

  protected override listen() {
    const { button_goto, button_getReward } = this.view!;
    // Both buttons share one handler, so the click itself doesn't separate going there from
    // claiming.
    for (const button of [button_goto, button_getReward]) button.on("click", this.press, this);
  }

  protected override textOf({ desc }: { desc: string }) {
    return desc;
  }

  /**
   * The two conditions exclude each other, so at most one button shows; a row that is Over shows
   * neither.
   */
  protected override showButton() {
    const { button_goto, button_getReward } = this.view!;
    button_goto.visible = this.state === RowState.Open;
    button_getReward.visible = this.state === RowState.Done;
  }
}
export class ExperiencedTaskItemView extends ExperiencedTaskItemUI {
  override control = new ExperiencedTaskItemCtrl(this);
}
