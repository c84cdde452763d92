/*
 * Edits a guild's name, emblem, way of applying and required fight score. The values as last known
 * from the server are in kept, while the controls and emblem hold what the player has chosen.
 * Saving compares the two and sends one request for each difference. A change that is accepted
 * goes into kept; a refused emblem, way of applying or score is put back on screen from there.
 */
import { E } from "../../../common/E.ts";
import { Guild } from "../../../common/names/Guild.ts";
import { UI } from "../../../common/names/UI.ts";
import { fightScoreArray } from "../../../model/social/guildTypes.ts";
import type { GuildOutcome, OwnGuild } from "../../../net/answers.ts";
import { NetMgr } from "../../../net/NetMgr.ts";
import { BaseUiCtrl } from "../../../ui/BaseUiCtrl.ts";
import { oneAtATime } from "../../../ui/oneAtATime.ts";
import { openScreen } from "../../../ui/openScreen.ts";
import { ask, tellRefusal } from "../../../ui/refusal.ts";
import { GuildSettingUI } from "../../../ui/resui/Interface/guild.ts";
import { showEmblem } from "../heads.ts";
import { isMade } from "./ownGuild.ts";

const { UICtrlEnum } = UI;

type Settings = Pick<OwnGuild, "name" | "head" | "applyType" | "applyFightScore">;

export class GuildSettingView extends GuildSettingUI {}

/** Name and emblem of a guild, and whom it takes. Opened with the guild. */
@BaseUiCtrl.bindView(GuildSettingView, UICtrlEnum.GuildSettingCtrl)
export class GuildSettingCtrl extends BaseUiCtrl<GuildSettingView, "GuildSettingCtrl"> {
  /** What the server has, as far as the player knows. */
  private kept!: Settings;
  /**
   * What is shown now; it may differ from kept.head until it is saved.
   */
  private emblem: number[] = [];

  constructor() {
    super();
    this.UIOpenAniEm = UI.OpenAniEm.LEFT;
    this.addUrl("resui/Interface/guild/GuildSetting.json");
  }

  override create() {
    super.create();
    const view = this.view!;
    const { btn_modifyIcon } = view;
    btn_modifyIcon.on("click", () => openScreen(UICtrlEnum.GuildIconCtrl, [this.setEmblem, true], btn_modifyIcon));
    view.btn_save.on("click", () => void this.save());
    for (const button of [view.btn_back, view.btn_home]) button.on("click", () => this.playUIBackAni());
  }

  override onViewAdd() {
    super.onViewAdd();
    const { name, head, applyType, applyFightScore } = this.params![0];
    // A new object, so that later changes to kept don't write into the guild passed as a
    // parameter.
    this.kept = { name, head, applyType, applyFightScore };
    this.view!.txt_guildName.prompt = name;
    this.setEmblem(head);
    this.showApplyType();
    this.showFightScore();
  }

  private readonly setEmblem = (emblem: number[]) => {
    this.emblem = emblem;
    if (this.view) showEmblem(this.view, emblem);
  };

  private showApplyType() {
    if (this.view) this.view.com_guildState.selectedIndex = this.kept.applyType;
  }

  private showFightScore() {
    // A score that is not in fightScoreArray gives -1, which selects nothing.
    if (this.view) this.view.com_condition.selectedIndex = fightScoreArray.indexOf(this.kept.applyFightScore);
  }

  /** What the server fails to answer ends it. */
  @oneAtATime
  private async save() {
    // An error leaves saveAll at once: later settings are not sent, and those already accepted
    // stay in kept.
    await ask(this.saveAll());
  }

  private async saveAll() {
    const { txt_guildName, com_guildState, com_condition } = this.view!;
    const { kept, emblem: head } = this;
    const [name, applyType] = [txt_guildName.text, com_guildState.selectedIndex];
    // With nothing selected the index is -1 and the lookup gives undefined, so the old score
    // stands and no request goes out.
    const applyFightScore = fightScoreArray[com_condition.selectedIndex] ?? kept.applyFightScore;
    const { guild } = NetMgr.inst.rpc;

    // An empty name is refused, but the other settings are still saved.
    if (name === "") tellRefusal("guild_input_name");
    else if (name !== kept.name && (await this.keep({ name }, guild.setName(name)))) txt_guildName.prompt = name;
    // Arrays are compared as text, [1,2,3] as "1,2,3", since two arrays with equal contents are
    // never === to each other.
    if (`${head}` !== `${kept.head}` && !(await this.keep({ head }, guild.setHead(head)))) this.setEmblem(kept.head);
    if (applyType !== kept.applyType && !(await this.keep({ applyType }, guild.setApply(applyType)))) {
      this.showApplyType();
    }
    if (applyFightScore === kept.applyFightScore) return;
    if (!(await this.keep({ applyFightScore }, guild.setFightScore(applyFightScore)))) this.showFightScore();
  }

  /**
   * The request is already under way when this is called; it only waits for the outcome and
   * records the change if it was made.
   */
  private async keep(change: Partial<Settings>, call: Promise<GuildOutcome>): Promise<boolean> {
    if (!isMade(await call)) return false;
    Object.assign(this.kept, change);
    // Sent after kept is updated, and only for name or emblem; the conditions for joining raise no
    // event.
    if (change.name || change.head) E.event(Guild.Evt.REFRESH_GUILD_INFO, this);
    return true;
  }
}
