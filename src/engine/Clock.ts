/** A method as a timer knows it: together with its owner it names the timer. */
export type Method = (...args: any[]) => void;

interface Call {
  owner: object;
  method: Method;
  args: readonly unknown[];
  dead: boolean;
}

interface Rhythm {
  /** Milliseconds or frames between runs. */
  interval: number;
  byFrames?: boolean;
  repeats?: boolean;
  /** Not found, and so not replaced, by its owner and method. */
  apart?: boolean;
}

interface Timer extends Call, Required<Rhythm> {
  /** When it runs next: milliseconds of the clock or a frame number. */
  due: number;
}

/** One failing callback must not end the frame for all others. */
function run({ method, owner, args }: Call) {
  try {
    method.apply(owner, args as unknown[]);
  } catch (error) {
    clock.onError(error);
  }
}

/** Things that run every frame, in the order they joined. They may join and leave while it runs. */
class FrameLoop {
  private steps: Call[] = [];
  private dirty = false;
  /** What all of them are given: the frame's scaled milliseconds. */
  private readonly args = [0];

  constructor(private readonly busy: WeakSet<object>) {}

  add(owner: object, method: Method) {
    this.remove(owner, method);
    this.busy.add(owner);
    this.steps.push({ owner, method, args: this.args, dead: false });
  }

  remove(owner: object, method?: Method) {
    for (const step of this.steps) {
      if (step.owner === owner && (!method || step.method === method)) {
        step.dead = true;
        this.dirty = true;
      }
    }
  }

  clear() {
    for (const step of this.steps) step.dead = true;
    this.steps = [];
  }

  run(delta: number) {
    const { steps } = this;
    this.args[0] = delta;
    for (let i = 0, end = steps.length; i < end; i++) if (!steps[i].dead) run(steps[i]);
    if (this.dirty) {
      this.dirty = false;
      this.steps = this.steps.filter((step) => !step.dead);
    }
  }
}

/**
 * The one clock of the game. Timers, tweens, timelines and skeletons all follow its scale and its pause.
 *
 * A frame runs: timers and frame loops as registered, then `motions` (tweens, timelines), then `poses` (skeletons with
 * their labels), then the calls left for the end of the frame. The stage draws after that.
 */
export class Clock {
  private speed = 1;
  private stopped = false;
  /** Runs before the game's time stands still. */
  beforeStop = () => {};

  /** Scaled milliseconds since the start. */
  time = 0;
  /** Unscaled milliseconds since the start, going on through a pause. */
  realTime = 0;
  /** Scaled milliseconds of this frame. */
  delta = 0;
  /** Unscaled milliseconds of this frame. */
  realDelta = 0;
  /** Number of this frame. A pause doesn't count. */
  frame = 0;

  /** Owners that may have something running, so that clearing all others costs nothing. */
  private readonly busy = new WeakSet<object>();

  /** Tweens and timelines. */
  readonly motions = new FrameLoop(this.busy);
  /** Skeletons. */
  readonly poses = new FrameLoop(this.busy);

  onError: (error: unknown) => void = (error) => console.error(error);

  private timers: Timer[] = [];
  private spent = 0;
  private deferred: Call[] = [];
  private idle: Call[] = [];

  /** Speed of the game's time: 1 is normal, 0 stands still. */
  get scale(): number {
    return this.speed;
  }
  set scale(scale: number) {
    if (scale <= 0 && this.isRunning) this.beforeStop();
    this.speed = scale;
  }

  /** Stops timers, tweens, timelines and frame loops. Input and drawing go on. */
  get paused(): boolean {
    return this.stopped;
  }
  set paused(paused: boolean) {
    if (paused && this.isRunning) this.beforeStop();
    this.stopped = paused;
  }

  /** Runs `method` once, after `ms` of game time. The same owner and method again replace the earlier call. */
  once(ms: number, owner: object, method: Method, ...args: unknown[]) {
    this.add(owner, method, args, { interval: ms });
  }

  /** Runs `method` every `ms`. Repeats shorter than a frame catch up within it. */
  repeat(ms: number, owner: object, method: Method, ...args: unknown[]) {
    this.add(owner, method, args, { interval: ms, repeats: true });
  }

  onceFrames(frames: number, owner: object, method: Method, ...args: unknown[]) {
    if (frames <= 0) {
      this.clear(owner, method);
      method.apply(owner, args);
      return;
    }
    this.add(owner, method, args, { interval: frames, byFrames: true });
  }

  /** Like `onceFrames`, but leaves other pending calls of the same pair alone. */
  onceFramesApart(frames: number, owner: object, method: Method, ...args: unknown[]) {
    if (frames <= 0) method.apply(owner, args);
    else this.add(owner, method, args, { interval: frames, byFrames: true, apart: true });
  }

  repeatFrames(frames: number, owner: object, method: Method, ...args: unknown[]) {
    this.add(owner, method, args, { interval: Math.max(1, frames), byFrames: true, repeats: true });
  }

  everyFrame(owner: object, method: Method, ...args: unknown[]) {
    this.repeatFrames(1, owner, method, ...args);
  }

  /** Runs `method` after everything else of this frame, once, however often it was asked for. */
  endOfFrame(owner: object, method: Method, ...args: unknown[]) {
    for (const call of this.deferred) {
      if (call.owner === owner && call.method === method && !call.dead) {
        call.args = args;
        return;
      }
    }
    this.busy.add(owner);
    this.deferred.push({ owner, method, args, dead: false });
  }

  /** Whether what moves now will come to its end. */
  get isRunning(): boolean {
    return !this.paused && this.scale > 0;
  }

  isWaiting(owner: object, method: Method): boolean {
    return this.timers.some((timer) => !timer.dead && timer.owner === owner && timer.method === method);
  }

  clear(owner: object, method: Method) {
    this.end(owner, method);
    for (const call of this.deferred) if (call.owner === owner && call.method === method) call.dead = true;
  }

  /** Ends all that `owner` has running here: timers, frame loops, deferred calls. Tweens end with `stopTweens`. */
  clearAll(owner: object) {
    if (!this.busy.delete(owner)) return;
    for (const timer of this.timers) if (timer.owner === owner) this.kill(timer);
    for (const call of this.deferred) if (call.owner === owner) call.dead = true;
    this.motions.remove(owner);
    this.poses.remove(owner);
  }

  /** Advances the game by one frame of `ms` real milliseconds. */
  step(ms: number) {
    this.realDelta = ms;
    this.realTime += ms;
    this.delta = this.paused ? 0 : ms * this.scale;
    if (!this.paused) {
      this.frame++;
      this.time += this.delta;
      this.runTimers();
      if (!this.paused) this.motions.run(this.delta);
      if (!this.paused) this.poses.run(this.delta);
    }
    this.runDeferred();
  }

  /** Advances by `ms` in frames of `frameMs`, for tests. */
  run(ms: number, frameMs = 1000 / 60) {
    for (let left = ms; left > 1e-6; left -= frameMs) this.step(Math.min(left, frameMs));
  }

  /** Back to the first moment, with nothing running. */
  reset() {
    Object.assign(this, { scale: 1, paused: false, time: 0, realTime: 0, delta: 0, realDelta: 0, frame: 0, spent: 0 });
    for (const timer of this.timers) timer.dead = true;
    this.timers = [];
    this.deferred = [];
    this.motions.clear();
    this.poses.clear();
  }

  private add(
    owner: object,
    method: Method,
    args: readonly unknown[],
    { interval, byFrames = false, repeats = false, apart = false }: Rhythm,
  ) {
    if (!apart) this.end(owner, method);
    this.busy.add(owner);
    const start = byFrames ? this.frame : this.time;
    this.timers.push({ owner, method, args, interval, due: start + interval, byFrames, repeats, apart, dead: false });
  }

  private end(owner: object, method: Method) {
    for (const timer of this.timers) {
      if (timer.owner === owner && timer.method === method && !timer.dead && !timer.apart) this.kill(timer);
    }
  }

  private kill(timer: Timer) {
    if (timer.dead) return;
    timer.dead = true;
    this.spent++;
  }

  private runTimers() {
    const { timers } = this;
    for (let i = 0, end = timers.length; i < end && !this.paused; i++) {
      const timer = timers[i];
      while (!timer.dead && timer.due <= (timer.byFrames ? this.frame : this.time) + 1e-6) {
        if (timer.repeats) timer.due += timer.interval;
        else this.kill(timer);
        run(timer);
        if (timer.byFrames || timer.interval <= 0 || this.paused) break;
      }
    }
    if (this.spent > 0 && this.timers === timers) {
      this.spent = 0;
      let kept = 0;
      for (const timer of timers) if (!timer.dead) timers[kept++] = timer;
      timers.length = kept;
    }
  }

  private runDeferred() {
    // A deferred call may defer another of the same frame; what goes on for ever continues in the next.
    for (let round = 0; round < 8 && this.deferred.length > 0; round++) {
      const calls = this.deferred;
      this.deferred = this.idle;
      for (const waiting of calls) {
        if (waiting.dead) continue;
        waiting.dead = true;
        run(waiting);
      }
      calls.length = 0;
      this.idle = calls;
    }
  }
}

export const clock = new Clock();
