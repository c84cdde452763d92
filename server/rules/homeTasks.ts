/*
 * Handles the tasks that decorations and the ship's NPCs give: taking them, giving them up,
 * handing them in, and refreshing them for a free turn or for diamonds. Decoration tasks are found
 * by a key in one of two records, NPC tasks by their index in a list per NPC. Both ways of
 * completing a task go through `fetchReward`, which updates the progress, insists on `Complete`
 * and hands the task in before its caller removes it.
 */
import { DBC } from "../../src/config/DBC.ts";
import type { ClassGachaResult } from "../../src/model/item/ClassGachaResult.ts";
import { CurrencyType } from "../../src/model/item/CurrencyType.ts";
import type { Player } from "../../src/model/player/Player.ts";
import { RefreshDiamonds } from "../../src/model/quest/GuideComp.ts";
import { dropTask, givesTasks, NpcTasksMax } from "../../src/model/quest/homeTasks.ts";
import type { decorateTask, npcTask } from "../../src/model/quest/questRecords.ts";
import { DecorateTaskRefrashType, TaskState, TaskType } from "../../src/model/quest/questTypes.ts";
import { pay } from "./pay.ts";
import { handIn, refreshQuests } from "./quests.ts";
import { ensure, find, refuse } from "./refusal.ts";

// Tasks of the home ship wait as `Complete` until the player fetches the reward, and then they are gone.

const listOf = ({ guide }: Player, type: TaskType): Record<number, decorateTask> =>
  type === TaskType.Suit ? guide.suitTask : guide.decrateTask;

const needTask = <T>(task: T | undefined): T => find(task, "invalid_index");

export function takeDecorationTask(player: Player, type: TaskType, key: number) {
  const task = needTask(listOf(player, type)[key]);
  // `Received` means that the player is working on the task; its reward comes after `Complete`.
  if (task.state !== TaskState.Unclaimed) refuse("invalid_state");
  task.state = TaskState.Received;
}

/** A suit keeps the task's place until its next refresh; other decorations can offer something new. */
export function giveUpDecorationTask(player: Player, type: TaskType, key: number) {
  const list = listOf(player, type);
  needTask(list[key]);
  if (type === TaskType.Suit) list[key].state = TaskState.Abandon;
  else delete list[key];
}

export function completeDecorationTask(player: Player, type: TaskType, key: number): ClassGachaResult {
  const task = needTask(listOf(player, type)[key]);
  // The reward comes before the removal, so a task that is refused here stays in its place.
  const reward = fetchReward(player, task);
  dropTask(player.guide, type, key);
  return reward;
}

/** Brings the player closer to the one who gave it. */
export function completeNpcTask(player: Player, cid: number, index: number): ClassGachaResult {
  const tasks = player.guide.npcTask[cid];
  // An NPC without a list is refused here just like a wrong index, so the code below can count on
  // `tasks`.
  const task = needTask(tasks?.[index]);
  const reward = fetchReward(player, task);
  player.npc.addNpcRelationship(cid, DBC.task.get(task.task.guideId)!.rewardPoint);
  // Later tasks move up: once index 0 is gone, the task at 1 is found at 0.
  tasks.splice(index, 1);
  return reward;
}

export function giveUpNpcTask({ guide }: Player, cid: number, index: number) {
  needTask(guide.npcTask[cid]?.[index]);
  guide.npcTask[cid].splice(index, 1);
}

export function refreshSuitTasks(player: Player, suitId: number, type: DecorateTaskRefrashType) {
  const { guide } = player;
  ensure(guide.checkCanRefrashSuitTask(suitId, type));
  // A suit's own free turns go first, then the shared ones under key 0. With { 0: 2, 7: 1 }, the
  // first refresh of suit 7 leaves { 0: 2, 7: 0 } and the second { 0: 1, 7: 0 }.
  if (type === DecorateTaskRefrashType.Free) guide.freeSuitTaskTimes[guide.freeSuitTaskTimes[suitId] ? suitId : 0] -= 1;
  else payRefresh(player);
  guide.refrashSuitTask(suitId);
  // Nobody pays for nothing: without furniture there is nothing to ask for.
  if (!guide.suitTaskIndex[suitId]?.length) refuse("no_wishes");
}

export function refreshNpcTasks(player: Player, cid: number, type: DecorateTaskRefrashType) {
  const { guide } = player;
  if (!givesTasks(player, cid)) refuse("invalid_cid");
  // Finished tasks whose reward nobody has fetched hold their places; once they fill all of them,
  // a refresh could bring nothing new.
  const isFull = (guide.npcTask[cid] ?? []).filter(({ state }) => state === TaskState.Complete).length >= NpcTasksMax;
  if (isFull) refuse("reward_waiting");
  ensure(guide.checkCanRefrashNpcTask(type));
  if (type === DecorateTaskRefrashType.Free) guide.freeNpcTaskTimes -= 1;
  else payRefresh(player);
  guide.refrashNpcTask(cid);
}

const payRefresh = (player: Player) => pay(player, [{ cid: CurrencyType.Diamond, count: RefreshDiamonds }]);

function fetchReward(player: Player, task: decorateTask | npcTask): ClassGachaResult {
  // The stored state may lag behind what the player has done, so it is brought up to date before
  // it is judged.
  refreshQuests(player);
  if (task.state !== TaskState.Complete) refuse("guide_progress_notEnough");
  const cid = task.task.guideId;
  return handIn(player, task.task, DBC.task.need(cid));
}
