import type { Tween } from "../engine/Tween.ts";
import { tween } from "../engine/Tween.ts";

/** Counts from one number to another. `show` is given whole numbers, at the end exactly `to`. */
export function rollNumber(
  from: number,
  to: number,
  ms: number,
  show: (value: number) => void,
  done?: () => void,
): Tween {
  const rolling = { value: from };
  return tween(rolling, { value: to }, ms, { step: () => show(Math.ceil(rolling.value)), done });
}

/** Counts several numbers together. `show` is given all of them each time. */
export function rollNumbers(
  from: readonly number[],
  to: readonly number[],
  ms: number,
  show: (values: number[]) => void,
): Tween {
  const rolling: Record<number, number> = { ...from };
  return tween(rolling, { ...to }, ms, { step: () => show(to.map((_, i) => Math.ceil(rolling[i]))) });
}
