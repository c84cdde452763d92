import { isSameDay, now, TIME_MINUTE } from "../util/TimeUtil.ts";
import { getRootPlayer } from "./rootPlayer.ts";

/** Why a minor must stop playing. */
export enum MinorsForbitPlayReason {
  None = 0,
  TooLate = 1,
  HoliydayLimit = 2,
  NormalLimit = 3,
}

export function checkMinorsForbitPlay(todayOnlineTime: number, isHoliday: boolean): MinorsForbitPlayReason {
  const hour = new Date(now()).getHours();
  if (hour >= 22 || hour < 8) return MinorsForbitPlayReason.TooLate;
  if (isHoliday) return todayOnlineTime >= 180 * TIME_MINUTE ? MinorsForbitPlayReason.HoliydayLimit : 0;
  return todayOnlineTime >= 90 * TIME_MINUTE ? MinorsForbitPlayReason.NormalLimit : 0;
}

/** A minor's time in the game. Its days begin at midnight. */
export class AntiAddictionComp {
  /** Of today's earlier logins. */
  prevOnlineTime = 0;
  isHoliday = false;

  minorsAfterLogin(isHoliday: boolean) {
    const { loginTime, logoutTime } = getRootPlayer(this);
    this.isHoliday = isHoliday;
    if (!isSameDay(logoutTime, loginTime)) this.prevOnlineTime = 0;
  }

  minorsAfterLogout() {
    const { loginTime, logoutTime } = getRootPlayer(this);
    this.prevOnlineTime += logoutTime - loginTime;
  }

  getTodayOnlineTime(): number {
    return this.prevOnlineTime + now() - getRootPlayer(this).loginTime;
  }

  checkMinorsForbitPlay(): MinorsForbitPlayReason {
    return checkMinorsForbitPlay(this.getTodayOnlineTime(), this.isHoliday);
  }

  /** A holiday's hour from eight in the evening. */
  checkMinorsCanPlay(): boolean {
    return this.isHoliday && new Date(now()).getHours() === 20;
  }
}
