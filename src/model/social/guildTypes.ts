import { CurrencyType } from "../item/CurrencyType.ts";
import { TIME_DAY, TIME_HOUR } from "../util/TimeUtil.ts";

export const GuildMemberMax = 50;
export const GuildApplyMax = 10;
export const GuildTaskMax = 3;
/** Most tasks accepted at once. */
export const GuildTaskQueueMax = 3;
export const GuildTaskRefreshCost = [{ cid: CurrencyType.Diamond, count: 100 }];
/** Brings tasks of many stars only. */
export const GuildTaskBestCost = [{ cid: CurrencyType.Diamond, count: 200 }];
/** From one free refresh to the next. */
export const GuildTaskFreeTime = 4 * TIME_HOUR;
/** What members earn by their deeds for the guild. */
export const GuildContributionCid = 30;
export const GuildNameMax = 6;
export const GuildNoticeMax = 60;
/** How strong whoever wants to join must be; a guild chooses one of these. */
export const fightScoreArray = [0, 100_000, 1_000_000, 10_000_000, 50_000_000];
export const GuildBoxMax = 50;
export const GuildBoxExpireTime = TIME_DAY;
export const GuildBoxPointMax = 6000;
export const GuilCreateCost = [{ cid: CurrencyType.Diamond, count: 100 }];
export const GuilSetNameCost = [{ cid: CurrencyType.Diamond, count: 100 }];
export const GuilSetHeadCost = [{ cid: CurrencyType.Diamond, count: 100 }];

/** The smaller, the higher. */
export enum GuildTitle {
  None = 0,
  Owner = 1,
  ViceOwner = 2,
  Officer = 3,
  Member = 4,
  First = Owner,
  Last = Member,
}

export enum GuildApplyType {
  CanJion = 0,
  CannotJoin = 1,
  ApprovalJion = 2,
}

export enum GuildTaskState {
  Init = 0,
  Queuing = 1,
  Doing = 2,
  /** Over, its reward still to be taken. */
  Done = 3,
}

export enum GuildBuildingType {
  None = 0,
  Lobby = 1,
  Shop = 2,
  Research = 3,
  Fudi = 4,
  First = Lobby,
  Last = Fudi,
}

/** Both times are 0 until a member accepts the task. */
export interface GuildTask {
  cid: number;
  startTime: number;
  doneTime: number;
  /** Help received, and most help allowed. */
  helpTimes: number;
  helpTimesMax: number;
}

export interface GuildBox {
  uid: number;
  time: number;
}

export interface GuildMember {
  title: GuildTitle;
  boxRecved: Record<number, boolean>;
  tasks: GuildTask[];
}

export interface GuildBuildings {
  lobbyLevel: number;
  shopLevel: number;
  researchLevel: number;
  fudiLevel: number;
  money: number;
}

/** A guild as the server tells of it. It is no part of the player's state. */
export interface Guild extends GuildBuildings {
  members: Record<number, GuildMember>;
  boxes: Record<number, GuildBox>;
}
