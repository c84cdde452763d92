/** 2000-01-01 00:00 at UTC+8. */
const START = 946_656_000_000;

export const Timer = {
  /** What the device's own clock says, in milliseconds since then. */
  gettime: (): number => Date.now() - START,
};
