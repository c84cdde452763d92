import { E } from "../../../common/E.ts";
import { Guide } from "../../../common/names/Guide.ts";
import { UI } from "../../../common/names/UI.ts";
import { RV } from "../../../common/RV.ts";
import { clock } from "../../../engine/Clock.ts";
import { clientPlayer } from "../../../model/player/rootPlayer.ts";
import type { GuideDatas } from "../../../model/quest/questRecords.ts";
import { isDone } from "../../../model/quest/questRecords.ts";
import { GuideFinishType, GuideType, TaskState } from "../../../model/quest/questTypes.ts";
import { NetMgr } from "../../../net/NetMgr.ts";
import { pushServices } from "../../../net/STCMgr.ts";
import { openScreen } from "../../../ui/openScreen.ts";
import { RedRefreshMgr } from "../../../ui/red/RedRefreshMgr.ts";
import { redSources } from "../../../ui/red/redSources.ts";
import { current, isInCity } from "../../../world/current.ts";
import { worldServices } from "../../../world/services.ts";
import { WorldType } from "../../../world/WorldType.ts";
import { HandIn } from "./HandIn.ts";
import { Leads } from "./Leads.ts";
import * as lists from "./lists.ts";
import * as people from "./people.ts";
import * as records from "./records.ts";
import { reportDeed, tell } from "./reports.ts";
import * as track from "./track.ts";

const { TaskTipCtrl, ChapterCtrl } = UI.UICtrlEnum;
/** `TaskTipCtrl` announces a quest. */
const NEW_TASK = 0;

/**
 * The quests: what the player has to do, what of it is done, and the way there.
 *
 * The server keeps all progress. This service tells it what only the client sees, hands quests in and leads the player on.
 * The answers to questions about quests stand in the modules beside it.
 */
export class ExperiencedMgr {
  private static _inst?: ExperiencedMgr;
  /** Made at its first use, which needs the tables and the player. */
  static get inst(): ExperiencedMgr {
    return (ExperiencedMgr._inst ??= new ExperiencedMgr());
  }

  private readonly handIn = new HandIn((quest) => this.onHandedIn(quest));
  private readonly leads = new Leads((id) => this.handIn.finishExperienced_guide(id));
  /** Quests that the player knows of. One that falls back to nothing isn't new. */
  private readonly known = new Set(Object.keys(records.guide().accepted).map(Number));
  /** The main quest calls the player, and has been handed in for him. */
  private isLeadDue = true;
  private isHandedIn = false;

  private constructor() {
    E.on(Guide.Evt.GUIDE_COMPLETE_CONDITION, this, this.refreshExperProgress);
    E.on(Guide.Evt.SERVER_TO_CLIENT_UPDATE, this, this.stcRefreshData);
    E.on(Guide.Evt.OPEN_VIEW, this, this.sendOpenUIGuides);
    clock.everyFrame(this, this.onCheckExpAuto);
    pushServices.dayReset.push(() => void this.beginDay());
    worldServices.quests = {
      onCheckExperAccept: records.onCheckExperAccept,
      onCheckExperComplete: records.onCheckExperComplete,
      acceptTask: (id) => this.acceptTask(id),
      getNPCTaskSign: people.getNPCTaskSign,
    };
    redSources.dailyTasks = lists.getExperiencedDailyData;
    redSources.achievements = lists.getExperiencedAchievesData;
    redSources.novices = () => lists.questsOfType([GuideType.noviceTask]);
    redSources.heroTasks = () => lists.questsOfType([GuideType.EveryDay]);
    redSources.adventures = () => lists.questsOfType([GuideType.Experience]);
    redSources.hasGift = track.isRewardShown;
  }

  readonly getExperDataById = records.getExperDataById;
  readonly getCompleteExperByCid = records.getCompleteExperByCid;
  readonly onCheckExperAccept = records.onCheckExperAccept;
  readonly onCheckExperComplete = records.onCheckExperComplete;
  readonly onCheckExperCanFinish = records.onCheckExperCanFinish;
  readonly jumbGuideDatasComplete = isDone;
  readonly getAllFinishCondition = records.getAllFinishCondition;
  readonly onGetFinishCondByType = records.onGetFinishCondByType;
  readonly checkCompleteCost = records.checkCompleteCost;
  readonly getExperiencedRewardsInfo = records.getExperiencedRewardsInfo;
  readonly getExperiencedGoldExpInfo = records.getExperiencedGoldExpInfo;

  readonly getExperiencedByType = lists.getExperiencedByType;
  readonly getMainExperData = lists.getMainExperData;
  readonly getExperiencedAchievesData = lists.getExperiencedAchievesData;
  readonly getExperiencedDailyData = lists.getExperiencedDailyData;
  readonly getExperiencedNoviceData = lists.getExperiencedNoviceData;
  readonly onGetRoleAdvanceGuideIdsByIndex = lists.onGetRoleAdvanceGuideIdsByIndex;
  readonly getSuitTaskList = lists.getSuitTaskList;
  readonly getExperDataById_suitTask = lists.getExperDataById_suitTask;
  readonly getExperDataById_decrateTask = lists.getExperDataById_decrateTask;

  readonly getNPCTaskInfos = people.getNPCTaskInfos;
  readonly getNPCTaskComplateState = people.getNPCTaskComplateState;
  readonly onGetNpcChatId = people.onGetNpcChatId;

  readonly getCurExperPointLv = track.getCurExperPointLv;
  readonly checkExperPointCanDraw = track.checkExperPointCanDraw;
  readonly finishExperiencedPoint = track.finishExperiencedPoint;

  /** Activity of today, and whether the reward of a stage of it has been taken. */
  getCurExperTotalActives(): number {
    return records.guide().experienceActives;
  }
  isExperienceActivesGetted(stage: number): boolean {
    return records.guide().isExperienceActivesGetted(stage);
  }

  /** The tasks of the new day come with the server's next answer. */
  private async beginDay() {
    await tell(NetMgr.inst.rpc.player.getServerTime());
    RedRefreshMgr.inst.init();
    this.refreshSoon();
  }

  // ---- progress

  async refreshExperProgress(deed?: [kind: GuideFinishType, target?: number]) {
    if (!Array.isArray(deed)) return;
    await reportDeed(...deed);
    this.refreshSoon();
  }

  private sendOpenUIGuides(screen: string) {
    if (!clientPlayer()) return;
    const quest = people.judgeTaskCompletionCondition_OpenUI(screen);
    if (quest === undefined) return;
    void tell(NetMgr.inst.rpc.guide.updateProgress(quest, 1, GuideFinishType.OpenUI));
    this.refreshSoon();
  }

  /** The server tells of each quest that a call has touched. */
  private stcRefreshData(record: GuideDatas) {
    const { guideId, guideComplete } = record;
    const own = records.getExperDataById(guideId);
    for (const [i, { guideCompleteData }] of guideComplete.entries()) {
      for (const [j, { count }] of guideCompleteData.entries()) {
        const data = own?.guideComplete[i]?.guideCompleteData[j];
        if (data && count) data.count = count;
      }
    }
    if (!this.known.has(guideId)) this.announce(guideId);
    this.refreshSoon();
  }

  /** In the harbour the quest shows by itself. */
  private announce(id: number) {
    this.known.add(id);
    if (current.world && !isInCity() && RV.UI.getClassByName(TaskTipCtrl)) openScreen(TaskTipCtrl, [NEW_TASK, id]);
  }

  /** Deeds come in swarms, and many screens redraw. */
  private refreshSoon() {
    clock.endOfFrame(this, this.refresh);
  }
  private refresh() {
    void RedRefreshMgr.inst.task();
    E.event(Guide.Evt.GUIDE_UPDATE_GUIDE_STATE, this);
  }

  acceptTask(id: number) {
    if (!records.onCheckExperComplete(id)) void tell(NetMgr.inst.rpc.guide.addProgress(id));
  }

  // ---- at the end

  finishExperienced_guide(id: number) {
    this.handIn.finishExperienced_guide(id);
  }
  finishExperienced_task(id: number) {
    return this.handIn.finishExperienced_task(id);
  }

  /** Somebody gives his tasks without a place in the log. */
  experienced_npctask(npc: number, task: number) {
    return tell(NetMgr.inst.rpc.guide.completeNpcTask(npc, task));
  }

  private onHandedIn(quest?: number) {
    this.refreshSoon();
    if (quest !== undefined) this.leads.showNovice(quest, true);
    this.isHandedIn = false;
    this.isLeadDue = true;
  }

  // ---- the way there

  /** Hands the quest in if that can be, else leads to where it goes on. */
  experGotoOrFinish_guide(id: number) {
    this.leads.experGotoOrFinish_guide(id);
  }
  /** The same for a task of the day. */
  experGotoOrFinish_task(id: number) {
    const daily = records.guide().everyDayTask[id];
    if (daily?.state !== TaskState.Received) return;
    if (isDone(daily.task)) void this.finishExperienced_task(id);
    else this.experiencedGoto_task(id);
  }
  experiencedGoto_guide(id: number) {
    this.leads.experiencedGoto_guide(id);
  }
  experiencedGoto_task(id: number) {
    this.leads.experiencedGoto_task(id);
  }

  leadToPerson(id: number, isOver: boolean) {
    this.leads.leadToPerson(id, isOver);
  }

  /** In the main city of old the player is led without a press. */
  private onCheckExpAuto() {
    if (current.type !== WorldType.MainCity || this.isHandedIn) return;
    const open = RV.UI.ins.openFullViewList;
    const quest = open.length <= 2 || open.includes(ChapterCtrl) ? lists.getMainExperData() : undefined;
    if (!quest) return;
    if (isDone(quest)) this.isHandedIn = true;
    else if (this.isLeadDue) this.isLeadDue = false;
    else return;
    this.experGotoOrFinish_guide(quest.guideId);
  }
}
