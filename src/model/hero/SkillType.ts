/** A hero's skill slots. */
export enum SkillType {
  First = 0,
  Last = 4,
  /** The normal attack. */
  General = First,
  Active1 = 1,
  Active2 = 2,
  Ultimate = 3,
  Resonance = Last,
}
