import { clock } from "../../engine/Clock.ts";

/** What a wait ends with when nobody has answered in time. */
export const TOO_LATE = "world_too_late";

/** What a wait ends with when whoever waits wants something else by now. */
export const ELSEWHERE = "world_elsewhere";

/** Waits for others, but for all of them together no longer than so many real milliseconds. */
export class Patience {
  private readonly end: number;

  constructor(
    ms: number,
    private readonly isElsewhere = () => false,
  ) {
    this.end = clock.realTime + ms;
  }

  wait<T>(coming: Promise<T>): Promise<T> {
    return new Promise<T>((resolve, reject) => {
      const watch = () => {
        if (this.isElsewhere()) reject(ELSEWHERE);
        else if (clock.realTime >= this.end) reject(TOO_LATE);
        else return;
        clock.clearAll(coming);
      };
      clock.everyFrame(coming, watch);
      coming.then(resolve, reject).finally(() => clock.clearAll(coming));
      watch();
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
