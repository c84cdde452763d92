/** A call that a battle has planned. */
export class Timer {
  /** Free for whoever made it. */
  data = 0;
  /** It has run for the last time or was cancelled. */
  done = false;

  constructor(
    readonly id: number,
    /** When it is due. */
    public tick: number,
    readonly func: () => void,
    /** Ticks between two runs, 0 for a single one. */
    readonly interval: number,
  ) {}

  cancel() {
    this.done = true;
  }
}
