/*
 * Keeps a member's guild on screen in step with the server and lets leaders decide on applicants.
 * Data comes in through refresh and loadApplicants, which replace the fields and then redraw;
 * loadAll runs them in that order. Actions ask the server first and load again afterwards instead
 * of changing the fields themselves. The order of members carries meaning, because own, and with
 * it the leader's rights, is read from the first place. An edited notice is held back until the
 * view is removed.
 */
import { E } from "../../../common/E.ts";
import { EventHandler } from "../../../common/EventHandler.ts";
import { Evt } from "../../../common/Evt.ts";
import { Guild } from "../../../common/names/Guild.ts";
import { UI } from "../../../common/names/UI.ts";
import { UiIndex } from "../../../common/names/UiIndex.ts";
import { RV } from "../../../common/RV.ts";
import { replace } from "../../../common/StringUtil.ts";
import { Lang } from "../../../config/DB.ts";
import type { Button } from "../../../engine/controls/Button.ts";
import type { Label } from "../../../engine/controls/Label.ts";
import type { Touch } from "../../../engine/Touch.ts";
import { getLevelCfg } from "../../../model/social/GuildUtil.ts";
import { GuildTitle } from "../../../model/social/guildTypes.ts";
import type { GuildApplicant, GuildPerson, OwnGuild } from "../../../net/answers.ts";
import { NetMgr } from "../../../net/NetMgr.ts";
import { BaseUiCtrl } from "../../../ui/BaseUiCtrl.ts";
import { oneAtATime } from "../../../ui/oneAtATime.ts";
import { openScreen } from "../../../ui/openScreen.ts";
import { ask, tellRefusal } from "../../../ui/refusal.ts";
import { GuildInformationUI } from "../../../ui/resui/Interface/guild.ts";
import { current } from "../../../world/current.ts";
import { WorldMgr } from "../../../world/flow/WorldMgr.ts";
import { WorldType } from "../../../world/WorldType.ts";
import { showEmblem } from "../heads.ts";
import { isOnline } from "../standing.ts";
import { GuildApplyListItemView } from "./GuildApplyListItemView.ts";
import { GuildMemberInfoItemView, GuildMemberItemView } from "./GuildMemberItemView.ts";
import { MemberMenu } from "./MemberMenu.ts";
import { askGuild, fetchGuild } from "./ownGuild.ts";

const { UICtrlEnum } = UI;

/**
 * A title that isn't listed has no text, and titleText then gives undefined.
 */
const TITLES: Partial<Record<GuildTitle, string>> = {
  [GuildTitle.Owner]: "guild_owner",
  [GuildTitle.ViceOwner]: "guild_viceOwner",
  [GuildTitle.Officer]: "guild_officer",
  [GuildTitle.Member]: "guild_member",
};

const CHOSEN_TEXT = "#000000";
const OTHER_TEXT = "#dbe9eb";

export class GuildInformationView extends GuildInformationUI {}

/** A member's guild: what it is, who belongs to it, and who would like to. */
@BaseUiCtrl.bindView(GuildInformationView, UICtrlEnum.GuildInformationCtrl)
export class GuildInformationCtrl extends BaseUiCtrl<GuildInformationView> {
  guild?: OwnGuild = undefined;
  /** The player himself first. */
  members: GuildPerson[] = [];
  private applicants: GuildApplicant[] = [];
  /** As the server told it; unset before it has. */
  private notice?: string = undefined;
  /**
   * Made in create, since it needs the view; nothing may use it before.
   */
  private menu!: MemberMenu;

  constructor() {
    super();
    this.UIOpenAniEm = UI.OpenAniEm.RIGHT;
    for (const scene of ["GuildInformation", "GuildMemberItem", "GuildMemberInfoItem", "GuildApplyListItem"]) {
      this.addUrl(`resui/Interface/guild/${scene}.json`);
    }
  }

  private get rpc() {
    return NetMgr.inst.rpc.guild;
  }

  get own(): GuildPerson | undefined {
    // Relies on refresh putting the player first, and is undefined until the first answer has
    // come.
    return this.members[0];
  }

  /** Leaders write the notice and decide who may join. */
  private get isLeader(): boolean {
    // A lower title value is a higher rank, so everything below Member leads. Without data nobody
    // counts as a leader.
    return !!this.own && this.own.title < GuildTitle.Member;
  }

  override create() {
    super.create();
    const view = this.view!;
    this.menu = new MemberMenu(this, view);
    this.setUpLists(view);
    view.btn_guildInfo.on("click", () => this.showPage(false));
    view.btn_memberInfo.on("click", () => this.showPage(true));
    view.btn_applyList.on("click", () => {
      // The box opens at once with the applicants known so far; the answer fills it later.
      view.tips_applyList.visible = true;
      void this.loadApplicants();
    });
    view.btn_closeApplyList.on("click", () => {
      view.tips_applyList.visible = false;
    });
    view.btn_agreeAll.on("click", () => void this.dealAll(true));
    view.btn_refuseAll.on("click", () => void this.dealAll(false));
    view.btn_quitGuild.on("click", () => void this.askToQuit());
    view.btn_guildSetting.on("click", () => void this.openSettings());
    view.btn_guildCity.on("click", () => {
      // In the guild's town already, there is no world to change, and closing the screens is
      // enough.
      if (current.type !== WorldType.Guild) WorldMgr.inst.switchToGuildCity();
      RV.UI.closeAll();
    });
    view.on("click", (touch: Touch) => this.menu.tapped(touch));
    for (const button of [view.btn_back, view.btn_home]) button.on("click", () => this.playUIBackAni());
  }

  private setUpLists({ list_member, list_memberInfo, list_applyMember }: GuildInformationView) {
    list_member.itemRender = GuildMemberItemView;
    list_member.renderHandler = ({ control }: GuildMemberItemView, index) => control.setData(this.members[index]);
    list_memberInfo.itemRender = GuildMemberInfoItemView;
    list_memberInfo.renderHandler = ({ control }: GuildMemberInfoItemView, index) => {
      control.setData(this.members[index]);
      control.setSelect(index === list_memberInfo.selectedIndex);
    };
    list_memberInfo.selectHandler = (index) => {
      list_memberInfo.refresh();
      // Index 0 is the player himself, who gets no menu; neither does a negative index.
      if (index > 0) this.menu.choose(this.members[index]);
    };
    list_applyMember.itemRender = GuildApplyListItemView;
    list_applyMember.renderHandler = ({ control }: GuildApplyListItemView, index) => {
      // Set on each render along with the data, so the cell can report a decision without knowing
      // this screen.
      control.onDeal = (pid, isAgreed) => void this.deal(pid, isAgreed);
      control.setData(this.applicants[index]);
    };
  }

  override onViewAdd() {
    super.onViewAdd();
    // The control outlives one showing, so old data is cleared before new data is asked for. An
    // unset notice also lets the next answer overwrite the text field.
    Object.assign(this, { guild: undefined, members: [], applicants: [], notice: undefined });
    this.hear(Guild.Evt.GET_TITLE_TEXT, (title) => this.titleText(title));
    this.hear(Guild.Evt.REFRESH_GUILD_INFO, () => void this.refresh());
    // A letter may tell of the player's own place here, or of somebody who wants to join.
    this.hear(UiIndex.Evt.SHOW_QUICKLY_POP, (kind, isNew) => {
      if (kind === UiIndex.PopEm.EMAIL && isNew) void this.loadAll();
    });
    this.hear(Guild.Evt.REFRESH_APPLY_LIST, () => void this.loadApplicants());
    const { btn_log, btn_activity } = this.view!;
    btn_log.visible = btn_activity.visible = false;
    // Each showing starts on the guild's own page, and showPage hides a menu left open as well.
    this.showPage(false);
  }

  titleText(title: GuildTitle): string | undefined {
    const key = TITLES[title];
    return key && Lang(key);
  }

  override onViewDisplay() {
    super.onViewDisplay();
    void this.loadAll();
  }

  private showPage(isOfMembers: boolean) {
    const { box_guildInfo, box_guildMember, box_memberInfo, btn_guildInfo, btn_memberInfo } = this.view!;
    box_guildInfo.visible = box_guildMember.visible = !isOfMembers;
    box_memberInfo.visible = isOfMembers;
    const light = (button: Button, isChosen: boolean) => {
      button.childByName("item_light")!.visible = isChosen;
      button.childByName<Label>("Label")!.color = isChosen ? CHOSEN_TEXT : OTHER_TEXT;
    };
    light(btn_guildInfo, !isOfMembers);
    light(btn_memberInfo, isOfMembers);
    this.menu.hide();
  }

  // ---- what the server tells

  /** False if the player has no guild any more. */
  async refresh(): Promise<boolean> {
    const guild = await fetchGuild();
    // The view may have been removed during the wait; the fields then stay as they were, and
    // callers take false as a sign to stop.
    if (!guild || !this.view) return false;
    this.guild = guild;
    const { pid } = NetMgr.inst.player;
    const members = Object.values(guild.members);
    // The player is moved to the front and the others keep their order: for pid 2, the members 1,
    // 2, 3 become 2, 1, 3.
    this.members = [guild.members[pid], ...members.filter((member) => member.pid !== pid)];
    // The members must be set by now, because both this and showDetails read them.
    this.showMembers();
    this.showDetails(guild);
    return true;
  }

  async loadAll() {
    // Without a guild there are no applications to ask for.
    if (await this.refresh()) await this.loadApplicants();
  }

  private async loadApplicants() {
    const asked = await ask(this.rpc.getJoinList());
    if (!asked || !this.view) return;
    // The answer is keyed, while the list and its renderer need positions.
    this.applicants = Object.values(asked.answer);
    this.view.lab_applyCount.text = replace(Lang("guild_apply_count"), this.applicants.length);
    this.view.list_applyMember.array = this.applicants;
  }

  private showMembers() {
    const { lab_onlineCount, list_member, list_memberInfo } = this.view!;
    lab_onlineCount.text = `${Lang("online_member")}:${this.members.filter(isOnline).length}`;
    // Both lists share one array, so an index means the same member in each.
    list_member.array = list_memberInfo.array = this.members;
  }

  private showDetails({ uid, name, head, lobbyLevel, money, notice }: OwnGuild) {
    const view = this.view!;
    showEmblem(view, head);
    view.lab_guildName.text = name;
    view.lab_guildID.text = `${uid}`;
    view.lab_guildLevel.text = `${lobbyLevel}`;
    view.lab_ownerName.text = this.members.find(({ title }) => title === GuildTitle.Owner)?.name ?? "";
    view.lab_memberCount.text = `${this.members.length}/${getLevelCfg(lobbyLevel).MemberNum}`;
    view.lab_guildCapital.text = `${money}`;
    // What the player is writing stays.
    const isUntouched = this.notice === undefined || view.txt_guildNotice.text === this.notice;
    if (isUntouched) view.txt_guildNotice.text = notice;
    // Has to follow the comparison above, which needs the previous text. It is stored even when
    // the field keeps the player's words, so the check on removal compares with the server's
    // latest.
    this.notice = notice;
    view.txt_guildNotice.editable = this.isLeader;
  }

  /** Others may have changed them, and so may he. */
  @oneAtATime
  private async openSettings() {
    // The settings are handed the guild just fetched, and don't open if it can't be had.
    if (await this.refresh()) openScreen(UICtrlEnum.GuildSettingCtrl, [this.guild!], this.view!.btn_guildSetting);
  }

  // ---- applications

  private async decide(pid: number, isAgreed: boolean) {
    // The rank is checked before anything is sent, so a plain member is told at once.
    if (!this.isLeader) tellRefusal("guild_lack_authority");
    else await askGuild(this.rpc.dealJoin(pid, isAgreed));
  }

  @oneAtATime
  private async deal(pid: number, isAgreed: boolean) {
    await this.decide(pid, isAgreed);
    // Loaded again whether or not the request went through, since somebody else may have dealt
    // with the applicant.
    await this.loadAll();
  }

  @oneAtATime
  private async dealAll(isAgreed: boolean) {
    // The decisions run side by side and the screen loads once after all of them, not once for
    // each applicant.
    await Promise.all(this.applicants.map(({ pid }) => this.decide(pid, isAgreed)));
    await this.loadAll();
  }

  // ---- leaving

  /** An owner can't leave his members, which the server tells him. Others may have gone since the list came. */
  private async askToQuit() {
    // The count of members decides what happens next, so it must be fresh.
    if (!(await this.refresh())) return;
    const { length } = this.members;
    // No question is put to an owner who still has members: the request goes out directly, and the
    // refusal comes back as the answer.
    if (this.own?.title === GuildTitle.Owner && length > 1) return void this.quit();
    const yes = EventHandler.create(this, () => void this.quit(), true);
    // The last member is asked about the end of the guild, the others about leaving it.
    const question = Lang(length > 1 ? "guild_quitTip" : "guild_endTip");
    E.event(Evt.UI_CONFIRM, this, [question, yes, Lang("prompt"), Lang("sure")]);
  }

  @oneAtATime
  private async quit() {
    if (!(await askGuild(this.rpc.leave()))) return;
    // Must come before the view closes: onViewRemove sends nothing while the notice is unset, so
    // no edit goes to a guild the player has left.
    this.notice = undefined;
    // The guild's town is no place for somebody who has left, so the world changes too.
    if (current.type === WorldType.Guild) WorldMgr.inst.switchToMainCity();
    this.playUIBackAni();
  }

  /** A notice is sent when its writer goes. */
  override onViewRemove() {
    // Read before the base class removes the view, while the text field can still be reached.
    const notice = this.view?.txt_guildNotice.text;
    // Sent only by a leader, only after the server has told a notice, and only if the text differs
    // from it. Closing the screen early or without an edit sends nothing.
    if (this.isLeader && this.notice !== undefined && notice !== undefined && notice !== this.notice) {
      // The answer isn't awaited, so removal goes on at once.
      void ask(this.rpc.setNotice(notice));
    }
    super.onViewRemove();
  }
}
