import type { EaseName } from "../ease.ts";
import type { AtlasFrame } from "../pictures.ts";

/** A ".sk" file. Lengths are pixels with y downwards from between the feet, angles are degrees, times are ms. */
export interface SkeletonFile {
  /** Room that the figure takes at rest. */
  width: number;
  height: number;
  /** How long one animation melts into the next. */
  blend?: number;
  /** Picture file beside this one, and the parts of it by name. */
  image?: string;
  frames?: Record<string, AtlasFrame>;
  /** Picture points to a pixel of the figure. */
  scale?: number;
  /** Parents come before their children. */
  bones: BoneData[];
  /** From back to front. */
  slots: SlotData[];
  animations: AnimationData[];
}

/** Place in the parent bone. */
export interface BoneData {
  name: string;
  parent?: string;
  x?: number;
  y?: number;
  rotation?: number;
  scaleX?: number;
  scaleY?: number;
}

/** Place of the middle of whatever picture is shown. */
export interface SlotData {
  name: string;
  bone: string;
  x?: number;
  y?: number;
  rotation?: number;
  scaleX?: number;
  scaleY?: number;
  /** Name of a frame. Without one the slot only marks a place until it is given a picture. */
  picture?: string;
  blendMode?: "add";
  tint?: string;
}

/** `ease` leads on to the next key; "step" holds the value until then. */
export type Key = [time: number, value: number, ease?: EaseName | "step"];

export type BoneValue = "x" | "y" | "rotation" | "scaleX" | "scaleY";

export interface AnimationData {
  name: string;
  duration: number;
  /** What moves, by bone: places and angles are added to the bone's own, scales multiply them. */
  bones?: Record<string, Partial<Record<BoneValue, Key[]>>>;
  /** An empty picture name shows nothing. */
  slots?: Record<string, { picture?: [time: number, name: string][]; alpha?: Key[] }>;
  /** In order of time. */
  labels?: (Partial<Label> & { name: string; time: number })[];
}

/** A mark in an animation. All players of a file hand out the same record, and code may add to it. */
export interface Label {
  name: string;
  intValue: number;
  floatValue: number;
  stringValue: string;
  audioValue: string;
  /** Milliseconds from the start of the animation. */
  time: number;
}
