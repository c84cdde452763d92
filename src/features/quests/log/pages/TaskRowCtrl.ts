/*
 * Gives the rows of the log their common behaviour: setData turns a record into text, progress,
 * rewards and one of three button states. The state kept there decides what a press does, which is
 * to claim the reward, to lead the player to the quest, or nothing. Subclasses adapt it through
 * the protected fields, which choose the table, the reward cells and the brackets, and by
 * overriding methods such as textOf, stateOf or listen.
 */
import { E } from "../../../../common/E.ts";
import { UI } from "../../../../common/names/UI.ts";
import { RV } from "../../../../common/RV.ts";
import { resPaths } from "../../../../common/resPaths.ts";
import { Lang } from "../../../../config/DB.ts";
import { DBC } from "../../../../config/DBC.ts";
import type { Button } from "../../../../engine/controls/Button.ts";
import type { HtmlText } from "../../../../engine/controls/HtmlText.ts";
import type { Image } from "../../../../engine/controls/Image.ts";
import type { Label } from "../../../../engine/controls/Label.ts";
import type { ProgressBar } from "../../../../engine/controls/ProgressBar.ts";
import type { View } from "../../../../engine/controls/View.ts";
import type { Node } from "../../../../engine/Node.ts";
import type { GuideDatas } from "../../../../model/quest/questRecords.ts";
import { isDone } from "../../../../model/quest/questRecords.ts";
import { CellCtrl } from "../../../../ui/CellCtrl.ts";
import type { IconView } from "../../../../ui/icon/IconView.ts";
import { showRewards } from "../../../../ui/icon/showRewards.ts";
import { ExperiencedMgr } from "../ExperiencedMgr.ts";
import { checkCompleteCost, getExperiencedRewardsInfo, onCheckExperComplete } from "../records.ts";

export enum RowState {
  /** The player is led to it. */
  Open,
  /** Its reward waits. */
  Done,
  /** Its reward has been taken. */
  Over,
}

/** What the scenes of all rows have. */
export type TaskRowView = View & {
  readonly bg_upcoming: Image;
  readonly lab_taskContent: Label;
  readonly lab_complete: HtmlText;
  readonly pregressBar_taskPro: ProgressBar;
  readonly button_finish: Button;
};

const CLAIM = "res/common2/btn_last.png";
const GO = "res/common2/btn_bluelast.png";
const ON_GOLD = "#5a3413";
const ON_BLUE = "#fbf3df";
const CLAIMED_EFFECT = `${resPaths.RES_UI_PATH}renwuwancheng.sk`;

/** A row of the adventure log: what is asked, how far it has come, what it brings, and one button. */
export class TaskRowCtrl<V extends TaskRowView = TaskRowView> extends CellCtrl<V> {
  protected id = 0;
  protected state = RowState.Open;
  /** Whether rows are tasks of the day, which have a table of their own. */
  protected readonly isTask: boolean = false;
  /** Where the cells for rewards lie, if not in the row itself. */
  protected readonly rewardBox?: string = undefined;
  protected readonly rewardNames: readonly string[] = ["view_icon0", "view_icon1", "view_icon2"];
  protected readonly brackets: string = "[]";

  constructor(view: V) {
    super(view);
    // This runs before the fields of a subclass are initialised, so an override of listen must not
    // read them. Handlers that run later may.
    this.listen();
  }

  protected listen() {
    this.view!.button_finish.on("click", this.press, this);
  }

  setData(record?: GuideDatas) {
    const view = this.view!;
    // Lists may hold undefined in place of a record, and such a row hides its card.
    view.bg_upcoming.visible = !!record;
    const row = record && (this.isTask ? DBC.task : DBC.guide).get(record.guideId);
    if (!row) return;
    // Has to be set before showProgress, which looks up the cost by this id.
    this.id = record.guideId;
    this.state = this.stateOf(record);
    view.lab_taskContent.text = this.textOf(row);
    const points = view.node<Label>("lab_valueDes");
    if (points) points.text = `+${row.rewardPoint}`;
    this.showProgress(record);
    const from = this.rewardBox ? view.node<Node>(this.rewardBox) : undefined;
    // Each name is sought in the box first and then in the row, so a box that lacks a cell does no
    // harm.
    const cells = this.rewardNames.map((name) => from?.childByName<IconView>(name) ?? view.node<IconView>(name));
    showRewards(cells, getExperiencedRewardsInfo(this.id, !this.isTask));
    this.showButton();
  }

  protected textOf({ name }: { name: string; desc: string }): string {
    return name;
  }

  protected stateOf(record: GuideDatas): RowState {
    // Asked first, because a claimed quest may still have full progress and would otherwise offer
    // its reward again.
    if (onCheckExperComplete(record.guideId)) return RowState.Over;
    return isDone(record) ? RowState.Done : RowState.Open;
  }

  private showProgress({ guideComplete }: GuideDatas) {
    // Where completing costs something, what the player holds and needs replaces the recorded
    // count.
    const [, , held, needed] = checkCompleteCost(this.id, this.isTask) ?? [];
    // Only the first condition of the first group is shown, even if there are more.
    const first = guideComplete[0]?.guideCompleteData[0];
    const count = held ?? first?.count ?? 0;
    const total = needed ?? first?.total ?? 0;
    // A string is taken apart by characters, so "[]" gives the opening and the closing bracket.
    const [open, close] = this.brackets;
    const { lab_complete, pregressBar_taskPro } = this.view!;
    const pale = (text: string) => `<span color='#d7e8ff'>${text}</span>`;
    lab_complete.innerHTML = `${pale(open)}<span color='#72e187'>${count}</span>${pale(`/${total}${close}`)}`;
    // Seven of five fills the bar and no more, though the text still says 7/5. A total of 0 counts
    // as full, which also avoids dividing by it.
    pregressBar_taskPro.value = total > 0 ? Math.min(1, count / total) : 1;
  }

  protected showButton() {
    const { view, state } = this;
    const { button_finish: button } = view!;
    const text = { [RowState.Open]: "go_to", [RowState.Done]: "not_claimed", [RowState.Over]: "received" }[state];
    button.skin = state === RowState.Open ? GO : CLAIM;
    button.disabled = state === RowState.Over;
    const color = state === RowState.Open ? ON_BLUE : ON_GOLD;
    Object.assign(view!.node<Label>("lab_btnText")!, { text: Lang(text), color });
    const dot = button.childByName<Node>("sp_redPoint");
    // The dot marks a reward that waits, so it goes out once the reward has been taken.
    if (dot) dot.visible = state === RowState.Done;
  }

  protected press() {
    // In the state Over neither branch applies, so a press that still gets through does nothing.
    if (this.state === RowState.Done) this.claim();
    else if (this.state === RowState.Open) this.go();
  }

  protected go() {
    RV.UI.close(UI.UICtrlEnum.ExperiencedMainCtrl);
    if (this.isTask) ExperiencedMgr.inst.experiencedGoto_task(this.id);
    else ExperiencedMgr.inst.experiencedGoto_guide(this.id);
  }

  protected async claim() {
    const { bg_upcoming: card } = this.view!;
    this.playEffect(card, CLAIMED_EFFECT, card.width / 2, card.height / 2 - 5);
    // Tasks of the day are waited for before the event below goes out, while for a guide it
    // follows at once.
    if (this.isTask) await ExperiencedMgr.inst.finishExperienced_task(this.id);
    else ExperiencedMgr.inst.finishExperienced_guide(this.id);
    E.event(UI.Evt.MAIN_PLAYER_INFO_UPDATE, this);
  }
}
