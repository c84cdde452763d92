import type { Clip } from "./Figure.ts";

export interface Blow {
  /** When the cast is launched, the blow strikes, and the next one may follow. */
  launch: number;
  hits: number[];
  backswing: number;
  /** What is hit: left, bottom, right, top from between the feet, y upwards. */
  area: [left: number, bottom: number, right: number, top: number];
}

/** The marks and the area by which the fight knows a blow. */
export const blow = (
  name: string,
  { launch, hits, backswing, area: [left, bottom, right, top] }: Blow,
): Pick<Clip, "labels" | "colliders"> => ({
  labels: [
    { name: "launch", time: launch },
    ...hits.map((time) => ({ name: "hit", time })),
    { name: "backswing", time: backswing },
  ],
  colliders: { [name]: [left, bottom, right, bottom, right, top, left, top] },
});
