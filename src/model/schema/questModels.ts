/*
 * Describes the quest classes to declare, pairing each class with the kind of value that every
 * listed field holds. Small records come first and are nested through record(...) into larger
 * ones, ending in the model for GuideComp. These are constants evaluated from top to bottom, so a
 * model has to stand above the first one that uses it, or loading the module throws.
 */
import { GuideComp } from "../quest/GuideComp.ts";
import {
  decorateTask,
  GuideComplete,
  GuideCompleteData,
  GuideDatas,
  npcTask,
  StoryInstanceClearInfo,
} from "../quest/questRecords.ts";
import { TIME_LONGEST_DAY } from "../util/TimeUtil.ts";
import { declare, flag, list, map, moment, num, record, text } from "./declare.ts";

export const StoryInstanceClearInfoModelInfo = declare(StoryInstanceClearInfo, {
  chapterId: num(),
  instanceId: num(),
});

export const GuideCompleteDataModelInfo = declare(GuideCompleteData, {
  type: num(),
  count: num(),
  total: num(),
});

export const GuideCompleteModelInfo = declare(GuideComplete, {
  guideCompleteData: list(record(GuideCompleteDataModelInfo)),
});

/**
 * Nests three deep: a GuideDatas holds a list of GuideComplete, and each of those holds a list of
 * GuideCompleteData.
 */
export const GuideDatasModelInfo = declare(GuideDatas, {
  guideId: num(),
  guideComplete: list(record(GuideCompleteModelInfo)),
});

/**
 * state is built with num(1), unlike the bare num() of most number fields; decorateTask does the
 * same.
 */
export const npcTaskModelInfo = declare(npcTask, {
  state: num(1),
  task: record(GuideDatasModelInfo),
});

export const decorateTaskModelInfo = declare(decorateTask, {
  cabinId: num(),
  roomId: num(),
  pos: num(),
  suitId: num(),
  index: num(),
  taskId: num(),
  state: num(1),
  task: record(GuideDatasModelInfo),
});

/**
 * Nesting depth differs between similar fields: everyDayTask has one npcTask record per key, while
 * npcTask has a list of them per key, and openCondition needs three keys to reach a flag.
 */
export const GuideCompModelInfo = declare(GuideComp, {
  recordKillBoss: map(num()),
  recordStoryInstance: map(record(StoryInstanceClearInfoModelInfo)),
  recordBoss: map(num()),
  recordLvUpHandCount: num(),
  recordLvUpArtifacts: map(num()),
  recordStarUpArtifacts: map(num()),
  recordLvUpEquips: map(map(num())),
  recordIdentifyEquips: map(map(num())),
  recordDecomposeEquips: map(map(num())),
  openCondition: map(map(map(flag()))),
  completed: map(record(GuideDatasModelInfo)),
  accepted: map(record(GuideDatasModelInfo)),
  storyGuideCid: map(num()),
  storyLoopCid: map(num()),
  everyDayCid: map(num()),
  everyDayTask: map(record(npcTaskModelInfo)),
  experiencePoint: num(),
  experienceActives: num(),
  activesCid: num(),
  experienceCompleted: map(flag()),
  activesCompleted: map(flag()),
  completedNovices: map(flag()),
  acceptedNovices: map(flag()),
  novicesStep: text(),
  file: text(),
  resetTime: moment(TIME_LONGEST_DAY),
  freeSuitTaskTimes: map(num()),
  suitTaskIndex: map(list(num())),
  suitTask: map(record(decorateTaskModelInfo)),
  decrateTask: map(record(decorateTaskModelInfo)),
  taskIndex: num(1),
  freeNpcTaskTimes: num(),
  npcTask: map(list(record(npcTaskModelInfo))),
  equipGemstoneTimes: num(),
});
