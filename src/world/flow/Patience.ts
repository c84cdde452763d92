import { clock } from "../../engine/Clock.ts";

/** What a wait ends with when nobody has answered in time. */
export const TOO_LATE = "world_too_late";

/** Waits for others, but for all of them together no longer than so many real milliseconds. */
export class Patience {
  private readonly end: number;

  constructor(ms: number) {
    this.end = clock.realTime + ms;
  }

  wait<T>(coming: Promise<T>): Promise<T> {
    return new Promise<T>((resolve, reject) => {
      const watch = () => {
        if (clock.realTime < this.end) return;
        clock.clearAll(coming);
        reject(TOO_LATE);
      };
      clock.everyFrame(coming, watch);
      coming.then(resolve, reject).finally(() => clock.clearAll(coming));
    });
  }

  /** Looks once a frame whether something has come true. */
  async until(isTrue: () => boolean): Promise<void> {
    if (isTrue()) return;
    const owner = {};
    const seen = new Promise<void>((resolve) => clock.everyFrame(owner, () => isTrue() && resolve()));
    await this.wait(seen).finally(() => clock.clearAll(owner));
  }
}
