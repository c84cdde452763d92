/*
 * Shows the guild's hall with its level and funds, three ways to donate, and a record of recent
 * donations. The labels are filled by draw, which fetches the guild anew and returns it, or
 * undefined if there is nothing to draw on. Buttons go through donate or the inherited raise, and
 * the record box opens after a successful draw. The table in strips ties each kind of donation to
 * its controls, so that wiring and drawing share one loop each.
 */
import { UI } from "../../../common/names/UI.ts";
import { formatMillisecond3, replace } from "../../../common/StringUtil.ts";
import { Lang } from "../../../config/DB.ts";
import { DBC } from "../../../config/DBC.ts";
import { escapeMarkup } from "../../../engine/controls/HtmlText.ts";
import { GuildBuildingType } from "../../../model/social/guildTypes.ts";
import type { GuildPerson } from "../../../net/answers.ts";
import { NetMgr } from "../../../net/NetMgr.ts";
import { BaseUiCtrl } from "../../../ui/BaseUiCtrl.ts";
import { CellCtrl } from "../../../ui/CellCtrl.ts";
import { GuildHallUI, GuildMemberDonateItemUI } from "../../../ui/resui/Interface/guild.ts";
import { GuildPageCtrl } from "./GuildPageCtrl.ts";
import { fetchGuild } from "./ownGuild.ts";
import { tellFunds } from "./tellFunds.ts";

/** How far the lower ground reaches above the middle. */
const GROUND_RISE = 20;

export class GuildMemberDonateItemCtrl extends CellCtrl<GuildMemberDonateItemView> {
  setData({ donateTime, name, donateDayTimes }: GuildPerson) {
    const { lab_time, lab_msg } = this.view!;
    lab_time.text = formatMillisecond3(donateTime) ?? "";
    lab_msg.style.wordWrap = false;
    // The message is set as markup, so the name is escaped first; otherwise a name with tags in it
    // would change how the line looks.
    lab_msg.innerHTML = replace(Lang("guild_donate_msg"), escapeMarkup(name), donateDayTimes);
  }
}

/** The latest donation of a member. */
export class GuildMemberDonateItemView extends GuildMemberDonateItemUI {
  override control = new GuildMemberDonateItemCtrl(this);
}

export class GuildHallView extends GuildHallUI {}

/** What members give for their guild, and the hall that is raised with it. */
@BaseUiCtrl.bindView(GuildHallView, UI.UICtrlEnum.GuildHallCtrl)
export class GuildHallCtrl extends GuildPageCtrl<GuildHallView> {
  constructor() {
    super();
    this.UIOpenAniEm = UI.OpenAniEm.SCALEBYPIVOT;
    for (const scene of ["GuildHall", "GuildMemberDonateItem"]) this.addUrl(`resui/Interface/guild/${scene}.json`);
  }

  override create() {
    super.create();
    const view = this.view!;
    const { list_record: list, box_record } = view;
    list.itemRender = GuildMemberDonateItemView;
    // The row is read from the list's current array when it is rendered, so a later draw needs no
    // new handler.
    list.renderHandler = ({ control }: GuildMemberDonateItemView, index) => control.setData(list.array[index]);
    // The kind is bound to its button once, in create; draw later changes only labels and the
    // disabled state.
    for (const { kind, button } of this.strips) button.on("click", () => void this.donate(kind));
    view.btn_upgrade.on("click", () => void this.raise(GuildBuildingType.Lobby));
    view.btn_recording.on("click", () => void this.showRecord());
    for (const button of [view.img_bg, view.btn_closeRecord]) {
      button.on("click", () => {
        box_record.visible = false;
      });
    }
    for (const button of [view.btn_back, view.btn_home]) button.on("click", () => this.playUIBackAni());
  }

  /** Of the three kinds of donation. */
  private get strips() {
    // Built from the view at each call, so it can be used only while there is a view. The first
    // kind has no price label.
    const view = this.view!;
    return [
      {
        kind: 1,
        button: view.btn_freeDonate,
        contribution: view.lab_freeCon,
        money: view.lab_freeCap,
        left: view.lab_freeCount,
      },
      {
        kind: 2,
        button: view.btn_goldDonate,
        contribution: view.lab_goldCon,
        money: view.lab_goldCap,
        left: view.lab_goldCount,
        price: view.lab_spendGold,
      },
      {
        kind: 3,
        button: view.btn_diamondDonate,
        contribution: view.lab_diamondCon,
        money: view.lab_diamondCap,
        left: view.lab_diamondCount,
        price: view.lab_spendDiamond,
      },
    ];
  }

  override onViewDisplay() {
    super.onViewDisplay();
    // The lower ground covers half the view plus the rise: a view 640 high gives 340. It is worked
    // out on display, from the height the view has then.
    this.view!.img_botomBg.height = this.view!.height / 2 + GROUND_RISE;
  }

  protected override async draw() {
    const guild = await fetchGuild();
    // The screen may have been closed while the answer was on its way, so the view is checked
    // again after the wait.
    if (!guild || !this.view) return undefined;
    this.view.lab_hallLevel.text = `LV${guild.lobbyLevel}`;
    this.view.lab_funds.text = tellFunds(guild, GuildBuildingType.Lobby);
    for (const { kind, button, contribution, money, left, price } of this.strips) {
      // The label shows the count of the first reward, and of the first cost where there is a
      // price.
      const { reward, guildMoney, cost } = DBC.guildDonate.need(kind);
      const times = NetMgr.inst.player.guild.getDonateTimesLeft(kind);
      contribution.text = `${reward[0].count}`;
      money.text = `${guildMoney}`;
      // Skipped for the first kind, whose cost is therefore not read.
      if (price) price.text = `${cost[0].count}`;
      left.text = replace(Lang("guild_remaining_count"), times);
      // Set on every draw, so a button that was used up comes back once there are times left.
      button.disabled = times <= 0;
    }
    // A member whose donateTime is 0 is left out, and the newest comes first: times 5, 0 and 9
    // become 9, 5. The filter makes a new array, so sorting doesn't touch the guild's own data.
    this.view.list_record.array = Object.values(guild.members)
      .filter(({ donateTime }) => donateTime > 0)
      .sort((a, b) => b.donateTime - a.donateTime);
    return guild;
  }

  private async showRecord() {
    // The record is drawn afresh before it is shown, and stays hidden if the guild couldn't be
    // fetched or the view has gone.
    if (await this.draw()) this.view!.box_record.visible = true;
  }

  private donate(kind: number) {
    const { rpc, player } = NetMgr.inst;
    // The check is worked out at once, but the request is handed over as a function, so nothing is
    // sent until act calls it.
    return this.act(player.guild.canDonate(kind), () => rpc.guild.donate(kind));
  }
}
