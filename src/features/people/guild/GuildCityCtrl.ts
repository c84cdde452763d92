/*
 * Wires the buttons of the guild's town to other guild screens and to the way back to the main
 * city. The hand layout follows the life of the view: it opens when a world has loaded while the
 * view is up, and closes when the view goes.
 */
import { Evt } from "../../../common/Evt.ts";
import { UI } from "../../../common/names/UI.ts";
import { RV } from "../../../common/RV.ts";
import { BaseUiCtrl } from "../../../ui/BaseUiCtrl.ts";
import { openScreen } from "../../../ui/openScreen.ts";
import { GuildCityUI } from "../../../ui/resui/Interface/guild.ts";
import { WorldMgr } from "../../../world/flow/WorldMgr.ts";
import { closeHandLayout, openHandLayout } from "../../fight/hands/handLayout.ts";

const { UICtrlEnum } = UI;

export class GuildCityView extends GuildCityUI {}

/** Lies over the guild's town, and puts its hero under the player's hands. */
@BaseUiCtrl.bindView(GuildCityView, UICtrlEnum.GuildCityCtrl)
export class GuildCityCtrl extends BaseUiCtrl<GuildCityView> {
  constructor() {
    super();
    this.addUrl("resui/Interface/guild/GuildCity.json");
  }

  override create() {
    super.create();
    const view = this.view!;
    // Both screens are loaded ahead, so that less is left to fetch when their buttons are pressed.
    for (const id of [UICtrlEnum.GuildHallCtrl, UICtrlEnum.GuildTaskCtrl]) RV.UI.load(id);
    view.btn_guildTask.on("click", () => openScreen(UICtrlEnum.GuildTaskCtrl));
    view.btn_guildHall.on("click", () => openScreen(UICtrlEnum.GuildHallCtrl));
    view.btn_guildInfo.on("click", () => openScreen(UICtrlEnum.GuildInformationCtrl));
    view.btn_backMainCity.on("click", () => WorldMgr.inst.switchToMainCity());
  }

  override onViewAdd() {
    super.onViewAdd();
    // Adding the view isn't enough to open the layout; it waits for the event that the world has
    // loaded.
    this.hear(Evt.UI_WORLD_LOADED, () => openHandLayout());
  }

  override onViewRemove() {
    // Undoes what the event above opened, before the base class takes the view down.
    closeHandLayout();
    super.onViewRemove();
  }
}
