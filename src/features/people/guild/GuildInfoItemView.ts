/*
 * Shows one guild as a row with its size, its entry limit and a button to apply. The row doesn't
 * send the application itself but calls onApply, which its user has to set.
 */
import { Lang } from "../../../config/DB.ts";
import { getLevelCfg } from "../../../model/social/GuildUtil.ts";
import { fightScoreArray } from "../../../model/social/guildTypes.ts";
import type { GuildRow } from "../../../net/answers.ts";
import { CellCtrl } from "../../../ui/CellCtrl.ts";
import { GuildInfoItemUI } from "../../../ui/resui/Interface/guild.ts";

const GREEN = "#a9e469";
const PALE = "#dbe9eb";

export class GuildInfoItemCtrl extends CellCtrl<GuildInfoItemView> {
  onApply = () => {};

  constructor(view: GuildInfoItemView) {
    super(view);
    view.btn_accept.on("click", () => this.onApply());
  }

  setData({ name, level, owner, memberNum, joinFightScore }: GuildRow, isApplied: boolean) {
    const view = this.view!;
    view.lab_guildName.text = name;
    view.lab_guildLevel.text = `${level}`;
    view.lab_leaderName.text = owner;
    // The row carries no upper limit of members; it comes from the config of the guild's level.
    const most = getLevelCfg(level).MemberNum;
    // Markup is needed for two colours in one label, as in a green 12 before a pale /30.
    view.lab_peopleCount.innerHTML = `<font color='${GREEN}'>${memberNum}</font><font color='${PALE}'>/${most}</font>`;
    // The text's key holds the place of the score in fightScoreArray, so the score must be one of
    // its values: the third gives guild_limit_2.
    view.lab_guildMsg.text = Lang(`guild_limit_${fightScoreArray.indexOf(joinFightScore)}`);
    view.btn_accept.label = isApplied ? Lang("applied") : "申请";
    view.btn_accept.disabled = isApplied;
  }
}

/** A guild in the list of all. */
export class GuildInfoItemView extends GuildInfoItemUI {
  override control = new GuildInfoItemCtrl(this);
}
