/*
 * Queues rewards and shows them one after another in a single panel. A reward enters through the
 * static `show`, waits in `waiting`, and moves to `shown` when its turn comes. The opened view and
 * an accepted tap both lead to `showNext`. When nothing waits any more, the tap raises the
 * follow-up events of what was shown and closes the panel. Removing the view empties `shown` and
 * asks for a new opening if rewards still wait.
 */
import { E } from "../../common/E.ts";
import { QuickUse } from "../../common/names/QuickUse.ts";
import { UI } from "../../common/names/UI.ts";
import { RV } from "../../common/RV.ts";
import { DBC } from "../../config/DBC.ts";
import { clock } from "../../engine/Clock.ts";
import { ease } from "../../engine/ease.ts";
import { tween } from "../../engine/Tween.ts";
import { ItemType } from "../../model/item/ItemType.ts";
import { BaseUiCtrl } from "../../ui/BaseUiCtrl.ts";
import type { IconEntry } from "../../ui/icon/Icon.ts";
import { RedRefreshMgr } from "../../ui/red/RedRefreshMgr.ts";
import { GainRewardUI } from "../../ui/resui/Common/gain.ts";
import { wasSeen } from "../../ui/wasSeen.ts";
import { worldServices } from "../../world/services.ts";
import { GainRewardItemView } from "./GainRewardItemView.ts";

const BETWEEN_CELLS_MS = 60;
const CELL_MS = 260;
/** From where cells fall into their places. */
const RISE = 40;
const LIST_WIDTH = 1240;

interface Reward {
  entries: readonly IconEntry[];
  /** Raised when the panel has closed. */
  followUp?: string;
  argument?: unknown;
}

export class GainRewardView extends GainRewardUI {}

/** What the player has gained. Rewards that come while one is on show wait for their turn. */
@BaseUiCtrl.bindView(GainRewardView, UI.UICtrlEnum.GainRewardCtrl)
export class GainRewardCtrl extends BaseUiCtrl<GainRewardView> {
  private readonly waiting: Reward[] = [];
  /** Shown since the panel opened. */
  private readonly shown: Reward[] = [];
  private shownAt = 0;

  constructor() {
    super();
    this.addUrl("resui/Common/gain/GainReward.json");
    this.addUrl("resui/Common/gain/GainRewardItem.json");
  }

  static show(reward: Reward) {
    RV.UI.load(GainRewardCtrl).add(reward);
  }

  private add(reward: Reward) {
    this.waiting.push(reward);
    // The reward is already in the queue here, so `showNext` finds it once the view is ready. If
    // the panel is open, the reward stays queued until a tap moves on.
    if (!this.isOpen) RV.UI.open(GainRewardCtrl);
  }

  override create() {
    super.create();
    const { btn_sure, box_close, list_reward, ani1 } = this.view!;
    list_reward.itemRender = GainRewardItemView;
    // The array is read anew for each cell, so one handler serves every reward that the panel
    // shows.
    list_reward.renderHandler = (cell: GainRewardItemView, i) => cell.setData(list_reward.array[i]);
    btn_sure.on("click", this.onClickClose, this);
    // A tap beside the panel that explains a reward is meant for that one.
    box_close.on("click", () => RV.UI.get(UI.UICtrlEnum.TipCtrl)?.isOpen || this.onClickClose());
    ani1.on("complete", this.sendNoviceGuideMsg, this);
  }

  override onViewReady() {
    super.onViewReady();
    this.showNext();
  }

  private showNext() {
    const next = this.waiting.shift();
    if (!next) return;
    this.shown.push(next);
    // Starts the waiting time again for each reward, so the tap that brought this one can't be
    // followed at once by another that skips it.
    this.shownAt = clock.realTime;
    this.view!.ani1.play();
    this.refreshList(next.entries);
  }

  /** A short row stands in the middle, a long one scrolls. */
  private refreshList(entries: readonly IconEntry[]) {
    const { list_reward: list } = this.view!;
    list.array = [];
    list.scroll = "none";
    // NaN takes the fixed width away and lets the list measure its content. Otherwise the width
    // set for an earlier long row would stay.
    list.width = Number.NaN;
    list.array = entries;
    if (list.width > LIST_WIDTH) {
      list.scroll = "x";
      list.width = LIST_WIDTH;
    }
    // The cells below start at alpha 0 and need the tweens to become visible. Without a running
    // clock they stay as they were rendered.
    if (!clock.isRunning) return;
    for (const [i, cell] of (list.cells as GainRewardItemView[]).entries()) {
      const { iconView } = cell;
      cell.alpha = 0;
      iconView.y = -RISE;
      // The third cell has index 2, so it starts after 120 ms and is done at 380 ms.
      const delay = i * BETWEEN_CELLS_MS;
      tween(cell, { alpha: 1 }, CELL_MS, { delay });
      tween(iconView, { y: 0 }, CELL_MS, { delay, ease: ease.backOut });
    }
  }

  private onClickClose() {
    if (!wasSeen(this.shownAt)) return;
    if (this.waiting.length > 0) return this.showNext();
    // Has to come before the closing, because `onViewRemove` empties `shown`.
    for (const { followUp, argument } of this.shown) if (followUp) E.event(followUp, this, [argument]);
    E.event(QuickUse.Evt.MAINCITY_OPEN_QUICKUSE, this);
    RedRefreshMgr.inst.init();
    RV.UI.close(GainRewardCtrl);
  }

  override onViewRemove() {
    super.onViewRemove();
    // Takes everything out at once, so the next opening starts with an empty list. However many
    // pets there are among it, their screen is opened once.
    const gained = this.shown.splice(0).flatMap(({ entries }) => entries);
    if (gained.some(({ cid }) => DBC.item.get(cid)?.type === ItemType.Pet)) RV.UI.open(UI.UICtrlEnum.GetPetCtrl);
    worldServices.battleData?.checkHaveJumpId();
    // Somebody else has closed the panel: nothing that waits gets lost.
    if (this.waiting.length > 0) clock.endOfFrame(this, () => RV.UI.open(GainRewardCtrl));
  }
}
