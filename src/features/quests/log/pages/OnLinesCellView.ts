import { UI } from "../../../../common/names/UI.ts";
import { Lang } from "../../../../config/DB.ts";
import type { Node } from "../../../../engine/Node.ts";
import { clientPlayer } from "../../../../model/player/rootPlayer.ts";
import { CellCtrl } from "../../../../ui/CellCtrl.ts";
import { onLineIconUI } from "../../../../ui/resui/Common/Icos.ts";

/** A reward that opens at a stage of something. */
export interface onLineData {
  stage: number;
  cid: number;
  num: number;
}

/** A chest for the day's activity. */
export class OnLinesCellCtrl extends CellCtrl<OnLinesCellView> {
  constructor(view: OnLinesCellView) {
    super(view);
    // Times belong to rewards for being there.
    for (const part of [view.lab_time, view.img_tip2, view.img_tip2_bg]) part.visible = false;
    view.lab_tip.text = Lang("received");
  }

  /** @param key of the chest, from 1 */
  setData(key: number, { stage, cid, num }: onLineData) {
    const { iconView, img_tip } = this.view!;
    const { guide } = clientPlayer()!;
    const isReached = guide.experienceActives >= stage;
    const isTaken = guide.isExperienceActivesGetted(key);
    iconView.control.setData(UI.Icon.Em.Item, cid, num);
    // A press takes the reward.
    iconView.control.setIconEnable(false);
    img_tip.visible = isReached && isTaken;
    const dot = iconView.node<Node>("sp_redPoint");
    if (dot) dot.visible = isReached && !isTaken;
  }
}

export class OnLinesCellView extends onLineIconUI {
  override control = new OnLinesCellCtrl(this);
}
