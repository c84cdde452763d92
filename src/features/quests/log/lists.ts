import { DBC } from "../../../config/DBC.ts";
import type { decorateTask, GuideDatas } from "../../../model/quest/questRecords.ts";
import { isDone } from "../../../model/quest/questRecords.ts";
import { GuideFinishType, GuideType, TaskState } from "../../../model/quest/questTypes.ts";
import { acceptedQuests, getAllFinishCondition, getExperDataById, guide } from "./records.ts";
import { sendInfoToServer } from "./reports.ts";

// The quests and tasks as the pages list them.

const doneFirst = (records: readonly GuideDatas[]): GuideDatas[] => [
  ...records.filter(isDone),
  ...records.filter((record) => !isDone(record)),
];

export const questsOfType = (types: readonly GuideType[]): GuideDatas[] =>
  acceptedQuests()
    .filter(({ row }) => types.includes(row.type))
    .map(({ record }) => record);

/** What can be handed in comes first. Sorts the list itself. */
export function sortExperData(records: GuideDatas[]): GuideDatas[] {
  const sortOf = ({ guideId }: GuideDatas) => DBC.guide.get(guideId)?.sort ?? 0;
  return records.sort(
    (a, b) => Number(isDone(b)) - Number(isDone(a)) || sortOf(a) - sortOf(b) || a.guideId - b.guideId,
  );
}

export async function getExperiencedByType(...types: GuideType[]): Promise<GuideDatas[]> {
  const records = questsOfType(types);
  for (const record of records) await sendInfoToServer(record);
  return sortExperData(records);
}

/** The quest of the main line that the player is at. */
export function getMainExperData(): GuideDatas | undefined {
  return sortExperData(questsOfType([GuideType.Main]))[0];
}

export const getExperiencedAchievesData = async (): Promise<GuideDatas[]> =>
  doneFirst(questsOfType([GuideType.achievement]));

/** What can be claimed, then what is to be done, then what is over. */
export async function getExperiencedDailyData(): Promise<GuideDatas[]> {
  const tasks = Object.values(guide().everyDayTask);
  const inState = (wanted: TaskState) => tasks.filter(({ state }) => state === wanted).map(({ task }) => task);
  return [...doneFirst(inState(TaskState.Received)), ...inState(TaskState.Complete)];
}

/** The novices' stage that the player is at, or -1. */
export const getNoviceTaskStage = (): number =>
  acceptedQuests().find(({ row }) => row.type === GuideType.noviceTask && row.group > 0)?.row.id ?? -1;

/** That stage and its errands. One that isn't known keeps its place. */
export function getExperiencedNoviceData(): (GuideDatas | undefined)[] {
  const stage = getNoviceTaskStage();
  if (stage <= 0) return [];
  const [first = []] = getAllFinishCondition(stage);
  const errands = first.filter(([kind]) => kind === GuideFinishType.FinishTask).map(([, , , target]) => target);
  return [getExperDataById(stage), ...errands.map((id) => getExperDataById(id) ?? guide().completed[id])];
}

/** The tasks of an advancement, by the level that they lead to. */
export function onGetRoleAdvanceGuideIdsByIndex(hero: number): Map<number, number[]> {
  const byLevel = new Map<number, number[]>();
  const rows = (DBC.guide.groupGet("type", GuideType.Rank) ?? []).filter(({ roleAdvance }) => roleAdvance[0] === hero);
  for (const { id, roleAdvance } of rows.sort((a, b) => a.id - b.id)) {
    const level = roleAdvance[1];
    if (level !== undefined) byLevel.set(level, [...(byLevel.get(level) ?? []), id]);
  }
  return byLevel;
}

const SUIT_ORDER = [TaskState.Unclaimed, TaskState.Received, TaskState.Complete, TaskState.Abandon];

/** What a suit of the home ship asks for, with the keys of the tasks. */
export function getSuitTaskList(suit: number) {
  const { suitTaskIndex, suitTask } = guide();
  return (suitTaskIndex[suit] ?? [])
    .flatMap((key) => (suitTask[key] ? [[key, suitTask[key]] as const] : []))
    .sort(([a, one], [b, other]) => SUIT_ORDER.indexOf(one.state) - SUIT_ORDER.indexOf(other.state) || a - b);
}

const progressOf = (tasks: Record<number, decorateTask>, id: number): GuideDatas | undefined =>
  Object.values(tasks).find(({ task }) => task.guideId === id)?.task;

export const getExperDataById_suitTask = (id: number) => progressOf(guide().suitTask, id);
export const getExperDataById_decrateTask = (id: number) => progressOf(guide().decrateTask, id);
