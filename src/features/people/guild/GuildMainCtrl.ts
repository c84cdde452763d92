/*
 * Lists the guilds and lets a player without one apply. Each display runs fill, which first asks
 * whether the player is in a guild and, if so, switches to the guild city instead of listing
 * anything. A row's button leads to apply, which ends with the guild's information screen, a row
 * marked as applied, or a refusal and a freshly fetched list. The set of applied uids carries the
 * second outcome back into the drawing of the rows.
 */
import { UI } from "../../../common/names/UI.ts";
import { RV } from "../../../common/RV.ts";
import type { GuildRow } from "../../../net/answers.ts";
import { NetMgr } from "../../../net/NetMgr.ts";
import { BaseUiCtrl } from "../../../ui/BaseUiCtrl.ts";
import { Nothing } from "../../../ui/Nothing.ts";
import { oneAtATime } from "../../../ui/oneAtATime.ts";
import { openScreen } from "../../../ui/openScreen.ts";
import { ask, tellRefusal } from "../../../ui/refusal.ts";
import { GuildMainUI } from "../../../ui/resui/Interface/guild.ts";
import { WorldMgr } from "../../../world/flow/WorldMgr.ts";
import { GuildInfoItemView } from "./GuildInfoItemView.ts";

const { UICtrlEnum } = UI;

export class GuildMainView extends GuildMainUI {}

/** All guilds, for players who are in none. Members go on to their guild's town. */
@BaseUiCtrl.bindView(GuildMainView, UICtrlEnum.GuildMainCtrl)
export class GuildMainCtrl extends BaseUiCtrl<GuildMainView> {
  /** Uids of the guilds that the player has applied to since the screen opened. */
  private readonly applied = new Set<number>();
  private nothing!: Nothing;

  constructor() {
    super();
    this.UIOpenAniEm = UI.OpenAniEm.SCALEBYPIVOT;
    for (const scene of ["GuildMain", "GuildInfoItem"]) this.addUrl(`resui/Interface/guild/${scene}.json`);
  }

  override create() {
    super.create();
    const view = this.view!;
    const { list_guildInfo: list, btn_create } = view;
    list.itemRender = GuildInfoItemView;
    list.renderHandler = ({ control }: GuildInfoItemView, index) => {
      const guild: GuildRow = list.array[index];
      // Set on every render, so a cell that comes to show another row applies to the guild it
      // shows now.
      control.onApply = () => void this.apply(guild);
      control.setData(guild, this.applied.has(guild.uid));
    };
    this.nothing = new Nothing(view, list);
    btn_create.on("click", () => openScreen(UICtrlEnum.GuildSetUpCtrl, null, btn_create));
    for (const button of [view.btn_search, view.btn_apply]) {
      button.on("click", () => tellRefusal("function_not_open"));
    }
    for (const button of [view.btn_back, view.btn_home]) button.on("click", () => this.playUIBackAni());
  }

  override onViewAdd() {
    super.onViewAdd();
    // The marks last for one opening only; the server's list is not consulted for them.
    this.applied.clear();
  }

  override onViewDisplay() {
    super.onViewDisplay();
    this.co(this.fill());
  }

  /**
   * Each yield hands a promise to the coroutine runner and gets its answer back, so the steps run
   * strictly in order.
   */
  private *fill(): Generator<Promise<unknown>, void, any> {
    const { guild } = NetMgr.inst.rpc;
    if (yield guild.getInfo()) {
      RV.UI.close(UICtrlEnum.GuildMainCtrl);
      return WorldMgr.inst.switchToGuildCity();
    }
    const guilds: GuildRow[] = yield guild.getList();
    const { list_guildInfo } = this.view!;
    list_guildInfo.array = guilds;
    // With no guilds the list is hidden and a hint to found the first one is shown.
    list_guildInfo.visible = guilds.length > 0;
    if (guilds.length === 0) this.nothing.show("还没有人建立公会，来当第一位会长吧。");
  }

  @oneAtATime
  private async apply({ uid, joinFightScore }: GuildRow) {
    const { rpc, player } = NetMgr.inst;
    // Checked before anything is sent. With a joinFightScore of 5000, a player at 4999 is refused
    // here and one at 5000 goes on.
    if (player.fightScore < joinFightScore) return tellRefusal("guild_fightScore_notEnough");
    const asked = await ask(rpc.guild.applyJoin(uid));
    if (!asked) return;
    const { result, infomation } = asked.answer;
    if (result) {
      RV.UI.closeAll();
      openScreen(UICtrlEnum.GuildInformationCtrl);
    } else if (infomation === "need_examine") {
      // The guild wants to examine the applicant first. The uid must be in the set before the
      // refresh, because the render handler reads it there.
      this.applied.add(uid);
      this.view?.list_guildInfo.refresh();
    } else {
      tellRefusal(infomation);
      // The list may be an old one.
      if (this.view) this.co(this.fill());
    }
  }
}
