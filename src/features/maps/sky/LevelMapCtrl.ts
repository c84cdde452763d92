/*
 * Runs the screen laid around the ship's map: its buttons lead to other screens and worlds, and
 * its boxes show quest heads, currencies, the chapter's name and a full bag. It keeps no reference
 * to the running sky, but asks currentSky() at each click or sends global events that the sky
 * listens to. Touches on the map itself go to a MapHand, which lives from onViewAdd to
 * onViewRemove. What is shown is filled in onViewDisplay and then kept up to date by the events
 * heard since onViewAdd.
 */
import { E } from "../../../common/E.ts";
import { Evt } from "../../../common/Evt.ts";
import { BigWorld } from "../../../common/names/BigWorld.ts";
import { QuickUse } from "../../../common/names/QuickUse.ts";
import { UI } from "../../../common/names/UI.ts";
import { RV } from "../../../common/RV.ts";
import { DBC } from "../../../config/DBC.ts";
import type { Node } from "../../../engine/Node.ts";
import { LevelDifficulty } from "../../../model/chapters/storyTypes.ts";
import { CurrencyType } from "../../../model/item/CurrencyType.ts";
import { LogReportMgr, UserClickEnum } from "../../../net/LogReportMgr.ts";
import { NetMgr } from "../../../net/NetMgr.ts";
import { BaseUiCtrl } from "../../../ui/BaseUiCtrl.ts";
import { CurrencyBarView } from "../../../ui/CurrencyBarView.ts";
import { checkFunction, openScreen } from "../../../ui/openScreen.ts";
import { LevelMapUI } from "../../../ui/resui/Interface/world.ts";
import { WorldMgr } from "../../../world/flow/WorldMgr.ts";
import { WorldType } from "../../../world/WorldType.ts";
import { offerItem } from "../../gear/bag/offerItem.ts";
import { GuideorTaskType, NPCHeadListView } from "../../quests/talks/NPCHeadListView.ts";
import { currentSky, MapHand } from "./MapHand.ts";

const { UICtrlEnum } = UI;
const { physicalStrength, Money, Diamond } = CurrencyType;

const DAILY_STAGES = 51;
const BAG_TAB = 0;
const SKILL_TAB = 1;
/** The ship goes home. */
const PIER = 999;
const FIRST_HERO = 1;
const FIRST_CHAPTER = 1;

export class LevelMapView extends LevelMapUI {}

/** Stands around the sky: where the player is, what he owns, and the ways on. */
@BaseUiCtrl.bindView(LevelMapView, UICtrlEnum.LevelMapCtrl)
export class LevelMapCtrl extends BaseUiCtrl<LevelMapView> {
  private hand?: MapHand = undefined;

  constructor() {
    super();
    this.addUrl("resui/Interface/world/LevelMap.json");
    // The stars of the markers lie among the icons of all items: too large a sheet for the way into the harbour.
    for (const scene of ["rezirevaro/ChapterItem", "world/MineItem"]) this.addUrl(`resui/Interface/${scene}.json`);
    this.addUrl("resui/Common/CurrencyBar.json");
    for (const scene of ["NPCHeadIcon", "NPCHeadList"]) this.addUrl(`resui/Interface/npcTask/${scene}.json`);
    for (const atlas of ["index", "rezirevaro", "npcTask"]) this.addUrl(`res/atlas/res/${atlas}.atlas`);
  }

  override create() {
    super.create();
    const view = this.view!;
    // Whoever goes to another screen finds the ship where he has left it.
    const leads = (button: Node, go: () => void) =>
      button.on("click", () => {
        // Must come before go(), while the sky is still the running mode. On a chapter's map this
        // also drops the stage the ship was bound for, so it won't arrive and open that stage's
        // sheet over the new screen.
        currentSky()?.stopShipMove();
        go();
      });
    leads(view.btn_world, () => openScreen(UICtrlEnum.ChapterCtrl));
    leads(view.btn_skill, () => openScreen(UICtrlEnum.RoleMainCtrl, [SKILL_TAB], view.btn_skill));
    leads(view.btn_pet, () => openScreen(UICtrlEnum.PetMainCtrl));
    leads(view.btn_bag, () => {
      openScreen(UICtrlEnum.RoleMainCtrl, [BAG_TAB], view.btn_bag);
      LogReportMgr.inst.sendUserClickLogMsg(UserClickEnum.Click_Bag);
    });
    leads(view.btn_carrier, () =>
      WorldMgr.inst.switchToRezirevaroChapter(PIER, LevelDifficulty.Easy, true, [FIRST_HERO]),
    );
    view.btn_daily.on("click", () => {
      // Asked before the ship is stopped, which is why this button doesn't use leads(): when the
      // check fails, the ship just sails on.
      if (!checkFunction(DAILY_STAGES)) return;
      currentSky()?.stopShipMove();
      openScreen(UICtrlEnum.DailyActionLevelMapCtrl);
    });
    // Takes the camera back to the ship after a drag, which had sent the same event with false.
    view.btn_loc.on("click", () => E.event(BigWorld.Evt.LOCK_CAMERA, this, [true]));
    for (const button of [view.btn_back, view.btn_home]) button.on("click", this.goHome, this);
  }

  /** To the secret world of the chapter, and back. */
  onClickSwitch() {
    const { event } = WorldMgr.inst;
    // A chapterID of 0 counts as none and leads to chapter 1.
    const chapter = event.chapterID || FIRST_CHAPTER;
    // From a world of any type but LevelMap the way leads to the level map.
    if (event.type === WorldType.LevelMap) WorldMgr.inst.switchToSecretWorld(chapter, 0);
    else WorldMgr.inst.switchToLevelMap(chapter, 0);
  }

  private goHome() {
    // The sheet of a stage is a screen of its own, so it is closed here before the world changes.
    RV.UI.close(UICtrlEnum.ChapterInfoCtrl);
    WorldMgr.inst.switchToMainCity();
  }

  override onViewAdd() {
    super.onViewAdd();
    // Its constructor already listens on the stage, so each one made here needs its end() in
    // onViewRemove. The zoom starts again from the setting.
    this.hand = new MapHand();
    this.hear(Evt.REFRESH_ITEM, this.checkBagMax);
    this.hear(Evt.UI_WORLD_LOADED, this.showChapter);
    const { box_quickUse } = this.view!;
    this.hear(QuickUse.Evt.MAINCITY_OPEN_QUICKUSE, () => offerItem(box_quickUse));
    // Without a cid, or with 0, nothing is offered. The event above offers without naming an item.
    this.hear(QuickUse.Evt.CLOSE_QUICKUSE, (cid) => cid && offerItem(box_quickUse, cid));
  }

  override onViewDisplay() {
    super.onViewDisplay();
    const { box_NPCHead, box_currency, box_quickUse } = this.view!;
    // Each run adds a new list and a new currency bar, so the old ones have to go first or they
    // would pile up.
    box_NPCHead.destroyChildren();
    const heads = box_NPCHead.addChild(new NPCHeadListView());
    heads.mouseThrough = true;
    heads.control.setData(GuideorTaskType.NpcGuide_Rezirevaro);
    box_currency.destroyChildren();
    box_currency.addChild(new CurrencyBarView()).control.onChangeBar([0, physicalStrength, Money, Diamond]);
    offerItem(box_quickUse);
    this.showChapter();
    this.checkBagMax();
  }

  private showChapter() {
    const { type, chapterID } = WorldMgr.inst.event;
    // The same chapterID means different rows: 2 is looked up in secretWorld there, and in chapter
    // everywhere else. Without a row the old name stays.
    const row = (type === WorldType.SecretWorld ? DBC.secretWorld : DBC.chapter).get(chapterID);
    if (row) this.view!.btn_funcName.label = row.name;
  }

  private checkBagMax() {
    const { img_bagMax, bagMax } = this.view!;
    const isFull = NetMgr.inst.player.item.checkBagSpace(1) === false;
    // REFRESH_ITEM can come while nothing has changed about the space. Leaving here keeps the
    // running animation from starting over.
    if (isFull === img_bagMax.visible) return;
    img_bagMax.visible = isFull;
    if (isFull) bagMax.play(0, true);
    else bagMax.stop();
  }

  override onViewRemove() {
    // The listeners hang on the stage and not on this view. Left there, they would go on sending
    // the ship about, and the next MapHand would double every tap.
    this.hand?.end();
    this.hand = undefined;
    RV.UI.close(UICtrlEnum.QuickUsePopCtrl);
    super.onViewRemove();
  }
}
