/*
 * Keeps a player's progress in quests and tasks, and answers what may be opened, completed,
 * rewarded or refreshed. For opening, setOpenCondition records which conditions have been met and
 * checkOpenByCid reads that record. For completion, the progress comes from `accepted` or
 * `everyDayTask`, and the cost is then checked against the player's items. These answers store
 * nothing in this class, so marking a quest or reward as done is left to the caller. dayReset
 * starts a new day, and the tasks of the home are worked out by the functions of homeTasks.ts on
 * this object.
 */
import { DBC } from "../../config/DBC.ts";
import type { ItemSpec } from "../../config/schema.ts";
import { lastMetRow } from "../days/lastMetRow.ts";
import type { decorate } from "../home/roomRecords.ts";
import { CurrencyType } from "../item/CurrencyType.ts";
import { getRootPlayer } from "../player/rootPlayer.ts";
import type { Check } from "../util/Check.ts";
import { allowed, refused } from "../util/Check.ts";
import { sumOf } from "../util/Util.ts";
import type { NewTask } from "./homeTasks.ts";
import {
  cleanSuitTasks,
  fillAllNpcTasks,
  fillNpcTasks,
  findTask,
  offerTask,
  offerTasks,
  showWaitingTask,
} from "./homeTasks.ts";
import { openRules } from "./openRules.ts";
import type { decorateTask, GuideDatas, npcTask, StoryInstanceClearInfo } from "./questRecords.ts";
import { isDone } from "./questRecords.ts";
import type { GuideOpenType } from "./questTypes.ts";
import { DecorateTaskRefrashType, GuideFinishType, TaskState } from "./questTypes.ts";

/** Price of new home tasks. */
export const RefreshDiamonds = 50;

/** Quests of all kinds, the experience track, the novice guide and the tasks of the home ship. */
export class GuideComp {
  recordKillBoss: Record<number, number> = {};
  recordStoryInstance: Record<number, StoryInstanceClearInfo> = {};
  recordBoss: Record<number, number> = {};
  recordLvUpHandCount = 0;
  /** Highest level and star reached, by artifact. */
  recordLvUpArtifacts: Record<number, number> = {};
  recordStarUpArtifacts: Record<number, number> = {};
  /** Counts by position, then by level. */
  recordLvUpEquips: Record<number, Record<number, number>> = {};
  recordIdentifyEquips: Record<number, Record<number, number>> = {};
  recordDecomposeEquips: Record<number, Record<number, number>> = {};
  /** For each quest its groups of opening conditions, each with the kinds that have been met. */
  openCondition: Record<number, Record<number, Record<number, boolean>>> = {};
  /**
   * The presence of a key makes a quest completed or accepted, whatever the value holds. To undo
   * either, delete the key.
   */
  completed: Record<number, GuideDatas> = {};
  accepted: Record<number, GuideDatas> = {};
  storyGuideCid: Record<number, number> = {};
  /** Quests that begin anew each day; only the keys count. */
  storyLoopCid: Record<number, number> = {};
  everyDayCid: Record<number, number> = {};
  /**
   * By task. The state is kept in the entry itself, so these tasks don't appear in `accepted` or
   * `completed`.
   */
  everyDayTask: Record<number, npcTask> = {};
  experiencePoint = 0;
  /** Activity of today, and the row that rewards it. */
  experienceActives = 0;
  activesCid = 0;
  experienceCompleted: Record<number, boolean> = {};
  /** By stage from 1. */
  activesCompleted: Record<number, boolean> = {};
  completedNovices: Record<number, boolean> = {};
  acceptedNovices: Record<number, boolean> = {};
  novicesStep = "";
  /** How far the opening story has come. */
  file = "";
  resetTime = 0;
  /** By suit; 0 holds the refreshes that any suit can use. */
  freeSuitTaskTimes: Record<number, number> = {};
  /** Keys of the tasks that each suit shows. */
  suitTaskIndex: Record<number, number[]> = {};
  suitTask: Record<number, decorateTask> = {};
  decrateTask: Record<number, decorateTask> = {};
  /** Next key in either list. */
  taskIndex = 1;
  freeNpcTaskTimes = 0;
  npcTask: Record<number, npcTask[]> = {};
  equipGemstoneTimes = 0;

  getCfg(cid: number) {
    return DBC.guide.get(cid);
  }

  getTaskCfg(cid: number) {
    return DBC.task.get(cid);
  }

  getNoviceCfg(cid: number) {
    return DBC.noviceGuide.get(cid);
  }

  getExperiencePointsCfg(cid: number) {
    return DBC.experiencePoints.get(cid);
  }

  getExperienceActivesCfg() {
    return DBC.experienceActives.get(this.activesCid);
  }

  isCompleted(cid: number): boolean {
    return Object.hasOwn(this.completed, cid);
  }

  isAccepted(cid: number): boolean {
    return Object.hasOwn(this.accepted, cid);
  }

  isExperienceRewardGetted(cid: number): boolean {
    return this.experienceCompleted[cid] ?? false;
  }

  isExperienceActivesGetted(stage: number): boolean {
    return this.activesCompleted[stage] ?? false;
  }

  isGuideAccepted(cid: number): boolean {
    return this.acceptedNovices[cid] ?? false;
  }

  isGuideCompleted(cid: number): boolean {
    return this.completedNovices[cid] ?? false;
  }

  getCompleteCost(cid: number): ItemSpec[] {
    return DBC.guide.need(cid).cost;
  }

  getCompleteTaskCost(cid: number): ItemSpec[] {
    return DBC.task.need(cid).cost;
  }

  canComplete(cid: number): Check {
    if (!this.getCfg(cid)) return refused("invalid_cfg");
    if (this.isCompleted(cid)) return refused(`guide_already_completed${cid}`);
    if (!this.isAccepted(cid)) return refused(`guide_not_accepted${cid}`);
    // The entry in `accepted` is sure to exist here, because isAccepted has just been passed.
    return this.checkCanComplete(this.accepted[cid], cid, true);
  }

  canCompleteTask(cid: number): Check {
    if (!this.getTaskCfg(cid)) return refused("invalid_cfg");
    // A task that wasn't handed out today has no entry and is refused as not accepted, like one in
    // any state but Received.
    const daily = this.everyDayTask[cid];
    if (daily?.state === TaskState.Complete) return refused(`guide_already_completed${cid}`);
    if (daily?.state !== TaskState.Received) return refused(`guide_not_accepted${cid}`);
    return this.checkCanComplete(daily.task, cid, false);
  }

  /**
   * Progress is looked at before the cost, so an unfinished quest never reports missing items. The
   * flag picks the table that holds the cost.
   */
  checkCanComplete(progress: GuideDatas, cid: number, isGuide: boolean): Check {
    if (!isDone(progress)) return refused("guide_progress_notEnough");
    return getRootPlayer(this).item.checkCost(isGuide ? this.getCompleteCost(cid) : this.getCompleteTaskCost(cid));
  }

  /** Level of the experience track, from 1. */
  getCurExperPointLv(): number {
    const ids = DBC.experiencePoints.keys();
    // Looks for the first row that asks for more points than the player has; the row before it is
    // the last one passed. With rows 1 and 2 at 100 and 300, 150 points have passed row 1 and give
    // level 2. The thresholds must rise with the ids.
    const next = ids.findIndex((id) => DBC.experiencePoints.need(id).experiencePoint > this.experiencePoint);
    // No such row means that all are passed, so the level is one above the last id. If the very
    // first row is still ahead, the index is -1, nothing is found and the level is 1.
    const passed = next < 0 ? ids.at(-1) : ids[next - 1];
    return (passed ?? 0) + 1;
  }

  canGetExperienceReward(cid: number): Check {
    const cfg = this.getExperiencePointsCfg(cid);
    if (!cfg) return refused("invalid_cfg");
    if (this.isExperienceRewardGetted(cid)) return refused("reward_already_getted");
    return this.experiencePoint < cfg.experiencePoint ? refused("experiencePoint_not_enough") : allowed;
  }

  canGetActivesReward(stage: number): Check {
    const cfg = this.getExperienceActivesCfg();
    if (!cfg) return refused("invalid_cfg");
    if (this.isExperienceActivesGetted(stage)) return refused("reward_already_getted");
    // Stages count from 1 and the list from 0. Stage 0 or one past the end finds nothing and is
    // refused below.
    const threshold = cfg.active[stage - 1];
    if (!threshold) return refused("invalid_stage");
    return this.experienceActives < threshold.stage ? refused("experiencePoint_not_enough") : allowed;
  }

  checkOpenByCid(cid: number): boolean {
    // One group is enough, but within it every kind must be met. A quest for which nothing has
    // been recorded yet is not open.
    return Object.values(this.openCondition[cid] ?? {}).some((kinds) => Object.values(kinds).every((isMet) => isMet));
  }

  getOpenCids(cids: number[]): number[] {
    return cids.filter((cid) => this.checkOpenByCid(cid));
  }

  /**
   * The first number is skipped because it gives the kind of condition; the rest are quests. With
   * none listed the condition holds.
   */
  checkIsPrevGuideConditionDone([, ...cids]: number[]): boolean {
    return cids.every((cid) => this.isCompleted(cid));
  }

  /** What was done to equipment, for three kinds of deeds. */
  getRecordEquips(type: GuideFinishType): Record<number, Record<number, number>> | undefined {
    return {
      [GuideFinishType.LevelUpEquip]: this.recordLvUpEquips,
      [GuideFinishType.EquipIdentify]: this.recordIdentifyEquips,
      [GuideFinishType.EquipDecompose]: this.recordDecomposeEquips,
    }[type as number];
  }

  /** Position 0 stands for all. */
  getRecordEquipsCount(type: GuideFinishType, pos: number, leastLevel: number): number {
    const records = this.getRecordEquips(type);
    // Kinds of deeds without such records count as 0.
    if (!records) return 0;
    const positions = pos === 0 ? Object.values(records) : [records[pos] ?? {}];
    const counts = positions.flatMap((byLevel) => Object.entries(byLevel));
    // Levels are keys and therefore strings, hence the Number. With 4 deeds at level 2, 1 at level
    // 3 and 2 at level 5, a least level of 3 gives 1 + 2 = 3.
    return sumOf(counts.map(([level, count]) => (Number(level) >= leastLevel ? count : 0)));
  }

  getRecordMaxLevel(): number {
    // The 0 is the answer for an empty record, where Math.max alone would give -Infinity.
    return Math.max(0, ...Object.values(this.recordLvUpArtifacts));
  }

  getRecordMaxStar(): number {
    return Math.max(0, ...Object.values(this.recordStarUpArtifacts));
  }

  /** `resetTime` is the next reset, not the one that has just passed. */
  dayReset(resetTime: number) {
    // Repeating quests leave both lists, so they can be accepted and completed again. Other quests
    // keep their entries.
    for (const cid of Object.keys({ ...this.storyLoopCid, ...this.everyDayCid }).map(Number)) {
      delete this.accepted[cid];
      delete this.completed[cid];
    }
    this.everyDayTask = {};
    // The flags in activesCompleted are stages of the row chosen here. They are emptied in the
    // same reset, or stages taken from the old row would block those of the new one.
    this.setActiveCid();
    this.cleanSuitTask(true);
    this.npcTaskReset();
    this.everyDayTaskReset();
    this.activesCompleted = {};
    this.experienceActives = 0;
    this.resetTime = resetTime;
    // Refreshes stored under a suit's own number are left as they are; just the shared one is set
    // back to 1.
    this.freeSuitTaskTimes[0] = 1;
    this.freeNpcTaskTimes = 1;
  }

  /** The day's tasks are handed out by the server. */
  everyDayTaskReset() {}

  /** Looks at the opening conditions of one kind. What was met once stays met. */
  setOpenCondition(type: GuideOpenType, cids: number[], values: number[]) {
    for (const cid of cids) {
      const groups = DBC.guide.need(cid).open;
      // The record is made the first time and kept afterwards, or conditions met earlier would be
      // lost. Groups without conditions are left out, since checkOpenByCid would take an empty
      // group as met. The others keep their index, which the loop below uses to find them.
      this.openCondition[cid] ??= Object.fromEntries(
        groups.flatMap(({ condition }, index) =>
          condition.length ? [[index, Object.fromEntries(condition.map(([kind]) => [kind, false]))]] : [],
        ),
      );
      for (const [index, { condition }] of groups.entries()) {
        for (const one of condition) if (one[0] === type) this.setOpenConditionByType(type, one, values, cid, index);
      }
    }
  }

  setOpenConditionByType(type: GuideOpenType, [, ...args]: number[], values: number[], cid: number, index: number) {
    // The flag is set but never cleared, so a value that falls later doesn't matter. A kind
    // without a rule stays unmet. The record for this quest and group must already exist, which
    // setOpenCondition sees to.
    if (openRules[type]?.(args, values, getRootPlayer(this))) this.openCondition[cid][index][type] = true;
  }

  /** Moves on to the rewards for activity that the heroes have reached. */
  setActiveCid() {
    this.activesCid = lastMetRow(DBC.experienceActives, this.activesCid, getRootPlayer(this).hero);
  }

  haveThisTask(cabinId: number, roomId: number, suitId: number, index: number, pos: number): boolean {
    return !!findTask(this, { cabinId, roomId, suitId, index, pos });
  }

  indexHaveThisSuitTask(suitId: number, key: number): boolean {
    return this.suitTaskIndex[suitId]?.includes(key) ?? false;
  }

  getTaskBySuitId(suitId: number): Record<number, decorateTask> {
    return Object.fromEntries(Object.entries(this.suitTask).filter(([, task]) => task.suitId === suitId));
  }

  checkCanRefrashSuitTask(suitId: number, type: DecorateTaskRefrashType): Check {
    // `||` rather than `??`, so that a suit whose own count has dropped to 0 still falls back on
    // the shared one. With 0 for the suit and 1 shared, the answer is 1.
    return this.checkCanRefrash(type, this.freeSuitTaskTimes[suitId] || this.freeSuitTaskTimes[0] || 0);
  }

  checkCanRefrashNpcTask(type: DecorateTaskRefrashType): Check {
    return this.checkCanRefrash(type, this.freeNpcTaskTimes);
  }

  homeReset(isSuit: boolean, suitId: number): NewTask[] {
    return offerTasks(this, isSuit, suitId);
  }

  pushTask(
    offered: NewTask[],
    decoration: decorate,
    cabinId: number,
    roomId: number,
    suitId: number,
    index: number,
    pos: number,
  ) {
    offerTask(this, offered, decoration, { cabinId, roomId, suitId, index, pos });
  }

  refrashSuitTask(suitId: number) {
    // Old tasks are cleared before new ones are offered. Whether the refresh is allowed isn't
    // asked here, so checkCanRefrashSuitTask has to come first.
    this.cleanSuitTask(false);
    this.homeReset(true, suitId);
  }

  cleanSuitTask(isDayEnd: boolean) {
    cleanSuitTasks(this, isDayEnd);
  }

  delTaskRefresh(suitId: number) {
    showWaitingTask(this, suitId);
  }

  npcTaskReset() {
    fillAllNpcTasks(this);
  }

  pushNpcTask(cid: number) {
    fillNpcTasks(this, cid);
  }

  cleanNpcTask(cid: number) {
    // Completed tasks stay; those still on offer or already received are dropped. Someone without
    // a list gets an empty one.
    this.npcTask[cid] = (this.npcTask[cid] ?? []).filter(({ state }) => state === TaskState.Complete);
  }

  refrashNpcTask(cid: number) {
    // The order matters: filling first would let the clean-up drop the new tasks again.
    this.cleanNpcTask(cid);
    this.pushNpcTask(cid);
  }

  private checkCanRefrash(type: DecorateTaskRefrashType, freeTimes: number): Check {
    const { item } = getRootPlayer(this);
    const price = { cid: CurrencyType.Diamond, count: RefreshDiamonds };
    // The check takes neither diamonds nor a free refresh. A type other than these two passes
    // without any condition.
    if (type === DecorateTaskRefrashType.Diamond && !item.isItemSpecEnough(price)) return refused("Diamond_not_enough");
    if (type === DecorateTaskRefrashType.Free && freeTimes <= 0) return refused("free_not_enough");
    return allowed;
  }
}
