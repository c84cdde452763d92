/** What a text over a unit says. */
export enum FontType {
  Normal = 0,
  Skill = 1,
  BuffPeriodic = 2,
  Critical = 3,
  Heal = 4,
  Dodge = 5,
  Def = 6,
  AddBuff = 7,
  Num = 8,
}
