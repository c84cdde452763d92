import { DBC } from "../../src/config/DBC.ts";
import type { ConditionSpec, ItemSpec } from "../../src/config/schema.ts";
import type { ClassGachaResult } from "../../src/model/item/ClassGachaResult.ts";
import type { Player } from "../../src/model/player/Player.ts";
import { openRules } from "../../src/model/quest/openRules.ts";
import type { decorateTask, GuideDatas } from "../../src/model/quest/questRecords.ts";
import { groupsOf, isDone, isMet, newProgress, newTaskProgress, npcTask } from "../../src/model/quest/questRecords.ts";
import { GuideFinishType, GuideOpenType, GuideType, TaskState } from "../../src/model/quest/questTypes.ts";
import { checkRoom, gain } from "./gain.ts";
import { rollLoot } from "./loot.ts";
import { pay } from "./pay.ts";
import type { Measure } from "./questMeasures.ts";
import { lifelongCounts, progressSources, Source } from "./questMeasures.ts";
import { ensure, find, refuse } from "./refusal.ts";

/** Brings progress up to date and accepts what has become open. */
export function refreshQuests(player: Player) {
  if (!player.isCreated()) return;
  acceptDailyTasks(player);
  acceptOpenQuests(player);
  for (const quest of runningQuests(player)) {
    count(quest, ([kind, least, , target = 0], old) => measureOf(quest, kind)?.(player, target, least) ?? old);
  }
  for (const task of homeTasks(player)) if (isDone(task.task)) task.state = TaskState.Complete;
}

/** Counts something that has happened in every quest and task that waits for it. Some ask for a level too. */
export function countQuestEvent(player: Player, type: GuideFinishType, target = 0, times = 1, level = Infinity) {
  for (const quest of runningQuests(player)) {
    if (measureOf(quest, type)) continue;
    count(quest, ([kind, least, , wanted = 0], old) =>
      kind === type && level >= least && (wanted === 0 || wanted === target) ? old + times : old,
    );
  }
}

/** The client reports more than what only he sees; the server counts that by itself. */
export function reportQuestProgress({ guide }: Player, cid: number, type: GuideFinishType) {
  const record = find(guide.accepted[cid], `guide_not_accepted${cid}`);
  if (progressSources[type] !== Source.Client) return;
  const { complete } = DBC.guide.need(cid);
  count({ record, complete, isRepeated: false }, ([kind], old) => (kind === type ? old + 1 : old));
}

/** Quests of the day are remembered, so that the next day begins them anew. */
export function acceptQuest({ guide }: Player, cid: number) {
  const cfg = find(DBC.guide.get(cid), "invalid_cfg");
  if (guide.isCompleted(cid)) refuse(`guide_already_completed${cid}`);
  if (cfg.type === GuideType.EveryDay) guide.everyDayCid[cid] = 1;
  if (cfg.type === GuideType.StoryLoop) guide.storyLoopCid[cid] = 1;
  if (!guide.isAccepted(cid)) guide.accepted[cid] = newProgress(cid, cfg.complete);
}

/** Quests whose rows have changed since they began ask for what the rows say now. What was done for the same counts. */
export function renewQuests({ guide }: Player) {
  const wanted = ({ guideComplete }: GuideDatas) =>
    JSON.stringify(guideComplete.map((group) => group.guideCompleteData.map(({ type, total }) => [type, total])));
  for (const [cid, old] of Object.entries(guide.accepted)) {
    const row = DBC.guide.get(Number(cid));
    const record = newProgress(Number(cid), row?.complete ?? []);
    if (row && wanted(old) === wanted(record)) continue;
    for (const [i, { guideCompleteData }] of record.guideComplete.entries()) {
      for (const [j, data] of guideCompleteData.entries()) {
        const done = old.guideComplete[i]?.guideCompleteData[j];
        if (done?.type === data.type) data.count = Math.min(done.count, data.total);
      }
    }
    if (row) guide.accepted[Number(cid)] = record;
    else delete guide.accepted[Number(cid)];
  }
}

export function completeQuest(player: Player, cid: number): ClassGachaResult {
  const { guide } = player;
  refreshQuests(player);
  ensure(guide.canComplete(cid));
  const cfg = DBC.guide.get(cid)!;
  const record = guide.accepted[cid];
  const reward = handIn(player, record, cfg);
  delete guide.accepted[cid];
  guide.completed[cid] = record;
  guide.experiencePoint += cfg.rewardPoint;
  return reward;
}

export function completeDailyTask(player: Player, cid: number): ClassGachaResult {
  const { guide } = player;
  refreshQuests(player);
  ensure(guide.canCompleteTask(cid));
  const cfg = DBC.task.get(cid)!;
  const reward = handIn(player, guide.everyDayTask[cid].task, cfg);
  guide.everyDayTask[cid].state = TaskState.Complete;
  guide.experienceActives += cfg.rewardPoint;
  return reward;
}

interface QuestCfg {
  cost: ItemSpec[];
  complete: ConditionSpec[];
  reward: number;
}

/** Takes what the quest costs, with the things that its conditions ask for, and gives the reward. */
export function handIn(player: Player, record: GuideDatas, { cost, complete, reward }: QuestCfg): ClassGachaResult {
  const done = record.guideComplete.findIndex(isMet);
  const conditions = groupsOf(complete)[done] ?? [];
  const things = conditions.filter(([type]) => type === GuideFinishType.CostItem);
  const won = reward ? rollLoot(reward) : [];
  ensure(checkRoom(player, won));
  pay(player, [...cost, ...things.map(([, , count, cid]) => ({ cid, count }))]);
  return gain(player, won);
}

/** The reward for a stage of today's activity. */
export function takeActivesReward(player: Player, stage: number): ItemSpec {
  const { guide } = player;
  ensure(guide.canGetActivesReward(stage));
  const reward = find(guide.getExperienceActivesCfg()!.reward[stage - 1], "invalid_stage");
  ensure(checkRoom(player, [reward]));
  gain(player, [reward]);
  guide.activesCompleted[stage] = true;
  return reward;
}

/** A quest or task in progress and the conditions of its row. */
interface Running {
  record: GuideDatas;
  complete: ConditionSpec[];
  /** Comes again, and then asks for new deeds. */
  isRepeated: boolean;
}

const isRunning = ({ state }: { state: TaskState }): boolean => state === TaskState.Received;

const homeTasks = ({ guide }: Player): (npcTask | decorateTask)[] =>
  [guide.suitTask, guide.decrateTask, ...Object.values(guide.npcTask)].flatMap((tasks) =>
    Object.values<npcTask | decorateTask>(tasks).filter(isRunning),
  );

const repeatedQuests: number[] = [GuideType.EveryDay, GuideType.StoryLoop];

function runningQuests(player: Player): Running[] {
  const { accepted, everyDayTask } = player.guide;
  const quests = Object.values(accepted).map((record) => {
    const cfg = DBC.guide.get(record.guideId);
    return { record, cfg, isRepeated: !!cfg && repeatedQuests.includes(cfg.type) };
  });
  const tasks = [...Object.values(everyDayTask).filter(isRunning), ...homeTasks(player)].map(({ task }) => ({
    record: task,
    cfg: DBC.task.get(task.guideId),
    isRepeated: true,
  }));
  return [...quests, ...tasks].flatMap(({ cfg, ...quest }) => (cfg ? [{ ...quest, complete: cfg.complete }] : []));
}

/** How a condition's progress is read from the player's state, unless it has to be counted. */
function measureOf({ isRepeated }: Running, kind: GuideFinishType): Measure | undefined {
  const source = progressSources[kind];
  return typeof source === "function" && !(isRepeated && lifelongCounts.includes(kind)) ? source : undefined;
}

/** Sets each condition's count, up to what it needs. */
function count({ record, complete }: Running, countOf: (condition: number[], old: number) => number) {
  for (const [i, group] of groupsOf(complete).entries()) {
    for (const [j, condition] of group.entries()) {
      const data = record.guideComplete[i]?.guideCompleteData[j];
      if (data) data.count = Math.min(data.total, countOf(condition, data.count));
    }
  }
}

function acceptOpenQuests(player: Player) {
  const { guide } = player;
  const waiting = DBC.guide.keys().filter((cid) => !guide.isAccepted(cid) && !guide.isCompleted(cid));
  for (const cid of waiting) {
    const kinds = new Set(DBC.guide.get(cid)!.open.flatMap(({ condition }) => condition.map(([kind]) => kind)));
    for (const kind of kinds)
      for (const values of openValues(player, kind)) guide.setOpenCondition(kind, [cid], values);
  }
  for (const cid of guide.getOpenCids(waiting)) acceptQuest(player, cid);
}

/** Tasks that say when they open are tasks of the day; the others belong to decorations and to people of the ship. */
function acceptDailyTasks(player: Player) {
  const { everyDayTask } = player.guide;
  const holds = ([kind, ...args]: number[]) =>
    openValues(player, kind).some((values) => openRules[kind as GuideOpenType](args, values, player));
  for (const cid of DBC.task.keys()) {
    if (everyDayTask[cid] || !groupsOf(DBC.task.get(cid)!.open).some((group) => group.every(holds))) continue;
    everyDayTask[cid] = Object.assign(new npcTask(), { state: TaskState.Received, task: newTaskProgress(cid) });
  }
}

/** The figures that a kind of opening condition is compared with, one list for each try. */
function openValues({ hero, vip }: Player, kind: GuideOpenType): number[][] {
  if (kind === GuideOpenType.RoleLevelSingle) return Object.values(hero.heros).map(({ uid, level }) => [uid, level]);
  if (kind === GuideOpenType.RoleLevelTotal) return [[hero.totalLv]];
  if (kind === GuideOpenType.RoleNum) return [[hero.totalCount]];
  return [[vip.level]];
}
