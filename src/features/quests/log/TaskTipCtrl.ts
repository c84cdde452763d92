/*
 * Puts a brief notice over the running game, either for a quest that has just come or for one that
 * is over. The state and quest id in the params pick the branch once the view is ready. A new
 * quest shows its text and closes when its animation completes. A finished one runs a chain of
 * delays, icons appearing, resting, then flying to the hero. The delays are registered on the
 * controller itself, so a single clearAll cancels whatever is still pending.
 */
import { UI } from "../../../common/names/UI.ts";
import { RV } from "../../../common/RV.ts";
import { DBC } from "../../../config/DBC.ts";
import { clock } from "../../../engine/Clock.ts";
import { ease } from "../../../engine/ease.ts";
import type { Node } from "../../../engine/Node.ts";
import { stopTweens, tween } from "../../../engine/Tween.ts";
import { BaseUiCtrl } from "../../../ui/BaseUiCtrl.ts";
import type { IconEntry } from "../../../ui/icon/Icon.ts";
import type { IconView } from "../../../ui/icon/IconView.ts";
import { TaskTip1UI } from "../../../ui/resui/Interface/rezirevaro.ts";
import { worldServices } from "../../../world/services.ts";
import { getExperiencedRewardsInfo } from "./records.ts";

export enum taskState {
  newTask = 0,
  cpmpTask = 1,
}

const ICONS_MS = 800;
const REST_MS = 500;
const FLIGHT_MS = 500;
/**
 * The three phases add up to 800 + 500 + 500 = 1800 ms, after which a finished quest's notice
 * closes even if no icon ever flew.
 */
const LONGEST_MS = ICONS_MS + REST_MS + FLIGHT_MS;
/** One cell stands in the middle of the place of two. */
const [ALONE, FIRST] = [689, 650];

export class TaskTipView extends TaskTip1UI {}

/** Tells over the running game that a quest has come, or is over: then its rewards fly to the hero. */
@BaseUiCtrl.bindView(TaskTipView, UI.UICtrlEnum.TaskTipCtrl)
export class TaskTipCtrl extends BaseUiCtrl<TaskTipView, "TaskTipCtrl"> {
  constructor() {
    super();
    this.uienum = UI.MainEm.TIP;
    this.addUrl("resui/Interface/rezirevaro/TaskTip1.json");
    this.addUrl("res/atlas/res/rezirevaro/taskTip.atlas");
  }

  override onViewReady() {
    super.onViewReady();
    const view = this.view!;
    // Below the guide and everything else that tells the player something.
    view.zIndex = 0;
    // Comes before anything is drawn, because delays or tweens of an earlier notice could
    // otherwise act on this one, and icons that have flown are left at alpha 0.
    this.stopShow();
    const [state, id] = this.params ?? [];
    const row = DBC.guide.get(id ?? 0);
    // An id without a row has nothing to show. Closing waits for the end of the frame, so it
    // doesn't happen in the middle of this opening hook.
    if (!row) return void clock.endOfFrame(this, this.close);
    const isNew = state === taskState.newTask;
    view.xinrenwu.visible = isNew;
    view.renwuwancheng.visible = !isNew;
    view.icon_1.visible = view.icon_2.visible = false;
    if (isNew) view.html_task.innerHTML = row.desc;
    else this.showRewards(getExperiencedRewardsInfo(row.id, true));
    const timeline = isNew ? view.ani1 : view.ani2;
    if (isNew) timeline.once("complete", this.close, this);
    timeline.play();
  }

  private close() {
    RV.UI.close(TaskTipCtrl);
  }

  private showRewards(rewards: readonly IconEntry[]) {
    const { icon_1, icon_2 } = this.view!;
    const icons = [icon_1, icon_2].slice(0, rewards.length);
    // Set before the early return below, since with no rewards or more than two nothing else would
    // close the notice.
    clock.once(LONGEST_MS, this, this.close);
    if (rewards.length === 0 || rewards.length > 2) return;
    icon_1.x = rewards.length === 1 ? ALONE : FIRST;
    for (const [i, { control }] of icons.entries()) {
      const { type, cid, num } = rewards[i];
      control.setData(type, cid, num);
      // A count of one or less is left blank, and so is any count on an artifact.
      if (num <= 1 || type === UI.Icon.Em.Artifact) control.setCount("");
    }
    clock.once(ICONS_MS, this, this.showIcons, icons);
  }

  private showIcons(icons: readonly IconView[]) {
    for (const icon of icons) icon.visible = true;
    clock.once(REST_MS, this, this.fly, icons);
  }

  /**
   * The hero's origin is turned into stage coordinates and then into those of the icon's parent,
   * as the two live in different layers. Half the scaled width is taken off to centre the icon:
   * 100 wide at scale 0.8 moves it 40 to the left. Without a hero or his body the notice closes at
   * once.
   */
  private fly(icons: readonly IconView[]) {
    const hero = worldServices.handCtrl?.handlerActor;
    const body = (hero as { skeletonBody?: Node } | undefined)?.skeletonBody;
    if (!hero || !body) return this.close();
    const feet = body.toStage(0, 0);
    for (const icon of icons) {
      const { x, y } = (icon.parent as Node).fromStage(feet.x, feet.y);
      const goal = { x: x - (icon.width * icon.scale.x) / 2, y: y - hero.height, alpha: 0 };
      tween(icon, goal, FLIGHT_MS, { ease: ease.circIn, done: () => this.close() });
    }
  }

  private stopShow() {
    clock.clearAll(this);
    const { icon_1, icon_2 } = this.view!;
    for (const icon of [icon_1, icon_2]) {
      stopTweens(icon);
      icon.alpha = 1;
    }
  }

  /**
   * Closing early must drop the waiting delays, or showIcons and fly would still run for a view
   * that is gone.
   */
  override onViewRemove() {
    super.onViewRemove();
    clock.clearAll(this);
  }
}
