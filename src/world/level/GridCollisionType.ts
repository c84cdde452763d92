/** How a tile stops a body. The values are those of `GridTypes`. */
export enum GridCollisionType {
  None = 0,
  /** Solid from every side. */
  Block = 1,
  /** Carries from above, lets bodies through from below and from the sides. */
  JumpThrough = 2,
}
