/*
 * Lets a guild member act on another one: befriend him, give him a title, hand the guild over or
 * turn him out. The work takes two steps: choose remembers the member and fills the menu, then
 * tapped puts the menu where the tap fell. The buttons afterwards act on the remembered member,
 * whom hide leaves in place. Titles are ranked by number, a lower one standing higher, and the
 * rights follow from comparing the two. Requests that change the guild go through askGuild, after
 * which the screen is refreshed.
 */
import { E } from "../../../common/E.ts";
import { EventHandler } from "../../../common/EventHandler.ts";
import { Evt } from "../../../common/Evt.ts";
import { replace } from "../../../common/StringUtil.ts";
import { Lang } from "../../../config/DB.ts";
import { escapeMarkup } from "../../../engine/controls/HtmlText.ts";
import type { Touch } from "../../../engine/Touch.ts";
import { getLevelCfg } from "../../../model/social/GuildUtil.ts";
import { GuildTitle } from "../../../model/social/guildTypes.ts";
import type { GuildOutcome, GuildPerson } from "../../../net/answers.ts";
import { NetMgr } from "../../../net/NetMgr.ts";
import { oneAtATime } from "../../../ui/oneAtATime.ts";
import { tellRefusal } from "../../../ui/refusal.ts";
import { askFriendship } from "../friends/askFriendship.ts";
import { showHead } from "../heads.ts";
import { oneLine } from "../typed.ts";
import type { GuildInformationCtrl, GuildInformationView } from "./GuildInformationCtrl.ts";
import { askGuild } from "./ownGuild.ts";

/** What can be done about another member: a menu where the player has tapped him, and the choice of a title. */
export class MemberMenu {
  private member?: GuildPerson = undefined;
  /** The tap that has chosen the member still has to reach the screen, and says where the menu goes. */
  private isPending = false;

  constructor(
    private readonly screen: GuildInformationCtrl,
    private readonly view: GuildInformationView,
  ) {
    for (const button of [view.btn_viewInfo, view.btn_privateChat]) {
      button.on("click", () => tellRefusal("function_not_open"));
    }
    view.btn_addFriend.on("click", () => void this.befriend());
    view.btn_appointment.on("click", () => this.offerTitles());
    view.btn_transferOwer.on("click", () => this.handOver());
    view.btn_driveAway.on("click", () => this.turnOut());
    view.btn_ok.on("click", () => void this.appoint());
    view.btn_close.on("click", () => {
      view.tips_appointment.visible = false;
    });
  }

  /**
   * Without an own record the player counts as the lowest rank, so no right is granted by default.
   */
  private get ownTitle(): GuildTitle {
    return this.screen.own?.title ?? GuildTitle.Last;
  }

  /**
   * The comparison is strict: equals, and the player himself, are not below him. With no member
   * chosen it is false.
   */
  private get isAbove(): boolean {
    return !!this.member && this.ownTitle < this.member.title;
  }

  choose(member: GuildPerson) {
    this.member = member;
    this.isPending = true;
    const { heroHead, lab_playerName, lab_playerLevel, btn_appointment, btn_driveAway, btn_transferOwer } = this.view;
    lab_playerName.text = member.name;
    lab_playerLevel.text = `${member.level}`;
    showHead(heroHead, member.level, member.sex);
    btn_appointment.disabled = btn_driveAway.disabled = !this.isAbove;
    btn_transferOwer.disabled = this.ownTitle !== GuildTitle.Owner;
  }

  /** Any tap on the screen. */
  tapped({ target, stageX, stageY }: Touch) {
    const { view } = this;
    const menu = view.tips_butList;
    // The tap that chose the row arrives here as well. Without the flag it would count as a tap
    // outside the menu and hide it at once.
    if (this.isPending) {
      this.isPending = false;
      const { x, y } = view.fromStage(stageX, stageY);
      // Keeps the menu inside the right and bottom edges: with a view 1000 wide and a menu 300
      // wide, a tap at x 900 puts it at 700.
      menu.pos(Math.min(x, view.width - menu.width), Math.min(y, view.height - menu.height));
      menu.visible = true;
    } else if (!menu.contains(target) && !view.tips_appointment.contains(target)) this.hide();
  }

  hide() {
    this.isPending = false;
    this.view.tips_butList.visible = false;
    this.view.list_memberInfo.selectedIndex = -1;
  }

  @oneAtATime
  private async befriend() {
    await askFriendship(this.member!.pid, Lang("firend_request_sent"));
    this.hide();
  }

  // ---- titles

  /** The player gives those below his own. */
  private offerTitles() {
    const { member, ownTitle, screen, view } = this;
    // Checked again on the click, because the button was enabled in choose and the player's own
    // title is read afresh here.
    if (!member || !this.isAbove || !screen.guild) return tellRefusal("guild_lack_authority");
    const { ViceOwnerNum, OfficerNum } = getLevelCfg(screen.guild.lobbyLevel);
    const places: Partial<Record<GuildTitle, number>> = {
      [GuildTitle.ViceOwner]: ViceOwnerNum,
      [GuildTitle.Officer]: OfficerNum,
    };
    const labels: string[] = [];
    // Starts just below the player's own title, so entry 0 is ownTitle + 1. Titles without a limit
    // in places get no count before their name.
    for (let title = ownTitle + 1; title <= GuildTitle.Last; title++) {
      const holders = screen.members.filter((each) => each.title === title).length;
      const taken = places[title as GuildTitle] === undefined ? "" : `(${holders}/${places[title as GuildTitle]})`;
      labels.push(`${taken}${screen.titleText(title)}`);
    }
    view.lab_description.text = replace(Lang("job_change_tip"), member.name, screen.titleText(member.title));
    view.radio_title.labels = labels.join();
    // The reverse of the sum in appoint. An owner looking at a member three ranks down gets 3 - 1
    // = 2, and appoint turns 2 back into ownTitle + 3. Both must change together.
    view.radio_title.selectedIndex = member.title - ownTitle - 1;
    view.tips_appointment.visible = true;
  }

  @oneAtATime
  private async appoint() {
    const { view } = this;
    const title = this.ownTitle + 1 + view.radio_title.selectedIndex;
    // A refusal leaves the choice open for another try, while the refresh below happens either
    // way.
    if (await askGuild(NetMgr.inst.rpc.guild.setTitle(this.member!.pid, title))) view.tips_appointment.visible = false;
    await this.screen.refresh();
    // The menu stays, with the title that he has now.
    this.member = this.screen.members.find(({ pid }) => pid === this.member?.pid) ?? this.member;
  }

  private handOver() {
    if (this.ownTitle !== GuildTitle.Owner) return tellRefusal("guild_lack_authority");
    this.confirm("guild_handOverTip", (pid) => NetMgr.inst.rpc.guild.setTitle(pid, GuildTitle.Owner));
  }

  private turnOut() {
    if (!this.isAbove) return tellRefusal("guild_lack_authority");
    this.confirm("guild_turnOutTip", (pid) => NetMgr.inst.rpc.guild.kickOut(pid));
  }

  /** Neither can be taken back. */
  private confirm(text: string, call: (pid: number) => Promise<GuildOutcome>) {
    // Name and pid are taken now, so choosing someone else before the answer can't change whom the
    // request hits.
    const { name, pid } = this.member!;
    const question = replace(Lang(text), escapeMarkup(oneLine(name)));
    const yes = EventHandler.create(this, () => void this.change(() => call(pid)), true);
    E.event(Evt.UI_CONFIRM, this, [question, yes, Lang("prompt"), Lang("sure")]);
  }

  @oneAtATime
  private async change(call: () => Promise<GuildOutcome>) {
    const isMade = await askGuild(call());
    // A refusal may mean that the player has no guild any more, and then askGuild closes the
    // screens. There is nothing left to refresh.
    if (!this.screen.view) return;
    await this.screen.refresh();
    if (isMade) this.hide();
  }
}
