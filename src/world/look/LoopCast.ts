/** The part of a cast that is shown again and again, marked by two labels of its animation. Milliseconds. */
export class LoopCast {
  start = 0;
  /** 0 until the mark has been passed. */
  end = 0;
  /** What is left of the running pass. */
  private left = 0;
  private replays = 0;

  /** Whether the cast is being looped. `count` is the number of passes asked for. */
  isRunning(count: number): boolean {
    return this.end !== 0 && count !== 0 && this.replays <= count;
  }

  /** Counts down the running pass, and tells what follows it. `dt` is in seconds. */
  step(dt: number, count: number): "goes on" | "again" | "over" {
    if (this.left > 0) {
      this.left -= dt * 1000;
      return "goes on";
    }
    if (this.replays >= count - 1) return "over";
    this.replays++;
    this.left = this.end - this.start;
    return "again";
  }

  clear() {
    this.start = this.end = this.left = this.replays = 0;
  }
}
