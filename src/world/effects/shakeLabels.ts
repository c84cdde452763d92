import type { Label } from "../../engine/skeleton/SkeletonFile.ts";
import type { SkeletonTemplate } from "../../engine/skeleton/SkeletonTemplate.ts";

/** A label that shakes the view whenever it passes. */
export interface ShakeLabel extends Label {
  /** Row of the shake, 0 for none. */
  shockScreenId?: number;
}

/** The labels that can shake, each with its place in a list of shakes. */
export enum SpineEvtSkillEffKey {
  sing = 0,
  launch = 1,
  hit = 2,
}

/** Binds shakes to the labels of a file, for all its players, until it is stamped again. */
export function stampShakes({ animations }: SkeletonTemplate, shockScreenIds: readonly number[]) {
  for (const { labels } of animations) {
    for (const label of labels as ShakeLabel[]) {
      const place = SpineEvtSkillEffKey[label.name as keyof typeof SpineEvtSkillEffKey];
      if (place !== undefined) label.shockScreenId = shockScreenIds[place] ?? 0;
    }
  }
}
