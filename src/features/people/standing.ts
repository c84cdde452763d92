/*
 * Judges from plain records who is online, where equal times count as offline, and the share of
 * fights won, without dividing by zero.
 */
import type { ArenaRecord, FriendRecord } from "../../net/answers.ts";

export const isOnline = ({ loginTime, logoutTime }: Pick<FriendRecord, "loginTime" | "logoutTime">): boolean =>
  loginTime > logoutTime;

/** Of the fights of a season, "62.50%". */
export const winRate = ({ winTimes, fightTimes }: Pick<ArenaRecord, "winTimes" | "fightTimes">): string =>
  fightTimes > 0 ? `${((100 * winTimes) / fightTimes).toFixed(2)}%` : "0%";
