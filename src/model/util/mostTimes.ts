import type { Check } from "./Check.ts";

/** Most steps that one purchase may hold. */
export const MAX_TIMES = 10;

/** The most steps at once that the check allows, 0 when it allows none. */
export function mostTimes(check: (times: number) => Check): number {
  for (let times = MAX_TIMES; times > 0; times--) if (check(times)[0]) return times;
  return 0;
}
