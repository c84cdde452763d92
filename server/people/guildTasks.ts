import { random } from "../../src/common/random.ts";
import { DBC } from "../../src/config/DBC.ts";
import type { ExtRow } from "../../src/config/rows.ts";
import { ResetBeginHour } from "../../src/model/days/resetTimes.ts";
import type { Player } from "../../src/model/player/Player.ts";
import { calcTaskState, calcTaskTime } from "../../src/model/social/GuildUtil.ts";
import type { GuildTask } from "../../src/model/social/guildTypes.ts";
import {
  GuildTaskBestCost,
  GuildTaskFreeTime,
  GuildTaskMax,
  GuildTaskRefreshCost,
  GuildTaskState,
} from "../../src/model/social/guildTypes.ts";
import { calcDayBeginTime, now } from "../../src/model/util/TimeUtil.ts";
import { changeDesk, deskOf } from "../rules/desk.ts";
import { pay } from "../rules/pay.ts";
import { refuse } from "../rules/refusal.ts";

/** Tasks that a member has before him. They are his own: whoever leaves the guild and comes back finds them again. */
export interface TaskBoard {
  readonly tasks: readonly GuildTask[];
  /** When it was last filled up. */
  readonly filled: number;
}

/** What the better refresh is sure to bring. */
const BEST_STAR = 4;
/** From this rank on every refresh is one of the better. */
const VIP_WITH_BEST = 7;

const isOpen = (task: GuildTask) => calcTaskState(task, now()) === GuildTaskState.Init;
const closed = { startTime: 0, doneTime: 0 };

/** Tasks of many stars are rare. */
function drawTask(rows: readonly ExtRow<"guildTask">[]): GuildTask {
  const shares = rows.map(({ star }) => 1 / star);
  let at = random() * shares.reduce((sum, share) => sum + share, 0);
  const chosen = rows.find((_, i) => {
    at -= shares[i];
    return at < 0;
  });
  return { cid: (chosen ?? rows[0]).id, ...closed, helpTimes: 0, helpTimesMax: 0 };
}

/** Fills the free places with what isn't there yet, and as far as it goes with what wasn't there before. */
function fill(player: Player, kept: readonly GuildTask[], before: readonly GuildTask[] = [], leastStar = 0) {
  const tasks = [...kept];
  while (tasks.length < GuildTaskMax) {
    const rows = DBC.guildTask.rows().filter(({ star }) => star >= leastStar);
    const others = rows.filter(({ id }) => !tasks.some(({ cid }) => cid === id));
    const unseen = others.filter(({ id }) => !before.some(({ cid }) => cid === id));
    tasks.push(drawTask([unseen, others, rows].find(({ length }) => length > 0)!));
  }
  changeDesk(player, { guildBoard: { tasks, filled: now() } });
}

/** Each day what was done yesterday is replaced. */
export function tasksOf(player: Player): GuildTask[] {
  const { tasks = [], filled = 0 } = deskOf(player).guildBoard ?? {};
  const isOfToday = filled >= calcDayBeginTime(now(), ResetBeginHour) && filled <= now();
  if (!isOfToday) fill(player, tasks);
  return [...deskOf(player).guildBoard!.tasks];
}

function changeTasks(player: Player, tasks: readonly GuildTask[]) {
  changeDesk(player, { guildBoard: { ...deskOf(player).guildBoard!, tasks } });
}

/** Offers other tasks in place of those that nobody has begun. */
export function refreshTasks(player: Player, isBest: boolean) {
  const before = tasksOf(player);
  const begun = before.filter((task) => !isOpen(task));
  if (begun.length >= GuildTaskMax) refuse("task_queue_max");
  const { guild, vip } = player;
  if (isBest) pay(player, GuildTaskBestCost);
  else if (guild.canRefreshTask()) guild.taskNextRefreshTime = now() + GuildTaskFreeTime;
  else pay(player, GuildTaskRefreshCost);
  fill(player, begun, before, isBest || vip.level >= VIP_WITH_BEST ? BEST_STAR : 0);
}

/** It begins as soon as all that were accepted before it are over. */
export function beginTask(player: Player, index: number) {
  const tasks = tasksOf(player);
  const startTime = Math.max(now(), ...tasks.map(({ doneTime }) => doneTime));
  tasks[index] = { ...tasks[index], startTime, doneTime: startTime + calcTaskTime(tasks[index]) };
  changeTasks(player, tasks);
}

/** Those that wait behind it move up. */
export function giveUpTask(player: Player, index: number) {
  const tasks = tasksOf(player);
  const { startTime, doneTime } = tasks[index];
  const saved = doneTime - Math.max(now(), startTime);
  const moved = tasks.map((task) =>
    task.startTime >= doneTime ? { ...task, startTime: task.startTime - saved, doneTime: task.doneTime - saved } : task,
  );
  moved[index] = { ...moved[index], ...closed };
  changeTasks(player, moved);
}

export function removeTask(player: Player, index: number) {
  changeTasks(
    player,
    tasksOf(player).filter((_, i) => i !== index),
  );
}
