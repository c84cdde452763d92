/*
 * Opens the bag, the skills or the pets at a click and shows a mark on the bag while it is full.
 * Bag and skills are tabs of one screen, so the click passes the index of the tab to start with.
 * The mark is brought up to date when the view is displayed and again at each item refresh it
 * hears of.
 */
import { Evt } from "../../common/Evt.ts";
import { UI } from "../../common/names/UI.ts";
import { ItemBagCapacity } from "../../model/item/ItemComp.ts";
import { LogReportMgr, UserClickEnum } from "../../net/LogReportMgr.ts";
import { NetMgr } from "../../net/NetMgr.ts";
import { BaseUiCtrl } from "../../ui/BaseUiCtrl.ts";
import { openScreen } from "../../ui/openScreen.ts";
import { RightBarUI } from "../../ui/resui/Interface/index.ts";

const { UICtrlEnum } = UI;

const BAG_TAB = 0;
const SKILL_TAB = 1;

export class IndexRightBarView extends RightBarUI {}

/** Bag, skills and pets. */
@BaseUiCtrl.bindView(IndexRightBarView, UICtrlEnum.IndexRightBarCtrl)
export class IndexRightBarCtrl extends BaseUiCtrl<IndexRightBarView> {
  constructor() {
    super();
    this.uienum = UI.MainEm.NONE;
    this.addUrl("resui/Interface/index/RightBar.json");
    this.addUrl("res/atlas/res/index/rightBar.atlas");
  }

  override create() {
    super.create();
    const { btn_bag, btn_skill, btn_pet } = this.view!;
    btn_bag.on("click", () => {
      openScreen(UICtrlEnum.RoleMainCtrl, [BAG_TAB], btn_bag);
      LogReportMgr.inst.sendUserClickLogMsg(UserClickEnum.Click_Bag);
    });
    btn_skill.on("click", () => openScreen(UICtrlEnum.RoleMainCtrl, [SKILL_TAB], btn_skill));
    btn_pet.on("click", () => openScreen(UICtrlEnum.PetMainCtrl));
  }

  override onViewAdd() {
    super.onViewAdd();
    this.hear(Evt.REFRESH_ITEM, this.showIfFull);
  }

  override onViewDisplay() {
    super.onViewDisplay();
    this.showIfFull();
  }

  private showIfFull() {
    const { img_bagMax, bagMax } = this.view!;
    const isFull = NetMgr.inst.player.item.bagDict.size >= ItemBagCapacity;
    // Items can refresh many times while the bag stays full. Without this return each refresh
    // would call `play` again and start the running animation over.
    if (isFull === img_bagMax.visible) return;
    img_bagMax.visible = isFull;
    if (isFull) bagMax.play(0, true);
    else bagMax.stop();
  }
}
