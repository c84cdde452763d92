import { Timer } from "./Timer.ts";

const isBefore = (a: Timer, b: Timer) => a.tick < b.tick || (a.tick === b.tick && a.id < b.id);

/**
 * Calls planned by ticks. Those due together run in the order of their ids, that is of their making. A timer made while
 * others run waits for the next pass, even if it is due at once.
 */
export class TimerHost {
  curTick = 0;

  /** A heap: each timer comes before the two at twice its place plus 1 and 2. */
  private timers: Timer[] = [];
  private due: Timer[] = [];
  private idNext = 1;
  /** Number of timers at which cancelled ones are cleared out. */
  private sweepAt = 256;

  /** Keeps a place in the order for a timer that is made later. */
  takeID(): number {
    return this.idNext++;
  }

  delay(ticks: number, func: () => void): Timer {
    return this.add(new Timer(this.takeID(), this.curTick + ticks, func, 0));
  }

  /** Runs after that many ticks, then again and again, at most once a pass. */
  repeat(ticks: number, func: () => void, id = this.takeID()): Timer {
    return this.add(new Timer(id, this.curTick + ticks, func, Math.max(1, ticks)));
  }

  /** Runs what is due by then. */
  schedule(tick: number) {
    this.curTick = tick;
    const { due } = this;
    while (this.timers.length > 0 && this.timers[0].tick <= tick) due.push(this.pop());
    let next = 0;
    try {
      while (next < due.length) this.run(due[next++]);
    } finally {
      // After a failure the others wait for the next pass.
      while (next < due.length) this.push(due[next++]);
      due.length = 0;
    }
  }

  /** Number of timers that may still run. */
  get count(): number {
    return this.timers.reduce((count, timer) => (timer.done ? count : count + 1), 0);
  }

  private run(timer: Timer) {
    if (timer.done) return;
    if (timer.interval === 0) {
      timer.func();
      timer.done = true;
      return;
    }
    timer.tick += timer.interval;
    this.push(timer);
    timer.func();
  }

  private add(timer: Timer): Timer {
    if (this.timers.length >= this.sweepAt) this.sweep();
    this.push(timer);
    return timer;
  }

  /** Without this, timers that are cancelled long before they are due would pile up. */
  private sweep() {
    const live = this.timers.filter((timer) => !timer.done);
    // A sorted list is a heap.
    this.timers = live.sort((a, b) => a.tick - b.tick || a.id - b.id);
    this.sweepAt = Math.max(256, live.length * 2);
  }

  private push(timer: Timer) {
    const { timers } = this;
    let at = timers.length;
    while (at > 0) {
      const parent = (at - 1) >> 1;
      if (!isBefore(timer, timers[parent])) break;
      timers[at] = timers[parent];
      at = parent;
    }
    timers[at] = timer;
  }

  private pop(): Timer {
    const { timers } = this;
    const first = timers[0];
    const last = timers.pop()!;
    const { length } = timers;
    if (length === 0) return first;
    let at = 0;
    for (let child = 1; child < length; child = at * 2 + 1) {
      if (child + 1 < length && isBefore(timers[child + 1], timers[child])) child++;
      if (!isBefore(timers[child], last)) break;
      timers[at] = timers[child];
      at = child;
    }
    timers[at] = last;
    return first;
  }
}
