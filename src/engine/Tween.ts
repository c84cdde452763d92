import { clock } from "./Clock.ts";
import type { Ease } from "./ease.ts";
import { ease } from "./ease.ts";

type Numbers<T> = { [K in keyof T as T[K] extends number | undefined ? K : never]?: number };

interface Options {
  ease?: Ease;
  /** Milliseconds before it begins. The start values are read then. */
  delay?: number;
  /** Runs at the end; never when the tween is stopped. */
  done?: () => void;
  /** Runs after every step. */
  step?: () => void;
  /** Stops the target's other tweens first. */
  replace?: boolean;
  /** Is at its end whenever the game's time stands still, so that no screen stays half open. */
  settles?: boolean;
}

const running = new WeakMap<object, Set<Tween>>();
const settling = new Set<Tween>();

clock.beforeStop = () => {
  for (const each of settling) each.finish();
};

/** Moves numbers of `target` to new values over time. */
export class Tween {
  private readonly names: string[];
  private readonly ends: number[];
  private starts?: number[];
  private passed: number;

  constructor(
    readonly target: any,
    to: object,
    private readonly ms: number,
    private readonly options: Options,
  ) {
    this.names = Object.keys(to);
    this.ends = Object.values(to);
    this.passed = -(options.delay ?? 0);
    const siblings = running.get(target) ?? new Set();
    running.set(target, siblings.add(this));
    clock.motions.add(this, this.advance);
    if (!options.settles) return;
    settling.add(this);
    if (!clock.isRunning) this.finish();
  }

  private advance(delta: number) {
    const { target, names, ends, options } = this;
    if (target.destroyed) return this.stop();
    this.passed += delta;
    if (this.passed < 0) return;
    this.starts ??= names.map((name) => Number(target[name]) || 0);
    if (this.passed >= this.ms) return this.finish();
    const share = (options.ease ?? ease.linearNone)(this.passed / this.ms);
    for (let i = 0; i < names.length; i++) target[names[i]] = this.starts[i] + (ends[i] - this.starts[i]) * share;
    options.step?.();
  }

  /** Goes to the end at once. */
  finish() {
    this.stop();
    this.names.forEach((name, i) => {
      this.target[name] = this.ends[i];
    });
    this.options.step?.();
    this.options.done?.();
  }

  /** Ends where it is, without calling `done`. */
  stop() {
    running.get(this.target)?.delete(this);
    settling.delete(this);
    clock.motions.remove(this);
  }
}

/** `tween(node, { x: 100, alpha: 0 }, 300, { ease: ease.quadOut, done })` */
export function tween<T extends object>(target: T, to: Numbers<T>, ms: number, options: Options = {}): Tween {
  if (options.replace) stopTweens(target);
  return new Tween(target, to, ms, options);
}

/** Stops all tweens of `target` without calling their `done`. */
export function stopTweens(target: object) {
  for (const each of running.get(target) ?? []) each.stop();
}
