/** What the tiles of the code tile set stand for in the layers "type", "mask" and "platform". */
export enum GridTypes {
  None = 0,
  /** Solid from every side. */
  Block = 1,
  /** Solid from above only. */
  Platform = 2,

  // Mask codes: the exits of each side …
  ExitBegin = 3,
  ExitLeft1 = ExitBegin,
  ExitLeft2,
  ExitLeft3,
  ExitRight1,
  ExitRight2,
  ExitRight3,
  ExitTop1,
  ExitTop2,
  ExitTop3,
  ExitBottom1,
  ExitBottom2,
  ExitBottom3,
  ExitEnd,

  PlatformMark = ExitEnd,
  /** Keeps a covered cell passable. */
  NoBlock = 16,
  Reserve3 = 17,

  // … and the groups of passages that open by chance.
  RandomBegin = 18,
  Random1 = RandomBegin,
  Random2,
  Random3,
  Random4,
  Random5,
  Random6,
  Random7,
  Random8,
  Random9,
  Random10,
  Random11,
  Random12,
  Random13,
  Random14,
  RandomEnd,

  Hide,
}
