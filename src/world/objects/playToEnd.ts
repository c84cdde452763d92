import type { Skeleton } from "../../engine/skeleton/Skeleton.ts";

/** Plays an animation once. True when it has come to its end, false when another one has taken its place. */
export function playToEnd(skeleton: Skeleton, which: string | number): Promise<boolean> {
  skeleton.play(which);
  return new Promise((resolve) => {
    const end = () => settle(true);
    const breakOff = () => settle(false);
    const settle = (isDone: boolean) => {
      skeleton.off("stopped", end).off("played", breakOff).off("destroyed", breakOff);
      resolve(isDone);
    };
    skeleton.on("stopped", end).on("played", breakOff).on("destroyed", breakOff);
  });
}
