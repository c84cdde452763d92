interface Waiting {
  seconds: number;
  readonly drop: () => void;
}

/** Lets much loot fall one after another. */
export class DropSchedule {
  private readonly waiting: Waiting[] = [];

  /** @param onEnd once nothing is left to fall */
  constructor(private readonly onEnd?: () => void) {}

  add(seconds: number, drop: () => void) {
    this.waiting.push({ seconds: Math.max(0, seconds), drop });
  }

  /** `dt` is in seconds. */
  update(dt: number) {
    const { waiting } = this;
    if (waiting.length === 0) return;
    let kept = 0;
    for (const each of waiting) {
      each.seconds -= dt;
      if (each.seconds > 0) waiting[kept++] = each;
      else each.drop();
    }
    waiting.length = kept;
    if (kept === 0) this.onEnd?.();
  }

  clear() {
    this.waiting.length = 0;
  }
}
