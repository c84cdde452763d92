/*
 * Holds the guild rules as plain functions over guild data handed in: building upgrades, the
 * course of tasks, and boxes. Building functions find their guild field and price column through
 * one table keyed by building type. A task stores no state; it is worked out from its two times
 * and a clock reading, and the task checks all build on that. Except for setBuildingLevel, the
 * functions leave the guild unchanged.
 */
import { assert } from "../../common/assert.ts";
import { DBC } from "../../config/DBC.ts";
import type { ExtRow } from "../../config/rows.ts";
import type { ItemSpec } from "../../config/schema.ts";
import type { Check } from "../util/Check.ts";
import { allowed, refused } from "../util/Check.ts";
import { now, TIME_SECOND } from "../util/TimeUtil.ts";
import type { Guild, GuildBox, GuildBuildings, GuildMember, GuildTask } from "./guildTypes.ts";
import {
  GuildBoxExpireTime,
  GuildBoxMax,
  GuildBuildingType,
  GuildTaskQueueMax,
  GuildTaskState,
  GuildTitle,
} from "./guildTypes.ts";

/** Field of the guild and price column of each building. */
const buildings = {
  [GuildBuildingType.Lobby]: { level: "lobbyLevel", cost: "lobbyLevelupMoney" },
  [GuildBuildingType.Shop]: { level: "shopLevel", cost: "shopLevelupMoney" },
  [GuildBuildingType.Research]: { level: "researchLevel", cost: "researchLevelupMoney" },
  [GuildBuildingType.Fudi]: { level: "fudiLevel", cost: "fudiLevelupMoney" },
} as const;

/**
 * The cast lets any building type be looked up; None has no entry and gives undefined, which the
 * callers must handle.
 */
const buildingOf = (type: GuildBuildingType) => buildings[type as keyof typeof buildings];

export const getLevelCfg = (level: number): ExtRow<"guildLevel"> => DBC.guildLevel.need(level);

export function getBuildingLevelupCost(cfg: ExtRow<"guildLevel">, type: GuildBuildingType): number {
  const building = buildingOf(type);
  // An unknown type costs 0, so this result alone does not show that an upgrade is possible.
  return building ? cfg[building.cost] : 0;
}

export function getBuildingLevel(guild: GuildBuildings, type: GuildBuildingType): number {
  const building = buildingOf(type);
  return building ? guild[building.level] : 0;
}

export function setBuildingLevel(guild: GuildBuildings, type: GuildBuildingType, level: number) {
  const building = buildingOf(type);
  // Does nothing for a type without an entry.
  if (building) guild[building.level] = level;
}

export function canLevelupBuilding(
  guild: GuildBuildings & { members: Readonly<Record<number, Pick<GuildMember, "title">>> },
  type: GuildBuildingType,
  pid: number,
): Check {
  // Must come first, because getBuildingLevel would report level 0 for an unknown type and the
  // later checks would go on with it.
  if (!buildingOf(type)) return refused("invalid_building_type");
  const level = getBuildingLevel(guild, type);
  const cfg = DBC.guildLevel.get(level);
  if (!cfg) return refused("invalid_cfg");
  // The row of the current level holds the price, but the next level needs a row too, or the
  // building is at its maximum.
  if (!DBC.guildLevel.get(level + 1)) return refused("level_max");
  const member = guild.members[pid];
  if (!member) return refused("invalid_member");
  if (member.title !== GuildTitle.Owner && member.title !== GuildTitle.ViceOwner) return refused("invalid_permission");
  // Other buildings may catch up with the lobby but not pass it: with the lobby at 4, a shop at 3
  // can rise to 4, and then waits for the lobby.
  if (type !== GuildBuildingType.Lobby && level >= guild.lobbyLevel) return refused("lobby_level_limit");
  // Having exactly the price is enough.
  return guild.money < getBuildingLevelupCost(cfg, type) ? refused("money_not_enough") : allowed;
}

/** Milliseconds. */
export const calcTaskTime = (task: GuildTask): number => DBC.guildTask.need(task.cid).time * TIME_SECOND;

export function calcTaskState({ startTime, doneTime }: GuildTask, time: number): GuildTaskState {
  if (startTime === 0 && doneTime === 0) return GuildTaskState.Init;
  // With startTime 100 and doneTime 400, a task is Queuing at 50, Doing from 100 and Done from
  // 400. The test for two zeros has to come before this one, since any time is past a doneTime of
  // 0.
  if (time >= doneTime) return GuildTaskState.Done;
  return time < startTime ? GuildTaskState.Queuing : GuildTaskState.Doing;
}

/**
 * Finished tasks count as well, so they hold a queue place for as long as their times stay set.
 */
export const calcTaskAcceptNum = (tasks: GuildTask[]): number =>
  tasks.filter((task) => calcTaskState(task, now()) !== GuildTaskState.Init).length;

/**
 * The task is picked by its place in the list, and its state is judged at the moment of the call.
 */
function checkTaskState(tasks: GuildTask[], index: number, ...states: GuildTaskState[]): Check {
  const task = tasks[index];
  if (!task) return refused("invalid_index");
  return states.includes(calcTaskState(task, now())) ? allowed : refused("invalid_state");
}

/**
 * The queue is checked before the index, so with three tasks accepted even a wrong index is
 * answered with task_queue_max.
 */
export const canAcceptTask = (tasks: GuildTask[], index: number): Check =>
  calcTaskAcceptNum(tasks) >= GuildTaskQueueMax
    ? refused("task_queue_max")
    : checkTaskState(tasks, index, GuildTaskState.Init);

/**
 * A finished task can no longer be cancelled, only completed.
 */
export const canCancelTask = (tasks: GuildTask[], index: number): Check =>
  checkTaskState(tasks, index, GuildTaskState.Queuing, GuildTaskState.Doing);

export const canCompleteTask = (tasks: GuildTask[], index: number): Check =>
  checkTaskState(tasks, index, GuildTaskState.Done);

export function canRecvBox(box: GuildBox, member: GuildMember, time: number): Check {
  // A box exactly one day old can still be received; one millisecond later it is refused.
  if (time - box.time > GuildBoxExpireTime) return refused("time_limit");
  return member.boxRecved[box.uid] ? refused("box_already_recved") : allowed;
}

export function calcBoxesCanRecv(guild: Guild, pid: number, time: number): GuildBox[] {
  const member = assert(guild.members[pid], `player ${pid} is not in the guild`);
  // A Check carries its verdict in its first element, which is what the filter reads.
  const boxes = Object.values(guild.boxes).filter((box) => canRecvBox(box, member, time)[0]);
  // Hands out at most 50 boxes. Object.values goes through whole-number keys in ascending order,
  // so the boxes with the lowest keys are kept.
  return boxes.slice(0, GuildBoxMax);
}

export const getTaskCfg = (cid: number) => DBC.guildTask.get(cid);
export const getBoxCfg = (cid: number) => DBC.guildBox.get(cid);
export const getBoxPointRewardCfg = (cid: number) => DBC.guildBoxPointReward.get(cid);

/**
 * The reward getters use need and return the reward directly, whereas the config getters above use
 * get and leave a missing row to the caller.
 */
export const getTaskReward = (cid: number): ItemSpec[] => DBC.guildTask.need(cid).reward;
export const getBoxReward = (cid: number): ItemSpec[] => DBC.guildBox.need(cid).reward;
export const getBoxPointReward = (cid: number): ItemSpec[] => DBC.guildBoxPointReward.need(cid).reward;
