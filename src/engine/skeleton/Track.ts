/*
 * Turns a list of keys into a number for a given time, easing from each key to the next and
 * keeping the end values outside their range.
 */
import type { Ease } from "../ease.ts";
import { easeNamed } from "../ease.ts";
import type { Key } from "./SkeletonFile.ts";

const hold: Ease = () => 0;

/** One number that changes over time. */
export class Track {
  private readonly times: Float64Array;
  private readonly values: Float64Array;
  private readonly eases: (Ease | undefined)[];

  constructor(
    /** Place of the number in what is being moved. */
    readonly at: number,
    keys: readonly Key[],
    unit = 1,
  ) {
    this.times = Float64Array.from(keys, ([time]) => time);
    this.values = Float64Array.from(keys, ([, value]) => value * unit);
    this.eases = keys.map(([, , ease]) => (ease === "step" ? hold : ease && easeNamed(ease)));
  }

  valueAt(time: number): number {
    const { times, values } = this;
    const last = times.length - 1;
    let next = 0;
    // A key counts from its exact time, and of several at one time the last wins, so the division
    // below is by more than zero. Keys 0:10 and 100:20 give 12.5 at 25.
    while (next <= last && times[next] <= time) next++;
    if (next === 0) return values[0];
    if (next > last) return values[last];
    const from = next - 1;
    const share = (time - times[from]) / (times[next] - times[from]);
    const ease = this.eases[from];
    return values[from] + (values[next] - values[from]) * (ease ? ease(share) : share);
  }
}
