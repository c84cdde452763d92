import { curve } from "./curve.ts";
import type { Changes, Clip } from "./Figure.ts";

/** Values by "bone.value" that hold at a time, as in `{ "body.y": -10, "body.scaleY": 1.1 }`. */
export type BoneKeys = Record<number, Record<`${string}.${"x" | "y" | "rotation" | "scaleX" | "scaleY"}`, number>>;

/** The same alphas for several slots. */
export const fading = (slots: string[], ...alphas: [time: number, alpha: number][]): Clip["alphas"] =>
  Object.fromEntries(slots.map((slot) => [slot, alphas]));

/** Puts the keys of two lists together. */
export function over(base: BoneKeys, more: BoneKeys): BoneKeys {
  const all = { ...base };
  for (const [time, values] of Object.entries(more)) all[Number(time)] = { ...all[Number(time)], ...values };
  return all;
}

/**
 * An animation written as bone values by time. What a key leaves out glides past it. What isn't named at the start of
 * an animation that plays once begins at rest.
 */
export function clip(
  name: string,
  duration: number,
  keys: BoneKeys,
  options: Omit<Clip, "name" | "duration" | "pose"> = {},
): Clip {
  const points: Record<string, [number, number][]> = {};
  for (const [time, values] of Object.entries(keys)) {
    for (const [target, value] of Object.entries(values)) (points[target] ??= []).push([Number(time), value]);
  }
  const channels = Object.entries(points).map(([target, own]) => {
    const [bone, value] = target.split(".");
    if (!options.loop && !own.some(([time]) => time === 0)) own.push([0, value.startsWith("scale") ? 1 : 0]);
    return { bone, value, at: curve(own, options.loop ? duration : undefined) };
  });
  return {
    name,
    duration,
    pose(time) {
      const changes: Changes = {};
      for (const { bone, value, at } of channels) changes[bone] = { ...changes[bone], [value]: at(time) };
      return changes;
    },
    ...options,
  };
}
