import type { Texture } from "pixi.js";
import type { Label } from "./SkeletonFile.ts";
import type { Track } from "./Track.ts";

export interface Animation {
  name: string;
  /** Milliseconds at normal speed. */
  duration: number;
  labels: Label[];
  bones: Track[];
  /** By slot, like the pictures. Those that don't change are missing. */
  alphas: (Track | undefined)[];
  pictures: ({ times: number[]; pictures: (Texture | undefined)[] } | undefined)[];
}

/** What plays when a skeleton is asked for an animation that it doesn't have. */
export const nothing: Animation = { name: "", duration: 0, labels: [], bones: [], alphas: [], pictures: [] };
