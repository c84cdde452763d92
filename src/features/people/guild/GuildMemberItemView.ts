/*
 * Draws a guild member as a row, in a short and a full form. Both pass through showMember for the
 * labels they share. The full form also tells whether the member is online or how long he has been
 * away, and picks a background from selection and presence.
 */
import { E } from "../../../common/E.ts";
import { Guild } from "../../../common/names/Guild.ts";
import { Lang } from "../../../config/DB.ts";
import { now, TIME_MINUTE } from "../../../model/util/TimeUtil.ts";
import type { GuildPerson } from "../../../net/answers.ts";
import { CellCtrl } from "../../../ui/CellCtrl.ts";
import { GuildMemberInfoItemUI, GuildMemberItemUI } from "../../../ui/resui/Interface/guild.ts";
import { isOnline } from "../standing.ts";

function showMember(view: GuildMemberItemView | GuildMemberInfoItemView, member: GuildPerson) {
  const { name, title, fightScore, level, contribution } = member;
  view.lab_name.text = name;
  // The title's wording is asked for through an event; if nobody answers, the label stays empty.
  view.lab_title.text = E.get(Guild.Evt.GET_TITLE_TEXT, view, [title]) ?? "";
  view.lab_power.text = `${fightScore}`;
  view.lab_level.text = `${level}`;
  view.lab_contribution.text = `${contribution}`;
}

export class GuildMemberItemCtrl extends CellCtrl<GuildMemberItemView> {
  setData(member: GuildPerson) {
    showMember(this.view!, member);
  }
}

/** A member in a few words. */
export class GuildMemberItemView extends GuildMemberItemUI {
  override control = new GuildMemberItemCtrl(this);
}

/** The units in which an absence is told, each with how many make one of the next. */
const UNITS = [
  ["minute_ago", 60],
  ["hour_ago", 24],
  ["day_ago", 365],
  ["year_ago", Infinity],
] as const;

/** 3小时前 */
export function tellAbsence(logoutTime: number): string {
  // Less than a minute, or a logout time ahead of the local clock, counts as one minute.
  let time = Math.max(1, Math.floor((now() - logoutTime) / TIME_MINUTE));
  // For 200 minutes: 200 is not below 60, so it becomes 3; 3 is below 24, so it is told in hours.
  // Remainders are dropped, so 119 minutes is 1 hour.
  for (const [unit, most] of UNITS) {
    if (time < most) return time + Lang(unit);
    time = Math.floor(time / most);
  }
  return "";
}

export class GuildMemberInfoItemCtrl extends CellCtrl<GuildMemberInfoItemView> {
  /**
   * Written by setData and read by setSelect, so the data has to be set first for the right
   * background.
   */
  private isHere = false;

  setData(member: GuildPerson) {
    const { lab_weekContribution, lab_onlineTime } = this.view!;
    showMember(this.view!, member);
    lab_weekContribution.text = `${member.contribution}`;
    this.isHere = isOnline(member);
    lab_onlineTime.text = this.isHere ? Lang("on_line") : tellAbsence(member.logoutTime);
  }

  setSelect(isChosen: boolean) {
    // Being chosen outranks being online: a chosen row looks the same for present and absent
    // members.
    const look = isChosen ? "_select" : this.isHere ? "_unlock" : "";
    this.view!.img_bg.skin = `res/common2/bg_tiao${look}.png`;
  }
}

/** All about a member. */
export class GuildMemberInfoItemView extends GuildMemberInfoItemUI {
  override control = new GuildMemberInfoItemCtrl(this);
}
