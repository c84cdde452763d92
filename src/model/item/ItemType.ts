/** Column `type` of the item table. */
export enum ItemType {
  None = 0,
  Currency = 1,
  Material = 2,
  Equip = 3,
  Wing = 4,
  Pet = 5,
  WingStone = 6,
  /** A wing core. */
  Bone = 7,
  SkillBall = 8,
  FoodMaterial = 9,
  GemStone = 10,
  /** Lasts for one run of an instance. */
  Temp = 11,
}
