/** What the world's camera follows. */
export enum CameraType {
  /** A point given with `setNoFocusData`. */
  NoFocus = 0,
  HeroFocus = 1,
  BossFocus = 2,
  /** Its focus, but within the level's fixed rectangle. */
  FixedFocus = 3,
}
