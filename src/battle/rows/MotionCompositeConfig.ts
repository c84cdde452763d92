/*
 * Keeps animations under one number made of the movement type and three flags, so add and get have
 * to pass the flags in the same order.
 */
import type { MotionType } from "../unit/MotionType.ts";

export interface MotionAnimation {
  name: string;
  animLoop: boolean;
}

/**
 * Each flag has a decimal place of its own below the type: type 2 with true, false, true gives
 * 2010001.
 */
export const makeMotionID = (type: MotionType, subType1: boolean, subType2: boolean, subType3: boolean) =>
  type * 1000000 + Number(subType1) * 10000 + Number(subType2) * 100 + Number(subType3);

const animations = new Map<number, MotionAnimation>();

/** Animations of the movement phases by the sub types that are active. */
export const MotionCompositeConfig = {
  add(type: MotionType, subType1: boolean, subType2: boolean, subType3: boolean, animation: string, animLoop: boolean) {
    animations.set(makeMotionID(type, subType1, subType2, subType3), { name: animation, animLoop });
  },

  get(type: MotionType, subType1: boolean, subType2: boolean, subType3: boolean): MotionAnimation | undefined {
    return animations.get(makeMotionID(type, subType1, subType2, subType3));
  },

  clear() {
    animations.clear();
  },
};
