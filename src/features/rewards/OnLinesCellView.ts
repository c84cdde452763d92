/*
 * Fills one reward cell in one of two ways. `setData` keeps the key and the stage, draws the icon
 * and then chooses: a reward for time online is redrawn by `showRest` at once and every second
 * after, while a chest is drawn a single time by `showChest`. The timer runs until the next
 * `setData` or until the view is removed. Both ways read the state from the client's player, who
 * must exist by then.
 */
import { UI } from "../../common/names/UI.ts";
import { formatMillisecond } from "../../common/StringUtil.ts";
import { Lang } from "../../config/DB.ts";
import { clock } from "../../engine/Clock.ts";
import type { Node } from "../../engine/Node.ts";
import { clientPlayer } from "../../model/player/rootPlayer.ts";
import { CellCtrl } from "../../ui/CellCtrl.ts";
import { onLineIconUI } from "../../ui/resui/Common/Icos.ts";

/** A reward that opens at a stage of something. */
export interface onLineData {
  stage: number;
  cid: number;
  num: number;
}

export enum UIDataType {
  /** For seconds online. */
  onlines = 1,
  /** For the day's activity. */
  experienDaily = 2,
}

const SECOND = 1000;
const TAKEN_Y = 40;
const READY_Y = 100;
const CHEST_TAKEN_Y = 45;

/** A reward for the time online, or a chest for the day's activity. */
export class OnLinesCellCtrl extends CellCtrl<OnLinesCellView> {
  private key = 0;
  private stage = 0;

  constructor(view: OnLinesCellView) {
    super(view);
    view.on("removed", () => clock.clearAll(this));
  }

  /** @param key of the reward, from 1 */
  setData(type: UIDataType, key: number, { stage, cid, num }: onLineData) {
    // Kept in fields because the timer calls `showRest` without arguments.
    Object.assign(this, { key, stage });
    const { iconView, lab_time } = this.view!;
    const isOnline = type === UIDataType.onlines;
    iconView.control.setData(UI.Icon.Em.Item, cid, num);
    // A press takes the chest.
    iconView.control.setIconEnable(isOnline);
    lab_time.visible = isOnline;
    lab_time.text = formatMillisecond(stage * SECOND);
    // The cell may have shown a reward for time online before. Its timer would go on painting over
    // a chest.
    clock.clearAll(this);
    if (!isOnline) return this.showChest();
    iconView.control.setName("");
    clock.repeat(SECOND, this, this.showRest);
    this.showRest();
  }

  /** How long it still takes. */
  private showRest() {
    const { img_tip, lab_tip, lab_time, img_tip2, img_tip2_bg, lab_tipTime } = this.view!;
    const { onLine } = clientPlayer()!;
    const time = onLine.getOnLineTime();
    // The stage must be passed: with a stage of 60, 60 seconds aren't enough but 61 are. The
    // chests below already count when their value is equal.
    const isReached = time > this.stage;
    const isTaken = onLine.canRecvReward(this.key)[1] === "reward_recved";
    img_tip.visible = isReached;
    // The word that it waits takes the place of its time.
    lab_time.visible = !isReached || isTaken;
    img_tip.y = isTaken ? TAKEN_Y : READY_Y;
    lab_tip.text = Lang(isTaken ? "received" : "not_claimed");
    img_tip2.visible = img_tip2_bg.visible = !isReached;
    // At 150 of 600 seconds the bar has a quarter of its width. From 600 on it stays at full
    // width.
    img_tip2_bg.scale.x = Math.min(1, time / this.stage);
    lab_tipTime.text = formatMillisecond((this.stage - time) * SECOND);
  }

  private showChest() {
    const { iconView, img_tip, lab_tip, img_tip2, img_tip2_bg } = this.view!;
    const { guide } = clientPlayer()!;
    const isReached = guide.experienceActives >= this.stage;
    const isTaken = guide.isExperienceActivesGetted(this.key);
    // A chest has no countdown, so whatever an earlier use of the cell left visible is hidden.
    img_tip2.visible = img_tip2_bg.visible = false;
    lab_tip.text = Lang("received");
    img_tip.visible = isReached && isTaken;
    img_tip.y = CHEST_TAKEN_Y;
    const dot = iconView.node<Node>("sp_redPoint");
    // The dot marks a chest that can be taken now; it is off both before the stage is reached and
    // after the taking.
    if (dot) dot.visible = isReached && !isTaken;
  }
}

export class OnLinesCellView extends onLineIconUI {
  override control = new OnLinesCellCtrl(this);
}
