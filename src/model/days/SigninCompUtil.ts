import { calcDayBeginTime, daysBetween, now } from "../util/TimeUtil.ts";
import { ResetBeginHour } from "./resetTimes.ts";

/** Days of one sign-in calendar. */
export const SigninCycle = 30;

/** The game day since the player was created, from 1. The moment at which a day begins still counts for the one before. */
export const computePassDay = (createTime: number): number =>
  1 + daysBetween(calcDayBeginTime(createTime, ResetBeginHour), calcDayBeginTime(now() - 1, ResetBeginHour));

/** The day of the calendar, from 1; 0 before the first. */
export const computeDaysCanSignHelper = (passDay: number): number =>
  passDay < 1 ? 0 : ((passDay - 1) % SigninCycle) + 1;

/** Which calendar the day lies in, from 0. */
export const computeSignInCircleHelper = (passDay: number, firstCircle = 1): number =>
  Math.max(firstCircle, Math.ceil(passDay / SigninCycle)) - 1;
