/** 2000-01-01 00:00 in China. */
const StartTime = 946656000000;

/** The device's clock, in milliseconds since the start of the year 2000. */
export const Timer = {
  gettime: (): number => Date.now() - StartTime,
};
