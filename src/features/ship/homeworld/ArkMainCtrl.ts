/*
 * Shows the buttons over the player's home and switches between two sets of them: the usual ones
 * with the hand layout, and those for the ship. showShip is the one place that changes sets, so
 * the two are not seen together. The hand layout needs a loaded world; it is opened when one has
 * loaded, or on display if the home is there already, and closed with the view. From here the
 * player goes to the building screen, to his role or bag, or back to the main city.
 */
import { Evt } from "../../../common/Evt.ts";
import { UI } from "../../../common/names/UI.ts";
import { RV } from "../../../common/RV.ts";
import type { Node } from "../../../engine/Node.ts";
import { LogReportMgr, UserClickEnum } from "../../../net/LogReportMgr.ts";
import { BaseUiCtrl } from "../../../ui/BaseUiCtrl.ts";
import { openScreen } from "../../../ui/openScreen.ts";
import { tellRefusal } from "../../../ui/refusal.ts";
import { ArkMainUI } from "../../../ui/resui/Interface/rezirevaro.ts";
import { current } from "../../../world/current.ts";
import { WorldMgr } from "../../../world/flow/WorldMgr.ts";
import { WorldType } from "../../../world/WorldType.ts";
import { closeHandLayout, openHandLayout, showHandLayout } from "../../fight/hands/handLayout.ts";

const { ArkMainCtrl: ID, ArkEditCtrl, RoleMainCtrl } = UI.UICtrlEnum;

/**
 * Tabs of the role screen, which serves both as bag and as character sheet.
 */
const BAG_TAB = 0;
const SKILL_TAB = 1;

export class ArkMainView extends ArkMainUI {}

/** Lies over the player's home while his hero walks there. A key opens what can be done with the ship. */
@BaseUiCtrl.bindView(ArkMainView, ID)
export class ArkMainCtrl extends BaseUiCtrl<ArkMainView> {
  constructor() {
    super();
    this.addUrl("resui/Interface/rezirevaro/ArkMain.json");
    this.addUrl("resui/Interface/guide/Task.json");
    for (const atlas of ["ark", "index"]) this.addUrl(`res/atlas/res/${atlas}.atlas`);
  }

  override create() {
    super.create();
    const view = this.view!;
    for (const button of [view.btn_back, view.btn_home]) button.on("click", this.onComplete, this);
    view.img_setup.on("click", () => this.showShip(true));
    view.btn_build.on("click", this.onBuildClick, this);
    view.btn_player.on("click", () => this.openRole(SKILL_TAB, view.btn_player, UserClickEnum.Click_Role));
    view.btn_bag.on("click", () => this.openRole(BAG_TAB, view.btn_bag, UserClickEnum.Click_Bag));
    // These buttons only tell the player that the function is not open.
    for (const button of [view.img_sail, view.btn_lvUp, view.btn_photo])
      button.on("click", () => tellRefusal("function_not_open"));
  }

  override onViewAdd() {
    super.onViewAdd();
    // Covers the first visit, when the view may stand before its world does. On the way back from
    // building no world is loaded, so onViewDisplay opens the layout itself.
    this.hear(Evt.UI_WORLD_LOADED, () => openHandLayout());
  }

  override onViewDisplay() {
    super.onViewDisplay();
    // Each display starts with the usual buttons, even if the ship's were open when the view was
    // left.
    this.showShip(false);
    // Back from the building site, where the world has run on.
    if (current.world && current.type === WorldType.Home) openHandLayout();
  }

  private showShip(isShown: boolean) {
    const { box_shipBtn, box_left, box_right, box_mainBtn } = this.view!;
    box_shipBtn.visible = isShown;
    for (const box of [box_left, box_right, box_mainBtn]) box.visible = !isShown;
    // The controls for the hands are hidden along with the usual buttons, and come back with them.
    showHandLayout(!isShown);
  }

  /**
   * Back goes one step at a time: from the ship's buttons to the usual ones, and only from there
   * to the main city.
   */
  private onComplete() {
    if (this.view!.box_shipBtn.visible) this.showShip(false);
    else WorldMgr.inst.switchToMainCity();
  }

  private onBuildClick() {
    // The building screen closes itself in the same way and opens this one again, so the two take
    // turns.
    RV.UI.close(ID);
    RV.UI.open(ArkEditCtrl);
  }

  private openRole(tab: number, button: Node, click: UserClickEnum) {
    openScreen(RoleMainCtrl, [tab], button);
    LogReportMgr.inst.sendUserClickLogMsg(click);
  }

  override onViewRemove() {
    // The hand layout is not part of this view and would otherwise stay on the screen without it.
    closeHandLayout();
    super.onViewRemove();
  }
}
