export enum EquipIdentify {
  /** Has nothing to identify. */
  CanNot = 0,
  /** Must be identified before it can be worn or strengthened. */
  HaveNot = 1,
  Complete = 2,
}
