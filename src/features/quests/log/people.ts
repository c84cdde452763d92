import { DBC } from "../../../config/DBC.ts";
import type { GuideDatas } from "../../../model/quest/questRecords.ts";
import { isDone } from "../../../model/quest/questRecords.ts";
import { GuideFinishType } from "../../../model/quest/questTypes.ts";
import { current } from "../../../world/current.ts";
import { WorldType } from "../../../world/WorldType.ts";
import { getMainExperData } from "./lists.ts";
import { acceptedQuests, onGetFinishCondByType } from "./records.ts";
import { jumbIsFirstTask } from "./seen.ts";
import { isHere, isInStage } from "./where.ts";

// Which quests the people of the worlds give, take back and ask about.

/** How a quest stands with the one who gives it. */
export enum ShowType {
  /** The player hasn't looked at it. */
  NewTask = 0,
  oldTask = 1,
  /** Can be handed in. */
  completeTask = 2,
  NoTask = 3,
}

type Quest = ReturnType<typeof acceptedQuests>[number];

/** By the one who gives them. */
function byNpc(quests: readonly Quest[]): Map<number, GuideDatas[]> {
  const map = new Map<number, GuideDatas[]>();
  for (const { record, row } of quests) map.set(row.npcId, [...(map.get(row.npcId) ?? []), record]);
  return map;
}

/** Quests of the people in the running world. */
export const getSceneNPCTasks = (isInScene: boolean): Map<number, GuideDatas[]> =>
  byNpc(isInScene ? acceptedQuests().filter(({ row }) => row.npcId && current.world?.getActor(row.npcId)) : []);

export const getNPCTaskInfos = (isInScene: boolean, npc: number): GuideDatas[] | undefined =>
  getSceneNPCTasks(isInScene).get(npc);

export const getNPCTaskComplateState = (isInScene: boolean, npc: number): boolean =>
  getNPCTaskInfos(isInScene, npc)?.some(isDone) ?? false;

/** Quests that show on the map of the chapters, wherever their people are. */
export const getSceneNPCGuides_taskType = (): Map<number, GuideDatas[]> =>
  byNpc(acceptedQuests().filter(({ row }) => row.taskType === 1));

/** A quest that somebody here is waiting to take back. */
export function getOverNPCTaskInfos(npc: number): GuideDatas[] | undefined {
  const found = acceptedQuests().find(
    ({ record, row }) =>
      row.taskType >= 1 && (row.overNpcId || row.npcId) === npc && isHere(row.overNpc_SIId) && isDone(record),
  );
  return found && [found.record];
}

/** The quest that a talk with somebody moves on. Without a place and a person it is any talk. */
export function judgeTaskCompletionCondition_Npc(npc: number, asked = 0): GuideDatas | undefined {
  if (!isInStage() && !isHere(0) && current.type !== WorldType.Home) return undefined;
  return acceptedQuests().find(
    ({ row: { id, storyInstanceId, gotoNpcId } }) =>
      (!asked || id === asked) &&
      onGetFinishCondByType(id, GuideFinishType.NpcTaskChat) &&
      ((storyInstanceId === 0 && gotoNpcId === 0) || (isHere(storyInstanceId) && gotoNpcId === npc)),
  )?.record;
}

/** The quest that is about opening this screen. */
export const judgeTaskCompletionCondition_OpenUI = (screen: string): number | undefined =>
  acceptedQuests().find(({ row }) => {
    const [, , , jump = 0] = onGetFinishCondByType(row.id, GuideFinishType.OpenUI) ?? [];
    return DBC.functionJump.get(jump)?.openUi === screen;
  })?.row.id;

/** What somebody has to say about the main quest, while it still needs that. */
export function onGetNpcChatId(npc: number): number | undefined {
  const quest = getMainExperData();
  if (!quest || isDone(quest) || DBC.guide.get(quest.guideId)?.npcId !== npc) return undefined;
  return onGetFinishCondByType(quest.guideId, GuideFinishType.Chat)?.[3];
}

export function judgeNpcTaskState(record: GuideDatas): ShowType {
  if (isDone(record)) return ShowType.completeTask;
  return jumbIsFirstTask(record.guideId) ? ShowType.NewTask : ShowType.oldTask;
}

/** Quests that people of this world wait to take back. */
export const getCompleteTasks = (): GuideDatas[] => [...getSceneNPCTasks(true).values()].flat().filter(isDone);

/** Name of the picture that tells how a quest stands. */
export function markOf(record: GuideDatas): string {
  const state = judgeNpcTaskState(record);
  const line = DBC.guide.get(record.guideId)?.mainline === 1 ? "zhuxian" : "zhixian";
  if (state === ShowType.completeTask) return `wenhao_${line}`;
  return state === ShowType.NewTask ? `tanhao_${line}` : "wenhao_hui";
}

/** The mark over somebody in the world: what he takes back, else what he has to give. */
export function getNPCTaskSign(npc: number): string | undefined {
  const quests = getOverNPCTaskInfos(npc) ?? getNPCTaskInfos(true, npc) ?? [];
  const shown = quests.find(isDone) ?? quests.find(({ guideId }) => jumbIsFirstTask(guideId)) ?? quests[0];
  return shown && markOf(shown);
}
