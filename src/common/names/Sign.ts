export enum Evt {
  TODAY_SIGNED = "SIGN_TODAY_SIGNED",
  REISSUE_SIGNED = "SIGN_REISSUE_SIGNED",
}

/** State of a day. */
export enum SignState {
  NORMAL = 1,
  SIGNED = 2,
  /** Can be signed now. */
  SIGN = 3,
  /** Was missed and can be signed afterwards. */
  REISSUE = 4,
}

/** State of a box for a number of signed days. */
export enum BoxState {
  /** Already collected. */
  OPEN = 1,
  /** Ready to be collected. */
  LIGHT = 2,
  /** Not reached yet. */
  CLOSE = 3,
}

export * as Sign from "./Sign.ts";
