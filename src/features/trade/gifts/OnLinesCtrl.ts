/*
 * Shows the time spent online and the rewards it brings, with a button that claims all that are
 * due. The cells are filled once in create() from the manager's list, while a timer updates the
 * time and the look of the button each second. The timer runs from the moment the view is added
 * until it is removed.
 */
import { UI } from "../../../common/names/UI.ts";
import { RV } from "../../../common/RV.ts";
import { formatMillisecond } from "../../../common/StringUtil.ts";
import { Lang } from "../../../config/DB.ts";
import { clock } from "../../../engine/Clock.ts";
import type { Node } from "../../../engine/Node.ts";
import { BaseUiCtrl } from "../../../ui/BaseUiCtrl.ts";
import { OnLineUI } from "../../../ui/resui/Interface/onLine.ts";
import { OnLinesCellView, UIDataType } from "../../rewards/OnLinesCellView.ts";
import { OnLineMgr } from "./OnLineMgr.ts";

const { OnLinesCtrl: ID } = UI.UICtrlEnum;

const SECOND = 1000;
const READY = "res/common2/btn_last.png";
const NOT_READY = "res/common2/btn_bluelast.png";

export class OnLinesView extends OnLineUI {}

/** What the time in the game brings today. */
@BaseUiCtrl.bindView(OnLinesView, ID)
export class OnLinesCtrl extends BaseUiCtrl<OnLinesView> {
  constructor() {
    super();
    this.addUrl("resui/Interface/onLine/OnLine.json");
    this.addUrl("resui/Common/Icos/onLineIcon.json");
    this.addUrl("res/atlas/res/onLine.atlas");
  }

  override create() {
    super.create();
    const view = this.view!;
    view.img_OnLine.on("click", () => void OnLineMgr.ins.recvOnlineReward());
    view.btn_bg.on("click", () => RV.UI.close(ID));
    for (const [i, reward] of OnLineMgr.ins.data.entries()) {
      // Node view_icon0 gets the reward with key 1, and so on. A reward without a node of its own
      // is left out.
      const cell = view.node<Node>(`view_icon${i}`)?.addChild(new OnLinesCellView());
      cell?.control.setData(UIDataType.onlines, i + 1, reward);
    }
  }

  override onViewAdd() {
    super.onViewAdd();
    clock.repeat(SECOND, this, this.showTime);
  }

  override onViewReady() {
    super.onViewReady();
    // Fills the label at once instead of waiting for the first tick.
    this.showTime();
  }

  private showTime() {
    const { lab_onLineTime, img_OnLine } = this.view!;
    const { ins } = OnLineMgr;
    lab_onLineTime.text = `${Lang("online_time")}:${formatMillisecond(ins.getOnlineTime())}`;
    // One reward that can be claimed is enough to change the button.
    img_OnLine.skin = ins.data.some((_, i) => ins.IsRewarding(i + 1)) ? READY : NOT_READY;
  }

  override onViewRemove() {
    // Must come before the view goes, because showTime uses it without a check.
    clock.clearAll(this);
    super.onViewRemove();
  }
}
