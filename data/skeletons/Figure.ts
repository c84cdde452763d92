import type { BoneData, BoneValue, Label, SlotData } from "../../src/engine/skeleton/SkeletonFile.ts";
import type { Pen } from "../art/paint/brush.ts";

/** A picture that hangs on a bone, drawn in the bone's own coordinates: its joint is the zero point. */
export interface Part extends Omit<SlotData, "picture" | "x" | "y" | "rotation"> {
  /** Left, top, right, bottom. */
  box: [number, number, number, number];
  /** Parts that look the same and share this name are drawn once. */
  sharedAs?: string;
  /** What it can show, by name. The first is shown unless an animation says otherwise; "" shows nothing. */
  pictures: Record<string, (pen: Pen) => void>;
}

/** A part that always shows the same. */
export const part = (
  name: string,
  bone: string,
  box: Part["box"],
  draw: (pen: Pen) => void,
  more: Partial<Part> = {},
): Part => ({ name, bone, box, pictures: { plain: draw }, ...more });

/** A bone that swings after whatever it hangs on: hair, scarves, coat tails. */
export interface Spring {
  bone: string;
  /** How strongly it returns to its place, and how soon it calms down. */
  stiffness: number;
  damping: number;
  /** How strongly it hangs down, and how much wind and movement catch it. */
  weight: number;
  drag: number;
}

/** Changes to a bone's rest: places and degrees are added, scales multiply. */
export type BoneChange = Partial<Record<BoneValue, number>>;
export type Changes = Record<string, BoneChange>;

export interface Clip {
  name: string;
  /** Milliseconds. */
  duration: number;
  loop?: boolean;
  pose(time: number): Changes;
  /** Pictures shown by slot, from a time on. */
  pictures?: Record<string, [time: number, name: string][]>;
  alphas?: Record<string, [time: number, alpha: number][]>;
  labels?: (Partial<Label> & { name: string; time: number })[];
  /** Headwind that blows swinging bones back, in pixels a second. */
  wind?: number;
  /** Share of the weight that swinging bones feel: little while lying on the ground. */
  gravity?: number;
  /** Where a blow strikes, by the name of its "hit" label or of the clip: x, y pairs with y upwards. */
  colliders?: Record<string, number[]>;
  /** Where the whole figure is carried: seconds, then pixels with y upwards. */
  rootMotion?: { time: number; x: number; y: number }[];
}

/** Everything about one ".sk" file. */
export interface Figure {
  width: number;
  height: number;
  /** How long one animation melts into the next, in ms. */
  blend?: number;
  /** Picture points to a pixel of the figure, 2 by default. */
  detail?: number;
  bones: BoneData[];
  /** From back to front. */
  parts: Part[];
  /** Places without a picture: slot and bone. */
  marks?: SlotData[];
  springs?: Spring[];
  clips: Clip[];
  /** Outlines of the slots that mark the body, y downwards. */
  body?: Record<string, number[]>;
}
