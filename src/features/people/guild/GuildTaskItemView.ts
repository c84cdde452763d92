/*
 * Draws one guild task and offers the buttons that fit its state. Setting the data fills in the
 * fixed parts and starts a one-second timer if the task is running. Each tick works out the state
 * from the current time and switches buttons and labels accordingly. Clicks pass the row's index
 * to callbacks that the task page supplies.
 */
import { ResourceMgr } from "../../../common/ResourceMgr.ts";
import { formatMillisecond, replace } from "../../../common/StringUtil.ts";
import { Lang } from "../../../config/DB.ts";
import { DBC } from "../../../config/DBC.ts";
import { clock } from "../../../engine/Clock.ts";
import { calcTaskState, calcTaskTime } from "../../../model/social/GuildUtil.ts";
import type { GuildTask } from "../../../model/social/guildTypes.ts";
import { GuildTaskState } from "../../../model/social/guildTypes.ts";
import { now } from "../../../model/util/TimeUtil.ts";
import { CellCtrl } from "../../../ui/CellCtrl.ts";
import { GuildTaskItemUI } from "../../../ui/resui/Interface/guild.ts";

const { Init, Done } = GuildTaskState;

const STARS = 7;
/** The row of stars begins so far to the left for each one that is missing. */
const STAR_SHIFT = 16.8;
const STARS_X = 2;
/**
 * Left positions of the two reward slots.
 */
const SLOTS_X = [53, 141];
const SECOND_MS = 1000;

/** A task with what can be done about it now. Its buttons call the board, which fills it in. */
export class GuildTaskItemCtrl extends CellCtrl<GuildTaskItemView> {
  /**
   * These do nothing until the page replaces them. The click handlers look them up at each click,
   * so replacing them later works.
   */
  onAcceptFunc = (_index: number) => {};
  onReceiveFunc = (_index: number) => {};
  onHelpFunc = (_index: number) => {};
  onGiveUpFunc = (_index: number) => {};
  private task?: GuildTask = undefined;
  private index = 0;

  constructor(view: GuildTaskItemView) {
    super(view);
    // Bound once per cell. The index is read at the click, so a cell given another task reports
    // the new place.
    view.btn_accept.on("click", () => this.onAcceptFunc(this.index));
    view.btn_receive.on("click", () => this.onReceiveFunc(this.index));
    view.btn_help.on("click", () => this.onHelpFunc(this.index));
    view.btn_giveUp.on("click", () => this.onGiveUpFunc(this.index));
  }

  setData(task: GuildTask, index: number) {
    Object.assign(this, { task, index });
    const { lab_taskName, lab_duration, box_starList, ani1 } = this.view!;
    const { name, star, reward } = DBC.guildTask.need(task.cid);
    lab_taskName.text = name;
    lab_duration.text = replace(Lang("guild_task_time"), formatMillisecond(calcTaskTime(task)));
    for (let i = 1; i <= STARS; i++) box_starList.childByName(`img_star_${i}`)!.visible = i <= star;
    // With 5 of 7 stars the row starts at 2 - 16.8 × 2 = -31.6, which makes up for the two hidden
    // ones.
    box_starList.x = STARS_X - STAR_SHIFT * (STARS - star);
    this.showRewards(reward);
    // The cell may have shown another task before, so its timer and animation are stopped before
    // new ones are started.
    clock.clearAll(this);
    ani1.stop();
    if (this.isRunning) {
      clock.repeat(SECOND_MS, this, this.refashTimer);
      ani1.play(0, true);
    }
    // Drawn at once: a running task would otherwise wait a second, and one that is not running has
    // no timer to draw it.
    this.refashTimer();
  }

  private showRewards(reward: readonly { cid: number; count: number }[]) {
    const view = this.view!;
    const slots = [
      { box: view.img_itemBg1, icon: view.img_itemIcon_1, number: view.lab_itemCount_1 },
      { box: view.img_itemBg2, icon: view.img_itemIcon_2, number: view.lab_itemCount_2 },
    ];
    for (const [i, { box, icon, number }] of slots.entries()) {
      box.visible = i < reward.length;
      // A single reward sits midway between the slots, at (53 + 141) / 2 = 97.
      box.x = reward.length === 1 ? (SLOTS_X[0] + SLOTS_X[1]) / 2 : SLOTS_X[i];
      // A hidden slot has no reward entry to read, so it must be skipped here.
      if (!box.visible) continue;
      icon.skin = `${ResourceMgr.RES_ICON_PATH}item/${DBC.item.need(reward[i].cid).icon}.png`;
      number.text = `${reward[i].count}`;
    }
  }

  private get state(): GuildTaskState {
    // Worked out anew on each read and not stored, so it follows the clock without word from the
    // server. Needs a task to be set.
    return calcTaskState(this.task!, now());
  }
  private get isRunning(): boolean {
    // Any state other than Init and Done counts as running.
    return this.state !== Init && this.state !== Done;
  }

  /** The task goes on by the clock. */
  private refashTimer() {
    const { task, state, isRunning } = this;
    const view = this.view!;
    if (!task) return;
    view.img_bg.skin = `res/guild/renwubeijing${state === Init ? "" : "xuanzhong"}.png`;
    view.lab_duration.visible = state === Init;
    view.btn_accept.visible = state === Init;
    view.btn_receive.visible = state === Done;
    for (const part of [view.box_timer, view.btn_giveUp, view.btn_help]) part.visible = isRunning;
    // Tasks that allow no help don't show the limit.
    view.lab_helpedMaxCount.visible = isRunning && task.helpTimesMax > 0;
    // What follows is the countdown and the help counts, whose parts are hidden in the other
    // states.
    if (!isRunning) return;
    view.lab_taskTime.text = Lang("treasure_hunting") + formatMillisecond(task.doneTime - now());
    view.lab_helpedMaxCount.text = `${Lang("asked_for_helping")}${task.helpTimesMax}`;
    view.lab_helpedCount.text = `${task.helpTimes}`;
  }

  override onViewRemove() {
    // Without this the timer would keep calling refashTimer for a cell that has been taken off the
    // page.
    clock.clearAll(this);
    super.onViewRemove();
  }
}

export class GuildTaskItemView extends GuildTaskItemUI {
  override control = new GuildTaskItemCtrl(this);
}
