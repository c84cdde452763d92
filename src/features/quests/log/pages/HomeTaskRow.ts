/*
 * Draws a task that belongs to a piece of furniture or a suit of the home, and handles its two
 * buttons. The view creates its control, and setData stores the entry that the button handlers
 * later act on. What the main button does depends on the state of the record: it completes the
 * task, opens the home, or leads the player to the task. Both handlers end by sending the event on
 * which the pages of the log redraw themselves.
 */
import { E } from "../../../../common/E.ts";
import { GG } from "../../../../common/GameGlobal.ts";
import { Guide } from "../../../../common/names/Guide.ts";
import { UI } from "../../../../common/names/UI.ts";
import { RV } from "../../../../common/RV.ts";
import { DBC } from "../../../../config/DBC.ts";
import type { Node } from "../../../../engine/Node.ts";
import { CabinType } from "../../../../model/home/homeTypes.ts";
import type { decorateTask } from "../../../../model/quest/questRecords.ts";
import { GuideFinishType, TaskState, TaskType } from "../../../../model/quest/questTypes.ts";
import { NetMgr } from "../../../../net/NetMgr.ts";
import { CellCtrl } from "../../../../ui/CellCtrl.ts";
import type { IconView } from "../../../../ui/icon/IconView.ts";
import { showRewards } from "../../../../ui/icon/showRewards.ts";
import { oneAtATime } from "../../../../ui/oneAtATime.ts";
import { openScreen } from "../../../../ui/openScreen.ts";
import { ask } from "../../../../ui/refusal.ts";
import { ExperiencedCarrierHome_CellUI } from "../../../../ui/resui/Interface/guide.ts";
import { ExperiencedMgr } from "../ExperiencedMgr.ts";
import { getAllFinishCondition, getExperiencedRewardsInfo } from "../records.ts";

const STARS = [0, 1, 2, 3, 4, 5, 6];
const { GetItem, GetDecrate, CostItem } = GuideFinishType;
const { Item, Decrate } = UI.Icon.Em;

const CAPTIONS = {
  [TaskState.Abandon]: "放弃",
  [TaskState.Unclaimed]: "激活",
  [TaskState.Received]: "前往",
  [TaskState.Complete]: "完成",
};

/** With the key that the task has in the player's state. */
export interface HomeTask {
  readonly key: number;
  readonly record: decorateTask;
}

const colorOf = (isEnough: boolean) => (isEnough ? GG.Setting.COLOR_GREEN : GG.Setting.COLOR_RED);

/** What a decoration of the home ship asks for. */
class ExperiencedCarrierHome_CellCtrl extends CellCtrl<ExperiencedCarrierHome_CellView> {
  /**
   * Set by setData, which has to run before a button is pressed.
   */
  private entry!: HomeTask;

  constructor(view: ExperiencedCarrierHome_CellView) {
    super(view);
    view.button_finish.on("click", this.press, this);
    view.btn_close.on("click", this.giveUp, this);
  }

  private get kind(): TaskType {
    // Records with a suitId are tasks of a suit. The server gets this kind together with the key.
    return this.entry.record.suitId ? TaskType.Suit : TaskType.Decorate;
  }

  setData(entry: HomeTask) {
    this.entry = entry;
    const view = this.view!;
    const { taskId, state } = entry.record;
    const { name, desc, starLevel } = DBC.task.need(taskId);
    view.lab_name.text = name;
    view.lab_tip.text = desc;
    // The stars count from 0, so a starLevel of 3 shows img_xin00 to img_xin02.
    for (const star of STARS) view.node<Node>(`img_xin0${star}`)!.visible = star < starLevel;
    view.lab_btnText.text = CAPTIONS[state];
    view.btn_close.visible = state === TaskState.Received;
    // The false picks the rewards of a task, not of a guide.
    showRewards([view.UIView_0, view.UIView_1], getExperiencedRewardsInfo(taskId, false));
    this.showProgress(entry.record);
  }

  /** Things are shown themselves, anything else by its count. */
  private showProgress({ taskId, task }: decorateTask) {
    const view = this.view!;
    const icons: readonly IconView[] = [view.iconView0, view.iconView1];
    // Cells are used again for other entries, so whatever the last one showed is hidden first.
    for (const part of [view.box_Views, view.box_Texts, ...icons]) part.visible = false;
    // The indexes i and j lead to the same places in the player's progress as in the table, so
    // skipped conditions must still be counted.
    for (const [i, group] of getAllFinishCondition(taskId, true).entries()) {
      for (const [j, [kind, , total, target = 0]] of group.entries()) {
        if (kind === CostItem) continue;
        // Progress that isn't recorded yet reads as 0.
        const count = task.guideComplete[i]?.guideCompleteData[j]?.count ?? 0;
        const isThing = kind === GetItem || kind === GetDecrate;
        view.box_Views.visible = isThing;
        view.box_Texts.visible = !isThing;
        // The row has two icons, so a thing at a third place or later isn't drawn.
        if (isThing && icons[j]) {
          icons[j].visible = true;
          icons[j].control.setData(kind === GetItem ? Item : Decrate, target);
          // One of two reads 1/2 in red, and 2/2 turns green.
          icons[j].control.setCount(`${count}/${total}`, colorOf(count >= total));
        } else if (!isThing) {
          view.lab_num.text = `${count}`;
          view.lab_num.color = colorOf(count >= total);
          view.lab_needNum.text = `/${total}`;
        }
      }
    }
  }

  @oneAtATime
  private async press() {
    const { key, record } = this.entry;
    const { guide } = NetMgr.inst.rpc;
    // Only this branch waits for the server, so the event below is sent after its answer has come.
    if (record.state === TaskState.Complete) await ask(guide.completeDecrateTask(this.kind, key));
    else if (record.state === TaskState.Unclaimed) {
      // The home gets the whole record, and the log closes to make way for it.
      openScreen(UI.UICtrlEnum.CarrierHomeMainCtrl, [CabinType.Dormitory, record]);
      RV.UI.close(UI.UICtrlEnum.ExperiencedMainCtrl);
    } else if (record.state === TaskState.Received) {
      // The log closes before the player is led away.
      RV.UI.close(UI.UICtrlEnum.ExperiencedMainCtrl);
      ExperiencedMgr.inst.experiencedGoto_task(record.taskId);
    }
    E.event(Guide.Evt.GUIDE_UPDATE_GUIDE_STATE, this);
  }

  @oneAtATime
  private async giveUp() {
    // The key, not the taskId, tells the server which task to drop.
    await ask(NetMgr.inst.rpc.guide.delDecrateTask(this.kind, this.entry.key));
    E.event(Guide.Evt.GUIDE_UPDATE_GUIDE_STATE, this);
  }
}
export class ExperiencedCarrierHome_CellView extends ExperiencedCarrierHome_CellUI {
  /**
   * The control's constructor reaches for the buttons at once. Field initialisers run after the
   * parent constructor, so the buttons have to be there by then.
   */
  override control = new ExperiencedCarrierHome_CellCtrl(this);
}
