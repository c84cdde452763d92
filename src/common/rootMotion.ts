import type { RootMotionKey } from "./GameGlobal.ts";
import type { Point } from "./MathUtil.ts";
import { lerp } from "./MathUtil.ts";

const STEPS = 100;

/** Eased values of a curve, a hundredth of the way apart. */
type Curve = Float64Array;

const byNumbers = new Map<string, Curve>();
const byList = new WeakMap<readonly number[], Curve>();

/** One coordinate of a cubic curve from 0 to 1, at a share of its length. */
const cubic = (near: number, far: number, at: number) =>
  3 * (1 - at) ** 2 * at * near + 3 * (1 - at) * at ** 2 * far + at ** 3;

function sample([x0, y0, x1, y1]: readonly number[]): Curve {
  const values = new Float64Array(STEPS + 1).fill(1);
  for (let i = 0, at = 0; i <= STEPS; i++) {
    while (at < STEPS && cubic(x0, x1, at / STEPS) < i / STEPS) at++;
    if (at < STEPS) values[i] = cubic(y0, y1, at / STEPS);
  }
  return values;
}

/** The way at a share `t` of the time, along the curve through (0, 0), two control points and (1, 1). */
export function bezierLerp(t: number, curve: readonly number[]): number {
  let values = byList.get(curve);
  if (!values) {
    const key = curve.join();
    values = byNumbers.get(key) ?? sample(curve);
    byNumbers.set(key, values);
    byList.set(curve, values);
  }
  return values[Math.floor(t * STEPS)] ?? 1;
}

/** Writes into `result` how far an animation has moved its figure by `time`. Up to the first key it hasn't. */
export function getLerpTransitionFrame<T extends Point>(result: T, time: number, frames: readonly RootMotionKey[]): T {
  let next = 0;
  while (next < frames.length && frames[next].time < time) next++;
  if (next === 0) {
    result.x = result.y = 0;
    return result;
  }
  const from = frames[next - 1];
  const to = frames[next] ?? from;
  let share = to === from ? 1 : (time - from.time) / (to.time - from.time);
  if (from.curve) share = from.curve === "stepped" ? 0 : bezierLerp(share, from.curve);
  result.x = lerp(from.x, to.x, share);
  result.y = lerp(from.y, to.y, share);
  return result;
}
