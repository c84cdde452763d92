import type { Clip } from "./Figure.ts";

export interface Blow {
  /** When the cast is launched, the blow strikes, and the next one may follow. */
  launch: number;
  hits: number[];
  backswing: number;
  area: Area;
}

/** What is hit: from between the feet, y upwards. */
export type Area = [left: number, bottom: number, right: number, top: number];

/** By it the fight knows whom a clip of this name hits. */
export const hitting = (name: string, [left, bottom, right, top]: Area): Pick<Clip, "colliders"> => ({
  colliders: { [name]: [left, bottom, right, bottom, right, top, left, top] },
});

/** The marks and the area by which the fight knows a blow. */
export const blow = (name: string, { launch, hits, backswing, area }: Blow): Pick<Clip, "labels" | "colliders"> => ({
  labels: [
    { name: "launch", time: launch },
    ...hits.map((time) => ({ name: "hit", time })),
    { name: "backswing", time: backswing },
  ],
  ...hitting(name, area),
});
