/** How an actor is moving. */
export enum MoveState {
  None = 0,
  XMove = 1,
  /** Pulled towards a point. */
  Suck = 2,
  Shake = 3,
  Slide = 4,
  ForceMove = 5,
  Dash = 6,
  KnockFly = 7,
  /** A jump worked out to reach a platform. */
  SafeJump = 8,
  /** Hovers after a dash. */
  Floating = 9,
  /** Runs down after a dash. */
  DashSlownDown = 10,
  Num = 11,
}

/** How an actor has just come down, until its landing animation is over. */
export enum LandingMode {
  None = 0,
  Normal = 1,
  Fast = 2,
}

/** Where the numbers of an actor's jumps come from. */
export enum MoveAttrMode {
  Normal = 0,
  /** From the stats of its battle unit, which may also have skills bound to its moves. */
  FromUnit = 1,
}

export enum JumpState {
  Ground = 0,
  RiseFirst = 1,
  /** Any jump after the first. */
  RiseAgain = 2,
  Fall = 3,
  FallFast = 4,
}

/** Jumps between two landings. */
export const kMaxJumpCount = 2;
