/** Kinds of floating tips. */
export enum TipPosType {
  /** A notice in the middle of the screen. */
  Middle = 1,
  LeftBottom = 2,
  UnitTopInfo = 3,
  TipBattleInfoNormal = 4,
  TipBattleInfoSkill = 5,
  TipBattleInfoBuffPeriodic = 6,
  TipBattleInfoCritical = 7,
  TipBattleInfoHeal = 8,
  TipBattleInfoDef = 9,
  TipBattleInfoDodge = 10,
  TipBattleInfoStateChange = 11,
  HeroAttrInfo = 12,
  TipEquipInfo = 13,
}
