/*
 * Shows one NPC's quests in a single view that switches between a talk line, a quest's details and
 * a list to choose from. Display collects the quests and either picks one at once, shows the list,
 * or closes again when there are none. Picking a quest leads through its talk, line by line, to
 * its details, where the button closes the screen and passes the quest on to ExperiencedMgr. The
 * chosen quest and the current line id are the shared state: a quest must be chosen before a line
 * or the details can be shown.
 */
import { E } from "../../../common/E.ts";
import { Guide } from "../../../common/names/Guide.ts";
import { UI } from "../../../common/names/UI.ts";
import { RV } from "../../../common/RV.ts";
import { resPaths } from "../../../common/resPaths.ts";
import { DBC } from "../../../config/DBC.ts";
import { clock } from "../../../engine/Clock.ts";
import type { Button } from "../../../engine/controls/Button.ts";
import type { Image } from "../../../engine/controls/Image.ts";
import type { Label } from "../../../engine/controls/Label.ts";
import type { GuideDatas } from "../../../model/quest/questRecords.ts";
import { isDone } from "../../../model/quest/questRecords.ts";
import { GuideFinishType } from "../../../model/quest/questTypes.ts";
import { BaseUiCtrl } from "../../../ui/BaseUiCtrl.ts";
import type { IconView } from "../../../ui/icon/IconView.ts";
import { showRewards } from "../../../ui/icon/showRewards.ts";
import { NpcTaskChatUI } from "../../../ui/resui/Interface/npcchat.ts";
import { worldServices } from "../../../world/services.ts";
import { ExperiencedMgr } from "../log/ExperiencedMgr.ts";
import { getNPCTaskInfos, getOverNPCTaskInfos, judgeTaskCompletionCondition_Npc, markOf } from "../log/people.ts";
import { getExperDataById, getExperiencedRewardsInfo } from "../log/records.ts";
import { jumbIsFirstTask, recordOpenFirstTask } from "../log/seen.ts";
import { showPortrait, speakerOf } from "../portraits.ts";

/**
 * Suffixes of the btn_taskItem nodes, which also serve as indexes into quests, so a fourth quest
 * gets no button.
 */
const BUTTONS = [0, 1, 2];
/**
 * The icon_reward nodes count from one, unlike the quest buttons.
 */
const REWARDS = [1, 2, 3];

export class NpcTaskChatView extends NpcTaskChatUI {}

/** Somebody hands out a quest, tells about it and takes it back. It may be opened for one of his quests. */
@BaseUiCtrl.bindView(NpcTaskChatView, UI.UICtrlEnum.NpcTaskChatCtrl)
export class NpcTaskChatCtrl extends BaseUiCtrl<NpcTaskChatView, "NpcTaskChatCtrl"> {
  private npc = 0;
  private quests: readonly GuideDatas[] = [];
  private chosen?: GuideDatas = undefined;
  /** The line on show. */
  private chat = 0;

  constructor() {
    super();
    this.addUrl("resui/Interface/npcchat/NpcTaskChat.json");
    this.addUrl("res/atlas/res/npcTask.atlas");
  }

  override create() {
    super.create();
    const view = this.view!;
    view.btn_next.on("click", this.act, this);
    for (const part of [view.img_chat, view.btn_chatNext]) part.on("click", this.nextLine, this);
    for (const part of [view.img_bg, view.btn_back]) part.on("click", this.back, this);
    // The handler reads quests at the time of the click, because create runs before onViewDisplay
    // fills the list.
    for (const i of BUTTONS) view.node<Button>(`btn_taskItem${i}`)!.on("click", () => this.choose(this.quests[i]));
  }

  override onViewDisplay() {
    super.onViewDisplay();
    const [npc, takesBack = npc, asked = 0] = this.params!;
    this.npc = npc;
    E.event(UI.Evt.MAIN_UI_SET_VISIBLE, this, [false]);
    // Yields the one quest that this talk itself completes, and the event below names it by id, so
    // that another quest with the same condition doesn't count too.
    const quest = judgeTaskCompletionCondition_Npc(npc, asked);
    if (quest) {
      E.event(Guide.Evt.GUIDE_COMPLETE_CONDITION, this, [[GuideFinishType.NpcTaskChat, quest.guideId]]);
    }
    // What can be handed in comes first.
    const own = getNPCTaskInfos(true, npc) ?? [];
    // What takesBack yields wins, and his own quests are used only if that is null or undefined.
    // The two filters keep the order within both groups: unfinished A, finished B, unfinished C
    // becomes B, A, C.
    this.quests = getOverNPCTaskInfos(takesBack) ?? [...own.filter(isDone), ...own.filter((each) => !isDone(each))];
    // With several quests the asked id decides, and the list appears if no record is found for it.
    // A single quest is picked whatever was asked.
    const only = this.quests.length > 1 ? getExperDataById(asked) : this.quests[0];
    if (only) this.choose(only);
    else if (this.quests.length > 0) this.showList();
    else this.leave();
  }

  private leave() {
    // Waits for the end of the frame, since onViewDisplay may call this while the screen is still
    // being opened.
    clock.endOfFrame(this, () => RV.UI.close(NpcTaskChatCtrl));
  }

  private showOnly(part?: "img_chat" | "img_TaskInfo" | "box_taskConfirm") {
    const view = this.view!;
    for (const each of ["img_chat", "img_TaskInfo", "box_taskConfirm"] as const) view[each].visible = each === part;
    view.img_npcName.visible = part !== "box_taskConfirm";
  }

  // ---- which quest

  private showList() {
    this.showOnly("box_taskConfirm");
    this.showNpc();
    for (const i of BUTTONS) {
      const button = this.view!.node<Button>(`btn_taskItem${i}`)!;
      const quest = this.quests[i];
      button.visible = !!quest;
      if (!quest) continue;
      button.childByName<Label>("lab_taskName")!.text = DBC.guide.need(quest.guideId).name;
      button.childByName<Image>("img_state")!.skin = `${resPaths.RES_TASK_PATH}${markOf(quest)}.png`;
    }
  }

  private choose(quest?: GuideDatas) {
    if (!quest) return;
    this.chosen = quest;
    const { guideId } = quest;
    const { firstChatId, finishChatId, finishId } = DBC.guide.need(guideId);
    const isOver = isDone(quest);
    // Must be read before the next call records the quest as opened, or the first talk would never
    // show.
    const isNew = jumbIsFirstTask(guideId);
    recordOpenFirstTask(guideId);
    // With firstChatId 103 and finishChatId 102, a new unfinished quest gives 103, the same one
    // opened again gives 0, and a finished one gives 102. An id without a row goes straight to the
    // details.
    const chat = isOver ? finishChatId : isNew ? firstChatId : 0;
    if (!DBC.npcChat.get(chat)) return this.showDetails();
    this.showLine(chat);
    // A finished quest runs the same finishId later, in act, when the player hands it in.
    if (!isOver) this.runTriggers(finishId);
  }

  private runTriggers(ids: string) {
    if (ids) worldServices.triggers?.triggerEventFromOutSide?.(ids);
  }

  // ---- the talk

  private showNpc() {
    const { name, pic, picDir } = DBC.monster.need(this.npc);
    this.view!.lab_NPCName.text = name;
    showPortrait(this.view!, pic, picDir);
  }

  private showLine(id: number) {
    const view = this.view!;
    const line = DBC.npcChat.need(id);
    const { name, pic } = speakerOf(line);
    this.chat = id;
    this.showOnly("img_chat");
    view.lab_NPCName.text = name;
    showPortrait(view, pic, line.picDir);
    view.text_chat.innerHTML = line.desc;
    view.btn_chatNext.label = "下一步";
  }

  private nextLine() {
    // A next without a row ends the talk, so the last line leads to the details.
    const { next } = DBC.npcChat.need(this.chat);
    if (DBC.npcChat.get(next)) this.showLine(next);
    else this.showDetails();
  }

  // ---- the quest

  private showDetails() {
    const view = this.view!;
    const quest = this.chosen!;
    const { name, desc } = DBC.guide.need(quest.guideId);
    this.showOnly("img_TaskInfo");
    // The talk may have left another speaker's name and portrait in the view, so the NPC's own are
    // put back.
    this.showNpc();
    view.lab_taskName.text = name;
    view.text_cont.innerHTML = desc;
    view.lab_speed.text = "";
    view.btn_next.label = isDone(quest) ? "完成" : "前往";
    const cells = REWARDS.map((i) => view.box_icon.childByName<IconView>(`icon_reward${i}`));
    showRewards(cells, getExperiencedRewardsInfo(quest.guideId, true));
  }

  private act() {
    const { guideId } = this.chosen!;
    // Read before closing, because onViewRemove drops the chosen quest.
    const isOver = isDone(this.chosen!);
    RV.UI.close(NpcTaskChatCtrl);
    if (isOver) this.runTriggers(DBC.guide.need(guideId).finishId);
    ExperiencedMgr.inst.experGotoOrFinish_guide(guideId);
  }

  private back() {
    // During a talk the background and the back button go on to the next line instead of leaving.
    if (this.view!.img_chat.visible) this.nextLine();
    else this.leave();
  }

  override onViewRemove() {
    super.onViewRemove();
    // Drops a close that is still waiting for the end of the frame, which could otherwise hit a
    // screen opened again in the meantime.
    clock.clearAll(this);
    this.chosen = undefined;
    this.quests = [];
    E.event(UI.Evt.MAIN_UI_SET_VISIBLE, this, [true]);
  }
}
