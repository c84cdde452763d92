/*
 * Lets the player send flowers to the friend given in params[0]: an amount he counts up and down,
 * or a bouquet of 99 or 999. The counted amount and the chosen bouquet are kept apart, so choosing
 * a bouquet doesn't lose the count. Giving asks the server and, once that has worked, tells the
 * player, has the main friend window reload, and shows what is left along with falling blossoms.
 */
import { E } from "../../../common/E.ts";
import { Evt } from "../../../common/Evt.ts";
import { Friend } from "../../../common/names/Friend.ts";
import { UI } from "../../../common/names/UI.ts";
import { Lang } from "../../../config/DB.ts";
import { FlowerItemCid } from "../../../model/social/FriendComp.ts";
import { NetMgr } from "../../../net/NetMgr.ts";
import { BaseUiCtrl } from "../../../ui/BaseUiCtrl.ts";
import { oneAtATime } from "../../../ui/oneAtATime.ts";
import { ask } from "../../../ui/refusal.ts";
import { FriendFlowerUI } from "../../../ui/resui/Interface/friend.ts";
import { oneLine } from "../typed.ts";
import { showBlossoms } from "./showBlossoms.ts";

/** So many as the player has counted. */
const COUNTED = 0;

/** How many fall for a bouquet. */
const BLOSSOMS: Record<number, number> = { 99: 30, 999: 90 };

export class FriendFlowerView extends FriendFlowerUI {}

/** Flowers for a friend: a few, a bouquet, or a sea of them. */
@BaseUiCtrl.bindView(FriendFlowerView, UI.UICtrlEnum.FriendFlowerCtrl)
export class FriendFlowerCtrl extends BaseUiCtrl<FriendFlowerView, "FriendFlowerCtrl"> {
  private count = 1;
  /**
   * Zero stands for the counted amount and, being falsy, lets `bouquet || this.count` in give fall
   * back to the count.
   */
  private bouquet = COUNTED;

  constructor() {
    super();
    this.UIOpenAniEm = UI.OpenAniEm.SCALEBYPIVOT;
    this.addUrl("resui/Interface/friend/FriendFlower.json");
    this.addUrl("res/atlas/res/friend.atlas");
  }

  override create() {
    super.create();
    const view = this.view!;
    for (const [bouquet, button] of this.options) button.on("click", () => this.choose(bouquet));
    for (const [step, button] of [
      [1, view.btn_addOne],
      [10, view.btn_addTen],
      [-1, view.btn_subOne],
      [-10, view.btn_subTen],
    ] as const) {
      button.on("click", () => this.step(step));
    }
    view.btn_giveFlower.on("click", () => void this.give());
    view.bg.on("click", () => this.playUIBackAni());
  }

  override onViewAdd() {
    super.onViewAdd();
    this.view!.lab_playerName.text = oneLine(this.params![0].name);
    this.setCount(1);
    this.choose(COUNTED);
    this.showOwned();
  }

  /**
   * Each entry joins an amount with its button and with the mark that shows it as chosen.
   */
  private get options() {
    const { btn_flower, btn_flower99, btn_flower999, img_select, img_select99, img_select999 } = this.view!;
    return [
      [COUNTED, btn_flower, img_select],
      [99, btn_flower99, img_select99],
      [999, btn_flower999, img_select999],
    ] as const;
  }

  private choose(bouquet: number) {
    this.bouquet = bouquet;
    for (const [each, , mark] of this.options) mark.visible = each === bouquet;
  }

  /**
   * The count never falls below 1. Taking 10 from 5 quietly stops at 1, and only the single step
   * down from 1 brings a notice.
   */
  private step(step: number) {
    if (step === -1 && this.count === 1) return E.event(Evt.TIP_NOTICE, this, ["赠送数量需要大于0"]);
    this.setCount(Math.max(1, this.count + step));
  }

  private setCount(count: number) {
    this.count = count;
    this.view!.lab_giveNum.text = count;
  }

  private showOwned() {
    const owned = NetMgr.inst.player.item.getItemNum(FlowerItemCid);
    this.view!.lab_flowerNumber.text = Lang("surplus") + Lang("friend_flower") + owned;
  }

  @oneAtATime
  private async give() {
    // Noted before the wait, because the player can choose something else until the answer comes;
    // notice and blossoms must fit what was sent. With a bouquet of 99 the count is ignored, with
    // 0 and a count of 3 it is 3.
    const { bouquet } = this;
    const count = bouquet || this.count;
    if (!(await ask(NetMgr.inst.rpc.friend.sendFlowers(this.params![0].pid, count)))) return;
    E.event(Evt.TIP_NOTICE, this, [Lang("flowers_given", count)]);
    // Sent before the view is checked, so the main window reloads even if this one has been closed
    // meanwhile.
    E.event(Friend.Evt.UI_MAIN_UPDATE, this);
    if (!this.view) return;
    this.showOwned();
    // A counted amount has no entry in the table and lets none fall, 99 lets 30 fall and 999 lets
    // 90.
    showBlossoms(this.view, BLOSSOMS[bouquet] ?? 0);
  }
}
