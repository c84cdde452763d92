/*
 * Opens the screens for bag, skills, pets, guild, arena and quests, and warns when the bag is
 * full. Most buttons open a screen directly, while the guild's first asks the server whether the
 * player goes to the city or to the guild screen. The warning is checked on display and again
 * whenever items change.
 */
import { Evt } from "../../common/Evt.ts";
import { UI } from "../../common/names/UI.ts";
import { ItemBagCapacity } from "../../model/item/ItemComp.ts";
import { LogReportMgr, UserClickEnum } from "../../net/LogReportMgr.ts";
import { NetMgr } from "../../net/NetMgr.ts";
import { BaseUiCtrl } from "../../ui/BaseUiCtrl.ts";
import { openScreen } from "../../ui/openScreen.ts";
import { ask } from "../../ui/refusal.ts";
import { RightBarUI } from "../../ui/resui/Interface/index.ts";
import { WorldMgr } from "../../world/flow/WorldMgr.ts";

const { UICtrlEnum } = UI;

/**
 * Both tabs are on RoleMainCtrl, which bag, skill and player buttons share.
 */
const BAG_TAB = 0;
const SKILL_TAB = 1;

export class IndexRightBarView extends RightBarUI {}

/** The ways to what belongs to the heroes. */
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
    const { btn_bag, btn_skill, btn_pet, btn_player, btn_guild, btn_arena, btn_experienced } = this.view!;
    const report = (click: UserClickEnum) => LogReportMgr.inst.sendUserClickLogMsg(click);
    btn_bag.on("click", () => {
      openScreen(UICtrlEnum.RoleMainCtrl, [BAG_TAB], btn_bag);
      report(UserClickEnum.Click_Bag);
    });
    btn_skill.on("click", () => openScreen(UICtrlEnum.RoleMainCtrl, [SKILL_TAB], btn_skill));
    btn_pet.on("click", () => openScreen(UICtrlEnum.PetMainCtrl));

    // The scene keeps these hidden.
    btn_player.on("click", () => {
      openScreen(UICtrlEnum.RoleMainCtrl, [SKILL_TAB], btn_player);
      report(UserClickEnum.Click_Role);
    });
    btn_guild.on("click", () => {
      // The click is reported right away, without waiting for the server's answer.
      void this.openGuild();
      report(UserClickEnum.Click_Guild);
    });
    btn_arena.on("click", () => openScreen(UICtrlEnum.ArenaMainCtrl, null, btn_arena));
    btn_experienced.on("click", () => openScreen(UICtrlEnum.ExperiencedMainCtrl));
  }

  /** Members go to their guild's city. */
  private async openGuild() {
    // Three outcomes: a true answer leads to the city, any other answer to the guild screen, and
    // no result at all leaves the player where he is. The view may have gone during the wait,
    // hence the optional access to the button.
    const asked = await ask(NetMgr.inst.rpc.guild.getInfo());
    if (asked?.answer) WorldMgr.inst.switchToGuildCity();
    else if (asked) openScreen(UICtrlEnum.GuildMainCtrl, null, this.view?.btn_guild);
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
    // The mark's visibility doubles as the remembered state. REFRESH_ITEM can come often, and
    // without this line each one would start the animation over while the bag stays full.
    if (isFull === img_bagMax.visible) return;
    img_bagMax.visible = isFull;
    if (isFull) bagMax.play(0, true);
    else bagMax.stop();
  }
}
