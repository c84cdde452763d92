/*
 * Shows a tree that can be shaken for gold, with its price, its free turn and the expected yield.
 * The display is redrawn from the player's rules when the screen is added, then every second so
 * that the countdown runs, and once more after a shake. A shake goes from the rules' check to the
 * server and on to celebrate, with the gain measured by the player's money before and after. The
 * skeleton loads independently of this and may still be absent, so the screen works without it.
 */
import { E } from "../../../common/E.ts";
import { Evt } from "../../../common/Evt.ts";
import { UI } from "../../../common/names/UI.ts";
import { ResourceMgr } from "../../../common/ResourceMgr.ts";
import { formatMillisecond, numFormat } from "../../../common/StringUtil.ts";
import { clock } from "../../../engine/Clock.ts";
import type { Skeleton } from "../../../engine/skeleton/Skeleton.ts";
import { CurrencyType } from "../../../model/item/CurrencyType.ts";
import { LuckyTimes } from "../../../model/shop/MoneyTreeComp.ts";
import { now } from "../../../model/util/TimeUtil.ts";
import { NetMgr } from "../../../net/NetMgr.ts";
import { BaseUiCtrl } from "../../../ui/BaseUiCtrl.ts";
import { oneAtATime } from "../../../ui/oneAtATime.ts";
import { ask } from "../../../ui/refusal.ts";
import { TreeUI } from "../../../ui/resui/Interface/tree.ts";
import { Figure } from "../../heroes/Figure.ts";
import { dropCoins } from "./dropCoins.ts";

const SECOND = 1000;
const TREE_SCALE = 1.8;
const COINS = 12;
const LUCKY_COINS = 48;

const PRICE_COLOR = "#213247";
const TOO_DEAR_COLOR = "#E94665";

/** What a check of the tree says, in words. */
const REFUSALS: Record<string, string> = {
  no_buy_times_left: "次数已用尽",
  cost_not_enough: "没有足够的货币",
};

export class TreeView extends TreeUI {}

/** The money tree. Who shakes it gets gold, and now and then ten times as much. */
@BaseUiCtrl.bindView(TreeView, UI.UICtrlEnum.TreeCtrl)
export class TreeCtrl extends BaseUiCtrl<TreeView> {
  private tree?: Skeleton;

  constructor() {
    super();
    this.UIOpenAniEm = UI.OpenAniEm.LEFT;
    this.addUrl("resui/Interface/tree/Tree.json");
  }

  private get rules() {
    return NetMgr.inst.player.moneyTree;
  }

  private get money(): number {
    return NetMgr.inst.player.item.getCurrency(CurrencyType.Money);
  }

  override create() {
    super.create();
    const { btn_getCoin, btn_back, btn_main } = this.view!;
    btn_getCoin.on("click", () => void this.shake());
    btn_back.on("click", () => this.playUIBackAni());
    btn_main.on("click", () => this.playUICloseAni());
    void this.plant();
  }

  /**
   * Nobody waits for this, so the tree field stays undefined until the figure has loaded;
   * celebrate allows for that.
   */
  private async plant() {
    const url = `${ResourceMgr.RES_SKIN_PATH}thing/moneyTree.sk`;
    this.tree = await new Figure(this.view!.box_tree).show(url, { animation: "idle", scale: TREE_SCALE });
    // The animations for a shake play once. When one stops, the tree goes back to its looping idle
    // instead of standing still.
    this.tree?.on("stopped", () => this.tree!.play("idle", true));
  }

  override onViewAdd() {
    super.onViewAdd();
    this.show();
    clock.repeat(SECOND, this, this.show);
  }

  private show() {
    const view = this.view!;
    const { rules } = this;
    const [isAllowed, code] = rules.canShake();
    const isFree = rules.isFree();
    const isUsedUp = code === "no_buy_times_left";
    // With a free turn at hand the countdown is a plain 0, since nextFreeTime may lie in the past
    // and would give a negative time.
    view.txt_timer.text = `免费摇一摇倒计时：${formatMillisecond(isFree ? 0 : rules.nextFreeTime - now())}`;
    const [{ count }] = rules.getOutput();
    // The bonus is divided by 100 before the percent sign is added: 2500 is shown as 25%.
    const bonus = rules.getOutputBonusPct() / 100;
    view.text_tip.text = `本次至少可获得${count}金币，暴击可获得十倍金币，VIP加成${bonus}%`;
    view.img_usable.visible = !isUsedUp;
    view.img_disable.visible = isUsedUp;
    view.txt_remainingTimes.visible = isFree;
    view.txt_remainingTimes.text = `(${rules.getBuyTimesLeft()}/${rules.getBuyTimesMax()})`;
    // The price is hidden both when the turn is free and when no turns are left.
    view.img_cost.visible = view.txt_cost.visible = !isFree && !isUsedUp;
    view.txt_cost.text = `${rules.getBuyCost()[0].count}`;
    view.txt_cost.color = isAllowed ? PRICE_COLOR : TOO_DEAR_COLOR;
  }

  @oneAtATime
  private async shake() {
    const [isAllowed, code] = this.rules.canShake();
    if (!isAllowed) return E.event(Evt.TIP_NOTICE, this, [REFUSALS[code]]);
    // Has to be read before the request: the difference afterwards is the gain, with luck and
    // bonus already in it.
    const before = this.money;
    if (!(await ask(NetMgr.inst.rpc.moneyTree.shake()))) return;
    E.event(UI.Evt.MAIN_PLAYER_INFO_UPDATE, this);
    if (this.view) this.celebrate(this.money - before);
  }

  private celebrate(gained: number) {
    const view = this.view!;
    // Luck is told from the amount. If LuckyTimes is 10 and the output 300,000, a gain of 300,000
    // is ordinary and one of 3,000,000 is lucky.
    const isLucky = gained >= LuckyTimes * this.rules.getOutput()[0].count;
    this.show();
    this.tree?.play(isLucky ? "rich" : "shake");
    dropCoins(view.box_tree, isLucky ? LUCKY_COINS : COINS);
    view.lab_lucky.visible = isLucky;
    view.lab_gain.text = `+${numFormat(gained)}`;
    view.gained.play();
  }

  override onViewRemove() {
    // The repeating timer is bound to this object. Left running, it would call show after the view
    // has gone.
    clock.clearAll(this);
    super.onViewRemove();
  }
}
