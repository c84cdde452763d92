import { TIME_DAY, TIME_HOUR, TIME_LONGEST_DAY } from "../../src/model/util/TimeUtil.ts";

/** What the server keeps for itself bears its moments under these names. Each may lie ahead of the clock by so much. */
const moments: Record<string, number> = {
  time: 0,
  since: 0,
  at: 0,
  end: 0,
  beginTime: 0,
  loginTime: 0,
  logoutTime: 0,
  donateTime: 0,
  due: TIME_HOUR,
  marketDay: TIME_LONGEST_DAY,
  startTime: TIME_DAY,
  doneTime: TIME_DAY,
};

/** Moments that lie further ahead were kept while the clock itself ran ahead, and count as now. */
export const withMomentsRight = <T extends object>(kept: T, time: number): T =>
  JSON.parse(JSON.stringify(kept), (key, value) => (value > time + moments[key] ? time : value));
