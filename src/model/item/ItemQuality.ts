/**
 * Quality grades from `First` to `Last`, with 0 for no quality.
 */
export enum ItemQuality {
  First = 1,
  Last = 7,
  None = 0,
  White = First,
  Blue = 2,
  Purple = 3,
  Yellow = 4,
  Orange = 5,
  Red = 6,
  Colorful = Last,
}
