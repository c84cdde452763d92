/** Length of a step of the game. Rules that count frames count these. */
export const STEP_MS = 1000 / 60;
/** After a long picture the game falls behind instead of racing. */
const MOST_STEPS = 2;
/** A film skips pictures rather than time. Longer breaks than half a second were none of its own. */
const MOST_STEPS_OF_FILM = 30;
/** A picture this near to one step is one step, so that a screen of 60 pictures a second doesn't judder. */
const TOLERANCE_MS = 1.7;

/** Whether something runs that is only watched. Whoever begins it says so, and says when it has ended. */
export const film = { isRunning: false };

/** Turns the time between pictures into whole steps, so that the game runs the same on every screen. */
export class Pace {
  private due = 0;

  /** Steps to take before the next picture, which comes `ms` after the last. */
  steps(ms: number): number {
    if (Math.abs(ms - STEP_MS) < TOLERANCE_MS) return 1;
    this.due += Math.max(0, ms);
    const most = film.isRunning ? MOST_STEPS_OF_FILM : MOST_STEPS;
    const steps = Math.min(most, Math.floor(this.due / STEP_MS + 1e-6));
    this.due = Math.min(this.due - steps * STEP_MS, STEP_MS);
    return steps;
  }
}
