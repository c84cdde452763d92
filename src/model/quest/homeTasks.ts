import { assert } from "../../common/assert.ts";
import { DBC } from "../../config/DBC.ts";
import { CabinType } from "../home/homeTypes.ts";
import type { decorate } from "../home/roomRecords.ts";
import type { Player } from "../player/Player.ts";
import { getRootPlayer } from "../player/rootPlayer.ts";
import { now, TIME_SECOND } from "../util/TimeUtil.ts";
import { choiceIndex, sumOf } from "../util/Util.ts";
import type { GuideComp } from "./GuideComp.ts";
import { decorateTask, newTaskProgress, npcTask } from "./questRecords.ts";
import { TaskState, TaskType } from "./questTypes.ts";

/** Most tasks that a suit shows, and that a person of the ship gives. */
const ShownTasksMax = 3;
export const NpcTasksMax = 3;

export interface NewTask {
  type: TaskType;
  task: decorateTask;
}

/** Which decoration a task is about. */
type DecorationPlace = Pick<decorateTask, "cabinId" | "roomId" | "suitId" | "index" | "pos">;

const dormitories = (guide: GuideComp) =>
  Object.entries(getRootPlayer(guide).home.cabins).filter(([, cabin]) => cabin.type === CabinType.Dormitory);

/** Lets every decoration of the dormitories offer a task. `suitId` narrows the choice for grounds, walls and ceilings only. */
export function offerTasks(guide: GuideComp, isSuit: boolean, suitId: number): NewTask[] {
  const offered: NewTask[] = [];
  for (const [cabinId, cabin] of dormitories(guide)) {
    for (const [roomId, room] of Object.entries(cabin.rooms.room)) {
      const offer = (groups: typeof room.decorate, pos: number, isWanted: (suit: number) => boolean) => {
        for (const suit of Object.keys(groups).map(Number)) {
          if ((suit !== 0) !== isSuit || !isWanted(suit)) continue;
          for (const [index, decoration] of Object.entries(groups[suit])) {
            const place = { cabinId: Number(cabinId), roomId: Number(roomId), suitId: suit, index: Number(index), pos };
            offerTask(guide, offered, decoration, place);
          }
        }
      };
      offer(room.decorate, 1, () => true);
      offer(room.backdropDecorate, 2, (suit) => !isSuit || suitId === 0 || suit === suitId);
    }
  }
  return offered;
}

/** Decorations outside suits rest between two tasks; those of a suit need the suit to be open. */
export function offerTask(guide: GuideComp, offered: NewTask[], decoration: decorate, place: DecorationPlace) {
  const cfg = DBC.homeDecrate.get(decoration.id);
  if (!cfg) return;
  const isSuit = place.suitId > 0;
  if (isSuit && !getRootPlayer(guide).home.suitState[cfg.suitId]) return;
  if (!isSuit && now() - decoration.time < cfg.taskAddCD * TIME_SECOND) return;
  if (findTask(guide, place)) return;
  const weights = isSuit ? cfg.suitTaskChance : cfg.taskChance;
  const taskId = (isSuit ? cfg.suitDailyTaskId : cfg.homeDecrateTask)[choiceIndex(weights, sumOf(weights))];
  if (taskId === undefined) return;

  const task = Object.assign(new decorateTask(), place, { taskId, task: newTaskProgress(taskId) });
  const key = guide.taskIndex;
  guide.taskIndex += 1;
  if (isSuit) {
    guide.suitTaskIndex[place.suitId] ??= [];
    const shown = guide.suitTaskIndex[place.suitId];
    if (shown.length < ShownTasksMax) shown.push(key);
    guide.suitTask[key] = task;
  } else {
    guide.decrateTask[key] = task;
    decoration.time = now();
  }
  offered.push({ type: isSuit ? TaskType.Suit : TaskType.Decorate, task });
}

const isAbout = (task: decorateTask, place: DecorationPlace): boolean =>
  task.cabinId === place.cabinId &&
  task.roomId === place.roomId &&
  task.suitId === place.suitId &&
  task.index === place.index &&
  task.pos === place.pos;

export const findTask = (guide: GuideComp, place: DecorationPlace): decorateTask | undefined =>
  Object.values(place.suitId === 0 ? guide.decrateTask : guide.suitTask).find((task) => isAbout(task, place));

/** The next one of a suit takes its place. */
export function dropTask(guide: GuideComp, type: TaskType, key: number) {
  if (type === TaskType.Decorate) delete guide.decrateTask[key];
  else {
    const { suitId } = guide.suitTask[key];
    delete guide.suitTask[key];
    if (!guide.indexHaveThisSuitTask(suitId, key)) return;
    guide.suitTaskIndex[suitId] = guide.suitTaskIndex[suitId].filter((shown) => shown !== key);
    showWaitingTask(guide, suitId);
  }
}

/** Furniture that is taken down takes along the task that nobody has accepted. Tells whether there was one. */
export function withdrawTask(guide: GuideComp, place: DecorationPlace): boolean {
  const type = place.suitId === 0 ? TaskType.Decorate : TaskType.Suit;
  const list = type === TaskType.Suit ? guide.suitTask : guide.decrateTask;
  const keys = Object.keys(list).map(Number);
  const key = keys.find((each) => list[each].state === TaskState.Unclaimed && isAbout(list[each], place));
  if (key === undefined) return false;
  dropTask(guide, type, key);
  return true;
}

/** Drops suit tasks that nobody took, at the end of the day also the finished ones. */
export function cleanSuitTasks(guide: GuideComp, isDayEnd: boolean) {
  for (const key of Object.keys(guide.suitTask).map(Number)) {
    const { state } = guide.suitTask[key];
    const stays = state === TaskState.Received || (state === TaskState.Complete && !isDayEnd);
    if (!stays) delete guide.suitTask[key];
  }
  for (const suitId of Object.keys(guide.suitTaskIndex).map(Number)) {
    guide.suitTaskIndex[suitId] = guide.suitTaskIndex[suitId].filter((key) => guide.suitTask[key]);
  }
}

/** Shows the next task of a suit that waits behind the others. */
export function showWaitingTask(guide: GuideComp, suitId: number) {
  const waiting = Object.entries(guide.suitTask).find(
    ([key, task]) =>
      task.state === TaskState.Unclaimed && task.suitId === suitId && !guide.indexHaveThisSuitTask(suitId, Number(key)),
  );
  if (waiting) assert(guide.suitTaskIndex[suitId], `suit ${suitId} shows no tasks`).push(Number(waiting[0]));
}

/** A dormitory may belong to a hero whom the player has not won yet, or to one who asks for nothing. */
export const givesTasks = ({ hero }: Player, cid: number): boolean =>
  !!hero.getHeroByCid(cid) && !!DBC.npcTask.groupGet("cid", cid);

export function fillAllNpcTasks(guide: GuideComp) {
  const player = getRootPlayer(guide);
  for (const [, { npcId }] of dormitories(guide)) if (givesTasks(player, npcId)) fillNpcTasks(guide, npcId);
}

/** The tasks depend on how close the player is to the person and on the level of the hero that it is. */
export function fillNpcTasks(guide: GuideComp, cid: number) {
  const { npc, hero } = getRootPlayer(guide);
  const { relationship } = assert(npc.npc[cid], `s_invalid_npc_cid${cid}`);
  const { level } = assert(hero.getHeroByCid(cid), `s_invalid_hero_cid${cid}`);
  const rows = assert(DBC.npcTask.groupGet("cid", cid), `invalid group ${cid}`);
  const end = rows.findIndex((row) => row.relationship > relationship || row.level > level);
  const row = end < 0 ? rows.at(-1) : rows[end - 1];
  if (!row) return;

  guide.npcTask[cid] ??= [];
  const tasks = guide.npcTask[cid];
  while (tasks.length < NpcTasksMax) {
    const isHeld = (taskId: number) => tasks.some(({ task }) => task.guideId === taskId);
    const weights = row.taskIds.map((taskId, i) => (isHeld(taskId) ? 0 : (row.TaskChance[i] ?? 0)));
    const drawn = choiceIndex(weights, sumOf(weights));
    if (drawn < 0) return;
    const task = newTaskProgress(row.taskIds[drawn]);
    tasks.push(Object.assign(new npcTask(), { state: TaskState.Received, task }));
  }
}
