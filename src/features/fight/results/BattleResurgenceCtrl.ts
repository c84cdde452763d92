/*
 * Counts down the time for a revival and makes sure that the fight gets exactly one outcome. The
 * buttons and the countdown don't give up by themselves: they close the screen, and onViewRemove
 * calls giveUp. A successful revival clears giveUp before closing, so the same path stays silent.
 * If the view disappears while the server is being asked, the decision passes to revive, which
 * gives up if the call fails.
 */
import { GG } from "../../../common/GameGlobal.ts";
import { UI } from "../../../common/names/UI.ts";
import { ResourceMgr } from "../../../common/ResourceMgr.ts";
import { RV } from "../../../common/RV.ts";
import { Lang } from "../../../config/DB.ts";
import { DBC } from "../../../config/DBC.ts";
import { clock } from "../../../engine/Clock.ts";
import { DayResetDictType } from "../../../model/days/dayResetTypes.ts";
import { usageConsumption } from "../../../model/item/usageConsumption.ts";
import { InstanceBattleTypeMgr } from "../../../modes/chapter/InstanceBattleTypeMgr.ts";
import { NetMgr } from "../../../net/NetMgr.ts";
import { BaseUiCtrl } from "../../../ui/BaseUiCtrl.ts";
import { ask, tellRefusal } from "../../../ui/refusal.ts";
import { BattleResurgenceViewUI } from "../../../ui/resui/Interface/rezirevaro.ts";
import { HeroMgr } from "../../heroes/HeroMgr.ts";

export class BattleResurgenceView extends BattleResurgenceViewUI {}

/** All heroes have fallen: for a short time the player can buy them back. Opened with what follows if he doesn't. */
@BaseUiCtrl.bindView(BattleResurgenceView, UI.UICtrlEnum.BattleResurgenceCtrl)
export class BattleResurgenceCtrl extends BaseUiCtrl<BattleResurgenceView, "BattleResurgenceCtrl"> {
  /** Milliseconds. */
  private left = 0;
  /** An answer of the server is awaited. The time stands still. */
  private isAsking = false;
  private giveUp?: () => void = undefined;

  constructor() {
    super();
    this.addUrl("resui/Interface/rezirevaro/BattleResurgenceView.json");
    this.addUrl("res/atlas/res/resurgence.atlas");
  }

  override create() {
    super.create();
    this.view!.btn_resurgence.on("click", this.revive, this);
    this.view!.btn_cancel.on("click", this.end, this);
  }

  override onViewDisplay() {
    super.onViewDisplay();
    // The first parameter is skipped; the second is the callback for giving up.
    [, this.giveUp] = this.params!;
    // The setting is in seconds: 10 becomes 10000.
    this.left = GG.Setting.RESURGENCE_WAITING_TIME * 1000;
    this.fill();
    this.showTime();
    this.view!.ani1.play();
    clock.everyFrame(this, this.countDown);
  }

  private fill() {
    const view = this.view!;
    const { dayReset, vip, item, storyInstance } = NetMgr.inst.player;
    const limits = vip.getCfg();
    if (!limits) return;
    const { freeResurrectionTimes, resurrectionTimes, oneResurrectionTimes } = limits;
    const used = dayReset.getDictValue(DayResetDictType.UsageConsumption, usageConsumption.Resurrection);
    // Free and paid revivals share one daily count. With 1 free and 3 paid the notice shows at
    // most 4 of 4, the first is free and the second is the first to cost something.
    const most = freeResurrectionTimes + resurrectionTimes;
    view.hitmlDiv_resurgence.innerHTML = Lang("actor_resurgence_notice", Math.min(used, most), most);
    const times = InstanceBattleTypeMgr.inst?.resurgenceTimes ?? 0;
    view.lab_curResurgTimes.text = `(${times}/${oneResurrectionTimes})`;
    // This is a hint for the eye: the click still arrives, and revive lets canResurrection decide.
    view.btn_resurgence.gray = times >= oneResurrectionTimes;

    const isFree = used < freeResurrectionTimes;
    view.lab_firstFree.visible = isFree;
    // The table is asked for the revival about to be bought: after 1 used, row 2. Without such a
    // row no cost is shown.
    const hasCost = !isFree && DBC.usageConsumption.get(used + 1) !== undefined;
    view.img_costContainer.visible = hasCost;
    if (!hasCost) return;
    const { cid, count } = storyInstance.getResurrectionCost(used);
    view.img_costIcon.skin = ResourceMgr.getIconUrl("item", DBC.item.get(cid)?.icon ?? "");
    view.lab_costNum.text = `${item.getItemNum(cid)}/${count}`;
    const { btn_resurgence: button, lab_costNum: number } = view;
    // Centres icon and number as one group on the button, so the text must be set before it is
    // measured. On a button 200 wide, with the number starting at 40 and 60 wide, the group begins
    // 50 from the left edge.
    view.img_costContainer.x = button.x - button.pivotX + (button.width - number.x - number.textWidth) / 2;
  }

  private countDown() {
    if (this.isAsking) return;
    this.left -= clock.delta;
    this.showTime();
    if (this.left <= 0) this.end();
  }

  private showTime() {
    // Rounded up, so that 4001 ms still read "5" and "0" appears when the time is really over. A
    // last frame that overshoots is held at 0.
    this.view!.lab_time.text = String(Math.ceil(Math.max(0, this.left) / 1000));
  }

  private async revive() {
    const rules = InstanceBattleTypeMgr.inst;
    if (this.isAsking || !rules) return;
    const [ok, code] = NetMgr.inst.player.storyInstance.canResurrection(rules.resurgenceTimes);
    if (!ok) return tellRefusal(code);
    // Kept in a local, because onViewRemove clears the field if the view goes away during the
    // wait.
    const { giveUp } = this;
    this.isAsking = true;
    const asked = await ask(NetMgr.inst.rpc.storyInstance.resurrection());
    this.isAsking = false;
    if (!asked) {
      if (!this.view) giveUp?.();
      return;
    }
    rules.addResurgenceTimes();
    // Must come before the close, whose onViewRemove would otherwise give up the fight that was
    // just paid for.
    this.giveUp = undefined;
    RV.UI.close(BattleResurgenceCtrl);
    HeroMgr.ins.onShowResurgenceEff();
  }

  private end() {
    if (!this.isAsking) RV.UI.close(BattleResurgenceCtrl);
  }

  /** Whoever closes it without a revival has given up: the fight waits for an answer. */
  override onViewRemove() {
    clock.clearAll(this);
    const { giveUp } = this;
    this.giveUp = undefined;
    super.onViewRemove();
    // During a pending call the outcome is still open, so revive has the last word. Otherwise the
    // callback runs last, when the field is cleared and the view is taken down.
    if (!this.isAsking) giveUp?.();
  }
}
