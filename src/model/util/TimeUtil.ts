export const TIME_SECOND = 1000;
export const TIME_MINUTE = 60 * TIME_SECOND;
export const TIME_HOUR = 60 * TIME_MINUTE;
export const TIME_DAY = 24 * TIME_HOUR;
/** The one on which clocks are set back. */
export const TIME_LONGEST_DAY = 25 * TIME_HOUR;

/** Server clock minus this machine's clock. */
let offset = 0;

/** The server's time in milliseconds, as far as this machine knows it. Every rule about time reads this clock. */
export const now = (): number => Date.now() + offset;

export function setTimeOffset(ms: number) {
  offset = ms;
}

/** Start of the day that `t` lies in, for days that begin at `beginHour` o'clock of this machine's time zone. */
export function calcDayBeginTime(t: number, beginHour: number): number {
  const date = new Date(t);
  if (date.getHours() < beginHour) date.setDate(date.getDate() - 1);
  return date.setHours(beginHour, 0, 0, 0);
}

/** How many days lie between the beginnings of two. Where clocks change, a day may have 23 or 25 hours. */
export const daysBetween = (from: number, to: number): number => Math.round((to - from) / TIME_DAY);

export const getDayBeginTime = (t: number): number => calcDayBeginTime(t, 0);

export const isSameDay = (t0: number, t1: number): boolean => getDayBeginTime(t0) === getDayBeginTime(t1);
