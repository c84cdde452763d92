/*
 * Lets the player choose an emblem and a name and founds a guild with them. The emblem comes back
 * from the icon screen through a callback, while the name is read from its field on pressing
 * create. After success all screens give way to the guild's information.
 */
import { UI } from "../../../common/names/UI.ts";
import { RV } from "../../../common/RV.ts";
import { GuilCreateCost } from "../../../model/social/guildTypes.ts";
import { NetMgr } from "../../../net/NetMgr.ts";
import { BaseUiCtrl } from "../../../ui/BaseUiCtrl.ts";
import { oneAtATime } from "../../../ui/oneAtATime.ts";
import { openScreen } from "../../../ui/openScreen.ts";
import { tellRefusal } from "../../../ui/refusal.ts";
import { GuildSetUpUI } from "../../../ui/resui/Interface/guild.ts";
import { showEmblem } from "../heads.ts";
import { askGuild } from "./ownGuild.ts";

const { UICtrlEnum } = UI;

export class GuildSetUpView extends GuildSetUpUI {}

/** Founds a guild. */
@BaseUiCtrl.bindView(GuildSetUpView, UICtrlEnum.GuildSetUpCtrl)
export class GuildSetUpCtrl extends BaseUiCtrl<GuildSetUpView> {
  /** Places of ground, frame and sign in the settings; none before the player has chosen. */
  private emblem: number[] = [];

  constructor() {
    super();
    this.UIOpenAniEm = UI.OpenAniEm.LEFT;
    this.addUrl("resui/Interface/guild/GuildSetUp.json");
  }

  override create() {
    super.create();
    const view = this.view!;
    const { btn_modifyIcon, btn_create } = view;
    btn_modifyIcon.on("click", () => openScreen(UICtrlEnum.GuildIconCtrl, [this.setEmblem], btn_modifyIcon));
    btn_create.on("click", () => void this.found());
    for (const button of [view.btn_back, view.btn_home]) button.on("click", () => this.playUIBackAni());
  }

  override onViewAdd() {
    super.onViewAdd();
    // Each opening starts without an emblem, so found refuses until one has been chosen.
    this.setEmblem([]);
    // Shows the first cost entry as a deduction: a count of 500 reads "-500".
    this.view!.lab_diamonds.text = `-${GuilCreateCost[0].count}`;
  }

  /**
   * An arrow property, because it is handed to the icon screen as a bare function and must keep
   * its this.
   */
  private readonly setEmblem = (emblem: number[]) => {
    this.emblem = emblem;
    if (this.view) showEmblem(this.view, emblem);
  };

  @oneAtATime
  private async found() {
    const name = this.view!.txt_guildName.text;
    // A missing emblem is told before a missing name, one refusal per press.
    if (this.emblem.length === 0) return tellRefusal("guild_select_icon");
    if (name === "") return tellRefusal("guild_input_name");
    // Without a guild in the answer the screen stays open with its input.
    if (!(await askGuild(NetMgr.inst.rpc.guild.create(name, this.emblem)))) return;
    // Must come before openScreen, or it would close the new screen too.
    RV.UI.closeAll();
    openScreen(UICtrlEnum.GuildInformationCtrl, null, this.view?.btn_create);
  }
}
