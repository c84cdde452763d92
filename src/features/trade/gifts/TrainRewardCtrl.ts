/*
 * Claims what training has yielded and lists it, with experience, money and diamonds also shown in
 * rows of their own. The argument given on opening decides between two modes, and the title, the
 * buttons, the rule asked and the server call follow from it. onViewReady draws an empty result
 * first; then refresh asks the rule, calls the server, keeps the answer in drops and has show draw
 * it. The button for another training runs the same refresh again. The banner is a separate screen
 * placed inside this one, so it has to be closed along with it.
 */
import { GG } from "../../../common/GameGlobal.ts";
import { UI } from "../../../common/names/UI.ts";
import { UiIndex } from "../../../common/names/UiIndex.ts";
import { RV } from "../../../common/RV.ts";
import { formatMillisecond, numFormat } from "../../../common/StringUtil.ts";
import { DB } from "../../../config/DB.ts";
import { TrainingDropTime } from "../../../model/chapters/TrainingComp.ts";
import { CurrencyType } from "../../../model/item/CurrencyType.ts";
import { NetMgr } from "../../../net/NetMgr.ts";
import { BaseUiCtrl } from "../../../ui/BaseUiCtrl.ts";
import type { IconEntry, RewardPayload } from "../../../ui/icon/Icon.ts";
import type { IconBigView } from "../../../ui/icon/IconBigView.ts";
import { oneAtATime } from "../../../ui/oneAtATime.ts";
import { RedRefreshMgr } from "../../../ui/red/RedRefreshMgr.ts";
import { ask, tellRefusal } from "../../../ui/refusal.ts";
import { SpecialCountUI } from "../../../ui/resui/Interface/special.ts";
import { getRewardByGachaResult } from "../../rewards/gains.ts";

const { TrainRewardCtrl: ID, WinEffectCtrl } = UI.UICtrlEnum;

const WHILE_AWAY = 1;
const BANNER_RISE = 150;
const BANNER_SCALE = 0.85;
/** Where the way out stands beside the button for another training. */
const BESIDE = -280;

export class TrainRewardView extends SpecialCountUI {}

/**
 * What the heroes have found in their training. Opened with 1 for what they did while the player was away; anything else
 * begins a special training, which is paid at once.
 */
@BaseUiCtrl.bindView(TrainRewardView, ID)
export class TrainRewardCtrl extends BaseUiCtrl<TrainRewardView, "TrainRewardCtrl"> {
  /**
   * What the last successful claim brought. A refused or failed claim leaves it as it was, so
   * earlier finds stay listed.
   */
  private drops: readonly IconEntry[] = [];

  constructor() {
    super();
    this.UIOpenAniEm = UI.OpenAniEm.SCALEBYPIVOT;
    this.addUrl("resui/Interface/special/SpecialCount.json");
  }

  private get rules() {
    return NetMgr.inst.player.training;
  }

  /**
   * A missing argument or 0 falls back to 1, so it takes another value, such as 2, to begin a
   * special training.
   */
  private get isSpecial(): boolean {
    return (this.params?.[0] || WHILE_AWAY) !== WHILE_AWAY;
  }

  override create() {
    super.create();
    const { list_left: list, btn_close, btn_training } = this.view!;
    list.renderHandler = ({ control }: IconBigView, i) => {
      const { type, cid, num }: IconEntry = list.array[i];
      control.setData(type, cid, num, undefined, -1);
    };
    btn_close.on("click", () => RV.UI.close(ID));
    btn_training.on("click", () => void this.refresh());
  }

  override onViewReady() {
    super.onViewReady();
    const { btn_close, btn_training, box_effContainer, lab_title } = this.view!;
    if (this.isSpecial) lab_title.text = "特训收益";
    btn_training.visible = this.isSpecial;
    btn_close.centerX = this.isSpecial ? BESIDE : 0;
    const { HangUpSettlement } = UiIndex.WinEffectEm;
    // Half the width, and 150 above half the height: on a screen 1280 high, y is 640 - 150 = 490.
    const [x, y] = [GG.screenWidth / 2, GG.screenHeight / 2 - BANNER_RISE];
    RV.UI.open(WinEffectCtrl, box_effContainer, [x, y, HangUpSettlement, BANNER_SCALE]);
    // Emptied before the first drawing, so that finds from an earlier opening don't show while the
    // server is being asked.
    this.drops = [];
    this.show(0);
    void this.refresh();
  }

  @oneAtATime
  private async refresh() {
    const { rules, isSpecial } = this;
    const { training } = NetMgr.inst.rpc;
    // Read before the call, because collecting sets the time away back to zero and the screen has
    // to show how long it was.
    const time = isSpecial ? rules.getSpecTrainDropTimes() * TrainingDropTime : rules.getTrainingTime();
    const [isAllowed, code] = isSpecial ? rules.canSpecTrain() : rules.canRecvDrop();
    // A refusal is told for a special training alone. Having nothing to collect after being away
    // is ordinary and just leaves the list empty.
    if (!isAllowed && isSpecial) tellRefusal(code);
    if (isAllowed) {
      const asked = await ask<RewardPayload>(isSpecial ? training.specTrain() : training.recvDrop());
      if (!asked) return;
      this.drops = getRewardByGachaResult(asked.answer);
      RedRefreshMgr.inst.init();
    }
    // The screen may have been closed during the wait. A refused special training shows 0, while
    // time away is shown even when there was nothing to collect.
    if (this.view) this.show(isAllowed || !isSpecial ? time : 0);
  }

  private show(time: number) {
    const view = this.view!;
    const { drops, rules } = this;
    view.lab_time.text = formatMillisecond(time);
    // The cost is looked up just when mapTraining is set; otherwise the label keeps its text. The
    // first entry of the cost is the one shown.
    if (this.isSpecial && rules.mapTraining) {
      const [{ cid, count }] = rules.getSpecTrainCost();
      view.lab_price.text = `每次${count}${DB.ItemJson.get(cid)?.name}`;
    }
    view.lab_lastTimes.text = `${rules.getSpecTrainTimesLeft()}`;
    view.list_left.array = drops;
    view.list_right.array = [];
    const rows = [
      [CurrencyType.HeroExp, view.img_exp, view.lab_exp],
      [CurrencyType.Money, view.img_money, view.lab_money],
      [CurrencyType.Diamond, view.img_diamond, view.lab_diamond],
    ] as const;
    // A currency that is not among the drops has its picture hidden. The first matching drop
    // supplies the number.
    for (const [currency, image, label] of rows) {
      const drop = drops.find(({ type, cid }) => type === UI.Icon.Em.Item && cid === currency);
      image.visible = !!drop;
      if (drop) label.text = numFormat(drop.num);
    }
  }

  override onViewRemove() {
    RV.UI.close(WinEffectCtrl);
    super.onViewRemove();
  }
}
