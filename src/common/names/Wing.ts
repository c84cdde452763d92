export enum Evt {
  /** The gem. */
  JUMP_WING_GEM_VIEW = "WING_JUMP_WING_GEM_VIEW",
  /** The gem. */
  REPLACE_GEM = "WING_REPLACE_GEM",
  /** The gem. */
  PUT_OFF_GEM = "WING_PUT_OFF_GEM",
  /** The gem. */
  DECOMPOSE_GEM = "WING_DECOMPOSE_GEM",
  /** Query: where to put panels. */
  GET_MAINVIEWTIPCONTAINER = "WING_GET_MAINVIEWTIPCONTAINER",
}

/** Where a wing gem is. */
export enum GemTipType {
  Bag = 1,
  Body = 2,
}

export * as Wing from "./Wing.ts";
