/*
 * Opens the five bars in their boxes, opens the hand layout once a world is loaded, and closes all
 * of these again when it goes. The bars are screens of their own and talk with this one through
 * events, as with the idle reward that the bottom bar shows. Quick use offers come from here too:
 * one on each display, and others when events ask for them.
 */
import { E } from "../../common/E.ts";
import { Evt } from "../../common/Evt.ts";
import { QuickUse } from "../../common/names/QuickUse.ts";
import { Rezirevaro } from "../../common/names/Rezirevaro.ts";
import { UI } from "../../common/names/UI.ts";
import { UiIndex } from "../../common/names/UiIndex.ts";
import { RV } from "../../common/RV.ts";
import { clock } from "../../engine/Clock.ts";
import { NetMgr } from "../../net/NetMgr.ts";
import { BaseUiCtrl } from "../../ui/BaseUiCtrl.ts";
import { IndexUI } from "../../ui/resui/Interface/index.ts";
import { owesName } from "../account/character/owesName.ts";
import { closeHandLayout, openHandLayout } from "../fight/hands/handLayout.ts";
import { offerItem } from "../gear/bag/offerItem.ts";

const { UICtrlEnum } = UI;

/** The bars, each with the box that takes it. */
const BARS = [
  ["box_top", UICtrlEnum.IndexTopBarCtrl],
  ["box_left", UICtrlEnum.IndexLeftBarCtrl],
  ["box_right", UICtrlEnum.IndexRightBarCtrl],
  ["box_quickly", UICtrlEnum.QuicklyCtrl],
  ["box_bottom", UICtrlEnum.IndexBottomBarCtrl],
] as const;

/**
 * The wait gives the bottom bar time to open: an event sent before it listens would be lost.
 */
const IDLE_CHECK_MS = 1000;
/** Below all other full screens. */
const HUB_Z = -1;

export class IndexView extends IndexUI {}

/** Holds the bars around the harbour, and puts its hero under the player's hands. */
@BaseUiCtrl.bindView(IndexView, UICtrlEnum.IndexCtrl)
export class IndexCtrl extends BaseUiCtrl<IndexView> {
  /** Once in a run the player hears what the heroes have won while he was away. */
  private isIdleChecked = false;

  constructor() {
    super();
    this.addUrl("resui/Interface/index/Index.json");
    for (const atlas of ["index", "index/new"]) this.addUrl(`res/atlas/res/${atlas}.atlas`);
  }

  /**
   * The bars are fetched along with the hub, so that they needn't be loaded first when it opens
   * them.
   */
  override prefetch() {
    super.prefetch();
    for (const [, bar] of BARS) RV.UI.load(bar).prefetch();
  }

  override onViewAdd() {
    super.onViewAdd();
    this.hear(QuickUse.Evt.MAINCITY_OPEN_QUICKUSE, () => offerItem(this.view!.box_quickUse));
    this.hear(QuickUse.Evt.CLOSE_QUICKUSE, this.turnedDown);
    // The layout waits for the world, as there is no hero to steer before. A player who still owes
    // a name is asked for it at the same moment.
    this.hear(Evt.UI_WORLD_LOADED, () => {
      openHandLayout();
      if (owesName()) RV.UI.open(UICtrlEnum.CreateNewRoleCtrl);
    });
    this.hear(Rezirevaro.Evt.CHOOSE_HAND_VIEW_CLOSE, openHandLayout);
  }

  override onViewDisplay() {
    super.onViewDisplay();
    const view = this.view!;
    view.zIndex = HUB_Z;
    for (const [box, bar] of BARS) RV.UI.open(bar, view[box]);
    if (!this.isIdleChecked) clock.once(IDLE_CHECK_MS, this, this.checkIdleReward);
    // Set when the check is planned, not when it runs, so a later display plans no second one.
    this.isIdleChecked = true;
    offerItem(view.box_quickUse);
  }

  private checkIdleReward() {
    if (NetMgr.inst.player.training.canRecvDrop()[0]) E.event(UiIndex.Evt.SHOW_HANG_UP_REWARD_BOX, this);
  }

  /**
   * The refused item's cid goes to offerItem along with the box. Without a cid, or while the
   * chapter screen fills the view, no further offer is made.
   */
  private turnedDown(cid?: number) {
    if (cid && !RV.UI.ins.isFullViewOpen(UICtrlEnum.ChapterCtrl)) offerItem(this.view!.box_quickUse, cid);
  }

  override onViewRemove() {
    clock.clearAll(this);
    // Bars opened from here don't close by themselves, and neither does the quick use popup.
    for (const id of [UICtrlEnum.QuickUsePopCtrl, ...BARS.map(([, bar]) => bar)]) RV.UI.close(id);
    closeHandLayout();
    super.onViewRemove();
  }
}
