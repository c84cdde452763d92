import { E } from "../../../common/E.ts";
import { Listening } from "../../../common/Listening.ts";
import { FunJump } from "../../../common/names/FunJump.ts";
import { Guide } from "../../../common/names/Guide.ts";
import { UI } from "../../../common/names/UI.ts";
import { RV } from "../../../common/RV.ts";
import { DBC } from "../../../config/DBC.ts";
import { clock } from "../../../engine/Clock.ts";
import { isDone, isMet } from "../../../model/quest/questRecords.ts";
import { GuideFinishType } from "../../../model/quest/questTypes.ts";
import { current } from "../../../world/current.ts";
import { WorldMgr } from "../../../world/flow/WorldMgr.ts";
import { worldServices } from "../../../world/services.ts";
import { BESIDE, isNpcHere, tapNpc, walkToNpc, walkToTalk } from "./approach.ts";
import { growFor } from "./growth.ts";
import { getCompleteTasks } from "./people.ts";
import {
  checkCompleteCost,
  getAllFinishCondition,
  getExperDataById,
  guide,
  onCheckExperCanFinish,
  onGetFinishCondByType,
} from "./records.ts";
import { jumbIsFirstTask } from "./seen.ts";
import { leadToStage } from "./stages.ts";
import { HOME_SHIP, isCityStage, isHere, isInStage, LEVEL_MAP } from "./where.ts";

const { Chat, CostItem, KillMonster, Instance, Chapter, KillSeedGroup, FinishStory } = GuideFinishType;
const { ExperiencedMainCtrl, NpcTaskChatCtrl, ChapterCtrl } = UI.UICtrlEnum;

/** What is done in the stages of the story. */
const IN_STAGES: number[] = [KillMonster, Instance, Chapter, KillSeedGroup, FinishStory];
const FIRST_CHAPTER = 1;

const chapterNow = () => WorldMgr.inst.event.chapterID || FIRST_CHAPTER;

const closeQuestScreens = () => {
  RV.UI.close(ExperiencedMainCtrl);
  RV.UI.close(NpcTaskChatCtrl);
};

/** Leads the player to where a quest goes on, through other worlds if need be. */
export class Leads {
  /** The quest that the player is on his way to, while one world follows the other. */
  private pending?: number = undefined;

  constructor(private readonly handIn: (id: number) => void) {
    new Listening<Leads>(this).on(UI.Evt.CLOSE_CHANGECHAPTERLOADING_UI, () => clock.endOfFrame(this, this.goOn));
  }

  /** Hands the quest in if that can be, else leads to it. */
  experGotoOrFinish_guide(id: number) {
    const record = getExperDataById(id);
    const row = DBC.guide.get(id);
    if (!record || !row) return;
    // Whether he has what the quest takes away is looked at when it is handed in.
    const lacksOnlyThings = getAllFinishCondition(id).some((group, i) => {
      const { guideCompleteData = [] } = record.guideComplete[i] ?? {};
      const deeds = guideCompleteData.filter((_, j) => group[j]?.[0] !== CostItem);
      return deeds.length < group.length && isMet({ guideCompleteData: deeds });
    });
    // Whoever lacks a thing is told so, and sent to who has it.
    const [isEnough] = checkCompleteCost(id) ?? [true];
    if (!isEnough && row.gotoNpcId) this.experiencedGoto_guide(id);
    if (isDone(record) || lacksOnlyThings) this.handIn(id);
    else this.experiencedGoto_guide(id);
  }

  experiencedGoto_guide(id: number) {
    const row = DBC.guide.get(id);
    if (!row) return this.experiencedGoto_task(id);
    const { npcId, npc_SIId, gotoNpcId, storyInstanceId, jumpId } = row;
    const chat = onGetFinishCondByType(id, Chat);
    if (chat) {
      if (npcId && !isNpcHere(npcId) && !isHere(npc_SIId) && !isInStage()) this.leaveFor(id, npc_SIId);
      else this.talk(npcId, chat);
    } else if (storyInstanceId && !isHere(storyInstanceId)) {
      closeQuestScreens();
      if (growFor(storyInstanceId) || !this.leaveFor(id, storyInstanceId)) return;
    } else {
      if (gotoNpcId) walkToNpc(gotoNpcId);
      if (jumpId) this.jump(jumpId, id);
      else if (!gotoNpcId && this.isAboutStages(id)) leadToStage(chapterNow());
    }
    this.showNovice(id, false);
  }

  /** Tasks of the day are about no place. */
  experiencedGoto_task(id: number) {
    const row = DBC.task.get(id);
    if (!row) return;
    const chat = onGetFinishCondByType(id, Chat, true);
    if (chat) this.talk(row.npcId, chat);
    else if (row.jumpId > 0) this.jump(row.jumpId, id, true);
    else if (this.isAboutStages(id, true)) leadToStage(chapterNow());
  }

  private isAboutStages = (id: number, isTask = false) =>
    getAllFinishCondition(id, isTask).some((group) => group.some(([kind]) => IN_STAGES.includes(kind)));

  private talk(npc: number, [, , , chat]: readonly number[]) {
    closeQuestScreens();
    if (npc) tapNpc(npc);
    else worldServices.npcChat?.openNPCChatView(undefined, chat);
  }

  private jump(jump: number, id: number, isTask = false) {
    closeQuestScreens();
    // The wheel of the chapters is for those who have no stage in mind.
    const isWheel = DBC.functionJump.get(jump)?.openUi === ChapterCtrl;
    if (isWheel && this.isAboutStages(id, isTask)) leadToStage(chapterNow());
    else E.event(FunJump.Evt.FUNCTION_JUMP, this, [[jump]]);
  }

  /** Takes the player to where somebody gives the quest, or waits to take it back. */
  leadToPerson(id: number, isOver: boolean) {
    const { npc_SIId, overNpc_SIId, storyInstanceId } = DBC.guide.need(id);
    const isStarted = !isOver && !jumbIsFirstTask(id);
    this.leaveFor(id, isStarted ? storyInstanceId : isOver ? overNpc_SIId : npc_SIId);
  }

  /** Answers false for a stage that isn't known. */
  private leaveFor(id: number, stage: number): boolean {
    const { inst } = WorldMgr;
    const chapter = DBC.storyInstanceEasyChapter.get(stage)?.chapterId;
    if (stage === HOME_SHIP) inst.switchToHome();
    else if (stage === LEVEL_MAP) leadToStage(FIRST_CHAPTER);
    else if (isCityStage(stage)) inst.switchToMainCity();
    else if (chapter === undefined) return false;
    else leadToStage(chapter, stage);
    closeQuestScreens();
    this.pending = id;
    return true;
  }

  /** The player stands in another world. */
  private goOn() {
    const { pending } = this;
    const row = pending === undefined ? undefined : DBC.guide.get(pending);
    if (!row || !current.world) return;
    this.pending = undefined;
    // Whoever waits to take it back fetches the player.
    if (onCheckExperCanFinish(row.id)) return void E.event(Guide.Evt.GUIDE_UPDATE_GUIDE_STATE, this);
    const { id, npcId, firstChatId, gotoNpcId, jumpId } = row;
    if (firstChatId && jumbIsFirstTask(id) && walkToTalk(npcId, npcId, id)) return;
    if (onGetFinishCondByType(id, Chat)) return this.experGotoOrFinish_guide(id);
    const npc = current.world.getActor(gotoNpcId);
    if (npc) current.world.getMainHeroActor()?.setPosition(npc.x - BESIDE, npc.y);
    if (jumpId) E.event(FunJump.Evt.FUNCTION_JUMP, this, [[jumpId]]);
  }

  /** Offers the hints that belong before or after a quest, unless somebody waits to take another one back. */
  showNovice(id: number, isCompleted: boolean) {
    const row = DBC.guide.get(id);
    const record = getExperDataById(id);
    if (!row || (!isCompleted && record && isDone(record))) return;
    const chain = isCompleted ? row.afNoviceId : row.preNoviceId;
    if (!chain || guide().isGuideCompleted(chain) || getCompleteTasks().length > 0) return;
    E.event(Guide.Evt.OPEN_NOVICE_GUIDE_VIEW, this, [chain, false, id]);
  }
}
