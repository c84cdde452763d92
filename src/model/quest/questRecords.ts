import { assert } from "../../common/assert.ts";
import { DBC } from "../../config/DBC.ts";
import type { ConditionSpec } from "../../config/schema.ts";
import { TaskState } from "./questTypes.ts";

/** How far one condition is met. */
export class GuideCompleteData {
  /** A `GuideFinishType`. */
  type = 0;
  count = 0;
  total = 0;
}

/** Conditions that must all be met. */
export class GuideComplete {
  guideCompleteData: GuideCompleteData[] = [];
}

/** Progress of a quest or task. Any one of its groups finishes it. */
export class GuideDatas {
  guideId = 0;
  guideComplete: GuideComplete[] = [];
}

export const isMet = ({ guideCompleteData }: GuideComplete): boolean =>
  guideCompleteData.every(({ count, total }) => count >= total);

export const isDone = ({ guideComplete }: GuideDatas): boolean => guideComplete.some(isMet);

export class StoryInstanceClearInfo {
  chapterId = 0;
  instanceId = 0;
}

/** A task of the day, or one that a person of the home ship has given. */
export class npcTask {
  state = TaskState.Unclaimed;
  task = new GuideDatas();
}

/** A task that a decoration in a dormitory offers. */
export class decorateTask {
  cabinId = 0;
  roomId = 0;
  /** 1 for furniture, 2 for the room's ground, wall and ceiling. */
  pos = 0;
  suitId = 0;
  index = 0;
  taskId = 0;
  state = TaskState.Unclaimed;
  task = new GuideDatas();
}

/** The conditions of a row as the record of the quest has them, group by group. Unused columns hold none. */
export const groupsOf = (complete: readonly ConditionSpec[]): number[][][] =>
  complete.map(({ condition }) => condition).filter((group) => group.length > 0);

/** The record of a quest that has just begun. */
export function newProgress(guideId: number, complete: readonly ConditionSpec[]): GuideDatas {
  return Object.assign(new GuideDatas(), {
    guideId,
    guideComplete: groupsOf(complete).map((group) =>
      Object.assign(new GuideComplete(), {
        guideCompleteData: group.map(([type, , total]) => Object.assign(new GuideCompleteData(), { type, total })),
      }),
    ),
  });
}

export const newTaskProgress = (taskId: number): GuideDatas =>
  newProgress(taskId, assert(DBC.task.get(taskId), `invalid_cfgtask${taskId}`).complete);
