import { calcDayBeginTime } from "../util/TimeUtil.ts";

/** The hour at which a game day begins, in this machine's time zone. */
export const ResetBeginHour = 5;

export function calcNextDayReset(t: number): number {
  const date = new Date(calcDayBeginTime(t, ResetBeginHour));
  return date.setDate(date.getDate() + 1);
}

/** The next Monday. */
export function calcNextWeekReset(t: number): number {
  const date = new Date(t);
  const days = (8 - date.getDay()) % 7;
  const isLate = days === 0 && date.getHours() >= ResetBeginHour;
  return new Date(
    date.getFullYear(),
    date.getMonth(),
    date.getDate() + days + (isLate ? 7 : 0),
    ResetBeginHour,
  ).getTime();
}

/** The next first day of a month. */
export function calcNextMonthReset(t: number): number {
  const date = new Date(t);
  const isEarly = date.getDate() === 1 && date.getHours() < ResetBeginHour;
  return new Date(date.getFullYear(), date.getMonth() + (isEarly ? 0 : 1), 1, ResetBeginHour).getTime();
}
