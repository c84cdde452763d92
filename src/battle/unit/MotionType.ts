/** The phases of a movement that buffs can change. */
export enum MotionType {
  Run = 0,
  Dash = 1,
  JumpUpFirst = 2,
  Fall = 3,
  Land = 4,
  JumpUpSecond = 5,
  FallFast = 6,
  FastLand = 7,
  Slash = 8,
  ForceMove = 9,
  Num = 10,
}

/** Each phase has the sub types 1 to this one. */
export const kMotionSubTypeNumMax = 3;
