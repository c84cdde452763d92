/*
 * Covers the screen, runs the given work behind the cover and uncovers it again. The opening
 * motion needs two things: the closing motion has ended, kept in `isClosed`, and the close event
 * has come, kept in `isOpening`. Their order is open, so each side checks the flag of the other.
 * Meanwhile hand control and keyboard are off, and so is the navigation of the actors unless they
 * walk on; `onViewRemove` gives all this back.
 */
import { E } from "../../common/E.ts";
import { UI } from "../../common/names/UI.ts";
import { RV } from "../../common/RV.ts";
import { keyboard } from "../../engine/keyboard.ts";
import type { Timeline } from "../../engine/scene/Timeline.ts";
import { InstanceBattleDataMgr } from "../../modes/chapter/InstanceBattleDataMgr.ts";
import { BaseUiCtrl } from "../../ui/BaseUiCtrl.ts";
import { ChangeChapterLoadingUI } from "../../ui/resui/Common.ts";
import type { Actor } from "../../world/actor/Actor.ts";
import { NavigationSlot } from "../../world/actor/slots.ts";
import { current } from "../../world/current.ts";
import { worldServices } from "../../world/services.ts";
import { WorldType } from "../../world/WorldType.ts";
import { showWhatTheStageBrought } from "../fight/results/showWhatTheStageBrought.ts";
import { showFinds } from "./showFinds.ts";

const { UICtrlEnum, ChapterJumpLoadingEm } = UI;
/** Before everything else on the stage. */
const TOP_Z = 9999;

export class ChangeChapterLoadingView extends ChangeChapterLoadingUI {}

/**
 * Closes the view while the heroes go from one map to the next, and opens it again when they stand there. `params`:
 * what to do behind it, how it closes, and whether everybody walks on meanwhile.
 */
@BaseUiCtrl.bindView(ChangeChapterLoadingView, UICtrlEnum.ChangeChapterLoadingCtrl)
export class ChangeChapterLoadingCtrl extends BaseUiCtrl<ChangeChapterLoadingView, "ChangeChapterLoadingCtrl"> {
  /** The heroes have arrived, perhaps before the view has closed. */
  private isOpening = false;
  private isClosed = false;
  /**
   * The actors whose navigation was switched off here, so that no others get it switched on later.
   */
  private halted: Actor[] = [];

  constructor() {
    super();
    this.addUrl("resui/Common/ChangeChapterLoading.json");
  }

  override onViewInit() {
    super.onViewInit();
    // Both flags belong to a single passage and must not carry over from an earlier one.
    this.isOpening = this.isClosed = false;
    // Taken off first, so that a listener left from before isn't registered twice.
    E.off(UI.Evt.CLOSE_CHANGECHAPTERLOADING_UI, this, this.lift);
    E.on(UI.Evt.CLOSE_CHANGECHAPTERLOADING_UI, this, this.lift);
  }

  private get motions(): [close: Timeline, open: Timeline] {
    const { loadingBlack_in, loadingBlack_out, loading_in, loading_out } = this.view!;
    // Without parameters, or with any other style, the second pair of motions is used.
    const isBlack = this.params?.[1] === ChapterJumpLoadingEm.FlushBlack;
    return isBlack ? [loadingBlack_in, loadingBlack_out] : [loading_in, loading_out];
  }

  override onViewDisplay() {
    super.onViewDisplay();
    const view = this.view!;
    const [covered, style, walkOn] = this.params!;
    view.zIndex = TOP_Z;
    view.img_loading_flushBlack.visible = style === ChapterJumpLoadingEm.FlushBlack;
    view.img_loading_bigHead.visible = !view.img_loading_flushBlack.visible;
    if (worldServices.handCtrl) worldServices.handCtrl.isCanHandler = false;
    keyboard.enabled = false;
    if (!walkOn) this.halt();
    const [close] = this.motions;
    // Registered before the motion starts, so that its end can't be missed.
    close.once("complete", () => {
      this.isClosed = true;
      covered?.run();
      if (this.isOpening) this.openView();
    });
    close.play();
  }

  private halt() {
    // Actors whose navigation is already off are left out; otherwise the end of the passage would
    // switch it on for them.
    this.halted = (current.world?.actors ?? []).filter((actor) => actor.isCompEnable(NavigationSlot));
    for (const actor of this.halted) actor.enableComp(NavigationSlot, false);
  }

  private lift() {
    // Further close events for the same passage change nothing.
    if (this.isOpening) return;
    this.isOpening = true;
    // If the cover is still closing, the flag set above is enough: the end of that motion looks at
    // it.
    if (this.isClosed) this.openView();
  }

  private openView() {
    worldServices.triggers?.changeChapterInitEnterMapTrigger?.();
    const [, open] = this.motions;
    open.once("complete", () => this.arrive());
    open.play();
  }

  private arrive() {
    const { world } = current;
    if (world) {
      world.cameraMgr.changeFollowSpeedFlag = false;
      world.cameraMgr.cameraFollowSpeed = 1;
    }
    RV.UI.close(ChangeChapterLoadingCtrl);
    if (worldServices.triggers) worldServices.triggers.isActive = true;
    // What follows belongs to the main city; in other worlds the passage ends with the closed view
    // and active triggers.
    if (current.type !== WorldType.RezirevaroMainCity) return;
    // Read before the results are shown, so the choice below rests on the state from before that
    // call.
    const isDecided = InstanceBattleDataMgr.serverFightRet.length > 0;
    showWhatTheStageBrought();
    if (!isDecided) void showFinds();
    worldServices.handCtrl?.playChangeHeroEff?.();
  }

  override onViewRemove() {
    // They still stand here if the way has led nowhere.
    for (const actor of this.halted) if (actor.world?.running) actor.enableComp(NavigationSlot, true);
    // A later passage on which everybody walks on doesn't call `halt`, and would otherwise still
    // find the old actors here.
    this.halted = [];
    // Control comes back with the removal and not in `arrive`, so the player also gets it when the
    // view is removed in another way.
    if (worldServices.handCtrl) worldServices.handCtrl.isCanHandler = true;
    keyboard.enabled = true;
    super.onViewRemove();
  }

  override onViewClose() {
    // The counterpart of the registration in `onViewInit`: a closed view no longer reacts to the
    // event.
    E.off(UI.Evt.CLOSE_CHANGECHAPTERLOADING_UI, this, this.lift);
    super.onViewClose();
  }
}
