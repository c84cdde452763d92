/** Length of a step of the game. Rules that count frames count these. */
export const STEP_MS = 1000 / 60;
/** After a long picture the game falls behind instead of racing. */
const MOST_STEPS = 2;
/** A picture this near to one step is one step, so that a screen of 60 pictures a second doesn't judder. */
const TOLERANCE_MS = 1.7;

/** Turns the time between pictures into whole steps, so that the game runs the same on every screen. */
export class Pace {
  private due = 0;

  /** Steps to take before the next picture, which comes `ms` after the last. */
  steps(ms: number): number {
    if (Math.abs(ms - STEP_MS) < TOLERANCE_MS) return 1;
    this.due += Math.max(0, ms);
    const steps = Math.min(MOST_STEPS, Math.floor(this.due / STEP_MS + 1e-6));
    this.due = Math.min(this.due - steps * STEP_MS, STEP_MS);
    return steps;
  }
}
